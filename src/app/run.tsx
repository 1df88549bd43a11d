import { when } from 'mobx'
import { createRoot } from 'react-dom/client'
import { nav } from '../kit/navigator'
import { RootApp } from './RootApp'
import { startApp } from './start'
import './routes'

export async function run() {
  await startApp()
  // Renders only once the first page is known. Until then, index.html shows the background of the start logo.
  await when(() => !!nav.top)
  createRoot(document.getElementById('root') as HTMLElement).render(<RootApp />)

  if (import.meta.env.DEV || import.meta.env.VITE_DEV_ROUTES) {
    const { openAddressedRoute } = await import('./devRoutes')
    openAddressedRoute()
  }
}
