import { isMap, type JsonMap, parseJson } from '../kit/json'
import { BlockStatus, SignInKind } from './enums'
import {
  always,
  anyText,
  filled,
  integer,
  type Kind,
  lenient,
  listOf,
  mustBeMap,
  nested,
  oneOf,
  record,
  text,
  truth,
  yesNo,
} from './record'

export class UserCounts extends record({
  connectCount: filled(integer, 0),
  /** Users who follow this user. */
  followeeCount: filled(integer, 0),
  /** Users whom this user follows. */
  followerCount: filled(integer, 0),
  heatCount: filled(integer, 0),
}) {}

export class PhotoPaperBalance extends record({
  limitedCount: filled(integer, 0),
  permanentCount: filled(integer, 0),
}) {
  get total() {
    return this.limitedCount + this.permanentCount
  }
}

/** It may also come as a number. */
const flagOrNumber: Kind<boolean> = {
  ...yesNo,
  read: (value, key) => (typeof value === 'string' ? yesNo.read(value, key) : Number.isInteger(value) ? value !== 0 : undefined),
}
const texts = listOf(anyText)
/** A list, or the JSON text of one. */
const listOrItsText: Kind<string[]> = {
  ...texts,
  read(value, key) {
    if (typeof value !== 'string') return texts.read(value, key)
    try {
      return texts.read(parseJson(value), key)
    } catch {
      return undefined
    }
  },
}

export class UserRecord extends record({
  accType: text,
  account: text,
  avatar: text,
  createTime: text,
  deleted: flagOrNumber,
  gender: text,
  id: text,
  intro: text,
  nickname: text,
  platform: text,
  shortId: text,
  updateTime: text,
  userDescription: text,
  version: integer,
  liberationDialogue: text,
  directOutputMode: text,
  following: yesNo,
  preferredGender: text,
  preferredCategory: listOrItsText,
  aiRolePreferred: listOrItsText,
  balance: integer,
  chatModel: text,
  heat: integer,
  summary: always(() => UserCounts),
  blockState: filled(oneOf(BlockStatus), 'NORMAL'),
  photoPaper: nested(() => PhotoPaperBalance),
  albumLimit: filled(integer, 30),
  dailyPhotoQuota: filled(integer, 3),
}) {
  override read(json: unknown) {
    super.read(isMap(json) && isMap(json.limits) ? withLimits(json, json.limits) : json)
  }
}

/** The server may keep the two limits in an object of their own. */
function withLimits(user: JsonMap, limits: JsonMap): JsonMap {
  const { albumLimit = user.albumLimit, dailyPhotoQuota = user.dailyPhotoQuota } = limits
  return { ...user, albumLimit, dailyPhotoQuota }
}

export class LoginResult extends record({
  createTime: lenient(text),
  deleted: lenient(integer),
  id: lenient(text),
  token: lenient(text),
  avatar: text,
  nickname: text,
  gender: text,
  actionType: { ...lenient(oneOf(SignInKind)), write: (kind) => kind === 'signup' },
  updateTime: lenient(text),
  version: lenient(integer),
  invitationCodeFilled: yesNo,
  invitationCodeRequired: yesNo,
  active: text,
  freezeTime: integer,
}) {
  override read(json: unknown) {
    super.read(mustBeMap(json, 'LoginResult'))
  }
}

export class FollowStatus extends record({ isIFollowHim: truth, isHeFollowMe: truth, isMutualFollow: truth }) {}

export class FollowEntry extends record({
  ifollowHim: yesNo,
  mutualFollow: yesNo,
  creationCount: integer,
  socialCount: integer,
  user: always(() => UserRecord),
}) {
  /** Copies what the entry says about the person into their record, where it is updated when somebody follows them. */
  override read(json: unknown) {
    super.read(json)
    const { user, ifollowHim, socialCount } = this
    if (ifollowHim !== undefined) user.following = ifollowHim
    if (socialCount !== undefined) user.summary.followeeCount = socialCount
  }
}

export class UserRelation extends record({
  createTime: text,
  deleted: yesNo,
  id: text,
  toUserId: text,
  updateTime: text,
  user: nested(() => UserRecord),
  version: integer,
}) {
  override read(json: unknown) {
    super.read(json)
    // Such a relation means that the user has blocked this person.
    if (this.user?.id && this.user.id === this.toUserId) this.user.blockState = 'BLOCK'
  }
  get isBlocked() {
    return this.user?.blockState === 'BLOCK'
  }
}

export class InvitationRecord extends record({
  coin: text,
  createTime: text,
  deleted: yesNo,
  fromUserId: text,
  toUser: nested(() => UserRecord),
  toUserId: text,
  updateTime: text,
  version: integer,
}) {
  override read(json: unknown) {
    super.read(mustBeMap(json, 'InvitationRecord'))
  }
}
