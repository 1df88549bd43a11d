import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { CarouselController, PagedCarousel } from '../../ui/lists/PagedCarousel'
import { isDreamCovered } from '../../ui/pictures/covers'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { PhotoPaperBalance, PhotoPaperCost } from '../../wallet/PhotoPaper'
import { DreamPicture, type DreamPictureProps } from './DreamPicture'
import { DreamStartController } from './DreamStartController'
import styles from './DreamStartPage.module.css'
import { StyleRetry } from './StyleRetry'

export { DreamStartController }

const DreamPoster = observer(function DreamPoster({ dream, onTap }: Pick<DreamPictureProps, 'dream' | 'onTap'>) {
  const { id, title } = dream
  return (
    <DreamPicture className={styles.poster} dream={dream} tag={`dream-start-${id}`} onTap={onTap}>
      {title && !isDreamCovered(dream) && (
        <span className={styles.title}>
          <span>{title}</span>
        </span>
      )}
    </DreamPicture>
  )
})

const turnsAfter = 2000
const fewest = 4

const Dreams = observer(function Dreams({ start }: { start: DreamStartController }) {
  const [carousel] = useState(() => new CarouselController())
  const { dreams = [], openDream, openAllDreams } = start
  // It runs again whenever the page comes back into sight.
  useEffect(() => void start.loadDreams(), [start])
  const moves = dreams.length >= fewest
  return (
    <>
      <PressFade className={styles.all} fingerSized onPressed={() => void openAllDreams()}>
        {translate('make_dream_check_all')}
        <AssetImage name="assets/images/common/small_arrow_right.png" size={16} />
      </PressFade>
      {dreams.length > 0 ? (
        <PagedCarousel
          className={styles.dreams}
          controller={carousel}
          itemCount={dreams.length}
          wraps={moves}
          autoplay={moves ? turnsAfter : undefined}
          label={translate('dream_list_title')}
          itemBuilder={(index) => {
            const dream = dreams[index]
            return dream && <DreamPoster dream={dream} onTap={(...tapped) => void openDream(...tapped)} />
          }}
        />
      ) : (
        <div className={styles.dreams} />
      )}
    </>
  )
})

/** What has been dreamt of a character, and the way to a new dream. */
export default observer(function DreamStartPage() {
  const start = useController(DreamStartController)
  const { character, style } = start
  return (
    <PageFrame transparentTopBar spokenTitle={translate('make_dream_title')} trailing={<PhotoPaperBalance />}>
      <div className={styles.backdrop}>
        <NetworkImageView url={character.image} alignment="top" />
      </div>
      <div className={styles.foot}>
        <Dreams start={start} />
        <div className={styles.way}>
          {style && (
            <>
              <AppButton label={translate('make_dream_submit')} onPressed={() => void start.begin()} />
              <PhotoPaperCost sheets={start.cost} />
            </>
          )}
          {start.hasNoStyle && <StyleRetry onRetry={start.retry} />}
        </div>
      </div>
    </PageFrame>
  )
})
