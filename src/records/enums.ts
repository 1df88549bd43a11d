// Each enumeration is declared as a value, its members in order, and a type for one member. In a list, a member is sent
// under its own name; in a map, each member is followed by the text that is sent for it.

export type Enumeration = readonly string[] | Readonly<Record<string, string>>
export type Member<E> = E extends readonly (infer M)[] ? M : keyof E

/** The member that is sent as this text. */
export function enumByValue<E extends Enumeration>(enumeration: E, text: string | undefined): Member<E> | undefined {
  const isList = Array.isArray(enumeration)
  const members: string[] = isList ? enumeration : Object.keys(enumeration)
  const found = members.find((member) => (isList ? member : (enumeration as Record<string, string>)[member]) === text)
  return found as Member<E> | undefined
}

// Characters and world books

export const ReviewState = ['UNCHECKED', 'CHECKED', 'DISRECOMMEND', 'REFUSE', 'APPEAL', 'FORBIDDEN'] as const
export type ReviewState = Member<typeof ReviewState>

export const EntityKind = ['COC', 'DND', 'NORMAL', 'SANDBOX'] as const
export type EntityKind = Member<typeof EntityKind>

/** The replies of a SANDBOX character also tell the state of its story, in fields that its author defines. */
export const CharacterMode = ['NORMAL', 'SANDBOX'] as const
export type CharacterMode = Member<typeof CharacterMode>

/** How a NORMAL character is written: in V2 aspect by aspect, in V1 mostly as one long description. */
export const CharacterFormVersion = ['V2', 'V1'] as const
export type CharacterFormVersion = Member<typeof CharacterFormVersion>

/** A COC world is played as an investigation in chapters, a DND world as a quest. */
export const RulesetMode = ['COC', 'DND'] as const
export type RulesetMode = Member<typeof RulesetMode>

export const ContentSource = ['OTHER', 'AI_ROLE', 'WORLD_BOOK'] as const
export type ContentSource = Member<typeof ContentSource>

export const GroupSource = ['AI_ROLE', 'WORLD_BOOK', 'OTHER'] as const
export type GroupSource = Member<typeof GroupSource>

export const VisibilityLevel = { PUBLIC: 'YES', PRIVATE: 'NO', NULL: 'NULL' } as const
export type VisibilityLevel = Member<typeof VisibilityLevel>

export const PrivacyChoice = ['PUBLIC', 'PRIVATE'] as const
export type PrivacyChoice = Member<typeof PrivacyChoice>

export const CopyrightKind = ['FAN_CREATION', 'ORIGINAL'] as const
export type CopyrightKind = Member<typeof CopyrightKind>

export const StoryCopyright = ['ORIGINAL', 'DERIVATIVE'] as const
export type StoryCopyright = Member<typeof StoryCopyright>

export const DreamAccessScope = ['SELF_ONLY', 'FOLLOWERS', 'MUTUAL_FOLLOWERS', 'EVERYONE'] as const
export type DreamAccessScope = Member<typeof DreamAccessScope>

export const CharacterSex = { male: 'MALE', female: 'FEMALE', other: 'OTHER' } as const
export type CharacterSex = Member<typeof CharacterSex>

export const FieldValueType = {
  STRING: 'string',
  INTEGER: 'integer',
  NUMBER: 'number',
  BOOLEAN: 'boolean',
  OBJECT: 'object',
  ARRAY: 'array',
  ENUM: 'enum',
} as const
export type FieldValueType = Member<typeof FieldValueType>

export const FieldSwitchKind = ['VISIBLE', 'AS_LIST', 'REQUIRED'] as const
export type FieldSwitchKind = Member<typeof FieldSwitchKind>

export const WorldBookTagKind = { EPOCH: 'ERA', CATEGORY: 'MAIN_TYPE', OTHER: 'OTHER' } as const
export type WorldBookTagKind = Member<typeof WorldBookTagKind>

export const AutoGenerateTarget = {
  WORLD_BOOK_CONTNENT: 'STORY_CONTENT',
  WORLD_BOOK_NAME: 'WORLD_NAME',
  WORLD_BOOK_ABSTRACT: 'WORLD_SUMMARY',
  WORLD_BOOK_CHAPTER_CONTENT: 'CHAPTER_CONTENT',
} as const
export type AutoGenerateTarget = Member<typeof AutoGenerateTarget>

// Users

export const PersonGender = ['MALE', 'FEMALE', 'OTHER'] as const
export type PersonGender = Member<typeof PersonGender>

export const PreferredSex = { MALE: 'MALE', FEMALE: 'FEMALE', OTHER: 'ALL' } as const
export type PreferredSex = Member<typeof PreferredSex>

