import { when } from 'mobx'
import { fetchEntry, openCreation } from '../creations/entries'
import { translate } from '../i18n/translate'
import { isNotBlank, parseAddress } from '../kit/text'
import type { CharacterRecord } from '../records/character'
import type { WorldBookRecord } from '../records/worldBook'
import { ApiError, unknownError } from '../service/api/result'
import { postAppEvent } from '../service/events'
import { sessionService } from '../session/SessionService'
import { pendingInvitation } from '../signin/userInfo/pendingInvitation'
import { whileLoading } from '../ui/feedback/loadingOverlay'
import { fetchShareTarget } from './api'

const shareLinkExpiredError = new ApiError(() => translate('share_link_expired_notice'), -1001)

/** Follows a scanned or opened link. Returns an error to show if it leads nowhere. */
export async function resolveShareLink(link: string): Promise<ApiError | undefined> {
  if (!link) return shareLinkExpiredError
  const query = parseAddress(link, 'https://link')?.searchParams
  const value = (name: string) => query?.getAll(name).at(-1)
  // New users have a session before their profile is complete, and can still enter an invitation then.
  if (sessionService.currentUser?.gender) {
    const shareId = value('uuid')
    return shareId ? whileLoading(findShared(shareId)).then(open) : shareLinkExpiredError
  }
  const code = value('invitationCode')
  if (!isNotBlank(code)) return
  pendingInvitation.code = code
  postAppEvent('invitationCodeParsed')
}
/** A link that has opened the app arrives before the session has started. */
export async function followOpeningLink(link: string) {
  await when(() => sessionService.session?.phase !== 'waiting')
  await resolveShareLink(link)
}

type Found = ApiError | CharacterRecord | WorldBookRecord
async function findShared(shareId: string): Promise<Found> {
  const share = await fetchShareTarget(shareId)
  if (share.error) return share.error
  const reply = share.data?.roleId ? await fetchEntry(share.data) : undefined
  if (!reply) return shareLinkExpiredError
  if (!reply.data) return reply.error ?? unknownError
  return reply.data.verifyState === 'CHECKED' && reply.data.visible === 'PUBLIC' ? reply.data : shareLinkExpiredError
}
function open(found: Found): ApiError | undefined {
  if (found instanceof ApiError) return found
  void openCreation(found)
}
