import { afterEach, beforeEach, vi } from 'vitest'
import { type JsonMap, parseJson } from '../kit/json'
import { success } from './api/result'
import { forgetRecent } from './heldRecords'
import { forgetTexts } from './unsentTexts'

interface Request {
  query: URLSearchParams
  body: unknown
}
/**
 * What a request is answered with: the reply's data, a promise of it, or a function that makes it from the request. A
 * Response is returned as it is.
 */
type Answer = object | string | null | ((request: Request) => unknown)

export const refusal = (code: number, msg?: string) => Response.json({ code, msg })
export const noConnection = () => Promise.reject(new TypeError('Failed to fetch'))

/**
 * Stands in for the back end in all tests of a file. Each test begins with these answers, and may change them.
 * An answer serves every request that begins like its key, as in "GET" or "GET /user/"; the longest key counts.
 */
export function fakeBackEnd(answers: Record<string, Answer> = {}) {
  const backEnd = { answers, asked: [] as string[], sent: [] as JsonMap[] }
  const answerTo = (request: string) => {
    // Sorted, the longest of the keys that fit comes last.
    const key = Object.keys(backEnd.answers)
      .sort()
      .findLast((start) => request.startsWith(start))
    return key === undefined ? refusal(1001, `No answer to ${request}`) : backEnd.answers[key]
  }
  beforeEach(() => {
    forgetTexts(undefined)
    forgetRecent()
    Object.assign(backEnd, { answers: { ...answers }, asked: [], sent: [] })
    vi.stubGlobal('fetch', async (address: string, { method, body: text }: RequestInit) => {
      const { pathname, search, searchParams: query } = new URL(address, 'http://host')
      const request = `${method} ${pathname.replace('/v1', '')}${search}`
      backEnd.asked.push(request)
      const body = typeof text === 'string' ? parseJson(text) : undefined
      if (body) backEnd.sent.push(body as JsonMap)
      const answer = answerTo(request)
      const data = await (typeof answer === 'function' ? answer({ query, body }) : answer)
      return data instanceof Response ? data.clone() : Response.json({ code: success, data })
    })
  })
  afterEach(() => vi.unstubAllGlobals())
  return backEnd
}
