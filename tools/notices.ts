import { readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import type { Plugin } from 'vite'

// Not LICENSES.md: that is the list for pictures and sounds, and some disks take capital letters for small ones.
export const noticesFile = 'LIBRARIES.md'

/** Libraries that are only used by styles and workers, which Vite does not find. */
const others = ['@fontsource-variable/eczar', '@fontsource-variable/source-serif-4', 'jsqr']
const read = (name: string, file: string) => readFileSync(resolve(import.meta.dirname, '../node_modules', name, file), 'utf8')
const noticeOf = (name: string) => {
  const { version, license } = JSON.parse(read(name, 'package.json'))
  return `\n## ${name} - ${version} (${license})\n\n${read(name, 'LICENSE')}`
}

/** Adds these libraries to the list of licences. */
export const notices: Plugin = {
  name: 'notices',
  apply: 'build',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      const file = bundle[noticesFile]
      if (file?.type === 'asset') file.source = [file.source, ...others.map(noticeOf)].join('\n')
    },
  },
}
