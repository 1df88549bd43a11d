import { type ApiError, failedHere } from '../app/api/result'
import { translate } from '../i18n/translate'

/** What the user is told of a failed request. Faults inside the app speak to its developers, and some errors say nothing. */
export const errorText = ({ code, message }: ApiError): string => (code !== failedHere && message) || translate('unknown_error')
