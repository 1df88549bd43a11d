import styles from './cards.module.css'
import { NetworkImageView } from './NetworkImageView'

interface AvatarProps {
  url: string | undefined
  size: number
}

/** A person's round picture, or a default one. */
export const Avatar = ({ url, size }: AvatarProps) => (
  <NetworkImageView className={styles.avatar} url={url} width={size} height={size} placeholder="assets/images/common/default_avatar.png" />
)
