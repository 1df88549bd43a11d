import { observer } from 'mobx-react-lite'
import { type TextKey, translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { hapticTap } from '../../phone/haptics'
import type { FieldSwitchKind } from '../../records/enums'
import { fieldValueTypeLabel } from '../../records/labels'
import { assignResponseFormatField, copyResponseFormatField, ResponseFormatField, wrapAsArrayField } from '../../records/responseFormat'
import { AppButton } from '../../ui/controls/AppButton'
import { IconButton } from '../../ui/controls/IconButton'
import { SwitchControl } from '../../ui/controls/SelectableControl'
import { ValueRow } from '../../ui/forms/ValueRow'
import { SheetFrame } from '../../ui/overlays/SheetFrame'
import { showFieldSwitchHelp } from './FieldSwitchHelpSheet'
import { pickFieldType } from './FieldTypePickerSheet'
import styles from './sheets.module.css'

/** For a list, the type of what it holds. */
export const shownTypeOf = ({ type, arrayItem }: ResponseFormatField) => (type === 'ARRAY' ? arrayItem?.type : type)

interface FieldSwitch {
  kind: FieldSwitchKind
  title: TextKey
  isOn: (field: ResponseFormatField) => boolean
  set: (field: ResponseFormatField, isOn: boolean) => void
}
const switches: readonly FieldSwitch[] = [
  {
    kind: 'REQUIRED',
    title: 'always_include',
    isOn: ({ required }) => required,
    set: (field, required) => Object.assign(field, { required }),
  },
  { kind: 'AS_LIST', title: 'output_as_list', isOn: ({ arrayItem }) => !!arrayItem, set: wrapAsArrayField },
  {
    kind: 'VISIBLE',
    title: 'visible_to_player',
    isOn: ({ visible }) => visible,
    set: (field, visible) => Object.assign(field, { visible }),
  },
]

const SwitchRow = observer(function SwitchRow({ field, kind, title, isOn, set }: FieldSwitch & { field: ResponseFormatField }) {
  const label = translate(title)
  const toggle = (isSet: boolean) => {
    void hapticTap('light')
    set(field, isSet)
  }
  return (
    <div className={styles.switch}>
      {label}
      <IconButton
        icon="assets/images/icons/icon_help_filled.png"
        size={16}
        label={`${translate('response_format_help')}: ${label}`}
        onPressed={() => void showFieldSwitchHelp(kind)}
      />
      <SwitchControl label={label} selected={isOn(field)} onChanged={toggle} />
    </div>
  )
})

interface EditSheetProps {
  field: ResponseFormatField
  isSubField: boolean
  close: (isSaved?: boolean) => void
}
const FormatFieldEditSheet = observer(function FormatFieldEditSheet({ field, isSubField, close }: EditSheetProps) {
  const { type, arrayItem, name } = field
  const shownType = shownTypeOf(field)
  const changeType = async () => {
    const picked = await pickFieldType(isSubField)
    if (!picked) return
    if (arrayItem) arrayItem.type = picked
    else if (type === 'ARRAY') field.arrayItem = ResponseFormatField.of({ name, type: picked })
    else field.type = picked
  }
  return (
    <SheetFrame title={translate('edit_field')} close={close}>
      <div className={styles.rows}>
        <ValueRow
          title={translate('response_format_field_type')}
          value={shownType && fieldValueTypeLabel(shownType)}
          onTap={() => void changeType()}
        />
        {switches.map((row) => (
          <SwitchRow key={row.kind} field={field} {...row} />
        ))}
      </div>
      <AppButton label={translate('save')} onPressed={() => close(true)} />
    </SheetFrame>
  )
})

/** Changes the field at once, so that the form keeps each choice, and puts it back when the user leaves without saving. */
export async function editFormatField(field: ResponseFormatField, isSubField: boolean) {
  const before = copyResponseFormatField(field)
  const saved = await nav.openSheet<boolean>(({ close }) => <FormatFieldEditSheet field={field} isSubField={isSubField} close={close} />)
  if (!saved) assignResponseFormatField(field, before)
}
