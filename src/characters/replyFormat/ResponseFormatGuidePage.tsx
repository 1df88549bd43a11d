import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { translate } from '../../i18n/translate'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PageFrame } from '../../ui/controls/PageFrame'
import { CategoryTabBar } from '../../ui/panels/CategoryTabBar'
import { TabController } from '../../ui/panels/TabController'
import { TabPages } from '../../ui/panels/TabPages'
import { GuideFieldTypesTab } from './GuideFieldTypesTab'
import { GuideIntroTab } from './GuideIntroTab'
import styles from './guide.module.css'

const titles = ['custom_field_edit_intro', 'custom_field_type'] as const
const pages = [<GuideIntroTab key="intro" />, <GuideFieldTypesTab key="types" />]

/** Explains custom fields to those who write characters. */
export default observer(function ResponseFormatGuidePage({ arguments: firstTab }: { arguments: 0 | 1 | undefined }) {
  const [tabs] = useState(() => {
    const controller = new TabController(titles.length)
    if (firstTab === 1) controller.select(1)
    return controller
  })
  return (
    <div className={styles.page}>
      <AssetImage
        className={styles.background}
        name="assets/images/custom_character/response_format_edit_guide_bg.png"
        width="100%"
        height="100%"
        fit="cover"
      />
      <PageFrame pageColor="transparent" topBarColor="transparent" title={translate('custom_field_edit_guide')}>
        <div className={styles.content}>
          <CategoryTabBar className={styles.tabs} titles={titles.map(translate)} controller={tabs} />
          <TabPages controller={tabs} pages={pages} />
        </div>
      </PageFrame>
    </div>
  )
})
