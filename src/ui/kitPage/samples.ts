import type { ComponentType } from 'react'

export interface SampleSection {
  title: string
  load: () => Promise<{ default: ComponentType }>
}

/** Each folder of `ui` shows its views in all their states in one small file that exports a component. */
export const sampleSections: readonly SampleSection[] = [
  { title: 'Theme', load: () => import('../theme/ThemeSamples') },
  { title: 'Texts', load: () => import('../text/TextSamples') },
  { title: 'Buttons and choices', load: () => import('../controls/ControlSamples') },
  { title: 'Pages', load: () => import('../controls/PageSamples') },
  { title: 'Shapes', load: () => import('../controls/ShapeSamples') },
  { title: 'Inputs', load: () => import('../forms/InputSamples') },
  { title: 'Form rows', load: () => import('../forms/RowSamples') },
  { title: 'Feedback', load: () => import('../feedback/FeedbackSamples') },
  { title: 'Lists', load: () => import('../lists/ListSamples') },
  { title: 'Panels', load: () => import('../panels/PanelSamples') },
  { title: 'Pictures', load: () => import('../pictures/ImageSamples') },
  { title: 'Overlays', load: () => import('../overlays/OverlaySamples') },
]
