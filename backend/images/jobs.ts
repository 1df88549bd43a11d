import { characterRecord } from '../characters/records.ts'
import { filledText, optional, text } from '../frame/checks.ts'
import { live, type Moment, send } from '../frame/live.ts'
import { hash, type Json, Refusal, type User, type Viewer } from '../frame/users.ts'
import { followsMe, iFollow } from '../people/relations.ts'
import { spendPaper } from '../wallet/paper.ts'
import { isPlace, type Picture, pictureAddress, pictures, picturesOf } from '../world/pictures.ts'
import { needRoom, unsavedOf } from './albums.ts'
import { sheetsFor } from './styles.ts'

type PictureRequest = Record<string, string | null | undefined>
let lastJob = Date.now()

/** The picture that comes closest to the request, and another one each time. */
function draw(request: PictureRequest, people: boolean, job: number): Picture | undefined {
  const own = request.roleId ? picturesOf(request.roleId).slice(1) : []
  if (own.length) return own[job % own.length]
  const words = new Set(
    `${request.imageDescription ?? ''} ${request.prompt ?? ''} ${request.texts ?? ''} ${request.sceneDescribe ?? ''}`
      .toLowerCase()
      .match(/[a-z]{3,}/g),
  )
  const fitting = pictures.filter((picture) => {
    const { kind, gender, of } = picture
    if (people) return kind === 'character' && !of && (!request.aiSex || gender?.toUpperCase() === request.aiSex)
    return request.roleId ? isPlace(picture) : kind === 'scene'
  })
  const hits = ({ tags = [], name }: Picture) => [...tags, ...name.split('-')].filter((word) => words.has(word)).length
  const most = Math.max(0, ...fitting.map(hits))
  const best = fitting.filter((picture) => hits(picture) === most)
  return best[(hash([...words].join()) + job) % best.length]
}

const refusedScope = {
  en: 'Its author keeps this character’s dreams private',
  zh: '作者未开放该角色的梦境绘制',
  ja: '作者はこのキャラクターの夢を公開していません',
}
const blocked = { en: 'The author has blocked you', zh: '作者已将你拉黑', ja: '作者にブロックされています' }

function mayDreamOf(user: User, { accessScope, userId }: Json): boolean {
  const author = String(userId)
  if (accessScope === 'EVERYONE' || author === user.id) return true
  return accessScope !== 'SELF_ONLY' && iFollow(user, author) && (accessScope === 'FOLLOWERS' || followsMe(user, author))
}

/** Accepts a request and sends the picture later. Data that a test has set for the reply becomes a part of the result. */
async function paint(event: string, viewer: Viewer, request: PictureRequest, moment: Moment) {
  const { user, site } = viewer
  const role = request.roleId ? characterRecord(viewer, request.roleId) : null
  if ((role?.creator as Json | null)?.blockState === 'BLOCKED') throw new Refusal(1041, blocked)
  if (role && !mayDreamOf(user, role)) throw new Refusal(1040, refusedScope)
  if (event === 'album_make') needRoom(user)
  // A character is always drawn in its own style.
  const paintStyleId = request.paintStyleId ?? String(role?.paintStyleId ?? '1')
  spendPaper(user, sheetsFor(paintStyleId) + (request.seedImage ? 1 : 0))

  const job = ++lastJob
  const jobId = `job-${job}`
  const prompt = request.prompt || request.imageDescription || request.sceneDescribe || request.texts || ''
  const negativePrompt = request.negativePrompt ?? ''
  await moment.pass(300)
  send(user, event, event === 'album_make' || event === 'ai_call' ? { jobId, prompt, negativePrompt } : jobId)
  await moment.pass(3200 + (job % 5) * 500)
  const picture = draw(request, event === 'ai_call' || (event === 'album_make' && !!request.aiSex), job)
  const planned = moment.data as Json | undefined
  const drawn = {
    prompt,
    negativePrompt,
    seed: hash(jobId),
    paintStyleId,
    imageDescription: request.imageDescription ?? '',
    seedImageId: request.seedImage ? `seed-${hash(request.seedImage)}` : null,
  }
  const roleId = request.roleId ?? ''
  const isNsfw = planned?.nsfw === 'YES'
  unsavedOf(user).unshift({ id: jobId, picture: picture?.name ?? '', jobId, roleId, nsfw: isNsfw, verifyState: 'CHECKED', drawn })
  send(user, `${event}_callback`, { ...drawn, jobId, roleId, nsfw: 'NO', imageUrl: pictureAddress(site, picture?.name ?? ''), ...planned })
}

const words = { prompt: optional(text), negativePrompt: optional(text) }
const style = { paintStyleId: filledText, imageDescription: optional(text), seedImage: optional(text), strength: optional(text), ...words }
const forms = {
  dream_make: { roleId: filledText, sdValues: text, texts: text, sceneDescribe: text, ...words },
  album_make: { ...style, aiSex: optional(text) },
  ai_call: { ...style, aiSex: optional(text) },
  world_book_make: { ...style, worldBookId: optional(text) },
  world_book_coc_make: { ...style, worldBookId: optional(text) },
}
for (const [event, form] of Object.entries(forms))
  live(event, form, (viewer, request, moment) => paint(event, viewer, request as PictureRequest, moment))
