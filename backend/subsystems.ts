// Every subsystem declares its requests and events when it is imported.
import './foundation.ts'
import './people/accounts.ts'
import './people/requests.ts'
import './characters/requests.ts'
import './chat/live.ts'
import './chat/requests.ts'
import './worldbooks/requests.ts'
import './discovery/recommend.ts'
