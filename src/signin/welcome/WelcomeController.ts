import { observable } from 'mobx'
import { currentLocale } from '../../i18n/translate'
import { Controller } from '../../kit/controller'
import { nav } from '../../kit/navigator'

/** The first screen of somebody new: a text that appears line by line, and a tap that leads on. */
export class WelcomeController extends Controller {
  /** All of the text is there. */
  @observable accessor revealFinished = false

  override onInit() {
    this.react(currentLocale, () => {
      this.revealFinished = false
    })
  }
  override onReady() {
    void nav.preload(['/world-preference', '/world-preference-detail', '/player-card-selection', '/world-book-coc-chat'])
  }
  finishReveal = () => {
    this.revealFinished = true
  }
  /** Whoever taps while the text appears wants to read it, not to leave. */
  continueFromWelcome = () => {
    if (this.revealFinished) this.goToWorldPreference()
    else this.finishReveal()
  }
  goToWorldPreference = () => void nav.replaceAllRoutes('/world-preference')
}
