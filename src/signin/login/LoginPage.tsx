import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { SignInMethod } from '../../records/enums'
import { exportLogFile } from '../../support/logExport'
import { chooseServerChannel } from '../../support/serverLine'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { CheckControl } from '../../ui/controls/SelectableControl'
import { useLongPress } from '../../ui/controls/useLongPress'
import { useSmoothHeight } from '../../ui/controls/useSmoothHeight'
import { coverDecoration } from '../../ui/theme/decorations'
import { AgreementText } from './agreements'
import { LoginController } from './LoginController'
import styles from './LoginPage.module.css'
import { methodLooks } from './signInMethods'

export { LoginController }

const Header = observer(function Header({ controller }: { controller: LoginController }) {
  const { box, beforeChange } = useSmoothHeight()
  const toggleVersion = useLongPress<HTMLDivElement>(() => {
    beforeChange()
    controller.versionShown = !controller.versionShown
  })
  const exportLog = useLongPress<HTMLHeadingElement>(() => void exportLogFile())
  return (
    <header ref={box} className={styles.header}>
      <div {...toggleVersion}>
        <AssetImage name="assets/images/main/app_logo_icon.png" size={150} label="Nuvra" />
      </div>
      <h1 className={styles.subtitle} {...exportLog}>
        {translate('login_subtitle')}
      </h1>
      {controller.versionShown && <p className={styles.version}>{controller.versionText}</p>}
    </header>
  )
})

interface SignInButtonProps {
  method: SignInMethod
  first: boolean
  onPressed: () => void
}
const SignInButton = observer(function SignInButton({ method, first, onPressed }: SignInButtonProps) {
  const { label, icon, firstIcon = icon } = methodLooks[method]
  return (
    <PressFade className={`${styles.button} ${first ? styles.first : ''}`} onPressed={onPressed}>
      <AssetImage className={styles.icon} name={first ? firstIcon : icon} size={30} />
      {translate(label)}
    </PressFade>
  )
})

export default observer(function LoginPage() {
  const controller = useController(LoginController)
  const { methods, agreed } = controller
  return (
    <main className={styles.page} style={coverDecoration('assets/images/login/login_bg.png')}>
      <PressFade className={styles.serverSwitch} fingerSized onPressed={() => void chooseServerChannel()}>
        <AssetImage name="assets/images/common/switch_icon.png" size={16} />
        {translate('api_channel_setting_dialog_title')}
      </PressFade>
      <div className={styles.column}>
        <Header controller={controller} />
        {methods.map((method, index) => (
          <SignInButton key={method} method={method} first={index === 0} onPressed={() => void controller.signInWith(method)} />
        ))}
        <div className={styles.agreement}>
          <CheckControl selected={agreed} onChanged={(value) => controller.setAgreed(value)} label={translate('login_ppsa_notice_agree')} />
          <p>
            <AgreementText />
          </p>
        </div>
      </div>
    </main>
  )
})
