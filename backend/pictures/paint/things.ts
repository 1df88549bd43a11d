/*
 * Paints the scenery, figures, buildings and interiors of a picture by drawing paths straight onto
 * a Sheet. Each call paints over what is already there, so callers work from back to front, and
 * the mirror effect in water must come after whatever it is to reflect. Positions are in sheet
 * units with y growing downward, and the direction in s.lamp decides which sides are lit. The
 * height function that ridge returns can serve as the ground for pines. Apart from the moon's
 * craters, random choices made here draw on the sheet's own generator, so the helpers share one
 * sequence of draws. Room stands apart: it maps points in a box to the sheet and builds its walls,
 * floor and shelves from that mapping.
 */
import { clear, dark, light, mix, type Pen, type Point, Random, type Sheet, shape, smudge, stroke, trace } from './brush.ts'

/** The colour mood of a place: what the sky, the distance, the ground and the lamps are made of. */
export interface Tone {
  sky: [top: string, middle: string, low: string]
  far: string
  near: string
  ground: string
  lamp: string
  accent: string
}

/**
 * The sky argument packs three colours in one string, separated by single spaces, in the order
 * top, middle, low. The cast only asserts that there are three, so the compiler will not notice a
 * string with fewer.
 */
const tone = (sky: string, far: string, near: string, ground: string, lamp: string, accent: string): Tone => ({
  sky: sky.split(' ') as [string, string, string],
  far,
  near,
  ground,
  lamp,
  accent,
})

/**
 * Checking with satisfies instead of a type annotation makes the compiler test each entry as a
 * Tone while keeping the exact keys, which ToneName is built from. A new entry here is therefore a
 * valid ToneName at once.
 */
export const tones = {
  night: tone('#0b0d2e #232a6b #5a5aa8', '#3a3f86', '#1d2050', '#0a0a22', '#ffd58a', '#8fb4ff'),
  violet: tone('#1c0f40 #5a2f8f #c77fc4', '#6d4a9e', '#35205f', '#150a2c', '#ffd9a8', '#e69af0'),
  dusk: tone('#2a1c5a #a04a78 #ffae78', '#8a4f80', '#4a2650', '#1c0e28', '#ffe0a0', '#ff8f6a'),
  dawn: tone('#4a6aa8 #c8a0c8 #ffe2c0', '#94a0cc', '#5a6698', '#262a4c', '#fff2cc', '#ffb0a0'),
  teal: tone('#062a3a #0f6a74 #7fd6c0', '#2a8288', '#124a56', '#04202a', '#ffe6a0', '#7ff0d8'),
  ember: tone('#240a18 #7a1f24 #ff8a3c', '#8a3430', '#4a1620', '#18060e', '#ffcf70', '#ff6a3a'),
  moss: tone('#0e2a22 #3a6a4a #d0e09a', '#5a8a64', '#234a36', '#0a1e18', '#fff0b0', '#a8e07a'),
  rose: tone('#5a2a5a #d8809c #ffe0d0', '#c086a4', '#84466e', '#35183a', '#fff0d8', '#ff9ab4'),
  ice: tone('#16305a #5a90c4 #e4f4ff', '#a0c0e0', '#5880b0', '#1c3258', '#ffe2b0', '#c0ecff'),
  sepia: tone('#2c1c18 #8a6040 #f0d0a0', '#a07c5a', '#5e4030', '#241410', '#ffe2a0', '#d89a5a'),
  noir: tone('#0a0c12 #2a3040 #8a94a8', '#444c60', '#1c2230', '#07080e', '#ffd890', '#e0455a'),
  gold: tone('#3a2040 #c07840 #fff0b0', '#c89060', '#7a4a3a', '#2c1620', '#fff4c8', '#ffd060'),
  ocean: tone('#08183c #14508c #6ac8e8', '#2a6aa0', '#10386a', '#040f28', '#fff0b0', '#5ae0ff'),
  mint: tone('#2a5a6a #8accc0 #f6fae0', '#86bcb8', '#4a8486', '#1a3e48', '#fff6d0', '#ffc0a8'),
  blood: tone('#100612 #4a0f2a #c8404a', '#5a1c34', '#2c0c1e', '#0c040a', '#ffc890', '#ff4a5a'),
  neon: tone('#0a0624 #3a1470 #f04a9a', '#3c2080', '#1a1048', '#080418', '#7ff6ff', '#ff5ab0'),
} satisfies Record<string, Tone>

export type ToneName = keyof typeof tones

/**
 * low is the fraction of the height where the horizon colour is reached. With the default 0.7 the
 * middle colour sits at 0.385, and the low colour is given at both 0.7 and 1, so the part below
 * the horizon stays one flat colour.
 */
export function sky(s: Sheet, t: Tone, low = 0.7): void {
  s.fill([0, t.sky[0]], [low * 0.55, t.sky[1]], [low, t.sky[2]], [1, t.sky[2]])
}

/**
 * Scatters count stars over the top part of the sheet, where bottom is the fraction of the height
 * they may reach. It must be above zero, because the fade divides by it.
 */
export function stars(s: Sheet, count: number, bottom = 0.55, colour = '#ffffff'): void {
  const { pen, random } = s
  for (let index = 0; index < count; index++) {
    const x = random.between(0, s.width)
    // The power of 1.4 pulls the values towards zero, so stars gather near the top and thin out
    // towards the bottom limit.
    const y = random.next() ** 1.4 * s.height * bottom
    // The fifth power makes large stars rare. Radii run from 0.5 to 3.1, yet a draw of 0.5 gives
    // only about 0.58.
    const r = random.next() ** 5 * 2.6 + 0.5
    // The square root factor takes the opacity down to nothing at the bottom limit, so the field
    // has no visible lower edge.
    pen.fillStyle = clear(colour, random.between(0.3, 0.95) * (1 - y / (s.height * bottom)) ** 0.5)
    pen.beginPath()
    // An end angle of 7 is more than a full turn of about 6.28, which the canvas draws as a
    // complete circle. The other arcs and ellipses here rely on the same thing.
    pen.arc(x, y, r, 0, 7)
    pen.fill()
    // The radius passes 2.2 only when the draw behind it is above roughly 0.92, so about one star
    // in twelve gets a glow.
    if (r > 2.2) s.glow(x, y, 22, colour, 0.8)
  }
}

/**
 * Draws a halo, then the disc, then its craters. A crescent of zero gives a full moon; otherwise
 * it is the sideways shift of the bite, in radii, and a larger value leaves a thicker sickle. A
 * positive value keeps the left side lit.
 */
