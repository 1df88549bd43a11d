// The kit that every picture is composed from: colours, light, frames, ornaments, icons and lettering.
import { readFileSync } from 'node:fs'

export const colour = {
  ink: '#0A0A0E',
  night: '#120F2A',
  dusk: '#221A52',
  deep: '#3B2E9B',
  accent: '#6C50FF',
  mist: '#CFC5FF',
  moon: '#FFF6CC',
  gold: '#FFE570',
  amber: '#FFCC70',
  bronze: '#B27A3C',
  white: '#FFFFFF',
  sheet: '#18181B',
  card: '#1F1F25',
  outline: '#4B4B5F',
  body: '#D9D9D9',
  danger: '#FF5858',
}

export type Picture = {
  /** Size on the screen, in the app's units. */
  width: number
  height: number
  svg: string
  /** The colour in which the app tints it: the picture is then one shape on transparent. */
  tint?: string
  /** Painted with blurs or mist: written as WebP, this many pixels to a unit. */
  paint?: { scale: number; quality: number }
  /** A painted picture on which this one's sharp shapes stand, in the same file. */
  ground?: Picture
}

export type Pictures = Record<string, () => Picture>

type Stop = [offset: number, colour: string, opacity?: number]

/** A drawing under way: gradients and filters are asked for where they are used. */
export class Paper {
  readonly width: number
  readonly height: number
  private defs = ''
  private body = ''
  private known = new Map<string, string>()

  constructor(width: number, height: number) {
    this.width = width
    this.height = height
  }

  add(...parts: string[]): this {
    this.body += parts.join('')
    return this
  }

  private define(tag: string, attributes: string, content: string): string {
    const key = tag + attributes + content
    let id = this.known.get(key)
    if (!id) {
      id = 'abcdefghijklmnopqrstuvwxyz'[this.known.size % 26] + (this.known.size >= 26 ? Math.floor(this.known.size / 26) : '')
      this.known.set(key, id)
      this.defs += `<${tag} id="${id}"${attributes}>${content}</${tag}>`
    }
    return `url(#${id})`
  }

  /** A gradient along a line in the shape's own box; down from the top by default. */
  linear(stops: Stop[], line: [number, number, number, number] = [0, 0, 0, 1]): string {
    const [x1, y1, x2, y2] = line
    return this.define('linearGradient', ` x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"`, stopsOf(stops))
  }

  /** Colours that follow each other evenly from top to bottom. */
  down(...colours: string[]): string {
    return this.linear(colours.map((c, i) => [i / (colours.length - 1), c]))
  }

  radial(stops: Stop[], centre: [number, number, number] = [0.5, 0.5, 0.5]): string {
    const [cx, cy, r] = centre
    return this.define('radialGradient', ` cx="${cx}" cy="${cy}" r="${r}"`, stopsOf(stops))
  }

  /** The fine metal of lines and ornaments. */
  gold(): string {
    return this.linear(
      [
        [0, colour.moon],
        [0.35, colour.gold],
        [0.7, colour.amber],
        [1, colour.bronze],
      ],
      [0, 0, 0.6, 1],
    )
  }

  violet(): string {
    return this.linear(
      [
        [0, '#9C87FF'],
        [0.5, colour.accent],
        [1, colour.deep],
      ],
      [0, 0, 0.4, 1],
    )
  }

  nightSky(): string {
    return this.linear([
      [0, colour.night],
      [0.55, colour.dusk],
      [1, colour.deep],
    ])
  }

  /** A soft light. */
  glow(cx: number, cy: number, rx: number, of: string, opacity = 1, ry = rx): string {
    const fill = this.radial([
      [0, of, opacity],
      [0.35, of, opacity * 0.5],
      [0.7, of, opacity * 0.12],
      [1, of, 0],
    ])
    return `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}" fill="${fill}"/>`
  }

  blur(deviation: number): string {
    return this.define('filter', ' x="-50%" y="-50%" width="200%" height="200%"', `<feGaussianBlur stdDeviation="${deviation}"/>`)
  }

