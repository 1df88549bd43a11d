import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { loadEnv } from 'vite'
import config from '../../capacitor.config.ts'
import packageInfo from '../../package.json' with { type: 'json' }

export const appId = config.appId as string
export const { version } = packageInfo
const [major = 0, minor = 0, patch = 0] = version.split('.').map(Number)
/** The stores accept each number only once, and it must be higher than the last. */
export const buildNumber = process.env.BUILD_NUMBER ?? String((major * 100 + minor) * 100 + patch)

export const { VITE_BACK_END, VITE_RELEASE_CHANNEL, VITE_UNIVERSAL_LINK, VITE_WECHAT_APP_ID } = loadEnv('phone', '.', 'VITE_')
export const linkHost = VITE_UNIVERSAL_LINK && new URL(VITE_UNIVERSAL_LINK).host
/** Where plain http is allowed: a back end on the developer's own computer. */
export const plainHost = VITE_BACK_END?.startsWith('http:') ? new URL(VITE_BACK_END).hostname : undefined

export function write(file: string, text: string) {
  if (existsSync(file) && readFileSync(file, 'utf8') === text) return
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, text)
}
export const edit = (file: string, change: (text: string) => string) => write(file, change(readFileSync(file, 'utf8')))

/** Puts a part before a place, unless the text has it. */
export function insertBefore(text: string, place: string, part: string): string {
  if (text.includes(part)) return text
  const at = text.indexOf(place)
  if (at < 0) throw new Error(`Nothing like "${place.trim()}" to put this before: ${part}`)
  return text.slice(0, at) + part + text.slice(at)
}
/** Puts a part in another's place, unless it is there already. */
export function replace(text: string, old: string, part: string): string {
  if (text.includes(part)) return text
  if (!text.includes(old)) throw new Error(`Nothing like "${old}" to replace with: ${part}`)
  return text.replace(old, () => part)
}
/** Gives every match of a pattern's first group a new value. */
export function set(text: string, pattern: RegExp, value: string): string {
  if (!pattern.test(text)) throw new Error(`Nothing like ${pattern} to set to ${value}`)
  return text.replace(pattern, (line, old: string) => line.replace(old, () => value))
}
