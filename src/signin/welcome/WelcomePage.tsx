import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { isChineseLocale, translate } from '../../i18n/translate'
import { useBack, useController } from '../../kit/NavigatorView'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { RevealText } from '../../ui/text/RevealText'
import { assetAddress } from '../../ui/theme/assetAddress'
import { coverDecoration } from '../../ui/theme/decorations'
import { OnboardingTopBar } from './OnboardingTopBar'
import { WelcomeController } from './WelcomeController'
import styles from './WelcomePage.module.css'

export { WelcomeController }

/** The pictures of the next page, which load while the user reads. */
const nextPictures = ['assets/images/login/world_preference_bg.png', 'assets/images/login/world_preference_card_bg.png'] as const
function fetchNextPictures() {
  for (const name of nextPictures) new Image().src = assetAddress(name)
}

/** On a short screen, the upper part of the picture is cut off, so that the moon stays above the title. */
const background = { ...coverDecoration('assets/images/profile/other_profile_bg.png'), backgroundPosition: 'bottom' }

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
  useEffect(fetchNextPictures, [])
  return (
    <main className={styles.page} style={background}>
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
