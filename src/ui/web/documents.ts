import { settings } from '../../app/settings'
import { isJapaneseLocale, type TextKey, translate } from '../../i18n/translate'
import type { WebDocKind } from '../../records/enums'

const env = import.meta.env as Record<string, string | undefined>
const inWebBase = (path: string) => URL.parse(path, settings.webBase)?.href ?? path

/** Where the service's documents are published. Each can be set when building. */
const addresses = {
  homePage: env.VITE_HOME_PAGE ?? inWebBase('/welcome'),
  legalNotice: env.VITE_LEGAL_NOTICE ?? inWebBase('/legal-notice'),
  creationRules: env.VITE_CREATION_RULES ?? inWebBase('/creation-rules'),
  publishGuide: env.VITE_PUBLISH_GUIDE ?? inWebBase('/publish-guide'),
  community: env.VITE_COMMUNITY ?? inWebBase('/community'),
  japaneseCommunity: env.VITE_COMMUNITY_JA ?? inWebBase('/community-ja'),
}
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
