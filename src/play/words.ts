import { wordsOf } from '../i18n/words'

/** What a screen reader says, and the few texts that stand nowhere else. */
export const playWord = wordsOf({
  begin: { en: 'Begin the story', zh: '开始故事', ja: '物語を始める' },
  noReply: { en: 'No answer came.', zh: '没有等到回应。', ja: '返事が来ませんでした。' },
  askAgain: { en: 'Try again', zh: '重试', ja: 'もう一度' },
  thrown: { en: 'Thrown', zh: '掷出', ja: '出目' },
  sceneOptions: { en: 'Background options', zh: '背景选项', ja: '背景の操作' },
  illustration: { en: 'Illustration', zh: '插图', ja: '挿絵' },
  chapter: { en: 'Chapter', zh: '章节', ja: '章' },
  clueFound: { en: 'Found clue', zh: '已发现的线索', ja: '見つけた手がかり' },
  clueHidden: { en: 'Hidden clue', zh: '未发现的线索', ja: 'まだ見ぬ手がかり' },
  hiddenPoint: { en: 'Still hidden', zh: '尚未解锁', ja: 'まだ見えない場所' },
  mapActions: { en: 'Options of the picture', zh: '图片选项', ja: '絵の操作' },
})
