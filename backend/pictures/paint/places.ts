/*
 * Paints whole scenes onto a sheet, one function to a scene, and gathers them in a lookup table
 * keyed by name. A scene gets the sheet, a set of colours and a flag that leaves out figures or
 * loose details; it returns nothing, because the result is what ends up on the sheet. Painting
 * goes from back to front, so a later call covers an earlier one and the order of calls is part of
 * the picture. Most positions are fractions of the sheet's width and height, which lets one scene
 * fit different proportions. Scenes share the sheet's pen, its random source and a few small
 * helpers for objects that recur.
 */
import { clear, dark, light, mix, type Pen, type Point, type Sheet, shape, smudge, stroke, trace } from './brush.ts'
import {
  birds,
  dabs,
  drift,
  fog,
  house,
  lampPost,
  moon,
  pine,
  pines,
  Room,
  ridge,
  shafts,
  ship,
  sky,
  stars,
  type Tone,
  tree,
  walker,
  water,
} from './things.ts'

/**
 * Functions with fewer parameters fit this type too: viaduct, orbit and balloons take just the
 * sheet and the tone, so passing true for bare changes nothing in them. Elsewhere bare drops the
 * figures, or, where a scene has none, a loose detail such as the lantern in carriage, the rising
 * strand in office or the lower cloud in islands.
 */
type Place = (s: Sheet, t: Tone, bare: boolean) => void

/**
 * Fixed instead of taken from the tone, so the gilt details in carriage, theatre, office, hall and
 * the other scenes that use it keep one colour whatever palette is passed in.
 */
const gold = '#e8c27a'
/**
 * Wraps a constant height as a ground function, because pines takes a function of x such as the
 * one ridge returns. flat(h * 0.95) answers 0.95h for each x, so the trees stand on a level line.
 */
const flat = (y: number) => () => y

/**
 * Points are fractions of the sheet, listed from left to right along the top edge of the land; the
 * rest of the outline is added here. At least one point is needed, since Math.min of an empty list
 * is Infinity and gives the gradient no usable start. When low is left out it is worked out from
 * the colour of the same call.
 */
function mound(s: Sheet, points: [number, number][], colour: string, low = dark(colour, 0.5), rim = 4): void {
  s.solid(
    (pen) => {
      // The gradient starts at the highest point, which is the smallest y because y grows
      // downwards. In lighthouse that is 0.63, so on a sheet 1000 high the colour runs from 630
      // down to 1000 and the crest gets the pure top colour.
      const wash = pen.createLinearGradient(0, Math.min(...points.map(([, y]) => y)) * s.height, 0, s.height)
      wash.addColorStop(0, colour)
      wash.addColorStop(1, low)
      pen.beginPath()
      // The two added corners lie a tenth of the sheet beyond the left, right and bottom edges,
      // which puts the base out of sight. Points that reach 0 and 1 hide the sides as well. Where
      // they don't, the slope shows: lighthouse starts at 0.2, 0.9, so its land runs down to the
      // bottom edge near the left corner.
      trace(
        pen,
        [[-0.1, 1.1] as Point, ...points, [1.1, 1.1] as Point].map(([x, y]): Point => [x * s.width, y * s.height]),
        true,
        0.8,
      )
      pen.fillStyle = wash
      pen.fill()
    },
    { rimWidth: rim, shadeWidth: 0, rim: clear(s.rim, 0.5) },
  )
}

/**
 * Here ground works in pixels, unlike the fractions that mound takes: it gets an x on the sheet
 * and returns the y where a blade grows. Blades are painted in random order of x, so they overlap
 * freely. tall is a base length that each blade scales by 0.4 to 1.2.
 */
function grass(s: Sheet, ground: (x: number) => number, count: number, tall: number, colour: string, flowers?: string[]): void {
  s.solid(
    (pen) => {
      for (let index = 0; index < count; index++) {
        // Starting 20 pixels outside either edge lets blades lean into view, so the strip doesn't
        // thin out at the sides.
        const x = s.random.between(-20, s.width + 20)
        const y = ground(x) + s.random.between(0, 6)
        const long = tall * s.random.between(0.4, 1.2)
        // The range is wider on the positive side, so on the whole the grass leans slightly to the
        // right. With long at 100 the tip lands between 40 pixels left and 50 pixels right of the
        // root.
        const lean = s.random.between(-0.4, 0.5) * long
        // The root sits 8 pixels below the ground line, which hides the cut ends in the land. The
        // middle point takes 0.3 of the lean at half the height, so a blade rises steeply first
        // and bends near the tip.
        stroke(
          pen,
          [
            [x, y + 8],
            [x + lean * 0.3, y - long * 0.5],
            [x + lean, y - long],
          ],
          s.random.between(3, 7),
          mix(colour, s.random.chance(0.5) ? light(colour, 0.3) : dark(colour, 0.5), s.random.next() * 0.6),
          0.6,
        )
        // The chance is drawn only when a list of flowers is given, because the test on the left
        // stops the evaluation. Adding or removing the list therefore changes how many values this
        // loop takes from s.random.
        if (flowers && s.random.chance(0.3)) {
          pen.fillStyle = s.random.pick(flowers)
          // Five discs stand on a small ring around the blade's tip. With tall at 100 the ring is
          // 7 by 5.5 pixels and each disc has a radius of 5.8, so the petals overlap in the middle
          // and need no separate centre.
          for (let petal = 0; petal < 5; petal++) {
            const angle = (petal / 5) * 6.28
            pen.beginPath()
            // An end angle of 7 is more than a full turn of about 6.283, and the canvas then draws
            // the complete circle. The same shorthand closes circles and ellipses all through this
            // module.
            pen.arc(x + lean + Math.cos(angle) * tall * 0.07, y - long + Math.sin(angle) * tall * 0.055, tall * 0.058, 0, 7)
            pen.fill()
          }
        }
      }
    },
    { rimWidth: 1.4, shadeWidth: 0 },
  )
}

/**
 * x is the centre line and foot the bottom edge. An intact column ends exactly at foot - tall,
 * with its capital inside that height. A broken one peaks half a width higher on its left side and
 * falls to 0.92 of the height on the right, so the two variants don't end level for the same tall.
 */
function column(s: Sheet, x: number, foot: number, tall: number, wide: number, colour: string, broken = false): void {
  s.solid(
    (pen) => {
      pen.fillStyle = colour
      if (broken)
        shape(
          [
            [x - wide / 2, foot],
            [x - wide / 2, foot - tall],
            [x - wide * 0.1, foot - tall - wide * 0.5],
            [x + wide * 0.2, foot - tall + wide * 0.2],
            [x + wide / 2, foot - tall * 0.92],
            [x + wide / 2, foot],
          ],
          colour,
          0.1,
        )(pen)
      else {
        pen.fillRect(x - wide / 2, foot - tall, wide, tall)
        pen.fillRect(x - wide * 0.75, foot - tall, wide * 1.5, wide * 0.34)
      }
      // The plinth is shared by both variants. It is painted after the shaft and covers its lower
      // end, and since shape was given the same colour, the join doesn't show.
      pen.fillRect(x - wide * 0.7, foot - wide * 0.3, wide * 1.4, wide * 0.3)
    },
    {
      shadeWidth: wide * 0.4,
      rimWidth: 3,
      inside: (pen) => {
        // Five grooves sit at -0.4, -0.2, 0, 0.2 and 0.4 of the width from the centre. For a
        // column 100 wide each one is 5 wide and starts 3 left of its mark. They run over the full
        // height, across capital and plinth as well.
        for (let index = -2; index <= 2; index++) {
          pen.fillStyle = clear(dark(colour, 0.6), 0.35)
          pen.fillRect(x + index * wide * 0.2 - wide * 0.03, foot - tall, wide * 0.05, tall)
        }
      },
    },
  )
}

/**
 * wide and tall measure the opening, not the stone: the inside of the crown is at foot - tall, and
 * the stone adds thick above it and on both sides. An opening of 130 with a thickness of 28 takes
 * up 186 across. tall has to be at least half of wide, or the curve would start below the foot.
 */
function arch(s: Sheet, x: number, foot: number, wide: number, tall: number, thick: number, colour: string): void {
  s.solid(
    (pen) => {
      pen.beginPath()
      pen.moveTo(x - wide / 2, foot)
      pen.lineTo(x - wide / 2, foot - tall + wide / 2)
      // Going clockwise from pi to 0 passes over the top, because y points downwards. That joins
      // the left leg to the right one through the crown.
      pen.arc(x, foot - tall + wide / 2, wide / 2, Math.PI, 0)
      pen.lineTo(x + wide / 2, foot)
      pen.lineTo(x + wide / 2 + thick, foot)
      pen.lineTo(x + wide / 2 + thick, foot - tall + wide / 2)
      // The outer curve is walked back anticlockwise. Without the final true it would swing below
      // the springing line, and the outline would cross itself instead of leaving an even band of
      // stone.
      pen.arc(x, foot - tall + wide / 2, wide / 2 + thick, 0, Math.PI, true)
      pen.lineTo(x - wide / 2 - thick, foot)
      pen.closePath()
      pen.fillStyle = colour
      pen.fill()
      // From here on strokes land only where stone is already painted. The course lines below run
      // straight across the opening and would show in it otherwise. The mode stays set for the
      // rest of this callback, so plain fills have to come before it.
      pen.globalCompositeOperation = 'source-atop'
      pen.strokeStyle = clear(dark(colour, 0.7), 0.6)
      pen.lineWidth = 2
      // Thirteen joints at steps of 15 degrees fan out from the inner curve to the outer one,
      // covering the half circle from the left springing point to the right.
      for (let index = 0; index <= 12; index++) {
        const angle = Math.PI + (index / 12) * Math.PI
        const cy = foot - tall + wide / 2
        pen.beginPath()
        pen.moveTo(x + Math.cos(angle) * wide * 0.5, cy + Math.sin(angle) * wide * 0.5)
        pen.lineTo(x + Math.cos(angle) * (wide * 0.5 + thick), cy + Math.sin(angle) * (wide * 0.5 + thick))
        pen.stroke()
      }
      // The courses start at the springing line and go down to the foot in steps of 0.9 of the
      // thickness. thick must be greater than zero; with a step of zero this loop would not end.
      for (let y = foot - tall + wide / 2; y < foot; y += thick * 0.9) {
        pen.beginPath()
        pen.moveTo(x - wide, y)
        pen.lineTo(x + wide, y)
        pen.stroke()
      }
    },
    { rimWidth: 3, shadeWidth: thick * 0.4 },
  )
}

/**
 * x and y are the centre of the body, and cord is a length measured upwards from there. With the
 * default of 0 no cord is drawn. Callers that want it to come from the top edge pass the same
 * distance as y, as tavern does.
 */
function lantern(s: Sheet, x: number, y: number, size: number, colour: string, cord = 0): void {
  if (cord)
    stroke(
      s.pen,
      [
        [x, y - cord],
        [x, y - cord / 2],
        [x, y],
      ],
      2,
      '#1a1020',
      0.9,
    )
  // The glow goes on after the cord and before the body, so the light washes over the cord while
  // the body keeps its crisp edge.
  s.glow(x, y, size * 4.2, colour, 0.7)
  s.solid(
    (pen) => {
      pen.beginPath()
      pen.ellipse(x, y, size * 0.72, size * 0.86, 0, 0, 7)
      // The bright end of the gradient sits 0.2 of the size below the centre, so the body looks
      // lit from low down inside. The outer end is pulled 45 percent towards red, which makes the
      // edge warmer and darker than the given colour.
      const wash = pen.createRadialGradient(x, y + size * 0.2, 0, x, y, size)
      wash.addColorStop(0, light(colour, 0.75))
      wash.addColorStop(1, mix(colour, '#d83a2a', 0.45))
      pen.fillStyle = wash
      pen.fill()
      for (const k of [-0.5, 0, 0.5]) {
        pen.beginPath()
        // The extra 0.5 keeps the middle rib, where k is 0, from shrinking to no width at all. At
        // a size of 100 the outer ribs are 36.5 across from the centre and the middle one is a
        // thin upright line.
        pen.ellipse(x, y, size * 0.72 * Math.abs(k) + 0.5, size * 0.86, 0, 0, 7)
        pen.strokeStyle = clear('#7a1a1a', 0.35)
        pen.lineWidth = 1.5
        pen.stroke()
      }
      pen.fillStyle = '#2a141a'
      // The two caps overlap the body, whose top and bottom are at 0.86 of the size. The upper cap
      // covers 0.98 to 0.78 above the centre and the lower one 0.78 to 0.96 below it, so no gap
      // opens between cap and body.
      pen.fillRect(x - size * 0.32, y - size * 0.98, size * 0.64, size * 0.2)
      pen.fillRect(x - size * 0.32, y + size * 0.78, size * 0.64, size * 0.18)
    },
    { rimWidth: 0, shadeWidth: 0 },
  )
}

/**
 * y is the foot of the wax, so a candle can be placed straight on a table top. Everything else is
 * stacked above it: the wax ends at one size, the flame reaches from 1.04 to 1.8 sizes.
 */
function candle(s: Sheet, x: number, y: number, size: number, colour: string): void {
  s.solid(
    (pen) => {
      pen.fillStyle = '#f2e4cc'
      pen.fillRect(x - size * 0.14, y - size, size * 0.28, size)
    },
    { rimWidth: 1.5, shadeWidth: size * 0.1 },
  )
  // Painted between wax and flame: the light falls over the top of the wax, and the flame then
  // goes on top of its own glow and stays sharp.
  s.glow(x, y - size * 1.3, size * 6, colour, 0.75)
  s.solid(
    shape(
      [
        [x, y - size * 1.8],
        [x + size * 0.13, y - size * 1.3],
        [x, y - size * 1.04],
        [x - size * 0.13, y - size * 1.3],
      ],
      '#fff6d8',
      0.9,
    ),
    { rimWidth: 0, shadeWidth: 0, halo: colour, haloWidth: size * 0.8 },
  )
}

/**
 * The layers alternate land with haze, so each ridge is paler the farther off it is. ridge returns
 * the line of its crest as a function of x in pixels; the trees and the figure use that same
 * function, which keeps them on the ground if the ridge is changed.
 */
const valley: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.6)
  stars(s, 150, 0.4)
  moon(s, w * 0.68, h * 0.17, Math.min(w, h) * 0.075, t.lamp)
  s.cloud(t.sky[2], { top: h * 0.12, bottom: h * 0.5, alpha: 0.5 })
  ridge(s, h * 0.56, h * 0.27, mix(t.far, t.sky[2], 0.35), { haze: t.sky[2], snow: light(t.sky[2], 0.5) })
  fog(s, h * 0.55, h * 0.12, t.sky[2], 0.6)
  const hill = ridge(s, h * 0.63, h * 0.12, t.far, { haze: mix(t.far, t.sky[2], 0.4), facets: 0.25, rough: 1.4 })
  pines(s, hill, 90, h * 0.05, t.near, { rim: 1 })
  water(s, h * 0.64, t.sky[1], { glint: t.lamp })
  // The at function gets x as a fraction and gives 0 in the middle and 1 at either edge; at 0.25
  // it gives 0.25. Being a square, it stays low over a broad middle and climbs quickly at the
  // sides.
  const shore = ridge(s, h * 0.93, h * 0.08, t.near, { facets: 0, rough: 1.5, haze: t.ground, at: (x) => Math.abs(x - 0.5) ** 2 * 4 })
  // The two groups of tall trees stop at 0.2 and begin again at 0.84, leaving the middle open for
  // the water and for the figure at 0.46.
  pines(s, shore, 16, h * 0.3, t.ground, { from: -0.02, to: 0.2 })
  pines(s, shore, 14, h * 0.34, t.ground, { from: 0.84, to: 1.04 })
  // The height comes from the shore itself, with 8 pixels added so that the feet stand a little
  // inside the land and not on its very edge.
  if (!bare) walker(s, w * 0.46, shore(w * 0.46) + 8, h * 0.1, t.near, { hat: 'hood', staff: true, lantern: t.lamp })
  drift(s, 'fireflies', 26, t.lamp)
}

const lighthouse: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.66)
  stars(s, 90, 0.4)
  s.cloud(t.sky[0], { top: 0, bottom: h * 0.6, alpha: 0.9, size: h * 0.3, from: 0.4 })
  s.cloud(t.sky[2], { top: h * 0.1, bottom: h * 0.66, alpha: 0.55, size: h * 0.2, from: 0.55 })
  // x and top mark the lamp. The beams, tower, lamp room, glows and the small house are all placed
  // from these two, so the lighthouse can be moved as one. The mound's points are separate
  // fractions and have to be shifted along with it.
  const x = w * 0.63
  const top = h * 0.26
  s.soft(
    (pen) => {
      // Each pair holds the slopes of one beam's upper and lower edge, and the sign of the first
      // tells which way it points. On a sheet 1000 wide the left beam's far end is 364 to 154.7
      // pixels above the lamp, the right one's 36.4 to 218.4 below it.
      for (const [a, b] of [
        [-0.2, -0.085],
        [0.02, 0.12],
      ] as const) {
        // Longer than the sheet is wide, so the straight cut at the end of a beam lies out of
        // sight. The gradient fades to nothing over the same distance.
        const long = w * 1.3
        const wash = pen.createRadialGradient(x, top, 0, x, top, long)
        wash.addColorStop(0, clear(t.lamp, 0.95))
        wash.addColorStop(1, clear(t.lamp, 0))
        pen.fillStyle = wash
        pen.beginPath()
        pen.moveTo(x, top)
        const way = a < 0 ? -1 : 1
        pen.lineTo(x + way * long, top + long * a * 1.4)
        pen.lineTo(x + way * long, top + long * b * 1.4)
        pen.fill()
      }
    },
    6,
    0.65,
    'screen',
  )
  // The sea comes after the beams and covers whatever part of them drops below the horizon. The
  // mound follows and hides the water line behind the land.
  water(s, h * 0.66, t.sky[1], { alpha: 0.7 })
  mound(
    s,
    [
      [0.2, 0.9],
      [0.34, 0.76],
      [0.46, 0.68],
      [0.56, 0.635],
      [0.72, 0.63],
      [0.84, 0.7],
      [1.04, 0.68],
    ],
    t.near,
    t.ground,
  )
  // The tower goes on after the mound and its foot at 0.65h lies lower than the crest at about
  // 0.63h, so it stands in front of the ridge line. Its half width shrinks from 0.052 to 0.034 of
  // the sheet.
  s.solid(
    shape(
      [
        [x - w * 0.052, h * 0.65],
        [x - w * 0.034, top + h * 0.03],
        [x + w * 0.034, top + h * 0.03],
        [x + w * 0.052, h * 0.65],
      ],
      '#e8dccb',
      0.05,
    ),
    {
      shadeWidth: w * 0.05,
      rimWidth: 3,
      inside: (pen) => {
        // The bands start at 0.33, 0.445 and 0.56 of the height and are 0.055 high, which leaves
        // stripes of about the same size between them.
        for (let band = 0; band < 3; band++) {
          pen.fillStyle = mix('#b8384a', t.near, 0.2)
          pen.fillRect(x - 80, h * (0.33 + band * 0.115), 160, h * 0.055)
        }
        pen.fillStyle = t.lamp
        // Both windows fall in the pale gaps: the first band ends at 0.385 and the second starts
        // at 0.445, with a window at 0.42 between them. Moving a band means checking these two
        // heights as well.
        for (const y of [0.42, 0.53]) pen.fillRect(x - 5, h * y, 10, 18)
      },
    },
  )
  s.solid(
    (pen) => {
      pen.fillStyle = t.ground
      pen.fillRect(x - w * 0.048, top + h * 0.022, w * 0.096, h * 0.012)
      pen.fillStyle = light(t.lamp, 0.6)
      pen.fillRect(x - w * 0.024, top - h * 0.02, w * 0.048, h * 0.042)
      shape(
        [
          [x - w * 0.036, top - h * 0.02],
          [x, top - h * 0.062],
          [x + w * 0.036, top - h * 0.02],
        ],
        mix('#b8384a', t.ground, 0.3),
        0.3,
      )(pen)
    },
    { rimWidth: 2, shadeWidth: 0 },
  )
  // Two lights on one spot, the wide one in the lamp's colour and then a small white one over it,
  // so the core burns out to white while the surroundings keep their tint.
  s.glow(x, top, h * 0.2, t.lamp, 1)
  s.glow(x, top, h * 0.06, '#ffffff', 1)
  house(s, x + w * 0.15, h * 0.675, w * 0.14, h * 0.05, mix('#c0b0a0', t.near, 0.5), t.ground, t.lamp)
  s.solid(
    (pen) => {
      for (let index = 0; index < 60; index++) {
        const px = s.random.between(0, w)
        const py = h * s.random.between(0.86, 1)
        // The offset bends the row of foam. On a sheet 1000 wide it is 30 pixels down at x = 800
        // and 2 pixels up at x = 0, so the foam lies lowest near the foot of the land on the right
        // and climbs to the left.
        dabs(s, pen, px, py + 30 - Math.abs(px - w * 0.8) * 0.04, 60, 12, 8, 6, mix(t.sky[1], '#ffffff', 0.3), '#f4fbff')
      }
    },
    { rimWidth: 0, shadeWidth: 0, alpha: 0.5 },
  )
  if (!bare) walker(s, w * 0.4, h * 0.745, h * 0.06, t.ground, { hat: 'brim', lantern: t.lamp })
}

const harbour: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.55)
  stars(s, 160, 0.4)
  moon(s, w * 0.26, h * 0.16, Math.min(w, h) * 0.06, t.lamp, 0.5)
  s.cloud(t.sky[2], { top: h * 0.1, bottom: h * 0.5, alpha: 0.45 })
  ridge(s, h * 0.55, h * 0.12, t.far, { facets: 0.2, haze: t.sky[2] })
  // Fifteen houses cover the full width, from edge to edge. k is the distance from 0.45, so
  // heights run from about 0.06h near the middle up to between 0.148h and 0.198h at the right end.
  // The low middle keeps the sky open above the ship. Indexes 2, 7 and 12 become towers.
  for (let index = 0; index < 15; index++) {
    const x = (index / 14) * w
    const k = Math.abs(index / 14 - 0.45)
    house(
      s,
      x,
      h * 0.57,
      w * s.random.between(0.07, 0.1),
      h * (0.06 + k * 0.16 + s.random.next() * 0.05),
      mix(s.random.pick([t.near, t.far, '#7a5a6a', '#4a5a7a']), t.near, 0.5),
      s.random.pick([t.ground, '#5a2a3a', '#2a2a4a']),
      t.lamp,
      { kind: index % 5 === 2 ? 'tower' : 'gable', lit: 0.7 },
    )
  }
  // The water begins at the very height where the houses stand, and is painted after them, so
  // their feet end in a clean water line. The ship has to follow, or the water would lie over its
  // hull.
  water(s, h * 0.57, t.sky[1], { glint: t.lamp, alpha: 0.36 })
  ship(s, w * 0.42, h * 0.66, Math.min(w, h) * 0.17, dark(t.near, 0.3), light(t.far, 0.45))
  s.solid(
    (pen) => {
      pen.fillStyle = t.ground
      shape(
        [
          [-60, h * 0.9],
          [w * 0.62, h * 0.86],
          [w * 0.66, h * 0.875],
          [w * 0.66, h * 1.1],
          [-60, h * 1.1],
        ],
        mix(t.near, t.ground, 0.6),
        0.1,
      )(pen)
      // Seven posts a tenth of the width apart, from 0 to 0.6, so the last one still stands on the
      // quay, which ends at 0.66.
      for (let index = 0; index < 7; index++) pen.fillRect(index * w * 0.1, h * 0.83, w * 0.018, h * 0.1)
    },
    { rimWidth: 3, shadeWidth: 0 },
  )
  // The posts stand at different heights because the quay's edge rises from 0.9h at the left to
  // 0.86h near its end; the farther one is also shorter, which adds depth.
  lampPost(s, w * 0.14, h * 0.9, h * 0.22, t.lamp)
  lampPost(s, w * 0.58, h * 0.875, h * 0.17, t.lamp)
  if (!bare) walker(s, w * 0.36, h * 0.9, h * 0.11, mix(t.accent, t.near, 0.6), { dress: true, hair: '#4a2838' })
  birds(s, w * 0.7, h * 0.3, 6, 16, clear('#ffffff', 0.7))
}

/**
 * Sky, band of light and stars come first, then the hill, and the building is put together on it
 * in layers: wall, light from within, dome, telescope, openings. The order of those five matters,
 * since the light has to show through the gap in the dome.
 */
