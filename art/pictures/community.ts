// The cards of the two community groups. A group's number is a build setting, here as in the app.
import { box, colour, disc, fill, frame, line, Paper, type Picture, type Pictures, rule, star, words } from '../kit.ts'
import { qrCode } from '../qr.ts'

function group(title: string, number: string): () => Picture {
  return () => {
    const p = new Paper(329, 400)
    const cell = 9
    const left = 164.5 - (21 * cell) / 2
    const code = qrCode(number)
    // A run of dark cells is one box, so that no seams show between them.
    const cells = code.flatMap((row, y) =>
      row.map((on, x) => (on && !row[x - 1] ? box(left + x * cell, 104 + y * cell, run(row, x) * cell, cell) : '')),
    )
    return p
      .add(
        fill(box(0, 0, 329, 400, 16), p.down('#4B36C8', '#2A1F78', '#171040')),
        p.glow(164.5, 196, 190, '#9C87FF', 0.4),
        frame(p, 8, 8, 313, 384, 13),
        words('serif-zh', 26, title, 164.5, 60, p.down('#FFFFFF', colour.moon, colour.amber), 2),
        fill(box(left - 18, 86, 21 * cell + 36, 21 * cell + 36, 12), '#FFFFFF'),
        fill(cells.join(''), '#1D1650'),
        rule(p, 164.5, 334, 120, 5),
        words('display', 22, number, 164.5, 368, colour.white, 2),
        fill(star(32, 52, 7) + star(297, 52, 7) + disc(46, 52, 1.5) + disc(283, 52, 1.5), p.gold()),
        line(box(left - 18, 86, 21 * cell + 36, 21 * cell + 36, 12), colour.gold, 1.5),
      )
      .done()
  }
}

const run = (row: boolean[], from: number): number => {
  const end = row.indexOf(false, from)
  return (end < 0 ? row.length : end) - from
}

export const pictures: Pictures = {
  'common/qq_group_qr_code1': group('玩家一群', process.env.VITE_COMMUNITY_GROUP1 ?? '000000001'),
  'common/qq_group_qr_code': group('玩家二群', process.env.VITE_COMMUNITY_GROUP2 ?? '000000002'),
}
