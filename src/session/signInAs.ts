import { UserRecord } from '../records/user'
import { sessionService } from './SessionService'

/** For tests: somebody is signed in, each time with a session of their own. Without a user nobody is. */
export function signInAs(user?: string | UserRecord) {
  const record = typeof user === 'string' ? UserRecord.of({ id: user }) : user
  sessionService.session = record && { token: `token ${Math.random()}`, user: record, phase: 'running' }
}
