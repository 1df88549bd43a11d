// Makes sure that the browser checks can run: a Chromium and fonts for Chinese and Japanese.
import { execSync } from 'node:child_process'
import { findBrowser } from './findBrowser.ts'

const hasFonts = () => {
  try {
    return execSync('fc-list :lang=ja family').toString().trim() !== ''
  } catch {
    return false
  }
}
if (!findBrowser() || !hasFonts()) {
  console.log('Installing Chromium and fonts …')
  const install = 'apt-get update -qq && apt-get install -y -qq chromium fonts-noto-cjk fonts-noto-color-emoji'
  try {
    execSync(install, { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } })
  } catch {
    if (!findBrowser()) throw new Error('Please install Chromium, or name it in the setting CHROMIUM')
  }
}
