import { readdirSync } from 'node:fs'
import { parse, resolve } from 'node:path'
import { hash } from '../frame/users.ts'
import { catalogue, type ListedPicture } from '../pictures/catalogue.ts'

export interface Picture extends ListedPicture {
  /** The character whom a further picture shows. */
  of?: string
}
export const pictureFolder = resolve(import.meta.dirname, '../pictures/files')
const files = new Map(readdirSync(pictureFolder).map((file) => [parse(file).name, file]))

function furtherOf(of: string): Picture[] {
  const further = new RegExp(`^${of}-\\d+$`)
  return [...files.keys()].filter((name) => further.test(name)).map((name) => ({ name, kind: 'character', of }))
}
export const pictures = catalogue.flatMap((picture): Picture[] =>
  picture.kind === 'character' ? [picture, ...furtherOf(picture.name)] : [picture],
)
const byName = new Map(pictures.map((picture) => [picture.name, picture]))

export const pictureNamed = (name: string) => byName.get(name)
/** All pictures of one character, the main one first. */
export const picturesOf = (name: string) =>
  pictures.filter((picture) => picture.kind === 'character' && (picture.name === name || picture.of === name))

/** A scene without people, who would be strangers in a character's dream. */
export const isPlace = ({ kind, name }: Picture) => kind === 'scene' && !name.startsWith('dream-')

/** The address of a picture by its name, or of a generated sketch if there is no such picture yet. An address never changes. */
export function pictureAddress(site: string, name: string): string {
  if (name.includes('/')) return name
  const file = files.get(name)
  return file ? `${site}/files/${file}` : `${site}/sketches/${name}.svg`
}
export const avatarAddress = (site: string, name: string) => pictureAddress(site, files.has(`${name}-avatar`) ? `${name}-avatar` : name)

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
