import { expect, test, vi } from 'vitest'
import { register } from '../../kit/registry'
import { UserRecord } from '../../records/user'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { signInAs } from '../../session/signInAs'
import { giftsAsLaidOut, progressOf } from './gifts'
import { InvitationController } from './InvitationController'

fakeBackEnd({ 'GET /invitation/list': [{ coin: '100' }, { coin: 'abc' }, {}] })

test.each([
  [0, 0],
  [1, 0],
  [3, 2],
  [5, 4],
  [6, 6],
  [12, 12],
])('%i friends are %i steps on the way', (friends, steps) => {
  expect(progressOf(friends)).toBe(steps)
})

test('the line of gifts turns at the end of the first row, and the gifts match the promised ones', () => {
  expect(giftsAsLaidOut.map(({ friend }) => friend)).toEqual([1, 2, 3, 4, 5, 10, 9, 8, 7, 6])
  expect(giftsAsLaidOut.reduce((sum, { coins }) => sum + coins, 0)).toBe(1600)
})

test('coins that cannot be read count as 0, and there is no sum before the reply', async () => {
  signInAs(UserRecord.of({ id: 'me', shortId: '42' }))
  const invitation = register(new InvitationController())
  expect([invitation.friends, invitation.coins]).toEqual([undefined, undefined])
  await vi.waitFor(() => expect([invitation.friends, invitation.coins]).toEqual([3, 100]))
  expect(invitation.shareText).toMatch(/NUVR-42$/)
})
