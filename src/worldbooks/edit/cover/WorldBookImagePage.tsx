import { observer } from 'mobx-react-lite'
import { translate } from '../../../i18n/translate'
import { PaintStyleTile } from '../../../images/styles/PaintStyleTile'
import { useController, useRoute } from '../../../kit/NavigatorView'
import { AppButton } from '../../../ui/controls/AppButton'
import { chooseByArrows } from '../../../ui/controls/arrowKeys'
import { PageFrame } from '../../../ui/controls/PageFrame'
import { AiCreateButton } from '../../../ui/forms/AiCreateButton'
import { CountedTextInput } from '../../../ui/forms/CountedTextInput'
import { sectionTitle } from '../../../ui/forms/FormCard'
import { dismissKeyboard } from '../../../ui/forms/keyboard'
import { TitledField } from '../../../ui/forms/TitledField'
import { PageStatusView } from '../../../ui/lists/PageStatusView'
import { listWord } from '../../../ui/lists/words'
import { useDiscardQuestion } from '../../../ui/overlays/discardQuestion'
import { WorldBookImageController } from './WorldBookImageController'
import styles from './WorldBookImagePage.module.css'

export { WorldBookImageController }

interface CoverProps {
  cover: WorldBookImageController
}
const Description = observer(function Description({ cover }: CoverProps) {
  return (
    <TitledField
      title={translate('world_book_image_create_description')}
      titleStyle={sectionTitle}
      required
      titleTrailing={<AiCreateButton isBusy={cover.rewriter.busy === 'description'} onPressed={() => void cover.describe()} />}
    >
      <CountedTextInput
        value={cover.description}
        hint={translate('world_book_image_create_placeholder')}
        maxLength={500}
        height={260}
        showDelete
        onChanged={(text) => {
          cover.description = text
        }}
      />
    </TitledField>
  )
})

const Styles = observer(function Styles({ cover }: CoverProps) {
  const title = translate('world_book_image_create_add_paint_style_title')
  return (
    <TitledField
      title={title}
      titleStyle={sectionTitle}
      required
      gap={<p className={styles.tip}>{translate('world_book_image_create_add_paint_style_tips')}</p>}
    >
      <PageStatusView status={cover.status} errorTitle={listWord('loadFailed')} onRetry={() => void cover.loadStyles()}>
        <div className={styles.grid} role="radiogroup" aria-label={title} onKeyDown={chooseByArrows}>
          {cover.styles.map((style, place) => (
            <PaintStyleTile
              key={style.id ?? place}
              style={style}
              size="100%"
              selected={style === cover.selected}
              onChosen={({ id }) => {
                cover.styleId = id
              }}
            />
          ))}
        </div>
      </PageStatusView>
    </TitledField>
  )
})

export default observer(function WorldBookImagePage() {
  const cover = useController(WorldBookImageController)
  const { close } = useRoute()
  useDiscardQuestion(() => cover.hasChanges, close)
  const confirm = () => {
    dismissKeyboard()
    cover.confirm()
  }
  return (
    <PageFrame title={translate('world_book_image_create_title')}>
      <div className={styles.page}>
        <div className={styles.form}>
          <Description cover={cover} />
          <Styles cover={cover} />
        </div>
        <div className={styles.bar}>
          <AppButton label={translate('custom_character_appearance_create')} disabled={!cover.canConfirm} onPressed={confirm} />
        </div>
      </div>
    </PageFrame>
  )
})
