// Draws the app's pictures into assets/. Run: npx node art/draw.ts [part of a name]
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { allPictures } from './all.ts'
import { writeAnimations } from './animations.ts'
import { Paper } from './kit.ts'
import { badge, mark, wordmark } from './mark.ts'
import { isImage, names, writeNames } from './names.ts'
import { paint, putAwayBrushes } from './paint.ts'

const root = new URL('../', import.meta.url)
const wanted = process.argv[2] ?? ''
const pictures = await allPictures()

for (const [name, draw] of pictures) {
  if (!name.includes(wanted)) continue
  const { width, height, svg, paint: brush } = draw()
  const file = new URL(name, root)
  mkdirSync(new URL('.', file), { recursive: true })
  const base = name.replace(/png$/, '')
  if (brush) {
    // A drawing is made larger by its own size, so that blurs are computed at the final resolution.
    const large = svg.replace(/ width="[\d.]+" height="[\d.]+"/, ` width="${width * brush.scale}" height="${height * brush.scale}"`)
    const bytes = await paint(large, width * brush.scale, height * brush.scale, 'image/webp', brush.quality)
    writeFileSync(new URL(`${base}webp`, root), bytes)
    if (bytes.length > 30_000) console.log(`${Math.round(bytes.length / 1000)} kB ${name}`)
  } else {
    writeFileSync(new URL(`${base}svg`, root), svg)
    const packed = gzipSync(svg).length
    if (packed > 30_000) console.log(`${Math.round(packed / 1000)} kB ${name}`)
  }
  rmSync(new URL(`${base}${brush ? 'svg' : 'webp'}`, root), { force: true })
}

// The browser's icon, and the sources of the phone's own icon and start screen.
if ('art/brand/'.includes(wanted)) {
  mkdirSync(new URL('art/brand/', root), { recursive: true })
  const small = new Paper(64, 64)
  writeFileSync(new URL('assets/icon.svg', root), small.add(badge(small, 64)).done().svg)
  const icon = new Paper(1024, 1024)
  writeFileSync(new URL('art/brand/icon.png', root), await paint(icon.add(badge(icon, 1024)).done().svg, 1024, 1024, 'image/png', 1))
  const splash = new Paper(2732, 2732)
  splash.add('<rect width="2732" height="2732" fill="#121212"/>', mark(splash, 1106, 1010, 520), wordmark(splash, 1366, 1690, 130))
  writeFileSync(new URL('art/brand/splash.png', root), await paint(splash.done().svg, 2732, 2732, 'image/png', 1))
}
await putAwayBrushes()

writeAnimations()
writeNames()
const missing = names.filter((name) => isImage(name) && !pictures.has(name))
if (missing.length) console.log(`${missing.length} names have no picture yet:\n  ${missing.join('\n  ')}`)
