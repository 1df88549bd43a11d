import { observer } from 'mobx-react-lite'
import { textPlace, translate } from '../../i18n/translate'
import { launchExternalUrl } from '../../phone/browser'
import type { AssetName } from '../../ui/assetNames'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { FormLineInput } from '../../ui/forms/FormLineInput'
import { webDocUrl } from '../../ui/web/documents'
import { enteredCode, type UserInfoImproveController } from './UserInfoImproveController'
import styles from './UserInfoImprovePage.module.css'

const Description = observer(function Description() {
  const [before, after] = translate('login_invitation_description').split(textPlace)
  const community = webDocUrl('discord') ?? ''
  return (
    <p className={styles.description}>
      {before}
      <a
        href={community}
        onClick={(event) => {
          event.preventDefault()
          void launchExternalUrl(community)
        }}
      >
        {community}
      </a>
      {after}
    </p>
  )
})

export const InvitationStep = observer(function InvitationStep({ controller }: { controller: UserInfoImproveController }) {
  const verify = () => void controller.verifyInvitationCode()
  return (
    <>
      {!controller.codeRequired && (
        <PressFade className={styles.skip} fingerSized onPressed={() => controller.goToNextInfoStep()}>
          {translate('skip')}
        </PressFade>
      )}
      <h1 className={styles.codeTitle}>{translate('login_invitation_title')}</h1>
      <p className={styles.subtitle}>{translate('login_invitation_subtitle')}</p>
      <AssetImage className={styles.illustration} name={translate('login_invitation_illustration') as AssetName} />
      <div className={styles.codeRow}>
        <FormLineInput
          value={controller.code}
          onChanged={(text) => (controller.code = text)}
          hint="NUVR-xxxxxxxx"
          label={translate('login_invitation_title')}
          maxLength={13}
          filter={enteredCode}
          actionKey="done"
          onAction={verify}
        />
        <AppButton
          className={styles.activate}
          label={translate('activate')}
          width={79}
          disabled={!controller.codeValid || controller.codeDone}
          onPressed={verify}
        />
      </div>
      <Description />
    </>
  )
})
