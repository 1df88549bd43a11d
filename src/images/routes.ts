import { nav } from '../kit/navigator'
import { register } from '../kit/registry'
import type { DrawingPurpose } from './drawing/DrawingInputController'
import type { DrawingArgs } from './openers'
import './openers'

const drawingPage = (purpose: DrawingPurpose) => ({
  load: () => import('./drawing/DrawingPage'),
  bind: (args: DrawingArgs | undefined, { DrawingInputController }: typeof import('./drawing/DrawingPage')) =>
    register(new DrawingInputController(purpose, args)),
})

nav.addRoutes({
  '/custom-album-drawing': drawingPage('album'),
  '/custom-soulmate-appearance-drawing': drawingPage('character'),
  '/custom-story-cover-drawing': drawingPage('cover'),
})
