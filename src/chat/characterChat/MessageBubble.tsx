import { observer } from 'mobx-react-lite'
import { type CSSProperties, type ReactNode, useEffect, useRef } from 'react'
import { SelectableText, selectWholeText } from '../../ui/text/SelectableText'
import type { ChatMessageItem } from './ChatMessageItem'
import { chatTextSize } from './chatTextSize'
import styles from './MessageBubble.module.css'
import { MessageText } from './MessageText'

/** Texts with fewer letters stand in the middle of the smallest bubble. */
const narrow = 5

interface BubbleProps {
  children: ReactNode
  mine?: boolean
  className?: string
  style?: CSSProperties
}
/** The shape around a text in a chat. */
export const Bubble = ({ children, mine, className = '', style }: BubbleProps) => (
  <div className={`${styles.bubble} ${mine ? styles.mine : styles.theirs} ${className}`} style={style} dir="auto">
    {children}
  </div>
)

export const MessageBubble = observer(function MessageBubble({ item }: { item: ChatMessageItem }) {
  const text = item.revealed ?? item.displayText
  return (
    <Bubble mine={item.isFromUser} className={`${styles.text} ${text.length < narrow ? styles.short : ''}`}>
      <MessageText text={text} />
    </Bubble>
  )
})

interface SelectableBubbleProps {
  item: ChatMessageItem
  /** Told what is selected, each time it changes to another part of the text. */
  onSelect: (text: string) => void
}
/** Lies over the bubble while its operations are open. All of the text is selected; the user may narrow it. */
export function SelectableBubble({ item, onSelect }: SelectableBubbleProps) {
  const text = useRef<HTMLDivElement>(null)
  const select = useRef(onSelect)
  select.current = onSelect
  useEffect(() => {
    selectWholeText(text.current)
    const whole = getSelection()?.toString()
    const follow = () => {
      const selection = getSelection()
      const selected = selection?.toString()
      if (selected && text.current?.contains(selection?.anchorNode ?? null))
        select.current(selected === whole ? item.displayText : selected)
    }
    document.addEventListener('selectionchange', follow)
    return () => {
      document.removeEventListener('selectionchange', follow)
      getSelection()?.removeAllRanges()
    }
  }, [item])
  return (
    <div style={chatTextSize()}>
      <Bubble mine={item.isFromUser} className={styles.selecting}>
        <SelectableText ref={text} className={styles.text}>
          <MessageText text={item.displayText} />
        </SelectableText>
      </Bubble>
    </div>
  )
}
