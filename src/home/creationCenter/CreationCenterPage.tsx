import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { PageFrame } from '../../ui/controls/PageFrame'
import { CategoryTabBar } from '../../ui/panels/CategoryTabBar'
import { TabPages } from '../../ui/panels/TabPages'
import { PhotoPaperBalance } from '../../wallet/PhotoPaper'
import { lazyPart } from '../main/LazyPart'
import { CreationCenterController } from './CreationCenterController'
import styles from './CreationCenterPage.module.css'
import { CreationContent } from './CreationContent'
import { CreationContentController } from './CreationContentController'

export { CreationCenterController, CreationContentController }

const PlayerCards = lazyPart(() => import('../../coc/cards/CreationCenterPlayerCards'))
const pages = [<CreationContent key="content" />, <PlayerCards key="cards" />]
const titles = ['creation_center_content_title', 'creation_center_play_card_title'] as const

/** Where new characters and worlds begin, and the cards to play them with. */
export default observer(function CreationCenterPage() {
  const { tabs, newPlayerCardMark } = useController(CreationCenterController)
  const markOf = (index: number) => index === 1 && newPlayerCardMark && <span className={styles.mark}>NEW</span>
  return (
    <PageFrame leading="close" title={translate('create_center_title')} trailing={tabs.index === 0 && <PhotoPaperBalance />}>
      <div className={styles.content}>
        <TabPages className={styles.pages} controller={tabs} pages={pages} />
        <CategoryTabBar
          className={styles.tabs}
          titles={titles.map(translate)}
          controller={tabs}
          markOf={markOf}
          label={translate('create_center_title')}
        />
      </div>
    </PageFrame>
  )
})