const observatory: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.75)
  // Moves the origin and turns it by -0.7, so the callback can lay a level strip from -w to w and
  // have it appear slanted. Inside, coordinates are offsets from the point at 0.4w, 0.3h. With
  // screen as its blend mode the strip can only lighten the sky.
  s.at(w * 0.4, h * 0.3, 1, -0.7, () => {
    s.soft(
      (pen) => {
        for (let index = 0; index < 60; index++) {
          pen.fillStyle = clear(s.random.pick([t.accent, t.sky[2], '#ffffff', t.lamp]), 0.25)
          pen.beginPath()
          pen.ellipse(
            s.random.between(-w, w),
            s.random.between(-1, 1) * h * 0.06,
            s.random.between(30, 130),
            s.random.between(14, 50),
            0,
            0,
            7,
          )
          pen.fill()
        }
      },
      26,
      0.75,
      'screen',
    )
  })
  stars(s, 620, 0.75)
  for (let index = 0; index < 3; index++) {
    const x = w * s.random.between(0.05, 0.7)
    const y = h * s.random.between(0.05, 0.3)
    stroke(
      s.pen,
      [
        [x, y],
        [x + 60, y + 32],
        [x + 130, y + 70],
      ],
      3,
      clear('#ffffff', 0.85),
    )
  }
  ridge(s, h * 0.74, h * 0.12, t.far, { haze: t.sky[2], facets: 0.3 })
  mound(
    s,
    [
      [0, 0.84],
      [0.2, 0.79],
      [0.42, 0.73],
      [0.7, 0.72],
      [0.9, 0.78],
      [1, 0.82],
    ],
    t.near,
    t.ground,
  )
  // x, foot and r carry the whole building. r is taken from the shorter side of the sheet, so the
  // dome stays round and fits in both upright and wide formats.
  const x = w * 0.57
  const foot = h * 0.735
  const r = Math.min(w, h) * 0.2
  const stone = mix('#b0a8c0', t.far, 0.55)
  s.solid(
    (pen) => {
      pen.fillStyle = stone
      pen.fillRect(x - r, foot - r * 0.72, 2 * r, r * 0.76)
    },
    {
      shadeWidth: r * 0.4,
      rimWidth: 3,
      inside: (pen) => {
        // A brick is 0.15 by 0.1 of r on a pitch of 0.16 by 0.11, and the difference shows as
        // mortar. Odd rows move by 0.08, half a pitch, so the joints don't line up. Seven rows
        // make 0.77r, just enough for the wall's 0.76r.
        for (let row = 0; row < 7; row++)
          for (let column = 0; column < 13; column++) {
            pen.fillStyle = clear(s.random.chance(0.5) ? light(stone, 0.4) : dark(stone, 0.5), s.random.next() * 0.3)
            pen.fillRect(x - r + column * r * 0.16 + (row % 2) * r * 0.08, foot - r * 0.72 + row * r * 0.11, r * 0.15, r * 0.1)
          }
      },
    },
  )
  // Painted after the wall and before the dome, so that the light stays visible in the dome's gap
  // while the two halves cover the rest of it.
  s.glow(x + r * 0.05, foot - r * 0.9, r * 1.1, t.lamp, 0.9)
  s.solid(
    (pen) => {
      pen.beginPath()
      // The dome is two separate pieces in one path. The left one ends its curve at 1.42 pi and
      // drops to 0.1r left of the centre; the right one starts at 0.36r. The opening between them,
      // 0.46r wide at the base, is where the telescope comes out.
      pen.arc(x, foot - r * 0.7, r * 1.02, Math.PI, Math.PI * 1.42)
      pen.lineTo(x - r * 0.1, foot - r * 0.7)
      pen.closePath()
      pen.moveTo(x + r * 0.36, foot - r * 0.7)
      pen.lineTo(x + r * 0.38, foot - r * 1.64)
      pen.lineTo(x + r * 0.52, foot - r * 1.5)
      pen.lineTo(x + r * 0.6, foot - r * 1.56)
      // The end angle of 0 is smaller than the start, so the canvas carries on clockwise through
      // the full turn and the curve comes down on the right side.
      pen.arc(x, foot - r * 0.7, r * 1.02, Math.PI * 1.72, 0)
      pen.closePath()
      pen.fillStyle = mix('#6a8a90', t.near, 0.4)
      pen.fill()
    },
    { shadeWidth: r * 0.3, rimWidth: 4 },
  )
  // The scale of r / 100 makes the numbers inside hundredths of the dome's radius: the tube from
  // -60 to 140 is two radii long. The turn of -0.95 tips its right end upwards, about 54 degrees,
  // out through the gap.
  s.at(x + r * 0.1, foot - r * 0.86, r / 100, -0.95, () => {
    s.solid(
      (pen) => {
        shape(
          [
            [-60, -17],
            [70, -21],
            [70, 21],
            [-60, 17],
          ],
          '#b08a4a',
          0.05,
        )(pen)
        shape(
          [
            [70, -27],
            [140, -29],
            [140, 29],
            [70, 27],
          ],
          '#d0aa62',
          0.05,
        )(pen)
        pen.fillStyle = '#5a3a2a'
        pen.fillRect(-4, -20, 12, 40)
        pen.fillRect(100, -29, 8, 58)
      },
      { shadeWidth: 12, rimWidth: 4 },
    )
  })
  s.solid(
    (pen) => {
      // dx is the left edge of an opening and not its middle, so the widths have to be counted in:
      // the door covers 0.1r to 0.36r and the right window 0.66r to 0.86r.
      for (const [dx, dw] of [
        [-0.7, 0.22],
        [0.1, 0.26],
        [0.66, 0.2],
      ] as const) {
        pen.beginPath()
        pen.roundRect(x + dx * r, foot - r * 0.46, dw * r, r * 0.48, [r * 0.13, r * 0.13, 0, 0])
        pen.fillStyle = mix(t.lamp, '#ff9a50', 0.2)
        pen.fill()
      }
    },
    { rimWidth: 0, shadeWidth: 0, halo: t.lamp, haloWidth: 30 },
  )
  tree(s, w * 0.16, h * 0.82, h * 0.3, dark(t.ground, 0.1), null, 0.12)
  // The ground line waves between 0.9h and 0.96h with one full wave about 565 pixels long, so the
  // front edge doesn't look ruled.
  grass(s, (gx) => h * (0.93 + 0.03 * Math.sin(gx / 90)), 240, h * 0.07, t.ground)
  if (!bare) walker(s, w * 0.32, h * 0.81, h * 0.085, t.near, { hat: 'none', lantern: t.lamp, dress: true, hair: '#d8b890' })
}

const shrine: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.6)
  s.glow(w * 0.5, h * 0.36, h * 0.5, t.lamp, 0.75)
  // Four layers of trunks from far to near. The count drops from 9 to 6 while trunks grow thicker,
  // and the colour moves from the pale sky to the dark foreground in steps of 0.22.
  for (let deep = 0; deep < 4; deep++) {
    const colour = mix(t.sky[2], t.near, 0.25 + deep * 0.22)
    s.solid(
      (pen) => {
        for (let index = 0; index < 9 - deep; index++) {
          const side = s.random.chance(0.5) ? 1 : -1
          // The smallest distance from the middle grows with each layer, from 0.1 to 0.37 of the
          // width. That keeps an aisle free which opens towards the viewer, and the steps and
          // gates need it.
          const x = w * (0.5 + side * s.random.between(0.1 + deep * 0.09, 0.6))
          const wide = w * (0.02 + deep * 0.014)
          shape(
            [
              [x - wide * 1.5, h * 0.86],
              [x - wide * 0.5, h * 0.6],
              [x - wide * 0.45, -60],
              [x + wide * 0.45, -60],
              [x + wide * 0.5, h * 0.6],
              [x + wide * 1.6, h * 0.86],
            ],
            colour,
            0.4,
          )(pen)
        }
      },
      { rimWidth: 2, shadeWidth: 12 },
    )
    // One veil after each layer adds up: the farthest trunks lie under four of them and the
    // nearest under one. Moving this call out of the loop would take the depth away.
    fog(s, h * 0.6, h * 0.3, t.sky[2], 0.35)
  }
  mound(
    s,
    [
      [0, 0.72],
      [0.3, 0.76],
      [0.5, 0.72],
      [0.7, 0.76],
      [1, 0.7],
    ],
    t.near,
    t.ground,
    2,
  )
  s.solid(
    (pen) => {
      for (let step = 0; step < 13; step++) {
        const k = step / 12
        // The square makes the steps spread out towards the viewer, from 0.62h to 1.04h. The
        // widest jump, between the last two, is about 0.067h, just under the 0.07h that each step
        // is high, so no gap opens. With fewer steps the height would have to grow.
        const y = h * (0.62 + k * k * 0.42)
        const half = w * (0.07 + k * 0.26)
        pen.fillStyle = mix(mix('#9a94a8', t.far, 0.5), t.ground, 0.2 + k * 0.3)
        pen.fillRect(w * 0.5 - half, y, half * 2, h * 0.07)
        // The lit edge gets thicker, from 2 to 5 pixels, but fainter, from 0.55 to 0.275, so the
        // near steps don't outshine the gates.
        pen.fillStyle = clear(light(t.sky[2], 0.5), 0.55 * (1 - k * 0.5))
        pen.fillRect(w * 0.5 - half, y, half * 2, 2 + k * 3)
      }
    },
    { rimWidth: 2, shadeWidth: 10 },
  )
  // y is the ground and size the scale of the whole gate; the roof rises a tenth above size and
  // spreads 0.72 of it to each side. tint fades the red into the sky. Inside this scene the name
  // hides the module's own gate scene.
  const gate = (y: number, size: number, tint: number) => {
    const red = mix('#d8402e', t.sky[2], tint)
    s.solid(
      (pen) => {
        for (const side of [-1, 1])
          shape(
            [
              [w / 2 + side * size * 0.39, y - size],
              [w / 2 + side * size * 0.47, y - size],
              [w / 2 + side * size * 0.5, y],
              [w / 2 + side * size * 0.41, y],
            ],
            red,
            0.05,
          )(pen)
        pen.fillStyle = red
        pen.fillRect(w / 2 - size * 0.52, y - size * 0.8, size * 1.04, size * 0.07)
        shape(
          [
            [w / 2 - size * 0.72, y - size * 1.1],
            [w / 2, y - size * 1.03],
            [w / 2 + size * 0.72, y - size * 1.1],
            [w / 2 + size * 0.66, y - size * 0.96],
            [w / 2, y - size * 0.92],
            [w / 2 - size * 0.66, y - size * 0.96],
          ],
          mix('#5a1820', red, 0.25),
          0.6,
        )(pen)
        pen.fillStyle = '#2a1420'
        // The dark shoes are centred on 0.455 of the size, halfway between the two lower corners
        // of a post at 0.41 and 0.5.
        for (const side of [-1, 1]) pen.fillRect(w / 2 + side * size * 0.455 - size * 0.06, y - size * 0.08, size * 0.12, size * 0.08)
      },
      { rimWidth: 2 + size * 0.008, shadeWidth: size * 0.05 },
    )
  }
  // Far to near, because each gate has to stand in front of the one before it. The tint goes down
  // from 0.45 to 0.05 as the size goes up, so distance shows in the colour too.
  gate(h * 0.64, h * 0.13, 0.45)
  gate(h * 0.7, h * 0.22, 0.25)
  gate(h * 0.84, h * 0.44, 0.05)
  for (const side of [-1, 1])
    for (const [k, y] of [
      [0.17, 0.72],
      [0.3, 0.86],
    ] as const) {
      const x = w * (0.5 + side * k)
      // The size follows from how far the foot lies below 0.6h, so place and scale can't drift
      // apart: a foot at 0.72 gives 0.0264h and one at 0.86 gives 0.0572h, a little over twice as
      // large.
      const size = h * (y - 0.6) * 0.22
      s.solid(
        (pen) => {
          pen.fillStyle = mix('#8a8898', t.near, 0.4)
          pen.fillRect(x - size * 0.3, h * y - size * 1.9, size * 0.6, size * 1.9)
          shape(
            [
              [x - size, h * y - size * 2.9],
              [x, h * y - size * 3.7],
              [x + size, h * y - size * 2.9],
            ],
            mix('#8a8898', t.near, 0.5),
            0.4,
          )(pen)
          pen.fillRect(x - size * 0.7, h * y - size * 2, size * 1.4, size * 0.3)
          pen.fillStyle = light(t.lamp, 0.4)
          pen.fillRect(x - size * 0.5, h * y - size * 2.9, size, size * 0.92)
        },
        { rimWidth: 2, shadeWidth: 4 },
      )
      s.glow(x, h * y - size * 2.4, size * 6, t.lamp, 0.9)
    }
  if (!bare) walker(s, w * 0.5, h * 0.83, h * 0.12, '#f0e6ea', { dress: true, hair: '#1a1226' })
  drift(s, 'petals', 90, t.accent)
}

const tavern: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  // Points in a room have three coordinates: x from -1 at the left wall to 1 at the right, y from
  // -1 at the ceiling to 1 at the floor, z from 0 near the viewer to 1 at the back wall. room.face
  // paints a polygon of such points, and room.at turns one into a position on the sheet.
  const room = new Room(s, 0.42, 0.5, 0.42)
  const wood = mix('#7a4a2c', t.near, 0.25)
  room.shell(wood, mix('#5a3824', t.ground, 0.3), mix('#3a2218', t.ground, 0.4))
  room.planks('#5a3824', 12)
  // Dark upright seams on the back wall, a fifth of the half width apart and 0.02 wide. At a z of
  // 1 they lie right on the wall, so they have to come after the shell.
  for (let index = 0; index <= 10; index++) {
    const x = (index / 10) * 2 - 1
    room.face(
      [
        [x, -1, 1],
        [x + 0.02, -1, 1],
        [x + 0.02, 1, 1],
        [x, 1, 1],
      ],
      clear('#1a0c0a', 0.45),
    )
  }
  // Ceiling beam and wall posts share each depth, which makes them read as one frame. The dark
  // share of the mix falls with depth, for the beam from 0.376 to 0.2, so the far frames look
  // lighter, nearer to the fire.
  for (const z of [0.12, 0.4, 0.7, 1]) {
    room.face(
      [
        [-1, -1, z],
        [1, -1, z],
        [1, -0.88, z],
        [-1, -0.88, z],
      ],
      mix('#4a2a1a', '#1a0c10', 0.4 - z * 0.2),
    )
    for (const side of [-1, 1])
      room.face(
        [
          [side, -1, z],
          [side * 0.93, -1, z],
          [side * 0.93, 1, z],
          [side, 1, z],
        ],
        mix('#4a2a1a', '#1a0c10', 0.5 - z * 0.3),
      )
  }
  // The hearth's place is found on the back wall, and from then on it is painted flat in sheet
  // pixels. size also sets the bottles and tables below, so changing it rescales the furniture
  // too.
  const [fx, fy] = room.at(-0.42, 0.62, 1)
  const size = Math.min(w, h) * 0.13
  s.solid(
    (pen) => {
      pen.fillStyle = '#6a5a5c'
      pen.fillRect(fx - size, fy - size * 1.5, size * 2, size * 1.9)
      pen.fillRect(fx - size * 0.62, fy - size * 4, size * 1.24, size * 2.6)
      pen.fillStyle = '#160a0c'
      pen.beginPath()
      pen.roundRect(fx - size * 0.66, fy - size * 0.9, size * 1.32, size * 1.3, [size * 0.6, size * 0.6, 0, 0])
      pen.fill()
    },
    { rimWidth: 2, shadeWidth: size * 0.2 },
  )
  s.solid(
    (pen) => {
      for (let index = 0; index < 18; index++) {
        const x = fx + s.random.between(-0.45, 0.45) * size
        // The last factor lowers the flames towards the sides: at 0.45 of the size from the middle
        // it is 0.55, in the middle 1. That gives the fire a peaked outline although both place
        // and height are random.
        const tall = size * s.random.between(0.4, 1.05) * (1 - Math.abs(x - fx) / size)
        shape(
          [
            [x - size * 0.13, fy + size * 0.36],
            [x - size * 0.07, fy + size * 0.36 - tall * 0.6],
            [x, fy + size * 0.36 - tall],
            [x + size * 0.08, fy + size * 0.36 - tall * 0.5],
            [x + size * 0.13, fy + size * 0.36],
          ],
          mix('#ff7a2a', '#fff0a0', s.random.next()),
          0.9,
        )(pen)
      }
    },
    { rimWidth: 0, shadeWidth: 0, halo: '#ff9a3a', haloWidth: 40 },
  )
  // The light comes after stones and flames and washes over the wall around them. The shelves
  // follow and are therefore not tinted by it.
  s.glow(fx, fy, h * 0.5, '#ff9a4a', 0.9)
  // shelves with bottles
  for (let row = 0; row < 3; row++) {
    const y = -0.45 + row * 0.3
    room.face(
      [
        [0.12, y, 0.99],
        [0.86, y, 0.99],
        [0.86, y + 0.035, 0.99],
        [0.12, y + 0.035, 0.99],
      ],
      '#3a1e14',
    )
    // Fifteen bottles at steps of 0.047 reach from 0.15 to 0.808, inside the shelf's 0.12 to 0.86.
    // The place is worked out in the room, but the bottle itself is drawn flat in pixels, standing
    // with its foot on py.
    for (let index = 0; index < 15; index++) {
      const [x, py] = room.at(0.15 + index * 0.047, y, 0.99)
      const tall = size * s.random.between(0.28, 0.5)
      const colour = s.random.pick(['#4aa07a', '#c8793a', '#8a3a5a', '#d8b060', '#5a7ab0', '#d8d0c0'])
      s.pen.fillStyle = colour
      s.pen.beginPath()
      // The body covers the lower 0.7 of the height and the neck the upper 0.4. They overlap by a
      // tenth and are filled as one path, so there is no seam at the shoulder.
      s.pen.roundRect(x, py - tall * 0.7, size * 0.13, tall * 0.7, 2)
      s.pen.rect(x + size * 0.045, py - tall, size * 0.045, tall * 0.4)
      s.pen.fill()
      s.pen.fillStyle = clear('#ffffff', 0.5)
      s.pen.fillRect(x + size * 0.02, py - tall * 0.62, size * 0.022, tall * 0.45)
    }
  }
  // x and y are the centre of the table top and k is half its width. The parts build up from the
  // ground: soft shadow, legs, top, candle, mugs. The legs are hung from the middle of the top,
  // which then hides where they begin.
  const table = (x: number, y: number, k: number) => {
    s.soft((pen) => {
      pen.fillStyle = clear('#0a0408', 0.8)
      pen.beginPath()
      pen.ellipse(x, y + k * 0.62, k * 1.2, k * 0.2, 0, 0, 7)
      pen.fill()
    }, 8)
    s.solid(
      (pen) => {
        pen.fillStyle = '#3a2014'
        for (const dx of [-0.7, 0.62]) pen.fillRect(x + dx * k, y, k * 0.1, k * 0.7)
        pen.fillStyle = '#8a5432'
        pen.beginPath()
        pen.ellipse(x, y, k, k * 0.2, 0, 0, 7)
        pen.fill()
      },
      { rimWidth: 3, shadeWidth: k * 0.1, rim: clear(t.lamp, 0.9) },
    )
    candle(s, x, y, k * 0.2, t.lamp)
    for (const dx of [-0.5, 0.44])
      s.solid(
        (pen) => {
          pen.fillStyle = '#b07a40'
          pen.fillRect(x + dx * k, y - k * 0.3, k * 0.17, k * 0.28)
          dabs(s, pen, x + dx * k + k * 0.085, y - k * 0.31, k * 0.1, k * 0.05, 14, k * 0.035, '#e8d8b8', '#ffffff')
          pen.strokeStyle = '#7a4a26'
          pen.lineWidth = k * 0.03
          pen.strokeRect(x + dx * k + k * 0.16, y - k * 0.24, k * 0.08, k * 0.14)
        },
        { rimWidth: 2, shadeWidth: k * 0.05 },
      )
  }
  table(w * 0.7, h * 0.68, size * 1.05)
  // The cord is as long as the lantern hangs low, so each one reaches exactly to the top edge of
  // the sheet. The two numbers have to be changed together.
  for (const [x, y, cord] of [
    [0.3, 0.2, 0.2],
    [0.56, 0.15, 0.15],
    [0.8, 0.24, 0.24],
  ] as const)
    lantern(s, w * x, h * y, size * 0.22, t.lamp, h * cord)
  if (!bare) {
    walker(s, w * 0.5, h * 0.8, h * 0.22, mix(t.accent, '#3a2a4a', 0.6), { hat: 'hood', sword: true })
    walker(s, w * 0.85, h * 0.82, h * 0.2, '#5a4a3a', { hat: 'brim' })
  }
  // This table is the nearer and larger one, 1.7 against 1.05, and is painted after the figures so
  // that it can stand in front of them. The other table comes before them for the opposite reason.
  table(w * 0.24, h * 0.9, size * 1.7)
  drift(s, 'dust', 40, t.lamp)
}

/**
 * The room and its bookshelves set the stage, the window lights it from the back, and everything
 * loose, such as lanterns, ladder and floating books, follows in front. k is taken from the
 * shorter side and gives the window, the lanterns and the books a common scale.
 */
const library: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  const room = new Room(s, 0.3, 0.5, 0.4)
  room.shell(mix('#4a2c24', t.near, 0.3), mix('#5a3226', t.ground, 0.3), mix('#2a1a24', t.ground, 0.4))
  room.planks('#5a3226', 10)
  const spines = ['#8a3a3a', '#3a5a7a', '#4a6a4a', '#a87a3a', '#6a4a7a', '#c0a080', '#2a4a5a', '#7a2a4a']
  room.books(-1, spines, { rows: 9 })
  room.books(1, spines, { rows: 9 })
  const [x, y] = room.at(0, -0.2, 1)
  const k = Math.min(w, h) * 0.16
  s.glow(x, y, h * 0.5, t.accent, 0.8)
  s.solid(
    (pen) => {
      pen.beginPath()
      // The round top has its centre 0.2k above the window's middle and the same 0.92k radius as
      // half the width, so the curve runs into the straight sides without a corner.
      pen.arc(x, y - k * 0.2, k * 0.92, Math.PI, 0)
      pen.lineTo(x + k * 0.92, y + k * 1.6)
      pen.lineTo(x - k * 0.92, y + k * 1.6)
      pen.closePath()
      const wash = pen.createLinearGradient(0, y - k, 0, y + k * 1.6)
      wash.addColorStop(0, light(t.sky[1], 0.25))
      wash.addColorStop(1, light(t.sky[2], 0.55))
      pen.fillStyle = wash
      pen.fill()
      // The bars are drawn longer than the window, from 1.2k above to 1.7k below, and this mode
      // trims them to the glass. Without it they would stick out over the wall.
      pen.globalCompositeOperation = 'source-atop'
      pen.strokeStyle = '#2a1820'
      pen.lineWidth = k * 0.04
      for (const dx of [-0.46, 0, 0.46]) {
        pen.beginPath()
        pen.moveTo(x + dx * k, y - k * 1.2)
        pen.lineTo(x + dx * k, y + k * 1.7)
        pen.stroke()
      }
      // Gives five cross bars, at -0.2, 0.2, 0.6, 1 and 1.4 of k. The first lies where the round
      // top begins.
      for (let dy = -0.2; dy < 1.6; dy += 0.4) {
        pen.beginPath()
        pen.moveTo(x - k, y + dy * k)
        pen.lineTo(x + k, y + dy * k)
        pen.stroke()
      }
      pen.beginPath()
      pen.arc(x, y - k * 0.2, k * 0.46, Math.PI, 0)
      pen.stroke()
    },
    { rimWidth: 0, shadeWidth: 0, halo: t.sky[2], haloWidth: 46 },
  )
  shafts(s, x, y, Math.PI * 0.5, 0.7, light(t.sky[2], 0.4), 8, 0.4)
  for (const side of [-1, 1])
    for (const z of [0.1, 0.45]) {
      const [lx, ly] = room.at(side * 0.7, -0.35, z)
      // The factor 1.3 - z makes lanterns smaller with depth: 0.24k at a z of 0.1 and 0.17k at
      // 0.45. It stands in for the perspective that the room would give to a painted face.
      lantern(s, lx, ly, k * 0.2 * (1.3 - z), t.lamp, k * 1.2)
    }
  // ladder
  const rung = (from: Point, to: Point, width: number) =>
    stroke(s.pen, [from, [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2], to], width, '#c08a50', 0.9)
  const foot = room.at(0.66, 1, 0.16)
  const head = room.at(0.97, -0.6, 0.3)
  const wide = w * 0.07
  rung(foot, head, 9)
  // The second rail starts a full width beside the first and ends 0.7 of it away, so the ladder
  // narrows towards its far upper end.
  rung([foot[0] + wide, foot[1] + 10], [head[0] + wide * 0.7, head[1]], 9)
  // Runs from 1 to 9 to leave the very ends free. a walks along the first rail, and the width 1 -
  // 0.3p follows the second one: halfway up, the rung is 0.85 of the width and ends 4 pixels lower
  // than it starts.
  for (let step = 1; step < 10; step++) {
    const p = step / 10
    const a: Point = [foot[0] + (head[0] - foot[0]) * p, foot[1] + (head[1] - foot[1]) * p]
    rung(a, [a[0] + wide * (1 - 0.3 * p), a[1] + 8 * (1 - p)], 7)
  }
  for (let index = 0; index < 9; index++) {
    const bx = w * s.random.between(0.3, 0.68)
    const by = h * s.random.between(0.16, 0.62)
    // Each book is drawn in its own units around the spine, and the scale brings it to size. k /
    // 130 ties it to the sheet, while the random part makes some of them look farther away. The
    // glow inside is scaled along with it.
    s.at(bx, by, s.random.between(0.5, 1.1) * (k / 130), s.random.between(-0.5, 0.5), () => {
      s.glow(0, 0, 90, t.accent, 0.5)
      s.solid(
        (pen) => {
          shape(
            [
              [0, 4],
              [-24, -12],
              [-54, -4],
              [-52, 14],
              [-24, 6],
              [0, 20],
            ],
            '#fbf0d8',
            0.6,
          )(pen)
          shape(
            [
              [0, 4],
              [24, -14],
              [54, -6],
              [52, 12],
              [24, 6],
              [0, 20],
            ],
            '#f0e0c0',
            0.6,
          )(pen)
          shape(
            [
              [-54, 12],
              [-24, 8],
              [0, 20],
              [24, 8],
              [54, 10],
              [52, 18],
              [0, 28],
              [-52, 20],
            ],
            '#7a2a3a',
            0.5,
          )(pen)
        },
        { rimWidth: 2, shadeWidth: 6 },
      )
    })
  }
  if (!bare) walker(s, w * 0.47, h * 0.86, h * 0.2, mix(t.accent, '#2a2050', 0.6), { dress: true, hair: '#e0c090', lantern: t.lamp })
  drift(s, 'dust', 60, t.lamp)
}

/**
 * Takes no bare flag, since there is no figure to leave out. Land and mist come first, the bridge
 * is cut out of a solid wall, more mist hides its feet, and then the train is set on the deck from
 * left to right with its smoke last.
 */
