import { observable } from 'mobx'
import { tagsToSend, WorldBookTags } from '../../creations/tags/WorldBookTags'
import { serverLanguageName } from '../../i18n/language'
import { translate } from '../../i18n/translate'
import { TextRewriter } from '../../images/drawing/TextRewriter'
import { isMap, type JsonMap } from '../../kit/json'
import { nav } from '../../kit/navigator'
import { writeStoredValue } from '../../phone/keyValueStore'
import { CategoryLabel } from '../../records/character'
import type { AutoGenerateTarget, RulesetMode } from '../../records/enums'
import { DreamImage } from '../../records/imageJobs'
import { isDraft, StoryChapter, WorldBookSaveRequest } from '../../records/worldBook'
import { listOfRecords } from '../../service/api/envelope'
import { worldBookDraftKey } from '../../service/storedValues'
import { AppController } from '../../session/AppController'
import { partOfWorkBelow } from '../../session/FormChanges'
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

const readTags = listOfRecords(CategoryLabel)
const textOf = (value: unknown) => (typeof value === 'string' ? value : '')

/** The draft that the phone keeps; one that cannot be read counts as none. */
function readDraft(draft: unknown) {
  if (!isMap(draft)) return
  try {
    const { chooseTags, content, name, abstract, pageIndex } = draft
    const texts = { content: textOf(content), name: textOf(name), introduction: textOf(abstract) }
    return { tags: readTags(chooseTags), texts, place: Number.isInteger(pageIndex) ? Number(pageIndex) : 0 }
  } catch {
    return undefined
  }
}

/** The making of a new world, step by step. The editors also open it to change only the tags or the introduction. */
export class WorldBookCreateController extends AppController {
  readonly steps: readonly CreateStep[]
  readonly tags: WorldBookTags
  /** The one part that is edited, and then handed back. */
  readonly edited?: 'tags' | 'introduction'
  @entered accessor place = 0
  readonly texts = observable({ ...noTexts })
  /** Each text can be on its way while the author goes on to the next. */
  private readonly rewriters: Record<TextStep, TextRewriter<TextStep>> = {
    content: new TextRewriter(this.texts),
    name: new TextRewriter(this.texts),
    introduction: new TextRewriter(this.texts),
  }
  /** It becomes the cover. */
  @enteredAs(partOf(DreamImage, 'jobId')) private accessor albumImage: DreamImage | undefined
  private readonly before: string
  private savedDraft?: string
  private wasSent = false

  constructor(
    readonly mode: RulesetMode,
    private readonly args: Partial<WorldBookCreateArgs> = {},
  ) {
    super()
    this.steps = stepsOf[mode]
    const { world_book_create_source: source, abstract } = args
    const draft = readDraft(args.world_book_draft_key)
    this.tags = new WorldBookTags(args.world_book_tags ?? draft?.tags)
    if (source === 'WORLD_BOOK_EDIT') this.edited = abstract === undefined ? 'tags' : 'introduction'
    if (this.edited) this.texts.introduction = abstract ?? ''
    else if (draft) this.resume(draft)
    this.before = this.content
  }
  private resume({ texts, place }: NonNullable<ReturnType<typeof readDraft>>) {
    Object.assign(this.texts, texts)
    const wanted = this.mode === 'COC' ? Number(this.tags.isValid) : place
    this.place = Math.min(Math.max(wanted, 0), this.steps.length - 1)
  }
  override onInit() {
    const { edited, texts, tags, args } = this
    this.keepEntered(edited ? partOfWorkBelow(edited) : { new: `${this.mode} world` }, { '': texts, tags, form: this })
    this.albumImage = args.world_book_album_key ?? this.albumImage
    if (edited !== 'introduction') this.loadLabels()
  }
  loadLabels = () => void this.tags.load(this.latest('labels'))

  get step(): CreateStep {
    return this.edited ?? this.steps[this.place] ?? 'tags'
  }
  get isLastStep() {
    return this.place === this.steps.length - 1
  }
  /** An edited part can be handed back as it came. */
  get canContinue() {
    if (this.edited && this.content === this.before) return true
    return this.step === 'tags' ? this.tags.isValid : this.texts[this.step] !== ''
  }
  private get content() {
    return JSON.stringify([this.tags.chosen.map(({ name, type }) => [name, type]), this.texts])
  }
  /** Something would be lost: that is asked about again after every change. */
  get isUnsaved() {
    const { chosen } = this.tags
    if (this.edited) return this.edited === 'introduction' && this.content !== this.before
    const isEmpty = !chosen.length && !Object.values(this.texts).some((text) => text.trim())
    return !isEmpty && this.content !== this.savedDraft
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

  saveDraft = () => {
    const { mode, place, texts, tags } = this
    const { content, name, introduction } = texts
    const draft: JsonMap = { chooseTags: tags.chosen.map((tag) => tag.toJson()), name, world_book_mode: mode }
    writeStoredValue(worldBookDraftKey, mode === 'COC' ? draft : { ...draft, content, abstract: introduction, pageIndex: place })
    this.savedDraft = this.content
    showToast(translate('save_success'))
  }
  /** Asks what becomes of an unfinished world. */
  leave = async () => {
    if (this.edited) return askToDiscard(() => nav.closeRoute())
    const answer = await showConfirmDialog({
      content: translate('save_draft_content'),
      confirmLabel: translate('save_draft_confirm'),
      cancelLabel: translate('save_draft_cancel'),
    })
    if (!answer) return
    if (answer === 'confirm') this.saveDraft()
    else writeStoredValue(worldBookDraftKey, undefined)
    nav.closeRoute()
  }

  private get request() {
    const { mode, tags, texts, albumImage } = this
    const { content, name, introduction } = texts
    const title = translate('world_book_create_content_title')
    return WorldBookSaveRequest.of({
      ...tagsToSend(tags.chosen),
      mode,
      draft: 'YES',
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
    writeStoredValue(worldBookDraftKey, undefined)
    showToast(translate('success'))
    if (this.closed) return
    const editor = this.mode === 'COC' ? '/coc-world-book-edit' : '/world-book-edit'
    const saved = await nav.openRouteRemovingUntil(editor, ({ name }) => name === '/main', { worldBook, isNewCreate: true })
    if (saved && !isDraft(saved)) await openWorldBookDetail(saved, { isShowChatButton: true })
  }
}
