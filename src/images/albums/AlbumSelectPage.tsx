import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController, useRoute } from '../../kit/NavigatorView'
import type { DreamImage } from '../../records/imageJobs'
import { AppButton } from '../../ui/controls/AppButton'
import { BarColumn } from '../../ui/controls/BarColumn'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PagedListView } from '../../ui/lists/PagedListView'
import { AlbumImageCard } from '../../ui/pictures/AlbumImageCard'
import { AlbumGrid, albumPlaceholders } from './AlbumGrid'
import { AlbumSelectController } from './AlbumSelectController'
import styles from './AlbumSelectPage.module.css'
import { albumItem, removeForbiddenAlbum } from './albumItems'

export { AlbumSelectController }

const SelectableCell = observer(function SelectableCell({ albums, album }: { albums: AlbumSelectController; album: DreamImage }) {
  return (
    <AlbumImageCard
      item={albumItem('album_list', album, albums.stateOf(album))}
      width="100%"
      height="100%"
      onSelect={() => albums.choose(album)}
      onForbidden={removeForbiddenAlbum}
    />
  )
})

/** Where a form takes a picture from the user's album. */
export default observer(function AlbumSelectPage() {
  const albums = useController(AlbumSelectController)
  const { close } = useRoute()
  const { chosen } = albums
  return (
    <PageFrame title={translate('creation_center_album')}>
      <BarColumn bar={<AppButton label={translate('decide')} disabled={!chosen} onPressed={() => close(chosen)} />}>
        <PagedListView
          className={styles.list}
          list={albums}
          loadingView={albumPlaceholders}
          emptyTitle={translate('creation_center_album_empty_content')}
        >
          <AlbumGrid items={albums.items} keyOf={({ id }, index) => id ?? index}>
            {(album) => <SelectableCell albums={albums} album={album} />}
          </AlbumGrid>
        </PagedListView>
      </BarColumn>
    </PageFrame>
  )
})
