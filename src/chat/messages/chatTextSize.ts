import type { CSSProperties } from 'react'
import { chatFontSize } from '../../service/chatFontSize'

const sizes = [14, 16, 18]

/** On a view around the messages: their texts follow the size that the user has chosen. */
export const chatTextSize = (level = chatFontSize.level) => ({ '--chat-text': `${sizes[level] ?? 18}px` }) as CSSProperties
