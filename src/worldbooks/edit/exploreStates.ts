import { isMap, parseJson, writeJson } from '../../kit/json'
import type { ExploreState } from '../openers'

const textOf = (value: unknown) => (value == null ? '' : String(value))

/** A world stores its states as JSON text. A text that cannot be read counts as none. */
export function parseExploreStates(text: string | undefined): ExploreState[] {
  try {
    const json = text && parseJson(text)
    const entries = isMap(json) ? json.exploreState : undefined
    if (!Array.isArray(entries) || !entries.every(isMap)) return []
    return entries.map(({ name, description }) => ({ name: textOf(name), description: textOf(description) }))
  } catch {
    return []
  }
}
export const encodeExploreStates = (states: readonly ExploreState[]) =>
  writeJson({ exploreState: states.map(({ name, description }) => ({ name: name.trim(), description: description.trim() })) })
