import { type ReactNode, useEffect, useRef } from 'react'
import { SelectableText, selectWholeText } from '../../ui/text/SelectableText'

interface SelectableMessageProps {
  children: ReactNode
  text: string
  /** Told what is selected, each time it changes to another part of the text. */
  onSelect: (text: string) => void
  className?: string
}

/** Lies over a message while its operations are open. All of the text is selected; the user may narrow it. */
export function SelectableMessage({ children, text, onSelect, className = '' }: SelectableMessageProps) {
  const box = useRef<HTMLDivElement>(null)
  const select = useRef(onSelect)
  select.current = onSelect
  useEffect(() => {
    selectWholeText(box.current)
    const whole = getSelection()?.toString()
    const follow = () => {
      const selection = getSelection()
      const selected = selection?.toString()
      if (selected && box.current?.contains(selection?.anchorNode ?? null)) select.current(selected === whole ? text : selected)
    }
    document.addEventListener('selectionchange', follow)
    return () => {
      document.removeEventListener('selectionchange', follow)
      getSelection()?.removeAllRanges()
    }
  }, [text])
  return (
    <SelectableText ref={box} className={className}>
      {children}
    </SelectableText>
  )
}
