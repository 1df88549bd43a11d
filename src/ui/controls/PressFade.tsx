import type { AriaAttributes, AriaRole, CSSProperties, KeyboardEvent, MouseEvent, ReactNode, Ref } from 'react'
import { pressAtOnce } from '../../kit/taps'
import styles from './PressFade.module.css'

export interface PressFadeProps extends AriaAttributes {
  children?: ReactNode
  /** Without it the button is disabled. */
  onPressed?: (event: MouseEvent<HTMLElement>) => void
  /** What a screen reader says where the content has no text of its own. */
  label?: string
  disabled?: boolean
  /** Opacity while pressed; 1 for what must not dim. */
  pressedOpacity?: number
  /** Takes taps around a small picture too, to the size of a finger. */
  fingerSized?: boolean
  /** For a button whose answer should not wait for the browser's click. */
  atOnce?: boolean
  /** Content that holds buttons of its own, such as a card with a menu; a press on those is not a press on this. */
  holdsButtons?: boolean
  className?: string
  style?: CSSProperties
  role?: AriaRole
  id?: string
  tabIndex?: number
  ref?: Ref<HTMLElement>
}

const innerControls = 'button, a, input, textarea, select, [role="button"]'
const isFromInnerControl = (event: { target: EventTarget; currentTarget: EventTarget }) => {
  const control = (event.target as Element).closest(innerControls)
  return !!control && control !== event.currentTarget && (event.currentTarget as Element).contains(control)
}

/** A tappable thing of any content, which dims while it is pressed. */
export function PressFade(props: PressFadeProps) {
  const {
    children,
    onPressed,
    label,
    disabled,
    pressedOpacity,
    fingerSized,
    atOnce,
    holdsButtons,
    className = '',
    style,
    ref,
    ...rest
  } = props
  const off = disabled || !onPressed
  const shared = {
    ...rest,
    'aria-label': label ?? rest['aria-label'],
    className: `${styles.button} ${fingerSized ? styles.fingerSized : ''} ${className}`,
    style: pressedOpacity === undefined ? style : ({ ...style, '--pressed': pressedOpacity } as CSSProperties),
  }
  if (!holdsButtons) {
    return (
      <button
        {...shared}
        ref={ref as Ref<HTMLButtonElement>}
        type="button"
        disabled={off}
        onClick={onPressed}
        onTouchEnd={atOnce ? pressAtOnce : undefined}
      >
        {children}
      </button>
    )
  }
  const press = (event: MouseEvent<HTMLElement>) => {
    if (!off && !isFromInnerControl(event)) onPressed?.(event)
  }
  const pressByKey = (event: KeyboardEvent<HTMLElement>) => {
    if (event.target !== event.currentTarget || (event.key !== 'Enter' && event.key !== ' ')) return
    event.preventDefault()
    event.currentTarget.click()
  }
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it has a role, but a button element cannot hold other buttons
    <div
      {...shared}
      role={rest.role ?? 'button'}
      ref={ref as Ref<HTMLDivElement>}
      tabIndex={off ? undefined : (rest.tabIndex ?? 0)}
      aria-disabled={off || undefined}
      onClick={press}
      onKeyDown={pressByKey}
    >
      {children}
    </div>
  )
}
