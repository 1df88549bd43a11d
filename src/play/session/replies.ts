import { translate } from '../../i18n/translate'
import { isMap, parseJson } from '../../kit/json'
import { CocTurnReply } from '../../records/cocTurn'
import { DndTurnReply } from '../../records/dndTurn'
import type { DiceType } from '../../records/enums'
import { readerOf } from '../../records/record'
import { dieNamed, type PlayerLine, playerLineOf } from './inputs'

export type PlayOption = { text: string } | { die: DiceType }
export interface PlayOptions {
  prompt: string
  options: readonly PlayOption[]
}
/** The parts of a message, in their order. */
export type PlayPart =
  | ({ kind: 'player' } & PlayerLine)
  | { kind: 'narration'; text: string }
  | { kind: 'npc'; text: string }
  | { kind: 'explore'; text: string }
  | ({ kind: 'options' } & PlayOptions)

/** Returns nothing if the reply does not have the expected form, because the AI writes it. */
function replyIn<R>(content: string, read: (json: unknown) => R): R | undefined {
  try {
    const json = parseJson(content)
    return isMap(json) ? read(json) : undefined
  } catch {
    return undefined
  }
}
const readCoc = readerOf(CocTurnReply)
const readDnd = readerOf(DndTurnReply)
export const cocTurnOf = (content: string) => replyIn(content, readCoc)

function unescaped(text: string): string {
  try {
    return String(parseJson(`"${text}"`))
  } catch {
    return text.replaceAll('\\n', '\n')
  }
}
/** If a reply was cut off, its narration may still be complete. */
function rescued(content: string, key: string): string {
  const found = new RegExp(`"${key}"\\s*:\\s*"([^"\\\\]*(?:\\\\.[^"\\\\]*)*)"`, 's').exec(content)
  return found?.[1] === undefined ? `(${translate('unsupported_message')})` : unescaped(found[1]).trim()
}

const narration = (text: string): PlayPart => ({ kind: 'narration', text: text.trim() })
const lines = (kind: 'npc' | 'explore', entries: readonly (readonly [name?: string, text?: string])[]): PlayPart[] => {
  const text = entries.map(([name = '', said = '']) => name + translate('colon') + said).join('\n\n')
  return entries.length ? [{ kind, text: text.trim() }] : []
}
const texts = (choices: readonly string[] | undefined): PlayOption[] => (choices ?? []).map((choice) => ({ text: choice.trim() }))

function dndReplyParts(content: string): PlayPart[] {
  const reply = replyIn(content, readDnd)
  if (!reply) return [narration(rescued(content, 'dmDialog'))]
  const { dmDialog, npcDialog = [], exploreState = [], optionsModule } = reply
  const prompt = optionsModule?.optionsPrompt
  const options = [...texts(optionsModule?.userChoices), ...(reply.offersRoll ? [{ die: 'D20' } as const] : [])]
  return [
    ...(dmDialog === undefined ? [] : [narration(dmDialog)]),
    ...lines(
      'npc',
      npcDialog.map(({ name, dialog }) => [name, dialog]),
    ),
    ...lines(
      'explore',
      exploreState.map(({ name, description }) => [name, description]),
    ),
    ...(prompt !== undefined && options.length ? [{ kind: 'options' as const, prompt, options }] : []),
  ]
}
/**
 * Only the narration is a part of the story's text. The rest of the reply is shown around it, and its options when the
 * player asks for them.
 */
function cocReplyParts(content: string): PlayPart[] {
  const reply = cocTurnOf(content)
  if (!reply) return [narration(rescued(content, 'e_hostNarration'))]
  return reply.hostNarration === undefined ? [] : [narration(reply.hostNarration)]
}

const offeredBesideRoll = 3
/** The player's options after a turn. */
export function cocOptionsOf(turn: CocTurnReply | undefined): PlayOptions | undefined {
  const { optionsPrompt: prompt, userOptions } = turn?.optionsModule ?? {}
  if (!turn || prompt === undefined) return
  const { isNeedsRoll, rollType } = turn.gameMechanics.rollCheck
  const choices = texts(userOptions)
  const options = isNeedsRoll ? [...choices.slice(0, offeredBesideRoll), { die: dieNamed(rollType) ?? ('D100' as const) }] : choices
  return options.length ? { prompt, options } : undefined
}

export type PartsOf = (content: string, isFromAssistant: boolean) => readonly PlayPart[]
const partsWith =
  (replyParts: (content: string) => PlayPart[]): PartsOf =>
  (content, isFromAssistant) => {
    if (!content) return []
    if (isFromAssistant) return replyParts(content)
    const line = playerLineOf(content)
    return line ? [{ kind: 'player', ...line }] : []
  }
export const cocParts = partsWith(cocReplyParts)
export const dndParts = partsWith(dndReplyParts)
