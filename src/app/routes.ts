import { characterPages } from '../characters/routes'
import { chatPages } from '../chat/routes'
import { cocPages } from '../coc/routes'
import { communityPages } from '../community/routes'
import { homePages } from '../home/routes'
import { imagePages } from '../images/routes'
import { nav, type RouteName } from '../kit/navigator'
import { peoplePages } from '../people/routes'
import { playPages } from '../play/routes'
import { profilePages } from '../profile/routes'
import { signInPages } from '../signin/routes'
import { webPages } from '../ui/web/routes'
import { walletPages } from '../wallet/routes'
import { worldBookPages } from '../worldbooks/routes'
import type { DevRoute } from './devRoutes'

const pages = {
  ...characterPages,
  ...chatPages,
  ...cocPages,
  ...communityPages,
  ...homePages,
  ...imagePages,
  ...peoplePages,
  ...playPages,
  ...profilePages,
  ...signInPages,
  ...walletPages,
  ...webPages,
  ...worldBookPages,
}
// Does not compile if a declared route has no page. Opening such a route would show the web page instead.
nav.addRoutes(pages satisfies Record<Exclude<RouteName, DevRoute | `/test-${string}`>, unknown>)
