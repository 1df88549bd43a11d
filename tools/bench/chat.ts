import type { Page } from '@playwright/test'
import { lateFrames, longList, median, onPhone, openList, ratio, report, scrolledFrames } from './measuring.ts'

const rounds = 5
const pixelsAFrame = 120
const fingerRests = 80

const openChat = (page: Page, count = 5000) => openList(page, `chat-bench?count=${count}`, 'Open')

/** From the end of the list up. */
async function scrollUp(page: Page) {
  const list = await longList(page)
  await list.evaluate((scroller) => {
    scroller.scrollTop = scroller.scrollHeight
  })
  await page.waitForTimeout(500)
  return lateFrames(list, -pixelsAFrame)
}

/** The longest frame while a reply appears letter by letter, and how often other messages were rendered again. */
async function streamReply(page: Page) {
  await openChat(page)
  await page.getByRole('button', { name: 'Reply', exact: true }).click()
  await page.waitForTimeout(1000)
  const longest = await page.evaluate(async () => {
    const end = performance.now() + 5000
    let last = performance.now()
    let longest = 0
    while (last < end) {
      const now = await new Promise<number>(requestAnimationFrame)
      longest = Math.max(longest, now - last)
      last = now
    }
    return longest
  })
  const renders = page.getByRole('button', { name: 'Renders' })
  await renders.click()
  return { longest, renders: Number(await renders.getAttribute('data-renders')) }
}

/** Taps like a finger, which stays on the screen for a moment while the page reacts to it. */
async function tap(page: Page, button: string) {
  const box = await page.getByRole('button', { name: button, exact: true }).boundingBox()
  if (!box) throw new Error(`No ${button} button`)
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Input.dispatchTouchEvent', {
    type: 'touchStart',
    touchPoints: [{ x: box.x + box.width / 2, y: box.y + box.height / 2 }],
  })
  await page.waitForTimeout(fingerRests)
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

/** From the moment the finger leaves the send button until the frame that shows the message. */
async function sendTime(page: Page, text: string) {
  await page.getByRole('textbox').fill(text)
  await page.waitForTimeout(500)
  const shown = page.evaluate(
    (wanted) =>
      new Promise<number>((answer) => {
        const list = document.querySelector('main[data-opened-in] ul') as Element
        const look = ({ timeStamp: lifted }: Event) => {
          // This message runs once the frame is drawn, and before what the app does after it.
          const drawn = new MessageChannel()
          drawn.port1.onmessage = () => {
            if (list.textContent?.includes(wanted)) answer(performance.now() - lifted)
            else requestAnimationFrame(next)
          }
          const next = () => drawn.port2.postMessage(undefined)
          requestAnimationFrame(next)
        }
        addEventListener('touchend', look, { capture: true, once: true })
      }),
    text,
  )
  await tap(page, 'Send')
  return shown
}
/** Returns the times for the first message on a phone, whose browser runs all of this for the first time, and for later ones. */
async function sendSeveral(page: Page) {
  await openChat(page)
  const first = await sendTime(page, 'How long does it take?')
  const later: number[] = []
  for (const text of ['And the one after it?', 'And the next?', 'And the last?']) {
    await page.getByRole('button', { name: 'Reply', exact: true }).tap()
    await page.waitForTimeout(500)
    // A tap on the reply shows the rest of it at once.
    await page.locator('main[data-opened-in] li:nth-last-child(2) [dir]').first().tap()
    await page.waitForTimeout(500)
    later.push(await sendTime(page, text))
  }
  return { first, later }
}

export async function benchChat() {
  const opening = { long: [] as number[], short: [] as number[] }
  const late = { chat: [] as number[], bare: [] as number[] }
  const sending: Awaited<ReturnType<typeof sendSeveral>>[] = []
  const streams: Awaited<ReturnType<typeof streamReply>>[] = []
  for (let round = 0; round < rounds; round++) {
    opening.short.push(await onPhone((page) => openChat(page, 50)))
    opening.long.push(await onPhone(openChat))
    late.bare.push(await onPhone((page) => openList(page, 'kit-bench?count=5000', 'Bare list').then(() => scrollUp(page))))
    late.chat.push(await onPhone((page) => openChat(page).then(() => scrollUp(page))))
    sending.push(await onPhone(sendSeveral))
    streams.push(await onPhone(streamReply))
  }
  report('opening a chat with 5,000 messages loaded / with 50, ms', ratio(median(opening.long), median(opening.short)), 'at most 1.2')
  report(
    `scrolling it / bare text rows, of ${scrolledFrames} frames over 17 ms`,
    ratio(median(late.chat), median(late.bare)),
    'at most 1.2',
  )
  report('longest frame while a reply appears in it, ms', median(streams.map(({ longest }) => longest)).toFixed(0), 'at most 50')
  report('other messages drawn meanwhile, also those scrolled out of sight', `${median(streams.map(({ renders }) => renders))}`, '0')
  const sent = (which: 'first' | 'later') => median(sending.flatMap((times) => times[which])).toFixed(0)
  report('from tapping send to the message on screen / the very first, ms', `${sent('later')} / ${sent('first')}`, 'at most 50')
}
