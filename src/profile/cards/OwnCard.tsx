import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { CharacterRecord } from '../../records/character'
import { IconButton } from '../../ui/controls/IconButton'
import type { Creation } from '../grids/creationKinds'
import { CreationCard } from './CreationCard'
import styles from './cards.module.css'

/** Opens the menu of a card that is the user's own. */
export const MenuButton = ({ onPressed }: { onPressed: () => void }) => (
  <IconButton
    className={styles.menu}
    icon="assets/images/profile/profile_cell_operation.png"
    size={20}
    label={translate('more_actions')}
    aria-haspopup="dialog"
    onPressed={onPressed}
  />
)

interface OwnCardProps<C extends Creation> {
  creation: C
  onTap: (creation: C) => void
  /** Called by the button in the corner, and by a long press on the card. */
  onMenu: (creation: C) => void
}
export const OwnCard = <C extends Creation>({ creation, onTap, onMenu }: OwnCardProps<C>): ReactNode => (
  <CreationCard
    creation={creation}
    onTap={onTap}
    onHold={onMenu}
    showsRefusal={!(creation instanceof CharacterRecord)}
    corner={<MenuButton onPressed={() => onMenu(creation)} />}
  />
)
