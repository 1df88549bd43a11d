import { translate } from '../../i18n/translate'

export const loginExpired = 8402
export const accountBlocked = 3003
export const success = 8200

export const unreachable = -999
export const failedHere = -888

/** Why a request failed: a text for the user and a code. A translated text follows the language. */
export class ApiError {
  readonly code: number
  private readonly text: string | (() => string)

  constructor(text: string | (() => string), code: number) {
    this.text = text
    this.code = code
  }
  get message() {
    return typeof this.text === 'string' ? this.text : this.text()
  }
  toString() {
    return `RequestError{message: ${this.message}, statusCode: ${this.code}}`
  }
}
export const connectError = new ApiError(() => translate('connect_error'), unreachable)
/** The reply came after its session had ended: there is nobody to tell, and whatever was to follow must not. */
export const sessionOver = new ApiError('', failedHere)
export const unknownError = new ApiError(() => translate('unknown_error'), failedHere)

/** Callers test the error first. */
export type ApiResult<T> = { error: ApiError; data?: undefined } | { error?: undefined; data: T }

/** The back end refuses with codes of its own; after any other failure it may have done what was asked all the same. */
export const mayHaveArrived = ({ code }: ApiError) => code < 1000