const viaduct: Place = (s, t) => {
  const { width: w, height: h } = s
  sky(s, t, 0.6)
  stars(s, 120, 0.4)
  s.cloud(light(t.sky[2], 0.2), { top: h * 0.05, bottom: h * 0.5, alpha: 0.6 })
  moon(s, w * 0.3, h * 0.2, Math.min(w, h) * 0.09, t.lamp)
  ridge(s, h * 0.62, h * 0.26, mix(t.far, t.sky[2], 0.3), { haze: t.sky[2], snow: light(t.sky[2], 0.5) })
  const hill = ridge(s, h * 0.74, h * 0.14, t.far, { haze: t.sky[2], facets: 0.2, rough: 1.3 })
  pines(s, hill, 110, h * 0.06, t.near, { rim: 1 })
  fog(s, h * 0.78, h * 0.2, t.sky[2], 0.8)
  // The top of the bridge. Coaches, wheels, engine and smoke all measure their height upwards from
  // here, so moving this one value moves the whole train.
  const deck = h * 0.56
  const stone = mix('#8a7a88', t.near, 0.5)
  s.solid(
    (pen) => {
      pen.fillStyle = stone
      pen.fillRect(-60, deck, w + 120, h * 0.5)
      // Erases instead of painting, so the land shows through the arches. This relies on the pen
      // having a layer of its own; straight on the sheet it would cut holes into the scene behind.
      pen.globalCompositeOperation = 'destination-out'
      const span = w * 0.19
      // Starts one span left of the sheet and runs one span past it, so there are arches at both
      // edges too.
      for (let x = -span; x < w + span; x += span) {
        pen.beginPath()
        // The opening is 0.76 of the span wide with corners of 0.38, exactly half, which makes the
        // top a true half circle. What remains between two openings is a pier of 0.24. The cut is
        // 0.6h tall, more than the wall, and so goes right through its lower edge.
        pen.roundRect(x + span * 0.12, deck + h * 0.04, span * 0.76, h * 0.6, [span * 0.38, span * 0.38, 0, 0])
        pen.fill()
      }
    },
    { rimWidth: 3, shadeWidth: 10 },
  )
  // Placed after the bridge to dissolve the lower ends of the piers. The train is painted later
  // and stays clear of it.
  fog(s, h * 0.92, h * 0.3, t.sky[2], 0.85)
  const k = h * 0.05
  const train = (x: number, wide: number, colour: string) => {
    s.solid(
      (pen) => {
        pen.beginPath()
        pen.roundRect(x, deck - k * 1.22, wide, k, k * 0.16)
        pen.fillStyle = colour
        pen.fill()
        pen.fillStyle = dark(colour, 0.5)
        pen.fillRect(x - 3, deck - k * 1.3, wide + 6, k * 0.14)
        // Puts wheels at 0.14, 0.38, 0.62 and 0.86 of the length, evenly about the middle of the
        // coach.
        for (let wheel = 0.14; wheel < 1; wheel += 0.24) {
          pen.beginPath()
          pen.arc(x + wide * wheel, deck - k * 0.14, k * 0.15, 0, 7)
          pen.fill()
        }
      },
      { rimWidth: 2, shadeWidth: 6 },
    )
    // The windows go straight onto the sheet after the coach is finished. Each is a tenth of the
    // coach wide, and its glow is centred 0.05 further right, in the middle of the pane.
    for (let index = 0; index < 6; index++) {
      s.pen.fillStyle = light(t.lamp, 0.3)
      s.pen.fillRect(x + wide * (0.07 + index * 0.15), deck - k, wide * 0.1, k * 0.36)
      s.glow(x + wide * (0.12 + index * 0.15), deck - k * 0.8, k * 1.1, t.lamp, 0.6)
    }
  }
  const car = w * 0.235
  // The first coach starts 0.3 of its length outside the left edge, so the train seems to come
  // from beyond the picture. The pitch of 1.03 leaves a small gap between coaches.
  for (let index = 0; index < 3; index++) train(-car * 0.3 + index * car * 1.03, car, mix(t.accent, '#5a1a2a', 0.6))
  // The place where a fourth coach would begin. At 0.235w for a coach that is about 0.656w, and
  // the engine reaches on to about 0.849w.
  const nose = -car * 0.3 + 3 * car * 1.03
  s.solid(
    (pen) => {
      pen.fillStyle = '#20182a'
      pen.fillRect(nose, deck - k * 1.35, car * 0.24, k * 1.15)
      pen.beginPath()
      pen.roundRect(nose + car * 0.2, deck - k * 1.02, car * 0.62, k * 0.76, k * 0.3)
      pen.fill()
      pen.fillRect(nose + car * 0.66, deck - k * 1.5, car * 0.07, k * 0.6)
      pen.fillRect(nose + car * 0.42, deck - k * 1.24, car * 0.08, k * 0.4)
      for (let wheel = 0; wheel < 4; wheel++) {
        pen.beginPath()
        pen.arc(nose + car * (0.14 + wheel * 0.19), deck - k * 0.2, k * 0.22, 0, 7)
        pen.fill()
      }
    },
    { rimWidth: 2.4, shadeWidth: 5 },
  )
  s.glow(nose + car * 0.84, deck - k * 0.66, h * 0.2, t.lamp, 1)
  s.solid(
    (pen) => {
      // Each puff lies 0.06w further back than the one before, and higher and larger: the half
      // width grows from 0.34k to 1.64k over the eleven. The trail starts at the funnel and ends
      // far behind it, which gives the train its speed.
      for (let puff = 0; puff < 11; puff++)
        dabs(
          s,
          pen,
          nose + car * 0.68 - puff * w * 0.06,
          deck - k * (1.7 + puff * 0.34),
          k * (0.34 + puff * 0.13),
          k * (0.26 + puff * 0.08),
          34,
          k * 0.16,
          mix(t.sky[1], '#6a6a8a', 0.4),
          light(t.sky[2], 0.6),
        )
    },
    { rimWidth: 0, shadeWidth: 0, alpha: 0.8, blur: 2 },
  )
  birds(s, w * 0.72, h * 0.3, 7, 13, t.ground)
}

/**
 * The landscape is painted over the sheet first and the wall is then laid over it with a hole for
 * the window. The inside follows in front: light, seats, table and the things on it.
 */
const carriage: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.5)
  s.cloud(light(t.sky[2], 0.4), { top: h * 0.1, bottom: h * 0.45, alpha: 0.7 })
  ridge(s, h * 0.47, h * 0.14, t.far, { haze: t.sky[2], snow: light(t.sky[2], 0.6) })
  const field = ridge(s, h * 0.56, h * 0.05, mix(t.near, t.accent, 0.2), { facets: 0, rough: 1.6 })
  pines(s, field, 30, h * 0.07, t.near)
  const wood = mix('#8a4a2e', t.near, 0.3)
  s.solid(
    (pen) => {
      pen.beginPath()
      pen.rect(-60, -60, w + 120, h + 120)
      pen.roundRect(w * 0.14, h * 0.16, w * 0.72, h * 0.4, w * 0.05)
      const wash = pen.createLinearGradient(0, 0, 0, h)
      wash.addColorStop(0, dark(wood, 0.45))
      wash.addColorStop(0.5, wood)
      wash.addColorStop(1, dark(wood, 0.6))
      pen.fillStyle = wash
      // The window lies inside the outer rectangle and is therefore enclosed twice, which this
      // rule counts as outside. The hole stays unpainted and the landscape remains visible in it.
      pen.fill('evenodd')
    },
    {
      rimWidth: 5,
      shadeWidth: 14,
      inside: (pen) => {
        pen.lineWidth = 5
        pen.strokeStyle = clear(gold, 0.8)
        pen.beginPath()
        // The gilt line runs round the window at a distance of 0.02w at the sides and 0.014h above
        // and below. Its numbers follow from the window's own, so both rectangles have to be
        // changed together.
        pen.roundRect(w * 0.12, h * 0.146, w * 0.76, h * 0.428, w * 0.06)
        pen.stroke()
        for (let index = 0; index < 40; index++)
          stroke(
            pen,
            [
              [s.random.between(0, w), 0],
              [s.random.between(0, w), h / 2],
              [s.random.between(0, w), h],
            ],
            3,
            clear('#1a0a0a', 0.14),
          )
      },
    },
  )
  shafts(s, w * 0.7, h * 0.2, 2.1, 0.35, t.lamp, 5, 0.4)
  const seat = mix('#7a2438', t.accent, 0.18)
  for (const side of [-1, 1]) {
    // The seats are centred at 0.04 and 0.96 of the width, so the outer half of each is cut off by
    // the edge of the sheet and the viewer seems to sit between them.
    const x = w * (0.5 + side * 0.46)
    s.solid(
      shape(
        [
          [x - w * 0.2, h * 0.62],
          [x - w * 0.17, h * 0.36],
          [x, h * 0.32],
          [x + w * 0.17, h * 0.36],
          [x + w * 0.2, h * 0.62],
          [x + w * 0.26, h * 1.1],
          [x - w * 0.26, h * 1.1],
        ],
        seat,
        0.5,
      ),
      {
        rimWidth: 4,
        shadeWidth: 40,
        inside: (pen) => {
          for (let row = 0; row < 6; row++)
            for (let column = -2; column <= 2; column++) {
              pen.beginPath()
              // Odd rows move by half a column, which gives the buttons the staggered pattern of
              // padded cloth.
              pen.arc(x + (column + (row % 2) / 2) * w * 0.075, h * (0.39 + row * 0.055), 6, 0, 7)
              pen.fillStyle = dark(seat, 0.5)
              pen.fill()
            }
        },
      },
    )
  }
  // The table comes after the seats and covers their inner sides. It is wider at the bottom, 0.18
  // to 0.82 against 0.26 to 0.74, so it is seen from above. The cup, the book and the steam follow
  // and rest on it.
  s.solid(
    (pen) =>
      shape(
        [
          [w * 0.26, h * 0.66],
          [w * 0.74, h * 0.66],
          [w * 0.82, h * 0.74],
          [w * 0.18, h * 0.74],
        ],
        light(wood, 0.15),
        0.05,
      )(pen),
    { rimWidth: 4, shadeWidth: 12, halo: '#0a0408', haloWidth: 20 },
  )
  s.solid(
    (pen) => {
      pen.fillStyle = '#f4ece0'
      pen.beginPath()
      pen.ellipse(w * 0.6, h * 0.7, w * 0.05, w * 0.013, 0, 0, 7)
      pen.fill()
      shape(
        [
          [w * 0.57, h * 0.67],
          [w * 0.63, h * 0.67],
          [w * 0.62, h * 0.7],
          [w * 0.58, h * 0.7],
        ],
        '#ffffff',
        0.4,
      )(pen)
      shape(
        [
          [w * 0.34, h * 0.69],
          [w * 0.47, h * 0.685],
          [w * 0.485, h * 0.715],
          [w * 0.33, h * 0.72],
        ],
        '#3a5a7a',
        0.05,
      )(pen)
    },
    { rimWidth: 2, shadeWidth: 6 },
  )
  s.soft(
    (pen) =>
      stroke(
        pen,
        [
          [w * 0.6, h * 0.665],
          [w * 0.615, h * 0.62],
          [w * 0.595, h * 0.57],
        ],
        14,
        clear('#ffffff', 0.5),
      ),
    5,
  )
  // There is no figure in this scene, so bare takes away the hanging lamp instead. The cord is a
  // little longer than the lamp's distance from the top, and its end lies just outside the sheet.
  if (!bare) lantern(s, w * 0.5, h * 0.09, w * 0.03, t.lamp, h * 0.1)
  drift(s, 'dust', 40, t.lamp)
}

/**
 * x, y and r place the body, colour fills it and second tints its stripes. Without a ring both
 * calls to band do nothing. With one, the planet is painted between the two halves of the ring,
 * and that order is what makes the ring pass round it.
 */
function planet(s: Sheet, x: number, y: number, r: number, colour: string, second: string, ring?: string): void {
  const band = (front: boolean) =>
    ring &&
    s.at(x, y, 1, -0.35, () =>
      s.solid(
        (pen) => {
          for (let index = 0; index < 16; index++) {
            pen.beginPath()
            // Angles from 0 to pi give the lower half, since y points down, and that half lies in
            // front. Sixteen thin ellipses between 1.35 and about 2.03 radii build up the ring.
            // Both halves draw their own random shades, so a line may change tone where they meet.
            pen.ellipse(0, 0, r * (1.35 + index * 0.045), r * (0.3 + index * 0.011), 0, front ? 0 : Math.PI, front ? Math.PI : Math.PI * 2)
            pen.lineWidth = r * 0.03
            pen.strokeStyle = clear(mix(ring, '#ffffff', s.random.next() * 0.5), s.random.between(0.3, 0.9))
            pen.stroke()
          }
        },
        { rimWidth: 0, shadeWidth: 0 },
      ),
    )
  s.glow(x, y, r * 1.9, colour, 0.5)
  band(false)
  s.solid(
    (pen) => {
      pen.beginPath()
      pen.arc(x, y, r, 0, 7)
      pen.fillStyle = colour
      pen.fill()
    },
    {
      rimWidth: r * 0.03 + 2,
      shadeWidth: r * 0.75,
      shade: clear('#04020e', 0.95),
      inside: (pen) => {
        // The inner pen hides the outer one on purpose of the callback's own parameter, so the
        // stripes go through smudge and not straight onto the body.
        smudge(pen, r * 0.02, (pen) => {
          for (let index = 0; index < 40; index++) {
            // Stripes fall anywhere on the disc and slope upwards to the right: 0.2r lower at the
            // left edge and 0.2r higher at the right. That goes with the ring, which is turned the
            // same way.
            const py = y + s.random.between(-1, 1) * r
            stroke(
              pen,
              [
                [x - r, py + r * 0.2],
                [x, py + s.random.between(-8, 8)],
                [x + r, py - r * 0.2],
              ],
              r * s.random.between(0.03, 0.16),
              clear(mix(second, s.random.chance(0.5) ? '#ffffff' : colour, s.random.next() * 0.5), 0.4),
              0.8,
            )
          }
        })
      },
    },
  )
  band(true)
}

/**
 * Takes no bare flag and doesn't call sky either; three colour stops fill the whole sheet, as
 * there is no horizon. The planets come next and the station is built last around its own origin,
 * so nothing else covers it.
 */
const orbit: Place = (s, t) => {
  const { width: w, height: h } = s
  s.fill([0, dark(t.sky[0], 0.5)], [0.5, t.sky[0]], [1, mix(t.sky[0], t.sky[1], 0.5)])
  s.cloud(t.sky[1], { alpha: 0.8, size: h * 0.4, stretch: 1.2 })
  s.cloud(t.accent, { alpha: 0.4, size: h * 0.3, stretch: 1.4, from: 0.55 })
  stars(s, 500, 1)
  planet(s, w * 0.3, h * 0.74, Math.min(w, h) * 0.42, t.far, t.accent)
  planet(s, w * 0.83, h * 0.13, Math.min(w, h) * 0.06, t.sky[2], t.lamp, t.lamp)
  const r = Math.min(w, h) * 0.23
  const [x, y] = [w * 0.56, h * 0.36]
  const steel = '#9aa4c0'
  s.at(x, y, 1, -0.3, () => {
    // One half of the wheel, in front or behind. The back half is darker and is painted first,
    // then the hub and panels, then the front half, so the hub seems to stand inside the ring.
    const half = (front: boolean) =>
      s.solid(
        (pen) => {
          pen.beginPath()
          pen.ellipse(0, 0, r, r * 0.36, 0, front ? 0 : Math.PI, front ? Math.PI : Math.PI * 2)
          pen.lineWidth = r * 0.13
          pen.strokeStyle = front ? steel : dark(steel, 0.5)
          pen.stroke()
        },
        { rimWidth: 3, shadeWidth: 9 },
      )
    half(false)
    s.solid(
      (pen) => {
        pen.fillStyle = light(steel, 0.1)
        pen.beginPath()
        pen.roundRect(-r * 0.15, -r * 1.05, r * 0.3, r * 2.1, r * 0.1)
        pen.fill()
        pen.fillStyle = dark(steel, 0.4)
        for (const dy of [-0.7, -0.4, 0.3, 0.6]) pen.fillRect(-r * 0.2, r * dy, r * 0.4, r * 0.08)
        stroke(
          pen,
          [
            [-r, 0],
            [0, -r * 0.05],
            [r, 0],
          ],
          r * 0.06,
          steel,
          0.9,
        )
      },
      { rimWidth: 4, shadeWidth: 16 },
    )
    for (const side of [-1, 1])
      s.solid(
        (pen) => {
          for (let panel = 0; panel < 4; panel++) {
            pen.fillStyle = mix('#2a4a9a', t.accent, 0.15 + panel * 0.05)
            // A rectangle grows to the right from its x, so on the left side the panel's width is
            // taken off first. The first panel covers 0.32r to 0.5r on the right and -0.5r to
            // -0.32r on the left, a true mirror image.
            pen.fillRect(side * r * (0.32 + panel * 0.2) - (side < 0 ? r * 0.18 : 0), -r * 0.98, r * 0.18, r * 0.4)
          }
          pen.fillStyle = steel
          // On the left the arm begins at -1.1r and ends at the centre, on the right it begins at
          // the centre. Taking the smaller of 0 and the end point gives the left edge in both
          // cases.
          pen.fillRect(Math.min(0, side * r * 1.1), -r * 0.8, r * 1.1, r * 0.025)
        },
        { rimWidth: 2, shadeWidth: 5 },
      )
    half(true)
    // The lamps use the same radii as the wheel, r and 0.36r. The angle goes from 0 to just short
    // of pi, where the sine isn't negative, so they sit on the front half that was just painted.
    for (let index = 0; index < 26; index++) {
      const angle = (index / 26) * Math.PI
      const [lx, ly] = [Math.cos(angle) * r, Math.sin(angle) * r * 0.36]
      s.pen.fillStyle = light(t.lamp, 0.4)
      s.pen.fillRect(lx - 3, ly - 3, 6, 6)
      s.glow(lx, ly, 16, t.lamp, 0.7)
    }
    s.glow(0, r * 1.08, r * 0.5, t.accent, 1)
  })
  for (let index = 0; index < 3; index++) {
    const [sx, sy] = [w * s.random.between(0.1, 0.5), h * s.random.between(0.1, 0.3)]
    stroke(
      s.pen,
      [
        [sx, sy],
        [sx - 40, sy + 16],
        [sx - 120, sy + 48],
      ],
      4,
      clear(t.accent, 0.8),
      0.2,
      0.3,
    )
    s.glow(sx, sy, 22, '#ffffff', 1)
  }
}

/**
 * Snow scene in which pale layers lie one over the other. The hut has to come between the two
 * mounds: it stands on the first, and the second one closes off the foreground with the tracks and
 * the figures on it.
 */
const pass: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.6)
  s.cloud(light(t.sky[2], 0.4), { top: 0, bottom: h * 0.5, alpha: 0.6 })
  ridge(s, h * 0.58, h * 0.42, mix(t.far, t.sky[2], 0.25), {
    haze: light(t.sky[2], 0.2),
    snow: '#ffffff',
    facets: 0.8,
    // Grows evenly from 0 in the middle to 0.25 at the edges, which treats the middle of the range
    // differently from its sides and marks the pass.
    at: (x) => Math.abs(x - 0.5) * 0.5,
  })
  fog(s, h * 0.56, h * 0.2, light(t.sky[2], 0.3), 0.7)
  const hill = ridge(s, h * 0.66, h * 0.1, light(t.far, 0.45), { facets: 0.2, rough: 1.5, at: (x) => Math.abs(x - 0.5) })
  pines(s, hill, 60, h * 0.1, mix(t.near, '#ffffff', 0.1))
  mound(
    s,
    [
      [0, 0.74],
      [0.25, 0.71],
      [0.5, 0.76],
      [0.75, 0.7],
      [1, 0.72],
    ],
    light(t.sky[2], 0.7),
    mix(t.far, '#ffffff', 0.3),
  )
  house(s, w * 0.7, h * 0.74, w * 0.2, h * 0.055, '#6a4432', '#f4f8ff', t.lamp, { lit: 1 })
  s.glow(w * 0.7, h * 0.74, h * 0.16, t.lamp, 0.7)
  s.soft(
    (pen) =>
      stroke(
        pen,
        [
          [w * 0.755, h * 0.61],
          [w * 0.8, h * 0.54],
          [w * 0.76, h * 0.46],
        ],
        30,
        clear('#ffffff', 0.5),
      ),
    10,
  )
  mound(
    s,
    [
      [0, 0.9],
      [0.3, 0.86],
      [0.6, 0.82],
      [0.8, 0.88],
      [1, 0.84],
    ],
    light(t.sky[2], 0.55),
    mix(t.far, '#ffffff', 0.15),
  )
  s.solid(
    (pen) => {
      // A row of footprints from the bottom edge up to about 0.84h. The sine lets the track swing
      // to the right and back, every second print is moved by 0.014w for the other foot, and the
      // size factor shrinks from 1.3 to about 0.34 with distance.
      for (let index = 0; index < 26; index++) {
        const p = index / 26
        pen.fillStyle = clear(t.far, 0.55)
        pen.beginPath()
        pen.ellipse(w * (0.34 + Math.sin(p * 3) * 0.16 + (index % 2) * 0.014), h * (1 - p * 0.17), 9 * (1.3 - p), 4 * (1.3 - p), 0, 0, 7)
        pen.fill()
      }
    },
    { rimWidth: 0, shadeWidth: 0 },
  )
  // The ground lies at 1.02h, just outside the sheet, so the trunks' feet aren't seen and the
  // trees look close. The two groups stay at the sides and frame the path.
  pines(s, flat(h * 1.02), 7, h * 0.42, mix(t.near, '#ffffff', 0.05), { from: -0.05, to: 0.14 })
  pines(s, flat(h * 1.02), 6, h * 0.36, mix(t.near, '#ffffff', 0.05), { from: 0.9, to: 1.05 })
  if (!bare) {
    walker(s, w * 0.45, h * 0.855, h * 0.1, '#8a2a3a', { hat: 'hood', staff: true, lantern: t.lamp })
    walker(s, w * 0.535, h * 0.85, h * 0.085, t.near, { hat: 'hood' })
  }
  drift(s, 'snow', 240, '#ffffff')
}

const castle: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.66)
  moon(s, w * 0.5, h * 0.27, Math.min(w, h) * 0.2, t.lamp)
  s.cloud(t.sky[2], { top: h * 0.1, bottom: h * 0.6, alpha: 0.6 })
  ridge(s, h * 0.68, h * 0.18, t.far, { haze: t.sky[2] })
  const stone = mix('#7a7094', t.near, 0.55)
  mound(
    s,
    [
      [0.02, 0.86],
      [0.2, 0.74],
      [0.3, 0.62],
      [0.42, 0.56],
      [0.62, 0.56],
      [0.72, 0.64],
      [0.84, 0.78],
      [1, 0.88],
    ],
    t.near,
    t.ground,
  )
  // Takes fractions and turns them into pixels, with stone, roof and light fixed. Widths are
  // measured against the smaller of w and 0.8h: on a sheet of 1000 by 1000 a width of 0.07 becomes
  // 56. Positions still use the full width, so on a very wide sheet the parts move apart.
  const put = (x: number, foot: number, wide: number, tall: number, kind: 'tower' | 'flat' = 'tower') =>
    house(s, w * x, h * foot, Math.min(w, h * 0.8) * wide, h * tall, stone, mix('#3a3a7a', t.near, 0.4), t.lamp, { kind, lit: 0.5 })
  // The calls go from the back to the front: tall towers first, then lower ones, then the flat
  // curtain wall over their feet, and the two outer towers last. Reordering them would put a rear
  // tower in front of the wall.
  put(0.5, 0.58, 0.07, 0.25)
  put(0.4, 0.58, 0.06, 0.16)
  put(0.6, 0.58, 0.055, 0.19)
  put(0.45, 0.59, 0.09, 0.12)
  put(0.56, 0.59, 0.08, 0.13)
  put(0.5, 0.6, 0.26, 0.06, 'flat')
  put(0.34, 0.62, 0.06, 0.1)
  put(0.66, 0.63, 0.06, 0.1)
  fog(s, h * 0.72, h * 0.16, t.sky[2], 0.65)
  mound(
    s,
    [
      [0, 0.86],
      [0.25, 0.9],
      [0.5, 0.86],
      [0.8, 0.9],
      [1, 0.84],
    ],
    t.ground,
    dark(t.ground, 0.4),
    3,
  )
  // The trees leave 0.36 to 0.66 free, so the view to the castle and the figure at 0.5 aren't
  // blocked.
  pines(s, flat(h * 0.95), 30, h * 0.16, t.ground, { from: -0.02, to: 0.36 })
  pines(s, flat(h * 0.95), 26, h * 0.18, t.ground, { from: 0.66, to: 1.04 })
  if (!bare) walker(s, w * 0.5, h * 0.885, h * 0.1, '#8a8aa8', { sword: true, hat: 'hood' })
  birds(s, w * 0.62, h * 0.3, 9, 13, t.ground)
}

