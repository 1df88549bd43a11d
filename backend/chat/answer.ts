import { inLanguage, type Language } from '../frame/language.ts'
import { hash, type Json } from '../frame/users.ts'
import { characterById } from '../world/characters/index.ts'
import { lives } from '../world/characters/lives/index.ts'
import { told } from '../world/told.ts'
import type { SheetField, Telling } from '../world/types.ts'
import { inOwnFormat } from './ownFormat.ts'
import { reply, type Talk } from './speech/reply.ts'

const sentences = (text: unknown) =>
  String(text ?? '')
    .match(/[^.!?。！？\n]+[.!?。！？]*/g)
    ?.map((part) => part.trim())
    .filter(Boolean) ?? []

const manners: Record<Language, { acts: string[]; asks: string[] }> = {
  ENGLISH: {
    acts: ['tilts their head', 'smiles, a little late', 'looks out of the window'],
    asks: ['And you?', 'What made you think of that?'],
  },
  CHINESE: { acts: ['歪了歪头', '慢半拍地笑了', '看向窗外'], asks: ['你呢？', '怎么想起问这个？'] },
  JAPANESE: { acts: ['少し首をかしげる', '一拍おいて笑う', '窓の外を見る'], asks: ['あなたは？', 'どうしてそう思ったの？'] },
}
/** Characters that users have created talk about what was written in their form. */
function tellingOf(language: Language, record: Json): Telling {
  const { aiName, backStory, openingSpeech, personality, lore, motivation, scenario, relation } = record
  return {
    name: String(aiName ?? ''),
    story: String(backStory ?? ''),
    personality: String(personality ?? ''),
    opening: String(openingSpeech ?? ''),
    tells: [lore, motivation, relation, scenario, backStory].flatMap(sentences),
    ...manners[language],
  }
}

function pickFrom(field: SheetField, language: Language, turn: number, seed: number): unknown {
  if (field.parts)
    return Object.fromEntries(field.parts.map((part) => [inLanguage(language, part.name), pickFrom(part, language, turn, seed)]))
  if (field.count) {
    const { from, by, least, most } = field.count
    // Large steps vary a little.
    const waver = Math.abs(by) > 1 ? ((seed + turn) % 3) - 1 : 0
    return Math.round(Math.max(least, Math.min(most, from + by * turn + waver)))
  }
  const values = field.values ? inLanguage(language, field.values) : []
  const start = Math.floor(turn / 2) + (field.several ?? 0) * turn
  if (field.several) return Array.from({ length: field.several }, (_, index) => values[(start + index) % values.length])
  return values[start % values.length] ?? ''
}

function lifeOf(language: Language, id: string): Talk['life'] {
  const life = lives[id]
  if (!life) return
  const put = (text: string) => inLanguage(language, told(text))
  const { does, likes, fears, home, leaves, bound } = life
  return { does: put(does), likes: put(likes), fears: put(fears), home: put(home), leaves: put(leaves), bound }
}
/** The spoken part of a structured answer. Users may have changed the answer in any way. */
function spoken(content: string): string {
  try {
    return String((JSON.parse(content) as Json | null)?.dialogue ?? content)
  } catch {
    return content
  }
}

/** Replies are in the language that the user writes, whatever the app's language is. Names, numbers and an "ok" say nothing about it. */
function languageOf(text: string, usual: Language): Language | undefined {
  if (/[ぁ-んァ-ヶ]/.test(text)) return 'JAPANESE'
  if (/[\u3400-\u9fff]/.test(text)) return usual === 'JAPANESE' ? usual : 'CHINESE'
  return (text.match(/[a-z']{2,}/gi) ?? []).length > 2 ? 'ENGLISH' : undefined
}

/** The content of the next reply: plain text, or for a sandbox character the JSON text of its answer sheet. */
export function answer(
  record: Json,
  talk: Pick<Talk, 'language' | 'text' | 'before' | 'remembered' | 'attempt'>,
  planned?: unknown,
): string {
  const said = [...talk.before.flatMap(({ role, content }) => (role === 'user' ? content : [])), talk.text]
  const language = said.reduce<Language>((spoken, text) => languageOf(text, talk.language) ?? spoken, talk.language)
  const seed = characterById.get(record.id as string)
  const telling = seed ? inLanguage(language, seed) : tellingOf(language, record)
  const before =
    seed?.sheet || record.responseSchema
      ? talk.before.map(({ role, content }) => ({ role, content: role === 'user' ? content : spoken(content) }))
      : talk.before
  const who = { telling, temper: seed?.temper ?? 'gentle', age: seed?.age, life: seed && lifeOf(language, seed.id) } as const
  const dialogue = typeof planned === 'string' ? planned : reply({ ...talk, ...who, language, before })
  const turn = talk.before.filter(({ role }) => role === 'assistant').length
  if (!seed?.sheet) return record.responseSchema ? inOwnFormat(String(record.responseSchema), dialogue, talk.language, turn) : dialogue
  const sheet = seed.sheet.map((field) => [inLanguage(talk.language, field.name), pickFrom(field, talk.language, turn, hash(seed.id))])
  return JSON.stringify({ dialogue, ...Object.fromEntries(sheet) })
}

/** The first line of the character, which the app shows before the conversation has begun, becomes a part of it. */
export const openingOf = (record: Json) =>
  record.responseSchema ? JSON.stringify({ dialogue: record.openingSpeech }) : String(record.openingSpeech ?? '')
