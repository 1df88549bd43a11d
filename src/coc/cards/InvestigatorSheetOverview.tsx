import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useRef, useState } from 'react'
import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import type { AttributeValue, CocSkill, PlayerCard } from '../../records/playerCard'
import { AssetImage } from '../../ui/controls/AssetImage'
import { HintMarkIcon } from '../../ui/overlays/HintMarkIcon'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { plate } from '../../ui/theme/decorations'
import { genderName, smallGenderIcon } from '../investigator/facts'
import { ItemDetailEntry } from '../investigator/ItemDetailEntry'
import { pointsOf, selectedSkillsOf } from '../investigator/rules'
import styles from './InvestigatorSheetOverview.module.css'

/** Whether a text goes on beyond the lines that are shown of it. */
function useIsCut(text: string) {
  const box = useRef<HTMLSpanElement>(null)
  const [isCut, setCut] = useState(false)
  useLayoutEffect(() => {
    const { current } = box
    if (!current) return
    const sizes = new ResizeObserver(() => setCut(current.scrollHeight > current.clientHeight + 1))
    for (const part of [current, ...current.children]) sizes.observe(part)
    return () => sizes.disconnect()
  }, [text])
  return { box, isCut }
}

const BackStory = observer(function BackStory({ text }: { text: string }) {
  const { box, isCut } = useIsCut(text)
  const title = translate('player_card_coc_creation_step_profile_back_story')
  const beginning = (
    <span ref={box} className={styles.story}>
      <span>{text}</span>
    </span>
  )
  return (
    <HintMarkIcon className={styles.storyMark} mark={beginning} label={text} disabled={!isCut} gap={8} panelLeft={36}>
      <div className={styles.wholeStory}>
        <h3>{title}</h3>
        <p>{text}</p>
      </div>
    </HintMarkIcon>
  )
})

const Person = observer(function Person({ card }: { card: PlayerCard }) {
  const { avatar, gender, age, career, backgroundStory } = card
  return (
    <div className={styles.person}>
      <NetworkImageView
        url={avatar}
        width="calc(58 * var(--u))"
        height="calc(58 * var(--u))"
        className={styles.photo}
        placeholder="assets/images/common/default_avatar.png"
      />
      <div className={styles.profile}>
        <p className={styles.age}>
          {gender && <AssetImage name={smallGenderIcon(gender)} size={12} label={genderName(gender)} />}
          {age}
        </p>
        <p className={styles.career}>{career}</p>
        {isNotBlank(backgroundStory) && <BackStory text={backgroundStory} />}
      </div>
    </div>
  )
})

const Skill = observer(function Skill({ skill }: { skill: CocSkill }) {
  return (
    <li className={styles.skill}>
      <b>{pointsOf(skill)}</b>
      <span>{skill.name}</span>
    </li>
  )
})

const Attribute = observer(function Attribute({ value: { attribute, value } }: { value: AttributeValue }) {
  const name = translate(`player_card_coc_overview_attributes_${attribute}`)
  const abbreviation = translate(`player_card_coc_overview_attributes_${attribute}_abbreviation`)
  return (
    <div className={styles.attribute}>
      <dt>
        <AssetImage name={`assets/images/player_card/player_card_coc_overview_${attribute}.png`} size={16} />
        <span>
          {abbreviation || name}
          {abbreviation && <small>{name}</small>}
        </span>
      </dt>
      <dd>{value}</dd>
    </div>
  )
})

/** All that matters of an investigator on one card. */
export const InvestigatorSheetOverview = observer(function InvestigatorSheetOverview({ card }: { card: PlayerCard }) {
  return (
    <article className={styles.sheet} style={plate('assets/images/player_card/player_card_coc_overview_bg.png')}>
      <div className={styles.left}>
        <h2 className={styles.name}>{card.name}</h2>
        <Person card={card} />
        <div className={styles.items}>
          {card.items.map((item, index) => isNotBlank(item.name) && <ItemDetailEntry key={index} item={item} />)}
        </div>
        <ul className={styles.skills} style={plate('assets/images/player_card/player_card_coc_overview_skills_bg.png')}>
          {selectedSkillsOf(card).map((skill, index) => (
            <Skill key={index} skill={skill} />
          ))}
        </ul>
      </div>
      <dl className={styles.attributes}>
        {card.attributes.map((value) => (
          <Attribute key={value.attribute} value={value} />
        ))}
      </dl>
    </article>
  )
})
