import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useRef, useState } from 'react'
import { translate } from '../../i18n/translate'
import { shownPart } from '../../kit/text'
import type { CharacterRecord } from '../../records/character'
import { chatFontSize } from '../../service/chatFontSize'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { useSmoothHeight } from '../../ui/controls/useSmoothHeight'
import styles from './ChatListHeadItem.module.css'

/** More than anybody can enter in a form. */
const longestStory = 5000

interface ChatListHeadItemProps {
  character: CharacterRecord
  /** Holds whether the story is unfolded, so that this outlives the item. */
  fold: { backStoryExpanded: boolean }
}

/** The story of a character, above the first message of its chat. A long one unfolds when it is tapped. */
export const ChatListHeadItem = observer(function ChatListHeadItem({ character, fold }: ChatListHeadItemProps) {
  const backStory = shownPart(character.backStory, longestStory) ?? ' '
  const { backStoryExpanded } = fold
  const { level } = chatFontSize
  const text = useRef<HTMLParagraphElement>(null)
  const [isLong, setLong] = useState(false)
  const { box, beforeChange } = useSmoothHeight()
  useLayoutEffect(() => {
    if (text.current && !backStoryExpanded) setLong(text.current.scrollHeight > text.current.clientHeight + 1)
  }, [backStory, level, backStoryExpanded])
  if (!backStory) return null

  const story = (
    <>
      <p ref={text} className={`${styles.text} ${backStoryExpanded ? '' : styles.folded}`} dir="auto">
        <strong>{translate('character_back_story_title')}</strong> {backStory}
      </p>
      {isLong && (
        <span className={`${styles.icon} ${backStoryExpanded ? styles.turned : ''}`}>
          <AssetImage name="assets/images/common/fold.png" size={12} fit="contain" />
        </span>
      )}
    </>
  )
  const toggle = () => {
    beforeChange()
    fold.backStoryExpanded = !backStoryExpanded
  }
  return (
    <div ref={box} className={styles.box}>
      {isLong ? (
        <PressFade className={styles.story} aria-expanded={backStoryExpanded} onPressed={toggle}>
          {story}
        </PressFade>
      ) : (
        <div className={styles.story}>{story}</div>
      )}
    </div>
  )
})

/** A word to the reader, above everything else. */
export const ChatNoticeLine = ({ text }: { text: string }) => <p className={styles.notice}>{text}</p>
