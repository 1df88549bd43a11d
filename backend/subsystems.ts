// Every subsystem declares its requests and events when it is imported.
import './foundation.ts'
import './signin.ts'
import './chat.ts'
