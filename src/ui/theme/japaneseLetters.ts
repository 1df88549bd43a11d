import slices from '@fontsource-variable/noto-serif-jp/unicode.json'

// The Japanese font is packaged in slices, and the browser loads those that it needs. Until then, the phone's own font is
// shown. Texts do not move when the slices arrive: all letters are equally wide, none makes a line higher, and Latin letters
// and spaces always use the phone's font.
const files = import.meta.glob<string>('/node_modules/@fontsource-variable/noto-serif-jp/files/*-[0-9]*-wght-normal.woff2', {
  eager: true,
  import: 'default',
  query: '?url',
})
const isJapanese = (range: string) => Number.parseInt(range.slice(2), 16) >= 0x2e80

for (const [path, address] of Object.entries(files)) {
  const slice = `[${path.match(/\d+/)}]` as keyof typeof slices
  const unicodeRange = slices[slice].split(',').filter(isJapanese).join()
  const measures = { ascentOverride: '88%', descentOverride: '12%', lineGapOverride: '0%' }
  const look = { unicodeRange, weight: '200 900', display: 'swap', ...measures } as const
  if (unicodeRange) document.fonts.add(new FontFace('Noto Serif JP Variable', `url("${address}")`, look))
}