export function moon(s: Sheet, x: number, y: number, r: number, colour: string, crescent = 0): void {
  s.glow(x, y, r * 5, colour, 0.5)
  s.solid(
    (pen) => {
      pen.beginPath()
      pen.arc(x, y, r, 0, 7)
      pen.fillStyle = light(colour, 0.55)
      pen.fill()
      if (crescent) {
        // In this mode the fill removes paint instead of adding it. With crescent 0.5 the biting
        // disc has its left edge 0.42 r left of the centre, so a sickle about 0.56 r wide remains
        // at the height of that disc's centre.
        pen.globalCompositeOperation = 'destination-out'
        pen.beginPath()
        pen.arc(x + r * crescent, y - r * 0.18, r * 0.92, 0, 7)
        pen.fill()
      }
    },
    {
      rimWidth: 0,
      shadeWidth: crescent ? 0 : r * 0.3,
      shade: clear(mix(colour, '#5a4a90', 0.6), 0.4),
      inside: (pen) => {
        // The craters use a generator of their own with a fixed key, so they take no draws from
        // s.random. Their places and sizes are multiples of r, which makes the pattern scale with
        // the moon.
        const random = new Random('craters')
        smudge(pen, 2, (pen) => {
          for (let index = 0; index < 16; index++) {
            pen.beginPath()
            pen.ellipse(
              x + random.between(-r, r),
              y + random.between(-r, r),
              r * random.between(0.06, 0.26),
              r * random.between(0.05, 0.2),
              0.4,
              0,
              7,
            )
            pen.fillStyle = clear(mix(colour, '#5a4a90', 0.5), 0.22)
            pen.fill()
          }
        })
      },
    },
  )
}

/** Heights of a broken line, -1 to 1. */
function heights(random: Random, count: number, rough: number): number[] {
  // Adds eight triangle waves with random phases. A wave's weight is its frequency to the power of
  // minus rough, so a higher rough gives a smoother line: at 0.9 the wave of frequency 65 weighs
  // only about 0.023 against 1 for the first. Dividing by the sum of the weights keeps the result
  // within -1 to 1.
  const waves = [1, 2, 3, 5, 9, 17, 33, 65].map((frequency) => ({ frequency, phase: random.between(0, 99), weight: frequency ** -rough }))
  const total = waves.reduce((sum, wave) => sum + wave.weight, 0)
  return Array.from({ length: count }, (_, index) => {
    const x = index / count
    return (
      waves.reduce((sum, { frequency, phase, weight }) => {
        const u = x * frequency * 1.7 + phase
        // A triangle wave with period 2: u of 0 gives 1, u of 1 gives -1 and u of 1.5 gives 0.
        // Phases start at zero or above, so the remainder is not negative.
        const saw = Math.abs((u % 2) - 1) * 2 - 1
        return sum + saw * weight
      }, 0) / total
    )
  })
}

/**
 * Paints one mountain or hill line, filled down past the bottom of the sheet, and returns a
 * function giving its y at a given x so that other things can stand on it. The line lies between
 * base and base minus tall, and at lifts it further by multiples of tall. That callback gets x as
 * a fraction of the width and is also asked slightly outside 0 to 1.
 */
export function ridge(
  s: Sheet,
  base: number,
  tall: number,
  colour: string,
  {
    rough = 0.9,
    haze = colour,
    snow = '',
    facets = 0.5,
    at = (_: number) => 0,
  }: { rough?: number; haze?: string; snow?: string; facets?: number; at?: (x: number) => number } = {},
): (x: number) => number {
  const step = 3
  // Samples start 60 units left of the sheet, and the 40 extra ones add 120 units in all to cover
  // both margins. A width of 1200 gives 440 samples, from -60 to 1257.
  const count = Math.ceil(s.width / step) + 40
  const line = heights(s.random, count, rough).map(
    (value, index) => base - tall * (0.5 + 0.5 * value) - at((index * step - 60) / s.width) * tall,
  )
  // Returns the nearest sample without interpolation, so x of 0 reads index 20. Positions past
  // either end get the first or last sample.
  const y = (x: number) => line[Math.max(0, Math.min(count - 1, Math.round((x + 60) / step)))] ?? base
  // The sign is 1 when the light comes from the left. Multiplying a slope by it lets one test
  // below serve both light directions.
  const left = s.lamp[0] < 0 ? 1 : -1
  s.solid(
    (pen) => {
      const wash = pen.createLinearGradient(0, base - tall, 0, base + tall * 0.3)
      wash.addColorStop(0, colour)
      wash.addColorStop(1, haze)
      pen.beginPath()
      // The outline closes 60 units outside the sheet at the sides and the bottom, so only the
      // skyline edge falls within the picture.
      pen.moveTo(-60, s.height + 60)
      for (const [index, value] of line.entries()) pen.lineTo(index * step - 60, value)
      pen.lineTo(s.width + 60, s.height + 60)
      pen.fillStyle = wash
      pen.fill()
    },
    {
      rimWidth: facets ? 2 : 1.5,
      shadeWidth: 0,
      rim: clear(light(colour, 0.6), 0.5),
      inside: (pen) => {
        if (!facets) return
        // Slopes are measured between samples nine places to either side, which evens out small
        // jags. The loop bounds keep both indexes inside the line.
        const near = 9
        for (let index = near; index < count - near; index += 2) {
          // As y grows downward, ground that rises to the right has a negative difference, and
          // such ground faces left. With the light on the left, 300 falling to 274 gives -26: the
          // facet is lit, and its strength reaches the full value of facets.
          const slope = ((line[index + near] ?? 0) - (line[index - near] ?? 0)) * left
          const x = index * step - 60
          const top = line[index] ?? base
          const long = tall * s.random.between(0.25, 0.85)
          const lit = slope < 0
          const strength = Math.min(1, Math.abs(slope) / 26) * facets
          // A snow colour, when one is given, tints only the lit facets. Shaded ones take the
          // darkened rock colour either way.
          const tint = lit ? snow || light(colour, 0.5) : dark(colour, 0.6)
          const fall = pen.createLinearGradient(0, top, 0, top + long)
          fall.addColorStop(0, clear(tint, strength))
          fall.addColorStop(0.45, clear(tint, strength * 0.6))
          fall.addColorStop(1, clear(tint, 0))
          pen.fillStyle = fall
          pen.beginPath()
          // Shifts the foot of the facet downhill, so the streaks follow the slope: to the left on
          // slopes that face left and to the right on the others.
          const lean = (lit ? -1 : 1) * left * long * 0.35
          pen.moveTo(x - 4, top - 2)
          pen.lineTo(x + 7, top - 2)
          pen.lineTo(x + 12 + lean, top + long)
          pen.lineTo(x - 8 + lean, top + long)
          pen.fill()
        }
      },
    },
  )
  return y
}

/**
 * y is the middle of the band, not its top: with y 500 and tall 100 it covers 450 to 550. The
 * gradient is clear at both edges, so the band blends in, and a layer of cloud over the same span
 * breaks up its evenness.
 */
