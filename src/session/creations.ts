import { translate } from '../i18n/translate'
import { type JsonMap, writeJson } from '../kit/json'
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
// again. If it is there, it is saved, and what is new in the form becomes a change of it.

interface Creation<T extends Thing, S> extends Traces<T, S> {
  /** Stored on the phone, so never change it. */
  kind: string
  /** Tells the lists in which it appears, when the form could not. */
  tell?: (made: T) => void
  /** What its editor edits (see `Work`), and how it opens. Without an editor for these changes, they belong to something else. */
  editor?: (made: T, changes: JsonMap) => [work: string, open: () => unknown] | undefined
}
// biome-ignore lint/suspicious/noExplicitAny: creations of every kind
const creations = new Map<string, Creation<any, any>>()

/** Returns the function that makes one. `draftId` is that of its form. */
export function creation<T extends Thing, S>(made: Creation<T, S>) {
  creations.set(made.kind, made)
  return async <R>(says: S, send: (others: readonly T[]) => Promise<ApiResult<R>>, draftId = ''): Promise<ApiResult<R | T>> => {
    const form = new UnsentTexts(draftId)
    const wasSentOtherwise = () => unsettled().some(({ draft, said }) => draftId && draft === draftId && said !== writeJson(says))
    if (wasSentOtherwise()) {
      await settleCreations()
      if (wasSentOtherwise()) return { error: connectError }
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
  settled = settled.then(() => Promise.allSettled(unsettled().map(settle)))
  return settled
}
subscribeAppEvent('socketIOConnected', () => void settleCreations())

async function settle(sent: SentRequest) {
  const { userId = '' } = ApiService
  const { draft = '', kind } = sent
  const creation = creations.get(kind) as Creation<Thing, unknown>
  const { error, data: made } = await findResult(creation, sent)
  if (error) return
  forgetSent(userId, sent)
  if (!made) return
  showToast(translate('create_success'))
  creation.tell?.(made)
  const before = fieldsAt(sentFrom(draft))
  if (!before) return
  const changes = Object.entries(fieldsAt(draft) ?? {}).filter(([name, value]) => !isSame(value, before[name]))
  const news = Object.fromEntries(changes)
  const editor = changes.length ? creation.editor?.(made, news) : undefined
  if (changes.length && !editor) return
  const page = pageOfForm(draft)
  page?.close(made)
  new UnsentTexts(draft).forgetWithParts()
  if (!editor) return
  const [work, open] = editor
  new UnsentTexts(work).keepTyped(writeJson(news))
  if (page) open()
}

/** Pages with a form for something new wait for this before they open, but not for long. */
export async function untilSettled() {
  if (unsettled().length) await whileLoading(Promise.race([settleCreations(), new Promise((done) => setTimeout(done, 5000))]))
}
