import type { MouseEvent, PointerEvent } from 'react'
import { useRef, useState } from 'react'
import { useLongPress } from '../../ui/controls/useLongPress'
import { conversationMenuOption } from '../../ui/overlays/menuOptions'
import { showAppPopupMenu } from '../../ui/overlays/popupMenu'
import type { ConversationsController, Listed } from './ConversationsController'

/** The menu opens this far above the finger, which would cover it. */
const above = 20

/** Spread it on a row: a long press opens the conversation's menu at the finger, and the row is marked while the menu is open. */
export function useConversationMenu<C extends Listed>(list: ConversationsController<C>, conversation: C) {
  const finger = useRef<{ left: number; top: number }>(undefined)
  const [isHeld, setHeld] = useState(false)
  const open = async (row: HTMLElement) => {
    setHeld(true)
    const pin = conversation.top ? 'unpinChat' : 'pinChat'
    const action = await showAppPopupMenu([pin, 'delete'] as const, conversationMenuOption, finger.current ?? row)
    if (action) await list.onMenuAction(conversation, action)
    setHeld(false)
  }
  const hold = useLongPress<HTMLElement>((row) => void open(row))
  const point = ({ clientX, clientY }: MouseEvent) => {
    // The menu key of a keyboard has no position.
    finger.current = clientX || clientY ? { left: clientX, top: clientY - above } : undefined
  }
  return {
    'data-held': isHeld || undefined,
    onPointerDown: (event: PointerEvent<HTMLElement>) => {
      point(event)
      hold.onPointerDown(event)
    },
    onContextMenu: (event: MouseEvent<HTMLElement>) => {
      point(event)
      hold.onContextMenu(event)
    },
  }
}
