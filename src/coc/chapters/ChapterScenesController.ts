import { computedStruct, observable } from 'mobx'
import { translate, translateWithArgs } from '../../i18n/translate'
import { type ArgumentsOf, nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import { ExplorePoint } from '../../records/cocChapter'
import { CocScene, clueSourcesOf } from '../../records/cocChapterDraft'
import { chapterSceneSortTitle } from '../../records/labels'
import { listOf } from '../../records/record'
import { partOfWorkBelow } from '../../session/FormChanges'
import { FormController } from '../../session/FormController'
import { entered, enteredAs, partOf } from '../../session/formFields'
import { showToast } from '../../ui/feedback/toast'
import { mostPoints, relabelled, withoutPoints } from './parts'
import { askToDeleteScene } from './questions'

/** An explore point while it is edited. */
export class PointEntry {
  linkIds = ''
  @observable accessor name = ''
  @observable accessor description = ''

  static of({ linkIds, name = '', description = '' }: { linkIds: string; name?: string; description?: string }) {
    return Object.assign(new PointEntry(), { linkIds, name, description })
  }
}

type Args = ArgumentsOf<'/coc-world-book-chapter-scenes-details'>

/** Edits a place of a chapter. The chapter gets it when it is submitted, with the clues that can still be found there. */
export class ChapterScenesController extends FormController {
  @entered accessor name: string
  @entered accessor setting: string
  @enteredAs(listOf(partOf(PointEntry, 'linkIds', 'name', 'description'))) accessor points: readonly PointEntry[]
  private readonly opened: CocScene

  constructor(private readonly args: Args) {
    super()
    const { chapter_scene_detail: scene } = args
    this.opened = scene
    this.name = scene.name
    this.setting = scene.setting
    this.points = scene.explorePoints.map(PointEntry.of)
  }
  override onInit() {
    const { explorePoints } = this.opened
    // The first point identifies the place, whose name may change.
    this.keepEntered(partOfWorkBelow(`place with ${explorePoints[0]?.linkIds}`))
    // Points that were added before the app ended get new ids: the chapter does not know them, and may have used their ids for others.
    for (const point of this.points) if (!explorePoints.some(({ linkIds }) => linkIds === point.linkIds)) point.linkIds = this.newPointId()
  }
  get title() {
    return chapterSceneSortTitle(this.opened.index)
  }
  private get written() {
    const { name, setting, points, opened } = this
    const explorePoints = points.map(({ linkIds, name, description }) => ExplorePoint.of({ linkIds, name, description }))
    return CocScene.of({ index: opened.index, name, setting, explorePoints })
  }
  @computedStruct get unfinished(): string[] {
    const { name, setting, points } = this
    const unnamed = points.flatMap((point, index) => (isNotBlank(point.name) ? [] : pointTitle(index)))
    return [
      ...(isNotBlank(name) ? [] : [translate('world_book_chapter_scene_input_title')]),
      ...(isNotBlank(setting) ? [] : [translate('world_book_chapter_scene_core_setting_title')]),
      ...(points.length ? unnamed : [translate('world_book_chapter_scene_explore_add_title')]),
    ]
  }

  addPoint = () => {
    if (this.points.length < mostPoints) this.points = [...this.points, PointEntry.of({ linkIds: this.newPointId() })]
  }
  private newPointId() {
    return this.args.new_point_id()
  }
  removePoint = (index: number) => {
    this.points = this.points.toSpliced(index, 1)
    showToast(translateWithArgs('chapter_scene_explore_delete_success', index + 1))
  }

  submit = () => {
    if (this.unfinished.length) return
    const { written, opened, args } = this
    const remaining = clueSourcesOf([written])
    const removed = opened.explorePoints.filter(({ linkIds }) => !remaining.some(({ id }) => id === linkIds))
    const clues = relabelled(withoutPoints(args.chapter_clues, removed), remaining)
    nav.closeRoute({ chapter_clues: clues, chapter_scene_detail: written })
  }
  delete = async () => {
    if (await askToDeleteScene(this.opened.index)) nav.closeRoute({ delete_explore_point: true })
  }
}
export const pointTitle = (index: number) => translateWithArgs('world_book_chapter_scene_explore_title_input_title', index + 1)
