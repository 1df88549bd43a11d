import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { IconButton } from '../controls/IconButton'

/** Stands beside a field's title and lets the AI write the field. It turns while that lasts. */
export const AiCreateButton = observer(function AiCreateButton(props: { isBusy: boolean; onPressed: () => void }) {
  return <IconButton icon="assets/images/world_book/ai_create.png" size={20} label={translate('ai_write')} {...props} />
})
