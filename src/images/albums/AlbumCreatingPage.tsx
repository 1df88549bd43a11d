import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController, useRoute } from '../../kit/NavigatorView'
import { JobProgressView } from '../jobs/JobProgress'
import { OutlinedButton } from '../OutlinedButton'
import { AlbumCreatingController } from './AlbumCreatingController'
import styles from './AlbumCreatingPage.module.css'

export { AlbumCreatingController }

/** Shows the progress of the picture. If the user leaves, it appears in the album. */
export default observer(function AlbumCreatingPage() {
  const { wait } = useController(AlbumCreatingController)
  const { close } = useRoute()
  if (!wait) return null
  return (
    <JobProgressView wait={wait}>
      <OutlinedButton
        className={styles.leave}
        label={translate('creation_center_album_generating_in_background')}
        onPressed={() => close()}
      />
    </JobProgressView>
  )
})
