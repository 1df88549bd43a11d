import { notByLink, pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'
import { CharacterRecord } from '../records/character'
import type { DrawingPurpose } from './drawing/DrawingInputController'
import type { DrawingArgs } from './openers'

const drawingPage = (purpose: DrawingPurpose) => ({
  load: () => import('./drawing/DrawingPage'),
  bind: (args: DrawingArgs | undefined, { DrawingInputController }: typeof import('./drawing/DrawingPage')) =>
    register(new DrawingInputController(purpose, args)),
})

export const imagePages = pagesOf({
  '/custom-album-drawing': drawingPage('album'),
  '/custom-soulmate-appearance-drawing': drawingPage('character'),
  '/custom-story-cover-drawing': drawingPage('cover'),
  '/dream-start': {
    load: () => import('./dreams/DreamStartPage'),
    fromLink: ({ id }) => id,
    bind: (character, { DreamStartController }) => register(new DreamStartController(character)),
  },
  '/dream-input': {
    load: () => import('./dreams/DreamInputPage'),
    fromLink: ({ id }) => !!id && CharacterRecord.of({ id }),
    bind: (args, { DreamInputController }) => register(new DreamInputController(args)),
  },
  '/dream-result': {
    load: () => import('./dreams/DreamResultPage'),
    fromLink: notByLink,
    bind: (args, { DreamResultController }) => register(new DreamResultController(args)),
  },
  '/dream-info': {
    load: () => import('./dreams/DreamInfoPage'),
    fromLink: notByLink,
    bind: (args, { DreamInfoController }) => register(new DreamInfoController(args)),
  },
  '/dream-detail': {
    load: () => import('./dreams/DreamDetailPage'),
    fromLink: notByLink,
    bind: (args, { DreamDetailController }) => register(new DreamDetailController(args)),
    // No transition, because the picture flies in from its tile.
    transition: 'none',
  },
  '/character-dream-list': {
    load: () => import('./dreams/CharacterDreamListPage'),
    fromLink: ({ id }) => id || false,
    bind: (character, { CharacterDreamListController }) => register(new CharacterDreamListController(character)),
  },
  '/album-list': {
    load: () => import('./albums/AlbumListPage'),
    bind: (_, { AlbumListController }) => register(new AlbumListController()),
  },
  '/album-detail': { load: () => import('./albums/AlbumDetailPage'), fromLink: notByLink },
  '/album-select': {
    load: () => import('./albums/AlbumSelectPage'),
    bind: (_, { AlbumSelectController }) => register(new AlbumSelectController()),
  },
  '/album-creating': {
    load: () => import('./albums/AlbumCreatingPage'),
    fromLink: notByLink,
    bind: (request, { AlbumCreatingController }) => register(new AlbumCreatingController(request)),
    transition: 'fade',
    duration: 1000,
  },
  '/album-temp-place': {
    load: () => import('./albums/LostGalleryPage'),
    bind: (_, { LostGalleryController }) => register(new LostGalleryController()),
  },
})
