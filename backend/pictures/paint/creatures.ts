/*
 * Paints one cartoon creature, front view, onto a Sheet from a small description of colours and
 * optional features. The entry point moves to the creature's place and size, then hands over to
 * one painter per kind, which works in local coordinates with the face near the origin and y
 * growing downwards. Painters layer from back to front, so the order of statements decides what
 * hides what: roots of ears, horns and necks are covered by parts painted later. Irregular detail
 * draws on Random generators built from the caller's seed, so adding or moving a draw changes
 * everything later on the same generator.
 */
import { clear, type Draw, dark, light, mix, type Pen, type Point, Random, type Sheet, shape, smudge, stroke, trace } from './brush.ts'

/**
 * Coat, pale and eyes are used by every kind. Ears, stripes, tails, mane and collar are read only
 * by beast, and mark only by beast and dragon; other kinds ignore them without complaint.
 */
export interface Creature {
  kind: 'beast' | 'owl' | 'robot' | 'golem' | 'jelly' | 'dragon'
  coat: string
  pale: string
  eyes: string
  /**
   * Falls back to fox. Besides the ear outline it sets the width of the head and whether the
   * pupils are slits.
   */
  ears?: 'fox' | 'cat' | 'wolf' | 'rabbit' | 'round'
  /**
   * Setting this also removes the pale strip down the chest, which is then coat-coloured across
   * its full width.
   */
  stripes?: string
  tails?: number
  mane?: string
  /** A sign on the brow. */
  mark?: string
  collar?: string
  x?: number
  y?: number
  scale?: number
  tilt?: number
}

/**
 * Parses "x y, x y". The separator must be a comma and one space: "0 60,96 84" would split into
 * "0", "60,96" and "84", and the middle piece becomes NaN.
 */
const points = (text: string): Point[] => text.split(', ').map((pair) => pair.split(' ').map(Number) as Point)
/**
 * Takes the right half listed from one end of the centre line to the other and adds its mirror
 * image in reverse, so the outline runs round once without crossing itself. "0 60, 96 84, 290 900"
 * becomes those three points, then -290 900, -96 84 and 0 60 again; a point on the axis therefore
 * appears twice.
 */
const mirrored = (half: string): Point[] => {
  const right = points(half)
  return [...right, ...right.map(([x, y]): Point => [-x, y]).reverse()]
}

/** Covers a shape with short hairs that follow a direction. */
function fur(
  sheet: Sheet,
  seed: string,
  outline: Point[],
  count: number,
  length: number,
  colourAt: (x: number, y: number) => string,
  flow: (x: number, y: number) => number,
  look: { width?: number; halo?: string } = {},
): void {
  // One path serves both the undercoat fill and the test for hair roots, so the two cannot drift
  // apart.
  const path = new Path2D()
  trace(path, outline, true, 1)
  const random = new Random(seed)
  const xs = outline.map(([x]) => x)
  const ys = outline.map(([, y]) => y)
  const [left, right, top, bottom] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)]
  sheet.solid(
    (pen) => {
      // The undercoat shows between hairs. Its colour is sampled 12% in from the left edge at
      // mid-height, which for the beast's chest is about (-220, 480), away from the pale centre
      // strip.
      pen.fillStyle = dark(colourAt(left + (right - left) * 0.12, (top + bottom) / 2), 0.15)
      pen.fill(path)
      // isPointInPath applies the context's transform to the path but not to the point. This
      // separate context has no transform, so local coordinates compare correctly whatever scale
      // or tilt the sheet's pen has. Its one-pixel size does not matter, as nothing is drawn on
      // it.
      const probe = new OffscreenCanvas(1, 1).getContext('2d') as Pen
      const hairs: Point[] = []
      // The count is a number of attempts, not of hairs. Points in the bounding box but outside
      // the outline are dropped, so a thin or slanted shape ends up with fewer hairs than a boxy
      // one of equal count.
      for (let index = 0; index < count; index++) {
        const hair: Point = [random.between(left, right), random.between(top, bottom)]
        if (probe.isPointInPath(path, ...hair)) hairs.push(hair)
      }
      // Painting from top to bottom lets lower hairs lie over upper ones. The random draws below
      // follow this sorted order too.
      hairs.sort((a, b) => a[1] - b[1])
      for (const [x, y] of hairs) {
        // The jitter of 0.22 radians is about 13 degrees either way, enough to break up the
        // regular flow.
        const angle = flow(x, y) + random.between(-0.22, 0.22)
        // Only the root has to be inside the outline. A hair may reach 1.3 times the length past
        // the edge, about 62 units for the chest's 48, which gives the ragged silhouette.
        const long = length * random.between(0.6, 1.3)
        const colour = colourAt(x, y)
        const tint = mix(colour, random.chance(0.5) ? light(colour, 0.4) : dark(colour, 0.4), random.between(0, 0.55))
        // The bend turns only the tip, not the midpoint, so the hair curves instead of just
        // changing direction.
        const bend = random.between(-0.25, 0.25)
        stroke(
          pen,
          [
            [x, y],
            [x + Math.cos(angle) * long * 0.5, y + Math.sin(angle) * long * 0.5],
            [x + Math.cos(angle + bend) * long, y + Math.sin(angle + bend) * long],
          ],
          (look.width ?? 8) * random.between(0.6, 1.2),
          tint,
          0.5,
        )
      }
    },
    { shadeWidth: 26, rimWidth: 4, ...(look.halo && { halo: look.halo, haloWidth: 22 }) },
  )
}