  /** Drifting mist, for painted pictures. */
  mist(seed: number, [fx, fy]: [number, number], of: string, [contrast, cut]: [number, number]): string {
    const [r, g, b] = [1, 3, 5].map((i) => Number.parseInt(of.slice(i, i + 2), 16) / 255)
    return this.define(
      'filter',
      ' x="0" y="0" width="100%" height="100%" color-interpolation-filters="sRGB"',
      `<feTurbulence type="fractalNoise" baseFrequency="${fx} ${fy}" numOctaves="4" seed="${seed}"/><feColorMatrix values="0 0 0 0 ${r} 0 0 0 0 ${g} 0 0 0 0 ${b} ${contrast} 0 0 0 ${-cut}"/>`,
    )
  }

  /** Parts that are seen only inside a path. */
  within(d: string, ...parts: string[]): string {
    return `<g clip-path="${this.define('clipPath', '', `<path d="${d}"/>`)}">${parts.join('')}</g>`
  }

  /** A shape that is drawn several times and stands in the file once. */
  again(d: string, attributes: string): string {
    return `<use href="${this.define('path', ` d="${d}"`, '').slice(4, -1)}"${attributes && ` ${attributes}`}/>`
  }

  /** A line of a longer text. */
  text(font: Font, size: number, text: string, x: number, y: number, paint: string, middle = false): string {
    let at = 0
    const signs = [...text].map((character) => {
      const [advance, d] = glyphOf(font, character)
      const sign = d && this.again(steps(d), at ? `x="${at}"` : '')
      at += Math.round(advance / 2)
      return sign
    })
    const start = middle ? x - (at * size) / 1000 : x
    return `<g fill="${paint}" transform="translate(${start} ${y}) scale(${size / 500})">${signs.join('')}</g>`
  }

  mask(shape: string): string {
    return this.define('mask', '', shape)
  }

  private picture(attributes = ''): Picture {
    const defs = this.defs && `<defs>${this.defs}</defs>`
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${this.width}" height="${this.height}" viewBox="0 0 ${this.width} ${this.height}"${attributes}>${defs}${this.body}</svg>\n`
    return { width: this.width, height: this.height, svg: tidy(svg) }
  }

  done(): Picture {
    return this.picture()
  }

  /** For a picture that the app stretches to its box. */
  stretched(): Picture {
    return this.picture(' preserveAspectRatio="none"')
  }

  tinted(tint: string): Picture {
    return { ...this.picture(), tint }
  }

  painted(scale = 3, quality = 0.82): Picture {
    return { ...this.picture(), paint: { scale, quality } }
  }

  /** For words on a painted picture, which would blur with it. */
  on(ground: Picture): Picture {
    this.body = `<image href="ground" width="${this.width}" height="${this.height}"/>${this.body}`
    return { ...this.picture(), ground }
  }
}

const stopsOf = (stops: Stop[]): string =>
  stops.map(([o, c, a]) => `<stop offset="${o}" stop-color="${c}"${a === undefined || a === 1 ? '' : ` stop-opacity="${a}"`}/>`).join('')

/** Two decimals are enough at any size that is shown; what enlarges, and mist, need more. */
const tidy = (svg: string): string =>
  svg.replace(/(baseFrequency="[^"]*"|scale\([^)]*\))|-?\d+\.\d{3,}(e-\d+)?/g, (n, keep) => keep ?? String(Number(Number(n).toFixed(2))))

/** Repeatable chance, so that a second run draws the same sky. */
export function chance(seed: number): () => number {
  let state = seed * 2654435761
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let t = Math.imul(state ^ (state >>> 15), 1 | state)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }
}

// Shapes: each gives the data of a path.

/** The four-pointed star. */
export function star(cx: number, cy: number, r: number, waist = 0.14): string {
  const k = r * waist
  return `M${cx} ${cy - r}Q${cx + k} ${cy - k} ${cx + r} ${cy}Q${cx + k} ${cy + k} ${cx} ${cy + r}Q${cx - k} ${cy + k} ${cx - r} ${cy}Q${cx - k} ${cy - k} ${cx} ${cy - r}Z`
}

