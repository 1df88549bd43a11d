import { translate } from '../../i18n/translate'
import type { ApiResult } from '../../service/api/result'
import { whileLoading } from './loadingOverlay'
import { showToast } from './toast'

/** For a change that the user waits for. True once the back end has taken it; the user is told either way. */
export async function reportedChange(request: Promise<ApiResult<unknown>>): Promise<boolean> {
  const { error } = await whileLoading(request)
  showToast(error ? error.message : translate('success'))
  return !error
}
