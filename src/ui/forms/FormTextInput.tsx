import { observer } from 'mobx-react-lite'
import { type CSSProperties, useRef, useState } from 'react'
import { translate } from '../../i18n/translate'
import { IconButton } from '../controls/IconButton'
import { useSmoothHeight } from '../controls/useSmoothHeight'
import { countCharacters } from '../text/characters'
import { caretIntoView } from './caretIntoView'
import styles from './FormTextInput.module.css'
import { tapRegion } from './keyboard'
import { TextField, type TextFieldProps } from './TextField'
import type { TextElement } from './useTextField'

export interface FormTextInputProps extends Omit<TextFieldProps, 'multiline' | 'ref'> {
  /** The height while folded, and the least. */
  baseHeight?: number
  /** A button that doubles the height. */
  showExpandButton?: boolean
  initiallyExpanded?: boolean
  /** If not given, the counter is only shown while the text is too long. */
  showCounter?: boolean
  /** The box follows the height of its text. */
  autoGrow?: boolean
  /** In CSS notation. */
  padding?: string
}

/** The text area of the forms. */
export const FormTextInput = observer(function FormTextInput(props: FormTextInputProps) {
  const {
    baseHeight = 134,
    showExpandButton,
    initiallyExpanded = false,
    showCounter,
    autoGrow,
    padding = '16px',
    className = '',
    ...field
  } = props
  const { value, maxLength } = field
  const count = countCharacters(value)
  const isTooLong = maxLength !== undefined && count > maxLength
  const hasCounter = showCounter ?? isTooLong
  const [expanded, setExpanded] = useState(initiallyExpanded)
  const area = useRef<TextElement>(null)
  const { box, beforeChange } = useSmoothHeight({
    easing: 'linear',
    onEnd: () => area.current instanceof HTMLTextAreaElement && caretIntoView(area.current),
  })
  const toggle = () => {
    beforeChange()
    setExpanded(!expanded)
  }
  const height = expanded ? baseHeight * 2 : baseHeight
  const size: CSSProperties = autoGrow ? { padding, minHeight: height } : { padding, height }
  return (
    <div ref={box} className={`${styles.box} ${className}`} style={size} {...tapRegion}>
      <div
        className={`${styles.area} ${autoGrow ? styles.growing : ''}`}
        data-text={autoGrow ? `${value || (field.hint ?? '')}\u200b` : undefined}
      >
        <TextField {...field} ref={area} multiline />
      </div>
      {(showExpandButton || hasCounter) && (
        <div className={styles.foot}>
          {showExpandButton && (
            <IconButton
              icon={expanded ? 'assets/images/icons/icon_unfold_less.png' : 'assets/images/icons/icon_unfold_more.png'}
              label={translate(expanded ? 'show_less' : 'show_more')}
              size={16}
              aria-expanded={expanded}
              onPressed={toggle}
            />
          )}
          {hasCounter && (
            <span className={styles.counter}>
              <span className={isTooLong ? styles.over : ''}>{count}</span>
              {maxLength !== undefined && `/${maxLength}`}
            </span>
          )}
        </div>
      )}
    </div>
  )
})
