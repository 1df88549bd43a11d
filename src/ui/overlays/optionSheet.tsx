import { observer } from 'mobx-react-lite'
import { useId, useState } from 'react'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { AppButton } from '../controls/AppButton'
import { AssetImage } from '../controls/AssetImage'
import { chooseByArrows } from '../controls/arrowKeys'
import { IconButton } from '../controls/IconButton'
import { PressFade } from '../controls/PressFade'
import { RadioControl } from '../controls/SelectableControl'
import styles from './optionSheet.module.css'
import { type Describe, lookOf, type OptionLook } from './options'

function ActionRow({ label, icon, onPressed }: OptionLook & { onPressed: () => void }) {
  return (
    <PressFade className={`${styles.action} ${icon ? styles.withIcon : ''}`} onPressed={onPressed}>
      <span className={styles.label}>{label}</span>
      {icon && <AssetImage name={icon} size={24} />}
    </PressFade>
  )
}

interface ActionSheetProps {
  describeAll: () => OptionLook[]
  title?: string
  /** Called with the index of the chosen row. */
  close: (index?: number) => void
}
const ActionSheet = observer(function ActionSheet({ describeAll, title, close }: ActionSheetProps) {
  const rows = describeAll()
  return (
    <div className={styles.panel}>
      <div className={styles.handle} />
      <div className={styles.actions}>
        {title && <h2 className={styles.title}>{title}</h2>}
        <div className={`${styles.group} ${rows.length > 1 ? styles.several : ''}`}>
          {rows.map((row, index) => (
            <ActionRow key={index} {...row} onPressed={() => close(index)} />
          ))}
        </div>
        <div className={styles.group}>
          <ActionRow label={translate('cancel')} onPressed={() => close()} />
        </div>
      </div>
    </div>
  )
})

/** One tap picks an option and closes the sheet. Resolves with nothing when it was closed in another way. */
export async function showOptionSheet<T>(
  options: readonly T[],
  describe: Describe<T>,
  { title }: { title?: string } = {},
): Promise<T | undefined> {
  const describeAll = () => options.map((option) => lookOf(option, describe))
  const index = await nav.openSheet<number>(({ close }) => <ActionSheet describeAll={describeAll} title={title} close={close} />, {
    label: translate('more_actions'),
  })
  return index === undefined ? undefined : options[index]
}

interface SelectSheetOptions<T> {
  /** The option that is marked at first; none when it is not in the list. */
  selected?: T
  title?: string
}

function OptionRow({ label, detail, selected, onPressed }: OptionLook & { selected: boolean; onPressed: () => void }) {
  return (
    <PressFade className={styles.option} role="radio" aria-checked={selected} onPressed={onPressed}>
      <span className={styles.texts}>
        <span className={styles.label}>{label}</span>
        {detail && <span className={`${styles.label} ${styles.detail}`}>{detail}</span>}
      </span>
      <RadioControl selected={selected} />
    </PressFade>
  )
}

interface SelectSheetProps extends ActionSheetProps {
  selectedIndex: number
}
const SelectSheet = observer(function SelectSheet({ describeAll, selectedIndex, title, close }: SelectSheetProps) {
  const [selected, setSelected] = useState(selectedIndex)
  const headingId = useId()
  const rows = describeAll()
  const confirm = () => {
    if (selected in rows) close(selected)
    else if (!rows.length) close()
  }
  return (
    <div className={styles.panel}>
      <div className={styles.options}>
        {title && (
          <div className={styles.header}>
            <IconButton icon="assets/images/icons/icon_close.png" size={20} label={translate('close')} onPressed={() => close()} />
            <h2 id={headingId} className={styles.heading}>
              {title}
            </h2>
          </div>
        )}
        <div
          className={`${styles.group} ${styles.several}`}
          role="radiogroup"
          aria-labelledby={title && headingId}
          onKeyDown={chooseByArrows}
        >
          {rows.map((row, index) => (
            <OptionRow key={index} {...row} selected={index === selected} onPressed={() => setSelected(index)} />
          ))}
        </div>
        <AppButton className={styles.confirm} label={translate('confirm')} onPressed={confirm} />
      </div>
    </div>
  )
})

/** The user marks an option and confirms it. Resolves with nothing when the sheet was closed in another way. */
export async function showSelectConfirmSheet<T>(
  options: readonly T[],
  describe: Describe<T>,
  { selected, title }: SelectSheetOptions<T> = {},
): Promise<T | undefined> {
  const describeAll = () => options.map((option) => lookOf(option, describe))
  const selectedIndex = selected === undefined ? -1 : options.indexOf(selected)
  const index = await nav.openSheet<number>(({ close }) => (
    <SelectSheet describeAll={describeAll} selectedIndex={selectedIndex} title={title} close={close} />
  ))
  return index === undefined ? undefined : options[index]
}
