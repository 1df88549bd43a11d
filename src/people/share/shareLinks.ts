import { textByLocale } from '../../i18n/translate'
import { settings } from '../../service/settings'
import { sessionService } from '../../session/SessionService'

export const currentUserShortId = () => sessionService.currentUser?.shortId ?? ''

/** Leads to the service's web page of a share, in the sharer's language and with their invitation. */
export function shareWebLink(shareId: string, invitationCode: string) {
  const language = textByLocale('en', { zh: 'zh', ja: 'ja' })
  const [uuid, code] = [shareId, invitationCode].map(encodeURIComponent)
  return `${settings.webBase}/app/shareWeb?uuid=${uuid}&invitationCode=${code}&language=${language}`
}