/** The pointed arch: the door into a story. `foot` rounds its lower corners. */
export function arch(x: number, y: number, w: number, h: number, foot = 0): string {
  const s = w * 0.78
  const m = x + w / 2
  return `M${m} ${y}C${m + w * 0.3} ${y + s * 0.22} ${x + w} ${y + s * 0.55} ${x + w} ${y + s}V${y + h - foot}Q${x + w} ${y + h} ${x + w - foot} ${y + h}H${x + foot}Q${x} ${y + h} ${x} ${y + h - foot}V${y + s}C${x} ${y + s * 0.55} ${m - w * 0.3} ${y + s * 0.22} ${m} ${y}Z`
}

/** A box whose corners are cut inwards by a quarter circle. */
export function notched(x: number, y: number, w: number, h: number, r: number): string {
  return `M${x + r} ${y}H${x + w - r}A${r} ${r} 0 0 0 ${x + w} ${y + r}V${y + h - r}A${r} ${r} 0 0 0 ${x + w - r} ${y + h}H${x + r}A${r} ${r} 0 0 0 ${x} ${y + h - r}V${y + r}A${r} ${r} 0 0 0 ${x + r} ${y}Z`
}

export const box = (x: number, y: number, w: number, h: number, r = 0): string =>
  r
    ? `M${x + r} ${y}H${x + w - r}A${r} ${r} 0 0 1 ${x + w} ${y + r}V${y + h - r}A${r} ${r} 0 0 1 ${x + w - r} ${y + h}H${x + r}A${r} ${r} 0 0 1 ${x} ${y + h - r}V${y + r}A${r} ${r} 0 0 1 ${x + r} ${y}Z`
    : `M${x} ${y}H${x + w}V${y + h}H${x}Z`

export const disc = (cx: number, cy: number, r: number): string =>
  `M${cx - r} ${cy}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0Z`

/** A crescent, open to the upper right. */
export function crescent(cx: number, cy: number, r: number): string {
  return `M${cx + r * 0.2} ${cy - r * 0.98}A${r} ${r} 0 1 0 ${cx + r * 0.98} ${cy + r * 0.2}A${r * 0.8} ${r * 0.8} 0 1 1 ${cx + r * 0.2} ${cy - r * 0.98}Z`
}

/** A smooth line through points, as the rest of a path that stands at the first of them. */
function through(points: [number, number][]): string {
  let d = ''
  for (let i = 0; i + 1 < points.length; i++) {
    const [a, b, c, e] = [points[Math.max(i - 1, 0)], points[i], points[i + 1], points[Math.min(i + 2, points.length - 1)]]
    d += `C${b[0] + (c[0] - a[0]) / 6} ${b[1] + (c[1] - a[1]) / 6} ${c[0] - (e[0] - b[0]) / 6} ${c[1] - (e[1] - b[1]) / 6} ${c[0]} ${c[1]}`
  }
  return d
}

/** A winding road that runs down through points of its middle, each with its width. */
export function road(points: [x: number, y: number, width: number][]): string {
  const left = points.map(([x, y, w]): [number, number] => [x - w / 2, y])
  const right = points.map(([x, y, w]): [number, number] => [x + w / 2, y]).reverse()
  return `M${left[0].join(' ')}${through(left)}L${right[0].join(' ')}${through(right)}Z`
}

export const fill = (d: string, paint: string, rest = ''): string => `<path d="${d}" fill="${paint}"${rest && ` ${rest}`}/>`

export const line = (d: string, paint: string, width = 1, rest = ''): string =>
  `<path d="${d}" fill="none" stroke="${paint}"${width === 1 ? '' : ` stroke-width="${width}"`}${rest && ` ${rest}`}/>`

export const group = (attributes: string, ...parts: string[]): string => `<g ${attributes}>${parts.join('')}</g>`

/** A line that thins out to both ends, with a star in its middle. */
export function rule(p: Paper, cx: number, y: number, half: number, size = 5, of = colour.gold): string {
  const right = p.linear(
    [
      [0, of, 0.9],
      [1, of, 0],
    ],
    [0, 0, 1, 0],
  )
  const left = p.linear(
    [
      [0, of, 0],
      [1, of, 0.9],
    ],
    [0, 0, 1, 0],
  )
  const gap = size * 1.9
  return (
    fill(box(cx - half, y - 0.5, half - gap, 1), left) +
    fill(box(cx + gap, y - 0.5, half - gap, 1), right) +
    fill(star(cx, y, size), of) +
    fill(disc(cx - gap, y, 1) + disc(cx + gap, y, 1), of)
  )
}

