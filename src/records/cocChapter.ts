import { anyText, filled, integer, jsonText, keyed, listOf, local, mustBeMap, nested, record, required, text, truth, yesNo } from './record'

const someText = filled(text, '')
const idText = filled(anyText, '')
const count = filled(integer, 0)

/** A place of a location where something can be found. */
export class ExplorePoint extends record({
  /** The point's id, which ties clues to it. */
  linkIds: required(text),
  name: someText,
  description: someText,
}) {
  override read(json: unknown) {
    super.read(mustBeMap(json, 'discoveryPoint'))
  }
}

export class PlayClue extends record({
  linkIds: someText,
  name: someText,
  appearanceScene: someText,
  /** The label of a `ChapterClueType` in the author's language. */
  type: someText,
  content: someText,
  acquisitionMethod: someText,
  isCoreClue: filled(truth, false),
}) {}

export class ChapterLocation extends record({
  id: someText,
  name: someText,
  setting: someText,
  chapterId: idText,
  createTime: someText,
  deleted: someText,
  updateTime: someText,
  version: count,
  explorePoints: keyed('discoveryPoint', filled(jsonText(listOf(nested(() => ExplorePoint))), [])),
  clues: keyed('clue', filled(jsonText(listOf(nested(() => PlayClue))), [])),
}) {}

/** A chapter as it is played. */
export class CocChapter extends record({
  id: someText,
  image: someText,
  name: someText,
  objective: someText,
  openingSetting: someText,
  plot: someText,
  /** The name of a `ChapterProgress`. */
  progress: someText,
  /** The id of the world book. */
  roleId: idText,
  sort: count,
  updateTime: text,
  createTime: text,
  deleted: yesNo,
  version: integer,
  jobId: someText,
  /** The name of a `ReviewState`. */
  verifyState: someText,
  chapterLocations: filled(listOf(nested(() => ChapterLocation)), []),
  startMsgId: text,
  mapImage: text,
  unlockMap: yesNo,
  isUnlockingMap: filled(local<boolean>(), false),
  /** The id of the chapter's first message in the running conversation. */
  startAnchor: local<string>(),
}) {}

export class CurrentAndNextChapter extends record({
  currentChapter: nested(() => CocChapter),
  nextChapter: nested(() => CocChapter),
}) {}
