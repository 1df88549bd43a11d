import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { english } from '../../i18n/locale'
import { switchLanguage } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { CategoryLabel, CharacterRecord, VoiceRecord } from '../../records/character'
import { DreamImage, DreamJobResult } from '../../records/imageJobs'
import { defaultResponseFormat } from '../../records/responseFormat'
import * as toasts from '../../ui/feedback/toast'
import * as dialogs from '../../ui/overlays/confirmDialog'
import * as statement from '../../ui/overlays/PublicCreationStatement'
import * as photos from '../../ui/pictures/photoInput'
import type { CharacterCreationArgs } from '../openers'
import { CharacterCreationController } from './CharacterCreationController'
import type { CharacterDraft } from './CharacterDraft'
import { CharacterEditController } from './CharacterEditController'
import type { DraftText } from './DraftText'
import { dialogueStyleText } from './dialogueStyle'
import type { DraftKind, TextName } from './draftTexts'

interface Request {
  path: string
  query: Record<string, string>
  body: RequestInit['body']
  reply: (data: unknown, code?: number) => Promise<void>
}
let requests: Request[]
const settle = () => new Promise((done) => setTimeout(done))
const asked = (path: string) => requests.filter((request) => request.path === path)
const latest = (path: string) => asked(path).at(-1) as Request
const create = '/v1/ai/role/complete'
const update = '/v1/ai/role/update'

