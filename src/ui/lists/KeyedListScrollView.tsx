import { observer } from 'mobx-react-lite'
import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { Cells, type Items } from './Cells'
import type { CellWindow } from './CellWindow'
import type { CellKey } from './cellLayout'
import type { KeyedListController } from './KeyedListController'
import { RefreshableList, type RefreshableListProps } from './RefreshableList'

interface KeyedListScrollViewProps<T> extends Omit<RefreshableListProps, 'children' | 'controller'> {
  items: Items<T>
  keyOf: (item: T, index: number) => CellKey
  /** Draws one item. What it reads of observable state redraws that item alone. */
  children: (item: T, index: number) => ReactNode
  /** With 'end', a short list lies at the bottom, and a long one opens at its end. */
  alignment?: 'start' | 'end'
  /** A list that is scrolled to its end stays there while it grows. The default for lists aligned to the end. */
  followsEnd?: boolean
  /** The first item to show, put to the top. */
  initialIndex?: number
  controller?: KeyedListController
  listClassName?: string
}

/** Goes to the initial index when the list first has items, and again when that index changes. */
function useInitialIndex(cells: React.RefObject<CellWindow | null>, initialIndex: number, isEmpty: boolean) {
  useLayoutEffect(() => {
    if (initialIndex > 0 && !isEmpty) void cells.current?.jumpTo({ index: initialIndex })
  }, [cells, initialIndex, isEmpty])
}

/** A long list of rows of any height: messages, chapters, form fields. What the user looks at stays where it is, whatever changes around it. */
export const KeyedListScrollView = observer(function KeyedListScrollView<T>(props: KeyedListScrollViewProps<T>) {
  const {
    items,
    keyOf,
    children,
    alignment = 'start',
    followsEnd = alignment === 'end',
    initialIndex = 0,
    controller,
    listClassName,
    ...list
  } = props
  const cells = useRef<CellWindow>(null)
  useInitialIndex(cells, initialIndex, typeof items !== 'function' && !items.length)
  useLayoutEffect(() => {
    if (controller) controller.cells = cells.current ?? undefined
  }, [controller])
  return (
    <RefreshableList {...list} controller={controller}>
      <Cells
        ref={cells}
        className={listClassName}
        items={items}
        keyOf={keyOf}
        atBottom={alignment === 'end'}
        followsEnd={followsEnd}
        onGrowth={controller?.onGrowth}
        holdsAtTop
      >
        {children}
      </Cells>
    </RefreshableList>
  )
}) as <T>(props: KeyedListScrollViewProps<T>) => ReactNode
