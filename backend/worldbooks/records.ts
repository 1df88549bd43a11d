import { type Creation, characterRecord, favourites, labelRecord, writeCreation } from '../characters/records.ts'
import { inLanguage, type Language } from '../frame/language.ts'
import { daysAgo, everyUser, hash, type Json, perUser, popularity, type Viewer } from '../frame/users.ts'
import { userRecord } from '../people/records.ts'
import { pictureAddress, pictureNamed } from '../world/pictures.ts'
import { told, toldList } from '../world/told.ts'
import { worldById, worlds } from '../world/worlds/index.ts'
import { narratorById } from '../world/worlds/narrators.ts'
import type { World } from '../world/worlds/types.ts'

export const ownWorlds = perUser((user) => {
  const kept: Creation[] = !user.returning
    ? []
    : drafts.map((draft, index) => ({
        id: `w-${user.id}-${index + 1}`,
        owner: user.id,
        write: (viewer) => draftRecord(viewer, draft, `w-${user.id}-${index + 1}`),
        changes: {},
      }))
  return new Map(kept.map((world) => [world.id, world]))
})

export function findOwnWorld(id: string): Creation | undefined {
  for (const user of everyUser()) {
    const found = ownWorlds(user).get(id)
    if (found) return found
  }
}
/** Pictures that users have put behind their stories. */
export const backgroundsOf = perUser(() => new Map<string, { id: string; image: string }>())

export const isWorld = (id: string) => worldById.has(id) || !!findOwnWorld(id)

/** The name and the whole introduction: the cover's first sentence, and how it goes on. */
export function aboutWorld(language: Language, world: World) {
  const { title, premise } = pictureNamed(world.id) ?? {}
  const between = language === 'ENGLISH' ? ' ' : ''
  return {
    name: title ? inLanguage(language, title) : '',
    introduction: `${premise ? inLanguage(language, premise) : ''}${between}${inLanguage(language, world).more}`,
  }
}

export function narratorRecord({ language, site }: Viewer, id: string): Json {
  const narrator = narratorById.get(id)
  if (!narrator) return {}
  return {
    id,
    avatar: pictureAddress(site, narrator.picture),
    name: inLanguage(language, narrator.name),
    introduce: inLanguage(language, narrator.about),
    label: inLanguage(language, narrator.manner),
    dmDefault: 'YES',
    deleted: 'NO',
    version: 1,
  }
}

function seedRecord(viewer: Viewer, world: World): Json {
  const { language, site } = viewer
  const day = hash(world.id) % 70
  const time = { createTime: daysAgo(day + 2), updateTime: daysAgo(day / 2), deleted: 'NO', version: 2 }
  const chapters = world.chapters ? inLanguage(language, toldList(world.chapters)) : []
  return {
    id: world.id,
    ...aboutWorld(language, world),
    ...time,
    userId: world.creator,
    image: pictureAddress(site, world.id),
    mode: world.mode,
    labels: world.labels.map((id) => labelRecord(language, id)),
    dm: narratorRecord(viewer, world.narrator),
    aiRole: world.cast.map((id) => characterRecord(viewer, id)).filter(Boolean),
    openingSetting: inLanguage(language, world).opening,
    storyChapters: chapters.map((title, index) => ({
      ...time,
      id: `${world.id}-${index + 1}`,
      storyId: world.id,
      chapterSerial: index + 1,
      title,
    })),
    cocChapterCount: world.mode === 'COC' ? chapters.length : 0,
    cocRefuseChapterIds: [],
    verifyState: world.verifyState ?? 'CHECKED',
    chapterVerifyState: world.mode === 'COC' ? 'CHECKED' : null,
    visible: world.private ? 'NO' : 'YES',
    nsfw: world.nsfw ? 'YES' : 'NO',
    draft: 'NO',
    summarizable: 'YES',
    copyright: 'ORIGINAL',
    ...popularity(world.heat),
    conversationCount: Math.round(world.heat / 9),
    turnCount: world.heat * 3,
    groupId: 0,
  }
}

