// Inviting friends: presents, and pictures that carry words in the three languages.
import { at, coin, gift } from '../figures.ts'
import {
  arch,
  box,
  colour,
  disc,
  fill,
  group,
  line,
  notched,
  Paper,
  type Picture,
  type Pictures,
  star,
  stars,
  widthOf,
  words,
} from '../kit.ts'
import { door, ranges, sky } from '../scenes.ts'

/**
 * The same value goes to `widthOf` and to `words`, so a text is measured in the font it is drawn
 * in.
 */
type Script = 'display' | 'serif-zh' | 'serif-ja'

function reward(font: Script, text: string, size: number): () => Picture {
  return () => {
    const p = new Paper(361, 76)
    // Coin and text are centred as one block: 46 is the coin's 38 plus a gap of 8. A text 200 wide
    // gives 246, so the coin starts at 180.5 - 123 = 57.5 and the text, centred on 203.5, ends at
    // 303.5, which again leaves 57.5. The 203.5 is 180.5 plus half of 46 and must change with it.
    const w = widthOf(font, size, text) + 46
    // The ribbon does not grow with the text. Its straight part runs from 30 to 331, so coin and
    // text together have 301 units, and a longer wording needs a smaller `size`.
    const ribbon = 'M30 12H331L345 38 331 64H30L16 38Z'
    // The baseline lies 0.36 of the font size under the middle line at 38, about 47.4 for size 26,
    // so that letters of different sizes look centred on the ribbon.
    return p
      .add(
        fill(ribbon, p.down('#8B73FF', '#3F2CB4')),
        line(ribbon, p.gold(), 1.2),
        line('M36 17H325L336.500 38 325 59H36L24.500 38Z', colour.moon, 0.5, 'opacity=".5"'),
        words(font, size, text, 203.5, 38 + size * 0.36, p.down('#FFFFFF', colour.moon, colour.amber)),
        at(180.5 - w / 2, 19, 38, coin(p)),
      )
      .done()
  }
}

/** The gate with a friend's code for its key. */
function key(font: Script, text: string, size: number): () => Picture {
  return () => {
    const p = new Paper(361, 261)
    // Centred on the paper, as 92 + 177 / 2 = 180.5. The thin inner outline below is a second,
    // smaller shape with the same centre, so a change of place or size has to be made in both.
    const ticket = notched(92, 152, 177, 46, 7)
    // The landscape is clipped to the rounded card, while the ticket lies over it, with its shadow
    // first and 4 units lower. The six stars stand at 205 to 255 in steps of 10. A seventh would
    // be centred on 265 and cross the inner outline, which ends at 265.5.
    return p
      .add(
        p.within(
          box(0, 0, 361, 261, 12),
          sky(p, 36, { top: '#130F32', middle: '#33258C', low: '#7B5CF0', mist: 0.85, count: 60, starsTo: 0.6 }),
          ranges(p, 12, 120, 150, ['#5B48C9', '#2E2280'], 34, 14),
          door(p, 180.5, 148, 62),
          fill('M0 261V158C90 140 270 140 361 158V261Z', p.down('#2A1F78', '#120E30')),
          stars(5, [20, 12, 321, 70], 12, 1.6),
        ),
        fill(ticket, '#000', 'opacity=".35" transform="translate(0 4)"'),
        fill(ticket, p.down('#FFFBE8', '#E4D6FF')),
        line(notched(95.5, 155.5, 170, 39, 6), '#8A6A34', 0.8),
        line('M136 158V192', '#8A6A34', 1, 'stroke-dasharray="2 3"'),
        fill(star(115, 175, 12, 0.2), colour.accent),
        words('display', 16, 'NUVR-', 170, 181, '#2A1F78', 1),
        fill(Array.from({ length: 6 }, (_, i) => star(205 + i * 10, 175.5, 4.4, 0.25)).join(''), colour.accent),
        words(font, size, text, 180.5, 233, p.down('#FFFFFF', colour.moon, colour.amber)),
        line(box(0.5, 0.5, 360, 260, 11.5), colour.gold, 1, 'opacity=".5"'),
      )
      .painted(3, 0.8)
  }
}

function present(size: number, body: [string, string], extra: (p: Paper) => string): () => Picture {
  return () => {
    const p = new Paper(48, 48)
    // Centres the gift across the paper, while 47 - `size` puts its lower edge at 47 whatever the
    // size. For 32 that is 8 from the left and 15 from the top, for 46 it is 1 and 1, so the three
    // presents stand on one line.
    const inset = (48 - size) / 2
    // `extra` is added first, which keeps its glow and stars behind the gift.
    return p.add(extra(p), at(inset, 47 - size, size, gift(p, body))).done()
  }
}

/**
 * The language endings are not uniform: the subtitles use `cn`, `en` and `jp`, the code pictures
 * `ch`, `en` and `jp`. A key can therefore not be put together from one language code for both
 * groups.
 */
export const pictures: Pictures = {
  'invitation/invitation_gift_small': present(32, ['#B9A8FF', '#7B61F5'], () => ''),
  'invitation/invitation_gift_medium': present(39, ['#8B73FF', '#4530BE'], (p) => fill(star(5, 12, 4) + star(43, 9, 3), p.gold())),
  'invitation/invitation_gift_large': present(
    46,
    ['#FF7FB0', '#8B3FD9'],
    (p) => p.glow(24, 24, 24, colour.amber, 0.6) + fill(star(4, 11, 4) + star(44, 10, 4), p.gold()),
  ),

  'invitation/invitation_banner_bg': () => {
    const p = new Paper(361, 150)
    // The arches run past the lower edge, the larger one to -14 + 230 = 216 of 150, and rely on
    // the clip to cut them. Each gift is turned about 50 50 inside `at`, in the figure's own
    // units, so the angle can change without moving the gift's centre.
    return p
      .add(
        p.within(
          box(0, 0, 361, 150, 12),
          `<rect width="361" height="150" fill="${p.linear(
            [
              [0, '#4B36C8'],
              [0.6, '#2E2183'],
              [1, '#1D1650'],
            ],
            [0, 0, 1, 1],
          )}"/>`,
          p.glow(180, -10, 210, colour.mist, 0.45, 120),
          line(arch(110, 8, 141, 190), colour.gold, 0.8, 'opacity=".4"'),
          line(arch(96, -14, 169, 230), colour.gold, 0.5, 'opacity=".25"'),
          stars(63, [6, 6, 349, 138], 50, 1.2),
          at(8, 6, 46, group('transform="rotate(-12 50 50)"', gift(p, ['#8B73FF', '#4530BE']))),
          at(306, 4, 48, group('transform="rotate(12 50 50)"', gift(p, ['#FF7FB0', '#8B3FD9']))),
          fill(disc(70, 30, 1.5) + star(78, 16, 5) + star(290, 24, 6), p.gold()),
        ),
        line(box(0.5, 0.5, 360, 149, 11.5), colour.gold, 1, 'opacity=".6"'),
      )
      .done()
  },
  'invitation/invitation_banner_subtitle_cn': reward('serif-zh', '最多可得1600毛团', 26),
  'invitation/invitation_banner_subtitle_en': reward('display', 'Earn up to 1,600 RORU', 22),
  'invitation/invitation_banner_subtitle_jp': reward('serif-ja', '最大1600モフを獲得', 25),
  'invitation/user_info_invitation_code_ch': key('serif-zh', '朋友的邀请码，为你开门', 20),
  'invitation/user_info_invitation_code_en': key('display', "A friend's code opens the gate", 21),
  'invitation/user_info_invitation_code_jp': key('serif-ja', '友だちのコードで扉がひらく', 20),
}
