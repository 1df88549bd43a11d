import { observer } from 'mobx-react-lite'
import type { FocusEvent, ReactNode } from 'react'
import { useRef } from 'react'
import { translate } from '../../i18n/translate'
import { useBack, useRoute } from '../../kit/NavigatorView'
import { isNotBlank } from '../../kit/text'
import { AppButton } from '../../ui/controls/AppButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { UnfinishedNote } from '../../ui/forms/UnfinishedNote'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { SnapPanel } from '../../ui/panels/SnapPanel'
import { openImagePreview } from '../../ui/pictures/ImagePreviewScreen'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { NsfwNotice } from '../../ui/pictures/NsfwNotice'
import { ShrinkAwayBox, type ShrinkAwayHandle } from '../../ui/pictures/ShrinkAwayBox'
import { screen } from '../../ui/theme/scale'
import type { EditFormController } from './EditFormController'
import styles from './FormPageFrame.module.css'

interface FormProps {
  form: EditFormController
}

const Cover = observer(function Cover({ form }: FormProps) {
  const box = useRef<ShrinkAwayHandle>(null)
  return (
    <ShrinkAwayBox ref={box} url={form.chosenImageUrl} blurSigma={35} alignment="top" onEnd={form.reveal}>
      <NsfwNotice className={styles.notice}>
        <AppButton label={translate('nsfw_unlock')} width={120} height={36} onPressed={() => box.current?.startShrinkAway()} />
      </NsfwNotice>
    </ShrinkAwayBox>
  )
})

/** The first tap moves the panel out of the way, and the next one opens the whole picture. */
const Picture = observer(function Picture({ form, coverScale }: FormProps & { coverScale?: boolean }) {
  const { chosenImageUrl: url, panel, imageCovered } = form
  if (!isNotBlank(url)) return null
  const look = () => {
    if (panel.isCollapsed) openImagePreview({ images: [url], sharedElementTags: [url], coverScale })
    else panel.snapToLast()
  }
  return (
    <div className={styles.picture}>
      <PressFade className={styles.whole} pressedOpacity={1} label={translate('picture')} disabled={imageCovered} onPressed={look}>
        <NetworkImageView url={url} alignment="top" sharedTag={url} />
      </PressFade>
      {imageCovered && <Cover key={url} form={form} />}
    </div>
  )
})

/** The bar with what is missing and the main button. Before that is a button to save a draft, if the form offers it. */
const BottomBar = observer(function BottomBar({ form, label }: FormProps & { label: string }) {
  return (
    <div className={styles.bar}>
      <UnfinishedNote form={form} />
      <div className={styles.buttons}>
        {form.offersDraft && (
          <AppButton className={styles.draft} onPressed={() => void form.saveDraft()}>
            {translate('world_book_create_save_draft')}
          </AppButton>
        )}
        <AppButton label={label} disabled={!form.isFormValid} onPressed={() => void form.publish()} />
      </div>
    </div>
  )
})

interface FormPageFrameProps extends FormProps {
  title: string
  /** The form, which scrolls in the panel. */
  children: ReactNode
  /** Shown above the panel while there is no picture. */
  imageArea?: ReactNode
  /** Buttons that lie on the picture, directly above the panel. */
  imageButtons?: ReactNode
  /** On the main button. */
  buttonLabel?: string
  /** A tap on the picture opens it so large that it covers the screen. */
  coverScale?: boolean
}

/** The frame of the pages that create or edit a work: its picture on top, and over that the form, in a panel with three stops. */
export const FormPageFrame = observer(function FormPageFrame(props: FormPageFrameProps) {
  const { form, title, children, imageArea, imageButtons, buttonLabel = translate('Publish'), coverScale } = props
  const { close } = useRoute()
  useBack(() => {
    const question = form.questionBeforeLeaving(() => close())
    if (question) void showConfirmDialog(question)
    return !!question
  })
  const makeRoomToType = ({ target }: FocusEvent) => {
    if (target.matches('input, textarea, :focus-visible')) form.panel.makeRoomToType()
  }
  const [, middle, last] = form.panel.stops
  return (
    <PageFrame title={title} transparentTopBar>
      <div className={styles.backdrop} style={{ height: `calc(var(--top-bar) + ${last + 40}px)` }}>
        <Picture form={form} coverScale={coverScale} />
      </div>
      <div className={styles.column}>
        <div className={styles.stage}>
          <div className={styles.imageArea} style={{ height: middle }}>
            {imageArea}
          </div>
          <SnapPanel controller={form.panel} header={imageButtons && <div className={styles.imageButtons}>{imageButtons}</div>}>
            {/* biome-ignore lint/a11y/noStaticElementInteractions: it follows the focus of the inputs inside */}
            <div className={styles.form} onFocus={makeRoomToType} aria-busy={form.isIncomplete}>
              <fieldset disabled={form.isIncomplete}>{children}</fieldset>
            </div>
          </SnapPanel>
        </div>
        {!screen.keyboardShown && <BottomBar form={form} label={buttonLabel} />}
      </div>
    </PageFrame>
  )
})
