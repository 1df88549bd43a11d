import type { DialogueExamplePair } from '../../chat/openers'
import { isMap, parseJson } from '../../kit/json'

// The back end fills in both names.
// biome-ignore-start lint/suspicious/noTemplateCurlyInString: literal text
const user = '${userName}'
const character = '${characterName}'
// biome-ignore-end lint/suspicious/noTemplateCurlyInString: literal text

/** Rounds without any text are left out. */
export const withoutBlankRounds = (rounds: readonly DialogueExamplePair[]) =>
  rounds.filter(({ userLine, characterLine }) => userLine.trim() || characterLine.trim())

/** Examples of how a character talks, as records and requests carry them. */
export function dialogueStyleText(examples: readonly DialogueExamplePair[]) {
  const rounds = examples.map(({ userLine, characterLine }) => {
    const [asked, said] = [userLine, characterLine].map((line) => JSON.stringify(line.trim()))
    return `{"${user}": ${asked},"${character}": ${said}}`
  })
  return `[${rounds.join(',')}]`
}

const lineOf = (value: unknown) => (typeof value === 'string' ? value : '')

/** A text of another form holds no examples. */
export function readDialogueStyle(text = ''): DialogueExamplePair[] {
  try {
    const rounds = parseJson(text)
    if (!Array.isArray(rounds) || !rounds.every(isMap)) return []
    return withoutBlankRounds(rounds.map((round) => ({ userLine: lineOf(round[user]), characterLine: lineOf(round[character]) })))
  } catch {
    return []
  }
}
