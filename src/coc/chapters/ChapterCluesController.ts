import { computedStruct } from 'mobx'
import { translate, translateWithArgs } from '../../i18n/translate'
import { Controller } from '../../kit/controller'
import { nav } from '../../kit/navigator'
import type { CocChapter } from '../../records/cocChapter'
import { ChapterClue, type CocChapterDraft, clueSourcesOf } from '../../records/cocChapterDraft'
import { chapterClueSortTitle } from '../../records/labels'
import { creationErrorText } from '../../service/api/refusals'
import { postAppEvent } from '../../service/events'
import { tellChanged } from '../../service/heldRecords'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import type { ChapterCluesArgs } from '../openers'
import { mostClues, numbered } from './parts'
import { saveChapter } from './saveChapter'

/** The clues of a chapter, which is saved from here with everything that belongs to it. */
export class ChapterCluesController extends Controller {
  readonly draft: CocChapterDraft
  private isSaving = false

  constructor(private readonly args: ChapterCluesArgs) {
    super()
    this.draft = args.draft
  }
  private get sources() {
    return clueSourcesOf(this.draft.scenes)
  }
  /** Each explore point has at most one clue. */
  get mostClues() {
    return Math.min(mostClues, this.sources.length)
  }
  private get freeSources() {
    return this.sources.filter(({ id }) => !this.draft.clues.some(({ source }) => source?.id === id))
  }
  /** What is missing before the chapter can be saved. */
  @computedStruct get unfinished(): string[] {
    const { clues } = this.draft
    if (!clues.length) return [translate('world_book_chapter_clue_add_title')]
    const incomplete = clues.flatMap((clue) => (clue.isComplete ? [] : chapterClueSortTitle(clue.index)))
    return clues.some(({ isCoreClue }) => isCoreClue) ? incomplete : [...incomplete, translate('coc_chapter_key_clue_title')]
  }

  add = async () => {
    const { draft } = this
    if (draft.clues.length >= this.mostClues) return
    const clue = await this.open(ChapterClue.of({ index: draft.clues.length }))
    if (clue instanceof ChapterClue) draft.clues = numbered([...draft.clues, clue])
  }
  edit = async (index: number) => {
    const { draft } = this
    const clue = draft.clues[index]
    if (!clue) return
    const result = await this.open(clue)
    if (result instanceof ChapterClue) draft.clues = draft.clues.with(index, result)
    else if (result) this.delete(index)
  }
  /** The clue's own source is offered first, followed by the free ones. */
  private open(clue: ChapterClue) {
    const own = this.sources.filter(({ id }) => id === clue.source?.id)
    return nav.openRoute('/coc-world-book-chapter-clues-details', {
      clues_details_key: clue,
      available_clues_source_key: [...own, ...this.freeSources],
    })
  }
  delete = (index: number) => {
    const { draft } = this
    draft.clues = numbered(draft.clues.toSpliced(index, 1))
    showToast(translateWithArgs('chapter_clue_delete_success', index + 1))
  }

  submit = async () => {
    if (this.unfinished.length) return
    if (this.args.isEdit) return this.save()
    const answer = await showConfirmDialog({
      title: translate('chapter_save_confirm_title'),
      content: translate('chapter_save_confirm_content'),
      confirmLabel: translate('submit'),
    })
    if (answer === 'confirm') await this.save()
  }
  private async save() {
    if (this.isSaving) return
    this.isSaving = true
    const reply = await whileLoading(this.send()).finally(() => {
      this.isSaving = false
    })
    if (!reply) return
    const { error, data } = reply
    if (error) return showToast(creationErrorText(error))
    if (data) this.announce(data)
    if (!this.closed) nav.closeRoutesUntil(({ name }) => name === '/coc-world-book-chapter-management')
  }
  private async send() {
    const { beforeSaving, chosenImage } = this.args
    if (!beforeSaving || (await beforeSaving())) return saveChapter(this.draft, chosenImage)
  }
  private announce(cocChapter: CocChapter) {
    cocChapter.verifyState ||= 'UNCHECKED'
    if (this.args.isEdit) tellChanged(cocChapter)
    else postAppEvent('addCocChapter', { cocChapter })
  }
}
