import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { translate } from '../../i18n/translate'
import { hapticTap } from '../../phone/haptics'
import { type MentalState, type PhysicalState, StatusBarKind } from '../../records/enums'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { plate } from '../../ui/theme/decorations'
import type { CocPlayController } from './CocPlayController'
import styles from './StateCard.module.css'
import { StatusTrack } from './StatusTrack'
import { openBelongings, openJournal } from './sidePages'

const physicalIcons: Record<PhysicalState, AssetName> = {
  Normal: 'assets/images/play/world_book_coc_player_state_physical_normal.png',
  MajorWound: 'assets/images/play/world_book_coc_player_state_physical_major_wound.png',
  Dying: 'assets/images/play/world_book_coc_player_state_physical_dying.png',
  Dead: 'assets/images/play/world_book_coc_player_state_physical_dead.png',
}
const mentalIcons: Record<MentalState, AssetName> = {
  Normal: 'assets/images/play/world_book_coc_player_state_mental_normal.png',
  BoutOfMadness: 'assets/images/play/world_book_coc_player_state_mental_bout_of_madness.png',
  IndefiniteInsanity: 'assets/images/play/world_book_coc_player_state_mental_indefinite_insanity.png',
}
const physicalKeys = { Normal: 'normal', MajorWound: 'major_wound', Dying: 'dying', Dead: 'dead' } as const
const mentalKeys = { Normal: 'normal', BoutOfMadness: 'bout_of_madness', IndefiniteInsanity: 'indefinite_insanity' } as const

const tipTime = 2000

interface Mark {
  text: string
  icon?: AssetName
}
function marksOf({ turn }: CocPlayController): Mark[] {
  const { physicalState, mentalState } = turn?.characterState ?? {}
  const health = physicalState ? translate(`worldbook_coc_play_health_state_${physicalKeys[physicalState]}`) : 'none'
  const sanity = mentalState ? translate(`worldbook_coc_play_sanity_state_${mentalKeys[mentalState]}`) : 'none'
  return [
    { text: `${translate('worldbook_coc_play_health_state')}: ${health}`, icon: physicalState && physicalIcons[physicalState] },
    { text: `${translate('worldbook_coc_play_sanity_state')}: ${sanity}`, icon: mentalState && mentalIcons[mentalState] },
  ]
}

/** Icons for the state of body and mind. A tap shows it in words for a moment. */
const Marks = observer(function Marks({ play }: { play: CocPlayController }) {
  const [tip, setTip] = useState<{ index: number }>()
  useEffect(() => {
    if (!tip) return
    const timer = setTimeout(() => setTip(undefined), tipTime)
    return () => clearTimeout(timer)
  }, [tip])
  const show = (index: number) => {
    void hapticTap('light')
    setTip({ index })
  }
  return (
    <div className={styles.marks}>
      {marksOf(play).map(({ text, icon }, index) => (
        <div key={index} className={styles.mark}>
          <PressFade
            label={text}
            fingerSized
            className={styles.ring}
            style={plate('assets/images/play/world_book_coc_player_state_bg.png')}
            onPressed={() => show(index)}
          >
            {icon && <AssetImage name={icon} size="62%" />}
          </PressFade>
          <div className={`${styles.tip} ${tip?.index === index ? styles.shown : ''}`} aria-hidden onClick={() => setTip(undefined)}>
            {text}
          </div>
        </div>
      ))}
    </div>
  )
})

const Tracks = observer(function Tracks({ play }: { play: CocPlayController }) {
  const attributes = play.turn?.characterState.derivedAttributes
  return (
    <div className={styles.tracks}>
      {StatusBarKind.map((kind) => {
        const { current = 0, maximum = 0 } = attributes?.find(({ name }) => name === kind) ?? {}
        return <StatusTrack key={kind} kind={kind} current={current} maximum={maximum} />
      })}
    </div>
  )
})

const Entry = ({ icon, label, onPressed }: { icon: AssetName; label: string; onPressed: () => void }) => (
  <PressFade className={styles.entry} onPressed={onPressed}>
    <AssetImage name={icon} size="100%" />
    <span>{label}</span>
  </PressFade>
)

/** The investigator, across the top of the screen. */
export const StateCard = observer(function StateCard({ play }: { play: CocPlayController }) {
  const { playerCard } = play
  return (
    <header className={styles.card} style={plate('assets/images/play/world_book_coc_state_bar.png')}>
      <div className={styles.avatar}>
        <div className={styles.face}>
          <NetworkImageView url={playerCard?.avatar} placeholder="assets/images/common/default_avatar.png" />
        </div>
        <AssetImage className={styles.frame} name="assets/images/play/world_book_coc_player_avatar.png" size="100%" />
      </div>
      <div className={styles.name} style={plate('assets/images/play/world_book_coc_player_name.png')}>
        {playerCard?.name || ' '}
      </div>
      <Tracks play={play} />
      <div className={styles.entries}>
        <Entry
          icon="assets/images/play/world_book_coc_play_map.png"
          label={translate('worldbook_coc_play_journal')}
          onPressed={() => void openJournal(play)}
        />
        <Entry
          icon="assets/images/play/world_book_coc_play_item.png"
          label={translate('worldbook_coc_play_item')}
          onPressed={() => openBelongings(play)}
        />
        <IconButton
          className={styles.close}
          icon="assets/images/play/world_book_coc_play_close.png"
          size="100%"
          label={translate('close')}
          onPressed={play.leave}
        />
      </div>
      <Marks play={play} />
    </header>
  )
})
