import { observable } from 'mobx'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import { readClipboard } from '../../phone/clipboard'
import type { PersonGender } from '../../records/enums'
import type { LoginResult } from '../../records/user'
import { readInvitationCodeRequired, readInvitationCodeVerified, saveInvitationCodeVerified } from '../../service/storedValues'
import { updateUserProfile } from '../../session/api'
import { FormController } from '../../session/FormController'
import { entered } from '../../session/formFields'
import { sessionService } from '../../session/SessionService'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { fetchInvitationVerification } from '../api'
import { openFirstSteps } from '../openers'
import { pendingInvitation } from './pendingInvitation'

const codePrefix = 'NUVR-'
const codeForm = /^NUVR-(?:[A-Za-z0-9]{6}|[A-Za-z0-9]{8})$/
/** For users without an invitation. No friend is mentioned for this code. */
const builtInCode = `${codePrefix}73908562`

/** Beside the prefix, a whole code may be entered, also within the invitation that a friend has sent. */
export function enteredCode(text: string) {
  if (text.lastIndexOf(codePrefix) <= 0) return text
  const [, ...codes] = text.split(codePrefix)
  return codePrefix + (codes.findLast(Boolean) ?? '').replace(/[^A-Za-z0-9].*/s, '')
}

const alreadyInvited = 1026
const unknownCode = 1027
const usedUpCode = 1028

export const InfoStep = { code: 0, person: 1 } as const
type InfoStep = (typeof InfoStep)[keyof typeof InfoStep]

/** An invitation code, then a name and a gender. */
export class UserInfoImproveController extends FormController {
  @observable accessor step: InfoStep = InfoStep.code
  @entered accessor code = codePrefix
  /** The code is accepted and the next step about to come. */
  @observable accessor codeDone = false
  @entered accessor nickname = ''
  @entered accessor gender: PersonGender | undefined
  readonly codeRequired = readInvitationCodeRequired() ?? false
  /** Going back from here ends the session. */
  private startStep: InfoStep = readInvitationCodeVerified() ? InfoStep.person : InfoStep.code

  constructor(signIn?: LoginResult) {
    super()
    this.nickname = signIn?.nickname ?? ''
    this.step = this.startStep
  }
  override onInit() {
    sessionService.startSession()
    this.keepEntered({ new: 'user' })
    this.onEvent('invitationCodeParsed', () => void this.applyInvitationCodeIfAny())
    this.after(350, () => void this.applyInvitationCodeIfAny())
  }
  override onReady() {
    void nav.preload(['/welcome'])
  }

  get codeValid() {
    return codeForm.test(this.code)
  }
  get canContinue() {
    return this.nickname !== '' && this.gender !== undefined
  }

  private get awaitsCode() {
    return !this.closed && this.step === InfoStep.code && !this.codeValid
  }
  private applyInvitationCode(code: string | undefined): boolean {
    const whole = codePrefix + code
    if (!isNotBlank(code) || !codeForm.test(whole)) return false
    this.code = whole
    return true
  }
  /** From the link that led here, else from the clipboard. */
  private async applyInvitationCodeIfAny() {
    if (!this.awaitsCode || this.applyInvitationCode(pendingInvitation.code)) return
    const copied = await readClipboard().catch(() => undefined)
    if (this.awaitsCode) this.applyInvitationCode(copied)
  }

  async verifyInvitationCode() {
    if (!this.codeValid || this.codeDone) return
    const { code } = this
    dismissKeyboard()
    const { error } = await whileLoading(fetchInvitationVerification(code))
    if (error && error.code !== alreadyInvited) return showToast(codeError(error.code) ?? error.message)
    this.codeDone = true
    saveInvitationCodeVerified(true)
    if (error) showToast(translate('login_invitation_verified'))
    else {
      this.startStep = InfoStep.person
      if (code !== builtInCode) showToast(translate('login_invitation_verified_success'))
    }
    this.after(2000, () => this.codeDone && this.goToNextInfoStep())
  }
  goToNextInfoStep() {
    dismissKeyboard()
    this.codeDone = false
    this.step = InfoStep.person
  }
  goBackInfoStep() {
    dismissKeyboard()
    if (this.step > this.startStep) this.step = InfoStep.code
    else sessionService.forceLogout()
  }

  async submitUserInfo() {
    if (!this.canContinue) return
    const { nickname, gender } = this
    const { error } = await whileLoading(sessionService.takeSavedUser(updateUserProfile({ nickname, gender })))
    if (error) return showToast(error.message)
    void openFirstSteps()
  }
}

function codeError(code: number) {
  if (code === unknownCode) return translate('login_invitation_code_invalid')
  if (code === usedUpCode) return translate('login_invitation_code_exceeded')
}
