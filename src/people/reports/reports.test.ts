import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { WorldBookRecord } from '../../records/worldBook'
import { AppealController } from './appeal/AppealController'
import { submitReport } from './reports'

let sent: { path: string; body: unknown }[]
let code: number
beforeEach(() => {
  sent = []
  code = 8200
  vi.stubGlobal('fetch', async (url: string, { body }: RequestInit) => {
    sent.push({ path: url.replace(/.*\/v1/, ''), body: JSON.parse(String(body)) })
    return new Response(JSON.stringify({ code, data: null }), { headers: { 'Content-Type': 'application/json' } })
  })
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('a report names the creation when it has an id', async () => {
  await submitReport('OTHER_CONTENT', 'c1', 'AI_ROLE')
  await submitReport('OTHER_CONTENT', undefined, 'WORLD_BOOK')
  expect(sent.map(({ body }) => body)).toEqual([
    { reportType: 'OTHER_CONTENT', roleId: 'c1', roleType: 'AI_ROLE' },
    { reportType: 'OTHER_CONTENT', roleType: 'WORLD_BOOK' },
  ])
})

test('an appeal keeps its text until the back end has taken it', async () => {
  const close = vi.spyOn(nav, 'closeRoute').mockReturnValue()
  const appeal = new AppealController(WorldBookRecord.of({ id: 'w1' }))
  appeal.text = ' '
  await appeal.submit()
  expect(sent).toEqual([])
  appeal.text = ' It is a fairy tale. '
  code = 1001
  await appeal.submit()
  expect([appeal.text, close.mock.calls.length]).toEqual([' It is a fairy tale. ', 0])
  code = 8200
  await appeal.submit()
  const body = { content: ' It is a fairy tale. ', roleId: 'w1', source: 'WORLD_BOOK', language: 'ENGLISH' }
  expect([sent.at(-1), close.mock.calls.length]).toEqual([{ path: '/appeal', body }, 1])
})
