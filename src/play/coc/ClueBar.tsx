import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { plate } from '../../ui/theme/decorations'
import styles from './ClueBar.module.css'
import type { CocPlayController } from './CocPlayController'
import { type ClueSlot, clueSlotsOf, openClue } from './sidePages'

const places = 5
const iconOf = ({ clue, isFound }: ClueSlot): AssetName => {
  if (clue.isCoreClue)
    return isFound
      ? 'assets/images/play/world_book_coc_play_core_clue_found.png'
      : 'assets/images/play/world_book_coc_play_core_clue_not_found.png'
  return isFound ? 'assets/images/play/world_book_coc_play_clue_found.png' : 'assets/images/play/world_book_coc_play_clue_not_found.png'
}

/** The first clues of the chapter, found or still to be found. */
export const ClueBar = observer(function ClueBar({ play }: { play: CocPlayController }) {
  const slots = clueSlotsOf(play)
  return (
    <section className={styles.bar} style={plate('assets/images/play/world_book_coc_play_clues_bg.png')}>
      <h2 className={styles.title}>{translate('worldbook_coc_play_clue')}</h2>
      <div className={styles.slots}>
        {Array.from({ length: places }, (_, index) => {
          const slot = slots[index]
          if (!slot) return <AssetImage key={index} name="assets/images/play/world_book_coc_play_clue_none.png" size="100%" />
          const label = slot.isFound ? `${translate('play_clue_found')}: ${slot.clue.name}` : translate('play_clue_hidden')
          return (
            <PressFade key={index} label={label} fingerSized onPressed={() => openClue(slots, slot)}>
              <AssetImage key={String(slot.isFound)} className={slot.isFound ? styles.found : ''} name={iconOf(slot)} size="100%" />
            </PressFade>
          )
        })}
      </div>
    </section>
  )
})
