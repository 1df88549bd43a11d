import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { TagRow } from '../../creations/tags/TagRow'
import { popularityText } from '../../i18n/counts'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { longestName, shownPart } from '../../kit/text'
import { CreationActions } from '../../people/share/CreationActions'
import { isDraft } from '../../records/worldBook'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { Avatar } from '../../ui/pictures/Avatar'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { FoldableText } from '../../ui/text/FoldableText'
import { faded } from '../../ui/theme/palette'
import { screen } from '../../ui/theme/scale'
import { ChapterPanel } from './ChapterPanel'
import { WorldBookDetailController } from './WorldBookDetailController'
import styles from './WorldBookDetailPage.module.css'

export { WorldBookDetailController }

interface DetailProps {
  detail: WorldBookDetailController
}

const Creator = observer(function Creator({ detail }: DetailProps) {
  const { worldBook, creatorName } = detail
  return (
    <p className={styles.creator}>
      <span>{translate('content_creator_title')}</span>
      {creatorName && (
        <PressFade className={styles.link} fingerSized disabled={!worldBook.creator?.id} onPressed={detail.openCreator}>
          <span>@{creatorName}</span>
        </PressFade>
      )}
      <AssetImage name="assets/images/profile/profile_popularity_count.png" size={16} label={translate('popularity')} />
      <span>{popularityText(worldBook)}</span>
    </p>
  )
})

const Introduction = observer(function Introduction({ detail }: DetailProps) {
  const { introduction, labels = [] } = detail.worldBook
  if (!introduction) return null
  return (
    <section className={styles.section}>
      <h2 className={styles.heading}>{translate('world_book_create_abstract_title')}</h2>
      <FoldableText text={introduction} collapsedLines={6} color="textBody" />
      <TagRow names={labels.map(({ name }) => name)} />
    </section>
  )
})

const Narrator = observer(function Narrator({ detail }: DetailProps) {
  const { dm } = detail.worldBook
  if (!dm) return null
  return (
    <section className={styles.section}>
      <h2 className={styles.heading}>{detail.isCoc ? translate('world_book_keeper_title') : 'DM'}</h2>
      <div className={styles.narrator}>
        <NetworkImageView className={styles.portrait} url={dm.avatar} width={102} height={144} alignment="top" />
        <div className={styles.about}>
          <h3 className={styles.name}>{shownPart(dm.name, longestName)}</h3>
          <p className={styles.manner}>{shownPart(dm.introduce)}</p>
          <TagRow names={dm.labels} small />
        </div>
      </div>
    </section>
  )
})

const Cast = observer(function Cast({ detail }: DetailProps) {
  const { aiRole = [] } = detail.worldBook
  if (!aiRole.length) return null
  return (
    <section className={styles.section}>
      <h2 className={styles.heading}>NPC</h2>
      <ul className={styles.cast}>
        {aiRole.map(({ id, avatar, displayName }, place) => (
          <li key={id ?? place}>
            <Avatar url={avatar} size={68} />
            <span className={styles.role}>{displayName}</span>
          </li>
        ))}
      </ul>
    </section>
  )
})

const BottomBar = observer(function BottomBar({ detail }: DetailProps) {
  const { isFavorite, blockedNotice } = detail
  return (
    <div className={styles.bar}>
      <AppButton
        className={styles.play}
        label={translate('world_book_play')}
        disabled={isDraft(detail.worldBook)}
        onPressed={() => void detail.play()}
      />
      <IconButton
        className={`${styles.collect} ${blockedNotice ? styles.blocked : ''}`}
        icon={isFavorite ? 'assets/images/world_book/work_book_collected_icon.png' : 'assets/images/world_book/work_book_collect_icon.png'}
        size={40}
        label={translate(isFavorite ? 'remove_from_favorites' : 'add_to_favorites')}
        onPressed={() => void detail.toggleFavorite()}
      />
    </div>
  )
})

/** How far the name was scrolled out of the screen, from 0 to 1. The bar shows it by the same amount. */
function useNameInBar() {
  const name = useRef<HTMLHeadingElement>(null)
  const [share, setShare] = useState(0)
  const follow = (scrollTop: number) => {
    const start = screen.height * 0.108
    const height = name.current?.offsetHeight || 1
    setShare(Math.min(1, Math.max(0, (scrollTop - start) / height)))
  }
  return { name, share, follow }
}

const Content = observer(function Content({ detail }: DetailProps) {
  return (
    <>
      <Creator detail={detail} />
      <Introduction detail={detail} />
      {detail.isCoc && <ChapterPanel detail={detail} />}
      <Narrator detail={detail} />
      <Cast detail={detail} />
    </>
  )
})

export default observer(function WorldBookDetailPage() {
  const detail = useController(WorldBookDetailController)
  const { worldBook, status, isShowChatButton } = detail
  const { name, share, follow } = useNameInBar()
  const title = (
    <span className={styles.title} style={{ opacity: share }} aria-hidden>
      {share >= 0.5 && shownPart(worldBook.name, longestName)}
    </span>
  )
  return (
    <PageFrame
      transparentTopBar
      topBarColor={faded('pageBackground', share)}
      titleView={title}
      trailing={<CreationActions detail={detail} />}
    >
      <div className={styles.cover}>
        {status === 'STATUS_CONTENT' && <NetworkImageView className={styles.picture} url={worldBook.image} alignment="top" fadeIn />}
        <div className={styles.shade} style={{ opacity: share }} />
      </div>
      {status !== 'STATUS_CONTENT' && (
        <div className={styles.scroller}>
          <PageStatusView
            status={status}
            backgroundColor="transparent"
            errorTitle={detail.failure || translate('load_failed')}
            onRetry={detail.reload}
          >
            {null}
          </PageStatusView>
        </div>
      )}
      {status === 'STATUS_CONTENT' && (
        <div
          className={`${styles.scroller} ${isShowChatButton ? styles.withBar : ''}`}
          onScroll={(event) => follow(event.currentTarget.scrollTop)}
        >
          <h1 ref={name} className={styles.worldName}>
            {shownPart(worldBook.name, longestName)}
          </h1>
          <Content detail={detail} />
        </div>
      )}
      {isShowChatButton && status === 'STATUS_CONTENT' && <BottomBar detail={detail} />}
    </PageFrame>
  )
})
