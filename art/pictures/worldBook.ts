// World books: their forms, chapters and plates.
import { arch, box, colour, disc, fill, glyph, icon, line, notched, Paper, type Picture, type Pictures, rule, star, stars } from '../kit.ts'
import { brown, ink, medal, parchment, plate, pointed, print, printedFrame, torn, written } from '../relics.ts'
import { sky } from '../scenes.ts'

const steady = 'vector-effect="non-scaling-stroke"'
const quiet = '#9A97AE'

/** One of the two ways to play, as a sign that is set in a row. */
function mode(name: string, [light, dark]: [string, string], paint: string): () => Picture {
  return () => {
    const p = new Paper(56, 56)
    return p
      .add(
        fill(box(0, 0, 56, 56, 12), p.down(light, dark)),
        p.glow(28, 26, 28, paint, 0.5),
        stars(4, [4, 4, 48, 26], 9, 0.8),
        glyph(name, 11, 11, 34, p.down(colour.moon, colour.gold, colour.amber)),
        line(box(0.5, 0.5, 55, 55, 11.5), colour.gold, 1, 'opacity=".55"'),
      )
      .done()
  }
}

function popPlate(w: number, h: number, [top, bottom]: [string, string], strong = true): () => Picture {
  return () => {
    const p = new Paper(w, h)
    const r = Math.min(9, h / 4)
    return p
      .add(
        plate(p, notched(0.5, 0.5, w - 1, h - 1, r), [top, bottom], strong),
        line(notched(3.5, 3.5, w - 7, h - 7, r), colour.gold, 0.5, `${steady} opacity=".4"`),
      )
      .stretched()
  }
}

type Guide = { title: string; lead: string[]; parts: { head: string; lines: string[] }[]; japanese?: boolean }

const guides: Record<'cn' | 'en' | 'ja', Guide> = {
  en: {
    title: 'Your journal',
    lead: ['It keeps what your investigator has seen,', 'and the map of the chapter you play.'],
    parts: [
      {
        head: 'Restore the map',
        lines: ['Two sheets of photo paper', 'bring the picture back. It', 'then becomes the', 'background of your play.'],
      },
      { head: 'Read the places', lines: ['Every place has points to', 'explore. A bar hides them', 'until the map is restored.'] },
      { head: 'Find yourself', lines: ['The pin names where you', 'are now, and what draws', 'the eye there.'] },
      { head: 'Keep it', lines: ['Tap the map to enlarge it.', 'Press and hold to save it or', 'to make it the background', 'again.'] },
    ],
  },
  cn: {
    title: '冒险手记',
    lead: ['这里记下调查员见过的一切，', '还有当前章节的地图。'],
    parts: [
      { head: '复原地图', lines: ['使用两张相纸，', '画面便会重现，', '并成为冒险的背景。'] },
      { head: '读懂地点', lines: ['每个地点都有可探索之处。', '地图复原之前，', '它们会被墨条遮住。'] },
      { head: '知道自己在哪', lines: ['图钉标出你此刻的位置，', '以及周围值得留意的', '东西。'] },
      { head: '留下它', lines: ['轻触地图可以放大，', '长按可以保存，', '或再次设为背景。'] },
    ],
  },
  ja: {
    title: '冒険の手帳',
    lead: ['探索者が見てきたものと、', '今の章の地図がここに残ります。'],
    parts: [
      { head: '地図をよみがえらせる', lines: ['フォトペーパー二枚で', '絵が戻り、そのまま', 'プレイの背景になります。'] },
      { head: '場所を読む', lines: ['どの場所にも探索点が', 'あります。地図が戻るまで、', '墨の帯で隠れています。'] },
      { head: '現在地を知る', lines: ['ピンが今いる場所と、', 'そこで目を引くものを', '教えます。'] },
      { head: '手元に残す', lines: ['タップで拡大。長押しで', '保存や、背景への再設定が', 'できます。'] },
    ],
    japanese: true,
  },
}

