import { useEffect, useRef } from 'react'
import { followSight, wantsLessMotion } from '../../kit/motion'
import type { LottieName } from '../assetNames'
import { soundAndMotionAddress } from '../theme/assetAddress'

interface AssetAnimationProps {
  name: LottieName
  size: number
}

/** A packaged animation that repeats while it is on screen. Its player loads with the first one. */
export function AssetAnimation({ name, size }: AssetAnimationProps) {
  const box = useRef<HTMLSpanElement>(null)
  useEffect(() => {
    let end = () => {}
    let ended = false
    void import('lottie-web/build/player/lottie_light').then(({ default: player }) => {
      if (ended || !box.current) return
      const path = soundAndMotionAddress(name)
      const animation = player.loadAnimation({ container: box.current, renderer: 'svg', path, autoplay: false })
      // Draws only the frames that the animation has, since each one costs a layout.
      animation.setSubframe(false)
      const endSight = followSight(box.current, (isInSight) => (isInSight && !wantsLessMotion() ? animation.play() : animation.pause()))
      end = () => {
        endSight()
        animation.destroy()
      }
    })
    return () => {
      ended = true
      end()
    }
  }, [name])
  return <span ref={box} style={{ display: 'block', width: size, height: size }} aria-hidden="true" />
}
