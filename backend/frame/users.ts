import type { Content, Shape } from './checks.ts'

export type Json = Record<string, unknown>

/** One who is signed in. Features keep what belongs to a user in maps of their own, by `id`. */
export interface User {
  id: string
  token: string
  record: Json
}
const byToken = new Map<string, User>()

export const now = () => new Date().toISOString().slice(0, 19).replace('T', ' ')

export const newUserRecord = (id: string): Json => ({
  id,
  nickname: '',
  gender: '',
  avatar: '',
  intro: '',
  active: 'ACTIVE',
  blockState: 'NORMAL',
  createTime: now(),
  updateTime: now(),
  deleted: 'NO',
  version: 1,
  summary: { followeeCount: 0, followerCount: 0, likeCount: 0, roleCount: 0 },
  photoPaper: { permanentCount: 40, dailyCount: 3 },
})

export function signIn(account: string): { user: User; isNew: boolean } {
  const token = `token-${account}`
  const known = byToken.get(token)
  if (known) return { user: known, isNew: false }
  const id = `u${account}`
  const user = { id, token, record: newUserRecord(id) }
  byToken.set(token, user)
  return { user, isNew: true }
}
/** A token outlives a restart of the back end: its user is made anew, as one who has been here before. */
export function userOf(token: string | undefined): User | undefined {
  if (!token?.startsWith('token-')) return
  const known = byToken.get(token)
  if (known) return known
  const { user } = signIn(token.slice('token-'.length))
  Object.assign(user.record, { nickname: 'Wanderer', gender: 'FEMALE' })
  return user
}

/** Refused with an envelope of this code. */
export class Refusal extends Error {
  code: number
  constructor(code: number, message = '') {
    super(message)
    this.code = code
  }
}

export interface RestCall<Q extends Shape, B extends Shape> {
  user: User
  language: string
  params: Record<string, string>
  query: Content<Q>
  body: Content<B>
}
