import { wordsOf } from '../../i18n/words'

export const wizardWord = wordsOf({
  reroll: { en: 'Roll again', zh: '重投', ja: '振り直す' },
  about: { en: 'About', zh: '说明', ja: '説明' },
  addPoint: { en: 'Add a point', zh: '加一点', ja: '1ポイント増やす' },
  removePoint: { en: 'Take a point back', zh: '减一点', ja: '1ポイント減らす' },
  unfinished: { en: 'Something is missing here', zh: '这里还有内容未填', ja: '未入力の項目があります' },
  pointsReturn: {
    en: 'Change anything here, and the skill points you have spent come back to you.',
    zh: '在此处做出改动后，已分配的技能点将全部退回。',
    ja: 'ここを変更すると、割り振ったスキルポイントはすべて戻ります。',
  },
  mostPoints: { en: 'A skill holds up to 99 points.', zh: '单项技能最高 99 点。', ja: '1つのスキルに割り振れるのは99ポイントまでです。' },
  noItems: { en: 'Set out empty-handed', zh: '两手空空地出发', ja: '何も持たずに出発する' },
})
