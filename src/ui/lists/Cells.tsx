import { observer } from 'mobx-react-lite'
import {
  type CSSProperties,
  createContext,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
} from 'react'
import styles from './Cells.module.css'
import { CellWindow, type WindowOptions } from './CellWindow'
import { CellKeys, keyOfObject } from './cellKeys'
import { type CellKey, type Grid, oneColumn } from './cellLayout'

/**
 * The items, or a function that reads them. With a function, only the list renders again when they change, not the view
 * around it. An observable array may be changed in place.
 */
export type Items<T> = readonly T[] | (() => readonly T[])
type Draw<T> = (item: T, index: number) => ReactNode

export interface CellsProps<T> extends WindowOptions {
  items: Items<T>
  /** Draws one item. What it reads of observable state redraws that item alone. */
  children: Draw<T>
  /** If not given, items are told apart by identity. */
  keyOf?: (item: T, index: number) => CellKey
  grid?: Grid
  /** Fewer cells than the screen holds lie at its bottom. */
  atBottom?: boolean
  className?: string
  ref?: Ref<CellWindow>
}

/** Called with the items near the screen of each list inside. */
export const ItemsInSight = createContext((_items: readonly unknown[]) => {})

interface CellProps<T> {
  item: T
  index: number
  draw: Draw<T>
}
const Cell = observer(function Cell<T>({ item, index, draw }: CellProps<T>) {
  return (
    <li className={styles.cell} aria-posinset={index + 1} aria-setsize={-1}>
      {draw(item, index)}
    </li>
  )
}) as <T>(props: CellProps<T>) => ReactNode

interface BoxProps<T> extends Omit<CellsProps<T>, 'keyOf' | 'items'> {
  items: readonly T[]
  keys: readonly CellKey[]
  /** How many items at the beginning are the same as before the last change. */
  kept: number
}
/** Renders again when other cells come near the screen. */
function CellBox<T>({ items, keys, kept, children, grid = oneColumn, atBottom, className = '', ref, ...options }: BoxProps<T>) {
  const [, render] = useReducer((count: number) => count + 1, 0)
  const [cells] = useState(() => new CellWindow(render, options))
  const box = useRef<HTMLUListElement>(null)
  cells.setCells(keys, grid, kept)
  const shown = cells.indexesToShow()
  const tellInSight = useContext(ItemsInSight)

  useImperativeHandle(ref, () => cells, [cells])
  useLayoutEffect(() => (box.current ? cells.attach(box.current) : undefined), [cells])
  useLayoutEffect(() => cells.settle())
  useEffect(() => tellInSight(shown.map((index) => items[index])))

  const { columns, columnGap } = grid
  const look = columns > 1 ? ({ '--columns': columns, '--gap': `${columnGap}px` } as CSSProperties) : undefined
  return (
    <ul
      ref={box}
      className={`${styles.cells} ${columns > 1 ? styles.grid : ''} ${atBottom ? styles.atBottom : ''} ${className}`}
      style={look}
    >
      {shown.map((index) => (
        <Cell key={keys[index]} item={items[index] as T} index={index} draw={children} />
      ))}
    </ul>
  )
}

/** The items of a list or grid inside whatever scrolls around it. Only those near the screen exist. */
export const Cells = observer(function Cells<T>({ items, keyOf = keyOfObject, ...box }: CellsProps<T>) {
  const [known] = useState(() => new CellKeys<T>())
  known.update(typeof items === 'function' ? items() : items.slice(), keyOf)
  return <CellBox {...box} items={known.items} keys={known.keys} kept={known.kept} />
}) as <T>(props: CellsProps<T>) => ReactNode
