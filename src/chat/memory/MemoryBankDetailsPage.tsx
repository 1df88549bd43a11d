import { observer } from 'mobx-react-lite'
import { useController } from '../../kit/NavigatorView'
import type { MemoryBank } from '../../records/chat'
import { memoryScrollStateLabel } from '../../records/labels'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PageFrame } from '../../ui/controls/PageFrame'
import { ThinDivider } from '../../ui/controls/ThinDivider'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { MemoryBankDetailsController } from './MemoryBankDetailsController'
import styles from './MemoryBankDetailsPage.module.css'
import { calendarLine, pictureOf, startLine, subjectOf } from './scrollTexts'

export { MemoryBankDetailsController }

const ScrollCard = observer(function ScrollCard({ scroll, onOpenChat }: { scroll: MemoryBank; onOpenChat: () => void }) {
  const name = subjectOf(scroll)?.name
  return (
    <section className={styles.card}>
      <NetworkImageView
        className={styles.picture}
        url={pictureOf(scroll)}
        width={88}
        height={88}
        placeholder="assets/images/common/default_avatar.png"
        onTap={scroll.aiRole?.id ? onOpenChat : undefined}
        label={name}
      />
      <h1 className={styles.title}>{name}</h1>
      <div className={`${styles.row} ${styles.wrapping}`}>
        <span className={styles.line}>{startLine(scroll)}</span>
        {scroll.memoryBankState !== 'ACTIVE' && <span className={styles.state}>{memoryScrollStateLabel(scroll.memoryBankState)}</span>}
      </div>
      <ThinDivider />
      <div className={styles.row}>
        <AssetImage name="assets/images/common/calendar_icon.png" size={20} />
        <span className={styles.line}>{calendarLine(scroll)}</span>
      </div>
    </section>
  )
})

export default observer(function MemoryBankDetailsPage() {
  const details = useController(MemoryBankDetailsController)
  const { scroll, hasFailed } = details
  return (
    <PageFrame>
      <div className={styles.page}>
        {scroll ? (
          <ScrollCard scroll={scroll} onOpenChat={() => void details.openChat()} />
        ) : (
          <PageStatusView status={hasFailed ? 'STATUS_ERROR' : 'STATUS_LOADING'} onRetry={() => void details.reload()}>
            {null}
          </PageStatusView>
        )}
      </div>
    </PageFrame>
  )
})
