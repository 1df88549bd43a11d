// The screens on which an investigation is played.
import {
  box,
  colour,
  disc,
  fill,
  glyph,
  group,
  icon,
  line,
  notched,
  Paper,
  type Picture,
  type Pictures,
  rule,
  star,
  words,
} from '../kit.ts'
import { brown, ink, knob, medal, parchment, plate, pointed, print, printedFrame, torn } from '../relics.ts'
import { sky } from '../scenes.ts'

/**
 * Keys of `headlines` and `fonts`, and the ending of the posters' names. A new language needs an
 * entry in both tables and one in `languages` as well; the type checker does not notice if it is
 * left out of that array, and then no posters are made for it.
 */
type Language = 'cn' | 'en' | 'ja'
const languages: Language[] = ['cn', 'en', 'ja']
/**
 * Keeps a stroke at its given width when the picture is scaled. The lines that carry it stand in
 * pictures finished with `stretched()`, where a stroke would otherwise grow thicker along the
 * stretched direction.
 */
const steady = 'vector-effect="non-scaling-stroke"'

/**
 * `track` and `value` both read these entries, so the two halves of a bar have the same size. A
 * changed width must therefore be changed here and not in one of the functions.
 */
const bars = {
  hp: { width: 172, sign: 'ph:heart-fill', light: '#F0566A', dark: '#8A1830' },
  mp: { width: 148, sign: 'ph:drop-fill', light: '#5C93FF', dark: '#1C3A9E' },
  san: { width: 124, sign: 'ph:eye-fill', light: '#B584FF', dark: '#5A2AA6' },
}

/**
 * Calling this only binds the bar's data; the Paper is made when the returned function runs, so
 * two runs never share a sheet. The box lies 0.5 inside the sheet, which leaves room for the outer
 * half of the 0.8 stroke (0.4). Its radius of 6.5 is half the height of 13 and gives round ends.
 */
function track({ width, sign }: { width: number; sign: string }): () => Picture {
  return () => {
    const p = new Paper(width, 14)
    return p
      .add(
        fill(box(0.5, 0.5, width - 1, 13, 6.5), p.down('#0B0918', '#241C48')),
        line(box(0.5, 0.5, width - 1, 13, 6.5), p.gold(), 0.8, 'opacity=".8"'),
        glyph(sign, 6, 2.5, 9, colour.amber),
      )
      .done()
  }
}

/**
 * Drawn to lie exactly over the track of the same width. For hp the track's box runs from 0.5 to
 * 171.5 and this one from 1.5 to 170.5, so the gold edge stays visible around it. The sign has the
 * same place and size as in `track`; move both together or they will no longer coincide.
 */
function value({ width, sign, light, dark }: { width: number; sign: string; light: string; dark: string }): () => Picture {
  return () => {
    const p = new Paper(width, 14)
    return p
      .add(
        fill(box(1.5, 1.5, width - 3, 11, 5.5), p.down(light, dark)),
        fill(box(5, 2.6, width - 10, 2.2, 1.1), '#FFF', 'opacity=".28"'),
        glyph(sign, 6, 2.5, 9, colour.moon),
      )
      .done()
  }
}

