import { clear, mix, Sheet } from './brush.ts'
import { type Creature, creature } from './creatures.ts'
import { invent } from './invent.ts'
import { map, type Plan } from './maps.ts'
import { type Person, person } from './people.ts'
import { type PlaceName, places } from './places.ts'
import { type Drift, drift, type Tone, type ToneName, tones } from './things.ts'

/** What a picture shows. */
export interface Scene {
  tone: ToneName
  place: PlaceName
  who?: Person
  creature?: Creature
  /** Somebody made up from the picture's name. */
  invent?: 'woman' | 'man'
  drift?: Drift
  flip?: boolean
}

export interface Cut {
  x: number
  y: number
  width: number
  height: number
  /** Width of the file; the height follows. */
  to: number
}

export interface Work extends Partial<Scene> {
  tone: ToneName
  name: string
  width: number
  height: number
  /** Whose face and hair this is, where one character has several pictures. */
  seed?: string
  plan?: Plan
  words?: { large: string; small: string; x: number; y: number }
  type: 'image/webp' | 'image/png' | 'image/jpeg'
  quality: number
  /** The files to write: the whole picture where the list is missing. */
  cuts?: Cut[]
}

export interface Studio {
  paint: (work: Work) => Promise<string[]>
}

function portrait(sheet: Sheet, work: Work, tone: Tone, who: Person | Creature): void {
  const { width: w, height: h, pen } = sheet
  // Out of focus, so half the size is enough.
  const behind = new Sheet(w / 2, h / 2, work.name)
  behind.rim = sheet.rim
  behind.shade = sheet.shade
  places[work.place ?? 'valley'](behind, tone, true)
  behind.blurAll(4)
  sheet.cover(behind)
  const x = who.x ?? 400
  const y = who.y ?? 430
  pen.fillStyle = clear(mix(tone.ground, tone.sky[0], 0.5), 0.34)
  pen.fillRect(-60, -60, w + 120, h + 120)
  sheet.glow(x, y - 60, 460, mix(tone.sky[2], tone.lamp, 0.3), 0.62)
  const seed = work.seed ?? work.name
  if ('kind' in who) creature(sheet, who, seed)
  else person(sheet, who, seed)
  const wash = pen.createLinearGradient(0, h * 0.62, 0, h)
  wash.addColorStop(0, clear(tone.ground, 0))
  wash.addColorStop(1, clear(tone.ground, h > w ? 0.82 : 0.2))
  pen.fillStyle = wash
  pen.fillRect(-60, h * 0.62, w + 120, h * 0.5)
  if (!work.drift) return
  // Nothing may settle on the face.
  const face = new Path2D()
  face.rect(-60, -60, w + 120, h + 120)
  face.ellipse(x, y + 20, 116 * (who.scale ?? 1.3), 150 * (who.scale ?? 1.3), 0, 0, Math.PI * 2)
  pen.save()
  pen.clip(face, 'evenodd')
  drift(sheet, work.drift, work.drift === 'rain' ? 120 : 36, work.drift === 'snow' ? '#ffffff' : tone.accent)
  pen.restore()
}

function letter(sheet: Sheet, tone: Tone, { large, small, x, y }: { large: string; small: string; x: number; y: number }): void {
  const { pen } = sheet
  const shade = pen.createLinearGradient(0, 0, sheet.width * 0.72, 0)
  shade.addColorStop(0, clear(tone.ground, 0.86))
  shade.addColorStop(0.55, clear(tone.ground, 0.6))
  shade.addColorStop(1, clear(tone.ground, 0))
  pen.fillStyle = shade
  pen.fillRect(-60, -60, sheet.width + 120, sheet.height + 120)
  pen.save()
  pen.textBaseline = 'middle'
  pen.shadowColor = clear('#000000', 0.6)
  pen.shadowBlur = 18
  pen.font = 'bold 124px "Noto Serif CJK SC", serif'
  pen.fillStyle = '#fff6e4'
  pen.fillText(large, x, y - 50)
  pen.font = '56px "Noto Sans CJK SC", sans-serif'
  pen.fillStyle = tone.lamp
  pen.fillText(small, x + 4, y + 78)
  pen.restore()
}

async function paint(work: Work): Promise<string[]> {
  const who = work.who ?? work.creature ?? (work.invent && invent(work.name, work.invent))
  const sheet = new Sheet(work.width, work.height, who ? work.name : (work.seed ?? work.name))
  const tone = tones[work.tone]
  sheet.rim = tone.lamp
  sheet.shade = tone.ground
  if (work.plan) map(sheet, tone, work.plan)
  else if (who) portrait(sheet, work, tone, who)
  else {
    places[work.place ?? 'valley'](sheet, tone, false)
    sheet.paint(2)
  }
  if (work.flip) sheet.flip()
  if (work.plan) sheet.finish({ bloom: 0.08, warm: '#ffe0b0', cold: '#2a1020', wash: 0.1, vignette: 0.3 })
  else sheet.finish({ warm: tone.lamp, cold: tone.ground, vignette: who ? 0.4 : 0.5 })
  if (work.words) letter(sheet, tone, work.words)
  const whole: Cut = { x: 0, y: 0, width: work.width, height: work.height, to: work.width }
  return Promise.all((work.cuts ?? [whole]).map((cut) => sheet.encode(work.type, work.quality, cut)))
}

;(globalThis as unknown as Studio).paint = paint
