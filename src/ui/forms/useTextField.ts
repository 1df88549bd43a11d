import {
  type CompositionEvent,
  type FocusEvent,
  type InputEvent,
  type RefObject,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { followTaps } from './keyboard'
import { type EditingOptions, TextEditing } from './textEditing'

export type TextElement = HTMLInputElement | HTMLTextAreaElement

export function useTextField(element: RefObject<TextElement | null>, { value, ...options }: EditingOptions & { value: string }) {
  const [editing] = useState(() => new TextEditing())
  editing.options = options
  useLayoutEffect(() => {
    if (element.current) editing.give(element.current, value)
  })
  const endWord = (field: TextElement) => {
    if (!editing.isComposing) return false
    // Only a new text makes an iPhone forget the word. Otherwise it finishes it when the next field has got the focus, and
    // gives the focus back for that.
    const { value: text, selectionEnd: caret } = field
    field.value = ''
    field.value = text
    field.setSelectionRange(caret, caret)
    editing.endComposing(field)
    return true
  }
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
      unfollow.current = followTaps(field, () => endWord(field))
    },
    leaveFocus: (event: FocusEvent<TextElement>) => {
      unfollow.current?.()
      // WebKit does not tell that a composition has ended with the focus.
      if (editing.isComposing) editing.endComposing(event.currentTarget)
    },
  }
}
