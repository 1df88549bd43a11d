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

/** Texts stand as they are; maps as "{key: value, key: value}". */
export function logText(value: unknown): string {
  if (Array.isArray(value)) return `[${value.map(logText).join(', ')}]`
  if (isMap(value))
    return `{${Object.entries(value)
      .map(([key, part]) => `${key}: ${logText(part)}`)
      .join(', ')}}`
  return String(value ?? null)
}
export const logAppEvent = (kind: LogEventKind, parameters: Record<string, unknown>) =>
  appendLogLine(`App Event: ${kind}, parameters: ${logText(parameters)}`)

export const logError = (where: string, error: unknown) =>
  appendLogLine(`${where}: ${error instanceof Error ? (error.stack ?? error.message) : error}`)

/** None while the phone keeps no file. */
export const logFilePath = () => currentLogFile
