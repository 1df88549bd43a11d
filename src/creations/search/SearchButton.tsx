import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { IconButton } from '../../ui/controls/IconButton'

/** Leads from a list of creations to the search among all of them. */
export const SearchButton = () => (
  <IconButton
    icon="assets/images/common/search_white.png"
    size={24}
    label={translate('search')}
    onPressed={() => nav.openRoute('/search')}
  />
)
