import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useBack, useController } from '../../kit/NavigatorView'
import type { WorldBookRecord } from '../../records/worldBook'
import { PressFade } from '../../ui/controls/PressFade'
import { PagedListView } from '../../ui/lists/PagedListView'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { plate } from '../../ui/theme/decorations'
import { FirstStepPage } from '../welcome/FirstStepPage'
import { showSkipTutorialDialog } from '../welcome/skipTutorial'
import { coverOf } from './cover'
import { WorldPreferenceController } from './WorldPreferenceController'
import styles from './WorldPreferencePage.module.css'

export { WorldPreferenceController }

const cardPlate = plate('assets/images/login/world_preference_card_bg.png')

interface WorldPreferenceCardProps {
  world: WorldBookRecord
  onPressed: (world: WorldBookRecord) => void
}
const WorldPreferenceCard = observer(function WorldPreferenceCard({ world, onPressed }: WorldPreferenceCardProps) {
  return (
    <PressFade className={styles.world} onPressed={() => onPressed(world)}>
      <span className={styles.card} style={cardPlate}>
        <NetworkImageView url={coverOf(world)} className={styles.cover} height="auto" alignment="top" placeholderView={<span />} fadeIn />
      </span>
      <span className={styles.name}>{world.name}</span>
    </PressFade>
  )
})

const Placeholders = () => (
  <div className={styles.grid} aria-busy="true">
    {[0, 1, 2, 3].map((place) => (
      <span key={place} className={`${styles.card} ${styles.waiting}`} style={cardPlate} />
    ))}
  </div>
)

export default observer(function WorldPreferencePage() {
  const list = useController(WorldPreferenceController)
  useBack(() => {
    void showSkipTutorialDialog()
    return true
  })
  return (
    <FirstStepPage title={translate('choose_world_to_begin')} subtitle={translate('choose_world_to_begin_desc')}>
      <PagedListView className={styles.list} list={list} backgroundColor="transparent" loadingView={<Placeholders />}>
        <div className={styles.grid}>
          {list.items.map((world) => (
            <WorldPreferenceCard key={world.id} world={world} onPressed={list.openWorldPreferenceDetail} />
          ))}
        </div>
      </PagedListView>
    </FirstStepPage>
  )
})
