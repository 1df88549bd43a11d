import { computedStruct } from 'mobx'
import { translate } from '../../i18n/translate'
import { type ArgumentsOf, nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import { hapticTap } from '../../phone/haptics'
import type { ChapterClue, ClueSource } from '../../records/cocChapterDraft'
import type { ChapterClueType } from '../../records/enums'
import { chapterClueSortTitle } from '../../records/labels'
import { partOfWorkBelow } from '../../session/FormChanges'
import { FormController } from '../../session/FormController'
import { entered } from '../../session/formFields'
import { askToDeleteClue } from './questions'

/** A clue of a chapter. The list of clues gets it once it is saved. */
export class ChapterClueDetailsController extends FormController {
  readonly sources: readonly ClueSource[]
  @entered accessor sourceId: string | undefined
  @entered accessor type: ChapterClueType | undefined
  @entered accessor acquisitionMethod: string
  @entered accessor content: string
  @entered accessor isCoreClue: boolean
  private readonly opened: ChapterClue

  constructor({ clues_details_key: clue, available_clues_source_key: sources }: ArgumentsOf<'/coc-world-book-chapter-clues-details'>) {
    super()
    this.opened = clue
    this.sources = sources
    this.sourceId = clue.source?.id
    this.type = clue.type
    this.acquisitionMethod = clue.acquisitionMethod ?? ''
    this.content = clue.content ?? ''
    this.isCoreClue = clue.isCoreClue
  }
  override onInit() {
    // Each explore point has at most one clue, so the point identifies it.
    this.keepEntered(partOfWorkBelow(`clue at ${this.opened.source?.id}`))
  }
  get source() {
    return this.sources.find(({ id }) => id === this.sourceId)
  }
  set source(source: ClueSource | undefined) {
    this.sourceId = source?.id
  }
  get title() {
    return chapterClueSortTitle(this.opened.index)
  }
  @computedStruct get unfinished(): string[] {
    return [
      ...(this.source ? [] : [translate('world_book_chapter_clue_source')]),
      ...(this.type ? [] : [translate('world_book_chapter_clue_type')]),
      ...(isNotBlank(this.acquisitionMethod) ? [] : [translate('world_book_chapter_clue_condition_input_title')]),
      ...(isNotBlank(this.content) ? [] : [translate('world_book_chapter_clue_content_input_title')]),
    ]
  }

  toggleCore = () => {
    void hapticTap('light')
    this.isCoreClue = !this.isCoreClue
  }
  save = () => {
    if (this.unfinished.length) return
    const { source, type, acquisitionMethod, content, isCoreClue } = this
    nav.closeRoute(this.opened.copy({ source, type, acquisitionMethod, content, isCoreClue }))
  }
  delete = async () => {
    if (await askToDeleteClue(this.opened.index)) nav.closeRoute({ deleteChapterClueKey: true })
  }
}
