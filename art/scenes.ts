// The night world that backgrounds and covers show: sky, mist, moon, hills, the road and the door.
import { arch, chance, colour, disc, fill, group, line, type Paper, ridge, star, stars } from './kit.ts'

/** A sky with drifting mist and stars over the whole picture. */
export function sky(
  p: Paper,
  seed: number,
  { top = colour.ink, middle = colour.night, low = colour.dusk, mist = 0.5, count = 90, starsTo = 0.6 } = {},
): string {
  const { width: w, height: h } = p
  const fade = p.mask(
    `<rect width="${w}" height="${h}" fill="${p.linear([
      [0, '#fff', 0.5],
      [0.35, '#fff', 1],
      [0.75, '#fff', 0.5],
      [1, '#fff', 0],
    ])}"/>`,
  )
  return [
    `<rect width="${w}" height="${h}" fill="${p.linear([
      [0, top],
      [0.45, middle],
      [1, low],
    ])}"/>`,
    group(
      `opacity="${mist}" mask="${fade}"`,
      `<rect width="${w}" height="${h}" filter="${p.mist(seed, [0.006, 0.011], '#5A46D8', [2.6, 1.15])}"/>`,
      `<rect width="${w}" height="${h}" filter="${p.mist(seed + 7, [0.009, 0.016], '#B58CFF', [2.2, 1.25])}" opacity=".5"/>`,
    ),
    stars(seed, [0, 0, w, h * starsTo], count),
  ].join('')
}

export function moon(p: Paper, cx: number, cy: number, r: number): string {
  return [
    p.glow(cx, cy, r * 5, colour.mist, 0.35),
    p.glow(cx, cy, r * 2.2, colour.moon, 0.55),
    fill(
      disc(cx, cy, r),
      p.radial(
        [
          [0, '#FFFDF2'],
          [0.6, colour.moon],
          [1, '#FFE3A0'],
        ],
        [0.4, 0.35, 0.75],
      ),
    ),
    fill(
      disc(cx - r * 0.3, cy + r * 0.2, r * 0.2) + disc(cx + r * 0.35, cy - r * 0.15, r * 0.13) + disc(cx + r * 0.1, cy + r * 0.5, r * 0.1),
      '#E8C88A',
      'opacity=".28"',
    ),
  ].join('')
}

/** Ranges of hills, the far ones pale and the near ones dark; `wooded` sets pines on the nearest. */
export function ranges(p: Paper, seed: number, from: number, to: number, shades: string[], height = 46, wooded = 0): string {
  const step = (to - from) / Math.max(shades.length - 1, 1)
  return shades
    .map((shade, i) => {
      const land = ridge(seed + i * 13, p.width, from + i * step, height, 4 + i)
      const trees = wooded && i === shades.length - 1 ? fill(pines(seed, p.width, land.at, wooded), shade) : ''
      return (
        trees +
        fill(
          land.d(p.height),
          p.linear([
            [0, shade],
            [0.9, colour.ink],
          ]),
        )
      )
    })
    .join('')
}

function pines(seed: number, w: number, ground: (x: number) => number, size: number): string {
  const next = chance(seed + 3)
  let d = ''
  for (let x = -4; x < w + 4; x += size * (0.25 + next() * next() * 1.6)) {
    const h = size * (0.6 + next() * 0.9)
    const r = h * 0.2
    const y = ground(x) + 4
    d += `M${x} ${y - h}Q${x + r * 0.3} ${y - h * 0.6} ${x + r * 0.75} ${y - h * 0.5}L${x + r * 0.4} ${y - h * 0.5}Q${x + r * 0.7} ${y - h * 0.2} ${x + r * 1.1} ${y}H${x - r * 1.1}Q${x - r * 0.7} ${y - h * 0.2} ${x - r * 0.4} ${y - h * 0.5}L${x - r * 0.75} ${y - h * 0.5}Q${x - r * 0.3} ${y - h * 0.6} ${x} ${y - h}Z`
  }
  return d
}

