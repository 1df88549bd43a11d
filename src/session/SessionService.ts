import { observable, observableRef, reaction } from 'mobx'
import { serverLanguageName } from '../i18n/language'
import { translate } from '../i18n/translate'
import { runAfterNextFrame } from '../kit/frame'
import { parseJson, writeJson } from '../kit/json'
import { nav } from '../kit/navigator'
import { isNotBlank } from '../kit/text'
import { forgetWebPages } from '../phone/browser'
import { removeLeftovers } from '../phone/files'
import { signOutGoogleAccount } from '../phone/googleAccount'
import { readStoredValue, writeStoredValue } from '../phone/keyValueStore'
import { removeKeptPictures } from '../phone/pictures'
import { LoginResult, UserRecord } from '../records/user'
import { ApiService, apiGet } from '../service/api/ApiService'
import { optionalRecordOf } from '../service/api/envelope'
import type { ApiResult } from '../service/api/result'
import { chatFontSize } from '../service/chatFontSize'
import { appConfig } from '../service/config'
import { setLogUserId } from '../service/log'
import { readToken, saveToken, secretOf } from '../service/storedToken'
import * as stored from '../service/storedValues'
import { clearUnlockedContent } from '../service/unlockedContent'
import { forgetTexts, textsAt, writeTexts } from '../service/unsentTexts'
import type { StartArguments } from '../signin/openers'
import { showToast } from '../ui/feedback/toast'
import { socketService } from './SocketService'

const draftKeys = [stored.worldBookDraftKey, stored.playerCardDraftKey]

/** Who is signed in. */
class SessionService {
  @observableRef accessor currentUser: UserRecord | undefined
  @observable accessor sessionToken: string | undefined
  /** From `startSession` until the logout. */
  @observable accessor isSignedIn = false
  /** Questions about the user are numbered: of two answers that to the later question is newer. */
  private questions = 0
  private answered = 0
  private saving?: Promise<unknown>
  /** Told the id of the user whose session starts. */
  onSessionStart = (_userId: string) => {}

  get hasUserId() {
    return isNotBlank(this.currentUser?.id)
  }
  get currentNickname() {
    return this.currentUser?.nickname ?? ''
  }

  /** Once, when the stores are open. */
  init() {
    this.currentUser = stored.readStoredUser()
    this.sessionToken = readToken()
    void this.checkToken()
    reaction(
      () => this.sessionToken,
      (token) => {
        ApiService.token = token
      },
      { fireImmediately: true },
    )
    reaction(
      () => this.currentUser?.id,
      (id) => {
        ApiService.userId = id
      },
      { fireImmediately: true },
    )
    reaction(
      () => serverLanguageName(),
      () => socketService.restartSocketConnection(),
    )
    ApiService.onLoginExpired = () => this.onLoginExpired()
    ApiService.onAccountBlocked = () => this.onAccountBlocked()
    socketService.onLoginExpired = () => this.forceLogout()
    socketService.onAccountBlocked = () => this.onAccountBlocked()
    runAfterNextFrame(() => {
      if (this.hasUserId && this.currentUser?.gender) void this.refreshCurrentUser()
    })
  }

  /** Without it nobody can go on. Nothing is cleared, for the next start may find it. */
  private async checkToken() {
    const token = this.sessionToken
    if (!token || (await secretOf(token)) || token !== this.sessionToken) return
    this.sessionToken = undefined
    if (!this.currentUser) return
    this.isSignedIn = false
    showToast(translate('login_expired_notice'))
    void this.goToStartRoute()
  }

  get hasSession() {
    return isNotBlank(readToken()) && isNotBlank(stored.readStoredUser()?.id)
  }
  /** In front of what only a signed-in user may do. The action is not remembered over the sign-in. */
  runIfSignedIn(action: () => void) {
    if (this.hasUserId) action()
    else void nav.replaceAllRoutes('/login')
  }
  get startRoute() {
    if (!this.hasSession) return '/login'
    return isNotBlank(stored.readStoredUser()?.gender) ? '/main' : '/user-info-improve'
  }
  /** What a sign-in has told goes along to the screen that completes the user. */
  goToStartRoute(args?: StartArguments | LoginResult) {
    const route = this.startRoute
    if (route === '/main') return nav.replaceAllRoutes(route)
    if (args instanceof LoginResult) return nav.replaceAllRoutes(route, route === '/login' ? undefined : args)
    return nav.replaceAllRoutes(route, route === '/login' ? args : undefined)
  }

