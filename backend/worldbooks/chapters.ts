import { conversationWith } from '../chat/store.ts'
import { filledText, oneOf, optional, paged } from '../frame/checks.ts'
import { refuse, wait } from '../frame/control.ts'
import { inLanguage, type Language } from '../frame/language.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { daysAgo, hash, type Json, perUser, Refusal, type User, type Viewer } from '../frame/users.ts'
import { spendPaper } from '../wallet/paper.ts'
import { pictureAddress, pictures } from '../world/pictures.ts'
import { toldList } from '../world/told.ts'
import { worldById } from '../world/worlds/index.ts'
import { pictureOf, plotOf } from '../world/worlds/plots/index.ts'
import type { Plot } from '../world/worlds/plots/types.ts'
import { writtenChapters } from './records.ts'

const objectives = toldList(
  'Find out who was here before you, and what they left.; Learn what this place wants, and from whom.; Get out with the truth, or at least with your hat.; Close what was opened. | 查清在你之前来过的是谁，又留下了什么。; 弄明白这个地方想要什么，向谁要。; 带着真相离开，至少带上你的帽子。; 把打开的东西关上。 | 先に来ていたのは誰か、何を残したのかを突きとめる。; この場所が何を、誰から欲しがっているのかを知る。; 真実を持って出る。せめて帽子だけでも。; 開いてしまったものを閉じる。',
)

/** A user's progress in a story with chapters. */
export interface Story {
  /** Place of the chapter they are in. */
  current: number
  begun: boolean
  /** The current chapter's objective is reached, which opens the next one. */
  completed: boolean
}
const stories = perUser(
  ({ returning }) =>
    new Map<string, Story>(
      returning
        ? [
            ['the-last-lighthouse', { current: 1, begun: true, completed: true }],
            ['ashford-academy-after-dark', { current: 1, begun: true, completed: false }],
          ]
        : [],
    ),
)
export function storyOf(user: User, worldId: string): Story {
  const known = stories(user).get(worldId)
  if (known) return known
  const story = { current: 0, begun: false, completed: false }
  stories(user).set(worldId, story)
  return story
}

function progressOf({ current, begun, completed }: Story, place: number) {
  if (place < current) return 'COMPLETED'
  if (place === current) return begun ? (completed ? 'COMPLETED' : 'IN_PROGRESS') : 'UNLOCKED'
  return completed && place === current + 1 ? 'UNLOCKED' : 'LOCKED'
}
const titlesOf = (language: Language, worldId: string) => {
  const chapters = worldById.get(worldId)?.chapters
  return chapters ? inLanguage(language, toldList(chapters)) : []
}
/** Chapters whose maps somebody has unlocked. */
export const mapsOf = perUser(() => new Set<string>())

/** Maps that were drawn for their author since the start, by chapter. */
export const drawnMaps = new Map<string, string>()
const drawingSheets = 4
rest('POST', '/v1/coc/chapter/map/by-id/:id', {}, async ({ user, site, params }) => {
  spendPaper(user, drawingSheets)
  await wait(5000)
  const id = params.id as string
  const maps = pictures.filter(({ kind }) => kind === 'map').map(({ name }) => name)
  const before = maps.indexOf(drawnMaps.get(id) ?? '')
  const map = maps[(before < 0 ? hash(id) : before + 1) % maps.length] as string
  drawnMaps.set(id, map)
  return pictureAddress(site, map)
})

/** Where things can be found; the points and clues of a place travel as JSON texts. */
export function placesOf(language: Language, { places, clues }: Plot, chapterId: string) {
  return places.map(({ name, setting }, place) => {
    const found = clues.flatMap((clue, index) => (clue.place === place ? { ...clue, linkIds: `${chapterId}-clue-${index + 1}` } : []))
    const scene = inLanguage(language, name)
    return {
      id: `${chapterId}-place-${place + 1}`,
      chapterId,
      name: scene,
      setting: inLanguage(language, setting),
      discoveryPoint: JSON.stringify(
        found.map(({ linkIds, lead }) => ({ linkIds, name: inLanguage(language, lead), description: inLanguage(language, setting) })),
      ),
      clue: JSON.stringify(
        found.map(({ linkIds, name, lead, content, isCore }) => ({
          linkIds,
          name: inLanguage(language, name),
          appearanceScene: scene,
          type: inLanguage(language, information),
          content: inLanguage(language, content),
          acquisitionMethod: inLanguage(language, lead),
          isCoreClue: isCore,
        })),
      ),
    }
  })
}
const information = { en: 'Information/Dialogue', zh: '信息/对话', ja: '情報/会話' }

