// The app's sign: a pointed arch, the door into a story, with a star over a winding path.
import { arch, colour, fill, line, outline, type Paper, place, road, star, widthOf } from './kit.ts'

// All in a square of 64 units.
const door = arch(11, 3, 42, 58, 6)
const path = road([
  [32, 41, 1.2],
  [33.6, 44, 2.6],
  [31, 48.4, 5.6],
  [28.6, 53, 10],
  [32, 61, 24],
])
const broad = road([
  [32, 42, 3.4],
  [33, 45, 5.4],
  [30, 51, 10],
  [31, 61, 24],
])

/** The mark in one colour, its star and path cut out: for 24 units and below, and for tinting. */
export const markShape = (x: number, y: number, size: number, paint: string): string =>
  fill(markPath(x, y, size), paint, 'fill-rule="evenodd"')
export const markPath = (x: number, y: number, size: number): string => place(door + star(32, 24.5, 13, 0.2) + broad, size / 64, x, y)

/** The mark in light: a gold arch around a night sky. */
export function mark(p: Paper, x: number, y: number, size: number): string {
  const u = size / 64
  const at = (d: string): string => place(d, u, x, y)
  return [
    p.within(
      at(door),
      fill(
        at(door),
        p.linear([
          [0, '#120E30'],
          [0.45, colour.deep],
          [0.75, colour.accent],
          [1, '#9C87FF'],
        ]),
      ),
      p.glow(x + 32 * u, y + 25 * u, 24 * u, colour.mist, 0.8),
      fill(at('M0 50C10 44 20 42.5 32 41.4C44 42.5 54 44 64 50V64H0Z'), p.down('#4A38C4', '#1E1650')),
      fill(
        at(path),
        p.linear([
          [0, '#FFFFFF'],
          [0.3, colour.moon],
          [1, colour.amber],
        ]),
      ),
    ),
    fill(at(star(32, 25, 14, 0.13)), p.down('#FFFFFF', colour.moon, colour.gold)),
    line(at(door), p.gold(), 2.2 * u, 'stroke-linejoin="round"'),
  ].join('')
}

/** The mark on its own ground, for the places that cut their own corners. */
export function badge(p: Paper, size: number): string {
  const u = size / 64
  return badgeGround(p, size) + mark(p, 7 * u, 7 * u, 50 * u)
}
export const badgeGround = (p: Paper, size: number): string =>
  [
    `<rect width="${size}" height="${size}" fill="${p.linear([
      [0, '#2B2077'],
      [0.6, '#1A1445'],
      [1, '#0F0C26'],
    ])}"/>`,
    p.glow(size / 2, size * 0.46, size * 0.56, colour.accent, 0.8),
  ].join('')

/** The name in capitals; its last letter is the V turned over, with the star for a bar. */
export function wordmark(p: Paper, cx: number, y: number, size: number, paint = p.down(colour.moon, colour.gold, colour.amber)): string {
  const spacing = size * 0.16
  const v = widthOf('display', size, 'V')
  const start = widthOf('display', size, 'NUVR', spacing) + spacing * 0.6
  const x = cx - (start + v) / 2
  return fill(
    [
      outline('display', size, 'NUVR', x, y, spacing),
      place(outline('display', 1000, 'V', 0, 0), -size / 1000, x + start + v, y - size * 0.75),
      star(x + start + v * 0.49, y - size * 0.17, size * 0.12, 0.16),
    ].join(''),
    paint,
  )
}
