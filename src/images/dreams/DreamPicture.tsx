import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import type { DreamRecord } from '../../records/imageJobs'
import { PressFade } from '../../ui/controls/PressFade'
import { CoverableImageView } from '../../ui/pictures/CoverableImageView'
import { isDreamCovered, rememberUnlockedImageId } from '../../ui/pictures/covers'

export interface DreamPictureProps {
  dream: DreamRecord
  /** Names the picture, so that it can fly into the page of the dream. */
  tag: string
  onTap: (dream: DreamRecord, tag: string) => void
  className?: string
  /** Shown on top of the picture. */
  children?: ReactNode
}

/** A published picture that a tap opens. One that may not be for everyone is covered, and has to be uncovered first. */
export const DreamPicture = observer(function DreamPicture({ dream, tag, onTap, className, children }: DreamPictureProps) {
  const covered = isDreamCovered(dream)
  return (
    <PressFade
      holdsButtons
      className={className}
      label={dream.title || translate('picture')}
      pressedOpacity={covered ? 1 : undefined}
      onPressed={covered ? undefined : () => onTap(dream, tag)}
    >
      <CoverableImageView
        url={dream.image}
        alignment="top"
        sharedTag={tag}
        covered={covered}
        onRevealed={() => rememberUnlockedImageId(dream)}
      />
      {children}
    </PressFade>
  )
})
