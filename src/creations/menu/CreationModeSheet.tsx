import { observer } from 'mobx-react-lite'
import { type TextKey, translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import type { CharacterFormVersion, RulesetMode } from '../../records/enums'
import {
  characterFormVersionTitle,
  rulesetModeLabel,
  rulesetModeQuestionBoldParts,
  rulesetModeQuestionText,
  rulesetModeQuestionTitle,
} from '../../records/labels'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { TipIcon } from '../../ui/overlays/TipIcon'
import { HighlightedText } from '../../ui/text/HighlightedText'
import styles from './CreationModeSheet.module.css'

type CreationMode = RulesetMode | CharacterFormVersion
const icons: Record<CreationMode, AssetName> = {
  COC: 'assets/images/world_book/custom_world_book_coc.png',
  DND: 'assets/images/world_book/custom_world_book_dnd.png',
  V2: 'assets/images/creation_center/creation_character_type_v2.png',
  V1: 'assets/images/creation_center/creation_character_type_v1.png',
}
interface ModeLook {
  icon: AssetName
  label: string
  bubble?: { title: string; text: string; boldParts: string[] }
  isRecommended?: boolean
}
const isRuleset = (mode: CreationMode): mode is RulesetMode => mode === 'COC' || mode === 'DND'

function lookOf(mode: CreationMode): ModeLook {
  if (!isRuleset(mode)) return { icon: icons[mode], label: characterFormVersionTitle(mode) }
  const bubble = {
    title: rulesetModeQuestionTitle(mode),
    text: rulesetModeQuestionText(mode),
    boldParts: rulesetModeQuestionBoldParts(mode),
  }
  return { icon: icons[mode], label: rulesetModeLabel(mode), bubble, isRecommended: mode === 'COC' }
}

function ModeRow({ look, onPressed }: { look: ModeLook; onPressed: () => void }) {
  const { icon, label, bubble, isRecommended } = look
  return (
    <PressFade className={styles.mode} holdsButtons label={label} onPressed={onPressed}>
      <AssetImage name={icon} size={40} className={styles.icon} />
      <span className={styles.label}>{label}</span>
      {isRecommended && <span className={styles.badge}>{translate('coc_world_book_mode_recommend_title')}</span>}
      <span className={styles.end}>
        {bubble?.title && bubble.text && (
          <TipIcon label={bubble.title}>
            <strong className={styles.bubbleTitle}>{bubble.title}</strong>
            <HighlightedText text={bubble.text} keywords={bubble.boldParts} color="textDark" weight={600} />
          </TipIcon>
        )}
        <AssetImage name="assets/images/common/small_arrow_right.png" size={16} />
      </span>
    </PressFade>
  )
}

interface CreationModeSheetProps<M> {
  modes: readonly M[]
  close: (mode: M) => void
}
const CreationModeSheet = observer(function CreationModeSheet({ modes, close }: CreationModeSheetProps<CreationMode>) {
  const isForWorlds = modes.some(isRuleset)
  const title: TextKey = isForWorlds ? 'world_book_create_mode_select_title' : 'character_create_mode_select_title'
  const subtitle: TextKey = isForWorlds ? 'world_book_create_mode_select_subtitle' : 'character_create_mode_select_desc'
  return (
    <div className={styles.sheet}>
      <div className={styles.handle} />
      <h2 className={styles.title}>{translate(title)}</h2>
      <p className={styles.subtitle}>{translate(subtitle)}</p>
      {modes.map((mode) => (
        <ModeRow key={mode} look={lookOf(mode)} onPressed={() => close(mode)} />
      ))}
    </div>
  )
})

/** Asks for the rules of a new world, or for the form of a new character. Resolves with nothing when it was closed. */
export const showCreateModeSheet = <M extends CreationMode>(modes: readonly M[]): Promise<M | undefined> =>
  nav.openSheet<M>(({ close }) => <CreationModeSheet modes={modes} close={(mode) => close(mode as M)} />, { barrier: 0.3 })
