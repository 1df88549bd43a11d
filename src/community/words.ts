import { wordsOf } from '../i18n/words'

/** Texts that only this feature needs. */
export const word = wordsOf({
  addFavorite: { en: 'Add to favorites', zh: '收藏', ja: 'お気に入りに追加' },
  removeFavorite: { en: 'Remove from favorites', zh: '取消收藏', ja: 'お気に入りから外す' },
  popularity: { en: 'Popularity', zh: '人气', ja: '人気' },
  labels: { en: 'Labels', zh: '标签', ja: 'ラベル' },
  create: { en: 'Create', zh: '创作', ja: '創作' },
  mainTabs: { en: 'Main tabs', zh: '主导航', ja: 'メインタブ' },
})
