import { translate } from '../../i18n/translate'
import { appConfig } from '../../service/config'

/** Above the beginning of a conversation. Where a shop tells its customers so itself, it need not. */
export const aiNotice = () => (appConfig.isOverseas ? undefined : translate('ai_generated_content_notice'))
