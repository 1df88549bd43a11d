import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { VoiceRecord } from '../../records/character'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetAnimation } from '../../ui/controls/AssetAnimation'
import { AssetImage } from '../../ui/controls/AssetImage'
import { chooseByArrows } from '../../ui/controls/arrowKeys'
import { BarColumn } from '../../ui/controls/BarColumn'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { SelectableChip } from '../../ui/controls/SelectableChip'
import { RadioControl } from '../../ui/controls/SelectableControl'
import { ItemList } from '../../ui/lists/grids'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import { PagedListView } from '../../ui/lists/PagedListView'
import { CharacterVoiceController, voiceFilters } from './CharacterVoiceController'
import styles from './CharacterVoicePage.module.css'

export { CharacterVoiceController }

const filterLabels = { all: 'all', female: 'gender_female', male: 'gender_male' } as const

interface VoicesProps {
  voices: CharacterVoiceController
}

const SampleIcon = observer(function SampleIcon({ voices, voice }: VoicesProps & { voice: VoiceRecord }) {
  const state = voices.playbackOf(voice)
  if (state === 'loadding') return <LoadingIndicator size={40} />
  if (state === 'playing') return <AssetAnimation name="assets/lottie/choose_voice.json" size={40} />
  return <AssetImage name="assets/images/custom_character/choose_voice.png" size={40} />
})

/** The left part plays a sample, the mark chooses the voice. */
const VoiceTile = observer(function VoiceTile({ voices, voice }: VoicesProps & { voice: VoiceRecord }) {
  return (
    <div className={styles.tile}>
      <PressFade className={styles.sample} aria-pressed={voices.playbackOf(voice) !== 'idle'} onPressed={() => voices.toggleSample(voice)}>
        <SampleIcon voices={voices} voice={voice} />
        <span className={styles.texts}>
          <span className={styles.name}>{voice.name}</span>
          <span className={styles.tags}>
            {voice.tags.map((tag, index) => (
              <span key={index} className={styles.tag}>
                {tag}
              </span>
            ))}
          </span>
        </span>
      </PressFade>
      <RadioControl
        className={styles.choice}
        size={20}
        selected={voice.id !== undefined && voices.selected?.id === voice.id}
        label={voice.name}
        onChanged={() => {
          voices.selected = voice
        }}
      />
    </div>
  )
})

const Filters = observer(function Filters({ voices }: VoicesProps) {
  return (
    <div className={styles.filters} role="radiogroup" aria-label={translate('choose_voice')} onKeyDown={chooseByArrows}>
      {voiceFilters.map((filter) => (
        <SelectableChip
          key={filter}
          role="radio"
          label={translate(filterLabels[filter])}
          selected={voices.filter === filter}
          selectedColor="accent"
          onTap={() => voices.selectFilter(filter)}
        />
      ))}
    </div>
  )
})

export default observer(function CharacterVoicePage() {
  const voices = useController(CharacterVoiceController)
  return (
    <PageFrame title={translate('choose_voice')}>
      <BarColumn bar={<AppButton label={translate('confirm')} disabled={!voices.selected} onPressed={() => void voices.confirm()} />}>
        <Filters voices={voices} />
        <PagedListView list={voices} backgroundColor="transparent">
          <div className={styles.list}>
            <ItemList items={voices.items} keyOf={(voice, index) => voice.id ?? index}>
              {(voice) => <VoiceTile voices={voices} voice={voice} />}
            </ItemList>
          </div>
        </PagedListView>
      </BarColumn>
    </PageFrame>
  )
})
