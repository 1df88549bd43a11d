import { writeCreation } from '../characters/records.ts'
import { filledText, jsonText, listOf, numberText, oneOf, optional, paged, text, visibilities, yesOrNo } from '../frame/checks.ts'
import { wait } from '../frame/control.ts'
import { send } from '../frame/live.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { type Json, now, perUser, Refusal, type Viewer } from '../frame/users.ts'
import { albumOf, keptPicture } from '../images/albums.ts'
import { pictureAddress } from '../world/pictures.ts'
import { worldRecord } from './records.ts'
import { needOwn } from './requests.ts'
import { label, typedLabels } from './write.ts'

// What authors change in their worlds.

const changed = {
  id: filledText,
  draft: optional(yesOrNo),
  jobId: optional(filledText),
  tmpJobId: optional(text),
  image: optional(text),
  nsfw: optional(yesOrNo),
  name: optional(text),
  introduction: optional(text),
  labelNames: optional(listOf(filledText)),
  labels: optional(listOf(label)),
  copyright: optional(oneOf('ORIGINAL', 'DERIVATIVE')),
  dmId: optional(filledText),
  aiRoleIds: optional(listOf(filledText)),
  visible: optional(visibilities),
  exploreState: optional(jsonText),
  openingSetting: optional(text),
  seedImageId: optional(text),
}
const usedCovers = perUser(() => new Set<string>())
const used = { en: 'This Keepsake is already in use', zh: '该绘梦已被使用', ja: 'この画像はすでに使われています' }

/** Uses a picture from the album as the cover, and removes it from the album. */
function takeCover({ user, site }: Viewer, jobId: string): Json {
  if (usedCovers(user).has(jobId)) throw new Refusal(3026, used)
  const kept = keptPicture(user, jobId)
  if (!kept) throw new Refusal(3026, used)
  usedCovers(user).add(jobId)
  const album = albumOf(user)
  album.splice(album.indexOf(kept), 1)
  return { image: pictureAddress(site, kept.picture), nsfw: kept.nsfw ? 'YES' : 'NO' }
}

rest('PUT', '/v1/world/update', { body: changed }, (viewer) => {
  const { id, jobId, tmpJobId: _job, seedImageId: _seed, labels, labelNames, ...body } = viewer.body
  const { changes } = needOwn(viewer, id)
  if (jobId) Object.assign(changes, takeCover(viewer, jobId))
  for (const [key, value] of Object.entries(body)) if (value != null) changes[key] = value
  if (labels) changes.labels = [...labels, ...typedLabels(labelNames ?? [], viewer.language)]
  changes.updateTime = now()
  return worldRecord(viewer, id)
})

// Chapters of the worlds that are told in texts.

function chaptersOf(viewer: Viewer, worldId: string) {
  const world = needOwn(viewer, worldId)
  const { storyChapters } = writeCreation(viewer, world)
  return (world.changes.storyChapters ??= [...((storyChapters as Json[]) ?? [])]) as Json[]
}
export const unknownChapter = { en: 'This chapter no longer exists', zh: '该章节已不存在', ja: 'この章はもうありません' }
function needChapter(viewer: Viewer, worldId: string, id: string | undefined) {
  const chapters = chaptersOf(viewer, worldId)
  const place = chapters.findIndex((chapter) => chapter.id === id)
  if (place < 0) throw new Refusal(1004, unknownChapter)
  return { chapters, place, chapter: chapters[place] as Json }
}
/** A chapter's id begins with that of its world. */
export const worldOf = (chapterId = '') => chapterId.replace(/-[^-]*$/, '')
const written = { storyId: filledText, title: filledText, content: filledText }

rest('GET', '/v1/chapter/page', { query: { ...paged, storyId: filledText } }, (viewer) =>
  pageOf(chaptersOf(viewer, viewer.query.storyId), viewer.query, (chapter) => chapter),
)
rest('GET', '/v1/chapter/:id', {}, (viewer) => needChapter(viewer, worldOf(viewer.params.id), viewer.params.id).chapter)
rest('POST', '/v1/chapter/save', { body: { ...written, chapterSerial: numberText } }, (viewer) => {
  const { storyId, chapterSerial, ...texts } = viewer.body
  const time = { createTime: now(), updateTime: now() }
  const id = `${storyId}-${Date.now()}`
  const chapter: Json = { ...texts, ...time, id, storyId, chapterSerial: Number(chapterSerial), deleted: 'NO', version: 1 }
  chaptersOf(viewer, storyId).push(chapter)
  return chapter
})
rest('PUT', '/v1/chapter', { body: { ...written, id: filledText, chapterSerial: optional(numberText) } }, (viewer) => {
  const { id, storyId, title, content } = viewer.body
  return Object.assign(needChapter(viewer, storyId, id).chapter, { title, content, updateTime: now() })
})
rest('DELETE', '/v1/chapter/:id', { query: { storyId: filledText, chapterId: filledText } }, (viewer) => {
  const { chapters, place } = needChapter(viewer, viewer.query.storyId, viewer.params.id)
  chapters.splice(place, 1)
})

/** Reads the story that a world is made from. One without a word in it cannot be used. */
rest('POST', '/v1/world/upload', { multipart: true, body: { storyId: filledText, fileName: filledText } }, (viewer) => {
  const { user, body, files } = viewer
  const { changes } = needOwn(viewer, body.storyId)
  const isReadable = !!files
    .find(({ field }) => field === 'file')
    ?.content.toString('utf8')
    .trim()
  changes.fileName = body.fileName
  void wait(5000).then(() => {
    if (!isReadable) changes.fileName = null
    send(user, 'world_book_file_upload', { id: body.storyId, name: worldRecord(viewer, body.storyId)?.name }, isReadable ? 8200 : 1005)
  })
})
