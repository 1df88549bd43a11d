import { randomAlphanumeric } from '../kit/text'
import { UnsentTexts } from './UnsentTexts'

/**
 * What the user writes at one place. Its id outlives the session and the app: by it the back end's copy is known again,
 * whatever its texts say by then. Whoever has left the page begins another one there.
 */
export class Draft {
  private readonly kept: UnsentTexts
  private known?: string

  constructor(place: string) {
    this.kept = new UnsentTexts(`${place}/draft`)
  }
  /** Kept from the moment that it is first asked for. */
  get id(): string {
    if (!this.known) {
      this.known = this.kept.read().typed || randomAlphanumeric(16)
      this.kept.keepTyped(this.known)
    }
    return this.known
  }
  end = () => {
    this.known ??= randomAlphanumeric(16)
    this.kept.keepTyped('')
  }
}
