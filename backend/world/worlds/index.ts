import { pictureNamed } from '../pictures.ts'
import { investigations } from './investigations.ts'
import { quests } from './quests.ts'

/** Those whose cover is still to be painted wait for it. By turns an investigation and a quest. */
export const worlds = Array.from({ length: Math.max(investigations.length, quests.length) }, (_, turn) => [
  quests[turn],
  investigations[turn],
])
  .flat()
  .filter((world) => world !== undefined)
  .filter(({ id }) => pictureNamed(id)?.premise)
export const worldById = new Map(worlds.map((world) => [world.id, world]))
