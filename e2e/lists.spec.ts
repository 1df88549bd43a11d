import type { Locator, Page } from '@playwright/test'
import { expect, test } from './app.ts'
import { fingerOn, type Point } from './finger.ts'

async function openSamples(page: Page, section: string, sample: string) {
  await page.goto('/#/kit')
  await page.getByRole('button', { name: section, exact: true }).tap()
  const region = page.getByRole('region', { name: sample, exact: true })
  await region.evaluate((element) => element.scrollIntoView({ block: 'end' }))
  return region
}
const press = (region: Locator, name: string) => region.getByRole('button', { name, exact: true }).tap()
async function centreOf(view: Locator): Promise<Point> {
  const box = await view.boundingBox()
  if (!box) throw new Error('Not on screen')
  return [box.x + box.width / 2, box.y + box.height / 2]
}

/** Waits until a fling has ended, because a tap during it would only stop it. */
const flingEnds = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<void>((ended) => {
        let rest: ReturnType<typeof setTimeout>
        const wait = () => {
          clearTimeout(rest)
          rest = setTimeout(ended, 300)
        }
        addEventListener('scroll', wait, true)
        wait()
      }),
  )

/** Where each visible message stands in the list's frame. */
const placesOf = (messages: Locator) =>
  messages.evaluate((region) => {
    const frame = region.lastElementChild as HTMLElement
    const { top, height } = frame.getBoundingClientRect()
    const rows = [...frame.querySelectorAll<HTMLElement>('[data-message]')].map((row) => {
      const box = row.getBoundingClientRect()
      return { id: row.dataset.message, top: box.top - top, bottom: box.bottom - top }
    })
    return rows.filter((row) => row.bottom > 0 && row.top < height)
  })
type Places = Awaited<ReturnType<typeof placesOf>>
const furthestMove = (before: Places, after: Places) =>
  Math.max(...before.map(({ id, top }) => Math.abs((after.find((row) => row.id === id)?.top ?? 999) - top)))

test.beforeEach(async ({ backend }) => backend.signIn())

test('what the user reads stays where it is, whatever happens around it', async ({ page }) => {
  const messages = await openSamples(page, 'Lists', 'Messages')
  await press(messages, 'To the middle')
  await expect.poll(async () => (await placesOf(messages))[0]?.id).toBe('100')
  const before = await placesOf(messages)
  for (const change of ['Older', 'Both ends', 'Grow above', 'Reply']) {
    await press(messages, change)
    await page.waitForTimeout(100)
    expect(furthestMove(before, await placesOf(messages)), change).toBeLessThanOrEqual(1)
  }
  expect(await messages.locator('[data-message]').count()).toBeLessThan(25)
})

test('during a fast scroll, rows never overlap and only move by the scrolled distance', async ({ page }) => {
  const messages = await openSamples(page, 'Lists', 'Messages')
  await messages.locator('[data-message="199"]').waitFor()
  const faults = await messages.evaluate(async (region) => {
    const frame = region.lastElementChild as HTMLElement
    const scroller = [...frame.querySelectorAll('*')].find(({ scrollHeight, clientHeight }) => scrollHeight > 2 * clientHeight) as Element
    const view = scroller.getBoundingClientRect()
    const drawn = () =>
      new Promise<unknown>((done) => {
        const { port1, port2 } = new MessageChannel()
        port1.onmessage = done
        requestAnimationFrame(() => port2.postMessage(undefined))
      })
    /** Scrolls after keeping the page busy, which the list could mistake for the end of the movement. */
    const scrollWhenBusy = (way: number) =>
      new Promise((done) =>
        requestAnimationFrame(() => {
          scroller.scrollTop += way
          const end = performance.now() + 170
          while (performance.now() < end);
          setTimeout(done, 30)
        }),
      )
    const visibleRows = () =>
      [...scroller.querySelectorAll('li')]
        .map((row) => ({ row, box: row.getBoundingClientRect() }))
        .filter(({ box }) => box.bottom > view.top && box.top < view.bottom)
        .sort((one, other) => one.box.top - other.box.top)
    const faults: string[] = []
    let before = new Map(visibleRows().map(({ row, box }) => [row, box.top]))
    for (let frame = 0; frame < 60; frame++) {
      const way = frame % 9 === 8 ? 200 : -60 - 40 * (frame % 5)
      if (frame % 6 === 5) await scrollWhenBusy(way)
      else scroller.scrollTop += way
      await drawn()
      const rows = visibleRows()
      const edges = [view.top, ...rows.map(({ box }) => box.bottom)]
      if (rows.some(({ box }, index) => index && Math.abs(box.top - (edges[index] ?? 0)) > 1)) faults.push(`${way}: a gap or an overlap`)
      if ((rows[0]?.box.top ?? 999) > view.top + 1 || (edges.at(-1) ?? 0) < view.bottom - 1) faults.push(`${way}: an empty strip`)
      if (rows.some(({ row, box }) => Math.abs(box.top + way - (before.get(row) ?? box.top + way)) > 1)) faults.push(`${way}: a jump`)
      before = new Map(rows.map(({ row, box }) => [row, box.top]))
    }
    return faults
  })
  expect(faults).toEqual([])
})

