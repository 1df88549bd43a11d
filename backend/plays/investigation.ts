import { inLanguage, type Language } from '../frame/language.ts'
import { hash } from '../frame/users.ts'
import type { Clue, Plot } from '../world/worlds/plots/types.ts'
import { type Outcome, outcomes, reactions, words } from './beats.ts'
import { companion } from './companion.ts'
import type { PlayInput } from './inputs.ts'
import { intentOf, retell } from './intents.ts'

type Condition = { name: 'HP' | 'MP' | 'SAN'; current: number; maximum: number }
/**
 * The answer to one turn of an investigation. It contains everything that the game master has to remember, so that a turn
 * can be taken back.
 */
export interface CocTurn {
  a_gameMechanics: {
    b_rollCheck: { isNeedsRoll: boolean; rollReason?: string; rollType?: string; targetSkillName?: string; targetValue?: number }
    /** What the player has failed to find with the dice. */
    d_consequence: { type?: 'failure'; failure?: string }
  }
  b_characterState: {
    derivedAttributes: Condition[]
    inventoryBar: { name: string; quantity: number }[]
    mentalState: string
    physicalState: string
  }
  c_playerAwareness: {
    currentLocation: string
    objectiveTracker: { name: string; linkIds: string; isFound: boolean; isCoreClue: boolean; coreObjectives: string }[]
    pointsOfInterest: { name: string; description: string }[]
  }
  e_hostNarration: string
  optionsModule: { optionsPrompt: string; userOptions: string[] }
}
/** The player's investigator, from the player card. */
export interface Investigator {
  conditions: Condition[]
  belongings: string[]
}
export interface Scene {
  language: Language
  plot: Plot
  /** Id of the chapter, which its clues are named after. */
  chapterId: string
  opening: string
  investigator: Investigator
  /** The last turn that is still part of the story. */
  before?: CocTurn
  turn: number
  cast: readonly string[]
}

const clueId = ({ chapterId, plot }: Scene, clue: Clue) => clue.id ?? `${chapterId}-clue-${plot.clues.indexOf(clue) + 1}`
const skillValue = 55

/** As the rules have it: low is good. */
function judge(thrown: number, target: number): Outcome {
  if (thrown <= Math.max(1, Math.floor(target / 5))) return 'triumph'
  if (thrown <= target) return 'success'
  return thrown > 95 ? 'disaster' : 'failure'
}
const lost: Record<Outcome, Partial<Record<Condition['name'], number>>> = {
  triumph: {},
  success: {},
  failure: { SAN: 2 },
  disaster: { SAN: 6, HP: 3 },
}

function stateAfter({ before, investigator }: Scene, outcome: Outcome | undefined): CocTurn['b_characterState'] {
  const old = before?.b_characterState
  const losses = outcome ? lost[outcome] : {}
  const derivedAttributes = (old?.derivedAttributes ?? investigator.conditions).map((condition) => ({
    ...condition,
    current: Math.max(0, condition.current - (losses[condition.name] ?? 0)),
  }))
  const health = derivedAttributes.find(({ name }) => name === 'HP')
  const wounded = health && health.current <= health.maximum / 2
  return {
    derivedAttributes,
    inventoryBar: old?.inventoryBar ?? investigator.belongings.map((name) => ({ name, quantity: 1 })),
    mentalState: outcome === 'disaster' ? 'BoutOfMadness' : 'Normal',
    physicalState: health?.current === 0 ? 'Dying' : wounded ? 'MajorWound' : 'Normal',
  }
}

interface Step {
  story: (string | undefined)[]
  outcome?: Outcome
  found?: Clue
  rollFor?: Clue
}
const isLeadOf = (text: string | undefined) => (clue: Clue) => Object.values(clue.lead).includes(text ?? '')

