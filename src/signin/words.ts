import { wordsOf } from '../i18n/words'

/** Texts that only this feature needs. */
export const word = wordsOf({
  cancelled: { en: 'Sign-in was cancelled', zh: '已取消登录', ja: 'ログインをキャンセルしました' },
  onlyOnPhones: {
    en: 'This works in the phone app only. Please log in another way',
    zh: '该方式仅支持在手机应用中使用，请换一种方式登录',
    ja: 'この方法はスマホアプリでのみご利用いただけます。別の方法でログインしてください',
  },
  previousWorld: { en: 'Previous world', zh: '上一个世界', ja: '前の世界' },
  nextWorld: { en: 'Next world', zh: '下一个世界', ja: '次の世界' },
})
