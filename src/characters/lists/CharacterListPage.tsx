import { observer } from 'mobx-react-lite'
import { CreationListPage } from '../../creations/lists/CreationListPage'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { CharacterCategoryListController } from './CharacterCategoryListController'
import { CharacterGrid, noCharacters, tilePlaceholders } from './CharacterGrid'

export { CharacterCategoryListController }

/** Characters of every category and mode. */
export default observer(function CharacterListPage() {
  const list = useController(CharacterCategoryListController)
  return (
    <CreationListPage title={translate('entity_name')} list={list} placeholders={tilePlaceholders} {...noCharacters()}>
      <CharacterGrid characters={list.items} />
    </CreationListPage>
  )
})
