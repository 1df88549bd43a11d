import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { AttributeValue, PlayerCard } from '../../records/playerCard'
import { WorldBookRecord } from '../../records/worldBook'
import { connectError } from '../../service/api/result'
import * as api from '../api'
import { PlayerCardSelectionController } from './PlayerCardSelectionController'

vi.mock('../api')

const worldBook = WorldBookRecord.of({ id: 'lighthouse', mode: 'COC' })
const cardOf = (id: string, strength: number, name = id) =>
  Object.assign(new PlayerCard(), { id, name, attributes: [AttributeValue.of({ attribute: 'strength', value: strength })] })
const lent = (...cards: PlayerCard[]) => vi.mocked(api.fetchSystemPlayerCards).mockResolvedValue({ data: cards })
const owned = (...cards: PlayerCard[]) => vi.mocked(api.fetchPlayerCardPage).mockResolvedValue({ data: { list: cards } })

let page: PlayerCardSelectionController
beforeEach(async () => {
  vi.spyOn(nav, 'replaceAllRoutes').mockResolvedValue(undefined)
  vi.mocked(api.savePlayerCard).mockResolvedValue({ data: undefined })
  owned()
  lent(cardOf('nurse', 45), cardOf('postman', 60))
  page = new PlayerCardSelectionController(worldBook)
  page.start()
  await vi.waitFor(() => expect(page.items).toHaveLength(2))
})
afterEach(() => {
  page.close()
  vi.restoreAllMocks()
  vi.clearAllMocks()
})

test('two quick taps make one card the user’s own and start one story with it, though the list is a moment behind', async () => {
  const [nurse] = page.items as [PlayerCard]
  const own = cardOf('own', 45)
  owned(own)
  const former = { data: { list: [] } }
  vi.mocked(api.fetchPlayerCardPage).mockResolvedValueOnce(former).mockResolvedValueOnce(former)
  page.selectPlayerCard(nurse)
  await Promise.all([page.enterWithSelectedCard(), page.enterWithSelectedCard()])
  expect(vi.mocked(api.savePlayerCard).mock.calls).toEqual([[nurse, { asNew: true }]])
  expect(vi.mocked(nav.replaceAllRoutes).mock.calls).toEqual([
    ['/world-book-coc-chat', { worldBook, isForNewbieGuide: true, playerCard: own }],
  ])
})

test('the chosen identity stays chosen in another language', async () => {
  page.selectPlayerCard(page.items[1] as PlayerCard)
  lent(cardOf('nurse', 45, '护士'), cardOf('postman', 60, '邮差'))
  await page.refreshFirstPage()
  expect(page.selectedCard?.name).toBe('邮差')
})

test('a card that arrived although the connection was cut stays as it is, whoever is chosen then', async () => {
  const [nurse, postman] = page.items as [PlayerCard, PlayerCard]
  vi.mocked(api.savePlayerCard).mockResolvedValueOnce({ error: connectError })
  page.selectPlayerCard(nurse)
  await page.enterWithSelectedCard()
  expect(nav.replaceAllRoutes).not.toHaveBeenCalled()
  owned(cardOf('other', 60), cardOf('own', 45))
  page.selectPlayerCard(postman)
  await page.enterWithSelectedCard()
  const saved = vi.mocked(api.savePlayerCard).mock.calls.map(([{ id, name }, options]) => [id, name, options?.asNew])
  expect(saved).toEqual([
    ['nurse', 'nurse', true],
    ['postman', 'postman', true],
  ])
  expect(nav.replaceAllRoutes).toHaveBeenCalledTimes(1)
})
