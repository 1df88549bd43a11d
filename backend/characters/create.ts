import {
  filledText,
  genders,
  integer,
  jsonText,
  languages,
  listOf,
  numberText,
  object,
  oneOf,
  optional,
  roleTypes,
  text,
  visibilities,
  yesOrNo,
} from '../frame/checks.ts'
import { inLanguage, type Language } from '../frame/language.ts'
import { rest } from '../frame/rest.ts'
import { keepUpload } from '../frame/uploads.ts'
import { hash, type Json, now, perUser, Refusal, type Viewer } from '../frame/users.ts'
import { keptPicture } from '../images/albums.ts'
import { pictureAddress } from '../world/pictures.ts'
import { voiceById, voiceRecord } from '../world/voices.ts'
import { designs } from './designs.ts'
import { needOwn } from './own.ts'
import { characterRecord, ownCharacters } from './records.ts'

const label = object({ categoryId: optional(text), name: optional(text), type: optional(text) })
const shared = {
  backStory: optional(text),
  openingSpeech: optional(text),
  chatPrompt: optional(text),
  aiDescription: optional(text),
  dialogueStyle: optional(jsonText),
  categoryLabels: optional(listOf(label)),
  chatEditable: optional(yesOrNo),
  copyright: optional(oneOf('FAN_CREATION', 'ORIGINAL')),
  aiName: optional(text),
  accessScope: optional(oneOf('SELF_ONLY', 'FOLLOWERS', 'MUTUAL_FOLLOWERS', 'EVERYONE')),
  responseSchema: optional(jsonText),
  visibleField: optional(jsonText),
  race: optional(text),
  personality: optional(text),
  lore: optional(text),
  motivation: optional(text),
  appearance: optional(text),
  speech: optional(text),
  relation: optional(text),
  scenario: optional(text),
  speechId: optional(text),
}
const drawn = {
  paintStyleId: optional(numberText),
  image: optional(text),
  seed: optional(numberText),
  nsfw: optional(yesOrNo),
  prompt: optional(text),
  negativePrompt: optional(text),
  seedImageId: optional(text),
  tmpJobId: optional(text),
  jobId: optional(text),
}
const created = {
  ...shared,
  ...drawn,
  visible: yesOrNo,
  aiSex: genders,
  aiRoleType: roleTypes,
  imageDescription: optional(text),
  labelNames: text,
  age: optional(numberText),
  ver: optional(oneOf('V1', 'V2')),
  language: languages,
}

/** The chosen main category and the tags that were typed, as labels. */
const labelsOf = (categories: Json[] | null | undefined, names: string[], language: Language): Json[] => [
  ...(categories ?? []).map((category) => ({ ...category, id: category.categoryId, language, deleted: 'NO', version: 1 })),
  ...names
    .filter(Boolean)
    .map((name) => ({ id: `tag-${name}`, categoryId: `tag-${name}`, name, type: 'OTHER', language, deleted: 'NO', version: 1 })),
]
function voiceOf(viewer: Viewer, id: string | null | undefined) {
  const voice = id ? voiceById.get(id) : undefined
  return voice ? voiceRecord(viewer, voice) : null
}

rest('POST', '/v1/ai/role/complete', { body: created, multipart: true }, (viewer) => {
  const { user, site, language, files } = viewer
  const { speechId, labelNames, categoryLabels, tmpJobId, jobId, age, ...body } = viewer.body
  const kept = keptPicture(user, jobId)
  // A picture from the album comes with the prompts it was drawn from.
  const { seed, paintStyleId, prompt, negativePrompt } = kept ? { ...body, ...kept.drawn } : body
  const file = files.find(({ field }) => field === 'avatarFile')
  const avatar = file && keepUpload(site, file.name || 'avatar.png', file.content)
  const image = body.image || (kept && pictureAddress(site, kept.picture)) || avatar || ''
  const id = `c-${user.id}-${Date.now()}`
  const record: Json = {
    ...body,
    id,
    userId: user.id,
    avatar: avatar ?? image,
    image,
    backgroundImage: '',
    prompt,
    negativePrompt,
    seed: seed ? Number(seed) : null,
    paintStyleId: paintStyleId ? Number(paintStyleId) : null,
    age: age ? Number(age) : null,
    nsfw: kept ? (kept.nsfw ? 'YES' : 'NO') : (body.nsfw ?? 'NO'),
    categoryLabels: labelsOf(categoryLabels as Json[], labelNames.split(','), language),
    voice: voiceOf(viewer, speechId),
    heat: 0,
    conversationCount: 0,
    language,
    verifyState: 'UNCHECKED',
    createTime: now(),
    updateTime: now(),
    deleted: 'NO',
    version: 1,
  }
  ownCharacters(user).set(id, { id, owner: user.id, write: () => record, changes: {} })
  return characterRecord(viewer, id)
})

