import { translate } from '../../i18n/translate'
import { appConfig } from '../../service/config'

/** A notice above the beginning of a conversation. Outside China it is not required, because app stores tell their customers themselves. */
export const aiNotice = () => (appConfig.isOverseas ? undefined : translate('ai_generated_content_notice'))
