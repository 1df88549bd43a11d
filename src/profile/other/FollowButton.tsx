import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { blockedNotice } from '../../records/labels'
import { AppButton } from '../../ui/controls/AppButton'
import { showToast } from '../../ui/feedback/toast'
import styles from './FollowButton.module.css'
import type { OtherProfileController } from './OtherProfileController'

/** Not there before the back end has said whether the user follows this person. */
export const FollowButton = observer(function FollowButton({ profile }: { profile: OtherProfileController }) {
  const { user, isSelf, isHidden, toggleFollow } = profile
  const { following: isFollowed } = user
  if (isFollowed === undefined) return null
  const isOff = isSelf || isHidden
  const press = () => {
    const notice = blockedNotice(user.blockState)
    if (!isOff) void toggleFollow()
    else if (notice && !isSelf) showToast(notice)
  }
  return (
    <AppButton
      className={`${styles.button} ${isFollowed ? styles.followed : ''} ${isOff ? styles.off : ''}`}
      pressedOpacity={isOff ? 1 : undefined}
      aria-pressed={isFollowed}
      aria-disabled={isOff || undefined}
      onPressed={press}
    >
      {translate(isFollowed ? 'already_followed_title' : 'follow_title')}
    </AppButton>
  )
})
