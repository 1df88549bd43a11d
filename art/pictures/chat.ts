// Chat: the send button and the pieces of a story's card.
import { colour, disc, fill, glyph, icon, line, notched, Paper, type Pictures, rule, star } from '../kit.ts'

/**
 * Keeps a line at its own width when the picture is stretched. Without it, the stretch would
 * thicken the line, and unevenly where the two directions differ.
 */
const steady = 'vector-effect="non-scaling-stroke"'

/** The ground for a row of faces in a card's corner. */
function strip(width: number): () => ReturnType<Paper['done']> {
  // The width is fixed here, while the Paper is made anew at each call.
  return () => {
    const p = new Paper(width, 40)
    // The outline is left open on the right: a fill closes it by itself, but the gold line then
    // leaves the right edge bare. The point on the left has fixed coordinates, so a wider strip
    // grows in its straight part alone.
    const shape = `M${width} 0.5H18L1 20 18 39.500H${width - 12}A12 12 0 0 0 ${width} 27.500`
    return p
      .add(
        fill(
          shape,
          p.linear([
            [0, '#3A2C96', 0.92],
            [1, '#171040', 0.92],
          ]),
        ),
        line(shape, p.gold(), 1, 'opacity=".8"'),
      )
      .done()
  }
}

export const pictures: Pictures = {
  'chat/chat_send': () => {
    const p = new Paper(40, 40)
    return p
      .add(
        fill(disc(20, 20, 20), p.down('#9680FF', colour.accent, '#4B36C8')),
        glyph('ph:paper-plane-right-fill', 10.5, 10, 20, colour.white),
      )
      .done()
  },

  'chat/world_book_conversation_title': () => {
    const p = new Paper(280, 44)
    // The pointed ends lie where the fill is transparent, so the banner fades out sideways. The
    // direction [0, 0, 1, 0] turns both gradients from left to right.
    const banner = 'M14 1H266L279 22 266 43H14L1 22Z'
    return p
      .add(
        fill(
          banner,
          p.linear(
            [
              [0, '#2A1F78', 0],
              [0.2, '#2A1F78', 0.7],
              [0.5, '#3A2C96', 0.95],
              [0.8, '#2A1F78', 0.7],
              [1, '#2A1F78', 0],
            ],
            [0, 0, 1, 0],
          ),
        ),
        line(
          'M14 1H266M14 43H266',
          p.linear(
            [
              [0, colour.gold, 0],
              [0.5, colour.gold],
              [1, colour.gold, 0],
            ],
            [0, 0, 1, 0],
          ),
          1,
          steady,
        ),
        fill(star(14, 22, 5) + star(266, 22, 5), colour.gold),
      )
      .stretched()
  },
  'chat/world_book_conversation_info': () => {
    // The shape is inset by 1 unit on all sides, which leaves room for the outer half of its line.
    // Fill and line must keep the same numbers.
    const p = new Paper(329, 168)
    return p
      .add(
        fill(
          notched(1, 1, 327, 166, 9),
          p.linear([
            [0, '#221A5A', 0.88],
            [1, '#0F0C26', 0.92],
          ]),
        ),
        line(notched(1, 1, 327, 166, 9), p.gold(), 1, `${steady} opacity=".7"`),
      )
      .stretched()
  },
  'chat/world_book_conversation_divider': () => {
    // Centred on 148.5, half of 297. Unlike the title and the info panel, it ends in done() and
    // not stretched().
    const p = new Paper(297, 9)
    return p.add(rule(p, 148.5, 4.5, 148, 4)).done()
  },
  'chat/world_book_conversation_event': icon('ph:scroll-fill', 16, colour.gold),
  'chat/world_book_conversation_scene': icon('ph:mountains-fill', 16, colour.gold),
  'chat/world_book_conversation_characters_short': strip(58),
  'chat/world_book_conversation_characters_middle': strip(92),
  'chat/world_book_conversation_characters_long': strip(126),
}
