import { notByLink, pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'
import type { CharacterRecord } from '../records/character'
import { CharacterCategory } from '../records/characterParts'
import type { DraftKind } from './forms/draftTexts'
import type { CharacterCreationArgs } from './openers'

const everyCategory = CharacterCategory.of({ id: '' })

const creationPage = (kind: DraftKind) => ({
  load: () => import('./forms/CharacterCreationPage'),
  bind: (args: CharacterCreationArgs | undefined, { CharacterCreationController }: typeof import('./forms/CharacterCreationPage')) =>
    register(new CharacterCreationController(kind, args)),
  transition: 'up' as const,
})
const editPage = (kind: DraftKind) => ({
  load: () => import('./forms/CharacterEditPage'),
  bind: (character: CharacterRecord, { CharacterEditController }: typeof import('./forms/CharacterEditPage')) =>
    register(new CharacterEditController(kind, character)),
  fromLink: notByLink,
  transition: 'up' as const,
})

export const characterPages = pagesOf({
  '/creation-character-v2': creationPage('v2'),
  '/creation-sandbox': creationPage('sandbox'),
  '/custom-character-info': creationPage('v1'),
  '/creation-character-v2-edit': editPage('v2'),
  '/creation-sandbox-edit': editPage('sandbox'),
  '/character-edit': editPage('v1'),
  '/custom-character-appearance': {
    load: () => import('../images/description/PictureDescriptionPage'),
    bind: (args, { PictureDescriptionController }) => register(new PictureDescriptionController('character', args)),
  },
  '/custom-character-appearance-result': { load: () => import('./appearance/AppearanceResultPage'), transition: 'up', fromLink: notByLink },
  '/character': {
    load: () => import('./detail/CharacterDetailPage'),
    fromLink: ({ id }) => id || false,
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
    bind: (mode, { CharacterSearchController }) => register(new CharacterSearchController(mode)),
    transition: 'none',
  },
  '/character-recommend-list': {
    load: () => import('./lists/CharacterRecommendListPage'),
    bind: (mode, { CharacterRecommendListController }) => register(new CharacterRecommendListController(mode)),
  },
  '/format_output': {
    load: () => import('./replyFormat/ResponseFormatPage'),
    bind: (args, { ResponseFormatController }) => register(new ResponseFormatController(args)),
  },
  '/format_output_guide': { load: () => import('./replyFormat/ResponseFormatGuidePage') },
})
