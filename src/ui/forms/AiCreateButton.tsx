import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { IconButton } from '../controls/IconButton'
import { LoadingIndicator } from '../lists/LoadingIndicator'

/** Beside a field's title: has the field written, and turns while that lasts. */
export const AiCreateButton = observer(function AiCreateButton({ isBusy, onPressed }: { isBusy: boolean; onPressed: () => void }) {
  if (isBusy) return <LoadingIndicator size={20} />
  return <IconButton icon="assets/images/world_book/ai_create.png" size={20} label={translate('ai_write')} onPressed={onPressed} />
})
