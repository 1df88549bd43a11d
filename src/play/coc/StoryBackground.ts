import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import type { CocChapter } from '../../records/cocChapter'
import type { WorldBookRecord } from '../../records/worldBook'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { deleteWorldBackground, setWorldBackground } from '../api'

interface Story {
  readonly worldBook: WorldBookRecord
  readonly currentChapter: CocChapter | undefined
  readonly closed: boolean
}

/** The picture behind a story: the one that the player has chosen, else that of the chapter or of the world. */
export class StoryBackground {
  constructor(private readonly story: Story) {}

  private get chosen() {
    return this.story.worldBook.background?.image?.trim()
  }
  get isChosen() {
    return !!this.chosen
  }
  get image() {
    const { worldBook, currentChapter } = this.story
    return this.chosen || currentChapter?.image || worldBook.image || ''
  }

  /** Deletes the player's choice. Returns an error if that has failed. */
  async forgetChoice() {
    const { worldBook } = this.story
    const { background } = worldBook
    if (!background?.image) return
    worldBook.background = undefined
    const { error } = await deleteWorldBackground(worldBook.id)
    if (error) worldBook.background = background
    return error
  }
  reset = async () => {
    const error = await whileLoading(this.forgetChoice())
    showToast(error ? error.message : translate('worldbook_coc_play_background_reset_notice'))
  }
  choose = async (image: string) => {
    const { worldBook, closed } = this.story
    if (closed || !isNotBlank(image) || image === this.image) return
    const { error, data } = await whileLoading(setWorldBackground(worldBook.id, image))
    if (error) return showToast(error.message)
    worldBook.background = data
    showToast(translate('worldbook_coc_play_background_updated_notice'))
  }
}
