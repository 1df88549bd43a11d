import { isJapaneseLocale, type TextKey, translate } from '../../i18n/translate'
import type { WebDocKind } from '../../records/enums'
import { inWebBase, settings } from '../../service/settings'

const addresses = settings.documents
export const homePage = addresses.homePage

const documents: Partial<Record<WebDocKind, { title: TextKey | 'Discord'; address: () => string }>> = {
  PP: { title: 'privacy_policy', address: () => inWebBase(translate('privacy_policy_url')) },
  SA: { title: 'terms_of_service', address: () => inWebBase(translate('terms_of_service_url')) },
  SCT: { title: 'legal_notice_tcommerce', address: () => addresses.legalNotice },
  CREATION_RULES: { title: 'creation_notice_title', address: () => addresses.creationRules },
  PUBLISH_GUIDE: { title: 'public_creation_statement_title', address: () => addresses.publishGuide },
  discord: { title: 'Discord', address: () => (isJapaneseLocale() ? addresses.japaneseCommunity : addresses.community) },
}

export const webDocUrl = (kind: WebDocKind) => documents[kind]?.address()
export function webDocTitle(kind: WebDocKind) {
  const title = documents[kind]?.title
  return title === 'Discord' || !title ? title : translate(title)
}
