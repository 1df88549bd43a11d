import { observer } from 'mobx-react-lite'
import { isChineseLocale, translate } from '../../i18n/translate'
import { useBack, useController } from '../../kit/NavigatorView'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { RevealText } from '../../ui/text/RevealText'
import { coverDecoration } from '../../ui/theme/decorations'
import { OnboardingTopBar } from './OnboardingTopBar'
import { WelcomeController } from './WelcomeController'
import styles from './WelcomePage.module.css'

export { WelcomeController }

const Title = observer(function Title() {
  const title = translate('welcome_to_nuvra_title')
  return (
    <h1 className={styles.title}>
      {isChineseLocale() ? <AssetImage name="assets/images/login/welcome_title_cn.png" width={256} height={44} label={title} /> : title}
    </h1>
  )
})

export default observer(function WelcomePage() {
  const { revealFinished, finishReveal, continueFromWelcome, goToWorldPreference } = useController(WelcomeController)
  useBack(() => true)
  return (
    <main className={styles.page} style={coverDecoration('assets/images/profile/other_profile_bg.png')}>
      <div className={styles.column}>
        <Title />
        <div className={styles.story}>
          <AssetImage name="assets/images/login/welcome_typewriter_divider.png" className={styles.divider} />
          <RevealText text={translate('welcome_to_nuvra_content')} finished={revealFinished} onComplete={finishReveal} />
        </div>
      </div>
      <p className={styles.hint} data-shown={revealFinished || undefined} aria-hidden>
        {translate('welcome_to_nuvra_continue')}
      </p>
      <PressFade
        className={styles.tapArea}
        label={translate('welcome_to_nuvra_continue')}
        pressedOpacity={1}
        onPressed={continueFromWelcome}
      />
      <OnboardingTopBar onSkip={goToWorldPreference} />
    </main>
  )
})
