import { computed, observable, observableRef } from 'mobx'
import { fetchPlayerCardPage } from '../../coc/api'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { isNotBlank } from '../../kit/text'
import { RichChatMessage } from '../../records/chat'
import type { CocChapter } from '../../records/cocChapter'
import type { CocTurnReply } from '../../records/cocTurn'
import type { DiceType } from '../../records/enums'
import type { PlayerCard } from '../../records/playerCard'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { scaled } from '../../ui/theme/scale'
import { fetchCurrentAndNextChapter, updateChapterProgress } from '../../worldbooks/chapters/api'
import { chapterProgressOf } from '../../worldbooks/chapters/progress'
import { deleteWorldBackground, resetChapter, setWorldBackground } from '../api'
import { cocDiceMove } from '../session/inputs'
import { PlayController } from '../session/PlayController'
import { cocOptionsOf } from '../session/replies'
import { CocItem } from './CocItem'

const tutorialMoves = 10
const mostTries = 4
const listSettles = 70
const itemMargin = 12
const pullSlop = 12

const isCompleted = ({ playerAwareness }: CocTurnReply) => {
  const core = playerAwareness.objectiveTracker.filter(({ isCoreClue }) => isCoreClue)
  return core.length > 0 && core.every(({ isFound }) => isFound)
}

/** An investigation, played chapter by chapter. */
export class CocPlayController extends PlayController<RichChatMessage, CocItem> {
  protected readonly event = 'world_book_coc_message'
  protected readonly messageType = RichChatMessage
  /** The pages over this one change the same record. */
  @observableRef accessor currentChapter: CocChapter | undefined
  private nextChapter: CocChapter | undefined
  @observable accessor chapterFailed = false
  /** The picture is the chapter's own, not one that the player has chosen. */
  @observable accessor isDefaultBackground = true
  @observableRef accessor playerCard: PlayerCard | undefined
  /** The chapter is entered for the first time, and opens whatever was played before. */
  private opensChapter: boolean
  private completes?: Promise<unknown>
  private chapterTries = 0

  constructor(args: ConstructorParameters<typeof PlayController>[0]) {
    super(args)
    this.opensChapter = args.isNeedStartNewChapter === true
    this.playerCard = args.playerCard
  }
  override onInit() {
    super.onInit()
    this.onReply('world_book_coc_message', (messages) => this.handleReplies(messages))
    this.onEvent('socketIOConnected', () => this.chapterFailed && void this.startAgain())
    void this.startAgain()
  }
  private async loadPlayerCard() {
    const { error, data } = await fetchPlayerCardPage(1)
    if (error) showToast(error.message)
    else this.playerCard ??= data.list[0]
  }

  protected show(message: RichChatMessage) {
    return new CocItem(message)
  }
  /** The newest turn that is still part of the story. */
  @computed get turn(): CocTurnReply | undefined {
    return this.items.findLast((item) => item.turn)?.turn
  }
  /** How the player may go on. A newest reply that cannot be read offers nothing, rather than what was offered before it. */
  get options() {
    return cocOptionsOf(this.items.findLast((item) => !item.isFromUser)?.turn)
  }
  get isPanelExpanded() {
    return !this.listTopFaded && !this.firstPagePending
  }
  expandPanel = () => {
    this.listTopFaded = false
  }
  /** A story that is too short to scroll follows the finger all the same. */
  followPull = (distance: number) => {
    const { element } = this.list
    if (distance > pullSlop) this.listTopFaded = false
    else if (distance < -pullSlop && element && element.scrollHeight <= element.clientHeight) this.listTopFaded = true
  }
  protected override onFirstPage(messages: readonly RichChatMessage[]) {
    super.onFirstPage(messages)
    // Lines are short, and one page of them may leave nothing to scroll.
    void this.loadOlderMessages()
  }
  /** Brings a line to the top of the list, once it has what was added to it. */
  showItem(item: CocItem) {
    const index = this.items.indexOf(item)
    if (index >= 0) this.after(listSettles, () => void this.list.jumpToIndex(index + 1, { offset: scaled(itemMargin) }))
  }
  throwDice(die: DiceType) {
    this.roll(die, (value) => cocDiceMove(die, value))
  }
  /** What was said since the chapter began can be taken back, as long as something follows it. */
  canRewind(item: CocItem) {
    const { startMsgId } = this.currentChapter ?? {}
    const start = this.items.findLastIndex(({ isChapterStart }) => isChapterStart)
    const isKnown = start >= 0 || (!!startMsgId && startMsgId !== '0')
    return isKnown && this.items.indexOf(item) > start && item !== this.lastShown
  }

