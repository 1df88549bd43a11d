import { observable } from 'mobx'
import { expect, test } from 'vitest'
import { AppController } from './AppController'
import { signInAs } from './signInAs'

class Form extends AppController {
  @observable accessor text = 'as it was'
  override onInit() {
    this.keepEntered('form', this, ['text'])
  }
}
function open() {
  const form = new Form()
  form.start()
  return form
}
function signIn(id: string) {
  signInAs(id)
}
const endSession = () => {
  signInAs()
}

test.each<[string, ((form: Form) => void)[], string]>([
  ['the page is left', [(form) => form.close()], 'as it was'],
  ['the phone ends the app', [], 'half a th'],
  ['the session ends', [endSession, (form) => form.close()], 'half a th'],
])('what was typed, once %s', (_end, steps, left) => {
  signIn('mira')
  const form = open()
  form.text = 'half a th'
  for (const step of steps) step(form)
  signIn('noor')
  const others = open()
  expect(others.text).toBe('as it was')
  others.close()
  signIn('mira')
  const again = open()
  expect(again.text).toBe(left)
  again.close()
})
