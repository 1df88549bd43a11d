import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { translate } from '../../i18n/translate'
import type { ResponseFormatField } from '../../records/responseFormat'
import { AssetImage } from '../../ui/controls/AssetImage'
import { FormLineInput } from '../../ui/forms/FormLineInput'
import { TitledField } from '../../ui/forms/TitledField'
import { EditableItemList } from '../../ui/lists/EditableItemList'
import styles from './EnumOptionsEditor.module.css'

const mostOptions = 6

/** The answers that the AI may choose from. */
export const EnumOptionsEditor = observer(function EnumOptionsEditor({ field }: { field: ResponseFormatField }) {
  const { enumValues } = field
  const wasAdded = useRef(false)
  const add = () => {
    wasAdded.current = true
    field.enumValues = [...enumValues, '']
  }
  const focusAdded = (index: number) => (input: HTMLElement | null) => {
    if (!input || !wasAdded.current || index !== enumValues.length - 1) return
    wasAdded.current = false
    input.focus({ preventScroll: true })
  }
  return (
    <TitledField
      title={translate('field_type_enum')}
      titleTrailing={
        <span className={styles.count}>
          {enumValues.length}/{mostOptions}
        </span>
      }
    >
      <EditableItemList
        items={enumValues}
        itemBuilder={(index, option) => (
          <FormLineInput
            ref={focusAdded(index)}
            hint={translate('field_enum_input_title')}
            value={option}
            onChanged={(text) => {
              field.enumValues = field.enumValues.with(index, text)
            }}
          />
        )}
        onRemoved={(index) => {
          field.enumValues = field.enumValues.toSpliced(index, 1)
        }}
        onAddItem={add}
        addButton={
          <span className={styles.add}>
            <AssetImage name="assets/images/icons/icon_add_circle.png" size={20} />
            {translate('field_enum_add_title_label')}
          </span>
        }
        maxCount={mostOptions}
      />
    </TitledField>
  )
})
