import { useState } from 'react'
import { NetworkImageView, type NetworkImageViewProps } from './NetworkImageView'
import { NsfwLockOverlay } from './NsfwLockOverlay'

interface CoverableImageViewProps extends NetworkImageViewProps {
  covered: boolean
  blurSigma?: number
  /** Called when the user has uncovered the picture. The caller has to remember it. */
  onRevealed: () => void
}

/** A picture with its cover, for a parent that is placed and has the picture's size. */
export function CoverableImageView({ covered, blurSigma = 35, onRevealed, ...image }: CoverableImageViewProps) {
  const { url, alignment } = image
  const [clearing, setClearing] = useState<string>()
  return (
    <>
      {/* The cover lets nothing through before it clears. */}
      {(!covered || clearing === url) && <NetworkImageView {...image} />}
      <NsfwLockOverlay
        key={url}
        locked={covered}
        url={url}
        alignment={alignment}
        blurSigma={blurSigma}
        onUnlock={() => setClearing(url)}
        onRevealed={onRevealed}
      />
    </>
  )
}
