import { createHash } from 'node:crypto'
import type { Content, Shape } from './checks.ts'
import { type Language, languageOf, type Words } from './language.ts'

export type Json = Record<string, unknown>

/** One who is signed in. Features keep what belongs to a user with `perUser`. */
export interface User {
  id: string
  token: string
  account: string
  /** The user has an earlier account here, with chats, creations and friends. */
  returning: boolean
  /** The language of the user's last request. */
  language: Language
  record: Json
}
const byToken = new Map<string, User>()
const byId = new Map<string, User>()

/** The user who sends a request, with the language and address for the reply. */
export interface Viewer {
  user: User
  language: Language
  /** The address at which the back end was reached. Addresses of pictures begin with it. */
  site: string
}
export function viewerOf(user: User, name: unknown, site: string): Viewer {
  const language = languageOf(name)
  if (user) user.language = language
  return { user, language, site }
}

const written = (date: Date) => date.toISOString().slice(0, 19).replace('T', ' ')
export const now = () => written(new Date())
export const daysAgo = (days: number) => written(new Date(Date.now() - days * 86_400_000))
export const secondsAfter = (time: string, seconds: number) => written(new Date(Date.parse(`${time.replace(' ', 'T')}Z`) + seconds * 1000))

/**
 * Short account names are kept, to be used in tests by hand. Those from sign-in services are replaced by a hash, so that
 * they never appear again.
 */
const keyOf = (account: string) =>
  /^[\w-]{1,40}$/.test(account) ? account : createHash('sha256').update(account).digest('hex').slice(0, 24)
const tokenOf = (account: string) => `token-${keyOf(account)}`

function addUser(account: string, returning: boolean): User {
  const token = tokenOf(account)
  const id = `u${keyOf(account)}`
  const record = {
    id,
    shortId: String(10_000_000 + (hash(account) % 89_999_999)),
    nickname: returning ? 'Wanderer' : '',
    gender: returning ? 'FEMALE' : '',
    avatar: '',
    intro: '',
    preferredGender: 'ALL',
    preferredCategory: [],
    aiRolePreferred: [],
    chatModel: 'GEMINI_20_FLASH',
    createTime: returning ? daysAgo(143) : now(),
    updateTime: now(),
    deleted: 'NO',
    version: 1,
    heat: returning ? 1280 : 0,
    balance: returning ? 640 : 0,
    photoPaper: { permanentCount: 40, limitedCount: 0 },
    albumLimit: 30,
    dailyPhotoQuota: 3,
  }
  const user: User = { id, token, account, returning, record, language: 'ENGLISH' }
  byToken.set(token, user)
  byId.set(id, user)
  return user
}
export const knownUser = (account: string) => byToken.get(tokenOf(account))
export const signUp = (account: string) => addUser(account, false)
export const userWithId = (id: string) => byId.get(id)
export const everyUser = () => byId.values()

/** A token is still valid after a restart of the back end: its user is created again, as one with an earlier account. */
export function userOf(token: string | undefined): User | undefined {
  if (!token || !/^token-[\w-]{1,40}$/.test(token)) return
  const known = byToken.get(token)
  return known ?? addUser(token.slice('token-'.length), true)
}

interface Store {
  read(user: User): unknown
  write(user: User, content: unknown): void
}
/** Everything that users can change. */
export const stores: Store[] = [{ read: ({ record }) => record, write: (user, record) => Object.assign(user, { record }) }]

/** Something that each user has of their own, made when first asked for. */
export function perUser<T>(make: (user: User) => T): (user: User) => T {
  const kept = new Map<string, T>()
  stores.push({ read: ({ id }) => kept.get(id), write: ({ id }, content) => kept.set(id, content as T) })
  return (user) => {
    let own = kept.get(user.id)
    if (own === undefined) kept.set(user.id, (own = make(user)))
    return own
  }
}

let visits = 0
/** Others go on using what everybody can see, so its counts and times are others on each read. */
export const popularity = (heat: number) => ({ heat: heat + ++visits, updateTime: now() })

/** The same number for the same text, on every run. */
export function hash(text: string) {
  let sum = 2166136261
  for (const letter of text) sum = Math.imul(sum ^ (letter.codePointAt(0) as number), 16777619)
  return (sum ^ (sum >>> 13)) >>> 0
}

/** Thrown to refuse a request with this code. */
export class Refusal extends Error {
  code: number
  words?: Words
  constructor(code: number, words?: Words) {
    super(words?.en)
    this.code = code
    this.words = words
  }
}

export interface Upload {
  field: string
  name: string
  content: Buffer
}
export interface RestCall<Q extends Shape, B extends Shape> extends Viewer {
  params: Record<string, string>
  query: Content<Q>
  body: Content<B>
  files: Upload[]
}
