import { computed, observable } from 'mobx'
import { translate } from '../../../i18n/translate'
import { TextRewriter } from '../../../images/drawing/TextRewriter'
import { type ArgumentsOf, nav } from '../../../kit/navigator'
import type { StoryChapter, WorldBookRecord } from '../../../records/worldBook'
import { unknownError } from '../../../service/api/result'
import { FormController } from '../../../session/FormController'
import { entered } from '../../../session/formFields'
import { whileLoading } from '../../../ui/feedback/loadingOverlay'
import { showToast } from '../../../ui/feedback/toast'
import type { PageStatus } from '../../../ui/lists/PagedListController'
import { generateWorldBookText } from '../../api'
import { createStoryChapter, fetchStoryChapter, newStoryChapter, updateStoryChapter } from '../api'

/** One chapter of a world's story, new or known. */
export class WorldBookChapterController extends FormController {
  @entered accessor title = ''
  @entered accessor content = ''
  @observable accessor status: PageStatus
  readonly rewriter = new TextRewriter<'content'>(this)
  /** The chapter as the back end has it. Not set for a new chapter. */
  private readonly chapter: StoryChapter | undefined
  private readonly worldBook: WorldBookRecord
  private isSaving = false

  constructor({ worldBook, chapter }: ArgumentsOf<'/world-book-chapter'>) {
    super()
    this.worldBook = worldBook
    this.chapter = chapter
    this.status = this.chapter ? 'STATUS_LOADING' : 'STATUS_CONTENT'
  }
  override onInit() {
    const { chapter, worldBook } = this
    this.keepEntered(chapter ? `story chapter ${chapter.id}` : newStoryChapter(worldBook))
    if (!chapter) return
    const reading = this.followRecord(
      () => chapter,
      this.show,
      () => fetchStoryChapter(chapter.id),
      { title: 'world_book_chapter_name_input_title', content: 'world_book_chapter_title' },
    )
    void this.load(reading)
  }
  /** The user cannot write before the text has loaded, because saving would replace it. */
  load = async (reading = this.readNewest()) => {
    this.status = 'STATUS_LOADING'
    const reply = await reading
    if (!reply?.data) showToast((reply?.error ?? unknownError).message)
    this.status = reply?.data ? 'STATUS_CONTENT' : 'STATUS_ERROR'
  }
  private show = () => {
    const { title = '', content = '' } = this.chapter ?? {}
    Object.assign(this, { title, content })
  }

  @computed get canSave() {
    return this.content.trim() !== '' && this.hasChanges
  }
  write = () => {
    const tags = this.worldBook.labels?.flatMap(({ name }) => name ?? []) ?? []
    return this.rewriter.replace('content', () => generateWorldBookText({ target: 'WORLD_BOOK_CONTNENT', tags }))
  }

  save = async () => {
    if (this.isSaving || !this.canSave) return
    this.isSaving = true
    const { error, data } = await whileLoading(this.send())
    this.isSaving = false
    if (!data) return showToast((error ?? unknownError).message)
    showToast(translate('save_success'))
    nav.closePageOf(this, data)
  }
  private send() {
    const { chapter } = this
    if (chapter) return this.saveNewest(() => updateStoryChapter(chapter, { ...this.written, content: this.content.trim() }))
    return createStoryChapter(this.written, this.draftId)
  }
  private get written() {
    const title = this.title.trim() || translate('world_book_chapter_title_placeholder')
    return { storyId: this.worldBook.id ?? '', title, content: this.content }
  }
}
