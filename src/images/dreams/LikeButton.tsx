import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import type { DreamRecord } from '../../records/imageJobs'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import styles from './DreamTile.module.css'
import { likeDream } from './dreamActions'

/** How many like a dream. The user can join them once. */
export const LikeButton = observer(function LikeButton({ dream }: { dream: DreamRecord }) {
  const { meLike = false, likCount = 0 } = dream
  return (
    <PressFade
      className={styles.like}
      label={`${translate('dream_like')} ${likCount}`}
      aria-pressed={meLike}
      pressedOpacity={meLike ? 1 : undefined}
      fingerSized
      onPressed={() => void likeDream(dream)}
    >
      <AssetImage name="assets/images/character/dream_like.png" size={20} tint={meLike ? 'highlight' : 'white'} />
      {likCount}
    </PressFade>
  )
})
