import { observable } from 'mobx'
import { Controller } from '../../../kit/controller'
import { nav } from '../../../kit/navigator'

/** How the adventures in a world begin. The editor that opened the page gets it once it is saved. */
export class WorldBookOpeningSettingController extends Controller {
  @observable accessor text: string
  private readonly opened: string

  constructor(text: unknown) {
    super()
    this.opened = typeof text === 'string' ? text : ''
    this.text = this.opened
  }
  get hasChanges() {
    return this.text !== this.opened
  }
  save = () => nav.closeRoute(this.text)
}
