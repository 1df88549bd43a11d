import type { PrivacyChoice } from '../../records/enums'
import type { CreationGroup } from '../../records/folders'
import type { PageData } from '../../service/api/envelope'
import type { ApiResult } from '../../service/api/result'
import type { HeldRecord } from '../../service/heldRecords'
import type { Creation } from './creationKinds'
import { ShelfListController } from './ShelfListController'

/** Which of a person's creations a list holds. */
export interface CreationScope {
  visible?: PrivacyChoice
  /** A folder that the person has made. */
  group?: CreationGroup
}
/** The shelf to which the list belongs. */
interface CreationSource<C> {
  canLoad: boolean
  fetchPage: (pageNumber: number, scope: CreationScope) => Promise<ApiResult<PageData<C>>>
  belongs: (record: HeldRecord, scope: CreationScope) => boolean | undefined
}

export class CreationListController<C extends Creation> extends ShelfListController<C> {
  override readonly rereadAfter = ['addEntity'] as const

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
  protected override belongs(record: HeldRecord) {
    return this.source.belongs(record, this.scope)
  }
}
