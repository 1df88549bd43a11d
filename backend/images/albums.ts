import { filledText, oneOf, paged } from '../frame/checks.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { perUser } from '../frame/users.ts'
import { pictureAddress, pictures } from '../world/pictures.ts'

interface AlbumPicture {
  id: string
  picture: string
  jobId: string
  roleId: string
  nsfw: boolean
  verifyState: 'CHECKED' | 'UNCHECKED' | 'FORBIDDEN'
}
const drawn = pictures.filter(({ kind, of }) => kind === 'scene' || (kind === 'character' && of))

/** Newest first. */
export const albumOf = perUser((user): AlbumPicture[] =>
  user.returning
    ? drawn.slice(0, 14).map(({ name, of }, index) => ({
        id: `a-${user.id}-${index + 1}`,
        picture: name,
        jobId: `job-${user.id}-${index + 1}`,
        roleId: of ?? '0',
        nsfw: index === 4,
        verifyState: index === 2 ? 'FORBIDDEN' : index === 6 ? 'UNCHECKED' : 'CHECKED',
      }))
    : [],
)
rest('GET', '/v1/album/page', { query: { ...paged, dream: oneOf('true', 'false') } }, ({ user, site, query }) =>
  pageOf(albumOf(user), query, ({ picture, nsfw, ...rest }) => ({
    ...rest,
    imageUrl: pictureAddress(site, picture),
    nsfw: nsfw ? 'YES' : 'NO',
    seed: picture.length * 7919,
    prompt: picture.replaceAll('-', ' '),
    negativePrompt: '',
    paintStyleId: '1',
    imageDescription: picture.replaceAll('-', ' '),
    seedImageId: null,
  })),
)
rest('DELETE', '/v1/album/batch', { query: { ids: filledText } }, ({ user, query }) => {
  const ids = new Set(query.ids.split(','))
  const album = albumOf(user)
  album.splice(0, album.length, ...album.filter(({ id }) => !ids.has(id)))
})
