// World books: their forms, chapters and plates.
import { arch, box, colour, fill, glyph, icon, line, notched, Paper, type Picture, type Pictures, rule, star, stars } from '../kit.ts'
import { medal, plate, pointed } from '../relics.ts'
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
    // Wider than the words that stand in it.
    const door = arch(16, 40, 180, 222, 4)
    return p
      .add(
        fill(box(0, 0, 212, 304, 8), p.nightSky()),
        stars(19, [12, 12, 188, 60], 18, 0.9),
        p.glow(106, 160, 110, '#8C74FF', 0.4, 130),
        line(door, colour.gold, 1, 'opacity=".35"'),
        line(arch(21, 50, 170, 207, 3), colour.gold, 0.5, 'opacity=".3"'),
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
    return p.add(sky(p, 90, { mist: 0.6, count: 80, starsTo: 0.9, low: colour.night })).painted(2, 0.85)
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
