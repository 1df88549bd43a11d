import { readFileSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import type { Page } from '@playwright/test'
import react from '@vitejs/plugin-react'
import { build, type Rollup } from 'vite'
import { address, median, onPhone, ratio, report } from './measuring.ts'

const runs = 9
/** The time after the first paint by which the largest part of the page has been drawn. */
const settled = 2000

/** Returns the milliseconds until something is visible and until the largest part is drawn, and the size of the scripts loaded for that. */
async function paints(page: Page, url: string) {
  const scripts = new Set<string>()
  page.on('response', (response) => response.url().endsWith('.js') && scripts.add(new URL(response.url()).pathname))
  await page.goto(url)
  const first = await page.evaluate(
    () =>
      new Promise<number>((done) => {
        const seen = (list: PerformanceEntryList) => {
          const paint = list.find((entry) => entry.name === 'first-contentful-paint')
          if (paint) done(paint.startTime)
        }
        new PerformanceObserver((list) => seen(list.getEntries())).observe({ type: 'paint', buffered: true })
      }),
  )
  const loaded = [...scripts]
  const largest = await page.evaluate(
    (duration) =>
      new Promise<number>((done) => {
        type Painted = PerformanceEntry & { element?: Element }
        let last = 0
        // What is drawn below the start logo only becomes visible when the logo disappears.
        const isSeen = ({ element }: Painted) => !document.querySelector('[data-start-logo]') || !element?.closest('[data-route]')
        const follow = (entries: PerformanceEntryList) => {
          last = entries.findLast(isSeen)?.startTime ?? last
        }
        new PerformanceObserver((list) => follow(list.getEntries())).observe({ type: 'largest-contentful-paint', buffered: true })
        setTimeout(() => done(last), duration)
      }),
    settled,
  )
  return { first, largest, loaded }
}

async function serveEmptyPage() {
  const built = (await build({
    root: join(import.meta.dirname, 'empty'),
    configFile: false,
    logLevel: 'error',
    plugins: [react()],
    build: { write: false, target: 'es2022' },
  })) as Rollup.RollupOutput
  const files = new Map(built.output.map((file) => [`/${file.fileName}`, file.type === 'chunk' ? file.code : file.source]))
  const server = createServer((request, reply) => {
    const path = request.url === '/' ? '/index.html' : (request.url ?? '')
    reply.setHeader('Content-Type', path.endsWith('.js') ? 'text/javascript' : 'text/html').end(files.get(path) ?? '')
  })
  await new Promise<void>((done) => server.listen(0, done))
  return { url: `http://localhost:${(server.address() as AddressInfo).port}/`, close: () => server.close() }
}

export async function benchStart() {
  const empty = await serveEmptyPage()
  const times = { app: [] as { first: number; largest: number }[], empty: [] as { first: number; largest: number }[] }
  let scripts: string[] = []
  for (let run = 0; run < runs; run++) {
    times.empty.push(await onPhone((page) => paints(page, empty.url)))
    const app = await onPhone((page) => paints(page, `${address}/`))
    times.app.push(app)
    scripts = app.loaded
  }
  empty.close()
  const compare = (paint: 'first' | 'largest') =>
    ratio(median(times.app.map((time) => time[paint])), median(times.empty.map((time) => time[paint])))
  report('first paint after a cold start / of an empty React page, ms', compare('first'), 'at most 1.2')
  report('largest paint after a cold start / of an empty React page, ms', compare('largest'), 'at most 1.5')
  const size = scripts.reduce((sum, path) => sum + gzipSync(readFileSync(join(process.env.DIST ?? 'dist', path))).length, 0)
  report('JavaScript before the first screen, compressed', `${(size / 1000).toFixed(0)} kB`, 'at most 200 kB')
}
