// The main shell: tabs, the logo, and the cards that begin a creation.

import { at, mask, openBook, rising } from '../figures.ts'
import { arch, box, colour, disc, fill, glyph, group, line, Paper, type Pictures, star, stars } from '../kit.ts'
import { badge, mark, markShape, wordmark } from '../mark.ts'
import { door, island, moon, sky } from '../scenes.ts'

const quiet = '#8E8BA3'

/** A tab in its two states: a line, or a shape lit from above. */
function tab(name: string, selected: boolean): () => ReturnType<Paper['done']> {
  // `name` is the bare icon name, and the selected state adds `-fill` to it. A new tab therefore
  // needs an icon that exists in both forms.
  return () => {
    const p = new Paper(28, 28)
    // Both states use the same place and size, 24 units at 2 2, so a tab does not jump when it is
    // selected.
    if (!selected) return p.add(glyph(`ph:${name}`, 2, 2, 24, quiet)).done()
    return p.add(glyph(`ph:${name}-fill`, 2, 2, 24, p.down('#E4DCFF', '#A08BFF', colour.accent))).done()
  }
}

function home(selected: boolean): () => ReturnType<Paper['done']> {
  return () => {
    const p = new Paper(28, 28)
    // This tab has no pair of icons to draw from. Selected, it is the filled mark; otherwise it is
    // an arch, a star and a stem drawn by hand, all on the axis x = 14, since 6.25 + 15.5 / 2 =
    // 14.
    if (selected) return p.add(markShape(1, 1, 26, p.down('#E4DCFF', '#A08BFF', colour.accent))).done()
    return p
      .add(
        line(arch(6.25, 3, 15.5, 21.75, 2.5), quiet, 1.5, 'stroke-linejoin="round"'),
        fill(star(14, 13, 4.6, 0.2), quiet),
        line('M14 19.500V24', quiet, 1.5),
      )
      .done()
  }
}

/**
 * Returns the paper still open instead of a finished picture, so that a caller can add to it
 * before `done`. Each call makes a new paper, which keeps the dot of the new feature off the plain
 * button.
 */
const centre = (): Paper => {
  const p = new Paper(40, 40)
  return p.add(
    fill(
      disc(20, 20, 18),
      p.linear(
        [
          [0, '#A08BFF'],
          [0.45, colour.accent],
          [1, '#3F2CB4'],
        ],
        [0, 0, 0.5, 1],
      ),
    ),
    line(disc(20, 20, 18), p.gold(), 1.2),
    line('M20 12.500V27.500M12.500 20H27.500', colour.white, 3, 'stroke-linecap="round"'),
  )
}

/** The ground of a creation card, its light on the side of the figure. */
function ground(light: string, seed: number): () => ReturnType<Paper['done']> {
  return () => {
    const p = new Paper(174, 140)
    // The glow and the arch on the right mark where the figure stands, and the stars keep to the
    // left, from 12 to 86. The arch reaches 58 + 130 = 188 on a card 140 high and is cut by the
    // clip. The seed differs between the two cards, so their stars need not repeat.
    return p
      .add(
        fill(
          box(0, 0, 174, 140, 12),
          p.linear(
            [
              [0, '#2C2176'],
              [0.55, '#1E1754'],
              [1, '#15103A'],
            ],
            [0, 0, 1, 1],
          ),
        ),
        p.within(
          box(0, 0, 174, 140, 12),
          p.glow(134, 94, 84, light, 0.6),
          stars(seed, [12, 84, 74, 46], 16),
          line(arch(90, 58, 84, 130), colour.gold, 0.8, 'opacity=".35"'),
        ),
      )
      .done()
  }
}

/**
 * The character and world book cards come in two parts, a `_bg` ground and a separate figure on a
 * smaller paper, whereas the sandbox card is one full scene. The values are functions, and the
 * papers are made when these are called.
 */
