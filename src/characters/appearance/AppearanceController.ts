import { observable, observableRef } from 'mobx'
import { translate } from '../../i18n/translate'
import { describeCharacterAppearance } from '../../images/drawing/api'
import { TextRewriter } from '../../images/drawing/TextRewriter'
import { fetchPaintStyles } from '../../images/styles/paintStyles'
import { Controller } from '../../kit/controller'
import { isNotBlank } from '../../kit/text'
import { CharacterSex } from '../../records/enums'
import type { PaintStyle } from '../../records/imageJobs'
import { showToast } from '../../ui/feedback/toast'
import type { PageStatus } from '../../ui/lists/PagedListController'
import type { AppearanceArgs } from '../openers'

export const longestDescription = 500

/** The looks of a character in words, and the style to draw them in. Whoever opened the screen gets both. */
export class AppearanceController extends Controller {
  @observable accessor description = ''
  @observableRef accessor styles: readonly PaintStyle[] = []
  @observable accessor stylesStatus: PageStatus = 'STATUS_LOADING'
  @observable accessor paintStyleId: string | undefined
  readonly rewriter = new TextRewriter<'description'>(this)
  private readonly gender: CharacterSex

  constructor({ gender, description, paintStyleId }: AppearanceArgs = {}) {
    super()
    // Links may bring anything.
    this.gender = gender && gender in CharacterSex ? gender : 'female'
    if (typeof description === 'string') this.description = description
    this.paintStyleId = paintStyleId
  }
  override onInit() {
    void this.loadStyles()
  }
  loadStyles = async () => {
    this.stylesStatus = 'STATUS_LOADING'
    const { error, data } = await fetchPaintStyles({ aiSex: CharacterSex[this.gender], type: 'AI_ROLE' })
    if (error) showToast(error.message || translate('unknown_error'))
    this.styles = data ?? []
    this.stylesStatus = error ? 'STATUS_ERROR' : this.styles.length ? 'STATUS_CONTENT' : 'STATUS_EMPTY'
  }
  describe = () => this.rewriter.rewrite('description', () => describeCharacterAppearance(this.gender))

  get choice() {
    const description = this.description.trim()
    const style = this.styles.find(({ id }) => id === this.paintStyleId)
    return isNotBlank(description) && style ? { description, paintStyleId: style.id } : undefined
  }
}