function guide({ title, lead, parts, japanese = false }: Guide): () => Picture {
  return () => {
    const p = new Paper(393, 1066)
    const tops = [236, 438, 640, 842]
    const pictures = [
      () => [print('map-crow-hall.webp', 0, 0, 116, 116), line(box(0, 0, 116, 116), brown, 2.5)],
      () => [
        written('·', 6, 30, 20, ink),
        ...[16, 44, 72].map((y) => fill(torn(y, 16, y, 94, 16, 1.2, 6), p.down('#7A4A20', '#4A2810'), 'opacity=".85"')),
        ...[16, 44, 72].map((y) => glyph('ph:lock-simple-fill', 21, y + 2.5, 11, '#F4D9A0')),
      ],
      () => [
        fill(disc(58, 52, 44), '#B98D50', 'opacity=".35"'),
        glyph('game-icons:compass', 18, 12, 80, brown).replace('<g ', '<g opacity=".35" '),
        glyph('ph:map-pin-fill', 30, 14, 56, p.down('#C8462E', '#7A1E14')),
      ],
      () => [
        `<g transform="rotate(-5 58 56)">${fill(box(6, 6, 104, 104, 4), '#FFF8E6')}${print('the-last-lighthouse.webp', 13, 13, 90, 76)}</g>`,
        fill(disc(96, 96, 15), p.down('#8C74FF', colour.accent, '#4732C4')),
        glyph('ph:download-simple-bold', 87, 87, 18, colour.white),
      ],
    ]
    const text = { japanese }
    return p
      .add(
        parchment(p, 77, 12, 76, 369, 980),
        printedFrame(28, 92, 337, 948, 16),
        written(title, 196.5, 152, 30, '#2A1500', { ...text, bold: true, serif: true, middle: true }),
        ...lead.map((words, i) => written(words, 196.5, 180 + i * 21, 13.5, '#562A00', { ...text, middle: true })),
        ...parts.map(({ head, lines }, i) => {
          const y = tops[i] ?? 0
          const left = i % 2 === 0
          const x = left ? 174 : 46
          return [
            rule(p, 196.5, y - 8, 130, 4, brown),
            `<g transform="translate(${left ? 44 : 234} ${y + 32})">${(pictures[i]?.() ?? []).join('')}</g>`,
            written(head, x, y + 52, 17, '#8A3A16', { ...text, bold: true, serif: true }),
            ...lines.map((words, row) => written(words, x, y + 79 + row * 22, 13, '#3A2110', text)),
          ].join('')
        }),
      )
      .painted(2, 0.6)
  }
}

