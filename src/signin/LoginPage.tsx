import { apiPost } from '../app/api/ApiService'
import { recordOf } from '../app/api/envelope'
import { sessionService } from '../app/SessionService'
import { LoginResult, UserRecord } from '../records/user'
import { AppButton } from '../ui/controls/AppButton'
import { PageFrame } from '../ui/controls/PageFrame'

async function signIn() {
  const reply = await apiPost('/v1/login', recordOf(LoginResult), { account: 'first', source: 'DEVICE' })
  if (reply.error) return
  sessionService.adopt(reply.data.token ?? '', UserRecord.of({ id: reply.data.id, gender: 'FEMALE' }))
  void sessionService.goToStartRoute()
}
export default function LoginPage() {
  return (
    <PageFrame leading="none" title="Nuvra">
      <AppButton label="Sign in" onPressed={signIn} />
    </PageFrame>
  )
}
