import type { Creation } from '../characters/records.ts'
import { anything, filledText, languages, listOf, object, oneOf, optional, paged, text, worldModes } from '../frame/checks.ts'
import { inLanguage, type Language } from '../frame/language.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { type Json, now, perUser } from '../frame/users.ts'
import { albumOf } from '../images/albums.ts'
import { worldLabels } from '../world/labels.ts'
import { pictureAddress } from '../world/pictures.ts'
import { narrators } from '../world/worlds/narrators.ts'
import { ideas } from './ideas.ts'
import { narratorRecord, ownWorlds, worldRecord } from './records.ts'

/** How often somebody has asked the AI for one kind of text: each time it has another idea. */
const asked = perUser(() => new Map<string, number>())
const kinds = oneOf('STORY_CONTENT', 'WORLD_NAME', 'WORLD_SUMMARY', 'CHAPTER_CONTENT')
const question = { type: kinds, tags: text, storyContent: optional(text), previousChapterId: optional(text) }
rest('GET', '/v1/world/generate', { query: question }, ({ user, language, query }) => {
  const { type, tags } = query
  const names = tags.split(',')
  const category = worldLabels.find(({ type, words }) => type === 'MAIN_TYPE' && Object.values(words).some((word) => names.includes(word)))
  const times = asked(user).get(type) ?? 0
  asked(user).set(type, times + 1)
  const fitting = ideas.findIndex((idea) => idea.category === category?.id)
  const idea = ideas[(Math.max(0, fitting) + Math.floor(times / 2)) % ideas.length] as (typeof ideas)[number]
  if (type === 'WORLD_NAME') return inLanguage(language, idea.names)[times % 2]
  return inLanguage(language, type === 'WORLD_SUMMARY' ? idea.summary : idea.story)
})

const ofMode = (wanted: string) => narrators.filter(({ id }) => (wanted === 'COC') === ['n-wick', 'n-ash'].includes(id))
rest('GET', '/v1/dm/page', { query: { ...paged, type: worldModes } }, (viewer) =>
  pageOf(ofMode(viewer.query.type), viewer.query, ({ id }) => narratorRecord(viewer, id)),
)

export const label = object({
  ...Object.fromEntries(
    ['createTime', 'deleted', 'language', 'updateTime', 'version', 'worldBookId', 'intro'].map((key) => [key, optional(anything)]),
  ),
  id: optional(text),
  categoryId: optional(text),
  name: filledText,
  type: oneOf('ERA', 'MAIN_TYPE', 'OTHER'),
})
/** Tags that the author typed. */
export const typedLabels = (names: string[], language: Language): Json[] =>
  names.map((name) => ({ id: `tag-${name}`, categoryId: `tag-${name}`, name, type: 'OTHER', language }))
const world = {
  mode: worldModes,
  name: optional(text),
  introduction: optional(text),
  chapter: optional(anything),
  labels: listOf(label),
  labelNames: listOf(text),
  language: languages,
  draft: oneOf('YES'),
  backStory: optional(text),
  jobId: optional(text),
  copyright: oneOf('UNKNOWN'),
}
rest('POST', '/v1/world/save', { body: world }, (viewer) => {
  const { user, site, language } = viewer
  const { chapter, labels, labelNames, jobId, ...body } = viewer.body
  const id = `w-${user.id}-${Date.now()}`
  const picture = albumOf(user).find((kept) => kept.jobId === jobId)?.picture
  const record: Json = {
    ...body,
    id,
    userId: user.id,
    image: picture ? pictureAddress(site, picture) : '',
    labels: [...labels, ...typedLabels(labelNames, language)],
    storyChapters: chapter ? [{ ...(chapter as Json), id: `${id}-1`, storyId: id }] : [],
    aiRole: [],
    verifyState: 'UNCHECKED',
    visible: 'YES',
    nsfw: 'NO',
    heat: 0,
    conversationCount: 0,
    turnCount: 0,
    cocChapterCount: 0,
    cocRefuseChapterIds: [],
    createTime: now(),
    updateTime: now(),
    deleted: 'NO',
    version: 1,
  }
  const creation: Creation = {
    id,
    owner: user.id,
    changes: {},
    write: (reader) => ({ ...record, dm: narratorRecord(reader, body.mode === 'COC' ? 'n-wick' : 'n-bracket') }),
  }
  ownWorlds(user).set(id, creation)
  return worldRecord(viewer, id)
})
