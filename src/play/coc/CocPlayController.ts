import { computed, observableRef } from 'mobx'
import { fetchPlayerCardPage } from '../../coc/api'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { RichChatMessage } from '../../records/chat'
import type { CocTurnReply } from '../../records/cocTurn'
import type { DiceType } from '../../records/enums'
import type { PlayerCard } from '../../records/playerCard'
import { changedMeanwhile } from '../../service/api/result'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { scaled } from '../../ui/theme/scale'
import { hasStart, isToBegin, keepToBegin, leaveChapter } from '../../worldbooks/chapters/steps'
import { resetChapter } from '../api'
import { cocDiceMove } from '../session/inputs'
import { PlayController } from '../session/PlayController'
import { cocOptionsOf } from '../session/replies'
import { CocItem, followPictures } from './CocItem'
import { confirmReset, tellCompletion } from './chapterDialogs'
import { chapterStartIn, isLateTurn, isOfChapter, moveBefore } from './chapterTurns'
import { PlayedChapters } from './PlayedChapters'
import { StoryBackground } from './StoryBackground'

const tutorialMoves = 10
const listSettles = 70
const itemMargin = 12
const pullSlop = 12

/** An investigation, played chapter by chapter. */
export class CocPlayController extends PlayController<RichChatMessage, CocItem> {
  readonly event = 'world_book_coc_message'
  readonly messageType = RichChatMessage
  readonly chapters = new PlayedChapters(this)
  readonly background = new StoryBackground(this)
  @observableRef accessor playerCard: PlayerCard | undefined
  /** What became of the chapter's beginning when the player wanted to go on. If it is refused even then, they go on without it. */
  private beginning?: 'asked for' | 'refused'

  constructor(args: ConstructorParameters<typeof PlayController>[0]) {
    super(args)
    this.playerCard = args.playerCard
  }
  override onInit() {
    super.onInit()
    this.onReply('world_book_coc_message', (messages) => this.handleReplies(messages))
    this.own(followPictures(() => this.items))
    this.onEvent('socketIOConnected', () => void this.goOnOnline())
    // A chapter begins, perhaps on another device. Its record was read before that, and does not name its first message.
    this.react(
      () => this.items.findLast((item) => item.isSaved && item.isChapterStart)?.id,
      (id) => id && this.currentChapter && this.currentChapter.startMsgId !== id && void this.chapters.load(),
    )
    void this.startAgain()
  }
  private async goOnOnline() {
    if (!this.isTelling) this.onTold()
    // A chapter is opened at the end of the newest messages, so those are read first.
    if (this.chapters.hasFailed && (await this.update())) void this.startAgain()
  }
  private async loadPlayerCard() {
    const { error, data } = await fetchPlayerCardPage(1)
    if (error) showToast(error.message)
    else this.playerCard ??= data.list[0]
  }

  show(message: RichChatMessage) {
    return new CocItem(message)
  }
  /** The newest turn that is still part of the story. */
  @computed get turn(): CocTurnReply | undefined {
    return this.items.findLast((item) => item.turn && !isLateTurn(this.items, item))?.turn
  }
  /** The player's options. If the newest reply cannot be read there are none, because earlier ones do not fit any more. */
  get options() {
    return cocOptionsOf(this.items.findLast((item) => !item.isFromUser && !isLateTurn(this.items, item))?.turn)
  }
  get isStoryRaised() {
    return !this.reading.readsOn && !this.history.isPending
  }
  raiseStory = () => {
    this.reading.readsOn = false
  }
  /** Also raises and lowers a story that is too short to be scrolled. */
  followPull = (distance: number) => {
    const { element } = this.reading.list
    if (distance > pullSlop) this.reading.readsOn = false
    else if (distance < -pullSlop && element && element.scrollHeight <= element.clientHeight) this.reading.readsOn = true
  }
  override onFirstPage(messages: readonly RichChatMessage[]) {
    super.onFirstPage(messages)
    // Lines are short: one page of them may not fill the screen.
    void this.history.loadOlder()
  }
  /** Scrolls a message to the top of the list, once something that was added to it is there. */
  showItem(item: CocItem) {
    const index = this.items.indexOf(item)
    if (index >= 0) this.after(listSettles, () => void this.reading.list.jumpToIndex(index + 1, { offset: scaled(itemMargin) }))
  }
  throwDice(die: DiceType) {
    this.roll(die, (value) => cocDiceMove(die, value))
  }
  /** Messages since the beginning of the chapter can be taken back, if anything follows them. */
  canRewind(item: CocItem) {
    const { currentChapter, items } = this
    const isKnown = chapterStartIn(items) >= 0 || hasStart(currentChapter)
    return isKnown && !this.isToBeOpened && item !== this.lastShown && isOfChapter(items, item)
  }