export const SignInKind = { signin: 'SIGNIN', signup: 'SIGNUP' } as const
export type SignInKind = Member<typeof SignInKind>

export const SignInMethod = { device: 'DEVICE', line: 'LINE', appleId: 'APPLEID', google: 'GOOGLE', weChat: 'WECHAT' } as const
export type SignInMethod = Member<typeof SignInMethod>

export const BlockStatus = ['NORMAL', 'BLOCK', 'BLOCKED'] as const
export type BlockStatus = Member<typeof BlockStatus>

export const ChatModelChoice = { spark: 'GEMINI_20_FLASH', harmony: 'GEMINI_25_FLASH_LITE' } as const
export type ChatModelChoice = Member<typeof ChatModelChoice>

export const ReleaseChannel = ['APP_STORE_MAINLAND', 'APP_STORE_OVERSEAS', 'GOOGLE_PLAY', 'APK', 'ANDROID_MARKET_CN', 'UNKNOWN'] as const
export type ReleaseChannel = Member<typeof ReleaseChannel>

export const ServerChannel = ['channel0', 'channel1'] as const
export type ServerChannel = Member<typeof ServerChannel>

export const FollowListType = ['FOLLOWERS', 'FOLLOWEES', 'MUTUAL'] as const
export type FollowListType = Member<typeof FollowListType>

export const FollowRowState = ['FOLLOW', 'FOLLOWED', 'FOLLOW_BACK', 'FOLLOW_BACKED', 'MUTUAL'] as const
export type FollowRowState = Member<typeof FollowRowState>

export const ProfileCountKind = ['Popularity', 'Connection', 'Follower', 'Following'] as const
export type ProfileCountKind = Member<typeof ProfileCountKind>

// Wallet and memory scrolls

export const MemoryScrollState = ['ACTIVE', 'FREEZE', 'EXPIRE'] as const
export type MemoryScrollState = Member<typeof MemoryScrollState>

export const RenewalState = ['RENEW', 'CANCELLED'] as const
export type RenewalState = Member<typeof RenewalState>

export const GoodsVisibility = ['SHOW', 'HIDDEN'] as const
export type GoodsVisibility = Member<typeof GoodsVisibility>

export const BillKind = {
  activityIncrease: 'ACTIVITY_INCREASE',
  roleIncome: 'ROLE_INCOME',
  dream: 'DREAM',
  memoryBank: 'MEMORY_BANK',
  photoPaper: 'PHOTO_PAPER',
  invitation_increase: 'INVITATION_INCREASE',
} as const
export type BillKind = Member<typeof BillKind>

export const PhotoPaperUseSource = ['FROM_AUTHOR_CREATE_FOR_MAP', 'FROM_PLAY_FOR_MAP', 'FROM_PLAY_FOR_MESSAGE'] as const
export type PhotoPaperUseSource = Member<typeof PhotoPaperUseSource>

// Pictures

export const PaintStyleProvider = ['RUNWARE', 'CIVITAI'] as const
export type PaintStyleProvider = Member<typeof PaintStyleProvider>

export const ClassifierKind = ['ACTION', 'EXPRESSION', 'CLOTHING', 'STUFF', 'SCENE', 'VISION'] as const
export type ClassifierKind = Member<typeof ClassifierKind>

export const SeedReferenceLevel = ['HIGH', 'MEDIUM', 'LOW'] as const
export type SeedReferenceLevel = Member<typeof SeedReferenceLevel>

export const ImageSourceChoice = ['generation', 'album'] as const
export type ImageSourceChoice = Member<typeof ImageSourceChoice>

// Play

export const ChapterProgress = ['COMPLETED', 'IN_PROGRESS', 'UNLOCKED', 'LOCKED'] as const
export type ChapterProgress = Member<typeof ChapterProgress>

export const ChapterClueType = ['info', 'item', 'document', 'environment', 'interaction', 'event'] as const
export type ChapterClueType = Member<typeof ChapterClueType>

export const CocCreationStep = ['attributes', 'fate', 'skill', 'skillPoint', 'profile', 'item', 'review'] as const
export type CocCreationStep = Member<typeof CocCreationStep>

export const CocAttribute = {
  strength: 'STR',
  constitution: 'CON',
  size: 'SIZ',
  dexterity: 'DEX',
  appearance: 'APP',
  intelligence: 'INT',
  power: 'POW',
  education: 'EDU',
  luck: 'LUC',
} as const
export type CocAttribute = Member<typeof CocAttribute>

export const CocDerivedStat = { HP: 'HP', MP: 'MP', SAN: 'SAN', DB: 'damage_bonus', Build: 'build', MOV: 'movement' } as const
export type CocDerivedStat = Member<typeof CocDerivedStat>

export const StatusBarKind = ['HP', 'MP', 'SAN'] as const
export type StatusBarKind = Member<typeof StatusBarKind>

