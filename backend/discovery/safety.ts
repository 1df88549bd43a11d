import { findOwnCharacter } from '../characters/records.ts'
import { filledText, languages, oneOf, optional, sources } from '../frame/checks.ts'
import { rest } from '../frame/rest.ts'
import { Refusal } from '../frame/users.ts'
import { findOwnWorld } from '../worldbooks/records.ts'
import { contentRecord } from './content.ts'

const reasons = oneOf(
  'ILLEGAL_OR_POLITICAL_CONTENT',
  'PORNOGRAPHIC_CONTENT',
  'HARMFUL_TO_MINORS',
  'INFRINGEMENT_OF_RIGHTS',
  'MALFUNCTIONING_WORK',
  'OTHER_CONTENT',
)
rest('POST', '/v1/report', { body: { reportType: reasons, roleId: optional(filledText), roleType: sources } }, (viewer) => {
  if (viewer.body.roleId) contentRecord(viewer, viewer.body.roleId, viewer.body.roleType)
})

const appeal = { content: filledText, roleId: filledText, source: sources, language: languages }
const notYours = { en: 'Only its author may appeal', zh: '只有作者可以申诉', ja: '異議を申し立てられるのは作者だけです' }
rest('POST', '/v1/appeal', { body: appeal }, ({ user, body }) => {
  const own = body.source === 'AI_ROLE' ? findOwnCharacter(body.roleId) : findOwnWorld(body.roleId)
  if (own?.owner !== user.id) throw new Refusal(1001, notYours)
  own.changes.verifyState = 'APPEAL'
})
