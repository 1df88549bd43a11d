import { observableRef, when } from 'mobx'
import { translate } from '../../i18n/translate'
import type { JsonMap } from '../../kit/json'
import { nav } from '../../kit/navigator'
import type { CharacterRecord } from '../../records/character'
import { ClassifierKind } from '../../records/enums'
import type { DreamJobResult } from '../../records/imageJobs'
import { refusals } from '../../service/api/refusals'
import type { ApiError } from '../../service/api/result'
import { entered } from '../../session/formFields'
import { sessionService } from '../../session/SessionService'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { prefetchPicture } from '../../ui/pictures/pictureCache'
import { countCharacters } from '../../ui/text/characters'
import { TextRewriter } from '../drawing/TextRewriter'
import { ImageJobController } from '../jobs/ImageJobController'
import { jobRefusals, tellJobError } from '../jobs/ImageJobManager'
import { showJobProgress } from '../jobs/JobProgress'
import { offerToFollowAuthor } from './admission'
import { DreamCharacterController } from './DreamCharacterController'
import { type DreamTag, TagSection } from './TagSection'

export const longestDescription = 500
export const longestBuiltInPrompt = 1300

const isTyped = (tag: DreamTag) => typeof tag === 'string'

/** The user describes a scene, and has a character drawn in it. */
export class DreamInputController extends DreamCharacterController {
  @entered accessor basicMode = true
  @entered accessor sceneDescription = ''
  @entered accessor builtInPrompt = ''
  @entered accessor positivePrompt = ''
  @entered accessor negativePrompt = ''
  readonly rewriter = new TextRewriter<'positivePrompt' | 'negativePrompt'>(this)
  readonly sections = ClassifierKind.map((kind) => new TagSection(kind))
  @observableRef accessor openSection: TagSection | undefined
  private result: DreamJobResult | undefined

  readonly job = new ImageJobController(this, {
    event: 'dream_make',
    tips: 'makeDream',
    limitsAcceptance: true,
    limitsDrawing: false,
    waitsFromAcceptance: true,
    onAccepted: () => void this.showProgress(),
    onResult: (result) => {
      this.result = result
      if (result.imageUrl) void prefetchPicture(result.imageUrl)
    },
    onError: (error) => void this.explain(error),
    onTimeout: () => showToast(translate('unknown_error')),
  })

  override onInit() {
    super.onInit()
    const sections = this.sections.map((section) => [section.kind, section])
    this.keepEntered({ new: `dream of ${this.character.id}` }, { '': this, ...Object.fromEntries(sections) })
  }
  override onReady() {
    super.onReady()
    void this.loadStyle()
    // Not earlier, because this may open the page that shows the progress of a picture.
    this.job.resume(this.draftId)
  }
  /** Keeps the access scope of the given character, because the reply does not have it. */
  protected override take(character: CharacterRecord) {
    const { basicMode, builtInPrompt } = this
    // The user may have opened the prompts before their character was there.
    if (!basicMode && builtInPrompt === (this.character.prompt ?? '')) this.builtInPrompt = character.prompt ?? ''
    super.take(character.copy({ accessScope: this.character.accessScope }))
  }

  get canSend() {
    const { style, basicMode, sceneDescription, positivePrompt, builtInPrompt } = this
    if (!style) return false
    if (basicMode) return sceneDescription.trim() !== '' && countCharacters(sceneDescription) <= longestDescription
    const fits = countCharacters(positivePrompt) <= longestDescription && countCharacters(builtInPrompt) <= longestBuiltInPrompt
    return positivePrompt.trim() !== '' && fits
  }
  override get hasChanges() {
    const { sceneDescription, positivePrompt, negativePrompt, sections } = this
    return !!(sceneDescription || positivePrompt || negativePrompt || sections.some(({ tags, text }) => tags.length || text.trim()))
  }

  toggleMode = () => {
    this.basicMode = !this.basicMode
    if (this.basicMode) {
      this.sceneDescription = this.positivePrompt.trim() || this.sceneDescription
      return
    }
    this.positivePrompt = this.sceneDescription.trim() || this.positivePrompt
    this.builtInPrompt = this.character.prompt ?? ''
  }
  toggleSection = (section: TagSection) => {
    this.openSection = this.openSection === section ? undefined : section
    void this.openSection?.loadOffered()
  }

  private get request(): JsonMap {
    const tags = this.sections.flatMap((section) => section.tags)
    const options = tags.flatMap((tag) => (isTyped(tag) ? [] : ((tag.sdValue || tag.name) ?? '')))
    const shared = { roleId: this.character.id, sdValues: options.join(), texts: tags.filter(isTyped).join() }
    if (this.basicMode) return { ...shared, sceneDescribe: this.sceneDescription.trim() }
    return {
      ...shared,
      prompt: this.builtInPrompt.trim(),
      sceneDescribe: this.positivePrompt.trim(),
      negativePrompt: this.negativePrompt.trim(),
    }
  }
  send = () => {
    if (!this.sections.every((section) => section.addTyped())) return
    if (this.job.request(this.request)) void whileLoading(when(() => !this.job.awaitsAcceptance))
  }
  private async showProgress() {
    this.result = undefined
    const promptText = this.basicMode ? this.sceneDescription : this.positivePrompt
    const isForm = ({ name }: { name: string }) => name === '/dream-input'
    await showJobProgress(this.job, () => {
      const { character, result } = this
      if (result) void nav.openRouteRemovingUntil('/dream-result', isForm, { character, result, promptText })
    })
    void sessionService.refreshCurrentUser()
  }
  private async explain(error: ApiError) {
    if (error.code === jobRefusals.quotaUsedUp) showToast(translate('over_limit_make_dream_member_notice'))
    else if (error.code === refusals.blockedByThem) showToast(translate('make_dream_access_scope_block_notice'))
    else if (error.code !== jobRefusals.notAdmitted) tellJobError(error)
    else if (await offerToFollowAuthor(this.character)) this.send()
  }
}
