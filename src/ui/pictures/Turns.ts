/** Limits how many tasks run at the same time. The others wait in the order in which they came. */
export class Turns {
  private readonly waiting: (() => void)[] = []
  private running = 0

  constructor(protected atOnce: number) {}

  /** Returns nothing if the task is no longer wanted when its turn comes. */
  async run<T>(isWanted: () => boolean, work: () => Promise<T>): Promise<T | undefined> {
    if (this.running < this.atOnce) this.running++
    else await new Promise<void>((resolve) => this.waiting.push(resolve))
    try {
      return isWanted() ? await work() : undefined
    } finally {
      this.running--
      this.allow(this.atOnce)
    }
  }
  protected allow(atOnce: number) {
    this.atOnce = atOnce
    while (this.waiting.length && this.running < atOnce) {
      this.running++
      this.waiting.shift()?.()
    }
  }
}

const most = 12
const few = 3
/** In milliseconds, for one download. */
const slow = 500
const hanging = 6000

/**
 * Runs few downloads at a time on a slow connection, so that the first pictures arrive sooner and little is still under way
 * when the user has moved on. The very first download runs alone, to measure the connection.
 */
export class DownloadTurns extends Turns {
  constructor() {
    super(1)
  }
  override run<T>(isWanted: () => boolean, work: () => Promise<T>) {
    return super.run(isWanted, async () => {
      const began = performance.now()
      // Only this picture's host may be slow, so others are let in after a while.
      const timer = setTimeout(() => this.allow(this.atOnce + few), hanging)
      try {
        return await work()
      } finally {
        clearTimeout(timer)
        this.allow(performance.now() - began > slow ? few : most)
      }
    })
  }
}
