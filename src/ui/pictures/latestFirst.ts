/** Lets only so many works run at once. The one asked for last is for what is on screen now, so it goes first. */
export class LatestFirst {
  private readonly waiting: (() => void)[] = []
  private running = 0

  constructor(private readonly atOnce: number) {}

  /** Yields nothing when the work is no longer wanted by the time its turn comes. */
  async run<T>(isWanted: () => boolean, work: () => Promise<T>): Promise<T | undefined> {
    if (this.running < this.atOnce) this.running++
    else await new Promise<void>((resolve) => this.waiting.push(resolve))
    try {
      return isWanted() ? await work() : undefined
    } finally {
      const next = this.waiting.pop()
      if (next) next()
      else this.running--
    }
  }
}
