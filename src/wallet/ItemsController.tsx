import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { translateForCount } from '../i18n/translate'
import { steadyTime } from '../kit/clock'
import { nav } from '../kit/navigator'
import { readsBehind } from '../service/api/result'
import { AppController } from '../session/AppController'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'
import { dailyPhotoQuotaOf } from './DailyPhotoPaperDialogs'
import { canClaimDailyPhotoPaper, takeDailyPhotoPaper } from './dailyPhotoPaper'
import { ItemDialog } from './ItemDialog'

const look = { barrier: 0.7 }

/** The user's photo paper, and today's free sheets. */
export class ItemsController extends AppController {
  @observable accessor isTaken = false
  private takenAt = Number.NEGATIVE_INFINITY

  openEternalPaper = () => nav.openDialog(({ close }) => <ItemDialog kind="ePhotoPaper" onAction={() => close()} />, look)

  openTemporaryPaper = async () => {
    const turn = this.latest('paper')
    // A read that is behind does not know that they were just taken.
    const isJustTaken = steadyTime() < this.takenAt + readsBehind
    const canClaim = await whileLoading(canClaimDailyPhotoPaper())
    if (canClaim === undefined || !turn.current) return
    this.isTaken = !canClaim || isJustTaken
    const Dialog = observer(({ close }: { close: () => void }) => (
      <ItemDialog kind={this.isTaken ? 'tPhotoPaperSuccess' : 'tPhotoPaper'} onAction={this.isTaken ? close : this.claim} />
    ))
    void nav.openDialog(({ close }) => <Dialog close={() => close()} />, look)
  }
  claim = async () => {
    if (!(await takeDailyPhotoPaper())) return
    this.isTaken = true
    this.takenAt = steadyTime()
    showToast(translateForCount('photo_paper_receive_success_toast', dailyPhotoQuotaOf()))
  }
}