export function fog(s: Sheet, y: number, tall: number, colour: string, alpha = 0.6): void {
  const wash = s.pen.createLinearGradient(0, y - tall / 2, 0, y + tall / 2)
  wash.addColorStop(0, clear(colour, 0))
  wash.addColorStop(0.5, clear(colour, alpha))
  wash.addColorStop(1, clear(colour, 0))
  s.pen.fillStyle = wash
  s.pen.fillRect(-60, y - tall / 2, s.width + 120, tall)
  s.cloud(light(colour, 0.2), { top: y - tall / 2, bottom: y + tall / 2, alpha: alpha * 0.8, size: tall * 0.5, stretch: 4 })
}

/**
 * Draws one conifer as a single outline with nine tiers, standing at y with its tip tall units
 * above. The trunk goes first and reaches a little below y, so it sinks into the ground.
 */
export function pine(pen: Pen, random: Random, x: number, y: number, tall: number, colour: string): void {
  pen.fillStyle = colour
  pen.fillRect(x - tall * 0.014, y - tall * 0.2, tall * 0.028, tall * 0.22)
  const tiers = 9
  pen.beginPath()
  pen.moveTo(x, y - tall)
  const right: Point[] = []
  for (let tier = 1; tier <= tiers; tier++) {
    // Tiers are spread evenly over the top nine tenths of the height and widen downward. For a
    // tall of 100 the last one is near y - 10, with a half width of about 21 before the random
    // factor.
    const down = y - tall + (tier / tiers) * tall * 0.9
    const wide = (tier / tiers) ** 0.85 * tall * 0.21 * random.between(0.8, 1.15)
    pen.lineTo(x - wide, down + tall * 0.02)
    pen.lineTo(x - wide * 0.45, down - tall * 0.012)
    // The left edge is drawn from the tip down while the right edge is only collected. Putting
    // each pair at the front leaves the list running from the lowest tier up, so the outline
    // returns to the tip without crossing itself.
    right.unshift([x + wide * 0.45, down - tall * 0.012], [x + wide * random.between(0.85, 1.1), down + tall * 0.02])
  }
  for (const point of right) pen.lineTo(...point)
  pen.closePath()
  pen.fill()
}

/**
 * Plants the trees at random x values, with from and to as fractions of the width that by default
 * reach just past both sides. The feet go 0.08 of tall below the ground line, so no gap shows on a
 * slope. The whole grove goes through one solid call instead of one for each tree.
 */
export function pines(
  s: Sheet,
  ground: (x: number) => number,
  count: number,
  tall: number,
  colour: string,
  look: { rim?: number; from?: number; to?: number } = {},
): void {
  const from = (look.from ?? -0.03) * s.width
  const to = (look.to ?? 1.03) * s.width
  s.solid(
    (pen) => {
      for (let index = 0; index < count; index++) {
        const x = s.random.between(from, to)
        pine(
          pen,
          s.random,
          x,
          ground(x) + tall * 0.08,
          tall * s.random.between(0.6, 1.2),
          mix(colour, dark(colour, 0.5), s.random.next() * 0.6),
        )
      }
    },
    { rimWidth: look.rim ?? 2, shadeWidth: 0, rim: clear(s.rim, 0.4) },
  )
}

/** Dabs of a brush that together make foliage, smoke or a summer cloud, brighter towards the light. */
export function dabs(
  s: Sheet,
  pen: Pen,
  x: number,
  y: number,
  rx: number,
  ry: number,
  count: number,
  size: number,
  low: string,
  high: string,
  random = s.random,
): void {
  // The dabs are all worked out before painting because they have to be sorted first. Their
  // offsets lie in a unit circle, and rx and ry stretch that to the final ellipse.
  const marks = Array.from({ length: count }, () => {
    const angle = random.between(0, Math.PI * 2)
    // The square root spreads the dabs evenly over the area. A draw of 0.25 gives half the radius,
    // so a quarter of them fall in the inner quarter of the disc; without it they would crowd the
    // centre.
    const far = Math.sqrt(random.next())
    return {
      dx: Math.cos(angle) * far,
      dy: Math.sin(angle) * far,
      r: size * random.between(0.6, 1.3),
      turn: random.between(0, 3),
      play: random.between(-0.22, 0.22),
    }
  })
  // Sorts in descending order, so dabs that are low or turned away from the light come first and
  // the bright upper ones end up on top.
  marks.sort((a, b) => b.dy + b.dx * -s.lamp[0] - (a.dy + a.dx * -s.lamp[0]))
  for (const { dx, dy, r, turn, play } of marks) {
    // Half the dot product with the lamp direction is added to 0.5, so the side facing the lamp is
    // brighter, and play varies single dabs. The sum can leave 0 to 1, and it is clamped before
    // the power because a negative number to the power of 1.4 is not a number.
    const lit = 0.5 + 0.5 * (dx * s.lamp[0] + dy * s.lamp[1]) + play
    pen.beginPath()
    pen.ellipse(x + dx * rx, y + dy * ry, r, r * 0.62, turn, 0, 7)
    pen.fillStyle = mix(low, high, Math.max(0, Math.min(1, lit)) ** 1.4)
    pen.fill()
  }
}

/**
 * Grows the wood by recursion and, if leaf is a colour, hangs foliage on the twig ends. The first
 * solid call fills tips and the second reads them, so their order matters. A null leaf leaves a
 * bare tree.
 */
