import { type AriaAttributes, type AriaRole, type CSSProperties, type MouseEvent, type ReactNode, type Ref, useId, useRef } from 'react'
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
  /** Makes the area that can be tapped as large as a fingertip, around a small picture. */
  fingerSized?: boolean
  /** Reacts when the finger lifts, without waiting for the browser's click. */
  atOnce?: boolean
  /** For content with buttons of its own, such as a card with a menu. Pressing those does not press this. */
  holdsButtons?: boolean
  className?: string
  style?: CSSProperties
  role?: AriaRole
  id?: string
  tabIndex?: number
  ref?: Ref<HTMLElement>
}

/** A tappable thing of any content, which dims while it is pressed. */
export function PressFade({ holdsButtons, ...props }: PressFadeProps) {
  return holdsButtons ? <PressableGroup {...props} /> : <PlainButton {...props} />
}

const boxLook = ({ pressedOpacity, fingerSized, className = '', style }: PressFadeProps, more = '') => ({
  className: `${styles.button} ${fingerSized ? styles.fingerSized : ''} ${more} ${className}`,
  style: pressedOpacity === undefined ? style : ({ ...style, '--pressed': pressedOpacity } as CSSProperties),
})

function PlainButton(props: PressFadeProps) {
  const { children, onPressed, label, disabled, pressedOpacity, fingerSized, atOnce, className, style, ref, ...rest } = props
  return (
    <button
      {...rest}
      {...boxLook(props)}
      aria-label={label ?? rest['aria-label']}
      ref={ref as Ref<HTMLButtonElement>}
      type="button"
      disabled={disabled || !onPressed}
      onClick={onPressed}
      onTouchEnd={atOnce ? pressAtOnce : undefined}
    >
      {children}
    </button>
  )
}

export const controls = 'button, a, input, textarea, select, [role="button"]'

/** HTML allows no buttons inside a button. So this one lies over the content, and the others beside it. */
function PressableGroup(props: PressFadeProps) {
  const { children, onPressed, label, disabled, pressedOpacity, fingerSized, atOnce, ref, role, 'aria-checked': checked, ...rest } = props
  const content = useId()
  const own = useRef<HTMLButtonElement>(null)
  if (disabled || !onPressed) {
    return (
      <div {...rest} {...boxLook(props)} ref={ref as Ref<HTMLDivElement>}>
        {children}
      </div>
    )
  }
  const spoken = { role, 'aria-checked': checked }
  const press = (event: MouseEvent<HTMLElement>) => {
    const { target, currentTarget, detail, clientX, clientY } = event
    const isOther = (control: Element | null) => !!control && control !== own.current && currentTarget.contains(control)
    if (isOther((target as Element).closest(controls))) return
    // Another button may lie below this one, such as "try again" on a picture that could not be loaded.
    const touched = detail ? document.elementsFromPoint(clientX, clientY) : []
    const deeper = touched.map((element) => element.closest<HTMLElement>(controls)).find(isOther)
    if (deeper) deeper.click()
    else onPressed(event)
  }
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: its own button takes the keys
    // biome-ignore lint/a11y/useSemanticElements: no form
    <div {...rest} {...boxLook(props, styles.group)} id={content} ref={ref as Ref<HTMLDivElement>} role="group" onClick={press}>
      <button
        ref={own}
        type="button"
        className={styles.own}
        {...spoken}
        aria-label={label}
        aria-labelledby={label === undefined ? content : undefined}
      />
      {children}
    </div>
  )
}
