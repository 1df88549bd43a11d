// Pictures that many screens share: empty places, stand-ins for faces and covers, round buttons.
import { at, bust, openBook, rising, traveller } from '../figures.ts'
import { arch, box, colour, disc, fill, glyph, line, Paper, type Pictures, star, stars } from '../kit.ts'
import { markShape } from '../mark.ts'
import { moon, ranges, sky } from '../scenes.ts'

/** An entry of the side menu: its sign in a lit disc. */
function entry(name: string): () => ReturnType<Paper['done']> {
  // The sign's name is fixed here and the drawing waits for the call, so that the menu entries
  // differ in nothing but the sign.
  return () => {
    // A radius of 25.5 with half of the 1 unit line outside it makes 26, exactly the paper's edge.
    // A larger disc would be clipped. The sign's 26 units start at 13, which centres it.
    const p = new Paper(52, 52)
    return p
      .add(
        fill(disc(26, 26, 25.5), p.down('#3A2F7E', '#211B47')),
        line(disc(26, 26, 25.5), colour.mist, 1, 'opacity=".28"'),
        glyph(name, 13, 13, 26, '#E4DCFF'),
      )
      .done()
  }
}

/**
 * c serves as both x and y, so the cross fits the middle of a square paper. r is the reach to each
 * side before the round caps: cross(20, 6, 2) runs from 14 to 26, and the caps add 1 more.
 */
const cross = (c: number, r: number, width: number): string =>
  line(`M${c - r} ${c - r}L${c + r} ${c + r}M${c + r} ${c - r}L${c - r} ${c + r}`, colour.white, width, 'stroke-linecap="round"')

export const pictures: Pictures = {
  'common/more_feature_chat_restart': entry('ph:arrow-counter-clockwise'),
  'common/more_feature_report': entry('ph:flag'),
  'common/more_feature_memory_management': entry('ph:brain'),
  'common/more_feature_chapters': entry('ph:list-dashes'),
  'common/more_feature_chapter_restart': entry('ph:bookmark-simple'),

  'common/close_circle': () => {
    const p = new Paper(40, 40)
    return p
      .add(
        fill(disc(20, 20, 19.5), colour.outline, 'opacity=".55"'),
        line(disc(20, 20, 19.5), colour.mist, 1, 'opacity=".45"'),
        cross(20, 6, 2),
      )
      .done()
  },
  'common/close_circle_small': () => {
    // The ring ends at 9.5, half a unit inside the paper. The ink is denser than on the large
    // button, 0.72 against 0.55.
    const p = new Paper(20, 20)
    return p
      .add(fill(disc(10, 10, 9), colour.ink, 'opacity=".72"'), line(disc(10, 10, 9), colour.white, 1, 'opacity=".5"'), cross(10, 3, 1.5))
      .done()
  },
  'payment/payment_close': () => {
    const p = new Paper(16, 16)
    return p.add(fill(disc(8, 8, 7.5), colour.outline), cross(8, 2.5, 1.5)).done()
  },

  'common/notification_speaker': () => {
    // The star comes after the megaphone and lies over its upper right corner. With a radius of
    // 4.5 around (23, 6) it still fits within the 28 units.
    const p = new Paper(28, 28)
    return p.add(glyph('ph:megaphone-fill', 2, 2, 24, p.down('#CFC5FF', colour.accent)), fill(star(23, 6, 4.5), colour.gold)).done()
  },

  'common/common_empty_icon': () => {
    // The arch, figure and book are all centred on x 70. The book is added last so that it covers
    // the lower part of the figure, which then seems to come out of it. Fill and line both weaken
    // towards their last stop, so the arch has no hard foot.
    const p = new Paper(140, 140)
    return p
      .add(
        p.glow(70, 66, 66, colour.accent, 0.4),
        fill(
          arch(32, 8, 76, 104, 0),
          p.linear([
            [0, '#1D1650'],
            [1, '#3B2E9B', 0.4],
          ]),
        ),
        line(
          arch(32, 8, 76, 104, 0),
          p.linear([
            [0, colour.gold, 0.9],
            [1, colour.gold, 0],
          ]),
          1,
        ),
        stars(12, [42, 36, 56, 40], 14),
        at(38, 18, 64, rising(p)),
        at(27, 44, 86, openBook(p)),
      )
      .done()
  },
  'common/default_avatar': () => {
    // The ground fills the square to its corners, so any rounding is left to the place that shows
    // it. The bust goes on last, over the glow and stars.
    const p = new Paper(96, 96)
    return p
      .add(
        fill(box(0, 0, 96, 96), p.down('#2A1F78', '#5B47CC')),
        p.glow(48, 40, 48, '#B9A8FF', 0.5),
        fill(star(74, 20, 6) + star(18, 30, 4), colour.gold, 'opacity=".9"'),
        at(12, 14, 72, bust(p.down('#FFFFFF', '#D3C8FF', '#8F78F0'))),
      )
      .done()
  },
  'common/placeholder': () => {
    // The mark is centred: 84 + 36 = 120 and 124 + 36 = 160, the halves of 240 and 320. markShape
    // gives it in one flat colour, with the star and path showing the ground through.
    const p = new Paper(240, 320)
    return p.add(fill(box(0, 0, 240, 320), p.down('#221D42', '#17142C')), markShape(84, 124, 72, '#3C3566')).done()
  },
  // Words stand over it, so it stays faint.
  'common/forbidden': () => {
    // The shield's outline is written twice, for a weak fill and a full line, so a change to one
    // has to be made in the other.
    const p = new Paper(88, 88)
    return p
      .add(
        fill('M44 4L78 16V42C78 62 64 76 44 84C24 76 10 62 10 42V16Z', colour.danger, 'opacity=".2"'),
        line('M44 4L78 16V42C78 62 64 76 44 84C24 76 10 62 10 42V16Z', colour.danger, 4, 'stroke-linejoin="round"'),
        line('M30 30L58 56', colour.danger, 4, 'stroke-linecap="round"'),
      )
      .done()
  },
  'common/character': () => {
    // Painted from far to near: the ranges hide the foot of the moon, and the dark hill hides the
    // foot of the ranges. The traveller comes last, in front of the moon.
    const p = new Paper(240, 320)
    return p
      .add(
        sky(p, 31, { top: '#130F32', middle: '#3B2AA6', low: '#9A6BF5', mist: 0.8, count: 60, starsTo: 0.6 }),
        moon(p, 138, 122, 62),
        ranges(p, 8, 190, 232, ['#5B48C9', '#33258C'], 34, 16),
        fill('M0 320V268C60 246 150 240 240 262V320Z', '#171040'),
        at(58, 110, 150, traveller(p)),
      )
      .painted(2, 0.8)
  },
}
