import { observableRef } from 'mobx'
import { observer } from 'mobx-react-lite'
import { changeAppLocale } from '../i18n/language'
import { useController } from '../kit/NavigatorView'
import { nav } from '../kit/navigator'
import { AppController } from '../session/AppController'
import { exportLogFile } from '../support/logExport'
import { chooseServerChannel } from '../support/serverLine'
import { checkUpdateFromSettings } from '../support/update/checkForUpdate'
import { downloadApkFromServer } from '../support/update/installUpdate'
import { AppButton } from '../ui/controls/AppButton'
import { PageFrame } from '../ui/controls/PageFrame'
import styles from './ErrorPage.module.css'

export class TrialController extends AppController {
  @observableRef accessor heard: readonly string[] = []

  override onInit() {
    this.onReply('announcement_release', ({ title = '' }) => {
      this.heard = [...this.heard, title]
    })
  }
}

function FailingPage(): never {
  throw new Error('This page always fails')
}
const trials: Record<string, () => unknown> = {
  'Look for an update': checkUpdateFromSettings,
  'Download an update': () => downloadApkFromServer('9.9.9'),
  'Choose a server line': chooseServerChannel,
  'Speak Japanese': () => changeAppLocale('Japanese'),
  'Open a failing page': () => nav.openPage(FailingPage),
  'Export the log': exportLogFile,
}

/** For development: shows notices and dialogs that otherwise appear only now and then. */
export default observer(function TrialPage() {
  const { heard } = useController(TrialController)
  return (
    <PageFrame title="Trials">
      <div className={styles.page}>
        {Object.entries(trials).map(([label, run]) => (
          <AppButton key={label} label={label} onPressed={() => void run()} />
        ))}
        <ol aria-label="Announcements">
          {heard.map((title, index) => (
            <li key={index}>{title}</li>
          ))}
        </ol>
      </div>
    </PageFrame>
  )
})
