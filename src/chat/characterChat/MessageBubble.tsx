import { observer } from 'mobx-react-lite'
import type { CSSProperties, ReactNode } from 'react'
import { chatTextSize } from '../messages/chatTextSize'
import { MessageText } from '../messages/MessageText'
import { SelectableMessage } from '../messages/SelectableMessage'
import type { ChatMessageItem } from './ChatMessageItem'
import styles from './MessageBubble.module.css'

/** Shorter texts are centred, because the bubble has a minimum width. */
const narrow = 7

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

const textLook = (text: string) => `${styles.text} ${text.length < narrow ? styles.short : ''}`

export const MessageBubble = observer(function MessageBubble({ item }: { item: ChatMessageItem }) {
  return (
    <Bubble mine={item.isFromUser} className={textLook(item.revealed ?? item.displayText)}>
      <MessageText text={item.displayText} shownLength={item.revealed?.length} />
    </Bubble>
  )
})

interface SelectableBubbleProps {
  item: ChatMessageItem
  /** Called with the selected text whenever it changes. */
  onSelect: (text: string) => void
}
/** Lies over the bubble while its operations are open. */
export const SelectableBubble = ({ item, onSelect }: SelectableBubbleProps) => (
  <div style={chatTextSize()}>
    <Bubble mine={item.isFromUser} className={styles.selecting}>
      <SelectableMessage className={textLook(item.displayText)} text={item.displayText} onSelect={onSelect}>
        <MessageText text={item.displayText} />
      </SelectableMessage>
    </Bubble>
  </div>
)
