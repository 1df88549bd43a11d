import { observable } from 'mobx'
import { translate } from '../../../i18n/translate'
import { type ArgumentsOf, nav } from '../../../kit/navigator'
import { isNotBlank } from '../../../kit/text'
import type { StoryChapter, WorldBookRecord } from '../../../records/worldBook'
import { whileLoading } from '../../../ui/feedback/loadingOverlay'
import { showToast } from '../../../ui/feedback/toast'
import { PagedListController } from '../../../ui/lists/PagedListController'
import { showConfirmDialog } from '../../../ui/overlays/confirmDialog'
import { deleteStoryChapter, fetchStoryChapterPage } from '../api'

const mostChapters = 10

export const summaryOf = ({ content, chapterPiece }: StoryChapter) => (isNotBlank(content) ? content : (chapterPiece?.[0]?.content ?? ''))

/** The chapters of one world, in the order of its story. */
export class WorldBookChapterIndexController extends PagedListController<StoryChapter> {
  @observable accessor isEditing = false
  private readonly worldBook: WorldBookRecord
  private readonly tellChapters?: (chapters: StoryChapter[]) => void

  constructor({ worldBook, updateAction }: ArgumentsOf<'/world-book-chapter-index'>) {
    super()
    this.worldBook = worldBook
    this.tellChapters = updateAction
  }
  override onInit() {
    void this.loadOnce()
  }
  override onClose() {
    this.tellChapters?.([...this.items])
  }
  protected override fetchPage(pageNumber: number) {
    return fetchStoryChapterPage(this.worldBook.id ?? '', pageNumber)
  }

  get canAdd() {
    return !this.isEditing && this.totalCount < mostChapters
  }
  toggleEditing = () => {
    this.isEditing = !this.isEditing
  }
  add = async () => {
    const chapter = await nav.openRoute('/world-book-chapter', { worldBook: this.worldBook })
    if (!chapter) return
    this.items.push(chapter)
    this.totalCount++
    this.status = 'STATUS_CONTENT'
  }
  edit = async (chapter: StoryChapter) => {
    const { worldBook } = this
    const edited = await nav.openRoute('/world-book-chapter', { worldBook, chapter })
    if (edited) this.replaceItem(edited)
  }
  remove = async (chapter: StoryChapter) => {
    const question = { content: translate('world_book_chapter_delete_notice'), confirmLabel: translate('confirm') }
    if ((await showConfirmDialog(question)) !== 'confirm') return
    const { error } = await whileLoading(deleteStoryChapter(chapter))
    if (error) return showToast(error.message)
    showToast(translate('success'))
    this.removeItem(chapter)
  }
}
