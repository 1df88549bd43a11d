import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { chooseAppLanguage } from '../../ui/overlays/languageSheet'
import styles from './OnboardingTopBar.module.css'

interface OnboardingTopBarProps {
  showBack?: boolean
  onSkip: () => void
}

/** The bar of the first steps: a way back, the choice of the language, and a way to skip them. */
export const OnboardingTopBar = observer(function OnboardingTopBar({ showBack, onSkip }: OnboardingTopBarProps) {
  return (
    <header className={styles.bar}>
      {showBack && (
        <IconButton
          className={styles.back}
          icon="assets/images/login/world_preference_back.png"
          size={40}
          label={translate('back')}
          onPressed={() => nav.back()}
        />
      )}
      <PressFade
        className={styles.language}
        label={translate('select_language_title')}
        fingerSized
        onPressed={() => void chooseAppLanguage()}
      >
        <span lang="zh" data-sign="文" />
        <span data-sign="A" />
      </PressFade>
      <PressFade className={styles.skip} fingerSized onPressed={onSkip}>
        {translate('skip')}
      </PressFade>
    </header>
  )
})
