import type { JsonMap } from '../../kit/json'
import type { RulesetMode } from '../../records/enums'
import { worldBookDraftKey } from '../../service/storedValues'
import { begunWorks, takeFormerDraft } from '../../session/FormChanges'

/** A new world in its first steps. Its form stores it on this phone until the back end has it as a draft. */
export interface WrittenWorldBook {
  /** The name under which the form stores it: see `Work`. */
  readonly work: { readonly new: string }
  readonly mode: RulesetMode
  /** In milliseconds. */
  readonly begunAt: number
}
const written = (mode: RulesetMode, begunAt: number): WrittenWorldBook => ({ work: { new: `world ${mode} ${begunAt}` }, mode, begunAt })
const readMode = (mode: unknown): RulesetMode => (mode === 'COC' ? 'COC' : 'DND')
export const newWorldBook = (mode: RulesetMode) => written(mode, Date.now())

/** The one that was begun last, of all or of one rule set. */
export function latestWrittenWorldBook(wanted?: RulesetMode): WrittenWorldBook | undefined {
  takeFormerDraft(worldBookDraftKey, readFormerDraft)
  return begunWorks('world ')
    .map((work) => work.split(' '))
    .map(([, mode, begunAt]) => written(readMode(mode), Number(begunAt)))
    .filter(({ mode }) => !wanted || mode === wanted)
    .sort((a, b) => b.begunAt - a.begunAt)[0]
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : '')
function readFormerDraft(draft: JsonMap): [WrittenWorldBook['work'], JsonMap] {
  const { chooseTags = [], content, name, abstract, pageIndex = 0, world_book_mode: mode } = draft
  const texts = { content: textOf(content), name: textOf(name), introduction: textOf(abstract) }
  return [written(readMode(mode), 0).work, { ...texts, 'tags.chosen': chooseTags, 'form.place': pageIndex }]
}
