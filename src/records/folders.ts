import { exactInteger } from '../kit/json'
import type { EntityKind, GroupSource } from './enums'
import { filled, integer, longInteger, readOnly, record, required, text, yesNo } from './record'

/** A folder of the user's creations. */
export class CreationGroup extends record({
  createTime: text,
  creationCount: filled(integer, 0),
  deleted: text,
  groupName: text,
  id: text,
  sort: required(integer),
  updateTime: text,
  version: integer,
  visible: readOnly(text),
  /** The name of a `GroupSource`. */
  source: text,
  /** For a group of characters the name of their `CharacterMode`. */
  roleType: text,
  latestAvatars: text,
}) {
  /** Updates the group, which a tab holds, from a fresher one. */
  assignFrom(fresher: CreationGroup) {
    this.takeSetFieldsOf(fresher)
  }
}

export const groupSourceOf = (kind: EntityKind | undefined): GroupSource =>
  kind === 'NORMAL' || kind === 'SANDBOX' ? 'AI_ROLE' : kind === 'COC' || kind === 'DND' ? 'WORLD_BOOK' : 'OTHER'

/** A group's new name, position and visibility. */
export class GroupUpdate extends record({ groupName: text, id: longInteger, sort: integer, visible: yesNo }) {
  static fromGroup({ groupName = '', id = '', sort, visible }: CreationGroup): GroupUpdate {
    return GroupUpdate.of({ groupName, id: /^\d+$/.test(id) ? exactInteger(id) : 0, sort, visible: visible === 'YES' })
  }
}
/** A tag that the user typed. */
export class LabelTag extends record({
  createTime: text,
  deleted: text,
  id: text,
  intro: text,
  name: text,
  updateTime: text,
  version: integer,
}) {
  static typed(input: string): LabelTag {
    return LabelTag.of({ name: input.trim() })
  }
}
