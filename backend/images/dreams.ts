import { characterRecord, chatBackgrounds, publicCharacters } from '../characters/records.ts'
import { filledText, oneOf, optional, paged, text, visibilities, yesOrNo } from '../frame/checks.ts'
import { inLanguage } from '../frame/language.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { keepUpload } from '../frame/uploads.ts'
import { daysAgo, hash, type Json, perUser, Refusal, type User, userWithId, type Viewer } from '../frame/users.ts'
import { userRecord } from '../people/records.ts'
import { people } from '../world/people.ts'
import { isPlace, type Picture, pictureAddress, pictureNamed, pictures, picturesOf } from '../world/pictures.ts'
import { keptPicture, unsavedOf } from './albums.ts'

interface Dream {
  id: string
  picture: string
  roleId: string
  userId: string
  likes: number
  age: number
  nsfw: boolean
  visible: 'YES' | 'NO' | 'NULL'
  /** What its dreamer wrote. */
  told?: { title: string; sceneDescribe: string }
}
const scenes = pictures.filter(isPlace)

/** A few dreams of each character: further pictures of the character if there are any, and of places. */
function dreamsAbout(roleId: string): Dream[] {
  const start = hash(roleId)
  const places = Array.from({ length: 5 + (start % 11) }, (_, index) => scenes[(start + index * 7) % scenes.length] as Picture)
  const shown = [...picturesOf(roleId).slice(1), ...new Set(places)].filter(Boolean)
  return shown.map(({ name }, index) => {
    const seed = hash(roleId + name)
    const author = people[seed % (people.length - 1)]
    return {
      id: `d-${roleId}-${index + 1}`,
      picture: name,
      roleId,
      userId: author?.id ?? '',
      likes: seed % 900,
      age: (seed % 1200) / 30,
      nsfw: seed % 17 === 3,
      visible: 'YES',
    }
  })
}
const everyDream = publicCharacters.flatMap(({ id }) => dreamsAbout(id))

const dreamtOf = ['odile', 'hana', 'odile', 'leo-vance', 'wei-qinglan', 'mei-of-the-lanterns']
const ownDreams = perUser((user): Dream[] =>
  user.returning
    ? [...dreamtOf, ...dreamtOf, ...dreamtOf].map((roleId, index) => ({
        id: `d-${user.id}-${index + 1}`,
        picture: scenes[(index * 5 + 2) % scenes.length]?.name ?? '',
        roleId,
        userId: user.id,
        likes: index * 3,
        age: index * 2 + 1,
        nsfw: index === 3,
        visible: index % 3 === 1 ? 'NO' : 'YES',
      }))
    : [],
)
const likes = perUser(() => new Set<string>())

const addressOf = (site: string, { picture }: Dream) => pictureAddress(site, picture)

export function dreamRecord(viewer: Viewer, dream: Dream): Json {
  const { language, site, user } = viewer
  const title = pictureNamed(dream.picture)?.title
  const role = characterRecord(viewer, dream.roleId)
  const name = title ? inLanguage(language, title) : String(role?.aiName ?? '')
  const liked = likes(user).has(dream.id)
  return {
    id: dream.id,
    image: addressOf(site, dream),
    title: name,
    sceneDescribe: `${name} · ${role?.aiName ?? ''}`,
    ...dream.told,
    likCount: dream.likes + Number(liked),
    meLike: liked,
    roleId: dream.roleId,
    userId: dream.userId,
    creator: userRecord(viewer, dream.userId),
    chatBackground: chatBackgrounds(user).get(dream.roleId)?.dreamId === dream.id ? 'YES' : 'NO',
    nsfw: dream.nsfw ? 'YES' : 'NO',
    visible: dream.visible,
    createTime: daysAgo(dream.age),
    updateTime: daysAgo(dream.age),
    deleted: 'NO',
    version: 1,
  }
}

