import { createRoot } from 'react-dom/client'
import { RootApp } from './app/RootApp'
import { sessionService } from './app/SessionService'
import { startApp } from './app/start'
import './routes'

await startApp()
void sessionService.goToStartRoute()
createRoot(document.getElementById('root') as HTMLElement).render(<RootApp />)

if (import.meta.env.DEV || import.meta.env.VITE_DEV_ROUTES) {
  const { openAddressedRoute } = await import('./devRoutes')
  openAddressedRoute()
}
