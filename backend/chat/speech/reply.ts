import type { Language } from '../../frame/language.ts'
import { hash } from '../../frame/users.ts'
import type { Telling, Temper } from '../../world/types.ts'
import { en } from './en.ts'
import { ja } from './ja.ts'
import { en as enLines } from './lines/en.ts'
import { ja as jaLines } from './lines/ja.ts'
import { zh as zhLines } from './lines/zh.ts'
import { type Fact, listen, type Point, weightOf } from './listen.ts'
import { placeCalled } from './places.ts'
import { factsIn, nameIn, recalled } from './remember.ts'
import { cares, type Kind, type Lines, type Manner, type Speech } from './speech.ts'
import { zh } from './zh.ts'

const languages: Record<Language, Speech & Lines> = {
  ENGLISH: { ...en, ...enLines },
  CHINESE: { ...zh, ...zhLines },
  JAPANESE: { ...ja, ...jaLines },
}

export interface Talk {
  language: Language
  temper: Temper
  telling: Telling
  age?: number
  /** What the character says about itself when asked. */
  life?: Record<'does' | 'likes' | 'fears' | 'home' | 'leaves', string> & { bound?: boolean }
  /** What has been said so far, oldest first, without the text to answer. */
  before: { role: 'user' | 'assistant'; content: string }[]
  /** Kept from an earlier conversation. */
  remembered?: string[]
  /** Empty when the character shall simply go on. */
  text: string
  /** Changes with each new try at the same reply. */
  attempt: number
}

