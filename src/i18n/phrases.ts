import type { TextKey } from './tables/en'
import { ja } from './tables/ja'

const words = new Intl.Segmenter('ja', { granularity: 'word' })
const isJapanese = /[\u3041-\u30ff\u4e00-\u9fff]/
const isEnding = /^[\u3041-\u309f]{1,3}$/
const closes = /[、。！？…：\s]$/
const opens = /[（「『おご御]$/

/** Marks where a line may end, for browsers that would break Japanese anywhere. */
export function markPhrases(text: string) {
  let marked = ''
  let before = ''
  for (const { segment, isWordLike } of words.segment(text)) {
    // A particle or ending belongs to what stands before it.
    const joins = !isWordLike || opens.test(before) || (isEnding.test(segment) && !closes.test(before))
    marked += joins || !before || !isJapanese.test(before + segment) ? segment : `\u200b${segment}`
    before = segment
  }
  return marked
}

/** The texts of Japanese, each marked when it is first asked for, where the browser does not find the phrases itself. */
export function inPhrases() {
  if (globalThis.CSS?.supports('word-break', 'auto-phrase') !== false) return ja
  const marked = new Map<string, string>()
  return new Proxy(ja, {
    get(_, key: TextKey) {
      const text = marked.get(key) ?? markPhrases(ja[key] ?? key)
      marked.set(key, text)
      return text
    },
  })
}
