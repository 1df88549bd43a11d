// Things that stand in several pictures. Each is drawn in a box of 100 units and set with `at`.
import { arch, box, colour, disc, fill, group, line, type Paper, star } from './kit.ts'

export const at = (x: number, y: number, size: number, ...parts: string[]): string =>
  group(`transform="translate(${x} ${y}) scale(${size / 100})"`, ...parts)

/** An open book whose pages let out light. */
export function openBook(p: Paper): string {
  const left = 'M50 82C40 72 22 69 6 72V34C22 31 40 34 50 44Z'
  const right = 'M50 82C60 72 78 69 94 72V34C78 31 60 34 50 44Z'
  const lines =
    'M15 45C25 44 34 46 42 51M15 53C25 52 34 54 42 59M15 61C25 60 34 62 42 67M85 45C75 44 66 46 58 51M85 53C75 52 66 54 58 59M85 61C75 60 66 62 58 67'
  return [
    fill('M50 90C40 80 20 77 2 80V40H98V80C80 77 60 80 50 90Z', p.down('#6C50FF', '#2A1F78')),
    fill(
      left,
      p.linear(
        [
          [0, '#FFFFFF'],
          [1, '#C7B8FF'],
        ],
        [0, 0, 1, 0.6],
      ),
    ),
    fill(
      right,
      p.linear(
        [
          [0, '#D9CEFF'],
          [0.4, '#FFFFFF'],
          [1, '#DCD2FF'],
        ],
        [0, 0, 1, 0.4],
      ),
    ),
    line(lines, '#8F7FD6', 1.6, 'stroke-linecap="round" opacity=".7"'),
    line('M50 44V82', '#7B69CE', 1.4),
    line('M2 80C20 77 40 80 50 90C60 80 80 77 98 80', p.gold(), 1.8, 'stroke-linecap="round"'),
    fill('M76 71V92L80 88 84 93V71Z', p.down(colour.gold, colour.bronze)),
  ].join('')
}

/** Stars rising, to stand over a book or a gift. */
export const rising = (p: Paper): string =>
  p.glow(50, 26, 26, colour.amber, 0.45) +
  fill(star(50, 18, 15), p.gold()) +
  fill(star(26, 26, 6) + star(75, 28, 7.5) + star(64, 6, 4), colour.moon) +
  fill(disc(36, 9, 1.5) + disc(20, 14, 1.2) + disc(82, 13, 1.4), colour.mist)

/** A stage mask, half in light. */
export function mask(p: Paper): string {
  const face = 'M16 16C30 8 70 8 84 16C90 46 84 78 50 94C16 78 10 46 16 16Z'
  return [
    fill(
      face,
      p.linear(
        [
          [0, '#FFFFFF'],
          [0.5, '#D9CEFF'],
          [1, '#8F78F0'],
        ],
        [0, 0, 1, 0.7],
      ),
    ),
    p.within(face, fill('M50 0H100V100H50Z', p.down('#7B61F5', '#33258C'))),
    fill('M25 40C31 33 40 34 44 42C37 46 30 46 25 40ZM38 68C44 74 56 74 62 68C58 80 42 80 38 68Z', '#221A52'),
    fill('M75 40C69 33 60 34 56 42C63 46 70 46 75 40Z', colour.gold),
    fill('M50 68C56 74 58 72 62 68C59 77 55 77 50 77Z', colour.gold),
    line(face, p.gold(), 2),
    fill(star(66, 24, 7), colour.gold),
  ].join('')
}

/** A print of a small landscape: the paper that pictures are drawn on. */
export function sheet(p: Paper, frameOf: string, sky: string): string {
  return [
    fill(box(14, 8, 72, 84, 7), '#000', 'opacity=".25" transform="translate(2 3)"'),
    fill(box(14, 8, 72, 84, 7), frameOf),
    p.within(
      box(21, 15, 58, 56, 3),
      fill(box(21, 15, 58, 56), sky),
      fill(disc(62, 30, 8), colour.moon),
      fill('M14 72L38 40 54 60 64 50 86 72Z', '#2A1F78'),
      fill('M38 40L46 50 40 48 34 52 31 49.500Z', '#D9CEFF'),
      fill(star(33, 26, 4) + star(48, 22, 2.6), '#FFF'),
    ),
  ].join('')
}

