import { afterEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { UserCharacterCard } from '../../records/characterParts'
import { PlayerCard } from '../../records/playerCard'
import { connectError } from '../../service/api/result'
import * as api from '../api'
import * as creation from '../investigator/openCreation'
import * as playerCards from '../playerCards'
import { UserCharacterCardController } from './UserCharacterCardController'

vi.mock('../api')
vi.mock('../playerCards', () => ({
  fetchUserCharacterCard: vi.fn(async () => ({ data: undefined })),
  saveCharacterCard: async () => ({ data: UserCharacterCard.of({ id: 'new' }) }),
}))
vi.mock('./EditSaveSheet', () => ({ showEditSheet: (save: () => unknown) => save() }))
vi.mock('../../ui/feedback/toast', () => ({ showToast: () => {} }))

afterEach(() => void vi.restoreAllMocks())

test('nobody is led to make another investigator while theirs has not arrived', async () => {
  const card = PlayerCard.of({ id: 'edda' })
  const opened = vi.spyOn(nav, 'openRoute').mockResolvedValue(undefined)
  const made = vi.spyOn(creation, 'openCocPlayerCardCreation').mockResolvedValue(undefined)
  vi.mocked(api.fetchPlayerCardPage).mockResolvedValue({ error: connectError })
  const page = new UserCharacterCardController()
  page.start()
  await page.editOrCreateSheet()
  expect([opened.mock.calls, made.mock.calls]).toEqual([[], []])

  vi.mocked(api.fetchPlayerCardPage).mockResolvedValue({ data: { list: [card] } })
  await page.editOrCreateSheet()
  expect(opened).toHaveBeenCalledWith('/player-card-coc-creation', expect.objectContaining({ card }))
  expect(made).not.toHaveBeenCalled()
  page.close()
})

test('an adventurer that was just made stays, whatever an earlier request tells', async () => {
  const page = new UserCharacterCardController()
  vi.mocked(api.fetchPlayerCardPage).mockResolvedValue({ data: { list: [] } })
  page.start()
  await page.refresh()
  const late = Promise.withResolvers<{ data: undefined }>()
  vi.mocked(playerCards.fetchUserCharacterCard).mockReturnValueOnce(late.promise)
  const refreshed = page.refresh()
  page.tabs.select(1)
  await page.editOrCreateSheet()
  late.resolve({ data: undefined })
  await refreshed
  expect(page.adventurer?.id).toBe('new')
  page.close()
})
