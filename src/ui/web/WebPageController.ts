import { observable } from 'mobx'
import { translate } from '../../i18n/translate'
import { Controller } from '../../kit/controller'
import { nav } from '../../kit/navigator'
import { openSeparateWebView } from '../../phone/browser'
import { isNative } from '../../phone/platform'
import { webPageOf } from './webAddress'

/** Controls the "/web" page. On phones, the web page is shown in a separate view over the app. */
export class WebPageController extends Controller {
  readonly title: string
  readonly address: string
  @observable accessor isLoading = true

  constructor(argument: unknown) {
    super()
    const { title, address } = webPageOf(argument)
    this.title = title
    this.address = address
  }
  override onReady() {
    if (isNative) void this.openOverApp()
  }
  private async openOverApp() {
    const events = { onLoaded: () => this.finishLoading(), onClosed: () => nav.closePageOf(this) }
    try {
      this.own(await openSeparateWebView(this.address, translate('close'), events))
    } catch {
      nav.closePageOf(this)
    }
  }
  finishLoading() {
    this.isLoading = false
  }
}
