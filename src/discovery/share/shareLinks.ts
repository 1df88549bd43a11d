import { ApiError, unknownError } from '../../app/api/result'
import { postAppEvent } from '../../app/events'
import { sessionService } from '../../app/SessionService'
import { settings } from '../../app/settings'
import { textByLocale, translate } from '../../i18n/translate'
import { isNotBlank, parseAddress } from '../../kit/text'
import type { CharacterRecord } from '../../records/character'
import type { WorldBookRecord } from '../../records/worldBook'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { fetchShareTarget } from '../api'
import { fetchEntry, openCreation } from '../entries'

export const currentUserShortId = () => sessionService.currentUser?.shortId ?? ''

/** Leads to the service's web page of a share, in the sharer's language and with their invitation. */
export function shareWebLink(shareId: string, invitationCode: string) {
  const language = textByLocale('en', { zh: 'zh', ja: 'ja' })
  const [uuid, code] = [shareId, invitationCode].map(encodeURIComponent)
  return `${settings.webBase}/app/shareWeb?uuid=${uuid}&invitationCode=${code}&language=${language}`
}

const shareLinkExpiredError = new ApiError(() => translate('share_link_expired_notice'), -1001)

/** What a link told before anybody was signed in; the last step of signing up offers it. */
export const pendingInvitation: { code?: string } = {}

/** Follows a scanned or opened link. Yields what the user should be told when it leads nowhere. */
export async function resolveShareLink(link: string): Promise<ApiError | undefined> {
  if (!link) return shareLinkExpiredError
  const query = parseAddress(link, 'https://link')?.searchParams
  const value = (name: string) => query?.getAll(name).at(-1)
  // Somebody new has a session before they have said who they are; their invitation is still wanted then.
  if (sessionService.isSignedIn && sessionService.currentUser?.gender) {
    const shareId = value('uuid')
    return shareId ? whileLoading(findShared(shareId)).then(open) : shareLinkExpiredError
  }
  const code = value('invitationCode')
  if (!isNotBlank(code)) return
  pendingInvitation.code = code
  postAppEvent('invitationCodeParsed')
}

type Found = ApiError | CharacterRecord | WorldBookRecord
async function findShared(shareId: string): Promise<Found> {
  const share = await fetchShareTarget(shareId)
  if (share.error) return share.error
  const reply = share.data?.roleId ? await fetchEntry(share.data) : undefined
  if (!reply) return shareLinkExpiredError
  if (!reply.data) return reply.error ?? unknownError
  return reply.data.verifyState === 'CHECKED' && reply.data.visible === 'YES' ? reply.data : shareLinkExpiredError
}
function open(found: Found): ApiError | undefined {
  if (found instanceof ApiError) return found
  void openCreation(found)
}
