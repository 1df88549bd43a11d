import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { longestName, shownPart } from '../../kit/text'
import { copyToClipboard } from '../../phone/clipboard'
import type { UserRecord } from '../../records/user'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { showToast } from '../../ui/feedback/toast'
import { Avatar } from '../../ui/pictures/Avatar'
import { photoPaperTotal } from '../../wallet/balance'
import styles from './ProfileHeader.module.css'
import { ProfileStatsBar } from './ProfileStatsBar'

interface ProfileHeaderProps {
  /** If not given, default values are shown. */
  user: UserRecord | undefined
  isSelf?: boolean
  /** At the end of the counts: editing or following. */
  action: ReactNode
}

async function copyId(id = '') {
  await copyToClipboard(id).then(
    () => showToast(translate('copy_success')),
    () => showToast(translate('unknown_error')),
  )
}

const PaperChip = observer(function PaperChip({ user }: Pick<ProfileHeaderProps, 'user'>) {
  return (
    <span className={styles.paper}>
      <AssetImage name="assets/images/photo_paper/photo_paper_icon.png" size={12} label={translate('image_sheets')} />
      {photoPaperTotal(user)}
    </span>
  )
})

/** The head of a profile, with picture, name and counts. */
export const ProfileHeader = observer(function ProfileHeader({ user, isSelf = false, action }: ProfileHeaderProps) {
  const { avatar, nickname, shortId = '', intro } = user ?? {}
  const size = isSelf ? 68 : 72
  return (
    <section className={`${styles.header} ${isSelf ? styles.own : ''}`}>
      <div className={styles.person}>
        <Avatar url={avatar} size={size} />
        <div className={styles.names}>
          <h1 className={styles.nickname}>{shownPart(nickname, longestName) || '\u00a0'}</h1>
          <div className={styles.ids}>
            <PressFade
              className={styles.id}
              fingerSized
              aria-description={translate('profile_copy_id')}
              onPressed={() => void copyId(shortId)}
            >
              ID: {shortId}
              <AssetImage name="assets/images/profile/profile_copy.png" size={12} />
            </PressFade>
            {isSelf && <PaperChip user={user} />}
          </div>
        </div>
      </div>
      <p className={styles.intro}>{shownPart(intro) || translate('profile_edit_user_intro_hint_text')}</p>
      <div className={styles.stats}>
        <ProfileStatsBar user={user} isSelf={isSelf} />
        {action}
      </div>
    </section>
  )
})
