import { computed } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { type TextKey, translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { fieldTypeChipLabel } from '../../records/labels'
import type { ResponseFormatField } from '../../records/responseFormat'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { SwitchControl } from '../../ui/controls/SelectableControl'
import { showToast } from '../../ui/feedback/toast'
import { TitledField } from '../../ui/forms/TitledField'
import { TitledLineInput, TitledTextArea } from '../../ui/forms/titledInputs'
import { TipIcon } from '../../ui/overlays/TipIcon'
import { EnumOptionsEditor } from './EnumOptionsEditor'
import { pickFieldType } from './FieldTypePickerSheet'
import styles from './FormatFieldCard.module.css'
import { editFormatField, shownTypeOf } from './FormatFieldEditSheet'
import { isClash, problemText } from './fieldProblems'
import { ResponseFormatController } from './ResponseFormatController'

interface FieldProps {
  field: ResponseFormatField
}

const SmallButton = ({ icon, label, onPressed }: { icon: AssetName; label: string; onPressed: () => void }) => (
  <PressFade className={styles.small} onPressed={onPressed}>
    <AssetImage name={icon} size={16} />
    {label}
  </PressFade>
)

const DeleteButton = observer(function DeleteButton({ field }: FieldProps) {
  const { remove } = useController(ResponseFormatController)
  return (
    <IconButton
      icon="assets/images/icons/icon_delete_outlined.png"
      size={20}
      label={translate('delete')}
      onPressed={() => void remove(field)}
    />
  )
})

interface ProblemProps extends FieldProps {
  /** Shows only the problems of the name, or only the others. */
  ofName?: boolean
}
/** Renders only when the problem of this field changes. */
const Problem = observer(function Problem({ field, ofName = false }: ProblemProps) {
  const editor = useController(ResponseFormatController)
  const [problem] = useState(() => computed(() => editor.problems.get(field)))
  const found = problem.get()
  return (
    <p className={ofName ? styles.clash : styles.missing} role="status">
      {found && isClash(found) === ofName && problemText(found)}
    </p>
  )
})

const NameInput = observer(function NameInput({ field }: FieldProps) {
  const { rename } = useController(ResponseFormatController)
  return (
    <TitledLineInput
      title={translate('response_format_field_name')}
      hint={translate('response_format_field_name_input_hint')}
      maxLength={20}
      value={field.name}
      onChanged={(name) => rename(field, name)}
    />
  )
})
const DescriptionInput = observer(function DescriptionInput({ field }: FieldProps) {
  const { description } = field
  if (description === undefined) return null
  return (
    <TitledTextArea
      title={translate('response_format_field_desc_title')}
      required={false}
      hint={translate('response_format_field_desc_input_hint')}
      baseHeight={138}
      maxLength={200}
      value={description}
      onChanged={(text) => {
        field.description = text
      }}
    />
  )
})

/** Buttons to add what the field does not have yet. */
const AddButtons = observer(function AddButtons({ field }: FieldProps) {
  const { isSubField } = useController(ResponseFormatController)
  const addType = async () => {
    const type = await pickFieldType(isSubField)
    if (type) field.type = type
  }
  const addDescription = () => {
    field.description = ''
  }
  const button = (key: TextKey, onPressed: () => void, mark = '') => (
    <SmallButton icon="assets/images/icons/icon_add.png" label={translate(key) + mark} onPressed={onPressed} />
  )
  if (field.type && field.description !== undefined) return null
  return (
    <div className={styles.buttons}>
      {field.description === undefined && button('response_format_field_desc_title', addDescription)}
      {!field.type && button('response_format_field_type', () => void addType(), ' *')}
    </div>
  )
})

const SubFieldEntry = observer(function SubFieldEntry({ field }: FieldProps) {
  const { editSubFields } = useController(ResponseFormatController)
  const { children } = field.arrayItem ?? field
  return (
    <TitledField title={translate('sub_field')}>
      <PressFade className={styles.subFields} onPressed={() => void editSubFields(field)}>
        <span className={styles.names}>{children.map(({ name }) => name || '…').join(' · ')}</span>
        {translate('edit_sub_field')}
        <AssetImage name="assets/images/common/small_arrow_right.png" size={12} />
      </PressFade>
    </TitledField>
  )
})

const Footer = observer(function Footer({ field }: FieldProps) {
  const { isSubField } = useController(ResponseFormatController)
  return (
    <div className={styles.footer}>
      <SmallButton
        icon="assets/images/icons/icon_setting_filled.png"
        label={translate('edit_field')}
        onPressed={() => void editFormatField(field, isSubField)}
      />
      <DeleteButton field={field} />
    </div>
  )
})

const CustomField = observer(function CustomField({ field }: FieldProps) {
  const shaped = field.arrayItem ?? field
  return (
    <>
      <NameInput field={field} />
      <Problem field={field} ofName />
      <DescriptionInput field={field} />
      <AddButtons field={field} />
      {shaped.type === 'ENUM' && <EnumOptionsEditor field={shaped} />}
      {shaped.type === 'OBJECT' && <SubFieldEntry field={field} />}
      <Problem field={field} />
      {field.type && <Footer field={field} />}
    </>
  )
})

/** The app provides its name. The user decides whether replies contain it. */
const MainTextField = observer(function MainTextField({ field }: FieldProps) {
  const title = translate('response_format_enable_default_field')
  return (
    <>
      {field.writeToSchema && (
        <TitledField title={translate('response_format_field_name')}>
          <PressFade className={styles.fixedName} pressedOpacity={1} onPressed={() => showToast(translate('system_default_field_notice'))}>
            {field.name || translate('response_format_default_response')}
          </PressFade>
        </TitledField>
      )}
      <div className={styles.toggle}>
        {title}
        <TipIcon text={translate('response_format_enable_default_field_desc')} />
        <SwitchControl
          label={title}
          selected={field.writeToSchema}
          onChanged={(isOn) => {
            field.writeToSchema = isOn
          }}
        />
      </div>
    </>
  )
})

interface CardProps extends FieldProps {
  /** The main text field has the first place. */
  index: number
}
/** One field with its inputs. While the user types, only this card renders. */
export const FormatFieldCard = observer(function FormatFieldCard({ field, index }: CardProps) {
  const { isSubField } = useController(ResponseFormatController)
  const { isMainTextField, type } = field
  const shownType = shownTypeOf(field)
  const title = isSubField ? `${translate('sub_field')} ${index + 1}` : `${translate('response_format_custom_field_title')} ${index}`
  return (
    <section className={styles.card}>
      <header className={styles.header}>
        <h2>{isMainTextField ? translate('response_format_default_field') : title}</h2>
        {isMainTextField && <TipIcon text={translate('what_is_default_attribute')} />}
        <span className={styles.type}>
          {type ? shownType && <span>{fieldTypeChipLabel(shownType)}</span> : <DeleteButton field={field} />}
        </span>
      </header>
      {isMainTextField ? <MainTextField field={field} /> : <CustomField field={field} />}
    </section>
  )
})
