import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import type { DiceType } from '../../records/enums'
import styles from './ThrownDie.module.css'

/** The outline of each die as it lies on the table, and its edges. */
const shapes: Record<DiceType, [outline: string, edges: string]> = {
  D2: ['M60 8a52 52 0 1 0 .1 0Z', 'M60 18a42 42 0 1 0 .1 0'],
  D4: ['M60 8 112 100H8Z', 'M60 8 60 70M8 100 60 70 112 100'],
  D6: ['M18 12H102Q108 12 108 18V102Q108 108 102 108H18Q12 108 12 102V18Q12 12 18 12Z', 'M22 22H98V98H22Z'],
  D8: ['M60 4 110 60 60 116 10 60Z', 'M60 4 92 72H28ZM92 72 60 116 28 72M110 60 92 72M10 60 28 72'],
  D10: ['M60 4 112 48V72L60 116 8 72V48Z', 'M60 4 88 64 60 84 32 64ZM60 84V116M88 64 112 72M32 64 8 72'],
  D20: [
    'M60 4 109 32V88L60 116 11 88V32Z',
    'M60 26 92 82H28ZM60 4V26M109 32 60 26 11 32M109 32 92 82 109 88M11 32 28 82 11 88M92 82 60 116 28 82',
  ],
  D100: ['M60 4 112 48V72L60 116 8 72V48Z', 'M60 4 88 64 60 84 32 64ZM60 84V116M88 64 112 72M32 64 8 72'],
}

/** Tumbles over the story, and lies still for a moment. */
export const ThrownDie = observer(function ThrownDie({ play }: { play: { thrown?: { die: DiceType; value: number } } }) {
  const { thrown } = play
  if (!thrown) return null
  const [outline, edges] = shapes[thrown.die]
  return (
    <div className={styles.table} role="status" aria-label={`${translate('play_die_thrown')} ${thrown.value}`}>
      <div className={styles.path}>
        <div className={styles.die}>
          <svg viewBox="0 0 120 120" aria-hidden="true">
            <path className={styles.body} d={outline} />
            <path className={styles.edges} d={edges} />
          </svg>
          <span className={styles.value}>{thrown.value}</span>
        </div>
      </div>
    </div>
  )
})
