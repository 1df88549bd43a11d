import type { ReactNode } from 'react'
import { AppButton } from '../ui/controls/AppButton'
import { PressFade } from '../ui/controls/PressFade'
import { Avatar } from '../ui/pictures/Avatar'
import styles from './PersonRow.module.css'

interface PersonRowProps {
  avatar: string | undefined
  name: string | undefined
  /** A second line. */
  about?: ReactNode
  /** A button at the end of the row. */
  action?: ReactNode
  onPressed: () => void
}

/** Somebody in a list of people. */
export const PersonRow = ({ avatar, name, about, action, onPressed }: PersonRowProps) => (
  <PressFade holdsButtons className={styles.row} label={name} onPressed={onPressed}>
    <Avatar url={avatar} size={52} />
    <span className={styles.texts}>
      <span className={styles.name}>{name}</span>
      {about && <span className={styles.about}>{about}</span>}
    </span>
    {action}
  </PressFade>
)

interface PersonButtonProps {
  label: string
  /** An outlined button begins something, a filled one ends it. */
  filled: boolean
  onPressed: () => void
}
export const PersonButton = ({ label, filled, onPressed }: PersonButtonProps) => (
  <AppButton className={`${styles.button} ${filled ? styles.filled : ''}`} onPressed={onPressed}>
    {label}
  </AppButton>
)
