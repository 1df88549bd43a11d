/*
 * Paints one figure onto a sheet from a plain description of looks, clothes and accessories. The
 * exported function places a Figure and calls its draw method, which works from back to front:
 * what lies behind the head, the body with its clothes, the face, the hair, then what is worn over
 * them. The steps pass nothing on but the paint itself, so the order of calls decides what covers
 * what. Measures are in the figure's own units, with the face about the origin and y growing
 * downwards. Random details are seeded from the figure's seed.
 */
import {
  blankPen,
  clear,
  type Draw,
  dark,
  light,
  mix,
  type Pen,
  type Point,
  Random,
  type Sheet,
  shape,
  smudge,
  stroke,
  trace,
} from './brush.ts'

/**
 * Skin, hair, hairStyle, outfit, cloth and cloth2 are enough to draw someone. The optional fields
 * get their defaults at the place of use, or leave a detail out, as a missing beard does.
 */
export interface Person {
  /**
   * Besides the build, this changes brows, lashes, eye size, lip strength, the bun and the curls,
   * and gives a blazer a bow in place of a tie. For shoulders and chin an age of 0 is looked at
   * first, so a girl of that age has shoulders of 146, not 170.
   */
  woman?: boolean
  /** 0 child, 1 young, 2 grown, 3 old */
  age?: number
  /**
   * The face shadow, the blush and, when lips is left out, the mouth are mixed from this colour,
   * so a change here carries through the whole face.
   */
  skin: string
  /**
   * Brows, lash lines, beard and cat or fox ears are derived from this colour as well.
   */
  hair: string
  /**
   * Selects the hair behind the head, the front locks ('long', 'straight', 'wavy') and the plait
   * ('braid'). 'bald' ends hair before it paints, and 'curly' puts curls where the fringe would
   * go, whatever fringe says.
   */
  hairStyle:
    | 'long'
    | 'straight'
    | 'wavy'
    | 'bob'
    | 'short'
    | 'messy'
    | 'slick'
    | 'bun'
    | 'tail'
    | 'twin'
    | 'braid'
    | 'curly'
    | 'bald'
    | 'topknot'
  fringe?: 'full' | 'side' | 'middle' | 'none' | 'spiky'
  /** -1 looks left, 1 looks right */
  turn?: number
  /**
   * Angle of the head. Left out, it follows the turn as turn * 0.08, so the default turn of 0.4
   * gives 0.032.
   */
  tilt?: number
  eyes?: 'open' | 'half' | 'closed' | 'glow'
  /**
   * Also colours pendants, earring drops, crown and circlet jewels, orbs and the eyes behind a
   * helmet, so that they match the eyes. The fallback differs from use to use, so leaving it out
   * does not give one shared colour.
   */
  iris?: string
  mouth?: 'calm' | 'smile' | 'grin' | 'sad'
  lips?: string
  beard?: 'short' | 'full' | 'stubble' | 'moustache'
  outfit: 'robe' | 'coat' | 'cloak' | 'armour' | 'sailor' | 'sweater' | 'gown' | 'space' | 'hoodie' | 'uniform' | 'blazer' | 'apron'
  /**
   * The outer layer where an outfit has two, as in coat, cloak, armour and apron, with cloth2
   * showing beneath it. The hood, the hats with a brim and the helm take this colour too.
   */
  cloth: string
  cloth2: string
  /**
   * Falls back to gold, except that a tattoo and a circuit have default colours of their own.
   */
  trim?: string
  extras?: Extra[]
  /**
   * Scale and position of the figure's origin, which lies near the middle of the face; person
   * fills in 1.3 and the point 400, 430.
   */
  scale?: number
  x?: number
  y?: number
}

/**
 * Flags that has looks up, so their order in the list and any repeats change nothing: the methods
 * fix the painting order. Some share a branch and one wins when both are given: roundGlasses over
 * glasses, foxEars over catEars, crown over circlet, and witchHat over hat over fedora.
 */
export type Extra =
  | 'glasses'
  | 'roundGlasses'
  | 'monocle'
  | 'eyepatch'
  | 'scar'
  | 'freckles'
  | 'earrings'
  | 'flower'
  | 'crown'
  | 'circlet'
  | 'hood'
  | 'hat'
  | 'witchHat'
  | 'fedora'
  | 'beret'
  | 'cap'
  | 'horns'
  | 'antlers'
  | 'foxEars'
  | 'catEars'
  | 'elfEars'
  | 'halo'
  | 'headphones'
  | 'goggles'
  | 'scarf'
  | 'mask'
  | 'foxMask'
  | 'veil'
  | 'necklace'
  | 'pins'
  | 'tattoo'
  | 'circuit'
  | 'ribbon'
  | 'choker'
  | 'fur'
  | 'sword'
  | 'bow'
  | 'wings'
  | 'raven'
  | 'cat'
  | 'orbs'
  | 'butterflies'
  | 'helm'
  | 'beak'
  | 'glass'
  | 'visor'

/**
 * Used where a person has no trim. The hearts of the hair flowers and the shaft of the pins take
 * it whatever the trim is.
 */
const gold = '#e8c27a'

/** The depth of a fold: cool rather than grey, so that light cloth stays clean. */
const fold = (colour: string) => dark(mix(colour, '#4a4a94', 0.3), 0.18)

/**
 * Holds the sheet and the fixed proportions of one person. The methods read these fields and do
 * not change them; what they do depend on is the paint already on the sheet and the tilt that draw
 * has set, so they belong in the order in which draw calls them.
 */
class Figure {
  readonly sheet: Sheet
  readonly who: Person
  readonly turn: number
  readonly woman: boolean
  readonly age: number
  /**
   * Factor on the widths of the lower face in outline; 0.86 brings in the jaw of women and
   * children, 1 leaves it broad.
   */
  readonly jaw: number
  /**
   * Half-width from which torso, the folds and many garment points are scaled. The necklines
   * handed to torso are fixed numbers, so a broader figure gets wider shoulders but the same neck
   * opening.
   */
  readonly shoulder: number
  /**
   * Each part adds its own word to this, such as folds or cap, so that extra random draws in one
   * part do not shift the details of another.
   */
  readonly seed: string

  constructor(sheet: Sheet, who: Person, seed: string) {
    this.sheet = sheet
    this.who = who
    this.seed = seed
    // With ?? a turn of 0 stays 0, which is a face seen straight on; a missing one becomes 0.4, a
    // slight turn to the right.
    this.turn = who.turn ?? 0.4
    this.woman = who.woman ?? false
    this.age = who.age ?? 1
    this.jaw = this.woman ? 0.86 : this.age === 0 ? 0.86 : 1
    this.shoulder = this.age === 0 ? 146 : this.woman ? 170 : 218
  }

  /**
   * A person without an extras list has none of them, so the callers need no check of their own.
   */
  has(extra: Extra): boolean {
    return this.who.extras?.includes(extra) ?? false
  }

  /** Where a point of the face lies once the head is turned. */
  across(x: number): number {
    // Treats x as a place on a ball of radius 104, finds its angle and adds the turn. The clamp
    // keeps asin within its domain, since a ratio beyond 1 would give NaN and spoil each point
    // derived from it.
    const angle = Math.asin(Math.max(-0.98, Math.min(0.98, x / 104))) + this.turn * 0.3
    // With a turn of 0.4, 0 lands near 12, 43 near 52 and -43 near -30. Features placed through
    // here therefore bunch up towards the far edge, which a plain shift would not do.
    return 101 * Math.sin(angle)
  }

  /**
   * Runs from the top of the skull down the right side, round the chin and up the left. The share
   * of c grows on the way down, from none at the skull to 0.1, 0.45, 0.8 and all of it at the
   * chin, so a turn swings the jaw while the skull stays put.
   */
  outline(): Point[] {
    const c = this.turn * 20
    const j = this.jaw
    const chin = this.age === 0 ? 134 : this.woman ? 146 : 154
    // The side that faces the viewer is the one opposite the turn, and its cheek is 2 units
    // fuller. With a turn of 0 the right side counts as near.
    const near = this.turn > 0 ? -1 : 1
    const cheek = (side: number) => (side === near ? 95 : 93)
    return [
      [0, -160],
      [70, -140],
      [97, -70],
      [cheek(1), 0],
      [cheek(1) - 7 + c * 0.1, 48],
      [72 * j + c * 0.45, 92],
      [46 * j + c * 0.8, chin - 23],
      [17 * j + c, chin - 2],
      [-17 * j + c, chin - 2],
      [-46 * j + c * 0.8, chin - 23],
      [-72 * j + c * 0.45, 92],
      [-cheek(-1) + 7 + c * 0.1, 48],
      [-cheek(-1), 0],
      [-97, -70],
      [-70, -140],
    ]
  }

  /**
   * One strand of hair: a broad stroke, then a light streak and a dark one beside it, which give
   * it roundness. The caller's random is shared, so the number of locks drawn before this one
   * affects its tone.
   */
  lock(pen: Pen, random: Random, points: Point[], width: number, colour?: string): void {
    // A given colour skips the random tone and takes nothing from random, because ?? does not
    // evaluate its right side then.
    const base =
      colour ?? mix(this.who.hair, random.chance(0.5) ? light(this.who.hair, 0.3) : dark(this.who.hair, 0.5), random.between(0, 0.34))
    stroke(pen, points, width, base, 0.35)
    if (colour) return
    // The streaks are moved sideways only. For a width of 40 the light one lies 6.4 to the right
    // and the dark one 8 to the left, which sets them apart on hanging hair but hardly at all
    // where a strand runs level.
    const shift = (d: number) => points.map(([x, y]): Point => [x + d, y])
    stroke(pen, shift(width * 0.16), width * 0.1, clear(light(this.who.hair, 0.45), 0.35), 0.1)
    stroke(pen, shift(-width * 0.2), width * 0.12, clear(dark(this.who.hair, 0.7), 0.4), 0.1)
  }

  /**
   * Paints neck and upper chest as bare skin and then dresses them, so skin shows wherever a
   * garment leaves an opening. The neck starts at y 70, above the chin, and its top is hidden when
   * the face is painted later.
   */
  body(): void {
    const { sheet, who } = this
    const w = this.shoulder
    // A woman's neck is looked up before a child's, so a girl gets 34 and a boy 32, while both
    // have a child's shoulders.
    const neck = this.woman ? 34 : this.age === 0 ? 32 : 47
    const skinShade = mix(who.skin, '#7a2a4a', 0.35)
    sheet.solid(
      shape(
        [
          [-neck - 4, 70],
          [-neck, 160],
          [-neck - 22, 214],
          [-w * 0.75, 250],
          [-w * 0.8, 420],
          [w * 0.8, 420],
          [w * 0.75, 250],
          [neck + 22, 214],
          [neck, 160],
          [neck + 4, 70],
        ],
        who.skin,
        0.8,
      ),
      {
        shadeWidth: 18,
        rimWidth: 4,
        // The blur set on the pen stays on until it is changed: 9 pixels for the broad shadow
        // under the chin, then 3 for the collarbones and the cords of the neck.
        inside: (pen) => {
          pen.filter = 'blur(9px)'
          pen.fillStyle = clear(skinShade, 0.85)
          pen.beginPath()
          // The shadow of the chin moves with the turn, as the jaw does: at 0.4 its centre lies at
          // 12.4.
          pen.ellipse(this.turn * 16 + 6, 128, 92, 66, 0, 0, Math.PI * 2)
          pen.fill()
          pen.filter = 'blur(3px)'
          stroke(
            pen,
            [
              [-16, 226],
              [-70, 236],
              [-150, 226],
            ],
            6,
            clear(skinShade, 0.6),
          )
          stroke(
            pen,
            [
              [16, 226],
              [70, 236],
              [150, 226],
            ],
            6,
            clear(skinShade, 0.6),
          )
          stroke(
            pen,
            [
              [neck * 0.7, 130],
              [neck * 0.35, 190],
              [10, 226],
            ],
            5,
            clear(skinShade, 0.5),
          )
          stroke(
            pen,
            [
              [-neck * 0.7, 130],
              [-neck * 0.35, 190],
              [-10, 226],
            ],
            5,
            clear(skinShade, 0.4),
          )
        },
      },
    )
    this.clothes()
  }

  /** Shoulders, arms and chest below a neckline. */
  torso(neckline: Point[], grow = 0): Point[] {
    // A larger grow widens the shoulders and lifts them a little, for thick cloth or for a layer
    // over another. With a shoulder of 170 and a grow of 10 the first point is 93.6, 218 rather
    // than 88.4, 222.
    const w = this.shoulder + grow
    const side: Point[] = [
      [w * 0.52, 222 - grow * 0.4],
      [w * 0.86, 246 - grow * 0.3],
      [w * 1.04, 306],
      [w * 1.1, 470],
      [w * 1.22, 640],
      [w * 1.2, 900],
    ]
    // The neckline must run from right to left: the left side then follows downwards and the right
    // side upwards, which closes the outline without crossing. The mirrored copy has to be made
    // before reverse, because reverse turns the array round in place.
    return [...neckline, ...side.map(([x, y]): Point => [-x, y]), ...side.reverse()]
  }

  /**
   * Two broad shadows mark where the arms meet the chest, one to a side, and amount thin strokes
   * follow on each side. Their places depend on the shoulder width and the seed, not on the colour
   * or the garment.
   */
  folds(pen: Pen, colour: string, amount = 14): void {
    // A new generator for each call gives two garments on one figure the same fold positions, so
    // that the folds run on from one layer to the next.
    const random = new Random(`${this.seed}folds`)
    const w = this.shoulder
    smudge(pen, 3, (pen) => {
      for (const side of [-1, 1]) {
        stroke(
          pen,
          [
            [side * w * 0.74, 330],
            [side * w * 0.7, 470],
            [side * w * 0.78, 700],
          ],
          22,
          clear(fold(colour), 0.5),
        )
        for (let index = 0; index < amount; index++) {
          // Multiplying by side mirrors the range, not the folds: both sides keep drawing from the
          // same sequence, so left and right differ.
          const x = side * random.between(w * 0.08, w * 1.05)
          const y = random.between(290, 560)
          const fall = random.between(90, 260)
          // Slightly more than half the strokes are dark and the light ones are fainter, so the
          // cloth gets deeper on the whole.
          const tone = random.chance(0.55) ? clear(fold(colour), 0.45) : clear(light(colour, 0.35), 0.22)
          stroke(
            pen,
            [
              [x, y],
              [x + side * random.between(-14, 18), y + fall * 0.5],
              [x + side * random.between(-26, 30), y + fall],
            ],
            random.between(6, 17),
            tone,
          )
        }
      }
    })
  }

