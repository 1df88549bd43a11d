import { beforeEach, expect, test, vi } from 'vitest'
import { appConfig } from '../service/config'
import { subscribeAppEvent } from '../service/events'

type Handler = (payload?: unknown) => void
class FakeSocket {
  connected = false
  handlers = new Map<string, Handler>()
  io = {
    on: (event: string, handler: Handler) => this.handlers.set(`io.${event}`, handler),
    removeAllListeners() {},
    engine: { transport: { close() {} } },
  }
  sent: unknown[] = []
  sendBuffer: unknown[] = []
  isAsleep = false
  constructor(readonly address: string) {}
  on(event: string, handler: Handler) {
    this.handlers.set(event, handler)
  }
  removeAllListeners() {
    this.handlers.clear()
  }
  connect() {}
  disconnect() {
    const wasConnected = this.connected
    this.connected = false
    if (wasConnected) this.handlers.get('disconnect')?.('io client disconnect')
  }
  emit(...event: unknown[]) {
    if (this.isAsleep) this.sendBuffer.push(event)
    else this.sent.push(event)
  }
  happens(event: string, payload?: unknown) {
    this.connected = event === 'connect' || (this.connected && event !== 'disconnect')
    this.handlers.get(event)?.(payload)
  }
}
const sockets: FakeSocket[] = []
vi.mock('socket.io-client', () => ({
  io: (address: string) => {
    const socket = new FakeSocket(address)
    sockets.push(socket)
    return socket
  },
}))
const { socketService } = await import('./SocketService')
socketService.connectSocketWithToken('t')
await vi.waitUntil(() => sockets.length)
const newest = () => sockets.at(-1) as FakeSocket

beforeEach(() => {
  vi.useFakeTimers()
  socketService.closeSocketSession()
  vi.clearAllTimers()
  sockets.length = 0
})

/** The connection fails for this long. Returns the number of attempts. */
function attemptsWithin(minutes: number, fail = (socket: FakeSocket) => socket.happens('connect_error', 'refused')) {
  const before = sockets.length
  let failed: FakeSocket | undefined
  for (let second = 0; second < minutes * 60; second++) {
    if (newest() !== failed) fail((failed = newest()))
    vi.advanceTimersByTime(1_000)
  }
  return sockets.length - before
}

test('a lost connection is tried again after longer and longer pauses, and at once when the user acts', () => {
  socketService.connectSocketWithToken('t')
  newest().happens('connect')
  newest().happens('disconnect')
  vi.advanceTimersByTime(1_000)
  expect(sockets.length).toBe(2)
  expect(attemptsWithin(1)).toBeLessThan(8)
  // The user may be waiting for a reply, so pauses last half a minute at most. They differ, so that not all phones try at the same moment.
  expect(attemptsWithin(10)).toBeGreaterThanOrEqual(20)
  expect(attemptsWithin(10)).toBeLessThan(41)
  for (const act of [() => socketService.sendSocketEvent('message', {}), () => socketService.retrySoon(), () => socketService.resume()]) {
    newest().happens('connect_error', 'refused')
    vi.advanceTimersByTime(6_000)
    const before = sockets.length
    act()
    expect(sockets.length).toBe(before + 1)
    attemptsWithin(1)
  }
})

test('connections that are closed at once count as failures, so that the pauses get longer', () => {
  const closeAtOnce = (socket: FakeSocket) => {
    socket.happens('connect')
    socket.happens('disconnect')
  }
  socketService.connectSocketWithToken('t')
  expect(attemptsWithin(1, closeAtOnce)).toBeLessThan(8)
  newest().happens('connect')
  vi.advanceTimersByTime(60_000)
  newest().happens('disconnect')
  const before = sockets.length
  vi.advanceTimersByTime(1_000)
  expect(sockets.length).toBe(before + 1)
})

