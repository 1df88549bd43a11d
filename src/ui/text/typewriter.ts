import { splitCharacters } from './characters'

const letterTime = 33

export interface TypewriterStep {
  shown: string
  done: boolean
}

/** Types a text out, a character at a time. It can be paused, and goes on where it stood. */
export class Typewriter {
  private readonly characters: readonly string[]
  private count = 0
  private started = false
  private timer?: ReturnType<typeof setInterval>

  constructor(
    readonly text: string,
    private readonly onStep: (step: TypewriterStep) => void,
  ) {
    this.characters = splitCharacters(text)
  }
  get done() {
    return this.count === this.characters.length
  }
  start() {
    if (!this.started) this.report()
    this.started = true
    if (this.done || this.timer) return
    let last = performance.now()
    this.timer = setInterval(() => {
      // A busy phone skips ticks, so the letters that are due by now are shown together.
      const due = Math.max(1, Math.round((performance.now() - last) / letterTime))
      last = performance.now()
      this.count = Math.min(this.count + due, this.characters.length)
      if (this.done) this.pause()
      this.report()
    }, letterTime)
  }
  pause() {
    clearInterval(this.timer)
    this.timer = undefined
  }
  /** Shows the rest at once. */
  finish() {
    this.pause()
    if (this.done) return
    this.count = this.characters.length
    this.report()
  }
  private report() {
    this.onStep({ shown: this.characters.slice(0, this.count).join(''), done: this.done })
  }
}