beforeEach(async () => {
  await switchLanguage(english)
  requests = []
  vi.stubGlobal(
    'fetch',
    (url: string, init: RequestInit) =>
      new Promise<Response>((answer) => {
        const { pathname, searchParams } = new URL(url, 'http://api')
        const reply = async (data: unknown, code = 8200) => {
          answer(Response.json({ code, data, msg: 'No' }))
          await settle()
        }
        if (pathname === '/v1/ai/role/page') return reply({ list: [] })
        if (pathname === '/v1/ai/role/c1') return reply(null)
        requests.push({ path: pathname, query: Object.fromEntries(searchParams), body: init.body, reply })
      }),
  )
  vi.spyOn(toasts, 'showToast').mockImplementation(() => {})
  vi.spyOn(photos, 'avatarSquareFile').mockResolvedValue(new Blob(['square']))
  vi.spyOn(statement, 'showPublicCreationStatement').mockResolvedValue(true)
  vi.spyOn(nav, 'closeRoutesUntil').mockReturnValue()
  vi.spyOn(nav, 'openRoute').mockResolvedValue(undefined)
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

const fantasy = CategoryLabel.of({ categoryId: '1', name: 'Fantasy', type: 'MAIN_TYPE' })
const kept = DreamImage.of({ jobId: 'j1', imageUrl: 'https://p/1', imageDescription: 'A pilot', paintStyleId: '3' })

function write(draft: CharacterDraft, texts: Partial<Record<TextName, string>>) {
  for (const [name, value] of Object.entries(texts)) {
    const text = draft.texts[name as TextName]
    if (text) text.value = value
  }
}
const finished = { aiName: ' Ada ', age: '30', openingSpeech: 'Hi', backStory: 'Flies', chatPrompt: 'Laws', aiDescription: 'Shy' }
function open(kind: DraftKind, args: CharacterCreationArgs = {}) {
  const form = new CharacterCreationController(kind, { album: kept, ...args })
  form.start()
  const { draft } = form
  write(draft, finished)
  Object.assign(draft, { gender: 'female', mainCategory: fantasy, copyright: 'ORIGINAL' })
  form.privacy = 'PUBLIC'
  return form
}
const sentForm = async () => Object.fromEntries(await new Response(latest(create).body).formData())

test.each<[string, DraftKind, TextName, string, string, boolean]>([
  ['40 characters and a blank', 'v2', 'aiName', 'en', `${'x'.repeat(40)} `, true],
  ['one too many', 'v2', 'aiName', 'en', 'x'.repeat(41), false],
  ['half as many in Chinese', 'v2', 'aiName', 'zh-CN', '名'.repeat(21), false],
  ['English as long as in English', 'v2', 'aiName', 'zh-CN', 'x'.repeat(40), true],
  ['20 emoji of many units each', 'v2', 'aiName', 'ja-JP', '👩‍🚀'.repeat(20), true],
  ['an age with blanks', 'v2', 'age', 'en', ' 18 ', true],
  ['a child', 'v2', 'age', 'en', '17', false],
  ['half a year', 'v2', 'age', 'en', '18.5', false],
  ['no species', 'v2', 'race', 'en', '', true],
  ['an introduction in any language', 'v2', 'backStory', 'zh-CN', '字'.repeat(1025), false],
  ['blank axioms', 'sandbox', 'chatPrompt', 'en', ' \n', false],
])('%s: the form can be published or not', async (_case, kind, name, locale, value, isValid) => {
  await switchLanguage(new Intl.Locale(locale))
  const form = open(kind)
  write(form.draft, { [name]: value })
  expect(form.isFormValid).toBe(isValid)
})

test('a text that the back end has accepted before can be saved again, however long it is', () => {
  const { texts } = open('v2').draft
  const personality = texts.personality as DraftText
  personality.value = personality.accepted = '字'.repeat(300)
  expect(personality.isFinished).toBe(true)
  personality.value += '。'
  expect(personality.isFinished).toBe(false)
})

test('Japanese authors are not asked for the copyright', async () => {
  const form = open('v1')
  form.draft.copyright = undefined
  const before = form.isFormValid
  await switchLanguage(new Intl.Locale('ja-JP'))
  expect([before, form.isFormValid]).toEqual([false, true])
})

test('what the AI writes leaves alone what was typed meanwhile, and what it has nothing for', async () => {
  vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('confirm')
  const { draft, help } = open('v2')
  write(draft, { race: 'Elf', lore: 'Old' })
  const writing = help.design.write()
  await settle()
  write(draft, { speech: 'Softly' })
  draft.gender = 'other'
  const core = { name: 'Mo', age: 44, gender: 'MALE', personalityKeywords: ['a', 'b'], speakingStyle: 'Loud', backgroundStory: '' }
  await latest('/v1/ai/role/generate/basic/v2').reply(core)
  await writing
  const { aiName, age, race, personality, lore, speech } = draft.texts
  expect([aiName, age, race, personality, lore, speech].map((text) => text?.value)).toEqual(['Mo', '44', 'Elf', 'a, b', 'Old', 'Softly'])
  expect(draft.gender).toBe('other')
})

test('the AI replaces typed texts only after a question, and its own without one', async () => {
  const question = vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('cancel')
  const { draft, help } = open('v1')
  await help.persona.write()
  expect(asked('/v1/ai/role/generate')).toEqual([])
  write(draft, { aiName: '', aiDescription: '', openingSpeech: '', backStory: '' })
  for (const written of [{ characterName: 'Mo', backStory: 'Sails' }, { characterName: 'Bo' }]) {
    const writing = help.persona.write()
    await settle()
    await latest('/v1/ai/role/generate').reply(written)
    await writing
  }
  const { aiName, backStory } = draft.texts
  expect([aiName.value, backStory?.value, question.mock.calls.length]).toEqual(['Bo', '', 1])
  expect(latest('/v1/ai/role/generate').query).toEqual({ aiSex: 'FEMALE', imageDescription: 'A pilot', language: 'ENGLISH' })
})

test('a new character is sent once, whatever is tapped, and handed to whoever asked for it', async () => {
  const complete = vi.fn()
  const form = open('v2', { complete })
  form.draft.addTag('shy')
  form.draft.addTag('a,b')
  form.draft.examples = [{ userLine: 'Say "hi"', characterLine: '' }]
  const taps = [form.publish(), form.publish()]
  await settle()
  taps.push(form.publish())
  await settle()
  await latest(create).reply({ id: 'c1' })
  await Promise.all([...taps, form.publish()])
  expect([asked(create).length, complete.mock.lastCall?.[0].id, vi.mocked(nav.openRoute).mock.calls]).toEqual([1, 'c1', []])
  const { avatarFile, dialogueStyle, ...sent } = await sentForm()
  expect([avatarFile, Object.values(JSON.parse(String(dialogueStyle))[0])]).toEqual([expect.any(File), ['Say "hi"', '']])
  expect(sent).toMatchObject({ aiName: 'Ada', age: '30', aiSex: 'FEMALE', ver: 'V2', visible: 'YES', labelNames: 'shy', jobId: 'j1' })
  expect(sent).toMatchObject({ 'categoryLabels[0].name': 'Fantasy', imageDescription: 'A pilot', language: 'ENGLISH' })
  expect(sent).not.toHaveProperty('image')
})

test('a refused character can be sent again with everything as it was; then its chat opens', async () => {
  const drawn = DreamJobResult.of({ jobId: 'j2', imageUrl: 'https://p/2', paintStyleId: '4', nsfw: true })
  const form = open('sandbox', { album: drawn })
  form.draft.responseFormat = defaultResponseFormat()
  for (const [data, code] of [
    [null, 1044],
    [{ id: 'c2' }, 8200],
  ] as const) {
    const publishing = form.publish()
    await settle()
    await latest(create).reply(data, code)
    await publishing
  }
  expect(statement.showPublicCreationStatement).not.toHaveBeenCalled()
  expect(asked(create)).toHaveLength(2)
  const sent = await sentForm()
  expect(sent).toMatchObject({ tmpJobId: 'j2', image: 'https://p/2', paintStyleId: '4', seed: '-1', nsfw: 'YES', visible: 'NO' })
  expect(sent).toMatchObject({ aiRoleType: 'SANDBOX', chatPrompt: 'Laws', responseSchema: expect.stringContaining('dialogue') })
  const [route, character] = vi.mocked(nav.openRoute).mock.lastCall ?? []
  expect([route, (character as CharacterRecord).id]).toEqual(['/character-chat', 'c2'])
})

const existing = {
  id: 'c1',
  aiName: 'Ada',
  aiSex: 'FEMALE',
  image: 'https://p/1',
  age: 30,
  backStory: 'Flies',
  openingSpeech: 'Hi',
  copyright: 'ORIGINAL',
  visible: 'YES',
  chatEditable: 'YES',
  dialogueStyle: dialogueStyleText([{ userLine: 'Say "hi"', characterLine: 'Hi' }]),
  categoryLabels: [fantasy.toJson(), { name: 'shy', type: 'OTHER' }],
}
const edit = (kind: DraftKind, more: object = {}) => {
  const form = new CharacterEditController(kind, CharacterRecord.fromJson({ ...existing, ...more }))
  form.start()
  return form
}

test('only changes are asked about before a character’s form is left', () => {
  const form = edit('v2', { verifyState: 'REFUSE', backStory: 'Flies\r\n\r\nAlone' })
  // An input turns the line breaks of older texts into its own.
  write(form.draft, { backStory: 'Flies\n\nAlone' })
  expect([form.privacy, form.isFormValid, form.questionBeforeLeaving(() => {})]).toEqual(['PRIVATE', true, undefined])
  write(form.draft, { lore: 'Born at sea' })
  expect(form.questionBeforeLeaving(() => {})).toBeDefined()
})

test('a chosen picture alone is asked about before a new character’s form is left', () => {
  const form = new CharacterCreationController('v2', { album: kept })
  form.start()
  expect(form.questionBeforeLeaving(() => {})).toBeDefined()
  form.close()
})

test('changes are saved, and examples that were taken away are gone', async () => {
  const form = edit('v2')
  expect(form.draft.examples).toEqual([{ userLine: 'Say "hi"', characterLine: 'Hi' }])
  form.draft.examples = []
  form.draft.removeTag('shy')
  write(form.draft, { aiName: 'Eve', lore: ' Born at sea ' })
  const saving = form.publish()
  await settle()
  await latest(update).reply({ id: 'c1' })
  await saving
  const sent = JSON.parse(String(latest(update).body))
  expect(sent).toMatchObject({ id: 'c1', visible: 'YES', lore: 'Born at sea', dialogueStyle: '[]', labelNames: [] })
  expect(sent.categoryLabels).toEqual([{ categoryId: '1', name: 'Fantasy', type: 'MAIN_TYPE' }])
  expect(Object.keys(sent).filter((key) => ['aiName', 'age', 'backStory', 'openingSpeech'].includes(key))).toEqual([])
  expect(nav.closeRoutesUntil).toHaveBeenCalled()
})

test.each(['v2', 'sandbox'] as const)(
  'each part is sent when it is changed, and when it is changed back after a failure: %s',
  async (kind) => {
    const form = edit(kind, { chatPrompt: 'Laws', voice: { id: 'low' } })
    const { draft, character } = form
    const texts = Object.entries(draft.texts).filter(([, { isFixed }]) => !isFixed)
    for (const [, text] of texts) text.value += '1'
    const others = {
      mainCategory: CategoryLabel.of({ categoryId: '2' }),
      tags: ['sly'],
      examples: [],
      voice: VoiceRecord.of({ id: 'high' }),
    }
    Object.assign(draft, others, { chatEditable: false, dreamAccessScope: 'FOLLOWERS', copyright: 'FAN_CREATION' })
    const sent: object[] = []
    for (const code of [500, 8200]) {
      const saving = form.publish()
      await settle()
      await latest(update).reply({ id: 'c1' }, code)
      await saving
      sent.push(JSON.parse(String(latest(update).body)))
      draft.read(character)
    }
    const parts = ['accessScope', 'categoryLabels', 'chatEditable', 'copyright', 'dialogueStyle', 'labelNames', 'speechId']
    const names = [...texts.map(([name]) => name), ...parts]
    expect(sent.map((body) => names.filter((name) => !(name in body)))).toEqual([[], []])
    expect(sent[1]).toMatchObject({ openingSpeech: 'Hi', labelNames: ['shy'], speechId: 'low', chatEditable: 'YES' })
  },
)

test('unchanged parts of a character stay as they are, including those that the form cannot show', async () => {
  const schema = { type: 'object', properties: { a: { type: 'object', properties: { b: { type: 'object', properties: {} } } } } }
  const unseen = { dialogueStyle: 'In verse', responseSchema: JSON.stringify(schema) }
  const form = edit('sandbox', { chatPrompt: 'Laws', accessScope: 'FOLLOWERS', voice: { id: 'low' }, ...unseen })
  const saving = form.publish()
  await settle()
  await latest(update).reply({ id: 'c1' })
  await saving
  const sent = JSON.parse(String(latest(update).body))
  const { responseSchema } = unseen
  expect(sent).toEqual({ id: 'c1', visible: 'YES', responseSchema, visibleField: expect.stringContaining('"name":"a"') })
})
