import type { ReactNode } from 'react'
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

/** One of the user's favourites. */
export const FavoriteTile = <C extends Creation>({ creation, onTap, onSelect, selected = false }: FavoriteTileProps<C>): ReactNode => (
  <CreationCard
    creation={creation}
    onTap={onSelect ?? onTap}
    {...(onSelect && { role: 'checkbox', 'aria-checked': selected })}
    corner={onSelect && <CheckControl selected={selected} outlineColor="white" />}
  />
)
