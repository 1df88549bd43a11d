import type { Plugin } from 'vite'
import { faded, paletteVariables, type SolidColor } from '../src/ui/theme/palette.ts'

/** Older phones do not support `color-mix`, so faded palette colours are calculated here. */
const fadeColors = (styles: string) =>
  styles.replace(/color-mix\(in srgb, var\((--[\w-]+)\) (\d+)%, transparent\)/g, (_, name: `--${string}`, percent: string) =>
    faded(paletteVariables[name] as SolidColor, Number(percent) / 100),
  )

/** Browsers that cannot break Japanese between phrases use the marks from `i18n/phrases.ts`. */
const breakAtMarks = (styles: string) =>
  styles.replaceAll('word-break: auto-phrase', 'word-break: var(--by-phrase); word-break: auto-phrase')

/** In flex boxes, older phones only know `flex-end`, which means the same there. */
const nameEnds = (styles: string) => styles.replace(/((?:align|justify)-(?:items|self|content): )end\b/g, '$1flex-end')

/** Adds styles for older phones where the build does not do so by itself. */
export const styleFallbacks: Plugin = {
  name: 'style-fallbacks',
  enforce: 'pre',
  transform: { filter: { id: /\.css$/ }, handler: (styles) => nameEnds(breakAtMarks(fadeColors(styles))) },
}
