import { describe, expect, test } from 'vitest'
import { loadTexts } from '../i18n/choice'
import { CategoryLabel, CharacterRecord } from './character'
import { CharacterListItem, CharacterListItemWithCreator } from './characterParts'
import { CharacterCreateRequest, CharacterUpdateRequest } from './characterRequests'
import { Conversation, MemoryBank } from './chat'
import { CocChapter, PlayClue } from './cocChapter'
import { ChapterClue, CocChapterDraft, isDraftUnchanged } from './cocChapterDraft'
import { CocTurnReply } from './cocTurn'
import { AppVersionInfo, Banner } from './discovery'
import { DndTurnReply } from './dndTurn'
import { ChapterClueType } from './enums'
import { FavoriteItem } from './favorites'
import { CreationGroup, GroupUpdate } from './folders'
import { DreamImage, DreamRecord, isNsfwCovered, PaintStyle, PaintStyleLabel } from './imageJobs'
import { InvestigatorSheet, PlayerCard } from './playerCard'
import { LoginResult, PhotoPaperBalance, UserRecord, UserRelation } from './user'
import { BillRecord, CoinGoods } from './wallet'
import { WorldBookRecord } from './worldBook'

interface AnyRecord {
  fromJson(json: unknown): object
}

describe('special readings', () => {
  test.each<[AnyRecord, object, object]>([
    [CharacterRecord, {}, { accessScope: 'EVERYONE', formVersion: 'V1', tagLabels: [] }],
    [
      CharacterRecord,
      { verifyState: '', accessScope: 'everyone', ver: 'v2' },
      { verifyState: undefined, accessScope: 'EVERYONE', formVersion: 'V1' },
    ],
    [CategoryLabel, { id: '4' }, { categoryId: '4' }],
    [UserRecord, { deleted: 1, blockState: 'blocked' }, { deleted: true, blockState: 'NORMAL' }],
    [UserRecord, { deleted: 0, blockState: 'BLOCKED' }, { deleted: false, blockState: 'BLOCKED' }],
    [UserRecord, { deleted: true, preferredCategory: '[1,"b"]' }, { deleted: undefined, preferredCategory: ['1', 'b'] }],
    [UserRecord, { preferredCategory: 'abc', aiRolePreferred: ['a'] }, { preferredCategory: undefined, aiRolePreferred: ['a'] }],
    [UserRecord, {}, { albumLimit: 30, dailyPhotoQuota: 3, summary: { heatCount: 0 } }],
    [
      UserRecord,
      { limits: { albumLimit: 50 }, dailyPhotoQuota: 5, summary: { heatCount: 4 } },
      { albumLimit: 50, dailyPhotoQuota: 5, summary: { heatCount: 4 } },
    ],
    [LoginResult, { token: 5, actionType: 'SIGNUP' }, { token: undefined, actionType: 'signup' }],
    [UserRelation, { toUserId: '7', user: { id: '7' } }, { isBlocked: true }],
    [UserRelation, { toUserId: '7' }, { isBlocked: false }],
    [CharacterListItem, { roleId: 123, type: 'sandbox' }, { roleId: '123', type: undefined }],
    [
      CharacterListItemWithCreator,
      { id: '3', backStory: 'Born at sea', aiRoleType: 'SANDBOX', creatorId: '9' },
      { roleId: '3', introduction: 'Born at sea', type: 'SANDBOX', creatorId: '9' },
    ],
    [
      WorldBookRecord,
      { mode: 3, cocRefuseChapterIds: [1, 'b'] },
      { mode: undefined, cocRefuseChapterIds: ['1', 'b'], creator: { blockState: 'NORMAL' } },
    ],
    [DreamImage, { roleId: '0', seed: 4 }, { roleId: undefined, seed: 4 }],
    [DreamImage, { roleId: 12, verifyState: 'FORBIDDEN' }, { roleId: undefined, verifyState: 'FORBIDDEN' }],
    [PaintStyle, { platform: 'civitai' }, { platform: 'RUNWARE', nameList: [] }],
    [PaintStyleLabel, { name: '[{"language":"ENGLISH","name":"Ink"}]' }, { nameList: [{ language: 'ENGLISH', name: 'Ink' }] }],
    [AppVersionInfo, { channel: 5 }, { channel: 'UNKNOWN' }],
    [FavoriteItem, { source: 'AI_ROLE' }, { character: { accessScope: 'EVERYONE' }, worldBook: undefined }],
    [BillRecord, { type: 'DREAM', roleSource: 'AI_ROLE', accessoryMap: { id: '2' } }, { type: 'dream', accessory: { id: '2' } }],
    [
      BillRecord,
      { type: 'PHOTO_PAPER', roleSource: 'OTHER', accessoryMap: { showState: 'SHOW', count: 5 } },
      { accessory: undefined, photoPaperGoods: { count: 5 } },
    ],
    [CocChapter, { roleId: 12 }, { roleId: '12', sort: 0, name: '', startMsgId: undefined }],
  ])('%o from %j', (type, json, expected) => {
    expect(type.fromJson(json)).toMatchObject(expected)
  })

  test.each<[AnyRecord, unknown, string]>([
    [LoginResult, null, 'LoginResult is not a map'],
    [WorldBookRecord, { mode: 'coc' }, 'Unknown world book model: coc'],
    [WorldBookRecord, { labels: {} }, 'labels is not a list'],
    [
      MemoryBank,
      { memoryBankState: 'ACTIVE', roleSource: 'AI_ROLE', subscribeState: 'renew' },
      'SubscribeState not found for value: renew',
    ],
    [MemoryBank, { memoryBankState: 'ACTIVE', subscribeState: 'RENEW' }, 'roleSource is not there'],
    [BillRecord, { type: 'dream', roleSource: 'OTHER' }, 'BillTypes 类型解析失败: dream '],
    [CoinGoods, { showState: 'SHOWN' }, 'MemoryGoodsShowState not found for value: SHOWN'],
    [CreationGroup, { id: '1' }, 'sort is not there'],
    [PaintStyleLabel, { name: 'Ink' }, 'JSON'],
    [PlayerCard, { step: 'item' }, 'diceCount is not there'],
    [DndTurnReply, { itemBar: [{ quantity: 2 }] }, 'quantity is not a text'],
    [CocTurnReply, { b_characterState: { inventoryBar: [{ quantity: 2 }] } }, 'name is not there'],
  ])('%o refuses %j', (type, json, message) => {
    expect(() => type.fromJson(json)).toThrow(message)
  })
})

