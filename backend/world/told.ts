import type { Words } from '../frame/language.ts'

/** "English | 中文 | 日本語" */
export function told(text: string): Words {
  const [en = '', zh = '', ja = ''] = text.split(' | ')
  return { en, zh, ja }
}
/** The same, where each part is a list: "one; two | 一; 二 | 一つ; 二つ" */
export function toldList(text: string): { en: string[]; zh: string[]; ja: string[] } {
  const { en, zh, ja } = told(text)
  return { en: en.split('; '), zh: zh.split('; '), ja: ja.split('; ') }
}