  // Chapters

  override get isStarting() {
    return this.firstPagePending || !this.currentChapter
  }
  override get startFailed() {
    return this.historyFailed || this.chapterFailed
  }
  /** Asks for what is missing of the story. */
  override async startAgain() {
    const lacksChapter = this.chapterFailed || !this.currentChapter
    this.chapterFailed = false
    this.chapterTries = 0
    await Promise.all([
      this.firstPagePending && this.loadOlderMessages(),
      lacksChapter && this.loadChapter({ background: 'unlessChosen' }),
      !this.playerCard && this.loadPlayerCard(),
    ])
  }
  protected override openStory() {
    if (this.firstPagePending || !this.currentChapter || (this.items.length && !this.opensChapter)) return
    this.opensChapter = false
    this.sendStart()
  }
  private async loadChapter({ background }: { background?: 'always' | 'unlessChosen' } = {}): Promise<boolean> {
    const turn = this.latest('chapter')
    const { error, data } = await fetchCurrentAndNextChapter(this.partnerId)
    if (!turn.current) return false
    this.chapterFailed = !data?.currentChapter
    if (error) {
      showToast(error.message)
      return false
    }
    const { currentChapter, nextChapter } = data
    if (currentChapter) this.chapterTries = 0
    else showToast(translate('world_book_coc_no_chapter_error'))
    this.currentChapter = currentChapter
    this.nextChapter = nextChapter
    if (background === 'always' || (background && (this.isDefaultBackground || this.opensChapter))) this.showChapterBackground()
    this.openStory()
    return true
  }
  /** For what needs the chapter: looked for a few times, until there is a reason to look again. */
  async needChapter(): Promise<boolean> {
    while (!this.closed && !this.currentChapter && this.chapterTries < mostTries) {
      this.chapterTries++
      await whileLoading(this.loadChapter())
    }
    return !!this.currentChapter
  }
  /** The player has moved on, but the new chapter could not be loaded yet. */
  get isChapterPending() {
    return this.opensChapter
  }
  /** The player has moved on, here or on a page over this one. */
  enterChapter = async () => {
    this.opensChapter = true
    await whileLoading(this.loadChapter({ background: 'always' }))
  }
  async switchToChapter({ id }: CocChapter): Promise<boolean> {
    if (!id) showToast(translate('unknown_error'))
    if (!id || !this.partnerId) return false
    const { error } = await whileLoading(updateChapterProgress(this.partnerId, id, 'IN_PROGRESS'))
    if (error) showToast(error.message)
    else void this.enterChapter()
    return !error
  }

  protected override showReplies(replies: readonly CocItem[]) {
    if (this.chapterFailed) void this.startAgain()
    const { currentChapter } = this
    const progress = currentChapter && chapterProgressOf(currentChapter)
    if (progress && progress !== 'COMPLETED' && replies.some(({ turn }) => turn && isCompleted(turn)))
      this.completes = this.markCompleted(currentChapter)
    super.showReplies(replies)
    if (this.isForNewbieGuide) void this.endTutorial()
  }
  private async markCompleted(chapter: CocChapter) {
    const mark = () => updateChapterProgress(this.partnerId ?? '', chapter.id, 'COMPLETED')
    let reply = await mark()
    if (reply.error) reply = await mark()
    if (!reply.error) chapter.progress = 'COMPLETED'
  }
  protected override onTold() {
    super.onTold()
    if (this.completes) void this.announceCompletion()
  }
  /** True while the player is still to hear that the chapter is done. */
  get isCompletionPending() {
    return !!this.completes
  }
  announceCompletion = async () => {
    const loaded = Promise.resolve(this.completes).then(() => this.loadChapter())
    if (!(await whileLoading(loaded)) || !this.completes) return
    this.completes = undefined
    const { nextChapter } = this
    const kind = nextChapter?.id ? 'chapter' : 'all_chapter'
    const answer = await showConfirmDialog({
      title: translate(`world_book_coc_${kind}_completed_notice_title`),
      content: translate(`world_book_coc_${kind}_completed_notice_content`),
      confirmLabel: translate(
        nextChapter?.id ? 'world_book_coc_chapter_completed_notice_to_next' : 'world_book_coc_all_chapter_completed_notice_continue',
      ),
      cancelLabel: nextChapter?.id ? translate('world_book_coc_chapter_completed_notice_continue') : undefined,
      dismissible: false,
    })
    if (answer !== 'confirm') return
    // The journal and the lists that may lie over the story belong to the chapter that is done.
    nav.closeRoutesUntil(({ args }) => args === this.args)
    if (nextChapter?.id) await this.switchToChapter(nextChapter)
    else this.leave()
  }
  private async endTutorial() {
    if (this.items.filter((item) => item.isFromUser && !item.isHidden).length !== tutorialMoves) return
    const answer = await showConfirmDialog({
      title: translate('tutorial_completed_dialog_title'),
      content: translate('tutorial_completed_dialog_content'),
      confirmLabel: translate('tutorial_completed_dialog_continue'),
      cancelLabel: translate('tutorial_completed_dialog_cancel'),
    })
    if (answer === 'cancel') this.leave()
  }

