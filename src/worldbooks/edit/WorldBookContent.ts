import { action, observable, observableRef } from 'mobx'
import { tagsToSend } from '../../creations/tags/WorldBookTags'
import type { JsonMap } from '../../kit/json'
import type { CategoryLabel, CharacterRecord } from '../../records/character'
import { enumByValue, StoryCopyright } from '../../records/enums'
import { type WorldBookDm, WorldBookRecord } from '../../records/worldBook'
import type { ExploreState } from '../openers'
import { encodeExploreStates, parseExploreStates } from './exploreStates'

interface Content {
  name: string
  introduction: string
  tags: readonly CategoryLabel[]
  copyright: StoryCopyright | undefined
  dm: WorldBookDm | undefined
  characters: readonly CharacterRecord[]
  states: readonly ExploreState[]
  openingSetting: string | undefined
}
const contentOf = (worldBook: WorldBookRecord): Content => ({
  name: (worldBook.name ?? '').replace(/\r\n|\r|\n/g, ' '),
  introduction: worldBook.introduction ?? '',
  tags: worldBook.labels ?? [],
  copyright: enumByValue(StoryCopyright, worldBook.copyright),
  dm: worldBook.dm,
  characters: worldBook.aiRole ?? [],
  states: parseExploreStates(worldBook.exploreState),
  openingSetting: worldBook.openingSetting,
})
const ids = (records: readonly { id?: string }[]) => JSON.stringify(records.map(({ id }) => id))
/** What makes two values of a part differ. */
const essences: { [Part in keyof Content]: (value: Content[Part]) => string | undefined } = {
  name: (name) => name.trim(),
  introduction: (text) => text.trim(),
  tags: (tags) => JSON.stringify(tags.map(({ categoryId, name }) => [categoryId, name])),
  copyright: (copyright) => copyright,
  dm: (dm) => dm?.id,
  characters: ids,
  states: encodeExploreStates,
  openingSetting: (text) => text?.trim(),
}
const parts = Object.keys(essences) as (keyof Content)[]

/** What an author has written and chosen for a world. */
export class WorldBookContent implements Content {
  @observable accessor name = ''
  @observable accessor introduction = ''
  @observableRef accessor tags: readonly CategoryLabel[] = []
  @observable accessor copyright: StoryCopyright | undefined
  @observableRef accessor dm: WorldBookDm | undefined
  @observableRef accessor characters: readonly CharacterRecord[] = []
  @observableRef accessor states: readonly ExploreState[] = []
  @observable accessor openingSetting: string | undefined
  /** As the back end has it. */
  private saved = contentOf(new WorldBookRecord())

  /** What the author has changed stays. */
  @action take(worldBook: WorldBookRecord) {
    const saved = contentOf(worldBook)
    const untouched = parts.filter((part) => !this.isChanged(part))
    Object.assign(this, Object.fromEntries(untouched.map((part) => [part, saved[part]])))
    this.saved = saved
  }
  private isChanged<Part extends keyof Content>(part: Part) {
    const essence: (value: Content[Part]) => string | undefined = essences[part]
    return essence(this[part]) !== essence(this.saved[part])
  }
  get hasChanges() {
    return parts.some((part) => this.isChanged(part))
  }

  /** Tags are sent only when they have changed, and then all of them. */
  get tagRequest(): JsonMap {
    if (!this.isChanged('tags')) return {}
    const { labels, labelNames } = tagsToSend(this.tags)
    return {
      labelNames: labelNames.length ? labelNames : undefined,
      labels: labels.map(({ categoryId, name, type }) => ({ categoryId, name, type })),
    }
  }
  /** An empty list is sent only where it takes states away. */
  get stateRequest() {
    return this.states.length || this.saved.states.length ? encodeExploreStates(this.states) : undefined
  }
}
