import { textByLocale } from '../../i18n/translate'

export const refreshWord = () => textByLocale('Refresh', { zh: '刷新', ja: '更新' })
export const tryAgainWord = () => textByLocale('Try again', { zh: '重试', ja: '再試行' })
export const loadFailedWord = () => textByLocale('This could not be loaded', { zh: '加载失败', ja: '読み込めませんでした' })
