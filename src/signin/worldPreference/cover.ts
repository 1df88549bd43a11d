import { isReviewForbidden, type WorldBookRecord } from '../../records/worldBook'

export const coverOf = (world: WorldBookRecord) => (isReviewForbidden(world) ? undefined : world.image)
