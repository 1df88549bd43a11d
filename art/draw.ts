// Draws the app's pictures into assets/. Run: npx node art/draw.ts [part of a name]
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { allPictures } from './all.ts'
import { writeAnimations } from './animations.ts'
import { Paper, type Picture } from './kit.ts'
import { badge } from './mark.ts'
import { isImage, names, writeNames } from './names.ts'
import { paint, putAwayBrushes } from './paint.ts'
import { drawPhonePictures } from './phone.ts'

const root = new URL('../', import.meta.url)
const wanted = process.argv[2] ?? ''
const pictures = await allPictures()

function webp({ width, height, svg, paint: { scale, quality } = { scale: 2, quality: 0.7 } }: Picture): Promise<Buffer> {
  // A drawing is made larger by its own size, so that blurs are computed at the final resolution.
  const large = svg.replace(/ width="[\d.]+" height="[\d.]+"/, ` width="${width * scale}" height="${height * scale}"`)
  return paint(large, width * scale, height * scale, 'image/webp', quality)
}

for (const [name, draw] of pictures) {
  if (!name.includes(wanted)) continue
  const picture = draw()
  const file = new URL(name, root)
  mkdirSync(new URL('.', file), { recursive: true })
  const base = name.replace(/png$/, '')
  const ground = picture.ground && (await webp(picture.ground)).toString('base64')
  const bytes = picture.paint ? await webp(picture) : picture.svg.replace('href="ground"', `href="data:image/webp;base64,${ground}"`)
  writeFileSync(new URL(`${base}${picture.paint ? 'webp' : 'svg'}`, root), bytes)
  const size = picture.paint ? bytes.length : gzipSync(bytes).length
  if (size > 30_000) console.log(`${Math.round(size / 1000)} kB ${name}`)
  rmSync(new URL(`${base}${picture.paint ? 'svg' : 'webp'}`, root), { force: true })
}

// The browser's icon, and the icons and start screens of the phone's projects.
if ('phone'.includes(wanted)) {
  const small = new Paper(64, 64)
  writeFileSync(new URL('assets/icon.svg', root), small.add(badge(small, 64)).done().svg)
  const pictureOf = (name: string) => (pictures.get(`assets/images/${name}.png`) as () => Picture)()
  await drawPhonePictures(root, pictureOf('launch/launch_logo_view_bg'), pictureOf('main/app_logo_icon'))
}
await putAwayBrushes()

writeAnimations()
writeNames()
const missing = names.filter((name) => isImage(name) && !pictures.has(name))
if (missing.length) console.log(`${missing.length} names have no picture yet:\n  ${missing.join('\n  ')}`)
