import { observer } from 'mobx-react-lite'
import { chatTextSize } from '../../chat/messages/chatTextSize'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { hapticTap } from '../../phone/haptics'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { dismissKeyboard, tapRegion } from '../../ui/forms/keyboard'
import { TextField } from '../../ui/forms/TextField'
import { FadingEdgeScrollView } from '../../ui/panels/FadingEdgeScrollView'
import { plate } from '../../ui/theme/decorations'
import type { PlayOption, PlayOptions } from '../session/replies'
import type { CocPlayController } from './CocPlayController'
import styles from './OptionsPanel.module.css'

const longest = 512
const textRows = 3
const afterKeyboard = 300

/** At most three texts, followed by the throw of a die. */
const rowsOf = (options: readonly PlayOption[] = []) => [
  ...options.filter((option) => 'text' in option).slice(0, textRows),
  ...options.filter((option) => 'die' in option),
]

/** The rows have a fixed height: a long text gets smaller, and can be scrolled if it still does not fit. */
function fitRow(text: HTMLElement | null) {
  const overflows = () => !!text && text.scrollHeight > text.clientHeight + 1
  if (overflows()) text?.setAttribute('data-dense', '')
  if (overflows()) text?.setAttribute('data-scrolls', '')
}

interface PanelProps {
  play: CocPlayController
  options?: PlayOptions
  close: (chosen?: PlayOption) => void
}

/** A field for the player's own words. They are still there when the panel is opened again. */
const OwnWords = observer(function OwnWords({ play, choose }: { play: CocPlayController; choose: (option: PlayOption) => void }) {
  const submit = (typed: string) => {
    const text = typed.trim()
    if (!text) return
    dismissKeyboard()
    play.after(afterKeyboard, () => choose({ text }))
  }
  const change = (typed: string) => {
    // Some keyboards insert a line break when the user wants to send.
    const isLineBroken = typed === `${play.inputText}\n`
    play.onInputChanged(typed)
    if (isLineBroken) submit(typed)
  }
  return (
    <div className={styles.words} {...tapRegion}>
      <AssetImage className={styles.icon} name="assets/images/play/world_book_coc_play_options_input.png" />
      <div className={styles.field}>
        <div className={styles.measure} aria-hidden>
          {play.inputText}{' '}
        </div>
        <TextField
          className={styles.input}
          multiline
          value={play.inputText}
          hint={translate('worldbook_coc_play_input_placeholder')}
          maxLength={longest}
          actionKey="send"
          onAction={submit}
          onChanged={change}
        />
      </div>
    </div>
  )
})

const OptionsPanel = observer(function OptionsPanel({ play, options, close }: PanelProps) {
  const choose = (option: PlayOption) => {
    void hapticTap('light')
    close(option)
  }
  return (
    <section
      className={styles.panel}
      style={{
        ...plate('assets/images/play/world_book_coc_play_options_bg.png'),
        ...chatTextSize(),
      }}
    >
      <FadingEdgeScrollView axis="vertical" fadeFrom={0.5} className={styles.prompt}>
        <div className={styles.promptScroll}>
          <p>{options?.prompt}</p>
        </div>
      </FadingEdgeScrollView>
      {rowsOf(options?.options).map((option, index) => (
        <PressFade key={index} className={styles.row} onPressed={() => choose(option)}>
          <AssetImage className={styles.icon} name="assets/images/play/world_book_coc_play_options_option.png" />
          <span ref={fitRow} className={styles.text}>
            {'die' in option ? translate('world_book_chat_dice') : option.text}
          </span>
        </PressFade>
      ))}
      <OwnWords play={play} choose={choose} />
    </section>
  )
})

/** The player's next move. */
export async function chooseMove(play: CocPlayController) {
  const { options } = play
  const chosen = await nav.openDialog<PlayOption>(({ close }) => <OptionsPanel play={play} options={options} close={close} />, {
    barrier: 0.6,
    label: options?.prompt || translate('worldbook_coc_play_input_placeholder'),
  })
  if (!chosen) return
  if ('die' in chosen) play.throwDice(chosen.die)
  else play.sendText(chosen.text)
}
