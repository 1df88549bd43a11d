import { isMap } from '../kit/json'
import { appendText, makeFolder } from '../phone/files'

export type LogEventKind =
  | 'API_error'
  | 'install_APK_error'
  | 'network_error'
  | 'socket_io_connected'
  | 'socket_io_connected_error'
  | 'socket_io_disconnect'
  | 'socket_io_received_event'

const folder = 'logs'
const two = (value: number, digits = 2) => String(value).padStart(digits, '0')
const localDate = (time: Date) => `${time.getFullYear()}-${two(time.getMonth() + 1)}-${two(time.getDate())}`
const localTime = (time: Date) =>
  `${localDate(time)}T${two(time.getHours())}:${two(time.getMinutes())}:${two(time.getSeconds())}.${two(time.getMilliseconds(), 3)}`

let currentLogFile: string | undefined
let logUserId: string | undefined
let chain: Promise<void> = Promise.resolve()

/** Written in every line from now on, also after a logout, until the next session starts. */
export function setLogUserId(id: string | undefined) {
  logUserId = id
}

export async function openLogFile() {
  await makeFolder(folder)
  // A run that passes midnight goes on in the file of the day it started.
  currentLogFile ??= `${folder}/log_${localDate(new Date())}.txt`
  await appendText(currentLogFile, '')
}
async function writeLogLine(text: string) {
  if (!currentLogFile) await openLogFile()
  await appendText(currentLogFile as string, `[${localTime(new Date())}] [uid:${logUserId ?? 'unauthenticated'}] ${text}\n`)
}
/** Queues a line behind the earlier ones; a failed write loses that line only. Nobody waits for it but tests. */
export function appendLogLine(text: string): Promise<void> {
  chain = chain.then(() => writeLogLine(text)).catch(() => {})
  return chain
}

// The log goes to others, and outlives the session. It tells what happened, and nothing that anybody wrote or chose.

/** What stands under them was named by the back end or by the app. */
const tellingKey = /^(id|ids|code|data|language|role|source|visible)$|(Id|Ids|Type|Num|Size|Time)$/
const word = /^[\w,-]+( [\d:]+)?$/

const entriesText = (entries: [string, string][]) => `{${entries.map(([key, value]) => `${key}: ${value}`).join(', ')}}`

/** What travels, as the log may show it: ids, codes, numbers, and how long every other text is. */
export function outline(value: unknown, key = ''): string {
  if (typeof value === 'string') return tellingKey.test(key) && word.test(value) ? value : `${value.length} characters`
  if (value instanceof Blob) return `${value.size} bytes`
  if (value instanceof FormData) return outline(Object.fromEntries(value))
  if (Array.isArray(value)) return `[${value.map((part) => outline(part, key)).join(', ')}]`
  if (!isMap(value)) return String(value ?? null)
  return entriesText(
    Object.entries(value)
      .filter(([, part]) => part != null)
      .map(([name, part]) => [name, outline(part, name)]),
  )
}

/** The texts stand as they are: they must come from the app itself, or from `outline`. */
export const logAppEvent = (kind: LogEventKind, parameters: Record<string, string | number>) =>
  appendLogLine(`App Event: ${kind}, parameters: ${entriesText(Object.entries(parameters).map(([key, value]) => [key, String(value)]))}`)

const codePlace = /(at |@).*:\/\/\S+:\d+:\d+\)?$/
/** Where it happened. What an error says may quote a text that could not be read. */
export function logError(where: string, error: unknown) {
  const { name, code, stack = '' } = Object(error) as { name?: unknown; code?: unknown; stack?: string }
  const places = stack.split('\n').filter((line) => codePlace.test(line))
  return appendLogLine([`${where}: ${name ?? typeof error} ${code ?? ''}`, ...places].join('\n'))
}

/** None while the phone keeps no file. */
export const logFilePath = () => currentLogFile
