import { when } from 'mobx'
import { type TextKey, translate } from '../i18n/translate'
import { type JsonMap, writeJson } from '../kit/json'
import { nav } from '../kit/navigator'
import { ApiService } from '../service/api/ApiService'
import { ApiError, type ApiResult, connectError, failedHere } from '../service/api/result'
import { findResult, isRunning, sendOnce, type Thing, type Traces } from '../service/api/sendOnce'
import { forgetSent, type SentRequest, sentRequests } from '../service/api/sentRequests'
import { subscribeAppEvent } from '../service/events'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { showToast } from '../ui/feedback/toast'
import { fieldsAt, pageOfForm } from './FormChanges'
import { isSame } from './formFields'
import { UnsentTexts } from './UnsentTexts'

// What is made in forms. If the reply was lost, it is looked for as soon as there is a connection, and before the form opens
// again. If it is there, it is saved. What was written since stays in its form until the user sends it or leaves the form, and
// then becomes a change of what is there.

interface Creation<T extends Thing, S> extends Traces<T, S> {
  /** Stored on the phone, so never change it. */
  kind: string
  /** What the user is told when it turns up. */
  news?: TextKey
  /** Tells the lists in which it appears, when the form could not. */
  tell?: (made: T) => void
  /** What its editor edits (see `Work`), and how it opens. */
  editor?: (made: T, changes: JsonMap) => [work: string, open: () => unknown]
  /** Whether the form is about another one since these changes, as it always is without an editor. */
  isOther?: (changes: JsonMap) => boolean
  /** Once it is there, the user is led to its editor and no longer to the form. */
  replacesForm?: boolean
}
// biome-ignore lint/suspicious/noExplicitAny: creations of every kind
const creations = new Map<string, Creation<any, any>>()

/** Returns the function that makes one. `draftId` is that of its form. */
export function creation<T extends Thing, S>(made: Creation<T, S>) {
  creations.set(made.kind, made)
  return async <R>(says: S, send: (others: readonly T[]) => Promise<ApiResult<R>>, draftId = ''): Promise<ApiResult<R | T>> => {
    const form = new UnsentTexts(draftId)
    const sentOtherwise = () => unsettled().filter(({ draft, said }) => draftId && draft === draftId && said !== writeJson(says))
    const earlier = sentOtherwise()
    if (earlier.length) {
      for (const sent of earlier) await settle(sent, { isSentAgain: true })
      if (sentOtherwise().length) return { error: connectError }
      // The form has closed, and the user knows why.
      if (!form.read().typed) return { error: new ApiError('', failedHere) }
    }
    if (draftId) new UnsentTexts(sentFrom(draftId)).keepTyped(form.read().typed)
    return sendOnce({ ...made, says, send, draft: draftId, addsOne: true })
  }
}
/** Where the form's fields are kept as they were sent, until the user leaves it. */
const sentFrom = (draftId = '') => `${draftId}/sent`

/** Another device may have made something of the same name. It is taken for the same only if all of these texts are equal. */
export const sameTexts =
  (...names: string[]) =>
  (made: object, said: object) =>
    names.every((name) => {
      const [one, other] = [made, said].map((thing) => (thing as JsonMap)[name])
      return one == null || other == null || isSame(one, other)
    })

function unsettled() {
  const { userId = '' } = ApiService
  return sentRequests(userId).filter((sent) => creations.has(sent.kind) && !isRunning(userId, sent))
}
let settled: Promise<unknown> = Promise.resolve()
export function settleCreations() {
  settled = settled.then(() => Promise.allSettled(unsettled().map((sent) => settle(sent))))
  return settled
}
subscribeAppEvent('socketIOConnected', () => void settleCreations())

async function settle(sent: SentRequest, { isSentAgain = false } = {}) {
  const { userId = '' } = ApiService
  const { draft = '', kind } = sent
  const creation = creations.get(kind) as Creation<Thing, unknown>
  const { error, data: made } = await findResult(creation, sent)
  if (error) return
  const before = fieldsAt(sentFrom(draft))
  const page = pageOfForm(draft)
  const changes = before ? changesSince(before, fieldsAt(draft)) : {}
  const isChanged = Object.keys(changes).length > 0
  if (made && before && !isSentAgain) {
    if (page) return void when(() => !nav.openRoutes.includes(page), settleCreations)
    if (isChanged && !creation.replacesForm) return
  }
  forgetSent(userId, sent)
  if (!made) return
  showToast(translate(creation.news ?? 'create_success'))
  creation.tell?.(made)
  const { isOther, editor } = creation
  if (!before || (isChanged && (!editor || isOther?.(changes)))) return
  page?.close(made)
  new UnsentTexts(draft).forgetWithParts()
  if (!isChanged || !editor) return
  const [work, open] = editor(made, changes)
  new UnsentTexts(work).keepTyped(writeJson(changes))
  if (page) open()
}
function changesSince(before: JsonMap, now: JsonMap = {}): JsonMap {
  const emptied = Object.entries(before).flatMap(([name, value]) => (name in now ? [] : [[name, emptyLike(value)]]))
  const all = Object.entries({ ...now, ...Object.fromEntries(emptied) })
  return Object.fromEntries(all.filter(([name, value]) => !isSame(value, before[name])))
}
/** Only what differs from an empty form is kept, so what is missing was emptied. */
const emptyLike = (value: unknown) => (typeof value === 'string' ? '' : Array.isArray(value) ? [] : null)

/** Pages with a form for something new wait for this before they open, but not for long: a form may still hold what was sent. */
export async function untilSettled() {
  const isHeld = unsettled().some(({ draft = '' }) => fieldsAt(draft) && !pageOfForm(draft))
  const settling = settleCreations()
  if (isHeld) await whileLoading(Promise.race([settling, new Promise((done) => setTimeout(done, 5000))]))
}
