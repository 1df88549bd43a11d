import { observable, observableRef } from 'mobx'
import { readPackageInfo } from '../../phone/lifecycle'
import { isWeChatInstalled } from '../../phone/wechat'
import type { ReleaseChannel, SignInMethod } from '../../records/enums'
import { appConfig } from '../../service/config'
import { AppController } from '../../session/AppController'
import { initSdksAfterConsent } from '../../session/sdks'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import type { StartArguments } from '../openers'
import { showDeletionPrompt } from './accountDeletion'
import { askForAccount } from './accounts'
import { showPrivacyConsent } from './agreements'
import { needsWeChatCheck, signInMethodsFor } from './signInMethods'
import { submitSignIn } from './submitSignIn'

const channelLabels: Record<ReleaseChannel, string> = {
  APP_STORE_MAINLAND: 'App Store China',
  APP_STORE_OVERSEAS: 'App Store Overseas',
  GOOGLE_PLAY: 'Google Play',
  APK: 'APK',
  ANDROID_MARKET_CN: 'Android Market CN',
  UNKNOWN: 'Unknown',
}
/** The user may return from the WeChat app without any answer. Every other method answers, also when the user cancels. */
const alwaysAnswers = (method: SignInMethod) => method !== 'weChat'
const doubleTapTime = 600

export class LoginController extends AppController {
  @observable accessor agreed = false
  @observable accessor versionShown = false
  @observable accessor versionText = ''
  @observableRef accessor methods: readonly SignInMethod[] = []
  private askedAt = Number.NEGATIVE_INFINITY

  constructor(private args?: StartArguments) {
    super()
  }
  override onInit() {
    const { releaseChannel } = appConfig
    if (!needsWeChatCheck(releaseChannel)) this.methods = signInMethodsFor(releaseChannel, true)
    else
      void isWeChatInstalled()
        .catch(() => false)
        .then((installed) => (this.methods = signInMethodsFor(releaseChannel, installed)))
    void this.readVersion()
  }
  override onReady() {
    if (this.args?.show_deletion_prompt) void showDeletionPrompt()
  }
  private async readVersion() {
    const { version, build } = await readPackageInfo().catch(() => ({ version: '', build: '' }))
    this.versionText = `Version: ${version} Build: ${build} Environment: Release\nfrom ${channelLabels[appConfig.releaseChannel]}`
  }

  setAgreed(agreed: boolean) {
    this.agreed = agreed
    if (agreed) void initSdksAfterConsent()
  }

  async signInWith(method: SignInMethod) {
    if (performance.now() - this.askedAt < doubleTapTime) return
    this.askedAt = performance.now()
    if (this.agreed || (await showPrivacyConsent(() => this.setAgreed(true)))) await this.tryToSignIn(method)
    this.askedAt = Number.NEGATIVE_INFINITY
  }
  private async tryToSignIn(method: SignInMethod) {
    // Only the answer to the last attempt counts. An earlier one that was given up must not sign anybody in later.
    const turn = this.latest('account')
    const asked = askForAccount(method)
    const account = await (alwaysAnswers(method) ? whileLoading(asked) : asked)
    if (!turn.current) return
    if (typeof account !== 'string') return submitSignIn(method, account)
    showToast(account)
  }
}
