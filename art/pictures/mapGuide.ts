// The guide to the chapter map: a sheet of old paper with a trail from one thing to the next. It is as tall as two screens and holds
// much text, so all of it is shapes, without mist and blurs: sharp on every phone and a tenth of a painted picture's size.
import { arch, box, chance, colour, disc, fill, glyph, group, line, Paper, type Pictures, rule, star, stars } from '../kit.ts'
import { brown, ink, printedFrame, torn } from '../relics.ts'

/**
 * `lead` and `lines` are already broken into lines, since each string is drawn on its own row and
 * nothing wraps it. There is room for two lead lines, at 182 and 203; a third at 224 would run
 * into the rule at 226. `parts` needs exactly four entries, although the type does not say so: a
 * fifth would find no drawing in `things` and throw.
 */
type Guide = {
  fonts: [title: 'display' | 'serif-ja' | 'serif-zh', text: 'text-ja' | 'text-zh']
  title: string
  lead: string[]
  parts: { head: string; lines: string[] }[]
}

/**
 * The parts come in the same order in each language, because the drawing beside a part is chosen
 * by its index alone. Moving a part in one language would put it next to the wrong picture.
 */
const guides: Record<'cn' | 'en' | 'ja', Guide> = {
  en: {
    fonts: ['display', 'text-zh'],
    title: 'Your journal',
    lead: ['It keeps what your investigator has seen,', 'and the map of the chapter you play.'],
    parts: [
      { head: 'Restore the map', lines: ['Two Image Sheets bring', 'it back. It becomes the', 'background of your play.'] },
      { head: 'Read the places', lines: ['Each has points to explore.', 'Bars hide them until the', 'map is restored.'] },
      { head: 'Find yourself', lines: ['The pin names the place', 'where you are, and what', 'draws the eye there.'] },
      { head: 'Keep it', lines: ['Tap the map to enlarge it.', 'Press and hold to save it', 'or set it as background.'] },
    ],
  },
  cn: {
    fonts: ['serif-zh', 'text-zh'],
    title: '冒险手记',
    lead: ['这里记下调查员见过的一切，', '还有当前章节的地图。'],
    parts: [
      { head: '复原地图', lines: ['使用两张相纸，', '画面便会重现，', '并成为冒险的背景。'] },
      { head: '读懂地点', lines: ['每个地点都有可探索', '之处。地图复原之前，', '它们会被墨条遮住。'] },
      { head: '知道自己在哪', lines: ['图钉标出你此刻的位置，', '以及周围值得留意的', '东西。'] },
      { head: '留下它', lines: ['轻触地图可以放大，', '长按可以保存，', '或再次设为背景。'] },
    ],
  },
  ja: {
    fonts: ['serif-ja', 'text-ja'],
    title: '冒険の手帳',
    lead: ['探索者が見てきたものと、', '今の章の地図がここに残ります。'],
    parts: [
      { head: '地図をよみがえらせる', lines: ['映し紙二枚で絵が戻り、', 'そのままプレイの', '背景になります。'] },
      { head: '場所を読む', lines: ['どの場所にも探索点が', 'あります。地図が戻るまで、', '墨の帯で隠れています。'] },
      { head: '現在地を知る', lines: ['ピンが今いる場所と、', 'そこで目を引くものを', '教えます。'] },
      { head: '手元に残す', lines: ['タップで拡大、長押しで', '保存や、背景への再設定が', 'できます。'] },
    ],
  },
}

