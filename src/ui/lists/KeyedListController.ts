import type { CellWindow } from './CellWindow'
import { ScrollController } from './ScrollController'

interface JumpOptions {
  /** Puts the item's lower edge to the bottom of the list, not its upper edge to the top. */
  fromBottom?: boolean
  /** Distance from that edge. */
  offset?: number
}

/** Lets a page's controller move its keyed list. */
export class KeyedListController extends ScrollController {
  /** Set by the view. */
  cells?: CellWindow
  readonly onGrowth?: (follow: () => void) => void

  /** May be called right after the items were changed. Resolves once the item is in its place. */
  async jumpToIndex(index: number, options: JumpOptions = {}) {
    await this.cells?.jumpTo({ index, ...options })
  }
  /** The items on screen, also those in part; none gives -1 for both. */
  get visibleRange(): { first: number; last: number } {
    const [first, end] = this.cells?.visible ?? [0, 0]
    return end > first ? { first, last: end - 1 } : { first: -1, last: -1 }
  }
}
