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
  // Who it is for cannot be changed.
  editor: ({ id }, changes) => ('to' in changes ? undefined : [`letter ${id}`, () => openEditor(id)]),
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
  void nav.openPage(() => null)
})
afterEach(() => {
  nav.closeRoutesUntil(() => false)
  forgetTexts('mira')
})

const nothing = () => {}
test.each<[string, boolean, (form: Form) => void, [shown: string, next: string, edited: string, texts: string]]>([
  ['is there', true, nothing, ['closed', ': ', '', 'Dear,Dear']],
  [
    'is there, and was written on',
    true,
    (form) => Object.assign(form, { text: 'Dearest' }),
    ['closed', ': ', '{"text":"Dearest"}', 'Dear,Dear'],
  ],
  ['is there, and became another', true, (form) => Object.assign(form, { to: 'Noor' }), ['Noor: Dear', 'Noor: Dear', '', 'Dear,Dear,Dear']],
  ['is there, and was left', true, (form) => nav.closePageOf(form), ['closed', ': ', '', 'Dear,Dear']],
  ['never arrived', false, nothing, ['Od: Dear', 'Od: Dear', '', 'Dear,Dear']],
])('once there is a connection, a creation whose reply was lost %s', async (_case, arrives, change, expected) => {
  const form = Object.assign(open(), { to: 'Od', text: 'Dear' })
  backEnd.answers.POST = ({ body }) => {
    isCut = true
    if (arrives) post(body)
    return noConnection()
  }
  expect((await form.send()).error).toBeDefined()
  change(form)
  await connect()
  const next = open()
  const edited = new UnsentTexts('letter l1').read().typed
  const { shown } = form
  backEnd.answers.POST = ({ body }) => letters[post(body) - 1]
  if (shown !== 'closed') await form.send()
  expect([shown, next.shown, edited, letters.map(({ text }) => text).join()]).toEqual(expected)
  expect(openEditor).toHaveBeenCalledTimes(edited ? 1 : 0)
})

test('sent again with another text, it makes nothing new, and the text waits in the editor', async () => {
  const form = Object.assign(open(), { to: 'Od', text: 'Dear' })
  backEnd.answers.POST = ({ body }) => {
    isCut = true
    post(body)
    return noConnection()
  }
  await form.send()
  form.text = 'Dearest'
  expect((await form.send()).error).toBeDefined()
  expect([form.closed, letters.length]).toEqual([false, 2])
  isCut = false
  expect((await form.send()).error?.message).toBe('')
  expect([form.closed, letters.length, openEditor.mock.calls]).toEqual([true, 2, [['l1']]])
})
