import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { openDreamStart } from '../../images/openers'
import type { CharacterRecord } from '../../records/character'
import { IconButton } from '../../ui/controls/IconButton'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import type { ChatController } from './ChatController'
import { openChatOptions } from './chatOptions'

interface ChatActionsProps {
  character: CharacterRecord | undefined
  chat: ChatController | undefined
  className?: string
}
/** The buttons at the top right of a chat: to draw its character, and for everything else. */
export const ChatActions = observer(function ChatActions({ character, chat, className }: ChatActionsProps) {
  const openDream = () => {
    dismissKeyboard()
    void openDreamStart(character)
  }
  return (
    <>
      <IconButton
        className={className}
        icon="assets/images/chat/chat_dream.png"
        label={translate('chat_draw_dream')}
        onPressed={openDream}
      />
      <IconButton
        className={className}
        icon="assets/images/chat/chat_more.png"
        label={translate('chat_options')}
        onPressed={() => chat && void openChatOptions(chat)}
      />
    </>
  )
})
