import type { CSSProperties } from 'react'
import { chatFontSize } from '../../service/chatFontSize'

const sizes = [14, 16, 18]

/** Put this style on a view around the messages: their texts then have the size that the user has chosen. */
export const chatTextSize = (level = chatFontSize.level) => ({ '--chat-text': `${sizes[level] ?? 18}px` }) as CSSProperties
