import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import type { DreamImage } from '../../records/imageJobs'
import { PressFade } from '../controls/PressFade'
import { CheckControl } from '../controls/SelectableControl'
import { CoverableImageView } from './CoverableImageView'
import styles from './cards.module.css'
import { isAlbumCovered, rememberUnlockedAlbumId } from './covers'
import { ForbiddenCover } from './ForbiddenCover'

export type AlbumSelectionState = 'normal' | 'selected' | 'unselected'

/** One picture of the user's albums as a list shows it. */
export interface AlbumListItem {
  album: DreamImage
  /** Names the picture among all lists, so that it can fly to the page that shows it large. */
  itemKey: string
  selectionState: AlbumSelectionState
}

interface AlbumImageCardProps<T extends AlbumListItem> {
  item: T
  width: number | string
  height: number | string
  onTap?: (item: T) => void
  /** Takes the tap while the list is selecting. */
  onSelect?: (item: T) => void
  /** Takes the tap on a picture that the service has taken down. */
  onForbidden: (item: T) => void
}

export const AlbumImageCard = observer(function AlbumImageCard<T extends AlbumListItem>(props: AlbumImageCardProps<T>) {
  const { item, width, height } = props
  const { album, itemKey, selectionState } = item
  const isForbidden = album.verifyState === 'FORBIDDEN'
  const isSelecting = selectionState !== 'normal'
  const isCovered = !isForbidden && isAlbumCovered(album)
  const press = () => {
    if (isForbidden) props.onForbidden(item)
    else if (isSelecting) props.onSelect?.(item)
    else props.onTap?.(item)
  }
  return (
    <PressFade
      holdsButtons
      className={styles.card}
      style={{ width, height, borderRadius: 10 }}
      label={translate(isForbidden ? 'content_forbidden_title' : 'picture')}
      role={isSelecting ? 'checkbox' : undefined}
      aria-checked={isSelecting ? selectionState === 'selected' : undefined}
      pressedOpacity={isSelecting || isCovered ? 1 : undefined}
      onPressed={isCovered && !isSelecting ? undefined : press}
    >
      <CoverableImageView
        url={album.imageUrl}
        alignment="top"
        sharedTag={itemKey}
        covered={isCovered}
        blurSigma={10}
        onRevealed={() => rememberUnlockedAlbumId(album)}
      />
      {isSelecting && (
        <span className={styles.mark}>
          <CheckControl selected={selectionState === 'selected'} outlineColor="text" />
        </span>
      )}
      {isForbidden && <ForbiddenCover />}
    </PressFade>
  )
})
