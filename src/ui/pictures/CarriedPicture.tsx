import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useRef } from 'react'
import { useRoute } from '../../kit/NavigatorView'
import styles from './CarriedPicture.module.css'
import { carryPicture, copyOf } from './carryPicture'
import { NetworkImageView, type NetworkImageViewProps } from './NetworkImageView'
import { viewWithTag } from './sharedFlight'

/** The large picture of a page. It flies in from the view with the same tag on the page below, and back there when the page closes. */
export const CarriedPicture = observer(function CarriedPicture({ className = '', ...image }: NetworkImageViewProps) {
  const { sharedTag } = image
  const { phase } = useRoute()
  const box = useRef<HTMLDivElement>(null)
  const standIn = useRef<HTMLImageElement>(undefined)
  const hasCome = useRef(false)

  useLayoutEffect(() => {
    const own = box.current
    const isLeaving = phase === 'closing'
    if (!own || (hasCome.current && !isLeaving)) return
    hasCome.current = true
    const other = sharedTag ? viewWithTag(sharedTag, own) : undefined
    const picture = (isLeaving ? own : other?.parentElement)?.querySelector<HTMLImageElement>('[data-shared-tag] > img')
    if (!other || !picture?.naturalWidth) return
    if (isLeaving) return void carryPicture({ picture, from: own, to: other })
    // Until the large picture has loaded, which may take longer than the flight, its small copy is shown.
    const copy = copyOf(picture)
    copy.className = styles.standIn ?? ''
    copy.style.objectPosition = getComputedStyle(picture).objectPosition
    standIn.current = copy
    own.append(copy)
    void carryPicture({ picture, from: other, to: own, carried: copyOf(picture) })
  }, [phase, sharedTag])

  return (
    <div ref={box} className={`${styles.picture} ${className}`}>
      <NetworkImageView {...image} onDrawn={() => standIn.current?.remove()} />
    </div>
  )
})
