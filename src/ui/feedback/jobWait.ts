import { observable } from 'mobx'
import { type LoadingTipKind, randomLoadingTip } from './loadingTips'
import { slowTick, tipTicks, waitProgress } from './waitProgress'

/** The state of a page that waits for a picture. Its owner has to report every `waitTick` milliseconds how many ticks have passed. */
export class JobWait {
  @observable accessor ticks = 0
  @observable accessor isComplete = false
  @observable accessor tip: string

  constructor(private readonly kind: LoadingTipKind) {
    this.tip = randomLoadingTip(kind)
  }
  /** From 0 to 1; 1 only once the job is complete. */
  get progress() {
    return this.isComplete ? 1 : waitProgress(this.ticks)
  }
  /** The job takes long, so the user is offered to leave. */
  get isSlow() {
    return this.ticks >= slowTick
  }
  tickTo(ticks: number) {
    const isTimeForATip = Math.floor(ticks / tipTicks) > Math.floor(this.ticks / tipTicks)
    this.ticks = ticks
    if (isTimeForATip) this.tip = randomLoadingTip(this.kind, this.tip)
  }
}
