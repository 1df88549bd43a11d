import type { CreationGroup } from '../../records/folders'
import type { PageData } from '../../service/api/envelope'
import type { ApiResult } from '../../service/api/result'
import type { Creation } from './creationKinds'
import { ShelfListController } from './ShelfListController'

/** Which of a person's creations a list holds. */
export interface CreationScope {
  visible?: 'YES' | 'NO'
  /** A folder that the person has made. */
  group?: CreationGroup
}
/** The shelf that the list stands on. */
interface CreationSource<C> {
  canLoad: boolean
  fetchPage: (pageNumber: number, scope: CreationScope) => Promise<ApiResult<PageData<C>>>
}

export class CreationListController<C extends Creation> extends ShelfListController<C> {
  constructor(
    private readonly scope: CreationScope,
    private readonly source: CreationSource<C>,
  ) {
    super(scope.visible)
  }
  get group() {
    return this.scope.group
  }
  override get title() {
    return this.group ? (this.group.groupName ?? '') : super.title
  }
  override get count() {
    return this.group ? this.group.creationCount : super.count
  }
  protected override canLoad() {
    return this.source.canLoad
  }
  protected override fetchPage(pageNumber: number) {
    return this.source.fetchPage(pageNumber, this.scope)
  }

  /** The list's author has changed a creation, which may have brought it here or taken it away. */
  follow(creation: C) {
    const isHere = this.has(creation)
    const belongs = this.isFor(creation) ?? isHere
    if (!belongs) this.drop(creation)
    else if (isHere) this.replaceItem(creation)
    else void this.reload()
  }
  /** Not every reply tells where a creation belongs. */
  private isFor({ groupId, visible }: C): boolean | undefined {
    if (this.group) return groupId === undefined ? undefined : String(groupId) === this.group.id
    return this.visible && visible ? visible === this.visible : undefined
  }
}
