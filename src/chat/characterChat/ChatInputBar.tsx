import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { translate } from '../../i18n/translate'
import { IconButton } from '../../ui/controls/IconButton'
import { TextField } from '../../ui/forms/TextField'
import type { TextElement } from '../../ui/forms/useTextField'
import type { ChatController } from './ChatController'
import styles from './ChatInputBar.module.css'
import { chatWord } from './words'

const SendButton = observer(function SendButton({ chat, onPressed }: { chat: ChatController; onPressed: () => void }) {
  return (
    <IconButton
      className={`${styles.send} ${chat.canSend ? styles.ready : ''}`}
      icon="assets/images/icons/icon_send.png"
      label={chatWord('send')}
      size={22}
      disabled={!chat.canSend}
      onPressed={onPressed}
    />
  )
})

/** The input grows with its text, up to a few lines. */
export const ChatInputBar = observer(function ChatInputBar({ chat }: { chat: ChatController }) {
  const field = useRef<TextElement>(null)
  const isComposing = useRef(false)
  const send = () => {
    // What a Japanese or Chinese keyboard is still composing belongs to the message.
    if (isComposing.current) {
      field.current?.blur()
      field.current?.focus({ preventScroll: true })
    }
    chat.sendInput()
  }
  const name = chat.character?.aiName ?? ''
  return (
    <div className={styles.bar} data-chat-input>
      <div
        className={styles.box}
        onCompositionStart={() => {
          isComposing.current = true
        }}
        onCompositionEnd={() => {
          isComposing.current = false
        }}
      >
        <div className={styles.measure} aria-hidden>
          {chat.inputText}{' '}
        </div>
        <TextField
          ref={field}
          className={styles.input}
          multiline
          value={chat.inputText}
          hint={translate('chat_placeholder_prefix') + name + translate('chat_placeholder_suffix')}
          onChanged={chat.onInputChanged}
          onFocus={chat.onInputFocus}
        />
      </div>
      <SendButton chat={chat} onPressed={send} />
    </div>
  )
})
