import { observer } from 'mobx-react-lite'
import {
  type CSSProperties,
  type KeyboardEvent,
  type ReactNode,
  type RefObject,
  type SyntheticEvent,
  useEffect,
  useEffectEvent,
  useRef,
} from 'react'
import type { AssetName } from '../assetNames'
import { AssetImage } from '../controls/AssetImage'
import { PressFade } from '../controls/PressFade'
import { AiMarkText } from './AiMark'
import { showPicture } from './drawnPictures'
import styles from './NetworkImageView.module.css'
import { followNearness } from './nearScreen'
import { type Picture, pictureOf } from './pictureCache'
import { spokenWord } from './words'
import type { Size } from './zoom'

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
  /** Off while something opaque lies over the picture: it is fetched, but not drawn. */
  visible?: boolean
  onTap?: (url: string | undefined) => void
  /** Told when the picture is on screen. A small view tells the size of the copy that it shows. */
  onDrawn?: (size: Size) => void
  /** Told a second after the picture has appeared. */
  onShown?: (url: string) => void
  /** What a screen reader says; without it the picture is decoration. */
  label?: string
  /** The preview flies from and to the view with the same tag. */
  sharedTag?: string
  className?: string
}

const Progress = observer(function Progress({ picture }: { picture: Picture }) {
  if (picture.status !== 'loading' || picture.progress === undefined) return null
  return (
    <svg className={styles.progress} viewBox="0 0 20 20" aria-hidden="true">
      <circle cx="10" cy="10" r="9" pathLength="1" strokeDasharray={`${picture.progress} 1`} />
    </svg>
  )
})

function Retry({ picture }: { picture: Picture }) {
  const retry = (event: SyntheticEvent) => {
    event.stopPropagation()
    event.preventDefault()
    void picture.load()
  }
  const retryByKey = (event: KeyboardEvent) => {
    if (event.key === 'Enter' || event.key === ' ') retry(event)
  }
  return (
    <span className={styles.retryArea}>
      {/* biome-ignore lint/a11y/useSemanticElements: pictures also stand inside buttons, which cannot hold another */}
      <span className={styles.retry} role="button" tabIndex={0} aria-label={spokenWord('retry')} onClick={retry} onKeyDown={retryByKey}>
        <AssetImage name="assets/images/chat/chat_message_retry.png" size={18} tint="textBody" />
      </span>
    </span>
  )
}

/** The mark's sizes follow the picture's height, as in saved pictures. */
const AiMark = () => (
  <span className={styles.markArea}>
    <AiMarkText className={styles.mark} />
  </span>
)

interface Shown {
  covers: boolean
  visible: boolean
  onDrawn: (size: Size) => void
}
/** Shows the picture in `place` while its box is near the screen. */
function usePicture(url: string | undefined, { covers, visible, onDrawn }: Shown) {
  const picture = url ? pictureOf(url) : undefined
  const box = useRef<HTMLElement>(null)
  const place = useRef<HTMLSpanElement>(null)
  const tell = useEffectEvent(onDrawn)
  useEffect(() => {
    if (!picture || !visible || !box.current) return
    let hide: (() => void) | undefined
    const end = followNearness(box.current, (isNear, width, height) => {
      hide?.()
      hide = isNear && place.current ? showPicture(picture, place.current, { width, height, covers }, tell) : undefined
    })
    return () => {
      end()
      hide?.()
    }
  }, [picture, visible, covers])
  return { picture, box, place }
}

function useShown(url: string | undefined, onShown: NetworkImageViewProps['onShown']) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  return () => {
    if (!onShown || !url) return
    clearTimeout(timer.current)
    timer.current = setTimeout(() => onShown(url), 1000)
  }
}

/** A picture of the back end. */
export const NetworkImageView = observer(function NetworkImageView(props: NetworkImageViewProps) {
  const { url, width = '100%', height = '100%', fit = 'cover', alignment = 'center', visible = true, onTap, label } = props
  const scheduleShown = useShown(url, props.onShown)
  const onDrawn = (size: Size) => {
    props.onDrawn?.(size)
    scheduleShown()
  }
  const { picture, box, place } = usePicture(url, { covers: fit !== 'contain', visible, onDrawn })
  const standIn = picture ? picture.standIn : 'placeholder'
  const look = { '--fit': fit, '--position': alignment, width, height } as CSSProperties
  const className = `${styles.box} ${fit === 'cover' ? styles.filled : ''} ${props.fadeIn ? styles.fadeIn : ''} ${props.className ?? ''}`

  const content = (
    <>
      <span ref={place} className={styles.picture} />
      {visible && standIn && (
        <span className={styles.placeholder}>
          {props.placeholderView ?? <AssetImage name={props.placeholder ?? 'assets/images/common/placeholder.png'} size="100%" fit={fit} />}
          {picture && standIn === 'placeholder' && <Progress picture={picture} />}
        </span>
      )}
      {picture && standIn === 'retry' && <Retry picture={picture} />}
      {props.aiGenerated && <AiMark />}
    </>
  )
  const shared = { className, style: look, 'data-shared-tag': props.sharedTag ?? (onTap && url ? url : undefined) }
  if (!onTap) {
    return (
      <div ref={box as RefObject<HTMLDivElement>} {...shared} {...(label && { role: 'img', 'aria-label': label })}>
        {content}
      </div>
    )
  }
  return (
    <PressFade ref={box} holdsButtons label={label ?? spokenWord('picture')} onPressed={() => onTap(url)} {...shared}>
      {content}
    </PressFade>
  )
})