const neonStreet: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.5)
  s.cloud(t.accent, { top: 0, bottom: h * 0.5, alpha: 0.5 })
  // Three rows from back to front. Heights are scaled by 0.7, 0.88 and 1.06, and the walls move
  // towards the ground colour by 0, 0.32 and 0.64, so near houses are taller and darker.
  for (let row = 0; row < 3; row++)
    for (let index = 0; index < 9; index++) {
      const side = index % 2 ? 1 : -1
      // Sides alternate with the index. The distance from the middle begins at 0.09, 0.19 and 0.29
      // for the three rows, to which chance adds up to 0.4, so the street stays open and gets
      // wider towards the viewer.
      const x = w * (0.5 + side * (0.09 + row * 0.1 + s.random.next() * 0.4))
      house(
        s,
        x,
        h * 0.68,
        w * s.random.between(0.09, 0.16),
        h * s.random.between(0.3, 0.58) * (0.7 + row * 0.18),
        mix(t.far, t.ground, row * 0.32),
        t.ground,
        s.random.pick([t.lamp, t.accent, '#ffd080']),
        { kind: 'flat', lit: 0.42 },
      )
    }
  // x and y are the upper left corner. The marks on the sign are simple random figures and not
  // letters. Both sides have to be greater than zero: cell and the loop's step come from the
  // shorter one, and a step of zero would never reach the end.
  const sign = (x: number, y: number, wide: number, tall: number, colour: string) => {
    s.glow(x + wide / 2, y + tall / 2, Math.max(wide, tall) * 1.3, colour, 0.65)
    s.solid(
      (pen) => {
        pen.beginPath()
        pen.roundRect(x, y, wide, tall, 5)
        pen.fillStyle = clear(dark(colour, 0.75), 0.9)
        pen.fill()
        pen.lineWidth = 3.4
        pen.strokeStyle = light(colour, 0.3)
        pen.stroke()
        const cell = Math.min(wide, tall) * 0.72
        const upright = tall > wide
        // Sets the marks along the longer side. A sign of 100 by 30 has cells of 21.6, so marks
        // come at 16.2, 43.2 and 70.2; the next, at 97.2, is past the limit of 93.52 and is left
        // out.
        for (let at = cell * 0.75; at < (upright ? tall : wide) - cell * 0.3; at += cell * 1.25) {
          const [cx, cy] = upright ? [x + wide / 2, y + at] : [x + at, y + tall / 2]
          pen.lineWidth = 3
          pen.strokeStyle = light(colour, 0.55)
          pen.beginPath()
          // Picks one of four figures: circle, T, triangle or divided square. The last branch is a
          // plain else, so one of them is drawn for whatever number comes out.
          const kind = Math.floor(s.random.next() * 4)
          if (kind === 0) pen.arc(cx, cy, cell * 0.32, 0, 7)
          else if (kind === 1) {
            pen.moveTo(cx - cell * 0.32, cy - cell * 0.3)
            pen.lineTo(cx + cell * 0.32, cy - cell * 0.3)
            pen.moveTo(cx, cy - cell * 0.3)
            pen.lineTo(cx, cy + cell * 0.34)
          } else if (kind === 2) {
            pen.moveTo(cx - cell * 0.3, cy + cell * 0.3)
            pen.lineTo(cx, cy - cell * 0.34)
            pen.lineTo(cx + cell * 0.3, cy + cell * 0.3)
            pen.closePath()
          } else {
            pen.rect(cx - cell * 0.28, cy - cell * 0.28, cell * 0.56, cell * 0.56)
            pen.moveTo(cx - cell * 0.28, cy)
            pen.lineTo(cx + cell * 0.28, cy)
          }
          pen.stroke()
        }
      },
      { rimWidth: 0, shadeWidth: 0, halo: colour, haloWidth: 16 },
    )
  }
  sign(w * 0.08, h * 0.2, w * 0.075, h * 0.22, t.accent)
  sign(w * 0.24, h * 0.38, w * 0.05, h * 0.14, t.lamp)
  sign(w * 0.79, h * 0.26, w * 0.08, h * 0.24, t.lamp)
  sign(w * 0.66, h * 0.45, w * 0.15, h * 0.045, '#ffd060')
  sign(w * 0.05, h * 0.5, w * 0.19, h * 0.05, '#9a7aff')
  sign(w * 0.86, h * 0.55, w * 0.14, h * 0.05, t.accent)
  // The cables run from edge to edge and are painted after the signs, so they cross in front of
  // them and tie the two sides of the street together.
  for (let index = 0; index < 5; index++) {
    const y = h * s.random.between(0.12, 0.4)
    stroke(
      s.pen,
      [
        [-20, y],
        [w / 2, y + h * 0.05],
        [w + 20, y - h * 0.02],
      ],
      2.4,
      clear('#05030f', 0.8),
      0.9,
    )
  }
  // The wet street starts at 0.68h, where the houses stand, and has to follow them and the signs.
  // The figure is painted afterwards and stands on it.
  water(s, h * 0.68, t.ground, { alpha: 0.45, glint: t.accent })
  if (!bare) walker(s, w * 0.5, h * 0.84, h * 0.19, '#1c1830', { hat: 'hood' })
  drift(s, 'rain', 220, light(t.lamp, 0.5))
}

/**
 * Uses a room for its perspective but paints no shell: walls and ground are separate faces, and
 * the sky painted before them stays open above. y values below -1 are above the usual ceiling,
 * which is how the houses get their height.
 */
const alley: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  const room = new Room(s, 0.24, 0.52, 0.46)
  sky(s, t, 0.5)
  s.cloud(t.sky[2], { top: 0, bottom: h * 0.4, alpha: 0.4 })
  moon(s, w * 0.53, h * 0.13, Math.min(w, h) * 0.05, t.lamp)
  const brick = mix('#5a4048', t.near, 0.5)
  for (const side of [-1, 1]) {
    const tops = [-2.2, -1.7, -2.4, -1.5, -2]
    // Counts down from the far block to the near one, so nearer houses cover farther ones.
    for (let block = 4; block >= 0; block--) {
      // Each block takes a fifth of the depth, less 0.004, which leaves a thin line between
      // neighbours.
      const [a, b] = [block / 5, (block + 1) / 5 - 0.004]
      // The right side reads the list two places further on, so the roofs don't mirror each other:
      // the nearest block is -2.2 on the left and -2.4 on the right. The remainder keeps the index
      // between 0 and 4, so the value after ?? is there for the type.
      const top = tops[(block + (side > 0 ? 2 : 0)) % 5] ?? -2
      // Odd blocks are darker by 0.3 so that neighbours can be told apart, and near ones are
      // darker by up to 0.55. For the farthest block that second part is only 0.11.
      const colour = mix(brick, dark(brick, 0.6), (block % 2) * 0.3 + (1 - a) * 0.55)
      room.face(
        [
          [side, top, a],
          [side, top, b],
          [side, 1, b],
          [side, 1, a],
        ],
        colour,
      )
      room.face(
        [
          [side, top, b],
          [side * 1.6, top, b],
          [side * 1.6, 1, b],
          [side, 1, b],
        ],
        dark(colour, 0.4),
      )
      for (let row = 0; row < 5; row++)
        for (let column = 0; column < 3; column++) {
          const z = a + (b - a) * (0.12 + column * 0.3)
          const y = top + 0.22 + row * 0.42
          // Keeps windows off the lowest stretch of the wall if a block is made shorter. With a
          // top of -1.3 the fifth row would come to 0.6 and be left out.
          if (y > 0.5) continue
          const on = s.random.chance(0.3)
          room.face(
            [
              [side * 0.995, y, z],
              [side * 0.995, y, z + (b - a) * 0.17],
              [side * 0.995, y + 0.22, z + (b - a) * 0.17],
              [side * 0.995, y + 0.22, z],
            ],
            on ? mix(t.lamp, '#ffffff', 0.15) : dark(colour, 0.5),
          )
          // room.at returns a pair, which fills the first two arguments. The radius shrinks with
          // depth by 1.2 - a, from 1.2 for the nearest block to 0.4 for the farthest, in line with
          // the smaller windows there.
          if (on) s.glow(...room.at(side, y + 0.1, z + 0.03), h * 0.09 * (1.2 - a), t.lamp, 0.5)
        }
    }
  }
  room.face(
    [
      [-1, 1, 0],
      [1, 1, 0],
      [1, 1, 1],
      [-1, 1, 1],
    ],
    mix(t.near, t.ground, 0.5),
  )
  fog(s, h * 0.6, h * 0.3, t.sky[2], 0.5)
  for (let row = 0; row < 22; row++) {
    // The power spaces the rows unevenly: the first step goes from 0 to about 0.157, the last ones
    // are about 0.028 apart. The stones lie wide apart in front and close up towards the far end.
    const z = (row / 22) ** 0.6
    for (let column = 0; column < 14; column++) {
      const x = (column / 14) * 2 - 1 + (row % 2) * 0.07
      room.face(
        [
          [x, 1, z],
          [x + 0.12, 1, z],
          [x + 0.12, 1, z + 0.03],
          [x, 1, z + 0.03],
        ],
        clear(s.random.chance(0.4) ? light(t.sky[2], 0.2) : t.ground, s.random.next() * 0.35),
      )
    }
  }
  // Both lamp posts get their foot from a point on the room's floor, but their height is given by
  // hand, 0.42h for the near one and 0.22h for the far one. Moving a post in depth means adjusting
  // its height too.
  const [px, py] = room.at(-0.74, 1, 0.28)
  lampPost(s, px, py, h * 0.42, t.lamp)
  const [qx, qy] = room.at(0.76, 1, 0.72)
  lampPost(s, qx, qy, h * 0.22, t.lamp)
  // The cone of light begins 0.39h above the foot, a little under the top of the post at 0.42h,
  // and points straight down.
  shafts(s, px, py - h * 0.39, Math.PI / 2, 0.5, t.lamp, 8, 0.45)
  if (!bare) {
    walker(s, w * 0.54, h * 0.82, h * 0.24, mix('#3a3038', t.near, 0.4), { hat: 'brim' })
    // The shadow starts at the feet, 0.82h, and widens to the lower right, away from the lamp on
    // the left. It shares the guard with the figure, so an empty alley doesn't keep a stray
    // shadow.
    s.soft(
      (pen) =>
        shape(
          [
            [w * 0.52, h * 0.82],
            [w * 0.57, h * 0.82],
            [w * 0.86, h * 1.06],
            [w * 0.64, h * 1.06],
          ],
          '#05030a',
          0.2,
        )(pen),
      8,
      0.7,
    )
  }
  drift(s, 'rain', 190, light(t.sky[2], 0.5))
}

const classroom: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  const room = new Room(s, 0.4, 0.42, 0.42)
  room.shell(mix('#d8b8a0', t.far, 0.35), mix('#a8683e', t.near, 0.3), mix('#c8a890', t.near, 0.3))
  room.planks('#a8683e', 18)
  room.face(
    [
      [-0.72, -0.5, 0.99],
      [0.62, -0.5, 0.99],
      [0.62, 0.16, 0.99],
      [-0.72, 0.16, 0.99],
    ],
    '#7a4a2e',
  )
  // The board lies at the same depth as its wooden frame and is told apart only by being painted
  // second. It is 0.03 smaller at the sides and 0.04 above and below, and that margin is what
  // remains of the frame.
  room.face(
    [
      [-0.69, -0.46, 0.99],
      [0.59, -0.46, 0.99],
      [0.59, 0.12, 0.99],
      [-0.69, 0.12, 0.99],
    ],
    '#2e5a4a',
  )
  // Six lines of writing at a common left edge with random ends. Both ends are worked out in the
  // room and joined on the sheet, at a depth of 0.98 just in front of the board, with a small bend
  // in the middle so that they look drawn by hand.
  for (let index = 0; index < 6; index++) {
    const a = room.at(-0.6, -0.36 + index * 0.075, 0.98)
    const b = room.at(s.random.between(-0.1, 0.4), -0.36 + index * 0.075, 0.98)
    stroke(s.pen, [a, [(a[0] + b[0]) / 2, a[1] + s.random.between(-3, 3)], b], 3, clear('#ffffff', 0.55), 0.8)
  }
  for (let pane = 0; pane < 4; pane++) {
    // Four panes along the right wall, each 0.2 deep with 0.035 of wall between them. The last one
    // ends at 0.965, short of the back wall.
    const [a, b] = [0.06 + pane * 0.235, 0.06 + pane * 0.235 + 0.2]
    const corners: [number, number, number][] = [
      [0.995, -0.72, a],
      [0.995, -0.72, b],
      [0.995, 0.3, b],
      [0.995, 0.3, a],
    ]
    // The gradient is laid out in sheet pixels and is the same for each pane, so together the
    // panes show one continuous sky instead of four small ones.
    const wash = s.pen.createLinearGradient(0, 0, 0, h * 0.7)
    wash.addColorStop(0, t.sky[1])
    wash.addColorStop(1, light(t.sky[2], 0.4))
    room.face(corners, wash)
    for (const at of [0.5]) {
      room.face(
        [
          [0.99, -0.72, a + (b - a) * at - 0.006],
          [0.99, -0.72, a + (b - a) * at + 0.006],
          [0.99, 0.3, a + (b - a) * at + 0.006],
          [0.99, 0.3, a + (b - a) * at - 0.006],
        ],
        '#f4e6d8',
      )
      room.face(
        [
          [0.99, -0.3, a],
          [0.99, -0.3, b],
          [0.99, -0.27, b],
          [0.99, -0.27, a],
        ],
        '#f4e6d8',
      )
    }
    const [x, y] = room.at(1, -0.2, (a + b) / 2)
    s.glow(x, y, h * 0.28, t.sky[2], 0.75)
    // the light of the window on the floor
    s.soft(
      (pen) =>
        room.face(
          [
            [0.7, 1, a],
            [0.7, 1, b],
            [-0.2, 1, b - 0.05],
            [-0.2, 1, a - 0.05],
          ],
          light(t.lamp, 0.2),
          pen,
        ),
      5,
      0.6,
      'screen',
    )
  }
  // Rows go from the back to the front and the near desks cover the far ones. Depths are 0.64,
  // 0.44, 0.24 and 0.04.
  for (let row = 3; row >= 0; row--)
    for (let column = 0; column < 3; column++) {
      // Desks begin at -0.68, -0.18 and 0.32 and are 0.3 wide, which leaves aisles of 0.2 between
      // them.
      const x = -0.68 + column * 0.5
      const z = 0.04 + row * 0.2
      const top = 0.5
      const colour = mix('#c88a52', t.near, 0.15)
      // The four legs come before the top and the front panel, which then hide their upper ends.
      for (const [dx, dz] of [
        [0.02, 0.01],
        [0.26, 0.01],
        [0.02, 0.08],
        [0.26, 0.08],
      ] as const)
        room.face(
          [
            [x + dx, top, z + dz],
            [x + dx + 0.016, top, z + dz],
            [x + dx + 0.016, 1, z + dz],
            [x + dx, 1, z + dz],
          ],
          '#4a4858',
        )
      room.face(
        [
          [x, top, z],
          [x + 0.3, top, z],
          [x + 0.3, top, z + 0.1],
          [x, top, z + 0.1],
        ],
        light(colour, 0.3),
      )
      room.face(
        [
          [x, top, z],
          [x + 0.3, top, z],
          [x + 0.3, top + 0.1, z],
          [x, top + 0.1, z],
        ],
        dark(colour, 0.25),
      )
      if (s.random.chance(0.5))
        room.face(
          [
            [x + 0.08, top - 0.02, z + 0.02],
            [x + 0.2, top - 0.02, z + 0.02],
            [x + 0.19, top - 0.02, z + 0.07],
            [x + 0.09, top - 0.02, z + 0.07],
          ],
          s.random.pick(['#f4f0ea', '#6a8ac0', '#c85a6a']),
        )
    }
  // The light starts at 1.05w, outside the sheet on the side of the windows, so its source isn't
  // visible.
  shafts(s, w * 1.05, h * 0.2, 2.6, 0.4, t.lamp, 7, 0.5)
  if (!bare) walker(s, w * 0.68, h * 0.86, h * 0.3, '#2a3460', { dress: true, hair: '#3a2030' })
  drift(s, 'dust', 60, t.lamp)
}

/**
 * The order puts the figures between two kinds of grass: short blades behind them and three taller
 * bands in front. The tree is painted before the figures and stands behind them.
 */
const meadow: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.6)
  s.glow(w * 0.74, h * 0.3, h * 0.42, t.lamp, 0.9)
  s.solid(
    (pen) => {
      for (let index = 0; index < 6; index++) {
        const [x, y] = [w * s.random.between(0, 1), h * s.random.between(0.12, 0.4)]
        // A cloud is five clumps side by side. The two minus signs add up to a shift downwards:
        // the outer clumps lie 0.024h lower than the middle one and the next pair 0.012h, so the
        // cloud is domed.
        for (let part = 0; part < 5; part++)
          dabs(
            s,
            pen,
            x + (part - 2) * w * 0.055,
            y - Math.abs(2 - part) * -h * 0.012,
            w * 0.06,
            h * 0.026,
            34,
            w * 0.018,
            mix(t.sky[1], '#ffffff', 0.35),
            '#ffffff',
          )
      }
    },
    { rimWidth: 0, shadeWidth: 0, alpha: 0.75, blur: 1.5 },
  )
  ridge(s, h * 0.62, h * 0.12, t.far, { haze: t.sky[2], facets: 0.3, rough: 1.3 })
  const hill = ridge(s, h * 0.68, h * 0.07, mix(t.far, t.near, 0.5), { facets: 0, rough: 1.7 })
  pines(s, hill, 26, h * 0.05, t.near, { rim: 1 })
  mound(
    s,
    [
      [0, 0.78],
      [0.3, 0.72],
      [0.6, 0.7],
      [1, 0.76],
    ],
    mix(t.near, t.accent, 0.25),
    t.near,
  )
  grass(s, (x) => h * (0.77 + 0.015 * Math.sin(x / 120)), 200, h * 0.035, mix(t.near, t.accent, 0.2), ['#ffffff', t.accent, t.lamp])
  tree(s, w * 0.27, h * 0.79, h * 0.5, mix('#5a3a34', t.ground, 0.4), mix(t.accent, t.near, 0.2), 0.05)
  if (!bare) {
    walker(s, w * 0.56, h * 0.82, h * 0.14, '#f4ece6', { dress: true, hair: '#a85a34' })
    walker(s, w * 0.66, h * 0.825, h * 0.15, '#4a5a8a', {})
  }
  // Three bands come nearer: the ground drops from 0.88h to 1.0h, blades grow from 0.07h to 0.11h
  // and the colour darkens. The row is added inside the sine too, so the waves don't run in step.
  // The longest blades of the first band reach about 0.8h and cover the walkers' feet at 0.82h.
  for (let row = 0; row < 3; row++)
    grass(
      s,
      (x) => h * (0.88 + row * 0.06 + 0.01 * Math.sin(x / 80 + row)),
      170,
      h * (0.07 + row * 0.02),
      mix(t.near, t.ground, row * 0.35),
      ['#ffffff', t.accent, t.lamp, light(t.accent, 0.5)],
    )
  drift(s, 'petals', 60, light(t.accent, 0.3))
}

/**
 * Three walls of rock lie one behind the other, each with a ragged hole. The far one has the
 * smallest hole and comes first, so the later ones frame it. Each wall brings its own crystals,
 * and the pool belongs to the farthest one.
 */
const cave: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  s.fill([0, t.ground], [0.45, t.sky[1]], [1, t.ground])
  s.glow(w * 0.5, h * 0.45, h * 0.55, t.accent, 0.9)
  for (let deep = 0; deep < 3; deep++) {
    const colour = mix(t.far, t.ground, deep * 0.42)
    s.solid(
      (pen) => {
        pen.fillStyle = colour
        pen.beginPath()
        pen.rect(-60, -60, w + 120, h + 120)
        const hole: Point[] = []
        for (let index = 0; index < 26; index++) {
          const angle = (index / 26) * Math.PI * 2
          const k = s.random.between(0.78, 1.12)
          // The hole's radii grow with each layer, from 0.24w and 0.26h to 0.44w and 0.41h, and k
          // roughens them by 0.78 to 1.12. For the first layer the edge thus wanders between about
          // 0.19w and 0.27w from the middle.
          hole.push([w * 0.5 + Math.cos(angle) * w * (0.24 + deep * 0.1) * k, h * 0.5 + Math.sin(angle) * h * (0.26 + deep * 0.075) * k])
        }
        // The hole joins the path that the rectangle has already begun, so the even-odd fill
        // leaves it open. Beginning a new path here would fill the hole and lose the rock.
        trace(pen, hole, true, 0.3)
        pen.fill('evenodd')
      },
      { rimWidth: 6, shadeWidth: 30, rim: clear(t.accent, 0.7) },
    )
    // Drawn upright in its own units, foot at 0 and tip at -110, so one drawing serves for floor
    // and ceiling. The angle turns it about its foot. Body, bright left face and dark right face
    // share the tip, which makes it look cut.
    const crystal = (x: number, y: number, size: number, angle: number, colour2: string) =>
      s.at(x, y, size, angle, () => {
        s.glow(0, -50, 110, colour2, 0.6)
        s.solid(
          (pen) => {
            shape(
              [
                [-15, 6],
                [-17, -70],
                [0, -110],
                [17, -70],
                [15, 6],
              ],
              colour2,
              0.02,
            )(pen)
            shape(
              [
                [-15, 6],
                [-17, -70],
                [0, -110],
                [-3, -62],
                [-2, 6],
              ],
              light(colour2, 0.6),
              0.02,
            )(pen)
            shape(
              [
                [8, 6],
                [9, -66],
                [0, -110],
                [17, -70],
                [15, 6],
              ],
              dark(colour2, 0.35),
              0.02,
            )(pen)
          },
          { rimWidth: 2, shadeWidth: 4 },
        )
      })
    for (let index = 0; index < 7 + deep * 2; index++) {
      const side = s.random.chance(0.5) ? 1 : -1
      const up = s.random.chance(0.3)
      // Three in ten hang from the ceiling at 0.08h to 0.2h and are turned by pi. The others stand
      // at 0.74h, 0.84h or 0.94h according to the layer. Size grows with the layer and is divided
      // by 800, so crystals keep their proportion to the sheet.
      crystal(
        w * (0.5 + side * s.random.between(0.1 + deep * 0.1, 0.36 + deep * 0.1)),
        h * (up ? s.random.between(0.08, 0.2) : 0.74 + deep * 0.1),
        (s.random.between(0.5, 1.3) * (0.6 + deep * 0.45) * Math.min(w, h)) / 800,
        (up ? Math.PI : 0) + s.random.between(-0.6, 0.6),
        s.random.pick([t.accent, t.sky[2], t.lamp]),
      )
    }
    // Painted after the first layer alone: the two nearer walls then lie over the edges of the
    // water, and it seems to run on behind them.
    if (deep === 0) water(s, h * 0.7, t.sky[1], { glint: t.accent })
  }
  if (!bare) walker(s, w * 0.5, h * 0.8, h * 0.12, t.ground, { hat: 'brim', lantern: t.lamp })
  drift(s, 'fireflies', 30, t.accent)
}

const desert: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.6)
  s.glow(w * 0.32, h * 0.42, h * 0.4, t.lamp, 1)
  moon(s, w * 0.32, h * 0.4, Math.min(w, h) * 0.11, t.lamp)
  s.cloud(light(t.sky[2], 0.3), { top: h * 0.1, bottom: h * 0.42, alpha: 0.5, stretch: 5 })
  const sand = mix('#e0a060', t.far, 0.4)
  s.solid(
    (pen) => {
      // x is the middle of the pyramid and k half its width; the height is 0.85 of k, measured
      // against h. The first one reaches from 0.52w to 0.92w with its tip at 0.47h. The shaded
      // face starts at the same tip and covers the right part.
      for (const [x, k] of [
        [0.72, 0.2],
        [0.88, 0.13],
      ] as const) {
        shape(
          [
            [w * (x - k), h * 0.64],
            [w * x, h * (0.64 - k * 0.85)],
            [w * (x + k), h * 0.64],
          ],
          mix(sand, t.sky[2], 0.25),
          0.02,
        )(pen)
        shape(
          [
            [w * x, h * (0.64 - k * 0.85)],
            [w * (x + k), h * 0.64],
            [w * (x + k * 0.2), h * 0.64],
          ],
          mix(t.near, t.sky[2], 0.3),
          0.02,
        )(pen)
      }
    },
    { rimWidth: 2, shadeWidth: 0 },
  )
  // y is the general height of the dune and lean moves its crest sideways. Sides and base run past
  // the sheet. The outline comes first, because shadow and ripples are then confined to it.
  const dune = (y: number, lean: number, colour: string) => {
    s.solid(
      (pen) => {
        shape(
          [
            [-80, h * (y + 0.03)],
            [w * (0.3 + lean), h * (y - 0.035)],
            [w * (0.62 + lean), h * (y + 0.02)],
            [w + 80, h * (y - 0.01)],
            [w + 80, h * 1.2],
            [-80, h * 1.2],
          ],
          colour,
          0.9,
        )(pen)
        // The shadow reaches beyond the dune's edge and the ripples start above its crest in
        // places. In this mode both touch only sand that is already there. It must stay after the
        // first shape, which would otherwise find nothing to paint on.
        pen.globalCompositeOperation = 'source-atop'
        shape(
          [
            [w * (0.3 + lean), h * (y - 0.035)],
            [w * (0.4 + lean), h * (y + 0.05)],
            [w * (0.36 + lean), h * (y + 0.15)],
            [w * (0.56 + lean), h * (y + 0.3)],
            [w * 1.2, h * (y + 0.3)],
            [w * 1.2, h * (y - 0.01)],
            [w * (0.62 + lean), h * (y + 0.02)],
          ],
          clear(t.near, 0.5),
          0.8,
        )(pen)
        // The lines follow one another at 0.018h and are all bent alike, so the 26 of them cover
        // 0.45h below the crest.
        for (let index = 0; index < 26; index++)
          stroke(
            pen,
            [
              [0, h * (y + index * 0.018)],
              [w * 0.4, h * (y + index * 0.018 - 0.02)],
              [w, h * (y + index * 0.018 + 0.02)],
            ],
            2.4,
            clear(light(colour, 0.4), 0.16),
            0.8,
          )
      },
      { rimWidth: 3, shadeWidth: 0 },
    )
  }
  dune(0.64, 0.1, mix(sand, t.sky[2], 0.15))
  if (!bare)
    for (let index = 0; index < 5; index++) {
      const x = w * (0.36 + index * 0.075)
      // The group walks on the farthest dune, and the next dune is painted afterwards in front of
      // it. Each member is the same drawing in local units with its feet near 0, repeated every
      // 0.075w.
      s.at(x, h * 0.655, Math.min(w, h) / 1150, 0, () =>
        s.solid(
          (pen) => {
            const c = t.ground
            shape(
              [
                [-42, -38],
                [-32, -56],
                [-16, -60],
                [-4, -84],
                [10, -60],
                [30, -58],
                [42, -44],
                [30, -30],
                [-30, -28],
              ],
              c,
              0.8,
            )(pen)
            shape(
              [
                [28, -56],
                [44, -42],
                [52, -46],
                [56, -84],
                [68, -92],
                [88, -84],
                [86, -76],
                [68, -74],
                [62, -36],
                [44, -26],
                [28, -34],
              ],
              c,
              0.6,
            )(pen)
            for (const lx of [-32, -22, 20, 30])
              shape(
                [
                  [lx - 4, -36],
                  [lx + 4, -36],
                  [lx + 2.5, 4],
                  [lx - 2.5, 4],
                ],
                c,
                0.2,
              )(pen)
            stroke(
              pen,
              [
                [-40, -44],
                [-50, -34],
                [-48, -18],
              ],
              4,
              c,
              0.8,
            )
            shape(
              [
                [-18, -66],
                [10, -64],
                [14, -44],
                [-20, -44],
              ],
              '#c87a3a',
              0.4,
            )(pen)
            shape(
              [
                [-14, -74],
                [6, -74],
                [7, -104],
                [-3, -120],
                [-13, -104],
              ],
              '#a83a4a',
              0.8,
            )(pen)
          },
          { rimWidth: 2, shadeWidth: 0 },
        ),
      )
    }
  dune(0.74, -0.12, sand)
  dune(0.87, 0.2, mix(sand, t.near, 0.3))
  column(s, w * 0.12, h * 0.88, h * 0.24, w * 0.06, mix('#d8b890', t.near, 0.3))
  column(s, w * 0.26, h * 0.9, h * 0.15, w * 0.06, mix('#d8b890', t.near, 0.3), true)
  drift(s, 'dust', 60, t.lamp)
}

