import type { FastifyInstance } from 'fastify'
import { oneOf, optional, paged } from '../frame/checks.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { type Voice, voiceById, voiceRecord, voices } from '../world/voices.ts'

rest('GET', '/v1/voice/page', { query: { ...paged, sex: optional(oneOf('FEMALE', 'MALE')) } }, (viewer) =>
  pageOf(
    voices.filter(({ sex }) => !viewer.query.sex || sex === viewer.query.sex),
    viewer.query,
    (voice) => voiceRecord(viewer, voice),
  ),
)

const rate = 16_000
/** Where a mouth resonates for a few vowels, in hertz. */
const vowels = [
  [730, 1090, 2440],
  [270, 2290, 3010],
  [570, 840, 2410],
  [530, 1840, 2480],
  [300, 870, 2240],
] as const

/** A voice without words: harmonics of its pitch, shaped by vowels, one syllable after another. */
function speak({ pitch, speed, sex, id }: Voice): Buffer {
  const length = Math.round(rate * 2.6)
  const wave = Buffer.alloc(44 + length * 2)
  const size = sex === 'FEMALE' ? 1.15 : 1
  let phase = 0
  for (let at = 0; at < length; at++) {
    const time = at / rate
    const syllable = Math.floor(time * speed)
    const within = time * speed - syllable
    const vowel = vowels[(syllable * 3 + id.length) % vowels.length] as (typeof vowels)[number]
    const tone = pitch * (1.08 - time * 0.07 + 0.05 * Math.sin(syllable * 2.1) + 0.006 * Math.sin(time * 34))
    phase += tone / rate
    let sum = 0
    for (let harmonic = 1; harmonic * tone < 3600; harmonic++) {
      const strength = vowel.reduce(
        (all, peak, index) => all + Math.exp(-(((harmonic * tone - peak * size) / (90 + 60 * index)) ** 2)) / (index + 1),
        0.015,
      )
      sum += (strength / harmonic ** 0.4) * Math.sin(2 * Math.PI * harmonic * phase)
    }
    const pause = syllable % 6 === 5 ? 0.1 : 1
    const loudness = Math.min(1, within * 7) * Math.min(1, (1 - within) * 4) * Math.min(1, (2.6 - time) * 5) * pause
    wave.writeInt16LE(Math.round(Math.tanh(sum * 0.5 * loudness) * 15_000), 44 + at * 2)
  }
  wave.write('RIFF', 0)
  wave.writeUInt32LE(36 + length * 2, 4)
  wave.write('WAVEfmt ', 8)
  wave.writeUInt32LE(16, 16)
  wave.writeUInt16LE(1, 20)
  wave.writeUInt16LE(1, 22)
  wave.writeUInt32LE(rate, 24)
  wave.writeUInt32LE(rate * 2, 28)
  wave.writeUInt16LE(2, 32)
  wave.writeUInt16LE(16, 34)
  wave.write('data', 36)
  wave.writeUInt32LE(length * 2, 40)
  return wave
}
const spoken = new Map<string, Buffer>()

export function serveSamples(server: FastifyInstance) {
  server.get('/samples/:file', (request, reply) => {
    const id = (request.params as { file: string }).file.replace(/\.wav$/, '')
    const voice = voiceById.get(id)
    if (!voice) return reply.code(404).send()
    if (!spoken.has(id)) spoken.set(id, speak(voice))
    return reply.type('audio/wav').header('Cache-Control', 'max-age=86400').send(spoken.get(id))
  })
}
