import { expect, test } from 'vitest'
import { markPhrases } from './phrases'

test.each([
  ['ふたりはどんな関係ですか？', 'ふたりは|どんな|関係ですか？'],
  ['何のフィールドかがわかる、短い名前', '何の|フィールドかが|わかる、|短い|名前'],
  ['旅人よ。\nここでは 3 枚', '旅人よ。\nここでは 3 枚'],
  ['最初の思い出の品', '最初の|思い出の|品'],
  ['ロケーションビューを復元', 'ロケーション|ビューを|復元'],
  ['ご質問は、お気軽に「お問い合わせ」へ', 'ご質問は、|お気軽に「お問い合わせ」へ'],
  ['assets/images/launch/launch_name.png', 'assets/images/launch/launch_name.png'],
])('%s', (text, phrases) => {
  expect(markPhrases(text).replaceAll('\u200b', '|')).toBe(phrases)
})