  /**
   * Defines a few painters, builds the outfit with them and then adds what is worn at the neck.
   * Within an outfit the inner layers come first, since later pieces are meant to cover their
   * edges.
   */
  clothes(): void {
    const { sheet, who } = this
    const { cloth, cloth2 } = who
    const trim = who.trim ?? gold
    const w = this.shoulder
    const wash = (pen: Pen, colour: string) => {
      // The gradient is fixed to the figure's height, 200 to 800, rather than to the garment, so
      // pieces of one colour agree in tone where they meet.
      const g = pen.createLinearGradient(0, 200, 0, 800)
      g.addColorStop(0, light(colour, 0.1))
      g.addColorStop(0.5, colour)
      g.addColorStop(1, dark(colour, 0.55))
      return g
    }
    // The fill is made inside the drawing function because a gradient has to be created by a pen.
    // The tension sets how the outline bends between its points; the shirts under coat and blazer
    // pass 0.3 instead of the usual 0.7.
    const garment = (points: Point[], colour: string, extra?: Draw, tension = 0.7) =>
      sheet.solid((pen) => shape(points, wash(pen, colour), tension)(pen), {
        shadeWidth: 34,
        rimWidth: 4,
        rim: clear(sheet.rim, 0.6),
        // Folds go on first and the pattern after them, so buttons, seams and prints are not
        // shaded over by the folds.
        inside: (pen) => {
          this.folds(pen, colour)
          extra?.(pen)
        },
      })
    // A line of even width with round ends, for seams, cords and stripes.
    const line = (pen: Pen, points: Point[], width: number, colour: string) => {
      pen.beginPath()
      trace(pen, points, false, 1)
      pen.lineWidth = width
      pen.strokeStyle = colour
      pen.lineCap = 'round'
      pen.stroke()
    }
    // For collars, belts, plates and ties: flat colour without folds, and a dark halo that sets
    // the piece off from the cloth below.
    const band = (points: Point[], colour: string, edge?: string) =>
      sheet.solid(shape(points, colour, 0.35), {
        shadeWidth: 12,
        rimWidth: 2.4,
        rim: clear(sheet.rim, 0.5),
        halo: clear('#05030f', 0.5),
        haloWidth: 12,
        inside: (pen) => {
          if (!edge) return
          pen.beginPath()
          // The edge is traced with the same tension of 0.35 as the fill; another value would let
          // the trim wander off the outline.
          trace(pen, points, true, 0.35)
          pen.lineWidth = 6
          pen.strokeStyle = edge
          pen.stroke()
        },
      })
    // Takes its colour from trim, so a button that should look different needs something painted
    // over it, as the space suit does with its lamps.
    const button = (x: number, y: number, r = 7) =>
      sheet.solid(
        (pen) => {
          pen.beginPath()
          // An end angle of 7 lies beyond a full turn of about 6.28, and canvas then draws the
          // whole circle. Many arcs and ellipses below rely on this.
          pen.arc(x, y, r, 0, 7)
          pen.fillStyle = trim
          pen.fill()
        },
        { shadeWidth: 4, rimWidth: 2, halo: clear('#05030f', 0.6), haloWidth: 5 },
      )

    switch (who.outfit) {
      case 'robe': {
        const random = new Random(`${this.seed}pattern`)
        const bloom = (pen: Pen, x: number, y: number, size: number, colour: string) => {
          for (let petal = 0; petal < 5; petal++) {
            const angle = (petal / 5) * Math.PI * 2
            pen.beginPath()
            pen.ellipse(x + Math.cos(angle) * size, y + Math.sin(angle) * size, size, size * 0.62, angle, 0, 7)
            pen.fillStyle = colour
            pen.fill()
          }
        }
        // Points below 420 are spread by 1.16 to widen the sleeves. The neckline ends at 350 and
        // the shoulders lie higher still, so they keep their place; with a shoulder of 170 the
        // point at 470 moves from 198 to about 230.
        const body = this.torso(
          [
            [64, 186],
            [36, 270],
            [0, 350],
            [-36, 270],
            [-64, 186],
          ],
          10,
        ).map(([x, y]): Point => [y > 420 ? x * 1.16 : x, y])
        garment(body, cloth, (pen) => {
          // The blossoms are kept at half a shoulder width or more from the middle, out on the
          // sleeves. Each third one, starting with the first, is in the trim colour: 12 of the 34.
          for (let index = 0; index < 34; index++) {
            const side = random.chance(0.5) ? 1 : -1
            bloom(
              pen,
              side * random.between(w * 0.5, w * 1.4),
              random.between(270, 850),
              random.between(5, 13),
              clear(index % 3 ? light(cloth2, 0.1) : trim, 0.5),
            )
          }
          // The sash is painted inside the garment after the blossoms, so it covers those that
          // reach into its width. Its top at 500 is where the collar bands, painted later, come to
          // an end.
          const sash = pen.createLinearGradient(0, 500, 0, 640)
          sash.addColorStop(0, light(cloth2, 0.15))
          sash.addColorStop(1, dark(cloth2, 0.35))
          pen.fillStyle = sash
          pen.fillRect(-w * 0.72, 500, w * 1.44, 140)
          pen.fillStyle = clear(dark(cloth, 0.7), 0.5)
          pen.fillRect(-w * 0.72, 496, w * 1.44, 7)
          pen.fillStyle = trim
          pen.fillRect(-w * 0.72, 562, w * 1.44, 9)
          for (let x = -w * 0.6; x < w * 0.7; x += 46) bloom(pen, x, 532, 7, clear(trim, 0.6))
          smudge(pen, 4, (pen) => {
            for (const side of [-1, 1])
              stroke(
                pen,
                [
                  [side * w * 0.7, 330],
                  [side * w * 0.74, 520],
                  [side * w * 0.7, 760],
                ],
                24,
                clear(fold(cloth), 0.4),
                0.5,
              )
          })
        })
        band(
          [
            [62, 172],
            [88, 196],
            [80, 276],
            [16, 404],
            [-14, 372],
            [34, 268],
            [46, 200],
          ],
          light(cloth2, 0.6),
        )
        // This collar half comes after the lighter one and crosses the middle, so it lies on top;
        // swapping the two would turn the overlap round.
        band(
          [
            [-62, 172],
            [-90, 196],
            [-84, 280],
            [26, 498],
            [80, 498],
            [-30, 262],
            [-46, 200],
          ],
          cloth2,
          clear(trim, 0.7),
        )
        break
      }
      case 'coat': {
        // The shirt is a plain column 140 wide. Its sides are hidden by the coat, which is painted
        // after the shirt, tie and collar.
        garment(
          [
            [54, 190],
            [70, 260],
            [70, 900],
            [-70, 900],
            [-70, 260],
            [-54, 190],
            [0, 250],
          ],
          light(cloth2, 0.55),
          undefined,
          0.3,
        )
        band(
          [
            [-16, 238],
            [16, 238],
            [12, 268],
            [28, 520],
            [0, 560],
            [-28, 520],
            [-12, 268],
          ],
          trim,
        )
        band(
          [
            [-58, 176],
            [-44, 168],
            [0, 240],
            [-30, 282],
            [-66, 214],
          ],
          light(cloth2, 0.75),
        )
        band(
          [
            [58, 176],
            [44, 168],
            [0, 240],
            [30, 282],
            [66, 214],
          ],
          light(cloth2, 0.75),
        )
        // The neckline runs down to the hem and back up again, which cuts the coat open in front.
        // The gap narrows from 172 at y 300 to 32 at y 580, so the tie shows above and the coat
        // looks closed below.
        garment(
          this.torso(
            [
              [60, 190],
              [86, 300],
              [16, 580],
              [20, 900],
              [-4, 900],
              [-16, 580],
              [-86, 300],
              [-60, 190],
            ],
            16,
          ),
          cloth,
        )
        // The lapels follow the edge of the opening and end at y 590, just below the point where
        // it narrows, so they hide the cut edge of the coat.
        for (const side of [-1, 1])
          band(
            [
              [side * 50, 176],
              [side * 96, 196],
              [side * 150, 318],
              [side * 112, 342],
              [side * 120, 372],
              [side * 12, 590],
              [side * 62, 300],
            ],
            mix(cloth, '#ffffff', 0.06),
          )
        for (const y of [640, 720]) for (const side of [-1, 1]) button(side * 54, y, 9)
        break
      }
      case 'cloak': {
        garment(
          this.torso([
            [60, 190],
            [50, 262],
            [0, 330],
            [-50, 262],
            [-60, 190],
          ]),
          cloth2,
          (pen) => {
            line(
              pen,
              [
                [0, 320],
                [0, 900],
              ],
              5,
              clear(trim, 0.6),
            )
            // Twelve slanting stitches, from 360 to 866, cross the seam drawn before them.
            for (let y = 360; y < 880; y += 46)
              line(
                pen,
                [
                  [-22, y],
                  [22, y + 20],
                ],
                3.5,
                clear(trim, 0.55),
              )
          },
        )
        // Two separate halves, one to a side, leave the tunic visible between them and spread to
        // 1.5 shoulder widths at the hem.
        for (const side of [-1, 1]) {
          const edge: Point[] = [
            [side * 46, 196],
            [side * w * 0.5, 214],
            [side * w * 1.02, 258],
            [side * w * 1.3, 420],
            [side * w * 1.5, 900],
            [side * w * 0.42, 900],
            [side * w * 0.4, 600],
            [side * 92, 330],
          ]
          // The trim retraces the inner edge from hem to neck: the last three points of edge and
          // then its first. Change them together, or the border leaves the cloth.
          garment(edge, cloth, (pen) =>
            line(
              pen,
              [
                [side * w * 0.42, 900],
                [side * w * 0.4, 600],
                [side * 92, 330],
                [side * 46, 196],
              ],
              13,
              clear(trim, 0.75),
            ),
          )
        }
        band(
          [
            [-64, 160],
            [-104, 210],
            [-60, 262],
            [0, 296],
            [60, 262],
            [104, 210],
            [64, 160],
            [40, 222],
            [0, 248],
            [-40, 222],
          ],
          mix(cloth, cloth2, 0.4),
          clear(trim, 0.8),
        )
        // The clasp goes on last and sits where the two ends of the collar band meet.
        button(0, 284, 15)
        break
      }
      case 'armour': {
        garment(
          this.torso([
            [56, 190],
            [44, 228],
            [-44, 228],
            [-56, 190],
          ]),
          cloth2,
        )
        // Both breastplate and shoulder plates scale with w, while the neck guard between them is
        // of fixed size.
        band(
          [
            [-w * 0.66, 262],
            [-60, 240],
            [0, 256],
            [60, 240],
            [w * 0.66, 262],
            [w * 0.62, 470],
            [w * 0.5, 600],
            [0, 650],
            [-w * 0.5, 600],
            [-w * 0.62, 470],
          ],
          cloth,
          clear(trim, 0.75),
        )
        sheet.solid(
          (pen) =>
            line(
              pen,
              [
                [0, 262],
                [0, 640],
              ],
              4,
              clear(light(cloth, 0.5), 0.8),
            ),
          { shadeWidth: 0, rimWidth: 0 },
        )
        band(
          [
            [-62, 172],
            [0, 206],
            [62, 172],
            [74, 214],
            [56, 262],
            [0, 286],
            [-56, 262],
            [-74, 214],
          ],
          light(cloth, 0.12),
          clear(trim, 0.9),
        )
        // The plates run from the lowest, step 2, to the highest, step 0, so that each one
        // overlaps the one below. They also grow lighter upwards: 0.04, 0.09 and 0.14.
        for (const side of [-1, 1])
          for (const step of [2, 1, 0])
            band(
              [
                [side * w * 0.56, 236 + step * 46],
                [side * w * 0.84, 216 + step * 50],
                [side * w * 1.14, 250 + step * 56],
                [side * w * 1.24, 330 + step * 56],
                [side * w * 0.98, 350 + step * 50],
                [side * w * 0.64, 318 + step * 44],
              ],
              light(cloth, 0.14 - step * 0.05),
              clear(trim, 0.7),
            )
        band(
          [
            [-30, 380],
            [0, 350],
            [30, 380],
            [22, 430],
            [0, 456],
            [-22, 430],
          ],
          trim,
        )
        break
      }
      case 'sailor': {
        garment(
          this.torso([
            [58, 190],
            [44, 262],
            [0, 360],
            [-44, 262],
            [-58, 190],
          ]),
          cloth,
        )
        // The two halves meet at 0, 404. The stripes are a fixed pale colour, so cloth2 has to be
        // darker for them to stand out.
        for (const side of [-1, 1]) {
          const collar: Point[] = [
            [side * 44, 178],
            [side * 100, 204],
            [side * w * 0.78, 262],
            [side * w * 0.66, 350],
            [side * 20, 420],
            [0, 404],
            [side * 40, 290],
          ]
          sheet.solid(shape(collar, cloth2, 0.3), {
            shadeWidth: 14,
            rimWidth: 3,
            halo: clear('#05030f', 0.5),
            haloWidth: 12,
            inside: (pen) => {
              line(
                pen,
                [
                  [side * w * 0.72, 250],
                  [side * w * 0.6, 336],
                  [side * 16, 402],
                ],
                5,
                '#f4efe6',
              )
              line(
                pen,
                [
                  [side * w * 0.66, 240],
                  [side * w * 0.54, 322],
                  [side * 24, 382],
                ],
                3,
                '#f4efe6',
              )
            },
          })
        }
        // Loops first, then the tails, then the knot, which covers the place where the other four
        // pieces come together.
        for (const side of [-1, 1])
          band(
            [
              [0, 404],
              [side * 60, 376],
              [side * 96, 420],
              [side * 70, 470],
              [side * 10, 424],
            ],
            trim,
          )
        for (const side of [-1, 1])
          band(
            [
              [side * 2, 420],
              [side * 26, 440],
              [side * 52, 580],
              [side * 22, 592],
            ],
            dark(trim, 0.15),
          )
        band(
          [
            [-16, 396],
            [16, 396],
            [18, 436],
            [-18, 436],
          ],
          light(trim, 0.1),
        )
        break
      }
      case 'sweater': {
        garment(
          this.torso(
            [
              [62, 196],
              [44, 236],
              [-44, 236],
              [-62, 196],
            ],
            10,
          ),
          cloth,
          (pen) => {
            // Stitches are small chevrons in columns 30 apart and rows 20 apart, beginning at the
            // left edge of the body.
            for (let x = -w * 1.1; x < w * 1.1; x += 30)
              for (let y = 300; y < 880; y += 20) {
                // Columns are light where the distance from the middle, taken modulo 90, is under
                // 30: about one in three. With a shoulder of 170 they stand at -187, -157, -127,
                // -97 and so on, and -187 and -97 are light, as both leave 7.
                line(
                  pen,
                  [
                    [x - 8, y],
                    [x, y + 10],
                    [x + 8, y],
                  ],
                  3.4,
                  clear(Math.abs(x) % 90 < 30 ? light(cloth, 0.45) : dark(cloth, 0.4), 0.35),
                )
              }
          },
        )
        // The roll collar is a piece of its own, painted over the sweater, so that its halo marks
        // it off from the same wool.
        sheet.solid(
          shape(
            [
              [-56, 140],
              [0, 164],
              [56, 140],
              [72, 196],
              [62, 246],
              [0, 266],
              [-62, 246],
              [-72, 196],
            ],
            light(cloth, 0.08),
            0.7,
          ),
          {
            shadeWidth: 16,
            rimWidth: 4,
            halo: clear('#05030f', 0.4),
            haloWidth: 10,
            inside: (pen) => {
              // The ribs bulge at mid-height, 1.06 times x against 0.96 below, which makes the
              // collar look round.
              for (let x = -70; x <= 70; x += 11)
                line(
                  pen,
                  [
                    [x, 130],
                    [x * 1.06, 200],
                    [x * 0.96, 270],
                  ],
                  3,
                  clear(dark(cloth, 0.5), 0.5),
                )
            },
          },
        )
        break
      }
      case 'gown': {
        // Uses its own outline rather than torso: it begins at y 330 and upwards leaves the skin
        // painted by body bare.
        garment(
          [
            [w * 0.98, 330],
            [w * 1.08, 372],
            [w * 1.04, 520],
            [w * 0.98, 620],
            [w * 1.3, 900],
            [-w * 1.3, 900],
            [-w * 0.98, 620],
            [-w * 1.04, 520],
            [-w * 1.08, 372],
            [-w * 0.98, 330],
            [-w * 0.6, 380],
            [-70, 366],
            [0, 402],
            [70, 366],
            [w * 0.6, 380],
          ],
          cloth,
          (pen) => {
            for (let x = -5; x <= 5; x++)
              line(
                pen,
                [
                  [x * 22, 410],
                  [x * 15, 600],
                  [x * 40, 900],
                ],
                2.5,
                clear(trim, 0.45),
              )
          },
        )
        sheet.solid(
          (pen) => {
            for (let index = -9; index <= 9; index++) {
              const x = (index / 9) * w * 1.04
              // The row of ruffles follows the neckline: the cosine dips it at the middle and at
              // both ends, and the last term lifts it outwards. The middle one lies at 390, the
              // fourth at about 341 and the last at about 359.
              const y = 372 + Math.cos((index / 9) * Math.PI * 2) * 18 - Math.abs(index) * 3.4
              pen.beginPath()
              pen.ellipse(x, y, 20, 26, index * 0.1, 0, 7)
              // A remainder of -1 for odd numbers below zero still counts as true, so the two
              // tones alternate alike on both sides.
              pen.fillStyle = index % 2 ? cloth2 : light(cloth2, 0.12)
              pen.fill()
            }
          },
          { shadeWidth: 10, rimWidth: 3, halo: clear('#05030f', 0.4), haloWidth: 12 },
        )
        break
      }
      case 'space': {
        // A grow of 26, the largest of the outfits here, gives the suit its bulk.
        garment(
          this.torso(
            [
              [70, 200],
              [60, 236],
              [-60, 236],
              [-70, 200],
            ],
            26,
          ),
          cloth,
          (pen) => {
            for (const side of [-1, 1]) {
              line(
                pen,
                [
                  [side * 110, 240],
                  [side * 130, 480],
                  [side * 120, 900],
                ],
                12,
                clear(cloth2, 0.9),
              )
              for (const y of [430, 456, 482])
                line(
                  pen,
                  [
                    [side * w * 0.9, y],
                    [side * w * 1.3, y - 12],
                  ],
                  7,
                  clear(dark(cloth, 0.6), 0.6),
                )
            }
          },
        )
        band(
          [
            [-80, 400],
            [80, 400],
            [88, 540],
            [-88, 540],
          ],
          dark(cloth, 0.35),
          clear(cloth2, 0.8),
        )
        for (const [x, colour] of [
          [-48, '#7ff0e0'],
          [0, trim],
          [48, '#ff8f7a'],
        ] as const) {
          // All three lamps are buttons in the trim colour; the glow put over each one gives it
          // its own tint, so it has to follow the button.
          button(x, 440, 9)
          sheet.glow(x, 440, 40, colour, 0.9)
        }
        band(
          [
            [-104, 176],
            [0, 224],
            [104, 176],
            [126, 220],
            [96, 268],
            [0, 300],
            [-96, 268],
            [-126, 220],
          ],
          light(cloth, 0.3),
          clear(cloth2, 0.9),
        )
        break
      }
      case 'hoodie': {
        garment(
          this.torso(
            [
              [62, 196],
              [46, 262],
              [0, 300],
              [-46, 262],
              [-62, 196],
            ],
            18,
          ),
          cloth,
          (pen) => {
            line(
              pen,
              [
                [0, 300],
                [0, 900],
              ],
              6,
              clear(dark(cloth, 0.7), 0.7),
            )
            // The bright line lies 4 to the right of the dark one and reads as the lit side of the
            // zip.
            line(
              pen,
              [
                [4, 300],
                [4, 900],
              ],
              2.5,
              clear(trim, 0.8),
            )
          },
        )
        // The folded-back hood and its cords go over the finished garment, one side after the
        // other.
        for (const side of [-1, 1]) {
          band(
            [
              [side * 40, 160],
              [side * 108, 178],
              [side * 146, 236],
              [side * 96, 300],
              [side * 6, 332],
              [side * 44, 262],
            ],
            light(cloth, 0.07),
          )
          sheet.solid(
            (pen) =>
              line(
                pen,
                [
                  [side * 40, 306],
                  [side * 46, 380],
                  [side * 42, 450],
                ],
                6,
                cloth2,
              ),
            { shadeWidth: 3, rimWidth: 1.5, halo: clear('#05030f', 0.5), haloWidth: 6 },
          )
        }
        break
      }
      case 'uniform': {
        garment(
          this.torso(
            [
              [60, 190],
              [48, 226],
              [-48, 226],
              [-60, 190],
            ],
            12,
          ),
          cloth,
          (pen) =>
            line(
              pen,
              [
                [0, 236],
                [0, 900],
              ],
              4,
              clear(dark(cloth, 0.7), 0.8),
            ),
        )
        band(
          [
            [-58, 154],
            [0, 182],
            [58, 154],
            [66, 216],
            [0, 250],
            [-66, 216],
          ],
          cloth2,
          clear(trim, 0.95),
        )
        for (const side of [-1, 1])
          band(
            [
              [side * w * 0.58, 224],
              [side * w * 0.98, 246],
              [side * w * 1.08, 286],
              [side * w * 0.62, 262],
            ],
            trim,
            clear(light(trim, 0.4), 0.9),
          )
        // Nine rows from 300 to 828, with a button on each side: eighteen in all.
        for (let y = 300; y < 860; y += 66) for (const side of [-1, 1]) button(side * 62, y, 9)
        sheet.solid(
          (pen) => {
            // Both cords run from the right shoulder to 66, 366, next to the second button of the
            // right row at 62, 366. Moving the rows means moving that end as well.
            line(
              pen,
              [
                [w * 0.9, 290],
                [w * 0.5, 400],
                [66, 366],
              ],
              7,
              trim,
            )
            line(
              pen,
              [
                [w * 0.9, 290],
                [w * 0.4, 450],
                [66, 366],
              ],
              6,
              light(trim, 0.2),
            )
          },
          { shadeWidth: 4, rimWidth: 2, halo: clear('#05030f', 0.5), haloWidth: 8 },
        )
        break
      }
      case 'blazer': {
        // The shirt has a fixed pale colour, since cloth goes to the jacket and cloth2 to its
        // edging and badge.
        garment(
          [
            [54, 190],
            [80, 260],
            [80, 900],
            [-80, 900],
            [-80, 260],
            [-54, 190],
            [0, 250],
          ],
          '#ece8f2',
          undefined,
          0.3,
        )
        for (const side of [-1, 1])
          band(
            [
              [side * 52, 172],
              [side * 40, 166],
              [0, 236],
              [side * 30, 286],
              [side * 70, 214],
            ],
            '#f7f4fb',
          )
        // Bow or tie is painted before the jacket, whose opening then trims the sides of the
        // longer tie.
        if (this.woman)
          for (const side of [-1, 1])
            band(
              [
                [0, 250],
                [side * 54, 230],
                [side * 62, 278],
                [0, 262],
              ],
              trim,
            )
        else
          band(
            [
              [-15, 240],
              [15, 240],
              [11, 268],
              [24, 500],
              [0, 530],
              [-24, 500],
              [-11, 268],
            ],
            trim,
          )
        // The opening follows the pattern of the coat's but closes higher, to 28 wide at y 520, so
        // that the button at 590 sits on closed cloth.
        garment(
          this.torso(
            [
              [62, 192],
              [88, 300],
              [14, 520],
              [10, 900],
              [-4, 900],
              [-14, 520],
              [-88, 300],
              [-62, 192],
            ],
            8,
          ),
          cloth,
        )
        for (const side of [-1, 1])
          band(
            [
              [side * 54, 180],
              [side * 92, 198],
              [side * 130, 326],
              [side * 96, 342],
              [side * 12, 530],
              [side * 64, 300],
            ],
            light(cloth, 0.07),
            clear(cloth2, 0.9),
          )
        band(
          [
            [96, 400],
            [146, 396],
            [144, 440],
            [121, 460],
            [98, 440],
          ],
          cloth2,
          clear(trim, 0.9),
        )
        button(0, 590, 9)
        break
      }
      case 'apron': {
        garment(
          this.torso(
            [
              [60, 192],
              [50, 240],
              [0, 296],
              [-50, 240],
              [-60, 192],
            ],
            6,
          ),
          cloth2,
        )
        for (const side of [-1, 1])
          band(
            [
              [side * 48, 176],
              [side * 78, 200],
              [side * 70, 272],
              [side * 6, 296],
              [side * 34, 236],
            ],
            light(cloth2, 0.3),
          )
        // Here cloth is the apron and cloth2 the shirt beneath. The bib begins at 390, and the
        // straps painted after it start at 394, so they overlap its upper edge.
        band(
          [
            [-104, 390],
            [104, 390],
            [130, 560],
            [170, 900],
            [-170, 900],
            [-130, 560],
          ],
          cloth,
          clear(trim, 0.5),
        )
        for (const side of [-1, 1])
          band(
            [
              [side * 78, 394],
              [side * 100, 394],
              [side * 118, 230],
              [side * 94, 222],
            ],
            cloth,
          )
        break
      }
    }
    // From here on the pieces go with whatever outfit was chosen, and they are painted over it.
    // The head follows later and covers what reaches up behind the chin.
    if (this.has('scarf')) {
      band(
        [
          [-80, 150],
          [0, 190],
          [80, 150],
          [112, 212],
          [70, 276],
          [0, 298],
          [-70, 276],
          [-112, 212],
        ],
        trim,
      )
      band(
        [
          [20, 270],
          [76, 258],
          [112, 540],
          [52, 560],
        ],
        dark(trim, 0.12),
      )
      sheet.solid(
        (pen) => {
          line(
            pen,
            [
              [-92, 196],
              [0, 236],
              [92, 196],
            ],
            5,
            dark(trim, 0.3),
          )
          line(
            pen,
            [
              [-84, 232],
              [0, 266],
              [84, 232],
            ],
            4,
            dark(trim, 0.3),
          )
        },
        { shadeWidth: 0, rimWidth: 0, alpha: 0.6 },
      )
    }
    // Fur is built from 420 short tufts without an outline of its own.
    if (this.has('fur'))
      sheet.solid(
        (pen) => {
          const random = new Random(`${this.seed}fur`)
          for (let index = 0; index < 420; index++) {
            const side = random.chance(0.5) ? 1 : -1
            // One share sets both coordinates, so the tufts follow the slope of the shoulder: 0
            // gives x 50 and a height near 190, and 1 on a shoulder of 218 gives x 257 and a
            // height near 282.
            const share = random.next()
            const x = side * (50 + share * w * 0.95)
            const y = 190 + share * 92 + random.between(-22, 46)
            stroke(
              pen,
              [
                [x, y],
                [x + side * 10, y + 20],
                [x + side * 14, y + random.between(30, 54)],
              ],
              random.between(8, 15),
              mix(trim, random.chance(0.4) ? '#ffffff' : '#3a2a44', random.between(0, 0.3)),
              0.3,
            )
          }
        },
        { shadeWidth: 26, rimWidth: 5, halo: clear('#05030f', 0.5), haloWidth: 16 },
      )
    if (this.has('necklace'))
      sheet.solid(
        (pen) => {
          line(
            pen,
            [
              [-58, 214],
              [-30, 282],
              [0, 306],
              [30, 282],
              [58, 214],
            ],
            3.4,
            trim,
          )
          pen.beginPath()
          trace(
            pen,
            [
              [0, 302],
              [11, 320],
              [0, 342],
              [-11, 320],
            ],
            true,
            0.3,
          )
          // The stone takes the colour of the eyes, and its halo repeats it.
          pen.fillStyle = who.iris ?? '#8fd8ff'
          pen.fill()
        },
        { shadeWidth: 2, rimWidth: 1.5, halo: clear(who.iris ?? '#8fd8ff', 0.8), haloWidth: 16 },
      )
    if (this.has('choker'))
      band(
        [
          [-38, 172],
          [0, 184],
          [38, 172],
          [38, 188],
          [0, 201],
          [-38, 188],
        ],
        '#1a1222',
        clear(trim, 0.7),
      )
  }

