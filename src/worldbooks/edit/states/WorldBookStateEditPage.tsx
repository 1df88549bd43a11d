import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { translate } from '../../../i18n/translate'
import { useController, useRoute } from '../../../kit/NavigatorView'
import { AppButton } from '../../../ui/controls/AppButton'
import { IconButton } from '../../../ui/controls/IconButton'
import { PageFrame } from '../../../ui/controls/PageFrame'
import { CountedTextInput } from '../../../ui/forms/CountedTextInput'
import { FormColumn } from '../../../ui/forms/FormColumn'
import { dismissKeyboard } from '../../../ui/forms/keyboard'
import { TitledField } from '../../../ui/forms/TitledField'
import { TitledTextArea } from '../../../ui/forms/titledInputs'
import { EditableItemList, type EditableItemListHandle } from '../../../ui/lists/EditableItemList'
import { useDiscardQuestion } from '../../../ui/overlays/discardQuestion'
import styles from './states.module.css'
import { mostStates, type StateEntry, WorldBookStateEditController } from './WorldBookStateEditController'

export { WorldBookStateEditController }

const StateCard = observer(function StateCard({ entry, onRemove }: { entry: StateEntry; onRemove: () => void }) {
  return (
    <div className={styles.card}>
      <TitledField
        title={translate('world_book_edit_state_edit_name_title')}
        required
        titleTrailing={
          <IconButton icon="assets/images/world_book/world_book_state_delete.png" label={translate('delete')} onPressed={onRemove} />
        }
      >
        <CountedTextInput
          value={entry.name}
          hint={translate('world_book_edit_state_edit_name_placeholder')}
          maxLength={10}
          height={44}
          oneLine
          onChanged={(text) => {
            entry.name = text
          }}
        />
      </TitledField>
      <TitledTextArea
        className={styles.description}
        title={translate('world_book_edit_state_edit_description_title')}
        required={false}
        value={entry.description}
        hint={translate('world_book_edit_state_edit_description_placeholder')}
        maxLength={50}
        baseHeight={76}
        padding="12px 16px"
        autoGrow
        showExpandButton={false}
        onChanged={(text) => {
          entry.description = text
        }}
      />
    </div>
  )
})

export default observer(function WorldBookStateEditPage() {
  const edit = useController(WorldBookStateEditController)
  const { close } = useRoute()
  const list = useRef<EditableItemListHandle>(null)
  useDiscardQuestion(() => edit.hasChanges, close)
  const complete = () => {
    dismissKeyboard()
    edit.complete()
  }
  return (
    <PageFrame title={translate('world_book_edit_state_edit_title')}>
      <FormColumn bar={<AppButton label={translate('complete')} disabled={!edit.isValid} onPressed={complete} />}>
        <EditableItemList
          ref={list}
          items={edit.entries}
          itemBuilder={(index, entry) => <StateCard entry={entry} onRemove={() => void list.current?.deleteItemAt(index)} />}
          spacing={10}
          deletable={false}
          maxCount={mostStates}
          addButtonLabel={`${translate('world_book_edit_state_edit_add')} (${edit.entries.length}/${mostStates})`}
          onAddItem={edit.add}
          onRemoved={edit.remove}
        />
      </FormColumn>
    </PageFrame>
  )
})