test('at its end the list follows a growing reply until the user scrolls away', async ({ page }) => {
  const messages = await openSamples(page, 'Lists', 'Messages')
  const frameHeight = 480
  const lastBottom = async () => (await placesOf(messages)).at(-1)?.bottom
  await press(messages, 'Reply')
  const before = await placesOf(messages)
  await expect.poll(async () => furthestMove(before, await placesOf(messages))).toBeGreaterThan(40)
  await expect.poll(lastBottom).toBeCloseTo(frameHeight, -0.5)

  const [x, y] = await centreOf(messages.locator('> div').last())
  const finger = await fingerOn(page)
  await finger.drag([x, y - 100], [x, y + 100])
  await flingEnds(page)
  const away = await placesOf(messages)
  await page.waitForTimeout(700)
  expect(furthestMove(away, await placesOf(messages))).toBeLessThanOrEqual(1)
  await press(messages, 'Keep three')
  await expect.poll(async () => (await placesOf(messages)).length).toBe(3)
  await expect.poll(lastBottom).toBeCloseTo(frameHeight, -0.5)
})

test('a pull refreshes, the end loads more, and a page that failed can be had again', async ({ page }) => {
  const pages = await openSamples(page, 'Lists', 'Pages')
  const list = pages.locator('[aria-busy]')
  const count = pages.locator('[data-count]')
  await expect(count).toHaveText('20')
  const [x, y] = await centreOf(list)
  const finger = await fingerOn(page)

  await finger.drag([x, y - 150], [x, y - 100])
  await expect(list).toHaveAttribute('aria-busy', 'false')
  await finger.drag([x, y - 150], [x, y + 50])
  await expect(list).toHaveAttribute('aria-busy', 'true')
  await expect(list).toHaveAttribute('aria-busy', 'false')

  await press(pages, 'Fail once')
  await expect(async () => {
    await finger.drag([x, y + 180], [x, y - 200])
    await expect(pages.getByRole('button', { name: 'See More' })).toBeVisible({ timeout: 300 })
  }).toPass()
  await expect(count).toHaveText('20')
  await press(pages, 'See More')
  await expect(count).toHaveText('40')
})

test('entries deleted one right after the other are the ones that were chosen', async ({ page }) => {
  const clues = await openSamples(page, 'Lists', 'Clues')
  await press(clues, 'Add')
  await expect(clues.getByRole('textbox')).toHaveCount(3)
  await expect(clues.getByRole('button', { name: 'Add' })).toHaveCount(0)
  await clues.getByRole('textbox').nth(1).fill('Kept')
  const buttons = clues.getByRole('button', { name: 'Delete' })
  await buttons.evaluateAll((all: HTMLElement[]) => {
    all[0]?.click()
    all[2]?.click()
  })
  await expect(clues.getByRole('textbox')).toHaveCount(1)
  await expect(clues.getByRole('textbox')).toHaveValue('Kept')
  await expect(clues.getByRole('button', { name: 'Add' })).toBeVisible()
})

