import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { translate } from '../../i18n/translate'
import { AssetImage } from '../controls/AssetImage'
import { IconButton } from '../controls/IconButton'
import { dismissKeyboard, tapRegion } from './keyboard'
import styles from './SearchBox.module.css'
import { TextField } from './TextField'

interface SearchBoxProps {
  value: string
  hint: string
  onChanged: (text: string) => void
  /** On the keyboard's search key, and when the field is left with a text in it. */
  onSubmitted?: (text: string) => void
  /** Off: only the search key submits. */
  submitsOnLeave?: boolean
  maxLength?: number
  autoFocus?: boolean
  className?: string
}

export const SearchBox = observer(function SearchBox(props: SearchBoxProps) {
  const { value, hint, onChanged, onSubmitted, submitsOnLeave = true, maxLength = 64, autoFocus, className = '' } = props
  const submitted = useRef<string>(undefined)
  const search = (text: string) => {
    submitted.current = text
    onSubmitted?.(text)
  }
  const searchByKey = (text: string) => {
    search(text)
    dismissKeyboard()
  }
  // Leaving the field after the search key would search for the same text again.
  const searchOnLeave = (text: string) => {
    if (submitsOnLeave && text && text !== submitted.current) search(text)
    submitted.current = undefined
  }
  return (
    <search className={`${styles.box} ${className}`} {...tapRegion}>
      <AssetImage name="assets/images/common/search_grey.png" size={20} />
      <TextField
        value={value}
        hint={hint}
        maxLength={maxLength}
        autoFocus={autoFocus}
        actionKey="search"
        onChanged={onChanged}
        onAction={searchByKey}
        onBlur={searchOnLeave}
      />
      {value ? (
        <IconButton
          icon="assets/images/icons/icon_close_circle.png"
          label={translate('clear')}
          size={16}
          tint="textBody"
          onPressed={() => onChanged('')}
        />
      ) : (
        <span className={styles.gap} />
      )}
    </search>
  )
})
