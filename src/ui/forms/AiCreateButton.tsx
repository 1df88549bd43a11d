import { observer } from 'mobx-react-lite'
import { wordsOf } from '../../i18n/words'
import { IconButton } from '../controls/IconButton'
import { LoadingIndicator } from '../lists/LoadingIndicator'

const word = wordsOf({ write: { en: 'Write with AI', zh: 'AI 生成', ja: 'AIで作成' } })

/** Beside a field's title: has the field written, and turns while that lasts. */
export const AiCreateButton = observer(function AiCreateButton({ isBusy, onPressed }: { isBusy: boolean; onPressed: () => void }) {
  if (isBusy) return <LoadingIndicator size={20} />
  return <IconButton icon="assets/images/world_book/ai_create.png" size={20} label={word('write')} onPressed={onPressed} />
})
