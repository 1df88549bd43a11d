import { observer } from 'mobx-react-lite'
import { countCharacters } from '../text/characters'
import { ClearButton } from './ClearButton'
import styles from './CountedTextInput.module.css'
import { tapRegion } from './keyboard'
import { TextField, type TextFieldProps } from './TextField'

interface CountedTextInputProps extends Pick<TextFieldProps, 'autoFocus' | 'actionKey' | 'onAction'> {
  value: string
  onChanged: (text: string) => void
  hint: string
  maxLength: number
  /** Pixels or any CSS length. */
  height: number | string
  oneLine?: boolean
  /** A button that empties the input while there is text. */
  showDelete?: boolean
  className?: string
}

export const CountedTextInput = observer(function CountedTextInput(props: CountedTextInputProps) {
  const { value, onChanged, hint, maxLength, height, oneLine = false, showDelete, className = '' } = props
  const { autoFocus, actionKey, onAction } = props
  return (
    <div className={`${styles.box} ${oneLine ? styles.oneLine : ''} ${className}`} style={{ height }} {...tapRegion}>
      <div className={styles.row}>
        <TextField
          className={styles.field}
          value={value}
          hint={hint}
          maxLength={maxLength}
          multiline={!oneLine}
          onChanged={onChanged}
          autoFocus={autoFocus}
          actionKey={actionKey}
          onAction={onAction}
        />
        {showDelete && value && <ClearButton clear={() => onChanged('')} />}
      </div>
      <span className={styles.counter}>
        {countCharacters(value)}/{maxLength}
      </span>
    </div>
  )
})
