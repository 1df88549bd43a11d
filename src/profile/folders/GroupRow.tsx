import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import type { CreationGroup } from '../../records/folders'
import { AssetImage } from '../../ui/controls/AssetImage'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import styles from './folders.module.css'

type Shown = Partial<Pick<CreationGroup, 'latestAvatars' | 'source' | 'roleType' | 'creationCount' | 'visible'>>

/** The face of the newest creation inside, or a folder. */
export const GroupIcon = observer(function GroupIcon({ group }: { group?: Shown }) {
  const face = group?.latestAvatars
  return (
    <span className={styles.icon}>
      {isNotBlank(face) ? (
        <NetworkImageView url={face} />
      ) : (
        <AssetImage name="assets/images/profile/profile_group_default_icon.png" size={24} />
      )}
    </span>
  )
})

function kindOf({ source, roleType }: Shown) {
  if (source === 'WORLD_BOOK') return translate('world_book')
  if (source !== 'AI_ROLE') return
  if (roleType === 'NORMAL') return translate('entity_name')
  return roleType === 'SANDBOX' ? translate('profile_tab_sandbox_name') : undefined
}
/** Describes the content of a folder: "Soulmate 3·Private". */
function groupSubtitle(group: Shown) {
  const kind = kindOf(group)
  return kind ? `${kind} ${group.creationCount ?? 0}${group.visible === 'PRIVATE' ? `·${translate('private_title')}` : ''}` : ''
}

interface GroupRowProps {
  group: CreationGroup
  leading?: ReactNode
  trailing?: ReactNode
}
/** One folder in a list of them. */
export const GroupRow = observer(function GroupRow({ group, leading, trailing }: GroupRowProps) {
  return (
    <span className={styles.row}>
      {leading}
      <GroupIcon group={group} />
      <span className={styles.texts}>
        <span className={styles.name}>{group.groupName}</span>
        <span className={styles.subtitle}>
          {groupSubtitle(group)}
          {group.visible === 'PRIVATE' && <AssetImage name="assets/images/profile/profile_group_private_icon.png" size={12} />}
        </span>
      </span>
      {trailing}
    </span>
  )
})
