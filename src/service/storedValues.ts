import { isMap, parseJson, writeJson } from '../kit/json'
import { readStoredValue, writeStoredValue } from '../phone/keyValueStore'
import { UserRecord } from '../records/user'

// One reader and one writer for each stored value that is used below the features. A value that does not have the expected
// form counts as missing.

type Check<T> = (value: unknown) => value is T
function stored<T>(key: string, isForm: Check<T>) {
  const read = (): T | undefined => {
    const value = readStoredValue(key)
    return isForm(value) ? value : undefined
  }
  return [read, (value: T | undefined) => writeStoredValue(key, value)] as const
}
const isText = (value: unknown): value is string => typeof value === 'string'
const isNumber = (value: unknown): value is number => typeof value === 'number'
const isFlag = (value: unknown): value is boolean => typeof value === 'boolean'
const isTexts = (value: unknown): value is string[] => Array.isArray(value) && value.every(isText)

export const [readInvitationCodeVerified, saveInvitationCodeVerified] = stored('invitation_code_verified_key', isFlag)
export const [readInvitationCodeRequired, saveInvitationCodeRequired] = stored('invitation_code_required_key', isFlag)
export const [readUnlockedAlbumIds, saveUnlockedAlbumIds] = stored('unlocked_album_key', isTexts)
export const [readUnlockedDreamImageIds, saveUnlockedDreamImageIds] = stored('unlocked_dream_image_key', isTexts)
export const [readChatBubbleFontSizeLevel, saveChatBubbleFontSizeLevel] = stored('chat_bubble_font_size_level_key', isNumber)
export const [readMessageStreamingEnabled, saveMessageStreamingEnabled] = stored('_world_book_and_sandbox_message_streamable_key', isFlag)
export const [readPlayerCardFeatureShownVersion, savePlayerCardFeatureShownVersion] = stored(
  'creation_center_new_player_card_showed_version_key',
  isText,
)
export const [readNewFeatureShownVersion, saveNewFeatureShownVersion] = stored('creation_center_new_fearture_showed_version_key', isText)
export const [readSearchHistory, saveSearchHistory] = stored('search_history', isTexts)
export const [readCreationNoticed, saveCreationNoticed] = stored('creation_noticed_key', isFlag)
export const [readDreamStartNoticed, saveDreamStartNoticed] = stored('dream_start_notice_key', isFlag)
export const [readNoticedVersion, saveNoticedVersion] = stored('noticed_version_key', isText)
export const [readServerLine, saveServerLine] = stored('socket_IO_channel', isText)
export const [readLastChatCharacterMap, saveLastChatCharacterMap] = stored('last_chat_character', isMap)

/** Only earlier versions of the app kept the drafts of new worlds and investigators here. Their forms take them over. */
export const worldBookDraftKey = 'world_book_create_info_key'
export const playerCardDraftKey = 'coc_player_card_record_key'

export function readStoredUser(): UserRecord | undefined {
  const value = readStoredValue('user_info_key')
  if (!isText(value)) return
  try {
    const map = parseJson(value)
    return isMap(map) ? UserRecord.fromJson(map) : undefined
  } catch {
    return undefined
  }
}
export const saveStoredUser = (user: UserRecord | undefined) => writeStoredValue('user_info_key', user && writeJson(user.toJson()))