describe('characters', () => {
  const labels = ['MAIN_TYPE', 'TAG', 'MAIN_TYPE'].map((type, index) => ({ id: String(index), name: `Label ${index}`, type }))

  test('have the first main label as category and all others as tags', () => {
    const character = CharacterRecord.fromJson({ categoryLabels: labels, labelNames: [{ name: 'ignored' }] })
    expect([character.mainCategory?.name, ...character.tagLabels.map((label) => label.name)]).toEqual(['Label 0', 'Label 1', 'Label 2'])
    expect(character.toJson().labelNames).toMatchObject([{ name: 'Label 1' }, { name: 'Label 2' }])
  })

  const known = { id: '1', aiName: 'Mira', heat: 1, imageDescription: 'Sea', responseSchema: '{"type":"object"}', accessScope: 'SELF_ONLY' }
  const creator = { id: 'u', nickname: 'Ada', intro: 'Hi', summary: { heatCount: 3 } }
  test.each([
    ['shorter one empties nothing', false, { aiName: 'Mira', accessScope: 'SELF_ONLY', responseFormat: { type: 'OBJECT' } }],
    ['whole one also empties', true, { aiName: undefined, accessScope: 'EVERYONE', responseFormat: undefined }],
  ])('take over a newer copy, of which a %s', (_case, isWhole, expected) => {
    const held = CharacterRecord.fromJson({ ...known, creator })
    const newer = CharacterRecord.fromJson({ id: '1', heat: 2, imageDescription: 'Land', creator: { id: 'u', nickname: 'Eve' } })
    // A default value that was read does not count as set.
    expect(newer.creator?.summary.heatCount).toBe(0)
    held.takeNewer(Object.assign(newer, { isWhole }))
    const { aiName, heat, imageDescription, accessScope, responseFormat } = held
    expect({ aiName, heat, imageDescription, accessScope, responseFormat }).toMatchObject({ heat: 2, imageDescription: 'Sea', ...expected })
    expect([held.creator?.nickname, held.creator?.intro, held.creator?.summary.heatCount]).toEqual(['Eve', 'Hi', 3])
  })

  test('are the same by id, labels by what they say', () => {
    const character = CharacterRecord.of({ id: '1' })
    expect(character.equals(CharacterRecord.of({ id: '1', aiName: 'Mira' }))).toBe(true)
    expect(new CharacterRecord().equals(new CharacterRecord())).toBe(false)
    const label = { name: 'Sea', type: 'TAG', categoryId: '4' }
    expect(CategoryLabel.of({ ...label, id: '1' }).equals(CategoryLabel.of({ ...label, id: '2' }))).toBe(true)
    expect(CategoryLabel.of(label).equals(CategoryLabel.of({ ...label, categoryId: '5' }))).toBe(false)
  })

  test('show no name once forbidden', () => {
    expect(CharacterRecord.fromJson({ aiName: 'Mira', verifyState: 'FORBIDDEN' }).displayName).toBe('forbiddent_content')
  })

  test('are saved with what is set', () => {
    const mainCategory = CategoryLabel.of({ id: '4', categoryId: '4', name: 'Sea' })
    const shared = { aiName: 'Mira', chatPrompt: '', age: 31, mainCategory }
    expect(CharacterUpdateRequest.of({ ...shared, id: '1', visible: true, labelNames: ['calm'] }).toJson()).toEqual({
      id: '1',
      aiName: 'Mira',
      age: 31,
      visible: 'YES',
      labelNames: ['calm'],
      categoryLabels: [{ categoryId: '4', name: 'Sea' }],
    })
    const avatarFile = new Blob(['x'], { type: 'image/png' })
    const form = Object.fromEntries(CharacterCreateRequest.of({ ...shared, aiSex: 'female', image: 'a.png', avatarFile }).toForm('ENGLISH'))
    expect(form).toMatchObject({
      aiSex: 'FEMALE',
      ver: 'V1',
      seed: '-1',
      nsfw: 'NO',
      age: '31',
      language: 'ENGLISH',
      'categoryLabels[0].type': '',
    })
    expect(form.avatarFile).toBeInstanceOf(File)
    expect([...CharacterCreateRequest.of({ jobId: '5' }).toForm('ENGLISH').keys()]).not.toContain('seed')
  })
})

