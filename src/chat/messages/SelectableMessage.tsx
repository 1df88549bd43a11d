import { type ReactNode, useEffect, useRef } from 'react'
import { SelectableText, selectWholeText } from '../../ui/text/SelectableText'

interface SelectableMessageProps {
  children: ReactNode
  text: string
  /** Called with the selected text whenever it changes. */
  onSelect: (text: string) => void
  className?: string
}

/**
 * A copy of a message that lies over it while its menu is open. All of the text is selected at first, and the user can
 * select a part of it.
 */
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
    return () => document.removeEventListener('selectionchange', follow)
  }, [text])
  return (
    <SelectableText ref={box} className={className}>
      {children}
    </SelectableText>
  )
}
