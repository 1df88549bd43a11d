import { describe, expect, test } from 'vitest'
import { en, type TextKey } from './tables/en'
import { ja } from './tables/ja'
import { zh } from './tables/zh'

const tables = { en, zh, ja }
const keys = Object.keys(en) as TextKey[]

/** The text that must contain the emphasised words of `key`. */
function emphasised(key: TextKey): TextKey | undefined {
  const text = key
    .replace(/^(coc_chapter_map_\w+_dialog)__?desc_bold_part(\d?)$/, (_, dialog, part) => `${dialog}_desc${part || 1}`)
    .replace(/_(bold_parts?\d?|highlight)$/, '')
  return text !== key && text in en && !key.startsWith('invitation_') ? (text as TextKey) : undefined
}

describe.each(Object.entries(tables))('the texts in %s', (language, table) => {
  const faulty = (isFaulty: (text: string, key: TextKey) => unknown) => keys.filter((key) => isFaulty(table[key], key))

  test('hold the places that the other languages hold', () => {
    const places = (text: string) => text.match(/%s|word_placeholder_for_replace/g)?.length ?? 0
    // Japanese names this field without its number.
    const differing = language === 'ja' ? ['world_book_chapter_scene_explore_title_input_title'] : []
    expect(faulty((text, key) => places(text) !== places(en[key]))).toEqual(differing)
  })

  test('hold the words that are emphasised in them', () => {
    expect(keys.filter(emphasised).length).toBeGreaterThan(20)
    expect(
      faulty((words, key) => {
        const text = emphasised(key)
        return text && !words.split(',').every((word) => table[text].includes(word))
      }),
    ).toEqual([])
    expect(table.public_creation_statement_content.split(table.public_creation_statement_content_split)).toHaveLength(2)
  })

  test('are there, and in their own script', () => {
    const joined = /_(prefix|infix|suffix|pre|suf|unit|abbreviation)(_|$)|^(at|will_be|final_confirmation_with_clear_memory)$/
    const foreign = { en: /[\u3040-\u30ff\u4e00-\u9fff]/, zh: /[\u3040-\u30fa]/, ja: /[\uac00-\ud7af]/ }[language]
    expect(faulty((text, key) => (!text.trim() && !joined.test(key)) || foreign?.test(text))).toEqual([])
  })
})
