/*
 * Expands each banner into one item per language, which share view, scene and mood and differ only
 * in name and words.
 */
import type { Scene } from './kinds.ts'

/**
 * The name must end in a hyphen and a two-letter language, because entries.ts cuts off three
 * characters to get the shared seed.
 */
const banner = (
  name: string,
  top: number,
  width: number,
  scene: Scene,
  mood: string,
  words: Record<'en' | 'zh' | 'ja', [large: string, small: string]>,
) =>
  (['en', 'zh', 'ja'] as const).map((language) => ({
    name: `banner-${name}-${language}`,
    language,
    top,
    width,
    scene,
    mood,
    words: words[language],
  }))

export const banners = [
  ...banner('lantern-nights', 360, 2000, { tone: 'dusk', place: 'market' }, 'festive', {
    en: ['Lantern Nights', 'Seven evenings, seven new stories'],
    zh: ['灯火之夜', '七个夜晚，七个新故事'],
    ja: ['灯籠の夜', '七つの夜、七つの新しい物語'],
  }),
  ...banner('write-a-world', 372, 2700, { tone: 'night', place: 'observatory' }, 'inviting', {
    en: ['Write a world', 'Yours could be the next one we play'],
    zh: ['写下一个世界', '下一场冒险，也许就发生在这里'],
    ja: ['世界を書こう', '次に遊ぶのは、あなたの世界かもしれない'],
  }),
]
