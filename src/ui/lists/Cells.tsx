import { observer } from 'mobx-react-lite'
import { type CSSProperties, type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useMemo, useReducer, useRef, useState } from 'react'
import styles from './Cells.module.css'
import { CellWindow, type WindowOptions } from './CellWindow'
import { keyOfObject, keysOf } from './cellKeys'
import { type CellKey, type Grid, oneColumn } from './cellLayout'

export interface CellsProps<T> extends WindowOptions {
  /** An observable array may change in place. */
  items: readonly T[]
  /** Draws one item. What it reads of observable state redraws that item alone. */
  children: (item: T, index: number) => ReactNode
  /** Without it an item is known by its identity. */
  keyOf?: (item: T, index: number) => CellKey
  grid?: Grid
  /** Fewer cells than the screen holds lie at its bottom. */
  atBottom?: boolean
  className?: string
  ref?: Ref<CellWindow>
}

interface CellProps<T> {
  item: T
  index: number
  draw: (item: T, index: number) => ReactNode
}
const Cell = observer(function Cell<T>({ item, index, draw }: CellProps<T>) {
  return (
    <div className={styles.cell} role="listitem" aria-posinset={index + 1} aria-setsize={-1}>
      {draw(item, index)}
    </div>
  )
}) as <T>(props: CellProps<T>) => ReactNode

const isSameList = <T,>(one: readonly T[], other: readonly T[]) => one.length === other.length && one.every((item, index) => item === other[index])

/** The items as they are now; the same array as long as nothing changed. */
function useSnapshot<T>(items: readonly T[]) {
  const last = useRef<readonly T[]>([])
  const now = items.slice()
  if (!isSameList(now, last.current)) last.current = now
  return last.current
}

/** The items of a list or grid inside whatever scrolls around it. Only those near the screen exist. */
export const Cells = observer(function Cells<T>(props: CellsProps<T>) {
  const { items, children, keyOf = keyOfObject, grid = oneColumn, atBottom, className = '', ref, ...options } = props
  const [, render] = useReducer((count: number) => count + 1, 0)
  const [cells] = useState(() => new CellWindow(render, options))
  const box = useRef<HTMLDivElement>(null)
  const snapshot = useSnapshot(items)
  // biome-ignore lint/correctness/useExhaustiveDependencies: an inline function does not make new keys
  const keys = useMemo(() => keysOf(snapshot, keyOf), [snapshot])
  const { columns, rowGap, columnGap, aligned } = grid
  useMemo(() => cells.setCells(keys, { columns, rowGap, columnGap, aligned }), [cells, keys, columns, rowGap, columnGap, aligned])

  useImperativeHandle(ref, () => cells, [cells])
  useLayoutEffect(() => box.current ? cells.attach(box.current) : undefined, [cells])
  useLayoutEffect(() => cells.settle())

  const look = columns > 1 ? ({ '--columns': columns, '--gap': `${columnGap}px` } as CSSProperties) : undefined
  return (
    <div
      ref={box}
      role="list"
      className={`${styles.cells} ${columns > 1 ? styles.grid : ''} ${atBottom ? styles.atBottom : ''} ${className}`}
      style={look}
    >
      {cells.indexesToShow().map((index) => (
        <Cell key={keys[index]} item={snapshot[index] as T} index={index} draw={children} />
      ))}
    </div>
  )
}) as <T>(props: CellsProps<T>) => ReactNode