/**
 * The fill runs from the light colour at the top to the dark one at the bottom, so the light comes
 * from the surface. The ruin stands behind the mist and the first mound; columns, weeds, fish and
 * the figure come in front of it.
 */
const sunken: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  s.fill([0, t.sky[2]], [0.3, t.sky[1]], [1, t.sky[0]])
  shafts(s, w * 0.55, -h * 0.1, Math.PI / 2, 0.5, '#ffffff', 15, 0.5)
  ridge(s, h * 0.8, h * 0.2, mix(t.far, t.sky[1], 0.5), { haze: t.sky[1], facets: 0.2 })
  const stone = mix('#9ac0c0', t.far, 0.55)
  // Three arches with centres 0.2w apart. With the stone each is 0.186w wide, which leaves a
  // narrow slit of 0.014w between neighbours. The middle one is higher, 0.396h against 0.36h.
  for (const [x, k] of [
    [0.3, 0.5],
    [0.5, 0.55],
    [0.7, 0.5],
  ] as const)
    arch(s, w * x, h * 0.82, w * 0.13, h * k * 0.72, w * 0.028, stone)
  s.solid(
    shape(
      [
        [w * 0.17, h * 0.44],
        [w * 0.5, h * 0.31],
        [w * 0.83, h * 0.44],
      ],
      stone,
      0.02,
    ),
    { rimWidth: 4, shadeWidth: 20 },
  )
  s.glow(w * 0.5, h * 0.7, h * 0.26, t.lamp, 0.8)
  fog(s, h * 0.78, h * 0.3, t.sky[1], 0.6)
  mound(
    s,
    [
      [0, 0.86],
      [0.3, 0.82],
      [0.5, 0.8],
      [0.7, 0.83],
      [1, 0.85],
    ],
    t.near,
    t.ground,
  )
  column(s, w * 0.1, h * 0.87, h * 0.3, w * 0.07, mix(stone, t.near, 0.4), true)
  column(s, w * 0.9, h * 0.88, h * 0.4, w * 0.07, mix(stone, t.near, 0.4))
  s.solid(
    (pen) => {
      for (let index = 0; index < 46; index++) {
        // Weeds grow only at the two sides, up to 0.28w and from 0.72w, so the middle stays open
        // for the figure and the arches.
        const x = w * (s.random.chance(0.5) ? s.random.between(-0.02, 0.28) : s.random.between(0.72, 1.02))
        const tall = h * s.random.between(0.06, 0.24)
        const sway = s.random.between(-24, 24)
        // The sway changes sign from one point to the next, so each strand bends one way, back,
        // and out again like something moving in water.
        stroke(
          pen,
          [
            [x, h * 0.98],
            [x + sway, h * 0.98 - tall * 0.4],
            [x - sway, h * 0.98 - tall * 0.75],
            [x + sway, h * 0.98 - tall],
          ],
          s.random.between(8, 18),
          mix(s.random.pick([t.accent, '#3aa07a', '#c85a8a']), t.ground, s.random.between(0.3, 0.7)),
          0.6,
        )
      }
    },
    { rimWidth: 2, shadeWidth: 4 },
  )
  for (let index = 0; index < 24; index++) {
    const [x, y, k] = [w * s.random.between(0.1, 0.95), h * s.random.between(0.14, 0.7), s.random.between(7, 18)]
    const colour = mix(s.random.pick([t.accent, t.lamp, '#ffffff']), t.sky[1], 0.3)
    // The outline passes the point at x + k twice, on the way out and on the way back. It pinches
    // there, and the part beyond it becomes the tail. The shape goes straight onto the sheet's
    // pen, with none of the edge treatment that solid gets.
    shape(
      [
        [x - k, y],
        [x, y - k * 0.36],
        [x + k, y],
        [x + k * 1.6, y - k * 0.4],
        [x + k * 1.5, y + k * 0.4],
        [x + k, y],
        [x, y + k * 0.36],
      ],
      colour,
      0.5,
    )(s.pen)
  }
  // a whale far off
  s.at(w * 0.26, h * 0.2, Math.min(w, h) / 800, -0.1, () =>
    s.solid(
      shape(
        [
          [-130, 4],
          [-90, -34],
          [0, -44],
          [90, -16],
          [140, -8],
          [178, -40],
          [172, 2],
          [180, 30],
          [138, 12],
          [60, 26],
          [20, 34],
          [10, 66],
          [-14, 34],
          [-90, 30],
        ],
        mix(t.far, t.sky[1], 0.4),
        0.9,
      ),
      { rimWidth: 3, shadeWidth: 16, alpha: 0.85 },
    ),
  )
  if (!bare) walker(s, w * 0.5, h * 0.83, h * 0.1, t.ground, { hat: 'none', lantern: t.lamp })
  drift(s, 'bubbles', 60, '#ffffff')
}

const islands: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.9)
  s.glow(w * 0.7, h * 0.25, h * 0.5, t.lamp, 0.8)
  // A bank of twelve clumps from edge to edge, jittered by 14 pixels. k scales the clumps but not
  // their spacing, so a larger k closes the gaps between them. It is used once behind the islands
  // and once, larger, in front.
  const puff = (y: number, alpha: number, k: number) =>
    s.solid(
      (pen) => {
        for (let index = 0; index < 12; index++)
          dabs(
            s,
            pen,
            (index / 11) * w,
            y + s.random.between(-14, 14),
            w * 0.09 * k,
            h * 0.035 * k,
            46,
            w * 0.022 * k,
            mix(t.sky[1], t.sky[2], 0.5),
            '#ffffff',
          )
      },
      { rimWidth: 0, shadeWidth: 0, alpha, blur: 2 },
    )
  puff(h * 0.84, 0.6, 1)
  // y is the level of the ground and k half the island's width. build paints whatever stands on it
  // and is called between rock and turf, so the strip of green hides the feet of houses and trees.
  // tint fades rock and turf towards the sky for islands farther off.
  const island = (x: number, y: number, k: number, tint: number, build: () => void) => {
    const rock = mix(mix('#8a7088', t.near, 0.5), t.sky[2], tint)
    s.solid(
      (pen) => {
        const points: Point[] = [[x - k, y]]
        for (let index = 1; index < 10; index++)
          points.push([x - k + (index / 10) * 2 * k, y + k * (0.3 + 1.1 * Math.sin((index / 10) * Math.PI) * s.random.between(0.5, 1))])
        // The underside bulges by a sine with random depth: between 0.85k and 1.4k in the middle,
        // between about 0.47k and 0.64k next to the ends. Both ends return to y, so the top edge
        // is level.
        points.push([x + k, y])
        shape(points, rock, 0.2)(pen)
      },
      {
        rimWidth: 3,
        shadeWidth: k * 0.26,
        inside: (pen) => {
          for (let index = 0; index < 16; index++) {
            const px = x + s.random.between(-0.9, 0.9) * k
            // The last point is pulled halfway to the centre, so the cracks run together towards
            // the tip of the rock.
            stroke(
              pen,
              [
                [px, y],
                [px + 6, y + k * 0.4],
                [x + (px - x) * 0.5, y + k],
              ],
              k * 0.06,
              clear(s.random.chance(0.5) ? light(rock, 0.4) : dark(rock, 0.6), 0.4),
            )
          }
        },
      },
    )
    build()
    s.solid(
      (pen) =>
        dabs(
          s,
          pen,
          x,
          y + k * 0.02,
          k * 1.03,
          k * 0.1,
          260,
          k * 0.05,
          mix(mix('#3a7a5a', t.near, 0.4), t.sky[2], tint),
          mix(mix('#a8d88a', t.accent, 0.3), t.sky[2], tint * 0.7),
        ),
      { rimWidth: 1.6, shadeWidth: 5 },
    )
    for (const dx of [-0.5, 0.36]) {
      s.soft(
        (pen) => {
          // The water falls for 2.2k, farther than the rock hangs down, and fades to nothing on
          // the way. The gradient and the rectangle have to have the same length, or the stream
          // would end in a hard edge.
          const wash = pen.createLinearGradient(0, y, 0, y + k * 2.2)
          wash.addColorStop(0, clear('#ffffff', 0.95))
          wash.addColorStop(1, clear('#ffffff', 0))
          pen.fillStyle = wash
          pen.fillRect(x + dx * k, y, k * 0.06, k * 2.2)
        },
        2,
        0.7,
      )
    }
  }
  const k = Math.min(w, h)
  // Far and small to near and large, with tints of 0.45, 0.3 and 0.05. What stands on an island is
  // placed with the same fractions as the island, so both have to be moved together.
  island(w * 0.2, h * 0.3, k * 0.12, 0.45, () => tree(s, w * 0.2, h * 0.3, k * 0.16, '#5a4450', mix(t.accent, t.sky[2], 0.4)))
  island(w * 0.84, h * 0.46, k * 0.15, 0.3, () =>
    house(s, w * 0.84, h * 0.46, k * 0.08, k * 0.1, '#d8c8c0', '#7a4a7a', t.lamp, { kind: 'tower' }),
  )
  island(w * 0.46, h * 0.56, k * 0.3, 0.05, () => {
    for (const [dx, tall, wide] of [
      [-0.1, 0.18, 0.07],
      [0.06, 0.3, 0.08],
      [0.16, 0.14, 0.09],
      [-0.02, 0.12, 0.12],
    ] as const)
      house(s, w * 0.46 + dx * k, h * 0.56, wide * k, tall * k, mix('#e4d6d0', t.far, 0.25), mix('#4a4a9a', t.accent, 0.25), t.lamp, {
        kind: 'tower',
        lit: 0.6,
      })
    tree(s, w * 0.46 - k * 0.2, h * 0.56, k * 0.18, '#4a3440', t.accent)
  })
  // The airship is drawn around its own centre, and k / 900 brings it to size. Hull first, then
  // gondola, ropes and fin, which overlap its lower and left edge.
  s.at(w * 0.74, h * 0.2, k / 900, -0.06, () => {
    s.solid(
      shape(
        [
          [-130, 0],
          [-80, -44],
          [10, -54],
          [100, -34],
          [138, 0],
          [100, 32],
          [10, 48],
          [-80, 40],
        ],
        mix('#e0a878', t.accent, 0.3),
        0.9,
      ),
      {
        rimWidth: 4,
        shadeWidth: 26,
        inside: (pen) => {
          for (const dy of [-26, 0, 24])
            stroke(
              pen,
              [
                [-130, 0],
                [0, dy * 1.6],
                [138, 0],
              ],
              4,
              clear('#6a2a3a', 0.5),
              0.9,
            )
        },
      },
    )
    s.solid(
      (pen) => {
        shape(
          [
            [-52, 70],
            [52, 70],
            [38, 96],
            [-40, 96],
          ],
          '#6a4030',
          0.4,
        )(pen)
        for (const dx of [-44, 0, 44])
          stroke(
            pen,
            [
              [dx, 40],
              [dx, 56],
              [dx, 72],
            ],
            2.6,
            '#4a2a24',
            0.9,
          )
        shape(
          [
            [-150, -44],
            [-112, -10],
            [-112, 12],
            [-150, 44],
          ],
          '#8a3a4a',
          0.3,
        )(pen)
      },
      { rimWidth: 2, shadeWidth: 8 },
    )
  })
  puff(h * 0.97, 0.95, 1.5)
  birds(s, w * 0.3, h * 0.44, 8, 13, clear('#ffffff', 0.9))
  // There are no figures here, so bare takes away this last veil of cloud instead.
  if (!bare) s.cloud('#ffffff', { top: h * 0.6, bottom: h, alpha: 0.35 })
}

const mansion: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.7)
  moon(s, w * 0.66, h * 0.2, Math.min(w, h) * 0.12, t.lamp)
  s.cloud(t.ground, { top: 0, bottom: h * 0.55, alpha: 0.85, from: 0.5 })
  const wall = mix('#4a4458', t.near, 0.5)
  // The house is measured in k and its parts are set around the middle at distances of k, so they
  // stay together on any format. Path, fence and trees use fractions of the full width and spread
  // with the sheet.
  const k = Math.min(w, h * 0.75)
  mound(
    s,
    [
      [0, 0.76],
      [0.3, 0.7],
      [0.6, 0.69],
      [1, 0.76],
    ],
    t.near,
    t.ground,
  )
  // The two wings come first and the main block last, so that it lies over them where they meet.
  // The door follows and is centred on the same line.
  house(s, w * 0.5 - k * 0.24, h * 0.71, k * 0.16, h * 0.24, wall, t.ground, t.lamp, { kind: 'tower', lit: 0.3 })
  house(s, w * 0.5 + k * 0.23, h * 0.71, k * 0.2, h * 0.16, wall, t.ground, t.lamp, { lit: 0.3 })
  house(s, w * 0.5, h * 0.715, k * 0.34, h * 0.2, light(wall, 0.05), t.ground, t.lamp, { lit: 0.35 })
  s.solid(
    (pen) => {
      pen.beginPath()
      pen.roundRect(w * 0.5 - k * 0.04, h * 0.655, k * 0.08, h * 0.065, [k * 0.04, k * 0.04, 0, 0])
      pen.fillStyle = light(t.lamp, 0.2)
      pen.fill()
    },
    { rimWidth: 0, shadeWidth: 0, halo: t.lamp, haloWidth: 40 },
  )
  fog(s, h * 0.74, h * 0.14, t.sky[2], 0.5)
  // The path starts at 0.715h, just at the foot of the door, and widens towards the bottom edge.
  // It is painted after the mist, so it stays clear in front of the house.
  s.solid(
    (pen) =>
      shape(
        [
          [w * 0.46, h * 0.715],
          [w * 0.54, h * 0.715],
          [w * 0.56, h * 0.8],
          [w * 0.7, h * 1.05],
          [w * 0.26, h * 1.05],
          [w * 0.42, h * 0.8],
        ],
        mix(t.far, t.near, 0.5),
        0.8,
      )(pen),
    { rimWidth: 2, shadeWidth: 10 },
  )
  tree(s, w * 0.06, h * 0.92, h * 0.52, dark(t.ground, 0.2), null, 0.18)
  tree(s, w * 0.96, h * 0.93, h * 0.46, dark(t.ground, 0.2), null, -0.18)
  s.solid(
    (pen) => {
      for (const side of [-1, 1]) {
        pen.fillStyle = dark(wall, 0.4)
        pen.fillRect(w * (0.5 + side * 0.24) - k * 0.035, h * 0.72, k * 0.07, h * 0.24)
        shape(
          [
            [w * (0.5 + side * 0.24) - k * 0.05, h * 0.72],
            [w * (0.5 + side * 0.24), h * 0.69],
            [w * (0.5 + side * 0.24) + k * 0.05, h * 0.72],
          ],
          wall,
          0.1,
        )(pen)
        for (let index = 0; index < 13; index++) {
          // The bars begin 0.29w from the middle, just outside the gate posts at 0.24w, and go on
          // past the edge of the sheet, leaving the entrance open.
          const x = w * (0.5 + side * (0.29 + index * 0.032))
          stroke(
            pen,
            [
              [x, h * 0.96],
              [x, h * 0.86],
              [x, h * 0.765],
            ],
            6,
            '#0a0812',
            0.9,
          )
          shape(
            [
              [x - 5, h * 0.767],
              [x, h * 0.745],
              [x + 5, h * 0.767],
            ],
            '#0a0812',
            0.2,
          )(pen)
        }
        for (const y of [0.79, 0.92]) {
          pen.fillStyle = '#0a0812'
          // Mirrors the cross rails by hand: on the right they start at 0.76w, on the left at -60
          // with the same length, which ends at 0.24w. Both meet their gate post.
          pen.fillRect(side > 0 ? w * 0.76 : -60, h * y, w * 0.24 + 60, 5)
        }
      }
    },
    { rimWidth: 2, shadeWidth: 3 },
  )
  if (!bare) walker(s, w * 0.49, h * 0.87, h * 0.13, '#5a2436', { dress: true, hair: '#d8c8b0', lantern: t.lamp })
  birds(s, w * 0.4, h * 0.22, 10, 14, '#0a0812')
  s.cloud(t.sky[2], { top: h * 0.78, bottom: h, alpha: 0.45, stretch: 4 })
}

const market: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.5)
  stars(s, 120, 0.35)
  const k = Math.min(w, h * 0.8)
  // Three pairs of houses from far to near. The distance from the middle is 0.16, 0.31 and 0.46 of
  // the width while height and width grow, so the row opens up like a street. The middle pair are
  // pagodas.
  for (let deep = 0; deep < 3; deep++)
    for (const side of [-1, 1]) {
      const x = w * (0.5 + side * (0.16 + deep * 0.15))
      house(
        s,
        x,
        h * (0.66 + deep * 0.06),
        k * (0.15 + deep * 0.07),
        h * (0.14 + deep * 0.08),
        mix(mix('#8a5a4a', t.near, 0.4), t.sky[2], 0.25 - deep * 0.12),
        mix('#3a3050', t.ground, 0.3 + deep * 0.15),
        t.lamp,
        { kind: deep === 1 ? 'pagoda' : 'gable', lit: 0.75 },
      )
    }
  s.glow(w * 0.5, h * 0.6, h * 0.34, t.lamp, 0.9)
  const road = mix('#6a5060', t.near, 0.5)
  s.solid(
    (pen) =>
      shape(
        [
          [w * 0.44, h * 0.64],
          [w * 0.56, h * 0.64],
          [w * 1.15, h * 1.1],
          [-w * 0.15, h * 1.1],
        ],
        road,
        0.02,
      )(pen),
    {
      rimWidth: 0,
      shadeWidth: 0,
      inside: (pen) => {
        for (let row = 0; row < 18; row++)
          for (let column = 0; column < 16; column++) {
            // The power packs the rows of stones together at the far end: row 9 of 18 gives about
            // 0.29 and so lies at about 0.75h, less than a third of the way down. Width and size
            // of the stones follow the same p, which keeps them in proportion.
            const p = (row / 18) ** 1.8
            const half = w * (0.06 + p * 0.6)
            pen.fillStyle = clear(s.random.chance(0.5) ? light(t.lamp, 0.1) : t.ground, s.random.next() * 0.24)
            pen.beginPath()
            pen.ellipse(w * 0.5 + ((column + (row % 2) / 2) / 8 - 1) * half, h * (0.65 + p * 0.36), half * 0.055, 2 + p * 9, 0, 0, 7)
            pen.fill()
          }
      },
    },
  )
  // x is the middle of the stall, y the ground, and all other measures are shares of wide. It is
  // built from the back forwards: counter and posts, fruit, awning, lamp. The awning hides the
  // upper ends of the posts.
  const stall = (x: number, y: number, wide: number, colour: string) => {
    s.solid(
      (pen) => {
        pen.fillStyle = '#4a2c20'
        pen.fillRect(x - wide / 2, y - wide * 0.4, wide, wide * 0.4)
        for (const dx of [-0.48, 0.44]) pen.fillRect(x + dx * wide, y - wide * 1.05, wide * 0.05, wide * 0.7)
      },
      { rimWidth: 2, shadeWidth: 12 },
    )
    s.solid(
      (pen) => {
        for (let index = 0; index < 24; index++) {
          pen.beginPath()
          // Two rows of twelve. The remainder gives the place in the row, and from 12 on the fruit
          // lies 0.06 higher, so the second row rests on the first.
          pen.arc(x - wide * 0.44 + (index % 12) * wide * 0.08, y - wide * (0.42 + (index > 11 ? 0.06 : 0)), wide * 0.045, 0, 7)
          pen.fillStyle = s.random.pick(['#e86a3a', '#e8c04a', '#8ac05a', '#c83a5a', '#f0e0c0'])
          pen.fill()
        }
      },
      { rimWidth: 1.5, shadeWidth: 4 },
    )
    s.solid(
      (pen) => {
        for (let index = 0; index < 8; index++)
          shape(
            [
              [x - wide * 0.5 + index * wide * 0.125, y - wide * 1.3],
              [x - wide * 0.5 + (index + 1) * wide * 0.125, y - wide * 1.3],
              [x - wide * 0.6 + (index + 1) * wide * 0.15, y - wide * 0.98],
              [x - wide * 0.6 + (index + 0.5) * wide * 0.15, y - wide * 0.92],
              [x - wide * 0.6 + index * wide * 0.15, y - wide * 0.98],
            ],
            index % 2 ? '#f4e8d8' : colour,
            0.15,
          )(pen)
      },
      { rimWidth: 3, shadeWidth: 8 },
    )
    lantern(s, x, y - wide * 0.78, wide * 0.08, t.lamp, wide * 0.15)
  }
  stall(w * 0.26, h * 0.78, k * 0.22, '#c83a4a')
  stall(w * 0.77, h * 0.79, k * 0.24, '#3a6aa0')
  if (!bare) {
    walker(s, w * 0.47, h * 0.75, h * 0.1, '#3a5a7a', { dress: true, hair: '#2a1a26' })
    walker(s, w * 0.54, h * 0.755, h * 0.105, '#7a4a3a', { hat: 'brim' })
    walker(s, w * 0.5, h * 0.93, h * 0.2, mix(t.accent, '#6a2a4a', 0.5), { dress: true, hair: '#e8d0a8' })
  }
  for (const [a, b, sag] of [
    [0.16, 0.24, 0.1],
    [0.3, 0.34, 0.07],
  ] as const) {
    // A point on the string: a straight slope from a to b plus a sag that is greatest in the
    // middle. Cord and lanterns both take their places from it, so the lanterns stay on the cord
    // when the sag changes. Values just outside 0 to 1 carry the cord over the edges.
    const line = (p: number): Point => [w * p, h * (a + (b - a) * p + sag * Math.sin(p * Math.PI))]
    stroke(s.pen, [line(-0.05), line(0.25), line(0.5), line(0.75), line(1.05)], 3, '#1a1020', 0.9)
    for (let index = 0; index < 9; index++)
      lantern(
        s,
        line(0.06 + index * 0.11)[0],
        line(0.06 + index * 0.11)[1] + k * 0.03,
        k * 0.026,
        s.random.pick([t.lamp, t.accent, '#ff9a5a']),
      )
  }
}

/**
 * Five layers of trunks, leaves and ground go from pale and far to dark and near. Light and animal
 * are slipped in between certain layers, so they have to stay inside the loop to be partly covered
 * by the later ones.
 */
const forest: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  s.fill([0, t.sky[1]], [0.45, light(t.sky[2], 0.3)], [0.75, t.far], [1, t.ground])
  s.glow(w * 0.55, h * 0.36, h * 0.5, t.lamp, 0.9)
  for (let deep = 0; deep < 5; deep++) {
    const p = deep / 4
    const colour = mix(mix(t.sky[2], t.far, 0.5), t.ground, p)
    const foot = h * (0.68 + p * 0.24)
    s.solid(
      (pen) => {
        // The limit isn't a whole number, so the count is rounded up: the layers get 10, 9, 7, 6
        // and 4 trunks.
        for (let index = 0; index < 10 - deep * 1.6; index++) {
          let x = w * s.random.between(-0.05, 1.05)
          // The two nearest layers keep to the sides, odd trunks right and even ones left, so
          // thick trunks don't block the clearing. The first value of x is thrown away then, but
          // it has still been taken from s.random.
          if (deep > 2) x = w * (index % 2 ? s.random.between(0.78, 1.05) : s.random.between(-0.05, 0.2))
          const wide = w * (0.014 + p * 0.065) * s.random.between(0.7, 1.2)
          const lean = s.random.between(-0.5, 0.5) * wide
          shape(
            [
              [x - wide * 1.7, foot + 10],
              [x - wide * 0.55, foot - h * 0.1],
              [x - wide * 0.42 + lean, h * 0.2],
              [x - wide * 0.6 + lean * 2, -80],
              [x + wide * 0.5 + lean * 2, -80],
              [x + wide * 0.42 + lean, h * 0.2],
              [x + wide * 0.6, foot - h * 0.1],
              [x + wide * 1.8, foot + 10],
            ],
            colour,
            0.7,
          )(pen)
          stroke(
            pen,
            [
              [x, h * 0.3],
              [x + wide * 3, h * 0.18],
              [x + wide * 7, h * 0.14],
            ],
            wide * 0.4,
            colour,
            0.4,
            0.3,
          )
          stroke(
            pen,
            [
              [x, h * 0.22],
              [x - wide * 3, h * 0.1],
              [x - wide * 6, h * 0.08],
            ],
            wide * 0.36,
            colour,
            0.4,
            0.3,
          )
        }
      },
      { rimWidth: 2 + p * 3, shadeWidth: 10 + p * 20 },
    )
    s.solid(
      (pen) => {
        // The leaves reach down to 0.3h in the farthest layer and to 0.1h in the nearest, so the
        // nearer canopy forms a frame and leaves the view below it open.
        for (let index = 0; index < 9; index++)
          dabs(
            s,
            pen,
            w * s.random.between(0, 1),
            h * s.random.between(-0.04, 0.1 + 0.05 * (4 - deep)),
            w * 0.14,
            h * 0.07,
            60,
            w * (0.008 + p * 0.008),
            dark(colour, 0.2),
            mix(light(t.accent, 0.1), colour, 0.35 + p * 0.25),
          )
      },
      { rimWidth: 0, shadeWidth: 0 },
    )
    // Between the second and the third layer: the beams fall over the distant trunks, and the
    // nearer ones stand dark in front of them.
    if (deep === 1) shafts(s, w * 0.72, -h * 0.1, 1.9, 0.42, t.lamp, 12, 0.6)
    // The last layer gets no ground of its own; the grass after the loop takes its place at the
    // bottom edge.
    if (deep < 4)
      mound(
        s,
        [
          [0, 0.7 + p * 0.24],
          [0.3, 0.68 + p * 0.26],
          [0.6, 0.7 + p * 0.24],
          [1, 0.68 + p * 0.25],
        ],
        mix(colour, t.accent, 0.14 * (1 - p)),
        dark(colour, 0.2),
        2,
      )
    if (deep === 2 && !bare) {
      s.at(w * 0.56, h * 0.82, Math.min(w, h) / 760, 0, () => {
        s.glow(0, -90, 190, t.lamp, 0.6)
        s.solid(
          (pen) => {
            // One colour for body, legs, neck and antlers, all within a single solid, so the
            // overlapping parts merge into one figure. Its feet are at 0 in the local units, which
            // puts them at 0.82h on the sheet.
            const c = light(t.lamp, 0.45)
            shape(
              [
                [-62, -92],
                [-20, -100],
                [30, -102],
                [48, -96],
                [52, -66],
                [30, -54],
                [-30, -54],
                [-60, -62],
              ],
              c,
              0.9,
            )(pen)
            for (const [x, b] of [
              [-54, -6],
              [-42, 4],
              [32, 5],
              [42, -3],
            ] as const)
              stroke(
                pen,
                [
                  [x, -66],
                  [x + b, -34],
                  [x, 0],
                ],
                10,
                c,
                0.6,
                0.3,
              )
            stroke(
              pen,
              [
                [36, -84],
                [58, -116],
                [62, -144],
              ],
              26,
              c,
              0.7,
            )
            shape(
              [
                [52, -152],
                [68, -158],
                [94, -140],
                [90, -132],
                [66, -132],
              ],
              c,
              0.8,
            )(pen)
            for (const [dx, dy] of [
              [-20, -60],
              [-2, -66],
              [22, -60],
            ] as const)
              stroke(
                pen,
                [
                  [62, -154],
                  [62 + dx * 0.5, -180],
                  [62 + dx, -154 + dy],
                ],
                5,
                c,
                0.6,
              )
            stroke(
              pen,
              [
                [62, -176],
                [40, -190],
                [34, -204],
              ],
              4,
              c,
              0.6,
            )
            stroke(
              pen,
              [
                [64, -178],
                [86, -192],
                [94, -206],
              ],
              4,
              c,
              0.6,
            )
          },
          { rimWidth: 3, shadeWidth: 14, halo: t.lamp, haloWidth: 24 },
        )
      })
    }
  }
  grass(s, (x) => h * (0.99 + 0.01 * Math.sin(x / 60)), 160, h * 0.08, t.ground, [t.accent, t.lamp])
  drift(s, 'fireflies', 40, t.lamp)
}

