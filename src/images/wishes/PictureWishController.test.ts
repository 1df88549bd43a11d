import { afterEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { PictureWishController } from './PictureWishController'

const backEnd = fakeBackEnd({ 'GET /paint/style/list': [{ id: '1' }, { id: '2' }] })
afterEach(() => vi.restoreAllMocks())

test('what is handed back is a style that is offered, and words', async () => {
  const close = vi.spyOn(nav, 'closeRoute').mockImplementation(() => {})
  const wish = new PictureWishController('character', { gender: 'male', description: ' Silver hair ', paintStyleId: 'gone' })
  wish.start()
  await vi.waitFor(() => expect(wish.status).toBe('STATUS_CONTENT'))
  expect(backEnd.asked).toEqual(['GET /paint/style/list?type=AI_ROLE&aiSex=MALE'])
  expect(wish.wish).toBeUndefined()
  wish.styleId = '2'
  wish.confirm()
  expect(close).toHaveBeenCalledExactlyOnceWith({ description: 'Silver hair', paintStyleId: '2' })
  wish.description = '   '
  expect(wish.wish).toBeUndefined()
})
