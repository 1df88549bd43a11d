import { type ReactNode, useId } from 'react'
import { type TextLook, themedTextStyle } from '../text/ThemedText'
import { FieldName } from './fieldName'
import styles from './TitledField.module.css'

export interface TitledFieldProps {
  title: string
  children: ReactNode
  titleStyle?: TextLook
  /** Adds a star to the title. */
  required?: boolean
  /** Takes the place of the small gap between title and content. */
  gap?: ReactNode
  titleTrailing?: ReactNode
}

/** A title over any input. */
export function TitledField({ title, children, titleStyle, required, gap, titleTrailing }: TitledFieldProps) {
  const id = useId()
  const look = { size: 14, weight: 500, lineHeight: 20 / 14, ...titleStyle }
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset cannot be laid out as a column everywhere
    <div className={styles.field} role="group" aria-labelledby={id}>
      <div className={styles.titleRow}>
        <span id={id} className={styles.title} style={themedTextStyle(look)}>
          {title}
          {required && (
            <span className={styles.star} aria-hidden>
              {' *'}
            </span>
          )}
        </span>
        {titleTrailing}
      </div>
      {gap ?? <span className={styles.gap} />}
      <FieldName value={title}>{children}</FieldName>
    </div>
  )
}
