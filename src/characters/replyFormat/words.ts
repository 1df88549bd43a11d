import { wordsOf } from '../../i18n/words'

export const word = wordsOf({
  help: { en: 'Help', zh: '帮助', ja: 'ヘルプ' },
  nameless: { en: 'Needs a name', zh: '请填写属性名称', ja: '名前がまだありません' },
  typeless: { en: 'Needs a type', zh: '请选择属性类型', ja: '種類がまだ選ばれていません' },
  optionless: { en: 'Needs at least one option', zh: '至少需要一个选项', ja: '選択肢が1つ以上必要です' },
  emptyOption: { en: 'One option is still empty', zh: '有选项还是空的', ja: '空の選択肢があります' },
  unfinishedSubFields: { en: 'Its sub fields are not finished', zh: '子属性尚未填写完整', ja: 'サブフィールドがまだ完成していません' },
  tooDeep: { en: 'A group cannot hold another group', zh: '属性组中不能再包含属性组', ja: 'グループの中にグループは入れられません' },
})
