import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { DreamImage } from '../../records/imageJobs'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { forgetTexts } from '../../service/unsentTexts'
import { signInAs } from '../../session/signInAs'
import { UnsentTexts } from '../../session/UnsentTexts'
import * as dialogs from '../../ui/overlays/confirmDialog'
import type { WorldBookCreateArgs } from '../../worldbooks/openers'
import { openWorldBookCreate, startWorldBookFromAlbum } from './worldBookCreation'
import { latestWrittenWorldBook } from './writtenWorldBooks'

const backEnd = fakeBackEnd({ 'DELETE /world': null, 'GET /world/w2': { id: 'w2', draft: 'YES', image: '/cover.png?sign=1' } })
let opened: [route: string, args: WorldBookCreateArgs & { worldBook?: object }] | undefined
beforeEach(() => {
  signInAs('mira')
  opened = undefined
  vi.spyOn(nav, 'openRoute').mockImplementation(async (route, ...[args]) => {
    opened = [route, args as never]
    return undefined
  })
})
afterEach(() => {
  vi.restoreAllMocks()
  forgetTexts('mira')
})
const time = '2026-05-01 10:00:00'
const hour = 3_600_000
/** Writes a draft on this phone, an hour after the back end's newest draft or an hour before it. */
const write = (later: boolean) => {
  const place = `new world COC ${Date.parse(`${time.replace(' ', 'T')}Z`) + (later ? hour : -hour)}`
  new UnsentTexts(place).keepTyped('{"name":"Tide"}')
  new UnsentTexts(`${place}/tag`).keepTyped('{"text":"fog"}')
}
const whatIsLeft = () => [!!latestWrittenWorldBook(), !backEnd.asked.some((request) => request.startsWith('DELETE'))]

type Draft = 'phone' | 'back end'
test.each<[there: Draft[], asksAbout?: Draft]>([
  [[]],
  [['phone'], 'phone'],
  [['back end'], 'back end'],
  [['back end', 'phone'], 'phone'],
  [['phone', 'back end'], 'back end'],
])('with %j, oldest first, the way to a new world asks about the draft: %s', async (there, asked) => {
  if (there.includes('phone')) write(there.at(-1) === 'phone')
  const drafts = [
    { id: 'w2', mode: 'DND', updateTime: time },
    { id: 'w1', mode: 'DND', updateTime: '2026-04-01 10:00:00' },
  ]
  backEnd.answers['GET /world/draft'] = { list: there.includes('back end') ? drafts : [] }
  const ask = vi.spyOn(dialogs, 'showConfirmDialog')
  const chooseMode = vi.spyOn(nav, 'openSheet')

  ask.mockResolvedValue('confirm')
  chooseMode.mockResolvedValue(undefined)
  await openWorldBookCreate()
  expect([ask.mock.calls.length, opened?.[0], opened?.[1].worldBook]).toEqual(
    {
      none: [0, undefined, undefined],
      phone: [1, '/coc-world-book-create', undefined],
      'back end': [1, '/world-book-edit', expect.objectContaining({ id: 'w2' })],
    }[asked ?? 'none'],
  )
  // The old draft is only deleted once the new one is stored, and only the one that the question was about.
  ask.mockResolvedValue('cancel')
  await openWorldBookCreate()
  chooseMode.mockResolvedValue('DND')
  await openWorldBookCreate()
  const isThere = [there.includes('phone'), true]
  expect([opened?.[0], whatIsLeft()]).toEqual(['/world-book-create', isThere])
  backEnd.answers['GET /world/w2'] = { id: 'w2', draft: 'YES', image: '/cover.png?sign=2', introduction: '' }
  await opened?.[1].dropFormer?.()
  expect(whatIsLeft()).toEqual([isThere[0] && asked !== 'phone', asked !== 'back end'])
})
test.each([
  ['published', { draft: 'NO' }],
  ['gone on with', { storyChapters: [{ id: 'c1', content: 'An evening’s work' }] }],
])('a draft that another device has %s is not deleted for a new world', async (_how, change) => {
  backEnd.answers['GET /world/draft'] = { list: [{ id: 'w2', updateTime: time }] }
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('cancel')
  vi.spyOn(nav, 'openSheet').mockResolvedValue('DND')
  await openWorldBookCreate()
  await vi.waitFor(() => expect(backEnd.asked).toContain('GET /world/w2'))
  backEnd.answers['GET /world/w2'] = { id: 'w2', draft: 'YES', ...change }
  await opened?.[1].dropFormer?.()
  expect(whatIsLeft()[1]).toBe(true)
})

test.each([
  ['confirm', '/coc-world-book-create', true],
  ['cancel', '/world-book-create', false],
] as const)('a picture of the album, answered with %s', async (answer, route, isKept) => {
  write(true)
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue(answer)
  vi.spyOn(nav, 'openSheet').mockResolvedValue('DND')
  const album = new DreamImage()
  await startWorldBookFromAlbum(album)
  expect([opened?.[0], opened?.[1].album, whatIsLeft()[0]]).toEqual([route, album, true])
  opened?.[1].dropFormer?.()
  expect(whatIsLeft()[0]).toBe(isKept)
})
