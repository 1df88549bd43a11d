import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import type { UserCharacterCard } from '../../records/characterParts'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { SelectableChip } from '../../ui/controls/SelectableChip'
import { useDiscardQuestion } from '../../ui/overlays/discardQuestion'
import { FadingScrollBox } from '../../ui/panels/FadingScrollBox'
import { abilities, mostSkills, UserCharacterCardDraft } from './cardDraft'
import styles from './EditSaveSheet.module.css'

type Plate = 'title' | 'subtitle' | 'button' | 'subbutton'
const OnPlate = ({ plate, children }: { plate: Plate; children: ReactNode }) => (
  <>
    <AssetImage name={`assets/images/world_book/world_book_pop_${plate}.png` satisfies AssetName} width="100%" height="100%" />
    <span>{children}</span>
  </>
)

interface DraftProps {
  draft: UserCharacterCardDraft
}

const Scores = observer(function Scores({ draft }: DraftProps) {
  return (
    <dl className={styles.scores}>
      {abilities.map((ability) => (
        <div key={ability} className={styles.score}>
          <dt>
            <AssetImage name={`assets/images/player_card/character_card_${ability}.png`} size={20} />
            <span>{translate(`user_character_card_property_${ability}`)}</span>
          </dt>
          <dd>{draft.scores[ability] ?? '-'}</dd>
        </div>
      ))}
    </dl>
  )
})

const Skills = observer(function Skills({ draft }: DraftProps) {
  return (
    <div className={styles.skills}>
      {draft.skillOptions.map((skill) => (
        <SelectableChip
          key={skill}
          className={styles.skill}
          role="checkbox"
          label={skill}
          selected={draft.chosenSkills.includes(skill)}
          onTap={() => draft.toggleSkill(skill)}
        />
      ))}
    </div>
  )
})

type Save = (draft: UserCharacterCardDraft) => Promise<boolean>
interface EditSaveSheetProps {
  card?: UserCharacterCard
  saveLabel?: string
  onSave: Save
  close: () => void
}

const SaveButton = observer(function SaveButton({ draft, saveLabel, onSave, close }: EditSaveSheetProps & DraftProps) {
  const [saving, setSaving] = useState(false)
  const save = async () => {
    setSaving(true)
    try {
      if (await onSave(draft)) close()
    } finally {
      setSaving(false)
    }
  }
  return (
    <PressFade className={`${styles.plate} ${styles.save}`} disabled={saving || !draft.isComplete} onPressed={save}>
      <OnPlate plate="button">{saveLabel ?? translate('save')}</OnPlate>
    </PressFade>
  )
})

const EditSaveSheet = observer(function EditSaveSheet(props: EditSaveSheetProps) {
  const { card, close } = props
  const draft = useController(UserCharacterCardDraft, () => new UserCharacterCardDraft(card))
  useDiscardQuestion(() => draft.hasChanges, close)
  return (
    <div className={styles.surround}>
      <div className={styles.card}>
        <h2 className={`${styles.plate} ${styles.title}`}>
          <OnPlate plate="title">{translate('user_character_card_title')}</OnPlate>
        </h2>
        <p className={styles.subtitle}>{translate('user_character_card_subtitle')}</p>
        <FadingScrollBox className={styles.content}>
          <h3 className={`${styles.plate} ${styles.heading}`}>
            <OnPlate plate="subtitle">{translate('user_character_card_property')}</OnPlate>
          </h3>
          <Scores draft={draft} />
          <PressFade className={`${styles.plate} ${styles.roll}`} fingerSized onPressed={() => draft.rollScores()}>
            <OnPlate plate="subbutton">{translate('user_character_card_property_random')}</OnPlate>
          </PressFade>
          <h3 className={`${styles.plate} ${styles.heading}`}>
            <OnPlate plate="subtitle">{`${translate('user_character_card_skill')} (${draft.chosenSkills.length}/${mostSkills})`}</OnPlate>
          </h3>
          <Skills draft={draft} />
        </FadingScrollBox>
        <SaveButton {...props} draft={draft} />
        <IconButton className={styles.close} icon="assets/images/common/close_circle.png" label={translate('close')} onPressed={close} />
      </div>
    </div>
  )
})

interface EditSheetOptions {
  card?: UserCharacterCard
  saveLabel?: string
}
/** The user's character card. It stays open until `onSave` answers true or the user closes it. */
export async function showEditSheet(onSave: Save, { card, saveLabel }: EditSheetOptions = {}) {
  await nav.openDialog(({ close }) => <EditSaveSheet card={card} saveLabel={saveLabel} onSave={onSave} close={() => close()} />, {
    barrier: 0.8,
  })
}
