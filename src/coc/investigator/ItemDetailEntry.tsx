import { observer } from 'mobx-react-lite'
import { type TextKey, translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import type { PlayerCardItem } from '../../records/playerCard'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { type Arrange, usePopover } from '../../ui/overlays/Popover'
import { scaled } from '../../ui/theme/scale'
import styles from './ItemDetailEntry.module.css'
import { placeDetail } from './placeDetail'

const arrange: Arrange = ({ style }, entry, room) => {
  const { top, bottom, maxHeight } = placeDetail(entry, room, scaled)
  Object.assign(style, {
    top: top === undefined ? '' : `${top}px`,
    bottom: bottom === undefined ? '' : `${bottom}px`,
    maxHeight: `${maxHeight}px`,
  })
}

const Fact = observer(function Fact({ icon, label, text }: { icon: AssetName; label: TextKey; text: string }) {
  if (!isNotBlank(text)) return null
  return (
    <div className={styles.fact}>
      <dt>
        <AssetImage name={icon} size={14} />
        {translate(label)}
      </dt>
      <dd>{text}</dd>
    </div>
  )
})

const Detail = observer(function Detail({ item: { name, effect, cost } }: { item: PlayerCardItem }) {
  return (
    <>
      <h3 className={styles.fact}>
        <AssetImage name="assets/images/player_card/player_card_overview_equipment_floating_icon.png" size={14} />
        {name}
      </h3>
      <dl>
        <Fact
          icon="assets/images/player_card/player_card_overview_equipment_floating_effects.png"
          label="player_card_coc_review_effect"
          text={effect}
        />
        <Fact
          icon="assets/images/player_card/player_card_overview_equipment_floating_costs.png"
          label="player_card_coc_review_cost"
          text={cost}
        />
      </dl>
    </>
  )
})

/** The name of an investigator's item. A tap shows what it does and costs, until the next tap. */
export const ItemDetailEntry = observer(function ItemDetailEntry({ item }: { item: PlayerCardItem }) {
  const { anchor, isOpen, open, popover } = usePopover({
    arrange,
    closesOnAnyTap: true,
    fade: 200,
    className: styles.detail,
    children: <Detail item={item} />,
  })
  return (
    <>
      <PressFade ref={anchor} className={styles.entry} aria-expanded={isOpen} fingerSized onPressed={open}>
        <AssetImage name="assets/images/player_card/player_card_overview_equipment_icon.png" size="calc(12 * var(--u))" />
        <span className={styles.name}>{item.name}</span>
      </PressFade>
      {popover}
    </>
  )
})
