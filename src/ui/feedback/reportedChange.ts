import { translate } from '../../i18n/translate'
import type { ApiResult } from '../../service/api/result'
import { whileLoading } from './loadingOverlay'
import { showToast } from './toast'

/** Waits for a change with the loading overlay and tells the user how it went. Returns whether it succeeded. */
export async function reportedChange(request: Promise<ApiResult<unknown>>): Promise<boolean> {
  const { error } = await whileLoading(request)
  showToast(error ? error.message : translate('success'))
  return !error
}