const falls: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.4)
  ridge(s, h * 0.44, h * 0.24, mix(t.far, t.sky[2], 0.4), { haze: t.sky[2], snow: '#ffffff' })
  fog(s, h * 0.4, h * 0.16, t.sky[2], 0.7)
  const rock = mix('#6a6a80', t.near, 0.55)
  // Takes its outline in fractions and scales it here. The rock gets 110 slanting strokes, lighter
  // or darker than its colour, spread over the whole sheet by chance, so both cliffs use the same
  // code whatever side they are on.
  const cliff = (points: Point[], colour: string) =>
    s.solid(
      shape(
        points.map(([x, y]): Point => [x * w, y * h]),
        colour,
        0.25,
      ),
      {
        rimWidth: 4,
        shadeWidth: 36,
        inside: (pen) => {
          for (let index = 0; index < 110; index++) {
            const [x, y] = [w * s.random.next(), h * s.random.between(0.2, 1)]
            stroke(
              pen,
              [
                [x, y],
                [x + s.random.between(-10, 10), y + h * 0.05],
                [x + s.random.between(-16, 16), y + h * s.random.between(0.08, 0.16)],
              ],
              s.random.between(8, 30),
              clear(s.random.chance(0.5) ? light(colour, 0.35) : dark(colour, 0.6), 0.28),
            )
          }
        },
      },
    )
  // Left cliff and then right one. At the lip they end at 0.39w and 0.61w, and the water later
  // fills the space between. Their outer points lie beyond the sheet.
  cliff(
    [
      [-0.1, 0.24],
      [0.12, 0.27],
      [0.34, 0.31],
      [0.39, 0.34],
      [0.36, 0.55],
      [0.38, 0.8],
      [-0.1, 1.1],
    ],
    rock,
  )
  cliff(
    [
      [1.1, 0.2],
      [0.84, 0.25],
      [0.66, 0.31],
      [0.61, 0.34],
      [0.63, 0.56],
      [0.6, 0.8],
      [1.1, 1.1],
    ],
    rock,
  )
  s.solid(
    (pen) => {
      const wash = pen.createLinearGradient(0, h * 0.33, 0, h * 0.8)
      wash.addColorStop(0, mix(t.sky[2], '#ffffff', 0.5))
      wash.addColorStop(1, '#ffffff')
      pen.fillStyle = wash
      // The water spans 0.375w to 0.625w and comes after the cliffs, so it lies over their inner
      // edges at the lip. It ends at 0.805h, just below the pool's surface at 0.8h, and the pool
      // covers that end.
      pen.fillRect(w * 0.375, h * 0.335, w * 0.25, h * 0.47)
      for (let index = 0; index < 90; index++) {
        const x = w * s.random.between(0.375, 0.625)
        // Starts at 0.6h at the lowest and is 0.2h long, so no streak goes past the pool's surface
        // at 0.8h.
        const y = h * s.random.between(0.32, 0.6)
        stroke(
          pen,
          [
            [x, y],
            [x + 2, y + h * 0.08],
            [x, y + h * 0.2],
          ],
          s.random.between(3, 11),
          clear(s.random.chance(0.5) ? t.sky[1] : '#ffffff', 0.4),
        )
      }
    },
    { rimWidth: 0, shadeWidth: 0 },
  )
  for (const [x, y, k] of [
    [0.14, 0.28, 0.2],
    [0.27, 0.31, 0.13],
    [0.83, 0.26, 0.22],
    [0.72, 0.31, 0.12],
  ] as const)
    tree(s, w * x, h * y, h * k, '#3a2a34', mix(t.accent, t.near, 0.35))
  water(s, h * 0.8, t.sky[1], {})
  // The row of spray lies right on the line where fall and pool meet. It has to follow the water,
  // as it hides that hard edge.
  s.solid(
    (pen) => {
      for (let index = 0; index < 12; index++)
        dabs(s, pen, w * (0.34 + index * 0.029), h * 0.8, w * 0.05, h * 0.028, 34, w * 0.014, mix(t.sky[2], '#ffffff', 0.3), '#ffffff')
    },
    { rimWidth: 0, shadeWidth: 0, alpha: 0.75, blur: 4 },
  )
  s.solid(
    (pen) => {
      for (const [x, y, k] of [
        [0.16, 0.93, 0.14],
        [0.3, 0.97, 0.1],
        [0.84, 0.92, 0.15],
        [0.68, 0.97, 0.09],
      ] as const)
        shape(
          [
            [w * (x - k), h * (y + 0.05)],
            [w * (x - k * 0.6), h * (y - 0.02)],
            [w * x, h * (y - 0.045)],
            [w * (x + k * 0.7), h * (y - 0.01)],
            [w * (x + k), h * (y + 0.05)],
          ],
          dark(rock, 0.3),
          0.6,
        )(pen)
    },
    { rimWidth: 4, shadeWidth: 18 },
  )
  if (!bare) walker(s, w * 0.83, h * 0.882, h * 0.11, '#c85a4a', { hat: 'brim', staff: true })
  birds(s, w * 0.5, h * 0.22, 7, 14, clear('#ffffff', 0.9))
  fog(s, h * 0.76, h * 0.16, '#ffffff', 0.4)
}

const canal: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.5)
  s.glow(w * 0.5, h * 0.4, h * 0.34, t.lamp, 0.8)
  // Four pairs of houses, from the far end of the canal to the front. The distance from the middle
  // grows from 0.1w to 0.52w and the height from 0.15h to 0.42h, while less and less of the sky
  // colour is mixed in.
  for (let deep = 0; deep < 4; deep++)
    for (const side of [-1, 1]) {
      const x = w * (0.5 + side * (0.1 + deep * 0.14))
      house(
        s,
        x,
        h * (0.6 + deep * 0.025),
        w * (0.11 + deep * 0.05),
        h * (0.15 + deep * 0.09),
        mix(mix(s.random.pick(['#c07a5a', '#b89a6a', '#8a6a8a', '#a85a5a']), t.near, 0.35), t.sky[2], 0.4 - deep * 0.13),
        mix('#6a3a3a', t.near, 0.4),
        t.lamp,
        { lit: 0.5 },
      )
    }
  house(s, w * 0.5, h * 0.6, w * 0.08, h * 0.2, mix('#d8c0a8', t.sky[2], 0.4), mix('#5a7a8a', t.sky[2], 0.3), t.lamp, { kind: 'dome' })
  const stone = mix('#a89098', t.near, 0.35)
  s.solid(
    (pen) => {
      shape(
        [
          [w * 0.1, h * 0.62],
          [w * 0.3, h * 0.56],
          [w * 0.5, h * 0.54],
          [w * 0.7, h * 0.56],
          [w * 0.9, h * 0.62],
          [w * 0.9, h * 0.68],
          [w * 0.1, h * 0.68],
        ],
        stone,
        0.7,
      )(pen)
      // Cuts the arch out of the solid hump, so the houses behind remain visible through it. The
      // ellipse reaches up to 0.59h and the crown of the bridge is at 0.54h, which leaves 0.05h of
      // stone. The pen needs a layer of its own for this, or the houses would be erased too.
      pen.globalCompositeOperation = 'destination-out'
      pen.beginPath()
      pen.ellipse(w * 0.5, h * 0.69, w * 0.25, h * 0.1, 0, 0, 7)
      pen.fill()
    },
    { rimWidth: 3, shadeWidth: 12 },
  )
  if (!bare) {
    walker(s, w * 0.46, h * 0.555, h * 0.07, '#7a2a4a', { dress: true, hair: '#2a1620' })
    walker(s, w * 0.53, h * 0.555, h * 0.075, '#2a3050', { hat: 'brim' })
  }
  for (const x of [0.2, 0.8]) lampPost(s, w * x, h * 0.6, h * 0.12, t.lamp)
  // The water begins at 0.675h, a little above the lower edge of the bridge at 0.68h, and covers
  // it. The boat comes afterwards and floats on top.
  water(s, h * 0.675, t.sky[1], { glint: t.lamp })
  s.at(w * 0.46, h * 0.84, Math.min(w, h) / 620, 0.02, () => {
    s.solid(
      (pen) => {
        shape(
          [
            [-132, -34],
            [-112, -10],
            [-60, 6],
            [60, 6],
            [110, -8],
            [136, -44],
            [120, -22],
            [60, -10],
            [-60, -10],
          ],
          '#1a1426',
          0.8,
        )(pen)
        shape(
          [
            [-30, -10],
            [30, -10],
            [22, -32],
            [-22, -32],
          ],
          '#8a2a3a',
          0.6,
        )(pen)
      },
      { rimWidth: 4, shadeWidth: 8 },
    )
    // Position and height are in the boat's own units, not in pixels of the sheet, so the figure
    // is scaled and tilted together with the hull.
    if (!bare) walker(s, 78, -8, 84, '#e8e0e4', { hat: 'brim' })
    stroke(
      s.pen,
      [
        [96, -80],
        [78, -20],
        [52, 44],
      ],
      5,
      '#5a3a2a',
      0.9,
    )
  })
}

const clockwork: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  s.fill([0, t.ground], [0.5, t.near], [1, t.ground])
  // x, y and r place the gear, and teeth sets how many cogs it has. Outline and openings form one
  // path, filled by the even-odd rule. A dark halo sets it off from the gears behind, because many
  // of them overlap.
  const gear = (x: number, y: number, r: number, teeth: number, colour: string) =>
    s.solid(
      (pen) => {
        pen.beginPath()
        for (let index = 0; index < teeth * 4; index++) {
          const angle = (index / (teeth * 4)) * Math.PI * 2
          // Each tooth takes four corners, two outside and two at 0.88 of the radius. A gear with
          // 22 teeth therefore has 88 corners. The first lineTo after a new path just sets the
          // starting point.
          const k = index % 4 < 2 ? r : r * 0.88
          pen.lineTo(x + Math.cos(angle) * k, y + Math.sin(angle) * k)
        }
        pen.closePath()
        for (let hole = 0; hole < 5; hole++) {
          // Five openings between the spokes. Each is a sector that stays 0.14 inside its fifth of
          // the circle at the outer edge and 0.3 at the inner one. Lying within the outline, they
          // are counted twice and stay empty.
          const a = (hole / 5) * Math.PI * 2
          pen.moveTo(x, y)
          pen.arc(x, y, r * 0.72, a + 0.14, a + Math.PI * 0.4 - 0.14)
          pen.arc(x, y, r * 0.28, a + Math.PI * 0.4 - 0.3, a + 0.3, true)
          pen.closePath()
        }
        pen.fillStyle = colour
        pen.fill('evenodd')
        pen.beginPath()
        pen.arc(x, y, r * 0.12, 0, 7)
        pen.fillStyle = dark(colour, 0.5)
        pen.fill()
      },
      { rimWidth: 4, shadeWidth: r * 0.12, halo: '#05030f', haloWidth: 24 },
    )
  const k = Math.min(w, h)
  // Background gears at random places and with 18 to 29 teeth, mixed half with the ground colour.
  // The clock and the three bright gears are painted later and cover them.
  for (let index = 0; index < 13; index++)
    gear(
      w * s.random.between(0, 1),
      h * s.random.between(0, 1),
      k * s.random.between(0.1, 0.24),
      18 + Math.floor(s.random.next() * 12),
      mix(s.random.pick(['#a8743a', '#7a5a4a', '#5a5a78']), t.ground, 0.5),
    )
  const [x, y, r] = [w * 0.5, h * 0.36, k * 0.33]
  s.glow(x, y, r * 2.4, t.lamp, 1)
  s.solid(
    (pen) => {
      pen.beginPath()
      pen.arc(x, y, r, 0, 7)
      const wash = pen.createRadialGradient(x, y, 0, x, y, r)
      wash.addColorStop(0, '#fffbe8')
      wash.addColorStop(1, t.lamp)
      pen.fillStyle = wash
      pen.fill()
      pen.lineWidth = r * 0.1
      pen.strokeStyle = '#6a4428'
      pen.stroke()
      for (let hour = 0; hour < 60; hour++) {
        const a = (hour / 60) * Math.PI * 2
        // Marks that aren't multiples of five reach in to 0.86 of the radius and are thin; each
        // fifth one goes to 0.7 and is bolder. That makes twelve long marks. The angle starts at
        // the right, at three o'clock, which is a long mark.
        const inner = hour % 5 ? 0.86 : 0.7
        pen.beginPath()
        pen.moveTo(x + Math.cos(a) * r * 0.91, y + Math.sin(a) * r * 0.91)
        pen.lineTo(x + Math.cos(a) * r * inner, y + Math.sin(a) * r * inner)
        pen.lineWidth = hour % 5 ? 2.5 : r * 0.04
        pen.strokeStyle = '#3a2430'
        pen.stroke()
      }
      stroke(
        pen,
        [
          [x, y],
          [x - r * 0.2, y - r * 0.3],
          [x - r * 0.38, y - r * 0.48],
        ],
        r * 0.09,
        '#2a1826',
        0.4,
      )
      stroke(
        pen,
        [
          [x, y],
          [x + r * 0.07, y - r * 0.4],
          [x + r * 0.12, y - r * 0.8],
        ],
        r * 0.065,
        '#2a1826',
        0.4,
      )
      pen.beginPath()
      pen.arc(x, y, r * 0.06, 0, 7)
      pen.fillStyle = '#2a1826'
      pen.fill()
    },
    { rimWidth: 4, shadeWidth: 12 },
  )
  gear(w * 0.12, h * 0.7, k * 0.2, 22, '#c08a44')
  gear(w * 0.9, h * 0.62, k * 0.17, 18, '#a86a3a')
  gear(w * 0.84, h * 0.94, k * 0.25, 26, '#8a5a3a')
  s.solid(
    (pen) => {
      // Walkway and railing run past both edges. The figure's feet are at 0.86h, the top of the
      // walkway, and it is painted afterwards, so it stands in front of the railing.
      pen.fillStyle = '#2a1a22'
      pen.fillRect(-60, h * 0.86, w + 120, h * 0.03)
      for (let index = 0; index < 20; index++) pen.fillRect((index / 19) * w, h * 0.79, 5, h * 0.08)
      pen.fillRect(-60, h * 0.79, w + 120, 7)
    },
    { rimWidth: 3, shadeWidth: 4 },
  )
  shafts(s, x, y, Math.PI / 2, 1, t.lamp, 9, 0.35)
  if (!bare) walker(s, w * 0.44, h * 0.86, h * 0.19, '#3a3a5a', { child: true, hat: 'none', hair: '#c86a3a' })
  drift(s, 'dust', 60, t.lamp)
}

const theatre: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  s.fill([0, dark(t.sky[0], 0.3)], [0.6, t.sky[1]], [1, t.ground])
  s.glow(w * 0.5, h * 0.5, h * 0.46, t.sky[2], 0.8)
  moon(s, w * 0.5, h * 0.36, Math.min(w, h) * 0.13, t.lamp, 0.45)
  // Stars on threads, kept between 0.26w and 0.74w where the curtains leave the stage open. The
  // thread comes first and starts above the sheet; star and glow then cover its end.
  for (let index = 0; index < 12; index++) {
    const x = w * s.random.between(0.26, 0.74)
    const y = h * s.random.between(0.16, 0.5)
    stroke(
      s.pen,
      [
        [x, -20],
        [x, y / 2],
        [x, y],
      ],
      1.6,
      clear(t.lamp, 0.6),
      0.9,
    )
    shape(
      [
        [x, y - 11],
        [x + 4, y - 3],
        [x + 11, y],
        [x + 4, y + 3],
        [x, y + 11],
        [x - 4, y + 3],
        [x - 11, y],
        [x - 4, y - 3],
      ],
      light(t.lamp, 0.3),
      0.05,
    )(s.pen)
    s.glow(x, y, 30, t.lamp, 0.6)
  }
  s.solid(
    (pen) => {
      shape(
        [
          [-80, h * 0.76],
          [w + 80, h * 0.76],
          [w + 80, h * 0.9],
          [-80, h * 0.9],
        ],
        mix('#8a5232', t.near, 0.2),
        0.02,
      )(pen)
    },
    {
      rimWidth: 3,
      shadeWidth: 0,
      inside: (pen) => {
        // The boards fan out towards the viewer: they are 0.05w apart at the back, 0.062w in the
        // middle and 0.08w at the front, all measured from the centre line.
        for (let index = -12; index <= 12; index++)
          stroke(
            pen,
            [
              [w / 2 + index * w * 0.05, h * 0.75],
              [w / 2 + index * w * 0.062, h * 0.83],
              [w / 2 + index * w * 0.08, h * 0.91],
            ],
            3,
            clear('#2a1210', 0.6),
            0.9,
          )
      },
    },
  )
  shafts(s, w * 0.2, -h * 0.05, 1.15, 0.07, '#ffffff', 4, 0.8)
  shafts(s, w * 0.8, -h * 0.05, 2, 0.07, t.lamp, 4, 0.8)
  if (!bare) walker(s, w * 0.5, h * 0.83, h * 0.26, mix(t.accent, '#ffffff', 0.3), { dress: true, hair: '#2a1a2a' })
  const red = mix('#a8203a', t.accent, 0.15)
  // The curtains come after the figure and the lights, so they frame the stage from the front.
  // Both are one drawing, mirrored through side.
  for (const side of [-1, 1])
    s.solid(
      (pen) => {
        // Turns a distance from the middle into a place on the sheet: 0.6 becomes 1.1w on the
        // right and -0.1w on the left. The outer edges are thus out of sight.
        const x = (p: number) => w * (0.5 + side * p)
        shape(
          [
            [x(0.6), -80],
            [x(0.12), -80],
            [x(0.2), h * 0.2],
            [x(0.33), h * 0.44],
            [x(0.36), h * 0.5],
            [x(0.32), h * 0.62],
            [x(0.3), h * 0.86],
            [x(0.6), h * 0.86],
          ],
          red,
          0.6,
        )(pen)
      },
      {
        rimWidth: 5,
        shadeWidth: 40,
        inside: (pen) => {
          smudge(pen, 5, (pen) => {
            // Light and dark folds take turns. They are spread over 0.46 of the width at the top
            // but only 0.15 at 0.5h, where the curtain is gathered, and open out again below it.
            for (let fold = 0; fold < 13; fold++) {
              const p = fold / 12
              const x = (q: number) => w * (0.5 + side * q)
              stroke(
                pen,
                [
                  [x(0.14 + p * 0.46), -40],
                  [x(0.24 + p * 0.32), h * 0.24],
                  [x(0.35 + p * 0.15), h * 0.5],
                  [x(0.31 + p * 0.24), h * 0.9],
                ],
                w * 0.018,
                clear(fold % 2 ? '#ff7a7a' : '#1a0410', 0.5),
                0.8,
              )
            }
          })
          // The gold tie lies where the folds run closest together. It is painted outside the
          // smudge call, so it isn't treated like the folds and lies over them.
          stroke(
            pen,
            [
              [w * (0.5 + side * 0.33), h * 0.47],
              [w * (0.5 + side * 0.42), h * 0.52],
              [w * (0.5 + side * 0.6), h * 0.5],
            ],
            22,
            gold,
            0.8,
          )
        },
      },
    )
  s.solid(
    (pen) => {
      // Eight overlapping scallops with their centres just above the sheet, so the lower halves
      // show. Painted after the curtains, they hide their upper ends.
      for (let index = 0; index < 8; index++) {
        pen.beginPath()
        pen.ellipse((w * (index + 0.5)) / 8, -10, w * 0.085, h * 0.09, 0, 0, 7)
        pen.fillStyle = dark(red, (index % 2) * 0.15)
        pen.fill()
        pen.lineWidth = 7
        pen.strokeStyle = gold
        pen.stroke()
      }
    },
    { rimWidth: 3, shadeWidth: 20 },
  )
  s.solid(
    (pen) => {
      for (let row = 0; row < 2; row++)
        for (let index = 0; index < 12; index++) {
          // The second row is moved by half a seat, so its heads show between those of the first.
          // Head and shoulders are filled in one go, and the later, nearer row covers the
          // shoulders of the other.
          const x = w * ((index + (row % 2) / 2) / 11)
          const y = h * (0.94 + row * 0.05)
          const k = w * 0.034
          pen.fillStyle = '#0c0614'
          pen.beginPath()
          pen.arc(x, y - k, k * 0.8, 0, 7)
          pen.ellipse(x, y + k * 1.2, k * 1.6, k * 1.6, 0, 0, 7)
          pen.fill()
        }
    },
    { rimWidth: 2, shadeWidth: 0 },
  )
  drift(s, 'dust', 50, t.lamp)
}

const greenhouse: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.8)
  s.cloud('#ffffff', { top: 0, bottom: h * 0.6, alpha: 0.5 })
  s.glow(w * 0.5, h * 0.3, h * 0.5, t.lamp, 0.8)
  s.solid(
    (pen) => {
      pen.strokeStyle = mix('#e8e0d0', t.near, 0.4)
      pen.lineCap = 'round'
      // Five ribs, one behind the other: the half width grows from 0.2w to 0.72w and the line from
      // 5 to 15.4 pixels. Each is an arch with two posts down to 0.8h. The nearest posts lie
      // outside the sheet.
      for (let ring = 0; ring < 5; ring++) {
        pen.lineWidth = 5 + ring * 2.6
        const k = 0.2 + ring * 0.13
        pen.beginPath()
        pen.ellipse(w * 0.5, h * 0.5, w * k, h * k * 0.9, 0, Math.PI, 0)
        pen.moveTo(w * (0.5 - k), h * 0.5)
        pen.lineTo(w * (0.5 - k), h * 0.8)
        pen.moveTo(w * (0.5 + k), h * 0.5)
        pen.lineTo(w * (0.5 + k), h * 0.8)
        pen.stroke()
      }
      pen.lineWidth = 4
      for (let index = 0; index <= 12; index++) {
        const a = Math.PI + (index / 12) * Math.PI
        pen.beginPath()
        // The long bars go out from the smallest rib. 0.18 is 0.2 times 0.9, the same ratio of
        // height to width as in the ribs, so they start exactly on it; they end at 0.8 in the same
        // way.
        pen.moveTo(w * 0.5 + Math.cos(a) * w * 0.2, h * 0.5 + Math.sin(a) * h * 0.18)
        pen.lineTo(w * 0.5 + Math.cos(a) * w * 0.8, h * 0.5 + Math.sin(a) * h * 0.72)
        pen.stroke()
      }
    },
    { rimWidth: 2, shadeWidth: 4 },
  )
  s.solid(
    (pen) =>
      shape(
        [
          [w * 0.4, h * 0.66],
          [w * 0.6, h * 0.66],
          [w * 0.9, h * 1.1],
          [w * 0.1, h * 1.1],
        ],
        mix('#d8c4b0', t.near, 0.25),
        0.05,
      )(pen),
    { rimWidth: 2, shadeWidth: 20 },
  )
  const greens = ['#3a8a5a', '#5aa86a', '#2a6a5a', '#7ab86a']
  // Pairs of plants come closer along the path. The offset grows from 0.16w to 0.55w and the foot
  // sinks from 0.7h to 0.97h, with longer and thicker leaves.
  for (let deep = 0; deep < 4; deep++)
    for (const side of [-1, 1]) {
      const x = w * (0.5 + side * (0.16 + deep * 0.13))
      const y = h * (0.7 + deep * 0.09)
      const leaf = mix(s.random.pick(greens), t.near, 0.2 + deep * 0.1)
      s.solid(
        (pen) => {
          for (let index = 0; index < 26; index++) {
            // Straight up, give or take 1.35 radians, so leaves fan out over nearly a half circle
            // but none points downwards at the start. The last point lies lower than a straight
            // line would take it, and the tip droops.
            const a = -Math.PI / 2 + s.random.between(-1.35, 1.35)
            const long = w * (0.1 + deep * 0.05) * s.random.between(0.7, 1.3)
            stroke(
              pen,
              [
                [x, y],
                [x + Math.cos(a) * long * 0.6, y + Math.sin(a) * long * 0.9],
                [x + Math.cos(a) * long * 1.2, y + Math.sin(a) * long * 0.75 + 10],
              ],
              10 + deep * 7,
              mix(leaf, s.random.chance(0.5) ? light(leaf, 0.4) : dark(leaf, 0.5), s.random.next() * 0.6),
              0.2,
            )
          }
          for (let index = 0; index < 9; index++) {
            const [fx, fy, k] = [x + s.random.between(-0.1, 0.1) * w, y - s.random.between(0.01, 0.14) * h, 8 + deep * 5]
            const colour = s.random.pick([t.accent, '#ffffff', '#ff8a9a', t.lamp])
            // Six petals at steps of 1.05 radians, close to a sixth of a turn, each turned along
            // its own direction. Two shades alternate, and the gold centre covers where they meet.
            for (let petal = 0; petal < 6; petal++) {
              pen.beginPath()
              pen.ellipse(
                fx + Math.cos(petal * 1.05) * k * 0.6,
                fy + Math.sin(petal * 1.05) * k * 0.6,
                k * 0.6,
                k * 0.4,
                petal * 1.05,
                0,
                7,
              )
              pen.fillStyle = petal % 2 ? colour : light(colour, 0.3)
              pen.fill()
            }
            pen.beginPath()
            pen.arc(fx, fy, k * 0.28, 0, 7)
            pen.fillStyle = gold
            pen.fill()
          }
        },
        { rimWidth: 2.5, shadeWidth: 12 },
      )
      // Painted inside the loop, after the second pair of plants is complete, so the two nearer
      // pairs can stand in front of the figure.
      if (deep === 1 && side > 0 && !bare) walker(s, w * 0.5, h * 0.84, h * 0.18, '#f0e8f4', { dress: true, hair: '#7a4a9a' })
    }
  shafts(s, w * 0.7, -h * 0.1, 1.9, 0.4, '#ffffff', 9, 0.5)
  drift(s, 'petals', 40, light(t.accent, 0.3))
}

