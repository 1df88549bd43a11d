import { observer } from 'mobx-react-lite'
import {
  type CSSProperties,
  type KeyboardEvent,
  type ReactNode,
  type RefObject,
  type SyntheticEvent,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { translate } from '../../i18n/translate'
import type { Size } from '../../phone/pictureTools'
import type { AssetName } from '../assetNames'
import { AssetImage } from '../controls/AssetImage'
import { PressFade, type PressFadeProps } from '../controls/PressFade'
import { AiMarkText } from './AiMark'
import { showPicture } from './drawnPictures'
import styles from './NetworkImageView.module.css'
import { followNearness } from './nearScreen'
import { pictureOf, type StandIn } from './pictureCache'

export interface NetworkImageViewProps {
  url: string | undefined
  /** Pixels or any CSS length; without them the view fills its parent. */
  width?: number | string
  height?: number | string
  fit?: 'cover' | 'contain' | 'fill'
  /** Which part stays when the picture is cut: 'top' for covers. */
  alignment?: 'center' | 'top'
  placeholder?: AssetName
  /** Takes the packaged placeholder's place. */
  placeholderView?: ReactNode
  fadeIn?: boolean
  aiGenerated?: boolean
  onTap?: (url: string | undefined) => void
  /** Called when the picture is on screen. For a small picture, the size is that of the view. */
  onDrawn?: (size: Size) => void
  /** What a screen reader says; without it the picture is decoration. */
  label?: string
  /** The preview flies from and to the view with the same tag. */
  sharedTag?: string
  className?: string
}

const Progress = ({ progress }: { progress: number }) => (
  <svg className={styles.progress} viewBox="0 0 20 20" aria-hidden="true">
    <circle cx="10" cy="10" r="9" pathLength="1" strokeDasharray={`${progress} 1`} />
  </svg>
)

const Retry = observer(function Retry({ url }: { url: string }) {
  const area = useRef<HTMLSpanElement>(null)
  // A button cannot hold another one. So inside a button, only a finger can reach this.
  const [isButton, setIsButton] = useState(false)
  useLayoutEffect(() => setIsButton(!area.current?.closest('button')), [])
  const retry = (event: SyntheticEvent) => {
    event.stopPropagation()
    event.preventDefault()
    pictureOf(url).load()
  }
  const retryByKey = (event: KeyboardEvent) => {
    if (event.key === 'Enter' || event.key === ' ') retry(event)
  }
  const asButton = { role: 'button', tabIndex: 0, 'aria-label': translate('picture_load_again'), onKeyDown: retryByKey }
  const handlers = { onClick: retry, ...(isButton && asButton) }
  return (
    <span ref={area} className={styles.retryArea}>
      <span className={styles.retry} {...handlers}>
        <AssetImage name="assets/images/chat/chat_message_retry.png" size={18} tint="textBody" />
      </span>
    </span>
  )
})

/** The mark's sizes follow the picture's height, as in saved pictures. */
const AiMark = () => (
  <span className={styles.markArea}>
    <AiMarkText className={styles.mark} />
  </span>
)

/** Below this size, there is no "try again" button: it would leave no room to tap the picture itself. */
const roomToRetry = 64

/** Shows the picture in the box while that is near the screen. */
function usePicture({ url, fit, onDrawn }: NetworkImageViewProps) {
  const box = useRef<HTMLElement>(null)
  const [standIn, setStandIn] = useState<StandIn>()
  const covers = fit !== 'contain'
  const tell = useEffectEvent((size: Size) => onDrawn?.(size))
  useEffect(() => {
    const { current } = box
    if (!url || !current) return
    let hide: (() => void) | undefined
    let hasRoom = true
    const watcher = {
      onStandIn: (standIn: StandIn) => setStandIn(standIn === 'retry' && !hasRoom ? {} : standIn),
      onDrawn: (size: Size) => tell(size),
    }
    const end = followNearness(current, (isNear, width, height) => {
      hide?.()
      hasRoom = Math.min(width, height) >= roomToRetry
      hide = isNear ? showPicture(url, current, { width, height, covers }, watcher) : undefined
    })
    return () => {
      end()
      hide?.()
      setStandIn(undefined)
    }
  }, [url, covers])
  return { box, standIn: url ? standIn : {} }
}

const TappableBox = observer(function TappableBox({ label, ...rest }: PressFadeProps) {
  return <PressFade {...rest} holdsButtons label={label ?? translate('picture')} />
})

/** A picture of the back end. */
export function NetworkImageView(props: NetworkImageViewProps) {
  const { url, width = '100%', height = '100%', fit = 'cover', alignment, onTap, label } = props
  const { box, standIn } = usePicture(props)
  const look = { width, height, '--fit': fit === 'cover' ? undefined : fit, '--position': alignment } as CSSProperties
  const className = `${styles.box} ${fit === 'cover' ? styles.filled : ''} ${props.fadeIn ? styles.fadeIn : ''} ${props.className ?? ''}`

  const content = (
    <>
      {standIn && (
        <span className={styles.placeholder}>
          {props.placeholderView ?? <AssetImage name={props.placeholder ?? 'assets/images/common/placeholder.png'} size="100%" fit={fit} />}
          {standIn !== 'retry' && standIn.progress !== undefined && <Progress progress={standIn.progress} />}
        </span>
      )}
      {url && standIn === 'retry' && <Retry url={url} />}
      {props.aiGenerated && <AiMark />}
    </>
  )
  const shared = { className, style: look, 'data-shared-tag': props.sharedTag ?? (onTap && url ? url : undefined) }
  if (!onTap) {
    return (
      <div ref={box as RefObject<HTMLDivElement>} {...shared} {...(label && standIn !== 'retry' && { role: 'img', 'aria-label': label })}>
        {content}
      </div>
    )
  }
  return (
    <TappableBox ref={box} label={label} onPressed={() => onTap(url)} {...shared}>
      {content}
    </TappableBox>
  )
}
