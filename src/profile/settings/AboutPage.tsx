import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { currentLocale, textPlace, translate } from '../../i18n/translate'
import { appConfig } from '../../service/config'
import { settings } from '../../service/settings'
import { appVersionName } from '../../support/update/versions'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import styles from './AboutPage.module.css'
import { contactSupportByMail } from './supportMail'

/** Chinese app stores require it. A package that was downloaded elsewhere may be used in China too. */
function needsFiling() {
  const { releaseChannel } = appConfig
  if (releaseChannel === 'APK') return currentLocale()?.region === 'CN'
  return releaseChannel === 'APP_STORE_MAINLAND' || releaseChannel === 'ANDROID_MARKET_CN'
}

export default observer(function AboutPage() {
  const [version, setVersion] = useState('')
  useEffect(() => void appVersionName().then(setVersion, () => {}), [])
  return (
    <PageFrame title={translate('about_us_title')} scrolls>
      <div className={styles.page}>
        <h2 className={styles.title}>
          {translate('Nuvra')}
          {version && ` (v${version})`}
        </h2>
        <p>{translate('about_us_content')}</p>
        <h2 className={styles.title}>{translate('contact_us_title')}</h2>
        <p>{translate('contact_us_title_first_paragraph')}</p>
        <PressFade className={styles.mail} fingerSized onPressed={() => void contactSupportByMail()}>
          {translate('about_us_email_paragraph').replaceAll(textPlace, settings.supportMail)}
        </PressFade>
        <p>{translate('contact_us_title_second_paragraph')}</p>
        {needsFiling() && <p className={styles.filing}>ICP备案信息：{settings.filingNumber}</p>}
      </div>
    </PageFrame>
  )
})
