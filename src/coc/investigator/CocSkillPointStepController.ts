import { action } from 'mobx'
import { translate } from '../../i18n/translate'
import { hapticTap } from '../../phone/haptics'
import { SkillPointEntry } from '../../records/playerCard'
import { showToast } from '../../ui/feedback/toast'
import { CocCreationStepController } from './CocCreationStepController'
import { balancedPoints, mostSkillPoints, pointsOf, type SkillBudgets, selectedSkillsOf, skillBudgets } from './rules'

export type PointKind = keyof SkillBudgets
const fields = { occupation: 'occupationPoint', interest: 'interestPoint' } as const

/** The points that result from the characteristics are spent on skills and on the credit rating. */
export class CocSkillPointStepController extends CocCreationStepController {
  /** Points need not be spent. */
  readonly isReady = true

  get rows(): SkillPointEntry[] {
    return [...selectedSkillsOf(this.card), this.card.creditRating ?? new SkillPointEntry()]
  }
  get budgets() {
    return skillBudgets(this.card.attributes)
  }
  pointsIn(row: SkillPointEntry, kind: PointKind) {
    return row[fields[kind]]
  }
  setPoints(row: SkillPointEntry, kind: PointKind, points: number) {
    row[fields[kind]] = points
  }
  spent(kind: PointKind) {
    return this.rows.reduce((sum, row) => sum + row[fields[kind]], 0)
  }
  /** The reason why no further point can be added, or nothing if one can. */
  limitOf(row: SkillPointEntry, kind: PointKind) {
    if (this.spent(kind) >= this.budgets[kind]) return `player_card_coc_creation_step_skill_${kind}_point_add_complete` as const
    if (pointsOf(row) >= mostSkillPoints) return 'player_card_coc_creation_step_skill_point_add_reaching_the_limit'
  }

  /** False when the limit is reached, which the user is told. */
  addPoint = (row: SkillPointEntry, kind: PointKind) => {
    const limit = this.limitOf(row, kind)
    if (limit) showToast(translate(limit))
    else row[fields[kind]]++
    return !limit
  }
  removePoint = (row: SkillPointEntry, kind: PointKind) => {
    if (row[fields[kind]] > 0) row[fields[kind]]--
  }
  @action autoBalancePoints = () => {
    void hapticTap('medium')
    const points = balancedPoints(this.budgets, this.rows.length)
    for (const [index, row] of this.rows.entries()) Object.assign(row, points[index])
  }
}
