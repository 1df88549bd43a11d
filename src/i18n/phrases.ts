import type { TextKey } from './tables/en'
import { ja } from './tables/ja'

const words = new Intl.Segmenter('ja', { granularity: 'word' })
const isJapanese = /[\u3041-\u30ff\u4e00-\u9fff]/
const isEnding = /^[\u3041-\u309f]{1,3}$/
const isParticle = /^[がをにはもへとで]$/
/** Kana that no line begins with. Some browsers take the end of a word such as "ビュー" for a word of its own. */
const cannotBegin = /^[ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ]/
const closes = /[、。！？…：]$/
const opens = /[（「『おご御]$/

/** Marks where a line may end, for browsers that would break Japanese texts anywhere. */
export function markPhrases(text: string) {
  let marked = ''
  let before = ''
  for (const { segment, isWordLike } of words.segment(text)) {
    // A particle or ending belongs to the word before it. What follows a particle and is longer is a word of its own.
    const isShort = isEnding.test(segment) && !(segment.length === 3 && isParticle.test(before))
    const joins = !isWordLike || cannotBegin.test(segment) || opens.test(before) || (isShort && !closes.test(before))
    // White space needs no mark. After a line break, the mark would be a line of its own.
    marked += joins || !before.trim() || !isJapanese.test(before + segment) ? segment : `\u200b${segment}`
    before = segment
  }
  return marked
}

/** The Japanese texts. In browsers that do not find phrases by themselves, each text is marked when it is first used. */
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
