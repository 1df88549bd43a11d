import { translate } from '../../i18n/translate'
import type { PlayerCardItem } from '../../records/playerCard'
import { AssetImage } from '../../ui/controls/AssetImage'
import { InkText } from '../panel/InkText'
import { PanelScroll, PlayPanelPage } from '../panel/PlayPanelPage'
import styles from './PlayItemsPage.module.css'

const Detail = ({ label, children }: { label: string; children?: string }) =>
  children ? (
    <div className={styles.detail}>
      <dt className={styles.label}>
        <AssetImage name="assets/images/player_card/player_card_overview_equipment_floating_effects.png" size={20} />
        {label}
      </dt>
      <dd className={styles.text}>{children}</dd>
    </div>
  ) : null

/** What the investigator carries. */
export default function PlayItemsPage({ arguments: { items } }: { arguments: { items: readonly PlayerCardItem[] } }) {
  return (
    <PlayPanelPage title={translate('player_card_coc_review_equipments')}>
      <PanelScroll>
        {items.map(({ name = '', effect, cost }, index) => (
          <article key={index} className={styles.item}>
            <h2>
              <InkText>{name}</InkText>
            </h2>
            <dl>
              <Detail label={translate('player_card_coc_review_effect')}>{effect}</Detail>
              <Detail label={translate('player_card_coc_review_cost')}>{cost}</Detail>
            </dl>
          </article>
        ))}
      </PanelScroll>
    </PlayPanelPage>
  )
}