test('a conversation has the time of its last message', () => {
  const json = { updateTime: 'server', lastMessage: { chatTime: 'later' } }
  expect(Conversation.fromJson(json).toJson()).toMatchObject({ updateTime: 'later', lastMessage: { chatTime: 'later' } })
  const empty = Conversation.fromJson({ updateTime: 'server' }).toJson()
  expect(empty).toMatchObject({ updateTime: null, lastMessage: null })
  expect(empty).not.toHaveProperty('role')
})

test('a COC turn reply takes what the AI writes and keeps its keys', () => {
  const written = {
    a_gameMechanics: { d_consequence: { type: 'damage', damage: { hp: 2 } } },
    b_characterState: {
      derivedAttributes: [{ name: 'HP', current: '9', maximum: 4.5 }],
      mentalState: 'BoutOfMadness',
      physicalState: 'dead',
    },
    c_playerAwareness: { objectiveTracker: {} },
    e_hostNarration: 'The door creaks.',
  }
  const reply = CocTurnReply.fromJson(written)
  expect(reply.characterState).toMatchObject({
    derivedAttributes: [{ name: 'HP', current: 9, maximum: 0 }],
    mentalState: 'BoutOfMadness',
    physicalState: 'Normal',
  })
  expect(reply).toMatchObject({ playerAwareness: { objectiveTracker: [] }, gameMechanics: { rollCheck: { isNeedsRoll: false } } })
  const json = reply.toJson()
  expect(json).toMatchObject({ a_gameMechanics: written.a_gameMechanics, e_hostNarration: 'The door creaks.' })
  expect(CocTurnReply.fromJson(json).toJson()).toEqual(json)
  expect(CocTurnReply.fromJson({}).optionsModule.userOptions).toBeUndefined()
})

