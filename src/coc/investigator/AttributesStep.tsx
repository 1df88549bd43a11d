import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { translate, translateWithArgs } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { AttributeValue } from '../../records/playerCard'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { plate } from '../../ui/theme/decorations'
import styles from './AttributesStep.module.css'
import type { CocAttributesStepController } from './CocAttributesStepController'
import { CocCreationController } from './CocCreationController'
import { hasSpentPoints } from './card'
import { attributeIcon } from './facts'
import { OnPanelEdge, PlateButton, StatRow, Warning } from './parts'
import { mostFullRolls, mostRerolls } from './rules'

const tumbled = () => 15 + 5 * Math.floor(Math.random() * 16)

/** The numbers that are shown while the dice roll. The last one stays. */
function Tumble({ from, to }: { from: number; to: number }) {
  const [numbers] = useState(() => [from, tumbled(), tumbled(), tumbled(), tumbled(), to])
  return (
    <span className={styles.window} aria-hidden>
      <span className={styles.reel}>
        {numbers.map((number, index) => (
          <span key={index}>{number}</span>
        ))}
      </span>
    </span>
  )
}

interface EntryProps {
  entry: AttributeValue
  step: CocAttributesStepController
}
const Reroll = observer(function Reroll({ entry, step }: EntryProps) {
  const left = step.rerollsLeft(entry)
  const isRolling = step.landingValue(entry.attribute) !== undefined
  if (!left && !isRolling) return <span className={styles.reroll} />
  return (
    <PressFade
      className={styles.reroll}
      label={`${translate('player_card_coc_creation_step_attributes_reroll')} (${left}/${mostRerolls})`}
      fingerSized
      onPressed={() => step.reroll(entry)}
    >
      <AssetImage
        name="assets/images/player_card/player_card_coc_creation_roll.png"
        size={16}
        className={isRolling ? styles.turning : ''}
      />
      <span className={styles.pips}>
        {Array.from({ length: mostRerolls }, (_, index) => (
          <i key={index} data-left={index < left || undefined} />
        ))}
      </span>
    </PressFade>
  )
})

const AttributeRow = observer(function AttributeRow({ entry, step }: EntryProps) {
  const { attribute, value } = entry
  const landing = step.landingValue(attribute)
  const name = `player_card_coc_creation_step_attributes_${attribute}` as const
  return (
    <li className={styles.row}>
      <StatRow icon={attributeIcon(attribute)} name={translate(name)} description={translate(`${name}_description`)}>
        {landing === undefined ? <span className={styles.value}>{value}</span> : <Tumble from={value} to={landing} />}
        <Reroll entry={entry} step={step} />
      </StatRow>
    </li>
  )
})

export const AttributesStep = observer(function AttributesStep() {
  const step = useController(CocCreationController).steps.attributes
  const { card, fullRollsLeft, canRollAll, isRollingAll } = step
  return (
    <>
      <ul className={styles.panel} style={plate('assets/images/player_card/player_card_coc_creation_attributes_bg.png')}>
        {card.attributes.map((entry) => (
          <AttributeRow key={entry.attribute} entry={entry} step={step} />
        ))}
      </ul>
      <OnPanelEdge stays>
        <PlateButton
          icon={
            <AssetImage
              name="assets/images/player_card/player_card_coc_creation_dice.png"
              size={20}
              className={isRollingAll ? styles.tossed : ''}
            />
          }
          label={translateWithArgs('player_card_coc_creation_step_attributes_roll', `${fullRollsLeft}/${mostFullRolls}`)}
          onPressed={canRollAll ? step.rollAllAttributes : undefined}
        />
      </OnPanelEdge>
      {hasSpentPoints(card) && <Warning>{translate('player_card_coc_creation_skill_points_return_notice')}</Warning>}
    </>
  )
})
