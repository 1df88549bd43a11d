import { cares, type FactKind, facts, type Kind, kinds, type Speech } from './speech.ts'

/** One thing that somebody did with their words. */
export interface Point {
  kind: Kind
  clause: string
  /** The thing that was named, and the statement, both as the other person would say them. */
  x?: string
  said?: string
  /** The facts that it contains about the user. */
  kept?: Fact[]
}
export interface Fact {
  kind: FactKind | 'feeling' | 'said'
  x?: string
  said?: string
}

const weight = new Map(kinds.map((kind, index) => [kind, index]))
export const weightOf = (kind: Kind) => weight.get(kind) ?? kinds.length
/** Only the beginning of a long text is analysed. */
const straight = (text: string) => text.slice(0, 1200).replace(/[‘’]/g, "'").trim()

/** Actions are written between asterisks or in brackets. */
const done = /(\*[^*]+\*|\([^)]+\)|（[^）]+）)/
function clausesOf(speech: Speech, text: string): string[] {
  const parts = text.split(done).flatMap((part) => (done.test(part) ? part : (part.match(speech.clauses) ?? [])))
  const clauses = parts.map((part) => part.trim()).filter(Boolean)
  return clauses.length ? clauses : [text]
}

function understand(speech: Speech, clause: string): Point {
  const said = speech.turnRound(clause)
  const point = (kind: Kind, x?: string): Point => ({ kind, clause, x, said, kept: keep(speech, clause, kind, x, said) })
  for (const kind of kinds)
    for (const pattern of speech.heard[kind] ?? []) {
      const found = pattern.exec(clause)
      // "Are you married?" says nothing about the user.
      if (!found || (kind === 'glad' && speech.toYou.test(clause))) continue
      if (kind !== 'crisis' && cares.includes(kind) && speech.toYou.test(clause)) {
        const asked = speech.heard.askDo?.map((ask) => ask.exec(clause)?.[1]).find(Boolean)
        return asked ? point('askDo', asked) : point(kind === 'afraid' ? 'askFears' : 'askWell')
      }
      const named = found[1]?.trim()
      return point(kind, kind === 'question' ? speech.subject(clause) : named && speech.thing(kind, named))
    }
  if (done.test(clause)) return point('gesture')
  return point(said ? 'said' : 'plain')
}

/** The facts about the user in a clause. */
function keep(speech: Speech, clause: string, main: Kind, x?: string, said?: string): Fact[] {
  if (/[?？]/.test(clause) || main.startsWith('ask') || main === 'grief') return []
  if (main === 'vigil') return [{ kind: 'person', x, said }]
  if (cares.includes(main)) return [{ kind: 'feeling', said }]
  const told = facts.flatMap((kind): Fact[] => {
    const named = speech.heard[kind]?.map((pattern) => pattern.exec(clause)).find(Boolean)
    return named ? [{ kind, x: named[1] && speech.thing(kind, named[1].trim()), said }] : []
  })
  return told.length ? told : [{ kind: 'said', said }]
}

// A cache, because the same messages are analysed again for every reply.
const understood = new Map<Speech, Map<string, Point[]>>()

/** What a message does, the weightiest first. */
export function listen(speech: Speech, text: string): Point[] {
  const known = understood.get(speech) ?? new Map<string, Point[]>()
  understood.set(speech, known)
  let points = known.get(text)
  if (!points) {
    const whole = understand(speech, straight(text))
    const short = whole.kind === 'hush' || whole.kind === 'nod'
    points = short ? [whole] : clausesOf(speech, straight(text)).map((clause) => understand(speech, clause))
    if (points.some(({ kind }) => kind === 'pet' || kind === 'person'))
      points = points.map((point) =>
        speech.itsName.test(point.clause) ? { ...point, kind: 'said', x: undefined, kept: [{ kind: 'pet', said: point.said }] } : point,
      )
    points.sort((a, b) => weightOf(a.kind) - weightOf(b.kind))
    if (known.size > 2000) known.clear()
    known.set(text, points)
  }
  return points
}
