import { readStoredValue, writeStoredValue } from '../phone/keyValueStore'
import { readSecure, removeSecure, writeSecure } from '../phone/secureStore'

// The session's token is kept in the phone's secure store. The plain store, which backups copy, only says that there is one.
// The secure store can fail or be slow, and this must not sign anybody out; so a token that it does not accept is kept in
// the plain store.

const key = '_token_key'
const isInSecureStore = true
const longestWrite = 1000
const longestRead = 10_000

/**
 * Stands for the token until the secure store has been read, so that the first screen does not have to wait for it. It is
 * never replaced by the real one during a run.
 */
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

/** Called once, when the plain store has been read. */
export function openToken() {
  const stored = readStoredValue(key)
  token = undefined
  // Saved by an earlier version of the app, or refused by the secure store last time: this tries again.
  if (typeof stored === 'string') saveToken(stored)
  if (stored !== isInSecureStore) return
  token = unread
  found = Promise.race([find(), pause(longestRead)]).then((secret) => {
    if (!secret && token === unread) token = undefined
    return secret
  })
}
/** Tries several times: a phone that was just unlocked may not have its secure store ready. */
async function find() {
  for (let tries = 0; tries < 5; tries++) {
    const secret = await readSecure(key)
    if (secret) return secret
    await pause(500)
  }
}
/** The real token to send to the back end, or nothing if the secure store has lost it. */
export const secretOf = (value: string) => (value === unread ? found : value)
