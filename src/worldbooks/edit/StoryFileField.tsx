import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import { AssetImage } from '../../ui/controls/AssetImage'
import { DashedBorderBox } from '../../ui/controls/DashedBorderBox'
import { PressFade } from '../../ui/controls/PressFade'
import { TitledField } from '../../ui/forms/TitledField'
import styles from './StoryFileField.module.css'
import type { StoryUpload } from './StoryFiles'
import type { WorldBookEditController } from './WorldBookEditController'

const Uploading = observer(function Uploading({ upload }: { upload: StoryUpload }) {
  const percent = Math.round(upload.sent * 100)
  return (
    <div className={styles.content}>
      <span className={styles.name}>{upload.fileName}</span>
      <span className={styles.track} role="progressbar" aria-label={translate('world_book_edit_file_uploading')} aria-valuenow={percent}>
        <span style={{ transform: `scaleX(${upload.sent})` }} />
      </span>
      <span className={styles.foot}>
        {translate('world_book_edit_file_uploading')} {percent}%
        <PressFade className={styles.cancel} fingerSized onPressed={upload.cancel}>
          {translate('cancel')}
        </PressFade>
      </span>
    </div>
  )
})

const Chosen = observer(function Chosen({ form }: { form: WorldBookEditController }) {
  const { isStoryProcessed, worldBook } = form
  const name = isNotBlank(worldBook.fileName) ? worldBook.fileName : translate('world_book_story_upload_button_title')
  return (
    <PressFade
      className={styles.content}
      pressedOpacity={isStoryProcessed ? 1 : undefined}
      disabled={isStoryProcessed}
      onPressed={form.uploadStory}
    >
      {!isStoryProcessed && <AssetImage name="assets/images/world_book/world_book_upload.png" size={24} />}
      <span className={isStoryProcessed ? '' : styles.name}>{isStoryProcessed ? translate('world_book_edit_file_processing') : name}</span>
    </PressFade>
  )
})

/** Where the author gives a world a text to be made from, and sees what becomes of it. */
export const StoryFileField = observer(function StoryFileField({ form }: { form: WorldBookEditController }) {
  const { storyUpload } = form
  return (
    <TitledField title={translate('world_book_story_upload_title')}>
      <DashedBorderBox className={styles.box} color="#8080a6a6" dash={[6, 3]} radius={10} strokeWidth={2}>
        {storyUpload ? <Uploading upload={storyUpload} /> : <Chosen form={form} />}
      </DashedBorderBox>
      <p className={styles.tip}>{translate('world_book_story_upload_tips')}</p>
    </TitledField>
  )
})