  // Chapters

  private get worldBookId() {
    return this.partnerId ?? ''
  }
  get currentChapter() {
    return this.chapters.current
  }
  override get isStarting() {
    return super.isStarting || !this.currentChapter
  }
  override get startFailed() {
    return super.startFailed || this.chapters.hasFailed
  }
  /** Loads the parts of the story that are missing. */
  override async startAgain() {
    await Promise.all([this.history.loadFirst(), this.chapters.loadMissing(), !this.playerCard && this.loadPlayerCard()])
  }
  /** Another device may have gone on to another chapter, even if it has not begun there. */
  protected override onUpdated() {
    super.onUpdated()
    if (this.currentChapter) void this.chapters.load()
    if (!this.playerCard) void this.loadPlayerCard()
  }
  protected override get isToBeOpened() {
    return super.isToBeOpened || isToBegin(this.worldBookId)
  }
  override transmit(item: CocItem) {
    if (item.isChapterStart || this.beginning === 'refused') keepToBegin(this.worldBookId, false)
    return super.transmit(item)
  }
  protected override onStartRefused() {
    keepToBegin(this.worldBookId, true)
    if (this.beginning) this.beginning = 'refused'
  }
  override sendStart() {
    if (this.currentChapter?.image) void this.background.forgetChoice()
    super.sendStart()
  }
  protected override showReplies(replies: readonly CocItem[], isLive: boolean) {
    if (this.chapters.hasFailed) void this.startAgain()
    this.beginning = undefined
    // What was played elsewhere meanwhile completes nothing here.
    const own = replies.filter((reply) => (isLive && this.isSeen) || moveBefore(this.items, reply)?.saidAfter !== undefined)
    const solving = own.find((reply) => reply.isSolution && isOfChapter(this.items, reply))
    if (solving) this.chapters.solve(solving)
    super.showReplies(replies, isLive)
    if (this.isForNewbieGuide) void this.endTutorial()
  }
  protected override onTold() {
    if (this.chapters.isSolved) void this.announceCompletion()
  }
  private async announceCompletion() {
    const { chapters } = this
    if (!(await whileLoading(chapters.complete()))) return
    const { next } = chapters
    if (!(await tellCompletion(next)) || this.closed) return
    // Closes the journal and other pages over the story, because they belong to the completed chapter.
    nav.closeRoutesUntil(({ args }) => args === this.args)
    if (next) await chapters.moveOnTo(next)
    else this.leave()
  }
  /** Does what the chapter needs before the player goes on. Returns true if they can make a move. */
  async prepareMove(): Promise<boolean> {
    if (this.chapters.isSolved) {
      await this.announceCompletion()
      // If the back end could not be told, the next reply tries it again.
      return this.chapters.isSolved
    }
    const start = this.undeliveredStarts.find(({ isUnsent }) => isUnsent)
    if (!start && (!this.isToBeOpened || this.beginning === 'refused')) return !this.replyInProgress
    this.beginning = 'asked for'
    if (start) await this.resend(start)
    else this.openStory()
    return false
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

  askToRestartChapter = () => this.runUnlessBlocked(() => this.restartChapter())
  private async restartChapter() {
    const { chapters, currentChapter: seen } = this
    // The chapter was loaded before its first message existed, and may still have the id of an earlier one.
    if (this.awaitingReply || !(await whileLoading(chapters.load()))) return
    const { currentChapter: chapter } = this
    const playerCardId = this.playerCard?.id
    // The story may have been opened since.
    if (!chapter || !playerCardId || this.awaitingReply) return
    if (seen && chapter.id !== seen.id) return showToast(changedMeanwhile.message)
    if (!hasStart(chapter)) return this.sendStart()
    if (!(await confirmReset())) return
    const { startMsgId: id = '' } = chapter
    // Of a long chapter, only the last part has loaded.
    const start = this.items.find((item) => item.id === id) ?? this.items[0]
    const reset = ({ conversationId = '' }: RichChatMessage) =>
      leaveChapter(this.worldBookId, chapter, () => resetChapter({ id, conversationId, playerCardId }), id)
    const error = start && (await this.takeAway(start, true, reset))
    if (error) return showToast(error.message)
    if (this.isToBeOpened) return this.openStory()
    // The reply was lost, so only the back end can tell that the chapter has to begin.
    void this.chapters.load()
  }
  protected override deleteStory() {
    const { currentChapter: chapter } = this
    return leaveChapter(this.worldBookId, chapter, () => super.deleteStory(), chapter?.startMsgId)
  }
  override beginAnew() {
    super.beginAnew()
    void this.background.forgetChoice()
    void this.chapters.load()
  }
}
