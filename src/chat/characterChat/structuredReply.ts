import { translate } from '../../i18n/translate'
import { parseOrderedJson, writeJson } from '../../kit/json'
import type { VisibleField } from '../../records/responseFormat'

// Sandbox characters answer with a JSON object: what they say under one key, and the state of their story under others.

type Fields = readonly VisibleField[] | undefined

const nestedIndent = 4
/** Deeper levels are left out: each one would indent all of its text further, and nobody could read it. */
const deepestIndent = 20 * nestedIndent
const actionOrAside = /\*[^*]+\*|[(（][^()（）]*[)）]/g

/** The part of a text that is read aloud. */
export const stripActionsAndAsides = (text: string) => text.replace(actionOrAside, '')

function decode(text: string): unknown {
  try {
    return parseOrderedJson(text)
  } catch {
    return text
  }
}
const isStructure = (value: unknown) => value instanceof Map || Array.isArray(value)
const dialogueKeyOf = (map: Map<unknown, unknown>) => ['dialogue', 'dialog'].find((key) => map.has(key))

function dialogueFirst(map: Map<unknown, unknown>) {
  const key = dialogueKeyOf(map)
  return key ? new Map([[key, map.get(key)], ...map]) : map
}
const isEmpty = (value: unknown) =>
  value == null || value === '' || (Array.isArray(value) && !value.length) || (value instanceof Map && !value.size)

function renderText(text: string, fields: Fields, indent: number): string {
  const value = decode(text)
  // Numbers that are written as text stay as they are.
  if (value === text || value === null || typeof value === 'number' || typeof value === 'bigint') return text && ' '.repeat(indent) + text
  return render(indent === 0 && value instanceof Map ? dialogueFirst(value) : value, fields, indent)
}
function renderEntry(key: unknown, value: unknown, fields: Fields, indent: number): string {
  const field = fields?.find(({ name }) => name === key)
  if (field?.visible === false || isEmpty(value)) return ''
  const pad = ' '.repeat(indent)
  const isDialogue = indent === 0 && (key === 'dialogue' || key === 'dialog')
  if (isStructure(value)) {
    if (indent >= deepestIndent) return `${pad}${key}: …\n`
    const inner = `${render(value, field?.subKeys, indent + nestedIndent)}\n`
    return isDialogue ? `${inner}\n` : `${pad}${key}:\n${inner}`
  }
  const inner = render(value, field?.subKeys, 0)
  return isDialogue ? `${pad}${inner}\n\n` : `${pad}${key}: ${inner}\n`
}
function render(value: unknown, fields: Fields, indent: number): string {
  if (value == null) return ''
  if (typeof value === 'string') return renderText(value, fields, indent)
  if (typeof value === 'boolean') return ' '.repeat(indent) + translate(value ? 'true' : 'false')
  if (Array.isArray(value)) {
    const parts = value.map((part) => render(part, fields, indent)).filter(Boolean)
    return parts.join('\n').trimEnd()
  }
  if (value instanceof Map)
    return [...value]
      .map(([key, part]) => renderEntry(key, part, fields, indent))
      .join('')
      .trimEnd()
  return ' '.repeat(indent) + value
}

/** The reply as lines of key and value. The spoken text comes first and without its key. A text that is not JSON stays as it is. */
export function renderStructuredReply(reply: string, fields?: Fields): string {
  try {
    return render(reply, fields, 0)
  } catch {
    // Nested too deeply to be walked through.
    return reply
  }
}

/** What the user may rewrite: the text that is said, or all of a reply that is no JSON. Empty when there is nothing of the kind. */
export function dialogueOfReply(reply: string): string {
  const value = decode(reply)
  if (value === reply) return reply
  const said = value instanceof Map ? value.get(dialogueKeyOf(value)) : undefined
  return typeof said === 'string' ? said : ''
}
/** The reply with another text said, and everything else as it was. */
export function withDialogue(reply: string, said: string): string {
  const value = decode(reply)
  const key = value instanceof Map ? dialogueKeyOf(value) : undefined
  return value instanceof Map && key ? writeJson(new Map(value).set(key, said)) : said
}
