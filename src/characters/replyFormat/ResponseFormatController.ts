import { computed } from 'mobx'
import { translate } from '../../i18n/translate'
import { runAfterNextFrame } from '../../kit/frame'
import { nav } from '../../kit/navigator'
import {
  copyResponseFormatField,
  defaultResponseFormat,
  enteredFormat,
  ResponseFormatField,
  responseFormatFieldCount,
} from '../../records/responseFormat'
import { partOfWorkBelow } from '../../session/FormChanges'
import { FormController } from '../../session/FormController'
import { enteredAs } from '../../session/formFields'
import { showToast } from '../../ui/feedback/toast'
import { KeyedListController } from '../../ui/lists/KeyedListController'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import type { ResponseFormatArgs } from '../openers'
import { contentOf, type FieldProblem, problemOf } from './fieldProblems'

const mostFields = 30

/** Edits the fields of a character's replies, or those inside one of them. Whoever opened the editor gets them when they are saved. */
export class ResponseFormatController extends FormController {
  readonly isSubField: boolean
  readonly capacity: number
  @enteredAs(enteredFormat) accessor tree: ResponseFormatField
  readonly list = new KeyedListController()
  private readonly contentAtStart: string
  private readonly part: string

  constructor({ isSubField, place, field, capacity }: Partial<ResponseFormatArgs> = {}) {
    super()
    this.isSubField = isSubField ?? false
    this.capacity = capacity ?? mostFields
    this.tree = field ?? defaultResponseFormat()
    this.contentAtStart = contentOf(this.tree)
    this.part = this.isSubField ? `fields of ${this.tree.name || place}` : 'reply format'
  }

  override onInit() {
    this.keepEntered(partOfWorkBelow(this.part))
  }
  get count() {
    return responseFormatFieldCount(this.tree)
  }
  @computed override get hasChanges() {
    return contentOf(this.tree) !== this.contentAtStart
  }
  @computed get problems(): ReadonlyMap<ResponseFormatField, FieldProblem> {
    const { children } = this.tree
    const found = new Map<ResponseFormatField, FieldProblem>()
    for (const field of children) {
      const problem = problemOf(field, children, this.isSubField)
      if (problem) found.set(field, problem)
    }
    return found
  }
  @computed get canSave() {
    return !this.problems.size && (this.isSubField || this.hasChanges)
  }

  add = () => {
    if (this.count >= this.capacity) return showToast(translate('max_field_count_toast'))
    this.tree.children = [...this.tree.children, new ResponseFormatField()]
    runAfterNextFrame(() => this.list.scrollToEnd())
  }
  remove = async (field: ResponseFormatField) => {
    if (!field.isBlank) {
      const answer = await showConfirmDialog({ title: translate('delete_field_confirm'), confirmLabel: translate('confrim_delete') })
      if (answer !== 'confirm') return
    }
    this.tree.children = this.tree.children.filter((child) => child !== field)
  }
  rename = (field: ResponseFormatField, name: string) => {
    field.name = name
    if (field.arrayItem) field.arrayItem.name = name
  }

  /** Opens another editor for the fields inside a group, or inside each group of a list. */
  editSubFields = async (parent: ResponseFormatField) => {
    const group = parent.arrayItem ?? parent
    const place = this.tree.children.indexOf(parent)
    const field = copyResponseFormatField(group)
    if (!field.children.length) field.children = [new ResponseFormatField()]
    const others = this.count - responseFormatFieldCount(parent)
    const capacity = Math.max(this.capacity - others, responseFormatFieldCount(group))
    const edited = await nav.openRoute('/format_output', { isSubField: true, place, field, capacity }, { allowDuplicate: true })
    if (edited) group.children = edited.children
  }

  /** Scrolls to a field: to all of it, or to its beginning if it is higher than the screen. */
  show = async (field: ResponseFormatField) => {
    const { list } = this
    const index = this.tree.children.indexOf(field)
    if (index >= list.visibleRange.last) await list.jumpToIndex(index, { fromBottom: true })
    if (index <= list.visibleRange.first) await list.jumpToIndex(index)
  }
}
