import { type CompositionEvent, type InputEvent, type RefObject, useEffect, useLayoutEffect, useRef } from 'react'
import { fitText } from './fitText'
import { followTaps } from './keyboard'

export type TextElement = HTMLInputElement | HTMLTextAreaElement

interface Options {
  value: string
  onChanged?: (text: string) => void
  maxLength?: number
  /** Removes what may not be entered. */
  filter?: (text: string) => string
}

/**
 * The browser keeps the text while the user types, and hands every edit on. The limit waits until Chinese or Japanese is
 * composed: a text that is cut or set in between loses what the keyboard is about to enter.
 */
export function useTextField(element: RefObject<TextElement | null>, { value, onChanged, maxLength, filter }: Options) {
  const reported = useRef(value)
  const before = useRef(value)
  const given = useRef<string>(undefined)
  const composing = useRef(false)

  const write = (text: string, caret?: number) => {
    const field = element.current
    if (!field || field.value === text) return
    field.value = text
    if (caret !== undefined && field === document.activeElement) field.setSelectionRange(caret, caret)
  }
  const report = (text: string) => {
    if (text === reported.current) return
    reported.current = text
    onChanged?.(text)
  }
  const settle = (field: TextElement) => {
    const text = filter?.(field.value) ?? field.value
    const caret = Math.min(field.selectionEnd ?? text.length, text.length)
    const fitted = fitText({ text, caret }, maxLength, before.current)
    write(fitted.text, fitted.caret)
    before.current = fitted.text
    report(fitted.text)
  }

  useLayoutEffect(() => {
    if (given.current === value || composing.current) return
    given.current = value
    if (value === element.current?.value) return
    write(value)
    reported.current = value
    before.current = value
  })
  const unfollow = useRef<() => void>(undefined)
  useEffect(() => () => unfollow.current?.(), [])

  return {
    onInput: (event: InputEvent<TextElement>) => {
      if (composing.current) report(event.currentTarget.value)
      else settle(event.currentTarget)
    },
    onCompositionStart: () => {
      composing.current = true
    },
    onCompositionEnd: (event: CompositionEvent<TextElement>) => {
      composing.current = false
      settle(event.currentTarget)
    },
    followFocus: (field: TextElement) => {
      unfollow.current = followTaps(field)
    },
    leaveFocus: () => unfollow.current?.(),
  }
}
