// What the play screens are made of: old paper, brass, medals.
import { readFileSync } from 'node:fs'
import { box, colour, disc, fill, glyph, line, notched, type Paper, star } from './kit.ts'

export const ink = '#3A2110'
export const brown = '#653A0B'

/** An uneven edge, as torn by hand: a closed path around a box. */
export function torn(seed: number, x: number, y: number, w: number, h: number, depth = 4, step = 14): string {
  let state = seed
  const next = () => {
    state = (state * 16807) % 2147483647
    return (state / 2147483647 - 0.5) * 2 * depth
  }
  const points: string[] = []
  const side = (fromX: number, fromY: number, toX: number, toY: number) => {
    const count = Math.max(2, Math.round(Math.hypot(toX - fromX, toY - fromY) / step))
    for (let i = 0; i < count; i++) {
      const t = i / count
      points.push(`${(fromX + (toX - fromX) * t + next()).toFixed(1)} ${(fromY + (toY - fromY) * t + next()).toFixed(1)}`)
    }
  }
  side(x, y, x + w, y)
  side(x + w, y, x + w, y + h)
  side(x + w, y + h, x, y + h)
  side(x, y + h, x, y)
  return `M${points.join('L')}Z`
}

/** A sheet of old paper: light in the middle, brown at its edges, stained. For painted pictures. */
export function parchment(p: Paper, seed: number, x: number, y: number, w: number, h: number): string {
  const edge = torn(seed, x, y, w, h)
  return [
    fill(edge, '#000', `opacity=".5" filter="${p.blur(5)}" transform="translate(0 4)"`),
    fill(
      edge,
      p.radial(
        [
          [0, '#F8EACA'],
          [0.55, '#EBD3A0'],
          [0.85, '#CFA66B'],
          [1, '#9A6A38'],
        ],
        [0.5, 0.44, 0.72],
      ),
    ),
    p.within(
      edge,
      `<rect x="${x}" y="${y}" width="${w}" height="${h}" filter="${p.mist(seed, [0.012, 0.016], '#8A5526', [0.9, 0.4])}" opacity=".55"/>`,
      `<rect x="${x}" y="${y}" width="${w}" height="${h}" filter="${p.mist(seed + 3, [0.09, 0.07], '#5A3414', [0.6, 0.28])}" opacity=".2"/>`,
      line(edge, '#6A3E18', 14, `opacity=".55" filter="${p.blur(6)}"`),
    ),
    line(edge, '#FFF3D2', 0.8, 'opacity=".6"'),
  ].join('')
}

/** A thin double line with corner flourishes, printed on paper. */
export function printedFrame(x: number, y: number, w: number, h: number, r = 14, paint = brown): string {
  const stars = [
    [x, y],
    [x + w, y],
    [x, y + h],
    [x + w, y + h],
  ]
  return (
    line(notched(x, y, w, h, r), paint, 1.4, 'opacity=".75"') +
    line(notched(x + 4, y + 4, w - 8, h - 8, r), paint, 0.6, 'opacity=".55"') +
    fill(stars.map(([sx, sy]) => star(sx, sy, r * 0.5, 0.2)).join(''), paint, 'opacity=".8"')
  )
}

/** A round sign in a gold ring. */
export function medal(
  p: Paper,
  size: number,
  icon: string,
  of: [light: string, dark: string] = ['#3B2E9B', '#140F34'],
  paint?: string,
): string {
  const c = size / 2
  const inner = size * (icon.startsWith('ph:') ? 0.64 : 0.58)
  return [
    fill(
      disc(c, c, c - 0.5),
      p.radial(
        [
          [0, of[0]],
          [1, of[1]],
        ],
        [0.42, 0.34, 0.72],
      ),
    ),
    line(disc(c, c, c - 0.9), p.gold(), size > 30 ? 1.2 : 0.9),
    size > 30 ? line(disc(c, c, c - 3.4), colour.gold, 0.5, 'opacity=".45"') : '',
    glyph(icon, c - inner / 2, c - inner / 2, inner, paint ?? p.down(colour.moon, colour.gold, colour.amber)),
  ].join('')
}

/** A dark plate with a gold edge that may be stretched. */
export function plate(p: Paper, d: string, [top, bottom]: [string, string] = ['#33277F', '#15103A'], strong = true): string {
  return fill(d, p.down(top, bottom)) + line(d, p.gold(), 1, `vector-effect="non-scaling-stroke"${strong ? '' : ' opacity=".6"'}`)
}

/** A tag with pointed ends. */
export const pointed = (x: number, y: number, w: number, h: number, tip = h / 2): string =>
  `M${x + tip} ${y}H${x + w - tip}L${x + w} ${y + h / 2} ${x + w - tip} ${y + h}H${x + tip}L${x} ${y + h / 2}Z`

/** A round button with a sign. */
export const knob = (p: Paper, size: number, icon: string, part = 0.56): string =>
  fill(box(0, 0, size, size, size / 2), p.down('#2E2470', '#120E2E')) +
  line(disc(size / 2, size / 2, size / 2 - 0.6), p.gold(), 1, 'opacity=".85"') +
  glyph(icon, (size * (1 - part)) / 2, (size * (1 - part)) / 2, size * part, colour.moon)

/** One of the painted pictures of the seed world, set into a painted picture. */
export function print(file: string, x: number, y: number, w: number, h: number): string {
  const bytes = readFileSync(new URL(`../backend/pictures/files/${file}`, import.meta.url))
  return `<image href="data:image/webp;base64,${bytes.toString('base64')}" x="${x}" y="${y}" width="${w}" height="${h}" preserveAspectRatio="xMidYMid slice"/>`
}
