import './openers'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'
import { CharacterCategory } from '../records/characterParts'
import { CharacterMode } from '../records/enums'

const everyCategory = CharacterCategory.of({ id: '' })
/** Links may bring anything. */
const modeOf = (argument: unknown) => CharacterMode.find((mode) => mode === argument)

nav.addRoutes({
  '/character': {
    load: () => import('./detail/CharacterDetailPage'),
    bind: (character, { CharacterDetailController }) => register(new CharacterDetailController(character)),
    transition: 'up',
  },
  '/character-index': { load: () => import('./lists/CharacterIndexPage') },
  '/character-list': {
    load: () => import('./lists/CharacterListPage'),
    bind: (_, { CharacterCategoryListController }) => register(new CharacterCategoryListController(everyCategory)).loadOnce(),
  },
  '/character-search': {
    load: () => import('./lists/CharacterSearchPage'),
    bind: (mode, { CharacterSearchController }) => register(new CharacterSearchController(modeOf(mode))),
    transition: 'none',
  },
  '/character-recommend-list': {
    load: () => import('./lists/CharacterRecommendListPage'),
    bind: (mode, { CharacterRecommendListController }) => register(new CharacterRecommendListController(modeOf(mode))),
  },
})
