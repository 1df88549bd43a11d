import styles from './TagRow.module.css'

interface TagRowProps {
  names: readonly (string | undefined)[]
  small?: boolean
  /** In one line, whose end may be cut off. */
  oneLine?: boolean
}

/** Labels that are only read. */
export function TagRow({ names, small, oneLine }: TagRowProps) {
  const shown = names.filter(Boolean)
  if (!shown.length) return null
  return (
    <ul className={`${styles.row} ${small ? styles.small : ''} ${oneLine ? styles.oneLine : ''}`}>
      {shown.map((name, place) => (
        <li key={place}>{name}</li>
      ))}
    </ul>
  )
}
