import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { WorldBookRecord } from '../../records/worldBook'
import { IconButton } from '../../ui/controls/IconButton'
import { PagedCarousel } from '../../ui/lists/PagedCarousel'
import { FadingEdgeScrollView } from '../../ui/panels/FadingEdgeScrollView'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { fitLineTo } from '../../ui/text/fitLine'
import { OnlyHeard } from '../../ui/text/OnlyHeard'
import { plate } from '../../ui/theme/decorations'
import { EnterWorldButton, FirstStepPage } from '../welcome/FirstStepPage'
import { coverOf } from './cover'
import { WorldPreferenceDetailController } from './WorldPreferenceDetailController'
import styles from './WorldPreferenceDetailPage.module.css'

export { WorldPreferenceDetailController }

const fitName = fitLineTo(0.5, 11)
const fitLabel = fitLineTo(0.7)

const World = observer(function World({ world }: { world: WorldBookRecord }) {
  return (
    <article className={styles.world}>
      <h2 key={world.name} ref={fitName} className={styles.name}>
        {world.name}
      </h2>
      <div className={styles.facts}>
        <div className={styles.frame} style={plate('assets/images/login/world_preference_cover_bg.png')}>
          <div className={styles.cover}>
            <NetworkImageView url={coverOf(world)} alignment="top" fadeIn />
          </div>
        </div>
        <ul className={styles.labels}>
          {world.labels?.slice(0, 3).map((label, index) => (
            <li key={index} style={plate('assets/images/login/world_preference_label.png')}>
              <span key={label.name} ref={fitLabel}>
                {label.name}
              </span>
            </li>
          ))}
        </ul>
      </div>
      <h3 className={styles.heading}>{translate('background_title_capital')}:</h3>
      <FadingEdgeScrollView axis="vertical" className={styles.introduction}>
        <div className={styles.scroller}>
          <p>{world.introduction}</p>
        </div>
      </FadingEdgeScrollView>
    </article>
  )
})

export default observer(function WorldPreferenceDetailPage() {
  const { worlds, pages, enterWorld } = useController(WorldPreferenceDetailController)
  const turn = (side: 'previous' | 'next') => (
    <IconButton
      className={`${styles.arrow} ${styles[side]}`}
      icon="assets/images/login/world_preference_arrow_left.png"
      size={40}
      label={translate(`choose_world_${side}`)}
      onPressed={side === 'next' ? pages.nextPage : pages.previousPage}
    />
  )
  return (
    <FirstStepPage showBack>
      <OnlyHeard as="h1">{translate('choose_world_to_begin')}</OnlyHeard>
      <div className={styles.panel} style={plate('assets/images/login/world_preference_details_bg.png')}>
        <PagedCarousel
          className={styles.worlds}
          itemCount={worlds.length}
          itemBuilder={(index) => worlds[index] && <World world={worlds[index]} />}
          controller={pages}
        />
        {worlds.length > 1 && (
          <>
            {turn('previous')}
            {turn('next')}
          </>
        )}
      </div>
      {worlds.length > 0 && <EnterWorldButton onPressed={enterWorld} />}
    </FirstStepPage>
  )
})
