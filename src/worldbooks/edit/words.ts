import { wordsOf } from '../../i18n/words'

export const word = wordsOf({
  cover: { en: 'Cover', zh: '封面', ja: 'カバー' },
  uploading: { en: 'Uploading', zh: '正在上传', ja: 'アップロード中' },
})
