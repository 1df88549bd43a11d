import type { Language } from '../locale'

interface RollRules {
  heading: string
  introduction: string
  /** A title, followed by the parts of its paragraph. Every second part is emphasised. */
  ways: readonly [title: string, ...pieces: string[]][]
  closing: string
}
/** Long, and seen on one page only: not in the tables, which load before the first screen. */
export const rollRules: Record<Language, RollRules> = {
  en: {
    heading: 'How to Roll for Attributes',
    introduction: "You can determine your character's attribute scores in two ways:",
    ways: [
      [
        'Roll',
        'Tap the ',
        '"Roll" button',
        ' below, and the system will generate a complete set of random scores for all attributes. You have ',
        '3 attempts',
        '.',
      ],
      [
        'Single Re-roll',
        'The refresh icon next to each attribute allows you to re-roll its score individually. Each attribute can ',
        'be re-rolled up to 3 times',
        '.',
      ],
      [
        'How Rolls Affect Single Re-rolls',
        'Each time you perform ',
        'a "Roll,"',
        ' the single re-roll count for ',
        'all attributes resets to 3',
        '. This allows you to fine-tune a good overall result.',
      ],
    ],
    closing:
      "Please note: Every roll is a part of your character's fate. Whether to accept the result or risk a re-roll is a test of your courage and wisdom.",
  },
  zh: {
    heading: '使用规则说明',
    introduction: '你可以通过以下两种方式决定角色的属性点数：',
    ways: [
      ['投掷', '点击下方的', '投掷按钮', '，系统将一次性为所有属性随机生成点数。你有', '3次机会', '，投出决定角色天赋的整套属性。'],
      ['单项重投（Re-roll）', '每一项属性右侧的「刷新图标」可用于单独重新投掷该项属性的点数。每个属性最多可单独', '重掷3次', '。'],
      [
        '投掷刷新机制说明',
        '每当你使用',
        '一次「投掷」',
        '，',
        '所有属性的单项',
        '重投次数也会',
        '自动重置为3次',
        '。你可以根据整体结果进行微调，打造理想中的初始状态。',
      ],
    ],
    closing: '请注意：每次投掷都是你命运的一部分，选择接受还是重投，全看你的勇气与智慧。',
  },
  ja: {
    heading: '能力値の決定方法',
    introduction: 'キャラクターの能力値は、以下の2つの方法で決定できます：',
    ways: [
      [
        'ロール',
        '下の',
        '「ロール」ボタン',
        'をタップすると、全ての能力値が一括でランダムに生成されます。この操作は',
        '3回まで',
        '行えます。',
      ],
      [
        '個別リロール',
        '各能力値の右側にある「更新アイコン」をタップすると、その能力値だけを個別に振り直すことができます。個別リロールは',
        '各能力値につき3回まで',
        'です。',
      ],
      [
        '個別リロール回数のリセット仕様',
        '',
        '「ロール」',
        'を行うたびに、',
        '全ての能力値',
        'の個別リロール回数も',
        '3回にリセット',
        'されます。これにより、全体的に良い結果をさらに微調整できます。',
      ],
    ],
    closing:
      'ご注意：一度のロールはキャラクターの運命の一部です。結果を受け入れるか、再ロールに挑むか。すべてはあなたの勇気と知恵に委ねられています。',
  },
}
