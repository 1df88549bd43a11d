// The profile: its shortcuts, folders, favourite tiles, points and papers.
import { at, bust, coin, folder, hourglass, lock, sheet } from '../figures.ts'
import { box, colour, disc, fill, glyph, group, icon, line, Paper, type Picture, type Pictures, rule, star, stars } from '../kit.ts'

const steady = 'vector-effect="non-scaling-stroke"'

/** A small sign in the light of the app: violet, with a gold star beside it. */
function lit(name: string, size = 20, starry = true): () => Picture {
  return () => {
    const p = new Paper(size, size)
    const s = size / 20
    p.add(glyph(name, 0.5 * s, 0.5 * s, 19 * s, p.down('#E4DCFF', '#A793FF', '#7459FF')))
    return (starry ? p.add(fill(star(16.6 * s, 3.6 * s, 3.4 * s, 0.2), colour.gold)) : p).done()
  }
}

const locked = (): Picture => {
  const p = new Paper(16, 16)
  return p.add(fill(disc(8, 8, 8), colour.ink, 'opacity=".7"'), glyph('ph:lock-simple-fill', 3, 2.8, 10, colour.gold)).done()
}

const money = (size: number) => (): Picture => {
  const p = new Paper(size, size)
  return p.add(at(0, 0, size, coin(p))).done()
}

/** A paper of the kind that lasts (gold, sealed with a star) or that runs out (violet, with a glass of sand). */
function paper(lasting: boolean): () => Picture {
  return () => {
    const p = new Paper(140, 140)
    const edge = lasting
      ? p.linear(
          [
            [0, '#FFF6D2'],
            [0.5, colour.gold],
            [1, '#D99A3E'],
          ],
          [0, 0, 0.8, 1],
        )
      : p.linear(
          [
            [0, '#FFFFFF'],
            [0.5, '#CFC5FF'],
            [1, '#8B73FF'],
          ],
          [0, 0, 0.8, 1],
        )
    const view = lasting ? p.down('#2B1F80', '#F0A35E') : p.down('#1D1650', '#7B61F5')
    p.add(
      p.glow(70, 70, 70, lasting ? colour.amber : colour.accent, 0.55),
      at(10, 22, 96, group('transform="rotate(-14 50 50)" opacity=".75"', sheet(p, edge, view))),
      at(26, 14, 104, group('transform="rotate(6 50 50)"', sheet(p, edge, view))),
    )
    if (lasting)
      p.add(
        fill(disc(106, 106, 19), p.down('#8B73FF', '#3B2E9B')),
        line(disc(106, 106, 19), p.gold(), 2),
        line('M106 106C101 98 93 99 93 106S101 114 106 106S119 99 119 106S111 114 106 106Z', colour.moon, 3, 'stroke-linecap="round"'),
      )
    else p.add(fill(disc(106, 106, 19), '#241A63'), line(disc(106, 106, 19), p.gold(), 2), at(92, 92, 28, hourglass(p)))
    return p.done()
  }
}

