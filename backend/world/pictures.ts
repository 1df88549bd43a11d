import { readFileSync, statSync } from 'node:fs'
import { resolve } from 'node:path'
import { hash } from '../frame/users.ts'

const files = resolve(import.meta.dirname, '../pictures/files')

/** The address of a picture by its name, or of a quick sketch while it has not been painted. */
export function pictureAddress(site: string, name: string): string {
  return isPainted(name) ? `${site}/files/${name}.webp` : `${site}/sketches/${name}.svg`
}
const painted = new Set<string>()
function isPainted(name: string) {
  if (painted.has(name)) return true
  const found = statSync(resolve(files, `${name}.webp`), { throwIfNoEntry: false })
  if (found) painted.add(name)
  return !!found
}
export const readPicture = (name: string) => readFileSync(resolve(files, `${name}.webp`))

/** Hills under a moon, never the same twice. */
export function sketch(name: string): string {
  const seed = hash(name)
  const hue = seed % 360
  const hill = (y: number, light: number, shift: number) =>
    `<path d="M0 ${y} Q ${200 + (seed % 150)} ${y - 160 - shift} 420 ${y - 30} T 800 ${y - 60 + shift} V1200 H0Z" fill="hsl(${hue} 34% ${light}%)"/>`
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 1200" width="800" height="1200">
<defs><linearGradient id="s" x2="0" y2="1"><stop stop-color="hsl(${hue} 48% 12%)"/><stop offset=".7" stop-color="hsl(${(hue + 40) % 360} 52% 46%)"/></linearGradient></defs>
<rect width="800" height="1200" fill="url(#s)"/><circle cx="${180 + (seed % 440)}" cy="${200 + (seed % 160)}" r="${44 + (seed % 40)}" fill="#fff1cf" opacity=".92"/>
${hill(760, 30, seed % 60)}${hill(900, 20, (seed >> 3) % 60)}${hill(1040, 11, (seed >> 6) % 60)}</svg>`
}
