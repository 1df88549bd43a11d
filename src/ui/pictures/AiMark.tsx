import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { appConfig } from '../../service/config'

/** Generated pictures have to be marked only in China. */
export const showsAiMark = () => !appConfig.isOverseas

export const AiMarkText = observer(function AiMarkText({ className }: { className?: string }) {
  return showsAiMark() ? <span className={className}>{translate('ai_generated_content')}</span> : null
})
