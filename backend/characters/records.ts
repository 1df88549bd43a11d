import { exactInteger } from '../frame/json.ts'
import { inLanguage, type Language } from '../frame/language.ts'
import { daysAgo, everyUser, hash, type Json, perUser, popularity, type User, type Viewer } from '../frame/users.ts'
import { userRecord } from '../people/records.ts'
import { blockStateOf } from '../people/relations.ts'
import { drafts } from '../world/characters/drafts.ts'
import { characterById, characters } from '../world/characters/index.ts'
import { labelById } from '../world/labels.ts'
import { avatarAddress, pictureAddress } from '../world/pictures.ts'
import type { Character, SheetField } from '../world/types.ts'
import { voiceById, voiceRecord } from '../world/voices.ts'

/** What a user made. */
export interface Creation {
  id: string
  owner: string
  write(viewer: Viewer): Json
  /** What has been changed since. */
  changes: Json
  /** A number as text, or nothing. */
  groupId?: string
}
export const ownCharacters = perUser(
  (user) =>
    new Map<string, Creation>(
      user.returning ? drafts.map((draft, index) => [`c-${user.id}-${index + 1}`, creationOf(user, draft, index)]) : [],
    ),
)
const creationOf = (user: User, draft: Character, index: number): Creation => {
  const id = `c-${user.id}-${index + 1}`
  const write = (viewer: Viewer) => seedRecord(viewer, { ...draft, id, creator: user.id })
  return { id, owner: user.id, write, changes: {}, groupId: index ? undefined : firstGroupId }
}
/** This id needs more digits than a JavaScript number has. */
export const firstGroupId = '9007199254741001'
/** Characters and worlds that the user keeps, by id, and since when. */
export const favourites = perUser(
  (user) =>
    new Map<string, string>(
      user.returning
        ? [
            ['odile', daysAgo(20)],
            ['hana', daysAgo(6)],
            ['the-sealed-room', daysAgo(30)],
            ['rain-on-ninth-street', daysAgo(31)],
            ['the-tavern-at-worlds-end', daysAgo(4)],
            ['unit-marigold', daysAgo(3)],
          ]
        : [],
    ),
)
/** The dream that is the background of a chat, by character. */
export const chatBackgrounds = perUser(() => new Map<string, { dreamId: string; image: string }>())
/** Characters that are gone for everybody. */
export const deletedIds = new Set(['moved-out'])

export function findOwnCharacter(id: string): Creation | undefined {
  for (const user of everyUser()) {
    const found = ownCharacters(user).get(id)
    if (found) return found
  }
}
export const isCharacter = (id: string) => characterById.has(id) || !!findOwnCharacter(id)

export function labelRecord(language: Language, id: string): Json {
  const label = labelById(id)
  return { id, categoryId: id, type: label?.type, name: label && inLanguage(language, label.words), language, deleted: 'NO', version: 1 }
}

function schemaOf(language: Language, fields: SheetField[]): Json {
  const properties = Object.fromEntries(
    fields.map((field) => {
      const description = inLanguage(language, field.about)
      const values = field.values && inLanguage(language, field.values)
      let node: Json = { type: field.count ? 'integer' : 'string', description }
      if (field.parts) node = { ...schemaOf(language, field.parts), description }
      else if (field.several) node = { type: 'array', description, items: { type: 'string' } }
      else if (values && values.length < 6) node = { type: 'string', description, enum: values }
      return [inLanguage(language, field.name), node]
    }),
  )
  return { type: 'object', properties, required: Object.keys(properties) }
}
/** The reply format of a sandbox character: what it says, and the fields of its sheet. */
function formatOf(language: Language, fields: SheetField[]): Json {
  const { properties, ...schema } = schemaOf(language, fields)
  const dialogue = { type: 'string', description: 'What the character says' }
  return { ...schema, properties: { dialogue, ...(properties as Json) }, required: ['dialogue', ...(schema.required as string[])] }
}
const visibility = (language: Language, fields: SheetField[]): Json[] =>
  fields.map((field) => ({
    name: inLanguage(language, field.name),
    visible: !field.hidden,
    ...(field.parts && { subKeys: visibility(language, field.parts) }),
  }))