/**
 * Draws one eye from the outside in: glow, dark rim, iris, pupil, highlight. The side is -1 or 1
 * and mirrors both position and slant, so callers pass the measurements of the right eye for both.
 */
function eye(
  sheet: Sheet,
  side: number,
  x: number,
  y: number,
  wide: number,
  tall: number,
  slant: number,
  colour: string,
  slit: boolean,
): void {
  sheet.at(side * x, y, 1, side * slant, () => {
    sheet.glow(0, 0, wide * 2.6, colour, 0.55)
    sheet.solid(
      (pen) => {
        pen.beginPath()
        trace(
          pen,
          [
            [-wide * 1.16, 0],
            [0, -tall * 1.22],
            [wide * 1.16, 0],
            [0, tall * 1.16],
          ],
          true,
          0.9,
        )
        // The rim reaches 1.16 times the width while the iris painted over it stops at 0.94, which
        // leaves a dark outline without a separate stroke.
        pen.fillStyle = '#120a16'
        pen.fill()
        const wash = pen.createRadialGradient(0, tall * 0.3, 0, 0, 0, wide)
        wash.addColorStop(0, light(colour, 0.65))
        wash.addColorStop(0.6, colour)
        wash.addColorStop(1, dark(colour, 0.55))
        pen.beginPath()
        trace(
          pen,
          [
            [-wide * 0.94, 0],
            [0, -tall],
            [wide * 0.94, 0],
            [0, tall],
          ],
          true,
          0.9,
        )
        pen.fillStyle = wash
        pen.fill()
        pen.beginPath()
        // The sweep from 0 to 7 exceeds a full turn of about 6.283, which canvas draws as a
        // complete ellipse; the same shorthand is used for circles elsewhere. With a width of 22 a
        // slit pupil has a half-width of about 3.5 and a round one about 9.2.
        pen.ellipse(0, 0, slit ? wide * 0.16 : wide * 0.42, tall * 0.82, 0, 0, 7)
        pen.fillStyle = '#0c0610'
        pen.fill()
        pen.beginPath()
        // The two side factors cancel, since each is -1 or 1, so the highlight sits left of the
        // pupil in both eyes, as if lit from one direction.
        pen.ellipse(-side * wide * 0.3 * side, -tall * 0.36, wide * 0.17, tall * 0.22, 0, 0, 7)
        pen.fillStyle = '#ffffff'
        pen.fill()
      },
      { shadeWidth: 0, rimWidth: 0 },
    )
  })
}

/**
 * Layers run tails, chest, mane, ears, head, stripes, face, brow sign, collar. Each furry part
 * adds its own suffix to the seed, so changing the hair count of one leaves the hairs of the
 * others as they were.
 */