/** The double gold frame of cards and panels: notched corners, a star in each notch. */
export function frame(p: Paper, x: number, y: number, w: number, h: number, r = 10, strong = true): string {
  const gold = p.gold()
  const i = 4
  // Whole within the notch, since the frame often stands at the picture's edge.
  const s = r * 0.38
  const stars = [
    [x + s, y + s],
    [x + w - s, y + s],
    [x + s, y + h - s],
    [x + w - s, y + h - s],
  ]
  return (
    line(notched(x + 0.5, y + 0.5, w - 1, h - 1, r), gold, 1, strong ? '' : 'opacity=".7"') +
    line(notched(x + i + 0.5, y + i + 0.5, w - 2 * i - 1, h - 2 * i - 1, r), gold, 0.5, 'opacity=".5"') +
    fill(stars.map(([sx, sy]) => star(sx, sy, s)).join(''), gold, strong ? '' : 'opacity=".8"')
  )
}

/** Small stars strewn over a box, a few of them four-pointed. */
export function stars(seed: number, [x, y, w, h]: [number, number, number, number], count: number, size = 1): string {
  const next = chance(seed)
  const layers: Record<string, string> = { '.9': '', '.6': '', '.3': '' }
  let points = ''
  for (let i = 0; i < count; i++) {
    const px = x + next() * w
    const py = y + next() * h
    const level = ['.9', '.6', '.3', '.3'][Math.floor(next() * 4)]
    if (i % 11 === 0) points += star(px, py, (2.2 + next() * 2.2) * size, 0.1)
    else layers[level] += disc(px, py, (0.35 + next() * 0.5) * size)
  }
  return (
    Object.entries(layers)
      .map(([opacity, d]) => d && fill(d, colour.mist, `opacity="${opacity}"`))
      .join('') + (points && fill(points, colour.moon))
  )
}

/** A line of hills over the width `w`: `d(foot)` closes it below, `at(x)` is its height at a place. */
export function ridge(
  seed: number,
  w: number,
  y: number,
  height: number,
  steps = 5,
): { d: (foot: number) => string; at: (x: number) => number } {
  const next = chance(seed)
  const step = w / steps
  const tops = Array.from({ length: steps + 1 }, (_, i) => y + height * ((i + seed) % 2 ? next() * 0.45 : 0.55 + next() * 0.45))
  return {
    d: (foot) =>
      `M0 ${foot}V${tops[0]}${tops
        .slice(1)
        .map((top, i) => `C${(i + 0.5) * step} ${tops[i]} ${(i + 0.5) * step} ${top} ${(i + 1) * step} ${top}`)
        .join('')}V${foot}Z`,
    at: (x) => {
      const i = Math.min(Math.max(Math.floor(x / step), 0), steps - 1)
      const t = Math.min(Math.max(x / step - i, 0), 1)
      return tops[i] + (tops[i + 1] - tops[i]) * t * t * (3 - 2 * t)
    },
  }
}

// Icons

type IconSet = { width?: number; height?: number; icons: Record<string, { body: string }> }
const loaded = new Map<string, IconSet>()

function iconSet(family: string): IconSet {
  let set = loaded.get(family)
  if (!set) {
    set = JSON.parse(readFileSync(new URL(`../node_modules/@iconify-json/${family}/icons.json`, import.meta.url), 'utf8')) as IconSet
    loaded.set(family, set)
  }
  return set
}

/** The drawing of an icon 'ph:star-fill' or 'game-icons:anvil', to be placed in a picture. */
export function glyph(name: string, x: number, y: number, size: number, paint: string): string {
  const [family, icon] = name.split(':')
  const set = iconSet(family)
  const found = set.icons[icon]
  if (!found) throw new Error(`no icon ${name}`)
  const scale = size / (set.width ?? 16)
  return `<g transform="translate(${x} ${y}) scale(${Math.round(scale * 1e5) / 1e5})" color="${paint}">${found.body}</g>`.replaceAll(
    'currentColor',
    paint,
  )
}

