import { randomAlphanumeric } from '../kit/text'
import { UnsentTexts } from './UnsentTexts'

/**
 * Something that the user is writing at one place. Its id stays the same when the session or the app ends, so that the back
 * end's copy can be recognised even if the texts have changed since. Leaving the page ends the draft, and the next one there
 * gets a new id.
 */
export class Draft {
  private readonly kept: UnsentTexts
  private known?: string

  constructor(place: string) {
    this.kept = new UnsentTexts(`${place}/draft`)
  }
  /** Created and stored when it is first asked for. */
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
