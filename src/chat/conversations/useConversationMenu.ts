import type { MouseEvent, PointerEvent } from 'react'
import { useRef } from 'react'
import { useLongPress } from '../../ui/controls/useLongPress'
import { conversationMenuOption } from '../../ui/overlays/menuOptions'
import { showAppPopupMenu } from '../../ui/overlays/popupMenu'
import type { ConversationsController, Listed } from './ConversationsController'

/** The finger must not hide the menu. */
const above = 20

/** Spread over a row: a long press opens the conversation's menu where the finger is. */
export function useConversationMenu<C extends Listed>(list: ConversationsController<C>, conversation: C) {
  const finger = useRef<{ left: number; top: number }>(undefined)
  const open = async (row: HTMLElement) => {
    const pin = conversation.top ? 'unpinChat' : 'pinChat'
    const action = await showAppPopupMenu([pin, 'delete'] as const, conversationMenuOption, finger.current ?? row)
    if (action) await list.onMenuAction(conversation, action)
  }
  const hold = useLongPress<HTMLElement>((row) => void open(row))
  const point = ({ clientX, clientY }: MouseEvent) => {
    // The menu key of a keyboard points nowhere.
    finger.current = clientX || clientY ? { left: clientX, top: clientY - above } : undefined
  }
  return {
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
