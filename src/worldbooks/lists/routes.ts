import '../openers'
import { nav } from '../../kit/navigator'
import { register } from '../../kit/registry'
import { CharacterCategory } from '../../records/characterParts'

const everyCategory = CharacterCategory.of({ id: '' })

nav.addRoutes({
  '/world-book': {
    load: () => import('./WorldBookListPage'),
    bind: (_, { WorldBookIndexController }) => register(new WorldBookIndexController(everyCategory)).loadOnce(),
  },
  '/world-book-index': { load: () => import('./WorldBookIndexPage') },
  '/world-book-search': {
    load: () => import('./WorldBookSearchPage'),
    bind: (_, { WorldBookSearchController }) => register(new WorldBookSearchController()),
  },
  '/world-book-recommend-list': {
    load: () => import('./WorldBookRecommendListPage'),
    bind: (_, { WorldBookRecommendListController }) => register(new WorldBookRecommendListController()),
  },
})
