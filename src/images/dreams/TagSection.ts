import { observableRef } from 'mobx'
import { translate } from '../../i18n/translate'
import type { ClassifierKind } from '../../records/enums'
import { ClassifierOption } from '../../records/imageJobs'
import { listOf } from '../../records/record'
import { type DataKind, entered, enteredAs, partOf } from '../../session/formFields'
import { showToast } from '../../ui/feedback/toast'
import { fetchClassifierOptions } from './api'

export const mostTags = 10
const tries = 3

/** Typed by the user, or one of those that the back end offers. */
export type DreamTag = string | ClassifierOption
export const tagName = (tag: DreamTag) => (typeof tag === 'string' ? tag : (tag.name ?? ''))

const option = partOf(ClassifierOption, 'id', 'name', 'sdValue')
const tagData: DataKind<DreamTag> = {
  read: (data, key) => (typeof data === 'string' ? data : option.read(data, key)),
  write: (tag) => (typeof tag === 'string' ? tag : option.write(tag)),
}

/** One aspect of the scene, such as the clothes, described by tags. */
export class TagSection {
  @entered accessor text = ''
  @enteredAs(listOf(tagData)) accessor tags: readonly DreamTag[] = []
  @observableRef accessor offered: readonly ClassifierOption[] = []
  private isLoading = false

  constructor(readonly kind: ClassifierKind) {}

  /** The offered tags that are not chosen yet. */
  get suggestions() {
    const chosen = new Set(this.tags.map(tagName))
    return this.offered.filter((option) => !chosen.has(tagName(option)))
  }
  /** False when there is no room for another one, which the user is told. */
  add(tag: DreamTag): boolean {
    const name = tagName(tag).trim()
    if (!name || this.tags.some((other) => tagName(other) === name)) return true
    if (this.tags.length >= mostTags) {
      showToast(`${translate('tag_limit_notice_prefix')}${mostTags}${translate('tag_limit_notice_suffix')}`)
      return false
    }
    this.tags = [...this.tags, typeof tag === 'string' ? name : tag]
    return true
  }
  /** Words that were typed without the Enter key count too. False when there is no room for them. */
  addTyped(): boolean {
    const isAdded = this.add(this.text)
    if (isAdded) this.text = ''
    return isAdded
  }
  remove(tag: DreamTag) {
    this.tags = this.tags.filter((other) => other !== tag)
  }

  /** Failures are not shown: without suggestions, the user can still type tags. */
  async loadOffered() {
    if (this.isLoading || this.offered.length) return
    this.isLoading = true
    for (let attempt = 0; attempt < tries; attempt++) {
      const { data } = await fetchClassifierOptions(this.kind)
      if (data) this.offered = data
      if (data) break
    }
    this.isLoading = false
  }
}
