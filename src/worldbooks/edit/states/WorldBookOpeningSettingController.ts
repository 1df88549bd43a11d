import { observable } from 'mobx'
import { nav } from '../../../kit/navigator'
import { AppController } from '../../../session/AppController'

/** How the adventures in a world begin. The editor that opened the page gets it once it is saved. */
export class WorldBookOpeningSettingController extends AppController {
  @observable accessor text: string
  private readonly opened: string

  constructor(text: unknown) {
    super()
    this.opened = typeof text === 'string' ? text : ''
    this.text = this.opened
  }
  override onInit() {
    this.keepEntered('opening setting', this, ['text'])
  }
  get hasChanges() {
    return this.text !== this.opened
  }
  save = () => nav.closeRoute(this.text)
}
