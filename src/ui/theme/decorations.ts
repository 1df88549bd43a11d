import type { AssetName } from '../assetNames'
import { assetAddress } from './assetAddress'
import { cssColor, faded, type SolidColor } from './palette'

interface FadeOptions {
  color?: SolidColor
  /** Fades upwards. */
  reverse?: boolean
  /** Where the colour is down to four fifths, from 0 to 1. */
  middleStop?: number
}

/** A colour that fades away downwards. */
export function fadeGradient({ color = '#2f2f2f', reverse, middleStop = 0.5 }: FadeOptions = {}): string {
  const stops = [cssColor(color), `${faded(color, 0.8)} ${middleStop * 100}%`, faded(color, 0)]
  return `linear-gradient(to ${reverse ? 'top' : 'bottom'}, ${stops.join(', ')})`
}

/** A packaged picture that covers a box. */
export const coverDecoration = (name: AssetName) => ({ background: `url("${assetAddress(name)}") center / cover no-repeat` })

/** A packaged picture that is stretched to a box, as frames are. */
export const plate = (name: AssetName) => ({ background: `url("${assetAddress(name)}") center / 100% 100% no-repeat` })
