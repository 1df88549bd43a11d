import type { Temper } from '../../world/types.ts'

/** What somebody may be doing with a sentence, the weightiest first. */
export const kinds = [
  'crisis',
  /** Something worrying was said just before. */
  'staying',
  'grief',
  /** Somebody close is unwell. */
  'vigil',
  'ill',
  'insult',
  'angry',
  'sad',
  'afraid',
  'askName',
  'askTold',
  'advice',
  'tired',
  'help',
  'complain',
  'decline',
  'need',
  'love',
  'back',
  'invite',
  'offer',
  'activity',
  'visit',
  'confide',
  'askReal',
  'askWho',
  'askAge',
  'askDoing',
  'askLikes',
  'askFears',
  'askHome',
  'askSecret',
  'askWell',
  'askHere',
  'askLike',
  'askHave',
  'askDo',
  'askWhy',
  'askCan',
  'praise',
  'glad',
  'promise',
  'plan',
  'pet',
  'person',
  'name',
  'work',
  'place',
  'likes',
  'story',
  'question',
  'sorry',
  'thanks',
  'farewell',
  'laugh',
  /** Something done rather than said: "*sits down*". */
  'gesture',
  'greeting',
  'yes',
  'no',
  'hush',
  'nod',
  'said',
  'plain',
] as const
export type Kind = (typeof kinds)[number]

/** The kinds of facts that are remembered, and asked about later. */
export const facts = ['name', 'person', 'pet', 'work', 'place', 'likes', 'plan', 'promise'] as const
export type FactKind = (typeof facts)[number]

/** Messages of people who need care more than a conversation. */
export const cares: readonly Kind[] = ['crisis', 'grief', 'vigil', 'ill', 'angry', 'sad', 'afraid', 'tired']

type Extra =
  /** A further reply to something sad or serious. */
  | 'tender'
  /** To affection, from the young. */
  | 'fond'
  /** Asked for something to eat or drink. */
  | 'food'
  /** Asked for what their own story is about. */
  | 'mystery'
  /** Asked again what has been answered. */
  | 'again'
  /** Asked for what the user never told. */
  | 'untold'
  | 'untoldName'
  /** Going somewhere once more, or staying once more. */
  | 'go'
  | 'stay'
  /** A short word in reply to the character's own question. */
  | 'answer'
  /** When everything has been told. */
  | 'quiet'
  /** Between two things that were remembered. */
  | 'and'

/**
 * What somebody answers. In the lines, {x} stands for the thing that was named, and {said} for what was said, turned
 * round to the one who said it; a line is only used where both are known.
 */
export type Manner = Record<Kind | Extra, string[]>

/** How people talk in one language: the rules. */
export interface Speech {
  /** The parts of a message that each do something of their own. */
  clauses: RegExp
  /** The first group is the thing that was named. */
  heard: Partial<Record<Kind, RegExp[]>>
  /** The feelings in such a clause are those of the character. */
  toYou: RegExp
  /** "His name is Biscuit", about somebody who was just mentioned. */
  itsName: RegExp
  /** Finds out which kind of fact a question is about, if it uses other words than the user did. */
  about: Partial<Record<FactKind, RegExp>>
  /** The character's last words asked for a name. */
  wantsName: RegExp
  /** Asked for all that was told. */
  anything: RegExp
  food: RegExp
  /** "I lost my keys" as the other would say it, where that works. */
  turnRound(clause: string): string | undefined
  /** The thing that was named, as the other would name it. */
  thing(kind: Kind, named: string): string
  /** What a question is about, in its own words. */
  subject(clause: string): string | undefined
  /** What a text is about, for finding what a character has to say on it. */
  topics(text: string): Set<string>
  /** "You" among friends, and to others. */
  you?: [string, string]
  /** Between two sentences, and after a question or a shout. */
  gaps: [string, string]
  stop: string
}

/** How people talk in one language: what they say. */
export interface Lines {
  lines: Manner
  tempers: Record<Exclude<Temper, 'cool'>, Partial<Manner>>
  /** For characters who say little. */
  cool: Partial<Manner>
  /** For those who speak formally, where that changes every sentence. */
  polite?: Manner
  /** Gestures for any moment, and others for when somebody talks about something serious. */
  gestures: string[]
  attends: string[]
  /** What anybody may ask, once a character's own questions are asked. */
  asks: string[]
  politeAsks?: string[]
  /** Questions about what the user said earlier. */
  later: Partial<Record<FactKind | 'feeling', string[]>>
  politeLater?: Partial<Record<FactKind | 'feeling', string[]>>
}

const everyday = new Set(
  'about after again all and any are but can did for get got her his how not one our the too was who why yes you because been before being called could does doing down even ever every from going good have here into just know like little love made make many more most much must name names never only other over really remember said same should some something still such take tell than that their them then there these they thing things think this time today tomorrow tonight very want well were what when where which while will with would year years your you’re youre don’t dont that’s what’s'.split(
    ' ',
  ),
)
export const latinWords = (text: string) =>
  (text.toLowerCase().match(/[a-z’'à-ÿ]{3,}/g) ?? []).filter((word) => !everyday.has(word.replace("'", '’')))
export const latinTopics = (text: string) =>
  new Set(
    latinWords(text)
      .filter((word) => word.length > 3)
      .map((word) => word.slice(0, 5)),
  )

const hollow = /[的了是我你他她它们在有不就也都吗呢吧啊这那个和与很说会要去来着么什今天明昨晚]|[ぁ-ん]/
/** Things that one letter names. */
const things = /[猫狗犬鸟鳥鸽鳩鱼魚马馬狐龙竜鬼海雨雪风風星灯船剑剣刀茶酒汤钟鐘桥橋歌画梦夢茸妹姉兄弟母父娘]/g
/** Such letters, and pairs of letters with a meaning. */
export function cjkTopics(text: string): Set<string> {
  const pairs = new Set<string>(text.match(things))
  for (const run of text.match(/[\u3400-\u9fffァ-ヶー]+/g) ?? [])
    for (let index = 0; index + 1 < run.length; index++) {
      const pair = run.slice(index, index + 2)
      if (!hollow.test(pair)) pairs.add(pair)
    }
  return pairs
}
