import { afterEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { PlayerCard } from '../../records/playerCard'
import { connectError } from '../../service/api/result'
import * as api from '../api'
import * as creation from '../investigator/openCreation'
import { UserCharacterCardController } from './UserCharacterCardController'

vi.mock('../api')
vi.mock('../playerCards', () => ({ fetchUserCharacterCard: async () => ({ data: undefined }) }))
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