function beast(sheet: Sheet, who: Creature, seed: string): void {
  const { coat, pale, stripes } = who
  const ears = who.ears ?? 'fox'
  const muzzle = mix(pale, '#ffffff', 0.3)
  const down = Math.PI / 2
  const tails = who.tails ?? 0
  for (let index = 0; index < tails; index++) {
    // Spreads the tails evenly around straight up, each in the middle of its share of a 2.9 radian
    // fan. One tail gets an offset of 0; three get about -0.97, 0 and 0.97.
    const angle = -Math.PI / 2 + ((index + 0.5) / tails - 0.5) * 2.9
    // The tail outline already points up, so the quarter turn added here cancels the one in the
    // angle and leaves just the fan offset. Tails come first so that the chest covers their shared
    // root at (0, 330).
    sheet.at(0, 330, 1, angle + Math.PI / 2, () =>
      fur(
        sheet,
        `${seed}tail${index}`,
        [
          [-12, 0],
          [-60, -170],
          [-72, -330],
          [-30, -450],
          [8, -520],
          [44, -440],
          [66, -320],
          [46, -160],
          [12, 0],
        ],
        520,
        46,
        (_, y) => (y < -390 ? muzzle : mix(coat, dark(coat, 0.5), Math.max(0, y + 200) / 260)),
        (x) => -Math.PI / 2 + x * 0.006,
        { width: 13 },
      ),
    )
  }
  // chest
  fur(
    sheet,
    `${seed}chest`,
    mirrored('0 60, 96 84, 172 190, 220 330, 270 640, 290 900'),
    1500,
    48,
    (x, y) => (Math.abs(x) < 84 - (y - 300) * 0.06 && !stripes ? muzzle : mix(coat, dark(coat, 0.5), Math.max(0, (y - 200) / 700))),
    (x) => down - x * 0.0035,
    { width: 13 },
  )
  // Painted between chest and head so that it frames the face. The hairs radiate from (0, 20). The
  // fallback to the coat inside the callback is needed because type narrowing from this check does
  // not carry into a closure.
  if (who.mane)
    fur(
      sheet,
      `${seed}mane`,
      mirrored('0 -190, 120 -170, 196 -60, 206 90, 150 250, 0 330'),
      1500,
      60,
      () => who.mane ?? coat,
      (x, y) => Math.atan2(y - 20, x),
      { width: 15 },
    )
  // Outlines of the right ear, from the inner base over the tip to the outer base. The bases
  // overlap the head, which is painted afterwards.
  const shapes = {
    fox: '34 -72, 58 -150, 104 -226, 130 -140, 122 -40',
    wolf: '40 -76, 62 -140, 96 -190, 122 -120, 118 -40',
    cat: '30 -82, 62 -140, 106 -180, 124 -110, 116 -36',
    rabbit: '16 -70, 22 -200, 62 -340, 96 -290, 92 -160, 74 -64',
    round: '56 -78, 74 -134, 118 -140, 136 -92, 110 -40',
  }
  for (const side of [-1, 1]) {
    const outer = points(shapes[ears]).map(([x, y]): Point => [x * side, y])
    fur(
      sheet,
      `${seed}ear${side}`,
      outer,
      260,
      24,
      (_, y) => (y < -170 && ears === 'fox' ? dark(coat, 0.75) : coat),
      (x) => -down + x * 0.003,
      { width: 8 },
    )
    // Averages the corner points to get a centre for shrinking the outline into the inner ear. For
    // the fox this is (89.6, -125.6), so the tip (104, -226) moves to about (97.5, -183.9),
    // including the 8 units of downward shift that leave more fur above.
    const [cx, cy] = outer.reduce(([sx, sy], [x, y]) => [sx + x / outer.length, sy + y / outer.length], [0, 0])
    sheet.soft(
      shape(
        outer.map(([x, y]): Point => [cx + (x - cx) * 0.55, cy + 8 + (y - cy) * 0.66]),
        mix('#e8a8a0', dark(coat, 0.3), 0.45),
        1,
      ),
      4,
      0.9,
    )
  }
  // Stretches only the head outline and the eye spacing. The nose, mouth, whiskers, ears and
  // stripes keep fixed positions, so a much larger or smaller value would pull them away from the
  // head.
  const wide = ears === 'rabbit' ? 0.86 : ears === 'round' ? 1.1 : 1
  fur(
    sheet,
    `${seed}head`,
    mirrored('0 -104, 54 -98, 98 -56, 118 4, 134 52, 84 84, 44 112, 0 124').map(([x, y]): Point => [x * wide, y]),
    1700,
    24,
    (x, y) => {
      // The pale cheeks start slightly higher further out: below y 20 at 60 units from the centre,
      // below 16 at 100.
      if (y > 26 + Math.abs(x) * -0.1 && Math.abs(x) > 16) return muzzle
      if (y > 58) return muzzle
      // Reached only above the muzzle, so the lighter blaze is a strip 28 units wide from y -60
      // down to 58.
      return Math.abs(x) < 14 && y > -60 ? light(coat, 0.18) : coat
    },
    (x, y) => Math.atan2(y + 24, x * 1.3),
    { width: 7, halo: clear('#05030f', 0.4) },
  )
  // Forehead, cheek and chest stripes share one layer, painted after the head fur because they
  // would otherwise be buried under it.
  if (stripes)
    sheet.solid(
      (pen) => {
        for (const side of [-1, 1]) {
          for (const [x, y, long] of [
            [10, -96, 40],
            [26, -90, 34],
            [44, -78, 26],
          ] as const)
            stroke(
              pen,
              [
                [side * x, y],
                [side * (x + 5), y + long * 0.5],
                [side * (x * 0.7), y + long],
              ],
              9,
              stripes,
              0.3,
            )
          // Cheek stripes run inwards from near the edge of the face. A length of 34 starts at 126
          // from the centre and ends at 88.
          for (const [y, long] of [
            [-34, 34],
            [-6, 40],
            [26, 44],
            [52, 34],
          ] as const)
            stroke(
              pen,
              [
                [side * 126, y - 4],
                [side * (126 - long * 0.5), y + 3],
                [side * (122 - long), y - 2],
              ],
              11,
              stripes,
              0.3,
            )
          // Eight stripes per side go down the chest about 52 units apart, each set a little
          // further out because the body widens.
          for (let index = 0; index < 8; index++)
            stroke(
              pen,
              [
                [side * (178 + index * 9), 190 + index * 52],
                [side * (120 + index * 5), 210 + index * 54],
                [side * (72 + index * 4), 196 + index * 52],
              ],
              20,
              clear(stripes, 0.9),
              0.3,
            )
        }
      },
      { shadeWidth: 0, rimWidth: 0, blur: 0.8 },
    )
  // Only fox and cat ears bring slit pupils. The spacing follows the head: 46 units from the
  // centre normally, about 39.6 for a rabbit and 50.6 for round ears.
  for (const side of [-1, 1]) eye(sheet, side, 46 * wide, 2, 22, 15, 0.28, who.eyes, ears === 'fox' || ears === 'cat')
  sheet.solid(
    (pen) => {
      // The function returned by shape is called at once with this layer's pen, so nose and mouth
      // form one solid and share its shading.
      shape(
        [
          [-17, 66],
          [0, 62],
          [17, 66],
          [9, 81],
          [0, 87],
          [-9, 81],
        ],
        '#1c1220',
        0.8,
      )(pen)
      stroke(
        pen,
        [
          [0, 86],
          [0, 94],
          [0, 101],
        ],
        3.4,
        '#2a1a28',
        0.8,
      )
      for (const side of [-1, 1])
        stroke(
          pen,
          [
            [0, 100],
            [side * 14, 106],
            [side * 30, 98],
          ],
          4,
          '#2a1a28',
          0.5,
        )
    },
    { shadeWidth: 3, rimWidth: 2 },
  )
  // The whiskers fan out because the rise counts 0.3 times at the root and twice at the tip: the
  // lowest starts at y 88.8 and ends at 116, the highest goes from 80.4 to 60. They go straight to
  // the sheet's pen, without the shading and rim options of a solid.
  for (const side of [-1, 1])
    for (const rise of [-12, 2, 16])
      stroke(
        sheet.pen,
        [
          [side * 34, 84 + rise * 0.3],
          [side * 100, 78 + rise],
          [side * 168, 84 + rise * 2],
        ],
        2.2,
        clear('#ffffff', 0.55),
        0.3,
      )
  if (who.mark) {
    // The glow goes down before the diamond so that it lights the fur around it without washing
    // over the sign itself.
    sheet.glow(0, -58, 60, who.mark, 0.9)
    sheet.solid(
      shape(
        [
          [0, -86],
          [10, -62],
          [0, -32],
          [-10, -62],
        ],
        light(who.mark, 0.5),
        0.5,
      ),
      { shadeWidth: 0, rimWidth: 0, halo: who.mark, haloWidth: 20 },
    )
    for (const side of [-1, 1])
      stroke(
        sheet.pen,
        [
          [side * 18, -62],
          [side * 32, -70],
          [side * 46, -62],
        ],
        6,
        light(who.mark, 0.4),
        0.3,
      )
  }
  if (who.collar) {
    sheet.solid(
      (pen) => {
        pen.beginPath()
        trace(
          pen,
          [
            [-104, 128],
            [-50, 172],
            [0, 186],
            [50, 172],
            [104, 128],
          ],
          false,
          1,
        )
        pen.lineWidth = 21
        pen.strokeStyle = who.collar ?? ''
        pen.stroke()
        pen.beginPath()
        // The disc's top at y 185 lies within the band, whose centre line passes through 186, so
        // it appears to hang from the collar.
        pen.arc(0, 204, 19, 0, 7)
        pen.fillStyle = '#e8c27a'
        pen.fill()
      },
      { shadeWidth: 8, rimWidth: 3, halo: clear('#05030f', 0.5), haloWidth: 10 },
    )
  }
}

