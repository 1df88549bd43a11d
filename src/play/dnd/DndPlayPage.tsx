import { observer } from 'mobx-react-lite'
import { showMoreFeaturesSheet } from '../../chat/characterChat/MoreFeaturesSheet'
import { chatTextSize } from '../../chat/messages/chatTextSize'
import { MessageInputBar } from '../../chat/messages/MessageInputBar'
import { MessageList } from '../../chat/messages/MessageList'
import { translate } from '../../i18n/translate'
import { useBack, useController } from '../../kit/NavigatorView'
import { showReportReasonSheet } from '../../people/reports/reports'
import { shareItem } from '../../people/share/shareInfo'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { fitLine } from '../../ui/text/fitLine'
import { PlayHead } from '../messages/PlayHead'
import { PlayTail } from '../messages/PlayTail'
import { ScenePicture } from '../messages/ScenePicture'
import { DndPlayController } from './DndPlayController'
import styles from './DndPlayPage.module.css'
import { DndRow } from './DndRow'

export { DndPlayController }

function openMore(play: DndPlayController) {
  dismissKeyboard()
  const restart = {
    label: () => translate('world_book_session_reset'),
    icon: 'assets/images/common/more_feature_chat_restart.png',
    run: play.askToRestart,
  } as const
  const report = {
    label: () => translate('report'),
    icon: 'assets/images/common/more_feature_report.png',
    run: () => showReportReasonSheet(play.worldBook.id, 'WORLD_BOOK'),
  } as const
  return showMoreFeaturesSheet({ groups: [[restart, report]], beside: 128 })
}

const Header = observer(function Header({ play }: { play: DndPlayController }) {
  const { worldBook } = play
  return (
    <header className={styles.header}>
      <IconButton icon="assets/images/icons/icon_arrow_left.png" label={translate('back')} onPressed={play.leave} />
      <h1 className={styles.heading}>
        <PressFade key={worldBook.name} ref={fitLine} className={styles.title} onPressed={() => void play.openWorldBook()}>
          {worldBook.name?.replaceAll('\n', ' ')}
        </PressFade>
      </h1>
      <IconButton
        icon="assets/images/icons/icon_share_filled.png"
        label={translate('share_title')}
        onPressed={() => void shareItem(worldBook)}
      />
      <IconButton
        icon="assets/images/world_book/world_book_chat_more.png"
        label={translate('more_operation_title')}
        onPressed={() => void openMore(play)}
      />
    </header>
  )
})

export default observer(function DndPlayPage() {
  const play = useController(DndPlayController)
  useBack(() => {
    play.leave()
    return true
  })
  return (
    <PageFrame showTopBar={false}>
      <div className={styles.play} style={chatTextSize()}>
        <div className={styles.picture}>
          <ScenePicture url={play.worldBook.image ?? ''} plainUrl={play.worldBook.image} />
        </div>
        <div className={styles.shade} />
        <Header play={play} />
        <div className={styles.story}>
          <MessageList chat={play} Row={DndRow} head={<PlayHead chat={play} />} tail={<PlayTail play={play} />} />
        </div>
        <MessageInputBar className={styles.input} input={play} hint={translate('world_book_input_placeholder')} />
      </div>
    </PageFrame>
  )
})
