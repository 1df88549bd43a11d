import { observable } from 'mobx'
import { type TextKey, translate } from '../i18n/translate'
import { ApiError, type ApiResult, failedHere } from '../service/api/result'
import { type HeldRecord, holdRecords, tellRead } from '../service/heldRecords'
import { showConfirmDialog } from '../ui/overlays/confirmDialog'
import { AppController } from './AppController'
import { FormChanges, type Work } from './FormChanges'

type ReadRecord = () => Promise<ApiResult<HeldRecord | undefined>>

/** The titles of fields, by their names in the form. */
export type FieldTitles = Readonly<Record<string, TextKey>>

/** Controls a page on which the user enters something. */
export abstract class FormController extends AppController {
  private changes?: FormChanges
  private readRecord?: ReadRecord
  private titles: FieldTitles = {}
  /** The record came from a list, which may leave out texts. Until they are there nobody can write: that would replace them. */
  @observable accessor isIncomplete = false
  /**
   * From now on, what the user enters in the marked fields is kept on the phone, also when the session or the app ends. Call
   * it once the fields hold what the page shows at first.
   */
  protected keepEntered(work: Work, parts?: Readonly<Record<string, object>>) {
    this.changes = new FormChanges(this, work, parts)
  }
  /** Stays the same when the app ends, so that the form gets what was made or drawn for it. */
  get draftId() {
    return this.changes?.name
  }
  /** Whether the user has changed anything since the page opened. */
  get hasChanges() {
    return !!this.changes && !this.changes.isEmpty
  }
  protected isEntered(field: string) {
    return !!this.changes?.has(field)
  }
  /**
   * Keeps what is entered so far when the page closes, until `forgetEntered` is called: the user has saved it as a draft, or
   * another page sends it.
   */
  protected keepWhenLeft(isKept = true) {
    this.changes?.keepWhenLeft(isKept)
  }
  /** Call it when the back end has everything that was entered, even if the page has closed. */
  protected forgetEntered() {
    this.changes?.forget()
  }
  /**
   * For a form of something that is there already: `show` fills the whole form from the record, whenever anything changes
   * it, and soon with the newest, which `read` brings. What the user has changed stays as it is. `titles` are those of the
   * fields in which work can lie: `readToSave` asks before they replace what another device has written there.
   */
  protected followRecord(record: () => HeldRecord | undefined, show: () => void, read: ReadRecord, titles: FieldTitles = {}) {
    this.readRecord = read
    this.titles = titles
    holdRecords(this, { held: record, reread: this.readNewest })
    this.react(
      // A record notifies as a whole, whatever is read of it.
      () => [record()?.id],
      () => this.changes?.takeNewest(show),
    )
    this.isIncomplete = true
    return this.readNewest().finally(() => {
      this.isIncomplete = false
    })
  }
  protected readNewest = async () => {
    const turn = this.latest('newest')
    const reply = await this.readRecord?.()
    if (turn.current && reply?.data) tellRead(reply.data)
    return reply
  }
  /**
   * Reads the record again before the form is saved, because another device may have changed it meanwhile. Asks if saving
   * would replace a text that the user has not seen. When they go back to the form, that is an error without a message.
   */
  protected readToSave = async (): Promise<ApiResult<unknown>> => {
    const { error, data } = (await this.readNewest()) ?? {}
    if (error) return { error }
    const unseen = (this.changes?.takeUnseen() ?? []).flatMap(({ name, unseen }) => {
      const title = this.titles[name]
      return title && unseen ? `${translate(title)}\n${unseen}` : []
    })
    if (!unseen.length) return { data }
    const answer = await showConfirmDialog({
      title: translate('changed_meanwhile_title'),
      content: unseen.join('\n\n'),
      contentAlign: 'start',
      cancelLabel: translate('back'),
      confirmLabel: translate('ai_replace_confirm'),
    })
    return answer === 'confirm' ? this.readToSave() : { error: new ApiError('', failedHere) }
  }
  /** Also for a record that is saved as a whole: sent without the newest, it would undo what another device has changed. */
  protected async saveNewest<T>(send: () => Promise<ApiResult<T>>): Promise<ApiResult<T>> {
    const { error } = await this.readToSave()
    return error ? { error } : send()
  }
}
