import { exactInteger } from '../kit/json'
import { VisibilityLevel } from './enums'
import { filled, integer, longInteger, oneOf, readOnly, record, required, text, yesNo } from './record'

/** A folder of the user's creations. */
export class CreationGroup extends record({
  createTime: text,
  creationCount: filled(integer, 0),
  deleted: yesNo,
  groupName: text,
  id: text,
  sort: required(integer),
  updateTime: text,
  version: integer,
  visible: readOnly(oneOf(VisibilityLevel)),
  /** The name of a `GroupSource`. */
  source: text,
  /** For a group of characters the name of their `CharacterMode`. */
  roleType: text,
  latestAvatars: text,
}) {}

/** A group's new name, position and visibility. */
export class GroupUpdate extends record({ groupName: text, id: longInteger, sort: integer, visible: yesNo }) {
  static fromGroup({ groupName = '', id = '', sort, visible }: CreationGroup): GroupUpdate {
    return GroupUpdate.of({ groupName, id: /^\d+$/.test(id) ? exactInteger(id) : 0, sort, visible: visible === 'PUBLIC' })
  }
}