/** The hidden message with which the running chapter began, or "0". */
const startOf = (user: User, worldId: string, { current }: Story) =>
  conversationWith(user, worldId)?.messages.findLast(({ prompt, chapter }) => prompt && chapter === current)?.id ?? '0'

function toldChapters({ language, site }: Viewer, worldId: string): Json[] {
  const own = worldById.get(worldId)?.map
  const goals = inLanguage(language, objectives)
  return titlesOf(language, worldId).map((name, sort) => {
    const id = `${worldId}-${sort + 1}`
    const map = drawnMaps.get(id) ?? own
    return {
      id,
      image: pictureAddress(site, pictureOf(worldId, sort)),
      chapterLocations: placesOf(language, plotOf(worldId, sort), id),
      ...(map && { mapImage: pictureAddress(site, map) }),
      roleId: worldId,
      name,
      sort,
      objective: goals[sort % goals.length],
      verifyState: 'CHECKED',
      createTime: daysAgo(30),
      updateTime: daysAgo(9),
      deleted: 'NO',
      version: 1,
    }
  })
}
/** All chapters of a story world, with the viewer's progress. */
export function chaptersOf(viewer: Viewer, worldId: string): Json[] {
  const { user } = viewer
  const story = storyOf(user, worldId)
  const chapters = worldById.has(worldId) ? toldChapters(viewer, worldId) : writtenChapters.of(viewer, worldId)
  return chapters.map((chapter, place) => ({
    ...chapter,
    startMsgId: place === story.current ? startOf(user, worldId, story) : '0',
    ...(chapter.mapImage ? { unlockMap: mapsOf(user).has(chapter.id as string) ? 'YES' : 'NO' } : {}),
    progress: progressOf(story, place),
  }))
}
export function currentAndNext(viewer: Viewer, worldId: string) {
  const chapters = chaptersOf(viewer, worldId)
  const { current, completed } = storyOf(viewer.user, worldId)
  return { currentChapter: chapters[current] ?? null, nextChapter: (completed && chapters[current + 1]) || null }
}

const around = { ...paged, roleId: filledText, userId: optional(filledText), up: optional(oneOf('true', 'false')) }
rest('GET', '/v1/coc/chapter/page', { query: around }, (viewer) => {
  const { roleId, up, pageNum, pageSize } = viewer.query
  const chapters = chaptersOf(viewer, roleId)
  const { current } = storyOf(viewer.user, roleId)
  if (up !== 'true') return pageOf(chapters.slice(current), { pageNum, pageSize }, (chapter) => chapter)
  // The nearest ones are on the first page, and on each page the story runs forwards.
  const page = pageOf(chapters.slice(0, current).reverse(), { pageNum, pageSize }, (chapter) => chapter)
  return { ...page, list: page.list.reverse() }
})
rest('GET', '/v1/coc/chapter/:id/current-and-next', { query: { roleId: filledText } }, (viewer) =>
  currentAndNext(viewer, viewer.query.roleId),
)

const locked = { en: 'This chapter is still locked', zh: '该章节尚未解锁', ja: 'この章はまだ開いていません' }
const left = { en: 'This chapter was left', zh: '该章节已离开', ja: 'この章はもう離れました' }
const step = { roleId: filledText, chapterId: filledText, progress: oneOf('IN_PROGRESS', 'COMPLETED') }
/** Players complete the chapter that they are in, and then move on to the next one. There is no way back. */
rest('PUT', '/v1/coc/chapter/progress', { body: step }, (viewer) => {
  const { roleId, chapterId, progress } = viewer.body
  const { user } = viewer
  const story = storyOf(user, roleId)
  const place = chaptersOf(viewer, roleId).findIndex(({ id }) => id === chapterId)
  const isCurrent = place === story.current
  const isNext = story.completed && place === story.current + 1
  const isPlayed = conversationWith(user, roleId)?.messages.some(({ role, chapter }) => role === 'assistant' && chapter === place)
  const isPossible = progress === 'COMPLETED' ? isCurrent && isPlayed : isCurrent || isNext
  if (!isPossible) {
    refuse(`${chapterId} cannot become ${progress} in ${roleId}, whose player is in chapter ${story.current + 1}`, user.token)
    throw new Refusal(1004, place >= 0 && place <= story.current ? left : locked)
  }
  if (progress === 'COMPLETED') story.completed = true
  else if (isNext) Object.assign(story, { current: place, begun: true, completed: false })
  return currentAndNext(viewer, roleId)
})
