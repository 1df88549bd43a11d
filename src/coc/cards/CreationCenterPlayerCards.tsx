import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { textPlace, translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { RulesetMode } from '../../records/enums'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { RefreshableList } from '../../ui/lists/RefreshableList'
import { CreationCenterPlayerCardController } from './CreationCenterPlayerCardController'
import styles from './CreationCenterPlayerCards.module.css'

const codes = { COC: 'coc', DND: 'dnd' } as const

const CreatedModeOverlay = observer(function CreatedModeOverlay() {
  return (
    <div className={styles.created}>
      <AssetImage name="assets/images/creation_center/creation_center_player_card_lock.png" width={44} height={22} />
      <p>{translate('creation_center_player_card_lock_text')}</p>
    </div>
  )
})

interface PlayerCardModeCardProps {
  mode: RulesetMode
  created: boolean
  onPressed: (mode: RulesetMode) => void
}
const PlayerCardModeCard = observer(function PlayerCardModeCard({ mode, created, onPressed }: PlayerCardModeCardProps) {
  const code = codes[mode]
  const title = translate(`creation_center_player_card_${code}_title`)
  return (
    <div className={styles.card} data-mode={mode}>
      <PressFade
        className={styles.press}
        label={created ? title : undefined}
        disabled={created}
        pressedOpacity={0.8}
        onPressed={() => onPressed(mode)}
      >
        <AssetImage name={`assets/images/creation_center/creation_center_player_card_${code}.png`} fit="cover" className={styles.layer} />
        {!created && (
          <>
            <span className={styles.title}>{title}</span>
            <span className={styles.subtitle}>{translate(`creation_center_player_card_${code}_subtitle`)}</span>
          </>
        )}
        <AssetImage name={`assets/images/creation_center/creation_center_player_card_${code}_frame.png`} className={styles.layer} />
      </PressFade>
      {created && <CreatedModeOverlay />}
    </div>
  )
})

const Note = observer(function Note() {
  const [before, after] = translate('creation_center_player_card_note').split(textPlace)
  return (
    <p className={styles.note}>
      {before}
      <PressFade className={styles.link} fingerSized onPressed={() => void nav.openRoute('/user-character-card')}>
        {translate('setting_user_character_card')}
      </PressFade>
      {after}
    </p>
  )
})

const Placeholders = () => (
  <div className={styles.cards} aria-busy="true">
    {RulesetMode.map((mode) => (
      <span key={mode} className={`${styles.card} ${styles.waiting}`} />
    ))}
  </div>
)

/** Where the cards that the user plays with are made, one of each kind. */
export default observer(function CreationCenterPlayerCards() {
  const controller = useController(CreationCenterPlayerCardController, () => new CreationCenterPlayerCardController())
  const { status, created, refreshPlayerCardModes, onModeCardTap } = controller
  // Also runs when the user comes back to this page, since a card may have been created elsewhere.
  useEffect(() => void refreshPlayerCardModes(), [refreshPlayerCardModes])
  return (
    <RefreshableList onRefresh={refreshPlayerCardModes}>
      <PageStatusView status={status} backgroundColor="transparent" loadingView={<Placeholders />} onRetry={refreshPlayerCardModes}>
        <div className={styles.cards}>
          {RulesetMode.map((mode) => (
            <PlayerCardModeCard key={mode} mode={mode} created={created[mode]} onPressed={(chosen) => void onModeCardTap(chosen)} />
          ))}
          <Note />
        </div>
      </PageStatusView>
    </RefreshableList>
  )
})
