import { expect, test } from 'vitest'
import { markPhrases } from './phrases'

test.each([
  ['ふたりはどんな関係ですか？', 'ふたりはどんな|関係ですか？'],
  ['最初の思い出の品', '最初の|思い出の|品'],
  ['ご質問は、お気軽に「お問い合わせ」へ', 'ご質問は、|お気軽に「お問い合わせ」へ'],
  ['assets/images/launch/launch_name.png', 'assets/images/launch/launch_name.png'],
])('%s', (text, phrases) => {
  expect(markPhrases(text).replaceAll('\u200b', '|')).toBe(phrases)
})
