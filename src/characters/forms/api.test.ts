import { afterEach, expect, test } from 'vitest'
import { CharacterCreateRequest } from '../../records/characterRequests'
import { ApiService } from '../../service/api/ApiService'
import { fakeBackEnd, noConnection } from '../../service/fakeBackEnd'
import { forgetTexts } from '../../service/unsentTexts'
import { signInAs } from '../../session/signInAs'
import { UnsentTexts } from '../../session/UnsentTexts'
import { createCharacter } from './api'

const backEnd = fakeBackEnd({
  'GET /ai/role/page': { list: [] },
  'POST /ai/role/complete': { id: 'another' },
  'PUT /ai/role/update': ({ body }) => body,
})
afterEach(() => forgetTexts('mira'))

const ada = { aiName: 'Ada', aiSex: 'female', jobId: 'j1', race: 'Human', labelNames: 'Sea' } as const

test.each([
  ['a sandbox takes its new name', 'SANDBOX', { aiName: 'Ada’s tram' }, ['c1', { aiName: 'Ada’s tram' }]],
  ['a character with another name is another one', 'NORMAL', { aiName: 'Bea' }, ['another']],
  ['a character loses what was emptied', 'NORMAL', { race: '', labelNames: '' }, ['c1', { race: '', labelNames: [] }]],
] as const)('sent again after its reply was lost, %s', async (_case, aiRoleType, changes, expected) => {
  signInAs('mira')
  ApiService.userId = 'mira'
  new UnsentTexts('new character').keepTyped('Ada')
  const send = (written: object) => createCharacter(CharacterCreateRequest.of({ ...ada, aiRoleType, ...written }), 'new character')
  const answers = { ...backEnd.answers, 'GET /ai/role/page': { list: [{ id: 'c1', aiName: 'Ada' }] } }
  backEnd.answers['POST /ai/role/complete'] = () => {
    backEnd.answers.GET = noConnection
    delete backEnd.answers['GET /ai/role/page']
    return noConnection()
  }
  expect((await send({})).error).toBeDefined()
  backEnd.answers = answers
  expect([(await send(changes)).data?.id, ...backEnd.sent]).toMatchObject(expected)
})