  /**
   * Paints the hair that hangs or stands behind the head. It runs before body, so shoulders and
   * clothes cover it; locks that should lie in front are added by frontLocks. A bald head matches
   * no case and gets nothing.
   */
  backHair(): void {
    const { who, sheet } = this
    const random = new Random(`${this.seed}back`)
    const draw = (make: (pen: Pen) => void, look = {}) => sheet.solid(make, { shadeWidth: 30, rimWidth: 5, ...look })
    // Loose hanging hair. The length is about where the strands end, spread widens them at the
    // bottom, wave is the sideways swing and count the number of locks.
    const curtain = (length: number, spread: number, wave: number, count = 34) =>
      draw((pen) => {
        // A dark, slightly shorter mass lies under the strands, so that gaps between them show
        // hair and not the background.
        shape(
          [
            [-104, -90],
            [0, -178],
            [104, -90],
            [112 + spread * 0.4, 120],
            [70 + spread * 0.4, length * 0.7],
            [-70 - spread * 0.4, length * 0.7],
            [-112 - spread * 0.4, 120],
          ],
          dark(who.hair, 0.35),
          0.9,
        )(pen)
        for (let index = 0; index < count; index++) {
          const side = index % 2 ? 1 : -1
          // Raising to 0.7 pushes the values up, 0.5 to about 0.62, so more strands hang towards
          // the outside, where they make the silhouette.
          const share = random.next() ** 0.7
          // For 'long', with a spread of 60, a share of 1 ends 156 from the middle, give or take
          // 8.
          const end = side * (share * (96 + spread) + random.between(-8, 8))
          // The swing changes sign between the third and fourth points of the lock, which bends it
          // into an S; its random sign keeps neighbours from waving in step.
          const sway = wave * random.between(0.6, 1.2) * (random.chance(0.5) ? 1 : -1)
          this.lock(
            pen,
            random,
            [
              [side * share * 60, -150],
              [side * (60 + share * 50), -40],
              [end * 1.02 + sway, length * 0.35],
              [end - sway, length * 0.68],
              [end * 1.04 + sway * 0.6, length * random.between(0.9, 1.06)],
            ],
            random.between(24, 46),
          )
        }
      })
    switch (who.hairStyle) {
      case 'long':
        curtain(640, 60, 8)
        break
      case 'straight':
        curtain(700, 20, 2, 40)
        break
      case 'wavy':
        curtain(520, 96, 26, 40)
        break
      case 'bob':
        curtain(176, 30, 4, 30)
        break
      case 'curly':
        draw((pen) => {
          pen.beginPath()
          pen.ellipse(0, this.woman ? -52 : -72, this.woman ? 146 : 116, this.woman ? 136 : 106, 0, 0, 7)
          pen.fillStyle = dark(who.hair, 0.3)
          pen.fill()
          for (let index = 0; index < 260; index++) {
            const low = this.woman ? 0.7 : 0.12
            // As y grows downwards, angles from -PI to 0 make the upper half. low extends the
            // curls below that on both sides: 0.7 gives a woman's curls a fall past the ears, 0.12
            // keeps the others high.
            const angle = random.between(-Math.PI - low, low)
            const far = random.between(70, this.woman ? 164 : 138)
            const x = Math.cos(angle) * far
            // Curls below the middle drop another 40, which lengthens the sides and leaves the
            // crown as it is.
            const y = -40 + Math.sin(angle) * far * 0.98 + (Math.sin(angle) > 0 ? 40 : 0)
            const r = random.between(17, 30)
            pen.beginPath()
            pen.arc(x, y, r, 0, 7)
            pen.fillStyle = mix(who.hair, random.chance(0.5) ? light(who.hair, 0.3) : dark(who.hair, 0.5), random.between(0, 0.4))
            pen.fill()
            pen.beginPath()
            // The arc from 3.4 to 5.4 lies along the top of the curl, a little to the left, as a
            // small gleam.
            pen.arc(x, y, r * 0.6, 3.4, 5.4)
            pen.lineWidth = 3
            pen.strokeStyle = clear(light(who.hair, 0.5), 0.3)
            pen.stroke()
          }
        })
        break
      case 'bun':
      case 'topknot': {
        const high = who.hairStyle === 'topknot' ? -226 : -206
        // A topknot stands in the middle, while a bun slips to the side opposite the turn, by 16
        // at a turn of 0.4, as something at the back of the head would.
        const x = who.hairStyle === 'topknot' ? 0 : -this.turn * 40
        draw((pen) => {
          const size = this.woman ? 62 : 38
          shape(
            [
              [x - size, high],
              [x, high - size * 0.86],
              [x + size, high],
              [x + size * 0.7, high + size * 0.8],
              [x - size * 0.7, high + size * 0.8],
            ],
            who.hair,
            1,
          )(pen)
          for (let index = 0; index < 12; index++) {
            // One bend shifts the three points of a strand together, so the strands wrap the knot
            // in parallel curves.
            const bend = random.between(-1, 1)
            this.lock(
              pen,
              random,
              [
                [x - size * 0.9, high + bend * size * 0.4],
                [x, high - size * 0.5 + bend * size * 0.6],
                [x + size * 0.9, high + bend * size * 0.4],
              ],
              size * 0.3,
            )
          }
        })
        break
      }
      case 'tail':
        draw((pen) => {
          // The tail hangs on the side opposite the turn, where the back of the head comes into
          // view.
          const side = this.turn > 0 ? -1 : 1
          for (let index = 0; index < 26; index++) {
            // The same s is used all along a strand, with a growing factor. The strands start at
            // one point and fan out towards the tip instead of tangling.
            const s = random.between(-1, 1)
            this.lock(
              pen,
              random,
              [
                [side * 30, -150],
                [side * (110 + s * 22), -170 + s * 16],
                [side * (176 + s * 30), -40],
                [side * (180 + s * 52), 170],
                [side * (130 + s * 60), random.between(330, 430)],
              ],
              random.between(22, 40),
            )
          }
        })
        break
      case 'twin':
        draw((pen) => {
          for (const side of [-1, 1])
            for (let index = 0; index < 22; index++) {
              const s = random.between(-1, 1)
              this.lock(
                pen,
                random,
                [
                  [side * 70, -130],
                  [side * (132 + s * 18), -120 + s * 12],
                  [side * (186 + s * 26), 30],
                  [side * (196 + s * 42), 220],
                  [side * (170 + s * 56), random.between(400, 520)],
                ],
                random.between(20, 36),
              )
            }
        })
        break
      case 'short':
      case 'messy':
      case 'slick':
      case 'braid':
        // For these styles hair shows behind the neck on a woman, or with a braid on anyone;
        // otherwise the cap alone makes the hair.
        if (this.woman || who.hairStyle === 'braid') curtain(120, 6, 3, 18)
        break
    }
  }

