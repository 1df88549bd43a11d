import { computed, observable, observableRef } from 'mobx'
import type { Turn } from '../../kit/controller'
import { CategoryLabel } from '../../records/character'
import { enumByValue, WorldBookTagKind } from '../../records/enums'
import { listOf, nested } from '../../records/record'
import { apiGet } from '../../service/api/ApiService'
import { listOfRecords } from '../../service/api/envelope'
import { storedLabels } from '../../service/storedLabels'
import { enteredAs } from '../../session/formFields'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'

export const mostTags = 12
const stored = storedLabels('world_book_tags_key')
const fetchWorldBookLabels = () => apiGet('/v1/world/label/list', listOfRecords(CategoryLabel))

const kindOf = ({ type }: CategoryLabel) => enumByValue(WorldBookTagKind, type)
/** A world has one era and one main category. */
const isRequired = (tag: CategoryLabel) => kindOf(tag) === 'EPOCH' || kindOf(tag) === 'CATEGORY'

/** Requests contain the back end's own labels in full, and the author's tags by name. */
export const tagsToSend = (tags: readonly CategoryLabel[]) => ({
  labels: tags.filter(kindOf),
  labelNames: tags.filter((tag) => !kindOf(tag)).map(({ name = '' }) => name),
})

/** The tags of a world that is being written. */
export class WorldBookTags {
  @observableRef accessor labels: readonly CategoryLabel[] = []
  @enteredAs(listOf(nested(() => CategoryLabel))) accessor chosen: readonly CategoryLabel[]
  /** There is nothing to choose from, because the labels could not be loaded. */
  @observable accessor isStranded = false

  constructor(chosen: readonly CategoryLabel[] = []) {
    this.chosen = chosen
  }

  @computed get isValid() {
    return this.chosen.filter(isRequired).length === 2
  }
  get isFull() {
    return this.chosen.length >= mostTags
  }
  labelsOf(kind: WorldBookTagKind) {
    return this.labels.filter((label) => kindOf(label) === kind)
  }
  has(label: CategoryLabel) {
    return this.chosen.some((tag) => tag.isSameLabel(label))
  }
  /** It may have been chosen in another language. */
  nameOf(tag: CategoryLabel) {
    return (this.labels.find((label) => label.isSameLabel(tag)) ?? tag).name
  }
  hasKind(kind: WorldBookTagKind) {
    return this.chosen.some((tag) => kindOf(tag) === kind)
  }

  toggle(label: CategoryLabel) {
    if (this.has(label)) return this.remove(label)
    const others = isRequired(label) ? this.chosen.filter(({ type }) => type !== label.type) : this.chosen
    if (others.length < mostTags) this.chosen = [...others, label]
  }
  remove(tag: CategoryLabel) {
    const index = this.chosen.findIndex((other) => other.isSameLabel(tag))
    this.chosen = this.chosen.filter((_, place) => place !== index)
  }
  addOwn(name: string) {
    const tag = CategoryLabel.of({ name })
    if (!this.isFull && !this.has(tag)) this.chosen = [...this.chosen, tag]
  }

  /** Only shows that it is loading if there are no stored labels. */
  async load(turn: Turn) {
    this.labels = stored.readFitting()
    const reply = fetchWorldBookLabels()
    const { error, data } = await (this.labels.length ? reply : whileLoading(reply))
    if (!turn.current) return
    if (error) showToast(error.message)
    this.labels = data ?? stored.read()
    this.isStranded = !!error && !this.labels.length
    stored.write(data ?? [])
  }
}
