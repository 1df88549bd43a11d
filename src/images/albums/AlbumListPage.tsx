import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useBack, useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import type { DreamImage } from '../../records/imageJobs'
import { AppButton } from '../../ui/controls/AppButton'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { SelectableChip } from '../../ui/controls/SelectableChip'
import { CheckControl } from '../../ui/controls/SelectableControl'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { RefreshableList } from '../../ui/lists/RefreshableList'
import { AlbumImageCard } from '../../ui/pictures/AlbumImageCard'
import { imageJobs } from '../jobs/ImageJobManager'
import { AlbumGrid, albumPlaceholders } from './AlbumGrid'
import { AlbumListController } from './AlbumListController'
import styles from './AlbumListPage.module.css'
import { AlbumAddTile, AlbumGeneratingTile } from './AlbumTiles'
import { albumItem, albumLimit, openAlbumDetail, removeForbiddenAlbum } from './albumItems'

export { AlbumListController }

interface AlbumProps {
  albums: AlbumListController
}

const Actions = observer(function Actions({ albums }: AlbumProps) {
  if (albums.marked) return null
  return (
    <div className={styles.actions}>
      {albums.items.length > 0 && (
        <IconButton
          icon="assets/images/creation_center/creation_center_manage.png"
          label={translate('select')}
          onPressed={albums.startMarking}
        />
      )}
      <IconButton
        icon="assets/images/creation_center/creation_center_drafts.png"
        label={translate('album_temp_place_title')}
        onPressed={() => void nav.openRoute('/album-temp-place')}
      />
    </div>
  )
})

const Filters = observer(function Filters({ albums }: AlbumProps) {
  const { albumTotal, ofCharacters } = albums
  const count = albumTotal === undefined ? '' : ` ${albumTotal}/${albumLimit()}`
  const chip = (label: string, forDreams: boolean) => (
    <SelectableChip
      role="radio"
      label={label}
      selected={ofCharacters === forDreams}
      selectedColor="accent"
      padding="6px 14px"
      onTap={() => albums.showOnly(forDreams)}
    />
  )
  return (
    <div className={styles.filters} role="radiogroup" aria-label={translate('creation_center_album')}>
      {chip(`${translate('all')}${count}`, false)}
      {chip(translate('creation_center_album_available_for_dream_title'), true)}
    </div>
  )
})

const AlbumCell = observer(function AlbumCell({ albums, album }: AlbumProps & { album: DreamImage }) {
  return (
    <AlbumImageCard
      item={albumItem('album_list', album, albums.stateOf(album))}
      width="100%"
      height="100%"
      onTap={openAlbumDetail}
      onSelect={() => albums.toggle(album)}
      onForbidden={removeForbiddenAlbum}
    />
  )
})

const addTile = 'add'
/** The way to a new picture, those that are being drawn, and those that are there. */
const Grid = observer(function Grid({ albums }: AlbumProps) {
  const entries: readonly (DreamImage | string)[] = albums.ofCharacters
    ? albums.items
    : [addTile, ...imageJobs.albumJobIds, ...albums.items]
  return (
    <AlbumGrid items={entries} keyOf={(entry, index) => (typeof entry === 'string' ? entry : (entry.id ?? index))}>
      {(entry) => {
        if (entry === addTile) return <AlbumAddTile onPressed={() => void albums.create()} />
        return typeof entry === 'string' ? <AlbumGeneratingTile /> : <AlbumCell albums={albums} album={entry} />
      }}
    </AlbumGrid>
  )
})

const SelectionBar = observer(function SelectionBar({ albums }: AlbumProps) {
  const { areAllMarked, markedAlbums } = albums
  const count = markedAlbums.length
  return (
    <div className={styles.bar}>
      <PressFade className={styles.all} role="checkbox" aria-checked={areAllMarked} fingerSized onPressed={albums.toggleAll}>
        <CheckControl selected={areAllMarked} size={20} />
        {translate('select_all_title')}
      </PressFade>
      <AppButton
        label={count ? `${translate('delete')} (${count})` : translate('delete')}
        width={140}
        height={40}
        disabled={!count}
        onPressed={() => void albums.deleteMarked()}
      />
    </div>
  )
})

/** All pictures that the user has had drawn and kept. */
export default observer(function AlbumListPage() {
  const albums = useController(AlbumListController)
  const { marked, ofCharacters, status, items } = albums
  useBack(() => {
    if (!marked) return false
    albums.stopMarking()
    return true
  })
  // Where there are no pictures yet, there is still the way to the first one.
  const isFirst = status === 'STATUS_EMPTY' && !ofCharacters
  return (
    <PageFrame title={translate('creation_center_album')} leading={marked ? 'close' : 'back'} trailing={<Actions albums={albums} />}>
      <div className={styles.page}>
        <Filters albums={albums} />
        <RefreshableList
          className={styles.list}
          onRefresh={albums.refreshFirstPage}
          enableHeader={!marked}
          onLoad={albums.loadNextPage}
          enableFooter={albums.hasMore && items.length > 0}
        >
          <PageStatusView
            status={isFirst ? 'STATUS_CONTENT' : status}
            list={albums}
            loadingView={albumPlaceholders}
            emptyTitle={translate('creation_center_album_empty_content')}
            onRetry={albums.refreshFirstPage}
          >
            <Grid albums={albums} />
            {isFirst && <p className={styles.hint}>{translate('creation_center_album_empty_content')}</p>}
          </PageStatusView>
        </RefreshableList>
        {marked && <SelectionBar albums={albums} />}
      </div>
    </PageFrame>
  )
})
