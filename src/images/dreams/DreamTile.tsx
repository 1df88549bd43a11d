import { DreamPicture, type DreamPictureProps } from './DreamPicture'
import styles from './DreamTile.module.css'
import { LikeButton } from './LikeButton'

/** A published picture with a button to like it. */
export const DreamTile = ({ dream, onTap }: Pick<DreamPictureProps, 'dream' | 'onTap'>) => (
  <DreamPicture className={styles.tile} dream={dream} tag={`dream-list-${dream.id}`} onTap={onTap}>
    <span className={styles.foot}>
      <LikeButton dream={dream} />
    </span>
  </DreamPicture>
)
