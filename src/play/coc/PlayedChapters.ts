import { computed, observable, observableRef } from 'mobx'
import { readConversation } from '../../chat/messages/ownChanges'
import { translate } from '../../i18n/translate'
import type { Turn } from '../../kit/controller'
import type { CocChapter, CurrentAndNextChapter } from '../../records/cocChapter'
import type { CocTurnReply } from '../../records/cocTurn'
import { changedMeanwhile, connectError, mayHaveArrived } from '../../service/api/result'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { fetchCurrentAndNextChapter } from '../../worldbooks/chapters/api'
import { chapterProgressOf } from '../../worldbooks/chapters/progress'
import { completeChapter, hasStart, isStill, moveOnTo } from '../../worldbooks/chapters/steps'

const mostTries = 4
const markingTime = 2000

/** How far the player is with their chapter. */
type Stage =
  /** It is not known yet which chapter comes now. */
  | 'entering'
  /** It has no first message yet. */
  | 'to be opened'
  | 'playing'
  /** The last core clue was found. The back end may not know it yet, and the player was not told. */
  | 'completed'
  | 'announced'

interface Story {
  readonly partnerId: string | undefined
  readonly closed: boolean
  latest(question: string): Turn
  update(): Promise<boolean>
  /** The messages on screen have reached this chapter. */
  hasReached(chapter: CocChapter): boolean
  openStory(): void
  /** Another chapter is played now, or the same one anew. */
  onChapterLeft(): void
}

const isCompletedBy = ({ playerAwareness }: CocTurnReply) => {
  const core = playerAwareness.objectiveTracker.filter(({ isCoreClue }) => isCoreClue)
  return core.length > 0 && core.every(({ isFound }) => isFound)
}

/** The player's progress through the chapters of an investigation. */
export class PlayedChapters {
  @observableRef private accessor loaded: CurrentAndNextChapter | undefined
  @observable private accessor isEntering = true
  /** The last core clue was found, and the player was not told yet. */
  @observable private accessor isSolved = false
  @observable accessor hasFailed = false
  private tries = 0
  private marking?: Promise<unknown>
  private reading = Promise.resolve(false)

  constructor(private readonly story: Story) {}
  /** The chapter that is being played. Pages over the story change the same record. */
  get current(): CocChapter | undefined {
    return this.loaded?.currentChapter
  }
  get next(): CocChapter | undefined {
    const next = this.loaded?.nextChapter
    return next?.id ? next : undefined
  }
  @computed get stage(): Stage {
    const { current } = this
    if (!current || this.isEntering) return 'entering'
    if (!hasStart(current) && !this.story.hasReached(current)) return 'to be opened'
    if (this.isSolved) return 'completed'
    return chapterProgressOf(current) === 'COMPLETED' ? 'announced' : 'playing'
  }
  private get worldBookId() {
    return this.story.partnerId ?? ''
  }

  /** Resolves once the newest reply is there, also for those who have asked earlier. */
  load = (): Promise<boolean> => {
    const own: Promise<boolean> = this.read().then((isRead) => (this.reading === own ? isRead : this.reading))
    this.reading = own
    return own
  }
  private async read() {
    const turn = this.story.latest('chapter')
    const { error, data } = await readConversation(this.worldBookId, () => fetchCurrentAndNextChapter(this.worldBookId))
    if (!turn.current) return false
    this.hasFailed = !data?.currentChapter
    if (error) {
      showToast(error.message)
      return false
    }
    if (data.currentChapter) this.tries = 0
    else showToast(translate('world_book_coc_no_chapter_error'))
    const { isEntering } = this
    this.take(data)
    // If another device has entered it, that one opens it, or else the player here does when they go on.
    if (isEntering) this.story.openStory()
    return true
  }
  private take(now: CurrentAndNextChapter) {
    const before = this.current
    this.loaded = now
    this.isEntering = false
    if (!before || isStill(before, this.current)) return
    this.isSolved = false
    this.story.onChapterLeft()
  }
  /** The player has gone on elsewhere. */
  readonly showNewest = (now: CurrentAndNextChapter) => {
    if (this.story.closed) return
    this.take(now)
    void this.story.update()
  }
  /** Asks for the chapter unless it is there. */
  async loadMissing() {
    if (this.stage !== 'entering' && !this.hasFailed) return
    this.hasFailed = false
    this.tries = 0
    await this.load()
  }
  /** The chapter, which is asked for when it is missing. After a few vain tries only `loadMissing` asks again. */
  async need(): Promise<CocChapter | undefined> {
    while (!this.story.closed && !this.current && this.tries < mostTries) {
      this.tries++
      await whileLoading(this.load())
    }
    return this.current
  }

  /** Call it when the player has entered a chapter, here or on a page over the story. It is then opened, if that was not done yet. */
  enter = async () => {
    this.leave()
    await whileLoading(this.load())
  }
  /** Another chapter may come now, or the same one anew. */
  leave() {
    this.isEntering = true
    this.isSolved = false
  }
  /** Returns false if the player stays in the chapter on screen. */
  async moveOnTo(chapter: CocChapter): Promise<boolean> {
    if (!chapter.id) showToast(translate('unknown_error'))
    if (!chapter.id || !this.worldBookId) return false
    if (chapter.id === this.current?.id) return true
    this.isEntering = true
    const { error } = await whileLoading(moveOnTo(this.worldBookId, chapter, this.showNewest))
    if (error) showToast(error.message)
    if (!error || mayHaveArrived(error)) void this.enter()
    else this.isEntering = false
    return !error || error === changedMeanwhile
  }

  /** A chapter is completed when the player finds its last core clue. */
  takeTurns(turns: readonly CocTurnReply[]) {
    if (this.stage !== 'playing' || !turns.some(isCompletedBy)) return
    this.isSolved = true
    this.marking = this.markCompleted()
  }
  private async markCompleted() {
    // Without its first message, only the story tells whether the chapter was reset meanwhile.
    if (this.current && !hasStart(this.current) && !(await this.story.update())) return { error: connectError }
    const { stage, current } = this
    return stage === 'completed' && current ? completeChapter(this.worldBookId, current, this.showNewest) : undefined
  }
  /** Returns true if the player has to be told now. */
  async complete(): Promise<boolean> {
    // If that takes long, its reply may be lost. The chapter then is as it should be, or is marked again.
    await Promise.race([this.marking, new Promise((resolve) => setTimeout(resolve, markingTime))])
    const reply = await this.markCompleted()
    if (reply?.error) showToast(reply.error.message)
    if (!reply || reply.error || !(await this.load()) || this.stage !== 'completed') return false
    this.isSolved = false
    return true
  }
}
