import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { GridView } from '../../ui/lists/grids'
import { PagedListView } from '../../ui/lists/PagedListView'
import { openImagePreview } from '../../ui/pictures/ImagePreviewScreen'
import { ChatPhotosController } from './ChatPhotosController'
import styles from './ChatPhotosPage.module.css'

export { ChatPhotosController }

export default observer(function ChatPhotosPage() {
  const photos = useController(ChatPhotosController)
  const open = (initialIndex: number) =>
    openImagePreview({ images: photos.items, initialIndex, sourceKind: 'package', scrollAxis: 'vertical' })
  return (
    <PageFrame title={translate('chat_photos_title')}>
      <PagedListView list={photos}>
        <div className={styles.grid}>
          <GridView items={photos.items} columns={3} gap={8} keyOf={(_photo, index) => index}>
            {(photo, index) => (
              <PressFade className={styles.tile} label={String(index + 1)} onPressed={() => open(index)}>
                <AssetImage name={photo} size="100%" fit="cover" />
              </PressFade>
            )}
          </GridView>
        </div>
      </PagedListView>
    </PageFrame>
  )
})
