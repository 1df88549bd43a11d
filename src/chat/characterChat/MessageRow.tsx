import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { useLongPress } from '../../ui/controls/useLongPress'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { messageOperationOption } from '../../ui/overlays/menuOptions'
import { openMessageOperationsMenu } from '../../ui/overlays/messageMenu'
import { chatWord } from '../words'
import type { ChatController } from './ChatController'
import type { ChatMessageItem } from './ChatMessageItem'
import { MessageBubble, SelectableBubble } from './MessageBubble'
import styles from './MessageRow.module.css'
import { offeredOperations, runMessageOperation } from './messageOperations'
import { VoiceChip } from './VoiceChip'

async function openOperations(chat: ChatController, item: ChatMessageItem, bubble: Element | null) {
  if (!bubble || item.isRevealing) return
  let selected = item.displayText
  const select = (text: string) => {
    selected = text
  }
  dismissKeyboard()
  const operation = await openMessageOperationsMenu(
    bubble,
    offeredOperations(chat, item),
    messageOperationOption,
    (offered) => offered !== 'edit' || item.editableText !== '',
    <SelectableBubble item={item} onSelect={select} />,
  )
  if (operation) runMessageOperation(chat, item, selected, operation)
}

interface RowProps {
  chat: ChatController
  item: ChatMessageItem
}

/** A message on its side of the chat. A long press on it opens what can be done with it. */
export const MessageRow = observer(function MessageRow({ chat, item }: RowProps) {
  const bubble = useRef<HTMLDivElement>(null)
  const open = () => void openOperations(chat, item, bubble.current)
  const press = useLongPress(open)
  return (
    <div className={`${styles.row} ${item.isFromUser ? styles.mine : ''} ${item.isSpoken ? styles.spoken : ''}`}>
      {item.isUnsent && (
        <PressFade className={styles.unsent} fingerSized label={chatWord('sendAgain')} onPressed={() => chat.resend(item)}>
          <AssetImage name="assets/images/chat/chat_message_retry.png" size={16} tint="white" />
        </PressFade>
      )}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the button beside it does the same for keyboard and screen reader */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: same */}
      <div ref={bubble} className={styles.message} {...press} onClick={item.isRevealing ? () => item.revealAll() : undefined}>
        {item.isSpoken && <VoiceChip chat={chat} item={item} />}
        <MessageBubble item={item} />
      </div>
      <button type="button" className={styles.operations} onClick={open}>
        {chatWord('operations')}
      </button>
    </div>
  )
})
