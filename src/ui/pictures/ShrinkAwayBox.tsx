import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { showCopy } from './copies'
import { followNearness } from './nearScreen'
import styles from './ShrinkAwayBox.module.css'

export interface ShrinkAwayHandle {
  startShrinkAway: () => void
}
export interface ShrinkAwayBoxProps {
  ref?: Ref<ShrinkAwayHandle>
  /** The picture below the box. It has the same position and is fitted in the same way. */
  url: string | undefined
  blurSigma: number
  alignment?: 'center' | 'top'
  /** Drawn sharp on the cover, until it is taken away. */
  children?: ReactNode
  /** Called once, when the picture is fully visible, or would have been. */
  onEnd?: () => void
}

const clearingTime = 1000

/** The width in pixels of the small copy that, stretched to this width, looks as blurred as wanted. */
function copyWidth(shownWidth: number, blurSigma: number) {
  const exact = (4.5 * shownWidth) / Math.max(1, blurSigma)
  return Math.min(160, Math.max(8, Math.round(exact / 4) * 4))
}

interface SoftLayerProps {
  url: string
  blurSigma: number
  alignment: string
  className?: string
}
function SoftLayer({ url, blurSigma, alignment, className = '' }: SoftLayerProps) {
  const image = useRef<HTMLImageElement>(null)
  useEffect(() => {
    const element = image.current
    if (!element) return
    const draw = (copy: string) => {
      element.src = copy
    }
    let leave: (() => void) | undefined
    const end = followNearness(element, (isNear, width) => {
      leave?.()
      leave = isNear ? showCopy(url, { kind: 'soft', width: copyWidth(width, blurSigma) }, draw) : undefined
    })
    return () => {
      end()
      leave?.()
    }
  }, [url, blurSigma])
  return (
    <img
      ref={image}
      alt=""
      decoding="sync"
      draggable={false}
      className={`${styles.layer} ${className}`}
      style={{ objectPosition: alignment }}
    />
  )
}

/**
 * Covers a picture with a blurred copy, which clears within a second when started. The copy has only a few pixels and is
 * stretched, so that a grid of covered pictures scrolls as well as one of plain pictures.
 */
export function ShrinkAwayBox({ ref, url, blurSigma, alignment = 'center', children, onEnd }: ShrinkAwayBoxProps) {
  const [clearing, setClearing] = useState(false)
  const end = useEffectEvent(() => onEnd?.())
  const isOver = useRef(false)
  useImperativeHandle(ref, () => ({ startShrinkAway: () => setClearing(true) }), [])
  useEffect(() => {
    if (!clearing) return
    const finish = () => {
      if (!isOver.current) end()
      isOver.current = true
    }
    const timer = setTimeout(finish, clearingTime)
    // A picture that leaves the screen meanwhile stays uncovered too.
    return () => {
      clearTimeout(timer)
      finish()
    }
  }, [clearing])

  const layer = { url: url ?? '', alignment }
  return (
    <div className={`${styles.cover} ${clearing ? styles.clearing : styles.closed}`}>
      {clearing && url && blurSigma > 0 && (
        <>
          <SoftLayer {...layer} blurSigma={blurSigma / 4} className={styles.quarter} />
          <SoftLayer {...layer} blurSigma={blurSigma / 2} className={styles.half} />
        </>
      )}
      {url && blurSigma > 0 && <SoftLayer {...layer} blurSigma={blurSigma} className={styles.full} />}
      {!clearing && children && <div className={styles.shade}>{children}</div>}
    </div>
  )
}
