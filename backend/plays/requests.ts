import { refuseBlocked } from '../chat/live.ts'
import { conversationById, conversationWith } from '../chat/store.ts'
import { filledText } from '../frame/checks.ts'
import { refuse, wait } from '../frame/control.ts'
import { rest } from '../frame/rest.ts'
import { Refusal, type Viewer } from '../frame/users.ts'
import { spendPaper } from '../wallet/paper.ts'
import { mapsOf, storyOf } from '../worldbooks/chapters.ts'
import { backgroundsOf, worldRecord } from '../worldbooks/records.ts'

const gone = { en: 'This story no longer exists', zh: '该故事已不存在', ja: 'この物語はもうありません' }
function needWorld(viewer: Viewer, id: string) {
  const record = worldRecord(viewer, id)
  if (!record) throw new Refusal(1004, gone)
  refuseBlocked(record)
}

/** The whole story from its first page. */
rest('DELETE', '/v1/world/conversation/:id', {}, (viewer) => {
  const id = viewer.params.id as string
  needWorld(viewer, id)
  conversationWith(viewer.user, id)?.messages.splice(0)
  Object.assign(storyOf(viewer.user, id), { current: 0, begun: false, completed: false })
})
/** The chapter that begins with this message. */
const chapterStart = { id: filledText, conversationId: filledText, playerCardId: filledText }
rest('DELETE', '/v1/chat/reset/chapter', { query: chapterStart }, (viewer) => {
  const { id, conversationId } = viewer.query
  const conversation = conversationById(viewer.user, conversationId)
  const start = conversation?.messages.findIndex((message) => message.id === id && message.prompt) ?? -1
  if (!conversation || start < 0) throw new Refusal(1004, gone)
  needWorld(viewer, conversation.roleId)
  const story = storyOf(viewer.user, conversation.roleId)
  if (conversation.messages[start]?.chapter !== story.current) {
    refuse(`${id} began a chapter that was left`, viewer.user.token)
    throw new Refusal(1004, gone)
  }
  conversation.messages.splice(start)
  Object.assign(story, { begun: false, completed: false })
})

rest('POST', '/v1/world/background', { body: { roleId: filledText, image: filledText } }, (viewer) => {
  const { roleId, image } = viewer.body
  needWorld(viewer, roleId)
  const background = { id: `bg-${roleId}`, image }
  backgroundsOf(viewer.user).set(roleId, background)
  return background
})
rest('DELETE', '/v1/world/background/:id', {}, ({ user, params }) => void backgroundsOf(user).delete(params.id as string))

const unlockSheets = 2
/** Unlocking costs something only once, however often it is requested. */
rest('POST', '/v1/coc/chapter/unlock-map/:id', {}, async ({ user, params }) => {
  const maps = mapsOf(user)
  const id = params.id as string
  if (!maps.has(id)) spendPaper(user, unlockSheets)
  maps.add(id)
  await wait(2600)
  return 'YES'
})
