import { observer } from 'mobx-react-lite'
import { translate } from '../../../i18n/translate'
import { useController, useRoute } from '../../../kit/NavigatorView'
import { CharacterRecord } from '../../../records/character'
import { AppButton } from '../../../ui/controls/AppButton'
import { PageFrame } from '../../../ui/controls/PageFrame'
import { CountedTextInput } from '../../../ui/forms/CountedTextInput'
import { useDiscardQuestion } from '../../../ui/overlays/discardQuestion'
import { NetworkImageView } from '../../../ui/pictures/NetworkImageView'
import { AppealController, longestAppeal } from './AppealController'
import styles from './AppealPage.module.css'

export { untilSettled as untilReady } from '../../../session/creations'
export { AppealController }

const Subject = observer(function Subject({ subject }: Pick<AppealController, 'subject'>) {
  const isCharacter = subject instanceof CharacterRecord
  return (
    <div className={styles.subject}>
      <NetworkImageView
        className={styles.picture}
        url={isCharacter ? subject.avatar : subject.image}
        width={52}
        height={52}
        placeholder="assets/images/common/default_avatar.png"
      />
      <div className={styles.texts}>
        <span className={styles.name}>{isCharacter ? subject.aiName : subject.name}</span>
        <span className={styles.kind}>{translate(isCharacter ? 'profile_tab_entity_name' : 'profile_tab_story_name')}</span>
      </div>
    </div>
  )
})

export default observer(function AppealPage() {
  const appeal = useController(AppealController)
  useDiscardQuestion(() => appeal.hasChanges, useRoute().close)
  return (
    <PageFrame title={translate('profile_cell_appeal')}>
      <div className={styles.page}>
        <div className={styles.form}>
          <h2 className={styles.heading}>{translate('profile_appeal_content_title')}</h2>
          <CountedTextInput
            value={appeal.text}
            hint={translate('profile_appeal_content_title')}
            maxLength={longestAppeal}
            height={152}
            onChanged={(text) => {
              appeal.text = text
            }}
          />
          <h2 className={styles.heading}>{translate('information_title')}</h2>
          <Subject subject={appeal.subject} />
        </div>
        <AppButton label={translate('submit_appeal_title')} disabled={!appeal.canSubmit} onPressed={() => void appeal.submit()} />
      </div>
    </PageFrame>
  )
})
