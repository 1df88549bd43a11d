import { type Fact, listen } from './listen.ts'
import type { FactKind, Speech } from './speech.ts'

/** A word or two that may be a name. */
export const nameIn = (speech: Speech, text: string) =>
  /^\p{L}[\p{L}'’-]{0,15}(?: \p{L}+)?[.!。！]?$/u.test(text.trim()) ? speech.thing('name', text.trim().replace(/[.!。！]$/, '')) : undefined

/** What the user told about themselves, oldest first, and how many messages ago. */
export function factsIn(speech: Speech, told: { text: string; after?: string }[]): (Fact & { ago: number })[] {
  const lost = new Set<string | undefined>()
  const found = told.flatMap(({ text, after }, index) => {
    const ago = told.length - index
    const name = after && speech.wantsName.test(after) ? nameIn(speech, text) : undefined
    if (name) return [{ kind: 'name' as const, x: name, ago }]
    const points = listen(speech, text)
    for (const { kind, x } of points) if (kind === 'grief') lost.add(x)
    return points.flatMap(({ kept }) => (kept ?? []).map((fact) => ({ ...fact, ago })))
  })
  return found.filter(({ x }) => !x || !lost.has(x))
}

/** What somebody asks to be reminded of, as the character would say it; several things where they ask for all. */
export function recalled(speech: Speech, known: readonly Fact[], question: string): string[] {
  const sayable = known.flatMap(({ kind, said }) => (said && kind !== 'feeling' ? { kind, said } : [])).reverse()
  const topics = speech.topics(question)
  const about = (Object.keys(speech.about) as FactKind[]).filter((kind) => speech.about[kind]?.test(question))
  const found =
    sayable.find(({ said }) => [...speech.topics(said)].some((topic) => topics.has(topic))) ??
    sayable.find(({ kind }) => about.includes(kind as FactKind)) ??
    sayable.find(({ said }) => [...new Set(said.match(/[\u3400-\u9fff]/g))].filter((letter) => question.includes(letter)).length > 1)
  if (found) {
    // "What is my dog's name?" wants the name rather than the dog.
    const named = about.includes('name') && sayable.find(({ kind, said }) => kind === found.kind && speech.about.name?.test(said))
    return [(named || found).said]
  }
  if (!speech.anything.test(question)) return []
  const important = sayable.filter(({ kind }) => kind !== 'said')
  return [...new Set((important.length ? important : sayable).map(({ said }) => said))].slice(0, 3)
}