/** Old paper without filters: its stains are soft lights of brown, its edge darkens in gradients. */
function sheet(p: Paper, x: number, y: number, w: number, h: number): string {
  // One torn outline serves the shadow, the paper, the clip and the light rim, so all of them
  // follow the same tears.
  const edge = torn(77, x, y, w, h)
  // Stains and fibres draw from this one sequence in turn. The 16 stains take two numbers each, so
  // the fibres begin with the 33rd; another stain would shift each fibre after it.
  const next = chance(5)
  const stains = Array.from({ length: 16 }, (_, i) => {
    // Every third stain, starting with the first, is a pale light and the others are brown: six
    // pale and ten brown.
    const [of, opacity] = i % 3 ? ['#9A6A34', 0.2] : ['#FFF6DC', 0.5]
    // `i / 16` spreads the stains down the sheet, and chance moves them only a little: with a
    // height of 980 they are 61.25 apart, plus up to 50 each.
    return p.glow(Math.round(x + next() * w), Math.round(y + (i / 16) * h + next() * 50), 60 + i * 4, of, opacity, 40)
  })
  // Gives a whole number from `-less` to `most - less`: `some(6, 3)` lies between -3 and 3. Whole
  // numbers keep the long path of fibres short.
  const some = (most: number, less = 0) => Math.round(next() * most) - less
  const fibres = Array.from({ length: 64 }, () => `M${x + some(w)} ${y + some(h)}q${some(8)} ${some(6, 3)} ${6 + some(10)} ${some(4, 2)}`)
  // Darkens two opposite edges in one gradient that runs along `to`. `margin` is a share of the
  // length, so the two calls differ: 0.14 of 379 is about 53 units and 0.05 of 990 about 50,
  // nearly the same band on each side.
  const darker = (to: [number, number], margin: number) => {
    const stops: [number, number][] = [
      [0, 0.62],
      [0.35, 0.3],
      [0.7, 0.08],
      [1, 0],
    ]
    // The stops are mirrored for the far edge and reversed, as SVG needs offsets that rise. With a
    // margin of 0.14 they are 0, 0.049, 0.098, 0.14, 0.86, 0.902, 0.951 and 1, with opacity
    // falling from 0.62 to 0 and climbing back. `reverse` acts on the new array from `map`, so
    // `stops` keeps its order.
    const both = [...stops.map(([at, o]) => [at * margin, o]), ...stops.map(([at, o]) => [1 - at * margin, o]).reverse()]
    // The box is 5 units larger on each side, to cover tears that stray outside the plain
    // rectangle. The clip around it removes the rest.
    return fill(
      box(x - 5, y - 5, w + 10, h + 10),
      p.linear(
        both.map(([at, o]) => [Math.round(at * 1000) / 1000, '#8A5626', o]),
        [0, 0, ...to],
      ),
    )
  }
  // Three strokes of falling width take the place of a blurred shadow. Close to the edge all three
  // overlap and cover 1 - 0.86³, about 0.36; further out a single one leaves 0.14. The brown
  // strokes inside the clip work the same way, but only their inner halves show.
  return [
    ...[9, 6, 3].map((width) => p.again(edge, `fill="none" stroke="#000" stroke-width="${width}" opacity=".14" y="3"`)),
    p.again(edge, `fill="${p.down('#EED9A9', '#F3E1B8', '#EAD09A', '#E6C88E')}"`),
    p.within(
      edge,
      ...stains,
      line(fibres.join(''), '#7A4A20', 0.5, 'opacity=".18"'),
      darker([1, 0], 0.14),
      darker([0, 1], 0.05),
      ...[12, 7, 3].map((width) => p.again(edge, `fill="none" stroke="#7A4618" stroke-width="${width}" opacity=".14"`)),
    ),
    p.again(edge, 'fill="none" stroke="#FFF3D2" stroke-width=".8" opacity=".7"'),
  ].join('')
}

/**
 * Takes the foot of the trunk and the full height, and returns path data rather than an element,
 * so several trees can be joined into one fill. `pine(26, 44, 12)` has its tip at y = 32 and a
 * crown about 4 units to each side.
 */
const pine = (x: number, y: number, h: number): string =>
  `M${x} ${y - h}L${x + h * 0.34} ${y - h * 0.2}H${x + h * 0.07}V${y}H${x - h * 0.07}V${y - h * 0.2}H${x - h * 0.34}Z`
const peak = (x: number, y: number, h: number): string => `M${x - h * 0.8} ${y}L${x} ${y - h}L${x + h * 0.8} ${y}Z`

