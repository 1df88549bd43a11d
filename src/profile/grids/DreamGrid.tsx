import { observer } from 'mobx-react-lite'
import type { DreamRecord } from '../../records/imageJobs'
import { GridView } from '../../ui/lists/grids'
import { DreamCard } from '../cards/DreamCard'
import type { DreamListController } from './DreamListController'
import { dreamShape } from './shapes'

interface DreamGridProps {
  list: DreamListController
  onTap: (dream: DreamRecord, tag: string) => void
  onMenu?: (dream: DreamRecord) => void
}
export const DreamGrid = observer(function DreamGrid({ list, ...card }: DreamGridProps) {
  // The same dream can be in two lists, and profiles can be open on top of each other, so the list is part of the tag.
  const place = `dream-${list.visible ?? 'ALL'}-${card.onMenu ? 'own' : 'other'}`
  return (
    <GridView columns={dreamShape.columns} gap={dreamShape.gap} items={list.items} keyOf={(dream, index) => dream.id ?? index}>
      {(dream) => <DreamCard dream={dream} tag={`${place}-${dream.id}`} {...card} />}
    </GridView>
  )
})
