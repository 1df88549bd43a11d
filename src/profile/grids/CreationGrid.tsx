import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { GridView } from '../../ui/lists/grids'
import type { Creation, CreationKind } from './creationKinds'
import { characterShape, worldBookShape } from './shapes'

export const creationShape = ({ mode }: { mode?: unknown }) => (mode ? characterShape : worldBookShape)

interface CreationGridProps<C extends Creation> {
  list: { readonly items: readonly C[] }
  kind: CreationKind<C>
  children: (creation: C) => ReactNode
}
/** Characters three in a row, worlds two. */
export const CreationGrid = observer(function CreationGrid<C extends Creation>({ list, kind, children }: CreationGridProps<C>) {
  const { columns, gap } = creationShape(kind)
  return (
    <GridView columns={columns} gap={gap} items={list.items} keyOf={(creation, index) => creation.id ?? index}>
      {children}
    </GridView>
  )
}) as <C extends Creation>(props: CreationGridProps<C>) => ReactNode