const notPublic = { en: 'This character cannot be made public', zh: '该角色不能公开', ja: 'このキャラクターは公開できません' }
const updated = {
  ...shared,
  id: filledText,
  visible: optional(visibilities),
  labelNames: optional(listOf(text)),
  age: optional(integer),
}
rest('PUT', '/v1/ai/role/update', { body: updated }, (viewer) => {
  const { id, speechId, labelNames, categoryLabels, ...body } = viewer.body
  const { changes, write } = needOwn(viewer, id)
  if (body.visible === 'YES' && { ...write(viewer), ...changes }.verifyState === 'REFUSE') throw new Refusal(3020, notPublic)
  for (const [key, value] of Object.entries(body)) if (value !== undefined) changes[key] = value
  if (categoryLabels || labelNames) changes.categoryLabels = labelsOf(categoryLabels as Json[], labelNames ?? [], viewer.language)
  if (speechId) changes.voice = voiceOf(viewer, speechId)
  changes.updateTime = now()
  return characterRecord(viewer, id)
})

// Help with writing.

const designFor = (text: string) => designs[hash(text) % designs.length] as (typeof designs)[number]

rest('GET', '/v1/ai/role/generate/basic/v2', { query: { inputContent: text } }, ({ language, query }) => {
  const { sex, age, name, race, keywords, story, drive, speech, looks } = designFor(query.inputContent)
  return {
    name: inLanguage(language, name),
    gender: sex,
    race: inLanguage(language, race),
    age,
    personalityKeywords: inLanguage(language, keywords),
    backgroundStory: inLanguage(language, story),
    coreDrive: inLanguage(language, drive),
    speakingStyle: inLanguage(language, speech),
    appearance: inLanguage(language, looks),
  }
})
rest('GET', '/v1/ai/role/generate/core/v2', { query: { inputContent: jsonText } }, ({ language, query }) => {
  // Finds the design to which the text belongs.
  const design =
    designs.find(({ name }) => Object.values(name).some((word) => query.inputContent.includes(word))) ?? designFor(query.inputContent)
  return {
    userRelationship: inLanguage(language, design.relation),
    currentScene: inLanguage(language, design.scene),
    openingLine: inLanguage(language, design.opening),
    publicIntroduction: inLanguage(language, design.intro),
  }
})
rest('GET', '/v1/ai/role/generate', { query: { aiSex: text, imageDescription: text, language: languages } }, ({ query }) => {
  const fitting = designs.filter(({ sex }) => sex === query.aiSex)
  const design = fitting[0] ?? designFor(query.imageDescription)
  return {
    characterName: inLanguage(query.language, design.name),
    backStory: inLanguage(query.language, design.story),
    characterDevelopment: inLanguage(query.language, design.drive),
    openingSpeech: inLanguage(query.language, design.opening),
  }
})
const asked = perUser(() => ({ times: 0 }))
rest('GET', '/v1/ai/role/describe', { query: { aiSex: text, language: languages } }, ({ user, query }) => {
  const fitting = designs.filter(({ sex }) => !query.aiSex || sex === query.aiSex)
  const design = fitting[asked(user).times++ % (fitting.length || 1)] ?? designs[0]
  return { image_description: design ? inLanguage(query.language, design.looks) : null }
})

// The user's own card of scores, which may change once a month.

const scores = ['charisma', 'constitution', 'dexterity', 'intelligence', 'strength', 'wisdom'] as const
const scoreCard = { ...Object.fromEntries(scores.map((name) => [name, numberText])), skills: text, name: text }
const ownCard = perUser(() => ({ card: null as Json | null, changed: '' }))
const writeCard = (userId: string, id: string, body: Json): Json => ({
  ...body,
  ...Object.fromEntries(scores.map((name) => [name, Number(body[name])])),
  id,
  userId,
  inUse: 'YES',
  createTime: now(),
  updateTime: now(),
  deleted: 'NO',
  version: 1,
})
const onceAMonth = { en: 'Once a month only', zh: '每月只能修改一次', ja: '変更は月に一度だけです' }
rest('GET', '/v1/role/card', {}, ({ user }) => ownCard(user).card)
rest('POST', '/v1/role/card/save', { body: scoreCard }, ({ user, body }) => {
  const own = ownCard(user)
  own.card = writeCard(user.id, `score-${user.id}`, body)
  return own.card
})
rest('PUT', '/v1/role/card', { body: { ...scoreCard, id: filledText } }, ({ user, body }) => {
  const own = ownCard(user)
  const month = now().slice(0, 7)
  if (own.changed === month) throw new Refusal(3019, onceAMonth)
  own.changed = month
  own.card = writeCard(user.id, body.id as string, body)
  return own.card
})
