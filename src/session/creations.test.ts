import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Controller } from '../kit/controller'
import { nav } from '../kit/navigator'
import { register, registerFor } from '../kit/registry'
import { alone, readStoredValue, storedKeys, writeStoredValue } from '../phone/keyValueStore'
import { ApiService, apiGet, apiPost, apiPut } from '../service/api/ApiService'
import { sessionOver } from '../service/api/result'
import { postAppEvent } from '../service/events'
import { fakeBackEnd, noConnection } from '../service/fakeBackEnd'
import { holdRecords } from '../service/heldRecords'
import { forgetTexts } from '../service/unsentTexts'
import { creation, sameTexts, untilSettled } from './creations'
import { FormController } from './FormController'
import { entered } from './formFields'
import { sessionService } from './SessionService'
import { signInAs } from './signInAs'

const showToast = vi.hoisted(() => vi.fn())
vi.mock('../ui/feedback/toast', () => ({ showToast }))

interface Letter {
  id: string
  to: string
  text: string
}
let letters: Letter[]
let isCut = false
/** A service words texts a little differently. */
const stored = ({ to, text }: Letter) => ({ to: to.trim(), text: text.replace(/“|”/g, '"').replace(/\n+/g, '\n') })
const post = (body: unknown) => letters.push({ ...stored(body as Letter), id: `l${letters.length}` })
const backEnd = fakeBackEnd({
  GET: () => (isCut ? noConnection() : [...letters]),
  POST: ({ body }) => letters[post(body) - 1],
  PUT: ({ body }) => Object.assign(letters.find(({ id }) => id === (body as Letter).id) ?? {}, body),
})
const letter = (data: unknown) => data as Letter

const makeLetter = creation<Letter, Omit<Letter, 'id'>>({
  kind: 'letter',
  look: () => apiGet('/letters', (data) => data as Letter[]),
  isResult: sameTexts('to', 'text'),
  change: ({ id }, { to, text }, said) => (to === said.to ? apiPut('/letters', letter, { id, text }) : undefined),
})
class Form extends FormController {
  @entered accessor to = ''
  @entered accessor text = ''
  override onInit() {
    this.keepEntered({ new: 'letter' })
  }
  send() {
    const { to, text } = this
    return makeLetter({ to, text }, () => apiPost('/letters', letter, { to, text }), this.draftId)
  }
  get shown() {
    return this.closed ? 'closed' : `${this.to}: ${this.text}`
  }
}
function open() {
  void nav.openPage(() => null)
  const form = new Form()
  registerFor(nav.top, () => register(form))
  return form
}
const connect = async () => {
  isCut = false
  postAppEvent('socketIOConnected')
  await new Promise((done) => setTimeout(done))
}

function enter(user?: string) {
  signInAs(user)
  ApiService.token = sessionService.sessionToken
  ApiService.userId = user
}
beforeEach(() => {
  vi.useFakeTimers().setTimerTickMode('nextTimerAsync')
  enter('mira')
  letters = [{ id: 'old', to: 'Od', text: 'Dear' }]
  showToast.mockClear()
  isCut = false
  void nav.openPage(() => null)
})
afterEach(() => {
  nav.closeRoutesUntil(() => false)
  forgetTexts('mira')
  vi.useRealTimers()
})

async function loseReply(form: Form, arrives = true) {
  backEnd.answers.POST = ({ body }) => {
    isCut = true
    if (arrives) post(body)
    return noConnection()
  }
  expect((await form.send()).error).toBeDefined()
  backEnd.answers.POST = ({ body }) => letters[post(body) - 1]
}
const dear = { to: 'Od', text: 'Dear' }
const toasts = () => showToast.mock.calls.flat()
const texts = () => letters.map(({ text }) => text).join()

test.each<[string, boolean, Partial<Form>, string]>([
  ['is there', true, {}, 'Dear,Dear'],
  ['is there, and was written on', true, { text: 'Dearest' }, 'Dear,Dearest'],
  ['is there, and became another', true, { to: 'Noor' }, 'Dear,Dear,Dear'],
  ['never arrived', false, {}, 'Dear,Dear'],
])('a form stays open when the connection is back; sent again, what %s is not made twice', async (_case, arrives, changes, expected) => {
  const form = Object.assign(open(), dear)
  await loseReply(form, arrives)
  Object.assign(form, changes)
  await connect()
  expect(form.shown).toBe(`${form.to}: ${form.text}`)
  expect((await form.send()).data).toMatchObject({ to: form.to, text: form.text })
  expect(texts()).toBe(expected)
})

