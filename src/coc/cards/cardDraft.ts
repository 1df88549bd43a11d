import { textByLocale } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import type { UserCharacterCard } from '../../records/characterParts'
import { listOf, text } from '../../records/record'
import { FormController } from '../../session/FormController'
import { entered, enteredAs } from '../../session/formFields'

export const abilities = ['constitution', 'intelligence', 'strength', 'wisdom', 'dexterity', 'charisma'] as const
type Ability = (typeof abilities)[number]
type AbilityScores = Partial<Record<Ability, number>>

export const mostSkills = 4

const english = [
  'Arcana Knowledge',
  'History Knowledge',
  'Investigation',
  'Nature Knowledge',
  'Religion Knowledge',
  'Animal Handling',
  'Insight',
  'Medicine',
  'Perception',
  'Deception',
  'Intimidation',
  'Performance',
  'Persuasion',
  'Escape',
  'Sleight of Hand',
  'Stealth',
  'Brute Force',
  'Power Lift',
  'Pain Tolerance',
  'Iron Stomach',
  'Disease Resistance',
  'Hold Breath',
]
const chinese =
  '神秘学知识 历史知识 分析线索 自然知识 宗教知识 驯服动物 洞察 医疗 观察力 欺骗 恐吓 表演 说服 逃脱 偷窃 隐匿 蛮力 举重 耐痛力 铁胃 抗病能力 屏息'
const japanese =
  '神秘学の知識 歴史の知識 調査 自然の知識 宗教の知識 動物の扱い 洞察 医療技能 第六感 言いくるめ 脅し 演技力 説得 脱出 窃盗 隠密 怪力 パワー 打たれ強い 鉄の胃袋 健康体 息止め'

const skillNames = { en: english, zh: chinese.split(' '), ja: japanese.split(' ') }
/** The skills that a card offers, in the language in use. */
const offeredSkills = () => textByLocale(skillNames.en, skillNames)

/** Skills stay in the language in which they were chosen. */
const inUse = (skill: string) =>
  Object.values(skillNames).flatMap((names) => offeredSkills()[names.indexOf(skill.trim())] ?? [])[0] ?? skill
/** A card keeps them in one text. */
export const skillsOf = ({ skills }: UserCharacterCard): string[] => skills?.split(',').filter(isNotBlank).map(inUse) ?? []
const chosenSkill = { ...text, read: (skill: unknown) => inUse(String(skill)) }

const rollDie = () => 1 + Math.floor(Math.random() * 6)
/** Four dice without the lowest. */
export function rollAbilityScore() {
  const dice = Array.from({ length: 4 }, rollDie)
  return dice.reduce((sum, die) => sum + die, 0) - Math.min(...dice)
}

/** What the user edits of their character card. */
export class UserCharacterCardDraft extends FormController {
  @entered accessor scores: AbilityScores = {}
  @enteredAs(listOf(chosenSkill)) accessor chosenSkills: readonly string[] = []
  readonly skillOptions: readonly string[]

  constructor(card?: UserCharacterCard) {
    super()
    const offered = offeredSkills()
    if (card?.id) {
      this.scores = Object.fromEntries(abilities.map((ability) => [ability, card[ability]]))
      this.chosenSkills = skillsOf(card)
    }
    this.skillOptions = [...this.chosenSkills.filter((skill) => !offered.includes(skill)), ...offered]
  }
  override onInit() {
    this.keepEntered('adventurer')
  }
  get isComplete() {
    return abilities.every((ability) => this.scores[ability] !== undefined) && this.chosenSkills.length > 0
  }

  rollScores() {
    this.scores = Object.fromEntries(abilities.map((ability) => [ability, rollAbilityScore()]))
  }
  toggleSkill(skill: string) {
    if (this.chosenSkills.includes(skill)) this.chosenSkills = this.chosenSkills.filter((chosen) => chosen !== skill)
    else if (this.chosenSkills.length < mostSkills) this.chosenSkills = [...this.chosenSkills, skill]
  }
}
