import { isMapInWork, isMapUnlocked, unlockChapterMap } from '../../coc/chapterMaps'
import { isNotBlank } from '../../kit/text'
import type { CocChapter } from '../../records/cocChapter'
import type { PlayMapAction } from '../../records/enums'
import { blockedNotice } from '../../records/labels'
import { AppController } from '../../session/AppController'
import { showToast } from '../../ui/feedback/toast'
import { saveImageToGallery } from '../../ui/pictures/saveToGallery'
import type { ChapterMapArgs } from '../openers'
import { askMapAction } from './mapActions'

const actions = ['DOWNLOAD', 'SET_AS_BACKGROUND'] as const satisfies PlayMapAction[]

/** The player's journal of a chapter: its places, and the map that can be unlocked. */
export class ChapterMapController extends AppController {
  readonly chapter: CocChapter
  readonly currentLocation: string
  readonly pointsOfInterest: readonly string[]

  constructor(private readonly args: ChapterMapArgs) {
    super()
    this.chapter = args.chapter
    this.currentLocation = args.currentLocation ?? ''
    this.pointsOfInterest = (args.pointsOfInterest ?? []).map(({ name }) => name).filter(isNotBlank)
  }
  get map(): 'none' | 'locked' | 'inWork' | 'unlocked' {
    if (!isNotBlank(this.chapter.mapImage)) return 'none'
    if (isMapInWork(this.chapter)) return 'inWork'
    return this.isUnlocked ? 'unlocked' : 'locked'
  }
  get isUnlocked() {
    return isMapUnlocked(this.chapter)
  }

  unlock = async () => {
    const refusal = blockedNotice(this.args.worldBook?.creator.blockState)
    if (refusal) return showToast(refusal)
    if (await unlockChapterMap(this.chapter, this)) this.putBehindStory()
  }
  private putBehindStory() {
    const { mapImage } = this.chapter
    if (isNotBlank(mapImage)) this.args.onMapChanged?.(mapImage)
  }
  chooseAction = async () => {
    const action = await askMapAction(actions)
    if (action === 'DOWNLOAD') await saveImageToGallery(this.chapter.mapImage ?? '')
    if (action === 'SET_AS_BACKGROUND') this.putBehindStory()
  }
}
