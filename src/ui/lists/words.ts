import { wordsOf } from '../../i18n/words'

export const listWord = wordsOf({
  refresh: { en: 'Refresh', zh: '刷新', ja: '更新' },
  tryAgain: { en: 'Try again', zh: '重试', ja: '再試行' },
  loadFailed: { en: 'This could not be loaded', zh: '加载失败', ja: '読み込めませんでした' },
})
