import { characterRecord, memory, publicCharacters } from '../characters/records.ts'
import { paged } from '../frame/checks.ts'
import { pageOf, rest } from '../frame/rest.ts'
import { daysAgo, type Json, perUser, Refusal, type Viewer } from '../frame/users.ts'
import { isWorld, worldRecord } from '../worldbooks/records.ts'

interface Scroll {
  id: string
  about: string
  state: 'ACTIVE' | 'FREEZE' | 'EXPIRE'
  begun: number
  ends: number
}
const states = ['ACTIVE', 'FREEZE', 'EXPIRE'] as const
const first = ['odile', 'hana', 'leo-vance', 'the-last-lighthouse', 'the-sealed-room']

const scrolls = perUser((user): Scroll[] => {
  if (!user.returning) return []
  const others = publicCharacters.map(({ id }) => id).filter((id) => !first.includes(id))
  return [...first, ...others.slice(0, 19)].map((about, index) => {
    const state = states[index % states.length] as Scroll['state']
    const ends = { ACTIVE: -12, FREEZE: 4, EXPIRE: 60 }[state] + index / 10
    return { id: `scroll-${user.id}-${index + 1}`, about, state, begun: ends + 30, ends }
  })
})

memory.isActive = (user, characterId) => scrolls(user).some(({ about, state }) => about === characterId && state === 'ACTIVE')

function scrollRecord(viewer: Viewer, { id, about, state, begun, ends }: Scroll): Json {
  const ofWorld = isWorld(about)
  return {
    id,
    roleId: about,
    roleSource: ofWorld ? 'WORLD_BOOK' : 'AI_ROLE',
    aiRole: ofWorld ? null : characterRecord(viewer, about),
    worldBook: ofWorld ? worldRecord(viewer, about) : null,
    memoryBankState: state,
    subscribeState: state === 'ACTIVE' ? 'RENEW' : 'CANCELLED',
    amount: 120,
    timeLimit: 30,
    expireTime: 30,
    expireDateTime: daysAgo(ends),
    createTime: daysAgo(begun),
    updateTime: daysAgo(begun),
    deleted: 'NO',
    version: 1,
  }
}

const gone = { en: 'This scroll no longer exists', zh: '该卷轴已不存在', ja: 'この巻物はもうありません' }
function needScroll({ user, params }: Viewer & { params: Record<string, string> }): Scroll {
  const scroll = scrolls(user).find(({ id }) => id === params.id)
  if (!scroll) throw new Refusal(1004, gone)
  return scroll
}
rest('GET', '/v1/memory/bank/page', { query: paged }, (viewer) =>
  pageOf(scrolls(viewer.user), viewer.query, (scroll) => scrollRecord(viewer, scroll)),
)
rest('GET', '/v1/memory/bank/:id', {}, (viewer) => scrollRecord(viewer, needScroll(viewer)))
rest('DELETE', '/v1/memory/bank/:id', {}, (viewer) => {
  const scroll = needScroll(viewer)
  const own = scrolls(viewer.user)
  own.splice(own.indexOf(scroll), 1)
  return { ...scrollRecord(viewer, scroll), deleted: 'YES' }
})
