// The icons and start screens of the native projects, in the sizes that the platforms ask for.
import { mkdirSync, writeFileSync } from 'node:fs'
import { Paper, type Picture } from './kit.ts'
import { badge, badgeGround, mark, markPath } from './mark.ts'
import { paint, paintOpaque } from './paint.ts'

const android = 'tools/phone/android/app/src/main/res'
const ios = 'tools/phone/ios/App/App/Assets.xcassets'
/** Pixels to a unit. */
const densities = { mdpi: 1, hdpi: 1.5, xhdpi: 2, xxhdpi: 3, xxxhdpi: 4 }

/**
 * The drawing gets the same Paper that it is then added to, since its gradients and glows are made
 * through that Paper. Width and height are equal, so this serves square pictures.
 */
const drawn = (size: number, draw: (p: Paper) => string) => {
  const p = new Paper(size, size)
  return p.add(draw(p)).done()
}
// Launchers show the middle 72 of these 108 units, in a shape of their own.
const foreground = drawn(108, (p) => mark(p, 25.9, 25.9, 56.2))
/**
 * The ground fills all 108 units, unlike the mark, because each launcher cuts its own shape from
 * it.
 */
const background = drawn(108, (p) => badgeGround(p, 108))
/** Its mark stands where the app's start logo has it on most phones. */
const startIcon = drawn(288, (p) => mark(p, 90.5, 44.5, 107))

/**
 * The mark has the same box as in the foreground, from 25.9 to 82.1 and so centred on 54. evenOdd
 * is needed here: the star and path lie inside the door's outline and would otherwise depend on
 * their winding to be cut out.
 */
const monochrome = `<vector xmlns:android="http://schemas.android.com/apk/res/android"
    android:width="108dp" android:height="108dp" android:viewportWidth="108" android:viewportHeight="108">
    <path android:fillColor="#FFFFFF" android:fillType="evenOdd" android:pathData="${markPath(25.9, 25.9, 56.2)}" />
</vector>
`

type Type = 'webp' | 'png' | 'jpeg'
/**
 * Pictures are painted one after another, as paint keeps a single page. The browser stays open at
 * the end, so the caller has to close it with putAwayBrushes.
 */
export async function drawPhonePictures(root: URL, startGround: Picture, startLogo: Picture) {
  // Paths are relative to root. Missing folders are made first, and a file that is already there
  // is overwritten.
  const write = (path: string, content: string | Buffer) => {
    const file = new URL(path, root)
    mkdirSync(new URL('.', file), { recursive: true })
    writeFileSync(file, content)
  }
  const pixels = ({ svg, width, height }: Picture, scale: number, type: Type) => {
    // Without a global flag, the pattern changes just the first width and height pair, which has
    // to be the one on the svg element itself. At scale 3, the foreground's 108 by 108 becomes 324
    // by 324, the same size as the canvas in paint.
    const large = svg.replace(/ width="[\d.]+" height="[\d.]+"/, ` width="${width * scale}" height="${height * scale}"`)
    // PNG is lossless and ignores the quality, which matters for WebP and JPEG.
    return paint(large, width * scale, height * scale, `image/${type}`, type === 'png' ? 1 : 0.9)
  }
  for (const [density, scale] of Object.entries(densities)) {
    write(`${android}/mipmap-${density}/ic_launcher_foreground.webp`, await pixels(foreground, scale, 'webp'))
    write(`${android}/mipmap-${density}/ic_launcher_background.webp`, await pixels(background, scale, 'webp'))
    write(`${android}/drawable-${density}/start_icon.webp`, await pixels(startIcon, scale, 'webp'))
  }
  write(`${android}/drawable/ic_launcher_monochrome.xml`, monochrome)

  // The App Store refuses an icon with an alpha channel.
  const icon = drawn(1024, (p) => badge(p, 1024))
  write(`${ios}/AppIcon.appiconset/AppIcon-512@2x.png`, await paintOpaque(icon.svg, 1024))
  write(`${ios}/StartGround.imageset/ground.jpg`, await pixels(startGround, 3, 'jpeg'))
  write(`${ios}/StartLogo.imageset/logo.png`, await pixels(startLogo, 4, 'png'))
  // These filenames must match the two images written above, or the catalog points at nothing.
  for (const [name, filename] of [
    ['StartGround', 'ground.jpg'],
    ['StartLogo', 'logo.png'],
  ]) {
    const contents = { images: [{ filename, idiom: 'universal' }], info: { author: 'xcode', version: 1 } }
    write(`${ios}/${name}.imageset/Contents.json`, `${JSON.stringify(contents, null, 2)}\n`)
  }
}
/**
 * Paths from the same root as in drawPhonePictures. The launcher pictures and start icon are
 * listed in their largest density alone, so a path changed above has to be changed here too.
 */
export const phonePictures = [
  `${ios}/AppIcon.appiconset/AppIcon-512@2x.png`,
  `${ios}/StartGround.imageset/ground.jpg`,
  `${ios}/StartLogo.imageset/logo.png`,
  ...['ic_launcher_background', 'ic_launcher_foreground'].map((name) => `${android}/mipmap-xxxhdpi/${name}.webp`),
  `${android}/drawable-xxxhdpi/start_icon.webp`,
]
