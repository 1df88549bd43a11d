import { expect, test } from 'vitest'
import { placeDetail } from './placeDetail'

const room = { width: 393, height: 800, safeTop: 40, safeBottom: 20 }
const place = (top: number) => placeDetail({ left: 0, top, width: 100, height: 16 }, room, (length) => length)

test('an item’s detail opens where there is room for it', () => {
  expect(place(100)).toEqual({ top: 124, maxHeight: 400 })
  expect(place(500)).toEqual({ top: 524, maxHeight: 244 })
  expect(place(700)).toEqual({ bottom: 108, maxHeight: 164 })
})