/** A tied box; the lid and the bow are gold on violet. */
export function gift(p: Paper, body: [string, string]): string {
  return [
    fill(
      'M16 48H84V88Q84 94 78 94H22Q16 94 16 88Z',
      p.linear([
        [0, body[0]],
        [1, body[1]],
      ]),
    ),
    fill('M43 48H57V94H43Z', p.gold()),
    fill(
      box(10, 34, 80, 17, 4),
      p.linear(
        [
          [0, body[0]],
          [1, body[1]],
        ],
        [0, -0.8, 0.3, 1.4],
      ),
    ),
    fill(box(42, 34, 16, 17), p.down(colour.moon, colour.amber)),
    fill('M10 48H90V51H10Z', '#000', 'opacity=".14"'),
    fill(
      'M50 34C40 36 24 34 22 24C21 15 33 11 41 18C46 23 49 29 50 34ZM50 34C60 36 76 34 78 24C79 15 67 11 59 18C54 23 51 29 50 34Z',
      p.gold(),
    ),
    fill('M47 31C42 31 31 30 30 24C31 20 37 21 41 25ZM53 31C58 31 69 30 70 24C69 20 63 21 59 25Z', '#9A6A2C', 'opacity=".55"'),
    fill(
      disc(50, 33, 5),
      p.radial(
        [
          [0, '#FFF'],
          [1, colour.amber],
        ],
        [0.4, 0.35, 0.7],
      ),
    ),
  ].join('')
}

/** The coin of the app's points: soft at the edge like a ball of fluff, a star on its face. */
export function coin(p: Paper): string {
  const n = 12
  const edge = Array.from({ length: n }, (_, i) => {
    const [a, b] = [((i - 0.5) * 2 * Math.PI) / n, ((i + 0.5) * 2 * Math.PI) / n]
    const point = (t: number): string => `${50 + 41 * Math.cos(t)} ${50 + 41 * Math.sin(t)}`
    return `${i ? '' : `M${point(a)}`}A11.500 11.500 0 0 1 ${point(b)}`
  }).join('')
  return [
    fill(
      `${edge}Z`,
      p.linear(
        [
          [0, colour.moon],
          [0.5, colour.gold],
          [1, colour.bronze],
        ],
        [0, 0, 0.7, 1],
      ),
    ),
    fill(
      disc(50, 50, 35),
      p.linear(
        [
          [0, '#E59A32'],
          [1, '#FFD76A'],
        ],
        [0, 0, 0.7, 1],
      ),
    ),
    fill(star(50, 50, 28, 0.2), '#FFFBE8'),
  ].join('')
}

/** A glass of running sand. */
export function hourglass(p: Paper): string {
  const glass = 'M28 16H72C72 36 58 42 55 50C58 58 72 64 72 84H28C28 64 42 58 45 50C42 42 28 36 28 16Z'
  return [
    fill(
      glass,
      p.linear([
        [0, '#CFC5FF', 0.5],
        [1, '#6C50FF', 0.6],
      ]),
    ),
    fill('M34 28C36 38 46 43 50 50C54 43 64 38 66 28ZM32 82C34 72 44 70 50 62C56 70 66 72 68 82Z', p.gold()),
    line('M50 50V66', colour.gold, 1.6),
    line(glass, '#E6DFFF', 2, 'opacity=".8"'),
    fill(box(20, 8, 60, 9, 3) + box(20, 83, 60, 9, 3), p.gold()),
  ].join('')
}

/** A traveller from behind, in a cloak, a lantern in the hand. */
export function traveller(p: Paper, shade = '#1A1340'): string {
  return [
    p.glow(73, 60, 30, colour.amber, 0.9),
    fill(
      'M47 10C55 10 59 17 58 25C60 28 63 31 65 37C70 52 72 76 74 96C60 99 36 99 22 96C25 74 27 52 32 37C34 31 36 28 38 25C36 16 40 10 47 10Z',
      shade,
    ),
    line('M65 40C69 43 72 46 73 50', shade, 4.5, 'stroke-linecap="round"'),
    line(
      'M47 10C55 10 59 17 58 25C60 28 63 31 65 37C70 52 72 76 74 96',
      p.linear([
        [0, colour.amber, 0.2],
        [0.5, colour.amber],
        [1, colour.amber, 0.2],
      ]),
      1.2,
    ),
    line('M73 50V54', colour.gold, 1),
    fill(arch(69.5, 54, 7, 10, 1), p.down('#FFF', colour.gold)),
  ].join('')
}

/** A lock with an arched body and a star for its keyhole. */
export function lock(p: Paper, body: string): string {
  return [
    line('M32 46V32C32 8 68 8 68 32V46', p.gold(), 8, 'stroke-linecap="round"'),
    fill(box(18, 42, 64, 50, 11), body),
    line(box(18, 42, 64, 50, 11), p.gold(), 2.5),
    fill(star(50, 66, 15, 0.2), colour.moon),
  ].join('')
}