const gone = { en: 'This dream has faded', zh: '这个梦已经散了', ja: 'この夢はもう消えています' }
const notYours = { en: 'Only its dreamer may do that', zh: '只有作者可以这样做', ja: '作者だけができます' }
const allFor = (user: User) => [...ownDreams(user), ...everyDream]
function needDream(user: User, id: string | undefined): Dream {
  const dream = allFor(user).find((dream) => dream.id === id)
  if (!dream) throw new Refusal(1004, gone)
  return dream
}
function needOwn(user: User, id: string | undefined): Dream {
  const dream = needDream(user, id)
  if (dream.userId !== user.id) throw new Refusal(1001, notYours)
  return dream
}

const wanted = {
  ...paged,
  searchType: oneOf('LATEST', 'POPULAR', 'ME', 'OTHER'),
  roleId: optional(filledText),
  userId: optional(filledText),
  visible: optional(visibilities),
}
rest('GET', '/v1/dream/page', { query: wanted }, (viewer) => {
  const { searchType, roleId, userId, visible } = viewer.query
  const owner = searchType === 'ME' ? viewer.user.id : userId
  const other = owner && owner !== viewer.user.id ? userWithId(owner) : undefined
  const found = [...(other ? ownDreams(other) : []), ...allFor(viewer.user)].filter(
    (dream) =>
      (!owner || dream.userId === owner) &&
      (!roleId || dream.roleId === roleId) &&
      (!visible || dream.visible === visible) &&
      (dream.visible === 'YES' || dream.userId === viewer.user.id),
  )
  found.sort((a, b) => (searchType === 'POPULAR' ? b.likes - a.likes : a.age - b.age))
  return pageOf(found, viewer.query, (dream) => dreamRecord(viewer, dream))
})
/** Likes, or takes the like back. */
rest('GET', '/v1/dream/like/:id', { changes: true }, ({ user, params }) => {
  const { id } = needDream(user, params.id)
  if (!likes(user).delete(id)) likes(user).add(id)
})
rest('PUT', '/v1/dream', { body: { id: filledText, visible: visibilities } }, (viewer) => {
  const dream = needOwn(viewer.user, viewer.body.id)
  dream.visible = viewer.body.visible
  return dreamRecord(viewer, dream)
})
const added = {
  roleId: filledText,
  title: filledText,
  visible: yesOrNo,
  nsfw: yesOrNo,
  tmpJobId: optional(filledText),
  jobId: optional(filledText),
  sceneDescribe: optional(text),
}
rest('POST', '/v1/dream/add', { body: added, multipart: true }, ({ user, site, body, files: [file] }) => {
  const { roleId, title, visible, nsfw, tmpJobId, jobId, sceneDescribe } = body
  const kept = keptPicture(user, jobId ?? tmpJobId) ?? unsavedOf(user).find((picture) => picture.jobId === tmpJobId)
  const picture = kept?.picture ?? (file ? keepUpload(site, file.name, file.content) : undefined)
  if (!picture) throw new Refusal(1004, gone)
  const id = `d-${user.id}-${Date.now()}`
  const told = { title, sceneDescribe: sceneDescribe ?? title }
  ownDreams(user).unshift({ id, picture, roleId, userId: user.id, likes: 0, age: 0, nsfw: nsfw === 'YES', visible, told })
})
rest('POST', '/v1/dream/background', { body: { roleId: filledText, dreamId: filledText } }, ({ user, site, body }) => {
  const dream = needDream(user, body.dreamId)
  chatBackgrounds(user).set(body.roleId, { dreamId: dream.id, image: addressOf(site, dream) })
})
rest('DELETE', '/v1/dream/background/:roleId/:id', {}, ({ user, params }) => void chatBackgrounds(user).delete(params.roleId as string))

rest('DELETE', '/v1/dream/:id', {}, ({ user, params }) => {
  const own = ownDreams(user)
  own.splice(own.indexOf(needOwn(user, params.id)), 1)
})
