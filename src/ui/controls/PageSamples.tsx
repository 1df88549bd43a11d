import { Sample } from '../kitPage/Sample'
import { AppButton } from './AppButton'
import { IconButton } from './IconButton'
import { PageFrame } from './PageFrame'
import styles from './PageSamples.module.css'

const ignore = () => {}
const add = <IconButton icon="assets/images/common/add.png" label="Add" onPressed={ignore} />
const content = <p className={styles.content}>The page’s own content</p>

export default function PageSamples() {
  return (
    <>
      <Sample title="With an action">
        <div className={styles.page}>
          <PageFrame title="World books" trailing={add} pageColor="card" topBarColor="card">
            {content}
          </PageFrame>
        </div>
      </Sample>
      <Sample title="A title without end">
        <div className={styles.page}>
          <PageFrame
            title="The chronicles of the lighthouse at the end of the sea"
            leading="close"
            trailing={add}
            pageColor="card"
            topBarColor="card"
          >
            {content}
          </PageFrame>
        </div>
      </Sample>
      <Sample title="Over a backdrop, with two words as action">
        <div className={`${styles.page} ${styles.backdrop}`}>
          <PageFrame
            title="Dream"
            transparentTopBar
            pageColor="transparent"
            trailing={<AppButton label="Save all" width={96} height={32} onPressed={ignore} />}
          >
            {content}
          </PageFrame>
        </div>
      </Sample>
      <Sample title="Own title view">
        <div className={styles.page}>
          <PageFrame
            titleView={<AppButton label="Search" height={32} backgroundColor="field" onPressed={ignore} />}
            centerTitle={false}
            titleSpacing={0}
            trailing={add}
            pageColor="card"
            topBarColor="card"
          >
            {content}
          </PageFrame>
        </div>
      </Sample>
    </>
  )
}
