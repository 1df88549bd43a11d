import { afterEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { WorldBookRecord } from '../../records/worldBook'
import { fakeBackEnd, noConnection, refusal } from '../../service/fakeBackEnd'
import { AppealController } from './appeal/AppealController'
import { submitReport } from './reports'

const backEnd = fakeBackEnd({ GET: { verifyState: 'REFUSE' }, POST: null })
afterEach(() => vi.restoreAllMocks())

test('a report names the creation when it has an id', async () => {
  await submitReport('OTHER_CONTENT', 'c1', 'AI_ROLE')
  await submitReport('OTHER_CONTENT', undefined, 'WORLD_BOOK')
  expect(backEnd.sent).toEqual([
    { reportType: 'OTHER_CONTENT', roleId: 'c1', roleType: 'AI_ROLE' },
    { reportType: 'OTHER_CONTENT', roleType: 'WORLD_BOOK' },
  ])
})

test('an appeal keeps its text until the back end has taken it', async () => {
  const close = vi.spyOn(nav, 'closeRoute').mockReturnValue()
  const appeal = new AppealController(WorldBookRecord.of({ id: 'w1' }))
  appeal.text = ' '
  await appeal.submit()
  expect(backEnd.asked).toEqual([])
  appeal.text = ' It is a fairy tale. '
  backEnd.answers.POST = refusal(1001)
  await appeal.submit()
  expect([appeal.text, close.mock.calls.length]).toEqual([' It is a fairy tale. ', 0])
  backEnd.answers.POST = null
  await appeal.submit()
  const body = { content: ' It is a fairy tale. ', roleId: 'w1', source: 'WORLD_BOOK', language: 'ENGLISH' }
  expect([backEnd.asked.at(-1), backEnd.sent.at(-1), close.mock.calls.length]).toEqual(['POST /appeal', body, 1])
})

test('an appeal that has arrived is not sent again, though the reply was lost', async () => {
  const close = vi.spyOn(nav, 'closeRoute').mockReturnValue()
  const appeal = new AppealController(WorldBookRecord.of({ id: 'w2' }))
  backEnd.answers.POST = () => {
    backEnd.answers.GET = { id: 'w2', verifyState: 'APPEAL' }
    return noConnection()
  }
  appeal.text = 'It is a tale'
  await appeal.submit()
  expect([backEnd.sent.length, close.mock.calls.length]).toEqual([1, 1])
})