test.each([
  ['without a network, which is told to whoever waits for a reply', { onLine: false }, {}, true],
  ['out of sight', { onLine: true }, { hidden: true }, false],
])('nothing is tried %s, until that changes', async (_case, navigator, document, isTold) => {
  let told = false
  const end = subscribeAppEvent('socketIOConnectError', () => {
    told = true
  })
  socketService.connectSocketWithToken('t')
  newest().happens('connect')
  vi.stubGlobal('navigator', navigator)
  vi.stubGlobal('document', document)
  newest().happens('disconnect')
  await vi.advanceTimersByTimeAsync(600_000)
  expect([sockets.length, told]).toEqual([1, isTold])
  vi.unstubAllGlobals()
  socketService.resume()
  expect(sockets.length).toBe(2)
  end()
})

test('after a logout nothing reconnects', () => {
  socketService.connectSocketWithToken('t')
  newest().happens('connect')
  socketService.closeSocketSession()
  vi.advanceTimersByTime(100_000)
  socketService.reconnectSocket()
  expect(sockets.length).toBe(1)
})

test('a server line chosen during an attempt is taken up as soon as the attempt succeeds', () => {
  socketService.connectSocketWithToken('t')
  appConfig.serverChannel = 'channel1'
  socketService.restartSocketConnection()
  expect(sockets.length).toBe(1)
  newest().happens('connect')
  expect(sockets.length).toBe(2)
  expect(newest().address).not.toBe(sockets[0]?.address)
  appConfig.serverChannel = 'channel0'
})

test('sending without a connection says so and sends nothing later', () => {
  socketService.connectSocketWithToken('t')
  expect(socketService.sendSocketEvent('message', { inputContent: 'Hi' })).toBe(false)
  newest().happens('connect')
  expect(newest().sent).toEqual([])
  expect(socketService.sendSocketEvent('message', { roleId: 12345678901234567890n })).toBe(true)
  expect(newest().sent).toEqual([['message', '{"roleId":12345678901234567890}']])
})

test('a connection that died while the phone slept takes nothing, also not later', () => {
  socketService.connectSocketWithToken('t')
  newest().happens('connect')
  newest().isAsleep = true
  expect(socketService.sendSocketEvent('message', { inputContent: 'Hi' })).toBe(false)
  expect(newest().sendBuffer).toEqual([])
})

test('a connection that slept for an hour is made anew, one that was left for a moment stays', () => {
  socketService.connectSocketWithToken('t')
  newest().happens('connect')
  for (const [minutes, connections] of [
    [1, 1],
    [60, 2],
  ] as const) {
    vi.setSystemTime(Date.now() + minutes * 60_000)
    socketService.resume()
    expect(sockets.length).toBe(connections)
  }
})

test('replies and errors reach their listeners; a payload of the wrong form reaches nobody', () => {
  const heard: unknown[] = []
  const endings = [
    socketService.replies.listen('message', (messages) => heard.push(['message', messages.length])),
    socketService.replies.listen('dream_make', (jobId) => heard.push(['dream_make', jobId])),
    socketService.replies.listen('message_error', (error) => heard.push(['message_error', error])),
    socketService.errors.listen((error) => heard.push(error.code)),
  ]
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  socketService.connectSocketWithToken('t')
  const socket = newest()
  socket.happens('connect')
  socket.happens('message', JSON.stringify({ code: 8200 }))
  socket.happens('dream_make', JSON.stringify({ code: 8200, data: 42 }))
  socket.happens('dream_make_callback', JSON.stringify({ code: 1030, msg: 'No paper left' }))
  socket.happens('message_error', { code: 3022, data: 'c1' })
  for (const wrong of [{ code: 8200 }, 'no json', '[1]', JSON.stringify({ code: '8200' })]) socket.happens('message', wrong)
  for (const end of endings) end()
  expect(heard).toEqual([['message', 0], ['dream_make', '42'], 1030, ['message_error', { code: 3022, msg: undefined, data: 'c1' }]])
})
