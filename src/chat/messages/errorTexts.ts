import { translate } from '../../i18n/translate'
import { refusals } from '../../service/api/refusals'
import type { ApiError } from '../../service/api/result'

export const blockedText = (code: number | undefined) => {
  if (code === refusals.blockedByThem) return translate('action_blocked_by_user')
  if (code === refusals.blockedByMe) return translate('action_blocked_user')
}
export const chatErrorText = (error: ApiError) => blockedText(error.code) ?? error.message
