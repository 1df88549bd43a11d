import { filledText, text, truth } from './frame/checks.ts'
import { live, send } from './frame/live.ts'
import { now } from './frame/users.ts'

let lastId = 0
live('message', { roleId: filledText, identical: text, inputContent: text, added: truth }, (user, { roleId, identical, inputContent }) => {
  const message = (type: string, content: string) => ({
    id: `m${++lastId}`,
    roleId,
    userId: user.id,
    identical,
    type,
    content,
    chatTime: now(),
  })
  send(user, 'message', [message('USER', inputContent), message('ASSISTANT', `You said: ${inputContent}`)])
})
