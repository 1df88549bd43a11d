const families = {
  Aladin: 'var(--font-aladin)',
  DIN: 'var(--font-din)',
  Eczar: 'var(--font-eczar)',
  Gloock: 'var(--font-gloock)',
  HYDaBaiTuW: 'var(--font-hydabaituw)',
  Noto_Serif_JP: 'var(--font-noto-serif-jp)',
  PingFangSC: 'var(--font-ping-fang-sc)',
  Source_Serif_4: 'var(--font-source-serif-4)',
} as const

export type FontFamilyName = keyof typeof families
export const cssFont = (name: FontFamilyName) => families[name]
