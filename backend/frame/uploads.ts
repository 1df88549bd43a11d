import { createHash } from 'node:crypto'

/** Uploaded files, by name; they live as long as the back end. */
const uploads = new Map<string, Buffer>()
export const uploadNamed = (name: string) => uploads.get(name)

/** The address from which the file can be loaded at once. */
export function keepUpload(site: string, name: string, content: Buffer): string {
  const kept = `${createHash('sha1').update(content).digest('hex').slice(0, 16)}-${name.replace(/[^\w.-]/g, '')}`
  uploads.set(kept, content)
  return `${site}/uploads/${kept}`
}
const kinds: [string, string][] = [
  ['89504e47', 'image/png'],
  ['ffd8ff', 'image/jpeg'],
  ['52494646', 'image/webp'],
  ['47494638', 'image/gif'],
]
/** Recognised by the first bytes, because the app sends every file without its type. */
export const kindOf = (content: Buffer) => {
  const start = content.subarray(0, 4).toString('hex')
  return kinds.find(([bytes]) => start.startsWith(bytes))?.[1] ?? 'application/octet-stream'
}
