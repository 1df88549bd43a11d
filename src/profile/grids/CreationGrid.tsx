import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { GridView } from '../../ui/lists/grids'
import type { CreationListController } from './CreationListController'
import type { Creation, CreationKind } from './creationKinds'

const characters = { columns: 3, gap: 4 }
const worldBooks = { columns: 2, gap: 12 }

interface CreationGridProps<C extends Creation> {
  list: CreationListController<C>
  kind: CreationKind<C>
  children: (creation: C) => ReactNode
}
/** Characters three in a row, worlds two. */
export const CreationGrid = observer(function CreationGrid<C extends Creation>({ list, kind, children }: CreationGridProps<C>) {
  return (
    <GridView {...(kind.mode ? characters : worldBooks)} items={list.items} keyOf={(creation, index) => creation.id ?? index}>
      {children}
    </GridView>
  )
}) as <C extends Creation>(props: CreationGridProps<C>) => ReactNode

export const creationPlaceholders = ({ mode }: { mode?: unknown }) =>
  mode ? { count: 9, columns: 3, gap: '4px', aspectRatio: '2 / 3' } : { count: 4, columns: 2, gap: '12px', aspectRatio: '44 / 71' }
