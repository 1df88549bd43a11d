import { Signal } from '../kit/signal'
import { forgetTextsIn, placesOf, type SaidLine, type Texts, textsAt, writeTexts } from '../service/unsentTexts'
import { sessionService } from './SessionService'
import type { SocketEventOut } from './socketEvents'

/** Several pages may show the same place. They are told when one of them changes the text. */
const typedTexts = new Signal<{ by: UnsentTexts; typed: string }>()

/**
 * Keeps what the user types and sends at one place until the back end has it, even if the page, the session or the app ends
 * before. The next user never sees it.
 */
export class UnsentTexts {
  private readonly userId = sessionService.currentUser?.id
  private readonly token = sessionService.sessionToken
  private own: readonly SaidLine[] = []
  constructor(private readonly place: string) {}

  read(): Texts {
    return textsAt(this.userId ?? '', this.place)
  }
  /** Returns everything for a page that shows it. From then on, that page reports what becomes of each line. */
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
  /** Stores the unsent lines of this page. Another page may be open at the same place and have lines of its own. */
  keepSaid(lines: readonly SaidLine[]) {
    if (!lines.length && !this.own.length) return
    const texts = this.read()
    const own = new Set([...this.own, ...lines].map(({ identical }) => identical))
    this.own = lines
    this.write({ ...texts, said: [...texts.said.filter(({ identical }) => !own.has(identical)), ...lines] })
  }
  keepLeft(left: string | undefined) {
    const texts = this.read()
    if (left !== texts.left) this.write({ ...texts, left })
  }
  forget() {
    this.write({ typed: '', said: [] })
  }
  /** Also deletes what was written at places inside this one, whose names begin with its name and a slash. */
  forgetWithParts() {
    if (this.userId && this.isInSession) forgetTextsIn(this.userId, this.place)
  }
  private write(texts: Texts) {
    if (this.userId && this.isInSession) writeTexts(this.userId, this.place, texts)
  }
  /** False once the session has ended: a page that closes because of that must not change the stored texts. */
  private get isInSession() {
    return this.token === sessionService.sessionToken
  }
}

/** The places whose names begin with this text, and where the user has left something unsent. */
export const unsentPlaces = (beginning: string) => placesOf(sessionService.currentUser?.id ?? '', beginning)

/** The unsent texts of a conversation with a character or in a world. */
export const conversationTexts = (event: SocketEventOut, partnerId: string) => new UnsentTexts(`${event} ${partnerId}`)