export const pictures: Pictures = {
  'profile/profile_favorites_icon': lit('ph:heart-fill'),
  'profile/profile_tools_icon': lit('ph:backpack-fill'),
  'profile/props_obtain_way_icon': lit('ph:hand-coins-fill', 20, false),
  'profile/props_usage_rules_icon': lit('ph:book-open-text-fill', 20, false),
  'profile/props_validity_period_rules_icon': lit('ph:hourglass-medium-fill', 20, false),
  'profile/props_important_tips_icon': lit('ph:seal-warning-fill', 20, false),
  'profile/props_about_precautions_icon': icon('ph:warning-circle-fill', 14, colour.gold),
  'profile/profile_character_private_logo': locked,
  'profile/profile_world_book_private_logo': locked,
  'profile/profile_group_default_icon': () => {
    const p = new Paper(32, 32)
    return p.add(at(0, 0, 32, folder(p))).done()
  },
  'profile/empty_group_placeholder': () => {
    const p = new Paper(140, 140)
    return p
      .add(
        p.glow(70, 74, 66, colour.accent, 0.45),
        stars(44, [14, 8, 112, 50], 26),
        fill(star(70, 20, 8), colour.gold),
        fill(star(42, 30, 4) + star(104, 28, 5), colour.moon),
        at(22, 30, 96, folder(p)),
      )
      .done()
  },
  'profile/profile_interactive_empty_icon': () => {
    const p = new Paper(140, 140)
    return p
      .add(
        p.glow(70, 76, 66, colour.accent, 0.45),
        at(6, 46, 58, bust(p.down('#8B73FF', '#2A1F78'))),
        at(76, 46, 58, bust(p.down('#8B73FF', '#2A1F78'))),
        at(34, 36, 72, bust(p.down('#FFFFFF', '#CFC5FF', '#6C50FF'))),
        line('M24 40Q46 12 70 18Q96 12 116 40', colour.gold, 1, 'stroke-dasharray="1 5" stroke-linecap="round"'),
        fill(star(70, 18, 9) + star(23, 42, 4) + star(117, 42, 4), p.gold()),
        rule(p, 70, 122, 60, 4),
      )
      .done()
  },
  'profile/profile_entity_cell_bg': () => {
    const p = new Paper(170, 250)
    return p
      .add(
        fill(
          box(0, 0, 170, 250, 8),
          p.linear([
            [0, '#2A2070'],
            [0.75, '#241A63'],
            [1, '#3B2E9B'],
          ]),
        ),
        line(
          box(0.5, 0.5, 169, 249, 7.5),
          p.linear([
            [0, colour.gold, 0.2],
            [1, colour.gold, 0.8],
          ]),
          1,
          steady,
        ),
      )
      .stretched()
  },
  'profile/profile_entry_name_sign': () => {
    const p = new Paper(16, 10)
    return p
      .add(
        fill(
          box(0, 4.5, 8, 1),
          p.linear(
            [
              [0, colour.gold, 0],
              [1, colour.gold],
            ],
            [0, 0, 1, 0],
          ),
        ),
        fill(star(11, 5, 4.6, 0.2), colour.gold),
      )
      .done()
  },

  'profile/profile_points_balance_icon': money(20),
  'points_system/points_system_icon': money(16),

  'photo_paper/photo_paper_icon': icon('ph:image-square-fill', 20, colour.gold),
  'photo_paper/photo_paper_eternal_props_icon': paper(true),
  'photo_paper/photo_paper_temporary_props_icon': paper(false),
  // The title stands on the ribbon, the count below it.
  'photo_paper/photo_paper_receive_logo': () => {
    const p = new Paper(313, 270)
    const view = p.down('#1D1650', '#7B61F5')
    const white = p.linear(
      [
        [0, '#FFFFFF'],
        [0.5, '#DDD3FF'],
        [1, '#8B73FF'],
      ],
      [0, 0, 0.8, 1],
    )
    const gold = p.linear(
      [
        [0, '#FFF6D2'],
        [0.5, colour.gold],
        [1, '#D99A3E'],
      ],
      [0, 0, 0.8, 1],
    )
    const fan = (angle: number, frameOf: string): string =>
      at(86, 16, 141, group(`transform="rotate(${angle} 50 120)"`, sheet(p, frameOf, view)))
    return p
      .add(
        p.glow(156, 104, 156, colour.accent, 0.7, 104),
        p.glow(156, 104, 90, colour.amber, 0.4),
        stars(77, [10, 6, 293, 150], 40, 1.4),
        fan(-26, white),
        fan(26, white),
        fan(0, gold),
        fill(star(40, 46, 11) + star(276, 62, 13) + star(262, 22, 6) + star(58, 128, 6), p.gold()),
        fill('M8 172L34 164V206L8 214L20 193Z M305 172L279 164V206L305 214L293 193Z', '#2A1F78'),
        fill('M24 160C100 146 213 146 289 160V208C213 194 100 194 24 208Z', p.down('#8B73FF', '#4530BE')),
        line('M24 164.500C100 150.500 213 150.500 289 164.500M24 203.500C100 189.500 213 189.500 289 203.500', colour.gold, 1),
        rule(p, 156.5, 262, 130, 5),
      )
      .done()
  },
  'photo_paper/photo_paper_receive_btn_bg': () => {
    const p = new Paper(200, 52)
    return p
      .add(
        fill(box(1, 1, 198, 50, 25), p.down('#8C74FF', colour.accent, '#4732C4')),
        line(box(1, 1, 198, 50, 25), colour.gold, 1.2),
        line(box(5, 5, 190, 42, 21), colour.moon, 0.5, 'opacity=".5"'),
      )
      .done()
  },
  'photo_paper/photo_paper_receive_close_icon': () => {
    const p = new Paper(32, 32)
    return p
      .add(
        line(disc(16, 16, 15), colour.white, 1.5, 'opacity=".8"'),
        line('M11 11L21 21M21 11L11 21', colour.white, 2, 'stroke-linecap="round"'),
      )
      .done()
  },

  'share/we_chat_share_icon': icon('ph:wechat-logo-fill', 24, '#07C160'),
  'creation_center/creation_center_player_card_lock': () => {
    const p = new Paper(44, 22)
    return p
      .add(
        at(11, 0, 22, lock(p, p.down('#8B73FF', '#3B2E9B'))),
        fill(box(0, 10.5, 9, 1) + box(35, 10.5, 9, 1), colour.gold, 'opacity=".8"'),
        fill(disc(10, 11, 1) + disc(34, 11, 1), colour.gold),
      )
      .done()
  },
}
