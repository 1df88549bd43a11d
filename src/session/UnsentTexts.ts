import { Signal } from '../kit/signal'
import { forgetTextsIn, placesOf, type SaidLine, type Texts, textsAt, writeTexts } from '../service/unsentTexts'
import { sessionService } from './SessionService'
import type { SocketEventOut } from './socketEvents'

/** Another page of the same place changes with it. */
const typedTexts = new Signal<{ by: UnsentTexts; typed: string }>()

/**
 * What the signed-in user types and says in one place, from there until the back end has it: longer than the page, the
 * session and the app. The next user never sees it.
 */
export class UnsentTexts {
  private readonly userId = sessionService.currentUser?.id
  private readonly token = sessionService.sessionToken
  private own: readonly SaidLine[] = []
  constructor(private readonly place: string) {}

  read(): Texts {
    return textsAt(this.userId ?? '', this.place)
  }
  /** For a page that shows all of it again, and from then on says what becomes of each line. */
  restore(): Texts {
    const texts = this.read()
    this.own = texts.said
    return texts
  }
  keepTyped(typed: string) {
    const texts = this.read()
    if (typed === texts.typed) return
    this.write({ ...texts, typed })
    typedTexts.emit({ by: this, typed })
  }
  onTypedElsewhere(take: (typed: string) => void) {
    return typedTexts.listen(({ by, typed }) => by !== this && by.place === this.place && take(typed))
  }
  /** All that this page shows. Another one may be open at the same place, and has lines of its own. */
  keepSaid(lines: readonly SaidLine[]) {
    if (!lines.length && !this.own.length) return
    const texts = this.read()
    const own = new Set([...this.own, ...lines].map(({ identical }) => identical))
    this.own = lines
    this.write({ ...texts, said: [...texts.said.filter(({ identical }) => !own.has(identical)), ...lines] })
  }
  forget() {
    this.write({ typed: '', said: [] })
  }
  /** Also what was written at places whose names begin with this one's and a slash. */
  forgetWithParts() {
    if (this.userId && this.isInSession) forgetTextsIn(this.userId, this.place)
  }
  private write(texts: Texts) {
    if (this.userId && this.isInSession) writeTexts(this.userId, this.place, texts)
  }
  /** A page that closes because its session has ended changes nothing any more. */
  private get isInSession() {
    return this.token === sessionService.sessionToken
  }
}

/** Where the signed-in user has left something, by names that begin so. */
export const unsentPlaces = (beginning: string) => placesOf(sessionService.currentUser?.id ?? '', beginning)

/** Of the conversation with a character or in a world. */
export const conversationTexts = (event: SocketEventOut, partnerId: string) => new UnsentTexts(`${event} ${partnerId}`)
