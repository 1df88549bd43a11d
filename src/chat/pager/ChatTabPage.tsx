import { observer } from 'mobx-react-lite'
import { useEffect, useLayoutEffect, useRef } from 'react'
import { useController } from '../../kit/NavigatorView'
import type { CharacterRecord } from '../../records/character'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { ChatActions } from '../characterChat/ChatActions'
import { ChatView } from '../characterChat/ChatView'
import { ChatTabController } from './ChatTabController'
import styles from './ChatTabPage.module.css'

export { ChatTabController }

interface PagerProps {
  pager: ChatTabController
}

const Page = observer(function Page({ pager, character, index }: PagerProps & { character: CharacterRecord; index: number }) {
  const chat = pager.chatOf(character)
  return (
    <section className={styles.page} inert={index !== pager.currentPage} aria-label={character.aiName}>
      {chat && <ChatView chat={chat} trailing={<span className={styles.roomForActions} />} />}
      <div className={styles.mask} />
    </section>
  )
})

const darkest = 0.6
/** Darkens pages while they are out of place. The buttons fade for the name that slides in under them. */
function shade(track: HTMLElement, position: number) {
  const actions = track.nextElementSibling as HTMLElement | null
  if (actions) actions.style.opacity = String(1 - 4 * Math.abs(position - Math.round(position)))
  for (const index of new Set([Math.floor(position), Math.ceil(position)])) {
    const mask = track.children[index]?.lastElementChild as HTMLElement | null | undefined
    if (mask) mask.style.opacity = String(Math.min(1, Math.abs(position - index)) * darkest)
  }
}

const Pages = observer(function Pages({ pager }: PagerProps) {
  const track = useRef<HTMLDivElement>(null)
  const { characters, removals } = pager
  // When a page is removed, the others move, but the one on screen must stay.
  useLayoutEffect(() => {
    const { current } = track
    if (!current) return
    current.scrollTo({ left: pager.currentPage * current.clientWidth, behavior: 'instant' })
    shade(current, pager.currentPage)
  }, [pager, removals])
  const follow = () => {
    const { current } = track
    if (!current?.clientWidth) return
    const position = current.scrollLeft / current.clientWidth
    shade(current, position)
    pager.follow(position)
  }
  return (
    <div ref={track} className={styles.track} onScroll={follow}>
      {characters.map((character, index) => (
        <Page key={character.id} pager={pager} character={character} index={index} />
      ))}
    </div>
  )
})

const Actions = observer(function Actions({ pager }: PagerProps) {
  const { currentCharacter, currentChat } = pager
  if (!currentCharacter) return null
  return (
    <div className={styles.actions}>
      <ChatActions className={styles.action} character={currentCharacter} chat={currentChat} />
    </div>
  )
})

export default observer(function ChatTabPage() {
  const pager = useController(ChatTabController)
  useEffect(pager.show, [pager])
  return (
    <PageFrame showTopBar={pager.status !== 'STATUS_CONTENT'} resizeForKeyboard={pager.currentChat?.followsKeyboard}>
      <div className={styles.screen}>
        <PageStatusView status={pager.status} onRetry={() => void pager.loadMore()}>
          <Pages pager={pager} />
          <Actions pager={pager} />
        </PageStatusView>
      </div>
    </PageFrame>
  )
})