  /** Strands that fall in front of the shoulders. */
  frontLocks(): void {
    // These go on after the face and the clothes but before hair, whose cap then hides their roots
    // beside the forehead.
    const { who, sheet } = this
    const random = new Random(`${this.seed}front`)
    if (['long', 'straight', 'wavy'].includes(who.hairStyle))
      sheet.solid(
        (pen) => {
          for (const side of [-1, 1])
            for (let index = 0; index < 7; index++) {
              const s = random.between(-1, 1)
              const wave = who.hairStyle === 'wavy' ? 24 : 5
              // Wavy hair ends higher and swings by 24 instead of 5, with opposite signs at the
              // third and fourth points.
              const length = who.hairStyle === 'wavy' ? 430 : 560
              this.lock(
                pen,
                random,
                [
                  [side * 88, -70],
                  [side * (108 + s * 6), 60],
                  [side * (112 + s * 16 + wave), 220],
                  [side * (120 + s * 26 - wave), length * 0.75],
                  [side * (112 + s * 34), length * random.between(0.9, 1.1)],
                ],
                random.between(20, 34),
              )
            }
        },
        { shadeWidth: 16, rimWidth: 4, halo: clear('#05030f', 0.45), haloWidth: 14 },
      )
    if (who.hairStyle === 'braid') {
      // The plait falls over the shoulder opposite the turn, the one nearer the viewer.
      const side = this.turn > 0 ? -1 : 1
      sheet.solid(
        (pen) => {
          for (let step = 0; step < 12; step++) {
            // Twelve links, 36 apart, run from y 96 to 492 while their size shrinks from 27 to
            // 18.2. The loose ends begin at 520, so a change in the number of links has to move
            // them too.
            const y = 96 + step * 36
            const x = side * (96 + Math.sin(step * 0.4) * 14)
            const size = 27 - step * 0.8
            // Each link is two leaf shapes that lean across the middle, the right one lighter,
            // which gives the look of strands crossing.
            for (const half of [-1, 1])
              shape(
                [
                  [x + half * size * 0.1, y - size],
                  [x + half * size * 1.1, y - size * 0.5],
                  [x + half * size * 0.9, y + size * 0.5],
                  [x - half * size * 0.3, y + size * 0.8],
                ],
                mix(who.hair, light(who.hair, 0.3), half > 0 ? 0.25 : 0),
                1,
              )(pen)
          }
          for (let index = 0; index < 6; index++)
            this.lock(
              pen,
              random,
              [
                [side * 98, 520],
                [side * (96 + random.between(-10, 10)), 560],
                [side * (98 + random.between(-22, 22)), 610],
              ],
              14,
            )
        },
        { shadeWidth: 10, rimWidth: 4, halo: clear('#05030f', 0.5), haloWidth: 12 },
      )
    }
  }

  /**
   * The hair close to the skull, as a band with an inner edge that is the hairline. The outer edge
   * stays where it is, while the hairline shifts with the turn like the face below it.
   */
  cap(): Draw {
    const { who } = this
    const shift = this.turn * 20
    return (pen) => {
      const random = new Random(`${this.seed}cap`)
      // How far the hair comes down at the temples: to 6 for the cropped or combed-back styles, to
      // 26 for the rest.
      const low = who.hairStyle === 'slick' || who.hairStyle === 'short' || who.hairStyle === 'topknot' ? 6 : 26
      shape(
        [
          [-99, low],
          [-112, -50],
          [-104, -128],
          [-62, -182],
          [0, -202],
          [62, -182],
          [104, -128],
          [112, -50],
          [99, low],
          [90 + shift * 0.1, -24],
          [78 + shift * 0.5, -78],
          [40 + shift, -108],
          [shift, -114],
          [-40 + shift, -108],
          [-78 + shift * 0.5, -78],
          [-90 + shift * 0.1, -24],
        ],
        who.hair,
        0.9,
      )(pen)
      pen.save()
      // With source-atop the strands colour what is already painted and cannot spill over the
      // hairline onto the face. Save and restore keep the mode from reaching the fringe, which has
      // to hang past that edge.
      pen.globalCompositeOperation = 'source-atop'
      for (let index = 0; index < 70; index++) {
        const place = random.between(-1, 1)
        const end = random.between(0.3, 1)
        stroke(
          pen,
          [
            [shift * 0.6 + place * 14, -186],
            [place * 70 + shift * 0.4, -160 + Math.abs(place) * 24],
            [place * 108, -160 + end * 150 * Math.abs(place)],
          ],
          random.between(3, 11),
          random.chance(0.5) ? clear(light(who.hair, 0.4), 0.28) : clear(dark(who.hair, 0.6), 0.4),
        )
      }
      pen.restore()
    }
  }

  /**
   * Returns a drawing rather than painting at once, because it is used twice: face paints it as a
   * shadow on the forehead and hair as the locks themselves.
   */
  fringe(): Draw {
    const { who } = this
    const kind = who.fringe ?? 'side'
    const t = this.turn * 22
    return (pen) => {
      // Seeding anew on each run puts the shadow and the hair in the same places. A generator
      // shared by the two runs would make the shadow fall from other locks.
      const random = new Random(`${this.seed}fringe`)
      // Puts a bend between root and tip, a little past halfway in x and before halfway in y, then
      // moves it sideways by bow and up by 14, so that the lock arches off the forehead.
      const fall = (from: Point, to: Point, width: number, bow: number) =>
        this.lock(pen, random, [from, [from[0] * 0.45 + to[0] * 0.55 + bow, from[1] * 0.55 + to[1] * 0.45 - 14], to], width)
      if (kind === 'full') {
        // Two passes, first the even locks and then the odd ones over them, make neighbours
        // overlap from both sides instead of like tiles in one direction.
        for (const order of [0, 1])
          for (let index = -6; index <= 6; index++) {
            // Adding 12 keeps the number from going below zero: -5 % 2 is -1 in JavaScript, which
            // would match neither pass and lose the lock.
            if ((index + 12) % 2 !== order) continue
            const place = index / 6
            // The tips lie near -32 in the middle and near -22 further out. Just the outermost
            // pair passes 0.9 and drops by another 56, to about 34, to frame the face.
            fall(
              [t * 0.6 + place * 24, -180],
              [
                t * (1 - Math.abs(place) * 0.6) + place * 94,
                -22 - (1 - Math.abs(place)) * 10 + random.between(-9, 9) + (Math.abs(place) > 0.9 ? 56 : 0),
              ],
              42,
              place * 30,
            )
          }
      } else if (kind === 'middle') {
        // Seven locks to each side leave the parting in the middle, with tips that go from about
        // -60 at the front to about 90 beside the cheek.
        for (const side of [-1, 1])
          for (let index = 0; index < 7; index++) {
            const place = index / 6
            fall(
              [t + side * 3, -176 + place * 4],
              [side * (98 + place * 7) + t * 0.2, -60 + place * 150 + random.between(-10, 10)],
              40 - place * 8,
              side * (34 - place * 8),
            )
          }
      } else if (kind === 'side') {
        // The parting lies 44 off the middle, opposite the turn: a turn of 0.4 puts it at -35.2.
        const side = this.turn >= 0 ? 1 : -1
        const root = t - side * 44
        // The long sweep crosses the forehead towards the turn. The first lock ends 150 from the
        // parting at y 18, the last just 34 from it at y -48, so later locks cover the roots of
        // the earlier ones.
        for (let index = 0; index < 9; index++) {
          const place = index / 8
          fall(
            [root + side * place * 10, -178],
            [root + side * (150 - place * 116), 18 - place * 66 + random.between(-8, 8)],
            46,
            side * (30 - place * 14),
          )
        }
        // Five shorter locks go the other way from the same parting, one below another, to cover
        // the temple.
        for (let index = 0; index < 5; index++)
          fall([root, -174], [-side * (100 + index * 1.5) + t * 0.1, -70 + index * 34], 34, -side * 18)
      } else if (kind === 'spiky') {
        // The same two passes as for a full fringe, with 14 added because the count starts at -7.
        // The random width and tips keep the points uneven.
        for (const order of [0, 1])
          for (let index = -7; index <= 7; index++) {
            if ((index + 14) % 2 !== order) continue
            const place = index / 7
            fall(
              [t * 0.5 + place * 60, -172],
              [t + place * 92 + random.between(-16, 16), -40 + random.between(-34, 20) + Math.abs(place) * 30],
              random.between(32, 48),
              place * 12 + random.between(-8, 8),
            )
          }
      }
      // Tufts that stand out from the crown, over the upper half of the head. They extend past the
      // cap by 2 to 30 percent and so break up the smooth outline.
      if (who.hairStyle === 'messy' || kind === 'spiky')
        for (let index = 0; index < 26; index++) {
          const angle = random.between(-Math.PI * 1.02, 0.02)
          const far = random.between(1.02, 1.3)
          const [x, y] = [Math.cos(angle), Math.sin(angle)]
          this.lock(
            pen,
            random,
            [
              [x * 70, -60 + y * 84],
              [x * 104 + y * 12, -62 + y * 116],
              [x * 112 * far + 14, -56 + y * 124 * far],
            ],
            random.between(24, 44),
          )
        }
    }
  }

  /**
   * Draws one eye with its brow in a frame of its own: the drawing is made for the right eye, with
   * the outer corner at positive x, and mirrored for the left.
   */
  eye(pen: Pen, side: number): void {
    const { who } = this
    const kind = who.eyes ?? 'open'
    // The eye on the side of the turn is further from the viewer; its lid crease is drawn fainter.
    const far = side * this.turn > 0
    const x = this.across(side * 43)
    // Foreshortening from the place on the ball. At a turn of 0.4 the far eye at x 52 gets about
    // 0.95, and the near one at -30 about 1.05, which the scale below then limits to 1.04.
    const narrow = Math.cos(Math.asin(Math.max(-1, Math.min(1, x / 104)))) / 0.91
    const young = this.age === 0 ? 1.18 : 1
    const size = (this.woman ? 1.16 : 0.98) * young
    pen.save()
    pen.translate(x, this.age === 0 ? 26 : 18)
    // A side of -1 flips the x axis. Whatever should point the same way in both eyes, such as the
    // gaze and the gleam, has to be multiplied by side again to undo it.
    pen.scale(side * Math.min(1.04, narrow) * size, size)
    const line = dark(mix(who.hair, '#2a1020', 0.6), 0.5)
    const brow = this.age === 3 ? mix(who.hair, '#888090', 0.2) : mix(dark(who.hair, 0.35), '#3a2030', 0.25)
    // How high the opening is: grown men have 0.76 of the height that women and children have.
    const open = this.woman || this.age === 0 ? 1 : 0.76
    const lift = kind === 'half' ? 0.45 : 1
    stroke(
      pen,
      [
        [-24, -27 * (this.woman ? 1.05 : 0.9)],
        [2, -36 * (this.woman ? 1.05 : 0.88)],
        [33, -24],
      ],
      this.woman ? 6.5 : 11,
      brow,
      0.4,
    )
    // A closed eye is a lash line curved downwards, with a few lashes for a woman and a soft
    // crease above; nothing of the eyeball is painted.
    if (kind === 'closed') {
      stroke(
        pen,
        [
          [-25, 2],
          [0, 13],
          [29, 1],
        ],
        6.5,
        line,
        0.2,
      )
      if (this.woman)
        for (const [a, b] of [
          [12, 10],
          [20, 7],
          [27, 3],
        ] as const)
          stroke(
            pen,
            [
              [a, b],
              [a + 5, b + 4],
              [a + 9, b + 6],
            ],
            3,
            line,
            0.6,
          )
      pen.filter = 'blur(1px)'
      stroke(
        pen,
        [
          [-22, -8],
          [2, -13],
          [27, -8],
        ],
        2.6,
        clear(mix(who.skin, '#5a1a3a', 0.6), 0.7),
      )
      // This early way out needs its own restore, or the shift and mirroring of this eye would
      // carry over to the next one.
      pen.restore()
      return
    }
    // Height of the upper lid, negative being up: -13.5 for a woman with open eyes, about -4.1
    // when half closed, where the extra 2 lowers the lid a little more.
    const upper = -13.5 * open * lift - (kind === 'half' ? -2 : 0)
    const eye = new Path2D()
    eye.moveTo(-24, 6)
    eye.bezierCurveTo(-14, upper * 0.9, 6, upper * 1.35, 26, -2)
    eye.bezierCurveTo(20, 12 * open, -8, 15 * open, -24, 6)
    // The clip confines white, iris, pupil and gleam to the opening of the lids. It is undone
    // before the lashes, which reach beyond that shape.
    pen.save()
    pen.clip(eye)
    pen.fillStyle = kind === 'glow' ? light(who.iris ?? '#8fe8ff', 0.5) : mix('#f6eef0', who.skin, 0.25)
    pen.fillRect(-30, -30, 60, 60)
    const iris = who.iris ?? '#6a4a2a'
    // Both irises move towards the turn, by 2 at 0.4. The -0.5 is not multiplied by side, so
    // mirroring makes it draw each iris slightly towards the nose.
    const gaze = side * this.turn * 5 - 0.5
    // The iris is taller than the opening: a woman's has a radius of about 13.9, so the lids cut
    // it at top and bottom. A smaller one would leave white all round and look startled.
    const r = 13.5 * (this.woman ? 1.03 : 0.9)
    // Under a lowered lid the iris sits lower, so that more of it stays visible.
    const cy = kind === 'half' ? 3 : -1.5
    const wash = pen.createLinearGradient(0, cy - r, 0, cy + r)
    wash.addColorStop(0, dark(iris, 0.72))
    wash.addColorStop(0.45, iris)
    wash.addColorStop(1, light(iris, 0.45))
    pen.beginPath()
    pen.ellipse(gaze, cy, r * 0.88, r, 0, 0, 7)
    pen.fillStyle = wash
    pen.fill()
    pen.lineWidth = 1.8
    pen.strokeStyle = dark(iris, 0.75)
    pen.stroke()
    // Glowing eyes have no pupil, and their white is replaced by a pale tone of the iris above.
    if (kind !== 'glow') {
      pen.beginPath()
      pen.ellipse(gaze, cy, r * 0.36, r * 0.44, 0, 0, 7)
      pen.fillStyle = '#0a0612'
      pen.fill()
    }
    // A soft shadow cast by the upper lid, still inside the clip.
    pen.filter = 'blur(2px)'
    stroke(
      pen,
      [
        [-26, 2],
        [0, upper * 0.85],
        [28, -2],
      ],
      11,
      clear('#1a0a24', 0.5),
      0.8,
    )
    // Blur has to be off before the gleam, which should be sharp, and before the lines after it.
    pen.filter = 'none'
    pen.fillStyle = '#ffffff'
    // Picks the side of the lamp in both eyes: the factor side cancels the mirroring, so the large
    // gleam is not reflected from one eye to the other.
    const spark = side * (this.sheet.lamp[0] < 0 ? -1 : 1)
    pen.beginPath()
    pen.ellipse(gaze + spark * 4.4, cy - 5, 3.3, 3.9, 0, 0, 7)
    pen.ellipse(gaze - spark * 4, cy + 6, 1.6, 1.6, 0, 0, 7)
    pen.fill()
    pen.restore()
    // The upper lash line follows the lid height, so it comes down with half-closed eyes; for a
    // woman it runs on past the corner and turns up.
    stroke(
      pen,
      [
        [-27, 8],
        [-10, upper * 0.72],
        [8, upper * 0.96],
        [this.woman ? 34 : 29, this.woman ? -6 : -1],
      ],
      this.woman ? 8.5 : 6.5,
      line,
      0.2,
      1.5,
    )
    if (this.woman)
      stroke(
        pen,
        [
          [20, -6],
          [30, -8],
          [38, -15],
        ],
        4.5,
        line,
        0.6,
      )
    stroke(
      pen,
      [
        [-4, 12 * open],
        [12, 11.5 * open],
        [25, 2],
      ],
      2,
      clear(line, 0.6),
    )
    stroke(
      pen,
      [
        [-18, upper - 4],
        [4, upper - 8],
        [28, upper * 0.5 - 4],
      ],
      2.2,
      clear(mix(who.skin, '#5a1a3a', 0.7), far ? 0.4 : 0.6),
    )
    pen.restore()
  }

