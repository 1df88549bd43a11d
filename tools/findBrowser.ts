import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** The first of these programs that is on the PATH. */
function findProgram(...programs: string[]): string | undefined {
  const places = (process.env.PATH ?? '').split(delimiter).flatMap((folder) => programs.map((name) => join(folder, name)))
  return places.find((place) => {
    try {
      accessSync(place, constants.X_OK)
      return true
    } catch {
      return false
    }
  })
}

/** The Chromium named in CHROMIUM, or the first one on the PATH. */
export const findBrowser = () => process.env.CHROMIUM ?? findProgram(...names)

/** The engine of iPhones, which needs a screen to draw on. */
export const hasWebKit = () => !!findProgram('WebKitWebDriver') && !!findProgram('Xvfb')

/**
 * This version is close to the oldest web view that the app supports, and the oldest that Playwright can control well. It
 * only runs on Linux.
 */
export const olderChromium = join(import.meta.dirname, '../node_modules/.cache/chromium-106/chromium')
