import { observable } from 'mobx'
import { latestWrittenWorldBook, newWorldBook } from '../../creations/menu/writtenWorldBooks'
import { tagsToSend, WorldBookTags } from '../../creations/tags/WorldBookTags'
import { serverLanguageName } from '../../i18n/language'
import { translate } from '../../i18n/translate'
import { TextRewriter } from '../../images/drawing/TextRewriter'
import { nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import type { AutoGenerateTarget, RulesetMode } from '../../records/enums'
import { DreamImage } from '../../records/imageJobs'
import { isDraft, StoryChapter, WorldBookSaveRequest } from '../../records/worldBook'
import { partOfWorkBelow } from '../../session/FormChanges'
import { FormController } from '../../session/FormController'
import { entered, enteredAs, partOf } from '../../session/formFields'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { askToDiscard } from '../../ui/overlays/discardQuestion'
import { generateWorldBookText, saveWorldBook } from '../api'
import { openWorldBookDetail, type WorldBookCreateArgs } from '../openers'

export type TextStep = 'content' | 'name' | 'introduction'
export type CreateStep = 'tags' | TextStep

export const longestTexts: Record<TextStep, number> = { content: 2000, name: 64, introduction: 300 }
const stepsOf: Record<RulesetMode, readonly CreateStep[]> = {
  DND: ['tags', 'content', 'name', 'introduction'],
  COC: ['tags', 'name'],
}
const targets: Record<TextStep, AutoGenerateTarget> = {
  content: 'WORLD_BOOK_CONTNENT',
  name: 'WORLD_BOOK_NAME',
  introduction: 'WORLD_BOOK_ABSTRACT',
}
const noTexts: Record<TextStep, string> = { content: '', name: '', introduction: '' }

/** Creates a new world step by step. The editors also open it to change only the tags or the introduction. */
export class WorldBookCreateController extends FormController {
  readonly steps: readonly CreateStep[]
  readonly tags: WorldBookTags
  /** The only part to edit. It is then returned to the editor. */
  readonly edited?: 'tags' | 'introduction'
  @entered accessor place = 0
  readonly texts = observable({ ...noTexts })
  /** One for each text, so that the author can go on while a text is being written. */
  private readonly rewriters: Record<TextStep, TextRewriter<TextStep>> = {
    content: new TextRewriter(this.texts),
    name: new TextRewriter(this.texts),
    introduction: new TextRewriter(this.texts),
  }
  /** The picture for the cover. */
  @enteredAs(partOf(DreamImage, 'jobId')) private accessor albumImage: DreamImage | undefined
  /** The content when the form was opened or last saved. */
  private before = ''
  private dropFormer: WorldBookCreateArgs['dropFormer']
  private wasSent = false

  constructor(
    readonly mode: RulesetMode,
    private readonly args: WorldBookCreateArgs = {},
  ) {
    super()
    this.steps = stepsOf[mode]
    this.dropFormer = args.dropFormer
    const { tags, introduction } = args.edited ?? {}
    this.tags = new WorldBookTags(tags)
    this.texts.introduction = introduction ?? ''
    if (args.edited) this.edited = introduction === undefined ? 'tags' : 'introduction'
  }
  override onInit() {
    const { edited, texts, tags, args, mode } = this
    this.before = this.content
    const work = edited ? partOfWorkBelow(edited) : (args.work ?? (latestWrittenWorldBook(mode) ?? newWorldBook(mode)).work)
    this.keepEntered(work, { '': texts, tags, form: this })
    if (!edited) this.begin()
    if (edited !== 'introduction') this.loadLabels()
  }
  private begin() {
    const isNew = this.isEmpty
    if (!isNew) this.keep()
    this.albumImage = this.args.album ?? this.albumImage
    // A chosen picture alone is nothing that could be lost: it is still in the album.
    if (isNew) this.before = this.content
  }
  loadLabels = () => void this.tags.load(this.latest('labels'))

  get step(): CreateStep {
    return this.edited ?? this.steps[this.place] ?? 'tags'
  }
  get isLastStep() {
    return this.place === this.steps.length - 1
  }
  /** An edited part may be returned without any changes. */
  get canContinue() {
    if (this.edited && this.content === this.before) return true
    return this.step === 'tags' ? this.tags.isValid : this.texts[this.step] !== ''
  }
  private get content() {
    const { tags, texts, albumImage } = this
    return JSON.stringify([
      tags.chosen.map(({ name, type }) => [name, type]),
      Object.values(texts).map((text) => text.trim()),
      albumImage?.jobId,
    ])
  }
  private get isEmpty() {
    return !this.tags.chosen.length && !Object.values(this.texts).some(isNotBlank)
  }
  /** Leaving now would lose changes. This is asked again after each further change. */
  get isUnsaved() {
    return this.edited !== 'tags' && this.content !== this.before
  }

  isWriting = (step: TextStep) => !!this.rewriters[step].busy
  suggest = (step: TextStep) =>
    this.rewriters[step].replace(step, () =>
      generateWorldBookText({
        target: targets[step],
        tags: this.tags.chosen.map(({ name }) => name),
        storyContent: step === 'introduction' ? this.texts.name : undefined,
      }),
    )

  goBack = () => {
    if (this.place > 0) this.place--
  }
  goOn = () => {
    if (!this.canContinue) return
    if (this.edited) return nav.closeRoute(this.edited === 'tags' ? [...this.tags.chosen] : this.texts.introduction)
    if (this.isLastStep) return void this.submit()
    this.place++
  }

  private keep() {
    this.before = this.content
    this.keepWhenLeft(!this.isEmpty)
  }
  saveDraft = () => {
    this.keep()
    this.replaceFormer()
    showToast(translate('save_success'))
  }
  private replaceFormer() {
    this.dropFormer?.()
    this.dropFormer = undefined
  }
  /** Asks whether to save the changes. */
  leave = async () => {
    if (this.edited) return askToDiscard(() => nav.closeRoute())
    const answer = await showConfirmDialog({
      content: translate('save_draft_content'),
      confirmLabel: translate('save_draft_confirm'),
      cancelLabel: translate('save_draft_cancel'),
    })
    if (!answer) return
    if (answer === 'confirm') this.saveDraft()
    nav.closeRoute()
  }

  private get request() {
    const { mode, tags, texts, albumImage } = this
    const { content, name, introduction } = texts
    const title = translate('world_book_create_content_title')
    return WorldBookSaveRequest.of({
      ...tagsToSend(tags.chosen),
      mode,
      draft: true,
      name: name || undefined,
      language: serverLanguageName(),
      jobId: albumImage?.jobId,
      ...(mode === 'DND' && {
        introduction: introduction || undefined,
        chapter: StoryChapter.of({ chapterSerial: 1, title, content: content || undefined }),
      }),
    })
  }
  private async submit() {
    if (this.wasSent) return
    this.wasSent = true
    const { error, data: worldBook } = await whileLoading(saveWorldBook(this.request, this.draftId))
    if (error) {
      this.wasSent = false
      return showToast(error.message)
    }
    this.forgetEntered()
    this.replaceFormer()
    showToast(translate('success'))
    if (this.closed) return
    const editor = this.mode === 'COC' ? '/coc-world-book-edit' : '/world-book-edit'
    const saved = await nav.openRouteRemovingUntil(editor, ({ name }) => name === '/main', { worldBook, isNewCreate: true })
    if (saved && !isDraft(saved)) await openWorldBookDetail(saved, { isShowChatButton: true })
  }
}
