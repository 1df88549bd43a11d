import { when } from 'mobx'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { showToast } from '../feedback/toast'
import { frameAtRest } from '../theme/AppFrame'
import { screen } from '../theme/scale'
import type { Describe } from './options'
import { placeByMessage } from './placing'
import { type PopupMenuOptions, showAppPopupMenu } from './popupMenu'

const menuName = 'message-menu'
const keyboardTime = 350

/** Waits until the keyboard has closed, because the message moves with it. */
async function keyboardGone() {
  if (!screen.keyboardShown) return
  await when(() => !screen.keyboardShown, { timeout: keyboardTime }).catch(() => {})
  await frameAtRest()
}

/**
 * The operations of a message, beside its bubble. Resolves with the chosen one, or with nothing: when the menu was
 * closed without a choice, when there is no operation, and when the chosen one is not available, which the user is told.
 * `held` is a copy of the bubble that stays usable while the menu is open, for instance to select a part of its text.
 */
export async function openMessageOperationsMenu<T>(
  bubble: Element,
  operations: readonly T[],
  describe: Describe<T>,
  { isAvailable = () => true, place = placeByMessage, held }: Omit<PopupMenuOptions<T>, 'name'> = {},
): Promise<T | undefined> {
  if (!operations.length) return
  await keyboardGone()
  if (!bubble.isConnected) return
  const chosen = await showAppPopupMenu(operations, describe, bubble, { isAvailable, place, name: menuName, held })
  if (chosen === undefined || isAvailable(chosen)) return chosen
  showToast(translate('feature_not_available'))
}

/** Call it when the messages below an open menu move. */
export const closeMessageOperationsMenu = () => {
  if (nav.top?.name === menuName) nav.closeRoute()
}
