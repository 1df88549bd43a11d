import { configure } from 'mobx'
import { restoreSavedLocale } from '../i18n/language'
import { nav } from '../kit/navigator'
import { backPressed, followLifecycle, foreground, leaveApp } from '../phone/lifecycle'
import { fixTextScale, lockPortrait } from '../phone/screen'
import { chatFontSize } from './chatFontSize'
import { appConfig, storedServerChannel } from './config'
import { initStorage } from './keyValueStore'
import { openLogFile } from './log'
import { sessionService } from './SessionService'
import { socketService } from './SocketService'
import { initThirdPartySdks, mayInitSdksAtStart } from './sdks'

configure({ enforceActions: 'never' })

/** Everything that the first screen needs; what it can do without goes on beside it. */
export async function startApp() {
  await initStorage()
  appConfig.serverChannel = storedServerChannel()
  checkHealth().catch(() => {})
  await restoreSavedLocale()
  chatFontSize.restore()
  sessionService.init()
  if (mayInitSdksAtStart()) void initThirdPartySdks()
  openLogFile().catch(() => {})

  nav.onLeave = () => void leaveApp()
  nav.followHistory()
  backPressed.listen(() => nav.back())
  foreground.listen(() => socketService.reconnectSocket())
  void followLifecycle()
  lockPortrait().catch(() => {})
  fixTextScale().catch(() => {})
}

async function checkHealth() {
  const reply = await fetch(`${appConfig.line.rest}/v1/health`, { signal: AbortSignal.timeout(30_000) })
  console.info(`Check system health result: ${await reply.text()}`)
}
