import { observer } from 'mobx-react-lite'
import { InvitationBanner } from '../../community/invitation/InvitationBanner'
import { countText } from '../../i18n/counts'
import { type TextKey, translate, translateForCount } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { openOtherProfile } from '../../people/follows'
import { PersonButton, PersonRow } from '../../people/PersonRow'
import type { FollowListType, FollowRowState } from '../../records/enums'
import type { FollowEntry } from '../../records/user'
import { PageFrame } from '../../ui/controls/PageFrame'
import { ItemList } from '../../ui/lists/grids'
import { PagedListView } from '../../ui/lists/PagedListView'
import { CategoryTabBar } from '../../ui/panels/CategoryTabBar'
import { TabPages } from '../../ui/panels/TabPages'
import type { FollowListController } from './FollowListController'
import { FollowListsController } from './FollowListsController'
import styles from './FollowListsPage.module.css'

export { FollowListsController }

const titles: Record<FollowListType, TextKey> = {
  MUTUAL: 'mutual_follows_title',
  FOLLOWERS: 'following_title',
  FOLLOWEES: 'followers_title',
}
const emptyTitles: Record<FollowListType, { own: TextKey; other: TextKey }> = {
  MUTUAL: { own: 'no_mutual_follows_title', other: 'no_other_mutual_follows_title' },
  FOLLOWERS: { own: 'no_following_title', other: 'no_other_following_title' },
  FOLLOWEES: { own: 'no_followers_title', other: 'no_other_followers_title' },
}
const buttons: Record<FollowRowState, { label: TextKey; filled: boolean }> = {
  MUTUAL: { label: 'follow_each_other_title', filled: true },
  FOLLOW: { label: 'follow_title', filled: false },
  FOLLOW_BACK: { label: 'follow_back_title', filled: false },
  FOLLOWED: { label: 'already_followed_title', filled: true },
  FOLLOW_BACKED: { label: 'replied_title', filled: true },
}

interface FollowListProps {
  lists: FollowListsController
  list: FollowListController
}
const FollowRow = observer(function FollowRow({ lists, list, entry }: FollowListProps & { entry: FollowEntry }) {
  const { user, creationCount } = entry
  const { followeeCount } = user.summary
  const state = lists.rowStateOf(entry, list)
  const about = (
    <span className={styles.counts}>
      <span>{`${translate('creations_title')} ${countText(creationCount)}`}</span>
      <span>{`${countText(followeeCount)} ${translateForCount('followers_title', followeeCount)}`}</span>
    </span>
  )
  const button = state && (
    <PersonButton label={translate(buttons[state].label)} filled={buttons[state].filled} onPressed={() => void lists.toggle(entry, list)} />
  )
  const open = () => user.id && void openOtherProfile(user)
  return <PersonRow avatar={user.avatar} name={user.nickname} about={about} action={button} onPressed={open} />
})

const FollowList = observer(function FollowList({ lists, list }: FollowListProps) {
  return (
    <PagedListView
      className={styles.list}
      list={list}
      header={list.type === 'FOLLOWEES' && !lists.other && <InvitationBanner />}
      emptyImage="assets/images/profile/profile_interactive_empty_icon.png"
      emptyTitle={translate(emptyTitles[list.type][lists.other ? 'other' : 'own'])}
    >
      <ItemList items={list.items} keyOf={({ user }, index) => user.id ?? index}>
        {(entry) => <FollowRow lists={lists} list={list} entry={entry} />}
      </ItemList>
    </PagedListView>
  )
})

export default observer(function FollowListsPage() {
  const lists = useController(FollowListsController)
  return (
    <PageFrame title={lists.title}>
      <div className={styles.page}>
        <CategoryTabBar
          className={styles.bar}
          titles={lists.lists.map(({ type }) => translate(titles[type]))}
          controller={lists.tabs}
          indicatorWidth={16}
        />
        <TabPages controller={lists.tabs} pages={lists.lists.map((list) => <FollowList key={list.type} lists={lists} list={list} />)} />
      </div>
    </PageFrame>
  )
})
