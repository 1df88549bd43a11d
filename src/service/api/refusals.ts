import { translate } from '../../i18n/translate'
import type { ApiError } from './result'

/** Error codes of the back end that more than one feature handles. */
export const refusals = {
  paperShort: 1030,
  /** The album has no room for another picture, or a message none for another illustration. */
  full: 1034,
  /** The other person has blocked the user. */
  blockedByThem: 1041,
  /** The user has blocked the other person. */
  blockedByMe: 1043,
  forbiddenPicture: 1044,
  messageRefused: 3022,
  /** The character or the world has been taken down. */
  takenDown: 3027,
} as const

/** Why something with a picture could not be made. */
export const creationErrorText = ({ code, message }: ApiError) =>
  code === refusals.forbiddenPicture ? translate('content_forbidden_create_toast') : message
