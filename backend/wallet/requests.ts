import { characterRecord } from '../characters/records.ts'
import { paged } from '../frame/checks.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { daysAgo, type Json, now, perUser, type User, type Viewer } from '../frame/users.ts'
import { userRecord } from '../people/records.ts'
import { worldRecord } from '../worldbooks/records.ts'

/** The day on which the user has last claimed the free sheets. Users with an earlier account have already done so today. */
const claims = perUser((user) => ({ day: user.returning ? today() : '' }))
const today = () => now().slice(0, 10)
const hasClaimed = (user: User) => claims(user).day === today()

rest('GET', '/v1/photo/paper/check', {}, ({ user }) => hasClaimed(user))
rest('POST', '/v1/photo/paper/daily', {}, ({ user }) => {
  if (hasClaimed(user)) return false
  claims(user).day = today()
  const paper = user.record.photoPaper as { limitedCount: number }
  paper.limitedCount += Number(user.record.dailyPhotoQuota)
  return true
})

interface Bill {
  type: string
  amount: number
  roleSource: 'AI_ROLE' | 'WORLD_BOOK' | 'OTHER'
  /** Whom it was for, in turn. */
  about?: string[]
}
const kinds: Bill[] = [
  { type: 'DREAM', amount: 2, roleSource: 'AI_ROLE', about: ['odile', 'nova-quill', 'hana'] },
  { type: 'ROLE_INCOME', amount: 35, roleSource: 'AI_ROLE', about: ['hana', 'leo-vance'] },
  { type: 'INVITATION_INCREASE', amount: 200, roleSource: 'OTHER', about: ['p-greta', 'p-vesper', 'p-sol'] },
  { type: 'MEMORY_BANK', amount: 120, roleSource: 'WORLD_BOOK', about: ['the-last-lighthouse'] },
  { type: 'ACTIVITY_INCREASE', amount: 50, roleSource: 'OTHER' },
  { type: 'MEMORY_BANK', amount: 120, roleSource: 'AI_ROLE', about: ['leo-vance', 'odile', 'nova-quill'] },
  { type: 'PHOTO_PAPER', amount: 300, roleSource: 'OTHER' },
]
const goods = { id: 'paper-30', amount: 300, count: 30, coinType: 'PHOTO_PAPER', showState: 'SHOW', productName: 'Photo paper', version: 1 }

function billRecord(viewer: Viewer, index: number): Json {
  const { type, amount, roleSource, about: turns = [''] } = kinds[index % kinds.length] as Bill
  const about = turns[Math.floor(index / kinds.length) % turns.length] as string
  const time = daysAgo(index * 1.7 + 0.2)
  const aiRole = roleSource === 'AI_ROLE' ? characterRecord(viewer, about) : null
  const worldBook = roleSource === 'WORLD_BOOK' ? worldRecord(viewer, about) : null
  const other = type === 'PHOTO_PAPER' ? goods : about && roleSource === 'OTHER' ? userRecord(viewer, about) : null
  return {
    id: `bill-${index}`,
    type,
    amount,
    roleSource,
    roleId: about,
    userId: viewer.user.id,
    aiRole,
    worldBook,
    accessoryMap: aiRole ?? worldBook ?? other,
    createTime: time,
    updateTime: time,
    deleted: 'NO',
    version: 1,
  }
}
rest('GET', '/v1/bill/page', { query: paged }, (viewer) => {
  const bills = Array.from({ length: viewer.user.returning ? 46 : 0 }, (_, index) => index)
  return pageOf(bills, viewer.query, (index) => billRecord(viewer, index))
})

const guests = ['p-greta', 'p-vesper', 'p-sol']
rest('GET', '/v1/invitation/list', {}, (viewer) =>
  (viewer.user.returning ? guests : []).map((id, index) => ({
    fromUserId: viewer.user.id,
    toUserId: id,
    toUser: userRecord(viewer, id),
    coin: String([200, 100, 100][index]),
    createTime: daysAgo(20 + index * 9),
    updateTime: daysAgo(20 + index * 9),
    deleted: 'NO',
    version: 1,
  })),
)
