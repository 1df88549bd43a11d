import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { audioPlayer } from '../../phone/audio'
import { VoiceRecord } from '../../records/character'
import { CharacterCreateRequest, CharacterUpdateRequest } from '../../records/characterRequests'
import { CharacterVoiceController } from './CharacterVoiceController'

interface Request {
  url: string
  init: RequestInit
  reply: (data: unknown) => Promise<void>
}
let requests: Request[]
const settle = () => new Promise((done) => setTimeout(done))

beforeEach(() => {
  requests = []
  vi.stubGlobal(
    'fetch',
    (url: string, init: RequestInit) =>
      new Promise<Response>((answer) => {
        const reply = async (data: unknown) => {
          answer(new Response(JSON.stringify({ code: 8200, data }), { headers: { 'Content-Type': 'application/json' } }))
          await settle()
        }
        requests.push({ url, init, reply })
      }),
  )
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})
const voicesNamed = (...names: string[]) => ({ list: names.map((name) => ({ id: name, name })) })
const names = ({ items }: CharacterVoiceController) => items.map(({ name }) => name)

test('a late reply for the old filter never lands in the new list', async () => {
  const voices = new CharacterVoiceController({ requestData: CharacterCreateRequest.of({ aiSex: 'female' }) })
  void voices.loadOnce()
  voices.selectFilter('male')
  const [female, male] = requests as [Request, Request]
  expect([female.url, male.url].map((url) => new URL(url, 'http://api').searchParams.get('sex'))).toEqual(['FEMALE', 'MALE'])
  await male.reply(voicesNamed('Oak'))
  await female.reply(voicesNamed('Alto'))
  expect(names(voices)).toEqual(['Oak'])
})

test.each([
  ['plays the packaged sample first', { voiceId: 'v-oak', auditionUrl: 'https://voices/oak' }, 'voices/v-oak.mp3', 'playing'],
  ['plays the sample of the back end', { voiceId: 'v-none', auditionUrl: 'https://voices/none' }, 'https://voices/none', 'loadding'],
])('%s, and stops at the second tap', (_case, json, address, state) => {
  const play = vi.spyOn(audioPlayer, 'play').mockImplementation((_address, report) => {
    report('loadding')
    return () => {}
  })
  const stop = vi.spyOn(audioPlayer, 'stop')
  const voices = new CharacterVoiceController({})
  const voice = VoiceRecord.of({ id: '1', ...json })
  voices.toggleSample(voice)
  expect([play.mock.lastCall?.[0].endsWith(address), voices.playbackOf(voice)]).toEqual([true, state])
  voices.toggleSample(voice)
  expect([play.mock.calls.length, stop.mock.calls.length]).toEqual([1, 2])
})

test('the chosen voice is saved with an edited character', async () => {
  const home = vi.spyOn(nav, 'closeRoutesUntil').mockReturnValue()
  const voices = new CharacterVoiceController({
    requestData: CharacterUpdateRequest.of({ id: 'c1', voice: VoiceRecord.of({ id: 'old' }) }),
  })
  expect(voices.selected?.id).toBe('old')
  voices.selected = VoiceRecord.of({ id: 'new' })
  const saved = voices.confirm()
  await requests[0]?.reply({ id: 'c1' })
  await saved
  expect(JSON.parse(String(requests[0]?.init.body))).toEqual({ id: 'c1', speechId: 'new', visible: 'NO' })
  expect(home).toHaveBeenCalled()
})
