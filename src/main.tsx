import { createRoot } from 'react-dom/client'
import { RootApp } from './app/RootApp'
import { startApp } from './app/start'
import { sessionService } from './session/SessionService'
import './app/routes'

await startApp()
void sessionService.goToStartRoute()
createRoot(document.getElementById('root') as HTMLElement).render(<RootApp />)

if (import.meta.env.DEV || import.meta.env.VITE_DEV_ROUTES) {
  const { openAddressedRoute } = await import('./app/devRoutes')
  openAddressedRoute()
}
