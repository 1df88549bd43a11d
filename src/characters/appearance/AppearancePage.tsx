import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { PaintStyleTile } from '../../images/styles/PaintStyleTile'
import { useController, useRoute } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { chooseByArrows } from '../../ui/controls/arrowKeys'
import { PageFrame } from '../../ui/controls/PageFrame'
import { AiCreateButton } from '../../ui/forms/AiCreateButton'
import { CountedTextInput } from '../../ui/forms/CountedTextInput'
import { FormCard, sectionTitle } from '../../ui/forms/FormCard'
import { TitledField } from '../../ui/forms/TitledField'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { listWord } from '../../ui/lists/words'
import { AppearanceController, longestDescription } from './AppearanceController'
import styles from './AppearancePage.module.css'

export { AppearanceController }

interface AppearanceProps {
  appearance: AppearanceController
}

const Description = observer(function Description({ appearance }: AppearanceProps) {
  return (
    <TitledField
      title={translate('custom_character_appearance_description')}
      titleStyle={sectionTitle}
      required
      titleTrailing={<AiCreateButton isBusy={!!appearance.rewriter.busy} onPressed={() => void appearance.describe()} />}
    >
      <CountedTextInput
        value={appearance.description}
        hint={translate('custom_character_appearance_placeholder')}
        maxLength={longestDescription}
        height={180}
        showDelete
        onChanged={(text) => {
          appearance.description = text
        }}
      />
    </TitledField>
  )
})

const StyleCard = observer(function StyleCard({ appearance }: AppearanceProps) {
  const title = translate('custom_character_add_paint_style_title')
  return (
    <FormCard title={title} required gap={<p className={styles.subtitle}>{translate('custom_character_add_paint_style_subtitle')}</p>}>
      <PageStatusView
        status={appearance.stylesStatus}
        backgroundColor="transparent"
        errorTitle={listWord('loadFailed')}
        onRetry={() => void appearance.loadStyles()}
      >
        <div className={styles.grid} role="radiogroup" aria-label={title} onKeyDown={chooseByArrows}>
          {appearance.styles.map((style, place) => (
            <PaintStyleTile
              key={style.id ?? place}
              style={style}
              size="100%"
              selected={style.id === appearance.paintStyleId}
              onChosen={({ id }) => {
                appearance.paintStyleId = id
              }}
            />
          ))}
        </div>
      </PageStatusView>
    </FormCard>
  )
})

const Confirm = observer(function Confirm({ appearance }: AppearanceProps) {
  const { choice } = appearance
  const { close } = useRoute()
  return (
    <div className={styles.bar}>
      <AppButton label={translate('custom_character_appearance_create')} disabled={!choice} onPressed={() => close(choice)} />
    </div>
  )
})

export default observer(function AppearancePage() {
  const appearance = useController(AppearanceController)
  return (
    <PageFrame title={translate('custom_character_appearance_title')}>
      <div className={styles.page}>
        <div className={styles.form}>
          <Description appearance={appearance} />
          <StyleCard appearance={appearance} />
        </div>
        <Confirm appearance={appearance} />
      </div>
    </PageFrame>
  )
})
