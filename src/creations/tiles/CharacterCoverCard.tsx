import { observer } from 'mobx-react-lite'
import type { CharacterRecord } from '../../records/character'
import { isReviewForbidden } from '../../records/worldBook'
import { CoverCard, type CoverCardProps } from './CoverCard'

interface CharacterCoverCardProps extends Pick<CoverCardProps, 'width' | 'height'> {
  character: CharacterRecord
  onTap: (character: CharacterRecord) => void
}

/** A character with the beginning of its story. */
export const CharacterCoverCard = observer(function CharacterCoverCard({ character, onTap, ...size }: CharacterCoverCardProps) {
  const { displayName, image, backStory } = character
  return (
    <CoverCard
      {...size}
      name={displayName}
      image={image}
      text={backStory}
      popularity={character}
      isForbidden={isReviewForbidden(character)}
      onTap={() => onTap(character)}
    />
  )
})
