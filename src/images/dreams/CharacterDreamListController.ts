import { observable } from 'mobx'
import { characterOf } from '../../records/character'
import { DreamListSearchType } from '../../records/enums'
import type { DreamRecord } from '../../records/imageJobs'
import { subscribeAppEvent } from '../../service/events'
import { PagedListController } from '../../ui/lists/PagedListController'
import { openDreamDetail } from '../openers'
import { fetchDreamPage } from './api'
import { dreamChanges } from './dreamActions'

/** The dreams that users have published of one character. */
export class CharacterDreamListController extends PagedListController<DreamRecord> {
  protected override readonly isSteady = true
  @observable accessor sort: DreamListSearchType = 'newest'
  private readonly roleId: string | undefined

  constructor(character: unknown) {
    super()
    this.roleId = characterOf(character).id
  }
  override onInit() {
    const refresh = () => void this.refreshShownPages()
    this.own(dreamChanges.listen(refresh))
    this.own(subscribeAppEvent('addDream', refresh))
  }
  override onReady() {
    void this.loadOnce()
  }
  protected override canLoad() {
    return !!this.roleId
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
