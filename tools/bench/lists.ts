import { lateFrames, longList, median, onPhone, openList, ratio, report, scrolledFrames } from './measuring.ts'

const rounds = 5
const pixelsAFrame = 120

const openingTime = (count: number) => onPhone((page) => openList(page, `kit-bench?count=${count}`, 'Messages'))
const scroll = (list: string) =>
  onPhone(async (page) => {
    await openList(page, 'kit-bench?count=5000', list)
    return lateFrames(await longList(page), pixelsAFrame)
  })

/** By how many pixels the message that the user reads moves when others come at both ends. */
const movedByOthers = (list: string) =>
  onPhone(async (page) => {
    await openList(page, 'kit-bench?count=5000', list)
    await (await longList(page)).evaluate((scroller) => {
      scroller.scrollTop = scroller.scrollHeight / 2
    })
    await page.waitForTimeout(1000)
    const message = await page.evaluateHandle(() => document.elementFromPoint(200, 500)?.closest('[data-message]') as Element)
    const top = () => message.evaluate((element) => element.getBoundingClientRect().top)
    const before = await top()
    await page.getByRole('button', { name: 'Add', exact: true }).tap()
    await page.waitForTimeout(1000)
    return Math.abs((await top()) - before).toFixed(0)
  })

export async function benchLists() {
  const moved = `${await movedByOthers('Messages')} / ${await movedByOthers('Virtua')}`
  report('pixels that a message is moved by others, here / in virtua', moved, 'here 0')
  const late = { messages: [] as number[], bare: [] as number[] }
  const opening = { long: [] as number[], short: [] as number[] }
  for (let round = 0; round < rounds; round++) {
    late.bare.push(await scroll('Bare list'))
    late.messages.push(await scroll('Messages'))
    opening.short.push(await openingTime(50))
    opening.long.push(await openingTime(5000))
  }
  const frameRatio = ratio(median(late.messages), median(late.bare))
  report(`scrolling 5,000 messages / bare text rows, of ${scrolledFrames} frames over 17 ms`, frameRatio, 'at most 1.2')
  report('opening a list of 5,000 messages / of 50, ms', ratio(median(opening.long), median(opening.short)), 'at most 1.3')
}
