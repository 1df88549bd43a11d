import { CardPlaceholders } from '../../creations/lists/CardPlaceholders'
import type { TextKey } from '../../i18n/translate'
import type { FeedKind } from './api'

export const feedTitles: Record<FeedKind, TextKey> = {
  WORLD_BOOK: 'world_book',
  NORMAL: 'entity_name',
  SANDBOX: 'profile_tab_sandbox_name',
}
const shapes: Record<FeedKind, { columns: number; aspectRatio: string }> = {
  WORLD_BOOK: { columns: 1, aspectRatio: '361 / 178' },
  NORMAL: { columns: 2, aspectRatio: '177 / 380' },
  SANDBOX: { columns: 2, aspectRatio: '177 / 300' },
}
export const feedPlaceholders = (kind: FeedKind) => <CardPlaceholders count={4} {...shapes[kind]} />