test('it is known again by its letters, and after a change whose reply was lost as well', async () => {
  const form = Object.assign(open(), { to: 'Od ', text: '“Wait!”\n\n她说：“等等。”🌙' })
  await loseReply(form)
  await connect()
  form.text = 'Wait!'
  const { PUT } = backEnd.answers
  backEnd.answers.PUT = ({ body }) => Object.assign(letters[1] ?? {}, body) && noConnection()
  expect((await form.send()).error).toBeDefined()
  Object.assign(backEnd.answers, { PUT })
  // So late that the lost change cannot come after the next one.
  await seconds(10)
  form.text = '「待って」'
  expect((await form.send()).error).toBeUndefined()
  expect(texts()).toBe('Dear,「待って」')
})

test.each([
  ['somebody else writes, nothing more of it is sent', 'noor', 'Dear,Dear,Hello'],
  ['the same user sends it again, it is there once', 'mira', 'Dear,Dearest'],
])('when the session ends while a form that was sent before hangs, and %s', async (_case, next, expected) => {
  const form = Object.assign(open(), dear)
  await loseReply(form)
  form.text = 'Dearest'
  const { promise: hanging, resolve: end } = Promise.withResolvers<void>()
  backEnd.answers.GET = () => hanging.then(noConnection)
  const sending = form.send()
  enter()
  enter(next)
  isCut = false
  Object.assign(backEnd.answers, { GET: () => [...letters] })
  const again = open()
  if (!again.text) Object.assign(again, { to: 'Od', text: 'Hello' })
  const reply = again.send()
  end()
  expect([(await sending).error, (await reply).error]).toEqual([sessionOver, undefined])
  expect(texts()).toBe(expected)
})

test('whoever leaves the form is told and shown what was made, and the next one begins empty', async () => {
  const list = register(new (class extends Controller {})())
  const reread = vi.fn()
  holdRecords(list, { reread })
  const form = Object.assign(open(), dear)
  await loseReply(form)
  await connect()
  expect(toasts()).toEqual([])
  nav.closePageOf(form)
  await new Promise((done) => setTimeout(done))
  expect([toasts(), reread.mock.calls.length]).toEqual([['create_success'], 1])
  expect(open().shown).toBe(': ')
  list.close()
})

function endApp(form: Form) {
  const kept = storedKeys(alone).map((key) => [key, readStoredValue(key)] as const)
  nav.closePageOf(form)
  for (const [key, value] of kept) writeStoredValue(key, value)
}
const seconds = (count: number) => new Promise((done) => setTimeout(done, count * 1000))

test.each(
  [1, 4, 8].flatMap((needed) => [
    { needed, between: 'form stays open' },
    { needed, between: 'app ends' },
  ]),
)(
  'what breaks off and takes the back end $needed s is there once, though it is sent again after 7 s; meanwhile the $between',
  async ({ needed, between }) => {
    const { POST = '' } = backEnd.answers
    backEnd.answers.POST = ({ body }) => {
      void seconds(needed).then(() => post(body))
      return noConnection()
    }
    let form = Object.assign(open(), dear)
    const start = Date.now()
    const { error } = await form.send()
    expect(!error).toBe(needed === 1)
    Object.assign(backEnd.answers, { POST })
    if (between === 'app ends') {
      endApp(form)
      form = open()
    }
    await connect()
    await seconds(7 - (Date.now() - start) / 1000)
    if (error && form.text) expect((await form.send()).error).toBeUndefined()
    await seconds(10)
    expect(texts()).toBe('Dear,Dear')
  },
)

test('what the back end has is not in its form any more when the app ends at that moment', async () => {
  const form = Object.assign(open(), dear)
  await form.send()
  endApp(form)
  expect(open().shown).toBe(': ')
})

test.each([
  ['what was written since the reply was lost is still there', 'Dearest', 'Od: Dearest'],
  ['a form without changes begins empty', 'Dear', ': '],
])('when the app has ended, %s', async (_case, text, expected) => {
  const form = Object.assign(open(), dear)
  await loseReply(form)
  form.text = text
  endApp(form)
  await connect()
  expect(open().shown).toBe(expected)
})

test('without a connection nothing is sent again', async () => {
  const form = Object.assign(open(), dear)
  await loseReply(form)
  form.text = 'Dearest'
  expect((await form.send()).error).toBeDefined()
  expect(texts()).toBe('Dear,Dear')
})

test('a form that was left without a connection is not gone on with in the next one', async () => {
  const form = Object.assign(open(), dear)
  await loseReply(form)
  nav.closePageOf(form)
  await new Promise((done) => setTimeout(done))
  await untilSettled()
  const next = Object.assign(open(), { to: 'Od', text: 'Farewell' })
  isCut = false
  await next.send()
  await connect()
  expect([texts(), toasts()]).toEqual(['Dear,Dear,Farewell', ['create_success']])
})
