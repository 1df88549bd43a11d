import type { Message } from '../chat/messages.ts'
import { inLanguage, type Language } from '../frame/language.ts'
import { plotOf } from '../world/worlds/plots/index.ts'
import type { Plot } from '../world/worlds/plots/types.ts'
import type { World } from '../world/worlds/types.ts'
import type { PlayInput } from './inputs.ts'
import { type CocTurn, type Investigator, investigate } from './investigation.ts'
import { type DndTurn, travel } from './quest.ts'

export interface Setting {
  language: Language
  world: World
  chapter: number
  /** What can be found in it, where a user wrote it. */
  plot?: Plot
  investigator?: Investigator
}
const stranger: Investigator = {
  conditions: [
    { name: 'HP', current: 12, maximum: 12 },
    { name: 'MP', current: 10, maximum: 10 },
    { name: 'SAN', current: 55, maximum: 55 },
  ],
  belongings: [],
}

/** What happened last, as long as it is still part of the story. */
function lastTurn<T>(messages: readonly Message[]): T | undefined {
  for (const { role, content } of messages.toReversed()) {
    if (role !== 'assistant') continue
    try {
      return JSON.parse(content) as T
    } catch {}
  }
}
const textOf = ({ content }: Message) => {
  const { text } = JSON.parse(content) as { text?: string }
  return text ?? ''
}

/** The answer of the host, in the form that the rule set requires. `messages` end with the player's move. */
export function turnAfter(setting: Setting, messages: readonly Message[], input: PlayInput): string {
  const { language, world, chapter, investigator, plot = plotOf(world.id, chapter) } = setting
  const said = messages.filter(({ role }) => role === 'user')
  const firstWords = inLanguage(language, world).opening
  if (world.mode === 'DND') {
    const { id: worldId, cast } = world
    const before = lastTurn<DndTurn>(messages)
    return JSON.stringify(travel({ language, worldId, opening: firstWords, cast, before, said: said.map(textOf) }, input))
  }
  const scene = {
    language,
    plot,
    chapterId: `${world.id}-${chapter + 1}`,
    opening: plot.opening ? inLanguage(language, plot.opening) : firstWords,
    investigator: investigator ?? stranger,
    before: lastTurn<CocTurn>(messages),
    turn: said.length,
    cast: world.cast,
  }
  return JSON.stringify(investigate(scene, input))
}
