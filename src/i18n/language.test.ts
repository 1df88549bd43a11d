import { autorun, configure } from 'mobx'
import { afterEach, expect, test, vi } from 'vitest'
import { readStoredValue, writeStoredValue } from '../phone/keyValueStore'
import { countText } from './counts'
import { changeAppLocale, localizedEntryText, restoreSavedLocale, selectedLanguageOption, serverLanguageName } from './language'
import { currentLocale, type TextKey, textByLocale, translate, translateForCount, translateWithArgs } from './translate'

configure({ enforceActions: 'never' })
const phoneSpeaks = (language: string) => vi.stubGlobal('navigator', { language })
afterEach(() => vi.unstubAllGlobals())

test('before the start has chosen a language, keys and default values show', () => {
  expect([translate('save'), textByLocale(1, { zh: 2, ja: 3 }), serverLanguageName()]).toEqual(['save', 1, 'ENGLISH'])
})

test.each([
  // stored, phone, texts, choice, country
  ['ja_JP', 'zh-CN', 'JAPANESE', 'Japanese', 'JP'],
  ['zh_CN', 'en-US', 'CHINESE', 'Chinese', 'CN'],
  [undefined, 'zh-Hant-TW', 'CHINESE', 'System', 'TW'],
  [undefined, 'zh', 'CHINESE', 'System', undefined],
  [undefined, 'ja', 'JAPANESE', 'System', undefined],
  [undefined, 'fr-FR', 'ENGLISH', 'System', 'FR'],
  [undefined, 'iw_IL', 'ENGLISH', 'System', 'IL'],
  [undefined, 'en-US@posix', 'ENGLISH', 'System', 'US'],
  ['zh', 'ja-JP', 'JAPANESE', 'System', 'JP'],
  ['zh_Hans_CN', '', 'ENGLISH', 'System', 'US'],
])('stored %s on a phone in "%s" starts in %s', async (stored, phone, language, choice, country) => {
  writeStoredValue('local_key', stored)
  phoneSpeaks(phone)
  await restoreSavedLocale()
  expect([serverLanguageName(), selectedLanguageOption(), currentLocale()?.region]).toEqual([language, choice, country])
  expect(translate('save_success')).toBe(
    { CHINESE: '保存成功', ENGLISH: 'Saved successfully', JAPANESE: '変更を保存しました' }[language as 'ENGLISH'],
  )
})

test('a change reaches what is on screen and the next start, and the last of two quick changes holds', async () => {
  phoneSpeaks('fr-FR')
  await changeAppLocale('English')
  const shown: string[] = []
  const stop = autorun(() => shown.push(`${translate('cancel')} ${textByLocale('-', { zh: '中' })} ${countText(12_345)}`))
  await Promise.all([changeAppLocale('Japanese'), changeAppLocale('Chinese')])
  expect(readStoredValue('local_key')).toBe('zh_CN')
  await changeAppLocale('System')
  stop()
  expect(shown).toEqual(['Cancel - 12.3K', '取消 中 1.2万', 'Cancel - 12.3K'])
  expect(readStoredValue('local_key')).toBeUndefined()
})

test('places are filled in their order, and what fills them is left alone', async () => {
  await changeAppLocale('English')
  expect(translateWithArgs('field_list', 3)).toBe('Field List (3/%s)')
  expect(translateWithArgs('field_list', '%s', '$&', 9)).toBe('Field List (%s/$&)')
  await changeAppLocale('Japanese')
  expect(translateWithArgs('world_book_chapter_scene_explore_title_input_title', 1)).toBe('名前')
})

test.each([
  ['English', ['0 chapters written', '1 chapter written', '2 chapters written'], 'Save'],
  ['Japanese', ['0チャプター作成済み', '1チャプター作成済み', '2チャプター作成済み'], '保存'],
] as const)('one thing and several are told apart in %s', async (language, written, plain) => {
  await changeAppLocale(language)
  expect([0, 1, 2].map((count) => translateForCount('world_book_num_of_chapters_written', count))).toEqual(written)
  expect(translateForCount('save', 1)).toBe(plain)
})

test('an empty text is a text, and a key without one is reported', async () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {})
  await changeAppLocale('Japanese')
  expect(translate('login_title_prefix')).toBe('')
  expect(report).not.toHaveBeenCalled()
  expect(translate('no_such_key' as TextKey)).toBe('no_such_key')
  expect(report).toHaveBeenCalledOnce()
  report.mockRestore()
})

test("the back end's names are picked by language, the first of equals, a blank for none", async () => {
  const names = [
    { language: 'CHINESE', name: '水彩' },
    { language: 'JAPANESE', name: '水彩画' },
    { language: 'JAPANESE', name: '油絵' },
  ]
  await changeAppLocale('Japanese')
  expect(localizedEntryText(names)).toBe('水彩画')
  await changeAppLocale('English')
  expect([localizedEntryText(names), localizedEntryText(undefined)]).toEqual([' ', ' '])
})
