// Writes src/ui/assetNames.ts: every packaged name as a type, and which of them are WebP files.
import { existsSync, readFileSync, writeFileSync } from 'node:fs'

/**
 * The trailing slash of '../' makes this a folder URL, so that paths such as 'art/names.txt'
 * resolve inside the repository's root and not beside it.
 */
const root = new URL('../', import.meta.url)

/**
 * Read once, when the module loads. filter(Boolean) drops empty lines, among them the one that
 * split leaves after a final newline.
 */
export const names = readFileSync(new URL('art/names.txt', root), 'utf8').split('\n').filter(Boolean)

export const isImage = (name: string): boolean => name.startsWith('assets/images/')

/** The file behind a packaged name, from the repository's root. */
export function fileOf(name: string): string {
  if (name.startsWith('assets/voices/')) return name.replace(/\.wav$/, '.mp3')
  if (!isImage(name)) return name
  const webp = name.replace(/\.png$/, '.webp')
  // The disk decides at the moment of the call, so a WebP file must be in place before writeNames
  // runs. Without it the name counts as an SVG and stays out of webpAssets.
  return existsSync(new URL(webp, root)) ? webp : name.replace(/\.png$/, '.svg')
}

const union = (list: string[]): string => list.map((n) => `\n  | '${n}'`).join('')
/**
 * An empty list gives 'new Set([])' on one line.
 */
const set = (list: string[]): string => `new Set([${list.map((n) => `\n  '${n}',`).join('')}${list.length ? '\n' : ''}])`

export function writeNames(): void {
  const voices = names.filter((n) => n.startsWith('assets/voices/'))
  const webp = names.filter((n) => fileOf(n).endsWith('.webp'))
  writeFileSync(
    new URL('src/ui/assetNames.ts', root),
    `// Written by art/draw.ts from art/names.txt.

/** The file behind 'assets/images/a/b.png' is 'images/a/b.svg', or 'images/a/b.webp' for the names in webpAssets. */
export type AssetName =${union(names.filter(isImage))}

/** The file has the same name: 'assets/lottie/a.json' is 'lottie/a.json'. */
export type LottieName =${union(names.filter((n) => n.startsWith('assets/lottie/')))}

export const webpAssets: ReadonlySet<string> = ${set(webp)}

/**
 * The packaged voice samples, so that a missing one is known without a request. The file behind 'assets/voices/a.wav' is
 * 'voices/a.mp3'.
 */
export const voiceAssets: ReadonlySet<string> = ${set(voices)}
`,
  )
}
