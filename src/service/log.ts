import { isMap } from '../kit/json'
import { appendText, makeFolder, removeFolder } from '../phone/files'

type LogEventKind =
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

/** Every line names this user, also after the session has ended, until the next one starts. */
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
/** Writes one line, after the earlier ones. Only tests wait for the promise. */
export function appendLogLine(text: string): Promise<void> {
  // If writing fails, only that line is lost. The phone may have deleted the folder, so it is created again.
  chain = chain.then(() => writeLogLine(text)).catch(() => makeFolder(folder))
  return chain
}
/** Starts a new log when the user logs out, since its lines name them and the people they wrote to. */
export function forgetLog() {
  logUserId = undefined
  chain = chain
    .then(() => removeFolder(folder))
    .then(openLogFile)
    .catch(() => {})
  return chain
}

// Users send the log to the support, and it stays on the phone after they log out. So it says what happened, but never what
// anybody wrote or chose.

/** Only texts under these keys are logged in full: the back end or the app makes them, not a person. */
const tellingKey = /^(id|ids|code|data|language|role|source|visible)$|(Id|Ids|Type|Num|Size|Time)$/
const word = /^[\w,-]+( [\d:]+)?$/

const entriesText = (entries: [string, string][]) => `{${entries.map(([key, value]) => `${key}: ${value}`).join(', ')}}`

/** What the log may show of a request or reply: ids, codes and numbers, and only the length of any other text. */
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

/** The texts are logged in full, so they must come from the app itself or from `outline`. */
export const logAppEvent = (kind: LogEventKind, parameters: Record<string, string | number>) =>
  appendLogLine(`App Event: ${kind}, parameters: ${entriesText(Object.entries(parameters).map(([key, value]) => [key, String(value)]))}`)

const codePlace = /^\s*(at |\S*@).*:\d+:\d+\)?$/
/** Logs where an error happened and its kind, but not its message, which may quote a text that somebody wrote. */
export function logError(where: string, error: unknown) {
  const { name = typeof error, code = '', message = '', stack = '' } = Object(error) as Record<string, unknown>
  const places = String(stack)
    .replace(String(message), '')
    .split('\n')
    .filter((line) => line.length < 300 && codePlace.test(line))
  return appendLogLine([`${where}: ${name} ${code}`, ...places].join('\n'))
}

/** Not set if there is no log file. */
export const logFilePath = () => currentLogFile
