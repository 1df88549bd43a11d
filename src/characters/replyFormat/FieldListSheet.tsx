import { observer } from 'mobx-react-lite'
import { translate, translateWithArgs } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { type ResponseFormatField, responseFormatFieldCount } from '../../records/responseFormat'
import { PressFade } from '../../ui/controls/PressFade'
import { SheetFrame } from '../../ui/overlays/SheetFrame'
import styles from './sheets.module.css'

const numbered = (title: string, index: number, { name }: ResponseFormatField) => `${title} ${index + 1}${name && `. ${name}`}`

interface FieldListProps {
  tree: ResponseFormatField
  capacity: number
  close: (field?: ResponseFormatField) => void
}
const FieldListSheet = observer(function FieldListSheet({ tree, capacity, close }: FieldListProps) {
  const fields = tree.children.filter(({ isMainTextField }) => !isMainTextField)
  return (
    <SheetFrame title={translateWithArgs('field_list', responseFormatFieldCount(tree), capacity)} close={close}>
      <ul className={styles.fields}>
        {fields.map((field, index) => (
          <li key={index}>
            <PressFade className={styles.field} onPressed={() => close(field)}>
              {numbered(translate('response_format_custom_field_title'), index, field)}
              {field.type === 'OBJECT' &&
                field.children.map((child, place) => (
                  <span key={place} className={styles.subField}>
                    {numbered(translate('sub_field'), place, child)}
                  </span>
                ))}
            </PressFade>
          </li>
        ))}
      </ul>
    </SheetFrame>
  )
})

/** All fields at a glance. Resolves with the one that the user wants to see. */
export const chooseFromFieldList = (tree: ResponseFormatField, capacity: number) =>
  nav.openSheet<ResponseFormatField>(({ close }) => <FieldListSheet tree={tree} capacity={capacity} close={close} />)
