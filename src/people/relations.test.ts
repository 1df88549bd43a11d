import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CharacterRecord } from '../records/character'
import { UserRecord } from '../records/user'
import { fakeBackEnd, noConnection } from '../service/fakeBackEnd'
import { setUserBlocked } from './blocking/blocks'
import { removeFavorites, toggleFavorite } from './favorites'
import { setUserFollowed } from './follows'

vi.mock('../ui/feedback/toast', () => ({ showToast: vi.fn() }))

let isOn: boolean
const set = (value: boolean) => {
  isOn = value
  return {}
}
const backEnd = fakeBackEnd({ POST: () => set(true), DELETE: () => set(false) })
beforeEach(() => {
  vi.useFakeTimers()
  isOn = false
})
afterEach(() => void vi.useRealTimers())

const user = UserRecord.of({ id: 'u1' })
const character = CharacterRecord.of({ id: 'c1' })
test.each<[string, (isOn: boolean) => Promise<unknown>]>([
  ['followed', (isOn) => setUserFollowed(user, isOn)],
  ['blocked', (isOn) => setUserBlocked(user, isOn)],
  ['a favourite', () => toggleFavorite(character)],
  ['among the favourites', (isOn) => (isOn ? toggleFavorite(character) : removeFavorites(['c1', 'c2'], 'AI_ROLE'))],
])('what is no longer %s stays so, though the back end carries out a lost request later', async (_case, change) => {
  const { POST = {} } = backEnd.answers
  backEnd.answers.POST = () => {
    backEnd.answers.POST = POST
    setTimeout(set, 8000, true)
    return noConnection()
  }
  await change(true)
  expect(isOn).toBe(true)
  void change(false)
  await vi.advanceTimersByTimeAsync(20_000)
  expect(isOn).toBe(false)
})
