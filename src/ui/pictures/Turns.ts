/** Lets only so many works run at once, in the order in which they were asked for. */
export class Turns {
  private readonly waiting: (() => void)[] = []
  private running = 0

  constructor(protected atOnce: number) {}

  /** Yields nothing when the work is no longer wanted by the time its turn comes. */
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
 * A slow connection takes few downloads together: so the first pictures are there sooner, and little is still on its way
 * when the user has gone elsewhere. The very first one, which shows what the connection can do, has it for itself.
 */
export class DownloadTurns extends Turns {
  constructor() {
    super(1)
  }
  override run<T>(isWanted: () => boolean, work: () => Promise<T>) {
    return super.run(isWanted, async () => {
      const began = performance.now()
      // It may be the picture's own host that does not answer.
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
