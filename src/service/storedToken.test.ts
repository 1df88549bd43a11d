import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { initStorage } from '../phone/keyValueStore'
import { openToken, readToken, saveToken, secretOf } from './storedToken'

const phone = vi.hoisted(() => ({ plain: '{}', safe: new Map<string, string>(), answer: async () => {} }))
vi.mock('../phone/storage', () => ({
  readStorage: async () => ({ store: phone.plain }),
  writeStorage: async (_item: string, value: string) => {
    phone.plain = value
  },
}))
vi.mock('../phone/secureStore', () => ({
  readSecure: (key: string) =>
    phone.answer().then(
      () => phone.safe.get(key),
      () => undefined,
    ),
  writeSecure: async (key: string, value: string) => {
    await phone.answer()
    phone.safe.set(key, value)
  },
  removeSecure: async (key: string) => phone.safe.delete(key),
}))
const answers = {
  'answers at once': async () => {},
  fails: () => Promise.reject(new Error('No key')),
  'is slow': () => new Promise<void>((done) => setTimeout(done, 3000)),
  'never answers': () => new Promise<void>(() => {}),
}
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)
/** Yields what the back end is sent. */
async function start() {
  await initStorage()
  openToken()
  const secret = secretOf(readToken() ?? '')
  await pass(7000)
  return secret
}

beforeEach(() => {
  vi.useFakeTimers()
  Object.assign(phone, { plain: '{}', safe: new Map(), answer: answers['answers at once'] })
})
afterEach(() => vi.useRealTimers())

test.each([
  ['answers at once', false],
  ['is slow', false],
  ['fails', true],
  ['never answers', true],
] as const)('users of earlier versions stay signed in while the secure store %s', async (how, staysPlain) => {
  Object.assign(phone, { plain: '{"_token_key":"t1","noticed_version_key":"1"}', answer: answers[how] })
  for (let run = 0; run < 2; run++) {
    expect(await start()).toBe('t1')
    expect([phone.plain.includes('t1'), phone.safe.has('_token_key')]).toEqual([staysPlain, !staysPlain])
  }
})

test('a token that the secure store finds only later is known then, and a log-out leaves it nowhere', async () => {
  await start()
  saveToken('t2')
  await pass(0)
  expect(phone.plain).toBe('{"_token_key":true}')
  phone.answer = vi.fn(answers['answers at once']).mockRejectedValueOnce(new Error('Locked'))
  expect(await start()).toBe('t2')
  saveToken(undefined)
  await pass(0)
  expect([readToken(), phone.plain, phone.safe.size]).toEqual([undefined, '{}', 0])
})

test('a token that the secure store has lost counts as none, until it is found again', async () => {
  phone.plain = '{"_token_key":true}'
  expect([await start(), readToken()]).toEqual([undefined, undefined])
  phone.safe.set('_token_key', 't3')
  expect(await start()).toBe('t3')
})
