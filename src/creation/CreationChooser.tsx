import { observer } from 'mobx-react-lite'
import { type TextKey, translate } from '../i18n/translate'
import type { AssetName } from '../ui/assetNames'
import { AssetImage } from '../ui/controls/AssetImage'
import { PressFade } from '../ui/controls/PressFade'
import styles from './CreationChooser.module.css'
import { type CreationChoice, onCreationChoice } from './creationMenu'

interface Card {
  choice: CreationChoice
  title: TextKey
  subtitle: TextKey
  background: AssetName
  figure?: AssetName
}
const cards: readonly Card[] = [
  {
    choice: 'character',
    title: 'profile_tab_entity_name',
    subtitle: 'create_center_character_subtitle',
    background: 'assets/images/main/create_center_character_bg.png',
    figure: 'assets/images/main/create_center_character.png',
  },
  {
    choice: 'worldBook',
    title: 'profile_tab_story_name',
    subtitle: 'create_center_world_book_subtitle',
    background: 'assets/images/main/create_center_world_book_bg.png',
    figure: 'assets/images/main/create_center_world_book.png',
  },
  {
    choice: 'sandbox',
    title: 'custom_character_sandbox_title',
    subtitle: 'create_center_sandbox_subtitle',
    background: 'assets/images/main/create_center_sandbox.png',
  },
]

/** The three things that a user can begin. */
export const CreationChooser = observer(function CreationChooser() {
  return (
    <div className={styles.cards}>
      {cards.map(({ choice, title, subtitle, background, figure }) => (
        <PressFade key={choice} className={`${styles.card} ${styles[choice]}`} onPressed={() => onCreationChoice(choice)}>
          <AssetImage name={background} width="100%" height="100%" fit="cover" className={styles.background} />
          {figure && <AssetImage name={figure} size={84} className={styles.figure} />}
          <strong className={styles.title}>{translate(title)}</strong>
          <span className={styles.subtitle}>{translate(subtitle)}</span>
        </PressFade>
      ))}
    </div>
  )
})
