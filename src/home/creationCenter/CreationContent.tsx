import { observer } from 'mobx-react-lite'
import { useController } from '../../kit/NavigatorView'
import { AlbumStrip } from './AlbumStrip'
import { CreationCards } from './CreationCards'
import styles from './CreationContent.module.css'
import { CreationContentController } from './CreationContentController'

/** What the user can begin, and the pictures to begin it with. */
export const CreationContent = observer(function CreationContent() {
  const content = useController(CreationContentController)
  return (
    <div className={styles.content}>
      <CreationCards />
      <AlbumStrip content={content} />
    </div>
  )
})
