import { useContext, useState } from 'react'
import { chooseByArrows } from '../controls/arrowKeys'
import { PressFade } from '../controls/PressFade'
import styles from './EnumRadioGroup.module.css'
import { FieldName } from './fieldName'
import { OptionMarkRow } from './OptionMarkRow'

interface EnumRadioGroupProps<T> {
  /** The member chosen at first; afterwards the user's taps decide. */
  value?: T
  options: readonly T[]
  labelOf: (option: T) => string
  onChanged: (option: T) => void
  isEnabled?: (option: T) => boolean
}

/** One member of a small enumeration, from a row of equal boxes. */
export function EnumRadioGroup<T>({ value, options, labelOf, onChanged, isEnabled = () => true }: EnumRadioGroupProps<T>) {
  const [current, setCurrent] = useState(value)
  const [given, setGiven] = useState(value)
  if (given !== value) {
    setGiven(value)
    setCurrent(value)
  }
  const choose = (option: T) => {
    onChanged(option)
    setCurrent(option)
  }
  return (
    <div className={styles.group} role="radiogroup" aria-label={useContext(FieldName)} onKeyDown={chooseByArrows}>
      {options.map((option) => {
        const enabled = isEnabled(option)
        const selected = option === current
        return (
          <PressFade
            key={labelOf(option)}
            className={styles.option}
            role="radio"
            aria-checked={selected}
            disabled={!enabled}
            onPressed={() => choose(option)}
          >
            <OptionMarkRow label={labelOf(option)} selected={selected} enabled={enabled} />
          </PressFade>
        )
      })}
    </div>
  )
}