  /**
   * Ears first, so the head outline covers their roots, then the head with its shading and
   * features, then beard and eyes on top. The lamp decides which half lies in shadow and the turn
   * decides where the features sit.
   */
  face(): void {
    const { sheet, who } = this
    const t = this.turn
    // Direction away from the lamp: 1 when the light comes from the left, so shadows fall to the
    // right. Multiplying by it mirrors the shading.
    const away = sheet.lamp[0] < 0 ? 1 : -1
    const shadow = mix(who.skin, mix('#6a1f4a', sheet.shade, 0.45), 0.5)
    // The nose stands out from the face, so it moves further than the mouth: at a turn of 0.4 they
    // lie at about 14.1 and 12.5.
    const nose = this.across(0) + t * 5
    const mouthAt = this.across(0) + t * 1
    // True for each style other than 'bald', so it marks a head that has hair to cast a shadow.
    const bare = who.hairStyle !== 'bald'
    // ears
    for (const side of [-1, 1]) {
      // The ear on the side of the turn is hidden once the turn passes 0.25. With the default 0.4
      // the left one alone is drawn; the earrings use the same test and must change with it.
      if (side * t > 0.25) continue
      const x = side * 96
      const elf = this.has('elfEars')
      sheet.solid(
        shape(
          elf
            ? [
                [x - side * 6, -6],
                [x + side * 34, -46],
                [x + side * 86, -84],
                [x + side * 52, -10],
                [x + side * 8, 44],
              ]
            : [
                [x - side * 6, -10],
                [x + side * 12, -18],
                [x + side * 17, 4],
                [x + side * 8, 40],
                [x - side * 6, 44],
              ],
          who.skin,
          elf ? 0.6 : 1,
        ),
        {
          shadeWidth: 8,
          rimWidth: 3,
          inside: (pen) => {
            pen.filter = 'blur(2px)'
            stroke(
              pen,
              elf
                ? [
                    [x + side * 4, 20],
                    [x + side * 34, -24],
                    [x + side * 70, -70],
                  ]
                : [
                    [x + side * 4, -8],
                    [x + side * 10, 8],
                    [x + side * 3, 32],
                  ],
              8,
              clear(shadow, 0.8),
            )
          },
        },
      )
    }
    sheet.solid(shape(this.outline(), who.skin, 1), {
      shadeWidth: 22,
      shade: clear(shadow, 0.8),
      rimWidth: 4,
      inside: (pen) => {
        // Light to dark across the head along the direction of the lamp, with nothing in the
        // middle, so the plain skin colour survives there.
        const wash = pen.createLinearGradient(-away * 100, -60, away * 100, 60)
        wash.addColorStop(0, clear(light(who.skin, 0.4), 0.75))
        wash.addColorStop(0.5, clear(who.skin, 0))
        wash.addColorStop(1, clear(shadow, 0.55))
        pen.fillStyle = wash
        pen.fillRect(-130, -190, 260, 380)
        // the half of the face that lies in shadow
        pen.filter = 'blur(6px)'
        // The shadow is weak on the forehead, 0.1, and full from the nose down, 0.5, because the
        // hair adds a shadow of its own higher up.
        const veil = pen.createLinearGradient(0, -110, 0, 10)
        veil.addColorStop(0, clear(shadow, 0.1))
        veil.addColorStop(1, clear(shadow, 0.5))
        // The edge of this shape runs in and out beside nose, cheek and lips like a profile, which
        // makes the face look modelled; the outer points lie beyond the head.
        shape(
          [
            [nose + away * 16, -150],
            [nose + away * 13, -30],
            [nose + away * 10, 30],
            [nose + away * 21, 62],
            [nose + away * 9, 78],
            [mouthAt + away * 26, 96],
            [mouthAt + away * 12, 160],
            [away * 140, 170],
            [away * 140, -150],
          ],
          veil,
          0.5,
        )(pen)
        pen.filter = 'blur(9px)'
        // Blush on the cheeks and hollows at the eyes, both placed through across so that they
        // turn with the face. Women and children get more than twice the blush of men.
        for (const side of [-1, 1]) {
          pen.fillStyle = clear(mix(who.skin, '#e0405a', 0.4), this.woman || this.age === 0 ? 0.5 : 0.22)
          pen.beginPath()
          pen.ellipse(this.across(side * 56), 52, 24, 15, 0, 0, 7)
          pen.fill()
          pen.fillStyle = clear(shadow, 0.5)
          pen.beginPath()
          pen.ellipse(this.across(side * 40), -8, 26, 13, 0, 0, 7)
          pen.fill()
        }
        // Casts the shadow of the fringe onto the skin. Under a hood it is painted for a bald head
        // too, as the rim of the hood shades the forehead in the same way.
        if (bare || this.has('hood')) {
          pen.filter = 'blur(5px)'
          pen.globalAlpha = 0.55
          // The shadow is the fringe itself, moved 5 away from the lamp and 15 down, so it peeps
          // out below the real locks that hair paints later.
          const dim: Draw = (p) => {
            p.save()
            p.translate(away * 5, 15)
            this.fringe()(p)
            p.restore()
          }
          // The locks go onto a canvas of their own first, with the same transform, so that they
          // can be turned into one flat shape. Painted straight on the face, overlapping locks
          // would each darken it again.
          const cast = blankPen(pen.canvas.width, pen.canvas.height)
          cast.setTransform(pen.getTransform())
          dim(cast)
          // The transform is dropped so that the rectangle covers the whole canvas; source-in then
          // recolours just the pixels the locks have painted.
          cast.resetTransform()
          cast.globalCompositeOperation = 'source-in'
          cast.fillStyle = mix(shadow, sheet.shade, 0.3)
          cast.fillRect(0, 0, cast.canvas.width, cast.canvas.height)
          pen.save()
          // Pixels are copied one to one, so the transform must not apply a second time. The blur
          // and the alpha of 0.55 set above take effect here, once for the whole shadow.
          pen.resetTransform()
          pen.drawImage(cast.canvas, 0, 0)
          pen.restore()
          // The restore brings back the alpha that was in force at the save, which is still 0.55,
          // so it is reset by hand; otherwise the features after this would be pale.
          pen.globalAlpha = 1
        }
        // nose
        pen.filter = 'blur(2.4px)'
        // The nose is mostly light and shade: a soft shadow on the side away from the lamp here,
        // then a gleam and a bright ridge on the lit side.
        shape(
          [
            [nose + away * 2, 28],
            [nose + away * 15, 58],
            [nose + away * 9, 69],
            [nose - away * 2, 66],
          ],
          clear(mix(shadow, '#5a1030', 0.2), 0.62),
          0.8,
        )(pen)
        pen.filter = 'blur(1.6px)'
        pen.fillStyle = clear('#ffffff', 0.5)
        pen.beginPath()
        pen.ellipse(nose - away * 3, 55, 3.4, 5, 0, 0, 7)
        pen.fill()
        stroke(
          pen,
          [
            [nose - away * 2, -8],
            [nose - away * 3, 20],
            [nose - away * 3, 48],
          ],
          4,
          clear('#ffffff', 0.26),
        )
        // Nostrils and wrinkles are fine lines and need the blur off. The mouth sets its own blur
        // and leaves it off again.
        pen.filter = 'none'
        stroke(
          pen,
          [
            [nose - 9, 67],
            [nose - 3, 70],
            [nose + 2, 68],
          ],
          2.6,
          clear(dark(shadow, 0.5), 0.7),
        )
        stroke(
          pen,
          [
            [nose + 10, 66],
            [nose + 6, 69],
            [nose + 2, 68],
          ],
          2.6,
          clear(dark(shadow, 0.5), 0.6),
        )
        this.mouth(pen, mouthAt, shadow)
        // Age 3 adds folds beside the mouth, lines under and beside the eyes and two across the
        // forehead; age 2 is drawn like age 1.
        if (this.age === 3) {
          for (const side of [-1, 1]) {
            stroke(
              pen,
              [
                [nose + side * 18, 62],
                [nose + side * 34, 82],
                [nose + side * 36, 104],
              ],
              3,
              clear(shadow, 0.95),
            )
            stroke(
              pen,
              [
                [this.across(side * 30), 32],
                [this.across(side * 46), 37],
                [this.across(side * 64), 30],
              ],
              2.6,
              clear(shadow, 0.9),
            )
            stroke(
              pen,
              [
                [this.across(side * 74), 6],
                [this.across(side * 82), 0],
                [this.across(side * 88), -8],
              ],
              2,
              clear(shadow, 0.9),
            )
          }
          for (const y of [-62, -76])
            stroke(
              pen,
              [
                [nose - 44, y + 4],
                [nose, y],
                [nose + 44, y + 4],
              ],
              2.4,
              clear(shadow, 0.8),
            )
        }
        if (this.has('freckles')) {
          const random = new Random(`${this.seed}freckles`)
          pen.fillStyle = clear(mix(who.skin, '#9a4a20', 0.75), 0.7)
          for (let index = 0; index < 34; index++) {
            // The freckles are spread evenly on the ball and then turned, so they crowd towards
            // the far cheek. They sit slightly lower the further out they are.
            const x = random.between(-62, 62)
            pen.beginPath()
            pen.arc(this.across(x), 44 + random.between(-12, 14) + Math.abs(x) * 0.06, random.between(1, 2.1), 0, 7)
            pen.fill()
          }
        }
        // A broad reddened line and a thin light one 2 units beside it. The scar keeps to the left
        // of the picture whichever way the head turns.
        if (this.has('scar')) {
          stroke(
            pen,
            [
              [this.across(-62), -54],
              [this.across(-50), 6],
              [this.across(-58), 62],
            ],
            5,
            clear(mix(who.skin, '#b03a4a', 0.5), 0.95),
          )
          stroke(
            pen,
            [
              [this.across(-60), -50],
              [this.across(-48), 6],
              [this.across(-56), 58],
            ],
            1.8,
            clear('#ffffff', 0.55),
          )
        }
        if (this.has('tattoo')) {
          const ink = who.trim ?? '#6ad0ff'
          for (const side of [-1, 1]) {
            stroke(
              pen,
              [
                [this.across(side * 34), 40],
                [this.across(side * 48), 60],
                [this.across(side * 44), 92],
              ],
              5,
              clear(ink, 0.9),
            )
            stroke(
              pen,
              [
                [this.across(side * 52), 42],
                [this.across(side * 62), 56],
                [this.across(side * 60), 74],
              ],
              4,
              clear(ink, 0.85),
            )
          }
          shape(
            [
              [nose, -84],
              [nose + 7, -70],
              [nose, -52],
              [nose - 7, -70],
            ],
            clear(ink, 0.95),
            0.4,
          )(pen)
        }
        if (this.has('circuit')) {
          pen.strokeStyle = clear(who.trim ?? '#7ff0ff', 0.9)
          pen.lineWidth = 2.4
          for (const side of [-1, 1]) {
            pen.beginPath()
            pen.moveTo(this.across(side * 88), 20)
            pen.lineTo(this.across(side * 64), 40)
            pen.lineTo(this.across(side * 60), 84)
            pen.lineTo(this.across(side * 34), 122)
            // A second branch starts from the corner of the first within the same path, so one
            // stroke call paints both.
            pen.moveTo(this.across(side * 64), 40)
            pen.lineTo(this.across(side * 44), 44)
            pen.stroke()
          }
        }
      },
    })
    // The beard lies over the painted mouth and cuts a hole for the lips, so it must come after
    // the head.
    this.beard(mouthAt)
    // Both eyes share one layer without shade or rim, which would blur their fine lines into the
    // face.
    sheet.solid(
      (pen) => {
        this.eye(pen, -1)
        this.eye(pen, 1)
      },
      { shadeWidth: 0, rimWidth: 0 },
    )
    if (who.eyes === 'glow') for (const side of [-1, 1]) sheet.glow(this.across(side * 43), 18, 74, who.iris ?? '#8fe8ff', 0.95)
  }

  /**
   * The x is the middle of the mouth as turned by face, and the shadow colour comes from there as
   * well, so lip and chin shading agree.
   */
  mouth(pen: Pen, x: number, shadow: string): void {
    const { who } = this
    const y = this.age === 0 ? 94 : 99
    const wide = (this.woman ? 22 : 26) * (this.age === 0 ? 0.8 : 1)
    const kind = who.mouth ?? 'calm'
    // Height of the corners against the middle; as y grows downwards, -5 lifts them into a smile
    // and 4 lets them sink.
    const corner = { calm: 0, smile: -5, grin: -8, sad: 4 }[kind]
    const lip = who.lips ?? mix(who.skin, '#b02848', this.woman ? 0.52 : 0.25)
    const line = clear(mix(lip, '#3a0a24', 0.7), 0.95)
    // An open mouth: dark inside, a narrower strip of teeth over it, and the lip line last. It has
    // no separate lips, so the rest is skipped.
    if (kind === 'grin') {
      shape(
        [
          [x - wide, y + corner],
          [x, y - 1],
          [x + wide, y + corner],
          [x + wide * 0.5, y + 11],
          [x, y + 14],
          [x - wide * 0.5, y + 11],
        ],
        '#5a1430',
        0.8,
      )(pen)
      shape(
        [
          [x - wide * 0.82, y + corner + 2],
          [x, y + 1],
          [x + wide * 0.82, y + corner + 2],
          [x, y + 7],
        ],
        '#fbf4f2',
        0.8,
      )(pen)
      stroke(
        pen,
        [
          [x - wide - 3, y + corner - 2],
          [x, y],
          [x + wide + 3, y + corner - 2],
        ],
        3,
        line,
        0.4,
      )
      return
    }
    pen.filter = 'blur(0.8px)'
    // Upper lip with a dip in the middle, then a lighter and fuller lower lip. On men both are
    // more transparent, so that the skin shows through.
    shape(
      [
        [x - wide, y + corner],
        [x - 7, y - 8],
        [x, y - 5],
        [x + 7, y - 8],
        [x + wide, y + corner],
        [x, y + 2],
      ],
      clear(dark(lip, 0.12), this.woman ? 0.95 : 0.6),
      0.7,
    )(pen)
    shape(
      [
        [x - wide * 0.9, y + corner + 1],
        [x, y + 1],
        [x + wide * 0.9, y + corner + 1],
        [x + wide * 0.4, y + 12],
        [x, y + 13.5],
        [x - wide * 0.4, y + 12],
      ],
      clear(light(lip, 0.1), this.woman ? 0.95 : 0.5),
      0.8,
    )(pen)
    pen.filter = 'blur(1.4px)'
    pen.fillStyle = clear('#ffffff', this.woman ? 0.45 : 0.16)
    pen.beginPath()
    pen.ellipse(x - 3, y + 6, 7, 2.2, 0, 0, 7)
    pen.fill()
    pen.filter = 'blur(4px)'
    pen.fillStyle = clear(shadow, 0.6)
    pen.beginPath()
    pen.ellipse(x, y + 22, 15, 5, 0, 0, 7)
    pen.fill()
    // The line between the lips comes last and sharp; it carries the expression, and the soft
    // shapes above would swallow it.
    pen.filter = 'none'
    stroke(
      pen,
      [
        [x - wide - 1, y + corner],
        [x - 6, y + 0.5],
        [x + 6, y + 0.5],
        [x + wide + 1, y + corner],
      ],
      3.2,
      line,
      0.3,
    )
  }

  /**
   * The x is the middle of the mouth. Nothing happens without a beard kind; stubble is a soft
   * tint, and the others are built from strokes over a solid shape.
   */
  beard(x: number): void {
    const { who, sheet } = this
    const kind = who.beard
    if (!kind) return
    const random = new Random(`${this.seed}beard`)
    if (kind === 'stubble') {
      // Stubble is multiplied onto the skin at 0.34, so it darkens the face and keeps its shading.
      sheet.soft(
        (pen) => {
          shape(
            [
              [-84, 40],
              [-66 + x * 0.4, 104],
              [x, 150],
              [66 + x * 0.4, 104],
              [84, 40],
              [62, 70],
              [x + 34, 82],
              [x, 80],
              [x - 34, 82],
              [-62, 70],
            ],
            dark(who.hair, 0.2),
            0.9,
          )(pen)
        },
        7,
        0.34,
        'multiply',
      )
      return
    }
    // Extra length at the chin: the beard reaches to 252 when full and to 170 when short.
    const long = kind === 'full' ? 92 : 10
    sheet.solid(
      (pen) => {
        // A new random tone at each call, so neighbouring strands differ.
        const tint = () => mix(who.hair, random.chance(0.5) ? light(who.hair, 0.3) : dark(who.hair, 0.5), random.between(0, 0.4))
        if (kind !== 'moustache') {
          // The beard follows the mouth by nine tenths at the chin and hardly at all at the ears,
          // so a turn bends it instead of moving it whole.
          const m = x * 0.9
          shape(
            [
              [-95, 6],
              [-90, 60],
              [-74 + m * 0.4, 112],
              [m - 42, 146 + long * 0.4],
              [m, 160 + long],
              [m + 42, 146 + long * 0.4],
              [74 + m * 0.4, 112],
              [90, 60],
              [95, 6],
              [84, 34],
              [70, 68],
              [m + 40, 82],
              [m, 74],
              [m - 40, 82],
              [-70, 68],
              [-84, 34],
            ],
            who.hair,
            0.8,
          )(pen)
          for (let index = 0; index < 46; index++) {
            const place = random.between(-1, 1)
            // The roots form an arc along the jaw: place 0 lies at y 120 and places -1 and 1 lie
            // at y 54. Strands in the middle hang lowest, as length is scaled by 1 minus the
            // distance.
            const root: Point = [place * 84 + m * (1 - Math.abs(place)), 120 - Math.abs(place) ** 2 * 66]
            stroke(
              pen,
              [
                root,
                [root[0] * 0.92 + m * 0.08, root[1] + 26],
                [root[0] * 0.74 + m * 0.26, root[1] + 40 + long * (1 - Math.abs(place)) * random.between(0.7, 1.15)],
              ],
              random.between(10, 20),
              tint(),
              0.4,
            )
          }
          // Fine hairs are laid on the painted beard and cannot stray onto the cheeks.
          pen.globalCompositeOperation = 'source-atop'
          for (let index = 0; index < 120; index++) {
            const place = random.between(-1, 1)
            const root: Point = [place * 92 + m * (1 - Math.abs(place)), random.between(30, 130 + long * 0.6)]
            stroke(
              pen,
              [root, [root[0] * 0.97, root[1] + 14], [root[0] * 0.9 + m * 0.1, root[1] + 32]],
              random.between(3, 6),
              clear(tint(), 0.7),
              0.3,
            )
          }
          // Erases an oval from the beard, 42 wide and 17 high, so that the lips painted by face
          // show through.
          pen.globalCompositeOperation = 'destination-out'
          pen.beginPath()
          pen.ellipse(x, 107, 21, 8.5, 0, 0, 7)
          pen.fill()
          // Back to normal painting, or the moustache would erase as well instead of covering the
          // upper lip.
          pen.globalCompositeOperation = 'source-over'
        }
        // Nine strokes to each side start under the nose and droop outwards. They belong to each
        // kind handled here, so 'moustache' is this part alone.
        for (const side of [-1, 1])
          for (let index = 0; index < 9; index++)
            stroke(
              pen,
              [
                [x + side * index * 1.5, 80 + index * 0.6],
                [x + side * (16 + index), 84 + index],
                [x + side * (32 + index * 1.4), 98 + index * 2.6],
              ],
              9,
              tint(),
              0.3,
            )
      },
      { shadeWidth: 12, rimWidth: 2, halo: clear('#05030f', 0.3), haloWidth: 6 },
    )
  }

