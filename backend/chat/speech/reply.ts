import type { Language } from '../../frame/language.ts'
import { hash } from '../../frame/users.ts'
import type { Telling, Temper } from '../../world/types.ts'
import { en } from './en.ts'
import { ja } from './ja.ts'
import type { Intent, Manner, Speech } from './speech.ts'
import { zh } from './zh.ts'

const speeches: Record<Language, Speech> = { ENGLISH: en, CHINESE: zh, JAPANESE: ja }

export interface Talk {
  language: Language
  temper: Temper
  telling: Telling
  /** What has been said so far, oldest first, without the text to answer. */
  before: { role: 'user' | 'assistant'; content: string }[]
  /** Kept from an earlier conversation. */
  remembered?: string[]
  /** Empty when the character shall simply go on. */
  text: string
  /** Changes with each new try at the same reply. */
  attempt: number
}

/** The first line from `start` on that has not been heard lately, or the one that was heard longest ago. */
function fresh(lines: readonly string[], heard: string, start: number): string {
  const turned = lines.map((_, index) => lines[(start + index) % lines.length] as string)
  const last = (line: string) => heard.lastIndexOf(core(line))
  return turned.reduce((best, line) => (last(line) < last(best) ? line : best), turned[0] ?? '')
}
/** The longest stretch of a line that stays the same whatever is put into it. */
const core = (line: string) =>
  line
    .split('{x}')
    .reduce((longest, part) => (part.length > longest.length ? part : longest), '')
    .trim()

function understand(speech: Speech, text: string): { intent: Intent; caught?: string } {
  for (const [intent, pattern] of speech.heard) {
    const found = pattern.exec(text)
    if (!found) continue
    const caught = found[1]?.trim()
    if (['name', 'likes', 'askLike'].includes(intent) && !caught) continue
    return { intent, caught }
  }
  const caught = speech.turnRound(text)
  return caught ? { intent: 'said', caught } : { intent: 'plain' }
}

/** What the character has to say on this, if anything, and whether it has been said. */
function onTopic(speech: Speech, { telling, text }: Talk, heard: string): { tell: string; told: boolean } | undefined {
  const topics = speech.topics(text)
  let best: { tell: string; hits: number } | undefined
  for (const tell of telling.tells) {
    const hits = [...speech.topics(tell)].filter((topic) => topics.has(topic)).length
    if (hits > (best?.hits ?? 0)) best = { tell, hits }
  }
  return best && { tell: best.tell, told: heard.includes(best.tell) }
}

/** Something the user told earlier, taken up once. */
function recall(speech: Speech, { before, remembered = [] }: Talk, heard: string, seed: number): string | undefined {
  const told = [...remembered, ...before.slice(0, -4).flatMap(({ role, content }) => (role === 'user' ? content : []))]
  for (const content of told.slice(-40).reverse())
    for (const { what, later } of speech.remembered) {
      const thing = what.exec(content)?.[1]?.trim()
      if (!thing) continue
      const lines = later.map((line) => line.replace('{x}', thing))
      if (!lines.some((line) => heard.includes(line))) return lines[seed % lines.length]
    }
}

const shapes = ['act say tell', 'say ask', 'say act tell', 'act say', 'say tell ask', 'say act ask', 'act say tell'] as const

/** An answer in character: it takes up what was said, then goes where the character would go. */
export function reply(talk: Talk): string {
  const { language, temper, telling, before, text, attempt } = talk
  const speech = speeches[language]
  const spoken = before.filter(({ role }) => role === 'assistant')
  const heard = spoken
    .slice(-24)
    .map(({ content }) => content)
    .join('\n')
  const turn = spoken.length + attempt
  const seed = turn + hash(telling.name + text)
  const understood = understand(speech, text)
  const asked = understood.intent === 'question' || /[?？]\s*$/.test(text)
  const topic = text ? onTopic(speech, talk, heard) : undefined
  const { intent, caught = '' } = asked && topic?.told ? { intent: 'again' as const } : understood

  const formal = speech.you && telling.tells.join('').includes(speech.you[1])
  const address = (line: string) => (formal && speech.you ? line.replaceAll(...speech.you) : line)
  const linesFor = (kind: keyof Manner): string[] => {
    if (temper === 'cool') return speech.cool[kind]
    if (speech.polite && isPolite(telling)) return speech.polite[kind]
    return [...(speech.tempers[temper][kind] ?? []), ...speech.lines[kind]]
  }

  const parts = {
    act: () => `*${fresh(telling.acts, spoken.at(-1)?.content ?? '', turn)}*`,
    say: () => capital(address(fresh(linesFor(intent), heard, seed).replace('{x}', intent === 'askWho' ? telling.name : caught))),
    tell() {
      if (topic && !topic.told) return topic.tell
      const untold = telling.tells.filter((line) => !heard.includes(line))
      return untold.length ? (untold[attempt % untold.length] as string) : fresh(linesFor('quiet'), heard, seed)
    },
    ask: () => recall(speech, talk, heard, seed) ?? fresh(telling.asks, heard, turn),
  }
  const said = shapeOf().map((part) => parts[part as keyof typeof parts]())
  const long = said.length > 2 && said.join('').length > (language === 'ENGLISH' ? 150 : 60)
  return long ? `${said.slice(0, -1).join(speech.between)}\n\n${said.at(-1)}` : said.join(speech.between)

  function shapeOf(): string[] {
    if (!text) return turn % 2 ? ['act', 'tell'] : ['tell', 'ask']
    if (intent === 'farewell') return ['act', 'say']
    if (intent === 'askWho') return ['say', 'ask']
    if (intent === 'askDoing') return ['act', 'say']
    // A question that the character can answer gets its answer, without a word before it.
    if (asked && topic && !topic.told) return turn % 3 ? ['act', 'tell'] : ['tell', 'ask']
    const shape = (shapes[turn % shapes.length] as string).split(' ')
    return topic && !topic.told && !shape.includes('tell') ? ['say', 'act', 'tell'] : shape
  }
}
const capital = (text: string) => text.replace(/^\p{L}/u, (letter) => letter.toUpperCase())
/** Whether most of what somebody tells ends politely. */
const isPolite = ({ tells }: Telling) =>
  tells.filter((line) => /(です|ます|ません|でした|ました|ください|でしょう)(よ|ね|か|から|が)*[。」]/.test(line)).length * 2 > tells.length
