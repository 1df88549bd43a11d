import { observer } from 'mobx-react-lite'
import { type UIEvent, useRef } from 'react'
import { CardPlaceholders } from '../../creations/lists/CardPlaceholders'
import { CoverCard } from '../../creations/tiles/CoverCard'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import type { Activity } from '../../records/discovery'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { GridView } from '../../ui/lists/grids'
import { PagedListView } from '../../ui/lists/PagedListView'
import { ActivityController } from './ActivityController'
import styles from './ActivityPage.module.css'

export { ActivityController }

/** A topic is written with its sign, which the top bar leaves out. */
const asTopic = (title: string) => (!title || title.startsWith('#') ? title : `# ${title}`)
const withoutSign = (title: string) => (title.startsWith('#') ? title.replaceAll('#', '').trim() : title)

const About = observer(function About({ activity }: { activity: Activity }) {
  const { title = '', introduce, introduceUrl } = activity
  return (
    <>
      <h2 className={styles.topic}>{asTopic(title)}</h2>
      {introduce && <p className={styles.introduction}>{introduce}</p>}
      {introduceUrl && (
        <PressFade className={styles.link} onPressed={() => nav.openRoute('/web', { url: introduceUrl, title })}>
          <AssetImage name="assets/images/icons/icon_link.png" size={16} />
          {translate('activity_introduction_title')}
        </PressFade>
      )}
    </>
  )
})
const aboutPlaceholder = (
  <div className={styles.placeholder}>
    <span />
    <span />
    <span />
  </div>
)

export default observer(function ActivityPage() {
  const controller = useController(ActivityController)
  const { activity, items, status } = controller
  const header = useRef<HTMLDivElement>(null)
  // Changes styles directly, so that scrolling renders nothing.
  const follow = ({ currentTarget }: UIEvent<HTMLElement>) => {
    const share = currentTarget.scrollTop / (header.current?.offsetHeight || 1)
    currentTarget.closest<HTMLElement>(`.${styles.page}`)?.style.setProperty('--scrolled', `${Math.min(1, Math.max(0, share))}`)
  }
  return (
    <PageFrame title={withoutSign(activity?.title ?? '')} className={styles.page}>
      <PagedListView
        className={styles.list}
        list={controller}
        onScroll={follow}
        backgroundColor="transparent"
        loadingView={<CardPlaceholders count={4} columns={2} aspectRatio="8 / 11" />}
        header={
          <div ref={header} className={styles.header}>
            {activity ? <About activity={activity} /> : status === 'STATUS_LOADING' && aboutPlaceholder}
          </div>
        }
      >
        <GridView items={items} keyOf={({ roleId }, index) => roleId ?? index}>
          {(entry) => (
            <CoverCard
              name={entry.aiName}
              image={entry.image}
              text={entry.introduction}
              popularity={entry}
              onTap={() => void controller.open(entry)}
            />
          )}
        </GridView>
      </PagedListView>
    </PageFrame>
  )
})
