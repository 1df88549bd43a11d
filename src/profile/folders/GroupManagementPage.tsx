import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { CreationGroup } from '../../records/folders'
import { AppButton } from '../../ui/controls/AppButton'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { CheckControl } from '../../ui/controls/SelectableControl'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { ReorderableList } from '../../ui/lists/ReorderableList'
import { GroupManagementController } from './GroupManagementController'
import styles from './GroupManagementPage.module.css'
import { GroupRow } from './GroupRow'
import { NewGroupButton } from './NewGroupButton'

export { GroupManagementController }

interface CellProps {
  group: CreationGroup
  handle: ReactNode
}
const GroupCell = observer(function GroupCell({ group, handle }: CellProps) {
  const { isEditing, selectedIds, toggleSelection, showOptions } = useController(GroupManagementController)
  if (!isEditing) {
    const label = `${translate('more_actions')}: ${group.groupName}`
    const actions = (
      <IconButton icon="assets/images/profile/group_management_action_icon.png" label={label} onPressed={() => void showOptions(group)} />
    )
    return <GroupRow group={group} trailing={actions} />
  }
  const isSelected = selectedIds.has(group.id ?? '')
  return (
    <PressFade
      className={styles.choice}
      holdsButtons
      role="checkbox"
      aria-checked={isSelected}
      label={group.groupName}
      pressedOpacity={1}
      onPressed={() => toggleSelection(group)}
    >
      <GroupRow group={group} leading={<CheckControl size={20} selected={isSelected} />} trailing={handle} />
    </PressFade>
  )
})

const EditBar = observer(function EditBar() {
  const { isAllSelected, selectedIds, toggleSelectAll, deleteSelected } = useController(GroupManagementController)
  return (
    <footer className={styles.editBar}>
      <PressFade className={styles.all} role="checkbox" aria-checked={isAllSelected} fingerSized onPressed={toggleSelectAll}>
        <CheckControl size={20} selected={isAllSelected} />
        {translate('select_all_title')}
      </PressFade>
      <AppButton
        width={120}
        label={translate('profile_cell_delete')}
        disabled={!selectedIds.size}
        onPressed={() => void deleteSelected()}
      />
    </footer>
  )
})

/** Where the user puts their folders in order. */
export default observer(function GroupManagementPage() {
  const management = useController(GroupManagementController)
  const { groups, status, isEditing, toggleEditMode, create } = management
  const manage = groups.length > 0 && (
    <PressFade className={styles.manage} fingerSized onPressed={toggleEditMode}>
      {translate(isEditing ? 'cancel' : 'manage_title')}
    </PressFade>
  )
  return (
    <PageFrame leading="close" title={translate('group_management_title')} trailing={manage}>
      <div className={styles.content}>
        <div className={styles.scroller}>
          <PageStatusView
            status={status}
            emptyImage="assets/images/profile/empty_group_placeholder.png"
            onAdd={() => void create()}
            addLabel={translate('create_group_title')}
            onRetry={management.load}
          >
            <ReorderableList
              className={styles.groups}
              items={groups}
              keyOf={({ id }, index) => id ?? index}
              handleLabel={({ groupName }) => `${translate('group_management_move')}: ${groupName}`}
              onMoved={management.move}
            >
              {(group, handle) => <GroupCell group={group} handle={handle} />}
            </ReorderableList>
            {!isEditing && <NewGroupButton onPressed={() => void create()} />}
          </PageStatusView>
        </div>
        {isEditing && <EditBar />}
      </div>
    </PageFrame>
  )
})
