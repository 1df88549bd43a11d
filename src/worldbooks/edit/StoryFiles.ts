import { observable } from 'mobx'
import { fetchWorldBook } from '../../creations/api'
import { translate } from '../../i18n/translate'
import { askForFile } from '../../phone/fileInput'
import { success } from '../../service/api/result'
import { postAppEvent, subscribeAppEvent } from '../../service/events'
import { socketService } from '../../session/SocketService'
import type { FileUploadReply } from '../../session/socketEvents'
import { showToast } from '../../ui/feedback/toast'
import { sendStoryFile } from './api'

const largestFile = 2 * 1024 * 1024

/** A file may be deleted after it was chosen, or be in a place that the phone cannot reach now. */
const canBeRead = (file: File) =>
  file
    .slice(0, 1)
    .arrayBuffer()
    .then(
      () => true,
      () => false,
    )

/** Returns a file that can be uploaded. If the user has chosen another one, they are told why it cannot be used. */
export async function pickStoryFile(): Promise<File | undefined> {
  const file = await askForFile({ accept: '.txt,text/plain' })
  if (!file) return
  if (!(await canBeRead(file))) return void showToast(translate('world_book_story_file_not_exist'))
  if (file.size > largestFile) return void showToast(translate('world_book_story_file_oversize'))
  if (!file.name.endsWith('.txt')) return void showToast(translate('world_book_edit_file_select_limit_notice'))
  return file
}

export class StoryUpload {
  /** From 0 to 1. */
  @observable accessor sent = 0
  private readonly abort = new AbortController()
  end: Promise<unknown> = Promise.resolve()

  constructor(readonly fileName: string) {}
  readonly watch = {
    signal: this.abort.signal,
    onSent: (part: number) => {
      this.sent = part
    },
  }
  cancel = () => this.abort.abort()
  get isCancelled() {
    return this.abort.signal.aborted
  }
}

/** Uploads the story texts of worlds, by the id of the world. They continue when the editor closes. */
class StoryFiles {
  private readonly uploads = observable.map<string, StoryUpload>({}, { deep: false })
  private readonly processed = observable.set<string>()

  constructor() {
    socketService.replies.listen('world_book_file_upload', (reply) => void this.finish(reply))
    subscribeAppEvent('socketIOConnected', () => [...this.processed].forEach((id) => void this.askAgain(id)))
  }
  uploadTo(worldBookId = '') {
    return this.uploads.get(worldBookId)
  }
  isProcessing(worldBookId = '') {
    return this.processed.has(worldBookId)
  }

  /** `onSent` is called once the back end has the file. */
  async upload(worldBookId: string, file: File, onSent: () => void) {
    if (this.uploads.has(worldBookId) || this.isProcessing(worldBookId)) return
    const upload = new StoryUpload(file.name)
    this.uploads.set(worldBookId, upload)
    upload.end = this.send(worldBookId, file, upload, onSent)
    await upload.end
  }
  private async send(worldBookId: string, file: File, upload: StoryUpload, onSent: () => void) {
    const { error } = await sendStoryFile(worldBookId, file, upload.watch)
    this.uploads.delete(worldBookId)
    if (error) {
      if (!upload.isCancelled) showToast(error.message)
      return
    }
    showToast(translate('world_book_edit_file_upload_and_processing_notice'))
    if (worldBookId) this.processed.add(worldBookId)
    onSent()
  }
  private async finish({ code, data }: FileUploadReply) {
    const { id = '', name = translate('world_book') } = data ?? {}
    // The event may arrive before the reply to the upload.
    await this.uploads.get(id)?.end
    this.tell(id, name, code === success)
  }
  private tell(id: string, name: string, result: boolean) {
    this.processed.delete(id)
    postAppEvent('isWorldBookFileProcesseResult', { worldBookId: id, result })
    showToast(name + translate(result ? 'world_book_edit_file_processed_success' : 'world_book_edit_file_processed_fail'))
  }
  /**
   * The event may have been missed while there was no connection. The world loses a file that cannot be used. While it still
   * has it, the event may yet come, but nobody has to wait for it.
   */
  private async askAgain(id: string) {
    const { data: worldBook } = await fetchWorldBook(id)
    if (!this.isProcessing(id)) return
    if (worldBook && !worldBook.fileName) this.tell(id, worldBook.name ?? translate('world_book'), false)
    else this.processed.delete(id)
  }
}
export const storyFiles = new StoryFiles()