export function tree(s: Sheet, x: number, y: number, tall: number, bark: string, leaf: string | null, lean = 0): void {
  const tips: Point[] = []
  const random = s.random
  s.solid(
    (pen) => {
      const grow = (from: Point, angle: number, length: number, width: number, depth: number) => {
        const bend = random.between(-0.25, 0.25)
        const middle: Point = [from[0] + Math.cos(angle + bend) * length * 0.5, from[1] + Math.sin(angle + bend) * length * 0.5]
        const to: Point = [middle[0] + Math.cos(angle) * length * 0.5, middle[1] + Math.sin(angle) * length * 0.5]
        pen.lineCap = 'round'
        // A canvas stroke has one width along its length, so the curved branch is drawn as eight
        // short pieces to make it taper. The last piece has about 0.69 of the starting width,
        // close to the 0.62 that the child branches begin with.
        for (let step = 0; step < 8; step++) {
          const t = step / 8
          const u = (step + 1) / 8
          // A point on the quadratic curve from the branch's start to its end, with middle as the
          // control point.
          const at = (k: number): Point => [
            (1 - k) ** 2 * from[0] + 2 * k * (1 - k) * middle[0] + k * k * to[0],
            (1 - k) ** 2 * from[1] + 2 * k * (1 - k) * middle[1] + k * k * to[1],
          ]
          pen.beginPath()
          pen.moveTo(...at(t))
          pen.lineTo(...at(u))
          pen.lineWidth = width * (1 - t * 0.35)
          pen.strokeStyle = bark
          pen.stroke()
        }
        if (depth === 0) {
          tips.push(to)
          return
        }
        // The two levels above the outermost twigs also carry leaves, which fills the inside of
        // the crown. Together with the ends this gives between 56 and 156 leaf clusters.
        if (depth < 3) tips.push(to)
        const forks = depth > 3 ? 2 : random.chance(0.6) ? 3 : 2
        // Spreads the forks evenly around the parent's angle: two go to -0.25 and 0.25 of the
        // random spread, three to about -0.33, 0 and 0.33. Each child is shorter and thinner, and
        // depth falls by one until it reaches zero.
        for (let fork = 0; fork < forks; fork++)
          grow(
            to,
            angle + ((fork + 0.5) / forks - 0.5) * random.between(1, 1.7) + random.between(-0.15, 0.15),
            length * random.between(0.62, 0.84),
            width * 0.62,
            depth - 1,
          )
      }
      // Minus a quarter turn points up, since y grows downward. lean is added in radians, so a
      // positive value tilts the tree to the right.
      grow([x, y], -Math.PI / 2 + lean, tall * 0.34, tall * 0.075, 5)
    },
    { rimWidth: 3, shadeWidth: 7 },
  )
  if (!leaf) return
  s.solid(
    (pen) => {
      for (const [tipX, tipY] of tips)
        dabs(s, pen, tipX, tipY, tall * 0.11, tall * 0.08, 16, tall * 0.02, dark(leaf, 0.45), light(leaf, 0.25))
    },
    { rimWidth: 2, shadeWidth: 12, shade: clear(s.shade, 0.4) },
  )
}

/** Mirrors what stands above the waterline, broken by ripples. */
export function water(s: Sheet, top: number, tint: string, { alpha = 0.42, squash = 1, glint = '#ffffff' } = {}): void {
  // The strips are read from a copy taken before any water is painted. Reading from the sheet
  // itself would pick up strips already drawn and mirror the mirror image.
  const before = s.copy().canvas
  const { pen } = s
  const offset = 48
  pen.save()
  // With the transform reset, positions count in raw canvas pixels. That is why offset is added to
  // top for both the source and the target rows.
  pen.resetTransform()
  for (let row = 0; row < s.height - top + offset; row += 2) {
    const deep = row / (s.height - top)
    // The ripples grow with depth: the sideways swing is 1.5 pixels at the waterline and about
    // 14.5 at the bottom, and the waves also get longer on the way down.
    const sway = Math.sin((row * 0.42) / (1 + deep * 2.4) + Math.sin(row * 0.09) * 2) * (1.5 + deep * 13)
    // The further a row lies below the waterline, the higher the source strip. With squash 1 and
    // no sway, row 100 reads 102 pixels above the line; a larger squash climbs faster and flattens
    // the reflection. Rows that would read above the copy's top edge are skipped.
    const from = top + offset - 2 - (row * squash + sway * 0.35)
    if (from < 0) continue
    // Strips are 2 pixels high in the source but 2.6 on the sheet, so neighbours overlap and no
    // seams show between the rows.
    pen.drawImage(before, 0, from, before.width, 2, sway - 8, top + offset + row, before.width + 16, 2.6)
  }
  pen.restore()
  // Tints the reflection more strongly with depth. The lower opacity is capped at 1, because alpha
  // times 1.9 passes that for alpha above about 0.53.
  const wash = pen.createLinearGradient(0, top, 0, s.height)
  wash.addColorStop(0, clear(tint, alpha * 0.5))
  wash.addColorStop(1, clear(dark(tint, 0.3), Math.min(1, alpha * 1.9)))
  pen.fillStyle = wash
  pen.fillRect(-60, top, s.width + 120, s.height - top + 60)
  pen.save()
  pen.globalCompositeOperation = 'screen'
  for (let index = 0; index < 170; index++) {
    // The power gathers glints near the waterline, where they are also short and thin. Before the
    // random factor the half length grows from 12 to 102 towards the bottom, which makes the
    // surface seem to come nearer.
    const deep = s.random.next() ** 1.5
    const y = top + deep * (s.height - top)
    const long = (12 + deep * 90) * s.random.between(0.4, 1.4)
    const x = s.random.between(-20, s.width + 20)
    stroke(
      pen,
      [
        [x - long, y],
        [x, y + 1],
        [x + long, y],
      ],
      1 + deep * 4,
      clear(glint, s.random.between(0.04, 0.26)),
    )
  }
  pen.restore()
}

/**
 * Fans count thin wedges of light out from one point. angle is the middle direction and spread the
 * furthest turn to either side, both in radians.
 */
export function shafts(s: Sheet, x: number, y: number, angle: number, spread: number, colour: string, count = 7, alpha = 0.22): void {
  s.soft(
    (pen) => {
      // A little more than the sheet's diagonal, so a wedge from a source on the sheet reaches
      // past any corner. The gradient is already clear at 0.9 of this length, which hides the
      // wedge's straight end.
      const long = Math.hypot(s.width, s.height) * 1.1
      for (let index = 0; index < count; index++) {
        const a = angle + s.random.between(-spread, spread)
        const wide = s.random.between(0.012, 0.05)
        const wash = pen.createRadialGradient(x, y, 0, x, y, long)
        wash.addColorStop(0, clear(colour, 1))
        wash.addColorStop(0.9, clear(colour, 0))
        pen.beginPath()
        pen.moveTo(x, y)
        pen.lineTo(x + Math.cos(a - wide) * long, y + Math.sin(a - wide) * long)
        pen.lineTo(x + Math.cos(a + wide) * long, y + Math.sin(a + wide) * long)
        pen.fillStyle = wash
        pen.fill()
      }
    },
    9,
    alpha,
    'screen',
  )
}

export type Drift = 'snow' | 'rain' | 'petals' | 'fireflies' | 'embers' | 'dust' | 'bubbles' | 'leaves'

/**
 * Fills the air with one kind of particle in one of three ways: glowing specks, slanted streaks
 * for rain, or two layers of separate shapes for the rest. Petals and leaves share the four-point
 * outline at the end.
 */
