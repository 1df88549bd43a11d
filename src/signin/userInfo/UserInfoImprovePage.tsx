import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { useBack, useController } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { Step } from '../../ui/panels/Step'
import { assetAddress } from '../../ui/theme/assetAddress'
import { InvitationStep } from './InvitationStep'
import { PersonStep } from './PersonStep'
import { InfoStep, UserInfoImproveController } from './UserInfoImproveController'
import styles from './UserInfoImprovePage.module.css'

export { UserInfoImproveController }

const Card = ({ current, children }: { current: boolean; children: ReactNode }) => (
  <Step className={styles.step} current={current}>
    <div className={styles.card}>{children}</div>
  </Step>
)

export default observer(function UserInfoImprovePage() {
  const controller = useController(UserInfoImproveController)
  const { step } = controller
  useBack(() => {
    controller.goBackInfoStep()
    return true
  })
  const background = { '--picture': `url("${assetAddress('assets/images/profile/other_profile_bg.png')}")` } as object
  return (
    <div className={styles.page} style={background}>
      <PageFrame transparentTopBar pageColor="transparent">
        <div className={`${styles.track} ${step === InfoStep.person ? styles.second : ''}`}>
          <Card current={step === InfoStep.code}>
            <InvitationStep controller={controller} />
          </Card>
          <Card current={step === InfoStep.person}>
            <PersonStep controller={controller} />
            <AppButton
              className={styles.continue}
              label={translate('continue')}
              disabled={!controller.canContinue}
              onPressed={() => void controller.submitUserInfo()}
            />
          </Card>
        </div>
      </PageFrame>
    </div>
  )
})
