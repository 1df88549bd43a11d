import { useEffect, useRef } from 'react'
import { wantsLessMotion } from '../../kit/motion'
import type { LottieName } from '../assetNames'
import { soundAndMotionAddress } from '../theme/assetAddress'

interface AssetAnimationProps {
  name: LottieName
  size: number
  className?: string
}

/** A packaged animation that repeats while it is on screen. Its player loads with the first one. */
export function AssetAnimation({ name, size, className }: AssetAnimationProps) {
  const box = useRef<HTMLSpanElement>(null)
  useEffect(() => {
    let end = () => {}
    let ended = false
    void import('lottie-web/build/player/lottie_light').then(({ default: player }) => {
      if (ended || !box.current) return
      const animation = player.loadAnimation({ container: box.current, renderer: 'svg', path: soundAndMotionAddress(name) })
      if (wantsLessMotion()) animation.goToAndStop(0)
      end = () => animation.destroy()
    })
    return () => {
      ended = true
      end()
    }
  }, [name])
  return <span ref={box} className={className} style={{ display: 'block', width: size, height: size }} aria-hidden="true" />
}
