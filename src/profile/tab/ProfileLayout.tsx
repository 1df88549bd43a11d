import { observer } from 'mobx-react-lite'
import { type ReactNode, type UIEvent, useRef } from 'react'
import type { UserRecord } from '../../records/user'
import { PageFrame, type PageFrameProps } from '../../ui/controls/PageFrame'
import { RefreshableList } from '../../ui/lists/RefreshableList'
import { Avatar } from '../../ui/pictures/Avatar'
import type { AnyShelfList } from '../grids/ShelfController'
import styles from './ProfileLayout.module.css'

interface ProfileLayoutProps extends Pick<PageFrameProps, 'leading' | 'trailing'> {
  user: UserRecord | undefined
  /** A picture that fills the page. */
  background: ReactNode
  /** Scrolls away, and leaves the person's name in the bar. */
  head: ReactNode
  shelves: ReactNode
  list: AnyShelfList | undefined
  onRefresh: () => unknown
  onLoad: () => unknown
}

/** Fades the background with the head. It changes styles directly, so that scrolling renders nothing. */
function useCollapse() {
  const head = useRef<HTMLDivElement>(null)
  const name = useRef<HTMLSpanElement>(null)
  const veil = useRef<HTMLDivElement>(null)
  const follow = ({ currentTarget }: UIEvent<HTMLElement>) => {
    const height = head.current?.offsetHeight
    const share = height ? Math.min(1, Math.max(0, currentTarget.scrollTop / height)) : 0
    for (const { current } of [name, veil]) if (current) current.style.opacity = `${share}`
    currentTarget.toggleAttribute('data-collapsed', share === 1)
  }
  return { head, name, veil, follow }
}

const Name = observer(function Name({ user }: Pick<ProfileLayoutProps, 'user'>) {
  return (
    <>
      <Avatar url={user?.avatar} size={32} />
      <span className={styles.nickname}>{user?.nickname}</span>
    </>
  )
})

/** A person's page: who they are, and below it what they have made. */
export const ProfileLayout = observer(function ProfileLayout(props: ProfileLayoutProps) {
  const { user, background, head, shelves, list, onRefresh, onLoad, leading, trailing } = props
  const collapse = useCollapse()
  const name = (
    <span ref={collapse.name} className={styles.name} aria-hidden="true">
      <Name user={user} />
    </span>
  )
  return (
    <div className={styles.page}>
      <div className={styles.background}>{background}</div>
      <div ref={collapse.veil} className={styles.veil} />
      <PageFrame
        pageColor="transparent"
        topBarColor="transparent"
        leading={leading}
        centerTitle={false}
        titleSpacing={leading === 'none' ? 16 : 0}
        titleView={name}
        trailing={trailing}
      >
        <RefreshableList
          onScroll={collapse.follow}
          onRefresh={onRefresh}
          onLoad={onLoad}
          enableFooter={!!list?.hasMore && list.status === 'STATUS_CONTENT'}
        >
          <div ref={collapse.head} className={styles.head}>
            {head}
          </div>
          {shelves}
        </RefreshableList>
      </PageFrame>
    </div>
  )
})
