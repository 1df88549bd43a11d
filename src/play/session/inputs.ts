import { isMap, type JsonMap, parseJson, writeJson } from '../../kit/json'
import { DiceType } from '../../records/enums'

// Each move of the player is a small object that is sent as JSON text.

export const textMove = (text: string) => writeJson({ type: 'text', text })
export const diceMove = (dice: number) => writeJson({ type: 'dice', dice })
export const cocDiceMove = (die: DiceType, dice: number) => writeJson({ type: 'dice', diceType: `1${die}`, dice })
/** Asks the game master to open the story, or the current chapter. It is never shown. */
export const startMove = writeJson({ type: 'start', text: '' })

export const rollDie = (die: DiceType) => 1 + Math.floor(Math.random() * DiceType[die])
/** Finds a die by its name in a reply, which may begin with the number of dice: "1D20". */
export const dieNamed = (name: string | undefined): DiceType | undefined =>
  (Object.keys(DiceType) as DiceType[]).find((die) => `1${die}` === name)

export interface PlayerLine {
  text?: string
  /** What was thrown. */
  dice?: string
}
const plainForm = (map: JsonMap) =>
  `{${Object.entries(map)
    .map(([key, value]) => `${key}: ${value}`)
    .join(', ')}}`

/** How a move is shown in the story. The hidden start is not shown, and a move of an unknown form is shown as it is. */
export function playerLineOf(content: string): PlayerLine | undefined {
  let move: unknown
  try {
    move = parseJson(content)
  } catch {}
  if (!isMap(move)) return { text: content }
  if (move.type === 'start') return
  const text = typeof move.text === 'string' ? move.text.trim() : ''
  const dice = Number.isInteger(move.dice) ? `🎲 ${move.dice}` : undefined
  return text || dice ? { text: text || undefined, dice } : { text: plainForm(move) }
}
