// Full screens, painted for a phone of 393 by 852.
import { arch, chance, colour, disc, fill, group, line, Paper, type Pictures, star, stars } from '../kit.ts'
import { castle, door, island, moon, ranges, sky } from '../scenes.ts'

const screen = (): Paper => new Paper(393, 852)
/**
 * Covers the whole of screen(), so the two sizes must change together.
 */
const full = (paint: string): string => `<rect width="393" height="852" fill="${paint}"/>`

/**
 * Each entry is a function that makes its own Paper, so nothing is drawn until the entry is
 * called.
 */
export const pictures: Pictures = {
  'login/login_bg': () => {
    // Later pieces cover earlier ones: the castle stands before one range and behind the next two.
    // The veil of ink comes last to darken them all, clear up to stop 0.38, then 0.78 opaque at
    // 0.7 and 0.96 at the end.
    const p = screen()
    return p
      .add(
        sky(p, 4, { top: '#0B0920', middle: '#241A63', low: '#6C50FF', mist: 0.8, count: 130, starsTo: 0.3 }),
        moon(p, 262, 164, 46),
        p.glow(230, 300, 270, '#B58CFF', 0.6, 120),
        ranges(p, 20, 262, 262, ['#5A48CC'], 44),
        castle(p, 176, 294, 26, '#2E2182'),
        ranges(p, 37, 282, 345, ['#3A2B9A', '#21185F'], 44, 24),
        full(
          p.linear([
            [0, colour.ink, 0],
            [0.38, colour.ink, 0],
            [0.7, colour.ink, 0.78],
            [1, colour.ink, 0.96],
          ]),
        ),
      )
      .painted(3, 0.8)
  },

  'launch/launch_logo_view_bg': () => {
    // The veil on top is solid #121212 at both ends, the same colour as the base, so the picture
    // runs out into a plain ground.
    const p = screen()
    // The rings share the glow's centre, and the three gold stars sit on them: 399 - 118 = 281 is
    // the top of the first, 196.5 + 164 = 360.5 the right of the second, and (40, 556) lies about
    // 222 from the centre, on the third. A new radius means moving its star.
    const ring = (r: number, o: number): string => line(disc(196.5, 399, r), colour.mist, 0.7, `opacity="${o}"`)
    return p
      .add(
        full('#121212'),
        group('opacity=".9"', sky(p, 9, { top: '#121212', middle: '#1C1546', low: '#121212', mist: 0.55, count: 110, starsTo: 1 })),
        p.glow(196.5, 399, 300, colour.accent, 0.6),
        ring(118, 0.3),
        ring(164, 0.18),
        ring(222, 0.1),
        fill(star(196.5, 281, 4) + star(360.5, 399, 3.4) + star(40, 556, 4), colour.gold),
        full(
          p.linear([
            [0, '#121212', 1],
            [0.22, '#121212', 0],
            [0.78, '#121212', 0],
            [1, '#121212', 1],
          ]),
        ),
      )
      .painted(3, 0.8)
  },

  'login/world_preference_bg': () => {
    // Both arches are wider than the paper: the outer runs from -60 to 453 and the inner from -46
    // to 439, so their sides fall outside the 393 units. They share the centre 196.5 with the
    // star.
    const p = screen()
    return p
      .add(
        sky(p, 15, { top: '#15103A', middle: '#120E2C', low: '#0C0A1A', mist: 0.5, count: 0 }),
        p.glow(196, 40, 330, colour.accent, 0.42, 210),
        group('opacity=".22"', line(arch(-60, 60, 513, 900), colour.gold, 1), line(arch(-46, 80, 485, 900), colour.gold, 0.5)),
        fill(star(196.5, 44, 7), colour.gold, 'opacity=".5"'),
      )
      .painted(3, 0.8)
  },

  'profile/other_profile_bg': () => {
    // The lake gets the moon's x, 118, so that its glints lie under the moon. It is added after
    // the far ranges, whose feet it covers, and before the near one, which covers part of the
    // water.
    const p = screen()
    return p
      .add(
        sky(p, 27, { top: '#110D2E', middle: '#30238A', low: '#7C5CFF', mist: 0.8, count: 65, starsTo: 0.27 }),
        moon(p, 118, 176, 34),
        p.glow(118, 470, 260, colour.mist, 0.4, 110),
        ranges(p, 5, 440, 490, ['#5643C4', '#3A2B96'], 60, 13),
        ...lake(p, 118, 540),
        ranges(p, 43, 715, 715, ['#1C1550'], 60, 46),
      )
      .painted(2.5, 0.8)
  },

  'profile/profile_home_bg': () => {
    // From stop 0.46 on, the veil is solid ink and hides the sky and glow beneath it.
    const p = screen()
    return p
      .add(
        full(colour.ink),
        group('opacity=".8"', sky(p, 33, { top: '#211763', middle: '#100D26', low: colour.ink, mist: 0.6, count: 0 })),
        p.glow(330, 20, 300, colour.accent, 0.5, 190),
        full(
          p.linear([
            [0, colour.ink, 0],
            [0.3, colour.ink, 0.3],
            [0.46, colour.ink, 1],
            [1, colour.ink, 1],
          ]),
        ),
      )
      .painted(3, 0.8)
  },

  'common/album_bg': () => {
    // The constellations keep to two bands, y 84 to 128 and y 738 to 782, which leaves the middle
    // free.
    const p = screen()
    return p
      .add(
        sky(p, 52, { top: '#100D26', middle: '#1B1450', low: '#0D0B1C', mist: 0.55, count: 90, starsTo: 1 }),
        p.glow(196, 400, 300, colour.accent, 0.5, 360),
        p.glow(196, 760, 260, colour.amber, 0.14, 120),
        group(
          'opacity=".35"',
          constellation([
            [38, 118],
            [92, 96],
            [150, 128],
            [214, 92],
            [286, 120],
            [352, 84],
          ]),
          constellation([
            [30, 744],
            [104, 776],
            [176, 742],
            [262, 782],
            [354, 738],
          ]),
        ),
      )
      .painted(3, 0.8)
  },

  'other/transition_dream': () => {
    // The mist is added after the islands and door so that it drifts over them. In its mask, black
    // hides and white shows: no mist up to stop 0.42, full mist from 0.66. The mask's rect has to
    // cover the paper, as whatever it leaves out is hidden.
    const p = screen()
    return p
      .add(
        sky(p, 61, { top: '#0E0B28', middle: '#3A2AA3', low: '#A06BFF', mist: 0.9, count: 150, starsTo: 0.7 }),
        moon(p, 196, 330, 96),
        island(p, 3, 196, 424, 196),
        door(p, 196, 412, 40),
        island(p, 8, 62, 300, 74),
        island(p, 12, 340, 236, 54),
        island(p, 5, 330, 540, 80),
        island(p, 9, 56, 552, 50),
        group(
          `opacity=".7" mask="${p.mask(
            `<rect width="393" height="852" fill="${p.linear([
              [0.42, '#000'],
              [0.66, '#fff'],
            ])}"/>`,
          )}"`,
          `<rect width="393" height="852" filter="${p.mist(88, [0.005, 0.014], '#CFC5FF', [2.8, 1.2])}"/>`,
        ),
        full(
          p.linear([
            [0, colour.ink, 0.15],
            [0.3, colour.ink, 0],
            [0.62, colour.ink, 0.1],
            [1, colour.ink, 0.85],
          ]),
        ),
      )
      .painted(3, 0.76)
  },

  'invitation/invitation_bg': () => {
    const p = screen()
    const rays = Array.from({ length: 14 }, (_, i) => {
      // Angles run from 0.02π to 0.98π, about 4 to 176 degrees. As y grows downwards in SVG, these
      // point down into the picture.
      const a = Math.PI * (0.02 + (i / 13) * 0.96)
      // A ray is 0.085 radians wide, about 5 degrees, and rays start about 13 degrees apart, so
      // dark gaps stay between them.
      const b = a + 0.085
      // All rays start at (196, -40), above the top edge, so their meeting point is out of sight.
      // A length of 900 passes the bottom edge, which is 892 straight below that point.
      return `M196 -40L${196 + Math.cos(a) * 900} ${-40 + Math.sin(a) * 900}L${196 + Math.cos(b) * 900} ${-40 + Math.sin(b) * 900}Z`
    }).join('')
    return p
      .add(
        full(
          p.linear([
            [0, '#4B36C8'],
            [0.22, '#2E2183'],
            [0.5, '#17113F'],
            [1, colour.ink],
          ]),
        ),
        fill(
          rays,
          p.linear([
            [0, colour.mist, 0.3],
            [0.35, colour.mist, 0.05],
            [0.6, colour.mist, 0],
          ]),
        ),
        p.glow(196, 0, 300, colour.amber, 0.4, 170),
        stars(71, [0, 0, 393, 420], 90, 1.3),
        fill(
          [
            [52, 128, 10],
            [346, 96, 13],
            [318, 196, 7],
            [84, 214, 6],
          ]
            .map(([x, y, r]) => star(x, y, r))
            .join(''),
          p.gold(),
        ),
      )
      .painted(3, 0.8)
  },
}

