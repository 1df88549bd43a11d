import { observer } from 'mobx-react-lite'
import { countText } from '../../i18n/counts'
import { type TextKey, translate, translateForCount } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import type { FollowListType, ProfileCountKind } from '../../records/enums'
import type { UserRecord } from '../../records/user'
import { sessionService } from '../../session/SessionService'
import { PressFade } from '../../ui/controls/PressFade'
import { showToast } from '../../ui/feedback/toast'
import styles from './ProfileStatsBar.module.css'

interface ProfileStatsBarProps {
  user: UserRecord | undefined
  isSelf: boolean
}
interface Shown extends ProfileStatsBarProps {
  count: number
  text: string
}

function openFollows(type: FollowListType, user: UserRecord | undefined) {
  const isOwn = (user?.id ?? '') === sessionService.currentUser?.id
  return nav.openRoute('/interactive', { type, user_info: isOwn ? undefined : user })
}
const joined = (...parts: string[]) => showToast(parts.join(''))

/** Beware: `followerCount` counts the people whom this person follows, which the back end also lists as FOLLOWERS. */
const counts: {
  kind: ProfileCountKind
  title: TextKey
  countOf: (user: UserRecord) => number | undefined
  tap: (shown: Shown) => unknown
}[] = [
  {
    kind: 'Following',
    title: 'profile_following_title',
    countOf: ({ summary }) => summary.followerCount,
    tap: ({ user }) => openFollows('FOLLOWERS', user),
  },
  {
    kind: 'Follower',
    title: 'profile_followers_title',
    countOf: ({ summary }) => summary.followeeCount,
    tap: ({ user }) => openFollows('FOLLOWEES', user),
  },
  {
    kind: 'Connection',
    title: 'profile_connections_title',
    countOf: ({ summary }) => summary.connectCount,
    tap: ({ user, isSelf, count, text }) =>
      isSelf
        ? joined(text, translateForCount('connected_tap_suffix', count))
        : joined(
            text,
            translateForCount('other_connected_tap_prefix', count),
            user?.nickname ?? '',
            translate('other_connected_tap_suffix'),
          ),
  },
  {
    kind: 'Popularity',
    title: 'profile_popularity_title',
    countOf: ({ heat }) => heat,
    tap: ({ user, isSelf, text }) =>
      isSelf
        ? joined(translate('popularity_tap_prefix'), text, translate('popularity_tap_suffix'))
        : joined(
            translate('other_popularity_tap_prefix'),
            user?.nickname ?? '',
            translate('other_popularity_tap_gap'),
            text,
            translate('other_popularity_tap_suffix'),
          ),
  },
]

/** Follows, connections and popularity; scrolls sideways where it is wider than its room. */
export const ProfileStatsBar = observer(function ProfileStatsBar({ user, isSelf }: ProfileStatsBarProps) {
  return (
    <div className={`${styles.bar} ${isSelf ? '' : styles.narrow}`}>
      {counts.map(({ kind, title, countOf, tap }) => {
        const count = (user && countOf(user)) ?? 0
        const text = countText(count)
        return (
          <PressFade key={kind} className={styles.count} fingerSized onPressed={() => void tap({ user, isSelf, count, text })}>
            <span className={styles.value}>{text}</span>
            <span className={styles.title}>{translate(title)}</span>
          </PressFade>
        )
      })}
    </div>
  )
})
