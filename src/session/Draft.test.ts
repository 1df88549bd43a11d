import { expect, test } from 'vitest'
import { Draft } from './Draft'
import { signInAs } from './signInAs'

test('a draft keeps its id when the session ends under it, and the next one at its place has another', () => {
  signInAs('ann')
  const draft = new Draft('new world')
  const { id } = draft
  signInAs()
  draft.end()
  signInAs('ann')
  const again = new Draft('new world')
  expect(again.id).toBe(id)
  again.end()
  // The closing page may still ask for its draft during the transition.
  expect(again.id).toBe(id)
  expect(new Draft('new world').id).not.toBe(id)
})
