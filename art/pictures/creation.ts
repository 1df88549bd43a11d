// The creation center: the two kinds of player card, forms and the album.
import { adventurer, at, bust, investigator, mask } from '../figures.ts'
import { box, colour, fill, frame, glyph, icon, line, Paper, type Picture, type Pictures, star } from '../kit.ts'
import { moon, ranges, sky, street } from '../scenes.ts'

/**
 * Keeps a stroke at its own width when the picture is stretched or shrunk, because SVG otherwise
 * scales outlines along with the shape.
 */
const steady = 'vector-effect="non-scaling-stroke"'

/** The button that keeps a picture; its words stand right of the sign. */
function keep(width: number): () => Picture {
  // The width is fixed when the entry is defined, but the paper is made on each call, so the short
  // and the long button never share one.
  return () => {
    const p = new Paper(width, 30)
    // The outline is 1 wide and centred on its path, so the box is inset by half a unit: it then
    // covers 0 to `width` and nothing is cut off at the rim. The radius 14.5 is half of the height
    // 29, which makes both ends full half circles.
    return p
      .add(
        fill(
          box(0.5, 0.5, width - 1, 29, 14.5),
          p.linear([
            [0, '#5B47CC', 0.95],
            [1, '#33258C', 0.95],
          ]),
        ),
        line(box(0.5, 0.5, width - 1, 29, 14.5), colour.gold, 1, `${steady} opacity=".75"`),
        glyph('ph:images-fill', 9, 8, 14, colour.gold),
      )
      .done()
  }
}

/**
 * `draw` gets the very paper the tile is built on, so the gradients it asks for belong to the
 * picture that uses them. Its result is added last and therefore lies over the ground, the glow
 * and the gold rim.
 */
function option(draw: (p: Paper) => string): () => Picture {
  return () => {
    const p = new Paper(56, 56)
    return p
      .add(
        fill(box(0, 0, 56, 56, 12), p.down('#3B2E9B', '#1D1650')),
        p.glow(28, 28, 30, '#9C87FF', 0.5),
        line(box(0.5, 0.5, 55, 55, 11.5), colour.gold, 1, 'opacity=".45"'),
        draw(p),
      )
      .done()
  }
}

const edge = (shine: string) => (): Picture => {
  const p = new Paper(361, 203)
  // Half of the 1.5 stroke lies outside its path, hence the inset: 0.75 + 359.5 + 0.75 gives
  // exactly 361. The paper has the size of the two player cards, so change them together.
  return p.add(line(box(0.75, 0.75, 359.5, 201.5, 11), shine, 1.5), frame(p, 7, 7, 347, 189, 11)).done()
}

const card = box(0, 0, 361, 203, 12)

export const pictures: Pictures = {
  'creation_center/creation_center_drafts': icon('ph:tray', 24),
  'creation_center/creation_center_manage': icon('ph:list-checks', 24),
  'creation_center/save_to_album_normal': keep(126),
  'creation_center/save_to_album_long': keep(160),

  'creation_center/creation_character_type_v2': option((p) => at(8, 8, 40, mask(p)) + fill(star(46, 11, 6), colour.gold)),
  'creation_center/creation_character_type_v1': option((p) =>
    [
      fill(box(9, 13, 38, 30, 4), p.down('#FFF', '#CFC5FF')),
      at(11, 17, 18, bust(p.violet())),
      line('M33 21H42M33 28H42M33 35H39', '#7B69CE', 2, 'stroke-linecap="round"'),
    ].join(''),
  ),

  'creation_center/creation_center_player_card_coc': () => {
    const p = new Paper(361, 203)
    // The order is the depth, from the sky forward to the figure. The lamp is several shapes
    // around x = 34: the post, the head, its cap and the two glows, which must move together. The
    // closing rectangle darkens towards the lower right and leaves the figure on the left clear.
    return p
      .add(
        p.within(
          card,
          sky(p, 23, { top: '#0E0B28', middle: '#251B66', low: '#5A45C8', mist: 0.9, count: 40, starsTo: 0.5 }),
          moon(p, 292, 42, 17),
          street(4, 361, 172, 120, '#2E2280'),
          `<rect width="361" height="203" filter="${p.mist(19, [0.006, 0.02], '#B9A8FF', [2.2, 1.1])}" opacity=".5"/>`,
          street(9, 361, 190, 84, '#1A1348'),
          p.glow(34, 84, 120, colour.amber, 0.75, 110),
          fill('M0 203V176H361V203Z', '#1D1650'),
          p.glow(34, 184, 110, colour.amber, 0.55, 16),
          fill('M32 84H36L36.5 178H31.5Z M27 178H41V182H27Z', '#0D0A22'),
          fill('M26 70H42L38 86H30Z', p.down('#FFF', colour.gold)),
          fill('M23 70L34 61 45 70Z', '#0D0A22'),
          at(48, 66, 124, investigator(p)),
          `<rect width="361" height="203" fill="${p.linear(
            [
              [0.4, colour.ink, 0],
              [1, colour.ink, 0.62],
            ],
            [0.3, 0, 0.8, 1],
          )}"/>`,
        ),
      )
      .painted(3, 0.78)
  },
  'creation_center/creation_center_player_card_dnd': () => {
    const p = new Paper(361, 203)
    // The wyvern comes after the moon to stand out against it: 212 + 76 / 2 = 250 is the moon's
    // own x, and 27 + 38 = 65 is almost its y of 66. Move one and the other must follow.
    return p
      .add(
        p.within(
          card,
          sky(p, 58, { top: '#140F38', middle: '#4630BC', low: '#A676FF', mist: 0.9, count: 50, starsTo: 0.6 }),
          moon(p, 250, 66, 50),
          glyph('game-icons:wyvern', 212, 27, 76, '#2A1F78'),
          ranges(p, 14, 120, 146, ['#5B48C9', '#33258C'], 40, 13),
          fill('M0 203V150C30 146 52 150 74 156C104 160 128 152 142 160C150 176 170 186 190 203Z', '#120E30'),
          at(22, 46, 111, adventurer(p)),
          `<rect width="361" height="203" fill="${p.linear(
            [
              [0.45, colour.ink, 0],
              [1, colour.ink, 0.62],
            ],
            [0.3, 0, 0.8, 1],
          )}"/>`,
        ),
      )
      .painted(3, 0.78)
  },
  'creation_center/creation_center_player_card_coc_frame': edge('#F0A84A'),
  'creation_center/creation_center_player_card_dnd_frame': edge('#9C87FF'),
}
