import { observer } from 'mobx-react-lite'
import tile from '../../creations/tiles/tiles.module.css'
import { translate } from '../../i18n/translate'
import { DreamPicture, type DreamPictureProps } from '../../images/dreams/DreamPicture'
import type { DreamRecord } from '../../records/imageJobs'
import { AssetImage } from '../../ui/controls/AssetImage'
import { useLongPress } from '../../ui/controls/useLongPress'
import { isDreamCovered } from '../../ui/pictures/covers'
import styles from './cards.module.css'
import { MenuButton } from './OwnCard'

interface DreamCardProps extends Omit<DreamPictureProps, 'className' | 'children'> {
  /** For the user's own: a menu, and the title. */
  onMenu?: (dream: DreamRecord) => void
}

const Likes = observer(function Likes({ dream: { likCount = 0 } }: Pick<DreamCardProps, 'dream'>) {
  return (
    <span className={tile.popularity}>
      <AssetImage name="assets/images/profile/profile_dream_like.png" size={14} label={translate('profile_dream_likes')} />
      {likCount}
    </span>
  )
})

/** A published picture in a profile. */
export const DreamCard = observer(function DreamCard({ onMenu, ...picture }: DreamCardProps) {
  const { dream } = picture
  const { title } = dream
  const hold = useLongPress(() => onMenu?.(dream))
  return (
    <div {...(onMenu && hold)}>
      <DreamPicture {...picture} className={`${tile.card} ${styles.dream}`}>
        <span className={`${tile.top} ${styles.likes}`}>{!onMenu && <Likes dream={dream} />}</span>
        {onMenu && !isDreamCovered(dream) && (
          <span className={tile.texts}>
            {title && <span className={`${tile.name} ${styles.dreamTitle}`}>{title}</span>}
            <Likes dream={dream} />
          </span>
        )}
        {onMenu && (
          <span className={styles.corner}>
            <MenuButton onPressed={() => onMenu(dream)} />
          </span>
        )}
      </DreamPicture>
    </div>
  )
})
