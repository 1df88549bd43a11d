import { notByLink, pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'
import type { CocCreationStep } from '../records/enums'

const loadStep = () => import('./investigator/CocStepPage')
type StepModule = Awaited<ReturnType<typeof loadStep>>
/** A step by itself, with a card of its own. */
const stepRoute = (step: CocCreationStep) => ({
  load: loadStep,
  bind: (_args: undefined, { CocCreationController }: StepModule) => register(new CocCreationController({}, step)),
})

export const cocPages = pagesOf({
  '/player-card-coc-creation': {
    load: () => import('./investigator/CocCreationPage'),
    bind: (args, { CocCreationController }) => register(new CocCreationController(args)),
    transition: 'up',
  },
  '/player-card-coc-creation-attributes': stepRoute('attributes'),
  '/player-card-coc-creation-fate': stepRoute('fate'),
  '/player-card-coc-creation-skill': stepRoute('skill'),
  '/player-card-coc-creation-skill-point': stepRoute('skillPoint'),
  '/player-card-coc-creation-profile': stepRoute('profile'),
  '/player-card-coc-creation-items': stepRoute('item'),
  '/player-card-coc-creation-review': stepRoute('review'),
  '/coc-world-book-chapter-map-generate': { load: () => import('./mapSheet/MapSheet'), isSheet: true, fromLink: notByLink },
  '/player-card-selection': {
    load: () => import('./cards/PlayerCardSelectionPage'),
    fromLink: notByLink,
    bind: (worldBook, { PlayerCardSelectionController }) => register(new PlayerCardSelectionController(worldBook)),
  },
  '/creation-center-player-card': { load: () => import('./cards/CreationCenterPlayerCardPage') },
  '/user-character-card': {
    load: () => import('./cards/UserCharacterCardPage'),
    bind: (_, { UserCharacterCardController }) => register(new UserCharacterCardController()),
  },
  '/coc-world-book-chapter-management': {
    load: () => import('./chapters/ChapterManagementPage'),
    fromLink: ({ worldBookId }) => !!worldBookId && { worldBookId },
    bind: (args, { ChapterManagementController }) => register(new ChapterManagementController(args)),
  },
  '/coc-world-book-chapter-edit': {
    load: () => import('./chapters/ChapterEditPage'),
    fromLink: notByLink,
    bind: (args, { ChapterEditController }) => register(new ChapterEditController(args)),
  },
  '/coc-world-book-chapter-scenes-details': {
    load: () => import('./chapters/ChapterScenesPage'),
    fromLink: notByLink,
    bind: (args, { ChapterScenesController }) => register(new ChapterScenesController(args)),
  },
  '/coc-world-book-chapter-clues': {
    load: () => import('./chapters/ChapterCluesPage'),
    fromLink: notByLink,
    bind: (args, { ChapterCluesController }) => register(new ChapterCluesController(args)),
  },
  '/coc-world-book-chapter-clues-details': {
    load: () => import('./chapters/ChapterClueDetailsPage'),
    fromLink: notByLink,
    bind: (args, { ChapterClueDetailsController }) => register(new ChapterClueDetailsController(args)),
  },
})
