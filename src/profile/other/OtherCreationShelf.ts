import { observable } from 'mobx'
import type { NewestPopularSort } from '../../records/enums'
import type { CreationScope } from '../grids/CreationListController'
import { CreationShelfController } from '../grids/CreationShelfController'
import type { Creation, CreationKind } from '../grids/creationKinds'

/** Whose profile is shown. */
export interface Visited {
  readonly id: string | undefined
  /** One of the two has blocked the other. */
  readonly isHidden: boolean
}

/** What somebody else has published: never more than that is asked for. */
export class OtherCreationShelf<C extends Creation> extends CreationShelfController<C> {
  protected override readonly everyScope: CreationScope = { visible: 'PUBLIC' }
  @observable accessor sort: NewestPopularSort = 'newest'

  constructor(
    kind: CreationKind<C>,
    private readonly visited: Visited,
  ) {
    super(kind)
  }
  override get ownerId() {
    return this.visited.id
  }
  override get canLoad() {
    return !!this.visited.id && !this.visited.isHidden
  }
  protected override makeLists() {
    return [this.makeList(this.everyScope)]
  }
  protected override query(scope: CreationScope) {
    return { ...super.query(scope), sort: this.sort }
  }
  protected override placeAfterLoss() {
    return 0
  }

  setSort = (sort: NewestPopularSort) => {
    if (sort === this.sort) return
    this.sort = sort
    for (const list of this.lists) if (list.loaded) void list.startOver()
  }
}
