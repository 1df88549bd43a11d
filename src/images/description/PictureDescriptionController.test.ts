import { afterEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { PictureDescriptionController } from './PictureDescriptionController'

const backEnd = fakeBackEnd({ 'GET /paint/style/list': [{ id: '1' }, { id: '2' }] })
afterEach(() => vi.restoreAllMocks())

test('what is handed back is a style that is offered, and words', async () => {
  const close = vi.spyOn(nav, 'closeRoute').mockImplementation(() => {})
  const picture = new PictureDescriptionController('character', { gender: 'male', description: ' Silver hair ', paintStyleId: 'gone' })
  picture.start()
  await vi.waitFor(() => expect(picture.status).toBe('STATUS_CONTENT'))
  expect(backEnd.asked).toEqual(['GET /paint/style/list?type=AI_ROLE&aiSex=MALE'])
  expect(picture.result).toBeUndefined()
  picture.styleId = '2'
  picture.confirm()
  expect(close).toHaveBeenCalledExactlyOnceWith({ description: 'Silver hair', paintStyleId: '2' })
  picture.description = '   '
  expect(picture.result).toBeUndefined()
})
