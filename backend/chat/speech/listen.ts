import { cares, type FactKind, facts, type Kind, kinds, type Speech } from './speech.ts'

/** One thing that somebody did with their words. */
export interface Point {
  kind: Kind
  clause: string
  /** What was named, and what was said, as the other would say it. */
  x?: string
  said?: string
}
export interface Fact {
  kind: FactKind | 'feeling'
  x?: string
  said?: string
  /** How many messages ago. */
  ago: number
}

const weight = new Map(kinds.map((kind, index) => [kind, index]))
export const weightOf = (kind: Kind) => weight.get(kind) ?? kinds.length
const straight = (text: string) => text.replace(/[‘’]/g, "'").trim()
const clausesOf = (speech: Speech, text: string) => straight(text).match(speech.clauses) ?? [straight(text)]

function understand(speech: Speech, clause: string): Point {
  const said = speech.turnRound(clause)
  for (const kind of kinds)
    for (const pattern of speech.heard[kind] ?? []) {
      const found = pattern.exec(clause)
      if (!found) continue
      const asksBack = kind !== 'crisis' && cares.includes(kind) && speech.toYou.test(clause)
      if (asksBack) return { kind: kind === 'afraid' ? 'askFears' : 'askWell', clause }
      const named = found[1]?.trim()
      const x = kind === 'question' ? speech.subject(clause) : named && speech.thing(kind, named)
      return { kind, clause, x, said }
    }
  return { kind: said ? 'said' : 'plain', clause, said }
}

// The same lines are gone through again with every reply.
const understood = new Map<Speech, Map<string, Point[]>>()

/** What a message does, the weightiest first. */
export function listen(speech: Speech, text: string): Point[] {
  const known = understood.get(speech) ?? new Map<string, Point[]>()
  understood.set(speech, known)
  let points = known.get(text)
  if (!points) {
    const whole = understand(speech, straight(text))
    const short = whole.kind === 'hush' || whole.kind === 'nod'
    points = short ? [whole] : clausesOf(speech, text).map((clause) => understand(speech, clause.trim()))
    points.sort((a, b) => weightOf(a.kind) - weightOf(b.kind))
    if (known.size > 2000) known.clear()
    known.set(text, points)
  }
  return points
}

/** A word or two that may be a name. */
export const nameIn = (speech: Speech, text: string) =>
  /^\p{L}[\p{L}'’-]{0,15}(?: \p{L}+)?[.!。！]?$/u.test(text.trim()) ? speech.thing('name', text.trim().replace(/[.!。！]$/, '')) : undefined

/** What the user told about themselves, oldest first. */
export function factsIn(speech: Speech, told: { text: string; after?: string }[]): Fact[] {
  const lost = new Set<string | undefined>()
  const found = told.flatMap(({ text, after }, index): Fact[] => {
    const ago = told.length - index
    const name = after && speech.wantsName.test(after) ? nameIn(speech, text) : undefined
    if (name) return [{ kind: 'name', x: name, ago }]
    return clausesOf(speech, text).flatMap((clause): Fact[] => {
      const { kind: main, x, said } = understand(speech, clause.trim())
      if (main === 'grief') lost.add(x)
      if (/[?？]/.test(clause) || main.startsWith('ask')) return []
      if (main === 'vigil') return [{ kind: 'person', x, said, ago }]
      if (cares.includes(main)) return [{ kind: 'feeling', said, ago }]
      return facts.flatMap((kind) => {
        const named = speech.heard[kind]?.map((pattern) => pattern.exec(clause)).find(Boolean)
        return named ? [{ kind, x: named[1] && speech.thing(kind, named[1].trim()), said, ago }] : []
      })
    })
  })
  return found.filter(({ x }) => !x || !lost.has(x))
}
