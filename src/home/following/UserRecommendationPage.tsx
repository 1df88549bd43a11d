import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { openOtherProfile } from '../../people/follows'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { PagedListView } from '../../ui/lists/PagedListView'
import { CategoryTabBar } from '../../ui/panels/CategoryTabBar'
import { TabPages } from '../../ui/panels/TabPages'
import { Avatar } from '../../ui/pictures/Avatar'
import { FeedItems } from './FeedItems'
import type { FeedListController } from './FeedListController'
import { feedPlaceholders, feedTitles } from './feedLooks'
import { UserRecommendationController } from './UserRecommendationController'
import styles from './UserRecommendationPage.module.css'

export { UserRecommendationController }

const NewWorks = observer(function NewWorks({ list }: { list: FeedListController }) {
  return (
    <PagedListView
      className={styles.list}
      list={list}
      loadingView={feedPlaceholders(list.kind)}
      emptyTitle={translate('latest_updates_empty_tip')}
    >
      <FeedItems list={list} endText="latest_updates_no_more_load_tip" />
    </PagedListView>
  )
})

export default observer(function UserRecommendationPage() {
  const { user, lists, tabs } = useController(UserRecommendationController)
  const person = (
    <PressFade className={styles.person} fingerSized onPressed={() => void openOtherProfile(user)}>
      <Avatar url={user.avatar} size={24} />
      <span className={styles.nickname}>{user.nickname || '\u00a0'}</span>
    </PressFade>
  )
  return (
    <PageFrame titleView={person} spokenTitle={user?.nickname}>
      <div className={styles.page}>
        <CategoryTabBar
          className={styles.bar}
          titles={lists.map(({ kind }) => translate(feedTitles[kind]))}
          controller={tabs}
          indicatorWidth={16}
        />
        <TabPages controller={tabs} pages={lists.map((list) => <NewWorks key={list.kind} list={list} />)} />
      </div>
    </PageFrame>
  )
})
