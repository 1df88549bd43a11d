import { expect, test, vi } from 'vitest'
import { beforeChange, readCopies, readLate } from './lateReads.ts'
import { perUser, userOf } from './users.ts'

test('a user reads what was stored the given time ago, and others the newest', () => {
  vi.useFakeTimers()
  const lines = perUser(() => new Map([['chat', ['Hello']]]))
  const [mira, ken] = [userOf('token-late-mira'), userOf('token-late-ken')]
  if (!mira || !ken) throw new Error('Not signed in')
  readLate(mira.token, 350)
  const say = (text: string) => {
    for (const user of [mira, ken]) {
      beforeChange(user)
      lines(user).get('chat')?.push(text)
    }
  }
  const read = (user = mira) => readCopies(user, () => lines(user).get('chat')?.join(' '))

  expect(read()).toBe('Hello')
  say('there')
  vi.advanceTimersByTime(200)
  say('again')
  expect([read(), read(ken)]).toEqual(['Hello', 'Hello there again'])
  vi.advanceTimersByTime(200)
  expect(read()).toBe('Hello there')
  vi.advanceTimersByTime(200)
  expect(read()).toBe('Hello there again')
  vi.useRealTimers()
})
