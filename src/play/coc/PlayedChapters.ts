import { observable, observableRef } from 'mobx'
import { readConversation } from '../../chat/messages/ownChanges'
import { translate } from '../../i18n/translate'
import type { Turn } from '../../kit/controller'
import { type CocChapter, CurrentAndNextChapter } from '../../records/cocChapter'
import { changedMeanwhile } from '../../service/api/result'
import { noteChange } from '../../service/heldRecords'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { chapterProgressOf } from '../../worldbooks/chapters/progress'
import { completeChapter, hasArrived, isLeaving, moveOnTo, readPlace } from '../../worldbooks/chapters/steps'
import type { CocItem } from './CocItem'
import { isOfChapter } from './chapterTurns'

const mostTries = 4
const markingTime = 2000

interface Story {
  readonly partnerId: string | undefined
  readonly closed: boolean
  readonly items: readonly CocItem[]
  latest(question: string): Turn
  openStory(): void
}

/** The player's progress through the chapters of an investigation. */
export class PlayedChapters {
  @observableRef private accessor place: CurrentAndNextChapter | undefined
  @observable accessor hasFailed = false
  /** The chapter whose last core clue was found, and the reply that tells of that. */
  private solved?: { chapter: CocChapter; by: CocItem; marking: Promise<unknown> }
  private tries = 0
  private reading = Promise.resolve(false)

  constructor(private readonly story: Story) {}
  /** The chapter that is being played. Pages over the story change the same record. */
  get current(): CocChapter | undefined {
    return this.place?.currentChapter
  }
  get next(): CocChapter | undefined {
    const next = this.place?.nextChapter
    return next?.id ? next : undefined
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
    // The app may have ended during a step, of which this read may not know yet.
    if (!this.current && isLeaving(this.worldBookId)) noteChange()
    const turn = this.story.latest('chapter')
    const { error, data } = await readConversation(this.worldBookId, () => readPlace(this.worldBookId))
    if (!turn.current) return false
    this.hasFailed = !data?.currentChapter
    if (error) {
      showToast(error.message)
      return false
    }
    if (data.currentChapter) this.tries = 0
    else showToast(translate('world_book_coc_no_chapter_error'))
    const isFirst = !this.current
    this.place = data
    if (hasArrived(this.worldBookId, data) || isFirst) this.story.openStory()
    return true
  }
  /** Asks for the chapter unless it is there. */
  async loadMissing() {
    if (this.current && !this.hasFailed) return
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

  /** Returns false if the player stays in the chapter on screen. */
  async moveOnTo(chapter: CocChapter): Promise<boolean> {
    const { worldBookId, current } = this
    if (!chapter.id) showToast(translate('unknown_error'))
    if (!chapter.id || !worldBookId) return false
    if (chapter.id === current?.id) return true
    const { error } = await whileLoading(moveOnTo(worldBookId, chapter, current))
    if (error) {
      showToast(error.message)
      return error === changedMeanwhile
    }
    this.place = CurrentAndNextChapter.of({ currentChapter: chapter })
    this.story.openStory()
    return true
  }

  /** This reply tells of the last core clue. */
  solve(by: CocItem) {
    const { current: chapter } = this
    if (!chapter || this.isSolved || chapterProgressOf(chapter) === 'COMPLETED') return
    this.solved = { chapter, by, marking: completeChapter(this.worldBookId, chapter) }
  }
  /** The player was not told yet. They may have taken the clue back since, or have moved on. */
  get isSolved() {
    const { solved, current, story } = this
    return !!solved && solved.chapter.id === current?.id && isOfChapter(story.items, solved.by)
  }
  /** Returns true if the player has to be told now. */
  async complete(): Promise<boolean> {
    const { solved } = this
    // If that takes long, its reply may be lost. The chapter then is completed, or is marked again.
    await Promise.race([solved?.marking, new Promise((resolve) => setTimeout(resolve, markingTime))])
    if (!solved || !this.isSolved) return false
    const { error } = await completeChapter(this.worldBookId, solved.chapter)
    if (error) showToast(error.message)
    if (error || !(await this.load()) || !this.isSolved) return false
    this.solved = undefined
    return true
  }
}
