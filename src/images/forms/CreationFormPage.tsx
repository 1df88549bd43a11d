import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import { AssetAnimation } from '../../ui/controls/AssetAnimation'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import type { JobWait } from '../../ui/feedback/jobWait'
import { coverDecoration } from '../../ui/theme/decorations'
import { SaveToAlbumButton } from '../albums/SaveToAlbumButton'
import styles from './CreationFormPage.module.css'
import { FormPageFrame } from './FormPageFrame'
import type { ImageCreationFormController } from './ImageCreationFormController'

interface FormProps {
  form: ImageCreationFormController
}
interface ImageAreaProps extends FormProps {
  /** The text of the empty tile. It may break into lines. */
  imageLabel: string
  /** Shown above the empty tile if a picture is optional. */
  imageTitle?: string
  imageTip?: string
}

const Drawing = observer(function Drawing({ form, wait }: FormProps & { wait: JobWait }) {
  // The usual tips are about meeting a character.
  const tip = form.job.event === 'ai_call' ? wait.tip : translate('world_book_image_creating')
  return (
    <div
      className={styles.drawing}
      role="progressbar"
      aria-label={translate('spoken_loading')}
      aria-valuenow={Math.round(wait.progress * 100)}
    >
      <AssetAnimation name="assets/lottie/ai_generating.json" size={120} />
      <span className={styles.percent}>{Math.round(wait.progress * 100)}%</span>
      <span key={tip} className={styles.tip}>
        {tip}
      </span>
    </div>
  )
})

/** Shown in place of the picture: buttons to get one, or the progress of drawing it. */
const ImageArea = observer(function ImageArea({ form, imageLabel, imageTitle, imageTip }: ImageAreaProps) {
  if (form.job.wait) return <Drawing form={form} wait={form.job.wait} />
  if (isNotBlank(form.chosenImageUrl)) return null
  return (
    <div className={styles.empty}>
      {imageTitle && <h2 className={styles.title}>{imageTitle}</h2>}
      {imageTip && <p className={styles.imageTip}>{imageTip}</p>}
      <PressFade
        className={styles.tile}
        style={coverDecoration('assets/images/world_book/ai_generate_image_bg.png')}
        onPressed={() => void form.chooseImageSource()}
      >
        <AssetImage name="assets/images/common/add.png" size={20} />
        {imageLabel}
      </PressFade>
    </div>
  )
})

const ImageButtons = observer(function ImageButtons({ form, changeLabel }: FormProps & { changeLabel: string }) {
  if (!isNotBlank(form.chosenImageUrl)) return null
  return (
    <>
      {form.canSaveToAlbum && <SaveToAlbumButton className={styles.save} onPressed={() => void form.saveToAlbum()} />}
      <PressFade className={styles.change} fingerSized onPressed={() => void form.chooseImageSource()}>
        <AssetImage name="assets/images/common/switch_icon.png" size={16} />
        {changeLabel}
      </PressFade>
    </>
  )
})

interface CreationFormPageProps extends ImageAreaProps {
  title: string
  /** The button that takes another picture. */
  changeLabel?: string
  children: ReactNode
  /** On the main button. */
  buttonLabel?: string
  /** A tap on the picture opens it so large that it covers the screen. */
  coverScale?: boolean
}

/** A form whose picture is drawn or comes from the album. */
export const CreationFormPage = observer(function CreationFormPage(props: CreationFormPageProps) {
  const { form, title, changeLabel = translate('world_book_change_image'), children, buttonLabel, coverScale } = props
  return (
    <FormPageFrame
      form={form}
      title={title}
      imageArea={<ImageArea {...props} />}
      imageButtons={<ImageButtons form={form} changeLabel={changeLabel} />}
      buttonLabel={buttonLabel}
      coverScale={coverScale}
    >
      {children}
    </FormPageFrame>
  )
})