/** A chapter's map as it is painted in play. */
function map(p: Paper): string {
  // Used four times: two wide pale strokes for the shallow water, the land itself and its outline.
  const coast = 'M14 30C24 12 44 20 58 14S92 10 100 26S96 50 104 66S94 102 76 100S52 92 38 100S10 92 14 74S4 50 14 30Z'
  const house = (x: number, y: number) =>
    fill(box(x - 4, y - 5, 8, 5), '#F4E3BC') + fill(`M${x - 5.5} ${y - 4.5}L${x} ${y - 10}L${x + 5.5} ${y - 4.5}Z`, '#B4472E')
  // The land covers the inner halves of the pale strokes, which leaves them as a rim in the sea,
  // so it must follow them. The snow caps are fixed paths set on two of the peaks: `peak(82, 40,
  // 19)` ends at 40 - 19 = 21, where the first cap begins. Moving a peak means moving its cap.
  return [
    fill(box(0, 0, 116, 116), p.down('#A9C6C0', '#86ABAA')),
    line(coast, '#E6EFDF', 9, 'opacity=".3"'),
    line(coast, '#E6EFDF', 4, 'opacity=".5"'),
    fill(coast, p.down('#C9CB86', '#A9B06A')),
    line(coast, brown, 1, 'opacity=".7"'),
    line('M62 15C56 30 70 36 62 50S40 62 46 78S40 92 38 99', '#86ABAA', 3.5),
    fill(peak(82, 40, 19) + peak(93, 40, 12) + peak(71, 40, 13), '#8C7A5C'),
    fill('M82 21L86.4 26.5L82 30L77.6 26.5ZM71 27L74 31L71 33L68 31Z', '#FFF8E6'),
    fill([pine(26, 44, 12), pine(33, 47, 10), pine(20, 49, 10), pine(72, 92, 12), pine(80, 94, 10), pine(65, 95, 10)].join(''), '#4F6B3C'),
    house(30, 72),
    house(88, 72),
    line('M34 76C44 82 52 70 60 70S72 60 82 68', '#A32A1C', 1.8, 'stroke-dasharray="3 2.6"'),
    line('M56 26L63 33M63 26L56 33', '#A32A1C', 2.4, 'stroke-linecap="round"'),
    line('M60 66C66 56 56 46 60 37', '#A32A1C', 1.8, 'stroke-dasharray="3 2.6"'),
    fill(star(102, 102, 9, 0.2), '#FFF3D2'),
    line(box(1.5, 1.5, 113, 113), brown, 3),
    line(box(4.5, 4.5, 107, 107), '#F4D9A0', 0.8, 'opacity=".8"'),
  ].join('')
}

/** A place whose points are still hidden. */
function bars(p: Paper): string {
  const wood = p.down('#7A4A20', '#4A2810')
  // `y` is also the first argument of `torn`, where the sheet passes 77, so each bar has its own
  // number for its edge. The middle bar is 12 units shorter, and its dashes stop at 82 instead of
  // 97 to stay on the wood.
  return [18, 48, 78]
    .map(
      (y, i) =>
        fill(disc(6, y + 11, 2), ink) +
        fill(torn(y, 16, y, 98 - (i % 2) * 12, 22, 1.1, 6), wood) +
        glyph('ph:lock-simple-fill', 21, y + 4, 14, '#F4D9A0') +
        line(`M41 ${y + 11}H${i % 2 ? 82 : 97}`, '#F4D9A0', 2, 'stroke-dasharray="11 4" opacity=".3"'),
    )
    .join('')
}

function pin(p: Paper): string {
  return [
    fill(disc(58, 58, 50), '#B98D50', 'opacity=".28"'),
    line(disc(58, 58, 50), brown, 1, 'opacity=".5"'),
    group('opacity=".4"', glyph('game-icons:compass', 14, 14, 88, brown)),
    `<ellipse cx="58" cy="70" rx="11" ry="4" fill="${ink}" opacity=".35"/>`,
    glyph('ph:map-pin-fill', 26, 10, 64, p.down('#DB5438', '#8A1E14')),
  ].join('')
}

/** A photo of the lit door, with the button that keeps it. */
function photo(p: Paper): string {
  const view = box(9, 9, 98, 78)
  // The print and its view are turned together, while the button is added outside the group and
  // stays upright. The amber light on the ground starts at 35 to 49 on y = 70, exactly the foot of
  // the lit door, and has to move with it.
  return [
    group(
      'transform="rotate(-5 58 56)"',
      fill(box(2, 5, 112, 106, 3), '#3A2110', 'opacity=".25"'),
      fill(box(2, 2, 112, 106, 3), '#FFF8E6'),
      fill(view, p.nightSky()),
      p.within(
        view,
        stars(4, [9, 9, 98, 44], 22, 0.8),
        p.glow(84, 28, 30, colour.moon, 0.5),
        fill(disc(84, 28, 9), colour.moon),
        fill('M9 62C26 50 44 52 64 60S96 52 107 56V88H9Z', '#5B48D0'),
        fill('M9 74C34 64 72 66 107 76V88H9Z', '#2C2080'),
        p.glow(42, 60, 30, colour.amber, 0.7),
        fill(arch(33, 40, 18, 30), '#1A1340'),
        fill(arch(35, 43.5, 14, 26.5), p.down(colour.white, colour.moon, colour.amber)),
        fill('M35 70H49C50 75 60 78 72 88H26C38 80 35 75 35 70Z', colour.amber),
      ),
    ),
    fill(disc(97, 98, 16), p.down('#8C74FF', colour.accent, '#4732C4')),
    glyph('ph:download-simple-bold', 88, 89, 18, colour.white),
  ].join('')
}

