import { observer } from 'mobx-react-lite'
import { chatTextSize } from '../../chat/messages/chatTextSize'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { MessageRecordSort } from '../../records/enums'
import { messageRecordSortLabel } from '../../records/labels'
import { PageFrame } from '../../ui/controls/PageFrame'
import { KeyedListScrollView } from '../../ui/lists/KeyedListScrollView'
import { LoadingAhead } from '../../ui/lists/LoadingAhead'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { OptionMenuButton } from '../../ui/overlays/OptionMenuButton'
import type { CocItem } from '../coc/CocItem'
import { lineOf } from '../coc/CocRow'
import { Illustrations } from '../coc/Illustrations'
import { previewIllustrations } from '../coc/illustrations'
import { PlayText } from '../messages/PlayText'
import { MessageRecordController } from './MessageRecordController'
import styles from './MessageRecordPage.module.css'

export { MessageRecordController }

interface RecordProps {
  record: MessageRecordController
}
const Line = observer(function Line({ record, item }: RecordProps & { item: CocItem }) {
  return (
    <div className={styles.line}>
      <div className={item.isFromUser ? styles.mine : ''}>
        <PlayText text={lineOf(item)} />
      </div>
      <Illustrations item={item} onTap={(address) => previewIllustrations(record.items, address)} />
    </div>
  )
})

const Lines = observer(function Lines({ record }: RecordProps) {
  const { sort, items, hasMore, loadMore } = record
  const isBackwards = sort === 'latest'
  return (
    <div className={styles.lines} style={chatTextSize()}>
      <KeyedListScrollView
        listClassName={styles.list}
        controller={record.list}
        items={items}
        keyOf={({ key }) => key}
        followsEnd={isBackwards}
        onScroll={record.onScroll}
        onRefresh={isBackwards ? loadMore : undefined}
        enableHeader={hasMore}
        onLoad={isBackwards ? undefined : loadMore}
        enableFooter={hasMore}
      >
        {(item) => <Line record={record} item={item} />}
      </KeyedListScrollView>
      {isBackwards && record.isLoading && <LoadingAhead />}
    </div>
  )
})

/** The story so far, to be read again. */
export default observer(function MessageRecordPage() {
  const record = useController(MessageRecordController)
  const { sort, status } = record
  return (
    <PageFrame
      title={translate('history_record')}
      trailing={
        <OptionMenuButton options={MessageRecordSort} describe={messageRecordSortLabel} value={sort} onSelected={record.changeSort} />
      }
    >
      {status === 'STATUS_CONTENT' ? (
        <Lines key={sort} record={record} />
      ) : (
        <PageStatusView status={status} onRetry={() => void record.loadMore()}>
          {null}
        </PageStatusView>
      )}
    </PageFrame>
  )
})
