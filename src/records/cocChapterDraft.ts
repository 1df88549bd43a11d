import { type JsonMap, writeJson } from '../kit/json'
import { isNotBlank } from '../kit/text'
import { type CocChapter, ExplorePoint, PlayClue } from './cocChapter'
import { ChapterClueType } from './enums'
import { clueTypeLabel } from './labels'
import { filled, integer, jsonText, keyed, listOf, local, nested, record, text, unlessEmpty, whenSet } from './record'

// A chapter while its author edits it.

const index = filled(local<number>(), 0)
const someText = filled(text, '')

/** A location of the chapter. */
export class CocScene extends record({
  /** Its position among the draft's scenes. */
  index,
  name: someText,
  setting: someText,
  explorePoints: keyed('discoveryPoint', filled(jsonText(listOf(nested(() => ExplorePoint))), [])),
}) {
  override copy() {
    const scene = super.copy()
    scene.explorePoints = this.explorePoints.map((point) => point.copy())
    return scene
  }
}

/** The explore point where a clue is found. */
export interface ClueSource {
  id: string
  label: string
}

export class ChapterClue extends record({
  /** Its position among the draft's clues. */
  index,
  source: local<ClueSource>(),
  type: local<ChapterClueType>(),
  /** What a player must do to get it. */
  acquisitionMethod: local<string>(),
  content: local<string>(),
  isCoreClue: filled(local<boolean>(), false),
}) {
  get isComplete() {
    return !!(this.source?.id && this.type && isNotBlank(this.acquisitionMethod) && isNotBlank(this.content))
  }
  static fromPlayClue(clue: PlayClue, index: number): ChapterClue {
    const { linkIds, appearanceScene, name, type, content, acquisitionMethod, isCoreClue } = clue
    const source = { id: linkIds, label: `${appearanceScene} - ${name}` }
    return ChapterClue.of({ index, source, type: parseClueTypeLabel(type), content, acquisitionMethod, isCoreClue })
  }
}

/** Stored clues hold the label of their type in the language of their author. */
const storedLabels: Record<ChapterClueType, readonly string[]> = {
  info: ['Information/Dialogue', '信息/对话', '情報/会話'],
  item: ['Item/Prop', '物品/道具', 'アイテム/小道具'],
  document: ['Document/Record', '文件/记录', '文書/記録'],
  environment: ['Environment/Discovery', '环境/发现', '環境/発見'],
  interaction: ['Interaction/Action', '互动/行动', '交流/行動'],
  event: ['Event/Scene', '事件/场景', '出来事/場面'],
}
function parseClueTypeLabel(label: string): ChapterClueType | undefined {
  // English ones may stand in brackets.
  const plain = label.replace(/[()]/g, '')
  return ChapterClueType.find((type) => [clueTypeLabel(type), ...storedLabels[type]].some((known) => known === label || known === plain))
}

export class CocChapterDraft extends record({
  id: unlessEmpty,
  name: text,
  image: whenSet(text),
  jobId: whenSet(text),
  tmpJobId: whenSet(text),
  objective: text,
  openingSetting: text,
  plot: text,
  /** The id of the world book. */
  roleId: text,
  /** The chapter's position, from 0. */
  sort: filled(integer, 0),
  seedImageId: whenSet(text),
  scenes: filled(local<CocScene[]>(), []),
  clues: filled(local<ChapterClue[]>(), []),
  /** That of the form in which a new chapter is written. */
  draftId: local<string>(),
  /** The highest number given to an explore point; none before one was asked for. */
  lastPointNumber: local<number>(),
}) {
  static fromChapter(chapter: CocChapter): CocChapterDraft {
    const { id, name, objective, openingSetting, plot, roleId, sort, chapterLocations } = chapter
    const image = chapter.image || undefined
    const jobId = chapter.jobId || undefined
    const scenes = chapterLocations.map(({ name, setting, explorePoints }, index) =>
      CocScene.of({ index, name, setting, explorePoints }).copy(),
    )
    const clues = chapterLocations.flatMap((location) => location.clues).map(ChapterClue.fromPlayClue)
    const sources = clueSourcesOf(scenes)
    // A clue whose explore point was deleted stays in the list, and the author has to choose another point for it.
    for (const clue of clues) clue.source = sources.find(({ id }) => id === clue.source?.id)
    return CocChapterDraft.of({ id, image, jobId, name, objective, openingSetting, plot, roleId, sort, scenes, clues })
  }

  get isEmpty() {
    const { id, name, image, plot, objective, openingSetting, jobId, scenes, clues } = this
    return !(id || name || image || plot || objective || openingSetting || jobId || scenes.length || clues.length)
  }

  override toJson(): JsonMap {
    return { ...super.toJson(), chapterLocations: this.scenes.map((scene) => this.sceneMap(scene)) }
  }
  private sceneMap(scene: CocScene) {
    const clues = this.clues.flatMap((clue) => {
      const point = scene.explorePoints.find(({ linkIds }) => linkIds === clue.source?.id)
      return point ? [playClueOf(clue, point, scene)] : []
    })
    return { ...scene.toJson(), ...(clues.length && { clue: writeJson(clues) }) }
  }

  /** The same chapter at another place. Explore points are named after their chapter. */
  at(sort: number): CocChapterDraft {
    const rename = (id: string) => id.replace(/^C\d+_/, `C${sort + 1}_`)
    const scenes = this.scenes.map((scene) => scene.copy())
    for (const point of scenes.flatMap(({ explorePoints }) => explorePoints)) point.linkIds = rename(point.linkIds)
    const clues = this.clues.map((clue) => clue.copy({ source: clue.source && { ...clue.source, id: rename(clue.source.id) } }))
    return Object.assign(this.copy(), { sort, scenes, clues })
  }

  /** An id for a point that is added to a scene; none is given out twice. */
  nextExplorePointId(edited: CocScene): string {
    this.lastPointNumber ??= Math.max(
      0,
      ...[...this.scenes.filter((scene) => scene.index !== edited.index), edited]
        .flatMap((scene) => scene.explorePoints)
        .map((point) => Number(/\d+$/.exec(point.linkIds)?.[0] ?? 0)),
    )
    this.lastPointNumber++
    return `C${this.sort + 1}_P${this.lastPointNumber}`
  }
}

function playClueOf({ type, acquisitionMethod, content, isCoreClue }: ChapterClue, { linkIds, name }: ExplorePoint, scene: CocScene) {
  if (!type) throw new Error('A clue needs a type')
  return PlayClue.of({ linkIds, name, appearanceScene: scene.name, type: clueTypeLabel(type), content, acquisitionMethod, isCoreClue })
}

/** Everything in these scenes that can hold a clue. */
export const clueSourcesOf = (scenes: readonly CocScene[]): ClueSource[] =>
  scenes.flatMap(({ name, explorePoints }) => explorePoints.map((point) => ({ id: point.linkIds, label: `${name} - ${point.name}` })))

const contentOf = ({ jobId, image, name, objective, openingSetting, plot, scenes, clues }: CocChapterDraft) =>
  writeJson([
    [jobId, image, name, objective, openingSetting, plot],
    scenes,
    clues.map(({ source, type, acquisitionMethod, content, isCoreClue }) => [source?.id, type, acquisitionMethod, content, isCoreClue]),
  ])
/** Whether a draft still says what the chapter says from which it was made. */
export const isDraftUnchanged = (chapter: CocChapter, draft: CocChapterDraft) =>
  contentOf(CocChapterDraft.fromChapter(chapter)) === contentOf(draft)