export function drift(s: Sheet, kind: Drift, count: number, colour: string): void {
  const { random, pen } = s
  if (kind === 'fireflies' || kind === 'embers' || kind === 'dust') {
    for (let index = 0; index < count; index++) {
      const x = random.between(0, s.width)
      const y = random.between(s.height * 0.2, s.height)
      // Cubing keeps most specks close to the smallest radius of 1.2, with a few growing towards
      // 5.2.
      const r = random.next() ** 3 * 4 + 1.2
      s.glow(x, y, r * 7, colour, kind === 'dust' ? 0.35 : 0.8)
      pen.fillStyle = light(colour, 0.6)
      pen.globalAlpha = kind === 'dust' ? 0.5 : 1
      pen.beginPath()
      pen.ellipse(x, y, r * 0.7, r * (kind === 'embers' ? 1.5 : 0.7), 0.4, 0, 7)
      pen.fill()
      // There is no save around this loop, so the opacity is put back by hand. Otherwise the half
      // opacity used for dust would carry over to whatever the pen paints next.
      pen.globalAlpha = 1
    }
    return
  }
  if (kind === 'rain') {
    pen.save()
    pen.globalCompositeOperation = 'screen'
    for (let index = 0; index < count; index++) {
      const x = random.between(-50, s.width + 50)
      const y = random.between(-50, s.height)
      const long = random.between(30, 90)
      // A streak moves left by a fifth of its length as it falls: one 50 units long ends 10 units
      // to the left of its start.
      stroke(
        pen,
        [
          [x, y],
          [x - long * 0.1, y + long * 0.5],
          [x - long * 0.2, y + long],
        ],
        random.between(1, 2.4),
        clear(colour, random.between(0.15, 0.5)),
      )
    }
    pen.restore()
    return
  }
  // The first pass paints the full count of small particles and the second adds about 16 in 100
  // larger, fainter ones in front, which gives depth. A count of 100 therefore paints 116, and 10
  // paints 12, as the loop rounds a fraction up.
  for (const near of [0, 1]) {
    s.soft(
      (layer) => {
        for (let index = 0; index < (near ? count * 0.16 : count); index++) {
          const x = random.between(0, s.width)
          const y = random.between(0, s.height)
          const r = (near ? random.between(7, 15) : random.between(1.4, 5)) * (kind === 'snow' || kind === 'bubbles' ? 0.75 : 1.6)
          // Moving and turning the layer lets the outlines below be written around zero. The
          // matching restore keeps one particle's turn from adding to the next.
          layer.save()
          layer.translate(x, y)
          layer.rotate(random.between(0, 6))
          if (kind === 'bubbles') {
            layer.beginPath()
            layer.arc(0, 0, r * 1.2, 0, 7)
            layer.strokeStyle = clear(colour, 0.8)
            layer.lineWidth = 1.4
            layer.stroke()
          } else if (kind === 'snow') {
            layer.beginPath()
            layer.arc(0, 0, r, 0, 7)
            layer.fillStyle = clear(colour, 0.85)
            layer.fill()
          } else {
            layer.beginPath()
            trace(
              layer,
              [
                [-r, 0],
                [0, -r * 0.55],
                [r, 0],
                [0, r * 0.4],
              ],
              true,
              kind === 'leaves' ? 0.5 : 1,
            )
            layer.fillStyle = mix(colour, '#ffffff', random.between(0, 0.5))
            layer.fill()
          }
          layer.restore()
        }
      },
      near ? 3.5 : 0.4,
      near ? 0.6 : 0.9,
    )
  }
}

/**
 * The lantern and hair fields hold colours, and setting lantern is what puts one in the hand. Hair
 * shows as the head colour in any case, but falls down the back only together with dress.
 */
export interface Walker {
  hat?: 'hood' | 'brim' | 'point' | 'none'
  staff?: boolean
  lantern?: string
  sword?: boolean
  dress?: boolean
  child?: boolean
  hair?: string
}

/** A small person seen from behind, to give a place its size and its story. */
export function walker(s: Sheet, x: number, y: number, tall: number, cloth: string, look: Walker = {}): void {
  // The figure is drawn in units of a hundredth of tall, with its origin between the feet and up
  // as negative y. The bare head ends near -98, so a pointed hat at -122 stands taller than tall
  // says.
  const u = tall / 100
  s.soft((pen) => {
    pen.beginPath()
    // The shadow slides away from the lamp. It is painted before s.at, so its offset and radii are
    // multiplied by u here.
    pen.ellipse(x - s.lamp[0] * 20 * u, y, 34 * u, 4.5 * u, 0, 0, 7)
    pen.fillStyle = clear('#05030f', 0.7)
    pen.fill()
  }, 3 * u)
  s.at(x, y, u, 0, () => {
    // This wide glow goes down before the body, so the figure stands dark against it. The small
    // glow at the end comes last and spills over the cloth.
    if (look.lantern) s.glow(31, -44, 130, look.lantern, 0.9)
    s.solid(
      (pen) => {
        // The parts overlap, so the order counts: legs under the coat, then head, hat and long
        // hair, and finally the arms, staff and sword. The sword lies over the coat because the
        // figure is seen from behind.
        pen.fillStyle = dark(cloth, 0.55)
        pen.beginPath()
        pen.roundRect(-9, -26, 7, 26, 2)
        pen.roundRect(3, -27, 7, 27, 2)
        pen.fill()
        shape(
          look.dress
            ? [
                [-5, -80],
                [5, -80],
                [10, -76],
                [9, -54],
                [24, -12],
                [0, -8],
                [-24, -12],
                [-9, -54],
                [-10, -76],
              ]
            : [
                [-6, -82],
                [6, -82],
                [13, -76],
                [17, -50],
                [22, -16],
                [6, -13],
                [-5, -17],
                [-20, -13],
                [-16, -50],
                [-13, -76],
              ],
          cloth,
          0.8,
        )(pen)
        pen.beginPath()
        pen.ellipse(0, -89, 7.2, 8.6, 0, 0, 7)
        pen.fillStyle = look.hair ?? dark(cloth, 0.4)
        pen.fill()
        if (look.hat === 'hood')
          shape(
            [
              [0, -101],
              [9, -94],
              [11, -80],
              [0, -74],
              [-11, -80],
              [-9, -94],
            ],
            light(cloth, 0.06),
            1,
          )(pen)
        if (look.hat === 'brim') {
          shape(
            [
              [-19, -92],
              [-8, -95],
              [-7, -102],
              [7, -102],
              [8, -95],
              [19, -92],
              [0, -89],
            ],
            dark(cloth, 0.3),
            0.6,
          )(pen)
        }
        if (look.hat === 'point')
          shape(
            [
              [-19, -91],
              [-8, -95],
              [4, -122],
              [9, -94],
              [19, -91],
              [0, -87],
            ],
            dark(cloth, 0.3),
            0.5,
          )(pen)
        if (look.hair && look.dress)
          shape(
            [
              [-8, -92],
              [8, -92],
              [10, -64],
              [0, -54],
              [-10, -64],
            ],
            look.hair,
            0.9,
          )(pen)
        // The sleeve ends at 31, -56, just above the lantern's box, which starts at -54 and is
        // centred on x 31. Moving one means moving the other and both glows.
        if (look.lantern)
          stroke(
            pen,
            [
              [11, -74],
              [22, -66],
              [31, -56],
            ],
            7,
            cloth,
            0.7,
          )
        // The second stroke is the arm, and it ends on the staff itself at about -23, -58.
        if (look.staff) {
          stroke(
            pen,
            [
              [-24, -112],
              [-23, -50],
              [-22, 0],
            ],
            3.4,
            '#3a2418',
            0.9,
          )
          stroke(
            pen,
            [
              [-11, -74],
              [-18, -64],
              [-23, -58],
            ],
            7,
            cloth,
            0.7,
          )
        }
        if (look.sword)
          stroke(
            pen,
            [
              [14, -84],
              [-2, -56],
              [-16, -26],
            ],
            4,
            '#2a2030',
            0.8,
          )
      },
      { rimWidth: Math.max(1.2, 2.2 * u), shadeWidth: 8 * u },
    )
    const { lantern } = look
    if (lantern) {
      // The lantern has its own solid call with no rim or shade, so it stays evenly bright and
      // lies over the sleeve.
      s.solid(
        (pen) => {
          pen.beginPath()
          pen.roundRect(27, -54, 8, 12, 2)
          pen.fillStyle = light(lantern, 0.6)
          pen.fill()
        },
        { rimWidth: 0, shadeWidth: 0 },
      )
      s.glow(31, -48, 36, lantern, 1)
    }
  })
}

