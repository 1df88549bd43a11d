import { clear, light, mix, type Pen, type Point, type Sheet, shape, stroke, trace } from './brush.ts'
import { dabs, type Tone } from './things.ts'

/** A room of a plan, in a grid of 20 by 20. */
export type Chamber = [x: number, y: number, wide: number, tall: number, kind?: 'wood' | 'stone' | 'grass' | 'water' | 'carpet' | 'round']

export interface Plan {
  style: 'house' | 'land' | 'ship' | 'cave'
  rooms: Chamber[]
  doors: Point[]
  /** Where the way leads, from mark to mark. */
  path: Point[]
  things?: [
    kind:
      | 'bed'
      | 'table'
      | 'stairs'
      | 'chest'
      | 'shelf'
      | 'fire'
      | 'tree'
      | 'house'
      | 'tower'
      | 'mountain'
      | 'boat'
      | 'altar'
      | 'well'
      | 'desk',
    x: number,
    y: number,
    turn?: number,
  ][]
}

const ink = '#3a2418'

function paper(s: Sheet, t: Tone): void {
  const { width: w, height: h, random } = s
  s.fill([0, '#1c130f'], [1, '#120b0c'])
  const edge: Point[] = []
  const side = (from: Point, to: Point) => {
    for (let step = 0; step < 16; step++) {
      const p = step / 16
      edge.push([from[0] + (to[0] - from[0]) * p + random.between(-7, 7), from[1] + (to[1] - from[1]) * p + random.between(-7, 7)])
    }
  }
  const m = w * 0.035
  side([m, m], [w - m, m])
  side([w - m, m], [w - m, h - m])
  side([w - m, h - m], [m, h - m])
  side([m, h - m], [m, m])
  const sheet = mix('#e8d0a0', t.sky[2], 0.16)
  s.solid(shape(edge, sheet, 0.6), {
    shadeWidth: 46,
    shade: clear('#6a3a14', 0.55),
    rimWidth: 3,
    rim: clear('#fff4d8', 0.8),
    halo: '#000000',
    haloWidth: 30,
    inside: (pen) => {
      for (let index = 0; index < 60; index++) {
        pen.beginPath()
        pen.ellipse(random.between(0, w), random.between(0, h), random.between(20, 120), random.between(14, 90), random.between(0, 3), 0, 7)
        pen.fillStyle = clear(random.chance(0.5) ? '#fff2d0' : '#a0703a', 0.07)
        pen.fill()
      }
      for (const x of [w / 3, (2 * w) / 3]) {
        stroke(
          pen,
          [
            [x, 0],
            [x + 2, h / 2],
            [x, h],
          ],
          9,
          clear('#7a4a20', 0.22),
          0.9,
        )
        stroke(
          pen,
          [
            [x + 7, 0],
            [x + 9, h / 2],
            [x + 7, h],
          ],
          6,
          clear('#fff6e0', 0.4),
          0.9,
        )
      }
      pen.strokeStyle = clear(ink, 0.75)
      pen.lineWidth = 4
      pen.strokeRect(w * 0.065, h * 0.065, w * 0.87, h * 0.87)
      pen.lineWidth = 1.6
      pen.strokeRect(w * 0.076, h * 0.076, w * 0.848, h * 0.848)
    },
  })
}

function compass(s: Sheet, x: number, y: number, r: number): void {
  s.solid(
    (pen) => {
      pen.strokeStyle = ink
      for (const k of [0.62, 0.7]) {
        pen.lineWidth = 1.8
        pen.beginPath()
        pen.arc(x, y, r * k, 0, 7)
        pen.stroke()
      }
      for (let index = 0; index < 8; index++) {
        const angle = (index / 8) * Math.PI * 2 - Math.PI / 2
        const long = index % 2 ? r * 0.62 : r
        const at = (turn: number, k: number): Point => [x + Math.cos(angle + turn) * k, y + Math.sin(angle + turn) * k]
        for (const half of [-1, 1]) {
          pen.beginPath()
          pen.moveTo(x, y)
          pen.lineTo(...at(half * 0.4, r * 0.2))
          pen.lineTo(...at(0, long))
          pen.fillStyle = half > 0 ? (index === 0 ? '#a8303a' : '#b08a4a') : ink
          pen.fill()
        }
      }
    },
    { shadeWidth: 0, rimWidth: 0 },
  )
}

