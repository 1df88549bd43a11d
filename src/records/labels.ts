import { type TextKey, translate, translateWithArgs } from '../i18n/translate'
import type {
  AlbumMoreAction,
  BillKind,
  BlockAction,
  BlockStatus,
  ChapterClueType,
  CharacterFormVersion,
  CharacterSex,
  ChatModelChoice,
  ConversationMenuAction,
  CopyrightKind,
  DreamAccessScope,
  DreamListSearchType,
  FieldValueType,
  GroupCellAction,
  GroupMenuAction,
  GroupVisibilityConfirm,
  ImageSourceChoice,
  MemoryScrollState,
  MessageOperation,
  MessageRecordSort,
  NewestPopularSort,
  PersonGender,
  PlayMapAction,
  PrivacyChoice,
  ProfileCellAction,
  ReportReason,
  RulesetMode,
  SeedReferenceLevel,
  ServerChannel,
  SexFilter,
  StoryCopyright,
  StreamingSwitch,
  VisibilityLevel,
  WorldBookModeFilter,
  WorldBookTagKind,
  WorldMessageAction,
} from './enums'

// Returns functions rather than texts, so that labels change with the language.
const labelled =
  <M extends string>(keys: Record<M, TextKey>) =>
  (member: M): string =>
    translate(keys[member])

// Characters and users

export const characterSexLabel = labelled<CharacterSex>({
  male: 'character_gender_male',
  female: 'character_gender_female',
  other: 'gender_other',
})
export const sexFilterLabel = (filter: SexFilter) => (filter === 'all' ? translate('all') : characterSexLabel(filter))
export const personGenderLabel = labelled<PersonGender>({
  MALE: 'user_gender_male',
  FEMALE: 'user_gender_female',
  OTHER: 'user_gender_other',
})
export const characterFormVersionTitle = labelled<CharacterFormVersion>({
  V2: 'character_create_mode_v2_title',
  V1: 'character_create_mode_v1_title',
})
export const dreamAccessScopeLabel = labelled<DreamAccessScope>({
  SELF_ONLY: 'make_dream_access_scope_self_only',
  FOLLOWERS: 'make_dream_access_scope_followers',
  MUTUAL_FOLLOWERS: 'make_dream_access_scope_mutual_followers',
  EVERYONE: 'make_dream_access_scope_everyone',
})
export const copyrightKindLabel = labelled<CopyrightKind>({ FAN_CREATION: 'fan_creation_title', ORIGINAL: 'original_title' })
export const privacyChoiceLabel = labelled<PrivacyChoice>({ PUBLIC: 'public_title', PRIVATE: 'private_title' })
export const visibilityLevelLabel = labelled<VisibilityLevel>({
  PUBLIC: 'profile_public',
  PRIVATE: 'profile_private',
  NULL: 'profile_public',
})
export const blockActionLabel = labelled<BlockAction>({ BLOCK: 'block_user_title', UNBLOCK: 'unblock_title' })
/** Why a user's creations cannot be kept: who has blocked whom. */
export function blockedNotice(state: BlockStatus | undefined) {
  if (state === 'BLOCK') return translate('action_blocked_user')
  return state === 'BLOCKED' ? translate('action_blocked_by_user') : undefined
}
export const reportReasonLabel = labelled<ReportReason>({
  ILLEGAL_OR_POLITICAL_CONTENT: 'report_type_illegal_or_political_content',
  PORNOGRAPHIC_CONTENT: 'report_type_pornographic_content',
  HARMFUL_TO_MINORS: 'report_type_harmful_to_minors',
  INFRINGEMENT_OF_RIGHTS: 'report_type_infringement_of_rights',
  MALFUNCTIONING_WORK: 'report_type_malfunctioning_work',
  OTHER_CONTENT: 'report_type_other_content',
})

