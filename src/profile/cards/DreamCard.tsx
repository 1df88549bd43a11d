import { observer } from 'mobx-react-lite'
import tile from '../../creations/tiles/tiles.module.css'
import { translate } from '../../i18n/translate'
import type { DreamRecord } from '../../records/imageJobs'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { useLongPress } from '../../ui/controls/useLongPress'
import { CoverableImageView } from '../../ui/pictures/CoverableImageView'
import { isDreamCovered, rememberUnlockedImageId } from '../../ui/pictures/covers'
import styles from './cards.module.css'
import { MenuButton } from './OwnCard'

interface DreamCardProps {
  dream: DreamRecord
  /** Names the picture that flies into the page of the dream. */
  tag: string
  onTap: (dream: DreamRecord, tag: string) => void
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

/** A published picture, covered until the user asks to see it if it may not be for everyone. */
export const DreamCard = observer(function DreamCard({ dream, tag, onTap, onMenu }: DreamCardProps) {
  const hold = useLongPress(() => onMenu?.(dream))
  const covered = isDreamCovered(dream)
  const { title } = dream
  return (
    <div {...(onMenu && hold)}>
      <PressFade
        holdsButtons
        className={`${tile.card} ${styles.dream}`}
        label={title || translate('picture')}
        pressedOpacity={covered ? 1 : undefined}
        onPressed={covered ? undefined : () => onTap(dream, tag)}
      >
        <CoverableImageView
          url={dream.image}
          alignment="top"
          sharedTag={tag}
          covered={covered}
          onRevealed={() => rememberUnlockedImageId(dream)}
        />
        <span className={`${tile.top} ${styles.likes}`}>{!onMenu && <Likes dream={dream} />}</span>
        {onMenu && !covered && (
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
      </PressFade>
    </div>
  )
})
