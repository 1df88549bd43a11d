import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { showReportReasonSheet } from '../../people/reports/reports'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import type { ChatController } from './ChatController'
import { type MoreFeature, showMoreFeaturesSheet } from './MoreFeaturesSheet'
import { askAndResetSession } from './resetDialogs'

/** What can be done with a whole chat. */
export function openChatOptions(chat: ChatController) {
  const reset: MoreFeature = {
    label: () => translate('world_book_session_reset'),
    icon: 'assets/images/common/more_feature_chat_restart.png',
    run: () => chat.runUnlessBlocked(() => askAndResetSession(chat)),
  }
  const report: MoreFeature = {
    label: () => translate('report'),
    icon: 'assets/images/common/more_feature_report.png',
    run: () => showReportReasonSheet(chat.character?.id, 'AI_ROLE'),
  }
  const memory: MoreFeature = {
    label: () => translate('character_more_feature_memory_management'),
    icon: 'assets/images/common/more_feature_memory_management.png',
    run: () => nav.openRoute('/memory_management'),
  }
  dismissKeyboard()
  return showMoreFeaturesSheet({ tiles: [reset, report], groups: [[memory]] })
}