/**
 * Body, wings and ear tufts go down before the head, then the face discs, eyes, beak and brows on
 * top. The body fur is speckled by a product of two sine waves: dark spots appear where it exceeds
 * 0.3, repeating about every 52 units across and 70 down.
 */
function owl(sheet: Sheet, who: Creature, seed: string): void {
  const { coat, pale } = who
  const down = Math.PI / 2
  fur(
    sheet,
    `${seed}body`,
    mirrored('0 20, 120 60, 190 200, 210 420, 200 900'),
    1100,
    46,
    (x, y) => (Math.abs(x) < 110 ? (Math.sin(x * 0.12) * Math.sin(y * 0.09) > 0.3 ? dark(coat, 0.3) : pale) : coat),
    () => down,
    { width: 24 },
  )
  // Bands 46 units high imitate rows of feathers by switching the dark share between 0.2 and 0.55.
  // At y 110 the row number is 2, giving 0.2; at y 150 it is 3, giving 0.55.
  for (const side of [-1, 1])
    fur(
      sheet,
      `${seed}wing${side}`,
      points('96 110, 190 150, 236 330, 240 560, 230 900, 130 900, 130 420').map(([x, y]): Point => [x * side, y]),
      420,
      74,
      (_, y) => mix(coat, dark(coat, 0.6), 0.2 + (Math.floor(y / 46) % 2) * 0.35),
      (x) => down + x * 0.001,
      { width: 28 },
    )
  for (const side of [-1, 1])
    fur(
      sheet,
      `${seed}tuft${side}`,
      points('30 -110, 86 -168, 150 -216, 134 -130, 104 -74').map(([x, y]): Point => [x * side, y]),
      200,
      40,
      () => dark(coat, 0.3),
      () => (side > 0 ? -0.8 : -Math.PI + 0.8),
      { width: 10 },
    )
  fur(
    sheet,
    `${seed}head`,
    mirrored('0 -136, 80 -126, 140 -60, 146 30, 96 104, 0 124'),
    1100,
    30,
    () => coat,
    (x, y) => Math.atan2(y, x),
    { width: 12, halo: clear('#05030f', 0.4) },
  )
  for (const side of [-1, 1]) {
    // Sixteen points around an ellipse form the face disc. The last index stops one step short of
    // a full turn, so the first point is not repeated.
    const disc = Array.from(
      { length: 16 },
      (_, index): Point => [side * 56 + Math.cos((index / 16) * 6.283) * 66, 2 + Math.sin((index / 16) * 6.283) * 72],
    )
    // The fourth power keeps the disc pale until close to its rim: halfway out, at 37 of 74 units,
    // only about 6% of the dark colour is mixed in. Hairs radiate from the disc's centre.
    fur(
      sheet,
      `${seed}disc${side}`,
      disc,
      700,
      26,
      (x, y) => mix(pale, dark(coat, 0.2), (Math.hypot(x - side * 56, y - 2) / 74) ** 4),
      (x, y) => Math.atan2(y - 2, x - side * 56),
      { width: 6 },
    )
    sheet.glow(side * 54, 0, 90, who.eyes, 0.5)
    sheet.solid(
      (pen) => {
        // Largest circle first, since each smaller one is painted over it. The const assertion
        // keeps radius and colour as separate types; without it both would be string or number and
        // neither call would accept them.
        for (const [r, colour] of [
          [34, '#120a16'],
          [29, who.eyes],
          [16, '#0c0610'],
        ] as const) {
          pen.beginPath()
          pen.arc(side * 54, 0, r, 0, 7)
          pen.fillStyle = colour
          pen.fill()
        }
        pen.beginPath()
        pen.arc(side * 54 - 9, -10, 6, 0, 7)
        pen.fillStyle = '#ffffff'
        pen.fill()
      },
      { shadeWidth: 8, rimWidth: 0 },
    )
  }
  // The beak follows both discs because they overlap by about 20 units in the middle, and it has
  // to lie over that seam.
  sheet.solid(
    shape(
      [
        [-13, 26],
        [0, 14],
        [13, 26],
        [7, 58],
        [0, 74],
        [-7, 58],
      ],
      '#d8a050',
      0.8,
    ),
    { shadeWidth: 8, rimWidth: 3, halo: clear('#05030f', 0.5), haloWidth: 8 },
  )
  for (const side of [-1, 1])
    stroke(
      sheet.pen,
      [
        [side * 8, 14],
        [side * 50, -54],
        [side * 130, -104],
      ],
      22,
      mix(pale, '#ffffff', 0.3),
      0.2,
    )
}

