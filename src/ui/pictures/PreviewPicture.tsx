import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import type { Size } from '../../phone/pictureTools'
import type { AssetName } from '../assetNames'
import { AssetImage } from '../controls/AssetImage'
import { assetAddress } from '../theme/assetAddress'
import { AiMarkText } from './AiMark'
import { NetworkImageView } from './NetworkImageView'
import { type Axis, type GestureEvents, PictureGestures } from './PictureGestures'
import styles from './preview.module.css'
import { coveringScale } from './zoom'

export type ImageSourceKind = 'network' | 'package'

interface PreviewPictureProps extends GestureEvents {
  ref?: Ref<HTMLDivElement>
  image: string
  sourceKind: ImageSourceKind
  axis: Axis
  /** Opens so large that nothing of the page stays free. */
  coverScale: boolean
  aiGenerated: boolean
  isCurrent: boolean
}

/** One page of the preview. */
export function PreviewPicture(props: PreviewPictureProps) {
  const { ref, image, sourceKind, axis, coverScale, aiGenerated, isCurrent } = props
  const page = useRef<HTMLDivElement>(null)
  const layer = useRef<HTMLDivElement>(null)
  const gestures = useRef<PictureGestures>(undefined)
  const size = useRef<Size>(undefined)
  useImperativeHandle(ref, () => page.current as HTMLDivElement, [])

  const onTap = useEffectEvent(() => props.onTap())
  const onDrag = useEffectEvent((distance: number) => props.onDrag(distance))
  const onDragAway = useEffectEvent(() => props.onDragAway())
  const onTurn = useEffectEvent((direction: 1 | -1) => props.onTurn(direction))
  const open = useEffectEvent(() => {
    const room = page.current
    if (!room || !size.current) return
    const scale = coverScale ? coveringScale(size.current, { width: room.clientWidth, height: room.clientHeight }) : 1
    gestures.current?.setPicture(size.current, scale)
  })
  useEffect(() => {
    if (!page.current || !layer.current) return
    const own = new PictureGestures(page.current, layer.current, axis, { onTap, onDrag, onDragAway, onTurn })
    gestures.current = own
    open()
    return () => own.end()
  }, [axis])
  // A picture that was left zoomed is whole again when the user comes back to it.
  useEffect(() => {
    if (!isCurrent) open()
  }, [isCurrent])

  const setSize = (natural: Size) => {
    size.current = natural
    open()
  }
  return (
    <div ref={page} className={styles.page}>
      <div ref={layer} className={styles.layer}>
        {sourceKind === 'network' ? (
          <NetworkImageView
            url={image}
            fit="contain"
            fadeIn
            onDrawn={setSize}
            placeholderView={<AssetImage name="assets/images/common/placeholder.png" size="100%" fit="cover" />}
          />
        ) : (
          <img
            className={styles.packaged}
            src={assetAddress(image as AssetName)}
            alt=""
            draggable={false}
            onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) => setSize({ width, height })}
          />
        )}
      </div>
      {aiGenerated && <AiMarkText className={styles.mark} />}
    </div>
  )
}
