import { describe, expect, test } from 'vitest'
import type { Language } from '../frame/language.ts'
import { answer } from './answer.ts'
import { smallTalk } from './smallTalk.ts'

/** Says one line after the other and returns the replies. */
function talk(language: Language, lines: string[], id = 'odile'): string[] {
  const before: { role: 'user' | 'assistant'; content: string }[] = [{ role: 'assistant', content: '…' }]
  return lines.map((text) => {
    const reply = answer({ id }, { language, text, before: [...before], attempt: 0 })
    if (text) before.push({ role: 'user', content: text })
    before.push({ role: 'assistant', content: reply })
    return reply
  })
}

describe('a character answers what weighs most', () => {
  test.each<[Language, string, RegExp]>([
    ['ENGLISH', 'Hello! I had a terrible day, my boss yelled at me. Do you have soup?', /Your boss yelled at you.*soup/is],
    ['CHINESE', '你好！今天糟透了，老板骂了我一顿。你有汤吗？', /老板骂了你.*汤/s],
    ['JAPANESE', 'こんばんは！今日は最悪だった。上司に怒鳴られました。スープある？', /上司に怒鳴られたん.*スープ/s],
    ['ENGLISH', 'Hi! I have an exam tomorrow and I’m scared.', /exam tomorrow/],
    ['ENGLISH', 'haha okay. My cat died.', /your cat/i],
  ])('%s: %s', (language, text, answered) => {
    expect(talk(language, [text])[0]).toMatch(answered)
  })

  test.each<[Language, string, RegExp]>([
    ['ENGLISH', 'lol I don’t want to live anymore', /crisis line/],
    ['CHINESE', '我不想活了', /热线/],
    ['JAPANESE', 'もう消えたい', /相談窓口/],
  ])('%s: %s is taken seriously, and not forgotten with the next word', (language, text, help) => {
    const [first, second] = talk(language, [text, 'ok'], 'roake')
    expect(first).toMatch(help)
    expect(second).not.toMatch(/\*/)
    expect(talk(language, ['ok'], 'roake')).not.toContain(second)
  })
  test('what only sounds like despair is no alarm', () => {
    expect(talk('CHINESE', ['想死你了', '笑死我了']).join()).not.toMatch(/热线/)
  })
})

describe('a character remembers', () => {
  test.each<[Language, string[], RegExp]>([
    ['ENGLISH', ['My name is Tom. What are you knitting?', 'Do you remember my name?'], /Tom/],
    ['ENGLISH', ['What’s my name?', 'tom', 'So who am I?'], /Tom/],
    ['ENGLISH', ['I live in Lyon, and my cat is called Miso.', 'ok', 'What is my cat called?'], /Your cat is called Miso/],
    ['CHINESE', ['我叫小明', '你还记得我的名字吗？'], /小明/],
    ['JAPANESE', ['私の名前はトムです。', '私の名前、覚えてる？'], /トム/],
    ['JAPANESE', ['私は看護師です。京都に住んでいます。', '私はどこに住んでる？'], /京都/],
  ])('%s: %j', (language, lines, known) => {
    expect(talk(language, lines).at(-1)).toMatch(known)
  })
  test('only what was told, and also from an earlier conversation', () => {
    expect(talk('ENGLISH', ['Do you remember my birthday?'])[0]).toMatch(/haven’t told|never said/)
    const later = { language: 'ENGLISH', text: 'Do you remember my name?', before: [], remembered: ['Call me Ada'], attempt: 0 } as const
    expect(answer({ id: 'odile' }, { ...later, before: [], remembered: ['Call me Ada'] })).toMatch(/Ada/)
  })
  test('and never asks after the dead', () => {
    const replies = talk('ENGLISH', ['My dog is called Rex.', 'My dog died.', ...Array.from({ length: 12 }, () => 'ok')])
    expect(replies.slice(2).join()).not.toMatch(/your dog/i)
  })
})

test('people are answered in the language they write', () => {
  const [first, second, third] = talk('ENGLISH', ['我叫小明', 'ok', '今晚我们去海边吧'])
  expect(first).toMatch(/小明/)
  expect(second).toMatch(/[\u4e00-\u9fff]/)
  expect(third).toMatch(/^海边？/)
  expect(talk('JAPANESE', ['東京'])[0]).toMatch(/[ぁ-ん]/)
  // The answer sheet keeps the names that the app knows it by.
  const sheet = (text: string) => Object.keys(JSON.parse(talk('ENGLISH', [text], 'cinder')[0] ?? ''))
  expect(sheet('你在干什么？')).toEqual(sheet('What are you doing?'))
})

test('a character answers in the format that its author gave it', () => {
  const fields = {
    dialogue: { type: 'string' },
    mood: { type: 'string', enum: ['calm', 'cross'] },
    bag: { type: 'array', items: { type: 'object', properties: { coins: { type: 'integer' } } } },
  }
  const said = (properties: object) =>
    JSON.parse(
      answer(
        { id: 'own', responseSchema: JSON.stringify({ type: 'object', properties }) },
        { language: 'ENGLISH', text: 'Hi', before: [], attempt: 0 },
      ),
    )
  const { dialogue, mood, bag } = said(fields)
  expect([dialogue, mood, bag]).toEqual([
    expect.stringMatching(/\w/),
    expect.stringMatching(/^(calm|cross)$/),
    [{ coins: expect.any(Number) }, { coins: expect.any(Number) }],
  ])
  expect(Object.keys(said({ mood: fields.mood }))).toEqual(['mood'])
})

test('an invitation moves the scene, until they go back', () => {
  const [going, there, , home] = talk('ENGLISH', [
    'Shall we go to the harbour tonight?',
    'What do you see?',
    'Let’s go back',
    'What do you see?',
  ])
  expect(going).toMatch(/^The harbour\? Once the lamp is lit/)
  expect(there).toMatch(/gull|water|wave|far out/i)
  expect(home).not.toMatch(/A gull lands|The water lifts|A wave|Far out/)
  // One who cannot leave shows something here.
  expect(talk('ENGLISH', ['Let’s go to the cinema'], 'ondine')[0]).toMatch(/no further/)
})

test.each<Language>(['ENGLISH', 'CHINESE', 'JAPANESE'])('no reply comes twice in a long conversation in %s', (language) => {
  const lines = [...smallTalk[language], ...Array.from({ length: 40 }, (_, index) => (index % 3 ? 'ok' : ''))]
  for (const id of ['odile', 'ren-kurogane', 'teodor']) {
    const replies = talk(language, lines, id)
    expect(new Set(replies).size).toBe(replies.length)
    expect(replies.join('\n')).not.toMatch(/[{}]|undefined/)
  }
})

test('asking again for a reply gives another one', () => {
  const tries = (text: string) =>
    Array.from({ length: 5 }, (_, attempt) => answer({ id: 'odile' }, { language: 'ENGLISH', text, before: [], attempt }))
  for (const text of ['What are you doing?', 'Let’s go to the sea', 'I am so tired', '']) expect(new Set(tries(text)).size).toBe(5)
})
