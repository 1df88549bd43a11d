import type { CSSProperties, SyntheticEvent } from 'react'
import type { AssetName } from '../assetNames'
import { assetAddress } from '../theme/assetAddress'
import { type Color, cssColor } from '../theme/palette'
import styles from './AssetImage.module.css'

interface AssetImageProps {
  name: AssetName
  /** Width and height; leave all three out where the style sheet sets them. */
  size?: number | string
  width?: number | string
  height?: number | string
  /** Draws the picture's shape in this one colour. */
  tint?: Color
  /** What a screen reader says; without it the picture is decoration. */
  label?: string
  /** How the picture fills its box. */
  fit?: 'fill' | 'cover' | 'contain'
  className?: string
}

/** Hides a picture that could not be loaded, in place of the browser's icon for it. It is loaded again once there is a connection. */
function hide({ currentTarget: picture }: SyntheticEvent<HTMLImageElement>) {
  picture.style.visibility = 'hidden'
  picture.addEventListener('load', () => picture.style.removeProperty('visibility'), { once: true })
  addEventListener('online', () => picture.setAttribute('src', picture.src), { once: true })
}

export function AssetImage({ name, size, width = size, height = size, tint, label, fit = 'fill', className = '' }: AssetImageProps) {
  const address = assetAddress(name)
  if (!tint)
    return (
      <img
        className={`${styles.image} ${className}`}
        style={{ width, height, objectFit: fit }}
        src={address}
        alt={label ?? ''}
        draggable={false}
        decoding="async"
        onError={hide}
      />
    )
  const shape = {
    width,
    height,
    background: cssColor(tint),
    '--shape': `url("${address}")`,
    '--fit': fit === 'fill' ? '100% 100%' : fit,
  } as CSSProperties
  const spoken = label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true }
  return <span className={`${styles.tinted} ${className}`} style={shape} {...spoken} />
}
