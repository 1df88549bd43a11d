import { createRoot } from 'react-dom/client'
import { RootApp } from './app/RootApp'
import { sessionService } from './app/SessionService'
import { startApp } from './app/start'
import './routes'

await startApp()
void sessionService.goToStartRoute()
createRoot(document.getElementById('root') as HTMLElement).render(<RootApp />)