/** A far castle with lit windows; `x` is its middle, `y` its foot, `s` the width of its keep. */
export function castle(p: Paper, x: number, y: number, s: number, shade: string): string {
  const tower = (dx: number, w: number, h: number): string => {
    const [l, r, t] = [x + dx * s - (w * s) / 2, x + dx * s + (w * s) / 2, y - h * s]
    return `M${l} ${y}V${t}H${l - s * 0.05}L${x + dx * s} ${t - w * s * 1.7}L${r + s * 0.05} ${t}H${r}V${y}Z`
  }
  const towers: [number, number, number][] = [
    [-0.62, 0.3, 0.95],
    [0, 0.44, 1.9],
    [0.46, 0.24, 1.25],
    [1.5, 0.26, 0.7],
  ]
  const windows: [number, number][] = [
    [0, 1.6],
    [0, 1.05],
    [-0.62, 0.65],
    [0.46, 0.95],
    [1.5, 0.4],
  ]
  return [
    fill(
      towers.map(([dx, w, h]) => tower(dx, w, h)).join('') +
        `M${x - s * 0.7} ${y}V${y - s * 0.5}H${x + s * 0.5}L${x + s * 1.6} ${y - s * 0.2}V${y}Z`,
      shade,
    ),
    fill(windows.map(([dx, h]) => arch(x + dx * s - s * 0.04, y - h * s, s * 0.08, s * 0.15)).join(''), colour.gold),
    p.glow(x, y - s * 1.2, s * 1.1, colour.amber, 0.3),
  ].join('')
}

/** A piece of land afloat, ragged below. */
export function island(p: Paper, seed: number, x: number, y: number, w: number): string {
  const next = chance(seed)
  const n = 7
  let rock = `M${x - w / 2} ${y}`
  for (let i = 1; i < n; i++) {
    const t = i / n
    const depth = w * (0.16 + 0.46 * Math.sin(Math.PI * t) ** 1.6) * (i % 2 ? 0.72 : 1) * (0.85 + next() * 0.3)
    rock += `L${x - w / 2 + w * t} ${y + depth}`
  }
  rock += `L${x + w / 2} ${y}Z`
  const top = `M${x - w / 2} ${y}C${x - w * 0.42} ${y - w * 0.06} ${x - w * 0.3} ${y - w * 0.05} ${x - w * 0.2} ${y - w * 0.08}S${x + w * 0.2} ${y - w * 0.1} ${x + w * 0.3} ${y - w * 0.05}S${x + w * 0.46} ${y - w * 0.04} ${x + w / 2} ${y}C${x + w * 0.3} ${y + w * 0.07} ${x - w * 0.3} ${y + w * 0.07} ${x - w / 2} ${y}Z`
  return [
    fill(
      rock,
      p.linear(
        [
          [0, '#4A39B8'],
          [1, '#15103A'],
        ],
        [0, 0, 0.4, 1],
      ),
      'stroke-linejoin="round"',
    ),
    fill(
      pines(seed, w * 0.56, () => -2, w * 0.14),
      '#2C2080',
      `transform="translate(${x - w * 0.46} ${y - w * 0.03})"`,
    ),
    fill(top, p.down('#A48CFF', '#5B48D0')),
  ].join('')
}

/** The lit door at the end of the road; `x` is its middle, `y` its foot. */
export function door(p: Paper, x: number, y: number, w: number): string {
  const h = w * 1.5
  const at = (grow: number): string => arch(x - w / 2 - grow, y - h - grow * 1.3, w + grow * 2, h + grow * 1.3)
  return [
    p.glow(x, y - h * 0.5, w * 3.6, colour.amber, 0.5),
    p.glow(x, y - h * 0.5, w * 1.6, colour.moon, 0.7),
    fill(at(w * 0.12), '#1A1340'),
    fill(at(0), p.down('#FFFFFF', colour.moon, colour.amber)),
    line(at(w * 0.12), p.gold(), w * 0.045),
    fill(star(x, y - h * 1.22, w * 0.2, 0.12), colour.moon),
  ].join('')
}

/** A street of tall gabled houses, some windows lit. */
export function street(seed: number, w: number, ground: number, height: number, shade: string): string {
  const next = chance(seed)
  let d = ''
  let lit = ''
  for (let x = -8; x < w; ) {
    const width = height * (0.26 + next() * 0.16)
    const h = height * (0.6 + next() * 0.4)
    const top = ground - h
    d += `M${x} ${ground}V${top + width * 0.7}L${x + width / 2} ${top}L${x + width} ${top + width * 0.7}V${ground}Z`
    if (next() > 0.4) d += `M${x + width * 0.66} ${top + width * 0.5}V${top - 3}H${x + width * 0.82}V${top + width * 0.6}Z`
    for (let row = top + width * 0.85; row < ground - 14; row += 15)
      for (const side of [0.24, 0.6]) if (next() > 0.62) lit += arch(x + width * side, row, width * 0.16, width * 0.28)
    x += width - 0.5
  }
  return fill(d, shade) + fill(lit, colour.amber, 'opacity=".8"')
}
