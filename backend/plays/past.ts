import { investigatorOf } from '../cards/requests.ts'
import { addMessage, type Conversation, newConversation } from '../chat/messages.ts'
import { daysAgo, secondsAfter, type User } from '../frame/users.ts'
import { worldById } from '../world/worlds/index.ts'
import type { PlayInput } from './inputs.ts'
import { type Setting, turnAfter } from './master.ts'

/** How often somebody who has been here before has moved in each story, by chapter. */
const moves: [worldId: string, turns: number[], top?: boolean][] = [
  ['ashford-academy-after-dark', [7, 2]],
  ['the-tavern-at-worlds-end', [14], true],
  ['the-last-lighthouse', [8, 8]],
  ['rain-on-ninth-street', [5]],
]

/** Plays each story as a curious player would, always choosing what is offered next. */
export function earlierPlays(user: User): Conversation[] {
  const { language } = user
  return moves.flatMap(([worldId, chapters, top = false], index) => {
    const world = worldById.get(worldId)
    if (!world) return []
    const conversation = { ...newConversation(worldId), top }
    const setting: Setting = { language, world, chapter: 0, investigator: investigatorOf(user) }
    let time = daysAgo(3 + index * 6)
    const say = (role: 'user' | 'assistant', content: string) => {
      time = secondsAfter(time, 47)
      return Object.assign(addMessage(conversation, role, content, '', time), { chapter: setting.chapter })
    }
    const play = (input: PlayInput) => {
      Object.assign(say('user', JSON.stringify(input)), { prompt: input.type === 'start' && world.mode === 'COC' })
      say('assistant', turnAfter(setting, conversation.messages, input))
    }
    chapters.forEach((turns, chapter) => {
      setting.chapter = chapter
      play({ type: 'start' })
      for (let turn = 0; turn < turns; turn++) {
        const { mustRoll, options } = offered(conversation.messages.at(-1)?.content)
        play(
          mustRoll
            ? { type: 'dice', dice: 12 + turn }
            : { type: 'text', text: options[world.mode === 'COC' && options.length > 2 ? 0 : turn % options.length] ?? '' },
        )
      }
    })
    return [conversation]
  })
}
function offered(content = '{}'): { mustRoll: boolean; options: string[] } {
  const { optionsModule, rollCheck, a_gameMechanics } = JSON.parse(content)
  const options = optionsModule?.userChoices ?? optionsModule?.userOptions ?? []
  return { mustRoll: !!(rollCheck ?? a_gameMechanics?.b_rollCheck)?.isNeedsRoll, options }
}
