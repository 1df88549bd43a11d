import { observable } from 'mobx'
import { currentLocale } from '../../i18n/translate'
import { Controller } from '../../kit/controller'
import { nav } from '../../kit/navigator'

/** The first screen for new users: a text that appears line by line. A tap leads on. */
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
  /** A tap while the text still appears shows all of it, and does not leave the page. */
  continueFromWelcome = () => {
    if (this.revealFinished) this.goToWorldPreference()
    else this.finishReveal()
  }
  goToWorldPreference = () => void nav.replaceAllRoutes('/world-preference')
}
