import { lateFrames, longList, median, onPhone, openList, ratio, report, scrolledFrames } from './measuring.ts'

const rounds = 5
const pixelsAFrame = 120

const openingTime = (count: number) => onPhone((page) => openList(page, `kit-bench?count=${count}`, 'Messages'))
const scroll = (list: string) =>
  onPhone(async (page) => {
    await openList(page, 'kit-bench?count=5000', list)
    return lateFrames(await longList(page), pixelsAFrame)
  })

export async function benchLists() {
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
