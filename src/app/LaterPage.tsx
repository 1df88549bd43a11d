import { useRoute } from '../kit/NavigatorView'
import { PageFrame } from '../ui/controls/PageFrame'
import styles from './ErrorPage.module.css'

export default function LaterPage() {
  return (
    <PageFrame>
      <div className={styles.page}>
        <p>This chapter is still being written.</p>
        <small>{useRoute().name}</small>
      </div>
    </PageFrame>
  )
}
