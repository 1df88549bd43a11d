import { notByLink, pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'
import { CharacterCategory } from '../records/characterParts'
import { WorldBookRecord } from '../records/worldBook'

const everyCategory = CharacterCategory.of({ id: '' })

export const worldBookPages = pagesOf({
  '/world-book': {
    load: () => import('./lists/WorldBookListPage'),
    bind: (_, { WorldBookCategoryListController }) => register(new WorldBookCategoryListController(everyCategory)).loadOnce(),
  },
  '/world-book-index': { load: () => import('./lists/WorldBookIndexPage') },
  '/world-book-search': {
    load: () => import('./lists/WorldBookSearchPage'),
    bind: (_, { WorldBookSearchController }) => register(new WorldBookSearchController()),
  },
  '/world-book-recommend-list': {
    load: () => import('./lists/WorldBookRecommendListPage'),
    bind: (_, { WorldBookRecommendListController }) => register(new WorldBookRecommendListController()),
  },
  '/world-book-detail': {
    load: () => import('./detail/WorldBookDetailPage'),
    fromLink: ({ id }) => !!id && { worldBook: WorldBookRecord.of({ id }), isShowChatButton: true },
    bind: (args, { WorldBookDetailController }) => register(new WorldBookDetailController(args)),
  },
  '/world-book-create': {
    load: () => import('./create/WorldBookCreatePage'),
    fromLink: () => ({}),
    bind: (args, { WorldBookCreateController }) => register(new WorldBookCreateController('DND', args)),
    transition: 'up',
  },
  '/coc-world-book-create': {
    load: () => import('./create/WorldBookCreatePage'),
    fromLink: () => ({}),
    bind: (args, { WorldBookCreateController }) => register(new WorldBookCreateController('COC', args)),
  },
  '/world-book-edit': {
    load: () => import('./edit/WorldBookEditPage'),
    fromLink: notByLink,
    bind: (args, { WorldBookEditController }) => register(new WorldBookEditController('DND', args)),
    transition: 'up',
  },
  '/coc-world-book-edit': {
    load: () => import('./edit/WorldBookEditPage'),
    fromLink: notByLink,
    bind: (args, { WorldBookEditController }) => register(new WorldBookEditController('COC', args)),
    transition: 'up',
  },
  '/world-book-chapter': {
    load: () => import('./edit/chapters/WorldBookChapterPage'),
    fromLink: notByLink,
    bind: (args, { WorldBookChapterController }) => register(new WorldBookChapterController(args)),
  },
  '/world-book-chapter-index': {
    load: () => import('./edit/chapters/WorldBookChapterIndexPage'),
    fromLink: notByLink,
    bind: (args, { WorldBookChapterIndexController }) => register(new WorldBookChapterIndexController(args)),
  },
  '/world-book-open-setting-edit': {
    load: () => import('./edit/states/WorldBookOpeningSettingPage'),
    bind: (args, { WorldBookOpeningSettingController }) => register(new WorldBookOpeningSettingController(args)),
  },
  '/world-book-state-edit': {
    load: () => import('./edit/states/WorldBookStateEditPage'),
    bind: (args, { WorldBookStateEditController }) => register(new WorldBookStateEditController(args)),
  },
  '/world-book-image-create': {
    load: () => import('../images/description/PictureDescriptionPage'),
    fromLink: notByLink,
    bind: (args, { PictureDescriptionController }) => register(new PictureDescriptionController('cover', args)),
  },
  '/world-book-dm-select': {
    load: () => import('./dm/WorldBookDmSelectPage'),
    fromLink: notByLink,
    bind: (args, { WorldBookDmSelectController }) => register(new WorldBookDmSelectController(args)),
  },
  '/world-book-dm': { load: () => import('./dm/WorldBookDmPage'), fromLink: notByLink },
  '/world-book-character-select': {
    load: () => import('./characterSelect/WorldBookCharacterSelectPage'),
    fromLink: notByLink,
    bind: (args, { WorldBookCharacterSelectController }) => register(new WorldBookCharacterSelectController(args)),
  },
})
