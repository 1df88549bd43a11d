import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { IconButton } from '../controls/IconButton'
import styles from './SheetFrame.module.css'

interface SheetFrameProps {
  title: string
  close: () => void
  trailing?: ReactNode
  children: ReactNode
}

/** A sheet with a way out and its title above what it asks. */
export const SheetFrame = ({ title, close, trailing, children }: SheetFrameProps) => (
  <div className={styles.sheet}>
    <header className={styles.header}>
      <IconButton icon="assets/images/icons/icon_close.png" label={translate('close')} onPressed={() => close()} />
      <h2>{title}</h2>
      {trailing}
    </header>
    {children}
  </div>
)
