import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { translate } from '../../i18n/translate'
import type { MessageImage } from '../../records/chat'
import { AssetAnimation } from '../../ui/controls/AssetAnimation'
import { useLongPress } from '../../ui/controls/useLongPress'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { type CocItem, mostIllustrations } from './CocItem'
import styles from './Illustrations.module.css'
import { sharedTagOf } from './illustrations'

/** Shown in place of a picture that is being drawn. */
export const Imprinting = () => (
  <div className={styles.imprinting} role="status">
    <AssetAnimation name="assets/lottie/ai_generating.json" size={60} />
    <span>{translate('world_book_coc_chapter_map_imprinting')}</span>
  </div>
)

interface IllustrationsProps {
  item: CocItem
  onTap: (address: string | undefined) => void
  /** If not given, a long press does nothing. */
  onHold?: (image: MessageImage, view: HTMLElement) => void
}
const Illustration = observer(function Illustration({ image, onTap, onHold }: { image: MessageImage } & Omit<IllustrationsProps, 'item'>) {
  const view = useRef<HTMLDivElement>(null)
  const press = useLongPress(() => view.current && onHold?.(image, view.current))
  return (
    <div ref={view} className={styles.picture} {...(onHold && press)}>
      <NetworkImageView url={image.image} label={translate('play_illustration')} sharedTag={sharedTagOf(image.image)} onTap={onTap} />
    </div>
  )
})

/** The newest pictures that were drawn for a line. */
export const Illustrations = observer(function Illustrations({ item, onTap, onHold }: IllustrationsProps) {
  if (!item.isIllustrated) return null
  const pending = Math.min(item.pendingImages, mostIllustrations)
  const images = item.images.slice(-(mostIllustrations - pending) || item.images.length)
  return (
    <div className={`${styles.row} ${images.length + pending > 2 ? styles.full : ''}`} data-no-continue>
      {images.map((image) => (
        <Illustration key={image.id} image={image} onTap={onTap} onHold={onHold} />
      ))}
      {Array.from({ length: pending }, (_, index) => (
        <Imprinting key={index} />
      ))}
    </div>
  )
})
