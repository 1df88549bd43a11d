import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { UserRelation } from '../../records/user'
import { PageFrame } from '../../ui/controls/PageFrame'
import { ItemList } from '../../ui/lists/grids'
import { PagedListView } from '../../ui/lists/PagedListView'
import { openOtherProfile } from '../follows'
import { PersonButton, PersonRow } from '../PersonRow'
import { BlockListController } from './BlockListController'
import styles from './BlockListPage.module.css'

export { BlockListController }

const BlockRow = observer(function BlockRow({ list, relation }: { list: BlockListController; relation: UserRelation }) {
  const { user, isBlocked } = relation
  const button = (
    <PersonButton
      label={translate(isBlocked ? 'unblock_title' : 'block_title')}
      filled={isBlocked}
      onPressed={() => void list.toggle(relation)}
    />
  )
  const open = () => user && void openOtherProfile(user)
  return <PersonRow avatar={user?.avatar} name={user?.nickname} action={button} onPressed={open} />
})

export default observer(function BlockListPage() {
  const list = useController(BlockListController)
  return (
    <PageFrame title={translate('block_list_title')}>
      <PagedListView className={styles.list} list={list} emptyTitle={translate('empty_blacklist_title')}>
        <ItemList items={list.items} keyOf={({ user }, index) => user?.id ?? index}>
          {(relation) => <BlockRow list={list} relation={relation} />}
        </ItemList>
      </PagedListView>
    </PageFrame>
  )
})
