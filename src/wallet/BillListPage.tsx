import { observer } from 'mobx-react-lite'
import { translate } from '../i18n/translate'
import { useController } from '../kit/NavigatorView'
import type { BillRecord } from '../records/wallet'
import { PageFrame } from '../ui/controls/PageFrame'
import { ItemList } from '../ui/lists/grids'
import { PagedListView } from '../ui/lists/PagedListView'
import { BillListController } from './BillListController'
import styles from './BillListPage.module.css'
import { billAmountText, billTimeText, billTitleText, isIncome } from './billTexts'
import { PointsChip } from './PointsChip'

export { BillListController }

const BillRow = observer(function BillRow({ bill }: { bill: BillRecord }) {
  return (
    <div className={styles.row}>
      <div className={styles.texts}>
        <p className={styles.title}>{billTitleText(bill)}</p>
        <p className={styles.time}>{billTimeText(bill)}</p>
      </div>
      <span className={`${styles.amount} ${isIncome(bill) ? styles.income : ''}`}>{billAmountText(bill)}</span>
    </div>
  )
})

export default observer(function BillListPage() {
  const list = useController(BillListController)
  return (
    <PageFrame title={translate('invoice_title')} trailing={<PointsChip icon="assets/images/points_system/points_system_icon.png" />}>
      <PagedListView className={styles.list} list={list} emptyTitle={translate('empty_list_title')}>
        <ItemList items={list.items} keyOf={({ id }, index) => id ?? index}>
          {(bill) => <BillRow bill={bill} />}
        </ItemList>
      </PagedListView>
    </PageFrame>
  )
})