/** A head and shoulders. */
export const bust = (paint: string): string => fill(`${disc(50, 36, 19)}M10 98C10 70 28 60 50 60S90 70 90 98Z`, paint)

/** A folder with a star on its front. */
export function folder(p: Paper): string {
  return [
    fill('M8 24Q8 16 16 16H36L46 27H84Q92 27 92 35V76Q92 84 84 84H16Q8 84 8 76Z', p.down('#5B47CC', '#2A1F78')),
    fill(box(20, 24, 56, 40, 3), p.down('#FFF', '#CFC5FF')),
    fill('M4 46Q3 39 10 39H90Q97 39 96 46L91 78Q90 85 83 85H17Q10 85 9 78Z', p.down('#9A85FF', '#5640D8')),
    line('M4 46Q3 39 10 39H90Q97 39 96 46L91 78Q90 85 83 85H17Q10 85 9 78Z', p.gold(), 1.4),
    fill(star(50, 62, 13), p.gold()),
  ].join('')
}

/** An investigator in hat and belted coat, seen from behind, a case in the hand, lit from the left. */
export function investigator(p: Paper, shade = '#120E30'): string {
  const rim = p.linear([
    [0, colour.gold],
    [0.6, colour.amber],
    [1, colour.amber, 0.2],
  ])
  return [
    fill('M38 84L39 96C35 97 33 98 33 100H47V84ZM62 84L61 96C65 97 67 98 67 100H53V84Z', shade),
    fill(
      'M41 27C34 29 30 32 29 39L25 61C24 66 30 67 31 63L35 49L36 54C34 66 31 77 29 88C36 91 44 91 50 88C56 91 64 91 71 88C69 77 66 66 64 54L65 49L69 63C70 67 76 66 75 61L71 39C70 32 66 29 59 27L57 20H43Z',
      shade,
    ),
    fill('M39 18C37 8 40 3 46 5C48 6 52 6 54 5C60 3 63 8 61 18C67 18 72 19 72 21C72 24 62 26 50 26S28 24 28 21C28 19 33 18 39 18Z', shade),
    fill('M70 64H76V69H83V81H63V69H70Z', shade),
    line('M36.5 54C44 56 56 56 63.5 54M50 56V88', '#3A2E86', 1.2, 'opacity=".8"'),
    line('M28 21C28 19 33 18 39 18C37 8 40 3 46 5', rim, 1.3, 'stroke-linecap="round"'),
    line('M41 27C34 29 30 32 29 39L25 61M35 49L36 54C34 66 31 77 29 88', rim, 1.3, 'stroke-linecap="round" stroke-linejoin="round"'),
  ].join('')
}

/** An adventurer in a hood, the sword raised, the cape in the wind, lit from the right. */
export function adventurer(p: Paper, shade = '#120E30'): string {
  const steel = p.down('#FFFFFF', '#9C87FF')
  return [
    fill(
      'M42 31C30 36 24 50 8 53C0 54 -8 50 -14 43C-13 55 -5 61 -12 74C-1 70 7 78 3 91C18 88 32 86 42 72L56 34Z',
      p.linear(
        [
          [0, '#C4B4FF'],
          [1, '#5E48DC'],
        ],
        [1, 0, 0, 0.6],
      ),
    ),
    fill('M79 29L94 -12 99 -17 99 -10 84 31Z', steel),
    fill('M38 62L35 82 32 96 27 100H40L43 86 50 70 56 85 58 100H72L66 95 65 82 61 62Z', shade),
    fill(
      'M50 9C56 9 60 14 60 19C60 23 59 26 57 28C64 29 68 32 69 37L65 44C63 48 60 51 60 54L64 69C56 72 43 72 35 69L40 54C40 51 36 48 35 44L31 37C32 32 37 29 44 28C41 25 40 22 40 18L35 11C40 13 45 9 50 9Z',
      shade,
    ),
    line('M34 37L29 48 39 53M66 36L77 42 81 31', shade, 6.5, 'stroke-linecap="round" stroke-linejoin="round"'),
    line('M76 26L88 30', colour.gold, 2.6, 'stroke-linecap="round"'),
    line('M39.5 54C46 56 54 56 60.5 54', colour.amber, 1.8),
    line(
      'M50 9C56 9 60 14 60 19C60 23 59 26 57 28C64 29 68 32 69 35M61 57L64 69M63 72L65 82 66 95 72 100',
      colour.mist,
      1.2,
      'opacity=".8" stroke-linecap="round" stroke-linejoin="round"',
    ),
  ].join('')
}
