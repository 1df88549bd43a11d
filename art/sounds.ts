// Speaks the voice samples into assets/voices/. Needs espeak-ng, sox and libsox-fmt-mp3; run it by itself: npx node art/sounds.ts
import { execFileSync } from 'node:child_process'
import { copyFileSync, mkdirSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

interface Sample {
  line: string
  /** Variant, pitch (0 to 99) and words a minute of the speaker. */
  voice: [variant: string, pitch: number, speed: number]
  /** Bass and treble in decibels, and how large the room is. */
  tone: [bass: number, treble: number, room: number]
  /** The soft chord beneath, from its lowest note. */
  chord: string[]
}

const samples: Record<string, Sample> = {
  'v-alto': { line: 'Sit down. The kettle is nearly singing.', voice: ['en-gb+f4', 30, 138], tone: [3, -3, 18], chord: ['A2', 'E3', 'C4'] },
  'v-soft': { line: "It's late. Stay a while. I'm listening.", voice: ['en-gb+f5', 42, 126], tone: [4, -5, 30], chord: ['F2', 'C3', 'A3'] },
  'v-bright': {
    line: 'There you are! Come on, the story has begun.',
    voice: ['en-us+f2', 62, 172],
    tone: [1, -1, 12],
    chord: ['G2', 'D3', 'B3'],
  },
  'v-oak': { line: 'Slowly now. Every road has a beginning.', voice: ['en-gb+m7', 18, 122], tone: [5, -4, 26], chord: ['D2', 'A2', 'F3'] },
  'v-tenor': { line: 'Wait for me! I think I found the map.', voice: ['en-us+m3', 55, 164], tone: [2, -2, 12], chord: ['C3', 'G3', 'E4'] },
  'v-velvet': { line: 'Curtain up. Now, tell me everything.', voice: ['en-gb+m1', 26, 132], tone: [5, -4, 22], chord: ['E2', 'B2', 'G3'] },
}

const folder = new URL('../assets/voices/', import.meta.url)
mkdirSync(folder, { recursive: true })
const work = mkdtempSync(join(tmpdir(), 'voices-'))
const run = (command: string, ...more: string[]): string => {
  const [program, ...args] = command.split(' ')
  return execFileSync(program, [...args, ...more], { cwd: work, encoding: 'utf8' })
}

for (const [name, { line, voice, tone, chord }] of Object.entries(samples)) {
  const [variant, pitch, speed] = voice
  const [bass, treble, room] = tone
  run(`espeak-ng -v ${variant} -p ${pitch} -s ${speed} -g 3 -w said.wav`, line)
  run(
    `sox -R said.wav -r 24000 speech.wav highpass 70 lowpass 7500 bass ${bass} treble ${treble} pad 0.25 0.7 reverb ${room} 50 40 norm -4`,
  )
  const length = run('soxi -D speech.wav').trim()
  const strings = chord.map((note) => `pluck ${note}`).join(' ')
  run(
    `sox -R -n -r 24000 -c 1 chord.wav synth ${length} ${strings} remix - lowpass 1800 reverb 60 remix - fade h 0.05 ${length} 1.2 norm -21`,
  )
  run('sox -R -m -v 1 speech.wav -v 1 chord.wav -c 1 -C 40 sample.mp3 norm -3')
  copyFileSync(join(work, 'sample.mp3'), new URL(`${name}.mp3`, folder))
}
rmSync(work, { recursive: true })
