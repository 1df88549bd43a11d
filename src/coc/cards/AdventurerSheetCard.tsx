import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import type { UserCharacterCard } from '../../records/characterParts'
import { AssetImage } from '../../ui/controls/AssetImage'
import { plate } from '../../ui/theme/decorations'
import styles from './AdventurerSheetCard.module.css'
import { abilities, skillsOf } from './cardDraft'

const Title = ({ children }: { children: ReactNode }) => (
  <h2 className={styles.title}>
    {children}
    <AssetImage name="assets/images/player_card/player_card_dnd_overview_title_bg.png" className={styles.rule} />
  </h2>
)

/** The user's six scores and skills; dashes while there is no adventurer. */
export const AdventurerSheetCard = observer(function AdventurerSheetCard({ card }: { card: UserCharacterCard | undefined }) {
  return (
    <article className={styles.sheet} style={plate('assets/images/player_card/player_card_dnd_overview_bg.png')}>
      <Title>{translate('user_character_card_property')}</Title>
      <dl className={styles.scores}>
        {abilities.map((ability) => (
          <div key={ability}>
            <dt>
              <AssetImage name={`assets/images/player_card/character_card_${ability}.png`} size={24} />
              {translate(`user_character_card_property_${ability}`)}
            </dt>
            <dd>{card?.[ability] ?? '-'}</dd>
          </div>
        ))}
      </dl>
      <Title>{translate('user_character_card_skill')}</Title>
      <ul className={styles.skills}>
        {card &&
          skillsOf(card).map((skill, index) => (
            <li key={index} className={styles.skill}>
              {skill}
            </li>
          ))}
      </ul>
    </article>
  )
})
