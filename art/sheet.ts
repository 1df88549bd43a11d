// Writes art/sheet.html, which shows every picture at its real size on the app's ground, and opens it.
import { spawn } from 'node:child_process'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { allPictures } from './all.ts'
import { fileOf, names } from './names.ts'
import { phonePictures } from './phone.ts'

const root = new URL('../', import.meta.url)
const read = (file: string): string => readFileSync(new URL(file, root), 'utf8')
const pictures = await allPictures()
const folders = new Map<string, { height: number; cell: string }[]>()

for (const [name, draw] of pictures) {
  const { width, height, tint } = draw()
  const file = fileOf(name)
  if (!existsSync(new URL(file, root))) continue
  const [, , folder, picture] = name.split('/')
  const size = `width:${width}px;height:${height}px`
  // A mask may not be read from a file's address, but it may stand in the page itself.
  const shown = tint
    ? `<i style="${size};background:${tint};mask:url('data:image/svg+xml,${encodeURIComponent(read(file)).replaceAll("'", '%27')}') center/100% 100%"></i>`
    : `<img src="../${file}" alt="" style="${size}">`
  const title = picture.replace('.png', '').replaceAll('_', '_<wbr>')
  const ground = tint === '#000000' ? ';background:#fff' : ''
  const cells = folders.get(folder) ?? []
  folders.set(folder, cells)
  cells.push({ height, cell: `<figure style="width:${Math.max(width, 84)}px${ground}">${shown}<figcaption>${title}</figcaption></figure>` })
}

const sections = [...folders].sort().map(([folder, cells]) => {
  cells.sort((a, b) => a.height - b.height)
  return `<h2 id="${folder}">${folder}</h2><section>${cells.map(({ cell }) => cell).join('\n')}</section>`
})
const animations = names.filter((name) => name.endsWith('.json') && existsSync(new URL(name, root)))
const voices = names.filter((name) => name.startsWith('assets/voices/') && existsSync(new URL(fileOf(name), root)))
const phone = phonePictures.filter((file) => existsSync(new URL(file, root)))

writeFileSync(
  new URL('art/sheet.html', root),
  `<!doctype html><meta charset="utf-8"><title>Pictures</title>
<style>
body{margin:24px;background:#0a0a0e;color:#fff;font:14px system-ui}
section{display:flex;flex-wrap:wrap;gap:20px 12px;align-items:flex-end}
figure{margin:0;text-align:center}figure>*{display:block;margin:auto}
figcaption{margin-top:6px;color:#999;font-size:10px;line-height:1.2}
h2{margin:40px 0 16px;font-size:18px}
</style>
${sections.join('\n')}
<h2 id="animations">animations</h2><section>${animations.map((name) => `<figure><div class="lottie" data-name="${name}" style="width:160px"></div><figcaption>${name}</figcaption></figure>`).join('')}</section>
<h2 id="sounds">sounds</h2><section>${voices.map((name) => `<figure><audio controls src="../${fileOf(name)}"></audio><figcaption>${name}</figcaption></figure>`).join('')}</section>
<h2 id="phone">phone</h2><section>${phone.map((file) => `<figure><img src="../${file}" alt="" width="320"><figcaption>${file.split('/').at(-1)}</figcaption></figure>`).join('')}</section>
<script src="../node_modules/lottie-web/build/player/lottie_light.min.js"></script>
<script>
const data = {${animations.map((name) => `${JSON.stringify(name)}:${read(name)}`).join(',')}}
for (const container of document.querySelectorAll('.lottie')) lottie.loadAnimation({ container, animationData: data[container.dataset.name], loop: true, renderer: 'svg' })
</script>
`,
)

const page = fileURLToPath(new URL('art/sheet.html', root))
console.log(page)
if (!process.argv.includes('--quiet')) {
  const opener = { darwin: 'open', win32: 'explorer' }[process.platform as string] ?? 'xdg-open'
  spawn(opener, [page], { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref()
}