/** Water that gives back the light above it, below the words that stand on the picture. */
function lake(p: Paper, x: number, y: number): string[] {
  // Each glint takes two numbers from this source, first for its width and then for its shift.
  const next = chance(x)
  const glints = Array.from({ length: 60 }, (_, i) => {
    // The power above 1 packs the rows closely at the top and spreads them further down, as water
    // looks from the shore. With y at 540, the first glint is at 670, the second less than a unit
    // lower, and the last near 817, over 3 units below its neighbour.
    const at = y + 130 + (i / 60) ** 1.3 * 150
    const w = 3 + next() * (8 + i * 0.5)
    // The sideways scatter grows with i, as the width does, so the trail of light broadens towards
    // the viewer.
    const cx = x + (next() - 0.5) * (10 + i * 1.1)
    // Two curves closed into a thin lens. A quadratic curve reaches half-way to its control point,
    // so the glint is 1.6 units thick in the middle.
    return `M${cx - w} ${at}Q${cx} ${at - 1.6} ${cx + w} ${at}Q${cx} ${at + 1.6} ${cx - w} ${at}Z`
  }).join('')
  // The water starts 14 units above y to overlap the feet of the ranges, and its 400 units run
  // past the bottom of the screen: 540 - 14 + 400 = 926.
  return [
    `<rect y="${y - 14}" width="393" height="400" fill="${p.down('#4B38BE', '#221963', '#120E30')}"/>`,
    fill(
      glints,
      p.linear([
        [0, colour.moon, 0.8],
        [1, colour.mist, 0.1],
      ]),
    ),
  ]
}

/**
 * The line joins the points in the order given. Points with an odd index become stars and the
 * others small dots, so six points give three of each.
 */
function constellation(points: [number, number][]): string {
  return (
    line(`M${points.map((q) => q.join(' ')).join('L')}`, colour.mist, 0.6) +
    fill(points.map(([x, y], i) => (i % 2 ? star(x, y, 5) : disc(x, y, 1.6))).join(''), colour.gold)
  )
}
