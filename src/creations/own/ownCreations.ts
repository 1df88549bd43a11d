import { type TextKey, translate } from '../../i18n/translate'
import { openAppeal } from '../../people/openers'
import { shareItem } from '../../people/share/shareInfo'
import type { CharacterRecord } from '../../records/character'
import type { ProfileCellAction, VisibilityLevel } from '../../records/enums'
import { visibilityLevelLabel } from '../../records/labels'
import type { WorldBookRecord } from '../../records/worldBook'
import { tellGone } from '../../service/heldRecords'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { showSelectConfirmSheet } from '../../ui/overlays/optionSheet'
import { showCreationActions } from './creationActions'
import { guardForbiddenContent } from './forbiddenContent'

type OwnCreation = CharacterRecord | WorldBookRecord
export type GroupAction = Extract<ProfileCellAction, 'ADD_TO_GROUP' | 'REMOVE_FROM_GROUP'>

/** The list that shows an author's creations. */
export interface OwnCreationList<C extends OwnCreation> {
  /** A creation may have changed. */
  reload: () => unknown
  changeGroup: (creation: C, action: GroupAction) => unknown
}

/**
 * What differs between characters and worlds. The functions that change something return whether it worked. They have then
 * told the user and updated all views.
 */
interface OwnCreationKind<C extends OwnCreation> {
  edit: (creation: C) => Promise<unknown>
  changeVisibility: (creation: C, level: VisibilityLevel) => Promise<boolean>
  remove: (creation: C) => Promise<boolean>
  removalTitle: TextKey
  removalContent: TextKey
}

/** Asks who may see a work. Returns nothing if it shall stay as it is. */
export const askVisibility = ({ visible }: { visible?: VisibilityLevel }) =>
  showSelectConfirmSheet<VisibilityLevel>(['PUBLIC', 'PRIVATE'], visibilityLevelLabel, {
    selected: visible,
    title: translate('profile_cell_permission_setting'),
  })

/** What authors can do with their characters or worlds, wherever these are listed. */
export class OwnCreationMenu<C extends OwnCreation> {
  constructor(private readonly kind: OwnCreationKind<C>) {}

  /** Call it before opening a creation. Returns true if the creation was disabled: the user was told so, and can only delete it. */
  guard = (creation: C) => guardForbiddenContent(creation, this.remove)

  show = async (creation: C, list: OwnCreationList<C>) => {
    if (!creation.id) return
    const action = await showCreationActions(creation, this.remove)
    if (action) await this.run(action, creation, list)
  }
  private async run(action: ProfileCellAction, creation: C, list: OwnCreationList<C>) {
    if (action === 'SHARE') return shareItem(creation)
    if (action === 'PERMISSION_SETTING') return this.askVisibility(creation)
    if (action === 'DELETE') return this.confirmRemoval(creation)
    if (action === 'ADD_TO_GROUP' || action === 'REMOVE_FROM_GROUP') return list.changeGroup(creation, action)
    await (action === 'EDIT' ? this.kind.edit(creation) : openAppeal(creation))
    await list.reload()
  }
  private async askVisibility(creation: C) {
    const level = await askVisibility(creation)
    if (level) await this.kind.changeVisibility(creation, level)
  }
  private remove = async (creation: C) => {
    if (await this.kind.remove(creation)) tellGone(creation)
  }
  private async confirmRemoval(creation: C) {
    const answer = await showConfirmDialog({
      title: translate(this.kind.removalTitle),
      content: translate(this.kind.removalContent),
      confirmLabel: translate('profile_confirm_delete'),
    })
    if (answer === 'confirm') await this.remove(creation)
  }
}
