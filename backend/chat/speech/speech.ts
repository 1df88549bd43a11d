import type { Temper } from '../../world/types.ts'

/** What somebody may be doing with a sentence. */
export type Intent =
  | 'name'
  | 'greeting'
  | 'farewell'
  | 'thanks'
  | 'love'
  | 'sad'
  | 'tired'
  | 'afraid'
  | 'angry'
  | 'glad'
  | 'laugh'
  | 'likes'
  | 'askWell'
  | 'askWho'
  | 'askDoing'
  | 'askLike'
  | 'question'
  | 'said'
  | 'plain'
  /** Asked for what has been told already. */
  | 'again'

/** What somebody answers to each of these, and when everything has been told. */
export type Manner = Record<Intent | 'quiet', string[]>

/**
 * How people talk in one language. In the lines, {x} stands for what was caught: a name, a thing, or what was said,
 * turned round to the one who said it.
 */
export interface Speech {
  /** Tried in order; the first group is what is caught. */
  heard: [Intent, RegExp][]
  /** Things worth remembering; the group is the thing. */
  remembered: { what: RegExp; later: string[] }[]
  /** "I lost my keys" as the other would say it, where that works. */
  turnRound(text: string): string | undefined
  /** What a text is about, for finding what a character has to say on it. */
  topics(text: string): Set<string>
  lines: Manner
  tempers: Record<Exclude<Temper, 'cool'>, Partial<Manner>>
  cool: Manner
  /** For characters who speak formally, where that changes every sentence. */
  polite?: Manner
  /** "You" among friends, and to others. */
  you?: [string, string]
  between: string
}

const everyday = new Set(
  'about after again because been before being could does doing down even ever every from good have here into just know like little made make many more most much must never only other over really said same should some something still such take tell than that their them then there these they thing think this time today very want well were what when where which while will with would your you’re youre don’t dont that’s'.split(
    ' ',
  ),
)
export const latinTopics = (text: string) =>
  new Set((text.toLowerCase().match(/[a-z’'à-ÿ]{4,}/g) ?? []).filter((word) => !everyday.has(word)).map((word) => word.slice(0, 5)))

const hollow = /[的了是我你他她它们在有不就也都吗呢吧啊这那个和与很说会要去来着么什]|[ぁ-ん]/
/** Things that one letter names. */
const things = /[猫狗犬鸟鳥鸽鳩鱼魚马馬狐龙竜鬼海雨雪风風月星灯船剑剣刀茶酒汤书本钟鐘花树樹桥橋山歌画梦夢茸]/g
/** Those, and pairs of letters that carry meaning. */
export function cjkTopics(text: string): Set<string> {
  const pairs = new Set<string>(text.match(things))
  for (const run of text.match(/[\u3400-\u9fffァ-ヶー]+/g) ?? [])
    for (let index = 0; index + 1 < run.length; index++) {
      const pair = run.slice(index, index + 2)
      if (!hollow.test(pair)) pairs.add(pair)
    }
  return pairs
}
