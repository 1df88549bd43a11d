import type { Plugin } from 'vite'
import { faded, paletteVariables, type SolidColor } from '../src/ui/theme/palette.ts'

/** Older phones cannot mix colours: where a style sheet fades one of the palette, the outcome is worked out here. */
const fadeColors = (styles: string) =>
  styles.replace(/color-mix\(in srgb, var\((--[\w-]+)\) (\d+)%, transparent\)/g, (_, name: `--${string}`, percent: string) =>
    faded(paletteVariables[name] as SolidColor, Number(percent) / 100),
  )

/** A browser that does not find the phrases of Japanese breaks where `i18n/phrases.ts` has marked the text. */
const breakAtMarks = (styles: string) =>
  styles.replaceAll('word-break: auto-phrase', 'word-break: var(--by-phrase); word-break: auto-phrase')

/** The flex boxes of older phones know `flex-end` alone, which elsewhere means the same. */
const nameEnds = (styles: string) => styles.replace(/((?:align|justify)-(?:items|self|content): )end\b/g, '$1flex-end')

/** Says in style sheets what older phones understand too, where the build does not do it by itself. */
export const styleFallbacks: Plugin = {
  name: 'style-fallbacks',
  enforce: 'pre',
  transform: { filter: { id: /\.css$/ }, handler: (styles) => nameEnds(breakAtMarks(fadeColors(styles))) },
}
