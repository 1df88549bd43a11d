import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { openDreamStart } from '../../images/openers'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { shareItem } from '../../people/share/shareInfo'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { aiNotice } from '../messages/aiNotice'
import { CharacterChatController } from './CharacterChatController'
import styles from './CharacterChatPage.module.css'
import { ChatView } from './ChatView'
import { openChatOptions } from './chatOptions'

export { CharacterChatController }

export default observer(function CharacterChatPage() {
  const chat = useController(CharacterChatController)
  const openDream = () => {
    dismissKeyboard()
    void openDreamStart(chat.character)
  }
  const leading = (
    <IconButton
      className={styles.button}
      icon="assets/images/icons/icon_arrow_left.png"
      label={translate('back')}
      onPressed={() => nav.back()}
    />
  )
  const trailing = (
    <>
      <IconButton
        className={styles.button}
        icon="assets/images/icons/icon_share_filled.png"
        label={translate('chat_share')}
        onPressed={() => chat.character && void shareItem(chat.character)}
      />
      <IconButton
        className={styles.button}
        icon="assets/images/chat/chat_dream.png"
        label={translate('chat_draw_dream')}
        onPressed={openDream}
      />
      <IconButton
        className={styles.button}
        icon="assets/images/chat/chat_more.png"
        label={translate('chat_options')}
        onPressed={() => void openChatOptions(chat)}
      />
    </>
  )
  return (
    <PageFrame showTopBar={false} resizeForKeyboard={chat.followsKeyboard}>
      <ChatView chat={chat} leading={leading} trailing={trailing} notice={aiNotice()} />
    </PageFrame>
  )
})
