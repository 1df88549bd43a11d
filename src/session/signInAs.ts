import { UserRecord } from '../records/user'
import { sessionService } from './SessionService'

/** For tests: signs somebody in, each time with a new session. Without an argument, nobody is signed in. */
export function signInAs(user?: string | UserRecord) {
  const record = typeof user === 'string' ? UserRecord.of({ id: user }) : user
  sessionService.session = record && { token: `token ${Math.random()}`, user: record, phase: 'running' }
}
