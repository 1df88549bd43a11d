import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../kit/navigator'
import { register, registerFor } from '../kit/registry'
import { apiGet, apiPost } from '../service/api/ApiService'
import { postAppEvent } from '../service/events'
import { fakeBackEnd, noConnection } from '../service/fakeBackEnd'
import { forgetTexts } from '../service/unsentTexts'
import { creation, sameTexts } from './creations'
import { FormController } from './FormController'
import { entered } from './formFields'
import { signInAs } from './signInAs'
import { UnsentTexts } from './UnsentTexts'

const showToast = vi.hoisted(() => vi.fn())
vi.mock('../ui/feedback/toast', () => ({ showToast }))

interface Letter {
  id: string
  to: string
  text: string
}
let letters: Letter[]
let isCut = false
const post = (body: unknown) => letters.push({ ...(body as Letter), id: `l${letters.length}` })
const backEnd = fakeBackEnd({
  GET: () => (isCut ? noConnection() : [...letters]),
  POST: ({ body }) => letters[post(body) - 1],
})

const openEditor = vi.fn()
const makeLetter = creation<Letter, Omit<Letter, 'id'>>({
  kind: 'letter',
  look: () => apiGet('/letters', (data) => data as Letter[]),
  isResult: sameTexts('to', 'text'),
  editor: ({ id }) => [`letter ${id}`, () => openEditor(id)],
  isOther: (changes) => 'to' in changes,
})
class Form extends FormController {
  @entered accessor to = ''
  @entered accessor text = ''
  override onInit() {
    this.keepEntered({ new: 'letter' })
  }
  send() {
    const { to, text } = this
    return makeLetter({ to, text }, () => apiPost('/letters', (data) => data as Letter, { to, text }), this.draftId)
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

beforeEach(() => {
  signInAs('mira')
  letters = [{ id: 'old', to: 'Od', text: 'Dear' }]
  openEditor.mockClear()
  showToast.mockClear()
  isCut = false
  void nav.openPage(() => null)
})
afterEach(() => {
  nav.closeRoutesUntil(() => false)
  forgetTexts('mira')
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

test.each<[string, boolean, Partial<Form>, [shown: string, edited: string, texts: string]]>([
  ['is there', true, {}, ['Od: Dear', '', 'Dear,Dear']],
  ['is there, and was written on', true, { text: 'Dearest' }, ['closed', '{"text":"Dearest"}', 'Dear,Dear']],
  ['is there, and was emptied', true, { text: '' }, ['closed', '{"text":""}', 'Dear,Dear']],
  ['is there, and became another', true, { to: 'Noor' }, ['Noor: Dear', '', 'Dear,Dear,Dear']],
  ['never arrived', false, {}, ['Od: Dear', '', 'Dear,Dear']],
])('a form stays open when the connection is back; sent again, what %s is not made twice', async (_case, arrives, changes, expected) => {
  const form = Object.assign(open(), dear)
  await loseReply(form, arrives)
  Object.assign(form, changes)
  await connect()
  expect(form.shown).toBe(`${form.to}: ${form.text}`)
  await form.send()
  const edited = new UnsentTexts('letter l1').read().typed
  expect([form.shown, edited, letters.map(({ text }) => text).join()]).toEqual(expected)
  expect(openEditor).toHaveBeenCalledTimes(edited ? 1 : 0)
})

test('whoever leaves the form is told what was made, and the next one begins empty', async () => {
  const form = Object.assign(open(), dear)
  await loseReply(form)
  await connect()
  expect(toasts()).toEqual([])
  nav.closePageOf(form)
  await new Promise((done) => setTimeout(done))
  expect(toasts()).toEqual(['create_success'])
  expect(open().shown).toBe(': ')
})

test.each([
  ['what was written since the reply was lost is still there', 'Dearest', 'Od: Dearest'],
  ['a form without changes begins empty', 'Dear', ': '],
])('when the app has ended, %s', async (_case, text, expected) => {
  const form = Object.assign(open(), dear)
  await loseReply(form)
  form.text = text
  const kept = new UnsentTexts('new letter').read().typed
  const sent = new UnsentTexts('new letter/sent').read().typed
  nav.closePageOf(form)
  new UnsentTexts('new letter').keepTyped(kept)
  new UnsentTexts('new letter/sent').keepTyped(sent)
  await connect()
  expect(open().shown).toBe(expected)
})

test('without a connection nothing is sent again', async () => {
  const form = Object.assign(open(), dear)
  await loseReply(form)
  form.text = 'Dearest'
  expect((await form.send()).error).toBeDefined()
  expect([form.closed, letters.length]).toEqual([false, 2])
  isCut = false
  // The form has closed, and the user knows why.
  expect((await form.send()).error?.message).toBe('')
  expect([form.closed, letters.length, openEditor.mock.calls]).toEqual([true, 2, [['l1']]])
})