export const fieldValueTypeLabel = labelled<FieldValueType>({
  STRING: 'field_type_string',
  INTEGER: 'field_type_int',
  NUMBER: 'field_type_number',
  BOOLEAN: 'field_type_bool',
  OBJECT: 'field_type_object',
  ARRAY: 'list_title',
  ENUM: 'field_type_enum',
})
/** The shorter label on a field's card. */
export const fieldTypeChipLabel = labelled<FieldValueType>({
  STRING: 'field_type_string_label',
  INTEGER: 'field_type_int_label',
  NUMBER: 'field_type_number_label',
  BOOLEAN: 'field_type_bool_label',
  OBJECT: 'field_type_object_label',
  ARRAY: 'list_title',
  ENUM: 'field_type_enum_label',
})

// World books and play

export const rulesetModeLabel = labelled<RulesetMode>({ COC: 'world_book_coc_mode_label', DND: 'world_book_dnd_mode_label' })
export const rulesetModeQuestionTitle = labelled<RulesetMode>({
  COC: 'world_book_mode_question_title',
  DND: 'world_book_dnd_mode_question_title',
})
export const rulesetModeQuestionText = labelled<RulesetMode>({
  COC: 'world_book_coc_mode_question_desc',
  DND: 'world_book_dnd_mode_question_desc',
})
/** The parts of the question's text that are set in bold. */
export const rulesetModeQuestionBoldParts = (mode: RulesetMode) =>
  mode === 'COC'
    ? [translate('world_book_coc_mode_question_desc_bold_part1'), translate('world_book_coc_mode_question_desc_bold_part2')]
    : [translate('world_book_dnd_mode_question_desc_bold_part1'), translate('world_book_dnd_mode_question_desc_bold_part2')]

export const worldBookModeFilterLabel = (filter: WorldBookModeFilter) => (filter === 'all' ? translate('all') : rulesetModeLabel(filter))
export const storyCopyrightLabel = labelled<StoryCopyright>({
  ORIGINAL: 'world_book_story_copyright_orignal',
  DERIVATIVE: 'world_book_story_copyright_derivative',
})
export const worldBookTagHint = labelled<WorldBookTagKind>({
  EPOCH: 'world_book_create_tag_epoch_des',
  CATEGORY: 'world_book_create_tag_category_des',
  OTHER: 'world_book_create_tag_more_des',
})
export const clueTypeLabel = labelled<ChapterClueType>({
  info: 'coc_chapter_clue_type_info',
  item: 'coc_chapter_clue_type_item',
  document: 'coc_chapter_clue_type_document',
  environment: 'coc_chapter_clue_type_environment',
  interaction: 'coc_chapter_clue_type_interaction',
  event: 'coc_chapter_clue_type_event',
})
export const chapterSceneSortTitle = (index: number) => translateWithArgs('world_book_chapter_scene_sort_title', index + 1)
export const chapterClueSortTitle = (index: number) => translateWithArgs('world_book_chapter_clue_sort_title', index + 1)

export const messageOperationLabel = (operation: MessageOperation) =>
  operation === 'retry' ? '' : translate(messageOperationKeys[operation])
const messageOperationKeys = {
  retract: 'chat_message_retract',
  backdating: 'chat_message_backdating',
  copy: 'chat_message_copy',
  goon: 'chat_message_continue',
  edit: 'chat_message_edit',
} as const satisfies Record<Exclude<MessageOperation, 'retry'>, TextKey>
export const worldMessageActionLabel = labelled<WorldMessageAction>({
  copy: 'chat_message_copy',
  generateImage: 'worldbook_coc_play_message_operation_generate_image',
  setBackground: 'worldbook_coc_play_operation_set_background',
  download: 'download',
  delete: 'delete',
  retract: 'chat_message_retract',
  backdating: 'chat_message_backdating',
})
export const playMapActionLabel = labelled<PlayMapAction>({
  DOWNLOAD: 'download',
  SET_AS_BACKGROUND: 'worldbook_coc_play_operation_set_background',
  RESET_BACKGROUND: 'worldbook_coc_play_operation_reset_background',
})

// Lists and menus

