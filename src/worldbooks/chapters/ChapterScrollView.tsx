import { observer } from 'mobx-react-lite'
import { type ReactNode, type UIEvent, useEffect, useRef, useState } from 'react'
import type { CocChapter } from '../../records/cocChapter'
import { KeyedListScrollView } from '../../ui/lists/KeyedListScrollView'
import { LoadingAhead } from '../../ui/lists/LoadingAhead'
import { type PageStatusLook, PageStatusView } from '../../ui/lists/PageStatusView'
import type { ChapterListState } from './ChapterListState'
import styles from './ChapterScrollView.module.css'

interface ChapterScrollViewProps extends PageStatusLook {
  list: ChapterListState
  /** Draws one chapter. */
  children: (chapter: CocChapter) => ReactNode
  className?: string
}
const nearTop = 15

const Chapters = observer(function Chapters({ list, children, className = '' }: ChapterScrollViewProps) {
  const [startIndex] = useState(() => list.startIndex)
  const lastTop = useRef(0)
  // Loads the earlier chapters right away, because the list may be too short to be scrolled to them.
  useEffect(() => {
    if (list.earlier.status === 'STATUS_ERROR') void list.loadEarlier()
  }, [list])
  const loadAtTop = ({ currentTarget: { scrollTop } }: UIEvent) => {
    if (scrollTop <= nearTop && lastTop.current > nearTop) void list.loadEarlier()
    lastTop.current = scrollTop
  }
  return (
    <div className={`${styles.frame} ${className}`}>
      <KeyedListScrollView
        className={styles.list}
        items={list.chapters}
        keyOf={({ id }, index) => id || index}
        initialIndex={startIndex}
        enableFooter={list.hasLater}
        onLoad={list.loadLater}
        onScroll={loadAtTop}
      >
        {children}
      </KeyedListScrollView>
      {list.isLoadingEarlier && <LoadingAhead />}
    </div>
  )
})

/** Opens at the player's place and loads more at both ends. */
export const ChapterScrollView = observer(function ChapterScrollView(props: ChapterScrollViewProps) {
  const { list, children, className, ...look } = props
  if (list.status === 'STATUS_CONTENT') {
    return (
      <Chapters list={list} className={className}>
        {children}
      </Chapters>
    )
  }
  return (
    <PageStatusView status={list.status} onRetry={list.load} backgroundColor="transparent" {...look}>
      {null}
    </PageStatusView>
  )
})
