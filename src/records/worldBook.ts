import { translate } from '../i18n/translate'
import { longestName, shownPart } from '../kit/text'
import { CategoryLabel, CharacterRecord } from './character'
import { ReviewState, RulesetMode, VisibilityLevel } from './enums'
import {
  always,
  anyText,
  filled,
  integer,
  known,
  lenient,
  listOf,
  longInteger,
  nested,
  oneOf,
  record,
  strictList,
  text,
  yesNo,
} from './record'
import { UserRecord } from './user'

export class WorldBookDm extends record({
  avatar: text,
  createTime: text,
  deleted: yesNo,
  id: text,
  label: text,
  name: text,
  introduce: text,
  updateTime: text,
  version: integer,
  dmDefault: yesNo,
}) {
  get labels() {
    return this.label?.split(',') ?? []
  }
}

export class WorldBookBackground extends record({ id: text, image: text }) {}

export class StoryChapterPiece extends record({
  blockSerial: integer,
  chapterId: text,
  content: text,
  createTime: text,
  deleted: yesNo,
  id: text,
  updateTime: text,
  version: integer,
}) {}

export class StoryChapter extends record({
  chapterPiece: strictList(nested(() => StoryChapterPiece)),
  chapterSerial: integer,
  createTime: text,
  deleted: yesNo,
  id: text,
  storyId: text,
  title: text,
  content: text,
  updateTime: text,
  version: integer,
}) {}

const mode = known(oneOf(RulesetMode), 'Unknown world book model: ')

export class WorldBookRecord extends record({
  aiRole: strictList(nested(() => CharacterRecord)),
  copyright: text,
  createTime: text,
  deleted: yesNo,
  dm: nested(() => WorldBookDm),
  id: text,
  image: text,
  introduction: text,
  labels: strictList(nested(() => CategoryLabel)),
  name: text,
  storyChapters: strictList(nested(() => StoryChapter)),
  fileName: text,
  summarizable: text,
  updateTime: text,
  version: integer,
  visible: oneOf(VisibilityLevel),
  conversationCount: integer,
  creator: always(() => UserRecord),
  turnCount: integer,
  draft: yesNo,
  verifyState: lenient(oneOf(ReviewState)),
  /** JSON text, read and written by the state editor. */
  exploreState: text,
  openingSetting: text,
  isCollect: yesNo,
  nsfw: yesNo,
  heat: integer,
  groupId: longInteger,
  backStory: text,
  mode: { ...mode, read: (value, key) => (typeof value === 'string' ? mode.read(value, key) : undefined) },
  cocChapterCount: integer,
  cocRefuseChapterIds: filled(listOf(anyText), []),
  chapterVerifyState: oneOf(ReviewState),
  background: nested(() => WorldBookBackground),
}) {
  get displayName() {
    return this.verifyState === 'FORBIDDEN' ? translate('forbiddent_content') : shownPart(this.name, longestName)
  }
}

/** The body of a save. */
export class WorldBookSaveRequest extends record({
  chapter: nested(() => StoryChapter),
  introduction: text,
  labelNames: listOf(text),
  labels: listOf(nested(() => CategoryLabel)),
  language: text,
  name: text,
  draft: yesNo,
  backStory: text,
  mode: oneOf(RulesetMode),
  jobId: text,
  copyright: filled(text, 'UNKNOWN'),
}) {}

/** Not published yet, so that nobody plays it. */
export const isDraft = ({ draft }: WorldBookRecord) => !!draft
export const isRefused = ({ verifyState }: CharacterRecord | WorldBookRecord) => verifyState === 'REFUSE' || verifyState === 'APPEAL'
/** In a quest nobody may meet a character that only its author sees, so it stays private. */
export const hidesCharacter = ({ mode }: Pick<WorldBookRecord, 'mode'>, characters: readonly CharacterRecord[] = []) =>
  mode === 'DND' && characters.some((character) => isRefused(character) || character.visible === 'PRIVATE')
export const isReviewForbidden = ({ verifyState }: CharacterRecord | WorldBookRecord) => verifyState === 'FORBIDDEN'
