import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController, useRoute } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetImage } from '../../ui/controls/AssetImage'
import { BarColumn } from '../../ui/controls/BarColumn'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { TextField } from '../../ui/forms/TextField'
import { useDiscardQuestion } from '../../ui/overlays/discardQuestion'
import { countCharacters } from '../../ui/text/characters'
import { type DialogueRound, DialogueStyleController, maxDialogueExamplePairs } from './DialogueStyleController'
import styles from './DialogueStylePage.module.css'

export { DialogueStyleController }

const longestLine = 200
/** Longer lines show a counter. */
const longLine = 150

interface LineProps {
  value: string
  hint: string
  mine?: boolean
  onChanged: (text: string) => void
}
/** A text field that looks like a bubble. The return key finishes it if the caret is at the end, and otherwise breaks the line. */
function Line({ value, hint, mine, onChanged }: LineProps) {
  const length = countCharacters(value)
  const endAtReturn = (text: string) => {
    if (text !== `${value}\n`) return text
    dismissKeyboard()
    return value
  }
  return (
    <div className={`${styles.line} ${mine ? styles.mine : ''} ${value ? '' : styles.empty}`} data-text={`${value || hint}\u200b`}>
      <TextField
        multiline
        value={value}
        hint={hint}
        maxLength={longestLine}
        actionKey="done"
        filter={endAtReturn}
        onChanged={onChanged}
        className={styles.field}
      />
      {length >= longLine && (
        <span className={styles.length}>
          {length}/{longestLine}
        </span>
      )}
    </div>
  )
}

interface RoundProps {
  round: DialogueRound
  onRemove?: () => void
}
const DialogueExampleRow = observer(function DialogueExampleRow({ round, onRemove }: RoundProps) {
  return (
    <li className={styles.round}>
      <div className={styles.lines}>
        <Line
          mine
          value={round.userLine}
          hint={translate('custom_character_dialogue_style_placeholder_user')}
          onChanged={(text) => {
            round.userLine = text
          }}
        />
        <Line
          value={round.characterLine}
          hint={translate('custom_character_dialogue_style_placeholder_entity')}
          onChanged={(text) => {
            round.characterLine = text
          }}
        />
      </div>
      {onRemove && (
        <IconButton
          className={styles.remove}
          icon="assets/images/custom_character/custom_character_dialogue_delete.png"
          label={translate('delete')}
          size={20}
          onPressed={onRemove}
        />
      )}
    </li>
  )
})

export default observer(function DialogueStylePage() {
  const style = useController(DialogueStyleController)
  useDiscardQuestion(() => style.hasChanges, useRoute().close)
  return (
    <PageFrame
      title={translate('custom_character_dialogue_style_title')}
      trailing={
        <span className={styles.count}>
          {style.rounds.length}/{maxDialogueExamplePairs}
        </span>
      }
    >
      <BarColumn bar={<AppButton label={translate('save')} disabled={!style.canSave} onPressed={style.save} />}>
        <div className={styles.scroller}>
          <ul className={styles.card}>
            {style.rounds.map((round) => (
              <DialogueExampleRow key={round.key} round={round} onRemove={style.canRemove ? () => style.removeRound(round) : undefined} />
            ))}
          </ul>
          <PressFade className={styles.add} disabled={!style.canAdd} onPressed={style.addRound}>
            <AssetImage name="assets/images/common/add.png" size={18} tint="currentColor" />
            {translate('custom_character_dialogue_style_add')}
          </PressFade>
        </div>
      </BarColumn>
    </PageFrame>
  )
})