export const newestPopularSortLabel = labelled<NewestPopularSort>({
  newest: 'dream_list_sort_type_newest',
  popular: 'dream_list_sort_type_popular',
})
export const dreamListSearchTypeLabel = labelled<DreamListSearchType>({
  mine: 'dream_list_sort_type_mine',
  popular: 'dream_list_sort_type_popular',
  newest: 'dream_list_sort_type_newest',
  other: 'dream_list_sort_type_newest',
})
export const messageRecordSortLabel = labelled<MessageRecordSort>({ latest: 'sort_type_lastest', oldest: 'sort_type_oldest' })
export const conversationMenuActionLabel = labelled<ConversationMenuAction>({
  pinChat: 'conversation_operation_pin_chat',
  unpinChat: 'conversation_operation_unpin_chat',
  delete: 'conversation_operation_delete_chat',
})
export const groupMenuActionLabel = labelled<GroupMenuAction>({ createGroup: 'create_group_title', manageGroups: 'group_management_title' })
export const groupCellActionLabel = labelled<GroupCellAction>({
  RENAME: 'rename_title',
  MAKE_PUBLIC: 'make_public_title',
  MAKE_PRIVATE: 'make_private_title1',
  DELETE_GROUP: 'delete_group_title',
})
export const groupVisibilityConfirmLabel = labelled<GroupVisibilityConfirm>({
  CONFIRM_PUBLIC: 'confirm_public_title',
  CONFIRM_PRIVATE: 'confirm_private_tip',
})
export const profileCellActionLabel = labelled<ProfileCellAction>({
  SHARE: 'share_title',
  EDIT: 'edit',
  PERMISSION_SETTING: 'profile_cell_permission_setting',
  DELETE: 'profile_cell_delete',
  APPEAL: 'profile_cell_appeal',
  ADD_TO_GROUP: 'add_to_group_title',
  REMOVE_FROM_GROUP: 'remove_from_group_title',
})

// Pictures

export const imageSourceChoiceLabel = labelled<ImageSourceChoice>({
  generation: 'creation_center_image_source_generation',
  album: 'creation_center_image_source_album',
})
export const seedReferenceLevelLabel = labelled<SeedReferenceLevel>({
  HIGH: 'seed_image_reference_level_high',
  MEDIUM: 'seed_image_reference_level_default',
  LOW: 'seed_image_reference_level_low',
})
const albumCreationKinds = {
  creationCharacter: 'profile_tab_entity_name',
  creationSandbox: 'profile_tab_sandbox_name',
  creationWorldBook: 'profile_tab_story_name',
  creationDream: 'profile_tab_dream_name',
} as const satisfies Record<Exclude<AlbumMoreAction, 'delete'>, TextKey>
export const albumMoreActionLabel = (action: AlbumMoreAction) =>
  action === 'delete'
    ? translate('delete')
    : translate('creation_center_album_create_prefix') +
      translate(albumCreationKinds[action]) +
      translate('creation_center_album_create_suffix')

// Settings and wallet

export const streamingSwitchLabel = labelled<StreamingSwitch>({ open: 'message_streamable_open', close: 'message_streamable_close' })
export const chatModelLabel = labelled<ChatModelChoice>({ spark: 'LLM_spark', harmony: 'LLM_harmony' })
export const chatModelDescription = labelled<ChatModelChoice>({ spark: 'gemini_15_flash_desc', harmony: 'LLM_harmony_desc' })
export const serverChannelLabel = labelled<ServerChannel>({
  channel0: 'api_channel_0_option_title',
  channel1: 'api_channel_1_option_title',
})
export const serverChannelDescription = labelled<ServerChannel>({
  channel0: 'api_channel_0_option_description',
  channel1: 'api_channel_2_option_description',
})

/** A scroll without a state has expired. */
export function memoryScrollStateLabel(state: MemoryScrollState | undefined) {
  if (state === 'ACTIVE') return translate('memory_scroll_active')
  return translate(state === 'FREEZE' ? 'memory_scroll_frozen' : 'memory_scroll_expired')
}

/** What a bill entry was for; the name of its character or world book follows most of them. */
export const billKindLabel = labelled<Exclude<BillKind, 'photoPaper' | 'invitation_increase'>>({
  activityIncrease: 'points_bill_event_reward',
  roleIncome: 'points_bill_memory_income_prefix',
  dream: 'points_bill_dream_prefix',
  memoryBank: 'points_bill_memory_prefix',
})
