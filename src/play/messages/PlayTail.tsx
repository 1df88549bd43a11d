import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { TypingIndicator } from '../../chat/characterChat/TypingIndicator'
import { translate } from '../../i18n/translate'
import type { ChatMessage } from '../../records/chat'
import { AppButton } from '../../ui/controls/AppButton'
import type { PlayController } from '../session/PlayController'
import type { PlayItem } from '../session/PlayItem'
import styles from './PlayTail.module.css'

type Play = Pick<
  PlayController<ChatMessage, PlayItem>,
  'awaitingReply' | 'replyInProgress' | 'isStarting' | 'startFailed' | 'lastItem' | 'askAgain' | 'sendStart'
>

/** Shown when no reply has come: the player can repeat the last move, or open the story again. */
const Unanswered = observer(function Unanswered({ play }: { play: Play }) {
  const { lastItem } = play
  return (
    <div className={styles.unanswered}>
      {lastItem && <span>{translate('play_no_reply')}</span>}
      <AppButton className={styles.again} onPressed={() => (lastItem ? void play.askAgain() : play.sendStart())}>
        {translate(lastItem ? 'play_ask_again' : 'play_begin')}
      </AppButton>
    </div>
  )
})

/** Shown below the newest message. */
export const PlayTail = observer(function PlayTail({ play, children }: { play: Play; children?: ReactNode }) {
  if (play.awaitingReply) return <TypingIndicator color="white" bubbleColor="#1c1829e6" />
  const { lastItem } = play
  // An unsent message has a mark of its own, if it is visible.
  const isUnanswered = !lastItem || (lastItem.isFromUser && (!lastItem.isUnsent || lastItem.isHidden))
  if (isUnanswered && !play.replyInProgress && !play.isStarting) return <Unanswered play={play} />
  return children ?? <div className={styles.end} />
})
