import { useState } from 'react'
import { runAfterNextFrame } from '../../../kit/frame'
import { formatSecondsTime } from '../../../kit/text'
import { CharacterRecord, VoiceRecord } from '../../../records/character'
import { ChatMessage } from '../../../records/chat'
import { PressFade } from '../../../ui/controls/PressFade'
import { ChatController } from '../ChatController'
import { ChatMessageItem } from '../ChatMessageItem'
import { ChatView } from '../ChatView'
import styles from './ChatBenchPage.module.css'

const character = CharacterRecord.of({
  id: 'bench',
  aiName: 'Bench',
  aiRoleType: 'SANDBOX',
  voice: VoiceRecord.of({ voiceId: 'v', voiceModelId: 'm' }),
})
const words = '*the lantern* swings above a quiet harbour (where nobody has heard the old bell) since the **ships** went out'.split(' ')
const sentence = (seed: number) =>
  Array.from({ length: 2 + ((seed * 7) % 43) }, (_, index) => words[(seed + index * 7) % words.length]).join(' ')
const message = (number: number, content: string) =>
  ChatMessage.of({
    id: `m${number}`,
    roleId: character.id,
    role: number % 2 ? 'assistant' : 'user',
    content,
    chatTime: formatSecondsTime(new Date(number * 1000)),
  })

/** Counts how often messages are drawn that had been drawn before. */
class CountedItem extends ChatMessageItem {
  static renders = 0
  private isDrawn = false
  override get displayText() {
    if (this.isDrawn) CountedItem.renders++
    this.isDrawn = true
    return super.displayText
  }
}
class BenchChat extends ChatController {
  constructor(private readonly count: number) {
    super()
    this.character = character
    this.history.items = Array.from({ length: count }, (_, index) => new CountedItem(message(index, sentence(index)), character))
    this.history.loaded = 'all'
  }
  private replies = 0
  reply = () => {
    CountedItem.renders = 0
    const number = this.count * 2 + 1 + this.replies++ * 2
    this.handleReplies([message(number, JSON.stringify({ dialogue: sentence(41), mood: sentence(40) }))])
  }
}

const countOf = (args: unknown) => Number((args as { count?: string } | undefined)?.count ?? 5000)

/** For measuring: a chat whose messages are all loaded. */
export default function ChatBenchPage(props: { arguments: unknown }) {
  const [chat] = useState(() => new BenchChat(countOf(props.arguments)))
  const [openedIn, setOpenedIn] = useState<number>()
  const [isOpen, setOpen] = useState(false)
  const open = () => {
    const start = performance.now()
    setOpen(true)
    runAfterNextFrame(() => setOpenedIn(performance.now() - start))
  }
  const tellRenders = (event: { currentTarget: HTMLElement }) => {
    event.currentTarget.dataset.renders = String(CountedItem.renders)
  }
  return (
    <main className={styles.page} data-opened-in={openedIn}>
      <div className={styles.buttons}>
        <PressFade onPressed={open}>Open</PressFade>
        <PressFade onPressed={chat.reply}>Reply</PressFade>
        <PressFade onPressed={tellRenders}>Renders</PressFade>
      </div>
      <div className={styles.chat}>{isOpen && <ChatView chat={chat} />}</div>
    </main>
  )
}
