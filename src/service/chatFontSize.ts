import { observable } from 'mobx'
import { readChatBubbleFontSizeLevel, saveChatBubbleFontSizeLevel } from './storedValues'

/** The size of texts in chats: 0, 1 or 2. */
class ChatFontSize {
  @observable accessor level = 0

  restore() {
    this.level = readChatBubbleFontSizeLevel() ?? 0
  }
  setChatBubbleFontSizeLevel(level: number) {
    this.level = level
    saveChatBubbleFontSizeLevel(level)
  }
  reset() {
    this.level = 0
    saveChatBubbleFontSizeLevel(undefined)
  }
}
export const chatFontSize = new ChatFontSize()
