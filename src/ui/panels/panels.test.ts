import { expect, test } from 'vitest'
import { stopAfterDrag } from './SnapPanelController'
import { TabController } from './TabController'

test.each([
  // Halfway between two stops a slow release goes to the later one.
  [150, 500, 200],
  [150, 501, 200],
  [250, 501, 300],
  [200, -501, 100],
  [250, -501, 200],
  [150, 0, 200],
  [249, 0, 200],
  [900, 0, 300],
])('a panel let go at %i with speed %i comes to rest at %i', (position, speed, stop) => {
  expect(stopAfterDrag(position, speed, [100, 200, 300])).toBe(stop)
})

const listen = (length: number) => {
  const heard: string[] = []
  const turned: number[] = []
  const tabs = new TabController(length, (from, to) => heard.push(`${from ?? ''}>${to}`))
  tabs.attach((index) => turned.push(index))
  return { tabs, heard, turned }
}

test('a swipe tells its new tab halfway, and the old one again when it returns', () => {
  const { tabs, heard } = listen(3)
  for (const position of [0.4, 0.6, 0.7, 0.3, 0, 0.6, 1, 1.6, 2]) tabs.follow(position)
  expect(heard).toEqual(['>0', '0>1', '0>0', '0>1', '1>2'])
})

test('a tap tells its tab once, whatever lies on the way', () => {
  const { tabs, heard, turned } = listen(3)
  tabs.select(2)
  for (const position of [0.2, 1, 1.8]) tabs.follow(position)
  expect(tabs.isTurning).toBe(true)
  tabs.follow(2)
  tabs.select(2)
  expect({ heard, turned, isTurning: tabs.isTurning }).toEqual({ heard: ['>0', '0>2'], turned: [0, 2], isTurning: false })
})

test('a new set of tabs begins with the first, and without tabs there is no event', () => {
  const { tabs, heard } = listen(0)
  tabs.reset(2)
  tabs.select(1)
  tabs.reset(3)
  expect(heard).toEqual(['>0', '0>1', '>0'])
})
