import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import type { DreamImage } from '../../records/imageJobs'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { PagedListView } from '../../ui/lists/PagedListView'
import { CoverableImageView } from '../../ui/pictures/CoverableImageView'
import { isAlbumCovered, rememberUnlockedAlbumId } from '../../ui/pictures/covers'
import { HighlightedText } from '../../ui/text/HighlightedText'
import { OutlinedButton } from '../OutlinedButton'
import { AlbumGrid, albumPlaceholders } from './AlbumGrid'
import { LostGalleryController } from './LostGalleryController'
import styles from './LostGalleryPage.module.css'

export { LostGalleryController }

const LostPicture = observer(function LostPicture({ image }: { image: DreamImage }) {
  return (
    <CoverableImageView
      url={image.imageUrl}
      alignment="top"
      covered={isAlbumCovered(image)}
      blurSigma={10}
      onRevealed={() => rememberUnlockedAlbumId(image)}
    />
  )
})

const showLarge = (image: DreamImage, save: (image: DreamImage) => unknown) =>
  nav.openDialog(
    ({ close }) => {
      const saveAndClose = () => {
        close()
        void save(image)
      }
      return (
        <div className={styles.preview}>
          <div className={styles.picture}>
            <LostPicture image={image} />
          </div>
          <OutlinedButton label={translate('album_temp_place_save')} onPressed={saveAndClose} />
        </div>
      )
    },
    { barrier: 0.7 },
  )

export default observer(function LostGalleryPage() {
  const gallery = useController(LostGalleryController)
  const intro = (
    <p className={styles.intro}>
      <HighlightedText
        text={translate('album_temp_place_intro')}
        keywords={[translate('album_temp_place_intro_bold_part')]}
        color="accentText"
      />
    </p>
  )
  return (
    <PageFrame title={translate('album_temp_place_title')}>
      <PagedListView list={gallery} header={intro} loadingView={albumPlaceholders} emptyTitle={translate('album_temp_place_empty')}>
        <AlbumGrid items={gallery.items} keyOf={({ jobId, id }, index) => id ?? jobId ?? index}>
          {(image) => (
            <PressFade
              holdsButtons
              className={styles.tile}
              label={translate('picture')}
              onPressed={() => void showLarge(image, gallery.save)}
            >
              <LostPicture image={image} />
            </PressFade>
          )}
        </AlbumGrid>
      </PagedListView>
    </PageFrame>
  )
})
