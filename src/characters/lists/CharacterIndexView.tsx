import { observer } from 'mobx-react-lite'
import { IndexView, stripCard } from '../../creations/lists/IndexView'
import { openListedCharacter } from '../../creations/lists/openListed'
import { CharacterCoverCard } from '../../creations/tiles/CharacterCoverCard'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { type CharacterMode, SexFilter } from '../../records/enums'
import { sexFilterLabel } from '../../records/labels'
import { CharacterGrid, noCharacters, tilePlaceholders } from './CharacterGrid'
import { CharacterIndexController } from './CharacterIndexController'

/** All public characters of one mode, or of both. */
export const CharacterIndexView = observer(function CharacterIndexView({ mode }: { mode?: CharacterMode }) {
  const index = useController(CharacterIndexController, () => new CharacterIndexController(mode), mode)
  return (
    <IndexView
      index={index}
      filters={SexFilter}
      filterLabel={sexFilterLabel}
      card={(character) => <CharacterCoverCard character={character} {...stripCard} onTap={openListedCharacter} />}
      onMore={() => nav.openRoute('/character-recommend-list', mode)}
      empty={noCharacters()}
      placeholders={tilePlaceholders}
      grid={(list) => <CharacterGrid characters={list.items} category={list.category} />}
    />
  )
})
