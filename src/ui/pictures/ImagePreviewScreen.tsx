import { type KeyboardEvent, type UIEvent, useLayoutEffect, useRef, useState } from 'react'
import { translate } from '../../i18n/translate'
import { animate, smoothly } from '../../kit/motion'
import { useBack, useRoute } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import type { AssetName } from '../assetNames'
import { IconButton } from '../controls/IconButton'
import type { Axis } from './PictureGestures'
import { type ImageSourceKind, PreviewPicture } from './PreviewPicture'
import styles from './preview.module.css'
import { saveAssetToGallery, saveImageToGallery } from './saveToGallery'
import { flyPicture } from './sharedFlight'

interface ImagePreviewOptions {
  /** Addresses, or names of packaged pictures. */
  images: readonly string[]
  initialIndex?: number
  /** One for each picture: it flies from and to the view that has the same tag. */
  sharedElementTags?: readonly string[]
  /** Pictures of the back end are, unless the user has brought them. */
  aiGenerated?: boolean
  /** Opens each picture so large that it covers the screen. */
  coverScale?: boolean
  sourceKind?: ImageSourceKind
  scrollAxis?: Axis
}

const fadesOver = 400

function ImagePreviewScreen({ images, initialIndex = 0, sharedElementTags, ...options }: ImagePreviewOptions) {
  const { coverScale = false, sourceKind = 'network', scrollAxis = 'horizontal' } = options
  const { aiGenerated = sourceKind === 'network' } = options
  const route = useRoute()
  const screen = useRef<HTMLDivElement>(null)
  const pager = useRef<HTMLDivElement>(null)
  const backdrop = useRef<HTMLDivElement>(null)
  const pages = useRef<(HTMLDivElement | null)[]>([])
  const [current, setCurrent] = useState(initialIndex)
  const isLeaving = useRef(false)
  const isHorizontal = scrollAxis === 'horizontal'

  const turnTo = (index: number, behavior: ScrollBehavior) => {
    const scroller = pager.current
    if (scroller)
      scroller.scrollTo({
        left: isHorizontal ? index * scroller.clientWidth : 0,
        top: isHorizontal ? 0 : index * scroller.clientHeight,
        behavior,
      })
  }
  useLayoutEffect(() => {
    turnTo(initialIndex, 'instant')
    screen.current?.focus()
    const page = pages.current[initialIndex]
    if (page) void flyPicture(sharedElementTags?.[initialIndex], page, 'from')
  }, [])

  const leave = () => {
    if (isLeaving.current) return
    isLeaving.current = true
    const page = pages.current[current]
    const flight = page && flyPicture(sharedElementTags?.[current], page, 'to')
    if (!flight) return route.close()
    animate(backdrop.current, { opacity: 0 }, { duration: 200, fill: 'forwards' })
    void flight.then(() => route.close())
  }
  useBack(() => {
    leave()
    return true
  })
  const followScroll = ({ currentTarget: scroller }: UIEvent<HTMLElement>) => {
    const position = isHorizontal ? scroller.scrollLeft / scroller.clientWidth : scroller.scrollTop / scroller.clientHeight
    setCurrent(Math.min(images.length - 1, Math.max(0, Math.round(position))))
  }
  const followDrag = (distance: number) => {
    if (backdrop.current) backdrop.current.style.opacity = String(Math.max(0, 1 - Math.abs(distance) / fadesOver))
  }
  const turnByKey = ({ key }: KeyboardEvent) => {
    if (key === 'ArrowRight' || key === 'ArrowDown') turnTo(current + 1, smoothly())
    if (key === 'ArrowLeft' || key === 'ArrowUp') turnTo(current - 1, smoothly())
    if (key === 'Escape') leave()
  }
  const save = () => {
    const image = images[current]
    if (image === undefined) return
    if (sourceKind === 'network') void saveImageToGallery(image, { aiGenerated })
    else void saveAssetToGallery(image as AssetName)
  }

  return (
    <div
      ref={screen}
      className={styles.preview}
      role="dialog"
      tabIndex={-1}
      aria-label={`${current + 1} / ${images.length}`}
      onKeyDown={turnByKey}
    >
      <div ref={backdrop} className={styles.backdrop} />
      <div ref={pager} className={`${styles.pager} ${isHorizontal ? styles.horizontal : styles.vertical}`} onScroll={followScroll}>
        {images.map((image, index) => (
          <div key={index} className={styles.slot}>
            {Math.abs(index - current) <= 1 && (
              <PreviewPicture
                ref={(page) => {
                  pages.current[index] = page
                }}
                image={image}
                sourceKind={sourceKind}
                axis={scrollAxis}
                coverScale={coverScale}
                aiGenerated={aiGenerated}
                isCurrent={index === current}
                onTap={leave}
                onDrag={followDrag}
                onDragAway={leave}
                onTurn={(direction) => turnTo(index + direction, smoothly())}
              />
            )}
          </div>
        ))}
      </div>
      <IconButton
        className={`${styles.button} ${styles.close}`}
        icon="assets/images/icons/icon_close.png"
        size={20}
        label={translate('close')}
        onPressed={leave}
      />
      <IconButton
        className={`${styles.button} ${styles.download}`}
        icon="assets/images/common/download.png"
        label={translate('download')}
        onPressed={save}
      />
    </div>
  )
}

/** Shows pictures over the whole screen, to be turned, zoomed and saved. */
export function openImagePreview(options: ImagePreviewOptions) {
  if (options.images.length) void nav.openPage(() => <ImagePreviewScreen {...options} />, { transition: 'none', opaque: false })
}
