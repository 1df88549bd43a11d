import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { useBack, useController } from '../../kit/NavigatorView'
import { CocCreationStep } from '../../records/enums'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { UnfinishedNote } from '../../ui/forms/UnfinishedNote'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import { HintMarkIcon } from '../../ui/overlays/HintMarkIcon'
import { Step } from '../../ui/panels/Step'
import { KeptPage } from '../../ui/panels/TabPages'
import { plate } from '../../ui/theme/decorations'
import { screen } from '../../ui/theme/scale'
import { CocCreationController } from './CocCreationController'
import styles from './CocCreationPage.module.css'
import { CocStepView } from './CocStepView'
import { stepText } from './facts'
import { AttributeRollRulesPanel } from './rollRules'

export { untilSettled as untilReady } from '../../session/creations'
export { CocCreationController }

const markOf = (place: number, current: number) => (place < current ? 'done' : place === current ? 'doing' : 'undone')

const Indicator = ({ current, label }: { current: number; label: string }) => (
  <div
    className={styles.indicator}
    style={plate('assets/images/player_card/player_card_indicator_track.png')}
    role="progressbar"
    aria-label={label}
    aria-valuemin={1}
    aria-valuemax={CocCreationStep.length}
    aria-valuenow={current + 1}
  >
    {CocCreationStep.map((step, place) => (
      <AssetImage key={step} name={`assets/images/player_card/player_card_indicator_${markOf(place, current)}.png`} size={20} />
    ))}
  </div>
)

/** Texts that replace each other, in a box that is high enough for all of them. */
const CrossFade = observer(function CrossFade({
  shown,
  children,
}: {
  shown: CocCreationStep
  children: (step: CocCreationStep) => ReactNode
}) {
  return (
    <div className={styles.crossFade}>
      {CocCreationStep.map((step) => (
        <div key={step} inert={step !== shown}>
          {children(step)}
        </div>
      ))}
    </div>
  )
})

const RollRulesMark = observer(function RollRulesMark() {
  return (
    <HintMarkIcon
      className={styles.question}
      mark={<AssetImage name="assets/images/player_card/player_card_coc_creation_question_mark.png" size={16} />}
      label={translate('player_card_coc_creation_about')}
      panelLeft={32}
    >
      <AttributeRollRulesPanel />
    </HintMarkIcon>
  )
})

interface WizardProps {
  wizard: CocCreationController
}
const Header = observer(function Header({ wizard }: WizardProps) {
  const { index, step, previousCocStep, closeCocCreation } = wizard
  return (
    <header className={styles.header}>
      <div className={styles.bar}>
        {index > 0 && (
          <IconButton
            className={styles.back}
            icon="assets/images/player_card/player_card_coc_creation_back.png"
            label={translate('back')}
            size={28}
            onPressed={previousCocStep}
          />
        )}
        <Indicator current={index} label={stepText(step, 'title')} />
        <IconButton
          className={styles.close}
          icon="assets/images/player_card/player_card_coc_creation_close.png"
          label={translate('close')}
          size={28}
          onPressed={() => void closeCocCreation()}
        />
      </div>
      <CrossFade shown={step}>
        {(step) => (
          <h1 className={styles.title}>
            {stepText(step, 'title')}
            {step === 'attributes' && <RollRulesMark />}
          </h1>
        )}
      </CrossFade>
      <CrossFade shown={step}>{(step) => <p className={styles.subtitle}>{stepText(step, 'subtitle')}</p>}</CrossFade>
    </header>
  )
})

/** The direction in which a page enters or leaves. */
function motionOf(place: number, { index, leavingIndex }: CocCreationController) {
  if (leavingIndex === undefined) return
  const direction = index > leavingIndex ? 'forward' : 'backward'
  return place === index ? `in-${direction}` : place === leavingIndex ? `out-${direction}` : undefined
}

const StepPager = observer(function StepPager({ wizard }: WizardProps) {
  return (
    <main className={styles.pager} inert={wizard.isBusy}>
      {CocCreationStep.map((step, place) => (
        <Step key={step} className={styles.page} data-motion={motionOf(place, wizard)} current={place === wizard.index}>
          <KeptPage shown={place === wizard.index || place === wizard.leavingIndex}>
            <CocStepView step={step} card={wizard.card} />
          </KeptPage>
        </Step>
      ))}
    </main>
  )
})

const BottomBar = observer(function BottomBar({ wizard }: WizardProps) {
  const { isLastStep, isNew, isReady, isBusy, leavingIndex, nextCocStep } = wizard
  const label = isLastStep ? (isNew ? 'player_card_coc_creation_submit' : 'save') : 'next_step'
  const isWaiting = isBusy && !isLastStep
  return (
    <footer className={styles.footer}>
      <UnfinishedNote form={wizard} />
      <PressFade
        className={`${styles.next} ${isReady && !isWaiting ? '' : styles.off}`}
        style={plate('assets/images/player_card/player_card_coc_creation_bottom_btn.png')}
        // While a page enters, a tap may still be meant for the last one.
        disabled={!isReady || isWaiting || leavingIndex !== undefined}
        onPressed={() => void nextCocStep()}
      >
        {isWaiting ? <LoadingIndicator size={24} color="textSecondary" /> : translate(label)}
      </PressFade>
    </footer>
  )
})

export default observer(function CocCreationPage() {
  const wizard = useController(CocCreationController)
  useBack(() => {
    if (wizard.index > 0) wizard.previousCocStep()
    else void wizard.closeCocCreation()
    return true
  })
  return (
    <div className={styles.screen}>
      <AssetImage name="assets/images/player_card/player_card_coc_creation_bg.png" className={styles.background} />
      <Header wizard={wizard} />
      <StepPager wizard={wizard} />
      {!screen.keyboardShown && <BottomBar wizard={wizard} />}
    </div>
  )
})
