import { expect, test } from 'vitest'
import { largestScale, settledView, zoomAround } from './zoom'

const page = { width: 400, height: 800 }
const square = { width: 1000, height: 1000 }

test('the spot under the fingers stays where it is', () => {
  const spot = { x: 100, y: -50 }
  const zoomed = zoomAround({ scale: 1, x: 20, y: 10 }, 3, spot)
  const onPicture = ({ scale, x, y }: typeof zoomed) => [(spot.x - x) / scale, (spot.y - y) / scale]
  expect(onPicture(zoomed)).toEqual([80, -60])
})

test.each([
  ['too small: whole again', { scale: 0.6, x: 30, y: 40 }, { scale: 1, x: 0, y: 0 }],
  ['too large: twice what covers the page', { scale: 9, x: 0, y: 0 }, { scale: 4, x: 0, y: 0 }],
  ['pulled off the page: its edge comes back', { scale: 2, x: 900, y: 0 }, { scale: 2, x: 200, y: 0 }],
  ['free room above and below: centred there', { scale: 1.5, x: -20, y: 70 }, { scale: 1.5, x: -20, y: 0 }],
])('a picture let go %s', (_, view, settled) => {
  expect(largestScale(square, page)).toBe(4)
  expect(settledView(view, square, page)).toEqual(settled)
})
