import { observer } from 'mobx-react-lite'
import { type ComponentType, lazy, Suspense, useState } from 'react'
import { languageOf } from '../../i18n/locale'
import { currentLocale, switchLanguage } from '../../i18n/translate'
import { PageFrame } from '../controls/PageFrame'
import { PressFade } from '../controls/PressFade'
import { SegmentedSwitch } from '../controls/SegmentedSwitch'
import styles from './KitPage.module.css'
import { type SampleSection, sampleSections } from './samples'

const locales = ['en-US', 'zh-CN', 'ja-JP'].map((code) => new Intl.Locale(code))
const views = new Map<SampleSection, ComponentType>(sampleSections.map((section) => [section, lazy(section.load)]))

/** For development: every view of the kit in all its states and languages. */
export default observer(function KitPage() {
  const locale = currentLocale()
  const language = locales.findIndex((other) => locale && languageOf(other) === languageOf(locale))
  const [section, setSection] = useState(sampleSections[0])
  const Samples = section && views.get(section)
  const choose = (index: number) => {
    const locale = locales[index]
    if (locale) void switchLanguage(locale)
  }
  return (
    <PageFrame title="Kit">
      <div className={styles.page}>
        <SegmentedSwitch labels={['English', '中文', '日本語']} selected={language} onSelected={choose} />
        <nav className={styles.sections}>
          {sampleSections.map((other) => (
            <PressFade
              key={other.title}
              className={styles.section}
              aria-current={other === section ? 'page' : undefined}
              onPressed={() => setSection(other)}
            >
              {other.title}
            </PressFade>
          ))}
        </nav>
        <div className={styles.samples}>
          <Suspense>{Samples && <Samples />}</Suspense>
        </div>
      </div>
    </PageFrame>
  )
})
