// Start, sign-in and the first choice of a world.
import {
  arch,
  box,
  colour,
  disc,
  fill,
  frame,
  glyph,
  group,
  icon,
  line,
  notched,
  outline,
  Paper,
  type Pictures,
  rule,
  star,
  stars,
  widthOf,
  words,
} from '../kit.ts'
import { mark, wordmark } from '../mark.ts'

const panel = (p: Paper, opacity = 1): string =>
  p.linear([
    [0, '#2A2070', opacity],
    [0.4, '#1A1445', opacity],
    [1, '#120E2C', opacity],
  ])
const steady = 'vector-effect="non-scaling-stroke"'

/** A round button in a gold ring. */
function ringed(name: string): Paper {
  const p = new Paper(40, 40)
  return p.add(
    fill(disc(20, 20, 18.5), '#1A1445', 'opacity=".82"'),
    line(disc(20, 20, 18.5), p.gold()),
    line(disc(20, 20, 15.5), colour.gold, 0.5, 'opacity=".4"'),
    glyph(name, 11, 11, 18, colour.moon),
  )
}

export const pictures: Pictures = {
  'launch/launch_company': () => {
    const p = new Paper(220, 128)
    return p.add(mark(p, 66, 0, 88), rule(p, 110, 114, 100, 6)).done()
  },
  'launch/launch_name': () => {
    const p = new Paper(260, 64)
    return p.add(wordmark(p, 130, 50, 52)).done()
  },

  'login/welcome_title_cn': () => {
    const p = new Paper(256, 44)
    const [zh, latin] = [27, 32]
    const first = '欢迎来到'
    const spacing = 3
    const w = widthOf('serif-zh', zh, first, spacing) + 10
    const x = (256 - w - widthOf('display', latin, 'Nuvra', 1)) / 2
    return p
      .add(
        fill(
          outline('serif-zh', zh, first, x, 32, spacing) + outline('display', latin, 'Nuvra', x + w, 32.5, 1),
          p.down('#FFFFFF', colour.moon, colour.amber),
        ),
      )
      .done()
  },
  'login/welcome_typewriter_divider': () => {
    const p = new Paper(311, 32)
    const curl = 'M155.5 22C140 22 134 8 118 8S98 16 106 18 114 12 108 12M155.5 22C171 22 177 8 193 8S213 16 205 18 197 12 203 12'
    return p
      .add(
        line(curl, colour.gold, 1, 'stroke-linecap="round" opacity=".85"'),
        p.glow(155.5, 16, 16, colour.amber, 0.5),
        rule(p, 155.5, 16, 150, 7),
      )
      .done()
  },

  'login/world_preference_back': () => ringed('ph:caret-left-bold').done(),
  'login/world_preference_arrow_left': () => ringed('ph:caret-left-fill').done(),

  // A closed book: the cover's middle is left of the picture's, the pages show at the right.
  'login/world_preference_card_bg': () => {
    const p = new Paper(160, 249)
    const pages = Array.from({ length: 5 }, (_, i) => `M${146.5 + i * 2.4} ${8 + i * 1.2}V${241 - i * 1.2}`).join('')
    return p
      .add(
        fill(box(120, 6, 39, 237, 4), '#3B2E9B'),
        fill(box(120, 9, 36, 231, 3), p.down('#F3E6C0', '#C9B1E8', '#8D78C8')),
        line(pages, '#4B3A8C', 0.6, 'opacity=".7"'),
        fill(box(0, 0, 143, 249, 7), p.down('#3A2C96', '#221A5A', '#171040')),
        fill(
          box(0, 0, 9, 249, 4),
          p.linear(
            [
              [0, '#000', 0.35],
              [1, '#000', 0],
            ],
            [0, 0, 1, 0],
          ),
        ),
        p.glow(71, 124, 88, colour.accent, 0.4, 128),
        frame(p, 8, 6, 126, 237, 12),
        fill(star(71, 6.5, 5) + star(71, 242.5, 5), p.gold()),
      )
      .done()
  },
  // A print pinned at a slant; the cover lies on its dark field.
  'login/world_preference_cover_bg': () => {
    const p = new Paper(220, 258)
    return p
      .add(
        group(
          'transform="rotate(-8 110 129)"',
          fill(box(24, 46, 176, 196, 4), '#000', 'opacity=".3"'),
          fill(
            box(22, 41, 176, 194, 4),
            p.linear([
              [0, '#FFF8E2'],
              [0.6, '#EADCF8'],
              [1, '#BFA9E6'],
            ]),
          ),
          fill(box(34, 53, 152, 152), colour.night),
          line(box(26.5, 45.5, 167, 185, 2), '#9C7A3E', 0.7, 'opacity=".6"'),
          rule(p, 110, 220, 54, 5, '#8A6A34'),
          fill(
            disc(110, 42, 5),
            p.radial(
              [
                [0, '#FFF'],
                [0.4, colour.gold],
                [1, colour.bronze],
              ],
              [0.35, 0.3, 0.8],
            ),
          ),
        ),
      )
      .done()
  },
  'login/world_preference_details_bg': () => {
    const p = new Paper(361, 638)
    const edge = (i: number): string =>
      `M${i} ${74 + i * 0.3}C${70 + i * 0.2} ${72 + i} ${140 + i * 0.2} ${46 + i} 180.5 ${4 + i * 1.4}C${221 - i * 0.2} ${46 + i} ${291 - i * 0.2} ${72 + i} ${361 - i} ${74 + i * 0.3}V${616 - i}A22 22 0 0 0 ${339 - i * 0.4} ${638 - i}H${22 + i * 0.4}A22 22 0 0 0 ${i} ${616 - i}Z`
    return p
      .add(
        fill(edge(0.5), panel(p, 0.94)),
        p.glow(180.5, 78, 150, colour.accent, 0.45, 70),
        line(edge(0.5), p.gold(), 1.2),
        line(edge(6), colour.gold, 0.5, 'opacity=".45"'),
        p.glow(180.5, 44, 26, colour.amber, 0.6),
        fill(star(180.5, 44, 12), p.gold()),
        rule(p, 180.5, 66, 92, 4),
        rule(p, 180.5, 566, 150, 5),
        fill(star(8.4, 629.6, 6.5) + star(352.6, 629.6, 6.5), p.gold()),
      )
      .done()
  },
  'login/world_preference_label': () => {
    const p = new Paper(104, 32)
    const tag = 'M8 1H96L103 16 96 31H8L1 16Z'
    return p.add(fill(tag, p.down('#4A38BE', '#2A1F78')), line(tag, colour.gold, 1, `${steady} opacity=".8"`)).stretched()
  },
  'login/world_preference_enter': () => {
    const p = new Paper(192, 50)
    return p
      .add(
        fill(notched(1, 1, 190, 48, 9), p.down('#8C74FF', colour.accent, '#4732C4')),
        line(notched(1, 1, 190, 48, 9), colour.gold, 1.2, steady),
        line(notched(5, 5, 182, 40, 8), colour.moon, 0.5, `${steady} opacity=".5"`),
      )
      .stretched()
  },

  'login/brief_player_card_bg': () => {
    const p = new Paper(361, 278)
    return p
      .add(
        fill(notched(1, 1, 359, 276, 12), panel(p, 0.94)),
        p.within(notched(1, 1, 359, 276, 12), p.glow(72, 60, 110, colour.accent, 0.35)),
        frame(p, 0, 0, 361, 278, 12, false),
      )
      .done()
  },
  'login/brief_player_card_selected_bg': () => {
    const p = new Paper(393, 310)
    return p
      .add(
        fill(notched(17, 17, 359, 276, 12), colour.accent, `filter="${p.blur(7)}"`),
        fill(
          notched(17, 17, 359, 276, 12),
          p.linear([
            [0, '#4735B4'],
            [0.4, '#2A1F78'],
            [1, '#1A1445'],
          ]),
        ),
        p.within(notched(17, 17, 359, 276, 12), p.glow(88, 76, 130, '#9C87FF', 0.5)),
        frame(p, 16, 16, 361, 278, 12),
        line(notched(16.5, 16.5, 360, 277, 12), colour.moon, 1.4),
      )
      .done()
  },
  'login/brief_player_card_avatar_bg': () => {
    const p = new Paper(100, 100)
    return p
      .add(
        fill(disc(50, 50, 44), colour.night),
        line(disc(50, 50, 45), p.gold(), 1.4),
        line(disc(50, 50, 41.5), colour.gold, 0.5, 'opacity=".5"'),
        fill(
          [
            [50, 5],
            [50, 95],
            [5, 50],
            [95, 50],
          ]
            .map(([x, y]) => star(x, y, 5))
            .join(''),
          p.gold(),
        ),
      )
      .done()
  },
  'login/brief_player_card_name_divider': () => {
    const p = new Paper(220, 8)
    return p
      .add(
        fill(
          box(8, 3.5, 212, 1),
          p.linear(
            [
              [0, colour.gold, 0.9],
              [1, colour.gold, 0],
            ],
            [0, 0, 1, 0],
          ),
        ),
        fill(star(4, 4, 4), colour.gold),
      )
      .done()
  },
  'login/brief_player_card_partition_divider': () => {
    const p = new Paper(329, 12)
    return p.add(rule(p, 164.5, 6, 164, 5)).done()
  },
  'login/player_card_created_card_bg': () => {
    const p = new Paper(361, 248)
    return p
      .add(
        fill(notched(1, 1, 359, 246, 12), p.down('#221A5A', '#120E2C')),
        p.glow(180, 84, 160, colour.accent, 0.45, 100),
        line(notched(1, 1, 359, 246, 12), p.gold(), 1.2, 'stroke-dasharray="6 5"'),
        stars(33, [20, 16, 321, 120], 24),
      )
      .done()
  },
  'login/player_card_created_placeholder': () => {
    const p = new Paper(104, 112)
    return p
      .add(
        p.glow(52, 58, 52, colour.accent, 0.5),
        fill(arch(14, 3, 76, 106, 8), p.nightSky()),
        p.within(
          arch(14, 3, 76, 106, 8),
          fill(`${disc(52, 50, 14)}M20 112C20 84 34 72 52 72S84 84 84 112Z`, p.down(colour.mist, colour.accent)),
        ),
        line(arch(14, 3, 76, 106, 8), p.gold(), 1.6, 'stroke-linejoin="round"'),
        fill(disc(84, 96, 12), colour.accent),
        line(disc(84, 96, 12), colour.moon, 1.2),
        line('M84 90.5V101.500M78.5 96H89.5', colour.white, 2, 'stroke-linecap="round"'),
      )
      .done()
  },

  'login/login_apple_black': icon('ph:apple-logo-fill', 30, '#000000'),
  'login/login_apple_white': icon('ph:apple-logo-fill', 30),
  'login/login_device': icon('ph:device-mobile-fill', 30, '#8B73FF'),
  'login/login_wechat': icon('ph:wechat-logo-fill', 30, '#07C160'),
  'login/login_google': () => {
    const p = new Paper(30, 30)
    // The ring of the letter in its four colours, then the bar.
    const arc = (from: number, to: number): string => {
      const at = (a: number): string => `${15 + 9.3 * Math.cos((a * Math.PI) / 180)} ${15 + 9.3 * Math.sin((a * Math.PI) / 180)}`
      return `M${at(from)}A9.3 9.3 0 0 1 ${at(to)}`
    }
    return p
      .add(
        line(arc(205, 318), '#EA4335', 4),
        line(arc(150, 206), '#FBBC05', 4),
        line(arc(48, 151), '#34A853', 4),
        line(arc(0, 49), '#4285F4', 4),
        fill(box(15, 13, 11.3, 4), '#4285F4'),
      )
      .done()
  },
  'login/login_line': () => {
    const p = new Paper(30, 30)
    return p
      .add(
        fill(
          'M15 4C8.400 4 3 8.300 3 13.600C3 18.400 7.300 22.400 13 23.100C13.900 23.300 13.700 24.200 13.500 26C13.400 26.800 14 27 14.700 26.600C20 23.600 27 19.500 27 13.600C27 8.300 21.600 4 15 4Z',
          '#06C755',
        ),
        words('sans-ja', 6.4, 'LINE', 15, 16, colour.white, 0.2),
      )
      .done()
  },
}