function throwDice({ before, line, put }: Telling, thrown: number, hidden: readonly Clue[]): Step {
  const check = before?.a_gameMechanics.b_rollCheck
  const outcome = judge(thrown, check?.targetValue ?? skillValue)
  const sought = hidden.find(isLeadOf(check?.rollReason))
  const isFound = outcome === 'triumph' || outcome === 'success'
  const story = [line(outcomes[outcome]), sought && put(isFound ? sought.content : words.hidden)]
  return { story, outcome, found: isFound ? sought : undefined }
}
/** What a typed move leads to: a clue, a throw of the dice for one, or neither. */
function follow(telling: Telling, text: string, hidden: readonly Clue[]): Step {
  const { language, plot, before, line, put, turn } = telling
  const intent = intentOf(text)
  const wasOffered = before?.optionsModule.userOptions.includes(text)
  const told = wasOffered ? undefined : retell(language, text)
  const meant = plot.clues.find(isLeadOf(text))
  const searches = !meant && ['look', 'listen', 'take'].includes(intent)
  const sought = hidden.find((clue) => clue === meant || searches)
  if (!sought) {
    const [met] = intent === 'talk' ? companion(telling, turn, wasOffered ? '' : text) : []
    return { story: [told, met ? `${met.name}${language === 'ENGLISH' ? ': ' : '：'}${met.dialog}` : line(reactions[intent])] }
  }
  // After a failed throw, the clue is found the next time, so that no story gets stuck.
  const mustRoll = sought.skill && !isLeadOf(before?.a_gameMechanics.d_consequence.failure)(sought)
  return mustRoll ? { story: [told, put(words.roll)], rollFor: sought } : { story: [told, put(sought.content)], found: sought }
}

interface Telling extends Scene {
  put: <T>(told: { en: T; zh: T; ja: T }) => T
  /** One of several, by turns. */
  line: (lines: { en: string[]; zh: string[]; ja: string[] }) => string | undefined
}

export function investigate(scene: Scene, input: PlayInput): CocTurn {
  const { language, plot, chapterId, before, turn } = scene
  const put: Telling['put'] = (told) => inLanguage(language, told)
  const line: Telling['line'] = (lines) => put(lines)[(turn + hash(chapterId)) % put(lines).length]
  const telling = { ...scene, put, line }
  const known = new Set(before?.c_playerAwareness.objectiveTracker.flatMap(({ linkIds, isFound }) => (isFound ? linkIds : [])))
  const isKnown = (clue: Clue) => known.has(clueId(scene, clue))
  const isSolved = () => plot.clues.every((clue) => !clue.isCore || isKnown(clue))
  const hidden = plot.clues.filter((clue) => !isKnown(clue))
  const wasSolved = isSolved()
  const { story, outcome, found, rollFor }: Step =
    input.type === 'start'
      ? { story: [scene.opening] }
      : input.type === 'dice'
        ? throwDice(telling, input.dice, hidden)
        : follow(telling, input.text.trim(), hidden)
  if (found) known.add(clueId(scene, found))
  if (!wasSolved && isSolved()) story.push(put(words.solved))

  const left = hidden.filter((clue) => clue !== found && clue !== rollFor)
  const location = plot.places[(found ?? rollFor)?.place ?? 0]
  const missed = outcome && !found ? before?.a_gameMechanics.b_rollCheck.rollReason : undefined
  return {
    a_gameMechanics: {
      b_rollCheck: rollFor?.skill
        ? {
            isNeedsRoll: true,
            rollReason: put(rollFor.lead),
            rollType: '1D100',
            targetSkillName: put(words[rollFor.skill]),
            targetValue: skillValue,
          }
        : { isNeedsRoll: false },
      d_consequence: missed ? { type: 'failure', failure: missed } : {},
    },
    b_characterState: stateAfter(scene, outcome),
    c_playerAwareness: {
      currentLocation: location ? put(location.name) : '',
      objectiveTracker: plot.clues.map((clue) => ({
        name: put(clue.name),
        linkIds: clueId(scene, clue),
        isFound: isKnown(clue),
        isCoreClue: clue.isCore,
        coreObjectives: '',
      })),
      pointsOfInterest: plot.places.map(({ name, setting }) => ({ name: put(name), description: put(setting) })),
    },
    e_hostNarration: story.filter(Boolean).join('\n\n'),
    optionsModule: {
      optionsPrompt: put(rollFor ? words.rollFor : words.prompt),
      userOptions: [...left.map(({ lead }) => put(lead)), put(words.askAround), put(words.waitAndSee)].slice(0, 3),
    },
  }
}
