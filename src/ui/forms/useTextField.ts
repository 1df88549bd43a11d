import { type CompositionEvent, type InputEvent, type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { followTaps } from './keyboard'
import { type EditingOptions, TextEditing } from './textEditing'

export type TextElement = HTMLInputElement | HTMLTextAreaElement

export function useTextField(element: RefObject<TextElement | null>, { value, ...options }: EditingOptions & { value: string }) {
  const [editing] = useState(() => new TextEditing())
  editing.options = options
  useLayoutEffect(() => {
    if (element.current) editing.give(element.current, value)
  })
  const unfollow = useRef<() => void>(undefined)
  useEffect(() => () => unfollow.current?.(), [])
  return {
    onBeforeInput: (event: InputEvent<TextElement>) => {
      if (editing.refuses(event.currentTarget, event.data)) event.preventDefault()
    },
    onInput: (event: InputEvent<TextElement>) => editing.edit(event.currentTarget),
    onCompositionStart: () => editing.startComposing(),
    onCompositionEnd: (event: CompositionEvent<TextElement>) => editing.endComposing(event.currentTarget),
    followFocus: (field: TextElement) => {
      unfollow.current = followTaps(field)
    },
    leaveFocus: () => unfollow.current?.(),
  }
}