/** Who may dream of a character: nearly always everyone. */
const scopes = ['FOLLOWERS', 'MUTUAL_FOLLOWERS']
function seedRecord(viewer: Viewer, character: Character): Json {
  const { language, site } = viewer
  const told = inLanguage(language, character)
  const labels = [character.category, ...character.labels].map((id) => labelRecord(language, id))
  const voice = character.voice && voiceById.get(character.voice)
  const day = hash(character.id) % 90
  return {
    id: character.id,
    userId: character.creator,
    aiName: told.name,
    aiSex: character.sex,
    age: character.age,
    aiDescription: told.personality,
    personality: told.personality,
    chatPrompt: character.sheet ? told.personality : null,
    backStory: told.story,
    openingSpeech: told.opening,
    avatar: avatarAddress(site, character.picture),
    image: pictureAddress(site, character.picture),
    backgroundImage: character.background ? pictureAddress(site, character.background) : '',
    imageDescription: '',
    paintStyleId: 1 + (hash(character.id) % 6),
    seed: hash(character.picture),
    prompt: `portrait, ${character.picture.replaceAll('-', ' ')}`,
    negativePrompt: 'blurry',
    categoryLabels: labels,
    voice: voice ? voiceRecord(viewer, voice) : null,
    ...popularity(character.heat),
    conversationCount: Math.round(character.heat / 7),
    createTime: daysAgo(day + 1),
    deleted: deletedIds.has(character.id) ? 'YES' : 'NO',
    version: 2,
    language,
    verifyState: character.verifyState ?? 'CHECKED',
    visible: character.private ? 'NO' : 'YES',
    nsfw: character.nsfw ? 'YES' : 'NO',
    chatEditable: character.chatEditable ? 'YES' : 'NO',
    copyright: 'ORIGINAL',
    aiRoleType: character.sheet ? 'SANDBOX' : 'NORMAL',
    groupId: 0,
    accessScope: scopes[hash(`${character.id} dreams`) % 9] ?? 'EVERYONE',
    ver: 'V2',
    ...(character.sheet && {
      responseSchema: JSON.stringify(formatOf(language, character.sheet), null, 2),
      visibleField: JSON.stringify([{ name: 'dialogue', visible: true }, ...visibility(language, character.sheet)], null, 2),
    }),
  }
}

export const writeCreation = (viewer: Viewer, { write, changes, groupId, owner }: Creation): Json => ({
  ...write(viewer),
  ...changes,
  groupId: groupId && owner === viewer.user.id ? exactInteger(groupId) : 0,
})

/** Set by the module of the memory scrolls. */
export const memory = { isActive: (_user: User, _characterId: string) => false }

export function characterRecord(viewer: Viewer, id: string): Json | null {
  const seed = characterById.get(id)
  const own = seed ? undefined : findOwnCharacter(id)
  if (!seed && !own) return null
  const record = seed ? seedRecord(viewer, seed) : writeCreation(viewer, own as Creation)
  const creator = userRecord(viewer, record.userId as string)
  const background = chatBackgrounds(viewer.user).get(id)
  if (background) record.backgroundImage = background.image
  const isCollect = favourites(viewer.user).has(id) ? 'YES' : 'NO'
  return { ...record, creator, isCollect, memoryOn: memory.isActive(viewer.user, id) ? 'YES' : 'NO' }
}

/** What everybody may find: no private ones, none that are still in review or forbidden. */
export const publicCharacters = characters.filter(
  ({ private: hidden, verifyState = 'CHECKED', nsfw, id }) => !hidden && !nsfw && verifyState === 'CHECKED' && !deletedIds.has(id),
)

/** Leaves out the works of people whom the user has blocked, or who have blocked the user. */
export const offeredTo =
  ({ user }: Viewer) =>
  ({ creator }: { creator: string }) =>
    blockStateOf(user, creator) === 'NORMAL'

export const isPublished = ({ visible, draft }: Json) => visible === 'YES' && draft !== 'YES'
/** What others see of a user's works. Nobody reviews new ones here, so they do not wait for that. */
export const isOpenToOthers = (record: Json) => isPublished(record) && ['UNCHECKED', 'CHECKED'].includes(record.verifyState as string)

/** The folder in which the people of the world keep a character. */
export const shelfOf = ({ creator, category }: Character) => String(hash(`${creator} ${category}`))

/** The short form that feeds and shared links carry. */
export function characterItem(viewer: Viewer, id: string): Json | null {
  const record = characterRecord(viewer, id)
  if (!record) return null
  const { aiName, image, heat, isCollect, categoryLabels, creator, backStory, aiRoleType } = record
  return { roleId: id, aiName, image, type: aiRoleType, heat, introduction: backStory, isCollect, categoryLabels, creator }
}
