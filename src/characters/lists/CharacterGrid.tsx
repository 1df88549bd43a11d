import { observer } from 'mobx-react-lite'
import { openListedCharacter } from '../../creations/lists/openListed'
import { openCreationMenu } from '../../creations/menu/creationMenu'
import { CharacterTile } from '../../creations/tiles/CharacterTile'
import { translate } from '../../i18n/translate'
import type { CharacterRecord } from '../../records/character'
import type { CharacterCategory } from '../../records/characterParts'
import { GridView } from '../../ui/lists/grids'

interface CharacterGridProps {
  characters: readonly CharacterRecord[]
  category?: CharacterCategory
}

/** Public characters, three in a row. */
export const CharacterGrid = observer(function CharacterGrid({ characters, category }: CharacterGridProps) {
  return (
    <GridView items={characters} columns={3} gap={8} columnGap={5} keyOf={(character, index) => character.id ?? index}>
      {(character) => <CharacterTile character={character} category={category} onTap={openListedCharacter} />}
    </GridView>
  )
})
export const tilePlaceholders = { count: 12, columns: 3, gap: '8px 5px', aspectRatio: '39 / 56' }

/** For a list without characters. */
export const noCharacters = () => ({
  emptyTitle: translate('character_empty_description'),
  addLabel: translate('profile_call_character'),
  onAdd: openCreationMenu,
})