/**
 * Everything is centred on the ring: ruins and hill come before it, then the glow, the swirl
 * inside, the stones around it, their lights, and last the steps, which cover the lower edge of
 * the ring.
 */
const gate: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.7)
  stars(s, 220, 0.6)
  s.cloud(t.sky[2], { top: h * 0.1, bottom: h * 0.6, alpha: 0.5 })
  ridge(s, h * 0.7, h * 0.16, t.far, { haze: t.sky[2] })
  const stone = mix('#8a88a8', t.near, 0.5)
  for (const [x, k, broken] of [
    [0.1, 0.34, false],
    [0.22, 0.24, true],
    [0.79, 0.27, true],
    [0.92, 0.37, false],
  ] as const)
    column(s, w * x, h * 0.76, h * k, w * 0.065, mix(stone, t.sky[2], 0.1), broken)
  mound(
    s,
    [
      [0, 0.78],
      [0.3, 0.75],
      [0.7, 0.75],
      [1, 0.78],
    ],
    t.near,
    t.ground,
  )
  const r = Math.min(w, h) * 0.27
  const [x, y] = [w * 0.5, h * 0.49]
  s.glow(x, y, r * 2.5, t.accent, 1)
  s.solid(
    (pen) => {
      pen.beginPath()
      pen.arc(x, y, r * 0.95, 0, 7)
      const wash = pen.createRadialGradient(x, y, 0, x, y, r)
      wash.addColorStop(0, '#ffffff')
      wash.addColorStop(0.35, light(t.accent, 0.4))
      wash.addColorStop(1, mix(t.accent, t.sky[0], 0.6))
      pen.fillStyle = wash
      pen.fill()
      // The swirl's strokes begin at the full radius, but the disc is only 0.95 of it. This mode
      // cuts them off at the disc's edge.
      pen.globalCompositeOperation = 'source-atop'
      for (let index = 0; index < 44; index++) {
        const a = (index / 44) * Math.PI * 2
        // A point at the given share of the radius, turned on from the current angle. The strokes
        // go inwards from 1 over 0.66 to 0.3 while turning by up to 1.6 radians, which makes them
        // spiral.
        const at = (turn: number, k: number): Point => [x + Math.cos(a + turn) * r * k, y + Math.sin(a + turn) * r * k]
        stroke(pen, [at(0, 1), at(0.7, 0.66), at(1.6, 0.3)], 13, clear(index % 2 ? '#ffffff' : t.sky[1], 0.3))
      }
    },
    { rimWidth: 0, shadeWidth: 0 },
  )
  s.solid(
    (pen) => {
      for (let index = 0; index < 22; index++) {
        // One stone is missing, at about 245 degrees clockwise from the right, which is in the
        // upper left. The lights below use even numbers only, so none of them hangs over this gap.
        // If the number is made even, its light has to go too.
        if (index === 15) continue
        const a = (index / 22) * Math.PI * 2
        pen.beginPath()
        // A stone has about 0.286 radians of the circle and uses 0.012 to 0.27 of it, which leaves
        // a joint. The inner arc runs backwards so that the outline closes as a block.
        pen.arc(x, y, r * 1.24, a + 0.012, a + 0.27)
        pen.arc(x, y, r * 0.96, a + 0.27, a + 0.012, true)
        pen.closePath()
        pen.fillStyle = mix(stone, dark(stone, 0.5), s.random.next() * 0.5)
        pen.fill()
      }
    },
    { rimWidth: 4, shadeWidth: 14 },
  )
  for (let index = 0; index < 22; index += 2) {
    // The 0.14 is the middle of a stone, halfway between 0.012 and 0.27, and a radius of 1.1 is
    // halfway between its edges at 0.96 and 1.24. So the lights sit in the centre of every second
    // stone.
    const a = (index / 22) * Math.PI * 2 + 0.14
    const [gx, gy] = [x + Math.cos(a) * r * 1.1, y + Math.sin(a) * r * 1.1]
    shape(
      [
        [gx, gy - 8],
        [gx + 6, gy],
        [gx, gy + 8],
        [gx - 6, gy],
      ],
      light(t.accent, 0.5),
      0.1,
    )(s.pen)
    s.glow(gx, gy, 30, t.accent, 0.9)
  }
  s.solid(
    (pen) => {
      // Each step is wider and lower than the one before, from 0.4w to 0.72w. They are 0.024h
      // apart but 0.06h high, so each overlaps the last and no ground shows between them.
      for (let step = 0; step < 6; step++) {
        const p = step / 5
        pen.fillStyle = mix(stone, t.ground, 0.1 + p * 0.4)
        pen.fillRect(w * 0.5 - w * (0.2 + p * 0.16), h * (0.74 + p * 0.12), w * (0.4 + p * 0.32), h * 0.06)
      }
    },
    { rimWidth: 3, shadeWidth: 8 },
  )
  if (!bare) walker(s, w * 0.5, h * 0.83, h * 0.15, t.ground, { hat: 'hood', staff: true })
  drift(s, 'embers', 34, t.accent)
}

const cafe: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.5)
  for (let index = 0; index < 8; index++)
    house(s, (index / 7) * w, h * 0.58, w * 0.15, h * s.random.between(0.14, 0.3), mix(t.far, t.near, s.random.next()), t.ground, t.lamp, {
      kind: 'flat',
      lit: 0.4,
    })
  // The street is finished at this point and nothing of the café has been painted yet. Moving the
  // call down would take in the drops, the window frame and the table, which are meant to stay
  // sharp.
  s.blurAll(6)
  for (let index = 0; index < 26; index++)
    s.glow(
      w * s.random.next(),
      h * s.random.between(0.2, 0.56),
      w * s.random.between(0.02, 0.06),
      s.random.pick([t.lamp, t.accent, '#ff8a6a']),
      0.9,
    )
  // The drops are painted with the sheet's own pen, so its state is saved and put back. Fill
  // settings made here don't reach the things that follow.
  s.pen.save()
  for (let index = 0; index < 150; index++) {
    const [x, y, k] = [w * s.random.next(), h * s.random.between(0, 0.6), s.random.between(1.5, 5)]
    s.pen.fillStyle = clear('#ffffff', 0.5)
    s.pen.beginPath()
    s.pen.ellipse(x, y, k * 0.8, k, 0, 0, 7)
    s.pen.fill()
    // Only drops of more than 4.2, from a range of 1.5 to 5, leave a trail, so under a quarter of
    // them if the values are evenly spread. The trail starts above the drop and ends in it.
    if (k > 4.2)
      stroke(
        s.pen,
        [
          [x, y - s.random.between(40, 130)],
          [x + 3, y - 30],
          [x, y],
        ],
        4,
        clear('#ffffff', 0.28),
      )
  }
  s.pen.restore()
  const wood = mix('#5a3224', t.ground, 0.3)
  s.solid(
    (pen) => {
      pen.fillStyle = wood
      for (const x of [-0.06, 0.3, 0.66, 0.99]) pen.fillRect(w * x, -60, w * 0.035, h * 0.7)
      pen.fillRect(-60, h * 0.2, w + 120, h * 0.014)
      // The sill covers 0.59h to 0.63h and the table begins right at its lower edge, so the two
      // join without a gap.
      pen.fillRect(-60, h * 0.59, w + 120, h * 0.04)
    },
    { rimWidth: 4, shadeWidth: 8 },
  )
  s.solid(
    (pen) => {
      const wash = pen.createLinearGradient(0, h * 0.63, 0, h)
      wash.addColorStop(0, light(wood, 0.22))
      wash.addColorStop(1, dark(wood, 0.4))
      pen.fillStyle = wash
      pen.fillRect(-60, h * 0.63, w + 120, h * 0.5)
    },
    {
      rimWidth: 4,
      shadeWidth: 0,
      inside: (pen) => {
        for (let index = 0; index < 40; index++) {
          const y = h * s.random.between(0.64, 1)
          stroke(
            pen,
            [
              [-20, y],
              [w / 2, y + s.random.between(-8, 8)],
              [w + 20, y],
            ],
            4,
            clear(s.random.chance(0.5) ? '#f0b070' : '#1a0a0a', 0.18),
            0.8,
          )
        }
      },
    },
  )
  // k and the point x, y place the cup. Saucer, handle, coffee and steam are all set from them,
  // and k alone also sizes the books, the candle and the lanterns.
  const k = Math.min(w, h) * 0.14
  const [x, y] = [w * 0.36, h * 0.75]
  s.solid(
    (pen) => {
      pen.fillStyle = '#f2e8e0'
      pen.beginPath()
      pen.ellipse(x, y + k * 0.5, k * 1.3, k * 0.34, 0, 0, 7)
      pen.fill()
    },
    { rimWidth: 3, shadeWidth: 16, halo: '#05030a', haloWidth: 20 },
  )
  s.solid(
    (pen) => {
      pen.lineWidth = k * 0.13
      pen.strokeStyle = mix(t.accent, '#ffffff', 0.45)
      pen.beginPath()
      // The handle is a ring painted before the cup, so the body hides its inner half and the
      // handle seems to be attached.
      pen.ellipse(x + k * 0.86, y, k * 0.3, k * 0.28, 0, 0, 7)
      pen.stroke()
      shape(
        [
          [x - k * 0.8, y - k * 0.5],
          [x + k * 0.8, y - k * 0.5],
          [x + k * 0.66, y + k * 0.2],
          [x + k * 0.34, y + k * 0.54],
          [x - k * 0.34, y + k * 0.54],
          [x - k * 0.66, y + k * 0.2],
        ],
        mix(t.accent, '#ffffff', 0.45),
        0.6,
      )(pen)
      pen.fillStyle = '#4a2818'
      pen.beginPath()
      pen.ellipse(x, y - k * 0.5, k * 0.76, k * 0.2, 0, 0, 7)
      pen.fill()
      pen.fillStyle = '#e8c8a0'
      pen.beginPath()
      pen.ellipse(x - k * 0.05, y - k * 0.5, k * 0.42, k * 0.1, 0, 0, 7)
      pen.fill()
    },
    { rimWidth: 4, shadeWidth: 22 },
  )
  s.soft((pen) => {
    stroke(
      pen,
      [
        [x - 12, y - k * 0.7],
        [x + 26, y - k * 1.5],
        [x - 20, y - k * 2.4],
        [x + 16, y - k * 3.2],
      ],
      30,
      clear('#ffffff', 0.6),
    )
  }, 9)
  s.solid(
    (pen) => {
      const [bx, by] = [w * 0.72, h * 0.84]
      // The books lie from the bottom up, since dy is negative for the upper ones. Each is 0.28k
      // high at steps of about 0.3k, a little shorter than the one below it, and moved some pixels
      // to the left so the stack looks uneven.
      for (const [dy, colour, wide] of [
        [0, '#3a5a7a', 1.5],
        [-0.3, '#8a3a4a', 1.35],
        [-0.58, '#c8a05a', 1.2],
      ] as const) {
        pen.fillStyle = colour
        pen.fillRect(bx - (k * wide) / 2 + dy * 20, by + dy * k, k * wide, k * 0.28)
        pen.fillStyle = '#f4ead8'
        pen.fillRect(bx - (k * wide) / 2 + dy * 20 + k * 0.1, by + dy * k + k * 0.06, k * wide, k * 0.15)
      }
    },
    { rimWidth: 3, shadeWidth: 10, halo: '#05030a', haloWidth: 16 },
  )
  candle(s, w * 0.9, h * 0.8, k * 0.34, t.lamp)
  for (const px of [0.18, 0.52, 0.84]) lantern(s, w * px, h * 0.11, k * 0.22, t.lamp, h * 0.14)
  // Placed at 0.6h on the window sill, in hundredths of k with the base at 0. It is the last thing
  // painted, so nothing covers it, and bare removes it whole.
  if (!bare)
    s.at(w * 0.62, h * 0.6, k / 100, 0, () =>
      s.solid(
        (pen) => {
          const c = '#2a2030'
          shape(
            [
              [-34, 0],
              [-38, -46],
              [-22, -84],
              [-20, -108],
              [-26, -134],
              [-8, -122],
              [8, -122],
              [24, -134],
              [20, -106],
              [22, -82],
              [40, -44],
              [38, 0],
            ],
            c,
            0.8,
          )(pen)
          stroke(
            pen,
            [
              [34, -6],
              [70, -10],
              [78, -44],
              [66, -62],
            ],
            13,
            c,
            0.7,
            0.5,
          )
        },
        { rimWidth: 4, shadeWidth: 12 },
      ),
    )
}

const graves: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.66)
  moon(s, w * 0.34, h * 0.24, Math.min(w, h) * 0.14, t.lamp)
  s.cloud(t.sky[0], { top: 0, bottom: h * 0.6, alpha: 0.8, from: 0.5 })
  pines(s, flat(h * 0.72), 40, h * 0.14, t.far)
  mound(
    s,
    [
      [0, 0.8],
      [0.3, 0.73],
      [0.62, 0.68],
      [1, 0.76],
    ],
    t.near,
    t.ground,
  )
  house(s, w * 0.68, h * 0.7, w * 0.18, h * 0.12, mix('#6a6a80', t.near, 0.5), t.ground, t.accent, { lit: 0.7 })
  house(s, w * 0.59, h * 0.7, w * 0.07, h * 0.2, mix('#6a6a80', t.near, 0.5), t.ground, t.accent, { kind: 'tower', lit: 0.6 })
  tree(s, w * 0.92, h * 0.86, h * 0.56, dark(t.ground, 0.2), null, -0.25)
  const stone = mix('#8a90a8', t.near, 0.4)
  for (let row = 0; row < 3; row++)
    for (let index = 0; index < 6; index++) {
      // Each stone keeps to its own sixth of the width and moves only within the middle eight
      // tenths of it, so the row is uneven without two stones starting on the same spot.
      const x = w * ((index + s.random.between(0.1, 0.9)) / 6)
      const y = h * (0.79 + row * 0.085)
      const k = h * (0.03 + row * 0.014)
      // The origin is the foot of the stone, so the small random tilt turns it about the ground
      // and not about its middle.
      s.at(x, y, 1, s.random.between(-0.13, 0.13), () =>
        s.solid(
          (pen) => {
            pen.fillStyle = mix(stone, t.ground, 0.15 + row * 0.12)
            // Index 0 and 3 make crosses, the other four are slabs with round tops. The slabs'
            // corners are 0.6k, half their width, so the top is a half circle. Both reach 0.1k
            // below the ground line.
            if (index % 3) {
              pen.beginPath()
              pen.roundRect(-k * 0.6, -k * 1.8, k * 1.2, k * 1.9, [k * 0.6, k * 0.6, 0, 0])
              pen.fill()
            } else {
              pen.fillRect(-k * 0.16, -k * 2.4, k * 0.32, k * 2.5)
              pen.fillRect(-k * 0.7, -k * 1.8, k * 1.4, k * 0.32)
            }
          },
          { rimWidth: 3, shadeWidth: k * 0.4 },
        ),
      )
    }
  if (!bare) walker(s, w * 0.46, h * 0.9, h * 0.17, '#2a2440', { hat: 'brim', lantern: t.accent })
  // Mist over the finished graves and the figure, so that the feet of the stones sink into it. Put
  // before them it would only veil the hill.
  fog(s, h * 0.9, h * 0.2, t.sky[2], 0.55)
  drift(s, 'fireflies', 22, t.accent)
  birds(s, w * 0.6, h * 0.3, 6, 15, '#0a0812')
}

const alien: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.66)
  stars(s, 260, 0.6)
  planet(s, w * 0.64, h * 0.27, Math.min(w, h) * 0.24, t.sky[2], t.accent, light(t.lamp, 0.2))
  planet(s, w * 0.17, h * 0.15, Math.min(w, h) * 0.05, t.accent, t.lamp)
  ridge(s, h * 0.68, h * 0.26, mix(t.far, t.sky[2], 0.3), { haze: t.sky[2], rough: 0.65 })
  fog(s, h * 0.66, h * 0.14, t.sky[2], 0.7)
  ridge(s, h * 0.8, h * 0.15, t.far, { haze: t.near, rough: 0.8 })
  mound(
    s,
    [
      [0, 0.84],
      [0.4, 0.8],
      [0.7, 0.83],
      [1, 0.8],
    ],
    t.near,
    t.ground,
  )
  // A common unit for the landing craft and the figure, which multiply it by 1.2 and 1.05. On a
  // sheet whose shorter side is 800, one local unit is 1.2 or 1.05 pixels.
  const k = Math.min(w, h) / 800
  s.at(w * 0.28, h * 0.84, k * 1.2, 0, () => {
    s.solid(
      (pen) => {
        for (const x of [-72, 70])
          stroke(
            pen,
            [
              [x * 0.5, -50],
              [x * 0.9, -26],
              [x, 2],
            ],
            9,
            '#6a7088',
            0.8,
          )
        shape(
          [
            [-70, -46],
            [-56, -104],
            [0, -150],
            [56, -104],
            [70, -46],
            [0, -34],
          ],
          '#d8dce8',
          0.7,
        )(pen)
        shape(
          [
            [-26, -92],
            [0, -128],
            [26, -92],
            [0, -82],
          ],
          '#2a4a7a',
          0.8,
        )(pen)
      },
      { rimWidth: 4, shadeWidth: 20 },
    )
    for (const x of [-44, 44]) s.glow(x, -56, 44, t.lamp, 1)
  })
  if (!bare) {
    s.at(w * 0.58, h * 0.87, k * 1.05, 0, () =>
      s.solid(
        (pen) => {
          const c = '#e8ecf4'
          pen.fillStyle = c
          // Legs, body and arms are gathered in one path and filled together, so the overlaps
          // don't show. The pack and the helmet follow as separate fills and lie on top.
          pen.beginPath()
          pen.roundRect(-16, -36, 13, 38, 4)
          pen.roundRect(4, -36, 13, 38, 4)
          pen.roundRect(-21, -86, 42, 54, 12)
          pen.roundRect(-33, -82, 13, 42, 6)
          pen.roundRect(21, -82, 13, 42, 6)
          pen.fill()
          pen.fillStyle = '#b8c0d4'
          pen.beginPath()
          pen.roundRect(-15, -84, 30, 38, 6)
          pen.fill()
          pen.fillStyle = c
          pen.beginPath()
          pen.arc(0, -100, 18, 0, 7)
          pen.fill()
          pen.fillStyle = t.accent
          pen.fillRect(-21, -62, 42, 4)
        },
        { rimWidth: 3, shadeWidth: 12 },
      ),
    )
  }
  s.solid(
    (pen) => {
      for (let index = 0; index < 22; index++) {
        // Odd plants stand in the left quarter and even ones in the right, which leaves the view
        // to the craft and the planets open.
        const x = w * (index % 2 ? s.random.between(0, 0.24) : s.random.between(0.74, 1))
        const tall = h * s.random.between(0.05, 0.16)
        stroke(
          pen,
          [
            [x, h],
            [x + 12, h - tall * 0.6],
            [x - 10, h - tall],
          ],
          14,
          mix(t.accent, t.ground, 0.5),
          0.6,
        )
        pen.beginPath()
        // The bulb uses the same end point as the stalk, x - 10 and h - tall. If the stalk's tip
        // is moved, the bulb has to follow.
        pen.arc(x - 10, h - tall, 11, 0, 7)
        pen.fillStyle = light(t.accent, 0.4)
        pen.fill()
      }
    },
    { rimWidth: 3, shadeWidth: 5, halo: t.accent, haloWidth: 20 },
  )
  drift(s, 'fireflies', 20, t.accent)
}

const bamboo: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  s.fill([0, t.sky[1]], [0.45, light(t.sky[2], 0.35)], [1, t.near])
  s.glow(w * 0.46, h * 0.34, h * 0.5, t.lamp, 0.9)
  for (let deep = 0; deep < 4; deep++) {
    const colour = mix(mix('#8ac07a', t.sky[2], 0.55 - deep * 0.16), t.near, deep * 0.2)
    s.solid(
      (pen) => {
        // The rounded-up counts are 17, 15, 12 and 10 canes, fewer but thicker from layer to
        // layer. Those near the front also keep farther from the middle, where the path lies.
        for (let index = 0; index < 17 - deep * 2.6; index++) {
          const side = index % 2 ? 1 : -1
          const x = w * (0.5 + side * s.random.between(0.04 + deep * 0.09, 0.58))
          const wide = w * (0.01 + deep * 0.0085)
          const lean = s.random.between(-30, 30)
          for (let joint = 0; joint < 10; joint++) {
            // Ten joints of 0.11h climb from 0.9h to above the sheet. The added 4 lets a joint end
            // just short of the next, and the paler strip drawn across the start of each one marks
            // the ring on the cane.
            const [a, b] = [h * (0.9 - joint * 0.11), h * (0.9 - (joint + 1) * 0.11) + 4]
            // Each joint begins at the x where the last one ended, so the cane leans as one
            // straight line although it is drawn in pieces.
            const [xa, xb] = [x + lean * (joint / 10), x + lean * ((joint + 1) / 10)]
            shape(
              [
                [xa - wide, a],
                [xb - wide * 0.92, b],
                [xb + wide * 0.92, b],
                [xa + wide, a],
              ],
              colour,
              0.02,
            )(pen)
            pen.fillStyle = light(colour, 0.35)
            pen.fillRect(xa - wide * 1.15, a - 2, wide * 2.3, 4)
          }
        }
      },
      { rimWidth: 2, shadeWidth: 3 + deep * 5 },
    )
    s.solid(
      (pen) => {
        for (let index = 0; index < 80; index++) {
          const [x, y] = [w * s.random.next(), h * s.random.between(-0.02, 0.3)]
          const a = s.random.between(0.2, 2.9)
          const long = w * (0.03 + deep * 0.014)
          stroke(
            pen,
            [
              [x, y],
              [x + Math.cos(a) * long * 0.5, y + Math.sin(a) * long * 0.4],
              [x + Math.cos(a) * long, y + Math.sin(a) * long],
            ],
            7 + deep * 3,
            mix(colour, light(colour, 0.5), s.random.next() * 0.6),
            0.2,
          )
        }
      },
      { rimWidth: 0, shadeWidth: 0 },
    )
    if (deep === 1) shafts(s, w * 0.3, -h * 0.1, 1.3, 0.3, t.lamp, 8, 0.55)
  }
  s.solid(
    (pen) =>
      shape(
        [
          [w * 0.45, h * 0.7],
          [w * 0.53, h * 0.7],
          [w * 0.62, h * 0.84],
          [w * 0.86, h * 1.1],
          [w * 0.1, h * 1.1],
          [w * 0.34, h * 0.84],
        ],
        mix('#d8c8a8', t.near, 0.3),
        0.8,
      )(pen),
    { rimWidth: 3, shadeWidth: 16 },
  )
  grass(
    s,
    (x) => h * (0.87 + 0.1 * (1 - Math.min(1, Math.abs(x / w - 0.48) * 3.2))) + (Math.abs(x / w - 0.48) < 0.22 ? 900 : 0),
    260,
    h * 0.06,
    mix('#4a8a5a', t.near, 0.5),
  )
  if (!bare) walker(s, w * 0.49, h * 0.85, h * 0.17, '#2a3050', { hat: 'brim', sword: true })
  drift(s, 'leaves', 40, '#d8e8a0')
}

