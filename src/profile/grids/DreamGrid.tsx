import { observer } from 'mobx-react-lite'
import type { DreamRecord } from '../../records/imageJobs'
import { GridView } from '../../ui/lists/grids'
import { DreamCard } from '../cards/DreamCard'
import type { DreamListController } from './DreamListController'

interface DreamGridProps {
  list: DreamListController
  onTap: (dream: DreamRecord, tag: string) => void
  onMenu?: (dream: DreamRecord) => void
}
export const DreamGrid = observer(function DreamGrid({ list, ...card }: DreamGridProps) {
  // The same dream can stand in two lists, and one person's profile over another's.
  const place = `dream-${list.visible ?? 'ALL'}-${card.onMenu ? 'own' : 'other'}`
  return (
    <GridView items={list.items} columns={3} gap={4} keyOf={(dream, index) => dream.id ?? index}>
      {(dream) => <DreamCard dream={dream} tag={`${place}-${dream.id}`} {...card} />}
    </GridView>
  )
})
export const dreamPlaceholders = { count: 6, columns: 3, gap: '4px', aspectRatio: '117 / 232' }
