import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { type TextKey, translate } from '../i18n/translate'
import type { AssetName } from '../ui/assetNames'
import { AssetImage } from '../ui/controls/AssetImage'
import { PageFrame } from '../ui/controls/PageFrame'
import { CategoryTabBar } from '../ui/panels/CategoryTabBar'
import { TabController } from '../ui/panels/TabController'
import { TabPages } from '../ui/panels/TabPages'
import styles from './ItemsAboutPage.module.css'

interface SectionProps {
  icon: AssetName
  title: TextKey
  /** Plain lines. */
  texts?: readonly TextKey[]
  points?: readonly TextKey[]
  children?: ReactNode
}
const Section = observer(function Section({ icon, title, texts = [], points = [], children }: SectionProps) {
  return (
    <section className={styles.section}>
      <h2 className={styles.heading}>
        <AssetImage name={icon} size={20} />
        {translate(title)}
      </h2>
      {texts.map((key) => (
        <p key={key}>{translate(key)}</p>
      ))}
      {points.length > 0 && (
        <ul className={styles.points}>
          {points.map((key) => (
            <li key={key}>{translate(key)}</li>
          ))}
        </ul>
      )}
      {children}
    </section>
  )
})

const Paper = observer(function Paper() {
  return (
    <div className={styles.text}>
      <Section
        icon="assets/images/photo_paper/photo_paper_icon.png"
        title="what_paper_props_title"
        texts={['what_paper_props_detail_title']}
      >
        <p>
          <AssetImage className={styles.mark} name="assets/images/profile/props_about_precautions_icon.png" size={16} />
          <strong>{translate('what_paper_props_note_bold_part')}</strong>
          {translate('what_paper_props_note_normal_part')}
        </p>
      </Section>
      <Section
        icon="assets/images/profile/props_usage_rules_icon.png"
        title="props_papers_usage_rules_title"
        texts={['props_papers_usage_rules_sub_title']}
        points={['props_papers_usage_rules_detail']}
      />
    </div>
  )
})
const TemporaryPaper = () => (
  <div className={styles.text}>
    <Section
      icon="assets/images/profile/props_obtain_way_icon.png"
      title="props_papers_obtained_ways_title"
      texts={['props_temporary_papers_obtained_ways_first_title']}
      points={['props_temporary_papers_obtained_ways_first_detail1']}
    />
    <Section
      icon="assets/images/profile/props_validity_period_rules_icon.png"
      title="props_papers_expiration_rules_title"
      texts={['props_temporary_papers_expiration_rules_desc', 'props_temporary_papers_expiration_rules_first_title']}
      points={['props_temporary_papers_expiration_rules_first_detail']}
    />
    <Section
      icon="assets/images/profile/props_important_tips_icon.png"
      title="props_papers_important_notice_title"
      texts={['props_temporary_papers_important_notice_desc']}
    />
  </div>
)
const EternalPaper = () => (
  <div className={styles.text}>
    <Section
      icon="assets/images/profile/props_validity_period_rules_icon.png"
      title="props_papers_expiration_rules_title"
      texts={['props_eternal_papers_important_notice_desc']}
    />
  </div>
)
const titles = ['props_about_paper_tab_title', 'props_temporary_paper_tab_title', 'props_eternal_paper_tab_title'] as const

export default observer(function ItemsAboutPage() {
  const [tabs] = useState(() => new TabController(titles.length))
  return (
    <PageFrame title={translate('paper_props_title')}>
      <div className={styles.page}>
        <CategoryTabBar className={styles.bar} titles={titles.map((key) => translate(key))} controller={tabs} indicatorWidth={22} />
        <TabPages controller={tabs} pages={[<Paper key="paper" />, <TemporaryPaper key="temporary" />, <EternalPaper key="eternal" />]} />
      </div>
    </PageFrame>
  )
})
