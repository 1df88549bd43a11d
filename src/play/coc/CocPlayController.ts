import { computed, observableRef } from 'mobx'
import { fetchPlayerCardPage } from '../../coc/api'
import { translate } from '../../i18n/translate'
import { RichChatMessage } from '../../records/chat'
import type { CocTurnReply } from '../../records/cocTurn'
import type { DiceType } from '../../records/enums'
import type { PlayerCard } from '../../records/playerCard'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { scaled } from '../../ui/theme/scale'
import { forgetOpening } from '../../worldbooks/chapters/movingOn'
import { cocDiceMove } from '../session/inputs'
import { PlayController } from '../session/PlayController'
import { cocOptionsOf } from '../session/replies'
import { CocItem, followPictures } from './CocItem'
import { announceCompletion, askToResetChapter } from './chapterSteps'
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
  readonly chapters: PlayedChapters
  readonly background = new StoryBackground(this)
  @observableRef accessor playerCard: PlayerCard | undefined

  constructor(args: ConstructorParameters<typeof PlayController>[0]) {
    super(args)
    this.chapters = new PlayedChapters(this, args.isNeedStartNewChapter === true)
    this.playerCard = args.playerCard
  }
  override onInit() {
    super.onInit()
    this.onReply('world_book_coc_message', (messages) => this.handleReplies(messages))
    this.own(followPictures(() => this.items))
    this.onEvent('socketIOConnected', () => this.chapters.hasFailed && void this.startAgain())
    // A chapter begins, perhaps on another device. Its record was read before that, and does not name its first message.
    this.react(
      () => this.items.findLast((item) => item.isSaved && item.isChapterStart)?.id,
      (id) => id && this.currentChapter && this.currentChapter.startMsgId !== id && void this.chapters.load(),
    )
    void this.startAgain()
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
    return this.items.findLast((item) => item.turn)?.turn
  }
  /** The player's options. If the newest reply cannot be read there are none, because earlier ones do not fit any more. */
  get options() {
    return cocOptionsOf(this.items.findLast((item) => !item.isFromUser)?.turn)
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
    const { startMsgId } = this.currentChapter ?? {}
    const start = this.items.findLastIndex(({ isChapterStart }) => isChapterStart)
    const isKnown = start >= 0 || (!!startMsgId && startMsgId !== '0')
    return isKnown && this.items.indexOf(item) > start && item !== this.lastShown
  }

  // Chapters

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
  onChapterLoaded() {
    if (this.chapters.isNew && this.currentChapter?.image) void this.background.forgetChoice()
    this.openStory()
  }
  protected override openStory() {
    if (this.isStarting || (this.hasBegun && !this.chapters.isNew)) return
    this.chapters.isNew = false
    this.sendStart()
  }
  override onSent(item: CocItem) {
    if (item.isHidden) forgetOpening(this.partnerId ?? '')
  }

  protected override showReplies(replies: readonly CocItem[]) {
    if (this.chapters.hasFailed) void this.startAgain()
    this.chapters.takeTurns(replies.flatMap(({ turn }) => turn ?? []))
    super.showReplies(replies)
    if (this.isForNewbieGuide) void this.endTutorial()
  }
  protected override onTold() {
    if (this.chapters.completion) void announceCompletion(this)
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

  askToRestartChapter = () => this.runUnlessBlocked(() => askToResetChapter(this))
  protected override forget() {
    this.chapters.completion = undefined
    super.forget()
  }
  override beginAnew(left?: { isEmpty: boolean }) {
    super.beginAnew(left)
    if (left?.isEmpty === false) return
    void this.background.forgetChoice()
    void this.chapters.load()
  }
}