export const MentalState = ['Normal', 'BoutOfMadness', 'IndefiniteInsanity'] as const
export type MentalState = Member<typeof MentalState>

export const PhysicalState = ['Normal', 'MajorWound', 'Dying', 'Dead'] as const
export type PhysicalState = Member<typeof PhysicalState>

/** Each die with its number of sides. */
export const DiceType = { D2: 2, D4: 4, D6: 6, D8: 8, D10: 10, D20: 20, D100: 100 } as const
export type DiceType = Member<typeof DiceType>

export const WealthLevel = ['onePoor', 'poor', 'average', 'wealthy', 'billionaire'] as const
export type WealthLevel = Member<typeof WealthLevel>

export const CocPlayMenuItem = ['chaptersList', 'chapterRestart', 'gameRestart', 'history', 'share'] as const
export type CocPlayMenuItem = Member<typeof CocPlayMenuItem>

export const PlayMapAction = ['DOWNLOAD', 'SET_AS_BACKGROUND', 'RESET_BACKGROUND'] as const
export type PlayMapAction = Member<typeof PlayMapAction>

// Lists, filters and menus

export const NewestPopularSort = { newest: 'LATEST', popular: 'POPULAR' } as const
export type NewestPopularSort = Member<typeof NewestPopularSort>

export const DreamListSearchType = { mine: 'ME', popular: 'POPULAR', newest: 'LATEST', other: 'OTHER' } as const
export type DreamListSearchType = Member<typeof DreamListSearchType>

export const SexFilter = ['all', 'male', 'female', 'other'] as const
export type SexFilter = Member<typeof SexFilter>

export const WorldBookModeFilter = ['all', 'COC', 'DND'] as const
export type WorldBookModeFilter = Member<typeof WorldBookModeFilter>

export const MessageRecordSort = ['latest', 'oldest'] as const
export type MessageRecordSort = Member<typeof MessageRecordSort>

export const ConversationMenuAction = ['pinChat', 'unpinChat', 'delete'] as const
export type ConversationMenuAction = Member<typeof ConversationMenuAction>

export const GroupMenuAction = ['createGroup', 'manageGroups'] as const
export type GroupMenuAction = Member<typeof GroupMenuAction>

export const GroupCellAction = ['RENAME', 'MAKE_PUBLIC', 'MAKE_PRIVATE', 'DELETE_GROUP'] as const
export type GroupCellAction = Member<typeof GroupCellAction>

export const GroupVisibilityConfirm = ['CONFIRM_PUBLIC', 'CONFIRM_PRIVATE'] as const
export type GroupVisibilityConfirm = Member<typeof GroupVisibilityConfirm>

export const MessageOperation = ['retract', 'backdating', 'copy', 'goon', 'edit', 'retry'] as const
export type MessageOperation = Member<typeof MessageOperation>

export const WorldMessageAction = ['copy', 'generateImage', 'setBackground', 'download', 'delete', 'retract', 'backdating'] as const
export type WorldMessageAction = Member<typeof WorldMessageAction>

export const ProfileCellAction = ['SHARE', 'EDIT', 'PERMISSION_SETTING', 'DELETE', 'APPEAL', 'ADD_TO_GROUP', 'REMOVE_FROM_GROUP'] as const
export type ProfileCellAction = Member<typeof ProfileCellAction>

export const AlbumMoreAction = ['creationCharacter', 'creationSandbox', 'creationWorldBook', 'creationDream', 'delete'] as const
export type AlbumMoreAction = Member<typeof AlbumMoreAction>

export const BlockAction = ['BLOCK', 'UNBLOCK'] as const
export type BlockAction = Member<typeof BlockAction>

export const ReportReason = [
  'ILLEGAL_OR_POLITICAL_CONTENT',
  'PORNOGRAPHIC_CONTENT',
  'HARMFUL_TO_MINORS',
  'INFRINGEMENT_OF_RIGHTS',
  'MALFUNCTIONING_WORK',
  'OTHER_CONTENT',
] as const
export type ReportReason = Member<typeof ReportReason>

export const StreamingSwitch = ['open', 'close'] as const
export type StreamingSwitch = Member<typeof StreamingSwitch>

export const CreationKindChoice = ['character', 'sandbox', 'worldBook', 'dream'] as const
export type CreationKindChoice = Member<typeof CreationKindChoice>

// Views

export const DialogChoice = ['cancel', 'confirm'] as const
export type DialogChoice = Member<typeof DialogChoice>

export const WebDocKind = ['PP', 'SA', 'MSA', 'SCT', 'CREATION_RULES', 'PUBLISH_GUIDE', 'discord'] as const
export type WebDocKind = Member<typeof WebDocKind>
