import { type ReactNode, useRef } from 'react'
import { translate } from '../../i18n/translate'
import { useLongPress } from '../../ui/controls/useLongPress'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { openMessageOperationsMenu } from '../../ui/overlays/messageMenu'
import type { Describe } from '../../ui/overlays/options'
import type { PlaceMenu } from '../../ui/overlays/placing'
import styles from './useOperations.module.css'

/** Does the same as the long press. */
export const OperationsButton = ({ onPressed }: { onPressed: () => void }) => (
  <button type="button" className={styles.operations} aria-label={translate('chat_message_options')} onClick={onPressed} />
)

interface Operations<O> {
  /** If there are none, a long press does nothing. */
  offered: () => readonly O[]
  describe: Describe<O>
  isAvailable?: (operation: O) => boolean
  place?: PlaceMenu
  /** A copy of the text that lies over it while the menu is open. It reports what the user selects in it. */
  held: (select: (text: string) => void) => ReactNode
  text: () => string
  onOpen?: () => void
  run: (operation: O, selected: string) => void
}

/** A long press on a text selects all of it and offers what can be done with it. */
export function useOperations<O>({ offered, describe, isAvailable, place, held, text, onOpen, run }: Operations<O>) {
  const box = useRef<HTMLDivElement>(null)
  const open = async () => {
    const operations = offered()
    if (!box.current || !operations.length) return
    let selected = text()
    const select = (part: string) => {
      selected = part
    }
    dismissKeyboard()
    onOpen?.()
    const operation = await openMessageOperationsMenu(box.current, operations, describe, { isAvailable, place, held: held(select) })
    if (operation) run(operation, selected)
  }
  const press = useLongPress(() => void open())
  return { box, open: () => void open(), press }
}
