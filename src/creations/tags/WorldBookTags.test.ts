import { afterEach, expect, test, vi } from 'vitest'
import { writeStoredValue } from '../../phone/keyValueStore'
import { CategoryLabel } from '../../records/character'
import { fakeBackEnd, noConnection } from '../../service/fakeBackEnd'
import * as toasts from '../../ui/feedback/toast'
import { mostTags, WorldBookTags } from './WorldBookTags'

const label = (name: string, type?: string) => CategoryLabel.of({ name, type, categoryId: type && name })
const era = label('Today', 'ERA')
const others = Array.from({ length: mostTags }, (_, place) => label(`o${place}`, 'OTHER'))
const names = ({ chosen }: WorldBookTags) => chosen.map(({ name }) => name).join(' ')

test.each([
  ['another era takes the place of the first', [era, label('Riddles', 'OTHER')], label('Lanterns', 'ERA'), 'Riddles Lanterns'],
  ['a chosen one is taken away', [era, label('Riddles', 'OTHER')], label('Today', 'ERA'), 'Riddles'],
  ['one that was chosen in another language is taken away', [era.copy({ name: '现代' })], era, ''],
  ['an own tag is another one than the label of its name', [label('Riddles')], label('Riddles', 'OTHER'), 'Riddles Riddles'],
])('%s', (_case, chosen, tapped, expected) => {
  const tags = new WorldBookTags(chosen)
  tags.toggle(tapped)
  expect(names(tags)).toBe(expected)
})

test('a full choice takes nothing more, but exchanges its era', () => {
  const tags = new WorldBookTags([era, ...others.slice(1)])
  const before = names(tags)
  tags.toggle(label('More', 'OTHER'))
  tags.toggle(label('Horror', 'MAIN_TYPE'))
  tags.addOwn('Mine')
  expect(names(tags)).toBe(before)
  tags.toggle(label('Lanterns', 'ERA'))
  expect(names(tags)).toBe(before.replace('Today ', '').concat(' Lanterns'))
})
test('an own tag is added once', () => {
  const tags = new WorldBookTags([label('Riddles', 'OTHER')])
  for (const name of ['Riddles', 'Mine', 'Mine']) tags.addOwn(name)
  expect(names(tags)).toBe('Riddles Riddles Mine')
})

const backEnd = fakeBackEnd({ GET: noConnection })
afterEach(() => {
  vi.restoreAllMocks()
  writeStoredValue('world_book_tags_key', undefined)
})
test('labels are there again without a connection', async () => {
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
  const turn = { current: true }
  writeStoredValue('world_book_tags_key', [{ name: 7 }])
  const stranded = new WorldBookTags()
  await stranded.load(turn)
  expect(stranded.isStranded).toBe(true)

  backEnd.answers.GET = [{ id: 'e', name: 'Today', type: 'ERA', language: 'ENGLISH' }]
  await new WorldBookTags().load(turn)
  backEnd.answers.GET = noConnection
  const tags = new WorldBookTags()
  const loading = tags.load(turn)
  expect(tags.labelsOf('EPOCH')).toHaveLength(1)
  await loading
  expect([tags.labelsOf('EPOCH').length, tags.isStranded]).toEqual([1, false])
  expect(toasts.showToast).toHaveBeenCalledTimes(2)
})
