import type { ConversationMenuAction, MessageOperation, WorldMessageAction } from '../../records/enums'
import { conversationMenuActionLabel, messageOperationLabel, worldMessageActionLabel } from '../../records/labels'
import type { AssetName } from '../assetNames'
import type { OptionLook } from './options'

const withIcons =
  <T extends string>(label: (option: T) => string, icons: Record<T, AssetName>) =>
  (option: T): OptionLook => ({ label: label(option), icon: icons[option] })

export const messageOperationIcon: Record<MessageOperation, AssetName> = {
  retract: 'assets/images/chat/chat_message_retract.png',
  backdating: 'assets/images/chat/chat_message_backdating.png',
  copy: 'assets/images/chat/chat_message_copy.png',
  goon: 'assets/images/chat/chat_message_continue.png',
  edit: 'assets/images/chat/chat_message_edit.png',
  retry: 'assets/images/chat/chat_message_retry.png',
}
export const messageOperationOption = withIcons(messageOperationLabel, messageOperationIcon)

export const worldMessageActionOption = withIcons<WorldMessageAction>(worldMessageActionLabel, {
  copy: 'assets/images/play/world_book_message_operation_copy.png',
  generateImage: 'assets/images/play/world_book_message_operation_generate_image.png',
  setBackground: 'assets/images/play/world_book_message_operation_set_background.png',
  download: 'assets/images/play/world_book_message_operation_download.png',
  delete: 'assets/images/play/world_book_message_operation_delete.png',
  retract: 'assets/images/chat/chat_message_retract.png',
  backdating: 'assets/images/chat/chat_message_backdating.png',
})

export const conversationMenuOption = withIcons<ConversationMenuAction>(conversationMenuActionLabel, {
  pinChat: 'assets/images/common/pin_outlined.png',
  unpinChat: 'assets/images/common/unpin_outlined.png',
  delete: 'assets/images/icons/icon_delete_outlined.png',
})
