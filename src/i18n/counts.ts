import { textByLocale } from './translate'

const withUnit = (unit: string, count: number) => count.toFixed(1).replace(/\.0$/, '') + unit

function abbreviateCountZh(count: number): string {
  if (count < 10_000) return String(count)
  return count < 100_000_000 ? withUnit('万', count / 10_000) : withUnit('亿', count / 100_000_000)
}
function abbreviateCountEn(count: number): string {
  if (count < 1000) return String(count)
  if (count < 1_000_000) return withUnit('K', count / 1000)
  return count < 1_000_000_000 ? withUnit('M', count / 1_000_000) : withUnit('B', count / 1_000_000_000)
}

/** A count as cards and profiles show it: 1.2万 in Chinese, 12.3K elsewhere. */
export function countText(count: number | undefined): string {
  const shown = Math.max(count ?? 0, 0)
  return textByLocale(abbreviateCountEn(shown), { zh: abbreviateCountZh(shown) })
}

/** How popular a character or world book is: its chats or its heat, whichever is more. */
export const popularityText = ({ conversationCount = 0, heat = 0 }: { conversationCount?: number; heat?: number }) =>
  countText(Math.max(conversationCount, heat))
