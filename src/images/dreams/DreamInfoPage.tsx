import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { CheckControl } from '../../ui/controls/SelectableControl'
import { FormLineInput } from '../../ui/forms/FormLineInput'
import { SnapPanel } from '../../ui/panels/SnapPanel'
import { SnapPanelController, type Stops } from '../../ui/panels/SnapPanelController'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { screen } from '../../ui/theme/scale'
import { DreamInfoController } from './DreamInfoController'
import styles from './DreamInfoPage.module.css'

export { untilSettled as untilReady } from '../../session/creations'
export { DreamInfoController }

const longestTitle = 32
const [highest, lowest] = [0.15, 472 / 852]
/** With its title field in full. */
const leastHeight = 330
function stopsFor(height: number): Stops {
  const rest = Math.min(lowest * height, height - leastHeight)
  return [highest * height, rest, rest]
}

const Form = observer(function Form({ dream, panel }: { dream: DreamInfoController; panel: SnapPanelController }) {
  const { avatar, displayName } = dream.character
  return (
    <div className={styles.form}>
      <div className={styles.character}>
        <NetworkImageView
          className={styles.avatar}
          url={avatar}
          width={40}
          height={40}
          placeholder="assets/images/common/default_avatar.png"
        />
        <span className={styles.name}>{displayName}</span>
      </div>
      <h2 className={styles.heading}>{translate('make_dream_add_dream_title')}</h2>
      <FormLineInput
        value={dream.title}
        label={translate('make_dream_add_dream_title')}
        hint={translate('make_dream_add_dream_title_placeholder')}
        maxLength={longestTitle}
        actionKey="done"
        onFocus={panel.makeRoomToType}
        onChanged={(text) => {
          dream.title = text
        }}
      />
      <p className={styles.about}>{translate('make_dream_add_dream_title_description')}</p>
    </div>
  )
})

/** A picture becomes a dream: it gets a title, and is shown to everyone or to nobody. */
export default observer(function DreamInfoPage() {
  const dream = useController(DreamInfoController)
  const { height } = screen
  const [panel] = useState(() => new SnapPanelController(stopsFor(height)))
  useEffect(() => panel.setStops(stopsFor(height)), [panel, height])
  const { isPublic, isNsfw, canPublish, picture } = dream
  return (
    <PageFrame transparentTopBar leading="close" title={translate('make_dream_title')}>
      <div className={styles.backdrop}>
        <NetworkImageView url={picture?.imageUrl} alignment="top" />
      </div>
      <SnapPanel controller={panel}>
        <div className={styles.content}>
          <Form dream={dream} panel={panel} />
          <div className={styles.bar}>
            <PressFade
              className={styles.public}
              role="checkbox"
              aria-checked={isPublic}
              aria-disabled={isNsfw}
              fingerSized
              onPressed={dream.togglePublic}
            >
              <CheckControl selected={isPublic} enabled={!isNsfw} />
              {translate('make_dream_public')}
            </PressFade>
            <AppButton label={translate('make_dream_save')} disabled={!canPublish} onPressed={() => void dream.publish()} />
          </div>
        </div>
      </SnapPanel>
    </PageFrame>
  )
})
