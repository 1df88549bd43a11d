import { when } from 'mobx'
import { createRoot } from 'react-dom/client'
import { nav } from '../kit/navigator'
import { RootApp } from './RootApp'
import { startApp } from './start'
import './routes'

export async function run() {
  await startApp()
  // Drawn once, with its first page. Until then the page that loads the app shows the start logo's background.
  await when(() => !!nav.top)
  createRoot(document.getElementById('root') as HTMLElement).render(<RootApp />)

  if (import.meta.env.DEV || import.meta.env.VITE_DEV_ROUTES) {
    const { openAddressedRoute } = await import('./devRoutes')
    openAddressedRoute()
  }
}
