import { useRef, useState } from 'react'
import { animate } from '../../kit/motion'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import styles from './ScenePicture.module.css'

const turnTime = 1000

interface ScenePictureProps {
  url: string
  /** A picture that replaces it without an animation. */
  plainUrl?: string
  /** Shown whole and at the top; otherwise it covers its box. */
  isWhole?: boolean
}

/** The picture of the scene. A new one turns in over the old one once it has loaded. */
export function ScenePicture({ url, plainUrl, isWhole }: ScenePictureProps) {
  const [settled, setSettled] = useState({ url, isWhole })
  const incoming = useRef<HTMLDivElement>(null)
  const isTurning = settled.url !== url
  const arrive = () => {
    if (!isTurning) return
    const settle = () => setSettled({ url, isWhole })
    if (url === plainUrl || !incoming.current) return settle()
    const frames = [
      { transform: 'perspective(900px) rotateY(-180deg)', visibility: 'visible' },
      { transform: 'perspective(900px) rotateY(0)', visibility: 'visible' },
    ]
    const turn = animate(incoming.current, frames, { duration: turnTime, easing: 'ease-in-out' })
    turn.onfinish = settle
  }
  const shown = isTurning ? [settled, { url, isWhole }] : [{ url, isWhole }]
  return (
    <div className={styles.scene}>
      {shown.map((picture, index) => (
        <div
          key={picture.url}
          ref={isTurning && index === 1 ? incoming : undefined}
          className={`${styles.picture} ${index ? styles.incoming : ''}`}
        >
          <NetworkImageView
            url={picture.url}
            fit={picture.isWhole ? 'contain' : 'cover'}
            alignment={picture.isWhole ? 'top' : undefined}
            onDrawn={arrive}
          />
        </div>
      ))}
    </div>
  )
}
