import { computedStruct, observable } from 'mobx'
import { translate, translateWithArgs } from '../../i18n/translate'
import { ImageCreationFormController } from '../../images/forms/ImageCreationFormController'
import { type ArgumentsOf, nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import { CocChapter } from '../../records/cocChapter'
import { ChapterClue, CocChapterDraft, CocScene, isDraftUnchanged } from '../../records/cocChapterDraft'
import { listOf, nested } from '../../records/record'
import { partOf } from '../../session/formFields'
import { showToast } from '../../ui/feedback/toast'
import type { PageStatus } from '../../ui/lists/PagedListController'
import { fetchChapter } from './api'
import { mostScenes, numbered, withoutPoints } from './parts'

export type ChapterText = 'name' | 'plot' | 'objective' | 'openingSetting'
export const chapterTextTitles = {
  name: 'world_book_chapter_name_input_title',
  plot: 'world_book_chapter_bg_setting_input_title',
  objective: 'world_book_chapter_task_input_title',
  openingSetting: 'world_book_chapter_open_setting_input_title',
} as const

const scenesData = listOf(nested(() => CocScene))
const cluesData = listOf(partOf(ChapterClue, 'source', 'type', 'acquisitionMethod', 'content', 'isCoreClue'))
/** The parts of the draft that other pages edit, as data. */
const partsOf = (draft: CocChapterDraft) => ({
  get scenes() {
    return scenesData.write(draft.scenes)
  },
  set scenes(data) {
    draft.scenes = numbered(scenesData.read(data, 'scenes') ?? [])
  },
  get clues() {
    return cluesData.write(draft.clues)
  },
  set clues(data) {
    draft.clues = numbered(cluesData.read(data, 'clues') ?? [])
  },
})

/** Controls the first page of the chapter editor. It passes the draft on to the page of the clues, where it is saved. */
export class ChapterEditController extends ImageCreationFormController {
  /** The texts notify separately. They are copied to the draft when that is needed as a whole. */
  readonly texts: Record<ChapterText, string> = observable({ name: '', plot: '', objective: '', openingSetting: '' })
  readonly draft: CocChapterDraft
  /** The chapter as the back end has it; a new one has none. */
  private readonly stored?: CocChapter
  @observable accessor status: PageStatus = 'STATUS_CONTENT'

  constructor({ chapterIndex, world_book_id, chapterId }: ArgumentsOf<'/coc-world-book-chapter-edit'>) {
    super('world_book_coc_make')
    if (chapterId) this.stored = CocChapter.of({ id: chapterId })
    this.draft = CocChapterDraft.of({ id: chapterId, roleId: world_book_id, sort: chapterIndex })
  }
  override onInit() {
    super.onInit()
    const { stored, draft, texts } = this
    const work = stored ? `chapter ${stored.id}` : { new: `chapter of world ${draft.roleId}` }
    this.keepEntered(work, { '': texts, draft: partsOf(draft), form: this })
    if (!stored) return
    const reading = this.followRecord(
      () => stored,
      this.show,
      () => fetchChapter(stored.id),
      {
        ...chapterTextTitles,
        'draft.scenes': 'world_book_chapter_scene_core_setting_title',
        'draft.clues': 'world_book_chapter_clue_layout',
      },
    )
    void this.load(reading)
  }
  load = async (reading = this.readNewest()) => {
    this.status = 'STATUS_LOADING'
    const error = (await reading)?.error
    if (error) showToast(error.message)
    this.status = error ? 'STATUS_ERROR' : 'STATUS_CONTENT'
  }
  private show = () => {
    const { draft, stored: chapter = new CocChapter() } = this
    const { id, image, jobId, roleId, sort, scenes, clues } = CocChapterDraft.fromChapter(chapter)
    Object.assign(draft, { id, image, jobId, roleId: roleId || draft.roleId, sort, scenes, clues })
    const { name, plot, objective, openingSetting } = chapter
    Object.assign(this.texts, { name, plot, objective, openingSetting })
    this.showImage(chapter.image)
  }

  get drawnFor() {
    return { worldBookId: this.draft.roleId }
  }
  /** What is missing before the clues can be written. */
  @computedStruct get unfinished(): string[] {
    const texts = Object.entries(chapterTextTitles).flatMap(([text, title]) =>
      isNotBlank(this.texts[text as ChapterText]) ? [] : translate(title),
    )
    if (!this.draft.scenes.length) texts.push(translate('world_book_chapter_scene_add_title'))
    if (this.job.wait) texts.push(translate('world_book_chapter_bg_image'))
    return texts
  }
  /** Goes on to the clues. */
  override publish() {
    if (!this.isFormValid) return
    const { chosenImage } = this
    const draft = this.wholeDraft()
    // The back end only saves whole chapters, so changes by other devices are added first.
    const beforeSaving = async () => {
      const { error } = await this.readToSave()
      if (error) showToast(error.message)
      this.wholeDraft()
      return !error
    }
    return nav.openRoute('/coc-world-book-chapter-clues', { isEdit: !!this.stored, chosenImage, draft, beforeSaving })
  }
  private wholeDraft() {
    return Object.assign(this.draft, this.texts, { draftId: this.draftId })
  }

  // Places

  addScene = async () => {
    const { draft } = this
    if (draft.scenes.length >= mostScenes) return
    const result = await this.openScene(CocScene.of({ index: draft.scenes.length }))
    if (!result || 'delete_explore_point' in result) return
    draft.scenes = numbered([...draft.scenes, result.chapter_scene_detail])
  }
  editScene = async (index: number) => {
    const { draft } = this
    const scene = draft.scenes[index]
    if (!scene) return
    const result = await this.openScene(scene.copy())
    if (!result) return
    if ('delete_explore_point' in result) return this.deleteScene(index)
    draft.scenes = draft.scenes.with(index, result.chapter_scene_detail)
    draft.clues = numbered(result.chapter_clues)
  }
  private openScene(scene: CocScene) {
    const { draft } = this
    return nav.openRoute('/coc-world-book-chapter-scenes-details', {
      chapter_scene_detail: scene,
      chapter_clues: [...draft.clues],
      new_point_id: () => draft.nextExplorePointId(scene),
    })
  }
  /** Also deletes the clues that are found there. */
  deleteScene = (index: number) => {
    const { draft } = this
    const scene = draft.scenes[index]
    if (!scene) return
    draft.clues = numbered(withoutPoints(draft.clues, scene.explorePoints))
    draft.scenes = numbered(draft.scenes.toSpliced(index, 1))
    showToast(translateWithArgs('chapter_scene_delete_success', index + 1))
  }

  // Leaving

  override get hasContent() {
    const { stored } = this
    return stored ? !isDraftUnchanged(stored, this.wholeDraft()) : !this.wholeDraft().isEmpty
  }
  override questionBeforeLeaving(close: () => void) {
    if (!this.chosenImage && !this.hasContent) return
    return {
      title: translate('coc_world_book_chapter_edit_exit_confirmation_title'),
      content: translate('coc_world_book_chapter_edit_exit_confirmation_content'),
      cancelLabel: translate('coc_world_book_chapter_edit_exit_confirmation_cancel_label'),
      confirmLabel: translate('coc_world_book_chapter_edit_exit_confirmation_confirm_label'),
      onConfirm: close,
    }
  }
}
