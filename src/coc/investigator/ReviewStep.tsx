import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { type TextKey, translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { isNotBlank } from '../../kit/text'
import type { CocCreationStep } from '../../records/enums'
import type { AttributeValue, PlayerCard } from '../../records/playerCard'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { FoldableText } from '../../ui/text/FoldableText'
import { CocCreationController } from './CocCreationController'
import { attributeAbbreviation, attributeIcon, derivedStatAbbreviation, genderIcon, genderName, wealthIcon, wealthName } from './facts'
import { Portrait, SectionTitle } from './parts'
import styles from './ReviewStep.module.css'
import { pointsOf, selectedSkillsOf, wealthOf } from './rules'

interface SectionProps {
  title: ReactNode
  /** The step where this is edited. */
  step: CocCreationStep
  children?: ReactNode
}
const Section = observer(function Section({ title, step, children }: SectionProps) {
  const wizard = useController(CocCreationController)
  const isReady = wizard.isStepReady(step)
  const edit = (
    <PressFade
      className={styles.edit}
      label={translate(isReady ? 'edit' : 'player_card_coc_creation_step_review_unfinished')}
      fingerSized
      onPressed={() => wizard.goToCocStep(step)}
    >
      {!isReady && <AssetImage name="assets/images/player_card/player_card_coc_creation_exclamation_mark.png" size={16} tint="danger" />}
      <AssetImage name="assets/images/player_card/player_card_coc_creation_review_edit.png" size={24} />
    </PressFade>
  )
  return (
    <section className={styles.section}>
      <SectionTitle action={edit}>{title}</SectionTitle>
      {children}
    </section>
  )
})

const Identity = observer(function Identity({ card }: { card: PlayerCard }) {
  const { avatar, name, gender, age, backgroundStory } = card
  const title = (
    <span className={styles.identity}>
      <span className={styles.name}>{name}</span>
      {gender && <AssetImage name={genderIcon(gender)} size={16} label={genderName(gender)} />}
      {age}
    </span>
  )
  return (
    <>
      <Portrait url={avatar} size={96} frame="assets/images/player_card/player_card_coc_avatar.png" />
      <Section step="profile" title={title}>
        {isNotBlank(backgroundStory) && <FoldableText text={backgroundStory} size={13} color="textSecondary" className={styles.story} />}
      </Section>
    </>
  )
})

const Attributes = observer(function Attributes({ attributes }: { attributes: readonly AttributeValue[] }) {
  return (
    <dl className={styles.attributes}>
      {attributes.map(({ attribute, value }) => (
        <div key={attribute}>
          <dt>
            <AssetImage name={attributeIcon(attribute)} size={28} />
            {attributeAbbreviation(attribute)}
          </dt>
          <dd>{value}</dd>
        </div>
      ))}
    </dl>
  )
})

/** Shows nothing until the back end has provided it. */
const Effect = observer(function Effect({ icon, label, text }: { icon: AssetName; label: TextKey; text: string }) {
  if (!isNotBlank(text)) return null
  return (
    <div className={styles.effect}>
      <dt>
        <AssetImage name={icon} size={16} />
        {translate(label)}
      </dt>
      <dd>{text}</dd>
    </div>
  )
})

const Items = observer(function Items({ card }: { card: PlayerCard }) {
  return card.items
    .filter(({ name }) => isNotBlank(name))
    .map(({ name, effect, cost }, index) => (
      <dl key={index} className={styles.item}>
        <div className={styles.effect}>
          <dt>
            <AssetImage name="assets/images/player_card/player_card_coc_creation_equipment_icon.png" size={16} />
            {translate('player_card_coc_review_item')} {index + 1}
          </dt>
          <dd className={styles.itemName}>{name}</dd>
        </div>
        <Effect
          icon="assets/images/player_card/player_card_coc_creation_review_effects.png"
          label="player_card_coc_review_effect"
          text={effect}
        />
        <Effect
          icon="assets/images/player_card/player_card_coc_creation_review_costs.png"
          label="player_card_coc_review_cost"
          text={cost}
        />
      </dl>
    ))
})

const CreditRating = observer(function CreditRating({ card: { creditRating } }: { card: PlayerCard }) {
  const rating = creditRating ? pointsOf(creditRating) : 0
  const level = wealthOf(rating)
  return (
    <p className={styles.line}>
      <AssetImage name={wealthIcon(level)} size={32} />
      <span>{wealthName(level)}</span>
      <b>{rating}</b>
    </p>
  )
})

export const ReviewStep = observer(function ReviewStep({ card }: { card: PlayerCard }) {
  return (
    <>
      <Identity card={card} />
      <Section step="skill" title={translate('player_card_coc_review_base_career')}>
        <p className={styles.career}>{card.career}</p>
      </Section>
      <Section step="attributes" title={translate('player_card_coc_review_base_attributes')}>
        <Attributes attributes={card.attributes} />
      </Section>
      <Section step="fate" title={translate('player_card_coc_review_derived_stats')}>
        <dl className={styles.fates}>
          {card.fates.map(({ fate, value }) => (
            <div key={fate}>
              <dt>{derivedStatAbbreviation(fate)}</dt>
              <dd>{value}</dd>
            </div>
          ))}
        </dl>
      </Section>
      <Section step="skillPoint" title={translate('player_card_coc_review_skills')}>
        {selectedSkillsOf(card).map((skill, index) => (
          <p key={index} className={styles.line}>
            <span>{skill.name}</span>
            <b>{pointsOf(skill)}</b>
          </p>
        ))}
      </Section>
      <Section step="skillPoint" title={translate('player_card_coc_review_credit_rating')}>
        <CreditRating card={card} />
      </Section>
      <Section step="item" title={translate('player_card_coc_review_equipments')}>
        <Items card={card} />
      </Section>
    </>
  )
})