  /**
   * Paints the cap and then what hangs over the forehead. It comes after the front locks, so it
   * covers their roots, and after the shadow that face has already put on the skin.
   */
  hair(): void {
    const { who, sheet } = this
    if (who.hairStyle === 'bald') return
    sheet.solid(
      (pen) => {
        this.cap()(pen)
        if (who.hairStyle === 'curly') {
          const random = new Random(`${this.seed}curls`)
          for (let index = 0; index < 150; index++) {
            const place = random.between(-1, 1)
            const x = place * 106 + this.turn * 12
            // The curls follow the dome of the head: the root term lifts those in the middle, and
            // the cube lowers mainly the outer ones, by up to 110 beside the ears. As place stays
            // between -1 and 1, the root is never taken of a negative number.
            const y =
              -104 -
              Math.sqrt(1 - place * place) * 74 * random.between(0.1, 1.1) +
              random.between(0, 22) +
              Math.abs(place) ** 3 * random.between(20, 110)
            const r = random.between(11, 20)
            pen.beginPath()
            pen.arc(x, y, r, 0, 7)
            pen.fillStyle = mix(who.hair, random.chance(0.5) ? light(who.hair, 0.3) : dark(who.hair, 0.5), random.between(0, 0.35))
            pen.fill()
            pen.beginPath()
            pen.arc(x, y, r * 0.6, 3.4, 5.4)
            pen.lineWidth = 3
            pen.strokeStyle = clear(light(who.hair, 0.5), 0.35)
            pen.stroke()
          }
        } else if (who.fringe !== 'none') this.fringe()(pen)
      },
      {
        shadeWidth: 20,
        rimWidth: 5,
        // A soft band of light bends over the crown. It is mixed with the rim colour of the sheet,
        // so the hair picks up the surrounding light.
        inside: (pen) => {
          pen.filter = 'blur(7px)'
          stroke(
            pen,
            [
              [-96, -72],
              [-50, -128],
              [0, -142],
              [50, -128],
              [96, -72],
            ],
            20,
            clear(light(mix(who.hair, sheet.rim, 0.4), 0.3), 0.42),
            0.5,
          )
        },
      },
    )
  }

  /**
   * Runs before hair, body and face, so those cover the inner parts and nothing here needs to be
   * cut out. It shares the tilt of the head.
   */
  extrasBehind(): void {
    const { sheet, who } = this
    const trim = who.trim ?? gold
    if (this.has('wings'))
      for (const side of [-1, 1])
        sheet.solid(
          (pen) => {
            for (let row = 2; row >= 0; row--)
              for (let index = 0; index < 13; index++) {
                const p = index / 12
                // The feathers fan from steeply upwards, -1.25, to slightly downwards, 0.65. In
                // row 0 the first is 330 long and its tip lies near 194, -123; the last is about
                // 224 long and ends near 299, 416.
                const angle = -1.25 + p * 1.9
                const long = (330 - row * 84) * (1 - p * 0.32)
                const root: Point = [side * (90 + p * 30), 190 + p * 90]
                stroke(
                  pen,
                  [
                    root,
                    [root[0] + side * Math.cos(angle) * long * 0.5, root[1] + Math.sin(angle) * long * 0.5 - 40],
                    [root[0] + side * Math.cos(angle) * long, root[1] + Math.sin(angle) * long],
                  ],
                  46 - row * 9,
                  mix(trim, row % 2 ? '#ffffff' : '#5a4a7a', 0.25 + (index % 2) * 0.12),
                  0.3,
                )
              }
          },
          { shadeWidth: 18, rimWidth: 4 },
        )
    if (this.has('halo')) {
      sheet.glow(0, -70, 330, trim, 0.55)
      sheet.solid(
        (pen) => {
          for (const [r, width] of [
            [214, 5],
            [232, 2],
            [190, 1.6],
          ] as const) {
            pen.beginPath()
            pen.arc(0, -60, r, 0, 7)
            pen.lineWidth = width
            pen.strokeStyle = trim
            pen.stroke()
          }
          // Rays start just outside the rings at 238 and reach 284 and 262 by turns.
          for (let index = 0; index < 24; index++) {
            const angle = (index / 24) * Math.PI * 2
            const long = index % 2 ? 262 : 284
            stroke(
              pen,
              [
                [Math.cos(angle) * 238, -60 + Math.sin(angle) * 238],
                [Math.cos(angle) * 250, -60 + Math.sin(angle) * 250],
                [Math.cos(angle) * long, -60 + Math.sin(angle) * long],
              ],
              7,
              trim,
              0.5,
            )
          }
        },
        { shadeWidth: 0, rimWidth: 0, halo: clear(trim, 0.8), haloWidth: 24 },
      )
    }
    // The inside of the hood, seen behind the head. The front with its opening is painted by
    // extras once the face is done, so the two outlines have to fit together.
    if (this.has('hood'))
      sheet.solid(
        shape(
          [
            [0, -236],
            [96, -206],
            [158, -90],
            [166, 60],
            [140, 230],
            [0, 260],
            [-140, 230],
            [-166, 60],
            [-158, -90],
            [-96, -206],
          ],
          dark(who.cloth, 0.6),
          1,
        ),
        { shadeWidth: 10, rimWidth: 0 },
      )
    // Drawn upright about its own origin and then leaned by 0.5 behind the right shoulder. The
    // body covers the lower part, so mainly the hilt is left to see.
    if (this.has('sword'))
      sheet.at(150, 120, 1, 0.5, () => {
        sheet.solid(
          shape(
            [
              [-13, -170],
              [13, -170],
              [13, 120],
              [-13, 120],
            ],
            '#3a2430',
            0.1,
          ),
          { rimWidth: 4 },
        )
        sheet.solid(
          shape(
            [
              [-62, -182],
              [0, -172],
              [62, -182],
              [58, -162],
              [0, -156],
              [-58, -162],
            ],
            trim,
            0.4,
          ),
          { rimWidth: 3, shadeWidth: 8 },
        )
        sheet.solid(
          shape(
            [
              [-9, -280],
              [9, -280],
              [10, -176],
              [-10, -176],
            ],
            '#5a2a3a',
            0.2,
          ),
          { rimWidth: 3, shadeWidth: 6 },
        )
        sheet.solid(
          shape(
            [
              [0, -310],
              [15, -294],
              [0, -276],
              [-15, -294],
            ],
            trim,
            0.9,
          ),
          { rimWidth: 3, shadeWidth: 6 },
        )
      })
    if (this.has('bow'))
      sheet.solid(
        (pen) => {
          pen.beginPath()
          pen.moveTo(230, -260)
          pen.bezierCurveTo(360, -60, 350, 260, 210, 470)
          pen.lineWidth = 13
          pen.strokeStyle = '#6a4428'
          pen.stroke()
          pen.beginPath()
          // The string joins the same two points as the curve of the bow; move one and the other
          // has to follow.
          pen.moveTo(230, -260)
          pen.lineTo(210, 470)
          pen.lineWidth = 2.5
          pen.strokeStyle = '#f0e6d0'
          pen.stroke()
        },
        { rimWidth: 3, shadeWidth: 6 },
      )
  }

