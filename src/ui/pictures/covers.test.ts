import { expect, test } from 'vitest'
import { readStoredValue, writeStoredValue } from '../../phone/keyValueStore'
import { DreamImage } from '../../records/imageJobs'
import { clearUnlockedContent, rememberUnlockedAlbumId, rememberUnlockedImageId } from '../../service/unlockedContent'
import { isAlbumCovered } from './covers'

const album = (jobId?: string) => DreamImage.fromJson({ jobId, nsfw: 'YES' })

test('reveals are remembered by kind, never for a blank id, and end with the session', () => {
  writeStoredValue('unlocked_album_key', ['old'])
  expect(isAlbumCovered(album('old'))).toBe(false)
  expect(isAlbumCovered(album('new'))).toBe(true)
  rememberUnlockedAlbumId(album('new'))
  rememberUnlockedAlbumId(album(' '))
  rememberUnlockedImageId({ id: 'dream' })
  expect(isAlbumCovered(album('new'))).toBe(false)
  expect(isAlbumCovered(album(' '))).toBe(true)
  expect(isAlbumCovered(album('dream'))).toBe(true)
  expect(readStoredValue('unlocked_album_key')).toEqual(['old', 'new'])
  expect(readStoredValue('unlocked_dream_image_key')).toEqual(['dream'])

  // It has no job, and was read again since.
  const kept = () => DreamImage.fromJson({ id: 'a1', nsfw: 'YES' })
  rememberUnlockedAlbumId(kept())
  expect([isAlbumCovered(kept()), isAlbumCovered(DreamImage.fromJson({ id: 'a2', nsfw: 'YES' }))]).toEqual([false, true])

  clearUnlockedContent()
  expect(isAlbumCovered(album('old'))).toBe(true)
  expect(readStoredValue('unlocked_album_key')).toEqual([])
})