/**
 * Paints the wall first, then the windows, then a roof chosen by kind. x is the centre and y the
 * foot of the wall. A flat house gets no roof, and the other roofs take their size from wide, so a
 * taller wall does not make a taller roof.
 */
export function house(
  s: Sheet,
  x: number,
  y: number,
  wide: number,
  tall: number,
  wall: string,
  roof: string,
  lamp: string,
  { kind = 'gable', lit = 0.6 }: { kind?: 'gable' | 'tower' | 'pagoda' | 'flat' | 'dome'; lit?: number } = {},
): void {
  const r = s.random
  s.solid(
    (pen) => {
      pen.fillStyle = wall
      pen.fillRect(x - wide / 2, y - tall, wide, tall + 4)
    },
    {
      rimWidth: 2,
      shadeWidth: wide * 0.22,
      inside: (pen) => {
        for (let index = 0; index < 16; index++) {
          pen.fillStyle = clear(r.chance(0.5) ? light(wall, 0.3) : dark(wall, 0.5), 0.16)
          pen.fillRect(x + r.between(-0.5, 0.4) * wide, y - r.next() * tall, wide * r.between(0.06, 0.24), tall * 0.03)
        }
      },
    },
  )
  // The windows divide the wall evenly, with at least one in each direction. A wall 200 wide gets
  // 5 columns of 40, or 8 columns of 25 when flat, where the closer grid suits a city block.
  const columns = Math.max(1, Math.round(wide / (kind === 'flat' ? 24 : 42)))
  const rows = Math.max(1, Math.round(tall / (kind === 'flat' ? 34 : 62)))
  const [cw, ch] = [wide / columns, tall / rows]
  for (let column = 0; column < columns; column++)
    for (let row = 0; row < rows; row++) {
      const on = r.chance(lit)
      const [wx, wy] = [x - wide / 2 + (column + 0.5) * cw, y - tall + (row + 0.5) * ch]
      const [ww, wh] = [cw * 0.38, ch * 0.46]
      s.pen.fillStyle = on ? mix(light(lamp, 0.2), '#ff9a50', r.next() * 0.4) : dark(wall, 0.6)
      s.pen.beginPath()
      if (kind === 'flat') s.pen.rect(wx - ww / 2, wy - wh / 2, ww, wh)
      else s.pen.roundRect(wx - ww / 2, wy - wh / 2, ww, wh, [ww / 2, ww / 2, 1, 1])
      s.pen.fill()
      if (on) {
        // Only lit windows get the dark cross bars. The glow follows them, so the light also
        // spreads over the bars and the wall around.
        s.pen.fillStyle = clear(dark(wall, 0.7), 0.7)
        s.pen.fillRect(wx - 0.8, wy - wh / 2, 1.6, wh)
        s.pen.fillRect(wx - ww / 2, wy - 1, ww, 1.6)
        s.glow(wx, wy, Math.max(cw, ch) * 0.95, lamp, 0.42)
      }
    }
  // Paints a roof from an outline and adds twelve sagging rows of tiles. They lie 0.08 of wide
  // apart from the top of the wall upward, so a house 100 wide has them from 0 to 88 units above
  // the wall.
  const cover = (points: Point[], tension = 0.2) =>
    s.solid(shape(points, roof, tension), {
      rimWidth: 2.4,
      shadeWidth: wide * 0.14,
      inside: (pen) => {
        for (let row = 0; row < 12; row++)
          stroke(
            pen,
            [
              [x - wide, y - tall - row * wide * 0.08],
              [x, y - tall - row * wide * 0.08 + 2],
              [x + wide, y - tall - row * wide * 0.08],
            ],
            1.6,
            clear(dark(roof, 0.6), 0.5),
            0.8,
          )
      },
    })
  const top = y - tall
  if (kind === 'gable') {
    cover([
      [x - wide * 0.6, top + 6],
      [x - wide * 0.06, top - wide * 0.55],
      [x + wide * 0.06, top - wide * 0.55],
      [x + wide * 0.6, top + 6],
    ])
    // The chimney comes after the roof so that it stands in front of it. It runs from 0.26 to 0.62
    // of wide above the wall, which hides its foot against the slope and brings its top just over
    // the ridge at 0.55.
    s.solid(
      (pen) => {
        pen.fillStyle = dark(wall, 0.2)
        pen.fillRect(x + wide * 0.2, top - wide * 0.62, wide * 0.11, wide * 0.36)
      },
      { rimWidth: 1.6, shadeWidth: 3 },
    )
  } else if (kind === 'tower')
    cover(
      [
        [x - wide * 0.66, top + 6],
        [x - wide * 0.2, top - wide * 0.9],
        [x, top - wide * 1.9],
        [x + wide * 0.2, top - wide * 0.9],
        [x + wide * 0.66, top + 6],
      ],
      0.5,
    )
  else if (kind === 'dome') {
    cover(
      [
        [x - wide * 0.56, top + 4],
        [x - wide * 0.5, top - wide * 0.36],
        [x, top - wide * 0.64],
        [x + wide * 0.5, top - wide * 0.36],
        [x + wide * 0.56, top + 4],
      ],
      1,
    )
  } else if (kind === 'pagoda')
    for (let tier = 0; tier < 3; tier++) {
      // Higher tiers shrink by a fifth of wide and rise by 0.42 of it: for a wide of 100 the last
      // has a width of 60 and sits 84 above the wall.
      const w = wide * (1 - tier * 0.2)
      const lift = top - tier * wide * 0.42
      // The upper tiers have a small storey of their own under the roof, with three lit windows.
      // It reaches down to the level of the tier below and is painted over that roof's peak, so
      // the tiers must be built from the bottom up.
      if (tier) {
        s.pen.fillStyle = light(wall, 0.05)
        s.pen.fillRect(x - w * 0.38, lift, w * 0.76, wide * 0.42)
        s.pen.fillStyle = clear(lamp, 0.85)
        for (let index = -1; index <= 1; index++) s.pen.fillRect(x + index * w * 0.22 - w * 0.06, lift + wide * 0.16, w * 0.12, wide * 0.18)
        s.glow(x, lift + wide * 0.25, w * 0.6, lamp, 0.4)
      }
      cover(
        [
          [x - w * 0.84, lift - wide * 0.07],
          [x - w * 0.62, lift + wide * 0.07],
          [x + w * 0.62, lift + wide * 0.07],
          [x + w * 0.84, lift - wide * 0.07],
          [x + w * 0.42, lift - wide * 0.13],
          [x + w * 0.22, lift - wide * 0.24],
          [x - w * 0.22, lift - wide * 0.24],
          [x - w * 0.42, lift - wide * 0.13],
        ],
        0.5,
      )
    }
}

