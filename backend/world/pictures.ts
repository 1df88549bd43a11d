import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import type { Words } from '../frame/language.ts'
import { hash } from '../frame/users.ts'

export interface Picture {
  file: string
  name: string
  kind: 'character' | 'avatar' | 'cover' | 'scene' | 'map' | 'user' | 'banner'
  width: number
  height: number
  genre: string
  mood: string
  tags: string[]
  gender?: 'female' | 'male' | 'other'
  title?: Words
  premise?: Words
  /** The character whom an avatar or a further picture shows. */
  of?: string
}
const list = resolve(import.meta.dirname, '../pictures/catalogue.json')
const portraits = resolve(import.meta.dirname, 'portraits/files')
export const pictureFolders = [resolve(list, '../files'), portraits].filter((folder) => existsSync(folder))

const portraitOf = (file: string): Picture => {
  const name = file.replace('.webp', '')
  const [kind, width, height] = name.endsWith('-avatar') ? (['avatar', 400, 400] as const) : (['character', 800, 1200] as const)
  return { file, name, kind, width, height, genre: '', mood: '', tags: [], of: kind === 'avatar' ? name.replace('-avatar', '') : undefined }
}
export const pictures: Picture[] = [
  ...(existsSync(list) ? JSON.parse(readFileSync(list, 'utf8')) : []),
  ...readdirSync(portraits).map(portraitOf),
]
const byName = new Map(pictures.map((picture) => [picture.name, picture]))

export const pictureNamed = (name: string) => byName.get(name)
/** All pictures of one character, the main one first. */
export const picturesOf = (name: string) =>
  pictures.filter((picture) => picture.kind === 'character' && (picture.name === name || picture.of === name))

/** A scene without people: in the dream of a character they would be somebody else. */
export const isPlace = ({ kind, name }: Picture) => kind === 'scene' && !name.startsWith('dream-')

/** The address of a picture by its name, or of a quick sketch while it has not been painted. An address stays what it is. */
export function pictureAddress(site: string, name: string): string {
  if (name.includes('/')) return name
  const picture = byName.get(name)
  return picture ? `${site}/files/${picture.file}` : `${site}/sketches/${name}.svg`
}
export const avatarAddress = (site: string, name: string) => pictureAddress(site, byName.has(`${name}-avatar`) ? `${name}-avatar` : name)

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
