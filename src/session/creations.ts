import { when } from 'mobx'
import { type TextKey, translate } from '../i18n/translate'
import { nav } from '../kit/navigator'
import { hasSameLetters } from '../kit/text'
import { ApiService } from '../service/api/ApiService'
import type { Thing } from '../service/api/lists'
import type { ApiResult } from '../service/api/result'
import { findResult, sendOnce, type Traces } from '../service/api/sendOnce'
import { changeSent, forgetSent, type SentRequest, sentRequests, unanswered } from '../service/api/sentRequests'
import { subscribeAppEvent } from '../service/events'
import { rereadAll } from '../service/heldRecords'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'
import { pageOfForm } from './FormChanges'
import { UnsentTexts } from './UnsentTexts'

// What is made in forms. If the reply was lost, it is looked for before the form is sent again, and then changed to what the
// form says by now. Once the form has closed, it is looked for as soon as there is a connection, and announced.

interface Creation<T extends Thing, S> extends Traces<T, S> {
  /** Stored on the phone, so never change it. */
  kind: string
  /**
   * Changes what was made when the form said `said`. Without it, or where it returns nothing because that cannot be changed,
   * another one is made.
   */
  change?: (made: T, says: S, said: S) => Promise<ApiResult<T | undefined>> | undefined
  /** What the user is told when it turns up. */
  news?: TextKey
}
// biome-ignore lint/suspicious/noExplicitAny: creations of every kind
const creations = new Map<string, Creation<any, any>>()

/** Returns the function that makes one. `draft` is the `draftId` of its form. */
export function creation<T extends Thing, S>(made: Creation<T, S>) {
  creations.set(made.kind, made)
  return async <R>(says: S, send: (others: readonly T[]) => Promise<ApiResult<R>>, draft = ''): Promise<ApiResult<R | T>> => {
    const form = new UnsentTexts(draft).read().typed
    const change = (thing: T, said: S) => made.change?.(thing, says, said)
    const reply = await sendOnce({ ...made, says, send, draft, form, addsOne: true, change })
    if (reply.error) void settleCreations()
    return reply
  }
}
/** Another device may have made something of the same name. It is taken for the same only if all of these texts are. */
export const sameTexts =
  <N extends string>(...names: N[]) =>
  (made: { readonly [Name in N]?: string }, said: { readonly [Name in N]?: unknown }) =>
    // A list may leave some of them out.
    names.every((name) => !made[name] || !said[name] || hasSameLetters(made[name], String(said[name])))

function unsettled() {
  const { userId = '' } = ApiService
  return sentRequests(userId).filter(({ kind }) => creations.has(kind))
}
/** What its form holds now. */
const textIn = ({ draft = '' }: SentRequest) => new UnsentTexts(draft).read().typed
/** Whether the form of something new holds changes of what it has made already. */
export const isHalfSent = (work: { readonly new: string }) => unsettled().some(({ draft }) => draft === `new ${work.new}`)

let settled: Promise<unknown> = Promise.resolve()
export function settleCreations() {
  const { userId = '' } = ApiService
  // At once: when a form was left, what is written there next is about something else.
  for (const sent of unsettled()) if (sent.draft && !textIn(sent)) changeSent(userId, { ...sent, draft: undefined })
  settled = settled.then(() => Promise.allSettled(unsettled().map(settle)))
  return settled
}
subscribeAppEvent('socketIOConnected', () => void settleCreations())

async function settle(sent: SentRequest) {
  const { userId = '' } = ApiService
  const creation = creations.get(sent.kind) as Creation<Thing, unknown>
  if (isInOpenForm(sent)) return
  const { error, data: made } = await findResult(creation, sent)
  if (!unsettled().some(({ id }) => id === sent.id) || isInOpenForm(sent)) return
  const text = textIn(sent)
  // What its form still holds may be sent again, and is then looked for.
  if (error || (text && (!made || text !== sent.form))) return
  forgetSent(userId, sent)
  if (!made) return
  if (text) new UnsentTexts(sent.draft ?? '').forgetWithParts()
  showToast(translate(creation.news ?? 'create_success'))
  rereadAll()
}

const awaited = new WeakSet<object>()
/** What an open form has sent is looked for when that is sent again, or here once the form has closed. */
function isInOpenForm({ draft }: SentRequest) {
  const page = pageOfForm(draft)
  if (page && !awaited.has(page)) {
    awaited.add(page)
    void when(() => !nav.openRoutes.includes(page), settleCreations)
  }
  return !!page
}

/** Pages with a form for something new wait for this before they open, but not for long: a form may still hold what was sent. */
export async function untilSettled() {
  if (sentRequests(ApiService.userId ?? '').length) await unanswered.load()
  const isHeld = unsettled().some((sent) => textIn(sent) && !pageOfForm(sent.draft))
  const settling = settleCreations()
  if (isHeld) await whileLoading(Promise.race([settling, new Promise((done) => setTimeout(done, 5000))]))
}
