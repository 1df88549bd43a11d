import { observer } from 'mobx-react-lite'
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { translate } from '../../i18n/translate'
import { AssetImage } from '../controls/AssetImage'
import { PressFade } from '../controls/PressFade'
import { entryList } from '../forms/keyboard'
import styles from './EditableItemList.module.css'
import { Folding } from './Folding'
import { SwipeRow } from './SwipeRow'
import { matchSlots, type Slot } from './slots'

export interface EditableItemListHandle {
  /** As if the user had tapped the entry's delete button. */
  deleteItemAt(index: number): Promise<void>
}
interface EditableItemListProps<T> {
  /** The entries, which belong to the caller. This view only reports what is added and removed. */
  items: readonly T[]
  itemBuilder: (index: number, item: T) => ReactNode
  /** Below each row. */
  spacing?: number
  /** Rows can be swiped open to show the delete button. */
  deletable?: boolean
  /** Only true deletes. */
  confirmDelete?: (index: number) => Promise<boolean | undefined>
  /** Called at once, while the row still folds away, so that the deleted entry cannot be saved any more. */
  onRemoved: (index: number) => void
  /** Adds an entry, or none when the user changed their mind. */
  onAddItem: () => unknown
  addButtonLabel?: string
  /** The look of the add button. */
  addButton?: ReactNode
  maxCount: number
  ref?: Ref<EditableItemListHandle>
}

const actionExtent = 56 / 361
const foldTime = 400

function AddButton({ label }: { label: string }) {
  return (
    <span className={styles.add}>
      <AssetImage name="assets/images/common/add.png" size={20} tint="accentText" />
      {label}
    </span>
  )
}

/** An entry that is gone, while its row folds away. */
interface LeavingRow<T> extends Slot<T> {
  /** The row's place. */
  place: number
  index: number
}

/** A short list in a form, to which entries are added and from which they are swiped away. */
export const EditableItemList = observer(function EditableItemList<T>(props: EditableItemListProps<T>) {
  const { items, itemBuilder, spacing = 8, deletable = true, confirmDelete, onRemoved, onAddItem, addButton, maxCount, ref } = props
  const slots = useRef<Slot<T>[]>([])
  const isFirst = useRef(true)
  /** Entries that come by themselves do not move the page. */
  const hasAdded = useRef(false)
  const known = new Set(slots.current.map(({ id }) => id))
  slots.current = matchSlots(slots.current, items)
  const [openRow, setOpenRow] = useState<number>()
  const [leaving, setLeaving] = useState<readonly LeavingRow<T>[]>([])
  const rows = slots.current.map((slot, index) => ({ ...slot, index, isLeaving: false }))
  for (const row of leaving) rows.splice(row.place, 0, { ...row, isLeaving: true })
  const latest = useRef({ rows, onRemoved })
  latest.current = { rows, onRemoved }

  const remove = (id: number) => {
    // The list may have changed while the user was asked.
    const index = slots.current.findIndex((slot) => slot.id === id)
    const slot = slots.current[index]
    if (!slot) return
    const place = latest.current.rows.findIndex((row) => row.id === id)
    setLeaving((others) => [...others, { ...slot, index, place }].toSorted((one, other) => one.place - other.place))
    setTimeout(() => {
      const follow = (row: LeavingRow<T>) => (row.place > place ? { ...row, place: row.place - 1 } : row)
      setLeaving((others) => others.filter((other) => other.id !== id).map(follow))
    }, foldTime)
    slots.current = slots.current.toSpliced(index, 1)
    latest.current.onRemoved(index)
  }
  const askAndRemove = async (id: number) => {
    setOpenRow(undefined)
    const index = slots.current.findIndex((slot) => slot.id === id)
    if (index >= 0 && (!confirmDelete || (await confirmDelete(index)) === true)) remove(id)
  }
  useImperativeHandle(ref, () => ({
    deleteItemAt: async (index) => {
      const slot = slots.current[index]
      if (slot) await askAndRemove(slot.id)
    },
  }))
  const add = () => {
    hasAdded.current = true
    void onAddItem()
  }
  const appears = !isFirst.current
  isFirst.current = false

  return (
    <div {...entryList}>
      {rows.map(({ id, item, index, isLeaving }) => (
        <Folding key={id} shown={!isLeaving} appears={appears && !known.has(id)} followed={hasAdded.current}>
          <div style={{ paddingBottom: spacing }}>
            {deletable ? (
              <SwipeRow
                extent={actionExtent}
                isOpen={openRow === id}
                onOpenChange={(isOpen) => setOpenRow((open) => (isOpen ? id : open === id ? undefined : open))}
                actions={
                  <PressFade className={styles.delete} label={translate('delete')} onPressed={() => void askAndRemove(id)}>
                    <AssetImage name="assets/images/icons/icon_delete_filled.png" size={24} />
                  </PressFade>
                }
              >
                {itemBuilder(index, item)}
              </SwipeRow>
            ) : (
              itemBuilder(index, item)
            )}
          </div>
        </Folding>
      ))}
      <Folding shown={items.length < maxCount}>
        <PressFade className={styles.addArea} onPressed={add}>
          {addButton ?? <AddButton label={props.addButtonLabel ?? translate('add')} />}
        </PressFade>
      </Folding>
    </div>
  )
}) as <T>(props: EditableItemListProps<T>) => ReactNode
