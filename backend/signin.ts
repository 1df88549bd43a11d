import { filledText, optional, text } from './frame/checks.ts'
import { rest } from './frame/rest.ts'
import { signIn } from './frame/users.ts'

rest('POST', '/v1/login', { body: { account: filledText, source: filledText, channel: optional(text) }, open: true }, ({ body }) => {
  const { user, isNew } = signIn(body.account)
  return { ...user.record, token: user.token, actionType: isNew ? 'SIGNUP' : 'SIGNIN' }
})
