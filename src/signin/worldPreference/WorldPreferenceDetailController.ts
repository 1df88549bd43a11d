import { Controller } from '../../kit/controller'
import { nav } from '../../kit/navigator'
import type { WorldBookRecord } from '../../records/worldBook'
import { holdRecords } from '../../service/heldRecords'
import { CarouselController } from '../../ui/lists/PagedCarousel'
import { fetchFirstWorlds } from '../api'
import type { WorldPreferenceDetailArgs } from '../openers'

/** The worlds one by one, beginning with the one that was tapped. */
export class WorldPreferenceDetailController extends Controller {
  readonly worlds: readonly WorldBookRecord[]
  readonly pages: CarouselController

  constructor({ worlds, initialIndex }: WorldPreferenceDetailArgs) {
    super()
    this.worlds = worlds
    this.pages = new CarouselController(initialIndex)
  }
  override onInit() {
    holdRecords(this, { reread: fetchFirstWorlds })
  }
  /** The one in view. */
  enterWorld = () => {
    const world = this.worlds[this.pages.index]
    if (world) void nav.openRoute('/player-card-selection', world)
  }
}