/**
 * Builds the body from hard plates, with the seed used only for surface scratches. The neck is
 * first, so the chest hides its lower end and the head its upper end; the side caps and antenna
 * also precede the head, which covers their inner ends.
 */
function robot(sheet: Sheet, who: Creature, seed: string): void {
  const { coat, pale } = who
  // Gives every plate the same shading and halo. The inside option is left out altogether when no
  // callback is passed, rather than being set to undefined.
  const plate = (outline: Point[], colour: string, inside?: Draw, tension = 0.35) =>
    sheet.solid(shape(outline, colour, tension), {
      shadeWidth: 26,
      rimWidth: 5,
      halo: clear('#05030f', 0.4),
      haloWidth: 14,
      ...(inside && { inside }),
    })
  const random = new Random(seed)
  // Used for both chest and head with one shared generator, so the two get different scratches,
  // and changing the count alters the pattern on both. The scratches spread over a fixed area much
  // larger than the head, so only some of them fall on it.
  const seams = (pen: Pen) => {
    for (let index = 0; index < 26; index++) {
      const x = random.between(-220, 220)
      const y = random.between(-130, 600)
      stroke(
        pen,
        [
          [x, y],
          [x + 12, y + 4],
          [x + random.between(20, 60), y + random.between(-4, 10)],
        ],
        2.4,
        clear('#ffffff', 0.22),
      )
    }
  }
  plate(
    [
      [-36, 90],
      [36, 90],
      [44, 230],
      [-44, 230],
    ],
    dark(coat, 0.6),
    (pen) => {
      // Eight ribs, from y 100 to 219, suggest a flexible neck.
      for (let y = 100; y < 230; y += 17)
        stroke(
          pen,
          [
            [-50, y],
            [0, y + 6],
            [50, y],
          ],
          7,
          clear(pale, 0.5),
          0.8,
        )
    },
  )
  plate(mirrored('0 196, 92 204, 186 238, 214 330, 200 900'), coat, (pen) => {
    seams(pen)
    pen.strokeStyle = clear(dark(coat, 0.8), 0.7)
    pen.lineWidth = 4
    pen.beginPath()
    trace(pen, mirrored('0 250, 96 268, 120 380, 70 500, 0 530'), true, 0.4)
    pen.stroke()
  })
  for (const side of [-1, 1])
    plate(
      points('150 214, 214 206, 262 262, 256 352, 196 366, 160 300').map(([x, y]): Point => [x * side, y]),
      pale,
      undefined,
      0.9,
    )
  // The glow lies under the core, whose rings are then painted from largest to smallest.
  sheet.glow(0, 372, 190, who.eyes, 0.9)
  sheet.solid(
    (pen) => {
      for (const [r, colour] of [
        [52, dark(coat, 0.7)],
        [40, who.eyes],
        [26, light(who.eyes, 0.7)],
      ] as const) {
        pen.beginPath()
        pen.arc(0, 372, r, 0, 7)
        pen.fillStyle = colour
        pen.fill()
      }
    },
    { shadeWidth: 6, rimWidth: 3 },
  )
  for (const side of [-1, 1])
    plate(
      points('98 -46, 132 -52, 142 0, 132 50, 98 44').map(([x, y]): Point => [x * side, y]),
      dark(coat, 0.3),
      undefined,
      0.9,
    )
  sheet.solid(
    (pen) => {
      stroke(
        pen,
        [
          [58, -140],
          [70, -190],
          [76, -244],
        ],
        7,
        dark(coat, 0.2),
        0.8,
      )
      pen.beginPath()
      pen.arc(76, -248, 11, 0, 7)
      pen.fillStyle = who.eyes
      pen.fill()
    },
    { shadeWidth: 3, rimWidth: 2 },
  )
  sheet.glow(76, -248, 56, who.eyes, 1)
  plate(
    mirrored('0 -158, 72 -150, 112 -92, 112 40, 82 116, 0 132'),
    pale,
    (pen) => {
      seams(pen)
      stroke(
        pen,
        [
          [0, -160],
          [0, -120],
          [0, -76],
        ],
        6,
        clear(dark(coat, 0.5), 0.7),
        0.8,
      )
    },
    0.8,
  )
  // The dark screen is the backdrop for the eyes and mouth, so it must come before them and after
  // the head plate.
  sheet.solid(shape(mirrored('0 -66, 70 -62, 96 -30, 92 34, 60 58, 0 62'), '#0c1020', 0.8), {
    shadeWidth: 10,
    rimWidth: 4,
    inside: (pen) => {
      smudge(pen, 6, (soft) =>
        stroke(
          soft,
          [
            [-86, 10],
            [-50, -46],
            [20, -60],
          ],
          26,
          clear('#9ac8ff', 0.28),
        ),
      )
    },
  })
  for (const side of [-1, 1]) {
    sheet.glow(side * 42, -2, 90, who.eyes, 1)
    sheet.solid(
      (pen) => {
        pen.beginPath()
        pen.ellipse(side * 42, -2, 16, 21, 0, 0, 7)
        pen.fillStyle = light(who.eyes, 0.55)
        pen.fill()
      },
      { shadeWidth: 0, rimWidth: 0 },
    )
  }
  stroke(
    sheet.pen,
    [
      [-20, 34],
      [0, 42],
      [20, 34],
    ],
    5,
    light(who.eyes, 0.4),
    0.4,
  )
}