const circus: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.66)
  stars(s, 240, 0.5)
  moon(s, w * 0.16, h * 0.14, Math.min(w, h) * 0.06, t.lamp, 0.5)
  s.cloud(t.sky[2], { top: h * 0.2, bottom: h * 0.6, alpha: 0.5 })
  // Rims, spokes, supports and cabins form one solid, with the lamps on top as separate glows.
  // There are 14 spokes and 28 lamps, so each spoke ends in a lamp and another sits between two
  // spokes.
  const wheel = (x: number, y: number, r: number) => {
    s.solid(
      (pen) => {
        pen.strokeStyle = mix(t.far, '#ffffff', 0.2)
        for (const k of [1, 0.9]) {
          pen.lineWidth = 4
          pen.beginPath()
          pen.arc(x, y, r * k, 0, 7)
          pen.stroke()
        }
        pen.lineWidth = 2.4
        for (let index = 0; index < 14; index++) {
          const a = (index / 14) * 6.283
          pen.beginPath()
          pen.moveTo(x, y)
          pen.lineTo(x + Math.cos(a) * r, y + Math.sin(a) * r)
          pen.stroke()
        }
        pen.lineWidth = 7
        pen.beginPath()
        pen.moveTo(x - r * 0.5, y + r * 1.3)
        pen.lineTo(x, y)
        pen.lineTo(x + r * 0.5, y + r * 1.3)
        pen.stroke()
        for (let index = 0; index < 14; index++) {
          const a = (index / 14) * 6.283
          pen.beginPath()
          // The cabin starts at the end of its spoke and extends straight down. It isn't turned
          // with the angle, so it hangs upright wherever it is on the wheel.
          pen.roundRect(x + Math.cos(a) * r - 11, y + Math.sin(a) * r, 22, 19, 6)
          pen.fillStyle = ['#e85a6a', '#f0c04a', '#5ab0d0'][index % 3] ?? gold
          pen.fill()
        }
      },
      { rimWidth: 1.6, shadeWidth: 2 },
    )
    for (let index = 0; index < 28; index++) {
      const a = (index / 28) * 6.283
      s.glow(x + Math.cos(a) * r, y + Math.sin(a) * r, 17, index % 2 ? t.lamp : t.accent, 0.9)
    }
  }
  wheel(w * 0.78, h * 0.42, Math.min(w, h) * 0.2)
  mound(
    s,
    [
      [0, 0.78],
      [0.5, 0.75],
      [1, 0.79],
    ],
    t.near,
    t.ground,
  )
  // foot is the ground, k half the width at the eaves and colour the first stripe. The glow lies
  // behind the cloth, and the lit entrance is painted last over the stripes.
  const tent = (x: number, foot: number, k: number, colour: string) => {
    s.glow(x, foot - k * 0.2, k * 1.1, t.lamp, 0.8)
    s.solid(
      (pen) => {
        const n = 9
        for (let index = 0; index < n; index++) {
          // Limits of a stripe from -1 at the left eave to 1 at the right. With nine stripes both
          // outer ones have an even index, so the tent begins and ends with its own colour.
          const [a, b] = [(index / n) * 2 - 1, ((index + 1) / n) * 2 - 1]
          const fill = index % 2 ? '#f6ead8' : colour
          shape(
            [
              [x + a * k * 0.86, foot],
              [x + a * k, foot - k * 0.5],
              [x + b * k, foot - k * 0.5],
              [x + b * k * 0.86, foot],
            ],
            dark(fill, 0.12),
            0.02,
          )(pen)
          pen.beginPath()
          pen.moveTo(x, foot - k * 1.36)
          // Both edges of a roof stripe start at the peak and bend through a point pulled in to
          // 0.3 of the width, so the roof hangs in a curve from the pole. Neighbours use the same
          // curve and fit without gaps.
          pen.quadraticCurveTo(x + a * k * 0.3, foot - k * 0.72, x + a * k, foot - k * 0.5)
          pen.lineTo(x + b * k, foot - k * 0.5)
          pen.quadraticCurveTo(x + b * k * 0.3, foot - k * 0.72, x, foot - k * 1.36)
          pen.fillStyle = fill
          pen.fill()
          pen.beginPath()
          // The lower half of an ellipse forms the scallop at the eave. Its radius of k / n is
          // half a stripe, which is 2k / n wide, so the scallops touch at the seams.
          pen.ellipse(x + ((a + b) / 2) * k, foot - k * 0.5, k / n, k * 0.07, 0, 0, Math.PI)
          pen.fillStyle = index % 2 ? colour : '#f0c860'
          pen.fill()
        }
        stroke(
          pen,
          [
            [x, foot - k * 1.3],
            [x, foot - k * 1.45],
            [x, foot - k * 1.6],
          ],
          5,
          gold,
          0.9,
        )
        shape(
          [
            [x, foot - k * 1.6],
            [x + k * 0.22, foot - k * 1.54],
            [x, foot - k * 1.47],
          ],
          t.accent,
          0.3,
        )(pen)
      },
      { rimWidth: 4, shadeWidth: k * 0.18 },
    )
    s.solid(
      (pen) =>
        shape(
          [
            [x - k * 0.17, foot],
            [x - k * 0.04, foot - k * 0.46],
            [x + k * 0.04, foot - k * 0.46],
            [x + k * 0.17, foot],
          ],
          light(t.lamp, 0.3),
          0.3,
        )(pen),
      { rimWidth: 0, shadeWidth: 0, halo: t.lamp, haloWidth: 40 },
    )
  }
  const k = Math.min(w, h * 0.9)
  tent(w * 0.12, h * 0.77, k * 0.13, '#3a6a9a')
  tent(w * 0.44, h * 0.8, k * 0.28, '#c8304a')
  for (const [a, b] of [[0.58, 0.66]] as const)
    for (let index = 0; index <= 16; index++) {
      const p = index / 16
      // A slope from 0.58h to 0.66h with a squared sine on top. 9.4 is close to three times pi, so
      // the string sags three times and is back on the slope at either end.
      const [x, y] = [w * p, h * (a + (b - a) * p + 0.05 * Math.sin(p * 9.4) ** 2)]
      s.glow(x, y, 20, index % 2 ? t.lamp : t.accent, 1)
      s.pen.fillStyle = '#fff8e0'
      s.pen.beginPath()
      s.pen.arc(x, y, 4, 0, 7)
      s.pen.fill()
    }
  if (!bare) {
    walker(s, w * 0.52, h * 0.91, h * 0.17, '#7a2a5a', { dress: true, hair: '#2a1a30' })
    walker(s, w * 0.63, h * 0.905, h * 0.11, '#3a5a8a', { child: true })
  }
  drift(s, 'dust', 40, t.lamp)
}

/**
 * Seen from inside a dark room: the window with its city is built from far to near in the room's
 * depth, then its light falls on the floor, and the desk with its things covers the lower part.
 */
const office: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  const room = new Room(s, 0.5, 0.5, 0.4)
  room.shell(mix('#4a4438', t.near, 0.5), mix('#3a2a24', t.ground, 0.4), t.ground)
  const view: [number, number, number][] = [
    [-0.52, -0.72, 0.99],
    [0.5, -0.72, 0.99],
    [0.5, 0.2, 0.99],
    [-0.52, 0.2, 0.99],
  ]
  const wash = s.pen.createLinearGradient(0, h * 0.2, 0, h * 0.5)
  wash.addColorStop(0, t.sky[1])
  wash.addColorStop(1, light(t.sky[2], 0.2))
  room.face(view, wash)
  // Depths go from 0.99 for the sky over 0.985 for the houses and 0.98 for their windows to 0.95
  // for the blinds. As faces are simply painted over each other, the order of the calls has to
  // agree with these numbers.
  for (let index = 0; index < 11; index++) {
    const x = -0.5 + index * 0.092
    const top = s.random.between(-0.45, 0)
    room.face(
      [
        [x, top, 0.985],
        [x + 0.085, top, 0.985],
        [x + 0.085, 0.2, 0.985],
        [x, 0.2, 0.985],
      ],
      mix(t.near, t.ground, s.random.next()),
    )
    for (let lit = 0; lit < 5; lit++)
      if (s.random.chance(0.6)) {
        const ly = top + 0.04 + lit * 0.07
        // Leaves out lights too near the lower edge of the view at 0.2. A house with its top at 0
        // keeps those at 0.04 and 0.11 and loses the rest. The chance is drawn before this test,
        // so the number of random values stays the same.
        if (ly < 0.14)
          room.face(
            [
              [x + 0.02, ly, 0.98],
              [x + 0.04, ly, 0.98],
              [x + 0.04, ly + 0.03, 0.98],
              [x + 0.02, ly + 0.03, 0.98],
            ],
            t.lamp,
          )
      }
  }
  s.glow(...room.at(0, -0.25, 1), h * 0.4, t.sky[2], 0.8)
  // Nineteen slats, 0.021 high at steps of 0.049, so a little more than half of the view stays
  // open. They are slightly wider than the window and cover its side edges.
  for (let slat = 0; slat < 19; slat++) {
    const y = -0.72 + slat * 0.049
    room.face(
      [
        [-0.54, y, 0.95],
        [0.52, y, 0.95],
        [0.52, y + 0.021, 0.95],
        [-0.54, y + 0.021, 0.95],
      ],
      mix('#2a2428', t.near, 0.3),
    )
  }
  // The stripes of light on the floor answer the blinds above. Each is 0.04 deep at steps of
  // 0.085, and they are painted before the desk, which hides the nearest.
  for (let slat = 0; slat < 9; slat++)
    s.soft(
      (pen) => {
        const z = 0.06 + slat * 0.085
        room.face(
          [
            [-0.6, 1, z],
            [0.5, 1, z],
            [0.5, 1, z + 0.04],
            [-0.6, 1, z + 0.04],
          ],
          light(t.sky[2], 0.3),
          pen,
        )
      },
      3,
      0.35,
      'screen',
    )
  const desk = mix('#6a3a24', t.near, 0.25)
  s.solid(
    (pen) => {
      shape(
        [
          [w * 0.12, h * 0.66],
          [w * 0.88, h * 0.66],
          [w * 1.02, h * 0.76],
          [-w * 0.02, h * 0.76],
        ],
        light(desk, 0.15),
        0.02,
      )(pen)
      pen.fillStyle = dark(desk, 0.3)
      pen.fillRect(-w * 0.02, h * 0.76, w * 1.04, h * 0.4)
    },
    {
      rimWidth: 4,
      shadeWidth: 20,
      inside: (pen) => {
        pen.strokeStyle = clear('#14080a', 0.7)
        pen.lineWidth = 5
        // Two columns and two rows of drawers on the desk's front. The space between 0.3w and 0.7w
        // stays free as the opening for the knees.
        for (const x of [0.06, 0.7]) for (const y of [0.79, 0.89]) pen.strokeRect(w * x, h * y, w * 0.24, h * 0.08)
      },
    },
  )
  const k = Math.min(w, h) * 0.13
  s.solid(
    (pen) => {
      stroke(
        pen,
        [
          [w * 0.78, h * 0.71],
          [w * 0.78, h * 0.66],
          [w * 0.78, h * 0.59],
        ],
        9,
        gold,
        0.9,
      )
      shape(
        [
          [w * 0.78 - k * 0.6, h * 0.6],
          [w * 0.78 - k * 0.46, h * 0.55],
          [w * 0.78 + k * 0.46, h * 0.55],
          [w * 0.78 + k * 0.6, h * 0.6],
        ],
        '#2a8a5a',
        0.5,
      )(pen)
      pen.fillStyle = gold
      pen.fillRect(w * 0.78 - k * 0.3, h * 0.708, k * 0.6, 9)
    },
    { rimWidth: 3, shadeWidth: 8 },
  )
  s.glow(w * 0.78, h * 0.61, h * 0.3, t.lamp, 1)
  for (let index = 0; index < 7; index++)
    s.at(w * s.random.between(0.2, 0.66), h * s.random.between(0.685, 0.74), k / 100, s.random.between(-0.4, 0.4), () =>
      s.solid(
        (pen) => {
          // Sheets 0, 3 and 6 are darker, so overlapping papers can be told apart. The lines of
          // writing end at random but stay within the sheet's 80 units.
          pen.fillStyle = index % 3 ? '#f0e6d0' : '#c8b088'
          pen.fillRect(-40, -13, 80, 26)
          for (let line = 0; line < 4; line++) {
            pen.fillStyle = clear('#3a2a2a', 0.5)
            pen.fillRect(-32, -9 + line * 6, s.random.between(30, 62), 1.6)
          }
        },
        { rimWidth: 1.6, shadeWidth: 3, halo: '#0a0406', haloWidth: 6 },
      ),
    )
  s.at(w * 0.3, h * 0.69, k / 100, 0, () =>
    s.solid(
      (pen) => {
        shape(
          [
            [-76, 0],
            [-40, -12],
            [-38, -48],
            [0, -42],
            [38, -48],
            [40, -12],
            [76, 0],
            [0, 10],
          ],
          '#3a2c2c',
          0.7,
        )(pen)
        // Holds the band to the hat's outline; it is drawn a little too wide, with its ends beyond
        // the brim's inner corners.
        pen.globalCompositeOperation = 'source-atop'
        stroke(
          pen,
          [
            [-42, -16],
            [0, -10],
            [42, -16],
          ],
          14,
          '#8a2a34',
          0.95,
        )
      },
      { rimWidth: 4, shadeWidth: 14, halo: '#0a0406', haloWidth: 14 },
    ),
  )
  if (!bare)
    s.soft(
      (pen) =>
        stroke(
          pen,
          [
            [w * 0.56, h * 0.69],
            [w * 0.6, h * 0.56],
            [w * 0.52, h * 0.42],
            [w * 0.58, h * 0.28],
          ],
          26,
          clear('#ffffff', 0.5),
        ),
      10,
    )
  drift(s, 'dust', 50, t.lamp)
}

/**
 * The moon is the backdrop and the flying figure is set over it, built in its own units. Mist,
 * hill, the small walker and the trees follow, so the land is in front and gives the scale.
 */
const dragon: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  sky(s, t, 0.7)
  moon(s, w * 0.5, h * 0.28, Math.min(w, h) * 0.24, t.lamp)
  s.cloud(t.sky[0], { top: h * 0.05, bottom: h * 0.6, alpha: 0.55, from: 0.5 })
  ridge(s, h * 0.76, h * 0.28, t.far, { haze: t.sky[2], snow: light(t.sky[2], 0.4) })
  const k = Math.min(w, h) / 800
  s.at(w * 0.5, h * 0.34, k * 1.32, -0.08, () => {
    const c = mix(t.near, t.ground, 0.6)
    // side is 1 or -1 and multiplies each x, so both wings come from one set of points. The pieces
    // near the body start at 16 and are later covered by it.
    const wing = (side: number) =>
      s.solid(
        (pen) => {
          shape(
            [
              [side * 16, -6],
              [side * 90, -104],
              [side * 150, -122],
              [side * 268, -70],
              [side * 236, -30],
              [side * 214, 14],
              [side * 184, -12],
              [side * 156, 44],
              [side * 126, 6],
              [side * 92, 50],
              [side * 66, 14],
              [side * 20, 34],
            ],
            c,
            0.32,
          )(pen)
          pen.globalCompositeOperation = 'source-atop'
          // The tips lie 2 units inside the matching points of the wing's edge, 214, 156 and 92.
          // If the outline changes, these have to be changed too. The ribs all start at one joint
          // near the upper edge.
          for (const tip of [
            [214, 12],
            [156, 42],
            [92, 48],
          ] as const)
            stroke(
              pen,
              [
                [side * 120, -112],
                [(side * (tip[0] + 96)) / 2, tip[1] - 54],
                [side * tip[0], tip[1]],
              ],
              7,
              clear(light(t.accent, 0.1), 0.6),
              0.5,
            )
        },
        { rimWidth: 4, shadeWidth: 16, rim: clear(t.lamp, 0.9) },
      )
    wing(-1)
    wing(1)
    // The body comes after both wings and hides where they begin. Neck, head, horns and tail share
    // one colour within one solid, so they melt into a single outline.
    s.solid(
      (pen) => {
        stroke(
          pen,
          [
            [18, -96],
            [30, -40],
            [-6, 20],
            [-20, 90],
            [34, 150],
            [10, 214],
          ],
          58,
          c,
          0.22,
          0.9,
        )
        shape(
          [
            [-2, -100],
            [12, -124],
            [30, -122],
            [48, -96],
            [58, -70],
            [40, -66],
            [20, -76],
          ],
          c,
          0.6,
        )(pen)
        for (const dx of [10, 26])
          stroke(
            pen,
            [
              [dx, -116],
              [dx - 16, -136],
              [dx - 22, -160],
            ],
            9,
            c,
            0.6,
          )
        shape(
          [
            [10, 206],
            [-14, 236],
            [14, 226],
            [36, 242],
            [24, 208],
          ],
          c,
          0.3,
        )(pen)
      },
      { rimWidth: 4, shadeWidth: 12, rim: clear(t.lamp, 0.9) },
    )
    // The eye is a glow laid over the finished head, in the same local units, so it moves and
    // turns with the figure.
    s.glow(37, -94, 22, t.accent, 1)
  })
  fog(s, h * 0.72, h * 0.18, t.sky[2], 0.7)
  mound(
    s,
    [
      [0, 0.88],
      [0.3, 0.84],
      [0.48, 0.8],
      [0.7, 0.86],
      [1, 0.84],
    ],
    t.near,
    t.ground,
  )
  if (!bare) walker(s, w * 0.48, h * 0.815, h * 0.11, '#8a90a8', { sword: true, hat: 'hood', staff: true })
  pines(s, flat(h * 0.97), 16, h * 0.2, t.ground, { from: -0.02, to: 0.26 })
  pines(s, flat(h * 0.97), 14, h * 0.18, t.ground, { from: 0.78, to: 1.02 })
  drift(s, 'embers', 40, t.accent)
}

const balloons: Place = (s, t) => {
  const { width: w, height: h } = s
  sky(s, t, 0.75)
  s.glow(w * 0.2, h * 0.5, h * 0.5, t.lamp, 0.9)
  s.cloud('#ffffff', { top: h * 0.1, bottom: h * 0.7, alpha: 0.5, stretch: 4 })
  ridge(s, h * 0.76, h * 0.17, mix(t.far, t.sky[2], 0.3), { haze: t.sky[2] })
  // x and y are the middle of the envelope and k its scale; a is the main colour and b the colour
  // of the stripes. The envelope reaches from 1k above to about 1.02k below, and the basket hangs
  // down to 1.56k.
  const balloon = (x: number, y: number, k: number, a: string, b: string) => {
    s.solid(
      (pen) => {
        const body: Point[] = [
          [x, y - k],
          [x + k * 0.72, y - k * 0.66],
          [x + k * 0.84, y],
          [x + k * 0.5, y + k * 0.66],
          [x + k * 0.16, y + k * 1.02],
          [x - k * 0.16, y + k * 1.02],
          [x - k * 0.5, y + k * 0.66],
          [x - k * 0.84, y],
          [x - k * 0.72, y - k * 0.66],
        ]
        shape(body, a, 1)(pen)
        pen.globalCompositeOperation = 'source-atop'
        for (const p of [-0.75, -0.25, 0.25, 0.75]) {
          pen.beginPath()
          // A stripe is the space between two half ellipses, walked down along the outer one and
          // back up along the inner one. The sign of p picks the side through the direction of
          // travel. For 0.75 the half widths are 0.7125k and 0.5125k.
          pen.ellipse(x, y, Math.abs(p) * k * 0.95, k * 1.1, 0, -Math.PI / 2, Math.PI / 2, p < 0)
          // The inner half width must not fall below zero, since the canvas refuses a negative
          // radius. That holds as long as p is at least about 0.211 either way; 0.25 still leaves
          // 0.0375k.
          pen.ellipse(x, y, Math.abs(p) * k * 0.95 - k * 0.2, k * 1.1, 0, Math.PI / 2, -Math.PI / 2, p >= 0)
          pen.fillStyle = b
          pen.fill()
        }
        stroke(
          pen,
          [
            [x - k, y + k * 0.1],
            [x, y + k * 0.24],
            [x + k, y + k * 0.1],
          ],
          k * 0.12,
          clear(gold, 0.9),
          0.9,
        )
      },
      { rimWidth: 3, shadeWidth: k * 0.36 },
    )
    s.solid(
      (pen) => {
        for (const dx of [-0.13, 0.13])
          stroke(
            pen,
            [
              [x + dx * k, y + k],
              [x + dx * k * 0.9, y + k * 1.2],
              [x + dx * k * 0.8, y + k * 1.4],
            ],
            2,
            '#3a2420',
            0.9,
          )
        pen.fillStyle = '#8a5a34'
        pen.beginPath()
        pen.roundRect(x - k * 0.14, y + k * 1.36, k * 0.28, k * 0.2, 3)
        pen.fill()
      },
      { rimWidth: 1.6, shadeWidth: 4 },
    )
    s.glow(x, y + k * 1.1, k * 0.5, t.lamp, 0.9)
  }
  const k = Math.min(w, h)
  // The three small balloons are painted before the nearest hills, the large one after them. That
  // puts it in front of the land and the trees.
  balloon(w * 0.76, h * 0.5, k * 0.06, '#7aa8c8', '#f4e8d8')
  balloon(w * 0.24, h * 0.3, k * 0.09, mix('#e8a04a', t.sky[2], 0.2), '#f8ecd8')
  balloon(w * 0.86, h * 0.2, k * 0.075, '#9a6ab0', '#f0c8d8')
  const field = ridge(s, h * 0.86, h * 0.08, t.near, { facets: 0, rough: 1.6 })
  pines(s, field, 50, h * 0.05, t.ground, { rim: 1 })
  balloon(w * 0.54, h * 0.38, k * 0.18, '#c83a50', '#fbeedc')
  birds(s, w * 0.4, h * 0.62, 8, 12, t.near)
  fog(s, h * 0.92, h * 0.2, t.sky[2], 0.6)
}

const hall: Place = (s, t, bare) => {
  const { width: w, height: h } = s
  const room = new Room(s, 0.26, 0.5, 0.44)
  const stone = mix('#8a80a0', t.near, 0.45)
  room.shell(stone, mix(stone, t.ground, 0.4), mix(stone, t.ground, 0.6))
  // Twelve thin lines across the floor at equal steps of depth. The room's perspective draws them
  // closer together towards the back. The carpet comes next and covers their middle.
  for (let index = 0; index < 12; index++)
    room.face(
      [
        [-1, 1, index / 12],
        [1, 1, index / 12],
        [1, 1, index / 12 + 0.008],
        [-1, 1, index / 12 + 0.008],
      ],
      clear(t.ground, 0.5),
    )
  room.face(
    [
      [-0.24, 1, 0],
      [0.24, 1, 0],
      [0.24, 1, 1],
      [-0.24, 1, 1],
    ],
    mix('#a82a40', t.accent, 0.2),
  )
  // The gold edges lie on the carpet and not beside it: they cover -0.24 to -0.21 and 0.21 to
  // 0.24, its outermost strips.
  for (const x of [-0.24, 0.21])
    room.face(
      [
        [x, 1, 0],
        [x + 0.03, 1, 0],
        [x + 0.03, 1, 1],
        [x, 1, 1],
      ],
      gold,
    )
  const [x, y] = room.at(0, -0.28, 1)
  const k = Math.min(w, h) * 0.12
  s.glow(x, y, h * 0.5, t.lamp, 0.9)
  s.solid(
    (pen) => {
      pen.beginPath()
      pen.arc(x, y, k * 0.95, 0, 7)
      pen.fillStyle = '#2a1a3a'
      pen.fill()
      for (let ring = 0; ring < 3; ring++)
        for (let index = 0; index < 12; index++) {
          // Each ring has twelve panes and is turned by 0.26, about half a step of 30 degrees,
          // against the one before, so panes sit over gaps. The radii are 0.24k, 0.51k and 0.78k,
          // and panes get broader outwards to fill the longer way round.
          const a = (index / 12) * 6.283 + ring * 0.26
          const r = k * (0.24 + ring * 0.27)
          pen.beginPath()
          pen.ellipse(x + Math.cos(a) * r, y + Math.sin(a) * r, k * 0.12, k * 0.07 * (ring + 1) * 0.8, a, 0, 7)
          pen.fillStyle = light(s.random.pick([t.accent, t.lamp, '#6ab0ff', '#ff7a8a']), 0.2)
          pen.fill()
        }
    },
    { rimWidth: 0, shadeWidth: 0, halo: t.lamp, haloWidth: 50 },
  )
  const [tx, ty] = room.at(0, 0.92, 0.96)
  s.solid(
    (pen) => {
      shape(
        [
          [tx - k * 0.42, ty],
          [tx - k * 0.42, ty - k * 1.1],
          [tx - k * 0.3, ty - k * 1.7],
          [tx, ty - k * 1.4],
          [tx + k * 0.3, ty - k * 1.7],
          [tx + k * 0.42, ty - k * 1.1],
          [tx + k * 0.42, ty],
        ],
        gold,
        0.3,
      )(pen)
      pen.fillStyle = '#8a2038'
      pen.fillRect(tx - k * 0.28, ty - k, k * 0.56, k * 0.9)
    },
    { rimWidth: 3, shadeWidth: 8 },
  )
  // From the back to the front, so nearer columns cover farther ones. The list has to stay in
  // falling order.
  for (const z of [0.86, 0.6, 0.36, 0.14])
    for (const side of [-1, 1]) {
      const [cx, foot] = room.at(side * 0.66, 1, z)
      // The top is taken at -1.2, above the ceiling at -1, and the height is the difference
      // between the two places on the sheet. So each column gets the right length for its depth
      // without a second set of numbers.
      const [, top] = room.at(side * 0.66, -1.2, z)
      // Column widths aren't worked out by the room, so this imitates its perspective: 0.029w at a
      // depth of 0.86 and 0.071w at 0.14. A change to the room's depth calls for a new factor
      // here.
      const wide = (w * 0.1) / (1 + z * 2.9)
      column(s, cx, foot, foot - top, wide, mix(stone, t.ground, 0.4 - z * 0.4))
      const fire = room.at(side * 0.52, 0, z)
      s.glow(...fire, (h * 0.16) / (1 + z), t.lamp, 0.8)
      // The farthest pair goes without banners. They are hung from a point in the room and sized
      // by the column's width, so they shrink along with it.
      if (z < 0.8) {
        const [bx, by] = room.at(side * 0.66, -0.62, z)
        const bw = wide * 0.8
        s.solid(
          (pen) =>
            shape(
              [
                [bx - bw / 2, by],
                [bx + bw / 2, by],
                [bx + bw / 2, by + bw * 3],
                [bx, by + bw * 2.5],
                [bx - bw / 2, by + bw * 3],
              ],
              mix('#3a3a8a', t.accent, 0.3),
              0.05,
            )(pen),
          { rimWidth: 2, shadeWidth: 6 },
        )
      }
    }
  shafts(s, x, y, Math.PI / 2, 0.9, t.lamp, 13, 0.5)
  if (!bare) walker(s, w * 0.5, h * 0.86, h * 0.22, '#6a70a0', { sword: true })
  drift(s, 'dust', 60, t.lamp)
}

/**
 * satisfies checks that each entry is a scene but keeps the exact names. With a plain annotation
 * the keys would widen to any string and PlaceName below would no longer list them. A new scene
 * has to be added here to be found by name.
 */
export const places = {
  alien,
  alley,
  balloons,
  bamboo,
  cafe,
  canal,
  carriage,
  castle,
  cave,
  circus,
  classroom,
  clockwork,
  desert,
  dragon,
  falls,
  forest,
  gate,
  graves,
  greenhouse,
  hall,
  harbour,
  islands,
  library,
  lighthouse,
  mansion,
  market,
  meadow,
  neonStreet,
  observatory,
  office,
  orbit,
  pass,
  shrine,
  sunken,
  tavern,
  theatre,
  valley,
  viaduct,
} satisfies Record<string, Place>

/**
 * Derived from the table, so it can't get out of step with it: adding or removing a scene changes
 * the allowed names without a second list to maintain.
 */
export type PlaceName = keyof typeof places

export type { Pen }
/**
 * Passed on from things.ts, so code that imports the scenes can take this from the same place.
 */
export { pine }
