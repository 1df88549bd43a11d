import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import { hapticTap } from '../../phone/haptics'
import type { CocChapter, PlayClue } from '../../records/cocChapter'
import { PlayerCardItem } from '../../records/playerCard'
import { showToast } from '../../ui/feedback/toast'
import { confirmMovingOn } from '../../worldbooks/chapters/confirmMovingOn'
import type { CocPlayController } from './CocPlayController'

// Opens the pages over an investigation with the data that they need.

/** The map of the chapter, and where the player is. */
export async function openJournal(play: CocPlayController) {
  void hapticTap('light')
  const awareness = play.turn?.playerAwareness
  const chapter = awareness && (await play.chapters.need())
  if (!chapter) return
  const { worldBook, background } = play
  const { currentLocation, pointsOfInterest } = awareness
  await nav.openRoute('/world-book-coc-chapter-map', {
    worldBook,
    chapter,
    currentLocation,
    pointsOfInterest,
    onMapChanged: background.choose,
  })
}

/** The investigator's current items, with the descriptions from the player card. */
export function openBelongings({ turn, playerCard }: CocPlayController) {
  void hapticTap('light')
  if (!playerCard) return
  const names = new Set(turn?.characterState.inventoryBar.map(({ name }) => name).filter(Boolean))
  const items = [...names].map((name) => playerCard.items.find((item) => item.name === name) ?? PlayerCardItem.of({ name }))
  if (items.length) void nav.openRoute('/world-book-coc-play-items', { items })
  else showToast(translate('world_book_coc_play_bag_is_empty'))
}

export function openChapters(play: CocPlayController) {
  const onChapterChosen = async (chapter: CocChapter) => {
    if ((await confirmMovingOn()) && (await play.chapters.moveOnTo(chapter))) nav.closeRoutesNamed('/world-book-coc-play-chapter-list')
  }
  void nav.openRoute('/world-book-coc-play-chapter-list', { worldBookId: play.worldBook.id, onChapterChosen })
}

export interface ClueSlot {
  clue: PlayClue
  isFound: boolean
}
/** The clues of the chapter, each with the player's own record of it. */
export function clueSlotsOf({ currentChapter, turn }: Pick<CocPlayController, 'currentChapter' | 'turn'>): ClueSlot[] {
  const clues = currentChapter?.chapterLocations.flatMap((location) => location.clues) ?? []
  const entries = [...(turn?.playerAwareness.objectiveTracker ?? [])]
  return clues
    .filter(({ name }) => isNotBlank(name))
    .map((clue) => {
      const at = entries.findIndex(({ name }) => name === clue.name)
      // If two clues have the same name, each gets its own entry.
      const [entry] = at < 0 ? [] : entries.splice(at, 1)
      return { clue, isFound: !!entry?.isFound }
    })
}
export function openClue(slots: readonly ClueSlot[], { clue, isFound }: ClueSlot) {
  void hapticTap('light')
  // The keys are the wrong way round: `normal` is the text for a core clue.
  if (!isFound) return showToast(translate(`worldbook_coc_play_clue_${clue.isCoreClue ? 'normal' : 'core'}_notice`))
  void nav.openRoute('/world-book-coc-play-clues', { clues: slots.filter((slot) => slot.isFound).map((slot) => slot.clue) })
}
