import { guardOwnCharacter, showOwnCharacterMenu } from '../../characters/ownCharacter'
import { openCharacterChat } from '../../chat/openers'
import type { GroupAction, OwnCreationList } from '../../creations/own/ownCreations'
import { isChineseLocale, translate } from '../../i18n/translate'
import { exactInteger } from '../../kit/json'
import { nav } from '../../kit/navigator'
import type { CharacterRecord } from '../../records/character'
import type { CharacterMode, GroupMenuAction } from '../../records/enums'
import type { CreationGroup } from '../../records/folders'
import type { WorldBookRecord } from '../../records/worldBook'
import { setShown } from '../../service/heldRecords'
import { sessionService } from '../../session/SessionService'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { openWorldBookDetail } from '../../worldbooks/openers'
import { guardOwnWorldBook, showOwnWorldBookMenu } from '../../worldbooks/operations'
import { openAddToGroupSheet } from '../folders/addToGroup'
import { addToGroup, removeFromGroup } from '../folders/api'
import { showCreateGroupSheet } from '../folders/createGroup'
import { CreationShelfController } from '../grids/CreationShelfController'
import { type Creation, type CreationKind, characterKind, worldBookKind } from '../grids/creationKinds'

interface OwnCreationKind<C extends Creation> extends CreationKind<C> {
  /** Before one is opened; true when it may not be. */
  guard: (creation: C) => Promise<boolean>
  showMenu: (creation: C, list: OwnCreationList<C>) => Promise<unknown>
  open: (creation: C) => unknown
}
export const ownWorldBooks: OwnCreationKind<WorldBookRecord> = {
  ...worldBookKind,
  guard: guardOwnWorldBook,
  showMenu: showOwnWorldBookMenu,
  open: (worldBook) => openWorldBookDetail(worldBook, { isShowChatButton: true }),
}
export const ownCharacters = (mode: CharacterMode): OwnCreationKind<CharacterRecord> => ({
  ...characterKind(mode),
  guard: guardOwnCharacter,
  showMenu: showOwnCharacterMenu,
  open: openCharacterChat,
})

const quoted = (change: 'added' | 'removed', { groupName = '' }: CreationGroup) =>
  translate(`${change}_to_prefix_title`) + groupName + translate(`${change}_to_suffix_title`)

/** The signed-in user's characters or worlds, and what the user does with them. */
export class OwnCreationShelf<C extends Creation> extends CreationShelfController<C> implements OwnCreationList<C> {
  constructor(override readonly kind: OwnCreationKind<C>) {
    super(kind)
  }
  override get ownerId() {
    return sessionService.currentUser?.id
  }
  /** Without an id the back end might answer with what others have made. */
  override get canLoad() {
    return sessionService.isSignedIn
  }
  protected override makeLists() {
    return [this.makeList({}), this.makeList({ visible: 'PUBLIC' }), this.makeList({ visible: 'PRIVATE' })]
  }

  openCreation = async (creation: C) => {
    if (!(await this.kind.guard(creation))) await this.kind.open(creation)
  }
  showMenu = (creation: C) => this.kind.showMenu(creation, this)

  changeGroup(creation: C, action: GroupAction) {
    const { source, mode } = this.kind
    if (action === 'REMOVE_FROM_GROUP') return this.confirmRemoval(creation)
    return openAddToGroupSheet(source, { roleType: mode, onPicked: (group) => this.putInto(group, creation) })
  }
  private async putInto(group: CreationGroup, creation: C) {
    if (!group.id || !creation.id) return
    const { error } = await whileLoading(addToGroup(creation.id, group.id, this.kind.source))
    if (error) {
      showToast(error.message)
      // The folder may have been created just now, and exists although adding to it has failed.
      return this.loadFolders()
    }
    this.moved(creation, exactInteger(group.id))
    showToast(quoted('added', group))
  }
  private async confirmRemoval(creation: C) {
    const answer = await showConfirmDialog({
      title: translate('remove_from_group_confirm_title'),
      content: translate('remove_from_group_confirm_content'),
      confirmLabel: translate(isChineseLocale() ? 'profile_confirm_delete' : 'confirm'),
    })
    if (answer === 'confirm' && creation.id) await this.takeOut(creation, creation.id)
  }
  private async takeOut(creation: C, id: string) {
    const { error } = await whileLoading(removeFromGroup(id, this.kind.source))
    if (error) return showToast(error.message)
    const group = this.lists.find((list) => list.group && list.group.id === String(creation.groupId))?.group
    if (group) showToast(quoted('removed', group))
    this.moved(creation, 0)
  }
  private moved(creation: C, groupId: number | bigint) {
    setShown<Creation>(creation, { groupId })
    void this.loadFolders()
  }

  chooseFolderAction = async (action: GroupMenuAction) => {
    const { source, mode } = this.kind
    if (action === 'createGroup') await showCreateGroupSheet(source, { roleType: mode })
    else await nav.openRoute('/group_management', { source_key: source, role_type_key: mode })
    void this.loadFolders()
  }
}
