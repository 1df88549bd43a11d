import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { keptPicturesSize, removeKeptPictures } from '../../phone/pictures'
import { DreamImage, DreamRecord } from '../../records/imageJobs'
import { UserRecord } from '../../records/user'
import { AppButton } from '../controls/AppButton'
import { showToast } from '../feedback/toast'
import { Sample } from '../kitPage/Sample'
import { AlbumImageCard, type AlbumListItem, type AlbumSelectionState } from './AlbumImageCard'
import { Avatar } from './Avatar'
import { CreatorChip } from './CreatorChip'
import { DreamImageCell } from './DreamImageCell'
import { openImagePreview } from './ImagePreviewScreen'
import { NetworkImageView } from './NetworkImageView'
import { chooseAndUploadPhoto } from './photoInput'
import { samplePictures } from './samplePictures'
import { saveImageToGallery } from './saveToGallery'

const addresses = samplePictures.slice(9, 14)
const address = (index: number) => addresses[index % addresses.length] as string

const album = (index: number, selectionState: AlbumSelectionState, more: object = {}): AlbumListItem => ({
  album: DreamImage.fromJson({ jobId: `sample ${index}`, imageUrl: address(index), ...more }),
  itemKey: `sample_${index}`,
  selectionState,
})
const albums = [
  album(0, 'normal'),
  album(1, 'normal', { nsfw: 'YES' }),
  album(2, 'normal', { nsfw: 'YES', verifyState: 'FORBIDDEN' }),
  album(3, 'selected'),
  album(4, 'unselected', { nsfw: 'YES' }),
]
const dreams = addresses.slice(0, 3).map((image, index) => DreamRecord.fromJson({ id: `${index}`, image, nsfw: index ? 'YES' : 'NO' }))

const broken = { missing: '/files/missing.webp', 'no picture': '/index.html', none: undefined }

/** Pictures of the back end in every state, and what can be done with them. */
export default observer(function ImageSamples() {
  const [photo, setPhoto] = useState<string>()
  const preview = (initialIndex: number, more = {}) =>
    openImagePreview({ images: addresses, initialIndex, sharedElementTags: addresses, ...more })
  return (
    <>
      <Sample title="NetworkImageView" row>
        {addresses.slice(0, 3).map((url, index) => (
          <NetworkImageView
            key={url}
            url={url}
            width={105}
            height={160}
            alignment="top"
            label={url.slice(7, -5)}
            onTap={() => preview(index)}
          />
        ))}
      </Sample>
      <Sample title="NetworkImageView: aiGenerated, fadeIn">
        <NetworkImageView url={address(3)} width="100%" height={300} aiGenerated fadeIn />
      </Sample>
      <Sample title="Avatar and CreatorChip" row>
        <Avatar url={address(0)} size={52} />
        <Avatar url={undefined} size={52} />
        <CreatorChip creator={UserRecord.of({ id: '1', nickname: 'Mira', avatar: address(1) })} onTap={() => showToast('Mira')} />
        <CreatorChip creator={undefined} />
      </Sample>
      <Sample title="NetworkImageView: missing, no picture, none" row>
        {Object.entries(broken).map(([name, url]) => (
          <NetworkImageView key={name} url={url} width={105} height={105} label={name} />
        ))}
        <NetworkImageView url="/files/missing.webp" width={40} height={40} />
      </Sample>
      <Sample title="AlbumImageCard" row>
        {albums.map((item) => (
          <AlbumImageCard
            key={item.itemKey}
            item={item}
            width={105}
            height={160}
            onTap={({ album }) => openImagePreview({ images: [album.imageUrl ?? ''], sharedElementTags: [item.itemKey] })}
            onSelect={() => showToast('select')}
            onForbidden={() => showToast('forbidden')}
          />
        ))}
      </Sample>
      <Sample title="DreamImageCell" row>
        {dreams.map((dream) => (
          <DreamImageCell key={dream.id} dream={dream} onTap={() => showToast('dream')} />
        ))}
      </Sample>
      <Sample title="openImagePreview">
        <AppButton label="coverScale" onPressed={() => preview(1, { coverScale: true, sharedElementTags: undefined })} />
        <AppButton label="vertical" onPressed={() => preview(2, { scrollAxis: 'vertical' })} />
        <AppButton
          label="package"
          onPressed={() => openImagePreview({ images: ['assets/images/common/placeholder.png'], sourceKind: 'package' })}
        />
      </Sample>
      <Sample title="saveImageToGallery">
        <AppButton label="saveImageToGallery" onPressed={() => saveImageToGallery(address(0))} />
        <AppButton label="missing picture" onPressed={() => saveImageToGallery('/files/missing.webp')} />
      </Sample>
      <Sample title="chooseAndUploadPhoto">
        <AppButton label="choose a photo" onPressed={async () => setPhoto(await chooseAndUploadPhoto())} />
        {photo && <NetworkImageView url={photo} width={96} height={96} label="uploaded photo" />}
      </Sample>
      <Sample title="keptPicturesSize, removeKeptPictures">
        <AppButton label="size" onPressed={async () => showToast(`${await keptPicturesSize()} bytes`)} />
        <AppButton label="clear" onPressed={async () => showToast(`cleared ${await removeKeptPictures()}`)} />
      </Sample>
    </>
  )
})
