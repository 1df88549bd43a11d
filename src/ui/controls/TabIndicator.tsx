import styles from './TabIndicator.module.css'

interface TabIndicatorProps {
  /** With its round ends. */
  width?: number
}

/** The short line under a chosen tab; the tab is positioned. */
export const TabIndicator = ({ width = 12 }: TabIndicatorProps) => <span className={styles.line} style={{ width }} />
