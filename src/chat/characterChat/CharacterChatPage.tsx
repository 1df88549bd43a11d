import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { shareItem } from '../../people/share/shareInfo'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { aiNotice } from '../messages/aiNotice'
import { CharacterChatController } from './CharacterChatController'
import styles from './CharacterChatPage.module.css'
import { ChatActions } from './ChatActions'
import { ChatView } from './ChatView'

export { CharacterChatController }

export default observer(function CharacterChatPage() {
  const chat = useController(CharacterChatController)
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
      <ChatActions className={styles.button} character={chat.character} chat={chat} />
    </>
  )
  return (
    <PageFrame showTopBar={false} resizeForKeyboard={chat.followsKeyboard}>
      <ChatView chat={chat} leading={leading} trailing={trailing} notice={aiNotice()} />
    </PageFrame>
  )
})
