import type { CharacterRecord } from '../records/character'
import type { ChatMessage, RichChatMessage } from '../records/chat'
import type { Announcement } from '../records/discovery'
import type { DreamJob, DreamJobResult } from '../records/imageJobs'
import type { ApiError } from '../service/api/result'

/** A reply whose data, if any, is the id of what it is about. Its code may stand for an error. */
export interface SocketEnvelope {
  code?: number
  msg?: string
  data?: string
}
export interface FileUploadReply {
  code?: number
  msg?: string
  data?: { id?: string; name?: string }
}
/** What each event from the back end brings. */
export interface SocketReplies {
  message: ChatMessage[]
  message_error: SocketEnvelope
  dream_make: string
  ai_call: DreamJob
  dream_make_callback: DreamJobResult
  ai_call_callback: DreamJobResult
  world_book_message: ChatMessage[]
  world_book_coc_message: RichChatMessage[]
  world_book_message_error: SocketEnvelope
  world_book_make: string
  world_book_make_callback: DreamJobResult
  world_book_coc_make: string
  world_book_coc_make_callback: DreamJobResult
  world_book_file_upload: FileUploadReply
  announcement_release: Announcement
  memory_start_reminder: CharacterRecord
  album_make: DreamJob
  album_make_callback: DreamJobResult
  error: ApiError
}
export type SocketEventIn = keyof SocketReplies

export type SocketEventOut =
  | 'message'
  | 'ai_call'
  | 'dream_make'
  | 'album_make'
  | 'world_book_make'
  | 'world_book_coc_make'
  | 'world_book_message'
  | 'world_book_coc_message'
