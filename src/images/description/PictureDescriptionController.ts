import { observable, observableRef } from 'mobx'
import { nav } from '../../kit/navigator'
import { CharacterSex } from '../../records/enums'
import type { PaintStyle } from '../../records/imageJobs'
import type { WorldBookRecord } from '../../records/worldBook'
import { partOfWorkBelow } from '../../session/FormChanges'
import { FormController } from '../../session/FormController'
import { entered } from '../../session/formFields'
import { showToast } from '../../ui/feedback/toast'
import type { PageStatus } from '../../ui/lists/PagedListController'
import { describeCharacterAppearance, fetchWorldBookDescription } from '../drawing/api'
import { TextRewriter } from '../drawing/TextRewriter'
import { fetchPaintStyles } from '../styles/paintStyles'

/** Whom or what the picture shows. */
export type PictureSubject = 'character' | 'cover'

interface PictureDescriptionArgs {
  /** A character's. */
  gender?: CharacterSex
  /** The cover's. */
  worldBook?: WorldBookRecord
  description?: string
  paintStyleId?: string
}

/** The user describes a picture and chooses a style for it. Whoever opened the page gets both. */
export class PictureDescriptionController extends FormController {
  @entered accessor description = ''
  @observableRef accessor styles: readonly PaintStyle[] = []
  @observable accessor status: PageStatus = 'STATUS_LOADING'
  @entered accessor styleId: string | undefined
  readonly rewriter = new TextRewriter<'description'>(this)
  private readonly gender: CharacterSex
  private readonly worldBookId?: string

  constructor(
    readonly subject: PictureSubject,
    { gender = 'female', worldBook, description = '', paintStyleId }: PictureDescriptionArgs = {},
  ) {
    super()
    this.gender = gender
    this.worldBookId = worldBook?.id
    this.description = description
    this.styleId = paintStyleId
  }
  override onInit() {
    this.keepEntered(partOfWorkBelow(`picture of ${this.worldBookId ?? this.subject}`))
    void this.loadStyles()
  }
  loadStyles = async () => {
    this.status = 'STATUS_LOADING'
    const query = this.subject === 'cover' ? { type: 'WORLD_BOOK' } : { type: 'AI_ROLE', aiSex: CharacterSex[this.gender] }
    const { error, data } = await fetchPaintStyles(query)
    if (error) showToast(error.message)
    this.styles = data ?? []
    this.status = error ? 'STATUS_ERROR' : this.styles.length ? 'STATUS_CONTENT' : 'STATUS_EMPTY'
  }

  /** The AI can only suggest a cover for a world that the back end knows. */
  get canDescribe() {
    return this.subject === 'character' || !!this.worldBookId
  }
  describe = () =>
    this.rewriter.replace('description', () =>
      this.worldBookId ? fetchWorldBookDescription(this.worldBookId) : describeCharacterAppearance(this.gender),
    )

  /** A style is chosen again in no time. */
  override get hasChanges() {
    return this.isEntered('description')
  }
  get result() {
    const description = this.description.trim()
    const style = this.styles.find(({ id }) => id !== undefined && id === this.styleId)
    return description && style ? { description, paintStyleId: style.id } : undefined
  }
  confirm = () => nav.closeRoute(this.result)
}
