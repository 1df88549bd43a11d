import { observer } from 'mobx-react-lite'
import { messageOperationOption } from '../../ui/overlays/menuOptions'
import { UnsentMark } from '../messages/UnsentMark'
import { OperationsButton, useOperations } from '../messages/useOperations'
import type { ChatController } from './ChatController'
import type { ChatMessageItem } from './ChatMessageItem'
import { MessageBubble, SelectableBubble } from './MessageBubble'
import styles from './MessageRow.module.css'
import { offeredOperations, runMessageOperation } from './messageOperations'
import { VoiceChip } from './VoiceChip'

interface RowProps {
  chat: ChatController
  item: ChatMessageItem
}

/** A message on its side of the chat. A long press on it opens what can be done with it. */
export const MessageRow = observer(function MessageRow({ chat, item }: RowProps) {
  const { box, open, press } = useOperations({
    offered: () => (item.isRevealing ? [] : offeredOperations(chat, item)),
    describe: messageOperationOption,
    isAvailable: (offered) => offered !== 'edit' || item.editableText !== '',
    text: () => item.displayText,
    held: (select) => <SelectableBubble item={item} onSelect={select} />,
    run: (operation, selected) => runMessageOperation(chat, item, selected, operation),
  })
  return (
    <div className={`${styles.row} ${item.isFromUser ? styles.mine : ''} ${item.isSpoken ? styles.spoken : ''}`}>
      {item.isUnsent && <UnsentMark chat={chat} item={item} />}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the button beside it does the same for keyboard and screen reader */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: same */}
      <div ref={box} className={styles.message} {...press} onClick={item.isRevealing ? () => item.revealAll() : undefined}>
        {item.isSpoken && <VoiceChip chat={chat} item={item} />}
        <MessageBubble item={item} />
      </div>
      <OperationsButton onPressed={open} />
    </div>
  )
})
