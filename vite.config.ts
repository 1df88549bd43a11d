import { resolve } from 'node:path'
import react from '@vitejs/plugin-react'
import type { ChunkingContext } from 'rolldown'
import type { Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import packageInfo from './package.json' with { type: 'json' }
import { contentPolicy } from './tools/contentPolicy.ts'
import { notices, noticesFile } from './tools/notices.ts'
import { styleFallbacks } from './tools/styleFallbacks.ts'

const main = resolve(import.meta.dirname, 'src/main.ts')
const firstScreen = ['src/app/run.tsx', 'src/home/main/MainPage.tsx'].map((path) => resolve(import.meta.dirname, path))

/**
 * Puts everything that the first screen needs into one file, and what runs before it into another. Loading a hundred small
 * files takes far longer.
 */
function startChunk() {
  const early = new Set<string>()
  const needed = new Set<string>()
  const add = (to: Set<string>, id: string, context: ChunkingContext) => {
    if (to.has(id)) return
    to.add(id)
    for (const imported of context.getModuleInfo(id)?.importedIds ?? []) add(to, imported, context)
  }
  const name = (id: string, context: ChunkingContext) => {
    if (!needed.size) {
      add(early, main, context)
      for (const root of firstScreen) add(needed, root, context)
    }
    if (early.has(id)) return id === main ? null : 'ahead'
    return needed.has(id) ? 'start' : null
  }
  return { name, debugName: 'start' }
}

const startChunks = ['start', 'run', 'MainPage']
/** Lets the page load the code of the first screen at once, rather than after the file that asks for it. */
const startPreloads: Plugin = {
  name: 'start-preloads',
  transformIndexHtml: {
    order: 'post',
    handler(page, { bundle = {} }) {
      const chunks = Object.values(bundle).flatMap((file) => (file.type === 'chunk' && startChunks.includes(file.name) ? file : []))
      const scripts = new Set(chunks.flatMap(({ fileName, imports }) => [fileName, ...imports]))
      const styles = new Set(chunks.flatMap((chunk) => [...(chunk.viteMetadata?.importedCss ?? [])]))
      const links = (rel: string, files: Set<string>) =>
        [...files]
          .filter((file) => !page.includes(file))
          .map((file) => ({ tag: 'link', attrs: { rel, crossorigin: true, href: `./${file}` }, injectTo: 'head' as const }))
      return [...links('modulepreload', scripts), ...links('stylesheet', styles)]
    },
  },
}

/**
 * Nearly all of the first screen's code runs at once. With this comment in its first line, Chromium compiles it while it
 * does other work.
 */
const compiledAhead: Plugin = {
  name: 'compiled-ahead',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      for (const file of Object.values(bundle))
        if (file.type === 'chunk' && file.name === 'start') file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
    },
  },
}

export default defineConfig({
  plugins: [react(), startPreloads, compiledAhead, styleFallbacks, contentPolicy(), notices],
  define: { __APP_VERSION__: JSON.stringify(packageInfo.version) },
  base: './',
  publicDir: 'assets',
  // Each development server has its own cache, so that several can run at the same time.
  cacheDir: `node_modules/.vite/${process.env.PORT ?? 'default'}`,
  build: {
    outDir: process.env.DIST ?? 'dist',
    emptyOutDir: true,
    target: ['chrome92', 'safari17'],
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 900,
    license: { fileName: noticesFile },
    rolldownOptions: { output: { codeSplitting: { includeDependenciesRecursively: false, groups: [startChunk()] } } },
  },
  test: { include: ['src/**/*.test.{ts,tsx}', 'backend/**/*.test.ts', 'tools/**/*.test.ts'], environment: 'node' },
})