describe('player cards', () => {
  const sheet = {
    name: 'Ada',
    gender: 'female',
    attributes: '{"STR":"60","XYZ":"50","EDU":70,"POW":"45"}',
    derived: '{"damage_bonus":"+1d4"}',
    professionSkill: '{"name":"Nurse","skills":[{"name":"First aid","occupationPoint":20,"isSelected":true}]}',
    customizeSkill: '',
    inventory: '[{"name":"Lamp"}]',
  }

  test('are read from sheets, kept as drafts and sent as sheets', () => {
    const card = InvestigatorSheet.fromJson(sheet).toCard()
    expect(card).toMatchObject({
      step: 'review',
      diceCount: 3,
      gender: undefined,
      attributes: [
        { attribute: 'strength', value: 60 },
        { attribute: 'power', value: 45 },
      ],
      fates: [{ fate: 'DB', value: '+1d4' }],
      career: 'Nurse',
      skills: [{ name: 'First aid', occupationPoint: 20, interestPoint: 0, isSelected: true }],
      customSkill: undefined,
      items: [{ name: 'Lamp', cost: '' }],
    })
    const draft = PlayerCard.fromJson(card.toJson())
    expect(draft.toJson()).toEqual(card.toJson())
    const sent = InvestigatorSheet.fromCard(draft).toJson()
    expect(sent).toMatchObject({ attributes: '{"STR":"60","POW":"45"}', derived: '{"damage_bonus":"+1d4"}', customizeSkill: null })
    expect(InvestigatorSheet.fromJson(sent).toCard().toJson()).toEqual(card.toJson())
    for (const key of ['id', 'step', 'diceCount', 'career', 'skills']) expect(sent).not.toHaveProperty(key)
  })

  test('fail on a sheet whose parts are no JSON', () => {
    expect(() => InvestigatorSheet.fromJson({ attributes: 'STR 60' })).toThrow(SyntaxError)
  })
})

