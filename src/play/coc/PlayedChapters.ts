import { observable, observableRef } from 'mobx'
import { readConversation } from '../../chat/messages/ownChanges'
import { translate } from '../../i18n/translate'
import type { Turn } from '../../kit/controller'
import type { CocChapter, CurrentAndNextChapter } from '../../records/cocChapter'
import type { CocTurnReply } from '../../records/cocTurn'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { fetchCurrentAndNextChapter, updateChapterProgress } from '../../worldbooks/chapters/api'
import { isToBeOpened, moveOnTo } from '../../worldbooks/chapters/movingOn'
import { chapterProgressOf } from '../../worldbooks/chapters/progress'

const mostTries = 4

interface Story {
  readonly partnerId: string | undefined
  readonly closed: boolean
  latest(question: string): Turn
  onChapterLoaded(): void
}

const isCompletedBy = ({ playerAwareness }: CocTurnReply) => {
  const core = playerAwareness.objectiveTracker.filter(({ isCoreClue }) => isCoreClue)
  return core.length > 0 && core.every(({ isFound }) => isFound)
}

/** The player's progress through the chapters of an investigation. */
export class PlayedChapters {
  @observableRef private accessor loaded: CurrentAndNextChapter | undefined
  @observable accessor hasFailed = false
  /** Set while the chapter is being marked as completed, and until the player was told. */
  completion: Promise<unknown> | undefined
  private tries = 0

  constructor(
    private readonly story: Story,
    /** The player has entered the chapter, and its story has to be opened, even if something was played before. */
    public isNew: boolean,
  ) {}
  /** The chapter that is being played. Pages over the story change the same record. */
  get current(): CocChapter | undefined {
    return this.loaded?.currentChapter
  }
  get next(): CocChapter | undefined {
    return this.loaded?.nextChapter
  }
  private get worldBookId() {
    return this.story.partnerId ?? ''
  }

  load = async (): Promise<boolean> => {
    const turn = this.story.latest('chapter')
    const { error, data } = await readConversation(this.worldBookId, () => fetchCurrentAndNextChapter(this.worldBookId))
    if (!turn.current) return false
    this.hasFailed = !data?.currentChapter
    if (error) {
      showToast(error.message)
      return false
    }
    const { currentChapter } = data
    if (currentChapter) this.tries = 0
    else showToast(translate('world_book_coc_no_chapter_error'))
    this.loaded = data
    if (currentChapter && isToBeOpened(this.worldBookId, currentChapter)) this.isNew = true
    this.story.onChapterLoaded()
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

  /** Call it when the player has entered a chapter, here or on a page over the story. */
  enter = async () => {
    this.isNew = true
    await whileLoading(this.load())
  }
  async moveOnTo({ id }: CocChapter): Promise<boolean> {
    if (!id) showToast(translate('unknown_error'))
    if (!id || !this.worldBookId) return false
    const { error } = await whileLoading(moveOnTo(this.worldBookId, id))
    if (error) showToast(error.message)
    else void this.enter()
    return !error
  }

  /** A chapter is completed when the player finds its last core clue. */
  takeTurns(turns: readonly CocTurnReply[]) {
    const { current } = this
    const progress = current && chapterProgressOf(current)
    if (progress && progress !== 'COMPLETED' && turns.some(isCompletedBy)) this.completion = this.markCompleted(current)
  }
  private async markCompleted(chapter: CocChapter) {
    const mark = () => updateChapterProgress(this.worldBookId, chapter.id, 'COMPLETED')
    let reply = await mark()
    if (reply.error) reply = await mark()
    if (!reply.error) chapter.progress = 'COMPLETED'
  }
}
