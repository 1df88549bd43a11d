import { observer } from 'mobx-react-lite'
import { chatTextSize } from '../../chat/messages/chatTextSize'
import { SelectableMessage } from '../../chat/messages/SelectableMessage'
import { UnsentMark } from '../../chat/messages/UnsentMark'
import { OperationsButton, useOperations } from '../../chat/messages/useOperations'
import type { MessageImage } from '../../records/chat'
import type { WorldMessageAction } from '../../records/enums'
import { worldMessageActionOption } from '../../ui/overlays/menuOptions'
import { openMessageOperationsMenu } from '../../ui/overlays/messageMenu'
import { placeInMiddle } from '../../ui/overlays/placing'
import { PlayText, TypedText } from '../messages/PlayText'
import type { CocItem } from './CocItem'
import type { CocPlayController } from './CocPlayController'
import styles from './CocRow.module.css'
import { Illustrations } from './Illustrations'
import { offeredImageActions, previewIllustrations, runImageAction } from './illustrations'
import { offeredActions, runAction } from './messageActions'

/** The text of a message: what the game master tells, or what the player did, with the dice behind it. */
export const lineOf = ({ parts: [part] }: CocItem) => {
  if (part?.kind === 'player') return [part.text, part.dice].filter(Boolean).join(' ')
  return part?.kind === 'narration' ? part.text : ''
}

interface RowProps {
  chat: CocPlayController
  item: CocItem
}
const Line = observer(function Line({ chat, item }: RowProps) {
  const text = lineOf(item)
  const look = `${styles.line} ${item.isFromUser ? styles.mine : ''}`
  const { box, open, press } = useOperations<WorldMessageAction>({
    offered: () => (item.isRevealing ? [] : offeredActions(chat, item)),
    describe: worldMessageActionOption,
    place: placeInMiddle,
    text: () => text,
    onOpen: chat.raiseStory,
    held: (select) => (
      <div style={chatTextSize()}>
        <SelectableMessage className={`${look} ${styles.held}`} text={text} onSelect={select}>
          <PlayText text={text} />
        </SelectableMessage>
      </div>
    ),
    run: (action, selected) => runAction(chat, item, selected, action),
  })
  return (
    <div className={styles.words}>
      <div ref={box} className={look} {...press}>
        {item.isTyping ? <TypedText item={item} /> : <PlayText text={text} />}
      </div>
      {item.isUnsent && <UnsentMark chat={chat} item={item} />}
      <OperationsButton onPressed={open} />
    </div>
  )
})

/** One message, with the pictures that were drawn for it. */
export const CocRow = observer(function CocRow({ chat, item }: RowProps) {
  if (item.isHidden || (!item.toldParts && !item.isTyping)) return null
  const openActions = async (image: MessageImage, view: HTMLElement) => {
    const place = item.images.length > 1 ? undefined : placeInMiddle
    const action = await openMessageOperationsMenu(view, offeredImageActions(chat, image), worldMessageActionOption, { place })
    if (action) runImageAction(chat, item, image, action)
  }
  return (
    <div className={styles.row}>
      <Line chat={chat} item={item} />
      <Illustrations
        item={item}
        onTap={(address) => previewIllustrations(chat.items, address)}
        onHold={(image, view) => void openActions(image, view)}
      />
    </div>
  )
})
