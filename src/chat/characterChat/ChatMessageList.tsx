import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { appConfig } from '../../app/config'
import { translate } from '../../i18n/translate'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { KeyedListScrollView } from '../../ui/lists/KeyedListScrollView'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import { listWord } from '../../ui/lists/words'
import type { ChatController } from './ChatController'
import { ChatListHeadItem, ChatNoticeLine } from './ChatListHeadItem'
import type { ChatMessageItem } from './ChatMessageItem'
import styles from './ChatMessageList.module.css'
import { ChatTail } from './ChatTail'
import { MessageRow } from './MessageRow'
import { chatWord } from './words'

type Entry = 'head' | ChatMessageItem | 'tail'
const withEnds = (items: readonly ChatMessageItem[]) => (['head'] as Entry[]).concat(items, ['tail'])
const keyOf = (entry: Entry) => (typeof entry === 'string' ? entry : entry.key)

interface ListProps {
  chat: ChatController
  /** What the reader is told above a chat's beginning. */
  notice?: string
}

/** Stands above the first message once all of the history is there. */
const ChatHead = observer(function ChatHead({ chat, notice }: ListProps) {
  if (chat.hasOlderMessages || !chat.character) return null
  return (
    <>
      {notice && <ChatNoticeLine text={notice} />}
      <ChatListHeadItem character={chat.character} fold={chat} />
    </>
  )
})

const FirstLoad = observer(function FirstLoad({ chat }: { chat: ChatController }) {
  if (!chat.firstPagePending || !chat.character || chat.items.length) return null
  return (
    <div className={styles.firstLoad}>
      {chat.historyFailed ? (
        <PressFade className={styles.again} onPressed={() => void chat.loadOlderMessages()}>
          {listWord('tryAgain')}
        </PressFade>
      ) : (
        <LoadingIndicator size={32} />
      )}
    </div>
  )
})

const LoadingAhead = observer(function LoadingAhead({ chat }: { chat: ChatController }) {
  if (!chat.loadsAhead) return null
  return (
    <div className={styles.loadingAhead}>
      <LoadingIndicator size={22} />
    </div>
  )
})

const ToLatest = observer(function ToLatest({ chat }: { chat: ChatController }) {
  return (
    <PressFade
      className={`${styles.toLatest} ${chat.awayFromLatest ? styles.shown : ''}`}
      label={chatWord('toLatest')}
      disabled={!chat.awayFromLatest}
      fingerSized
      onPressed={chat.toLatest}
    >
      <AssetImage name="assets/images/icons/icon_arrow_down.png" size={18} />
      {chat.hasNews && <span className={styles.news} />}
    </PressFade>
  )
})

/** Only what can be scrolled back into sight may fade away. */
function useOverflow({ list }: ChatController) {
  const [overflows, setOverflows] = useState(false)
  useEffect(() => {
    const { element } = list
    const content = element?.firstElementChild
    if (!element || !content) return
    const sizes = new ResizeObserver(() => setOverflows(element.scrollHeight > element.clientHeight + 1))
    sizes.observe(element)
    sizes.observe(content)
    return () => sizes.disconnect()
  }, [list])
  return overflows
}

/** All of a chat's messages, its beginning above them and what comes next below. */
export const ChatMessageList = observer(function ChatMessageList({ chat, notice }: ListProps) {
  const { items } = chat
  const fades = useOverflow(chat) && chat.listTopFaded
  const entries = useMemo(() => withEnds(items), [items])
  const draw = useCallback(
    (entry: Entry) => {
      if (entry === 'head') return <ChatHead chat={chat} notice={notice} />
      return entry === 'tail' ? <ChatTail chat={chat} /> : <MessageRow chat={chat} item={entry} />
    },
    [chat, notice],
  )
  return (
    <div className={styles.area} onTouchMoveCapture={chat.list.userMoves} onWheelCapture={chat.list.userMoves}>
      <KeyedListScrollView
        className={fades ? styles.faded : ''}
        listClassName={styles.rows}
        controller={chat.list}
        items={entries}
        keyOf={keyOf}
        alignment="end"
        onScroll={chat.onScroll}
        onRefresh={chat.loadOlderMessages}
        enableHeader={chat.hasOlderMessages && !!chat.character}
      >
        {draw}
      </KeyedListScrollView>
      <FirstLoad chat={chat} />
      <LoadingAhead chat={chat} />
      <ToLatest chat={chat} />
    </div>
  )
})

/** Where a shop tells its customers so itself, the chat need not. */
export const aiNotice = () =>
  appConfig.releaseChannel === 'APP_STORE_OVERSEAS' || appConfig.releaseChannel === 'GOOGLE_PLAY'
    ? undefined
    : translate('ai_generated_content_notice')
