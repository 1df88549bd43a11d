import { bench, describe } from 'vitest'
import { parseJson } from '../kit/json'
import { CharacterRecord } from './character'
import { listOf, nested } from './record'

const sentence = 'She keeps the lighthouse and writes down every ship that passes, whatever the weather. '
const character = (index: number) => ({
  ...Object.fromEntries(
    'aiDescription chatPrompt avatar image backgroundImage imageDescription backStory openingSpeech dialogueStyle prompt negativePrompt race personality lore motivation appearance speech relation scenario'
      .split(' ')
      .map((key) => [key, sentence.repeat(2)]),
  ),
  aiName: `Mira ${index}`,
  aiSex: 'FEMALE',
  conversationCount: 1200 + index,
  heat: 88_000,
  createTime: '2025-03-07 09:05:02',
  deleted: 'NO',
  id: `1890${index}`,
  userId: '77',
  language: 'ENGLISH',
  updateTime: '2025-03-07 09:05:02',
  verifyState: 'CHECKED',
  version: 3,
  visible: 'YES',
  creator: { id: '77', nickname: 'Ada', avatar: 'https://example.org/a.png', summary: { heatCount: 5 }, blockState: 'NORMAL', version: 1 },
  voice: { id: '5', name: 'Calm', voiceId: 'calm', tags: ['soft', 'low'] },
  categoryLabels: ['MAIN_TYPE', 'TAG', 'TAG'].map((type, id) => ({ id: String(id), categoryId: String(id), name: `Label ${id}`, type })),
  nsfw: 'NO',
  chatEditable: 'YES',
  memoryOn: 'YES',
  copyright: 'ORIGINAL',
  aiRoleType: 'NORMAL',
  isCollect: 'NO',
  groupId: 12,
  paintStyleId: 4,
  seed: 'SEED',
  accessScope: 'EVERYONE',
  age: 31,
  ver: 'V2',
})
const page = JSON.stringify(Array.from({ length: 20 }, (_, index) => character(index))).replaceAll('"SEED"', '3000000000')
const pageWithLongSeeds = page.replaceAll('3000000000', '9007199254740993')
const characters = listOf(nested(() => CharacterRecord))

describe('a page of 20 characters', () => {
  bench('JSON.parse', () => {
    JSON.parse(page)
  })
  bench('as records', () => {
    characters.read(parseJson(page), 'list')
  })
  bench('as records, with integers above 2^53', () => {
    characters.read(parseJson(pageWithLongSeeds), 'list')
  })
})
