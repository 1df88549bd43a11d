import type { ReactNode } from 'react'
import styles from './FormCard.module.css'
import { TitledField, type TitledFieldProps } from './TitledField'

interface FormCardProps extends Pick<TitledFieldProps, 'title' | 'titleTrailing' | 'gap' | 'required'> {
  children: ReactNode
}

export const sectionTitle = { size: 16, weight: 600 }

/** A section of a long form: its title, and its fields on a card. */
export const FormCard = ({ children, ...field }: FormCardProps) => (
  <TitledField {...field} titleStyle={sectionTitle}>
    <div className={styles.card}>{children}</div>
  </TitledField>
)
