import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useRef } from 'react'
import { chatTextSize } from '../../chat/messages/chatTextSize'
import { keepFocusInChat } from '../../chat/messages/MessageInputBar'
import { SelectableMessage } from '../../chat/messages/SelectableMessage'
import { UnsentMark } from '../../chat/messages/UnsentMark'
import { OperationsButton, useOperations } from '../../chat/messages/useOperations'
import { translate } from '../../i18n/translate'
import { animate } from '../../kit/motion'
import type { MessageOperation } from '../../records/enums'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { messageOperationOption } from '../../ui/overlays/menuOptions'
import { plate } from '../../ui/theme/decorations'
import { PlayText, TypedText } from '../messages/PlayText'
import type { PlayOption, PlayOptions, PlayPart } from '../session/replies'
import type { DndItem, DndPlayController } from './DndPlayController'
import styles from './DndRow.module.css'
import { offeredOperations, runOperation } from './operations'

interface RowProps {
  chat: DndPlayController
  item: DndItem
}

interface SpokenProps extends RowProps {
  className?: string
  text: string
  children: ReactNode
}
/** A text on which a long press opens what can be done with its message. */
const SpokenBox = observer(function SpokenBox({ chat, item, className, text, children }: SpokenProps) {
  const { box, open, press } = useOperations<MessageOperation>({
    offered: () => (item.isRevealing ? [] : offeredOperations(chat, item)),
    describe: messageOperationOption,
    text: () => text,
    held: (select) => (
      <div style={chatTextSize()}>
        <SelectableMessage className={`${className} ${styles.held}`} text={text} onSelect={select}>
          <PlayText text={text} />
        </SelectableMessage>
      </div>
    ),
    run: (operation, selected) => runOperation(chat, item, selected, operation),
  })
  return (
    <>
      <div ref={box} className={className} {...press}>
        {children}
      </div>
      <OperationsButton onPressed={open} />
    </>
  )
})

/** The story's first words, under a title of their own. */
const StoryStart = ({ children }: { children: ReactNode }) => (
  <section className={`${styles.box} ${styles.start}`}>
    <TitleLine>{translate('world_book_message_bg_title')}</TitleLine>
    {children}
  </section>
)
const TitleLine = ({ children }: { children: string }) => (
  <h2 className={styles.titleLine}>
    <AssetImage name="assets/images/world_book/message_state_title.png" width={36} height={12} />
    <span>{children}</span>
    <AssetImage className={styles.turned} name="assets/images/world_book/message_state_title.png" width={36} height={12} />
  </h2>
)

const Narration = observer(function Narration({ chat, item, text }: RowProps & { text: string }) {
  if (!text) return null
  const told = item.isTyping ? <TypedText item={item} /> : <PlayText text={text} />
  if (chat.isStoryStart(item)) return <StoryStart>{told}</StoryStart>
  return (
    <SpokenBox chat={chat} item={item} className={styles.box} text={text}>
      {told}
    </SpokenBox>
  )
})

const Npc = ({ text }: { text: string }) => (
  <section className={styles.npc}>
    <h2 className={styles.npcTitle} style={plate('assets/images/world_book/message_npc_title_bg.png')}>
      {translate('world_book_message_npc_title')}
    </h2>
    <PlayText text={text} />
  </section>
)
const Explore = ({ text }: { text: string }) => (
  <section className={styles.box}>
    <TitleLine>{translate('world_book_message_state_title')}</TitleLine>
    <PlayText text={text} />
  </section>
)

const Options = observer(function Options({ chat, item, prompt, options }: RowProps & PlayOptions) {
  const isOpen = chat.isOpen(item)
  const choose = (option: PlayOption) => {
    keepFocusInChat()
    chat.choose(item, option)
  }
  return (
    <section className={`${styles.box} ${isOpen ? '' : styles.past}`}>
      <p className={styles.prompt}>{prompt}</p>
      {options.map((option, index) => (
        <PressFade key={index} className={styles.option} disabled={!isOpen} onPressed={() => choose(option)}>
          {'die' in option ? translate('world_book_chat_dice') : option.text}
        </PressFade>
      ))}
    </section>
  )
})

const PlayerLine = observer(function PlayerLine({ chat, item, text = '', dice }: RowProps & { text?: string; dice?: string }) {
  return (
    <div className={styles.mine}>
      {item.isUnsent && <UnsentMark chat={chat} item={item} />}
      {text && (
        <SpokenBox chat={chat} item={item} className={styles.bubble} text={text}>
          <PlayText text={text} />
        </SpokenBox>
      )}
      {dice && <span className={styles.dice}>{dice}</span>}
    </div>
  )
})

function Part({ part, ...row }: RowProps & { part: PlayPart }) {
  if (part.kind === 'player') return <PlayerLine {...row} text={part.text} dice={part.dice} />
  if (part.kind === 'narration') return <Narration {...row} text={part.text} />
  if (part.kind === 'npc') return <Npc text={part.text} />
  if (part.kind === 'explore') return <Explore text={part.text} />
  return <Options {...row} prompt={part.prompt} options={part.options} />
}

/** Parts that appear while the row is on screen slide into their place. */
function useArrivals(count: number) {
  const row = useRef<HTMLDivElement>(null)
  const before = useRef(count)
  useEffect(() => {
    if (count > before.current && Number.isFinite(count))
      animate(
        row.current?.lastElementChild,
        { opacity: [0, 1], transform: ['translateY(10px)', 'none'] },
        { duration: 240, easing: 'cubic-bezier(0.2, 0.7, 0.3, 1)' },
      )
    before.current = count
  }, [count])
  return row
}

/** A move of the player, or the parts of a reply that have been told so far. */
export const DndRow = observer(function DndRow({ chat, item }: RowProps) {
  const count = Math.min(item.toldParts, item.parts.length) + (item.isTyping ? 1 : 0)
  const row = useArrivals(count)
  if (!count) return null
  return (
    <div ref={row} className={styles.row}>
      {item.parts.slice(0, count).map((part, index) => (
        <Part key={index} chat={chat} item={item} part={part} />
      ))}
    </div>
  )
})
