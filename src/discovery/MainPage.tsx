import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { sessionService } from '../app/SessionService'
import { socketService } from '../app/SocketService'
import { AppButton } from '../ui/controls/AppButton'
import { PageFrame } from '../ui/controls/PageFrame'

export default observer(function MainPage() {
  const [heard, setHeard] = useState<string[]>([])
  useEffect(() => {
    sessionService.startSession()
    return socketService.replies.listen((reply) => {
      if (reply.event === 'message') setHeard((old) => [...old, ...reply.data.map((message) => message.content ?? '')])
    })
  }, [])
  const say = () =>
    socketService.sendSocketEvent('message', { roleId: 'c1', identical: String(Date.now()), inputContent: 'Hello', added: false })
  return (
    <PageFrame leading="none" title={sessionService.currentUser?.id}>
      <AppButton label="Say hello" onPressed={say} />
      {heard.map((line, index) => (
        <p key={`${index}-${line}`}>{line}</p>
      ))}
    </PageFrame>
  )
})
