import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'
import { MessageText } from '../../chat/messages/MessageText'
import type { PlayItem } from '../session/PlayItem'
import styles from './PlayText.module.css'

/** The text of a story. Actions and thoughts in it have a special style. */
export const PlayText = (props: ComponentProps<typeof MessageText>) => (
  <div className={styles.text} dir="auto">
    <MessageText {...props} />
  </div>
)

/** The text that is being typed. Only this view renders for each letter. */
export const TypedText = observer(function TypedText({ item }: { item: PlayItem }) {
  return <PlayText text={item.narration} shownLength={item.typed?.length ?? 0} />
})