/**
 * Every stone, streak and moss patch draws from one generator in painting order. Inserting a rock
 * or changing a loop count therefore reshapes all the stones and moss that follow, not just the
 * edited part.
 */
function golem(sheet: Sheet, who: Creature, seed: string): void {
  const { coat, pale } = who
  const random = new Random(seed)
  // Shifts each corner by up to 7 units on both axes, so mirrored outlines come out uneven. The
  // doubled point on the centre line is shifted twice independently and becomes a small chipped
  // edge.
  const rock = (outline: Point[], colour = coat) =>
    sheet.solid(
      shape(
        outline.map(([x, y]): Point => [x + random.between(-7, 7), y + random.between(-7, 7)]),
        colour,
        0.12,
      ),
      {
        shadeWidth: 34,
        rimWidth: 6,
        halo: clear('#05030f', 0.5),
        haloWidth: 16,
        // The streaks are scattered over a fixed area, not the outline's own bounds, so a small
        // stone shows fewer of them than the torso.
        inside: (pen) => {
          for (let index = 0; index < 60; index++) {
            const x = random.between(-300, 300)
            const y = random.between(-180, 640)
            stroke(
              pen,
              [
                [x, y],
                [x + random.between(-24, 24), y + 30],
                [x + random.between(-40, 40), y + 70],
              ],
              random.between(4, 22),
              clear(random.chance(0.5) ? light(colour, 0.3) : dark(colour, 0.5), 0.3),
            )
          }
        },
      },
    )
  rock(mirrored('0 130, 120 150, 190 230, 230 900'), dark(coat, 0.2))
  // Each shoulder is painted before its arm, so the arm overlaps it where they meet around y 340.
  for (const side of [-1, 1]) {
    rock(
      points('130 150, 214 120, 290 180, 306 300, 240 350, 160 290').map(([x, y]): Point => [x * side, y]),
      coat,
    )
    rock(
      points('210 340, 286 330, 310 470, 320 900, 220 900').map(([x, y]): Point => [x * side, y]),
      dark(coat, 0.15),
    )
  }
  rock(mirrored('0 -150, 66 -156, 118 -96, 124 10, 96 100, 40 146, 0 150'), light(coat, 0.08))
  rock(
    [
      [-128, -62],
      [-60, -84],
      [0, -64],
      [60, -84],
      [128, -62],
      [112, -26],
      [44, -28],
      [0, -12],
      [-44, -28],
      [-112, -26],
    ],
    light(coat, 0.16),
  )
  rock(
    [
      [-22, -14],
      [22, -14],
      [30, 54],
      [0, 70],
      [-30, 54],
    ],
    light(coat, 0.14),
  )
  // Eyes bypass the rock helper, so they stay exactly symmetrical despite the uneven head.
  for (const side of [-1, 1]) {
    sheet.glow(side * 58, 0, 110, who.eyes, 1)
    sheet.solid(
      shape(
        [
          [side * 34, -8],
          [side * 84, -20],
          [side * 80, 8],
          [side * 40, 14],
        ],
        light(who.eyes, 0.6),
        0.4,
      ),
      { shadeWidth: 0, rimWidth: 0 },
    )
  }
  // Draws a thin bright line with a halo in the eye colour, so the carvings seem lit by the same
  // source as the eyes.
  const rune = (line: Point[]) => {
    sheet.solid((pen) => stroke(pen, line, 9, light(who.eyes, 0.5), 0.6), { shadeWidth: 0, rimWidth: 0, halo: who.eyes, haloWidth: 26 })
  }
  rune([
    [0, -140],
    [-14, -112],
    [10, -92],
  ])
  rune([
    [-60, 260],
    [-20, 330],
    [-50, 420],
  ])
  rune([
    [50, 250],
    [80, 330],
    [30, 390],
  ])
  rune([
    [-24, 108],
    [0, 114],
    [24, 108],
  ])
  sheet.solid(
    (pen) => {
      for (let index = 0; index < 420; index++) {
        // Each entry holds a centre x, a centre y and a half-width, placed on top of the head and
        // on both shoulders. The four are picked equally often, so the narrow one of 30 comes out
        // densest.
        const spot = random.pick<[number, number, number]>([
          [0, -150, 74],
          [-200, 128, 70],
          [220, 134, 62],
          [70, -140, 30],
        ])
        const x = spot[0] + random.between(-1, 1) * spot[2]
        // Moss sags away from the centre of its patch: at the edge of the 74-unit patch it lies
        // about 22 units lower, following the rounded stone.
        const y = spot[1] + random.between(-8, 16) + Math.abs(x - spot[0]) * 0.3
        pen.beginPath()
        pen.ellipse(x, y, random.between(5, 12), random.between(4, 8), random.between(0, 3), 0, 7)
        pen.fillStyle = mix(pale, random.chance(0.5) ? '#ffffff' : '#0a2a1a', random.between(0, 0.45))
        pen.fill()
      }
    },
    { shadeWidth: 10, rimWidth: 2 },
  )
}

