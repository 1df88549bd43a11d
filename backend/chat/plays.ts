import { inLanguage } from '../frame/language.ts'
import { daysAgo, secondsAfter, type Viewer } from '../frame/users.ts'
import { told, toldList } from '../world/told.ts'
import { worldById } from '../world/worlds/index.ts'
import type { World } from '../world/worlds/types.ts'
import { addMessage, type Conversation, newConversation } from './messages.ts'

const moves = toldList(
  'I listen before I touch anything.; I ask who was here last.; I take the lamp and go on.; I look behind me. | 先听，什么都不碰。; 我问，上一个来的是谁。; 我提上灯，继续走。; 我回头看了看。 | 触る前に、耳をすます。; 最後にここにいたのは誰かと聞く。; 灯りを持って先へ進む。; 後ろを振り返る。',
)
const turns = toldList(
  'Nothing, and then the sort of quiet that has just stopped doing something. On the floor there is a second set of footprints. They are yours, and they are dry.; The answer comes a little late. “You were,” it says, not unkindly. A drawer slides open by the width of a finger.; The light goes further than it should. At the end of it somebody has laid a table for you, and started without you.; There is the door, as you left it. Only the sign on it has been turned round. | 没有声音。接着是那种刚刚停下什么事的安静。地板上多了一串脚印，是你的，而且是干的。; 回答来得稍晚了些。“就是你。”那声音说，倒也不凶。一只抽屉滑开了一指宽。; 灯光照得比该照的更远。尽头有人给你摆好了桌子，已经先吃上了。; 门还在那儿，是你离开时的样子。只是门上的牌子，被翻了过来。 | 何も聞こえない。それから、何かをやめたばかりの静けさ。床に足跡がもう一組ある。あなたのだ。しかも乾いている。; 答えは少し遅れて来る。「あなたよ」。意地悪な声ではない。引き出しが指一本分だけ開く。; 光が、届くはずのない先まで届く。その果てで、誰かがあなたの食卓を整え、先に食べはじめている。; 扉は出てきたときのまま。ただ、掛け札だけが裏返っている。',
)
const prompt = told('What do you do? | 你怎么做？ | どうする？')

/** The answer of the one who leads the game, in the form that belongs to its rules. */
export function turnReply({ language }: Pick<Viewer, 'language'>, world: World, narration: string, options: string[]): string {
  const optionsPrompt = inLanguage(language, prompt)
  if (world.mode === 'DND')
    return JSON.stringify({
      chapterInfo: { isObjectiveComplete: false, objectiveProgress: 0.2 },
      dmDialog: narration,
      exploreState: [],
      isPlayerDead: false,
      itemBar: [],
      npcDialog: [],
      optionsModule: { optionsPrompt, userChoices: options },
      rollCheck: { isNeedsRoll: false },
      skillsBar: [],
      statusBar: [{ name: 'HP', initial: '18', maximum: '20' }],
      violationCheck: { isViolation: false },
    })
  return JSON.stringify({
    a_gameMechanics: { d_consequence: {}, b_rollCheck: { isNeedsRoll: false } },
    b_characterState: {
      derivedAttributes: [
        { name: 'HP', current: 11, maximum: 12 },
        { name: 'MP', current: 10, maximum: 10 },
        { name: 'SAN', current: 47, maximum: 55 },
      ],
      inventoryBar: [],
      mentalState: 'Normal',
      physicalState: 'Normal',
    },
    c_playerAwareness: { currentLocation: '', objectiveTracker: [], pointsOfInterest: [] },
    e_hostNarration: narration,
    optionsModule: { optionsPrompt, userOptions: options },
  })
}

/** The games that somebody who has been here before has begun. */
export function earlierPlays(viewer: Viewer): Conversation[] {
  const { language } = viewer
  const options = inLanguage(language, moves)
  return ['ashford-academy-after-dark', 'the-tavern-at-worlds-end', 'the-last-lighthouse', 'rain-on-ninth-street'].flatMap((id, index) => {
    const world = worldById.get(id)
    if (!world) return []
    const conversation = { ...newConversation(id), top: index === 1 }
    let time = daysAgo(3 + index * 6)
    const say = (role: 'user' | 'assistant', content: string) => {
      time = secondsAfter(time, 47)
      addMessage(conversation, role, content, '', time)
    }
    say('assistant', turnReply(viewer, world, inLanguage(language, world).opening, options.slice(0, 3)))
    for (let turn = 0; turn < 9 + index * 5; turn++) {
      say('user', JSON.stringify({ type: 'text', text: options[turn % options.length] }))
      say('assistant', turnReply(viewer, world, inLanguage(language, turns)[turn % options.length] as string, options.slice(1)))
    }
    return [conversation]
  })
}