/** What a map maker draws where nothing is known yet; its foot stands on `y`. */
const unknown = [
  (x: number, y: number) => `M${x} ${y}l15-22 8 11 7-9 17 20M${x + 15} ${y - 22}l2 9 3-3M${x + 30} ${y - 20}l1 8M${x + 50} ${y}l9-11 8 11`,
  (x: number, y: number) => pine(x + 10, y, 22) + pine(x + 24, y + 3, 17) + pine(x + 40, y, 24) + pine(x + 53, y + 2, 16),
  (x: number, y: number) => [0, 7, 14].map((row, i) => `M${x + i * 9} ${y - row}${'q4-5 8 0t8 0'.repeat(i === 2 ? 2 : 3)}`).join(''),
]

/**
 * Upper ends of the four parts, 202 apart. The trail, the small drawings, the pictures and the
 * texts are all placed from these numbers. The last picture ends at 840 + 34 + 116 = 990, inside
 * the frame that ends at 1040.
 */
const tops = [234, 436, 638, 840]
/**
 * In the order of `parts`. Each draws in a space of about 116 units from its own zero point, and
 * `guide` moves it into place.
 */
const things = [map, bars, pin, photo]

function guide({ fonts: [heads, text], title, lead, parts }: Guide) {
  return () => {
    const p = new Paper(393, 1066)
    // One curve for each gap between two parts, three in all. For the first, `y` is 436: it starts
    // at 102 394, ten units under the map, and ends at 292 458, twelve above the next picture.
    const trail = tops.slice(1).map((y, i) => {
      // 102 and 292 are the centres of the pictures on the left and right, 44 + 58 and 234 + 58.
      // They must change together with the shifts used for the parts.
      const [from, to] = i % 2 ? [292, 102] : [102, 292]
      return `M${from} ${y - 42}C${from} ${y - 2} ${to} ${y - 22} ${to} ${y + 22}`
    })
    // The sheet has to come first because it covers the area. Trail and small drawings follow, so
    // that pictures and words lie over them. The drawings stand above the headings of the second
    // to fourth part, on the side the picture leaves free.
    return p
      .add(
        sheet(p, 12, 76, 369, 980),
        printedFrame(28, 92, 337, 948, 16),
        p.text(heads, 32, title, 196.5, 153, '#2A1500', true),
        ...lead.map((words, i) => p.text(text, 14, words, 196.5, 182 + i * 21, '#562A00', true)),
        rule(p, 196.5, 226, 130, 4, brown),
        line(trail.join(''), '#8A3A16', 2, 'stroke-dasharray="6 6" stroke-linecap="round" opacity=".65"'),
        line(
          unknown.map((draw, i) => draw(i % 2 ? 282 : 48, tops[i + 1] + 22)).join(''),
          brown,
          1,
          'stroke-linejoin="round" opacity=".45"',
        ),
        ...parts.map(({ head, lines }, i) => {
          // Text takes the side opposite the picture: the first and third parts have the picture
          // at 44 and words from 176, the second and fourth have words from 46 and the picture at
          // 234.
          const x = i % 2 ? 46 : 176
          return [
            group(`transform="translate(${i % 2 ? 234 : 44} ${tops[i] + 34})"`, things[i](p)),
            p.text(heads, 18, head, x, tops[i] + 56, '#8A3A16'),
            ...lines.map((words, row) => p.text(text, 14, words, x, tops[i] + 83 + row * 22, ink)),
          ].join('')
        }),
      )
      .done()
  }
}

export const pictures: Pictures = {
  'world_book/coc_chapter_map_instruction_cn': guide(guides.cn),
  'world_book/coc_chapter_map_instruction_en': guide(guides.en),
  'world_book/coc_chapter_map_instruction_ja': guide(guides.ja),
}
