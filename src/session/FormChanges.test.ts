import { expect, test, vi } from 'vitest'
import { CategoryLabel, CharacterRecord } from '../records/character'
import { listOf } from '../records/record'
import { WorldBookRecord } from '../records/worldBook'
import { tellRead } from '../service/heldRecords'
import * as dialogs from '../ui/overlays/confirmDialog'
import type { Work } from './FormChanges'
import { FormController } from './FormController'
import { entered, enteredAs, partOf } from './formFields'
import { signInAs } from './signInAs'
import { UnsentTexts } from './UnsentTexts'

interface Letter {
  text: string
  tags: string[]
}
class Form extends FormController {
  @entered accessor text = ''
  @enteredAs(listOf(partOf(CategoryLabel, 'name'))) accessor tags: readonly CategoryLabel[] = []
  @entered accessor place: string | undefined

  constructor(
    private readonly letter: WorldBookRecord,
    private readonly work: Work,
  ) {
    super()
    this.show()
  }
  override onInit() {
    this.keepEntered(this.work)
    void this.followRecord(
      () => this.letter,
      this.show,
      async () => ({ data: undefined }),
      { text: 'edit' },
    )
  }
  /** Returns what it asks about. */
  async save() {
    const ask = vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('cancel')
    const { error } = await this.saveNewest(async () => ({ data: 'saved' }))
    const asked = ask.mock.calls.map(([{ content }]) => content).join()
    ask.mockRestore()
    expect(!!error).toBe(!!asked)
    return asked
  }
  private show = () => {
    this.text = this.letter.name ?? ''
    this.tags = this.letter.labels ?? []
  }
  take = (letter: Letter) => tellRead(recordOf(letter))
  get shown() {
    return [this.text, this.tags.map(({ name }) => name).join(), this.place, this.hasChanges]
  }
}
const recordOf = ({ text, tags }: Letter) =>
  WorldBookRecord.of({ id: 'letter', name: text, labels: tags.map((name) => CategoryLabel.of({ name })) })
const letter: Letter = { text: 'Dear', tags: ['short'] }
function open(work: Work = 'letter 1', given = letter) {
  const form = new Form(recordOf(given), work)
  form.start()
  return form
}

test.each<[string, ((form: Form) => void)[], string]>([
  ['the page is left', [(form) => form.close()], 'Dear'],
  ['the phone ends the app', [], 'Dear Od'],
  ['the session ends', [() => signInAs(), (form) => form.close()], 'Dear Od'],
])('what was typed, once %s', (_end, steps, left) => {
  signInAs('mira')
  const form = open()
  form.text = 'Dear Od'
  for (const step of steps) step(form)
  signInAs('noor')
  const others = [open(), open('letter 2')]
  expect(others.map(({ text }) => text)).toEqual(['Dear', 'Dear'])
  for (const other of others) other.close()
  signInAs('mira')
  const again = open()
  expect([again.text, open('letter 2').text]).toEqual([left, 'Dear'])
  again.close()
})

test('a newer record fills what the user has not touched, while the form is open and after the app has ended', () => {
  signInAs('mira')
  const form = open()
  form.tags = [CategoryLabel.of({ name: 'sad' })]
  form.place = 'Pier'
  form.take({ text: 'Dearest', tags: ['long'] })
  expect(form.shown).toEqual(['Dearest', 'sad', 'Pier', true])
  const again = open('letter 1', { text: 'Hello', tags: ['late'] })
  expect(again.shown).toEqual(['Hello', 'sad', 'Pier', true])
  again.take({ text: 'Hello', tags: ['sad'] })
  again.place = undefined
  again.text = 'Hello '
  again.take({ text: 'Hello', tags: ['sad'] })
  expect(again.shown).toEqual(['Hello ', 'sad', undefined, false])
  form.close()
  again.close()
})

test('what is changed back after it was sent is a change, until the record tells what became of that', async () => {
  signInAs('mira')
  const form = open()
  form.text = 'Hello'
  await form.save()
  form.text = 'Dear'
  expect(form.hasChanges).toBe(true)
  const again = open()
  again.take({ ...letter, text: 'Hello' })
  expect([again.text, again.hasChanges]).toEqual(['Dear', true])
  again.text = 'Hello'
  expect(again.hasChanges).toBe(false)
  again.take(letter)
  expect([again.text, again.hasChanges]).toEqual(['Dear', false])
  form.close()
  again.close()
})

test('it asks once before it replaces a text that another device has written, also after the app has ended', async () => {
  signInAs('mira')
  const form = open()
  form.text = 'Dear Od'
  const again = open('letter 1', { ...letter, text: 'Dearest' })
  for (const one of [form, again]) {
    one.take({ ...letter, text: 'Dearest' })
    expect([await one.save(), one.text, await one.save()]).toEqual(['edit\nDearest', 'Dear Od', ''])
  }
  form.close()
  again.close()
})

test.each<[string, (form: Form) => unknown]>([
  ['the same text', (form) => form.take({ ...letter, text: 'Dear Od ' })],
  ['nothing', (form) => form.take({ ...letter, text: '' })],
  [
    'other tags',
    (form) => {
      form.tags = []
      form.take({ ...letter, tags: ['long'] })
    },
  ],
  [
    'what was sent before, though its reply was lost',
    async (form) => {
      await form.save()
      form.text = 'Dear Od and Noor'
      form.take({ ...letter, text: 'Dear Od' })
    },
  ],
])('it does not ask when the back end has %s', async (_what, change) => {
  signInAs('mira')
  const form = open()
  form.text = 'Dear Od'
  await change(form)
  expect(await form.save()).toBe('')
  form.close()
})

test('of changes that an earlier version has kept, it asks about what is written after they are shown', async () => {
  signInAs('mira')
  new UnsentTexts('letter 1').keepTyped('{"text":"Dear Od"}')
  const form = open('letter 1', { ...letter, text: '' })
  form.take(letter)
  expect([form.text, await form.save()]).toEqual(['Dear Od', ''])
  form.take({ ...letter, text: 'Dearest' })
  expect(await form.save()).toBe('edit\nDearest')
  form.close()
})

test('what stands in one of two forms for the same work stays when the other is left', () => {
  signInAs('mira')
  const form = open()
  form.text = 'Dear Od'
  open().close()
  expect(open().text).toBe('Dear Od')
  form.close()
})

test('texts inside something new are deleted with it, and those inside something that exists are kept', () => {
  signInAs('mira')
  for (const [work, inside, left] of [
    [{ new: 'letter' }, 'new letter/stamp', 'Dear'],
    ['letter 1', 'letter 1/stamp', 'A ship'],
  ] as const) {
    const form = open(work)
    open(inside).text = 'A ship'
    form.close()
    const again = open(inside)
    expect(again.text).toBe(left)
    again.close()
  }
})

test('a chosen record is kept as it travels, which drafts of earlier versions rely on', () => {
  const kind = partOf(CharacterRecord, 'id', 'visible')
  const kept = { id: 'a', visible: 'NO' }
  const character = kind.read(kept, '') as CharacterRecord
  expect(character).toMatchObject({ id: 'a', visible: 'PRIVATE' })
  expect(kind.write(character)).toEqual(kept)
})
