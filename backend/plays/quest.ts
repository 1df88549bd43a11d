import { inLanguage, type Language } from '../frame/language.ts'
import { hash } from '../frame/users.ts'
import { finds, type Outcome, outcomes, reactions, scenes, words } from './beats.ts'
import { companion } from './companion.ts'
import type { PlayInput } from './inputs.ts'
import { intentOf, retell } from './intents.ts'

type Named = { name: string; description: string }
/** The answer to one turn of a quest. */
export interface DndTurn {
  chapterInfo: { isObjectiveComplete: boolean; objectiveProgress: number }
  dmDialog: string
  exploreState: Named[]
  isPlayerDead: boolean
  itemBar: { name: string; quantity: string }[]
  npcDialog: { name: string; dialog: string }[]
  optionsModule: { optionsPrompt: string; userChoices: string[] }
  rollCheck: { isNeedsRoll: boolean; rollType?: string }
  skillsBar: object[]
  statusBar: { name: string; initial: string; maximum: string }[]
  violationCheck: { isViolation: boolean }
}
export interface Road {
  language: Language
  worldId: string
  opening: string
  /** Characters whom one meets. */
  cast: readonly string[]
  before?: DndTurn
  /** What was said so far by the players. */
  said: readonly string[]
}

const fullHealth = 20
function judge(thrown: number): Outcome {
  if (thrown === 20) return 'triumph'
  if (thrown === 1) return 'disaster'
  return thrown >= 10 ? 'success' : 'failure'
}
const wounds: Record<Outcome, number> = { triumph: -2, success: 0, failure: 2, disaster: 5 }

/** The words of the dungeon master between two moves: what came of it, and what comes next. */
function tell(language: Language, deed: (string | undefined)[], next: string | undefined) {
  const outcome = deed.filter(Boolean).join(language === 'ENGLISH' ? ' ' : '')
  return [outcome, next].filter(Boolean).join('\n\n')
}

export function travel(road: Road, input: PlayInput): DndTurn {
  const { language, worldId, before, said } = road
  const put = <T>(told: { en: T; zh: T; ja: T }) => inLanguage(language, told)
  const seed = hash(worldId)
  const line = (lines: { en: string[]; zh: string[]; ja: string[] }) => put(lines)[(seed + said.length) % put(lines).length] ?? ''
  const isStart = input.type === 'start'
  const text = input.type === 'text' ? input.text : ''
  const intent = intentOf(text)
  const outcome = input.type === 'dice' ? judge(input.dice) : undefined
  // A bold move waits for the dice before the story goes on.
  const mustRoll = !!text && (intent === 'fight' || intent === 'hide') && !before?.rollCheck.isNeedsRoll
  const goesOn = !isStart && !mustRoll && outcome !== 'failure' && outcome !== 'disaster'
  const past = Math.round((before?.chapterInfo.objectiveProgress ?? 0) * scenes.length)
  const way = isStart ? 0 : goesOn ? (past % scenes.length) + 1 : past
  const scene = way === scenes.length ? scenes.at(-1) : way ? scenes[(way + seed) % (scenes.length - 1)] : undefined

  const deed = before?.optionsModule.userChoices.includes(text) ? undefined : retell(language, text)
  const result = outcome ? outcomes[outcome] : reactions[intent]
  const health = Number(before?.statusBar[0]?.initial ?? fullHealth) - (outcome ? wounds[outcome] : 0)
  const left = Math.max(1, Math.min(fullHealth, health))
  const itemBar = [...(before?.itemBar ?? []), ...(outcome === 'triumph' ? [{ name: line(finds), quantity: '1' }] : [])]
  const state = [
    { name: put(words.health), description: `${left} / ${fullHealth}` },
    { name: put(words.way), description: `${way} / ${scenes.length}` },
    { name: put(words.bag), description: itemBar.map(({ name }) => name).join(language === 'ENGLISH' ? ', ' : '、') },
  ]
  const meetsSomebody = goesOn && (intent === 'talk' || said.length % 3 === 2)
  return {
    chapterInfo: { isObjectiveComplete: way === scenes.length, objectiveProgress: way / scenes.length },
    dmDialog: isStart
      ? road.opening
      : tell(language, [deed, mustRoll ? put(words.roll) : line(result)], goesOn && scene ? put(scene.happens) : undefined),
    exploreState: outcome || way % 4 === 3 ? state.filter(({ description }) => description) : [],
    isPlayerDead: false,
    itemBar,
    npcDialog: meetsSomebody ? companion(road, said.length, intent === 'talk' ? text : '') : [],
    optionsModule: {
      optionsPrompt: put(mustRoll ? words.rollFor : words.prompt),
      userChoices: (scene?.options ?? [words.askAround, words.waitAndSee]).map(put),
    },
    rollCheck: mustRoll || isStart ? { isNeedsRoll: true, rollType: 'UserRoll' } : { isNeedsRoll: false },
    skillsBar: [],
    statusBar: [{ name: 'HP', initial: String(left), maximum: String(fullHealth) }],
    violationCheck: { isViolation: false },
  }
}
