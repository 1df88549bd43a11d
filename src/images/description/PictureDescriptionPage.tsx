import { observer } from 'mobx-react-lite'
import { type TextKey, translate } from '../../i18n/translate'
import { useController, useRoute } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { chooseByArrows } from '../../ui/controls/arrowKeys'
import { PageFrame } from '../../ui/controls/PageFrame'
import { AiCreateButton } from '../../ui/forms/AiCreateButton'
import { CountedTextInput } from '../../ui/forms/CountedTextInput'
import { FormCard, sectionTitle } from '../../ui/forms/FormCard'
import { FormColumn } from '../../ui/forms/FormColumn'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { TitledField } from '../../ui/forms/TitledField'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { useDiscardQuestion } from '../../ui/overlays/discardQuestion'
import { PaintStyleTile } from '../styles/PaintStyleTile'
import { PictureDescriptionController, type PictureSubject } from './PictureDescriptionController'
import styles from './PictureDescriptionPage.module.css'

export { PictureDescriptionController }

const texts: Record<PictureSubject, Record<'title' | 'description' | 'hint' | 'styles' | 'stylesTip', TextKey>> = {
  character: {
    title: 'custom_character_appearance_title',
    description: 'custom_character_appearance_description',
    hint: 'custom_character_appearance_placeholder',
    styles: 'custom_character_add_paint_style_title',
    stylesTip: 'custom_character_add_paint_style_subtitle',
  },
  cover: {
    title: 'world_book_image_create_title',
    description: 'world_book_image_create_description',
    hint: 'world_book_image_create_placeholder',
    styles: 'world_book_image_create_add_paint_style_title',
    stylesTip: 'world_book_image_create_add_paint_style_tips',
  },
}

interface PictureProps {
  picture: PictureDescriptionController
}

const Description = observer(function Description({ picture }: PictureProps) {
  const { subject, description, canDescribe, rewriter } = picture
  return (
    <TitledField
      title={translate(texts[subject].description)}
      titleStyle={sectionTitle}
      required
      titleTrailing={canDescribe && <AiCreateButton isBusy={!!rewriter.busy} onPressed={() => void picture.describe()} />}
    >
      <CountedTextInput
        value={description}
        hint={translate(texts[subject].hint)}
        maxLength={500}
        height={260}
        showDelete
        onChanged={(text) => {
          picture.description = text
        }}
      />
    </TitledField>
  )
})

const Styles = observer(function Styles({ picture }: PictureProps) {
  const { subject, status, styleId } = picture
  const title = translate(texts[subject].styles)
  return (
    <FormCard title={title} required gap={<p className={styles.tip}>{translate(texts[subject].stylesTip)}</p>}>
      <PageStatusView status={status} backgroundColor="transparent" onRetry={() => void picture.loadStyles()}>
        <div className={styles.grid} role="radiogroup" aria-label={title} onKeyDown={chooseByArrows}>
          {picture.styles.map((style, place) => (
            <PaintStyleTile
              key={style.id ?? place}
              style={style}
              size="100%"
              selected={style.id !== undefined && style.id === styleId}
              onChosen={({ id }) => {
                picture.styleId = id
              }}
            />
          ))}
        </div>
      </PageStatusView>
    </FormCard>
  )
})

const Confirm = observer(function Confirm({ picture }: PictureProps) {
  const confirm = () => {
    dismissKeyboard()
    picture.confirm()
  }
  return <AppButton label={translate('custom_character_appearance_create')} disabled={!picture.result} onPressed={confirm} />
})

export default observer(function PictureDescriptionPage() {
  const picture = useController(PictureDescriptionController)
  const { close } = useRoute()
  useDiscardQuestion(() => picture.hasChanges, close)
  return (
    <PageFrame title={translate(texts[picture.subject].title)}>
      <FormColumn bar={<Confirm picture={picture} />}>
        <Description picture={picture} />
        <Styles picture={picture} />
      </FormColumn>
    </PageFrame>
  )
})
