// Makes sure that the browser checks can run: a Chromium, fonts for Chinese and Japanese, and the engines of other phones.
import { execFileSync, execSync } from 'node:child_process'
import { createReadStream, createWriteStream, existsSync, mkdirSync, renameSync, rmSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { pipeline } from 'node:stream/promises'
import { fileURLToPath } from 'node:url'
import { createBrotliDecompress } from 'node:zlib'
import { findBrowser, hasWebKit, olderChromium } from './findBrowser.ts'

const hasFonts = () => {
  try {
    return execSync('fc-list :lang=ja family').toString().trim() !== ''
  } catch {
    return false
  }
}
if (!findBrowser() || !hasFonts() || !hasWebKit()) {
  console.log('Installing Chromium, WebKit and fonts …')
  const packages = 'chromium fonts-noto-cjk fonts-noto-color-emoji webkit2gtk-driver xvfb'
  try {
    execSync(`apt-get update -qq && apt-get install -y -qq ${packages}`, {
      stdio: 'inherit',
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    })
  } catch {
    if (!findBrowser()) throw new Error('Please install Chromium, or name it in the setting CHROMIUM')
  }
}
if (!hasWebKit()) console.log('Left out: the flows in WebKit, which need WebKitWebDriver and Xvfb, as Debian has them')

if (process.platform !== 'linux' || process.arch !== 'x64')
  console.log('Left out: the flows in the Chromium of older phones, which runs on 64-bit Linux alone')
else if (!existsSync(olderChromium)) {
  const folder = dirname(olderChromium)
  mkdirSync(folder, { recursive: true })
  const unpack = (name: string, file: string, mode?: number) =>
    pipeline(
      createReadStream(fileURLToPath(import.meta.resolve(`@sparticuz/chromium/bin/${name}.br`))),
      createBrotliDecompress(),
      createWriteStream(file, { mode }),
    )
  // This Chromium sometimes hangs without its own drawing library. The archive is saved to a file first, because tar stops
  // reading before the end, which would break a pipe.
  const library = join(folder, 'swiftshader.tar')
  await unpack('swiftshader.tar', library)
  execFileSync('tar', ['xf', library, '-C', folder])
  rmSync(library)
  await unpack('chromium', `${olderChromium}.part`, 0o755)
  renameSync(`${olderChromium}.part`, olderChromium)
}
