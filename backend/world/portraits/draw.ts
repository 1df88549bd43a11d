// Paints the characters of this folder with the brushes of the other pictures: npx node backend/world/portraits/draw.ts
import { readFileSync, writeFileSync } from 'node:fs'
import { stripTypeScriptTypes } from 'node:module'
import { resolve } from 'node:path'
import { chromium } from '@playwright/test'
import type { Studio, Work } from '../../pictures/paint/main.ts'

type Sitting = Pick<Work, 'tone' | 'place' | 'drift' | 'who'>
const old = { age: 3 } as const

const sittings: Record<string, Sitting> = {
  odile: {
    tone: 'teal',
    place: 'lighthouse',
    drift: 'dust',
    who: {
      woman: true,
      age: 2,
      skin: '#e8c0a4',
      hair: '#5a3a2c',
      hairStyle: 'messy',
      fringe: 'side',
      turn: -0.5,
      outfit: 'sailor',
      cloth: '#24344c',
      cloth2: '#e8e0cc',
      iris: '#5a8a90',
      mouth: 'smile',
      extras: ['scarf', 'freckles'],
    },
  },
  roake: {
    tone: 'night',
    place: 'harbour',
    drift: 'dust',
    who: {
      age: 2,
      skin: '#c89070',
      hair: '#2c2420',
      hairStyle: 'wavy',
      fringe: 'middle',
      turn: 0.5,
      outfit: 'coat',
      cloth: '#2a3a4a',
      cloth2: '#a83a34',
      trim: '#d8b468',
      mouth: 'grin',
      beard: 'full',
      extras: ['eyepatch', 'earrings'],
    },
  },
  ondine: {
    tone: 'ocean',
    place: 'sunken',
    drift: 'dust',
    who: {
      woman: true,
      skin: '#cfe0dc',
      hair: '#2f7a80',
      hairStyle: 'long',
      fringe: 'middle',
      turn: 0.3,
      eyes: 'half',
      iris: '#7ff0d8',
      outfit: 'gown',
      cloth: '#1c5a68',
      cloth2: '#9ad8c8',
      extras: ['circlet', 'necklace', 'elfEars'],
    },
  },
  hana: {
    tone: 'dusk',
    place: 'cafe',
    drift: 'dust',
    who: {
      woman: true,
      skin: '#f8dcc8',
      hair: '#241c24',
      hairStyle: 'bun',
      fringe: 'full',
      turn: 0.4,
      eyes: 'half',
      mouth: 'smile',
      iris: '#5a3a2a',
      outfit: 'apron',
      cloth: '#2f4258',
      cloth2: '#e8d8c0',
      extras: ['earrings'],
    },
  },
  teodor: {
    tone: 'sepia',
    place: 'clockwork',
    drift: 'dust',
    who: {
      ...old,
      skin: '#ecc8ac',
      hair: '#d4ccc4',
      hairStyle: 'slick',
      fringe: 'none',
      turn: -0.4,
      eyes: 'half',
      iris: '#5a6a80',
      outfit: 'blazer',
      cloth: '#4a3428',
      cloth2: '#c8a868',
      trim: '#8a5a3a',
      beard: 'moustache',
      extras: ['monocle'],
    },
  },
  quill: {
    tone: 'noir',
    place: 'office',
    drift: 'rain',
    who: {
      age: 2,
      skin: '#dcb090',
      hair: '#6a4a34',
      hairStyle: 'messy',
      fringe: 'side',
      turn: 0.6,
      iris: '#6a8a5a',
      outfit: 'coat',
      cloth: '#6a5a44',
      cloth2: '#d0c8b8',
      trim: '#4a6a5a',
      beard: 'stubble',
      extras: ['roundGlasses', 'scarf'],
    },
  },
  bram: {
    tone: 'ember',
    place: 'tavern',
    drift: 'embers',
    who: {
      age: 2,
      skin: '#d09878',
      hair: '#a85a34',
      hairStyle: 'bald',
      turn: -0.3,
      mouth: 'grin',
      iris: '#5a7a4a',
      outfit: 'apron',
      cloth: '#e0d0b4',
      cloth2: '#5a4a3a',
      beard: 'full',
      extras: ['scar', 'earrings'],
      scale: 1.4,
      y: 440,
    },
  },
}

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' })
const page = await browser.newPage()
await page.route('http://studio/**', (route) => {
  const { pathname } = new URL(route.request().url())
  if (pathname === '/') return route.fulfill({ contentType: 'text/html', body: '<script type="module" src="/main.ts"></script>' })
  const source = readFileSync(resolve(import.meta.dirname, '../../pictures/paint', pathname.slice(1)), 'utf8')
  return route.fulfill({ contentType: 'text/javascript', body: stripTypeScriptTypes(source) })
})
await page.goto('http://studio/')
await page.waitForFunction('globalThis.paint')
for (const [name, sitting] of Object.entries(sittings)) {
  const { scale = 1.3, y = 430 } = sitting.who ?? {}
  const side = Math.round(Math.min(800, 400 * scale))
  const face = { x: Math.round(400 - side / 2), y: Math.round(Math.max(0, y - side * 0.54)), width: side, height: side, to: 400 }
  const cuts = [{ x: 0, y: 0, width: 800, height: 1200, to: 800 }, face]
  const work: Work = { ...sitting, name, width: 800, height: 1200, type: 'image/webp', quality: 0.84, cuts }
  const pictures = await page.evaluate((work) => (globalThis as unknown as Studio).paint(work), work)
  for (const [index, ending] of ['', '-avatar'].entries())
    writeFileSync(resolve(import.meta.dirname, `files/${name}${ending}.webp`), Buffer.from(pictures[index] ?? '', 'base64'))
}
await browser.close()
