import { observer } from 'mobx-react-lite'
import { type CSSProperties, useEffect } from 'react'
import { useController } from '../../kit/NavigatorView'
import { ApiError, type ApiResult } from '../../service/api/result'
import { PressFade } from '../controls/PressFade'
import { MasonryGrid } from './grids'
import styles from './ListSamples.module.css'
import { PagedListController } from './PagedListController'
import { PagedListView } from './PagedListView'

interface Card {
  number: number
}
const pageSize = 20
const pageCount = 5
const wait = (time: number) => new Promise((done) => setTimeout(done, time))

class CardList extends PagedListController<Card> {
  failsNext = false
  isEmpty = false

  async fetchPage(pageNumber: number): Promise<ApiResult<{ list: Card[]; total: number; hasNextPage: boolean }>> {
    await wait(400)
    if (this.failsNext) {
      this.failsNext = false
      return { error: new ApiError('The page got lost', 500) }
    }
    const list = Array.from({ length: this.isEmpty ? 0 : pageSize }, (_, index) => ({ number: (pageNumber - 1) * pageSize + index }))
    return { data: { list, total: pageSize * pageCount, hasNextPage: !this.isEmpty && pageNumber < pageCount } }
  }
  failNext = () => {
    this.failsNext = true
  }
  turnEmpty = () => {
    this.isEmpty = !this.isEmpty
    void this.refreshFirstPage()
  }
}

const heightOf = (number: number) => 120 + ((number * 53) % 5) * 32
const CardView = ({ number }: Card) => (
  <div className={styles.card} style={{ height: heightOf(number), '--hue': 230 + ((number * 37) % 90) } as CSSProperties}>
    {number}
  </div>
)

/** A grid that loads in pages, fails on demand and can be empty. */
export const PagedSample = observer(function PagedSample() {
  const list = useController(CardList, () => new CardList())
  useEffect(() => void list.loadOnce(), [list])
  return (
    <section aria-label="Pages">
      <div className={styles.buttons}>
        <PressFade className={styles.button} onPressed={list.failNext}>
          Fail once
        </PressFade>
        <PressFade className={styles.button} onPressed={list.turnEmpty}>
          Empty or full
        </PressFade>
        <span data-count>{list.items.length}</span>
      </div>
      <div className={styles.frame}>
        <PagedListView list={list} backgroundColor="transparent">
          <MasonryGrid items={list.items}>{(card) => <CardView {...card} />}</MasonryGrid>
        </PagedListView>
      </div>
    </section>
  )
})
