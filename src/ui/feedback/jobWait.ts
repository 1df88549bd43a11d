import { observable } from 'mobx'
import { type LoadingTipKind, randomLoadingTip } from './loadingTips'
import { slowTick, tipTicks, waitProgress } from './waitProgress'

/** What a waiting screen shows while an image job runs. Its owner calls `tick` every `waitTick` milliseconds. */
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
  /** From now on the user may leave. */
  get isSlow() {
    return this.ticks >= slowTick
  }
  tick() {
    this.ticks++
    if (this.ticks % tipTicks === 0) this.tip = randomLoadingTip(this.kind, this.tip)
  }
}
