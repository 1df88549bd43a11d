import {
  type FocusEvent,
  type HTMLAttributes,
  type KeyboardEvent,
  type Ref,
  useContext,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react'
import { isComposing } from '../../kit/keys'
import { FieldName } from './fieldName'
import styles from './TextField.module.css'
import { type TextElement, useTextField } from './useTextField'

export interface TextFieldProps {
  value: string
  onChanged?: (text: string) => void
  /** Shown while the field is empty. */
  hint?: string
  /** The name for screen readers, if there is no title above the field. */
  label?: string
  /** In characters as the user sees them. */
  maxLength?: number
  multiline?: boolean
  disabled?: boolean
  /** Removes what may not be entered, such as all but digits. */
  filter?: (text: string) => string
  inputMode?: HTMLAttributes<HTMLElement>['inputMode']
  /** What the keyboard's action key shows. */
  actionKey?: 'done' | 'go' | 'next' | 'search' | 'send'
  /** What the action key does; without it, it closes the keyboard, or breaks the line where there are several. */
  onAction?: (text: string) => void
  onFocus?: () => void
  /** Opens the keyboard together with the page or sheet. */
  autoFocus?: boolean
  className?: string
  ref?: Ref<TextElement>
}

/** The bare input, without a box: one line, or with `multiline` as high as its parent makes it. */
export function TextField(props: TextFieldProps) {
  const { value, hint, label, multiline, disabled, inputMode, actionKey, onAction, onFocus, autoFocus, className = '', ref } = props
  const element = useRef<TextElement>(null)
  const { followFocus, leaveFocus, ...edits } = useTextField(element, props)
  const title = useContext(FieldName)
  useImperativeHandle(ref, () => element.current as TextElement, [])
  const wasFocused = useRef(false)
  useLayoutEffect(() => {
    const field = element.current
    // Only once, and not again when the user comes back to the page.
    if (field && autoFocus && !wasFocused.current) {
      // Browsers begin before the text.
      field.setSelectionRange(field.value.length, field.value.length)
      field.focus({ preventScroll: true })
    }
    wasFocused.current = true
  }, [autoFocus])

  const act = (event: KeyboardEvent<TextElement>) => {
    if (event.key !== 'Enter' || isComposing(event.nativeEvent) || (multiline && !onAction)) return
    event.preventDefault()
    if (onAction) onAction(event.currentTarget.value)
    else event.currentTarget.blur()
  }
  const shared = {
    ...edits,
    className: `${styles.field} ${className}`,
    defaultValue: value,
    placeholder: hint,
    'aria-label': label ?? title ?? hint,
    disabled,
    inputMode,
    enterKeyHint: actionKey,
    autoComplete: 'off',
    onKeyDown: act,
    onFocus: (event: FocusEvent<TextElement>) => {
      followFocus(event.currentTarget)
      onFocus?.()
    },
    onBlur: leaveFocus,
  }
  if (multiline) return <textarea {...shared} ref={element as Ref<HTMLTextAreaElement>} rows={1} />
  return <input {...shared} ref={element as Ref<HTMLInputElement>} type="text" />
}
