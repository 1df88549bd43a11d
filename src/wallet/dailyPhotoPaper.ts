import { apiGet, apiPost } from '../service/api/ApiService'
import { noData } from '../service/api/envelope'
import { mapData } from '../service/api/result'
import { sendOnce } from '../service/api/sendOnce'
import { sessionService } from '../session/SessionService'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'

// Free photo paper, once a day. The back end knows whether today's were taken.

/** Returns whether they were. */
const checkDailyPhotoPaper = () => apiGet('/v1/photo/paper/check', (data) => data === true)
const claimDailyPhotoPaper = () =>
  sendOnce({
    kind: 'daily photo paper',
    says: {},
    send: () => apiPost('/v1/photo/paper/daily', noData),
    look: () => mapData(checkDailyPhotoPaper(), (isTaken) => (isTaken ? [{}] : [])),
    isResult: () => true,
  })

/** Returns nothing if the request has failed. The user was told then. */
export async function canClaimDailyPhotoPaper(): Promise<boolean | undefined> {
  const { error, data } = await checkDailyPhotoPaper()
  if (error) return void showToast(error.message)
  return !data
}

/** Offers today's sheets to a user who has not taken them. */
export async function promptDailyPhotoPaper() {
  if (!sessionService.isSignedIn || !(await canClaimDailyPhotoPaper())) return
  const { showDailyPhotoPaperDialog } = await import('./DailyPhotoPaperDialogs')
  if (sessionService.isSignedIn) void showDailyPhotoPaperDialog(claimFromDailyDialog)
}
/** Claims today's sheets. Returns whether it worked; the user is told of a failure. */
export async function takeDailyPhotoPaper(): Promise<boolean> {
  const { error } = await whileLoading(claimDailyPhotoPaper())
  if (error) showToast(error.message)
  else void sessionService.refreshCurrentUser()
  return !error
}
async function claimFromDailyDialog() {
  if (!(await takeDailyPhotoPaper())) return
  const { showDailyPhotoPaperClaimedDialog } = await import('./DailyPhotoPaperDialogs')
  void showDailyPhotoPaperClaimedDialog()
}
