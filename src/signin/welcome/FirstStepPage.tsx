import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { isJapaneseLocale, translate } from '../../i18n/translate'
import { PressFade } from '../../ui/controls/PressFade'
import { OutlinedText } from '../../ui/text/OutlinedText'
import { coverDecoration, plate } from '../../ui/theme/decorations'
import styles from './FirstStepPage.module.css'
import { OnboardingTopBar } from './OnboardingTopBar'
import { showSkipTutorialDialog } from './skipTutorial'

interface FirstStepPageProps {
  showBack?: boolean
  title?: string
  subtitle?: string
  children: ReactNode
}

/** The frame of the choices that lead somebody new into a first story. */
export const FirstStepPage = observer(function FirstStepPage({ showBack, title, subtitle, children }: FirstStepPageProps) {
  return (
    <main className={styles.page} style={coverDecoration('assets/images/login/world_preference_bg.png')}>
      <OnboardingTopBar showBack={showBack} onSkip={() => void showSkipTutorialDialog()} />
      {title && (
        <div className={styles.header}>
          <h1>
            <OutlinedText display size={isJapaneseLocale() ? 26 : 30} capped lineHeight={1.2} strokeColor="#3b2e9b" strokeWidth={4}>
              {title}
            </OutlinedText>
          </h1>
          <p className={styles.subtitle}>{subtitle}</p>
        </div>
      )}
      {children}
    </main>
  )
})

/** A button that covers the end of the page. */
export const EnterWorldButton = observer(function EnterWorldButton({ onPressed }: { onPressed: () => void }) {
  return (
    <div className={styles.foot}>
      <PressFade className={styles.enter} style={plate('assets/images/login/world_preference_enter.png')} onPressed={onPressed}>
        {translate('enter_world_title')}
      </PressFade>
    </div>
  )
})