  /**
   * Runs when face and hair are finished, so each piece lies over them. Among themselves the
   * pieces are painted in the order written here, with hats over ears and horns, and the hood over
   * the hats.
   */
  extras(): void {
    const { sheet, who, turn } = this
    const trim = who.trim ?? gold
    const small = { shadeWidth: 5, rimWidth: 2.4, halo: clear('#05030f', 0.4), haloWidth: 8 }
    const t = turn * 20
    const both = (draw: (side: number) => void) => {
      draw(-1)
      draw(1)
    }
    const ring = (pen: Pen, x: number, y: number, rx: number, ry: number, colour: string, width: number) => {
      pen.beginPath()
      pen.ellipse(x, y, rx, ry, 0, 0, 7)
      pen.lineWidth = width
      pen.strokeStyle = colour
      pen.stroke()
    }
    if (this.has('earrings'))
      both((side) => {
        // Skips the far earring by the same limit that hides the far ear, so none hangs without an
        // ear.
        if (side * turn > 0.25) return
        sheet.solid(
          (pen) => {
            stroke(
              pen,
              [
                [side * 102, 44],
                [side * 103, 60],
                [side * 102, 74],
              ],
              3,
              trim,
              0.8,
            )
            shape(
              [
                [side * 102, 68],
                [side * 110, 84],
                [side * 102, 104],
                [side * 94, 84],
              ],
              who.iris ?? trim,
              0.5,
            )(pen)
          },
          { shadeWidth: 3, rimWidth: 2, halo: clear(trim, 0.5), haloWidth: 8 },
        )
      })
    if (this.has('glasses') || this.has('roundGlasses')) {
      const round = this.has('roundGlasses')
      sheet.solid(
        (pen) => {
          both((side) => {
            const x = this.across(side * 43)
            // The lens on the far side is narrowed to 0.86, in line with the eye behind it.
            const rx = 34 * (side * turn > 0 ? 0.86 : 1)
            pen.fillStyle = clear('#cfe8ff', 0.12)
            pen.beginPath()
            if (round) pen.ellipse(x, 16, rx, 33, 0, 0, 7)
            else pen.roundRect(x - rx - 2, -8, (rx + 2) * 2, 46, 14)
            pen.fill()
            pen.lineWidth = round ? 3.6 : 5
            pen.strokeStyle = round ? trim : '#20182c'
            pen.stroke()
            stroke(
              pen,
              [
                [x - 14, 34],
                [x, 16],
                [x + 12, -2],
              ],
              7,
              clear('#ffffff', 0.32),
            )
          })
          stroke(
            pen,
            [
              [this.across(-12), 12],
              [this.across(0) + t * 0.1, 5],
              [this.across(12), 12],
            ],
            5,
            round ? trim : '#20182c',
            0.9,
          )
          // One arm of the frame is visible, on the side facing the viewer, and it runs from the
          // lens to the ear.
          const near = turn > 0 ? -1 : 1
          stroke(
            pen,
            [
              [this.across(near * 74), 10],
              [near * 90, 4],
              [near * 100, 2],
            ],
            5,
            round ? trim : '#20182c',
            0.9,
          )
        },
        { shadeWidth: 0, rimWidth: 1.6 },
      )
    }
    if (this.has('monocle'))
      sheet.solid(
        (pen) => {
          // The lens is placed through across over the right eye of the picture, whichever way the
          // head turns; the eyepatch uses the same point.
          const x = this.across(43)
          ring(pen, x, 14, 31, 33, trim, 4.5)
          stroke(
            pen,
            [
              [x - 12, 28],
              [x, 14],
              [x + 12, 0],
            ],
            7,
            clear('#ffffff', 0.35),
          )
          stroke(
            pen,
            [
              [x + 28, 26],
              [x + 36, 90],
              [x + 20, 170],
            ],
            2.6,
            trim,
            0.9,
          )
        },
        { shadeWidth: 0, rimWidth: 1.6 },
      )
    if (this.has('eyepatch')) {
      const x = this.across(43)
      sheet.solid((pen) => {
        stroke(
          pen,
          [
            [-100, -66],
            [0, -46],
            [x, -16],
            [104, 22],
          ],
          7,
          '#171020',
          0.9,
        )
        shape(
          [
            [x - 33, -14],
            [x + 28, -16],
            [x + 27, 20],
            [x, 42],
            [x - 29, 20],
          ],
          '#171020',
          0.7,
        )(pen)
      }, small)
    }
    if (this.has('mask'))
      sheet.solid((pen) => {
        shape(
          [
            [this.across(-88), -26],
            [this.across(-44), -38],
            [this.across(0), -16],
            [this.across(44), -38],
            [this.across(88), -26],
            [this.across(86), 22],
            [this.across(44), 46],
            [this.across(10), 34],
            [this.across(0), 40],
            [this.across(-10), 34],
            [this.across(-44), 46],
            [this.across(-86), 22],
          ],
          who.cloth2,
          0.8,
        )(pen)
        // The eye holes are erased from the mask, so the eyes painted earlier look out. They tilt
        // in opposite directions, through side.
        pen.globalCompositeOperation = 'destination-out'
        both((side) => {
          pen.beginPath()
          pen.ellipse(this.across(side * 43), 12, 27, 15, side * -0.16, 0, 7)
          pen.fill()
        })
        // Without this reset the trim lines would be erased from the mask instead of painted.
        pen.globalCompositeOperation = 'source-over'
        both((side) => {
          stroke(
            pen,
            [
              [this.across(side * 10), -16],
              [this.across(side * 46), -30],
              [this.across(side * 86), -24],
            ],
            4,
            trim,
            0.5,
          )
          stroke(
            pen,
            [
              [this.across(side * 14), 32],
              [this.across(side * 46), 40],
              [this.across(side * 82), 20],
            ],
            3,
            trim,
            0.5,
          )
        })
      }, small)
    if (this.has('veil'))
      sheet.solid(
        (pen) => {
          shape(
            [
              [-102, 32],
              [0, 52],
              [102, 32],
              [112, 150],
              [50, 250],
              [0, 276],
              [-50, 250],
              [-112, 150],
            ],
            clear(who.cloth2, 0.82),
            0.7,
          )(pen)
          // Both the folds and the trim at the upper edge are held within the veil, since the mode
          // stays on to the end of this drawing.
          pen.globalCompositeOperation = 'source-atop'
          for (let index = -5; index <= 5; index++)
            stroke(
              pen,
              [
                [index * 20, 40],
                [index * 21, 140],
                [index * 12, 270],
              ],
              7,
              clear(index % 2 ? '#ffffff' : '#1a0a2c', 0.16),
            )
          stroke(
            pen,
            [
              [-104, 40],
              [0, 60],
              [104, 40],
            ],
            6,
            trim,
            0.9,
          )
        },
        { ...small, shadeWidth: 16 },
      )
    if (this.has('catEars') || this.has('foxEars'))
      both((side) => {
        const fox = this.has('foxEars')
        // Fox ears stand 40 higher than cat ears, and the other points are measured from that tip,
        // so both kinds share one shape.
        const high = fox ? -292 : -252
        sheet.solid(
          shape(
            [
              [side * 34, -166],
              [side * 62, high + 40],
              [side * 88, high],
              [side * 116, high + 70],
              [side * 112, -108],
            ],
            who.hair,
            0.45,
          ),
          {
            shadeWidth: 12,
            rimWidth: 4,
            inside: (pen) => {
              pen.filter = 'blur(3px)'
              shape(
                [
                  [side * 58, -160],
                  [side * 78, high + 62],
                  [side * 90, high + 36],
                  [side * 103, high + 86],
                  [side * 100, -120],
                ],
                mix('#ffd8d0', who.hair, 0.25),
                0.4,
              )(pen)
              pen.filter = 'none'
              for (let index = 0; index < 8; index++)
                stroke(
                  pen,
                  [
                    [side * (58 + index * 5), -146],
                    [side * (66 + index * 4), -180],
                    [side * (76 + index * 2), -206],
                  ],
                  8,
                  clear(light(who.hair, 0.6), 0.8),
                  0.4,
                )
            },
          },
        )
      })
    if (this.has('horns'))
      both((side) =>
        sheet.solid(
          (pen) => {
            shape(
              [
                [side * 46, -160],
                [side * 92, -190],
                [side * 150, -250],
                [side * 152, -330],
                [side * 128, -374],
                [side * 118, -300],
                [side * 92, -240],
                [side * 60, -206],
                [side * 30, -180],
              ],
              dark(trim, 0.45),
              0.9,
            )(pen)
            // The grooves are drawn wider than the horn and show on the horn alone, so they need
            // not match its outline.
            pen.globalCompositeOperation = 'source-atop'
            for (let index = 0; index < 9; index++) {
              const p = index / 9
              stroke(
                pen,
                [
                  [side * (20 + p * 110), -190 - p * 150],
                  [side * (66 + p * 74), -196 - p * 140],
                  [side * (92 + p * 80), -170 - p * 150],
                ],
                5,
                clear(dark(trim, 0.85), 0.7),
              )
            }
          },
          { shadeWidth: 10, rimWidth: 4 },
        ),
      )
    if (this.has('antlers'))
      both((side) =>
        sheet.solid(
          (pen) => {
            const bone = light(dark(trim, 0.25), 0.1)
            stroke(
              pen,
              [
                [side * 40, -140],
                [side * 88, -240],
                [side * 176, -300],
                [side * 190, -410],
              ],
              20,
              bone,
              0.7,
            )
            // The points of the antler start on or close to the main stem and get thinner with
            // each step, from 20 down to 10.
            stroke(
              pen,
              [
                [side * 92, -236],
                [side * 84, -310],
                [side * 112, -368],
              ],
              14,
              bone,
              0.7,
            )
            stroke(
              pen,
              [
                [side * 150, -284],
                [side * 152, -350],
                [side * 134, -404],
              ],
              12,
              bone,
              0.7,
            )
            stroke(
              pen,
              [
                [side * 172, -312],
                [side * 216, -334],
                [side * 244, -384],
              ],
              12,
              bone,
              0.7,
            )
            stroke(
              pen,
              [
                [side * 60, -190],
                [side * 116, -200],
                [side * 148, -232],
              ],
              10,
              bone,
              0.7,
            )
          },
          { shadeWidth: 6, rimWidth: 3 },
        ),
      )
    if (this.has('flower') || this.has('pins')) {
      // Flowers, pins and ribbon go on the side opposite the turn, where more of the head is in
      // view.
      const side = turn > 0 ? -1 : 1
      const bloom = (x: number, y: number, r: number, colour: string) => {
        sheet.solid(
          (pen) => {
            for (let petal = 0; petal < 6; petal++) {
              const angle = (petal / 6) * Math.PI * 2 + 0.3
              pen.beginPath()
              pen.ellipse(x + Math.cos(angle) * r * 0.62, y + Math.sin(angle) * r * 0.62, r * 0.62, r * 0.42, angle, 0, 7)
              pen.fillStyle = petal % 2 ? colour : light(colour, 0.2)
              pen.fill()
            }
            pen.beginPath()
            pen.arc(x, y, r * 0.3, 0, 7)
            pen.fillStyle = gold
            pen.fill()
          },
          { shadeWidth: 7, rimWidth: 2.4, halo: clear('#05030f', 0.4), haloWidth: 8 },
        )
      }
      if (this.has('flower')) {
        bloom(side * 92, -82, 32, trim)
        bloom(side * 104, -36, 22, light(trim, 0.3))
        bloom(side * 66, -124, 20, mix(trim, '#ffffff', 0.5))
      }
      if (this.has('pins')) {
        sheet.solid((pen) => {
          stroke(
            pen,
            [
              [side * 40, -196],
              [side * 110, -224],
              [side * 176, -236],
            ],
            8,
            gold,
            0.8,
          )
          // Two strings of five beads hang from the shaft, 15 apart, in alternating colours. The
          // flower that follows covers the end of the pins.
          for (const [x, y] of [
            [160, -234],
            [140, -231],
          ] as const)
            for (let index = 0; index < 5; index++) {
              pen.beginPath()
              pen.arc(side * x, y + 16 + index * 15, 4.6, 0, 7)
              pen.fillStyle = index % 2 ? gold : trim
              pen.fill()
            }
        }, small)
        bloom(side * 176, -238, 22, trim)
      }
    }
    if (this.has('ribbon')) {
      const side = turn > 0 ? -1 : 1
      sheet.solid((pen) => {
        for (const way of [-1, 1])
          shape(
            [
              [side * 78, -146],
              [side * 78 + way * 30, -182],
              [side * 78 + way * 62, -170],
              [side * 78 + way * 56, -126],
              [side * 78 + way * 24, -130],
            ],
            trim,
            0.7,
          )(pen)
        shape(
          [
            [side * 78 - 10, -158],
            [side * 78 + 10, -158],
            [side * 78 + 10, -134],
            [side * 78 - 10, -134],
          ],
          light(trim, 0.2),
          0.6,
        )(pen)
      }, small)
    }
    if (this.has('crown') || this.has('circlet')) {
      const crown = this.has('crown')
      sheet.solid(
        (pen) => {
          if (crown) {
            // The outline starts at the left of the base and zigzags across nine points: index 3
            // is a peak at -24, -221 and index 4 a valley at 0, -172. The last term lowers the
            // outer ones, so the crown looks round.
            const points: Point[] = [[-92, -116]]
            for (let index = 0; index <= 8; index++) points.push([-96 + index * 24, (index % 2 ? -228 : -172) + Math.abs(index - 4) * 7])
            points.push([92, -116], [0, -146])
            pen.beginPath()
            // On an empty path the first lineTo acts as a moveTo, so no separate start is needed.
            for (const [x, y] of points) pen.lineTo(x, y)
            pen.closePath()
            pen.fillStyle = trim
            pen.fill()
            // The odd indices are the peaks, and each pearl sits 4 above its tip by the same
            // formula; change both lines together.
            for (let index = 1; index < 8; index += 2) {
              pen.beginPath()
              pen.arc(-96 + index * 24, -232 + Math.abs(index - 4) * 7, 7, 0, 7)
              pen.fillStyle = light(trim, 0.5)
              pen.fill()
            }
          } else {
            stroke(
              pen,
              [
                [-106, -84],
                [t * 0.5, -104],
                [106, -84],
              ],
              8,
              trim,
              0.8,
            )
            shape(
              [
                [t, -116],
                [t + 11, -96],
                [t, -70],
                [t - 11, -96],
              ],
              who.iris ?? '#8fd8ff',
              0.4,
            )(pen)
          }
        },
        { shadeWidth: 8, rimWidth: 3, halo: clear(trim, 0.55), haloWidth: 20 },
      )
      if (crown)
        sheet.solid(
          (pen) => {
            for (let index = -2; index <= 2; index++) {
              pen.beginPath()
              pen.ellipse(index * 34, -146 + Math.abs(index) * 6, 7, 9, 0, 0, 7)
              // The middle and the two outer stones take the eye colour, the other two are red; -1
              // as a remainder counts as odd as well.
              pen.fillStyle = index % 2 ? '#d8405a' : (who.iris ?? '#5ad0ff')
              pen.fill()
            }
          },
          { shadeWidth: 3, rimWidth: 2 },
        )
    }
    if (this.has('headphones'))
      sheet.solid(
        (pen) => {
          // From just past PI to just short of 2 PI the arc passes over the top of the head, and
          // the ear pads hide its ends.
          pen.beginPath()
          pen.arc(0, -60, 128, Math.PI * 1.02, Math.PI * 1.98)
          pen.lineWidth = 17
          pen.strokeStyle = who.cloth2
          pen.stroke()
          both((side) =>
            shape(
              [
                [side * 96, -34],
                [side * 128, -42],
                [side * 144, 8],
                [side * 128, 56],
                [side * 96, 48],
              ],
              trim,
              0.8,
            )(pen),
          )
        },
        { shadeWidth: 10, rimWidth: 4, halo: clear('#05030f', 0.4), haloWidth: 10 },
      )
    if (this.has('goggles'))
      sheet.solid(
        (pen) => {
          stroke(
            pen,
            [
              [-110, -88],
              [0, -116],
              [110, -88],
            ],
            24,
            '#3a2430',
            0.95,
          )
          both((side) => {
            const x = side * 42 + t
            pen.beginPath()
            pen.ellipse(x, -106, 38, 32, 0, 0, 7)
            pen.fillStyle = trim
            pen.fill()
            pen.beginPath()
            pen.ellipse(x, -106, 27, 22, 0, 0, 7)
            const glass = pen.createLinearGradient(x - 20, -126, x + 20, -86)
            glass.addColorStop(0, '#d8fff8')
            glass.addColorStop(0.4, '#3a8a9a')
            glass.addColorStop(1, '#10283a')
            pen.fillStyle = glass
            pen.fill()
          })
        },
        { shadeWidth: 8, rimWidth: 3, halo: clear('#05030f', 0.5), haloWidth: 12 },
      )
    if (this.has('beret'))
      sheet.solid(
        (pen) => {
          shape(
            [
              [-108, -92],
              [-150, -150],
              [-100, -214],
              [20, -228],
              [118, -186],
              [112, -104],
              [0, -134],
            ],
            trim,
            0.9,
          )(pen)
          stroke(
            pen,
            [
              [10, -222],
              [16, -240],
              [26, -250],
            ],
            9,
            trim,
            0.8,
          )
        },
        { shadeWidth: 22, rimWidth: 5, halo: clear('#05030f', 0.5), haloWidth: 14 },
      )
    if (this.has('cap')) {
      // The peak points towards the turn, to the right for a face seen straight on.
      const way = turn >= 0 ? 1 : -1
      sheet.solid(
        shape(
          [
            [-112, -84],
            [-110, -160],
            [-50, -216],
            [40, -216],
            [108, -164],
            [112, -84],
            [0, -112],
          ],
          who.cloth,
          0.9,
        ),
        { shadeWidth: 20, rimWidth: 5 },
      )
      sheet.solid(
        shape(
          [
            [-100, -96],
            [way * 10, -130],
            [way * 130, -92],
            [way * 168, -60],
            [way * 90, -66],
            [0, -84],
            [-94, -72],
          ],
          who.cloth2,
          0.7,
        ),
        { ...small, shadeWidth: 10 },
      )
      sheet.solid(
        shape(
          [
            [way * 20, -186],
            [way * 44, -166],
            [way * 20, -142],
            [-way * 4, -166],
          ],
          trim,
          0.6,
        ),
        small,
      )
    }
    if (this.has('hat') || this.has('fedora') || this.has('witchHat')) {
      // The three hats share the shadow and the brim. Hat and fedora have the same crown and
      // differ in the width of the brim alone, 214 against 176.
      const witch = this.has('witchHat')
      const wide = witch ? 236 : this.has('hat') ? 214 : 176
      // A soft shadow of the brim falls on the forehead and hair before the hat is painted over
      // its upper part.
      sheet.soft(
        (pen) =>
          shape(
            [
              [-110, -80],
              [110, -80],
              [104, -14],
              [0, -24],
              [-104, -14],
            ],
            clear(sheet.shade, 0.75),
            0.6,
          )(pen),
        12,
        0.7,
      )
      if (witch)
        sheet.solid(
          (pen) => {
            shape(
              [
                [-118, -112],
                [-76, -240],
                [-24, -350],
                [64, -420],
                [150, -400],
                [92, -366],
                [74, -290],
                [100, -200],
                [118, -112],
                [0, -86],
              ],
              who.cloth,
              0.8,
            )(pen)
            // The band and the creases keep to the crown just painted, so they can run past its
            // edges.
            pen.globalCompositeOperation = 'source-atop'
            stroke(
              pen,
              [
                [-120, -138],
                [0, -112],
                [122, -138],
              ],
              34,
              trim,
              0.95,
            )
            for (let index = 0; index < 4; index++)
              stroke(
                pen,
                [
                  [-70 + index * 46, -150],
                  [-40 + index * 30, -260],
                  [30 + index * 14, -360],
                ],
                12,
                clear(dark(who.cloth, 0.6), 0.5),
              )
          },
          { shadeWidth: 24, rimWidth: 5 },
        )
      else
        sheet.solid(
          (pen) => {
            shape(
              [
                [-112, -104],
                [-104, -196],
                [-66, -232],
                [0, -214],
                [66, -232],
                [104, -196],
                [112, -104],
                [0, -84],
              ],
              who.cloth,
              0.9,
            )(pen)
            pen.globalCompositeOperation = 'source-atop'
            stroke(
              pen,
              [
                [-118, -124],
                [0, -104],
                [118, -124],
              ],
              34,
              trim,
              0.95,
            )
          },
          { shadeWidth: 22, rimWidth: 5 },
        )
      // The brim comes last, so it covers the lower edge of the crown and shades it with its halo.
      sheet.solid(
        shape(
          [
            [-wide, -92],
            [-120, -134],
            [0, -112],
            [120, -134],
            [wide, -92],
            [130, -64],
            [0, -52],
            [-130, -64],
          ],
          who.cloth,
          0.9,
        ),
        { shadeWidth: 16, rimWidth: 5, halo: clear('#05030f', 0.55), haloWidth: 20 },
      )
    }
    if (this.has('hood'))
      sheet.solid(
        (pen) => {
          pen.beginPath()
          trace(
            pen,
            [
              [0, -240],
              [92, -212],
              [150, -106],
              [164, 40],
              [156, 190],
              [120, 280],
              [0, 306],
              [-120, 280],
              [-156, 190],
              [-164, 40],
              [-150, -106],
              [-92, -212],
            ],
            true,
            1,
          )
          // This second outline in the same path is the opening for the face; its upper part moves
          // with the turn.
          trace(
            pen,
            [
              [t * 0.6, -182],
              [78 + t * 0.4, -136],
              [108 + t * 0.2, -20],
              [102, 110],
              [44, 212],
              [0, 232],
              [-44, 212],
              [-102, 110],
              [-108 + t * 0.2, -20],
              [-78 + t * 0.4, -136],
            ],
            true,
            1,
          )
          pen.fillStyle = who.cloth
          // The even-odd rule leaves the inner outline empty. Both run in the same direction, so
          // the usual rule would fill the opening and cover the face.
          pen.fill('evenodd')
          pen.globalCompositeOperation = 'source-atop'
          pen.filter = 'blur(3px)'
          both((side) => {
            for (let index = 0; index < 5; index++)
              stroke(
                pen,
                [
                  [side * (20 + index * 18), -226 + index * 8],
                  [side * (112 + index * 9), -70],
                  [side * (116 + index * 9), 160 + index * 18],
                ],
                12,
                clear(index % 2 ? light(who.cloth, 0.3) : dark(who.cloth, 0.6), 0.38),
              )
          })
          pen.filter = 'none'
          pen.beginPath()
          // The border lies about 4 outside the opening, and source-atop is still on, so the half
          // that would fall on the face is dropped.
          trace(
            pen,
            [
              [t * 0.6, -186],
              [80 + t * 0.4, -140],
              [112 + t * 0.2, -20],
              [106, 112],
              [46, 216],
              [0, 238],
              [-46, 216],
              [-106, 112],
              [-112 + t * 0.2, -20],
              [-80 + t * 0.4, -140],
            ],
            true,
            1,
          )
          pen.lineWidth = 9
          pen.strokeStyle = clear(trim, 0.8)
          pen.stroke()
        },
        { shadeWidth: 26, rimWidth: 6, halo: clear('#05030f', 0.6), haloWidth: 26 },
      )
    // The mask is worn pushed to the side of the head opposite the turn, at 0.62 of its size and
    // leaning outwards; it is drawn upright about its own origin.
    if (this.has('foxMask'))
      sheet.at(turn > 0 ? -96 : 96, -140, 0.62, turn > 0 ? -0.5 : 0.5, () => {
        sheet.solid(
          (pen) => {
            shape(
              [
                [-96, -130],
                [-70, -70],
                [0, -54],
                [70, -70],
                [96, -130],
                [108, -10],
                [60, 70],
                [0, 120],
                [-60, 70],
                [-108, -10],
              ],
              '#f6efe6',
              0.55,
            )(pen)
            both((side) => {
              stroke(
                pen,
                [
                  [side * 20, 24],
                  [side * 46, 4],
                  [side * 74, -8],
                ],
                13,
                '#1a1020',
                0.4,
              )
              stroke(
                pen,
                [
                  [side * 84, -110],
                  [side * 80, -80],
                  [side * 66, -62],
                ],
                16,
                '#c8324a',
                0.5,
              )
              stroke(
                pen,
                [
                  [side * 88, 20],
                  [side * 64, 34],
                  [side * 44, 36],
                ],
                7,
                '#c8324a',
                0.4,
              )
              stroke(
                pen,
                [
                  [side * 80, 40],
                  [side * 60, 50],
                  [side * 44, 50],
                ],
                6,
                '#c8324a',
                0.4,
              )
            })
            shape(
              [
                [-12, 92],
                [12, 92],
                [0, 112],
              ],
              '#1a1020',
              0.7,
            )(pen)
            shape(
              [
                [0, -44],
                [10, -20],
                [0, 0],
                [-10, -20],
              ],
              '#c8324a',
              0.6,
            )(pen)
          },
          { shadeWidth: 16, rimWidth: 4, halo: clear('#05030f', 0.5), haloWidth: 14 },
        )
      })
  }

