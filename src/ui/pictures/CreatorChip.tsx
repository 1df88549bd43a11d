import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import type { UserRecord } from '../../records/user'
import { PressFade } from '../controls/PressFade'
import { Avatar } from './Avatar'
import styles from './CreatorChip.module.css'

interface CreatorChipProps {
  /** If there is none, it was made by the app. */
  creator: UserRecord | undefined
  /** If not given, the creator's name cannot be tapped. */
  onTap?: (creator: UserRecord) => unknown
  className?: string
}

/** The author of something, in one line. */
export const CreatorChip = observer(function CreatorChip({ creator, onTap, className = '' }: CreatorChipProps) {
  const look = `${styles.creator} ${className}`
  if (!creator) return <span className={look}>@{translate('Nuvra')}</span>
  const content = (
    <>
      <Avatar url={creator.avatar} size={20} />
      <span className={styles.nickname}>{creator.nickname}</span>
    </>
  )
  if (!onTap || !creator.id?.trim()) return <span className={look}>{content}</span>
  return (
    <PressFade className={look} fingerSized onPressed={() => void onTap(creator)}>
      {content}
    </PressFade>
  )
})