  // Beginning again

  askToRestartChapter = () => this.runUnlessBlocked(() => this.restartChapter())
  private async restartChapter(isSecondTry = false): Promise<void> {
    if (this.awaitingReply) return
    const { startMsgId: id } = this.currentChapter ?? {}
    const playerCardId = this.playerCard?.id
    const conversationId = this.items.find((item) => item.isSaved)?.message.conversationId
    if (!id || id === '0' || !playerCardId || !conversationId) {
      if (!isSecondTry && (await whileLoading(this.loadChapter()))) await this.restartChapter(true)
      return
    }
    const answer = await showConfirmDialog({
      title: translate('world_book_chat_chapter_restart_title'),
      content: translate('world_book_chat_chapter_restart_detail'),
      confirmLabel: translate('reset'),
    })
    if (answer !== 'confirm') return
    const { error } = await whileLoading(resetChapter({ id, conversationId, playerCardId }, this.partnerId))
    if (error) return showToast(error.message)
    this.showOwnBackground()
    this.forgetHistory()
    this.opensChapter = true
    // Its record still tells of the old start, and perhaps that it is completed.
    await Promise.all([this.loadChapter(), this.loadOlderMessages()])
  }
  protected override beginAnew() {
    this.showBackground(this.worldBook.image ?? '')
    void this.forgetBackground()
    super.beginAnew()
    void this.loadChapter({ background: 'always' })
  }
  protected override forgetHistory() {
    this.completes = undefined
    super.forgetHistory()
  }

  // The picture behind the story

  protected override showPicture() {
    const chosen = this.worldBook.background?.image
    if (isNotBlank(chosen)) this.showBackground(chosen, { isDefault: false })
    else super.showPicture()
  }
  private showBackground(image: string, { isDefault = true } = {}) {
    this.backgroundImage = image
    this.isDefaultBackground = isDefault
  }
  private showChapterBackground() {
    if (isNotBlank(this.currentChapter?.image)) this.showOwnBackground()
  }
  private showOwnBackground() {
    this.showBackground(this.currentChapter?.image || this.worldBook.image || '')
    void this.forgetBackground()
  }
  /** Yields why it could not be done. */
  private async forgetBackground() {
    const { worldBook } = this
    if (!worldBook.background?.image) return
    const { error } = await deleteWorldBackground(worldBook.id)
    if (!error) worldBook.background = undefined
    return error
  }
  resetBackground = async () => {
    const error = await whileLoading(this.forgetBackground())
    if (error) return showToast(error.message)
    this.showBackground(this.currentChapter?.image || this.worldBook.image || '')
    showToast(translate('worldbook_coc_play_background_reset_notice'))
  }
  chooseBackground = async (image: string) => {
    if (this.closed || !isNotBlank(image) || image === this.backgroundImage) return
    const { error, data } = await whileLoading(setWorldBackground(this.partnerId, image))
    if (error) return showToast(error.message)
    this.worldBook.background = data
    this.showBackground(image, { isDefault: false })
    showToast(translate('worldbook_coc_play_background_updated_notice'))
  }
}