/** A clue's slot: a seal of wax for the key clues, a stamp for the others. */
function clue(found: boolean, core: boolean): () => Picture {
  // The four combinations of `found` and `core` share one 40 by 40 sheet centred on 20, so a slot
  // can change its state without anything shifting.
  return () => {
    const p = new Paper(40, 40)
    // The scalloped rim of the seal, as twelve quadratic curves of 30 degrees. Their ends lie on
    // radius 18 and their control points on 20.5. A curve does not reach its control point: the
    // crest comes to about 18.9, which keeps the wax inside the sheet although 20.5 would fall
    // outside it.
    const edge = Array.from({ length: 12 }, (_, i) => {
      // `a` is the start of the scallop and `b` its middle. For i = 3 they are 90 and 105 degrees,
      // and `at(a, 18)` gives the point 20 38, the bottom of the seal, since y grows downwards.
      const [a, b] = [(i / 12) * 2 * Math.PI, ((i + 0.5) / 12) * 2 * Math.PI]
      const at = (angle: number, r: number) => `${20 + Math.cos(angle) * r} ${20 + Math.sin(angle) * r}`
      // Only the first scallop writes a move; the others go on from the end of the one before. The
      // twelfth ends at a full turn, back at the start, so the outline closes without a Z. The
      // empty join matters too: the pieces form one path and not twelve.
      return `${i ? '' : `M${at(a, 18)}`}Q${at(b, 20.5)} ${at(((i + 1) / 12) * 2 * Math.PI, 18)}`
    }).join('')
    const sign = core ? 'game-icons:key' : 'game-icons:magnifying-glass'
    // An empty slot keeps the outline and sign of its kind but is dashed and dim. The sign is
    // faded by writing an opacity into the first `<g ` of the glyph's markup; if that markup began
    // differently, `replace` would change nothing and the sign would show at full strength.
    if (!found)
      return p
        .add(
          fill(core ? edge : disc(20, 20, 18), '#171430'),
          line(core ? edge : disc(20, 20, 18), core ? colour.amber : colour.mist, 1.2, 'stroke-dasharray="3 2.4" opacity=".6"'),
          glyph(sign, 9.5, 9.5, 21, core ? colour.amber : colour.mist).replace('<g ', '<g opacity=".34" '),
        )
        .done()
    // Reached only for a found clue. The inner ring is a plain circle for both kinds, and the sign
    // of 20 units starts at 10 so that its middle falls on 20.
    return p
      .add(
        fill(core ? edge : disc(20, 20, 18), core ? p.down('#FFD977', '#D08A2E', '#8A4A18') : p.down('#8F7BFF', '#4A38C0', '#2A1F78')),
        line(disc(20, 20, 14.4), core ? '#FFF1BE' : colour.mist, 0.9, 'opacity=".75"'),
        glyph(sign, 10, 10, 20, core ? '#4A2208' : colour.white),
      )
      .done()
  }
}

function menuSign(name: string): () => Picture {
  return () => {
    const p = new Paper(36, 36)
    return p.add(knob(p, 36, name)).done()
  }
}

/**
 * Glow and sign share one paint, so a state is told apart by its sign and a single colour. The
 * sign starts at 3.5 and is 17 wide, which puts its middle at 12, the centre of the glow.
 */
function state(name: string, paint: string): () => Picture {
  return () => {
    const p = new Paper(24, 24)
    return p.add(p.glow(12, 12, 12, paint, 0.55), glyph(name, 3.5, 3.5, 17, paint)).done()
  }
}

/**
 * The texts are read by position: `mapPoster` takes the first two, `picturePoster` the third and
 * the fourth. The first three are all strings, so the type checker would not notice if they were
 * swapped. The message is broken into two rows by hand because the poster draws the rows as given.
 */
const headlines: Record<Language, [map: string, below: string, picture: string, message: [string, string]]> = {
  cn: ['看清故事发生的地方', '每个章节，一张地图', '把这一刻画下来', ['海雾散开，灯塔上有人', '提着灯，向你招手。']],
  en: [
    'See where the story plays',
    'A map for every chapter',
    'Keep this moment as a picture',
    ['The fog parts. Someone on the', 'lighthouse lifts a lantern to you.'],
  ],
  ja: [
    '物語の舞台が見えてくる',
    '章ごとに一枚の地図',
    'この瞬間を一枚の絵に',
    ['霧が晴れ、灯台の上で誰かが', '灯りを掲げて手招きしている。'],
  ],
}

/**
 * The first font sets the headline, the second the smaller text. `as const` keeps the names as
 * literal types instead of widening them to string.
 */
const fonts = { cn: ['serif-zh', 'text-zh'], en: ['display', 'text-zh'], ja: ['serif-ja', 'text-ja'] } as const

/** The night over which the posters are laid. */
const backdrop = (p: Paper, seed: number): string => sky(p, seed) + p.glow(p.width / 2, p.height * 0.46, p.width * 0.5, '#7A5CFF', 0.5)

/**
 * Two sheets of equal size are used: the night and the maps go on `p`, the words and the border on
 * `front`, which is laid over the painted ground at the end. Paints are taken from the sheet they
 * are used on, `p.gold()` for the cards and `front.gold()` for the border.
 */
