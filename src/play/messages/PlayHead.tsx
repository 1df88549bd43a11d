import { observer } from 'mobx-react-lite'
import { aiNotice } from '../../chat/messages/aiNotice'
import styles from './PlayHead.module.css'

/** Stands above the beginning of a story. */
export const PlayHead = observer(function PlayHead({ chat }: { chat: { hasOlderMessages: boolean; isStarting: boolean } }) {
  const notice = aiNotice()
  return chat.hasOlderMessages || chat.isStarting || !notice ? null : <p className={styles.notice}>{notice}</p>
})
