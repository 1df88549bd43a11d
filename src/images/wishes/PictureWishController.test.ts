import { afterEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { PictureWishController } from './PictureWishController'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('what is handed back is a style that is offered, and words', async () => {
  const close = vi.spyOn(nav, 'closeRoute').mockImplementation(() => {})
  const asked: string[] = []
  vi.stubGlobal('fetch', async (url: string) => {
    asked.push(url.replace(/.*\?/, ''))
    return Response.json({ code: 8200, data: [{ id: '1' }, { id: '2' }] })
  })
  const wish = new PictureWishController('character', { gender: 'male', description: ' Silver hair ', paintStyleId: 'gone' })
  wish.start()
  await vi.waitFor(() => expect(wish.status).toBe('STATUS_CONTENT'))
  expect(asked).toEqual(['type=AI_ROLE&aiSex=MALE'])
  expect(wish.wish).toBeUndefined()
  wish.styleId = '2'
  wish.confirm()
  expect(close).toHaveBeenCalledExactlyOnceWith({ description: 'Silver hair', paintStyleId: '2' })
  wish.description = '   '
  expect(wish.wish).toBeUndefined()
})
