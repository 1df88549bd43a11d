// Paints the pictures of the seed world into files/ and lists them in catalogue.json.
//
//   npx node backend/pictures/draw.ts              paint what is missing
//   npx node backend/pictures/draw.ts lighthouse   paint again what has "lighthouse" in its name
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { stripTypeScriptTypes } from 'node:module'
import { availableParallelism } from 'node:os'
import { join } from 'node:path'
import { chromium } from '@playwright/test'
import type { Studio } from './paint/main.ts'
import { entries } from './works/entries.ts'

const folder = import.meta.dirname
const files = join(folder, 'files')
mkdirSync(files, { recursive: true })

const wanted = process.argv[2]
/**
 * Without an argument, one absent file is enough to queue an entry, and the entry is then painted
 * whole, rewriting its other files too. With an argument, only the name decides.
 */
const queue = entries.filter(({ work, listed }) =>
  wanted ? work.name.includes(wanted) : listed.some(({ file }) => !existsSync(join(files, file))),
)
console.log(`${queue.length} pictures to paint`)

if (queue.length) {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' })
  const painter = async () => {
    const page = await browser.newPage()
    // Answers the pages' requests for this host from disk, stripping the types on the way, so the
    // browser loads the modules under paint/ with no build step.
    await page.route('http://studio/**', (route) => {
      const { pathname } = new URL(route.request().url())
      if (pathname === '/') return route.fulfill({ contentType: 'text/html', body: '<script type="module" src="/main.ts"></script>' })
      const source = readFileSync(join(folder, 'paint', pathname), 'utf8')
      return route.fulfill({ contentType: 'text/javascript', body: stripTypeScriptTypes(source) })
    })
    await page.goto('http://studio/')
    await page.waitForFunction('globalThis.paint')
    // The painters share this queue. Since shift runs without a pause, no two pages can take the
    // same entry.
    for (let entry = queue.shift(); entry; entry = queue.shift()) {
      const pictures = await page.evaluate((work) => (globalThis as unknown as Studio).paint(work), entry.work)
      // Pictures and listed files are paired by position, so paint must return them in the order
      // of entry.listed.
      for (const [index, { file }] of entry.listed.entries()) writeFileSync(join(files, file), Buffer.from(pictures[index] ?? '', 'base64'))
      console.log(entry.work.name)
    }
  }
  // The page count is fixed before any painter takes work: 3 entries on 8 cores open 3 pages.
  await Promise.all(Array.from({ length: Math.min(queue.length, availableParallelism()) }, painter))
  await browser.close()
}

// Built from the full list rather than the queue, so a run for one name still writes a complete
// catalogue.
writeFileSync(
  join(folder, 'catalogue.json'),
  `${JSON.stringify(
    entries.flatMap(({ listed }) => listed),
    null,
    1,
  )}\n`,
)
