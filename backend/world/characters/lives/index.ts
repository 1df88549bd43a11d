import { archive } from './archive.ts'
import { court } from './court.ts'
import { games } from './games.ts'
import { gardens } from './gardens.ts'
import { hours } from './hours.ts'
import type { Lives } from './life.ts'
import { north } from './north.ts'
import { roads } from './roads.ts'
import { shore } from './shore.ts'
import { spirits } from './spirits.ts'
import { town } from './town.ts'
import { village } from './village.ts'
import { voyages } from './voyages.ts'

export const lives: Lives = {
  ...archive,
  ...court,
  ...games,
  ...gardens,
  ...hours,
  ...north,
  ...roads,
  ...shore,
  ...spirits,
  ...town,
  ...village,
  ...voyages,
}
