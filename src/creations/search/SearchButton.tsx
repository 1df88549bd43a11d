import { nav } from '../../kit/navigator'
import { IconButton } from '../../ui/controls/IconButton'
import { spokenName } from '../../ui/text/spokenNames'

/** Leads from a list of creations to the search among all of them. */
export const SearchButton = () => (
  <IconButton
    icon="assets/images/common/search_white.png"
    size={24}
    label={spokenName('search')}
    onPressed={() => nav.openRoute('/search')}
  />
)
