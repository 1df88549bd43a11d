import { observer } from 'mobx-react-lite'
import { openCharacterDetail } from '../../characters/openers'
import { SexIcon } from '../../creations/tiles/SexIcon'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { CharacterRecord } from '../../records/character'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetImage } from '../../ui/controls/AssetImage'
import { BarColumn } from '../../ui/controls/BarColumn'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { RadioControl } from '../../ui/controls/SelectableControl'
import { ItemList } from '../../ui/lists/grids'
import { PagedListView } from '../../ui/lists/PagedListView'
import { Avatar } from '../../ui/pictures/Avatar'
import { WorldBookCharacterSelectController } from './WorldBookCharacterSelectController'
import styles from './WorldBookCharacterSelectPage.module.css'

export { WorldBookCharacterSelectController }

interface TileProps {
  choice: WorldBookCharacterSelectController
  character: CharacterRecord
}
/** The picture and the name lead to the character's page, the rest of the tile picks them. */
const CharacterTile = observer(function CharacterTile({ choice, character }: TileProps) {
  const isPicked = choice.isPicked(character)
  const { avatar, aiName } = character
  return (
    <PressFade
      holdsButtons
      role="checkbox"
      aria-checked={isPicked}
      className={`${styles.tile} ${isPicked ? styles.picked : ''}`}
      label={aiName}
      onPressed={() => choice.toggle(character)}
    >
      <PressFade className={styles.character} onPressed={() => void openCharacterDetail(character)}>
        <Avatar url={avatar} size={44} />
        <span className={styles.name}>{aiName}</span>
        <SexIcon character={character} />
      </PressFade>
      <span className={styles.mark}>
        <RadioControl size={20} selected={isPicked} />
      </span>
    </PressFade>
  )
})

export default observer(function WorldBookCharacterSelectPage() {
  const choice = useController(WorldBookCharacterSelectController)
  const create = () => void choice.create()
  return (
    <PageFrame title={translate('world_book_character_select_title')}>
      <BarColumn bar={<AppButton label={translate('complete')} onPressed={choice.confirm} />}>
        <PressFade className={styles.creation} onPressed={create}>
          <AssetImage name="assets/images/custom_character/custom_character_start.png" size={64} />
          {translate('creation_character_title')}
        </PressFade>
        <h2 className={styles.heading}>{translate('world_book_character_list_title')}</h2>
        <PagedListView list={choice} triggerOffset={50} onAdd={create} addLabel={translate('profile_call_character')}>
          <ItemList items={choice.items} keyOf={(character, index) => character.id ?? index}>
            {(character) => <CharacterTile choice={choice} character={character} />}
          </ItemList>
        </PagedListView>
      </BarColumn>
    </PageFrame>
  )
})
