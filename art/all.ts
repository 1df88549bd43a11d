// Gathers the pictures of art/pictures/: each file exports `pictures`, keyed by the name without 'assets/images/' and '.png'.
import { readdirSync } from 'node:fs'
import type { Picture, Pictures } from './kit.ts'
import { names } from './names.ts'

export async function allPictures(): Promise<Map<string, () => Picture>> {
  const folder = new URL('pictures/', import.meta.url)
  const all = new Map<string, () => Picture>()
  for (const file of readdirSync(folder).sort()) {
    const { pictures } = (await import(new URL(file, folder).href)) as { pictures: Pictures }
    for (const [key, draw] of Object.entries(pictures)) {
      const name = `assets/images/${key}.png`
      if (!names.includes(name)) throw new Error(`${file} draws ${name}, which is not in names.txt`)
      all.set(name, draw)
    }
  }
  return all
}
