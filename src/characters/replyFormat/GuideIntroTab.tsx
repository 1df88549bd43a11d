import { observer } from 'mobx-react-lite'
import { type TextKey, translate } from '../../i18n/translate'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import styles from './guide.module.css'
import { type EmphasisedKey, ExampleTitle, GuideCard, GuideHeading, GuideText } from './guideParts'

const capabilities = [
  'custom_field_capabilities_desc_detail1',
  'custom_field_capabilities_desc_detail2',
  'custom_field_capabilities_desc_detail3',
  'custom_field_capabilities_desc_detail4',
] as const

interface StepProps {
  title: TextKey
  text: EmphasisedKey
  examples?: TextKey
}
const Step = ({ title, text, examples }: StepProps) => (
  <GuideCard title={translate(title)}>
    <GuideText text={text} />
    {examples && (
      <div className={styles.example}>
        <ExampleTitle />
        <p>{translate(examples)}</p>
      </div>
    )}
  </GuideCard>
)

/** What custom fields are good for, and what makes one. */
export const GuideIntroTab = observer(function GuideIntroTab() {
  return (
    <div className={styles.tab}>
      <GuideHeading title="custom_field_edit_intro_title" />
      <GuideText text="custom_field_edit_intro_desc" />
      <GuideHeading title="custom_field_capabilities_title" />
      <p className={styles.text}>{translate('custom_field_capabilities_desc')}</p>
      {capabilities.map((text) => (
        <GuideText key={text} text={text} mark="• " />
      ))}
      <GuideHeading title="custom_field_how_create_title" />
      <div className={styles.steps}>
        <div className={styles.beside}>
          <Step
            title="custom_field_create_field_name_title"
            text="custom_field_create_field_name_desc"
            examples="custom_field_create_field_name_examples"
          />
          <Step
            title="custom_field_create_field_intro_title"
            text="custom_field_create_field_intro_desc"
            examples="custom_field_create_field_intro_examples"
          />
        </div>
        {/* The picture shows the editor's texts, so each language has its own. */}
        <AssetImage className={styles.picture} name={translate('response_format_edit_slicing_assets') as AssetName} width="100%" />
      </div>
      <Step title="custom_field_create_field_type_title" text="custom_field_create_field_type_desc" />
    </div>
  )
})
