import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import type { UserRecord } from '../../records/user'
import { PressFade } from '../../ui/controls/PressFade'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { RefreshableList } from '../../ui/lists/RefreshableList'
import { CategoryTabBar } from '../../ui/panels/CategoryTabBar'
import { PinnedTabs } from '../../ui/panels/PinnedTabs'
import { Avatar } from '../../ui/pictures/Avatar'
import { FeedItems } from './FeedItems'
import type { FeedListController } from './FeedListController'
import { FollowingFeedController } from './FollowingFeedController'
import styles from './FollowingFeedView.module.css'
import { feedPlaceholders, feedTitles } from './feedLooks'

const Person = observer(function Person({ user }: { user: UserRecord }) {
  return (
    <PressFade className={styles.person} onPressed={() => nav.openRoute('/user-recommendation', user)}>
      <span className={styles.ring}>
        <Avatar url={user.avatar} size={52} />
      </span>
      <span className={styles.nickname}>{user.nickname}</span>
    </PressFade>
  )
})

const likelyPeople = Array.from({ length: 5 }, (_, place) => (
  <span key={place} className={styles.person}>
    <span className={styles.noFace} />
  </span>
))

/** The people who have published something new. While they are loading, their room is kept free. */
const People = observer(function People({ feed }: { feed: FollowingFeedController }) {
  const { people, followsNobody } = feed
  if (people ? !people.length : followsNobody) return null
  return (
    <div className={styles.people} aria-busy={!people}>
      {people?.map((user, place) => <Person key={user.id ?? place} user={user} />) ?? likelyPeople}
    </div>
  )
})

interface FeedPageProps {
  feed: FollowingFeedController
  list: FeedListController
}
const FeedPage = observer(function FeedPage({ feed, list }: FeedPageProps) {
  const empty = feed.followsNobody
    ? ({
        emptyTitle: translate('empty_follower_recommendation'),
        emptyImage: 'assets/images/profile/profile_interactive_empty_icon.png',
      } as const)
    : { emptyTitle: translate('empty_recommendation_desc') }
  return (
    <div className={styles.page}>
      <PageStatusView
        status={list.status}
        list={list}
        backgroundColor="transparent"
        loadingView={feedPlaceholders(list.kind)}
        onRetry={() => void feed.refresh()}
        {...empty}
      >
        <FeedItems list={list} manyCreators endText="recommendation_no_more_load_tip" />
      </PageStatusView>
    </div>
  )
})

/** New works of the people whom the user follows. */
export const FollowingFeedView = observer(function FollowingFeedView() {
  const feed = useController(FollowingFeedController, () => new FollowingFeedController())
  const { currentList, lists, tabs } = feed
  const bar = (
    <CategoryTabBar
      className={styles.bar}
      titles={lists.map(({ kind }) => translate(feedTitles[kind]))}
      controller={tabs}
      indicatorWidth={16}
    />
  )
  return (
    <RefreshableList
      onRefresh={feed.refresh}
      onLoad={feed.loadMore}
      enableFooter={!!currentList?.hasMore && currentList.status === 'STATUS_CONTENT'}
    >
      <People feed={feed} />
      <PinnedTabs controller={tabs} bar={bar} pages={lists.map((list) => <FeedPage key={list.kind} feed={feed} list={list} />)} />
    </RefreshableList>
  )
})