function mapPoster(language: Language): () => Picture {
  return () => {
    const p = new Paper(361, 249)
    const front = new Paper(361, 249)
    const [large, small] = headlines[language]
    const [serif, sans] = fonts[language]
    // Turns shadow, print and edge together about the card's own middle: the card at 34, 34 with
    // size 122 turns about 95, 95. The shadow comes first so that the print covers all but its
    // lower rim, and the gold line comes last.
    const card = (x: number, y: number, size: number, turn: number, file: string) =>
      group(
        `transform="rotate(${turn} ${x + size / 2} ${y + size / 2})"`,
        fill(box(x, y, size, size, 4), '#000', `opacity=".6" filter="${p.blur(5)}" transform="translate(0 5)"`),
        print(file, x, y, size, size),
        line(box(x, y, size, size, 3), p.gold(), 1.4),
      )
    // The order decides what covers what. The middle card spans 110 to 252 and overlaps both
    // neighbours, so it is drawn after them. The dark fade comes last: it starts at 140 and has
    // reached 0.88 by about 189, so the headline at 203 stands on a dark ground and not on the
    // maps.
    const ground = p
      .add(
        p.within(
          box(0, 0, 361, 249, 14),
          backdrop(p, 31),
          card(34, 34, 122, -9, 'map-gull-point.webp'),
          card(206, 34, 122, 9, 'map-harrowmere.webp'),
          card(110, 20, 142, 0, 'map-crow-hall.webp'),
          fill(
            box(0, 140, 361, 109),
            p.linear([
              [0, '#0D0A20', 0],
              [0.45, '#0D0A20', 0.88],
              [1, '#0D0A20', 0.96],
            ]),
          ),
        ),
      )
      .painted(2, 0.66)
    // The border's box is 0.75 inside the sheet, so half of its 1.2 stroke still fits. The Latin
    // headline is set one unit larger than the others.
    return front
      .add(
        words(serif, language === 'en' ? 22 : 21, large, 180.5, 203, front.down(colour.moon, colour.gold, colour.amber)),
        front.text(sans, 13, small, 180.5, 226, colour.mist, true),
        line(box(0.75, 0.75, 359.5, 247.5, 13.5), front.gold(), 1.2, 'opacity=".7"'),
      )
      .on(ground)
  }
}

/**
 * Built like `mapPoster`, with a painted ground and a front sheet of the same size, but it shows a
 * message above and the picture made from it below, joined by an arrow.
 */
function picturePoster(language: Language): () => Picture {
  return () => {
    const p = new Paper(361, 319)
    const front = new Paper(361, 319)
    // The two gaps skip the texts of the map poster; the order must match the tuple in
    // `headlines`.
    const [, , large, message] = headlines[language]
    const [serif, sans] = fonts[language]
    // The print is 358 high but is seen through a window of 138. It starts at 52 and the window at
    // 113, so its top 61 units are cut off; changing the 52 moves the visible part. The pale card
    // leaves a margin of 7 around the window, and the whole group is tilted together.
    const ground = p
      .add(
        p.within(
          box(0, 0, 361, 319, 14),
          backdrop(p, 12),
          fill(box(24, 24, 236, 62, 14), p.down('#332A66', '#221A4C')),
          line(box(24, 24, 236, 62, 14), colour.mist, 0.8, 'opacity=".4"'),
          line(
            'M284 58C318 62 326 86 316 112M308 102 315.500 114 326 105',
            p.gold(),
            2.4,
            'stroke-linecap="round" stroke-linejoin="round"',
          ),
          fill(star(292, 42, 8) + star(310, 34, 4.5), colour.gold),
          group(
            'transform="rotate(-2.500 180 182)"',
            fill(box(54, 106, 253, 152, 6), '#000', `opacity=".6" filter="${p.blur(6)}" transform="translate(0 6)"`),
            fill(box(54, 106, 253, 152, 6), '#FFF8E6'),
            p.within(box(61, 113, 239, 138, 3), print('scene-beacon.webp', 61, 52, 239, 358)),
          ),
        ),
      )
      .painted(2, 0.7)
    // The rows stand at 50 and 70, inside the bubble painted on the ground from 24 to 86. A third
    // row would fall at 90, below the bubble.
    return front
      .add(
        ...message.map((row, i) => front.text(sans, 13, row, 40, 50 + i * 20, '#F0EEFA')),
        words(serif, language === 'en' ? 20 : 21, large, 180.5, 296, front.down(colour.moon, colour.gold, colour.amber)),
        line(box(0.75, 0.75, 359.5, 317.5, 13.5), front.gold(), 1.2, 'opacity=".7"'),
      )
      .on(ground)
  }
}

