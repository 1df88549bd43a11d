import { characterTips, dreamTips, playfulCharacterTips, playfulDreamTips } from '../../i18n/tables/tips'
import { textByLocale } from '../../i18n/translate'

const tips = {
  generateCharacter: { normal: characterTips, playful: playfulCharacterTips },
  makeDream: { normal: dreamTips, playful: playfulDreamTips },
}
export type LoadingTipKind = keyof typeof tips

/** A tip other than the previous one; one draw in a hundred takes a playful one. */
export function randomLoadingTip(kind: LoadingTipKind, previous?: string): string {
  const drawn = tips[kind][Math.random() < 0.01 ? 'playful' : 'normal']
  const language = textByLocale(0, { zh: 1, ja: 2 })
  const choices = drawn.flatMap((tip) => tip[language] ?? []).filter((tip) => tip !== previous)
  return choices[Math.floor(Math.random() * choices.length)] ?? ''
}
