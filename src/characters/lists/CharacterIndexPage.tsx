import { observer } from 'mobx-react-lite'
import { SearchButton } from '../../creations/search/SearchButton'
import { translate } from '../../i18n/translate'
import { PageFrame } from '../../ui/controls/PageFrame'
import { CharacterIndexView } from './CharacterIndexView'

export default observer(function CharacterIndexPage() {
  return (
    <PageFrame title={translate('entity_name')} trailing={<SearchButton />}>
      <CharacterIndexView />
    </PageFrame>
  )
})
