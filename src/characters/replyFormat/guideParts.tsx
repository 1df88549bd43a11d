import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { type TextKey, translate } from '../../i18n/translate'
import { AssetImage } from '../../ui/controls/AssetImage'
import { HighlightedText } from '../../ui/text/HighlightedText'
import styles from './guide.module.css'

export const GuideHeading = ({ title }: { title: TextKey }) => (
  <h2 className={styles.heading}>
    <AssetImage name="assets/images/icons/icon_generating.png" size={20} />
    {translate(title)}
  </h2>
)

/** Texts that have a second one with the parts of them that stand out. */
export type EmphasisedKey = { [K in TextKey]: `${K}_bold_part` extends TextKey ? K : never }[TextKey]

interface GuideTextProps {
  text: EmphasisedKey
  mark?: string
}
export const GuideText = ({ text, mark = '' }: GuideTextProps) => (
  <p className={styles.text}>
    <HighlightedText text={mark + translate(text)} keywords={translate(`${text}_bold_part`).split(',')} color="accentText" weight={600} />
  </p>
)

export const ExampleTitle = observer(function ExampleTitle() {
  return (
    <h4 className={styles.exampleTitle}>
      <AssetImage name="assets/images/icons/icon_check_circle_outline.png" size={14} />
      {translate('custom_field_example_title')}
    </h4>
  )
})

export const GuideCard = ({ title, children }: { title: ReactNode; children: ReactNode }) => (
  <section className={styles.card}>
    <h3>{title}</h3>
    {children}
  </section>
)
