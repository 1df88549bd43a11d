import { computedStruct, observable, observableShallow } from 'mobx'
import { translate, translateWithArgs } from '../../i18n/translate'
import { writeJson } from '../../kit/json'
import { type ArgumentsOf, nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import { ExplorePoint } from '../../records/cocChapter'
import { CocScene, clueSourcesOf } from '../../records/cocChapterDraft'
import { chapterSceneSortTitle } from '../../records/labels'
import { AppController } from '../../session/AppController'
import { showToast } from '../../ui/feedback/toast'
import { mostPoints, relabelled, withoutPoints } from './parts'
import { askToDeleteScene } from './questions'

/** A discovery point as it is typed. */
export class PointEntry {
  readonly linkIds: string
  @observable accessor name: string
  @observable accessor description: string

  constructor({ linkIds, name = '', description = '' }: { linkIds: string; name?: string; description?: string }) {
    this.linkIds = linkIds
    this.name = name
    this.description = description
  }
}

type Args = Partial<ArgumentsOf<'/coc-world-book-chapter-scenes-details'>>

/** A place of a chapter. The chapter gets it once it is submitted, with the clues that can still be found. */
export class ChapterScenesController extends AppController {
  @observable accessor name: string
  @observable accessor setting: string
  @observableShallow accessor points: PointEntry[]
  private readonly opened: CocScene

  constructor(private readonly args: Args = {}) {
    super()
    const { chapter_scene_detail: scene = new CocScene() } = args
    this.opened = scene
    this.name = scene.name
    this.setting = scene.setting
    this.points = scene.explorePoints.map((point) => new PointEntry(point))
  }
  override onInit() {
    this.keepEntered(`scene ${this.opened.index}`, this, ['texts'])
  }
  get texts() {
    const { name, setting, points } = this
    return { name, setting, points: points.map(({ linkIds, name, description }) => ({ linkIds, name, description })) }
  }
  set texts({ name, setting, points }) {
    Object.assign(this, { name, setting, points: [] })
    const isOpened = (id: string) => this.opened.explorePoints.some(({ linkIds }) => linkIds === id)
    // The chapter has not heard of those that were added, and may have given their ids away.
    for (const point of points) this.points.push(new PointEntry(isOpened(point.linkIds) ? point : { ...point, linkIds: this.newPointId() }))
  }
  get title() {
    return chapterSceneSortTitle(this.opened.index)
  }
  private get written() {
    const { name, setting, points, opened } = this
    const explorePoints = points.map(({ linkIds, name, description }) => ExplorePoint.of({ linkIds, name, description }))
    return CocScene.of({ index: opened.index, name, setting, explorePoints })
  }
  get hasChanges() {
    return writeJson(this.written) !== writeJson(this.opened)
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
    if (this.points.length < mostPoints) this.points.push(new PointEntry({ linkIds: this.newPointId() }))
  }
  private newPointId() {
    return this.args.new_point_id?.() ?? `P${this.points.length + 1}`
  }
  removePoint = (index: number) => {
    this.points.splice(index, 1)
    showToast(translateWithArgs('chapter_scene_explore_delete_success', index + 1))
  }

  submit = () => {
    if (this.unfinished.length) return
    const { written, opened, args } = this
    const remaining = clueSourcesOf([written])
    const removed = opened.explorePoints.filter(({ linkIds }) => !remaining.some(({ id }) => id === linkIds))
    const clues = relabelled(withoutPoints(args.chapter_clues ?? [], removed), remaining)
    nav.closeRoute({ chapter_clues: clues, chapter_scene_detail: written })
  }
  delete = async () => {
    if (await askToDeleteScene(this.opened.index)) nav.closeRoute({ delete_explore_point: true })
  }
}
export const pointTitle = (index: number) => translateWithArgs('world_book_chapter_scene_explore_title_input_title', index + 1)