/** A plain icon as a picture: one shape, shown in its own colour or tinted by the app. */
export function icon(name: string, size = 24, paint = colour.white): () => Picture {
  return () => {
    const [family, key] = name.split(':')
    const set = iconSet(family)
    const found = set.icons[key]
    if (!found) throw new Error(`no icon ${name}`)
    return shape(found.body.replaceAll('currentColor', paint), size, paint, set.width ?? 16)
  }
}

/** A shape drawn by hand on the icons' own grid of 256, in their line weight. */
export function strokes(d: string, size = 24, { paint = colour.white, weight = 16, solid = '' } = {}): () => Picture {
  const lines =
    d && `<path d="${d}" fill="none" stroke="${paint}" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round"/>`
  return () => shape(lines + (solid && fill(solid, paint)), size, paint, 256)
}

const shape = (body: string, size: number, paint: string, grid: number): Picture => ({
  width: size,
  height: size,
  tint: paint,
  svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 ${grid} ${grid}">${body}</svg>\n`,
})

// Lettering

type Font = 'display' | 'serif-ja' | 'serif-zh' | 'sans-ja' | 'sans-zh' | 'text-ja' | 'text-zh'
const outlines = JSON.parse(readFileSync(new URL('lettering.json', import.meta.url), 'utf8')) as Record<
  string,
  Record<string, [number, string]>
>

export function widthOf(font: Font, size: number, text: string, spacing = 0): number {
  return [...text].reduce((sum, c) => sum + (glyphOf(font, c)[0] * size) / 1000 + spacing, -spacing)
}

function glyphOf(font: Font, character: string): [number, string] {
  const found = outlines[font]?.[character]
  if (!found) throw new Error(`'${character}' is not in lettering.json: add it to lettering.txt under ${font} and run lettering.py`)
  return found
}

/** Words as the data of a path, beginning at `x`. */
export function outline(font: Font, size: number, text: string, x: number, y: number, spacing = 0): string {
  let at = x
  let d = ''
  for (const c of text) {
    const [advance, shape] = glyphOf(font, c)
    d += place(shape, size / 1000, at, y)
    at += (advance * size) / 1000 + spacing
  }
  return d
}

/** Words as shapes, so that no font is needed on the phone; `x` is their middle. */
export const words = (font: Font, size: number, text: string, x: number, y: number, paint: string, spacing = 0): string =>
  fill(outline(font, size, text, x - widthOf(font, size, text, spacing) / 2, y, spacing), paint)

/** Scales and moves path data that has absolute commands only. */
export function place(d: string, scale: number, dx: number, dy: number): string {
  return d.replace(/([A-Z])([^A-Z]*)/g, (_, command: string, rest: string) => {
    const numbers = rest.match(/-?\d*\.?\d+/g)?.map(Number) ?? []
    const moved = numbers.map((n, i) => {
      const vertical = command === 'V' || (command !== 'H' && i % 2 === 1)
      return Math.round((n * scale + (vertical ? dy : dx)) * 100) / 100
    })
    return command + moved.join(' ')
  })
}

/** The same shape half as large, told in steps from point to point: far shorter than positions. */
function steps(d: string): string {
  let [x, y, startX, startY] = [0, 0, 0, 0]
  let result = ''
  for (const [, command, rest] of d.matchAll(/([A-Z])([^A-Z]*)/g)) {
    const numbers = (rest.match(/-?\d+/g) ?? []).map((n) => Math.round(Number(n) / 2))
    const count = { M: 2, L: 2, H: 1, V: 1, Q: 4, C: 6 }[command] ?? 0
    result += command.toLowerCase()
    if (!count) [x, y] = [startX, startY]
    for (let i = 0; i < numbers.length; i += count) {
      const part = numbers.slice(i, i + count)
      result += (i ? ' ' : '') + part.map((n, at) => n - (command === 'V' || at % 2 ? y : x)).join(' ')
      if (command === 'V') [y] = part
      else if (command === 'H') [x] = part
      else [x, y] = part.slice(-2)
      if (command === 'M' && !i) [startX, startY] = [x, y]
    }
  }
  return result.replaceAll(' -', '-')
}
