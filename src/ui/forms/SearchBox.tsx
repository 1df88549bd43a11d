import { observer } from 'mobx-react-lite'
import { useEffect, useEffectEvent, useRef } from 'react'
import { AssetImage } from '../controls/AssetImage'
import { controls } from '../controls/PressFade'
import { ClearButton } from './ClearButton'
import { dismissKeyboard, tapRegion } from './keyboard'
import styles from './SearchBox.module.css'
import { TextField } from './TextField'

interface SearchBoxProps {
  value: string
  hint: string
  onChanged: (text: string) => void
  /** Called for the keyboard's search key, and when the user taps outside the field. */
  onSubmitted: (text: string) => void
  autoFocus?: boolean
  className?: string
}

export const SearchBox = observer(function SearchBox(props: SearchBoxProps) {
  const { value, hint, onChanged, onSubmitted, autoFocus, className = '' } = props
  const box = useRef<HTMLElement>(null)
  const isNew = useRef(false)
  const change = (text: string) => {
    isNew.current = true
    onChanged(text)
  }
  const search = (text: string) => {
    isNew.current = false
    onSubmitted(text)
  }
  const searchByKey = (text: string) => {
    search(text)
    dismissKeyboard()
  }
  // Tapping a button only does what the button is for, and does not search.
  const searchByTap = useEffectEvent(({ target }: MouseEvent) => {
    if (value && isNew.current && !(target as Element).closest(controls)) search(value)
  })
  useEffect(() => {
    const page = box.current?.closest<HTMLElement>('[data-route]')
    const tap = (event: MouseEvent) => searchByTap(event)
    page?.addEventListener('click', tap)
    return () => page?.removeEventListener('click', tap)
  }, [])
  return (
    <search ref={box} className={`${styles.box} ${className}`} {...tapRegion}>
      <AssetImage name="assets/images/common/search_grey.png" size={20} />
      <TextField
        value={value}
        hint={hint}
        maxLength={64}
        autoFocus={autoFocus}
        actionKey="search"
        onChanged={change}
        onAction={searchByKey}
      />
      {value ? (
        <ClearButton icon="assets/images/icons/icon_close_circle.png" size={16} tint="textBody" clear={() => change('')} />
      ) : (
        <span className={styles.gap} />
      )}
    </search>
  )
})
