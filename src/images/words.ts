import { wordsOf } from '../i18n/words'

/** Texts that only this feature needs. */
export const word = wordsOf({
  like: { en: 'Like', zh: '点赞', ja: 'いいね' },
  more: { en: 'More actions', zh: '更多操作', ja: 'その他の操作' },
  sort: { en: 'Sort', zh: '排序', ja: '並べ替え' },
  select: { en: 'Select', zh: '选择', ja: '選択' },
  sheets: { en: 'Image sheets', zh: '相纸', ja: '映し紙' },
})