/** The worlds of each user: a published one, a draft, and one that was refused. */
const drafts = [
  {
    name: told('The Bakery on the Moon | 月球面包房 | 月のパン屋'),
    image: 'scene-lake-of-stars',
    mode: 'DND',
    draft: 'NO',
    verifyState: 'CHECKED',
  },
  {
    name: told('What the Tide Keeps | 潮水留下的 | 潮がしまうもの'),
    image: 'scene-harbour-lights',
    mode: 'COC',
    draft: 'YES',
    verifyState: 'UNCHECKED',
  },
  {
    name: told('A Quiet Revolution | 安静的革命 | 静かな革命'),
    image: 'scene-night-market',
    mode: 'COC',
    draft: 'NO',
    verifyState: 'REFUSE',
  },
]
const begun = told(
  'It starts with a smell of bread where there is no air. | 没有空气的地方，飘来一股面包香。故事从这里开始。 | 空気のないはずの場所に、パンの匂い。そこから始まる。',
)
const firstChapter = (language: Language, storyId: string): Json => ({
  id: `${storyId}-1`,
  storyId,
  chapterSerial: 1,
  title: inLanguage(language, firstLoaf.title),
  content: inLanguage(language, firstLoaf.content),
  createTime: daysAgo(12),
  updateTime: daysAgo(3),
  deleted: 'NO',
  version: 1,
})
const firstLoaf = {
  title: told('The First Loaf | 第一条面包 | 最初のパン'),
  content: told(
    'The oven was warm before anybody had lit it. On the counter lies a loaf with your name scored into the crust, and flour on the floor shows footprints that end in the middle of the room.\n\nWhat is true: the moon is hungry, and has good manners. | 炉子在有人点火之前就热了。柜台上放着一条面包，外皮上划着你的名字；地上的面粉里有一串脚印，在屋子中央断了。\n\n真相：月亮饿了，而且很有礼貌。 | 誰も火を入れていないのに、窯は温かい。カウンターには、皮にあなたの名前が刻まれたパン。床の粉には足跡があり、部屋の真ん中で途切れている。\n\n真相：月は腹ぺこで、礼儀正しい。',
  ),
}
const draftRecord = ({ language, site }: Viewer, draft: (typeof drafts)[number], id: string): Json => ({
  id,
  userId: id.replace(/^w-|-\d+$/g, ''),
  name: inLanguage(language, draft.name),
  introduction: inLanguage(language, begun),
  image: pictureAddress(site, draft.image),
  mode: draft.mode,
  draft: draft.draft,
  verifyState: draft.verifyState,
  labels: [labelRecord(language, 'cosy')],
  visible: 'YES',
  nsfw: 'NO',
  heat: 12,
  conversationCount: 2,
  turnCount: 19,
  cocChapterCount: 0,
  cocRefuseChapterIds: [],
  copyright: draft.draft === 'YES' ? 'UNKNOWN' : 'ORIGINAL',
  dmId: draft.draft === 'YES' ? null : draft.mode === 'COC' ? 'n-wick' : 'n-bracket',
  storyChapters: draft.mode === 'DND' ? [firstChapter(language, id)] : [],
  aiRole: [],
  createTime: daysAgo(12),
  updateTime: daysAgo(3),
  deleted: 'NO',
  version: 1,
})

/** The people who were chosen for a world are described in the reader's language. */
function withPeople(viewer: Viewer, { dmId, aiRoleIds, ...record }: Json): Json {
  if (dmId) record.dm = narratorRecord(viewer, dmId as string)
  if (aiRoleIds) record.aiRole = (aiRoleIds as string[]).map((id) => characterRecord(viewer, id)).filter(Boolean)
  return record
}

/** The chapters of users' own investigations. Set by the module in which they are written. */
export const writtenChapters = { of: (_viewer: Viewer, _worldId: string): Json[] => [] }
function chapterFacts(viewer: Viewer, worldId: string): Json {
  const chapters = writtenChapters.of(viewer, worldId)
  const inState = (state: string) => chapters.filter(({ verifyState }) => verifyState === state)
  const chapterVerifyState = ['REFUSE', 'UNCHECKED', 'CHECKED'].find((state) => inState(state).length) ?? null
  return { cocChapterCount: chapters.length, chapterVerifyState, cocRefuseChapterIds: inState('REFUSE').map(({ id }) => id) }
}

export function worldRecord(viewer: Viewer, id: string): Json | null {
  const seed = worldById.get(id)
  const own = seed ? undefined : findOwnWorld(id)
  if (!seed && !own) return null
  const record = seed ? seedRecord(viewer, seed) : withPeople(viewer, writeCreation(viewer, own as Creation))
  const creator = userRecord(viewer, record.userId as string)
  return {
    ...record,
    ...(own && record.mode === 'COC' && chapterFacts(viewer, id)),
    creator,
    background: backgroundsOf(viewer.user).get(id) ?? null,
    isCollect: favourites(viewer.user).has(id) ? 'YES' : 'NO',
  }
}

export const publicWorlds = worlds.filter(
  ({ private: hidden, verifyState = 'CHECKED', nsfw }) => !hidden && !nsfw && verifyState === 'CHECKED',
)

export function worldItem(viewer: Viewer, id: string): Json | null {
  const record = worldRecord(viewer, id)
  if (!record) return null
  const { name, image, mode, heat, introduction, isCollect, labels, creator } = record
  return { roleId: id, aiName: name, image, type: mode, heat, introduction, isCollect, categoryLabels: labels, creator }
}
