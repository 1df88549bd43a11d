import { computedStruct } from 'mobx'
import { fetchWorldBook } from '../../creations/api'
import { isJapaneseLocale, translate } from '../../i18n/translate'
import { TextRewriter } from '../../images/drawing/TextRewriter'
import { ImageCreationFormController } from '../../images/forms/ImageCreationFormController'
import type { JsonMap } from '../../kit/json'
import { nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import type { PrivacyChoice, RulesetMode } from '../../records/enums'
import { DreamImage, DreamJobResult } from '../../records/imageJobs'
import { yesOrNo } from '../../records/record'
import { hidesCharacter, isDraft, isRefused, type WorldBookRecord } from '../../records/worldBook'
import { creationErrorText } from '../../service/api/refusals'
import { type ApiError, longestWork } from '../../service/api/result'
import { sendAsSeen } from '../../service/api/sendAsSeen'
import { postAppEvent } from '../../service/events'
import { setShown } from '../../service/heldRecords'
import { isHalfSent, settleCreations } from '../../session/creations'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { unfinishedText } from '../../ui/forms/UnfinishedNote'
import { generateWorldBookText } from '../api'
import type { WorldBookEditArgs } from '../openers'
import { mayGetChapter, newStoryChapter, updateWorldBook } from './api'
import { pickStoryFile, storyFiles } from './StoryFiles'
import { WorldBookContent } from './WorldBookContent'

const coverUsed = 3026
const privacyOf = ({ visible }: WorldBookRecord): PrivacyChoice | undefined => (visible === 'NULL' ? undefined : visible)

/** Controls the forms in which a world is completed and changed. There is one for each rule set. */
export class WorldBookEditController extends ImageCreationFormController {
  readonly content = new WorldBookContent()
  readonly rewriter = new TextRewriter<'name'>(this.content)
  readonly worldBook: WorldBookRecord
  readonly isNewCreate: boolean

  constructor(
    readonly mode: RulesetMode,
    { worldBook, isNewCreate }: WorldBookEditArgs,
  ) {
    super(mode === 'COC' ? 'world_book_coc_make' : 'world_book_make')
    this.worldBook = worldBook
    this.isNewCreate = isNewCreate
    this.show()
  }
  override onInit() {
    super.onInit()
    this.keepEntered(`world ${this.worldBook.id}`, { '': this.content, form: this })
    this.onEvent('isWorldBookFileProcesseResult', ({ worldBookId, result }) => {
      if (worldBookId && worldBookId === this.worldBook.id) this.takeStoryResult(result)
    })
    void this.followRecord(
      () => this.worldBook,
      this.show,
      () => fetchWorldBook(this.worldBook.id),
      {
        name: 'world_book_create_name_title',
        introduction: 'world_book_edit_abstract_title',
        states: 'world_book_edit_state_edit_title',
        openingSetting: 'world_book_edit_opening_setting_title',
      },
    )
  }

  private show = () => {
    const { worldBook } = this
    this.content.read(worldBook)
    this.showImage(worldBook.image, worldBook.nsfw)
    this.privacy = this.isHeldPrivate ? 'PRIVATE' : privacyOf(worldBook)
  }
  get drawnFor() {
    return { worldBookId: this.worldBook.id }
  }
  get isDraft() {
    return isDraft(this.worldBook)
  }
  override get offersDraft() {
    return this.isDraft
  }

  // Who may see it

  private get hasHiddenCharacter() {
    return hidesCharacter(this, this.content.characters)
  }
  override get isHeldPrivate() {
    return isRefused(this.worldBook) || this.isImageNsfw || this.hasHiddenCharacter
  }
  override get privacyNote() {
    if (this.mode === 'COC') return translate(this.isHeldPrivate ? 'world_book_prohibited_public_desc' : 'creation_public_notice')
    // The usual note is about the picture, which would be wrong here.
    const isForCharacters = this.hasHiddenCharacter && !this.isImageNsfw && !isRefused(this.worldBook)
    return isForCharacters ? translate('world_book_edit_hidden_character_notice') : super.privacyNote
  }

  // Whether it is complete

  get asksCopyright() {
    return !isJapaneseLocale()
  }
  get chapterCount() {
    const { cocChapterCount, storyChapters } = this.worldBook
    return (this.mode === 'COC' ? cocChapterCount : storyChapters?.length) ?? 0
  }
  /** What is missing before it can be published. */
  @computedStruct get unfinished(): string[] {
    const { mode, content, chapterCount, worldBook } = this
    const isCoc = mode === 'COC'
    const parts: [title: string, isThere: boolean][] = [
      [translate('world_book_edit_cover_title'), isNotBlank(this.chosenImageUrl)],
      [translate('world_book_create_name_title'), isNotBlank(content.name)],
      [translate('world_book_public_intro_title'), !isCoc || isNotBlank(content.introduction)],
      [translate('world_book_chapter_title'), chapterCount > 0 || (!isCoc && isNotBlank(worldBook.fileName))],
      [translate('world_book_edit_tag_title'), content.tags.length > 0],
      [translate('world_book_story_copyright_title'), !this.asksCopyright || !!content.copyright],
      [translate(isCoc ? 'world_book_keeper_title' : 'world_book_story_dm_selecte_title'), !!content.dm],
      [translate('privacy_level_title'), !!this.privacy],
    ]
    return parts.flatMap(([title, isThere]) => (isThere ? [] : title))
  }

  // Saving

  override publish() {
    if (!this.isFormValid) return showToast(unfinishedText(this.unfinished))
    return this.publishNewest((isPublic) => this.save({ draft: false, isPublic }))
  }
  override saveDraft() {
    return this.saveOnce(async () => {
      // What another device has published meanwhile does not become a draft again.
      const { error } = await sendAsSeen(
        { what: `draft ${this.worldBook.id}`, read: this.readToSave, isAsSeen: () => this.isDraft },
        async () => ({
          data: await this.save({ draft: true, isPublic: this.privacy && this.privacy === 'PUBLIC' }),
        }),
      )
      if (error) showToast(error.message)
    })
  }
  private async save(how: { draft: boolean; isPublic?: boolean }) {
    const { chosenImage } = this
    const leavesPublic = this.isHeldPrivate && this.worldBook.visible === 'PUBLIC' && !isDraft(this.worldBook)
    const { error, data } = await updateWorldBook(this.request(how))
    if (error) return this.tellRefusal(error)
    showToast(leavesPublic ? this.privacyNote : translate('save_success'))
    if (this.mode === 'DND' && chosenImage instanceof DreamImage) postAppEvent('albumHasBeDeleted', { albumIds: [chosenImage.id ?? ''] })
    nav.closePageOf(this, data ?? this.worldBook)
  }
  /** Contains only what the author has changed. */
  private request({ draft, isPublic }: { draft: boolean; isPublic?: boolean }) {
    const { content, worldBook } = this
    const changes = Object.entries(content.requests).flatMap(([part, request]) => (this.isEntered(part) ? request() : []))
    return {
      id: worldBook.id ?? '',
      draft: yesOrNo(draft),
      visible: isPublic === undefined ? undefined : yesOrNo(isPublic),
      ...this.coverRequest,
      ...Object.assign({}, ...changes),
    }
  }
  /** A picture from the album is sent by its job id. Older ones have none, and are sent by their address. */
  private get coverRequest(): JsonMap & { jobId?: string } {
    const { chosenImage, worldBook } = this
    if (chosenImage instanceof DreamImage && isNotBlank(chosenImage.jobId)) return { jobId: chosenImage.jobId }
    const isNew = chosenImage && chosenImage.imageUrl !== worldBook.image
    return {
      ...(chosenImage instanceof DreamJobResult && { tmpJobId: chosenImage.jobId, seedImageId: chosenImage.seedImageId }),
      image: isNew ? chosenImage.imageUrl : undefined,
      // This is only about the cover, because the characters may change.
      nsfw: yesOrNo(this.isImageNsfw),
    }
  }
  private tellRefusal(error: ApiError) {
    if (error.code !== coverUsed || this.mode === 'DND') return showToast(creationErrorText(error))
    showToast(translate('job_id_used_error_message'))
    this.dropImage()
  }

  // Leaving

  override questionBeforeLeaving(close: () => void) {
    const isCoverNew = this.hasNewImage
    if (!isCoverNew && !this.hasContent) return
    return {
      title: translate('create_world_book_exit_confirm_dialog_title'),
      content: translate(isCoverNew ? 'create_world_book_exit_has_image_content' : 'create_world_book_exit_has_content_content'),
      cancelLabel: translate('create_world_book_exit_confirm_dialog_cancel'),
      confirmLabel: translate('create_world_book_exit_confirm_dialog_confirm'),
      onCancel: close,
      onConfirm: () => void (this.isDraft ? this.saveDraft() : this.publish()),
    }
  }

  // Opens pages that change a part of the world. If the user leaves one without a result, nothing changes.

  writeName = () =>
    this.rewriter.replace('name', () =>
      generateWorldBookText({ target: 'WORLD_BOOK_NAME', tags: this.content.tags.flatMap(({ name }) => name ?? []) }),
    )
  editTags = async () => {
    const route = this.mode === 'COC' ? '/coc-world-book-create' : '/world-book-create'
    const tags = await nav.openRoute(route, { edited: { tags: this.content.tags } })
    if (Array.isArray(tags)) this.content.tags = tags
  }
  editIntroduction = async () => {
    const { introduction, tags } = this.content
    const text = await nav.openRoute('/world-book-create', { edited: { tags, introduction } })
    if (typeof text === 'string') this.content.introduction = text
  }
  chooseDm = async () => {
    const dm = await nav.openRoute('/world-book-dm-select', { mode: this.mode, dm: this.content.dm })
    if (dm) this.content.dm = dm
  }
  chooseCharacters = async () => {
    const characters = await nav.openRoute('/world-book-character-select', [...this.content.characters])
    if (characters) this.content.characters = characters
  }
  removeCharacter = (index: number) => {
    this.content.characters = this.content.characters.toSpliced(index, 1)
  }
  editStates = async () => {
    const states = await nav.openRoute('/world-book-state-edit', this.content.states)
    if (states) this.content.states = states
  }
  editOpeningSetting = async () => {
    const text = await nav.openRoute('/world-book-open-setting-edit', this.content.openingSetting)
    if (text !== undefined) this.content.openingSetting = text
  }

  editChapters = () => (this.mode === 'COC' ? this.manageChapters() : this.writeChapter())
  private async manageChapters() {
    const { id, chapterVerifyState } = this.worldBook
    if (!id) return showToast(translate('unknown_error'))
    const count = await nav.openRoute('/coc-world-book-chapter-management', { worldBookId: id, chapterVerifyState })
    if (count !== undefined) setShown(this.worldBook, { cocChapterCount: count })
    // A refused chapter may have been submitted to the review again.
    await this.readNewest()
  }
  private async writeChapter() {
    const { worldBook } = this
    // What was sent from a form that was left may be the first chapter by now, or soon.
    if (mayGetChapter(worldBook)) {
      const reading = settleCreations().then(this.readNewest)
      await whileLoading(Promise.race([reading, new Promise((done) => setTimeout(done, longestWork))]))
    }
    const [first] = worldBook.storyChapters ?? []
    const chapter = await nav.openRoute('/world-book-chapter', {
      worldBook,
      chapter: isHalfSent(newStoryChapter(worldBook)) ? undefined : first,
    })
    // The page always shows the first chapter.
    if (chapter) setShown(this.worldBook, { storyChapters: [chapter, ...(this.worldBook.storyChapters ?? []).slice(1)] })
  }

  // The text that a world can be made from

  get storyUpload() {
    return storyFiles.uploadTo(this.worldBook.id)
  }
  get isStoryProcessed() {
    return storyFiles.isProcessing(this.worldBook.id)
  }
  uploadStory = async () => {
    const file = await pickStoryFile()
    if (!file) return
    await storyFiles.upload(this.worldBook.id ?? '', file, () => this.setStoryFile(file.name))
  }
  private setStoryFile(fileName: string | undefined) {
    setShown(this.worldBook, { fileName })
  }
  private takeStoryResult(isDone: boolean) {
    if (!isDone) this.setStoryFile(undefined)
    // The file was sent from an editor that has closed since.
    else if (!this.worldBook.fileName) void this.readNewest()
  }
}
