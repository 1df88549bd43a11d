import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { openListedCharacter, openListedWorldBook } from '../../creations/lists/openListed'
import { labelsOnTile } from '../../creations/tiles/CharacterTile'
import { PopularityBadge } from '../../creations/tiles/PopularityBadge'
import { spokenName } from '../../creations/tiles/StatusBadge'
import tile from '../../creations/tiles/tiles.module.css'
import { type TextKey, translate } from '../../i18n/translate'
import { shownPart } from '../../kit/text'
import { openOtherProfile } from '../../people/follows'
import type { CharacterRecord } from '../../records/character'
import type { FeedItem } from '../../records/favorites'
import type { UserRecord } from '../../records/user'
import { isReviewForbidden, type WorldBookRecord } from '../../records/worldBook'
import { PressFade } from '../../ui/controls/PressFade'
import { ItemList, MasonryGrid } from '../../ui/lists/grids'
import { CreatorChip } from '../../ui/pictures/CreatorChip'
import { ForbiddenCover } from '../../ui/pictures/ForbiddenCover'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import styles from './FeedItems.module.css'
import type { FeedListController } from './FeedListController'

const Cover = observer(function Cover({ creation }: { creation: CharacterRecord | WorldBookRecord }) {
  return isReviewForbidden(creation) ? <ForbiddenCover /> : <NetworkImageView url={creation.image} />
})

interface CharacterCardProps {
  character: CharacterRecord
  creator: ReactNode
}
const FeedCharacterCard = observer(function FeedCharacterCard({ character, creator }: CharacterCardProps) {
  const { displayName, backStory, isSandbox } = character
  const labels = labelsOnTile(character)
  return (
    <PressFade
      holdsButtons
      className={`${styles.card} ${isSandbox ? styles.sandbox : ''}`}
      label={spokenName(character)}
      onPressed={() => void openListedCharacter(character)}
    >
      <span className={styles.picture}>
        <Cover creation={character} />
        {labels.length > 0 && (
          <span className={styles.labels}>
            {labels.map((label, place) => (
              <span key={place} className={tile.label}>
                {label}
              </span>
            ))}
          </span>
        )}
      </span>
      <span className={styles.texts}>
        <span className={styles.name}>{displayName}</span>
        {backStory && <span className={styles.story}>{shownPart(backStory)}</span>}
        <span className={styles.bottom}>
          {creator}
          <PopularityBadge creation={character} />
        </span>
      </span>
    </PressFade>
  )
})

interface WorldBookRowProps {
  worldBook: WorldBookRecord
  creator: ReactNode
}
const FeedWorldBookRow = observer(function FeedWorldBookRow({ worldBook, creator }: WorldBookRowProps) {
  const { displayName, labels = [], introduction } = worldBook
  const label = labels[0]?.name
  return (
    <PressFade holdsButtons className={styles.row} label={spokenName(worldBook)} onPressed={() => void openListedWorldBook(worldBook)}>
      <span className={styles.cover}>
        <Cover creation={worldBook} />
      </span>
      <span className={styles.about}>
        <span className={styles.title}>
          {label && <span className={styles.sign}>{label}</span>}
          <span className={styles.worldName}>{displayName}</span>
        </span>
        <span className={styles.introduction}>{shownPart(introduction)}</span>
        <span className={styles.bottom}>
          {creator}
          <PopularityBadge creation={worldBook} />
        </span>
      </span>
    </PressFade>
  )
})

interface FeedItemsProps {
  list: FeedListController
  /** Off: all of it is by one person, who is on show already. */
  manyCreators?: boolean
  /** Stands under the last item. */
  endText: TextKey
}
const keyOf = ({ id, roleId }: FeedItem, index: number) => id ?? roleId ?? index

/** New characters in two columns, or new worlds one under the other. */
export const FeedItems = observer(function FeedItems({ list, manyCreators, endText }: FeedItemsProps) {
  const onTap = manyCreators ? (creator: UserRecord) => openOtherProfile(creator) : undefined
  return (
    <>
      {list.kind === 'WORLD_BOOK' ? (
        <ItemList items={list.items} keyOf={keyOf}>
          {({ worldBook, user }) =>
            worldBook && (
              <FeedWorldBookRow worldBook={worldBook} creator={<CreatorChip className={styles.creator} creator={user} onTap={onTap} />} />
            )
          }
        </ItemList>
      ) : (
        <MasonryGrid items={list.items} keyOf={keyOf} gap={8}>
          {({ character, user }) =>
            character && (
              <FeedCharacterCard
                character={character}
                creator={manyCreators && <CreatorChip className={styles.creator} creator={user} onTap={onTap} />}
              />
            )
          }
        </MasonryGrid>
      )}
      {!list.hasMore && <p className={styles.end}>{translate(endText)}</p>}
    </>
  )
})
