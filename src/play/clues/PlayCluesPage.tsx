import { translate } from '../../i18n/translate'
import type { PlayClue } from '../../records/cocChapter'
import { AssetImage } from '../../ui/controls/AssetImage'
import { InkText } from '../panel/InkText'
import { PanelScroll, PlayPanelPage } from '../panel/PlayPanelPage'
import styles from './PlayCluesPage.module.css'

const ClueIcon = ({ isCore, size }: { isCore: boolean; size: number }) => (
  <AssetImage
    name={isCore ? 'assets/images/play/world_book_coc_play_core_clue_found.png' : 'assets/images/play/world_book_coc_play_clue_found.png'}
    size={size}
  />
)

const Clue = ({ clue: { name, content, isCoreClue } }: { clue: PlayClue }) => (
  <article className={styles.clue}>
    <h2 className={styles.name}>
      <ClueIcon isCore={isCoreClue} size={20} />
      <InkText isRed={isCoreClue}>{name}</InkText>
    </h2>
    <h3 className={styles.about}>{translate('world_book_play_clue_background_title')}</h3>
    <p>{content}</p>
  </article>
)

const legend = [
  { isCore: true, label: 'coc_chapter_key_clue_title' },
  { isCore: false, label: 'coc_chapter_optional_clue_title' },
] as const

/** What the player has found in this chapter. */
export default function PlayCluesPage({ arguments: { clues } }: { arguments: { clues: readonly PlayClue[] } }) {
  return (
    <PlayPanelPage title={translate('world_book_play_clues_title')}>
      <div className={styles.page}>
        <PanelScroll>
          {clues.map((clue, index) => (
            <Clue key={index} clue={clue} />
          ))}
        </PanelScroll>
        <div className={styles.legend}>
          {legend.map(({ isCore, label }) => (
            <span key={label} className={styles.sign}>
              <ClueIcon isCore={isCore} size={16} />
              <InkText isRed={isCore} size={12}>
                {translate(label)}
              </InkText>
            </span>
          ))}
        </div>
      </div>
    </PlayPanelPage>
  )
}
