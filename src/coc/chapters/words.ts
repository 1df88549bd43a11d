import { wordsOf } from '../../i18n/words'

export const word = wordsOf({
  unfinished: { en: 'Unfinished', zh: '未完成', ja: '未完成' },
})
