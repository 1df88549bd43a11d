// Speaks the voice samples into assets/voices/ and measures them. Needs flite, sox and libsox-fmt-mp3; run it by itself:
// npx node art/sounds.ts
import { spawnSync } from 'node:child_process'
import { copyFileSync, mkdirSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

interface Sample {
  line: string
  /** The speaker, how far the melody is raised (`rms` keeps his own), how slowly it is said, and how small the body is: above 1 a smaller one. */
  voice: [speaker: 'slt' | 'rms' | 'awb', melody: number, slowness: number, body: number]
  /** Warmth and clearness in decibels, and how large the room is. */
  tone: [warm: number, clear: number, room: number]
  /** The soft chord beneath, from its lowest note. */
  chord: string[]
}

const samples: Record<string, Sample> = {
  'v-alto': {
    line: 'Sit down. The kettle is nearly singing.',
    voice: ['slt', 1.08, 1, 0.9],
    tone: [1, 0, 14],
    chord: ['A2', 'E3', 'C4'],
  },
  'v-soft': {
    line: "It's late. Stay a while. I'm listening.",
    voice: ['slt', 1.08, 1.22, 1],
    tone: [0, -1, 26],
    chord: ['F2', 'C3', 'A3'],
  },
  'v-bright': {
    line: 'There you are! Come on, the story has begun.',
    voice: ['slt', 1.24, 1.1, 1.13],
    tone: [-2, 2, 8],
    chord: ['G2', 'D3', 'B3'],
  },
  'v-oak': {
    line: 'Slowly now. Every road has a beginning.',
    voice: ['awb', 0.72, 1.06, 0.86],
    tone: [3, 0, 24],
    chord: ['D2', 'A2', 'F3'],
  },
  'v-tenor': {
    line: 'Wait for me! I think I found the map.',
    voice: ['awb', 1.02, 1.04, 1.1],
    tone: [0, 1, 8],
    chord: ['C3', 'G3', 'E4'],
  },
  'v-velvet': {
    line: 'Curtain up. Now, tell me everything.',
    voice: ['rms', 1, 1.06, 1.04],
    tone: [2, 0, 20],
    chord: ['E2', 'B2', 'G3'],
  },
}

/** How loud each voice is on average, so that none startles after another. Until its sharpest sounds are held down it stays 8 lower. */
const level = -17.5
const limit = 'compand 0.00001,0.04 -90,-90,-13,-13,0,-11.5'

const folder = new URL('../assets/voices/', import.meta.url)
mkdirSync(folder, { recursive: true })
const work = mkdtempSync(join(tmpdir(), 'voices-'))

/** Gives what the program says, on whichever channel it says it. */
function run(command: string, ...more: string[]): string {
  const [program, ...args] = command.split(' ')
  const { status, stdout, stderr, error } = spawnSync(program, [...args, ...more], { cwd: work, encoding: 'utf8' })
  if (status !== 0) throw error ?? new Error(`${command}: ${stderr}`)
  return stdout + stderr
}

/** One of the figures of sox's `stats`. */
function measure(file: string, figure: string, effects = ''): number {
  const found = new RegExp(`^${figure} +(\\S+)`, 'm').exec(run(`sox ${file} -n ${effects}stats`))
  return Number(found?.[1])
}

for (const [name, { line, voice, tone, chord }] of Object.entries(samples)) {
  const [speaker, melody, slowness, body] = voice
  const [warm, clear, room] = tone
  run(`flite -voice ${speaker} --setf f0_shift=${melody} --setf duration_stretch=${slowness * body} -o said.wav -t`, line)
  const trim = 'silence 1 0.02 0.6% reverse'
  run(
    `sox -R said.wav -r 24000 voice.wav speed ${body} highpass 80 bass ${warm - 9} 260 equalizer 1500 1.1o ${clear + 8} equalizer 750 1o 4 treble -4 5000 ${trim} ${trim} compand 0.003,0.12 6:-50,-50,-30,-21,-12,-12,0,-8 0 -90 0.003`,
  )
  run(`sox -R voice.wav speech.wav gain ${level - 8 - measure('voice.wav', 'RMS lev dB')} fade 0.01 pad 0.12 0.65 reverb ${room} 50 40`)
  const length = run('soxi -D speech.wav').trim()
  const strings = chord.map((note) => `pluck ${note}`).join(' ')
  run(
    `sox -R -n -r 24000 -c 1 chord.wav synth ${length} ${strings} remix - lowpass 1800 reverb 60 remix - fade h 0.05 ${length} 0.8 norm -32`,
  )
  run(`sox -R -m -v 1 speech.wav -v 1 chord.wav -c 1 -C 40 sample.mp3 ${limit} gain 8 fade h 0.02 ${length} 0.3`)

  const peak = measure('sample.mp3', 'Pk lev dB')
  const ends = Math.max(measure('sample.mp3', 'Pk lev dB', 'trim 0 0.005 '), measure('sample.mp3', 'Pk lev dB', 'reverse trim 0 0.005 '))
  console.log(`${name}: ${Number(length).toFixed(1)} s, peak ${peak} dB, average ${measure('sample.mp3', 'RMS lev dB')} dB`)
  if (peak > -1) console.log('  too loud: it may crackle')
  if (ends > -45) console.log('  begins or ends with a click')
  copyFileSync(join(work, 'sample.mp3'), new URL(`${name}.mp3`, folder))
}
rmSync(work, { recursive: true })