/**
 * The glow and tentacles come first, then a translucent bell through which the tentacle roots
 * remain visible, then the face. One generator feeds the tentacles and afterwards the specks in
 * the bell.
 */
function jelly(sheet: Sheet, who: Creature, seed: string): void {
  const { coat, pale } = who
  const random = new Random(seed)
  sheet.glow(0, -20, 420, coat, 0.8)
  sheet.solid(
    (pen) => {
      for (let index = 0; index < 46; index++) {
        const x = random.between(-130, 130)
        // Alternating the sign by index sends neighbouring tentacles opposite ways. The points
        // below use the sway as +0.5, -1 and +1.3, which bends each tentacle into a widening S.
        const sway = random.between(30, 80) * (index % 2 ? 1 : -1)
        const long = random.between(320, 640)
        stroke(
          pen,
          [
            [x, 60],
            [x * 1.2 + sway * 0.5, 60 + long * 0.35],
            [x * 1.1 - sway, 60 + long * 0.7],
            [x + sway * 1.3, 60 + long],
          ],
          random.between(4, 22),
          clear(mix(coat, pale, random.next()), random.between(0.3, 0.75)),
          0.3,
        )
      }
    },
    { shadeWidth: 0, rimWidth: 2, alpha: 0.9, halo: clear(coat, 0.6), haloWidth: 18 },
  )
  sheet.solid(
    (pen) => {
      // The inner circle is off-centre towards the upper left, so the bright spot lies there and
      // the colour fades to a thinner coat tone at the edge.
      const wash = pen.createRadialGradient(-40, -110, 10, 0, -30, 220)
      wash.addColorStop(0, clear('#ffffff', 0.95))
      wash.addColorStop(0.4, clear(pale, 0.8))
      wash.addColorStop(1, clear(coat, 0.72))
      pen.beginPath()
      trace(
        pen,
        [
          ...mirrored('0 -190, 110 -160, 176 -60, 186 40'),
          [-150, 84],
          [-112, 62],
          [-74, 92],
          [-38, 66],
          [0, 96],
          [38, 66],
          [74, 92],
          [112, 62],
          [150, 84],
        ].slice(0, 8) as Point[],
        true,
        1,
      )
      pen.fillStyle = wash
      pen.fill()
      // Nine ellipses 41 units apart form the scalloped hem. With a half-width of 25 neighbours
      // overlap by 9 units, and the outermost reach 189, just past the dome's 186.
      for (let index = -4; index <= 4; index++) {
        pen.beginPath()
        pen.ellipse(index * 41, 58, 25, 30, 0, 0, 7)
        pen.fill()
      }
    },
    {
      shadeWidth: 30,
      shade: clear(dark(coat, 0.3), 0.5),
      rimWidth: 7,
      inside: (pen) => {
        // The ribs start 8 units apart at the crown and spread to 42 at the hem, so each ends
        // close to the middle of one scallop.
        for (let index = -4; index <= 4; index++)
          stroke(
            pen,
            [
              [index * 8, -186],
              [index * 34, -80],
              [index * 42, 70],
            ],
            7,
            clear('#ffffff', 0.4),
          )
        for (let index = 0; index < 40; index++) {
          pen.beginPath()
          pen.arc(random.between(-160, 160), random.between(-160, 40), random.between(1.5, 6), 0, 7)
          pen.fillStyle = clear('#ffffff', 0.6)
          pen.fill()
        }
      },
    },
  )
  for (const side of [-1, 1]) {
    sheet.glow(side * 54, -12, 60, who.eyes, 0.9)
    sheet.solid(
      (pen) => {
        pen.beginPath()
        pen.ellipse(side * 54, -12, 15, 21, 0, 0, 7)
        pen.fillStyle = '#140c2c'
        pen.fill()
        pen.beginPath()
        pen.ellipse(side * 54 - 5, -20, 5, 7, 0, 0, 7)
        pen.fillStyle = '#ffffff'
        pen.fill()
      },
      { shadeWidth: 0, rimWidth: 0 },
    )
  }
  stroke(
    sheet.pen,
    [
      [-14, 18],
      [0, 25],
      [14, 18],
    ],
    5,
    '#2a1c4a',
    0.4,
  )
}

/**
 * Wings go behind the body, belly plates in front of it, and horns and cheek fins before the head
 * so that it covers their roots. The seed affects only the tint of the scales.
 */
