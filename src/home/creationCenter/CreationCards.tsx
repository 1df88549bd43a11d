import { observer } from 'mobx-react-lite'
import { type CreationChoice, onCreationChoice } from '../../creations/menu/creationMenu'
import { type TextKey, translate } from '../../i18n/translate'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import styles from './CreationCards.module.css'

interface Card {
  choice: CreationChoice
  title: TextKey
  subtitle: TextKey
  background: AssetName
  figure?: AssetName
  hasNewForm?: boolean
}
const cards: readonly Card[] = [
  {
    choice: 'character',
    title: 'profile_tab_entity_name',
    subtitle: 'create_center_character_subtitle',
    background: 'assets/images/main/create_center_character_bg.png',
    figure: 'assets/images/main/create_center_character.png',
    hasNewForm: true,
  },
  {
    choice: 'worldBook',
    title: 'profile_tab_story_name',
    subtitle: 'create_center_world_book_subtitle',
    background: 'assets/images/main/create_center_world_book_bg.png',
    figure: 'assets/images/main/create_center_world_book.png',
    hasNewForm: true,
  },
  {
    choice: 'sandbox',
    title: 'custom_character_sandbox_title',
    subtitle: 'create_center_sandbox_subtitle',
    background: 'assets/images/main/create_center_sandbox.png',
  },
]

/** The three things that a user can begin. */
export const CreationCards = observer(function CreationCards() {
  return (
    <div className={styles.cards}>
      {cards.map(({ choice, title, subtitle, background, figure, hasNewForm }) => (
        <PressFade key={choice} className={`${styles.card} ${styles[choice]}`} onPressed={() => onCreationChoice(choice)}>
          <AssetImage name={background} width="100%" height="100%" fit="cover" className={styles.background} />
          {figure && <AssetImage name={figure} size="calc(96 * min(var(--cap), var(--cap-h)))" className={styles.figure} />}
          <span className={styles.titleRow}>
            <strong className={styles.title}>{translate(title)}</strong>
            {hasNewForm && <span className={styles.badge}>{translate('new_model_title')}</span>}
          </span>
          <span className={styles.subtitle}>{translate(subtitle)}</span>
        </PressFade>
      ))}
    </div>
  )
})