const floors = { wood: '#b07a4a', stone: '#9a948e', grass: '#8aa05a', water: '#5a90a8', carpet: '#a8484a', round: '#a89a90' }

export function map(s: Sheet, t: Tone, plan: Plan): void {
  const { width: w, height: h, random } = s
  paper(s, t)
  const cell = (w * 0.8) / 20
  const at = (x: number, y: number): Point => [w * 0.1 + x * cell, h * 0.1 + y * cell]
  const land = plan.style === 'land' || plan.style === 'cave'
  const outline = ([x, y, wide, tall, kind]: Chamber, grow = 0): Point[] => {
    const [left, top] = at(x, y)
    const [right, bottom] = at(x + wide, y + tall)
    if (kind === 'round' || land) {
      return Array.from({ length: 18 }, (_, index): Point => {
        const angle = (index / 18) * Math.PI * 2
        const k = kind === 'round' && !land ? 1 : 1 + 0.1 * Math.sin(index * 2.3 + x * 3) + 0.07 * Math.sin(index * 5.1 + y)
        return [
          (left + right) / 2 + Math.cos(angle) * ((right - left) / 2 + grow) * k,
          (top + bottom) / 2 + Math.sin(angle) * ((bottom - top) / 2 + grow) * k,
        ]
      })
    }
    return [
      [left - grow, top - grow],
      [right + grow, top - grow],
      [right + grow, bottom + grow],
      [left - grow, bottom + grow],
    ]
  }
  const draw = (pen: Pen, room: Chamber, grow: number, colour: string) => {
    pen.beginPath()
    trace(pen, outline(room, grow), true, room[4] === 'round' || land ? 1 : 0)
    pen.fillStyle = colour
    pen.fill()
  }
  const wall = plan.style === 'cave' ? '#6a5a50' : '#54382a'
  s.solid(
    (pen) => {
      for (const room of plan.rooms) draw(pen, room, land ? 7 : 11, land && plan.style === 'land' ? mix(wall, '#c0a070', 0.3) : wall)
    },
    { rimWidth: 3, shadeWidth: 0, halo: clear('#3a1c08', 0.8), haloWidth: 20 },
  )
  for (const room of plan.rooms) {
    const kind = room[4] ?? 'wood'
    const colour = mix(floors[kind], '#e8d0a0', land ? 0.35 : 0.22)
    s.solid((pen) => draw(pen, room, 0, colour), {
      shadeWidth: 14,
      shade: clear('#2a1408', 0.55),
      rimWidth: 0,
      inside: (pen) => {
        const [left, top] = at(room[0], room[1])
        const [wide, tall] = [room[2] * cell, room[3] * cell]
        if (kind === 'wood')
          for (let y = 0; y < tall; y += cell * 0.36) {
            pen.fillStyle = clear(random.chance(0.5) ? '#fff0d0' : '#4a2410', 0.12)
            pen.fillRect(left, top + y, wide, cell * 0.34)
            pen.fillStyle = clear(ink, 0.45)
            pen.fillRect(left, top + y, wide, 1.6)
            for (let x = random.between(0, cell * 2); x < wide; x += cell * 2.6) pen.fillRect(left + x, top + y, 1.6, cell * 0.36)
          }
        if (kind === 'stone' || kind === 'round')
          for (let y = 0; y < tall; y += cell * 0.6)
            for (let x = -((y / cell) % 1) * cell * 0.5; x < wide; x += cell * 0.9) {
              pen.fillStyle = clear(random.chance(0.5) ? '#ffffff' : '#2a2020', random.next() * 0.2)
              pen.fillRect(left + x + 1.5, top + y + 1.5, cell * 0.9 - 3, cell * 0.6 - 3)
            }
        if (kind === 'water')
          for (let index = 0; index < room[2] * room[3] * 0.9; index++) {
            const [x, y] = [left + random.next() * wide, top + random.next() * tall]
            stroke(
              pen,
              [
                [x - 14, y],
                [x - 5, y - 5],
                [x + 5, y],
                [x + 14, y - 4],
              ],
              3,
              clear('#ffffff', 0.5),
              0.4,
            )
          }
        if (kind === 'grass')
          for (let index = 0; index < room[2] * room[3] * 3; index++) {
            const [x, y] = [left + random.next() * wide, top + random.next() * tall]
            stroke(
              pen,
              [
                [x, y],
                [x + 2, y - 5],
                [x + 5, y - 10],
              ],
              3,
              clear(random.chance(0.5) ? '#3a5a2a' : '#d8e08a', 0.5),
              0.6,
            )
          }
        if (kind === 'carpet') {
          pen.strokeStyle = clear('#f0d080', 0.85)
          for (const inset of [8, 14]) {
            pen.lineWidth = inset === 8 ? 4 : 1.6
            pen.strokeRect(left + inset, top + inset, wide - 2 * inset, tall - 2 * inset)
          }
          for (let y = cell; y < tall - cell * 0.5; y += cell)
            for (let x = cell; x < wide - cell * 0.5; x += cell)
              shape(
                [
                  [left + x, top + y - 8],
                  [left + x + 7, top + y],
                  [left + x, top + y + 8],
                  [left + x - 7, top + y],
                ],
                clear('#f0d080', 0.55),
                0.1,
              )(pen)
        }
      },
    })
  }
  for (const [x, y] of plan.doors) {
    const [px, py] = at(x, y)
    s.solid(
      (pen) => {
        pen.fillStyle = '#d8a860'
        pen.fillRect(px - cell * 0.36, py - cell * 0.36, cell * 0.72, cell * 0.72)
      },
      { rimWidth: 2, shadeWidth: 5 },
    )
  }
  for (const [kind, x, y, turn = 0] of plan.things ?? []) {
    const [px, py] = at(x, y)
    s.at(px, py, cell / 40, turn, () => {
      const box = (left: number, top: number, wide: number, tall: number, colour: string, round = 3) =>
        s.solid(
          (pen) => {
            pen.beginPath()
            pen.roundRect(left, top, wide, tall, round)
            pen.fillStyle = colour
            pen.fill()
            pen.lineWidth = 2.4
            pen.strokeStyle = ink
            pen.stroke()
          },
          { rimWidth: 2, shadeWidth: 5, halo: clear('#2a1408', 0.6), haloWidth: 7 },
        )
      if (kind === 'bed') {
        box(-26, -40, 52, 80, '#7a4a2a', 5)
        box(-22, -12, 44, 48, '#8a3a4a', 4)
        box(-18, -36, 36, 18, '#f4ead8', 6)
      } else if (kind === 'table') {
        for (const [cx, cy] of [
          [-34, 0],
          [34, 0],
          [0, -32],
          [0, 32],
        ] as const)
          box(cx - 9, cy - 9, 18, 18, '#8a5a34', 5)
        box(-24, -22, 48, 44, '#a06a3c', 8)
        box(-7, -7, 14, 14, '#f0e0c0', 7)
      } else if (kind === 'desk') {
        box(-34, -18, 68, 36, '#7a4a2a')
        box(-22, -11, 20, 24, '#f4ead0', 1)
        box(8, -10, 15, 12, '#3a5a7a', 2)
      } else if (kind === 'stairs')
        for (let step = 0; step < 6; step++) box(-24, -38 + step * 13, 48, 12, mix('#c8a070', '#5a3420', step / 6), 1)
      else if (kind === 'chest') {
        box(-20, -14, 40, 28, '#8a5228', 5)
        box(-4, -4, 8, 10, '#e8c050', 2)
      } else if (kind === 'shelf') {
        box(-48, -11, 96, 22, '#5a3420', 2)
        for (let index = 0; index < 11; index++)
          box(-44 + index * 8, -8, 7, 16, random.pick(['#a84a3a', '#4a6a8a', '#6a8a4a', '#c8a050']), 1)
      } else if (kind === 'fire') {
        box(-32, -12, 64, 24, '#5a5454', 4)
        s.glow(0, 4, 76, '#ff9a3a', 0.9)
        box(-17, -5, 34, 11, '#ffb040', 5)
      } else if (kind === 'tree')
        s.solid((pen) => dabs(s, pen, 0, -4, 24, 22, 64, 7, '#2a4a2a', '#9ab85a'), {
          rimWidth: 1.6,
          shadeWidth: 7,
          halo: clear('#2a1408', 0.5),
          haloWidth: 6,
        })
      else if (kind === 'house') {
        box(-24, -12, 48, 30, '#d8b890', 2)
        s.solid(
          shape(
            [
              [-32, -10],
              [0, -38],
              [32, -10],
            ],
            '#a8483a',
            0.05,
          ),
          { rimWidth: 2, shadeWidth: 8 },
        )
        box(-6, 2, 12, 16, '#5a3420', 2)
      } else if (kind === 'tower') {
        box(-14, -34, 28, 54, '#b8b0a8', 2)
        s.solid(
          shape(
            [
              [-20, -32],
              [0, -66],
              [20, -32],
            ],
            '#4a5a8a',
            0.05,
          ),
          { rimWidth: 2, shadeWidth: 6 },
        )
        box(-4, -20, 8, 12, '#3a2418', 4)
      } else if (kind === 'mountain')
        for (const [dx, k] of [
          [-26, 0.8],
          [24, 0.7],
          [0, 1.1],
        ] as const) {
          s.solid(
            shape(
              [
                [dx - 34 * k, 18],
                [dx, -44 * k],
                [dx + 34 * k, 18],
              ],
              '#a08a74',
              0.1,
            ),
            {
              rimWidth: 2,
              shadeWidth: 14,
              shade: clear(ink, 0.7),
              inside: (pen) =>
                shape(
                  [
                    [dx - 12 * k, -22 * k],
                    [dx, -46 * k],
                    [dx + 12 * k, -22 * k],
                    [dx + 4, -16 * k],
                    [dx - 4, -24 * k],
                  ],
                  '#fbf6ea',
                  0.1,
                )(pen),
            },
          )
        }
      else if (kind === 'boat') {
        s.solid(
          shape(
            [
              [-32, 2],
              [-22, 18],
              [22, 18],
              [34, 0],
            ],
            '#7a4a2a',
            0.4,
          ),
          { rimWidth: 2, shadeWidth: 5 },
        )
        s.solid(
          shape(
            [
              [0, -38],
              [26, -4],
              [0, -4],
            ],
            '#f8f0dc',
            0.1,
          ),
          { rimWidth: 2, shadeWidth: 5 },
        )
        stroke(
          s.pen,
          [
            [0, -42],
            [0, -16],
            [0, 6],
          ],
          4,
          ink,
          0.9,
        )
      } else if (kind === 'altar') {
        box(-30, -18, 60, 36, '#c8c0b8', 2)
        s.glow(0, 0, 60, t.accent, 0.8)
        s.solid(
          shape(
            [
              [0, -13],
              [10, 0],
              [0, 13],
              [-10, 0],
            ],
            t.accent,
            0.1,
          ),
          { rimWidth: 2, shadeWidth: 3 },
        )
      } else {
        box(-22, -22, 44, 44, '#8a847c', 22)
        box(-13, -13, 26, 26, '#2a4a6a', 13)
      }
    })
  }
  // the way, dashed, and its marks
  const way = plan.path.map(([x, y]) => at(x, y))
  s.solid(
    (pen) => {
      pen.beginPath()
      trace(pen, way, false, 0.3)
      pen.setLineDash([13, 11])
      pen.lineWidth = 5.5
      pen.lineCap = 'round'
      pen.strokeStyle = '#b0283a'
      pen.stroke()
    },
    { shadeWidth: 0, rimWidth: 0, halo: clear('#fff4d8', 0.9), haloWidth: 6 },
  )
  way.forEach(([x, y], index) => {
    const last = index === way.length - 1
    s.solid(
      (pen) => {
        if (last) {
          for (const turn of [1, -1])
            stroke(
              pen,
              [
                [x - 17, y - 17 * turn],
                [x, y],
                [x + 17, y + 17 * turn],
              ],
              11,
              '#b0283a',
              0.7,
            )
          return
        }
        pen.beginPath()
        pen.arc(x, y, 13, 0, 7)
        pen.fillStyle = '#f8ecd0'
        pen.fill()
        pen.lineWidth = 4
        pen.strokeStyle = '#b0283a'
        pen.stroke()
        pen.beginPath()
        pen.arc(x, y, 5, 0, 7)
        pen.fillStyle = '#b0283a'
        pen.fill()
      },
      { shadeWidth: 3, rimWidth: 0, halo: clear('#2a1408', 0.7), haloWidth: 9 },
    )
  })
  compass(s, w * 0.86, h * 0.86, w * 0.06)
  s.pen.fillStyle = clear(light('#f0d8a8', 0.2), 0.05)
  s.pen.fillRect(0, 0, w, h)
  s.glow(w * 0.3, h * 0.24, w * 0.7, '#ffe0a0', 0.2)
}
