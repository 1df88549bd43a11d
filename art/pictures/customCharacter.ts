// Forms of a character: voices, dialogue, and the fields of a reply.
import { at, mask } from '../figures.ts'
import { box, colour, disc, fill, glyph, group, icon, line, Paper, type Picture, type Pictures, star, strokes } from '../kit.ts'
import { sky } from '../scenes.ts'

const quiet = '#9A97AE'
/**
 * Shared by the six `output_type` icons, including the one drawn by hand, so that they read as one
 * set.
 */
const field = '#C9BEFF'

/**
 * `labels` and `values` are paired by index, and the third pair is drawn as a choice rather than
 * as typed text. The tuples hold the count at three because the card has a fixed height: a fourth
 * row would start at 20 + 3 * 52 = 176, right at the card's lower edge.
 */
type Form = { labels: [string, string, string]; values: [string, string, string]; reply: [string, string]; japanese?: boolean }

/** A field as it is filled in, and what the character then answers. */
function sample({ labels, values, reply, japanese = false }: Form): () => Picture {
  return () => {
    const p = new Paper(168, 280)
    // English samples take the `text-zh` font too, as `japanese` is the one switch. The heading of
    // the reply makes the same choice between the `sans` fonts further down.
    const font = japanese ? 'text-ja' : 'text-zh'
    const rows = labels.map((label, i) => {
      // The rows start at 20, 72 and 124. The last input box therefore runs from 138 to 163 and
      // stays inside the card, which ends at 176.5.
      const y = 20 + i * 52
      // The last row differs by its accent outline and a caret. The caret is drawn for a row at
      // zero and then moved down by `y`: its middle 26.5 + 124 = 150.5 is also the middle of the
      // box, 138 + 12.5. Other rows add an empty string, which leaves no trace after the join.
      return [
        group('opacity=".8"', p.text(font, 10, label, 18, y + 8, colour.mist)),
        fill(box(16, y + 14, 136, 25, 7), '#0F0C26'),
        line(box(16.5, y + 14.5, 135, 24, 6.5), i === 2 ? colour.accent : '#4B3FA0', 1),
        p.text(font, 11.5, values[i], 25, y + 31, colour.white),
        i === 2
          ? line(
              'M138 24.500 142 28.500 146 24.500',
              colour.mist,
              1.5,
              `transform="translate(0 ${y})" stroke-linecap="round" stroke-linejoin="round"`,
            )
          : '',
      ].join('')
    })
    // The rows were built on this same paper but must be added after the card, or its fill would
    // cover them. The arrow, from 183 to 200, sits in the gap between the card and the reply box
    // at 207. Nothing here measures or wraps the texts, so a longer translation has to be checked
    // by eye.
    return p
      .add(
        fill(box(0.5, 0.5, 167, 176, 14), p.down('#2E2470', '#1A1442')),
        line(box(0.75, 0.75, 166.5, 175.5, 13.5), p.gold(), 1, 'opacity=".75"'),
        ...rows,
        line('M84 183V199M78 194 84 200 90 194', p.gold(), 1.8, 'stroke-linecap="round" stroke-linejoin="round"'),
        fill(box(0.5, 207, 167, 72, 14), p.down('#6C50FF', '#3B2E9B')),
        fill(star(20, 226, 7), colour.gold),
        p.text(japanese ? 'sans-ja' : 'sans-zh', 11, reply[0], 34, 230, colour.moon),
        p.text(font, 12, reply[1], 18, 257, colour.white),
      )
      .done()
  }
}

export const pictures: Pictures = {
  'custom_character/choose_voice': () => {
    const p = new Paper(40, 40)
    // The ring has radius 19.4, which with half its stroke reaches 19.9 and stays inside the disc.
    // The triangle's square is centred on x = 21, one unit right of the middle, to balance the
    // heavier left side of the shape.
    return p
      .add(
        fill(disc(20, 20, 20), p.down('#4A38C0', '#221A5A')),
        line(disc(20, 20, 19.4), p.gold(), 1, 'opacity=".6"'),
        glyph('ph:play-fill', 12, 11, 18, colour.white),
      )
      .done()
  },
  'custom_character/custom_character_dialogue_delete': icon('ph:minus-circle', 20, quiet),
  'custom_character/custom_character_start': () => {
    const p = new Paper(72, 72)
    // The plus badge covers the lower right corner of the mask, so it has to come after it. It
    // reaches 57 + 11 = 68 of the 72 units.
    return p
      .add(
        p.glow(36, 36, 36, '#7A5CFF', 0.7),
        at(10, 8, 52, mask(p)),
        fill(disc(57, 57, 11), p.down('#8C74FF', colour.accent, '#4732C4')),
        line('M57 52V62M52 57H62', colour.white, 2.2, 'stroke-linecap="round"'),
      )
      .done()
  },
  'custom_character/output_type_string_icon': icon('ph:text-aa', 20, field),
  'custom_character/output_type_integer_icon': icon('ph:hash', 20, field),
  'custom_character/output_type_number_icon': strokes('M40 92L68 72V184M180 72H142L136 122C150 112 192 116 192 150S150 192 130 172', 20, {
    paint: field,
    solid: disc(100, 182, 11),
  }),
  'custom_character/output_type_bool_icon': icon('ph:toggle-right', 20, field),
  'custom_character/output_type_object_icon': icon('ph:brackets-curly', 20, field),
  'custom_character/output_type_enum_icon': icon('ph:list-checks', 20, field),

  'custom_character/response_format_edit_guide_bg': () => {
    const p = new Paper(393, 852)
    // The dark layer starts at 240 and is 612 high, ending exactly at the paper's lower edge of
    // 852. Both of its stops use one colour and differ in opacity alone, so the fade brings in no
    // other tint.
    return p
      .add(
        sky(p, 73, { mist: 0.5, count: 0 }),
        p.glow(196, 60, 260, '#7A5CFF', 0.4, 150),
        fill(
          box(0, 240, 393, 612),
          p.linear([
            [0, '#0A0A0E', 0],
            [1, '#0A0A0E', 0.85],
          ]),
        ),
      )
      .painted(2, 0.85)
  },
  'custom_character/response_format_edit_slicing_en': sample({
    labels: ['Field Name', 'Description', 'Field Type'],
    values: ['Mood', 'How she feels now', 'Text'],
    reply: ['Mood', 'Curious, a little shy'],
  }),
  'custom_character/response_format_edit_slicing_cn': sample({
    labels: ['属性名称', '属性描述', '属性类型'],
    values: ['心情', '她此刻的感受', '文本'],
    reply: ['心情', '好奇，还有点害羞'],
  }),
  'custom_character/response_format_edit_slicing_ja': sample({
    labels: ['フィールド名', '説明', 'フィールドの種類'],
    values: ['気分', '今の気持ち', 'テキスト'],
    reply: ['気分', '興味津々、少し照れ気味'],
    japanese: true,
  }),
}
