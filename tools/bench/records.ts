import { createServer } from 'vite'
import { median, report } from './measuring.ts'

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

/** Microseconds for one run, once the engine knows the code. */
function timeOf(run: () => unknown) {
  const times = Array.from({ length: 4000 }, () => {
    const start = performance.now()
    run()
    return performance.now() - start
  })
  return median(times.slice(2000)) * 1000
}

export async function benchRecords() {
  const vite = await createServer({ server: { middlewareMode: true, hmr: false, ws: false }, appType: 'custom', logLevel: 'error' })
  const { CharacterRecord } = await vite.ssrLoadModule('/src/records/character.ts')
  const { readerOf } = await vite.ssrLoadModule('/src/records/record.ts')
  const { parseJson } = await vite.ssrLoadModule('/src/kit/json.ts')
  await vite.close()
  const readCharacter = readerOf(CharacterRecord)
  const read = (text: string) => timeOf(() => parseJson(text).map(readCharacter)) / timeOf(() => JSON.parse(text))
  report('a page of 20 characters as records / JSON.parse alone', `${read(page).toFixed(1)} times`, 'at most 6')
  report('the same with integers above 2^53', `${read(pageWithLongSeeds).toFixed(1)} times`, 'at most 6')
}
