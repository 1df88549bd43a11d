import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { TagRow } from '../../creations/tags/TagRow'
import { translate } from '../../i18n/translate'
import type { WorldBookDm } from '../../records/worldBook'
import { PageFrame } from '../../ui/controls/PageFrame'
import { SnapPanel } from '../../ui/panels/SnapPanel'
import { SnapPanelController, type Stops } from '../../ui/panels/SnapPanelController'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { fadeGradient } from '../../ui/theme/decorations'
import { screen } from '../../ui/theme/scale'
import styles from './WorldBookDmPage.module.css'

const stopsFor = (height: number): Stops => [height * 0.15, height * 0.4, height * 0.8]

/** A game master: the picture, and over it what there is to know. */
export default observer(function WorldBookDmPage({ arguments: dm }: { arguments: WorldBookDm }) {
  const { height } = screen
  const [panel] = useState(() => new SnapPanelController(stopsFor(height)))
  useEffect(() => panel.setStops(stopsFor(height)), [panel, height])
  const { avatar, name, introduce, labels } = dm
  return (
    <PageFrame transparentTopBar>
      <div className={styles.picture}>
        <NetworkImageView url={avatar} alignment="top" />
      </div>
      <div className={styles.top} style={{ background: fadeGradient({ color: 'pageBackground' }) }} />
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the panel's handle does the same by keyboard */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: same */}
      <div className={styles.uncover} onClick={panel.snapToLast} />
      <SnapPanel controller={panel}>
        <div className={styles.content}>
          <h1 className={styles.name}>{name}</h1>
          <TagRow names={labels} />
          <h2 className={styles.heading}>{translate('intro_title')}</h2>
          <p className={styles.about}>{introduce}</p>
        </div>
      </SnapPanel>
    </PageFrame>
  )
})
