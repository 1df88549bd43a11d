import react from '@vitejs/plugin-react'
import { defineConfig } from 'vitest/config'
import packageInfo from './package.json' with { type: 'json' }

export default defineConfig({
  plugins: [react()],
  define: { __APP_VERSION__: JSON.stringify(packageInfo.version) },
  base: './',
  publicDir: 'assets',
  // Several development servers may run side by side; each keeps its own prepared packages.
  cacheDir: `node_modules/.vite/${process.env.PORT ?? 'default'}`,
  build: { outDir: process.env.DIST ?? 'dist', emptyOutDir: true, target: 'es2022', assetsInlineLimit: 0, chunkSizeWarningLimit: 900 },
  test: { include: ['src/**/*.test.{ts,tsx}', 'backend/**/*.test.ts'], environment: 'node' },
})
