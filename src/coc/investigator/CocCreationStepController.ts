import { Controller, type Turn } from '../../kit/controller'
import type { PlayerCard } from '../../records/playerCard'

/** One page of the wizard. All of them work on the same card. */
export abstract class CocCreationStepController extends Controller {
  readonly card: PlayerCard
  constructor(card: PlayerCard) {
    super()
    this.card = card
  }
  /** Whether the user may go on. */
  abstract get isReady(): boolean
  /**
   * Work that must be finished before the next page, unless the user turns back. It reports its own failures, and these do
   * not keep the user from going on.
   */
  beforeLeave?(turn: Turn): Promise<void>
}
