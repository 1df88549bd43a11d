import { observer } from 'mobx-react-lite'
import { useEffect, useLayoutEffect, useRef } from 'react'
import { countText } from '../../i18n/counts'
import { type TextKey, translate } from '../../i18n/translate'
import { longestName, shownPart } from '../../kit/text'
import { openOtherProfile } from '../../people/follows'
import type { CharacterListItem } from '../../records/characterParts'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetImage } from '../../ui/controls/AssetImage'
import { SkeletonPlaceholder } from '../../ui/feedback/SkeletonPlaceholder'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import { FadingScrollBox } from '../../ui/panels/FadingScrollBox'
import { CreatorChip } from '../../ui/pictures/CreatorChip'
import { FoldableText } from '../../ui/text/FoldableText'
import type { BrowseCardController } from './BrowseCardController'
import styles from './BrowseCardView.module.css'
import type { BrowseController } from './BrowseController'
import type { FeedMotion } from './FeedMotion'

const kindKeys: Record<NonNullable<CharacterListItem['type']>, readonly TextKey[]> = {
  COC: ['world_book', 'world_book_coc_mode_label'],
  DND: ['world_book', 'world_book_dnd_mode_label'],
  NORMAL: ['entity_name'],
  SANDBOX: ['profile_tab_sandbox_name'],
}

/** What it is, then what it is about. */
const Chips = observer(function Chips({ item }: { item: CharacterListItem }) {
  const [kind, ...mode] = item.type ? kindKeys[item.type].map(translate) : []
  const labels = [...mode, ...(item.categoryLabels?.flatMap(({ name }) => name || []) ?? [])]
  if (!kind && !labels.length) return null
  return (
    <ul className={styles.chips} aria-label={translate('browse_labels')}>
      {kind && <li className={styles.kind}>{kind}</li>}
      {labels.map((label, place) => (
        <li key={place}>{label}</li>
      ))}
    </ul>
  )
})

const EntryButton = observer(function EntryButton({ feed, item }: { feed: BrowseController; item: CharacterListItem }) {
  const chats = !item.type || item.type === 'NORMAL'
  return (
    <AppButton className={styles.entry} onPressed={() => feed.open(item)} aria-busy={feed.isOpening}>
      {feed.isOpening ? (
        <LoadingIndicator size={21} />
      ) : (
        <>
          <AssetImage name={chats ? 'assets/images/browse/browse_chat.png' : 'assets/images/browse/browse_play.png'} size={20} />
          {translate(chats ? 'browse_chat_title' : 'browse_play_title')}
        </>
      )}
    </AppButton>
  )
})

const Title = observer(function Title({ card }: { card: BrowseCardController }) {
  const { item } = card.shown.title
  if (!item) return null
  return (
    <>
      <Chips item={item} />
      <h2 className={styles.name}>{shownPart(item.aiName, longestName)}</h2>
    </>
  )
})

const Introduction = observer(function Introduction({ card }: { card: BrowseCardController }) {
  const { item } = card.shown.introduction
  if (!item) return null
  return <FoldableText key={item.roleId} className={styles.introduction} text={item.introduction ?? ''} lineHeight={1.715} />
})

const Origin = observer(function Origin({ item }: { item: CharacterListItem }) {
  return (
    <div className={styles.origin}>
      <CreatorChip className={styles.creator} creator={item.creator} onTap={openOtherProfile} />
      <span className={styles.heat}>
        <AssetImage name="assets/images/profile/profile_popularity_count.png" size={16} label={translate('popularity')} />
        {countText(item.heat)}
      </span>
    </div>
  )
})

const Rest = observer(function Rest({ feed, card }: { feed: BrowseController; card: BrowseCardController }) {
  const { item } = card.shown.rest
  if (!item) return null
  return (
    <>
      <Origin item={item} />
      <EntryButton feed={feed} item={item} />
    </>
  )
})

interface BrowseCardViewProps {
  feed: BrowseController
  card: BrowseCardController
  motion: FeedMotion
}

/** The texts of one creation, at the lower end of its page. Long ones scroll. */
export const BrowseCardView = observer(function BrowseCardView({ feed, card, motion }: BrowseCardViewProps) {
  const { item, index } = card
  const scroller = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => motion.paint(card), [index])
  useEffect(() => {
    const { current } = scroller
    const page = current?.parentElement
    if (!page) return
    const sizes = new ResizeObserver(() => {
      if (page.offsetHeight) card.reach = 1 - current.offsetTop / page.offsetHeight
    })
    sizes.observe(current)
    return () => sizes.disconnect()
  }, [card, scroller])
  return (
    <article ref={motion.place(card, 'page')} className={styles.page} style={{ left: `${Math.max(0, index) * 100}%` }} hidden={!item}>
      <FadingScrollBox ref={scroller} className={styles.scroller}>
        <div ref={motion.place(card, 'texts')} className={`${styles.block} ${styles.texts}`}>
          <Title card={card} />
          <Introduction card={card} />
          <Rest feed={feed} card={card} />
        </div>
      </FadingScrollBox>
    </article>
  )
})

/** Soft bars where the texts will be. */
export const BrowseCardPlaceholder = () => (
  <div className={styles.page}>
    <SkeletonPlaceholder className={styles.block}>
      <p className={styles.chips}>
        <span className={styles.placeholderChip} />
        <span className={styles.placeholderChip} />
      </p>
      <h2 className={`${styles.name} ${styles.placeholderName}`}>.</h2>
      <p className={styles.placeholderLine}>.</p>
      <p className={styles.placeholderLine}>.</p>
      <div className={styles.origin}>
        <span className={styles.placeholderChip} />
      </div>
      <span className={styles.placeholderEntry} />
    </SkeletonPlaceholder>
  </div>
)
