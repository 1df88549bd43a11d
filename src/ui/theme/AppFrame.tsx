import { observer } from 'mobx-react-lite'
import { type CSSProperties, type ReactNode, useEffect, useLayoutEffect } from 'react'
import { languageOf } from '../../i18n/locale'
import { currentLocale } from '../../i18n/translate'
import { isToldAhead } from '../../phone/keyboard'
import { followField } from '../forms/fieldInSight'
import './base.css'
import './webFonts.css'
import styles from './AppFrame.module.css'
import { followWindow } from './followWindow'
import { paletteVariables } from './palette'
import { designHeight, designWidth, screen } from './scale'

/** The `lang` of the page, which fonts, line breaks and screen readers depend on. */
const languageMarks = { zh: 'zh-CN', en: 'en', ja: 'ja' }

let frame: HTMLElement | null = null
/** Where views that float above the page are placed, so that they stay inside the app's part of a wide window. */
export const frameElement = () => frame ?? document.body
/** Resolves once the app has the size that the keyboard leaves it, since the change may be animated. */
export async function frameAtRest() {
  await new Promise(requestAnimationFrame)
  await Promise.allSettled(
    frameElement()
      .getAnimations()
      .map(({ finished }) => finished),
  )
}

if (typeof window !== 'undefined') followWindow()

/** The phone's screen: all of it on a phone, a phone-sized part in the middle of a wide window. */
export const AppFrame = observer(function AppFrame({ children }: { children: ReactNode }) {
  const { width, height, keyboardHeight, top, above, below } = screen
  const locale = currentLocale()
  const language = locale && languageMarks[languageOf(locale)]
  const unit = width / designWidth
  const size = {
    ...paletteVariables,
    '--u': `${unit}px`,
    '--cap': `${Math.min(1, unit)}px`,
    '--cap-h': `${Math.min(1, height / designHeight)}px`,
    '--screen-width': `${width}px`,
    '--screen-height': `${height}px`,
    '--keyboard': `${keyboardHeight}px`,
    '--top': `${top}px`,
    '--above': `${above}px`,
    '--below': `${below}px`,
  } as CSSProperties
  useLayoutEffect(() => {
    if (language) document.documentElement.lang = language
    if (language === 'ja') import('./japaneseLetters').catch(() => {})
  }, [language])
  useEffect(() => (frame ? followField(frame) : undefined), [])
  return (
    <div
      ref={(element) => {
        frame = element
      }}
      className={styles.frame}
      style={size}
      lang={language}
      data-moves-with-keyboard={isToldAhead || undefined}
    >
      {children}
    </div>
  )
})