function dragon(sheet: Sheet, who: Creature, seed: string): void {
  const { coat, pale } = who
  const random = new Random(seed)
  // Lays a fixed grid of 46 rows by 23 columns, independent of the outline, with one random draw
  // per scale. Odd rows shift by half a column, 12 units, and rows are 17 apart while the arcs
  // have radius 13, so they interlock. The last row is at y 585.
  const scales = (pen: Pen, colour: string) => {
    for (let row = 0; row < 46; row++)
      for (let column = -11; column <= 11; column++) {
        const x = (column + (row % 2) / 2) * 24
        const y = -180 + row * 17
        pen.beginPath()
        // With y pointing down, angles between 0 and pi trace the lower half of a circle, which
        // gives the rounded bottom edge of a scale.
        pen.arc(x, y, 13, 0.2, Math.PI - 0.2)
        pen.lineWidth = 3
        pen.strokeStyle = clear(random.chance(0.3) ? light(colour, 0.5) : dark(colour, 0.6), 0.5)
        pen.stroke()
      }
  }
  // A plain skin skips the scale grid and takes no random numbers, so adding one leaves existing
  // scales unchanged. Only the body, head and snout are scaled.
  const skin = (outline: Point[], colour: string, tension = 0.8, plain = false) =>
    sheet.solid(shape(outline, colour, tension), {
      shadeWidth: 30,
      rimWidth: 5,
      halo: clear('#05030f', 0.4),
      haloWidth: 16,
      inside: (pen) => (plain ? undefined : scales(pen, colour)),
    })
  for (const side of [-1, 1]) {
    skin(
      points('60 260, 190 60, 330 -60, 420 -90, 380 60, 400 190, 320 200, 300 330, 210 330').map(([x, y]): Point => [x * side, y]),
      dark(coat, 0.35),
      0.3,
      true,
    )
    // Wing bones run from one shoulder point to the three outer corners. The midpoint is lifted 30
    // units to arch them: for the tip (410, -80) it is (250, 55). The body painted next hides
    // where they join.
    for (const tip of points('410 -80, 392 180, 300 320'))
      stroke(
        sheet.pen,
        [
          [side * 90, 250],
          [(side * (90 + tip[0])) / 2, (250 + tip[1]) / 2 - 30],
          [side * tip[0], tip[1]],
        ],
        15,
        dark(coat, 0.1),
        0.4,
      )
  }
  skin(mirrored('0 40, 74 60, 104 200, 176 330, 230 640, 250 900'), coat)
  // Each belly plate starts 46 units below the last but is 62 tall, so it overlaps the one above
  // by 16. Widening by 5 units a side per step follows the body.
  for (let index = 0; index < 10; index++)
    skin(
      [
        [-46 - index * 5, 150 + index * 46],
        [0, 140 + index * 46],
        [46 + index * 5, 150 + index * 46],
        [40 + index * 5, 190 + index * 46],
        [0, 202 + index * 46],
        [-40 - index * 5, 190 + index * 46],
      ],
      pale,
      0.6,
      true,
    )
  for (const side of [-1, 1]) {
    skin(
      points('40 -96, 92 -150, 120 -230, 168 -290, 158 -190, 120 -110, 78 -70').map(([x, y]): Point => [x * side, y]),
      mix('#e8d8b0', coat, 0.15),
      0.8,
      true,
    )
    for (const [y, long] of [
      [-40, 92],
      [-4, 78],
      [30, 58],
    ] as const)
      skin(
        [
          [side * 86, y - 16],
          [side * (100 + long), y - 34],
          [side * 90, y + 20],
        ],
        mix(coat, pale, 0.35),
        0.3,
        true,
      )
  }
  // Scales on head and body share the same grid positions, but their tints differ because the
  // generator has moved on.
  skin(mirrored('0 -122, 52 -116, 98 -66, 104 -6, 76 36, 62 78, 44 118, 0 130'), light(coat, 0.08))
  skin(mirrored('0 -20, 22 -14, 34 40, 48 92, 32 116, 0 122'), light(coat, 0.2), 0.8)
  for (const side of [-1, 1]) {
    eye(sheet, side, 58, -18, 25, 17, 0.34, who.eyes, true)
    stroke(
      sheet.pen,
      [
        [side * 22, -22],
        [side * 60, -54],
        [side * 104, -56],
      ],
      17,
      dark(coat, 0.45),
      0.3,
    )
    stroke(
      sheet.pen,
      [
        [side * 12, 88],
        [side * 20, 80],
        [side * 27, 86],
      ],
      6,
      dark(coat, 0.8),
      0.5,
    )
    // Both halves of the mouth start at (0, 116), so they meet in one continuous line.
    stroke(
      sheet.pen,
      [
        [0, 116],
        [side * 30, 112],
        [side * 56, 82],
      ],
      5,
      dark(coat, 0.8),
      0.4,
    )
    sheet.soft(
      (pen) =>
        stroke(
          pen,
          [
            [side * 20, 80],
            [side * 54, 40],
            [side * 44, -20],
            [side * 90, -90],
          ],
          20,
          clear('#ffffff', 0.35),
        ),
      7,
    )
  }
  if (who.mark) {
    sheet.glow(0, -76, 70, who.mark, 0.9)
    sheet.solid(
      shape(
        [
          [0, -104],
          [13, -78],
          [0, -46],
          [-13, -78],
        ],
        light(who.mark, 0.4),
        0.3,
      ),
      { shadeWidth: 4, rimWidth: 2 },
    )
  }
}

/**
 * The keys must match the kinds in the Creature type, since the lookup below uses the kind
 * directly; under strict type checking a new kind without a painter here is an error.
 */
const kinds = { beast, owl, robot, golem, jelly, dragon }

/**
 * Defaults apply only to absent values, so an explicit 0 for position, scale or tilt is kept. Tilt
 * is in radians. With the defaults, a beast's right eye at local (46, 2) lands at (457.5, 432.5).
 */
export function creature(sheet: Sheet, who: Creature, seed: string): void {
  sheet.at(who.x ?? 400, who.y ?? 430, who.scale ?? 1.25, who.tilt ?? 0, () => kinds[who.kind](sheet, who, seed))
}
