import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { translate } from '../../i18n/translate'
import { PressFade } from '../../ui/controls/PressFade'
import { RadioControl } from '../../ui/controls/SelectableControl'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import type { ChatController } from './ChatController'
import { resetSession } from './messageOperations'
import styles from './resetDialogs.module.css'

const deletionWarning = (name: string) => translate('reset_session_prefix_prompt') + name + translate('reset_session_suffix_prompt')

interface MemoryChoiceProps {
  name: string
  onChosen: (keeps: boolean) => void
}
/** Whether the character keeps what it remembers; it does unless the user says otherwise. */
const MemoryChoicePanel = observer(function MemoryChoicePanel({ name, onChosen }: MemoryChoiceProps) {
  const [keeps, setKeeps] = useState(true)
  const option = (value: boolean, label: string) => (
    <PressFade
      className={styles.option}
      role="radio"
      aria-checked={keeps === value}
      onPressed={() => {
        setKeeps(value)
        onChosen(value)
      }}
    >
      <RadioControl selected={keeps === value} />
      <span>{label}</span>
    </PressFade>
  )
  return (
    <div className={styles.choice} role="radiogroup">
      <p className={styles.warning}>{deletionWarning(name)}</p>
      {option(true, translate('save_memory_prefix_title') + name + translate('save_memory_suffix_title'))}
      {option(false, translate('clear_memory_prefix_title') + name + translate('clear_memory_suffix_title'))}
    </div>
  )
})

const ResetFinalConfirmation = observer(function ResetFinalConfirmation({ name, keepsMemory }: { name: string; keepsMemory: boolean }) {
  if (keepsMemory)
    return (
      <p className={styles.warning}>
        {translate('final_confirmation_with_save_memory_prefix') + name + translate('final_confirmation_with_save_memory_suffix')}
      </p>
    )
  return (
    <p className={styles.warning}>
      {translate('final_confirmation_with_clear_memory_prefix') + name + translate('final_confirmation_with_clear_memory_infix')}
      <strong className={styles.emphasis}>{translate('final_confirmation_with_clear_memory')}</strong>
      {translate('final_confirmation_with_clear_memory_suffix')}
    </p>
  )
})

/** Asks twice, then deletes the chat's history. */
export async function askAndResetSession(chat: ChatController) {
  const { character } = chat
  if (!character) return
  const name = character.aiName ?? ''
  const hasMemory = character.isMemoryOn
  let keepsMemory = true
  const choose = (keeps: boolean) => {
    keepsMemory = keeps
  }
  const first = await showConfirmDialog({
    title: translate('reset_session_title_prefix') + name + translate('reset_session_title_suffix'),
    content: hasMemory ? <MemoryChoicePanel name={name} onChosen={choose} /> : deletionWarning(name),
    confirmLabel: translate(hasMemory ? 'next_step' : 'confirm_reset_title'),
  })
  if (first !== 'confirm') return
  const second = await showConfirmDialog({
    title: translate('final_confirmation_title'),
    content: hasMemory ? (
      <ResetFinalConfirmation name={name} keepsMemory={keepsMemory} />
    ) : (
      translate('final_confirmation_prefix_prompt') + name + translate('final_confirmation_suffix_prompt')
    ),
    confirmLabel: translate('confirm_reset_title'),
  })
  if (second === 'confirm' && chat.character === character) await resetSession(chat, keepsMemory)
}