  /** Run by the main shell and by the first-run profile screen. */
  startSession() {
    const token = this.sessionToken
    if (!token) return
    this.isSignedIn = true
    void this.connect(token)
    const id = this.currentUser?.id
    setLogUserId(id)
    this.restoreDrafts()
    if (isNotBlank(id)) this.onSessionStart(id)
  }
  private async connect(token: string) {
    const secret = await secretOf(token)
    if (secret && token === this.sessionToken) socketService.connectSocketWithToken(secret)
  }
  /** Sign-in: what the back end gave, stored and in use at once. */
  adopt(token: string, user: UserRecord | undefined) {
    // Of a session whose token was lost, and which nobody has ended.
    if (this.currentUser) {
      this.keepDrafts()
      this.clearSessionStorage()
    }
    saveToken(token)
    this.sessionToken = token
    this.setCurrentUser(user)
  }
  setCurrentUser(user: UserRecord | undefined, question = ++this.questions) {
    if (question < this.answered) return
    this.answered = question
    this.currentUser = user
    stored.saveStoredUser(user)
  }
  /** Failures change nothing. */
  async refreshCurrentUser(): Promise<UserRecord | undefined> {
    // Nobody could tell whether it was read before or after what is being saved.
    await this.saving
    if (!this.sessionToken) return
    const question = ++this.questions
    const { error, data } = await apiGet('/v1/user', optionalRecordOf(UserRecord))
    if (error) return
    this.setCurrentUser(data, question)
    return this.currentUser
  }
  /** For whatever changes the user, and may yield them as the back end has stored them. */
  async takeSavedUser(request: Promise<ApiResult<UserRecord | undefined>>) {
    const question = ++this.questions
    this.saving = request
    const reply = await request
    if (reply.data) this.setCurrentUser(reply.data, question)
    return reply
  }

  private onLoginExpired() {
    showToast(translate('login_expired_notice'))
    this.forceLogout()
  }
  private onAccountBlocked() {
    this.forceLogout()
    showToast(translate('account_blocked_notice'))
  }
  /** By the user's own choice, who then leaves nothing behind. */
  logOut(showDeletionPrompt = false) {
    const id = this.currentUser?.id
    this.forceLogout(showDeletionPrompt)
    forgetTexts(id)
  }
  /** Does nothing without a session, so late failures after a logout change nothing. */
  forceLogout(showDeletionPrompt = false) {
    if (!isNotBlank(this.sessionToken)) return
    this.isSignedIn = false
    socketService.closeSocketSession()
    this.keepDrafts()
    this.clearSessionStorage()
    void this.goToStartRoute({ show_deletion_prompt: showDeletionPrompt })
    for (const forget of [signOutGoogleAccount, removeKeptPictures, removeLeftovers, forgetWebPages]) forget().catch(() => {})
  }
  /** What the user has begun waits for them among their unsent texts. */
  private keepDrafts() {
    const { id } = this.currentUser ?? {}
    for (const key of draftKeys) {
      const draft = readStoredValue(key)
      if (id && draft) writeTexts(id, key, { typed: writeJson(draft), said: [] })
    }
  }
  private restoreDrafts() {
    const { id = '' } = this.currentUser ?? {}
    for (const key of draftKeys) {
      const { typed } = textsAt(id, key)
      if (!typed) continue
      writeStoredValue(key, parseJson(typed))
      writeTexts(id, key, { typed: '', said: [] })
    }
  }
  /** The server line, the language, the tag lists and the device's identity outlive the session. */
  private clearSessionStorage() {
    saveToken(undefined)
    this.sessionToken = undefined
    this.setCurrentUser(undefined)
    clearUnlockedContent()
    stored.saveInvitationCodeRequired(undefined)
    stored.saveInvitationCodeVerified(undefined)
    stored.saveDreamStartNoticed(undefined)
    stored.saveNoticedVersion(undefined)
    stored.saveLastChatCharacterMap(undefined)
    writeStoredValue(stored.worldBookDraftKey, undefined)
    stored.saveCreationNoticed(undefined)
    stored.saveSearchHistory(undefined)
    writeStoredValue(stored.playerCardDraftKey, undefined)
    appConfig.forgetUserSettings()
    stored.saveNewFeatureShownVersion(undefined)
    stored.savePlayerCardFeatureShownVersion(undefined)
    chatFontSize.reset()
  }
}
export const sessionService = new SessionService()
