import { autorun } from 'mobx'
import { describe, expect, test, vi } from 'vitest'
import { parseJson, parseOrderedJson, writeJson } from '../kit/json'
import { CharacterRecord, VoiceRecord } from './character'
import { Conversation, RichChatMessage } from './chat'
import { filled, integer, listOf, nested, record, text } from './record'
import { UserRecord } from './user'

describe('JSON', () => {
  test.each<[string, unknown]>([
    [
      '{"id":9007199254740993,"list":[-12345678901234567890,1234567890123456]}',
      { id: 9007199254740993n, list: [-12345678901234567890n, 1234567890123456] },
    ],
    ['{"text":"a \\",9007199254740993,\\\\","seed":9007199254740993}', { text: 'a ",9007199254740993,\\', seed: 9007199254740993n }],
    ['["9007199254740993",1.5,1e+21]', ['9007199254740993', 1.5, 1e21]],
    ['9007199254740993', 9007199254740993n],
  ])('keeps every digit of long integers: %s', (json, value) => {
    expect(parseJson(json)).toEqual(value)
    expect(writeJson(value)).toBe(json)
  })

  test('keeps the order of keys that are numbers', () => {
    const json = '{"mood":{"type":"string"},"2":[{"b":1,"1":2}],"1":"\\"3\\":","":null}'
    const value = parseOrderedJson(json) as Map<string, unknown>
    expect([...value.keys()]).toEqual(['mood', '2', '1', ''])
    expect(value.get('1')).toBe('"3":')
    expect(writeJson(value)).toBe(json)
  })

  test('a text that breaks off, full of escaped quotes, is refused at once', () => {
    const start = performance.now()
    expect(() => parseOrderedJson(`{"text":"${'\\"'.repeat(50_000)}`)).toThrow(SyntaxError)
    expect(performance.now() - start).toBeLessThan(1000)
  })
})

describe('a record', () => {
  test.each([null, undefined, [], 5, 'text'])('read from %j is empty', (json) => {
    expect(VoiceRecord.fromJson(json)).toEqual(new VoiceRecord())
    expect(VoiceRecord.fromJson(json)).toMatchObject({ name: undefined, tags: [] })
  })

  test.each([
    [CharacterRecord, { aiName: 5 }, 'aiName is not a text'],
    [CharacterRecord, { version: '3' }, 'version is not an integer'],
    [CharacterRecord, { heat: 1.5 }, 'heat is not an integer'],
    [CharacterRecord, { verifyState: 3 }, 'verifyState is not a text'],
    [CharacterRecord, { creator: { nickname: [] } }, 'nickname is not a text'],
    [Conversation, { top: 'YES' }, 'top is not a truth value'],
    [RichChatMessage, { images: {} }, 'images is not a list'],
  ])('%o fails on a value of the wrong kind: %j', (type, json, message) => {
    expect(() => (type as { fromJson(json: unknown): unknown }).fromJson(json)).toThrow(message)
  })

  test('writes every key, unset ones as null, and reads back what it wrote', () => {
    expect(new VoiceRecord().toJson()).toEqual({
      auditionUrl: null,
      description: null,
      id: null,
      language: null,
      name: null,
      sex: null,
      voiceId: null,
      voiceModelId: null,
      tags: [],
    })
    const character = CharacterRecord.fromJson({ id: '1', seed: 9007199254740993n, voice: { tags: [1, 'low'] }, ver: 'V2' })
    const stored = writeJson({ last: character })
    expect(stored).toContain('"seed":9007199254740993')
    const back = CharacterRecord.fromJson((parseJson(stored) as { last: unknown }).last)
    expect(back.toJson()).toEqual(character.toJson())
    expect(back).toMatchObject({ seed: 9007199254740993n, formVersion: 'V2', voice: { tags: ['1', 'low'] } })
  })

  test('holds answers as truth values, which travel as they came', () => {
    const json = { nsfw: 'YES', isCollect: 'NO', visible: 'NULL', chatEditable: null }
    const character = CharacterRecord.fromJson(json)
    expect(character).toMatchObject({ nsfw: true, isCollect: false, visible: 'NULL', chatEditable: undefined })
    expect(character.toJson()).toMatchObject(json)
  })

  test('tells its readers of a change, also of one through another holder', () => {
    const user = UserRecord.fromJson({ id: '1', nickname: 'Ada' })
    const character = CharacterRecord.of({ creator: user })
    const seen = vi.fn()
    const stop = autorun(() => seen(character.creator?.nickname))
    user.nickname = 'Eve'
    user.takeSetFieldsOf(UserRecord.of({ nickname: 'Kim' }))
    stop()
    expect(seen.mock.calls).toEqual([['Ada'], ['Eve'], ['Kim']])
  })

  test('has its own copy of default lists, and a copied record is independent', () => {
    const one = new VoiceRecord()
    one.tags.push('calm')
    expect(new VoiceRecord().tags).toEqual([])
    const copy = one.copy({ name: 'Calm' })
    expect([one.name, copy.name, copy.tags]).toEqual([undefined, 'Calm', ['calm']])
    expect(() => VoiceRecord.of({ ...one })).toThrow('copy()')
  })

  test('refuses what it has no field for, instead of never sending it', () => {
    const values = { name: 'Calm', pitch: 3 }
    expect(() => VoiceRecord.of(values)).toThrow('no field pitch')
    expect(() => new VoiceRecord().copy(values)).toThrow('no field pitch')
  })

  test('may extend another and replace its fields', () => {
    class Item extends record({ id: text, count: integer }) {
      get doubled() {
        return (this.count ?? 0) * 2
      }
    }
    class Box extends record({ count: filled(integer, 1), items: listOf(nested(() => Item)) }, Item) {}
    const box = Box.fromJson({ id: 'a', items: [{ count: 4 }, 7] })
    expect([box.doubled, box.items?.[0]?.doubled, box.items?.[1]?.doubled]).toEqual([2, 8, 0])
    expect(Object.keys(box.toJson())).toEqual(['id', 'count', 'items'])
  })
})