  /** What covers the face altogether. */
  helmet(): void {
    // Each kind brings a whole cover with its own eyes or lenses, placed by the turn like the face
    // below. Several at once are painted one over another.
    const { who, sheet, turn } = this
    const trim = who.trim ?? gold
    const t = turn * 20
    const eyes = who.iris ?? '#ffd58a'
    const leather = { shadeWidth: 20, rimWidth: 5, halo: clear('#05030f', 0.5), haloWidth: 16 }
    if (this.has('helm')) {
      sheet.solid(
        (pen) => {
          // The plume is painted before the shell, which hides the point where its 30 feathers
          // start.
          for (let index = 0; index < 30; index++) {
            const bend = index * 4
            stroke(
              pen,
              [
                [0, -190],
                [-40 - bend, -270 + bend * 0.3],
                [-120 - bend * 0.9, -230 + bend * 1.4],
                [-150 - bend * 0.3, -110 + bend * 2],
              ],
              22,
              mix(trim, index % 2 ? '#ffffff' : '#4a1020', 0.22),
              0.4,
            )
          }
        },
        { shadeWidth: 14, rimWidth: 3 },
      )
      sheet.solid(
        shape(
          [
            [0, -206],
            [74, -186],
            [120, -104],
            [124, 20],
            [104, 110],
            [50, 168],
            [0, 190],
            [-50, 168],
            [-104, 110],
            [-124, 20],
            [-120, -104],
            [-74, -186],
          ],
          who.cloth,
          0.9,
        ),
        leather,
      )
      sheet.solid(
        (pen) => {
          shape(
            [
              [-104 + t * 0.4, -20],
              [t, -34],
              [104 + t * 0.4, -20],
              [100 + t * 0.4, 14],
              [t, 8],
              [-100 + t * 0.4, 14],
            ],
            '#08060e',
            0.5,
          )(pen)
          for (let row = 0; row < 3; row++)
            for (let hole = 0; hole < 4; hole++) {
              // The breathing holes set no fill of their own and take the one the pen holds after
              // the slit. They lie to the right of the ridge alone.
              pen.beginPath()
              pen.ellipse(t + 34 + hole * 16, 66 + row * 20, 4.4, 6, 0, 0, 7)
              pen.fill()
            }
        },
        { shadeWidth: 0, rimWidth: 0 },
      )
      // The eyes glow through the slit, so they need to follow it; the strokes go straight onto
      // the sheet, without shade or rim.
      for (const side of [-1, 1]) {
        sheet.glow(this.across(side * 42), -9, 60, eyes, 1)
        stroke(
          sheet.pen,
          [
            [this.across(side * 42) - 16, -9],
            [this.across(side * 42), -13],
            [this.across(side * 42) + 16, -9],
          ],
          9,
          light(eyes, 0.5),
          0.5,
        )
      }
      sheet.solid(
        (pen) => {
          stroke(
            pen,
            [
              [t * 0.2, -206],
              [t, -60],
              [t, 60],
              [t * 0.6, 188],
            ],
            13,
            trim,
            0.9,
          )
          stroke(
            pen,
            [
              [-122, -38],
              [t, -54],
              [122, -38],
            ],
            9,
            trim,
            0.9,
          )
        },
        { shadeWidth: 4, rimWidth: 2 },
      )
    }
    if (this.has('beak')) {
      // The beak points towards the turn, and each of its points is mirrored by this factor.
      const way = turn >= 0 ? 1 : -1
      sheet.solid(
        shape(
          [
            [0, -150],
            [92, -110],
            [110, 0],
            [92, 90],
            [40, 150],
            [-40, 150],
            [-92, 90],
            [-110, 0],
            [-92, -110],
          ],
          who.cloth2,
          1,
        ),
        leather,
      )
      sheet.solid(
        shape(
          [
            [way * -34, -6],
            [way * 40, -14],
            [way * 96, 40],
            [way * 128, 130],
            [way * 124, 214],
            [way * 70, 150],
            [way * 0, 100],
            [way * -36, 60],
          ],
          light(who.cloth2, 0.1),
          0.8,
        ),
        {
          ...leather,
          inside: (pen) => {
            for (let index = 0; index < 6; index++)
              stroke(
                pen,
                [
                  [way * (10 + index * 16), -10 + index * 30],
                  [way * (36 + index * 15), 30 + index * 26],
                  [way * (20 + index * 15), 74 + index * 22],
                ],
                4,
                clear(dark(who.cloth2, 0.7), 0.7),
              )
          },
        },
      )
      for (const side of [-1, 1]) {
        const x = this.across(side * 46)
        sheet.solid(
          (pen) => {
            for (const [r, colour] of [
              [33, trim],
              [26, '#0c1018'],
            ] as const) {
              pen.beginPath()
              pen.ellipse(x, -14, r, r, 0, 0, 7)
              pen.fillStyle = colour
              pen.fill()
            }
            const glass = pen.createRadialGradient(x - 6, -20, 2, x, -14, 26)
            glass.addColorStop(0, light(eyes, 0.5))
            glass.addColorStop(1, clear(eyes, 0.1))
            pen.fillStyle = glass
            // No new path is begun, so this fills the last circle again, the dark glass of radius
            // 26, and leaves the ring of trim around it.
            pen.fill()
          },
          { shadeWidth: 5, rimWidth: 2 },
        )
        sheet.glow(x, -14, 70, eyes, 0.7)
      }
    }
    if (this.has('visor')) {
      sheet.solid(
        shape(
          [
            [-104, -22],
            [t, -34],
            [104, -22],
            [100, 26],
            [t * 1.3, 40],
            [-100, 26],
          ],
          '#141026',
          0.7,
        ),
        {
          ...leather,
          rimWidth: 3,
          inside: (pen) => {
            const wash = pen.createLinearGradient(-100, 0, 100, 0)
            wash.addColorStop(0, clear(trim, 0.9))
            wash.addColorStop(0.5, clear(eyes, 0.7))
            wash.addColorStop(1, clear('#ff5ab0', 0.8))
            pen.fillStyle = wash
            // Twelve thin stripes, 6 apart and 2.4 high, carry one gradient across the visor and
            // leave dark gaps between them.
            for (let y = -30; y < 40; y += 6) pen.fillRect(-110, y, 220, 2.4)
          },
        },
      )
      sheet.glow(t, 4, 170, eyes, 0.5)
    }
    if (this.has('glass')) {
      sheet.solid(
        (pen) => {
          // The glass is almost clear in the middle and brightens towards its edge at radius 202,
          // so the face stays visible and the ball looks round.
          const wash = pen.createRadialGradient(-60, -90, 30, 0, -20, 206)
          wash.addColorStop(0, clear('#ffffff', 0.3))
          wash.addColorStop(0.5, clear('#bfe4ff', 0.07))
          wash.addColorStop(0.9, clear('#bfe4ff', 0.2))
          wash.addColorStop(1, clear('#ffffff', 0.65))
          pen.beginPath()
          pen.arc(0, -16, 202, 0, 7)
          pen.fillStyle = wash
          pen.fill()
          stroke(
            pen,
            [
              [-164, -30],
              [-136, -126],
              [-60, -178],
            ],
            22,
            clear('#ffffff', 0.6),
            0.2,
          )
          stroke(
            pen,
            [
              [130, 90],
              [158, 40],
              [166, -20],
            ],
            12,
            clear('#ffffff', 0.4),
            0.2,
          )
        },
        { shadeWidth: 0, rimWidth: 0 },
      )
      sheet.solid(
        (pen) => {
          pen.beginPath()
          // Angles from 0 to PI give the lower half of the ring, the part that passes in front of
          // the neck.
          pen.ellipse(0, 190, 132, 30, 0, 0, Math.PI)
          pen.lineWidth = 26
          pen.strokeStyle = light(who.cloth, 0.1)
          pen.stroke()
        },
        { shadeWidth: 10, rimWidth: 4, halo: clear('#05030f', 0.5), haloWidth: 12 },
      )
    }
  }

  /**
   * Birds, cats, orbs and butterflies around the figure. They are painted last and outside the
   * tilt of head and body, so they stay level when the head leans.
   */
  companions(): void {
    const { who, sheet, turn } = this
    const trim = who.trim ?? gold
    // Raven and cat sit on the shoulder opposite the turn, so the face does not look into them;
    // given both, they share that place.
    const side = turn > 0 ? -1 : 1
    const w = this.shoulder
    const random = new Random(`${this.seed}company`)
    const lit = { shadeWidth: 12, rimWidth: 4, halo: clear('#05030f', 0.45), haloWidth: 14 }
    if (this.has('raven'))
      sheet.at(side * w * 0.9, 226, 1, 0, () => {
        sheet.solid((pen) => {
          const c = '#17141f'
          shape(
            [
              [side * -14, -6],
              [side * -34, -60],
              [side * -20, -104],
              [side * 8, -122],
              [side * 34, -92],
              [side * 56, -20],
              [side * 66, 70],
              [side * 40, 40],
              [side * 14, 4],
            ],
            c,
            0.8,
          )(pen)
          shape(
            [
              [side * -8, -112],
              [side * -44, -104],
              [side * -62, -88],
              [side * -34, -86],
              [side * -8, -88],
            ],
            '#2c2836',
            0.6,
          )(pen)
          for (let index = 0; index < 9; index++)
            stroke(
              pen,
              [
                [side * (12 - index), -80 + index * 9],
                [side * (34 + index), -36 + index * 9],
                [side * (46 + index * 2), 10 + index * 7],
              ],
              8,
              clear(index % 2 ? '#4a5a8a' : '#08060c', 0.8),
              0.3,
            )
          stroke(
            pen,
            [
              [0, -4],
              [side * -2, 8],
              [side * -8, 16],
            ],
            6,
            '#3a3038',
            0.7,
          )
        }, lit)
        // The eye is put on the sheet after the body of the raven, in the same local frame, and
        // its glow lies beneath the bright dot.
        sheet.glow(side * -12, -102, 16, trim, 1)
        sheet.pen.fillStyle = light(trim, 0.4)
        sheet.pen.beginPath()
        sheet.pen.arc(side * -12, -102, 4.4, 0, 7)
        sheet.pen.fill()
      })
    if (this.has('cat'))
      sheet.at(side * w * 0.86, 232, 1.05, 0, () => {
        const c = mix(trim, '#ffffff', 0.1)
        sheet.solid((pen) => {
          stroke(
            pen,
            [
              [side * 40, -6],
              [side * 74, 50],
              [side * 54, 120],
              [side * 76, 160],
            ],
            21,
            c,
            0.6,
          )
          shape(
            [
              [side * -50, 4],
              [side * -46, -34],
              [side * 0, -52],
              [side * 46, -36],
              [side * 56, 8],
              [0, 18],
            ],
            c,
            0.9,
          )(pen)
          shape(
            [
              [side * -80, -44],
              [side * -74, -78],
              [side * -82, -110],
              [side * -58, -92],
              [side * -36, -92],
              [side * -14, -108],
              [side * -18, -74],
              [side * -22, -42],
              [side * -50, -26],
            ],
            c,
            0.6,
          )(pen)
        }, lit)
        for (const dx of [-64, -36])
          stroke(
            sheet.pen,
            [
              [side * dx - 7, -64],
              [side * dx, -59],
              [side * dx + 7, -64],
            ],
            4,
            '#2a1a28',
            0.5,
          )
        stroke(
          sheet.pen,
          [
            [side * -54, -50],
            [side * -50, -47],
            [side * -46, -50],
          ],
          4,
          '#c85a6a',
          0.7,
        )
      })
    if (this.has('orbs'))
      for (let index = 0; index < 5; index++) {
        // Five orbs stand on an arc over the head from 1.05 PI to 1.95 PI; the middle one, at 1.5
        // PI, is at the top, 0, -246.
        const angle = Math.PI * (1.05 + index * 0.225)
        const [x, y] = [Math.cos(angle) * 255, -10 + Math.sin(angle) * 236]
        const colour = index % 2 ? trim : (who.iris ?? trim)
        sheet.glow(x, y, 92, colour, 0.9)
        sheet.solid(
          (pen) => {
            pen.beginPath()
            pen.arc(x, y, 19, 0, 7)
            pen.fillStyle = light(colour, 0.5)
            pen.fill()
          },
          { shadeWidth: 8, rimWidth: 3 },
        )
      }
    if (this.has('butterflies'))
      for (let index = 0; index < 7; index++) {
        const [x, y] = [random.between(-270, 270), random.between(-250, 300)]
        // A butterfly that would land on the face is dropped, not moved, so there are at most
        // seven. A place such as 100, 0 is skipped, while 200, 0 is kept.
        if (Math.abs(x) < 130 && y > -220 && y < 190) continue
        sheet.at(x, y, random.between(0.6, 1.2), random.between(-0.7, 0.7), () => {
          sheet.glow(0, 0, 56, trim, 0.6)
          sheet.solid(
            (pen) => {
              for (const way of [-1, 1]) {
                shape(
                  [
                    [0, 0],
                    [way * 20, -30],
                    [way * 42, -24],
                    [way * 34, 0],
                    [way * 8, 5],
                  ],
                  trim,
                  0.9,
                )(pen)
                shape(
                  [
                    [0, 3],
                    [way * 24, 6],
                    [way * 27, 25],
                    [way * 10, 24],
                  ],
                  light(trim, 0.3),
                  0.9,
                )(pen)
              }
              stroke(
                pen,
                [
                  [0, -12],
                  [0, 4],
                  [0, 20],
                ],
                5,
                '#2a1a30',
                0.5,
              )
            },
            { shadeWidth: 5, rimWidth: 2 },
          )
        })
      }
  }

  /**
   * Sets the painting order and the tilt of each group. Hair and extras are split into a part
   * before the body and a part after the face, because they pass both behind and in front of the
   * figure.
   */
  draw(): void {
    const { who, sheet } = this
    const tilt = who.tilt ?? this.turn * 0.08
    // Going to 0, 150, tilting, and going back makes the head lean about the neck. With a tilt on
    // its own it would swing about the middle of the face and come off the neck.
    const head = (draw: () => void) => sheet.at(0, 150, 1, tilt, () => sheet.at(0, -150, 1, 0, draw))
    head(() => {
      this.extrasBehind()
      this.backHair()
    })
    // Moves the body up under the shorter chins: a child's ends at 134 and a woman's at 146,
    // against 154 for a man, and without this the neck would look long.
    const lift = this.age === 0 ? -34 : this.woman ? -14 : 0
    // The body leans slightly against the turn, by -0.014 at 0.4, about its own point at y 220.
    // Clothes are painted within this call, so they lean with it.
    sheet.at(0, 220 + lift, 1, this.turn * -0.035, () => sheet.at(0, -220, 1, 0, () => this.body()))
    head(() => {
      this.face()
      this.frontLocks()
      this.hair()
      // Helm, beak and visor go below the extras, so that a hat or goggles can sit on them.
      if (!this.has('glass')) this.helmet()
      this.extras()
      // A glass ball encloses the head with all that is worn on it, so it has to be painted after
      // the extras. When it is combined with another helmet, that one is moved here as well.
      if (this.has('glass')) this.helmet()
    })
    this.companions()
  }
}

/**
 * The single way in from outside. The seed fixes the random details: folds, strands, freckles and
 * the like. The face is centred near x and y, and with the default scale of 1.3 the top of the
 * skull at -160 lands at 430 - 208 = 222.
 */
export function person(sheet: Sheet, who: Person, seed: string): void {
  const scale = who.scale ?? 1.3
  sheet.at(who.x ?? 400, who.y ?? 430, scale, 0, () => new Figure(sheet, who, seed).draw())
}