export function lampPost(s: Sheet, x: number, y: number, tall: number, lamp: string): void {
  s.solid(
    (pen) => {
      stroke(
        pen,
        [
          [x, y],
          [x, y - tall * 0.5],
          [x, y - tall],
        ],
        tall * 0.04,
        '#15101f',
        0.9,
      )
      shape(
        [
          [x - tall * 0.06, y - tall],
          [x + tall * 0.06, y - tall],
          [x + tall * 0.045, y - tall * 0.88],
          [x - tall * 0.045, y - tall * 0.88],
        ],
        light(lamp, 0.4),
        0.1,
      )(pen)
      shape(
        [
          [x - tall * 0.08, y - tall],
          [x, y - tall * 1.07],
          [x + tall * 0.08, y - tall],
        ],
        '#15101f',
        0.2,
      )(pen)
    },
    { rimWidth: 1.6, shadeWidth: 0 },
  )
  // Both glows are centred at 0.94 of the height, the middle of the glass between 0.88 and 1. The
  // wide one lights the surroundings and the small one makes the bright core.
  s.glow(x, y - tall * 0.94, tall * 0.9, lamp, 0.85)
  s.glow(x, y - tall * 0.94, tall * 0.22, lamp, 1)
}

/**
 * Scatters a flock around x and y, up to 9 sizes sideways and 4 up or down, so a size of 10 fills
 * about 180 by 80 units.
 */
export function birds(s: Sheet, x: number, y: number, count: number, size: number, colour: string): void {
  for (let index = 0; index < count; index++) {
    const [bx, by, k] = [x + s.random.between(-1, 1) * size * 9, y + s.random.between(-1, 1) * size * 4, size * s.random.between(0.5, 1.2)]
    const flap = s.random.between(0.1, 0.7)
    stroke(
      s.pen,
      [
        [bx - k, by - k * flap],
        [bx - k * 0.4, by - k * flap * 0.9],
        [bx, by],
      ],
      k * 0.2,
      colour,
      0.3,
    )
    // The second wing meets the first at the body, but its tip is raised only 0.8 as far, which
    // makes the bird look tilted.
    stroke(
      s.pen,
      [
        [bx + k, by - k * flap * 0.8],
        [bx + k * 0.4, by - k * flap * 0.9],
        [bx, by],
      ],
      k * 0.2,
      colour,
      0.3,
    )
  }
}

/** A sailing ship. */
export function ship(s: Sheet, x: number, y: number, size: number, hull: string, sail: string): void {
  // The ship is laid out for a size of 100, where the hull is 168 units wide and the tallest mast
  // rises 150 above y. Masts, sails, hull and lights follow in that order, so the hull hides the
  // feet of the masts.
  s.at(x, y, size / 100, 0, () => {
    s.solid(
      (pen) => {
        for (const [mx, top] of [
          [-44, -120],
          [2, -150],
          [44, -112],
        ] as const)
          stroke(
            pen,
            [
              [mx, 0],
              [mx, top / 2],
              [mx, top],
            ],
            4,
            hull,
            0.9,
          )
        stroke(
          pen,
          [
            [66, -18],
            [90, -34],
            [112, -46],
          ],
          4,
          hull,
          0.9,
        )
      },
      { rimWidth: 1, shadeWidth: 0 },
    )
    s.solid(
      (pen) => {
        for (const [mx, top, wide] of [
          [-44, -120, 22],
          [2, -150, 27],
          [44, -112, 21],
        ] as const)
          for (let tier = 0; tier < 3; tier++) {
            // top is negative, so the three sails hang downward from just below the masthead. On
            // the mast of -120 they start at -112, -78.7 and -45.3, and each is about 29 high,
            // which leaves narrow gaps.
            const a = top + 8 + (tier * -top) / 3.6
            // Lower sails are wider, at 0.7, 0.88 and 1.06 of the given half width, and slightly
            // darker too.
            const k = wide * (0.7 + tier * 0.18)
            shape(
              [
                [mx - k, a],
                [mx + k, a],
                [mx + k * 1.1 + 7, a + -top / 7],
                [mx + k * 1.12, a + -top / 4.1],
                [mx - k * 1.05, a + -top / 4.1],
                [mx - k + 5, a + -top / 7],
              ],
              mix(sail, dark(sail, 0.4), tier * 0.14),
              0.5,
            )(pen)
          }
        shape(
          [
            [50, -104],
            [106, -42],
            [56, -30],
          ],
          sail,
          0.3,
        )(pen)
      },
      { rimWidth: 2, shadeWidth: 9 },
    )
    s.solid(
      shape(
        [
          [-84, -26],
          [-74, -6],
          [-60, 14],
          [56, 14],
          [74, -4],
          [84, -22],
          [50, -14],
          [-40, -12],
          [-60, -26],
        ],
        hull,
        0.4,
      ),
      { rimWidth: 2, shadeWidth: 8 },
    )
    for (let index = -3; index <= 3; index++) s.glow(index * 14, 0, 12, '#ffcf80', 0.9)
  })
}

/** Walls, floor and ceiling that run towards one point. Depth 0 is the picture's plane, 1 the back wall. */
export class Room {
  readonly s: Sheet
  /**
   * The size of the back wall relative to the opening. It must be above zero, because the
   * projection divides by it; smaller values make the room look deeper.
   */
  readonly back: number
  readonly cx: number
  readonly cy: number

  /**
   * The centre arrives as fractions of the sheet and is stored in sheet units. It is the point
   * that lines running into the depth aim at.
   */
  constructor(s: Sheet, back = 0.36, cx = 0.5, cy = 0.42) {
    this.s = s
    this.back = back
    this.cx = cx * s.width
    this.cy = cy * s.height
  }

