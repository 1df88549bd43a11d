import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { useController } from '../../kit/NavigatorView'
import type { Conversation } from '../../records/chat'
import { PressFade } from '../../ui/controls/PressFade'
import { Avatar } from '../../ui/pictures/Avatar'
import { ChatMessageItem } from '../characterChat/ChatMessageItem'
import { ConversationListController } from './ConversationListController'
import styles from './ConversationListPage.module.css'
import { ConversationsView } from './ConversationsView'
import { useConversationMenu } from './useConversationMenu'

interface CellProps {
  list: ConversationListController
  conversation: Conversation
}
/** The name is golden while the character's memory is active. */
const ConversationCell = observer(function ConversationCell({ list, conversation }: CellProps) {
  const { role, lastMessage } = conversation
  const isDisabled = role?.verifyState === 'FORBIDDEN'
  const message = useMemo(() => lastMessage && new ChatMessageItem(lastMessage, role), [lastMessage, role])
  const text = isDisabled ? undefined : message?.displayText
  const menu = useConversationMenu(list, conversation)
  return (
    <div {...menu}>
      <PressFade
        className={`${styles.cell} ${role?.isMemoryOn ? styles.remembers : ''}`}
        onPressed={() => void list.openConversation(conversation)}
      >
        <span className={styles.ring}>
          <Avatar url={isDisabled ? undefined : role?.avatar} size={52} />
        </span>
        <span className={styles.texts}>
          <span className={styles.name}>{role?.displayName}</span>
          {text && <span className={styles.message}>{text}</span>}
        </span>
      </PressFade>
    </div>
  )
})

/** The user's conversations with characters. */
export const ConversationListPage = observer(function ConversationListPage() {
  const list = useController(ConversationListController, () => new ConversationListController())
  return <ConversationsView list={list}>{(conversation) => <ConversationCell list={list} conversation={conversation} />}</ConversationsView>
})
