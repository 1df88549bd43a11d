import { integer, object, oneOf, optional, text } from '../frame/checks.ts'

/** One move of a player. */
export type PlayInput = { type: 'text'; text: string } | { type: 'dice'; dice: number; diceType?: string } | { type: 'start' }

const forms = {
  text: object({ type: oneOf('text'), text }),
  dice: object({ type: oneOf('dice'), dice: integer, diceType: optional(oneOf('1D2', '1D4', '1D6', '1D8', '1D10', '1D20', '1D100')) }),
  start: object({ type: oneOf('start'), text }),
}
/** Returns nothing if it is not a valid move. */
export function readInput(json: string): PlayInput | undefined {
  try {
    const move = JSON.parse(json)
    return Object.values(forms).some(({ test }) => test(move)) ? move : undefined
  } catch {
    return undefined
  }
}