  /** x and y run from -1 to 1 across the opening. */
  at(x: number, y: number, z: number): Point {
    // The scale falls from 1 at depth 0 to back at depth 1, as in true perspective and not in a
    // straight line. With back 0.36, depth 0.5 gives about 0.53 rather than 0.68, so equal steps
    // look smaller further in.
    const k = 1 / (1 + z * (1 / this.back - 1))
    // Half the sheet would be 0.5; using 0.56 puts the room's front edges outside the picture, so
    // they do not show.
    const edge = [x * this.s.width * 0.56, y * this.s.height * 0.56] as const
    // The centre moves from the middle of the sheet towards cx and cy as the scale shrinks. On a
    // sheet 1000 high with cy at 420, the middle of the back wall lands at about 449.
    return [this.cx * (1 - k) + (this.s.width / 2) * k + edge[0] * k, this.cy * (1 - k) + (this.s.height / 2) * k + edge[1] * k]
  }

  /**
   * Projects the corners and fills the shape they form, so they must be given in order around its
   * edge. The first lineTo on an empty path acts as a moveTo. Passing another pen draws the same
   * face on a different layer.
   */
  face(corners: [x: number, y: number, z: number][], fill: string | CanvasGradient, pen: Pen = this.s.pen): void {
    pen.beginPath()
    for (const corner of corners) pen.lineTo(...this.at(...corner))
    pen.closePath()
    pen.fillStyle = fill
    pen.fill()
  }

  /**
   * Paints the five inner faces of the box over whatever lies beneath, so it belongs before
   * planks, books and furniture.
   */
  shell(wall: string, floor: string, ceiling: string): void {
    const { s } = this
    this.face(
      [
        [-1, -1, 1],
        [1, -1, 1],
        [1, 1, 1],
        [-1, 1, 1],
      ],
      wall,
    )
    // Each gradient starts dark at the viewer's end and reaches the plain colour at the back wall,
    // which draws the eye into the room.
    const wash = (from: Point, to: Point, colour: string, near: number) => {
      const g = s.pen.createLinearGradient(...from, ...to)
      g.addColorStop(0, dark(colour, near))
      g.addColorStop(1, colour)
      return g
    }
    this.face(
      [
        [-1, -1, 0],
        [-1, -1, 1],
        [-1, 1, 1],
        [-1, 1, 0],
      ],
      wash([0, 0], this.at(-1, 0, 1), dark(wall, 0.15), 0.6),
    )
    this.face(
      [
        [1, -1, 0],
        [1, -1, 1],
        [1, 1, 1],
        [1, 1, 0],
      ],
      wash([s.width, 0], this.at(1, 0, 1), dark(wall, 0.1), 0.6),
    )
    this.face(
      [
        [-1, -1, 0],
        [1, -1, 0],
        [1, -1, 1],
        [-1, -1, 1],
      ],
      wash([0, 0], [0, this.at(0, -1, 1)[1]], ceiling, 0.6),
    )
    this.face(
      [
        [-1, 1, 0],
        [1, 1, 0],
        [1, 1, 1],
        [-1, 1, 1],
      ],
      wash([0, s.height], [0, this.at(0, 1, 1)[1]], floor, 0.5),
    )
  }

  planks(colour: string, count = 16): void {
    for (let index = 0; index <= count; index++) {
      // Spreads the seams from -1 to 1 across the floor. Each keeps its x from front to back, so
      // the projection makes them run together in the distance.
      const x = (index / count) * 2 - 1
      const a = this.at(x, 1, 0)
      const b = this.at(x, 1, 1)
      this.s.pen.strokeStyle = clear(dark(colour, 0.7), 0.6)
      this.s.pen.lineWidth = 2
      this.s.pen.beginPath()
      this.s.pen.moveTo(...a)
      this.s.pen.lineTo(...b)
      this.s.pen.stroke()
      // Lightens every second board. An even count keeps the last tint inside the right wall: with
      // 16, index 15 covers 0.875 to 1 and index 16 draws only its seam.
      if (index % 2)
        this.face(
          [
            [x, 1, 0],
            [x + 2 / count, 1, 0],
            [x + 2 / count, 1, 1],
            [x, 1, 1],
          ],
          clear(light(colour, 0.3), 0.12),
        )
    }
  }

  /** Shelves full of books along a side wall (side -1 or 1) or, with side 0, the back wall. */
  books(side: number, colours: string[], { rows = 7, from = 0.05, to = 0.95, top = -0.95, bottom = 0.95, wood = '#3a2018' } = {}): void {
    const r = this.s.random
    // Turns a place along the shelf into a room point. On a side wall, along is the depth; on the
    // back wall it becomes x, so 0.5 is the middle. The 0.995 holds the shelves just in front of
    // the wall.
    const spot = (along: number, y: number): [number, number, number] => (side ? [side * 0.995, y, along] : [along * 2 - 1, y, 0.995])
    this.face([spot(from, top), spot(to, top), spot(to, bottom), spot(from, bottom)], dark(wood, 0.55))
    const tall = (bottom - top) / rows
    for (let row = 0; row < rows; row++) {
      // y grows downward, so foot is the lower edge of the row and a book's top is foot minus its
      // height.
      const foot = top + (row + 1) * tall
      let along = from + 0.004
      while (along < to - 0.01) {
        const wide = r.between(0.007, 0.017) * (side ? 1.1 : 0.9)
        const high = tall * r.between(0.6, 0.86)
        const colour = mix(r.pick(colours), '#000000', r.between(0, 0.35))
        // About one place in seventeen stays empty. The position still advances by that width,
        // which leaves a gap on the shelf.
        if (r.chance(0.94)) {
          this.face([spot(along, foot - high), spot(along + wide, foot - high), spot(along + wide, foot), spot(along, foot)], colour)
          // A pale band across the spine, between 0.74 and 0.8 of the book's height.
          this.face(
            [
              spot(along, foot - high * 0.8),
              spot(along + wide, foot - high * 0.8),
              spot(along + wide, foot - high * 0.74),
              spot(along, foot - high * 0.74),
            ],
            clear('#f0d090', 0.55),
          )
        }
        // The extra 0.08 of the width leaves a thin dark line between neighbours, where the
        // backing shows through.
        along += wide * 1.08
      }
      this.face([spot(from, foot), spot(to, foot), spot(to, foot + tall * 0.07), spot(from, foot + tall * 0.07)], light(wood, 0.12))
    }
    // Puts five uprights at quarter steps, by default at 0.05, 0.275, 0.5, 0.725 and 0.95, over
    // the books they cross. The small allowance keeps rounding in the sums from losing the last
    // one. to must be greater than from, as a step of zero would not end the loop.
    for (let along = from; along <= to + 0.001; along += (to - from) / 4)
      this.face(
        [spot(along - 0.006, top), spot(along + 0.006, top), spot(along + 0.006, bottom), spot(along - 0.006, bottom)],
        light(wood, 0.06),
      )
  }
}
