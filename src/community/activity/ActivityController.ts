import { observableRef } from 'mobx'
import { fetchEntry, openCreation } from '../../creations/entries'
import type { ArgumentsOf } from '../../kit/navigator'
import type { CharacterListItemWithCreator } from '../../records/characterParts'
import type { Activity } from '../../records/discovery'
import { unknownError } from '../../service/api/result'
import { holdRecords } from '../../service/heldRecords'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { PagedListController } from '../../ui/lists/PagedListController'
import { fetchActivityEntries, fetchActivityTopic } from './api'

/** A themed event, and the characters and worlds that take part in it. */
export class ActivityController extends PagedListController<CharacterListItemWithCreator> {
  @observableRef accessor activity: Activity | undefined
  private readonly id: string

  constructor({ id }: ArgumentsOf<'/activity'>) {
    super()
    this.id = id
  }
  override onInit() {
    holdRecords(this, { reread: this.loadActivity })
    void this.loadOnce()
  }
  private loadActivity = async () => {
    const { error, data } = await fetchActivityTopic(this.id)
    if (this.closed) return
    if (error) showToast(error.message)
    else this.activity = data
  }
  protected override idOf({ roleId }: CharacterListItemWithCreator) {
    return roleId
  }
  protected override fetchPage(pageNumber: number) {
    // The head of the page may have failed to load. Loading the list again loads it as well.
    if (!this.activity) void this.loadActivity()
    return fetchActivityEntries(this.id, pageNumber)
  }

  open = async (entry: CharacterListItemWithCreator) => {
    if (!entry.roleId) return
    const reply = await whileLoading(fetchEntry(entry))
    if (!reply || this.closed) return
    if (reply.data) void openCreation(reply.data)
    else showToast((reply.error ?? unknownError).message)
  }
}
