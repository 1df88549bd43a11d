// The app's animations, in the Lottie format. Every value ends where it began, so that none shows a seam.
import { mkdirSync, writeFileSync } from 'node:fs'
import { colour } from './kit.ts'

const rate = 30
type Value = number | number[]
type Json = Record<string, unknown>

const still = (k: Value): Json => ({ a: 0, k })
const round = (v: Value): Value => (Array.isArray(v) ? v.map((n) => Math.round(n * 100) / 100) : Math.round(v * 100) / 100)

/** A value that swings through the whole loop, given for each moment from 0 to 1. */
function swinging(frames: number, at: (moment: number) => Value, steps = 12): Json {
  const ease = { i: { x: [0.67], y: [0.67] }, o: { x: [0.33], y: [0.33] } }
  return {
    a: 1,
    k: Array.from({ length: steps + 1 }, (_, i) => ({
      t: Math.round((i * frames * 100) / steps) / 100,
      s: [round(at(i === steps ? 0 : i / steps))].flat(),
      ...(i < steps && ease),
    })),
  }
}

/** A value that rests and moves between given moments, softly. */
function moving(frames: number, stops: [moment: number, value: Value][]): Json {
  const ease = { i: { x: [0.4], y: [1] }, o: { x: [0.6], y: [0] } }
  return { a: 1, k: stops.map(([moment, value], i) => ({ t: moment * frames, s: [value].flat(), ...(i < stops.length - 1 && ease) })) }
}

const paint = (hex: string): Json =>
  still([1, 3, 5].map((i) => Math.round((Number.parseInt(hex.slice(i, i + 2), 16) / 255) * 1000) / 1000).concat(1))
const filled = (hex: string): Json => ({ ty: 'fl', c: paint(hex), o: still(100), r: 1 })
const drawn = (hex: string, width: number): Json => ({ ty: 'st', c: paint(hex), o: still(100), w: still(width), lc: 2, lj: 2 })
const ellipse = (size: number): Json => ({ ty: 'el', p: still([0, 0]), s: still([size, size]) })
/** A bar with round ends; its size changes, since a scale would flatten them. */
const bar = (w: number, size: Json): Json => ({ ty: 'rc', p: still([0, 0]), s: size, r: still(w / 2) })
const path = (points: number[][], closed: boolean, tangents?: [number[][], number[][]]): Json => {
  const none = points.map(() => [0, 0])
  return { ty: 'sh', ks: still({ c: closed, v: points, i: tangents?.[0] ?? none, o: tangents?.[1] ?? none } as unknown as Value) }
}

/** The kit's star: each side bends in towards the middle. */
function star(r: number): Json {
  const k = r * 0.86 * (2 / 3)
  const points = [
    [0, -r],
    [r, 0],
    [0, r],
    [-r, 0],
  ]
  const inward = [
    [0, k],
    [-k, 0],
    [0, -k],
    [k, 0],
  ]
  return path(points, true, [inward, inward])
}

function layer(
  x: number,
  y: number,
  shapes: Json[],
  change: { scale?: Json; opacity?: Json; rotation?: Json; position?: Json } = {},
): Json {
  return {
    ty: 4,
    ks: {
      p: change.position ?? still([x, y]),
      a: still([0, 0]),
      s: change.scale ?? still([100, 100]),
      o: change.opacity ?? still(100),
      r: change.rotation ?? still(0),
    },
    shapes: [
      { ty: 'gr', it: [...shapes, { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) }] },
    ],
  }
}

const film = (w: number, h: number, frames: number, layers: Json[]): Json => ({
  v: '5.7.0',
  fr: rate,
  ip: 0,
  op: frames,
  w,
  h,
  layers: layers.map((l, i) => ({ ind: i + 1, ...l, ip: 0, op: frames, st: 0 })),
})

const wave = (moment: number, phase: number): number => 0.5 + 0.5 * Math.sin(2 * Math.PI * (moment - phase))

/** Bars that follow a voice. */
function voice(size: number, heights: number[], width: number, gap: number, hex: string, frames: number): Json[] {
  const phases = [0, 0.35, 0.7, 0.2, 0.55]
  return heights.map((h, i) =>
    layer(size / 2 + (i - (heights.length - 1) / 2) * gap, size / 2, [
      bar(
        width,
        swinging(frames, (m) => [width, Math.max(width, h * (0.32 + 0.68 * wave(m, phases[i])))]),
      ),
      filled(hex),
    ]),
  )
}

function generating(): Json {
  const frames = 78
  const twinkle = (x: number, y: number, r: number, phase: number, hex: string): Json =>
    layer(x, y, [star(r), filled(hex)], {
      scale: swinging(frames, (m) => Array<number>(2).fill(30 + 70 * wave(m, phase))),
      opacity: swinging(frames, (m) => 30 + 70 * wave(m, phase)),
    })
  // The hills are drawn from left to right, and leave the same way.
  const trim = {
    ty: 'tm',
    s: moving(frames, [
      [0.5, 0],
      [0.95, 100],
      [1, 100],
    ]),
    e: moving(frames, [
      [0.02, 0],
      [0.5, 100],
      [1, 100],
    ]),
    o: still(0),
    m: 1,
  }
  const hills = path(
    [
      [-34, 20],
      [-14, -4],
      [2, 12],
      [12, 3],
      [34, 20],
    ],
    false,
  )
  return film(136, 120, frames, [
    twinkle(107, 27, 17, 0, colour.gold),
    twinkle(122, 52, 7, 0.4, colour.moon),
    twinkle(86, 12, 6, 0.7, colour.mist),
    layer(64, 66, [hills, trim, drawn(colour.gold, 4)]),
    layer(50, 52, [ellipse(12), filled(colour.moon)], { opacity: swinging(frames, (m) => 45 + 55 * wave(m, 0.1)) }),
    layer(64, 66, [{ ty: 'rc', p: still([0, 0]), s: still([88, 72]), r: still(10) }, drawn(colour.mist, 4), filled('#33258C')]),
  ])
}

function waiting(): Json {
  const frames = 30
  const dots = 8
  return film(
    48,
    48,
    frames,
    Array.from({ length: dots }, (_, i) => {
      const angle = (2 * Math.PI * i) / dots
      return layer(24 + 17 * Math.cos(angle), 24 + 17 * Math.sin(angle), [ellipse(7), filled(colour.white)], {
        opacity: swinging(frames, (m) => 18 + 82 * ((((i / dots - m) % 1) + 1) % 1) ** 1.5, dots),
      })
    }),
  )
}

const films: Record<string, Json> = {
  ai_generating: generating(),
  voice_loadding: waiting(),
  voice_playing: film(48, 48, 30, voice(48, [26, 40, 32], 7, 13, colour.white, 30)),
  choose_voice: film(80, 80, 36, [
    ...voice(80, [20, 36, 28, 40, 22], 5, 10, colour.white, 36),
    layer(40, 40, [ellipse(80), filled(colour.accent)]),
  ]),
}

export function writeAnimations(): void {
  const folder = new URL('../assets/lottie/', import.meta.url)
  mkdirSync(folder, { recursive: true })
  for (const [name, data] of Object.entries(films)) writeFileSync(new URL(`${name}.json`, folder), `${JSON.stringify(data)}\n`)
}
