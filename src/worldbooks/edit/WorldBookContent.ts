import { tagsToSend } from '../../creations/tags/WorldBookTags'
import type { JsonMap } from '../../kit/json'
import { isNotBlank } from '../../kit/text'
import { CategoryLabel, CharacterRecord } from '../../records/character'
import { enumByValue, StoryCopyright } from '../../records/enums'
import { listOf } from '../../records/record'
import { WorldBookDm, type WorldBookRecord } from '../../records/worldBook'
import { entered, enteredAs, partOf } from '../../session/formFields'
import type { ExploreState } from '../openers'
import { encodeExploreStates, parseExploreStates } from './exploreStates'

const label = partOf(CategoryLabel, 'categoryId', 'name', 'type')
export const participant = partOf(CharacterRecord, 'id', 'avatar', 'aiName', 'visible', 'verifyState')

/** What an author has written and chosen for a world. */
export class WorldBookContent {
  @entered accessor name = ''
  @entered accessor introduction = ''
  @enteredAs(listOf(label)) accessor tags: readonly CategoryLabel[] = []
  @entered accessor copyright: StoryCopyright | undefined
  @enteredAs(partOf(WorldBookDm, 'id', 'name', 'avatar', 'dmDefault')) accessor dm: WorldBookDm | undefined
  @enteredAs(listOf(participant)) accessor characters: readonly CharacterRecord[] = []
  @entered accessor states: readonly ExploreState[] = []
  @entered accessor openingSetting: string | undefined

  read(worldBook: WorldBookRecord) {
    this.name = (worldBook.name ?? '').replace(/\r\n|\r|\n/g, ' ')
    this.introduction = worldBook.introduction ?? ''
    this.tags = worldBook.labels ?? []
    this.copyright = enumByValue(StoryCopyright, worldBook.copyright)
    this.dm = worldBook.dm
    this.characters = worldBook.aiRole ?? []
    this.states = parseExploreStates(worldBook.exploreState)
    this.openingSetting = worldBook.openingSetting
  }

  /** What is sent for each part. */
  readonly requests: { readonly [Part in Exclude<keyof WorldBookContent, 'read' | 'requests'>]: () => JsonMap } = {
    name: () => ({ name: this.name.trim() }),
    introduction: () => ({ introduction: this.introduction.trim() }),
    tags: () => {
      const { labels, labelNames } = tagsToSend(this.tags)
      return {
        labelNames: labelNames.length ? labelNames : undefined,
        labels: labels.map(({ categoryId, name, type }) => ({ categoryId, name, type })),
      }
    },
    copyright: () => ({ copyright: this.copyright }),
    dm: () => ({ dmId: this.dm?.id }),
    characters: () => ({ aiRoleIds: this.characters.flatMap(({ id }) => (isNotBlank(id) ? id : [])) }),
    states: () => ({ exploreState: encodeExploreStates(this.states) }),
    openingSetting: () => ({ openingSetting: this.openingSetting }),
  }
}
