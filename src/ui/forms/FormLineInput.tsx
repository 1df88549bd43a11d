import { cssColor } from '../theme/palette'
import styles from './FormLineInput.module.css'
import { tapRegion } from './keyboard'
import { TextField, type TextFieldProps } from './TextField'

export interface FormLineInputProps extends Omit<TextFieldProps, 'disabled' | 'multiline'> {
  enabled?: boolean
}

/** The one-line input of the forms. */
export function FormLineInput({ enabled = true, className = '', ...field }: FormLineInputProps) {
  return (
    <div className={`${styles.box} ${className}`} style={{ color: cssColor(enabled ? 'textStrong' : 'textHint') }} {...tapRegion}>
      <TextField {...field} disabled={!enabled} />
    </div>
  )
}
