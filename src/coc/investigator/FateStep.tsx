import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { CocDerivedStat } from '../../records/enums'
import { FateValue, type PlayerCard } from '../../records/playerCard'
import { plate } from '../../ui/theme/decorations'
import styles from './FateStep.module.css'
import { fateDescription, fateIcon, fateName } from './facts'
import { Notice, StatRow } from './parts'

const unknownFates = Object.keys(CocDerivedStat).map((fate) => FateValue.of({ fate: fate as CocDerivedStat }))

/** One value that follows from the characteristics. */
const FateValueRow = observer(function FateValueRow({ fate: { fate, value } }: { fate: FateValue }) {
  const note =
    fate === 'DB'
      ? {
          title: translate('player_card_coc_creation_step_fate_db_note'),
          text: translate('player_card_coc_creation_step_fate_db_note_content'),
        }
      : undefined
  return (
    <StatRow icon={fateIcon(fate)} name={fateName(fate)} description={fateDescription(fate)} note={note}>
      {value}
    </StatRow>
  )
})

export const FateStep = observer(function FateStep({ card }: { card: PlayerCard }) {
  const fates = card.fates.length ? card.fates : unknownFates
  return (
    <>
      <Notice>{translate('player_card_coc_creation_step_fate_inner_subtitle')}</Notice>
      <ul className={styles.panel} style={plate('assets/images/player_card/player_card_coc_creation_fate_bg.png')}>
        {fates.map((fate) => (
          <li key={fate.fate} className={styles.row}>
            <FateValueRow fate={fate} />
          </li>
        ))}
      </ul>
    </>
  )
})
