import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { isChineseLocale, translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { SeedReferenceLevel } from '../../records/enums'
import { seedReferenceLevelLabel } from '../../records/labels'
import { AssetImage } from '../../ui/controls/AssetImage'
import { chooseByArrows } from '../../ui/controls/arrowKeys'
import { DashedBorderBox } from '../../ui/controls/DashedBorderBox'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { CheckControl, RadioControl } from '../../ui/controls/SelectableControl'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import { DialogFrame } from '../../ui/overlays/DialogFrame'
import { PillButton } from '../../ui/overlays/PillButton'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { HighlightedText } from '../../ui/text/HighlightedText'
import type { DrawingInputController } from './DrawingInputController'
import styles from './SeedImageSection.module.css'

const SeedImageIntro = observer(function SeedImageIntro({ close }: { close: (agreed?: boolean) => void }) {
  const [agreed, setAgreed] = useState(false)
  const intro = (
    <div className={styles.intro}>
      <p>{translate('add_seed_image_intro_dialog_desc')}</p>
      <h3>{translate('add_seed_image_intro_dialog_detail_title_1')}</h3>
      <p>{translate('add_seed_image_intro_dialog_detail_content_1')}</p>
      <h3>{translate('add_seed_image_intro_dialog_detail_title_2')}</h3>
      <p>{translate('add_seed_image_intro_dialog_detail_content_2')}</p>
      {isChineseLocale() && (
        <p>
          <HighlightedText
            text={translate('add_seed_image_intro_dialog_suppl')}
            keywords={translate('add_seed_image_intro_dialog_suppl_bold_parts').split(',')}
          />
        </p>
      )}
    </div>
  )
  return (
    <DialogFrame title={translate('add_seed_image_intro_dialog_title')} titlePadding="0 0 8px" width={327} content={intro}>
      <PressFade className={styles.agreement} role="checkbox" aria-checked={agreed} fingerSized onPressed={() => setAgreed(!agreed)}>
        <CheckControl selected={agreed} size={14} />
        <span>{translate('add_seed_image_intro_dialog_agreement')}</span>
      </PressFade>
      <div className={styles.buttons}>
        <PillButton quiet label={translate('cancel')} onPressed={() => close()} />
        <PillButton label={translate('upload_title')} disabled={!agreed} onPressed={() => close(true)} />
      </div>
    </DialogFrame>
  )
})

interface DrawingProps {
  drawing: DrawingInputController
}

const Tile = observer(function Tile({ drawing }: DrawingProps) {
  const { seedUploading, seedImageUrl } = drawing
  if (seedUploading)
    return (
      <DashedBorderBox className={styles.tile}>
        <LoadingIndicator size={40} />
        {translate('uploading_title')}
      </DashedBorderBox>
    )
  if (seedImageUrl)
    return (
      <div className={styles.image}>
        <NetworkImageView url={seedImageUrl} />
        <IconButton
          className={styles.remove}
          icon="assets/images/common/close_circle_small.png"
          size={20}
          label={translate('delete')}
          onPressed={() => {
            drawing.seedImageUrl = ''
          }}
        />
      </div>
    )
  const add = async () => {
    if (await nav.openDialog<boolean>(({ close }) => <SeedImageIntro close={close} />)) await drawing.pickSeedImage()
  }
  return (
    <PressFade className={styles.add} onPressed={add}>
      <DashedBorderBox className={styles.tile}>
        <AssetImage name="assets/images/icons/icon_add.png" size={20} />
        {translate('add_seed_image_desc')}
      </DashedBorderBox>
    </PressFade>
  )
})

const ReferenceLevels = observer(function ReferenceLevels({ drawing }: DrawingProps) {
  const title = translate('seed_image_reference_level')
  return (
    <div className={styles.levels}>
      <span className={styles.levelsTitle}>{title}</span>
      <div className={styles.choices} role="radiogroup" aria-label={title} onKeyDown={chooseByArrows}>
        {SeedReferenceLevel.map((level) => (
          <PressFade
            key={level}
            className={styles.level}
            role="radio"
            aria-checked={level === drawing.referenceLevel}
            fingerSized
            onPressed={() => {
              drawing.referenceLevel = level
            }}
          >
            {seedReferenceLevelLabel(level)}
            <RadioControl selected={level === drawing.referenceLevel} />
          </PressFade>
        ))}
      </div>
    </div>
  )
})

/** A picture that the user provides. The drawing follows it more or less closely. */
export const SeedImageSection = observer(function SeedImageSection({ drawing }: DrawingProps) {
  if (!drawing.takesSeedImage) return null
  return (
    <section>
      <h2 className={styles.title}>{translate('add_seed_image_title')}</h2>
      <Tile drawing={drawing} />
      <ReferenceLevels drawing={drawing} />
    </section>
  )
})
