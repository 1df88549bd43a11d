import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { IconButton } from '../../ui/controls/IconButton'
import { tapRegion } from '../../ui/forms/keyboard'
import { TextField } from '../../ui/forms/TextField'
import styles from './MessageInputBar.module.css'

interface MessageInput {
  inputText: string
  onInputChanged: (text: string) => void
  onInputFocus: () => void
  canSend: boolean
  sendInput: () => void
}

const SendButton = observer(function SendButton({ input, onPressed }: { input: MessageInput; onPressed: () => void }) {
  return (
    <IconButton
      className={`${styles.send} ${input.canSend ? styles.ready : ''}`}
      icon="assets/images/icons/icon_send.png"
      label={translate('chat_send')}
      size={22}
      atOnce
      disabled={!input.canSend}
      onPressed={onPressed}
    />
  )
})

/** Call it when a button disappears that was pressed by key: the focus then moves to the input, not to the top of the page. */
export function keepFocusInChat() {
  const { activeElement: pressed } = document
  if (!pressed?.matches('button:focus-visible')) return
  pressed.closest('[data-route]')?.querySelector<HTMLElement>('[data-chat-input] textarea')?.focus({ preventScroll: true })
}

interface MessageInputBarProps {
  input: MessageInput
  hint: string
  className?: string
}
/** The input grows with its text, up to a few lines. */
export const MessageInputBar = observer(function MessageInputBar({ input, hint, className = '' }: MessageInputBarProps) {
  const send = () => {
    keepFocusInChat()
    input.sendInput()
  }
  return (
    <div className={`${styles.bar} ${className}`} data-chat-input {...tapRegion}>
      <div className={styles.box}>
        <div className={styles.measure} aria-hidden>
          {input.inputText}{' '}
        </div>
        <TextField
          className={styles.input}
          multiline
          value={input.inputText}
          hint={hint}
          onChanged={input.onInputChanged}
          onFocus={input.onInputFocus}
        />
      </div>
      <SendButton input={input} onPressed={send} />
    </div>
  )
})
