import { observer } from 'mobx-react-lite'
import { type KeyboardEvent, type ReactNode, type RefObject, useEffect, useRef } from 'react'
import { flushSync } from 'react-dom'
import { AssetImage } from '../controls/AssetImage'
import { followDrag } from '../panels/followDrag'
import styles from './ReorderableList.module.css'
import { glideRows, RowDrag } from './rowDrag'

interface HandleProps {
  list: RefObject<HTMLElement | null>
  index: number
  label: string
  onMoved: (from: number, to: number) => void
}

/** Dragged with a finger, or moved by the arrow keys. */
function DragHandle({ list, index, label, onMoved }: HandleProps) {
  const handle = useRef<HTMLButtonElement>(null)
  const move = (to: number, end?: () => void) => {
    if (!list.current) return
    glideRows(list.current, () => {
      flushSync(() => onMoved(index, to))
      end?.()
    })
  }
  const latest = useRef({ index, move })
  latest.current = { index, move }
  useEffect(() => {
    if (!handle.current) return
    let drag: RowDrag | undefined
    const unfollow = followDrag(handle.current, {
      axis: 'y',
      start: () => {
        if (list.current) drag = new RowDrag(list.current, latest.current.index)
      },
      move: (distance) => drag?.move(distance),
      end: () => {
        const ended = drag
        drag = undefined
        if (ended) latest.current.move(ended.to, () => ended.end())
      },
    })
    return () => {
      drag?.end()
      unfollow()
    }
  }, [list])
  const moveByKey = (event: KeyboardEvent) => {
    const step = { ArrowUp: -1, ArrowDown: 1 }[event.key]
    const to = index + (step ?? 0)
    if (!step) return
    event.preventDefault()
    if (to >= 0 && to < (list.current?.children.length ?? 0)) move(to)
  }
  return (
    <button ref={handle} type="button" className={styles.handle} aria-label={label} onKeyDown={moveByKey}>
      <AssetImage name="assets/images/profile/profile_cell_drag_icon.png" size={24} />
    </button>
  )
}

interface ReorderableListProps<T> {
  items: readonly T[]
  keyOf: (item: T, index: number) => string | number
  /** Draws one row; it places the handle by which the row is moved. */
  children: (item: T, handle: ReactNode) => ReactNode
  /** What a screen reader calls a row's handle. */
  handleLabel: (item: T) => string
  /** `to` is the place afterwards. */
  onMoved: (from: number, to: number) => void
  className?: string
}

/** A short list that the user can put in order. */
export const ReorderableList = observer(function ReorderableList<T>(props: ReorderableListProps<T>) {
  const { items, keyOf, children, handleLabel, onMoved, className = '' } = props
  const list = useRef<HTMLUListElement>(null)
  return (
    <ul ref={list} className={`${styles.list} ${className}`}>
      {items.map((item, index) => (
        <li key={keyOf(item, index)} className={styles.row}>
          {children(
            item,
            <DragHandle list={list} index={index} label={`${handleLabel(item)}, ${index + 1}/${items.length}`} onMoved={onMoved} />,
          )}
        </li>
      ))}
    </ul>
  )
}) as <T>(props: ReorderableListProps<T>) => ReactNode
