import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import type { DreamRecord } from '../../records/imageJobs'
import { PressFade } from '../../ui/controls/PressFade'
import { CoverableImageView } from '../../ui/pictures/CoverableImageView'
import { isDreamCovered, rememberUnlockedImageId } from '../../ui/pictures/covers'
import styles from './DreamTile.module.css'
import { LikeButton } from './LikeButton'

interface DreamTileProps {
  dream: DreamRecord
  onTap: (dream: DreamRecord, tag: string) => void
}
/** A published picture that can be liked where it stands. */
export const DreamTile = observer(function DreamTile({ dream, onTap }: DreamTileProps) {
  const covered = isDreamCovered(dream)
  const tag = `dream-list-${dream.id}`
  return (
    <PressFade
      holdsButtons
      className={styles.tile}
      label={dream.title || translate('picture')}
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
      <span className={styles.foot}>
        <LikeButton dream={dream} />
      </span>
    </PressFade>
  )
})
