import { observer } from 'mobx-react-lite'
import { translate, translateWithArgs } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import type { ChapterLocation } from '../../records/cocChapter'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { InkText } from '../panel/InkText'
import { PanelScroll, PlayPanelPage } from '../panel/PlayPanelPage'
import { ChapterMapController } from './ChapterMapController'
import styles from './ChapterMapPage.module.css'
import { MapView } from './MapView'

export { ChapterMapController }

const Instruction = () => (
  <PressFade className={styles.instruction} fingerSized onPressed={() => void nav.openRoute('/coc-chapter-map-instruction')}>
    <AssetImage name="assets/images/play/world_book_coc_play_map_view_logo.png" size={40} />
    <span className={styles.plate}>{translate('notice_title')}</span>
  </PressFade>
)

const Point = ({ children }: { children: string }) => <li className={styles.point}>{children}</li>

const Whereabouts = ({ location, points }: { location: string; points: readonly string[] }) => (
  <section>
    <h2 className={styles.whereabouts}>
      <AssetImage name="assets/images/play/world_book_coc_play_map_view_location.png" size={16} />
      <InkText isRed>{translateWithArgs('world_book_play_cur_location_title', location)}</InkText>
    </h2>
    <ul>
      {points.map((name, index) => (
        <Point key={index}>{name}</Point>
      ))}
    </ul>
  </section>
)

/** Until the map is unlocked, the player only sees how many places there are. */
const Place = ({ place, isLocked }: { place: ChapterLocation; isLocked: boolean }) => (
  <section>
    <h2>
      <InkText>{place.name}</InkText>
    </h2>
    <ul className={styles.points}>
      {place.explorePoints.map(({ name }, index) =>
        isLocked ? (
          <li key={index}>
            <AssetImage
              name="assets/images/play/world_book_coc_play_map_view_locked_location.png"
              width={118}
              height={20}
              label={translate('play_map_hidden_point')}
            />
          </li>
        ) : (
          <Point key={index}>{name}</Point>
        ),
      )}
    </ul>
  </section>
)

export default observer(function ChapterMapPage() {
  const journal = useController(ChapterMapController)
  const { chapter, currentLocation, pointsOfInterest, isUnlocked } = journal
  return (
    <PlayPanelPage title={translate('world_book_play_journal_title')} sidePadding={48} corner={<Instruction />}>
      <PanelScroll>
        <div className={styles.journal}>
          <MapView journal={journal} />
          {currentLocation && <Whereabouts location={currentLocation} points={pointsOfInterest} />}
          {chapter.chapterLocations.map((place, index) => (
            <Place key={index} place={place} isLocked={!isUnlocked} />
          ))}
        </div>
      </PanelScroll>
    </PlayPanelPage>
  )
})
