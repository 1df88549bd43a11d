import { wordsOf } from '../../i18n/words'
import { showConfirmDialog } from './confirmDialog'

const word = wordsOf({
  replace: { en: 'Replace what you have written?', zh: '要替换你写的内容吗？', ja: '入力した内容を置き換えますか？' },
  detail: {
    en: 'The AI writes it anew. Yours will be gone.',
    zh: 'AI 将重新撰写，你写的内容会被覆盖。',
    ja: 'AIが新しく書きます。入力した内容は残りません。',
  },
  confirm: { en: 'Replace', zh: '替换', ja: '置き換える' },
})

/** Before the AI writes over what the user has typed. */
export const askToReplace = async () =>
  (await showConfirmDialog({ title: word('replace'), content: word('detail'), confirmLabel: word('confirm') })) === 'confirm'
