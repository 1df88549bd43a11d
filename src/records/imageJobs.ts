import { PaintStyleProvider, ReviewState, VisibilityLevel } from './enums'
import {
  filled,
  integer,
  jsonText,
  type Kind,
  keyed,
  listOf,
  local,
  longInteger,
  nested,
  oneOf,
  record,
  text,
  truth,
  yesNo,
} from './record'
import { UserRecord } from './user'

/** The acknowledgement of a started job. */
export class DreamJob extends record({ jobId: text, prompt: text, negativePrompt: text }) {}

export class ImageJobOutput extends record({
  imageUrl: text,
  jobId: text,
  roleId: text,
  seed: longInteger,
  nsfw: yesNo,
  prompt: text,
  negativePrompt: text,
  paintStyleId: text,
  imageDescription: text,
  seedImageId: text,
}) {}

export class DreamJobResult extends ImageJobOutput {}

/** Pictures that belong to no character come with "0" or "null". */
const characterId: Kind<string> = {
  read: (value) => (typeof value === 'string' && value !== 'null' && value !== '0' ? value : undefined),
  write: text.write,
}

/** A drawn picture kept in an album. */
export class DreamImage extends record(
  {
    id: text,
    roleId: characterId,
    verifyState: oneOf(ReviewState),
  },
  ImageJobOutput,
) {}

/** A published picture. */
export class DreamRecord extends record({
  createTime: text,
  deleted: yesNo,
  id: text,
  image: text,
  title: text,
  sceneDescribe: text,
  likCount: integer,
  meLike: truth,
  roleId: text,
  updateTime: text,
  userId: text,
  creator: nested(() => UserRecord),
  version: integer,
  chatBackground: yesNo,
  nsfw: yesNo,
  visible: oneOf(VisibilityLevel),
}) {}

/** Whether a dream is hidden until the signed-in user reveals it. */
export function isNsfwCovered({ nsfw, id }: DreamRecord, isSignedIn: boolean, revealedIds: readonly string[]) {
  return !!nsfw && !(isSignedIn && id?.trim() && revealedIds.includes(id))
}

/** A prompt option of the dream input. */
export class ClassifierOption extends record({
  /** The name of a `ClassifierKind`. */
  classifierType: text,
  createTime: text,
  deleted: yesNo,
  id: text,
  language: text,
  name: text,
  /** What the option adds to the prompt. */
  sdValue: text,
  updateTime: text,
  version: integer,
}) {}

export class LocalizedName extends record({ language: text, name: text }) {}
const names = listOf(nested(() => LocalizedName))

export class PaintStyle extends record({
  avatar: text,
  createTime: text,
  categoryId: text,
  deleted: yesNo,
  id: text,
  nameList: filled(names, []),
  updateTime: text,
  version: integer,
  prompt: text,
  negativePrompt: text,
  photoPaperCost: integer,
  platform: filled(oneOf(PaintStyleProvider), 'RUNWARE'),
}) {}

export class PaintStyleLabel extends record({
  id: text,
  nameList: keyed('name', jsonText(names)),
  /** Marks the label that the style picker adds for all styles. */
  isAllStyles: filled(local<boolean>(), false),
}) {}

export function stylesOfLabel(styles: readonly PaintStyle[], label: PaintStyleLabel | undefined) {
  return !label || label.isAllStyles ? styles : styles.filter((style) => style.categoryId === (label.id ?? ''))
}
