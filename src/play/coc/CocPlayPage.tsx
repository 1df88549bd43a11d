import { observer } from 'mobx-react-lite'
import { type MouseEvent, type RefObject, useEffect, useRef } from 'react'
import { chatTextSize } from '../../chat/messages/chatTextSize'
import { MessageList } from '../../chat/messages/MessageList'
import { translate } from '../../i18n/translate'
import { useBack, useController } from '../../kit/NavigatorView'
import { isNotBlank } from '../../kit/text'
import { hapticTap } from '../../phone/haptics'
import type { PlayMapAction } from '../../records/enums'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { useLongPress } from '../../ui/controls/useLongPress'
import { saveImageToGallery } from '../../ui/pictures/saveToGallery'
import { StreamingTextView } from '../../ui/text/StreamingTextView'
import { coverDecoration, plate } from '../../ui/theme/decorations'
import { askMapAction } from '../map/mapActions'
import { PlayHead } from '../messages/PlayHead'
import { PlayTail } from '../messages/PlayTail'
import { ScenePicture } from '../messages/ScenePicture'
import { ClueBar } from './ClueBar'
import { CocPlayController } from './CocPlayController'
import styles from './CocPlayPage.module.css'
import { CocRow } from './CocRow'
import { chooseMove } from './OptionsPanel'
import { PlayMenu } from './PlayMenu'
import { StateCard } from './StateCard'
import { openChapters } from './sidePages'

export { CocPlayController }

/** Only taps to the right of this part of the width continue the story. */
const continuesFrom = 0.6
const ownTaps = 'button, a, textarea, [role="button"], [data-no-continue]'

/** Shows all of the text that is being typed, or lets the player make a move. */
async function goOn(play: CocPlayController) {
  if (!play.lastShown || play.awaitingReply) return
  void hapticTap('light')
  if (play.isTelling) return play.hurry()
  if (await play.prepareMove()) await chooseMove(play)
}

/**
 * The button disappears while a reply is awaited. If it was pressed by key, it has the focus when it comes back, unless the
 * user has moved on.
 */
function ContinueButton({ play, byKey }: { play: CocPlayController; byKey: RefObject<boolean> }) {
  const button = useRef<HTMLElement>(null)
  useEffect(() => {
    if (byKey.current && document.activeElement?.matches('body, [data-route] > *')) button.current?.focus({ preventScroll: true })
  }, [byKey])
  const press = () => {
    byKey.current = !!button.current?.matches(':focus-visible')
    void goOn(play)
  }
  return (
    <PressFade ref={button} label={translate('continue')} onPressed={press}>
      <AssetImage className={styles.continue} name="assets/images/play/world_book_coc_play_continue.png" />
    </PressFade>
  )
}

const Tail = observer(function Tail({ chat }: { chat: CocPlayController }) {
  const byKey = useRef(false)
  return (
    <PlayTail play={chat}>
      <div className={styles.tail}>{chat.lastShown && <ContinueButton play={chat} byKey={byKey} />}</div>
    </PlayTail>
  )
})

async function openBackgroundActions(play: CocPlayController) {
  const actions: PlayMapAction[] = play.background.isChosen ? ['RESET_BACKGROUND', 'DOWNLOAD'] : ['DOWNLOAD']
  const action = await askMapAction(actions)
  if (action === 'RESET_BACKGROUND') await play.background.reset()
  if (action === 'DOWNLOAD') await saveImageToGallery(play.background.image)
}
const Scene = observer(function Scene({ play }: { play: CocPlayController }) {
  const press = useLongPress(() => void openBackgroundActions(play))
  return (
    <div className={styles.scene}>
      <div className={`${styles.picture} ${play.background.isChosen ? styles.chosen : ''}`} {...press}>
        <ScenePicture url={play.background.image} plainUrl={play.worldBook.image} isWhole={play.background.isChosen} />
      </div>
      {play.background.isChosen && (
        <div className={styles.ground} style={coverDecoration('assets/images/play/world_book_coc_play_message_list_bg.png')} />
      )}
      <button type="button" className={styles.sceneActions} onClick={() => void openBackgroundActions(play)}>
        {translate('play_background_options')}
      </button>
    </div>
  )
})

/** The names of the world and of the chapter. Tapping them opens their pages. */
const Plates = observer(function Plates({ play }: { play: CocPlayController }) {
  const frame = plate('assets/images/play/world_book_coc_play_name.png')
  const chapter = play.currentChapter?.name
  const openWorld = async () => {
    void hapticTap('light')
    const result = await play.openWorldBook()
    if (result?.isChapterSwitched) play.openStory()
  }
  return (
    <div className={styles.plates}>
      <h1>
        <PressFade className={styles.plate} style={frame} onPressed={() => void openWorld()}>
          {play.worldBook.name}
        </PressFade>
      </h1>
      <PressFade
        className={styles.plate}
        style={frame}
        label={`${translate('play_chapter')}: ${chapter ?? ''}`}
        onPressed={() => {
          void hapticTap('light')
          openChapters(play)
        }}
      >
        {isNotBlank(chapter) ? <StreamingTextView text={chapter} /> : '...'}
      </PressFade>
    </div>
  )
})

/** The text of the story. It is raised when the player scrolls back, to show more of it. */
const Story = observer(function Story({ play }: { play: CocPlayController }) {
  const tap = ({ target, currentTarget, clientX }: MouseEvent<HTMLElement>) => {
    const { left, width } = currentTarget.getBoundingClientRect()
    if ((target as Element).closest(ownTaps) || clientX - left < width * continuesFrom) return
    void goOn(play)
  }
  const isRaised = play.isStoryRaised
  const touchedAt = useRef(0)
  return (
    <>
      <div className={`${styles.shade} ${isRaised || !play.background.isChosen ? styles.shown : ''}`} />
      <div className={`${styles.shade} ${styles.raisedShade} ${isRaised ? styles.shown : ''}`} />
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the button below the last line does the same */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: same */}
      <div
        className={`${styles.story} ${isRaised ? styles.raised : ''}`}
        onClick={tap}
        onWheel={({ deltaY }) => play.followPull(-deltaY)}
        onTouchStart={({ touches: { 0: touch } }) => {
          touchedAt.current = touch?.clientY ?? 0
        }}
        onTouchMove={({ touches: { 0: touch } }) => play.followPull((touch?.clientY ?? 0) - touchedAt.current)}
      >
        <MessageList chat={play} Row={CocRow} head={<PlayHead chat={play} />} tail={<Tail chat={play} />} />
      </div>
    </>
  )
})

export default observer(function CocPlayPage() {
  const play = useController(CocPlayController)
  useBack(() => {
    play.leave()
    return true
  })
  return (
    <PageFrame showTopBar={false} resizeForKeyboard={false}>
      <div className={styles.play} style={chatTextSize()}>
        <Scene play={play} />
        <Story play={play} />
        <Plates play={play} />
        <div className={styles.side}>
          <ClueBar play={play} />
          <PlayMenu play={play} />
        </div>
        <StateCard play={play} />
      </div>
    </PageFrame>
  )
})
