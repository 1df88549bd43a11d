import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'
import { MessageText } from '../../chat/messages/MessageText'
import type { PlayItem } from '../session/PlayItem'
import styles from './PlayText.module.css'

/** What is told, with deeds and thoughts set apart. */
export const PlayText = (props: ComponentProps<typeof MessageText>) => (
  <div className={styles.text} dir="auto">
    <MessageText {...props} />
  </div>
)

/** The narration that is being typed: nothing else follows its letters. */
export const TypedText = observer(function TypedText({ item }: { item: PlayItem }) {
  return <PlayText text={item.narration} shownLength={item.typed?.length ?? 0} />
})