type Named = Pick<Point, 'x' | 'said'>
const ownLife = { askDoing: 'does', askLikes: 'likes', askFears: 'fears', askHome: 'home' } as const
/** After these the character goes on by itself. */
const light: readonly Kind[] = ['greeting', 'gesture', 'laugh', 'yes', 'no', 'hush', 'nod', 'plain', 'thanks', 'sorry', 'decline']
const heavy: readonly Kind[] = ['grief', 'vigil', 'ill', 'angry', 'sad']
/** One of these at a time is enough. */
const explained: readonly Kind[] = [...cares, 'advice', 'glad']
/** These have a reason, which may stand in another sentence. */
const reasoned: readonly Kind[] = ['angry', 'sad', 'afraid', 'advice', 'glad']
const causes: readonly Kind[] = ['plan', 'person', 'pet', 'work', 'said']
/** These want the story to go on, and these are complete with their answer. */
const carried: readonly Kind[] = ['hush', 'nod', 'decline']
const closing: readonly Kind[] = ['farewell', 'complain', 'confide', 'story', 'askSecret']
const asks = /[?？][)）”」]?\s*$/
const capital = (text: string) => text.replace(/^([“"]?)(\p{L})/u, (_, mark, letter) => mark + letter.toUpperCase())

/** An answer in character: first to what weighs most, then where the character would go. */
export function reply(talk: Talk): string {
  const { before } = talk
  const spoken = new Set(before.filter(({ role }) => role === 'assistant').map(({ content }) => content))
  let given = ''
  for (let round = 0; round < 24; round++) {
    given = answerOnce(talk, spoken.size + talk.attempt + round, round > 5)
    if (!spoken.has(given)) break
  }
  return given
}

/** With more to it, in long conversations where the short answers have all been given. */
function answerOnce(talk: Talk, turn: number, ample: boolean): string {
  const { language, temper, telling, life, before, text, attempt } = talk
  const speech = languages[language]
  const replies = before.flatMap(({ role, content }) => (role === 'assistant' ? content : []))
  const heard = replies.join('\n')
  const lastReply = replies.at(-1) ?? ''
  const seed = turn + hash(telling.name + text)
  const told = [
    ...(talk.remembered ?? []).map((text) => ({ text })),
    ...before.flatMap(({ role, content }, index) => (role === 'user' ? { text: content, after: before[index - 1]?.content } : [])),
  ].slice(-200)
  const known = factsIn(speech, told)
  const place = life?.bound ? undefined : whereabouts()
  const formal = speech.you && telling.tells.join('').includes(speech.you[1])
  const polite = speech.polite && isPolite(telling)

  const linesFor = (kind: keyof Manner): string[] => {
    if (polite) return speech.polite?.[kind] ?? []
    if (temper === 'cool') return speech.cool[kind] ?? speech.lines[kind]
    return [...(speech.tempers[temper][kind] ?? []), ...speech.lines[kind]]
  }
  const filled = (line: string, { x = '', said = '' }: Named) => {
    const full = capital(line.replaceAll('{x}', x).replaceAll('{said}', said))
    return formal && speech.you ? full.replaceAll(...speech.you) : full
  }
  /** Something to say to this that names what it answers, as long as there are new ways to. */
  function say(kind: keyof Manner, point: Named = {}, closed = false): string {
    const able = linesFor(kind).filter((line) => (point.x || !line.includes('{x}')) && (point.said || !line.includes('{said}')))
    const fitting = [able.filter((line) => line.includes('{')), able].map((lines) => lines.filter((line) => !heard.includes(core(line))))
    const lines = fitting.find(({ length }) => length) ?? able
    const calm = closed ? lines.filter((line) => !asks.test(line)) : []
    if (!lines.length) return kind === 'plain' ? '' : say('plain')
    return filled(fresh(calm.length ? calm : lines, heard, seed), point)
  }
  const wonder = (thing: string) => capital(thing) + (language === 'ENGLISH' ? '?' : '？')
  const lately = replies.slice(-6).join('\n')
  /** Chooses a gesture that was not used recently. */
  const act = () => {
    const acts = place?.around ?? telling.acts
    const own = acts.filter((line) => !lately.includes(line))
    return `*${fresh(own.length ? own : speech.gestures, heard, turn)}*`
  }
  const untold = telling.tells.filter((line) => !heard.includes(line))
  const tell = () => topic ?? untold[attempt % untold.length] ?? say('quiet')
  const questions = (polite && speech.politeAsks) || speech.asks
  const more = () => fresh([...questions, ...linesFor('quiet')], heard, turn)
  const ask = () => {
    const asks = [telling.asks, questions].flatMap((lines) => {
      const unasked = lines.filter((line) => !heard.includes(line))
      return unasked[turn % unasked.length] ?? []
    })
    return (turn % 2 ? later() : undefined) ?? asks[0] ?? later() ?? more()
  }

  /** The user has just said something sad or serious. */
  const burdened = told.slice(-1).some(({ text }) => heavy.includes(listen(speech, text)[0]?.kind ?? 'plain'))
  const points = attend()
  const [first, second] = points as [Point, Point?]
  const topic = cares.includes(first.kind) ? undefined : onTopic(speech, untold, text)
  const said = compose()
  const long = said.length > 2 && said.join('').length > (language === 'ENGLISH' ? 150 : 60)
  return long ? `${join(...said.slice(0, -1))}\n\n${said.at(-1)}` : join(...said)

  function join(...parts: string[]): string {
    return parts.reduce((all, part) => {
      const gap = all.endsWith('*') ? ' ' : speech.gaps[/[？！]$/.test(all) ? 1 : 0]
      return all + gap + part
    })
  }

  function compose(): string[] {
    const { kind } = first
    if (!text && ample) return [act(), more()]
    if (!text) return turn % 2 ? [act(), tell()] : [tell(), ask()]
    const attentive = () => `*${fresh(speech.attends, heard, turn)}*`
    if (kind === 'crisis' || kind === 'staying') return [...(ample ? [attentive()] : []), say(kind, first)]
    const answers = [answerTo(first, Boolean(second)), ...(second ? [answerTo(second, true)] : [])]
    const answer = answers.join()
    if (ample) return [act(), ...answers, more()]
    if (cares.includes(kind) || kind === 'insult') return [attentive(), ...answers]
    if (answer.includes('*')) return answers
    if (second || closing.includes(kind) || burdened) return turn % 2 ? [act(), ...answers] : answers
    if (light.includes(kind)) return [...answers, ...(turn % 3 || carried.includes(kind) ? [tell()] : [act(), ask()])]
    if (asks.test(answer)) return turn % 2 ? [act(), ...answers] : answers
    if (topic && !answer.includes(topic)) return [...answers, topic]
    const full = answer.length > (language === 'ENGLISH' ? 130 : 50)
    return [...(turn % 2 ? [act()] : []), ...answers, ...(full && turn % 2 ? [] : [ask()])]
  }

  /** The one or two things to take up. */
  function attend(): Point[] {
    const all = listen(speech, text)
    const [first = { kind: 'plain', clause: text } as Point, ...others] = all
    const recent = told.slice(-2).some(({ text }) => listen(speech, text)[0]?.kind === 'crisis')
    if (recent && weightOf(first.kind) > weightOf('staying')) return [{ ...first, kind: 'staying' }]
    if (first.kind === 'ill' && listen(speech, told.at(-1)?.text ?? '')[0]?.kind === 'vigil') return [{ ...first, kind: 'plain' }]
    if (all.length === 1 && speech.wantsName.test(lastReply) && nameIn(speech, text))
      return [{ kind: 'name', clause: text, x: nameIn(speech, text) }]
    if ((first.kind === 'yes' || first.kind === 'no') && !asks.test(lastReply)) return [{ ...first, kind: 'nod' }]

    // "I have an exam. I'm scared." It is the exam that wants to be named.
    const earlier = ({ clause }: Point) => text.indexOf(clause) < text.indexOf(first.clause)
    const reasons = others.filter((point) => causes.includes(point.kind) && (first.kind !== 'glad' || earlier(point)))
    const cause = reasoned.includes(first.kind) ? longest(reasons) : undefined
    const length = first.said?.length ?? 0
    const brief = length < (language === 'ENGLISH' ? 18 : 8) && length < (cause?.said?.length ?? 0)
    const weighty = cause && brief ? { ...first, said: cause.said } : first
    if (first.kind === 'said') return [longest(all.filter(({ kind }) => kind === 'said')) ?? first]
    const cared = cares.includes(first.kind)
    const next = others.find(
      (point) =>
        point !== cause &&
        point.kind !== first.kind &&
        (weightOf(point.kind) < weightOf(cared ? 'glad' : 'story') || point.kind === 'name') &&
        !explained.includes(point.kind) &&
        point.kind !== 'confide',
    )
    return next && first.kind !== 'crisis' ? [weighty, next] : [weighty]
  }

  function answerTo(point: Point, closed: boolean): string {
    const { kind, clause, x } = point
    switch (kind) {
      case 'askDoing':
      case 'askLikes':
      case 'askFears':
      case 'askHome': {
        const own = life?.[ownLife[kind]]
        if (!own) return say(kind)
        if (heard.includes(own)) return join(say('again'), tell())
        if (attempt % 2) return join(say(kind), tell())
        // "What are you knitting?"
        return x && !own.toLowerCase().includes(x.slice(0, language === 'ENGLISH' ? 4 : 1)) ? join(wonder(x), own) : own
      }
      case 'askWho':
        return life && !heard.includes(life.does)
          ? join(`${telling.name}${speech.stop}`.trim(), life.does)
          : say(kind, { x: telling.name }, closed)
      case 'askAge':
        return say(kind, { x: talk.age ? String(talk.age) : undefined })
      case 'askName':
      case 'askTold':
        return recall(point)
      case 'askSecret':
      case 'story':
        return untold.length ? join(say(kind), tell()) : say('quiet')
      case 'askHere':
        return join(say(kind), act())
      case 'askHave':
        if (x && speech.food.test(x)) return say('food', point, closed)
        return topic ?? say(kind, point, closed)
      case 'askLike':
      case 'askCan':
        return topic ?? say(kind, point, closed)
      case 'askWhy':
      case 'question': {
        const topics = speech.topics(clause)
        const theirs = [...speech.topics(telling.story + telling.opening)].some((word) => topics.has(word))
        return topic ?? say(theirs ? 'mystery' : kind, point, closed)
      }
      case 'invite':
        return goTo(x ?? clause)
      case 'love':
        return say(talk.age && talk.age < 18 ? 'fond' : kind)
      case 'yes':
      case 'no':
      case 'hush':
      case 'nod':
        return say(burdened ? 'tender' : kind)
      case 'greeting': {
        const name = known.findLast(({ kind }) => kind === 'name')?.x
        return name && !before.slice(-6).some(({ content }) => content.includes(name)) ? `${name}${speech.stop}${say(kind)}` : say(kind)
      }
      case 'said':
      case 'plain': {
        if (burdened) return say('tender', point)
        const answered = asks.test(lastReply) && (language === 'ENGLISH' ? !point.said && clause.length < 30 : clause.length < 5)
        return answered ? say('answer', { x: clause.replace(/[\p{P}\s]+$/u, '').replaceAll("'", '’') }) : say(kind, point)
      }
      default:
        return say(kind, point, closed)
    }
  }

  function recall({ kind, clause }: Point): string {
    if (kind === 'askName') {
      const name = known.findLast(({ kind }) => kind === 'name')?.x
      return name ? say('askName', { x: name }) : say('untoldName')
    }
    const found = recalled(speech, known, clause).map(capital)
    return found.length ? say('askTold', { said: found.join(linesFor('and')[0]) }) : say('untold')
  }

  function goTo(name: string): string {
    const words = life && !heard.includes(life.leaves) && attempt % 3 === 0 ? life.leaves : say(life?.bound ? 'stay' : 'go')
    const answer = join(wonder(name), words)
    return life?.bound ? answer : `${answer}\n\n*${fresh(placeCalled(language, name).arrive, heard, seed)}*`
  }
  /** Where the two went last, until they went back. */
  function whereabouts() {
    for (const { text } of told.slice(-40).reverse())
      for (const { kind, x, clause } of listen(speech, text)) {
        if (kind === 'back') return
        if (kind === 'invite') return placeCalled(language, x ?? clause)
      }
  }

  /** Comes back once to something that the user said a while ago. */
  function later(): string | undefined {
    const lines = polite ? speech.politeLater : speech.later
    const untaken = (fact: Fact) => {
      if (fact.kind === 'said') return
      const able = lines?.[fact.kind]?.filter((line) => fact.x || !line.includes('{x}')).map((line) => filled(line, fact)) ?? []
      return able.some((line) => heard.includes(line)) ? undefined : able[seed % able.length]
    }
    for (const fact of known.reverse()) {
      const line = fact.ago > 2 ? untaken(fact) : undefined
      if (line) return line
    }
  }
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
    .split(/\{\w+\}/)
    .reduce((longest, part) => (part.length > longest.length ? part : longest), '')
    .trim()

const longest = (points: Point[]) =>
  points.reduce<Point | undefined>((best, point) => ((point.said?.length ?? 0) > (best?.said?.length ?? 0) ? point : best), undefined)

/** What the character has to say on this, if anything. */
function onTopic(speech: Speech, tells: string[], text: string): string | undefined {
  const topics = speech.topics(text)
  let best: { tell: string; hits: number } | undefined
  for (const tell of tells) {
    const hits = [...speech.topics(tell)].filter((topic) => topics.has(topic)).length
    if (hits > (best?.hits ?? 0)) best = { tell, hits }
  }
  return best?.tell
}
/** Whether most of what somebody tells ends politely. */
const isPolite = ({ tells }: Telling) =>
  tells.filter((line) => /(です|ます|ません|でした|ました|ください|でしょう)(よ|ね|か|から|が|の)*[。」]/.test(line)).length * 2 >
  tells.length
