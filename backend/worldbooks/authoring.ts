import { filledText, integer, jsonText, listOf, object, optional, paged, text } from '../frame/checks.ts'
import { inLanguage } from '../frame/language.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { daysAgo, type Json, now, Refusal, type Viewer } from '../frame/users.ts'
import { keptPicture } from '../images/albums.ts'
import { pictureAddress } from '../world/pictures.ts'
import { quietRevolution } from '../world/worlds/plots/quietRevolution.ts'
import { chaptersOf, drawnMaps, placesOf } from './chapters.ts'
import { unknownChapter, worldOf } from './edit.ts'
import { writtenChapters } from './records.ts'
import { needOwn } from './requests.ts'

// The chapters of investigations, as their authors write them.

interface Written {
  record: Json
  /** When the review is done. */
  reviewedAt: number
}
const written = new Map<string, Written[]>()

/** Texts with links are refused. */
const leadsAway = ({ objective, openingSetting, plot, chapterLocations }: Json) =>
  /https?:|www\./i.test(JSON.stringify([objective, openingSetting, plot, chapterLocations]))
const stateOf = ({ record, reviewedAt }: Written) => (Date.now() < reviewedAt ? 'UNCHECKED' : leadsAway(record) ? 'REFUSE' : 'CHECKED')

/** Authors name a clue after its point. */
const pointsOf = (clues: string) =>
  JSON.stringify((JSON.parse(clues) as Json[]).map(({ linkIds, name }) => ({ linkIds, name, description: '' })))

/** The third world of each user, which was refused because of its chapters. */
function begun({ language, site }: Viewer, roleId: string): Written[] {
  if (!/^w-u.*-3$/.test(roleId)) return []
  return quietRevolution.map((chapter, sort) => {
    const id = `${roleId}-${sort + 1}`
    const record = {
      id,
      roleId,
      sort,
      name: inLanguage(language, chapter.name),
      objective: inLanguage(language, chapter.objective),
      openingSetting: inLanguage(language, chapter.opening),
      plot: inLanguage(language, chapter.truth),
      image: pictureAddress(site, 'scene-night-market'),
      chapterLocations: placesOf(language, chapter, id).map((place) => ({ ...place, discoveryPoint: pointsOf(place.clue) })),
      createTime: daysAgo(12),
      updateTime: daysAgo(3),
    }
    return { record, reviewedAt: 0 }
  })
}
function chaptersIn(viewer: Viewer, worldId: string): Written[] {
  const known = written.get(worldId) ?? begun(viewer, worldId)
  written.set(worldId, known)
  return known
}
function recordOf({ site }: Viewer, chapter: Written): Json {
  const map = drawnMaps.get(chapter.record.id as string)
  return { ...chapter.record, verifyState: stateOf(chapter), ...(map && { mapImage: pictureAddress(site, map) }) }
}
writtenChapters.of = (viewer, worldId) => chaptersIn(viewer, worldId).map((chapter) => recordOf(viewer, chapter))

rest('GET', '/v1/coc/chapter/page/query', { query: { ...paged, roleId: filledText } }, (viewer) => {
  const { roleId } = viewer.query
  needOwn(viewer, roleId)
  return pageOf(writtenChapters.of(viewer, roleId), viewer.query, (chapter) => chapter)
})
rest('GET', '/v1/coc/chapter/refuse/list/:id', {}, (viewer) => {
  const { id } = needOwn(viewer, viewer.params.id)
  return writtenChapters.of(viewer, id).filter(({ verifyState }) => verifyState === 'REFUSE')
})

rest('GET', '/v1/coc/chapter/:id', {}, (viewer) => {
  const { id } = viewer.params
  const found = chaptersOf(viewer, worldOf(id)).find((chapter) => chapter.id === id)
  if (!found) throw new Refusal(1004, unknownChapter)
  return found
})

const sent = {
  id: optional(filledText),
  name: filledText,
  objective: filledText,
  openingSetting: filledText,
  plot: filledText,
  roleId: filledText,
  sort: integer,
  image: optional(text),
  jobId: optional(text),
  tmpJobId: optional(filledText),
  seedImageId: optional(text),
  chapterLocations: listOf(object({ name: filledText, setting: filledText, discoveryPoint: jsonText, clue: optional(jsonText) })),
}
function pictureOf({ user, site }: Viewer, jobId: string): Json {
  const kept = keptPicture(user, jobId)
  return kept ? { image: pictureAddress(site, kept.picture) } : {}
}
const reviewTime = 20_000
/** The reply contains what was sent. */
function write(viewer: Viewer, body: Json, chapter: Written) {
  const { tmpJobId: _job, seedImageId: _seed, image, jobId, ...texts } = body
  Object.assign(chapter.record, texts, image && { image }, jobId && { jobId, ...pictureOf(viewer, jobId as string) }, { updateTime: now() })
  chapter.reviewedAt = Date.now() + reviewTime
  return recordOf(viewer, chapter)
}
rest('POST', '/v1/coc/chapter/save', { body: sent }, (viewer) => {
  const { roleId } = viewer.body
  needOwn(viewer, roleId)
  const chapter = { record: { id: `${roleId}-${Date.now()}`, image: '', createTime: now() }, reviewedAt: 0 }
  const record = write(viewer, viewer.body, chapter)
  chaptersIn(viewer, roleId).push(chapter)
  return record
})
rest('PUT', '/v1/coc/chapter', { body: { ...sent, id: filledText } }, (viewer) => {
  const { id, roleId } = viewer.body
  needOwn(viewer, roleId)
  const chapter = chaptersIn(viewer, roleId).find(({ record }) => record.id === id)
  if (!chapter) throw new Refusal(1004, unknownChapter)
  return write(viewer, viewer.body, chapter)
})
