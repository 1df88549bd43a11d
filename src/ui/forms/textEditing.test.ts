import { expect, test } from 'vitest'
import { type EditingOptions, TextEditing } from './textEditing'

/** An input whose owner keeps the text, as a form does. */
function inputWith(options: EditingOptions, text = '') {
  const editing = new TextEditing()
  const field = {
    value: '',
    selectionStart: 0,
    selectionEnd: 0,
    setSelectionRange: (start: number, end: number) => Object.assign(field, { selectionStart: start, selectionEnd: end }),
  }
  const owner = {
    text,
    set(next: string) {
      owner.text = next
      editing.give(field, next)
    },
  }
  editing.options = { ...options, onChanged: owner.set }
  owner.set(text)
  const change = (value: string) => {
    field.value = value
    field.selectionEnd = value.length
    editing.edit(field)
  }
  return { editing, field, owner, change }
}

test('the limit waits until a text is composed', () => {
  const { editing, field, owner, change } = inputWith({ maxLength: 3 }, '你')
  editing.startComposing()
  change('你haoshijie')
  expect(field.value).toBe('你haoshijie')
  expect(owner.text).toBe('你haoshijie')
  field.value = '你好世界'
  field.selectionEnd = 4
  editing.endComposing(field)
  expect([field.value, owner.text]).toEqual(['你好世', '你好世'])
})

test('a text that the owner sets during a composition does not break it', () => {
  const { editing, field, owner, change } = inputWith({})
  editing.startComposing()
  change('ni')
  owner.set('from elsewhere')
  expect(field.value).toBe('ni')
})

test('the owner can clear a text whose composition ended without a change', () => {
  const { editing, field, owner, change } = inputWith({})
  editing.startComposing()
  change('hello')
  editing.endComposing(field)
  owner.set('')
  expect(field.value).toBe('')
})

test('what may not be entered never arrives', () => {
  const { field, owner, change } = inputWith({ filter: (text) => text.replace(/\D/g, ''), maxLength: 3 })
  change('1a2b3c4')
  expect([field.value, owner.text]).toEqual(['123', '123'])
})

test.each([
  ['more than fits', 'abc', 'd', [1, 1], true],
  ['a mark on the last letter', 'abe', '\u0301', [3, 3], false],
  ['what takes the place of a part', 'abc', 'd', [1, 2], false],
  ['what there is room for', 'ab', 'd', [1, 1], false],
] as const)('typing is refused where nothing of it would stay: %s', (_case, text, typed, [start, end], expected) => {
  const { editing, field } = inputWith({ maxLength: 3 }, text)
  field.setSelectionRange(start, end)
  expect(editing.refuses(field, typed)).toBe(expected)
  editing.startComposing()
  expect(editing.refuses(field, typed)).toBe(false)
})
