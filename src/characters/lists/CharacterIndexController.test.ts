import { afterEach, expect, test, vi } from 'vitest'
import { register } from '../../kit/registry'
import { CharacterRecord } from '../../records/character'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { rereadAll, tellChanged } from '../../service/heldRecords'
import { CharacterIndexController } from './CharacterIndexController'

/** Requests that wait for their answer, by what they ask for. */
const waiting = new Map<string, (data: unknown) => void>()
const held = (question: string) => new Promise((reply) => waiting.set(question, reply))
const answer = async (question: string, data: unknown) => {
  await vi.waitFor(() => expect([...waiting.keys()]).toContain(question))
  waiting.get(question)?.(data)
  waiting.delete(question)
  await new Promise((done) => setTimeout(done))
}
fakeBackEnd({
  'GET /ai/role/page/category': ({ query }) =>
    held(`${query.get('categoryId') || 'all'} ${query.get('aiSex') ?? ''}${query.get('pageNum')}`),
  'GET /ai/role/recommend': () => held('recommend'),
  'GET /category/list': () => held('list'),
})
afterEach(() => waiting.clear())

const pageOf = (...ids: string[]) => ({ list: ids.map((id) => ({ id, aiName: id })), hasNextPage: true })
const shown = ({ currentList }: CharacterIndexController) => currentList?.items.map(({ aiName }) => aiName).join(' ')

async function openIndex() {
  const index = register(new CharacterIndexController('NORMAL'))
  await answer('all 1', pageOf('ann', 'ben'))
  return index
}

test('all characters are there before the categories; a category loads when it is first chosen, and follows the filter', async () => {
  const index = await openIndex()
  expect([shown(index), index.lists.length]).toEqual(['ann ben', 1])
  await answer('list', [])
  // The list also works without categories, and asks for them again when something else has loaded.
  await answer('recommend', pageOf('ann'))
  await answer('list', [
    { id: 'sea', name: 'Sea' },
    { id: 'sky', name: 'Sky' },
  ])
  expect(index.lists.map(({ category }) => category?.name)).toEqual([undefined, 'Sea', 'Sky'])
  index.tabs.select(1)
  await answer('sea 1', pageOf('cat'))
  index.setFilter('male')
  index.setFilter('female')
  // The answer for the men comes late.
  await answer('sea FEMALE1', pageOf('eve'))
  await answer('sea MALE1', pageOf('dan'))
  expect(shown(index)).toBe('eve')
  expect([...waiting.keys()].filter((question) => question.startsWith('sky'))).toEqual([])
  // Read again without a connection, there are none.
  rereadAll()
  await answer('list', [])
  expect([index.lists.length, shown(index)]).toEqual([3, 'eve'])
  index.close()
})

test('a character that was changed elsewhere is exchanged in its place', async () => {
  const index = await openIndex()
  tellChanged(CharacterRecord.of({ id: 'ann', aiName: 'Anna' }))
  await Promise.resolve()
  expect(shown(index)).toBe('Anna ben')
  index.close()
})
