import type { ReactNode } from 'react'
import { CharacterRecord } from '../../records/character'
import { isReviewForbidden } from '../../records/worldBook'
import { CheckControl } from '../../ui/controls/SelectableControl'
import type { Creation } from '../grids/creationKinds'
import { CreationCard } from './CreationCard'

interface FavoriteTileProps<C extends Creation> {
  creation: C
  onTap: (creation: C) => void
  /** Set while favourites are selected: the tile then is a check box, and a tap selects it. */
  onSelect?: (creation: C) => void
  selected?: boolean
}

/** A disabled world cannot be opened, only selected. Tapping a disabled character explains why. */
const isClosed = (creation: Creation) => !(creation instanceof CharacterRecord) && isReviewForbidden(creation)

/** One of the user's favourites. */
export const FavoriteTile = <C extends Creation>({ creation, onTap, onSelect, selected = false }: FavoriteTileProps<C>): ReactNode => (
  <CreationCard
    creation={creation}
    onTap={onSelect ?? (isClosed(creation) ? undefined : onTap)}
    {...(onSelect && { role: 'checkbox', 'aria-checked': selected })}
    corner={onSelect && <CheckControl selected={selected} outlineColor="white" />}
  />
)
