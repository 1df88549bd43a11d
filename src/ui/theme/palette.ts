/** Every colour, size, weight, length and shadow that the app's views share. There is one dark look. */
export const currentPalette = {
  colors: {
    accent: '#6c50ff',
    accentDeep: '#3b2e9b',
    highlight: '#ffe570',
    accentPale: '#cfc5ff',
    warmAccent: '#ffcc70',
    text: '#ffffff',
    pageBackground: '#0a0a0e',
    pageBackgroundAlt: '#0f0f12',
    sheet: '#18181b',
    card: '#1f1f25',
    field: '#2a2a35',
    overlay: '#3a3a48',
    outline: '#4b4b5f',
    grey: '#666666',
    hairline: '#333333',
    white: '#ffffff',
    black: '#000000',
    textOnLight: '#0a0a0e',
    textDark: '#333333',
    textHint: '#666666',
    textSecondary: '#999999',
    textBody: '#d9d9d9',
    textStrong: '#ffffff',
    accentText: '#b6abff',
    highlightFill: '#ffe570',
    danger: '#ff5858',
  },
  fontSizes: {
    captionSize: 11,
    smallSize: 12,
    labelSize: 13,
    bodySize: 14,
    bodyLargeSize: 16,
    subtitleSize: 18,
    titleSize: 20,
    displaySize: 32,
    titleAltSize: 20,
  },
  fontWeights: { regular: 400, medium: 500, semiBold: 600, bold: 700, extraBold: 800, heavy: 900 },
  dimensions: { dim1: 10, dim2: 32, pagePadding: 16, dim4: 4, dim5: 6, dim6: 8, dim7: 16, dim8: 24, dim9: 32 },
  gaps: { gapSmall: 4, gapMedium: 8, gapLarge: 16 },
  shadows: {
    shadowSmall: '0 2px 4px #0000001f',
    shadowLarge: '0 4px 8px #0000001f',
    shadowDialog: 'inset 0 0 0 1px #ffffff24, 0 16px 48px #000000b3',
  },
} as const

export type PaletteColor = keyof typeof currentPalette.colors
/** A palette colour by name, or any colour that CSS understands. */
export type Color = SolidColor | `rgb${string}` | `hsl${string}` | `var(${string}` | 'transparent' | 'currentColor'
export type SolidColor = PaletteColor | `#${string}`

const kebabCase = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)

export const cssColor = (color: Color): string => (isSlot(color) ? `var(--${kebabCase(color)})` : color)

const hexByte = (share: number) =>
  Math.round(share * 255)
    .toString(16)
    .padStart(2, '0')
const isSlot = (color: Color): color is PaletteColor => color in currentPalette.colors

/** A colour of six digits at an opacity from 0 to 1. */
export const faded = (color: SolidColor, opacity: number) =>
  `${isSlot(color) ? currentPalette.colors[color] : color}${hexByte(opacity)}` as const

const isLength = (group: string) => group === 'fontSizes' || group === 'dimensions' || group === 'gaps'

/** The palette as CSS variables: `textBody` is `--text-body`. */
export const paletteVariables: Readonly<Record<`--${string}`, string>> = Object.fromEntries(
  Object.entries(currentPalette).flatMap(([group, slots]) =>
    Object.entries(slots).map(([name, value]) => [`--${kebabCase(name)}`, isLength(group) ? `${value}px` : `${value}`]),
  ),
)
