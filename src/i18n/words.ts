import type { Language } from './locale'
import { textByLocale } from './translate'

/** A few texts that stand beside their feature, mostly what a screen reader says where the screen shows only a picture. */
export function wordsOf<W extends string>(words: Record<W, Record<Language, string>>) {
  return (word: W) => textByLocale(words[word].en, words[word])
}
