import { readStoredValue, writeStoredValue } from '../phone/keyValueStore'
import { readSecure, removeSecure, writeSecure } from '../phone/secureStore'

// The session's token lies in the phone's secure store; the plain one, which backups copy, only tells that it does. The
// secure one may fail or be slow, and nobody is to be signed out by that: what it does not take stays in the plain one.

const key = '_token_key'
const isInSecureStore = true
const longestWrite = 1000
const longestRead = 10_000

/** Stands for a token that the secure store has yet to tell, so that the first screen need not wait, in the whole run. */
const unread = '(in the secure store)'

let token: string | undefined
let found: Promise<string | undefined>
const pause = (ms: number) => new Promise<undefined>((resolve) => setTimeout(resolve, ms))

export const readToken = () => token

export function saveToken(value: string | undefined) {
  token = value
  if (value !== undefined) return void secure(value)
  writeStoredValue(key, undefined)
  removeSecure(key).catch(() => {})
}
async function secure(value: string) {
  const isTaken = writeSecure(key, value, { staysHere: true })
    .then(() => readSecure(key))
    .then((kept) => kept === value)
    .catch(() => false)
  const note = (taken: boolean | undefined) => {
    if (token === value) writeStoredValue(key, taken ? isInSecureStore : value)
    return taken
  }
  if (note(await Promise.race([isTaken, pause(longestWrite)])) === undefined) note(await isTaken)
}

/** Once, when the plain store is open. */
export function openToken() {
  const stored = readStoredValue(key)
  token = undefined
  // Of an earlier version, or not taken by the secure store.
  if (typeof stored === 'string') saveToken(stored)
  if (stored !== isInSecureStore) return
  token = unread
  found = Promise.race([find(), pause(longestRead)]).then((secret) => {
    if (!secret && token === unread) token = undefined
    return secret
  })
}
/** A phone that has just been unlocked may not find it at once. */
async function find() {
  for (let tries = 0; tries < 5; tries++) {
    const secret = await readSecure(key)
    if (secret) return secret
    await pause(500)
  }
}
/** What the back end is sent for the token. None when the secure store has lost it. */
export const secretOf = (value: string) => (value === unread ? found : value)
