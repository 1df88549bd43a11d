import { observable } from 'mobx'
import { type CharacterRecord, characterOf } from '../../records/character'
import { DreamListSearchType } from '../../records/enums'
import { DreamRecord } from '../../records/imageJobs'
import type { HeldRecord } from '../../service/heldRecords'
import { PagedListController } from '../../ui/lists/PagedListController'
import { openDreamDetail } from '../openers'
import { fetchDreamPage } from './api'

/** The dreams that users have published of one character. */
export class CharacterDreamListController extends PagedListController<DreamRecord> {
  override readonly rereadAfter = ['addDream', 'chatBGChanged'] as const
  @observable accessor sort: DreamListSearchType = 'newest'
  private readonly roleId: string | undefined

  constructor(character: CharacterRecord | string) {
    super()
    this.roleId = characterOf(character).id
  }
  override onReady() {
    void this.loadOnce()
  }
  protected override canLoad() {
    return !!this.roleId
  }
  /** Its author may have hidden it. Only the back end knows whether they still find it here. */
  override changed(record: HeldRecord) {
    if (record instanceof DreamRecord) void this.reread()
  }
  protected override fetchPage(pageNumber: number) {
    return fetchDreamPage(pageNumber, { searchType: DreamListSearchType[this.sort], roleId: this.roleId })
  }
  setSort = (sort: DreamListSearchType) => {
    if (sort === this.sort) return
    this.sort = sort
    void this.startOver()
  }
  openDream = (dream: DreamRecord, tag: string) => void openDreamDetail({ dream, tag })
}
