import { useState } from 'react'
import { NetworkImageView, type NetworkImageViewProps } from './NetworkImageView'
import { NsfwLockOverlay } from './NsfwLockOverlay'

interface CoverableImageViewProps extends NetworkImageViewProps {
  covered: boolean
  blurSigma?: number
  /** The cover has gone: remember it. */
  onRevealed: () => void
}

/** A picture with its cover, for a parent that is placed and has the picture's size. */
export function CoverableImageView({ covered, blurSigma = 35, onRevealed, ...image }: CoverableImageViewProps) {
  const { url, alignment } = image
  const [clearing, setClearing] = useState<string>()
  // A picture without an id cannot be remembered; it stays revealed here for as long as it is shown.
  const [revealed, setRevealed] = useState<string>()
  const locked = covered && (!url || revealed !== url)
  const reveal = () => {
    setRevealed(url)
    onRevealed()
  }
  return (
    <>
      {/* The cover lets nothing through before it clears. */}
      {(!locked || clearing === url) && <NetworkImageView {...image} />}
      <NsfwLockOverlay
        key={url}
        locked={locked}
        url={url}
        alignment={alignment}
        blurSigma={blurSigma}
        onUnlock={() => setClearing(url)}
        onRevealed={reveal}
      />
    </>
  )
}