export const pictures: Pictures = {
  'main/app_logo': () => {
    const p = new Paper(96, 96)
    return p.add(badge(p, 96)).done()
  },
  'main/app_logo_icon': () => {
    const p = new Paper(150, 150)
    // Glow, mark and wordmark share the axis x = 75: the mark is 110 wide and starts at 20, and 20
    // + 55 = 75. Changing the mark's size means changing its x as well.
    return p.add(p.glow(75, 54, 74, colour.accent, 0.5, 54), mark(p, 20, 0, 110), wordmark(p, 75, 144, 27)).done()
  },
  'main/app_share_thumb': () => {
    const p = new Paper(120, 120)
    return p.add(badge(p, 120)).painted(2, 0.85)
  },

  'main/tab_home_unselected': home(false),
  'main/tab_home_selected': home(true),
  'main/tab_chat_unselected': tab('chat-teardrop-dots', false),
  'main/tab_chat_selected': tab('chat-teardrop-dots', true),
  'main/tab_discover_unselected': tab('compass', false),
  'main/tab_discover_selected': tab('compass', true),
  'main/tab_profile_unselected': tab('user', false),
  'main/tab_profile_selected': tab('user', true),
  'main/tab_add_selected': () => centre().done(),
  'main/tab_add_new_feature_selected': () => {
    const p = centre()
    // The dot sits as far into the corner as it can: 33.5 + 5.5 plus half of the 1.5 stroke is
    // 39.75 of 40. The ink outline separates it from the button below and the star goes on top.
    return p
      .add(fill(disc(33.5, 6.5, 5.5), '#FF5E8A'), line(disc(33.5, 6.5, 5.5), colour.ink, 1.5), fill(star(33.5, 6.5, 3.4, 0.25), '#FFF'))
      .done()
  },

  'main/icon_create_center_title_decoration': () => {
    const p = new Paper(52, 16)
    // The line fades in from nothing at its left end and is strongest where it meets the dot at
    // 34.5, which leads the eye to the star.
    return p
      .add(
        fill(
          box(0, 7.5, 34, 1),
          p.linear(
            [
              [0, colour.gold, 0],
              [1, colour.gold, 0.9],
            ],
            [0, 0, 1, 0],
          ),
        ),
        fill(star(44, 8, 7.5), p.gold()),
        fill(disc(34.5, 8, 1.4), colour.gold),
      )
      .done()
  },
  'main/create_center_character_bg': ground('#B58CFF', 3),
  'main/create_center_world_book_bg': ground(colour.amber, 6),
  'main/create_center_character': () => {
    const p = new Paper(84, 84)
    // The paler mask goes first because it is the one behind. The two lean in opposite directions,
    // so both outlines remain visible.
    return p
      .add(
        at(0, 4, 50, group('transform="rotate(-14 50 50)" opacity=".55"', mask(p))),
        at(20, 16, 66, group('transform="rotate(8 50 50)"', mask(p))),
      )
      .done()
  },
  'main/create_center_world_book': () => {
    const p = new Paper(84, 84)
    // The book is added second and covers the foot of what rises, which then seems to come out of
    // the pages.
    return p.add(at(8, 0, 68, rising(p)), at(2, 10, 80, openBook(p))).done()
  },
  'main/create_center_sandbox': () => {
    const p = new Paper(174, 292)
    // The door follows the large island and stands on it, and the two small islands are drawn in
    // front. The last rectangle shades the whole scene but is weakest between its stops at 0.36
    // and 0.8.
    return p
      .add(
        p.within(
          box(0, 0, 174, 292, 12),
          sky(p, 17, { top: '#130F32', middle: '#3B2AA6', low: '#8A5CF0', mist: 0.8, count: 60, starsTo: 0.8 }),
          moon(p, 108, 124, 36),
          island(p, 3, 92, 166, 116),
          door(p, 96, 159, 21),
          island(p, 8, 32, 106, 34),
          island(p, 5, 144, 222, 38),
          `<rect width="174" height="292" fill="${p.linear([
            [0, '#120E30', 0.75],
            [0.36, '#120E30', 0.1],
            [0.8, '#120E30', 0],
            [1, '#120E30', 0.5],
          ])}"/>`,
        ),
      )
      .painted(3, 0.8)
  },
}
