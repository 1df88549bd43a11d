import { wordsOf } from '../../i18n/words'

/** What a screen reader says where the screen has no words. */
export const spokenWord = wordsOf({
  picture: { en: 'Picture', zh: '图片', ja: '画像' },
  retry: { en: 'Load again', zh: '重新加载', ja: '再読み込み' },
  zoom: { en: 'Zoom', zh: '缩放', ja: 'ズーム' },
})