const posters: Pictures = {}
// Adds two entries per language, six in all. The functions called here only bind the language;
// nothing is drawn until an entry itself is called.
for (const language of languages) {
  posters[`play/world_book_coc_play_map_poster_${language}`] = mapPoster(language)
  posters[`play/generate_image_for_message_notice_${language}`] = picturePoster(language)
}

/**
 * The keys are the names under which the pictures are found, so they must stay as they are. The
 * posters are spread in first, which means an entry below with the same key would replace one of
 * them.
 */
export const pictures: Pictures = {
  ...posters,

  'play/world_book_coc_hp_track': track(bars.hp),
  'play/world_book_coc_hp_value': value(bars.hp),
  'play/world_book_coc_mp_track': track(bars.mp),
  'play/world_book_coc_mp_value': value(bars.mp),
  'play/world_book_coc_san_track': track(bars.san),
  'play/world_book_coc_san_value': value(bars.san),

  // The band with the investigator
  'play/world_book_coc_state_bar': () => {
    // The raised step in the lower edge runs from 163 to 230 and is centred on 196.5, half the
    // width, where the star sits. The dark fill closes around the bottom of the sheet, while the
    // two lines leave their paths open so that no stroke runs along the sides.
    const p = new Paper(393, 108)
    return p
      .add(
        fill(box(0, 0, 393, 108), p.down('#0C0A1C', '#1B1540', '#2A2068')),
        p.glow(70, 40, 150, '#6C50FF', 0.3, 80),
        fill('M0 102H150L163 96H230L243 102H393V108H0Z', '#0E0B22'),
        line('M0 102H150L163 96H230L243 102H393', p.gold(), 1, steady),
        line('M0 105H152L165 99H228L241 105H393', colour.gold, 0.5, `${steady} opacity=".5"`),
        fill(star(196.5, 97, 5), colour.gold),
      )
      .stretched()
  },
  'play/world_book_coc_player_avatar': () => {
    const p = new Paper(72, 72)
    const corners = [
      [36, 2.5],
      [36, 69.5],
      [2.5, 36],
      [69.5, 36],
    ]
    // Only rings and stars are drawn, so the middle stays open for a portrait beneath. The broad
    // dark ring comes first, as a bed from 29.5 to 34.5 on which the gold one lies.
    return p
      .add(
        line(disc(36, 36, 32), '#120E2E', 5),
        line(disc(36, 36, 33), p.gold(), 2),
        line(disc(36, 36, 29.4), colour.gold, 0.6, 'opacity=".7"'),
        fill(corners.map(([x, y]) => star(x, y, 5.5, 0.2)).join(''), p.gold()),
      )
      .done()
  },
  'play/world_book_coc_player_name': () => {
    const p = new Paper(124, 24)
    return p.add(plate(p, pointed(0.5, 0.5, 123, 23, 9), ['#3B2E9B', '#1B1446'])).stretched()
  },
  'play/world_book_coc_player_state_bg': () => {
    // A sign from `state` is 24 wide; centred here it leaves 4 units on each side, and its glow of
    // radius 12 stays within the inner ring of 12.8.
    const p = new Paper(32, 32)
    return p
      .add(
        fill(disc(16, 16, 15.5), p.down('#2A2068', '#0D0A20')),
        line(disc(16, 16, 15), p.gold(), 1.2),
        line(disc(16, 16, 12.8), colour.gold, 0.4, 'opacity=".6"'),
      )
      .done()
  },
  'play/world_book_coc_player_state_physical_normal': state('ph:heart-fill', '#FF7286'),
  'play/world_book_coc_player_state_physical_major_wound': state('game-icons:broken-heart', '#FF9A4A'),
  'play/world_book_coc_player_state_physical_dying': state('ph:heartbeat-bold', '#FF4A4A'),
  'play/world_book_coc_player_state_physical_dead': state('game-icons:skull-crossed-bones', '#CFCBDD'),
  'play/world_book_coc_player_state_mental_normal': state('game-icons:brain', '#C3A5FF'),
  'play/world_book_coc_player_state_mental_bout_of_madness': state('ph:spiral-bold', '#FFC75A'),
  'play/world_book_coc_player_state_mental_indefinite_insanity': state('game-icons:brain-tentacle', '#7CF0A8'),
  'play/world_book_coc_play_close': menuSign('ph:x-bold'),
  'play/world_book_coc_play_item': menuSign('ph:backpack-fill'),
  'play/world_book_coc_play_map': menuSign('ph:map-trifold-fill'),

  // Plates, menu and clues
  'play/world_book_coc_play_name': () => {
    const p = new Paper(196, 34)
    return p
      .add(
        plate(p, pointed(0.5, 0.5, 195, 33, 12), ['#2E2470', '#100C28']),
        line(pointed(5, 3.5, 186, 27, 10), colour.gold, 0.5, `${steady} opacity=".5"`),
      )
      .stretched()
  },
  'play/world_book_coc_play_menu': menuSign('ph:list-bold'),
  'play/world_book_coc_play_menu_chapter_list': menuSign('ph:book-open-text-fill'),
  'play/world_book_coc_play_menu_chapter_reset': menuSign('ph:arrow-counter-clockwise-bold'),
  'play/world_book_coc_play_menu_reset': menuSign('ph:skip-back-fill'),
  'play/world_book_coc_play_menu_history': menuSign('ph:clock-counter-clockwise-bold'),
  'play/world_book_coc_play_menu_share': menuSign('ph:share-network-fill'),
  'play/world_book_coc_play_menu_line': () => {
    const p = new Paper(6, 24)
    return p.add(fill(box(2.5, 0, 1, 24), p.down(colour.gold, colour.bronze)), fill(star(3, 12, 3, 0.2), colour.gold)).done()
  },
  'play/world_book_coc_play_clues_bg': () => {
    // The stars sit on the short sides of the inner line, at 4 and at 361 - 4 = 357, halfway down
    // the 64 units. If the sheet's size changes, these must move with it.
    const p = new Paper(361, 64)
    return p
      .add(
        plate(p, notched(0.5, 0.5, 360, 63, 9), ['#261E5C', '#0F0C26']),
        line(notched(4, 4, 353, 56, 8), colour.gold, 0.5, `${steady} opacity=".45"`),
        fill([4, 357].map((x) => star(x, 32, 4, 0.2)).join(''), colour.gold),
      )
      .stretched()
  },
  'play/world_book_coc_play_core_clue_found': clue(true, true),
  'play/world_book_coc_play_core_clue_not_found': clue(false, true),
  'play/world_book_coc_play_clue_found': clue(true, false),
  'play/world_book_coc_play_clue_not_found': clue(false, false),
  'play/world_book_coc_play_clue_none': () => {
    // The same 40 by 40 sheet as the pictures from `clue`, so it can take their place in a row.
    const p = new Paper(40, 40)
    return p.add(line(disc(20, 20, 17.5), colour.mist, 1, 'opacity=".22"'), fill(star(20, 20, 6, 0.2), colour.mist, 'opacity=".2"')).done()
  },
  'play/world_book_coc_play_continue': () => {
    const p = new Paper(72, 32)
    return p
      .add(
        fill(pointed(0.5, 0.5, 71, 31, 11), p.down('#8C74FF', colour.accent, '#4732C4')),
        line(pointed(0.5, 0.5, 71, 31, 11), p.gold(), 1),
        glyph('game-icons:quill-ink', 18, 7, 18, colour.moon),
        line('M42 11 47 16 42 21M49 11 54 16 49 21', colour.moon, 2, 'stroke-linecap="round" stroke-linejoin="round"'),
      )
      .done()
  },
  'play/world_book_coc_play_message_list_bg': () => {
    const p = new Paper(393, 560)
    // The shape is larger than the sheet: it runs from -12 to 405 across and from 12 to 592 down,
    // on a sheet of 393 by 560. Only the torn upper edge is seen; the sides and the bottom fall
    // outside.
    const edge = torn(9, -12, 12, 417, 580, 5)
    // One `edge` serves for shadow, ground, clip and outline, so they follow the same tear. The
    // wide blurred line is clipped to the sheet's inside and darkens or warms only the paper,
    // while the shadow is shifted upwards because the top is the only edge in view.
    return p
      .add(
        fill(edge, '#000', `opacity=".6" filter="${p.blur(8)}" transform="translate(0 -4)"`),
        fill(edge, p.down('#4A3428', '#2E2028', '#16101E')),
        p.within(
          edge,
          `<rect width="393" height="560" filter="${p.mist(21, [0.012, 0.02], '#8A6238', [1, 0.45])}" opacity=".3"/>`,
          line(edge, '#C8925A', 9, `opacity=".5" filter="${p.blur(5)}"`),
        ),
        line(edge, '#F0CE96', 0.9, 'opacity=".55"'),
      )
      .painted(2, 0.7)
  },

  // The sheets that are laid over a play
  'play/world_book_coc_play_map_view_bg': () => {
    // The printed frame lies 15 inside the parchment on all four sides: 24 - 9 at the left, 23 - 8
    // at the top, and likewise at the right and the bottom. Change both boxes together. The
    // compass is faded through its first `<g `, as in `clue`.
    const p = new Paper(361, 645)
    return p
      .add(
        parchment(p, 17, 9, 8, 343, 626),
        printedFrame(24, 23, 313, 596, 16),
        glyph('game-icons:compass', 286, 568, 40, brown).replace('<g ', '<g opacity=".18" '),
      )
      .painted(1.5, 0.55)
  },
  'play/world_book_coc_play_options_bg': () => {
    // Here the frame lies 12 inside the parchment on all four sides, and the rule is centred on
    // 168.5, half the width.
    const p = new Paper(337, 504)
    return p
      .add(parchment(p, 40, 8, 8, 321, 484), printedFrame(20, 20, 297, 460, 14), rule(p, 168.5, 136, 112, 5, brown))
      .painted(1.5, 0.55)
  },
  'play/world_book_coc_play_options_option': () => {
    const p = new Paper(24, 24)
    return p.add(fill(star(12, 12, 11, 0.3), p.down('#8A3A22', '#4A1A10')), fill(star(12, 12, 5.5, 0.26), '#F6DFA8')).done()
  },
  'play/world_book_coc_play_options_input': icon('game-icons:quill-ink', 24, ink),
  'play/world_book_coc_play_back': () => {
    // Fill and outline repeat the same path, so a change to one must be made to the other.
    const p = new Paper(44, 34)
    return p
      .add(
        fill('M14 0.500H43.500V33.500H14L0.500 17Z', p.down('#3B2E9B', '#171040')),
        line('M14 0.500H43.500V33.500H14L0.500 17Z', p.gold(), 1),
        line('M31 17H14M20.500 10 13.500 17 20.500 24', colour.moon, 2.2, 'stroke-linecap="round" stroke-linejoin="round"'),
      )
      .done()
  },
  'play/world_book_coc_play_map_view_download': icon('ph:download-simple', 24),
  'play/world_book_coc_play_map_view_set_bg': icon('ph:image', 24),
  'play/world_book_message_operation_reset_background_large': icon('ph:arrow-counter-clockwise', 24),
  'play/world_book_coc_play_map_view_download_circle': () => {
    const p = new Paper(24, 24)
    return p.add(fill(disc(12, 12, 12), '#0A0A0E', 'opacity=".72"'), glyph('ph:download-simple-bold', 5, 5, 14, colour.white)).done()
  },
  'play/world_book_coc_play_map_view_location': () => {
    const p = new Paper(16, 16)
    return p.add(glyph('ph:map-pin-fill', 0, 0, 16, p.down('#C8462E', '#7A1E14'))).done()
  },
  'play/world_book_coc_play_map_view_locked_location': () => {
    // Two dashed lines stand where a name would be written. The uneven dashes, 37 units to a
    // round, look like words of different lengths; they start at 24, clear of the lock, which ends
    // at 18.
    const p = new Paper(118, 20)
    return p
      .add(
        fill(torn(3, 1, 1.5, 116, 17, 1.2, 6), p.down('#7A4A20', '#4A2810'), 'opacity=".82"'),
        line('M24 7H104M24 12.500H88', '#E8C890', 1.6, 'stroke-dasharray="9 3 14 3 5 3" opacity=".35"'),
        glyph('ph:lock-simple-fill', 6, 4, 12, '#F4D9A0'),
      )
      .done()
  },
  'play/world_book_coc_play_map_view_logo': () => {
    const p = new Paper(40, 40)
    return p.add(medal(p, 40, 'game-icons:compass', ['#6A4320', '#2A170C'])).done()
  },

  // The menus of a message
  'play/world_book_message_operation_copy': icon('ph:copy', 20),
  'play/world_book_message_operation_generate_image': icon('ph:paint-brush', 20),
  'play/world_book_message_operation_set_background': icon('ph:image', 20),
  'play/world_book_message_operation_download': icon('ph:download-simple', 20),
  'play/world_book_message_operation_delete': icon('ph:trash', 20),
}
