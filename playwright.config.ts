import { existsSync } from 'node:fs'
import { defineConfig, type Project } from '@playwright/test'
import { findBrowser, hasWebKit, olderChromium } from './tools/findBrowser.ts'

const port = Number(process.env.PORT ?? 8790)

const projects: Project[] = [{ name: 'Chromium', testIgnore: 'webkit.spec.ts' }]
if (existsSync(olderChromium))
  projects.push({
    name: 'Chromium 106',
    grep: /@olderPhones/,
    use: { launchOptions: { executablePath: olderChromium } },
  })
if (hasWebKit()) projects.push({ name: 'WebKit', testMatch: 'webkit.spec.ts' })

export default defineConfig({
  projects,
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // One slow moment of the machine holds no change up. The report names such flows as flaky.
  retries: process.env.CI ? 1 : 0,
  workers: 4,
  timeout: 60_000,
  expect: { timeout: 20_000 },
  reporter: [['list']],
  outputDir: `test-results/${port}`,
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 393, height: 852 },
    hasTouch: true,
    isMobile: true,
    locale: 'en-US',
    launchOptions: { executablePath: findBrowser() },
    screenshot: 'only-on-failure',
  },
  webServer: {
    command: 'node backend/main.ts',
    url: `http://localhost:${port}/v1/health`,
    env: { PORT: String(port) },
    reuseExistingServer: false,
  },
})
