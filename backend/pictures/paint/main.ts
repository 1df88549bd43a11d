import { clear, mix, Sheet } from './brush.ts'
import { type Person, person } from './people.ts'
import { type PlaceName, places } from './places.ts'
import { type Drift, drift, type ToneName, tones } from './things.ts'

export interface Work {
  name: string
  width: number
  height: number
  tone: ToneName
  place: PlaceName
  who?: Person
  /** Whose face and hair this is, where one character has several pictures. */
  seed?: string
  drift?: Drift
  type: 'image/webp' | 'image/png' | 'image/jpeg'
  quality: number
  avatar?: { x: number; y: number; side: number; size: number }
}

function portrait(sheet: Sheet, work: Work, who: Person): void {
  const tone = tones[work.tone]
  const { width: w, height: h, pen } = sheet
  places[work.place](sheet, tone, true)
  sheet.paint(3)
  sheet.blurAll(7)
  const x = who.x ?? 400
  const y = who.y ?? 430
  pen.fillStyle = clear(mix(tone.ground, tone.sky[0], 0.5), 0.34)
  pen.fillRect(-60, -60, w + 120, h + 120)
  sheet.glow(x, y - 60, 460, mix(tone.sky[2], tone.lamp, 0.3), 0.62)
  person(sheet, who, work.seed ?? work.name)
  const wash = pen.createLinearGradient(0, h * 0.62, 0, h)
  wash.addColorStop(0, clear(tone.ground, 0))
  wash.addColorStop(1, clear(tone.ground, 0.82))
  pen.fillStyle = wash
  pen.fillRect(-60, h * 0.62, w + 120, h * 0.5)
  if (work.drift) drift(sheet, work.drift, work.drift === 'rain' ? 120 : 36, work.drift === 'snow' ? '#ffffff' : tone.accent)
}

export interface Studio {
  paint: (work: Work) => Promise<string[]>
}

;(globalThis as unknown as Studio).paint = async (work) => {
  const sheet = new Sheet(work.width, work.height, work.name)
  const tone = tones[work.tone]
  sheet.rim = tone.lamp
  sheet.shade = tone.ground
  if (work.who) portrait(sheet, work, work.who)
  else {
    places[work.place](sheet, tone, false)
    sheet.paint(2)
  }
  sheet.finish({ warm: tone.lamp, cold: tone.ground, vignette: work.who ? 0.4 : 0.5 })
  const files = [await sheet.encode(work.type, work.quality)]
  if (work.avatar) files.push(await sheet.encode(work.type, work.quality, work.avatar))
  return files
}
