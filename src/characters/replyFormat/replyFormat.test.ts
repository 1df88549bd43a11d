import { expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { defaultResponseFormat, ResponseFormatField, responseFormatFieldCount } from '../../records/responseFormat'
import { signInAs } from '../../session/signInAs'
import { contentOf } from './fieldProblems'
import { ResponseFormatController } from './ResponseFormatController'

const field = (name: string, more: Partial<ResponseFormatField> = {}) => ResponseFormatField.of({ name, type: 'STRING', ...more })
const group = (name: string, ...children: ResponseFormatField[]) => field(name, { type: 'OBJECT', children })
const choice = (...enumValues: string[]) => field('choice', { type: 'ENUM', enumValues })
const listOf = (arrayItem?: ResponseFormatField) => field('list', { type: 'ARRAY', arrayItem })

function edit(...fields: ResponseFormatField[]) {
  const tree = defaultResponseFormat()
  tree.children = [...tree.children.slice(0, 1), ...fields]
  return new ResponseFormatController({ field: tree })
}
const problemsOf = (editor: ResponseFormatController) => editor.tree.children.slice(1).map((child) => editor.problems.get(child))

test.each([
  ['a whole format', [field('mood'), choice('calm'), listOf(choice('a')), group('bag', field('mood'))], []],
  ['no name, or only blanks', [field(''), field('  ')], ['nameless', 'nameless']],
  ['a name of the main text', [field('dialog'), field('dialogue'), field('Dialog')], ['reserved', 'reserved']],
  ['a name twice, in the same letters', [field('HP'), field('HP'), field('hp')], ['duplicate', 'duplicate']],
  ['no type', [field('a', { type: undefined }), listOf()], ['typeless', 'typeless']],
  [
    'options',
    [choice(), field('b', { type: 'ENUM', enumValues: ['x', ''] }), listOf(choice())],
    ['optionless', 'emptyOption', 'optionless'],
  ],
  ['a group', [group('a'), group('b', field('')), group('c', group('d', field('e')))], Array(3).fill('unfinishedSubFields')],
])('a format tells at its fields why it cannot be saved: %s', (_, fields, problems) => {
  const editor = edit(...fields)
  expect(problemsOf(editor).filter(Boolean)).toEqual(problems)
  editor.tree.description = 'changed'
  expect(editor.canSave).toBe(!problems.length)
})

test('a name stays taken while another field changes', () => {
  const editor = edit(field('a'), field('a'), field('b'))
  editor.rename(editor.tree.children[3] as ResponseFormatField, 'c')
  expect(editor.canSave).toBe(false)
  editor.rename(editor.tree.children[2] as ResponseFormatField, 'b')
  expect(editor.canSave).toBe(true)
})

test('an unfinished format is there again after the app has ended', () => {
  signInAs('mira')
  const [editor, again] = [edit(), edit()]
  editor.start()
  editor.tree.children = [...editor.tree.children, field(''), listOf(choice('calm', '')), group('bag', field('lam'))]
  again.start()
  expect([again.hasChanges, problemsOf(again)]).toEqual([true, problemsOf(editor)])
  expect(contentOf(again.tree)).toBe(contentOf(editor.tree))
  for (const page of [editor, again]) page.close()
})

test('every change counts, and one that was taken back does not', () => {
  const editor = edit(listOf(choice('calm')))
  const item = editor.tree.children[1]?.arrayItem as ResponseFormatField
  expect([editor.hasChanges, editor.canSave]).toEqual([false, false])
  item.enumValues = ['wild']
  expect([editor.hasChanges, editor.canSave]).toEqual([true, true])
  item.enumValues = ['calm']
  item.description = ''
  expect(editor.hasChanges).toBe(true)
  item.description = undefined
  expect(editor.hasChanges).toBe(false)
})

test.each([
  ['a group with one field', group('g', field('a')), 21],
  // The room includes the fields that the group already has, because these can be replaced.
  ['a group with five', group('g', ...'abcde'.split('').map((name) => field(name))), 25],
  ['a list of groups, which counts as one', listOf(group('g', field('a'), field('b'))), 21],
])('%s leaves its editor the room that the other fields do not take', async (_, parent, capacity) => {
  const others = 10 - responseFormatFieldCount(parent)
  const editor = edit(parent, ...Array.from({ length: others }, (_, index) => field(`f${index}`)))
  const inside = parent.arrayItem ?? parent
  const before = inside.children

  const openRoute = vi.spyOn(nav, 'openRoute').mockResolvedValueOnce(undefined)
  await editor.editSubFields(parent)
  expect(openRoute.mock.lastCall?.[1]).toMatchObject({ isSubField: true, capacity })
  expect([inside.children, editor.hasChanges]).toEqual([before, false])

  openRoute.mockResolvedValueOnce(group('g', field('new')) as never)
  await editor.editSubFields(parent)
  expect(inside.children.map(({ name }) => name)).toEqual(['new'])
})
