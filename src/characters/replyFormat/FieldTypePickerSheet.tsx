import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import type { FieldValueType } from '../../records/enums'
import { fieldValueTypeLabel } from '../../records/labels'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetImage } from '../../ui/controls/AssetImage'
import { chooseByArrows } from '../../ui/controls/arrowKeys'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { SheetFrame } from '../../ui/overlays/SheetFrame'
import { fieldTypeIcons } from './fieldTypeIcons'
import styles from './sheets.module.css'

/** Lists are not offered here, because there is a separate switch for them. */
type PickableType = Exclude<FieldValueType, 'ARRAY'>
const types: readonly PickableType[] = ['STRING', 'INTEGER', 'NUMBER', 'BOOLEAN', 'OBJECT', 'ENUM']

interface PickerProps {
  isSubField: boolean
  close: (type?: PickableType) => void
}
const FieldTypePickerSheet = observer(function FieldTypePickerSheet({ isSubField, close }: PickerProps) {
  const [selected, setSelected] = useState<PickableType>()
  const help = (
    <IconButton
      icon="assets/images/icons/icon_help.png"
      label={translate('response_format_help')}
      onPressed={() => void nav.openRoute('/format_output_guide', 1)}
    />
  )
  const title = translate('response_format_field_type')
  return (
    <SheetFrame title={title} close={close} trailing={help}>
      <div className={styles.types} role="radiogroup" aria-label={title} onKeyDown={chooseByArrows}>
        {types
          .filter((type) => !isSubField || type !== 'OBJECT')
          .map((type) => (
            <PressFade key={type} className={styles.type} role="radio" aria-checked={type === selected} onPressed={() => setSelected(type)}>
              <AssetImage name={fieldTypeIcons[type]} size={20} />
              {fieldValueTypeLabel(type)}
            </PressFade>
          ))}
      </div>
      <AppButton label={translate('save')} disabled={!selected} onPressed={() => close(selected)} />
    </SheetFrame>
  )
})

/** Groups cannot contain groups. Resolves with nothing if the user keeps the old type. */
export const pickFieldType = (isSubField: boolean) =>
  nav.openSheet<PickableType>(({ close }) => <FieldTypePickerSheet isSubField={isSubField} close={close} />)
