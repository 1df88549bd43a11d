import { academy } from './academy.ts'
import { anywhere } from './anywhere.ts'
import { lighthouse } from './lighthouse.ts'
import { midnightLine } from './midnightLine.ts'
import { thousandSteps } from './thousandSteps.ts'
import type { Plot } from './types.ts'

const plots: Record<string, readonly Plot[]> = {
  'the-last-lighthouse': lighthouse,
  'ashford-academy-after-dark': academy,
  'murder-on-the-midnight-line': midnightLine,
  'the-thousand-steps': thousandSteps,
}
export function plotOf(worldId: string, chapter: number): Plot {
  const own = plots[worldId] ?? anywhere
  return own[chapter % own.length] as Plot
}

/** Names of the pictures behind the chapters. */
const scenes: Record<string, string> = {
  'the-last-lighthouse': 'beacon harbour-lights whale-road',
  'carnival-of-borrowed-faces': 'big-top velvet-curtain first-balloon',
  'the-drowned-cathedral': 'whale-road rose-window geode',
  'murder-on-the-midnight-line': 'express-to-winter case-files snowed-in',
  'ashford-academy-after-dark': 'after-class flying-books window-seat',
  'red-moon-over-crow-hall': 'castle-in-the-mist velvet-curtain old-churchyard',
  'rain-on-ninth-street': 'case-files eleven-to-two',
  'orbit-of-silence': 'ringed-world upper-city lake-of-stars',
  'the-thousand-steps': 'green-path glade-of-the-stag pink-summer',
  'city-of-masks-and-water': 'gondola harbour-lights velvet-curtain',
}
export function pictureOf(worldId: string, chapter: number): string {
  const scene = scenes[worldId]?.split(' ')[chapter]
  return scene ? `scene-${scene}` : worldId
}
