import { filledText, integer, oneOf, optional, paged, text, yesOrNo } from '../frame/checks.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { hash, type Json, perUser, Refusal, type User } from '../frame/users.ts'
import { pictureAddress, pictures } from '../world/pictures.ts'

export interface AlbumPicture {
  id: string
  /** An address, or the name of a picture of the world. */
  picture: string
  jobId: string
  roleId: string
  nsfw: boolean
  verifyState: 'CHECKED' | 'UNCHECKED' | 'FORBIDDEN'
  /** The prompts and the style it was drawn from. */
  drawn: Json
}
const seeds = pictures.filter(({ kind, of }) => kind === 'scene' || (kind === 'character' && of))

/** Newest first. */
export const albumOf = perUser((user): AlbumPicture[] =>
  user.returning
    ? seeds.slice(0, 14).map(({ name, of }, index) => ({
        id: `a-${user.id}-${index + 1}`,
        picture: name,
        // One of them has no job id, as pictures from older versions do.
        jobId: index === 8 ? '' : `job-${user.id}-${index + 1}`,
        roleId: of ?? '0',
        nsfw: index === 4 || index === 8,
        verifyState: index === 2 ? 'FORBIDDEN' : index === 6 ? 'UNCHECKED' : 'CHECKED',
        drawn: { prompt: name.replaceAll('-', ' '), negativePrompt: '', paintStyleId: '1', seed: hash(name) },
      }))
    : [],
)
/** Finished pictures that have not been saved, newest first. */
export const unsavedOf = perUser((): AlbumPicture[] => [])

const record = (site: string, { drawn, picture, nsfw, ...rest }: AlbumPicture): Json => ({
  seedImageId: null,
  imageDescription: drawn.prompt ?? '',
  ...drawn,
  ...rest,
  imageUrl: pictureAddress(site, picture),
  nsfw: nsfw ? 'YES' : 'NO',
  jobId: rest.jobId || null,
})
const isOfCharacter = ({ roleId }: AlbumPicture) => roleId !== '' && roleId !== '0'

rest('GET', '/v1/album/page', { query: { ...paged, dream: oneOf('true', 'false') } }, ({ user, site, query }) => {
  const album = query.dream === 'true' ? albumOf(user).filter(isOfCharacter) : albumOf(user)
  return pageOf(album, query, (picture) => record(site, picture))
})
rest('GET', '/v1/tmp/album/page', { query: paged }, ({ user, site, query }) =>
  pageOf(unsavedOf(user), query, (picture) => record(site, picture)),
)

const full = { en: 'Your album is full', zh: '相册已满', ja: 'アルバムがいっぱいです' }
export function needRoom(user: User) {
  if (albumOf(user).length >= Number(user.record.albumLimit)) throw new Refusal(1034, full)
}
const forbidden = { en: 'This picture cannot be used', zh: '该图片不可使用', ja: 'この画像は使えません' }
/** The picture of the album that is to be used for something else. */
export function keptPicture(user: User, jobId: string | null | undefined): AlbumPicture | undefined {
  const kept = albumOf(user).find((picture) => picture.jobId === jobId)
  if (kept?.verifyState === 'FORBIDDEN') throw new Refusal(1044, forbidden)
  return kept
}

const saved = {
  imageUrl: filledText,
  jobId: optional(text),
  tmpJobId: optional(text),
  prompt: optional(text),
  negativePrompt: optional(text),
  nsfw: optional(yesOrNo),
  paintStyleId: optional(text),
  seed: optional(integer),
  imageDescription: optional(text),
  userId: optional(text),
  seedImageId: optional(text),
  roleId: optional(text),
}
rest('POST', '/v1/album/save', { body: saved }, ({ user, site, body }) => {
  needRoom(user)
  const { imageUrl, jobId, tmpJobId, nsfw, roleId, userId: _userId, ...drawn } = body
  const job = jobId ?? tmpJobId ?? ''
  const picture: AlbumPicture = {
    id: `a-${user.id}-${Date.now()}`,
    picture: imageUrl,
    jobId: job,
    roleId: roleId ?? '0',
    nsfw: nsfw === 'YES',
    verifyState: 'CHECKED',
    drawn,
  }
  albumOf(user).unshift(picture)
  const unsaved = unsavedOf(user)
  unsaved.splice(0, unsaved.length, ...unsaved.filter((other) => other.jobId !== job && other.jobId !== tmpJobId))
  return record(site, picture)
})
rest('DELETE', '/v1/album/batch', { query: { ids: filledText } }, ({ user, query }) => {
  const ids = new Set(query.ids.split(','))
  const album = albumOf(user)
  album.splice(0, album.length, ...album.filter(({ id }) => !ids.has(id)))
})
