import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { translate } from '../../i18n/translate'
import { AssetAnimation } from '../../ui/controls/AssetAnimation'
import { PressFade } from '../../ui/controls/PressFade'
import type { ChatController } from './ChatController'
import type { ChatMessageItem } from './ChatMessageItem'
import styles from './VoiceChip.module.css'

const restTime = 300

/** Shown on the edge of a bubble if the character has a voice. */
export const VoiceChip = observer(function VoiceChip({ chat, item }: { chat: ChatController; item: ChatMessageItem }) {
  const { voiceState, voiceSeconds } = item
  useEffect(() => {
    // Waits a moment, because rows that are scrolled past need no clip.
    const timer = setTimeout(() => void chat.readClipLength(item), restTime)
    return () => clearTimeout(timer)
  }, [chat, item])
  return (
    <PressFade
      className={styles.chip}
      fingerSized
      label={`${translate('chat_listen')} ${voiceSeconds}"`}
      onPressed={() => chat.onVoiceTap(item)}
    >
      {voiceState === 'idle' ? (
        <span className={styles.play} />
      ) : (
        <AssetAnimation name={`assets/lottie/voice_${voiceState}.json`} size={16} />
      )}
      {voiceState !== 'loadding' && <span>{voiceSeconds}"</span>}
    </PressFade>
  )
})
