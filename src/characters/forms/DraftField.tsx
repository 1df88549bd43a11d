import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { CharacterSex } from '../../records/enums'
import { characterSexLabel } from '../../records/labels'
import { EnumRadioGroup } from '../../ui/forms/EnumRadioGroup'
import { TitledField } from '../../ui/forms/TitledField'
import { TitledLineInput, TitledTextArea } from '../../ui/forms/titledInputs'
import { countCharacters } from '../../ui/text/characters'
import type { CharacterDraft } from './CharacterDraft'
import type { DraftText } from './DraftText'
import type { TextName } from './draftTexts'
import styles from './forms.module.css'

const digits = (text: string) => text.replace(/\D/g, '')

const DraftField = observer(function DraftField({ text }: { text: DraftText }) {
  const { value, isFixed, look, longest } = text
  const { title, hint, need, kind, isUncounted, height = 138 } = look
  const field = {
    title: translate(title),
    required: !!need,
    value,
    hint: translate(hint),
    maxLength: longest,
    onChanged: (typed: string) => {
      text.value = typed
    },
  }
  if (kind === 'age') return <TitledLineInput {...field} inputMode="numeric" filter={digits} />
  if (!kind) {
    const showCounter = !isUncounted || countCharacters(value) >= longest
    return (
      <TitledTextArea {...field} baseHeight={height} autoGrow={!look.height} showExpandButton={!!look.height} showCounter={showCounter} />
    )
  }
  const count = (
    <span className={styles.count}>
      {countCharacters(value)}/{longest}
    </span>
  )
  return <TitledLineInput {...field} enabled={!isFixed} titleTrailing={!isFixed && count} />
})

const sexes = Object.keys(CharacterSex) as CharacterSex[]

const GenderField = observer(function GenderField({ draft }: { draft: CharacterDraft }) {
  return (
    <TitledField title={translate('gender_title')} required>
      <EnumRadioGroup
        value={draft.gender}
        options={sexes}
        labelOf={characterSexLabel}
        isEnabled={(sex) => !draft.isExisting || sex === draft.gender}
        onChanged={(sex) => {
          draft.gender = sex
        }}
      />
    </TitledField>
  )
})

/** The question for the gender always follows the name. */
export const DraftFields = ({ draft, names }: { draft: CharacterDraft; names: readonly TextName[] }) =>
  names.map((name) => {
    const text = draft.texts[name]
    if (name !== 'aiName') return text && <DraftField key={name} text={text} />
    return (
      <div key={name} className={styles.fields}>
        <DraftField text={draft.texts.aiName} />
        <GenderField draft={draft} />
      </div>
    )
  })
