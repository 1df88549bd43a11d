// Adds to a native project what the app needs besides its plugins. Capacitor runs this before it updates the project.
import { cpSync } from 'node:fs'
import { setUpAndroid } from './android.ts'
import { setUpIos } from './ios.ts'

const platform = process.env.CAPACITOR_PLATFORM_NAME
if (platform === 'android' || platform === 'ios') {
  cpSync(`${import.meta.dirname}/${platform}`, platform, { recursive: true })
  if (platform === 'android') setUpAndroid()
  else setUpIos()
}
