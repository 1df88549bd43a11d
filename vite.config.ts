import { resolve } from 'node:path'
import react from '@vitejs/plugin-react'
import type { ChunkingContext } from 'rolldown'
import { defineConfig } from 'vitest/config'
import packageInfo from './package.json' with { type: 'json' }
import { contentPolicy } from './tools/contentPolicy.ts'

const firstScreen = ['src/main.tsx', 'src/home/main/MainPage.tsx'].map((path) => resolve(import.meta.dirname, path))

/** What the first screen needs comes in one file: a hundred small ones take far longer. */
function startChunk() {
  const needed = new Set<string>()
  const add = (id: string, context: ChunkingContext) => {
    if (needed.has(id)) return
    needed.add(id)
    for (const imported of context.getModuleInfo(id)?.importedIds ?? []) add(imported, context)
  }
  const name = (id: string, context: ChunkingContext) => {
    if (!needed.size) for (const root of firstScreen) add(root, context)
    // The entry itself waits for pages that come from this file.
    return needed.has(id) && id !== firstScreen[0] ? 'start' : null
  }
  return { name, debugName: 'start' }
}

export default defineConfig({
  plugins: [react(), contentPolicy()],
  define: { __APP_VERSION__: JSON.stringify(packageInfo.version) },
  base: './',
  publicDir: 'assets',
  // Several development servers may run side by side; each keeps its own prepared packages.
  cacheDir: `node_modules/.vite/${process.env.PORT ?? 'default'}`,
  build: {
    outDir: process.env.DIST ?? 'dist',
    emptyOutDir: true,
    target: 'es2022',
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 900,
    rolldownOptions: { output: { codeSplitting: { includeDependenciesRecursively: false, groups: [startChunk()] } } },
  },
  test: { include: ['src/**/*.test.{ts,tsx}', 'backend/**/*.test.ts', 'tools/**/*.test.ts'], environment: 'node' },
})
