import { observer } from 'mobx-react-lite'
import { type CSSProperties, useEffect, useState } from 'react'
import { type TextKey, translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { shareItem } from '../../people/share/shareInfo'
import { hapticTap } from '../../phone/haptics'
import { CocPlayMenuItem } from '../../records/enums'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { OutlinedText } from '../../ui/text/OutlinedText'
import type { CocPlayController } from './CocPlayController'
import styles from './PlayMenu.module.css'
import { openChapters } from './sidePages'

interface MenuEntry {
  icon: AssetName
  label: TextKey
  run: (play: CocPlayController) => unknown
}
const entries: Record<CocPlayMenuItem, MenuEntry> = {
  chaptersList: {
    icon: 'assets/images/play/world_book_coc_play_menu_chapter_list.png',
    label: 'worldbook_coc_play_menu_chapter_list',
    run: openChapters,
  },
  chapterRestart: {
    icon: 'assets/images/play/world_book_coc_play_menu_chapter_reset.png',
    label: 'worldbook_coc_play_menu_chapter_reset',
    run: (play) => play.askToRestartChapter(),
  },
  gameRestart: {
    icon: 'assets/images/play/world_book_coc_play_menu_reset.png',
    label: 'worldbook_coc_play_menu_session_reset',
    run: (play) => play.askToRestart(),
  },
  history: {
    icon: 'assets/images/play/world_book_coc_play_menu_history.png',
    label: 'history_record',
    run: ({ worldBook }) => nav.openRoute('/world-book-message-record', worldBook),
  },
  share: {
    icon: 'assets/images/play/world_book_coc_play_menu_share.png',
    label: 'share_title',
    run: ({ worldBook }) => shareItem(worldBook),
  },
}

const Label = ({ children }: { children: string }) => (
  <OutlinedText size={11} weight={600} lineHeight={1.3} strokeColor="#0d0a18" strokeWidth={3} align="center">
    {children}
  </OutlinedText>
)

/** The menu of the story, which unfolds below its button. */
export const PlayMenu = observer(function PlayMenu({ play }: { play: CocPlayController }) {
  const [isOpen, setOpen] = useState(false)
  // The menu closes when the story is raised, because its entries would cover the text.
  const { isStoryRaised } = play
  useEffect(() => {
    if (isStoryRaised) setOpen(false)
  }, [isStoryRaised])
  const choose = (run: MenuEntry['run']) => {
    void hapticTap('light')
    void run(play)
  }
  return (
    <nav className={`${styles.menu} ${isOpen ? styles.open : ''}`}>
      <PressFade className={styles.entry} aria-expanded={isOpen} onPressed={() => setOpen(!isOpen)}>
        <AssetImage className={styles.icon} name="assets/images/play/world_book_coc_play_menu.png" />
        <Label>{translate('worldbook_coc_play_menu')}</Label>
      </PressFade>
      <div className={styles.entries} inert={!isOpen}>
        {CocPlayMenuItem.map((item, index) => (
          <div key={item} className={styles.step} style={{ '--step': index } as CSSProperties}>
            <AssetImage className={styles.line} name="assets/images/play/world_book_coc_play_menu_line.png" />
            <PressFade className={styles.entry} onPressed={() => choose(entries[item].run)}>
              <AssetImage className={styles.icon} name={entries[item].icon} />
              <Label>{translate(entries[item].label)}</Label>
            </PressFade>
          </div>
        ))}
      </div>
    </nav>
  )
})
