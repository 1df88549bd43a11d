import { expect, test } from 'vitest'
import { panelTop, placeByMessage, placeTip, placeUnderButton } from './placing'

const room = { width: 393, height: 852, safeTop: 40, safeBottom: 20 }
const menu = { width: 180, height: 132 }

test.each([
  ['above a message with room over it', { left: 16, top: 240, width: 200, height: 60 }, { left: 16, top: 104 }],
  ['below a message near the top', { left: 16, top: 170, width: 200, height: 60 }, { left: 16, top: 234 }],
  ['at the right edge of a message on the right', { left: 317, top: 400, width: 60, height: 40 }, { left: 197, top: 264 }],
  ['on the screen when the message fills it', { left: 16, top: -100, width: 300, height: 1200 }, { left: 16, top: 692 }],
])('a message menu opens %s', (_place, message, spot) => {
  expect(placeByMessage(message, menu, room)).toEqual(spot)
})

test('a filter menu never leaves the screen', () => {
  const button = { left: 350, top: 800, width: 30, height: 20 }
  expect(placeUnderButton(button, menu, room)).toEqual({ left: 200, top: 692 })
})

test.each([
  ['over its icon', { left: 100, top: 300 }, { left: 16, top: 230, above: true, arrowLeft: 90 }],
  ['under an icon below the top bar', { left: 100, top: 166 }, { left: 16, top: 188, above: false, arrowLeft: 90 }],
  ['within the margin, its arrow still at the icon', { left: 377, top: 300 }, { left: 137, top: 230, above: true, arrowLeft: 246 }],
])('a tip stands %s', (_place, icon, spot) => {
  expect(placeTip({ ...icon, width: 12, height: 12 }, { width: 240, height: 60 }, room)).toEqual(spot)
})

test.each([
  ['down', 100, 124],
  ['down', 800, 696],
  ['up', 300, 196],
  ['up', 80, 104],
] as const)('a panel that prefers %s of a mark at %i starts at %i', (side, top, expected) => {
  expect(panelTop({ left: 0, top, width: 20, height: 20 }, 100, 4, side, room)).toBe(expected)
})
