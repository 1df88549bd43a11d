import { observableRef } from 'mobx'
import { AppController } from '../../session/AppController'
import { TabController } from '../../ui/panels/TabController'
import type { ShelfListController } from './ShelfListController'

export type AnyShelfList = ShelfListController<{ id?: string }>

/** A person's works of one kind: all of them, and further lists beside that one. */
export abstract class ShelfController<L extends AnyShelfList = AnyShelfList> extends AppController {
  @observableRef accessor lists: readonly L[] = []
  readonly tabs = new TabController(0, (_, index) => {
    if (this.isOpen) void this.lists[index]?.loadOnce()
  })
  protected isOpen = false

  /** Creates the lists that always exist. */
  protected abstract makeLists(): L[]

  override onInit() {
    this.lists = this.makeLists().map((list) => this.child(list))
    this.tabs.reset(this.lists.length)
  }
  get currentList(): L | undefined {
    return this.lists[this.tabs.index]
  }

  /** The first load; from the second call on nothing happens. */
  open = () => {
    if (this.isOpen) return
    this.isOpen = true
    for (const list of this.lists) void list.loadOnce()
    void this.loadFolders()
  }
  /** Brings and removes the lists beside those that are always there. */
  protected loadFolders: () => unknown = () => {}

  loadMore = () => this.currentList?.loadNextPage()
  /** The list on screen starts again from the top. The others keep their place. */
  refresh = () => this.loadAll((list) => (list === this.currentList ? list.refreshFirstPage() : list.reread()))
  /** For changes that were made elsewhere: no list loses its place. */
  reload = () => this.loadAll((list) => list.reread())
  private async loadAll(load: (list: L) => Promise<void>) {
    if (this.isOpen) await Promise.all([this.loadFolders(), ...this.lists.map(load)])
  }
}
