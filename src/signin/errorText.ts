import { type ApiError, accountBlocked, failedHere, loginExpired } from '../app/api/result'
import { translate } from '../i18n/translate'

/** What the user is told of a failed request. Faults inside the app speak to its developers, and some errors say nothing. */
export function errorText({ code, message }: ApiError): string {
  // These have ended the session, which has told the user.
  if (code === loginExpired || code === accountBlocked) return ''
  return (code !== failedHere && message) || translate('unknown_error')
}
