import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useRoute } from '../../kit/NavigatorView'
import type { ArgumentsOf } from '../../kit/navigator'
import type { AlbumMoreAction, CreationKindChoice } from '../../records/enums'
import { albumMoreActionLabel } from '../../records/labels'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { showOptionSheet } from '../../ui/overlays/optionSheet'
import { placeOverButton } from '../../ui/overlays/placing'
import { showAppPopupMenu } from '../../ui/overlays/popupMenu'
import { saveImageToGallery } from '../../ui/pictures/saveToGallery'
import { coverDecoration } from '../../ui/theme/decorations'
import { PictureStage } from '../PictureStage'
import styles from './AlbumDetailPage.module.css'
import { confirmAlbumRemoval } from './albumItems'
import { awaken, awakenKinds, awakenLabels } from './albumUses'

const creations: Record<Exclude<AlbumMoreAction, 'delete'>, CreationKindChoice> = {
  creationCharacter: 'character',
  creationSandbox: 'sandbox',
  creationWorldBook: 'worldBook',
  creationDream: 'dream',
}

/** One picture of the album, and what can be made of it. */
export default observer(function AlbumDetailPage({ arguments: { album, itemKey } }: { arguments: ArgumentsOf<'/album-detail'> }) {
  const { close } = useRoute()
  const showMore = async () => {
    const actions: AlbumMoreAction[] = ['creationCharacter', 'creationSandbox', 'creationWorldBook', 'delete']
    if (album.roleId) actions.push('creationDream')
    const action = await showOptionSheet(actions, albumMoreActionLabel)
    if (action && action !== 'delete') await awaken(album, creations[action])
    if (action === 'delete' && album.id && (await confirmAlbumRemoval([album]))) close()
  }
  const askWhatItBecomes = async (button: Element) => {
    const kind = await showAppPopupMenu(awakenKinds(album), (kind) => translate(awakenLabels[kind]), button, { place: placeOverButton })
    if (kind) await awaken(album, kind)
  }
  const more = (
    <IconButton icon="assets/images/profile/profile_more.png" label={translate('more_actions')} onPressed={() => void showMore()} />
  )
  return (
    <PageFrame transparentTopBar title={translate('creation_center_album_detail_title')} trailing={more}>
      <div className={styles.page} style={coverDecoration('assets/images/common/album_bg.png')}>
        <PictureStage url={album.imageUrl} tag={itemKey} />
        <div className={styles.buttons}>
          <AppButton className={styles.button} onPressed={() => void saveImageToGallery(album.imageUrl ?? '')}>
            {translate('download')}
          </AppButton>
          <AppButton
            className={`${styles.button} ${styles.awaken}`}
            aria-haspopup="menu"
            onPressed={({ currentTarget }) => void askWhatItBecomes(currentTarget)}
          >
            {translate('creation_center_album_awake_title')}
            <AssetImage className={styles.arrow} name="assets/images/common/small_arrow_down.png" size={20} />
          </AppButton>
        </div>
      </div>
    </PageFrame>
  )
})
