import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { CharacterRecord } from '../../records/character'
import { WorldBookRecord } from '../../records/worldBook'
import * as dialogs from '../../ui/overlays/confirmDialog'
import { AppealController } from './appeal/AppealController'
import { creationActions } from './creationActions'
import { guardForbiddenContent } from './forbiddenContent'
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

test.each([
  ['only a disabled creation is stopped', 'CHECKED', 'confirm', false, 0],
  ['a disabled creation is removed once the user agrees', 'FORBIDDEN', 'confirm', true, 1],
  ['a disabled creation stays when the notice ends otherwise', 'FORBIDDEN', undefined, true, 0],
] as const)('%s', async (_case, verifyState, answer, isStopped, removals) => {
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue(answer)
  const remove = vi.fn()
  expect(await guardForbiddenContent(CharacterRecord.of({ verifyState }), remove)).toBe(isStopped)
  expect(remove).toHaveBeenCalledTimes(removals)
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

test.each([
  [{ verifyState: 'CHECKED', groupId: 0 }, ['SHARE', 'EDIT', 'ADD_TO_GROUP', 'PERMISSION_SETTING', 'DELETE']],
  [{ verifyState: 'REFUSE', groupId: 7 }, ['SHARE', 'EDIT', 'REMOVE_FROM_GROUP', 'DELETE', 'APPEAL']],
] as const)('the author of %o may %j', (creation, actions) => expect(creationActions(creation)).toEqual(actions))
