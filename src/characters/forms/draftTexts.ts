import { type TextKey, textByLocale } from '../../i18n/translate'
import { type DraftCard, DraftText, type TextLook } from './DraftText'

/** Sandbox characters, and normal ones of either `CharacterFormVersion`. Each kind has a form of its own. */
export type DraftKind = 'v2' | 'sandbox' | 'v1'

/** A text's name in records and requests. */
export type TextName = 'aiName' | 'backStory' | 'openingSpeech' | 'aiDescription' | 'chatPrompt' | V2TextName
type V2TextName = 'age' | 'race' | 'personality' | 'lore' | 'motivation' | 'speech' | 'appearance' | 'relation' | 'scenario'
type Looks = Partial<Record<DraftCard, Partial<Record<TextName, TextLook>>>>
export type DraftTexts = Partial<Record<TextName, DraftText>> & { readonly aiName: DraftText }

type Room = Pick<TextLook, 'longest' | 'usual'>
const look = (title: TextKey, hint: TextKey, room: number | Room, more?: Omit<TextLook, 'title' | 'hint' | keyof Room>): TextLook => ({
  title,
  hint,
  ...(typeof room === 'number' ? { longest: room, usual: room } : room),
  ...more,
})
/** Chinese and Japanese say the same in half as many characters. */
const dense = (longest: number): Room => ({ longest, usual: textByLocale(longest, { zh: longest / 2, ja: longest / 2 }) })
const must = { need: 'must' } as const
const should = { need: 'should' } as const
const name = { need: 'must', kind: 'line' } as const
const uncounted = { isUncounted: true } as const
const uncountedShould = { ...should, ...uncounted } as const

const v2 = (): Looks => ({
  design: {
    aiName: look('character_v2_create_name_title', 'custom_character_name_placeholder', dense(40), name),
    age: look('character_v2_create_age_title', 'character_v2_create_age_hint', 5, { need: 'must', kind: 'age' }),
    race: look('character_v2_create_race_title', 'character_v2_create_race_hint', dense(20), { need: 'should', kind: 'line' }),
    personality: look('character_v2_create_personality_title', 'character_v2_create_personality_hint', dense(200), uncountedShould),
    lore: look('character_v2_create_background_story_title', 'character_v2_create_background_story_hint', dense(400), uncountedShould),
    motivation: look('character_v2_core_driving_force_title', 'character_v2_core_driving_force_hint', dense(200), uncounted),
    speech: look('character_v2_create_speech_style_title', 'character_v2_create_speech_style_hint', dense(200), uncounted),
    appearance: look('character_v2_create_appearance_title', 'character_v2_create_appearance_hint', dense(200), uncounted),
  },
  scene: {
    relation: look('character_v2_create_relation_with_user_title', 'character_v2_create_relation_with_user_hint', dense(400), should),
    scenario: look('character_v2_current_scene_title', 'character_v2_current_scene_hint', dense(800), should),
    openingSpeech: look('custom_character_open_speech_title', 'custom_character_open_speech_placeholder', dense(400), must),
    backStory: look('character_v2_create_intro_title', 'character_v2_create_intro_hint', 1024, must),
  },
})
const sandbox = (): Looks => ({
  persona: {
    aiName: look('custom_sandbox_name_title', 'creation_sandbox_name_placeholder', 32, name),
    backStory: look('custom_character_back_story_title', 'creation_sandbox_back_story__placeholder', 1024, must),
    chatPrompt: look('sandbox_axioms_title', 'custom_character_sandbox_placeholder', 10_000, { need: 'must', height: 350 }),
    openingSpeech: look('custom_character_open_speech_title', 'creation_sandbox_open_speech__placeholder', 1024, must),
  },
})
const v1 = (): Looks => ({
  persona: {
    aiName: look('custom_character_name_title', 'custom_character_name_placeholder', 32, name),
    aiDescription: look('custom_character_setting_title', 'custom_character_setting_placeholder', 2048, must),
    backStory: look('custom_character_back_story_title', 'custom_character_back_story_placeholder', 1024, must),
    openingSpeech: look('custom_character_open_speech_title', 'custom_character_open_speech_placeholder', 1024, must),
  },
})
const looks = { v2, sandbox, v1 }

/** The texts of a kind, in the order in which its form asks for them. */
export function draftTexts(kind: DraftKind): DraftTexts {
  const texts = Object.entries(looks[kind]()).flatMap(([card, onCard]) =>
    Object.entries(onCard).map(([name, textLook]) => [name, new DraftText(textLook, card as DraftCard)]),
  )
  return Object.fromEntries(texts)
}