describe('chapters', () => {
  const point = (linkIds: string) => ({ linkIds, name: `Point ${linkIds}`, description: '' })
  const clue = {
    linkIds: 'C2_P4',
    name: 'Point C2_P4',
    appearanceScene: 'Pier',
    type: 'coc_chapter_clue_type_item',
    acquisitionMethod: 'Look',
    content: 'A key',
    isCoreClue: true,
  }
  const chapter = CocChapter.fromJson({
    id: '5',
    name: 'Fog',
    roleId: 8,
    sort: 1,
    chapterLocations: [
      { name: 'Pier', setting: 'Wet', discoveryPoint: JSON.stringify([point('C2_P1'), point('C2_P4')]), clue: JSON.stringify([clue]) },
      { name: 'Inn', discoveryPoint: [point('ignored')] },
    ],
  })

  test('are edited and sent as their locations hold them', () => {
    const draft = CocChapterDraft.fromChapter(chapter)
    expect(isDraftUnchanged(chapter, draft)).toBe(true)
    const { id, chapterLocations } = draft.toJson() as { id: string; chapterLocations: { clue?: string }[] }
    expect(id).toBe('5')
    expect(chapterLocations).toEqual([
      { name: 'Pier', setting: 'Wet', discoveryPoint: JSON.stringify([point('C2_P1'), point('C2_P4')]), clue: expect.any(String) },
      { name: 'Inn', setting: '', discoveryPoint: '[]' },
    ])
    expect(JSON.parse(String(chapterLocations[0]?.clue))).toEqual([clue])
    const [first] = draft.clues
    if (first) first.content = 'A coin'
    expect(isDraftUnchanged(chapter, draft)).toBe(false)
  })

  test.each<[string, (draft: CocChapterDraft) => void]>([
    ['a key clue', ({ clues }) => Object.assign(clues[0] as object, { isCoreClue: false })],
    ['what a point looks like', ({ scenes }) => Object.assign(scenes[0]?.explorePoints[0] as object, { description: 'Rusty' })],
    ['the order of places', (draft) => draft.scenes.reverse()],
  ])('a changed draft is recognised by %s', (_, change) => {
    const draft = CocChapterDraft.fromChapter(chapter)
    change(draft)
    expect(isDraftUnchanged(chapter, draft)).toBe(false)
  })

  test.each(['zh', 'en', 'ja'] as const)('know a clue’s type that was saved in another language: %s', async (language) => {
    const { table } = await loadTexts[language]()
    const types = ChapterClueType.map((type) => table[`coc_chapter_clue_type_${type}`])
    const read = (type: string) => ChapterClue.fromPlayClue(PlayClue.of({ ...clue, type }), 0).type
    expect(types.map(read)).toEqual([...ChapterClueType])
    expect(read('(Item/Prop)')).toBe('item')
  })

  test('never give out the id of a point twice', () => {
    const draft = CocChapterDraft.fromChapter(chapter)
    const [pier] = draft.scenes
    if (!pier) throw new Error('No scene')
    const edited = pier.copy()
    edited.explorePoints = edited.explorePoints.slice(0, 1)
    expect([draft.nextExplorePointId(edited), draft.nextExplorePointId(edited)]).toEqual(['C2_P2', 'C2_P3'])
    expect(CocChapterDraft.of({ sort: 2 }).nextExplorePointId(edited)).toBe('C3_P2')
    expect(CocChapterDraft.of({ id: '' }).toJson()).not.toHaveProperty('id')
  })
})

test.each([
  ['/world-book-detail?id=7&id=8&title=a+b&=x&flag', '/world-book-detail', { id: '8', title: 'a b', flag: '' }],
  ['main', '/main', {}],
  ['/web?url=https%3A%2F%2Fexample.org%2F%3Fa%3D1', '/web', { url: 'https://example.org/?a=1' }],
  ['', '', {}],
])('a banner with the link %j opens %j', (route, routePath, routeArguments) => {
  expect(Banner.fromJson({ route })).toMatchObject({ routePath, routeArguments })
})

test.each([
  [{ nsfw: 'YES', id: '1' }, true, ['1'], false],
  [{ nsfw: 'YES', id: '1' }, false, ['1'], true],
  [{ nsfw: 'YES', id: '1' }, true, ['2'], true],
  [{ nsfw: 'YES', id: ' ' }, true, [' '], true],
  [{ nsfw: 'NO', id: '1' }, false, [], false],
])('the dream %j, signed in %j with %j revealed: covered %j', (dream, isSignedIn, revealed, expected) => {
  expect(isNsfwCovered(DreamRecord.fromJson(dream), isSignedIn, revealed)).toBe(expected)
})

test('a group is changed under its exact id', () => {
  const group = CreationGroup.fromJson({ id: '9007199254740993', sort: 2, visible: 'NO' })
  expect(GroupUpdate.fromGroup(group).toJson()).toEqual({ groupName: '', id: 9007199254740993n, sort: 2, visible: 'NO' })
  expect(GroupUpdate.fromGroup(CreationGroup.of({ id: 'x', sort: 0 })).id).toBe(0)
})

test('photo paper is the sum of both kinds', () => {
  expect(PhotoPaperBalance.fromJson({ limitedCount: 3, permanentCount: 4 }).total).toBe(7)
})
