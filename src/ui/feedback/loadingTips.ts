import { textByLocale } from '../../i18n/translate'
import { characterTips, dreamTips, playfulCharacterTips, playfulDreamTips } from './tips'

const tips = {
  generateCharacter: { normal: characterTips, playful: playfulCharacterTips },
  makeDream: { normal: dreamTips, playful: playfulDreamTips },
}
export type LoadingTipKind = keyof typeof tips
type Variant = 'normal' | 'playful'

/** In the language in use. */
function loadingTipList(kind: LoadingTipKind, variant: Variant = 'normal'): string[] {
  const column = textByLocale(0, { zh: 1, ja: 2 })
  return tips[kind][variant].flatMap((tip) => tip[column] ?? [])
}

/** A tip other than the previous one; one draw in a hundred takes a playful one. */
export function randomLoadingTip(kind: LoadingTipKind, previous?: string): string {
  const variant = Math.random() < 0.01 ? 'playful' : 'normal'
  const choices = loadingTipList(kind, variant).filter((tip) => tip !== previous)
  return choices[Math.floor(Math.random() * choices.length)] ?? ''
}
