import { createElement } from 'react'
import { renderToStaticMarkup } from 'react-dom/server'
import { beforeAll, expect, test } from 'vitest'
import { switchLanguage } from '../../i18n/translate'
import { CharacterRecord } from '../../records/character'
import { ChatMessage } from '../../records/chat'
import { VisibleField } from '../../records/responseFormat'
import { MessageText } from '../messages/MessageText'
import { styledSpans } from '../messages/styledSpans'
import { ChatMessageItem } from './ChatMessageItem'
import { dialogueOfReply, renderStructuredReply, stripActionsAndAsides, withDialogue } from './structuredReply'
import { estimateReadingSeconds, voiceKeyOf } from './voiceClips'

beforeAll(() => switchLanguage(new Intl.Locale('en-US')))

test.each([
  [{ mood: 'calm', status: { hp: 7, tired: false, bag: [] }, dialog: 'Hello.' }, 'Hello.\n\nmood: calm\nstatus:\n    hp: 7\n    tired: No'],
  [{ dialogue: { said: 'Hi', thought: 'Oh' } }, '    said: Hi\n    thought: Oh'],
  [{ found: ['a lamp', '', 'a key'], wet: 'true', price: '12.50', none: null }, 'found:\n    a lamp\n    a key\nwet: Yes\nprice: 12.50'],
  [{ inner: '{"b":1,"a":2}' }, 'inner: b: 1\na: 2'],
])('a structured reply %j', (reply, text) => {
  expect(renderStructuredReply(JSON.stringify(reply))).toBe(text)
})

test('keys keep the order of the reply, and hidden ones stay away at every depth', () => {
  const fields = [
    VisibleField.of({ name: 'secret', visible: false }),
    VisibleField.of({ name: '2', subKeys: [VisibleField.of({ name: 'x', visible: false })] }),
  ]
  expect(renderStructuredReply('{"z":1,"2":{"x":1,"y":12345678901234567890},"1":3,"secret":4}', fields)).toBe(
    'z: 1\n2:\n    y: 12345678901234567890\n1: 3',
  )
})

test('a reply that is nested a thousand deep shows its beginning, and takes no time', () => {
  const reply = `{"mood":"calm","in":${'{"x":"y","in":'.repeat(1000)}1${'}'.repeat(1001)}`
  const start = performance.now()
  const text = renderStructuredReply(reply)
  expect(performance.now() - start).toBeLessThan(1000)
  expect(text).toMatch(/^mood: calm\nin:\n {4}x: y\n {4}in:\n.*: …$/s)
})

test.each(['{"dialogue": "cut off', 'Just talking {softly}', '12', `${'['.repeat(200_000)}1${']'.repeat(200_000)}`])(
  'what is no structure is shown as it came',
  (reply) => {
    expect(renderStructuredReply(reply)).toBe(reply)
  },
)

test.each([
  [
    '{"mood":"calm","dialogue":"Hi","2":1,"1":12345678901234567890}',
    'Hi',
    '{"mood":"calm","dialogue":"New \\"text\\"","2":1,"1":12345678901234567890}',
  ],
  ['{"dialog":"Hi"}', 'Hi', '{"dialog":"New \\"text\\""}'],
  ['{"dialogue":{"said":"Hi"}}', '', undefined],
  ['{"mood":"calm"}', '', undefined],
  ['Hi', 'Hi', 'New "text"'],
])('only what is said can be rewritten: %s', (reply, editable, rewritten) => {
  expect(dialogueOfReply(reply)).toBe(editable)
  if (rewritten) expect(withDialogue(reply, 'New "text"')).toBe(rewritten)
})

test.each([
  ['**bold** and *act* (aside)', ['bold:bold', 'plain: and ', 'aside:*act*', 'plain: ', 'aside:(aside)']],
  ['****', ['plain:****']],
  ['（笑）(a(b)c)', ['aside:（笑）', 'plain:(a', 'aside:(b)', 'plain:c)']],
  ['*one\ntwo*', ['plain:*one\ntwo*']],
])('%s is styled', (text, spans) => {
  expect(styledSpans(text).map(({ kind, text }) => `${kind}:${text}`)).toEqual(spans)
})

test.each([
  [3, '<strong>H</strong>'],
  [7, '<strong>Hi</strong> '],
  [9, '<strong>Hi</strong> 🙂'],
])('of a text in bold and more, %i letters have appeared', (shownLength, html) => {
  const shown = renderToStaticMarkup(createElement(MessageText, { text: '**Hi** 🙂.', shownLength }))
  expect(shown.replace(/ class="[^"]*"/g, '')).toBe(html)
})

test('a voice reads neither actions nor asides', () => {
  expect(stripActionsAndAsides('*smiles* Hello （quietly）(a(b))')).toBe(' Hello (a)')
  expect(Math.ceil(estimateReadingSeconds('一二三四五六七八九十一二', 'CHINESE'))).toBe(2)
  expect(Math.ceil(estimateReadingSeconds('one two three four five six seven', 'ENGLISH'))).toBe(3)
  expect(voiceKeyOf('你好', 'm', 'v', '')).toBe('374f25847ac370a19d5112ce4620a0ed')
})
test('the length beside a structured reply is that of what is said', () => {
  const content = JSON.stringify({ dialogue: '你好，我在。', mood: '平静而又有一点点好奇', place: '灯塔下面的小屋' })
  const sandbox = CharacterRecord.of({ aiRoleType: 'SANDBOX', language: 'CHINESE' })
  expect(new ChatMessageItem(ChatMessage.of({ role: 'assistant', content }), sandbox).voiceSeconds).toBe(1)
})
