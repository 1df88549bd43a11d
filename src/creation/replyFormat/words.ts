import { wordsOf } from '../../i18n/words'

export const word = wordsOf({
  help: { en: 'Help', zh: '帮助', ja: 'ヘルプ' },
  nameless: { en: 'Needs a name', zh: '还没有名称', ja: '名前がまだありません' },
  typeless: { en: 'Needs a type', zh: '还没有选择类型', ja: 'タイプが選ばれていません' },
  optionless: { en: 'Needs at least one option', zh: '至少需要一个选项', ja: '選択肢が1つ以上必要です' },
  emptyOption: { en: 'One option is still empty', zh: '有选项还是空的', ja: '空の選択肢があります' },
  unfinishedSubFields: { en: 'Its sub fields are not finished', zh: '子字段尚未填写完整', ja: 'サブ項目がまだ完成していません' },
  tooDeep: { en: 'A group cannot hold another group', zh: '组合中不能再包含组合', ja: 'グループの中にグループは入れられません' },
})