test('a row that was swiped open closes on a tap', async ({ page }) => {
  const clues = await openSamples(page, 'Lists', 'Clues')
  const clue = clues.getByLabel('Clue 1')
  const [x, y] = await centreOf(clue)
  const finger = await fingerOn(page)
  await finger.drag([x + 80, y], [x - 40, y])
  await expect(clues.getByRole('button', { name: 'Delete' }).first()).toBeInViewport({ ratio: 0.9 })
  // A tap right after the swipe counts as a part of it.
  await expect(async () => {
    await page.touchscreen.tap(x, y)
    await expect.poll(async () => centreOf(clue), { timeout: 1000 }).toEqual([x, y])
  }).toPass()
  await clue.fill('Usable again')
})

test('tabs are swiped, and inner tabs pass a swipe on at their end', { tag: '@olderPhones' }, async ({ page }) => {
  const tabs = await openSamples(page, 'Panels', 'Tabs')
  const [x, y] = await centreOf(tabs)
  const finger = await fingerOn(page)
  const swipeTo = async (tab: string) => {
    await finger.drag([x + 130, y], [x - 130, y])
    await expect(tabs.getByRole('tab', { name: tab })).toHaveAttribute('aria-selected', 'true')
    await page.waitForTimeout(400)
  }
  await swipeTo('Soulmate')
  await swipeTo('Far')
  await expect(tabs.getByRole('tab', { name: 'Soulmate' })).toHaveAttribute('aria-selected', 'true')
  await swipeTo('Dreams')
})

for (const motion of ['no-preference', 'reduce'] as const)
  test(`below a pinned bar each tab keeps its own place: ${motion}`, { tag: '@olderPhones' }, async ({ page }) => {
    await page.emulateMedia({ reducedMotion: motion })
    const profile = await openSamples(page, 'Panels', 'Profile')
    const [x, y] = await centreOf(profile)
    const finger = await fingerOn(page)
    const choose = (name: string) => profile.getByRole('tab', { name }).tap()
    const firstRow = () =>
      profile.evaluate((region) => {
        const top = region.getBoundingClientRect().top + 60
        const rows = [...region.querySelectorAll('li')].filter((row) => row.checkVisibility())
        return rows.find((row) => row.getBoundingClientRect().bottom > top)?.textContent
      })
    for (let drags = 0; drags < 3; drags++) await finger.drag([x, y + 150], [x, y - 150])
    await flingEnds(page)
    const left = await firstRow()
    expect(left).toMatch(/^World [1-9]/)
    await choose('Soulmate')
    await expect.poll(firstRow).toBe('Soulmate 0')
    await choose('World')
    await expect.poll(firstRow).toBe(left)
    await choose('Dreams')
    await expect.poll(firstRow).toBe('Dreams 0')
    await choose('World')
    await expect.poll(firstRow).toBe(left)
  })

test('rows of unknown height that a finger brings in do not move the others, and the first one is reached', async ({ page }) => {
  const messages = await openSamples(page, 'Lists', 'Messages')
  const [x, y] = await centreOf(messages.locator('> div').last())
  const finger = await fingerOn(page)
  await messages.locator('[data-message="199"]').waitFor()
  await press(messages, 'To the fortieth')
  await finger.press([x, y - 150], [x, y + 180])
  await page.waitForTimeout(300)
  const before = await placesOf(messages)
  await finger.lift()
  await page.waitForTimeout(500)
  expect(furthestMove(before, await placesOf(messages))).toBeLessThanOrEqual(1)
  await expect(async () => {
    await finger.drag([x, y - 200], [x, y + 200])
    expect((await placesOf(messages))[0]).toMatchObject({ id: '0', top: 0 })
  }).toPass({ intervals: [50] })
})

test('a refreshed list requests its second page if the first one fits on the screen', async ({ page }) => {
  await page.setViewportSize({ width: 412, height: 915 })
  const asked: (string | null)[] = []
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url())
    if (pathname.endsWith('/album/page')) asked.push(searchParams.get('pageNum'))
  })
  await page.goto('/#/album-list')
  await expect.poll(() => asked).toContain('2')
  const finger = await fingerOn(page)
  for (let pull = 0; pull < 3; pull++) {
    asked.length = 0
    await finger.swipe([200, 300], [200, 560])
    await expect.poll(() => asked).toEqual(expect.arrayContaining(['1', '2']))
    await expect(page.locator('[aria-busy=true]')).toHaveCount(0)
  }
})
