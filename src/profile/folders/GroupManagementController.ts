import { observable, observableRef } from 'mobx'
import { isChineseLocale, translate } from '../../i18n/translate'
import type { CharacterMode, GroupCellAction, GroupSource } from '../../records/enums'
import { CreationGroup } from '../../records/folders'
import { groupCellActionLabel, groupVisibilityConfirmLabel } from '../../records/labels'
import { type ApiResult, mayHaveArrived } from '../../service/api/result'
import { postAppEvent } from '../../service/events'
import { holdRecords, setShown, tellGone, tellRead } from '../../service/heldRecords'
import { AppController } from '../../session/AppController'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import type { PageStatus } from '../../ui/lists/PagedListController'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { showOptionSheet } from '../../ui/overlays/optionSheet'
import type { GroupManagementArgs } from '../openers'
import { deleteGroups, fetchGroupList, updateGroups } from './api'
import { showCreateGroupSheet, showGroupNameSheet } from './createGroup'

const hasFailed = ({ error }: ApiResult<unknown>) => {
  if (error) showToast(error.message)
  return !!error
}

/** The user's folders for creations of one kind: their names, their order, who sees them. */
export class GroupManagementController extends AppController {
  @observableRef accessor groups: readonly CreationGroup[] = []
  @observable accessor status: PageStatus = 'STATUS_LOADING'
  @observable private accessor editMode = false
  @observableRef accessor selectedIds: ReadonlySet<string> = new Set()
  private readonly source: GroupSource
  private readonly roleType?: CharacterMode
  private sending: Promise<unknown> = Promise.resolve()

  constructor({ source_key, role_type_key }: GroupManagementArgs) {
    super()
    this.source = source_key
    this.roleType = role_type_key
  }
  override onInit() {
    holdRecords(this, { held: () => this.groups, reread: this.load })
    void this.load()
  }

  load = async () => {
    const turn = this.latest('groups')
    if (!this.groups.length) this.status = 'STATUS_LOADING'
    const reply = await fetchGroupList(this.source, { roleType: this.roleType })
    if (!turn.current) return
    if (!hasFailed(reply)) this.groups = reply.data ?? []
    this.status = this.groups.length ? 'STATUS_CONTENT' : reply.error ? 'STATUS_ERROR' : 'STATUS_EMPTY'
  }
  create = async () => {
    const made = await showCreateGroupSheet(this.source, { roleType: this.roleType })
    if (made) this.show([...this.groups.filter(({ id }) => id !== made.id), made])
  }
  private show(groups: readonly CreationGroup[]) {
    this.groups = groups
    this.status = groups.length ? 'STATUS_CONTENT' : 'STATUS_EMPTY'
    // A reply that is on its way does not have a new folder yet.
    this.latest('groups')
  }

  // Several at once

  get isEditing() {
    return this.editMode && this.groups.length > 0
  }
  toggleEditMode = () => {
    this.editMode = !this.isEditing
    this.selectedIds = new Set()
  }
  private get allIds() {
    return this.groups.flatMap(({ id }) => id || [])
  }
  get isAllSelected() {
    return this.allIds.every((id) => this.selectedIds.has(id))
  }
  toggleSelectAll = () => {
    this.selectedIds = new Set(this.isAllSelected ? [] : this.allIds)
  }
  toggleSelection = ({ id = '' }: CreationGroup) => {
    const selected = new Set(this.selectedIds)
    if (!selected.delete(id)) selected.add(id)
    this.selectedIds = selected
  }

  /** `to` is the folder's place afterwards. */
  move = (from: number, to: number) => {
    const group = this.groups[from]
    if (!group || from === to) return
    this.groups = this.groups.toSpliced(from, 1).toSpliced(to, 0, group)
    this.showOrder()
    void this.sendOrder()
  }
  private showOrder() {
    for (const [sort, group] of this.groups.entries()) setShown(group, { sort })
  }
  /** Sends one order after another, so that the last one stays. If the user changed the order again meanwhile, this one is skipped. */
  private async sendOrder() {
    const order = this.latest('order')
    await this.sending
    if (!order.current && !this.closed) return
    const places = new Map(this.groups.map(({ id, sort }) => [id, sort]))
    const reply = this.update((group) => {
      const sort = places.get(group.id)
      return sort === undefined ? undefined : { sort }
    })
    this.sending = reply
    if (!hasFailed(await reply) && order.current) this.showOrder()
  }

  // One of them

  showOptions = async (group: CreationGroup) => {
    const visibility = group.visible === 'PRIVATE' ? 'MAKE_PUBLIC' : 'MAKE_PRIVATE'
    const action = await showOptionSheet<GroupCellAction>(['RENAME', visibility, 'DELETE_GROUP'], groupCellActionLabel)
    if (action === 'RENAME') await showGroupNameSheet(group, (groupName) => this.change(group, { groupName }))
    else if (action === 'DELETE_GROUP') await this.confirmDeletion([group.id ?? ''])
    else if (action) await this.confirmVisibility(group, action === 'MAKE_PUBLIC')
  }
  private async confirmVisibility(group: CreationGroup, isPublic: boolean) {
    const title = translate(isPublic ? 'make_public_tip' : 'make_private_tip')
    const answer = isPublic ? 'CONFIRM_PUBLIC' : 'CONFIRM_PRIVATE'
    if (!(await showOptionSheet([answer] as const, groupVisibilityConfirmLabel, { title }))) return
    if (await this.change(group, { visible: isPublic ? 'PUBLIC' : 'PRIVATE' }))
      showToast(translate(isPublic ? 'now_public_title' : 'now_private_title'))
  }
  /** True once it is changed and shown so. */
  private async change(group: CreationGroup, changes: Partial<CreationGroup>) {
    const isChanged = !hasFailed(await whileLoading(this.update(({ id }) => (id === group.id ? changes : undefined))))
    if (isChanged) setShown(group, changes)
    return isChanged
  }

  /** Changes folders. The back end only saves whole folders, and another device may have changed them, so they are read first. */
  private async update(changesOf: (group: CreationGroup) => Partial<CreationGroup> | undefined): Promise<ApiResult<unknown>> {
    const { error, data } = await fetchGroupList(this.source, { roleType: this.roleType })
    if (error) return { error }
    for (const group of data) tellRead(group)
    // One that was just made may be missing in what was read.
    const newest = this.groups.map((group) => data.find(({ id }) => id === group.id) ?? group)
    const changed = newest.flatMap((group) => {
      const changes = changesOf(group)
      return changes ? group.copy(changes) : []
    })
    const reply = await updateGroups(changed.toSorted((one, other) => one.sort - other.sort))
    // Another device may have deleted one of them. The next try is without it.
    if (reply.error && !mayHaveArrived(reply.error)) void this.load()
    return reply
  }

  deleteSelected = () => this.confirmDeletion([...this.selectedIds])
  private async confirmDeletion(groupIds: string[]) {
    const answer = await showConfirmDialog({
      title: translate('delete_group_dialog_title'),
      content: translate('delete_group_dialog_content'),
      confirmLabel: translate(isChineseLocale() ? 'profile_confirm_delete' : 'confirm'),
    })
    if (answer !== 'confirm' || hasFailed(await whileLoading(deleteGroups(groupIds, this.source)))) return
    this.selectedIds = new Set([...this.selectedIds].filter((id) => !groupIds.includes(id)))
    for (const id of groupIds) tellGone(CreationGroup.of({ id }))
    postAppEvent('deleteGroups', { groupIds })
    this.show(this.groups.filter(({ id }) => !groupIds.includes(id ?? '')))
  }
}