export const pictures: Pictures = {
  'world_book/ai_create': icon('ph:magic-wand', 20),
  'world_book/capter_delete': icon('ph:minus-circle-fill', 24, colour.danger),
  'world_book/capter_edit': icon('ph:pencil-simple-line', 24),
  'world_book/chapter_list_fold': icon('ph:caret-down-bold', 12),
  'world_book/coc_chapter_explore_point_delete_icon': icon('ph:x-circle-fill', 20, quiet),
  'world_book/work_book_collect_icon': icon('ph:star', 24),
  'world_book/work_book_collected_icon': icon('ph:star-fill', 24),
  'world_book/work_book_collected_icon_yellow': icon('ph:star-fill', 24, colour.gold),
  'world_book/world_book_chat_more': icon('ph:dots-three-bold', 24),
  'world_book/world_book_error_icon': icon('ph:warning-circle-fill', 16, colour.danger),
  'world_book/world_book_state_delete': icon('ph:x-circle-fill', 20, quiet),
  'world_book/world_book_upload': icon('ph:upload-simple', 24, quiet),

  'world_book/ai_generate_image_bg': () => {
    const p = new Paper(212, 304)
    const door = arch(50, 62, 112, 172, 4)
    return p
      .add(
        fill(box(0, 0, 212, 304, 8), p.nightSky()),
        stars(19, [8, 8, 196, 200], 44, 0.9),
        p.glow(106, 160, 110, '#8C74FF', 0.4, 130),
        line(door, colour.gold, 1, 'opacity=".35"'),
        line(arch(57, 74, 98, 153, 3), colour.gold, 0.5, 'opacity=".3"'),
        line(box(6.5, 6.5, 199, 291, 5), colour.mist, 1, 'stroke-dasharray="6 5" opacity=".45"'),
      )
      .done()
  },
  'world_book/chapter_clue_intro_icon': () => {
    const p = new Paper(40, 40)
    return p.add(medal(p, 40, 'game-icons:key', ['#8A5A20', '#34200E'])).done()
  },
  'world_book/coc_world_book_card_logo': () => {
    const p = new Paper(20, 20)
    return p.add(medal(p, 20, 'game-icons:magnifying-glass', ['#3B2E9B', '#120E2E'])).done()
  },
  'world_book/custom_world_book_coc': mode('game-icons:magnifying-glass', ['#3B2E9B', '#15103A'], '#9C87FF'),
  'world_book/custom_world_book_dnd': mode('game-icons:dice-twenty-faces-twenty', ['#7A2A5A', '#26102E'], '#FF8AB0'),

  'world_book/coc_chapter_map_instruction_view_bg': () => {
    const p = new Paper(393, 852)
    return p.add(sky(p, 90, { mist: 0.6, count: 80, starsTo: 0.9, low: colour.night })).painted(1.5, 0.7)
  },
  'world_book/coc_chapter_map_instruction_app_bar_bg': () => {
    const p = new Paper(393, 64)
    return p
      .add(
        fill(
          box(0, 0, 393, 64),
          p.linear([
            [0, colour.ink, 0.95],
            [0.6, colour.ink, 0.7],
            [1, colour.ink, 0],
          ]),
        ),
      )
      .stretched()
  },
  'world_book/coc_chapter_map_instruction_cn': guide(guides.cn),
  'world_book/coc_chapter_map_instruction_en': guide(guides.en),
  'world_book/coc_chapter_map_instruction_ja': guide(guides.ja),

  'world_book/message_npc_title_bg': () => {
    const p = new Paper(84, 24)
    return p.add(plate(p, pointed(0.5, 0.5, 83, 23, 8), ['#6C50FF', '#33258C'])).stretched()
  },
  'world_book/message_state_title': () => {
    const p = new Paper(48, 10)
    const fade = p.linear(
      [
        [0, colour.gold, 0],
        [1, colour.gold, 0.9],
      ],
      [0, 0, 1, 0],
    )
    return p.add(fill(box(0, 4.5, 36, 1), fade), fill(star(43, 5, 5, 0.18), colour.gold)).done()
  },
  'world_book/world_book_pop_title': () => {
    const p = new Paper(260, 44)
    return p
      .add(
        fill(
          pointed(0, 2, 260, 40, 20),
          p.linear(
            [
              [0, '#6C50FF', 0],
              [0.5, '#5B47CC', 0.85],
              [1, '#6C50FF', 0],
            ],
            [0, 0, 1, 0],
          ),
        ),
        rule(p, 130, 3.5, 126, 3.5),
        rule(p, 130, 40.5, 126, 3.5),
      )
      .done()
  },
  'world_book/world_book_pop_subtitle': () => {
    const p = new Paper(160, 28)
    return p
      .add(
        plate(p, pointed(8, 1.5, 144, 25, 11), ['#332A7A', '#1A1444'], false),
        fill(star(4, 14, 4, 0.2) + star(156, 14, 4, 0.2), colour.gold),
      )
      .done()
  },
  'world_book/world_book_pop_button': popPlate(290, 48, ['#7C64F5', '#3B2BA6']),
  'world_book/world_book_pop_subbutton': popPlate(160, 36, ['#332A7A', '#1A1444'], false),
}
