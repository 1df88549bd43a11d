import { AppButton } from '../ui/controls/AppButton'
import styles from './OutlinedButton.module.css'

interface OutlinedButtonProps {
  label: string
  className?: string
  onPressed: () => void
}
/** For what the user may also do with a picture, besides the page's main button. */
export const OutlinedButton = ({ label, className = '', onPressed }: OutlinedButtonProps) => (
  <AppButton className={`${styles.button} ${className}`} onPressed={onPressed}>
    {label}
  </AppButton>
)
