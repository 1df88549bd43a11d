import { pictureNamed } from '../pictures.ts'
import { investigations } from './investigations.ts'
import { quests } from './quests.ts'

/** Leaves out worlds that have no cover yet. Investigations and quests alternate. */
export const worlds = Array.from({ length: Math.max(investigations.length, quests.length) }, (_, turn) => [
  quests[turn],
  investigations[turn],
])
  .flat()
  .filter((world) => world !== undefined)
  .filter(({ id }) => pictureNamed(id)?.premise)
export const worldById = new Map(worlds.map((world) => [world.id, world]))
