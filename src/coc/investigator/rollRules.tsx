import { observer } from 'mobx-react-lite'
import { rollRules } from '../../i18n/tables/rollRules'
import { textByLocale } from '../../i18n/translate'
import { AssetImage } from '../../ui/controls/AssetImage'
import { AnchoredPopover } from '../../ui/overlays/HintMarkIcon'
import styles from './rollRules.module.css'

export const AttributeRollRulesPanel = observer(function AttributeRollRulesPanel() {
  const { heading, introduction, ways, closing } = textByLocale(rollRules.en, rollRules)
  return (
    <AnchoredPopover>
      <div className={styles.panel}>
        <h3 className={styles.heading}>
          <AssetImage name="assets/images/player_card/player_card_coc_creation_dice.png" size={20} />
          {heading}
        </h3>
        <p>{introduction}</p>
        <ul>
          {ways.map(([title, ...pieces]) => (
            <li key={title}>
              <h4>{title}</h4>
              <p>{pieces.map((piece, index) => (index % 2 ? <em key={index}>{piece}</em> : piece))}</p>
            </li>
          ))}
        </ul>
        <p className={styles.closing}>
          <AssetImage name="assets/images/player_card/player_card_coc_creation_exclamation_mark.png" size={16} />
          {closing}
        </p>
      </div>
    </AnchoredPopover>
  )
})
