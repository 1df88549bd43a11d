import { serverLanguageName } from '../../i18n/language'
import type { JsonMap } from '../../kit/json'
import { CategoryLabel, CharacterRecord } from '../../records/character'
import { CharacterBackStory, CharacterCoreDesign, CharacterScenePart } from '../../records/characterParts'
import { type CharacterCreateRequest, CharacterUpdateRequest } from '../../records/characterRequests'
import { type CharacterMode, CharacterSex } from '../../records/enums'
import type { RecordClass } from '../../records/record'
import { apiGet, apiPost } from '../../service/api/ApiService'
import { type DataReader, listOfRecords, optionalRecordOf, wholeRecordOf } from '../../service/api/envelope'
import { pageList } from '../../service/api/lists'
import type { ApiResult } from '../../service/api/result'
import { creation, sameTexts } from '../../session/creations'
import { sessionService } from '../../session/SessionService'
import { fetchCharacterPage, updateCharacter } from '../api'
import type { TextName } from './draftTexts'

const character = wholeRecordOf(CharacterRecord)

const makeCharacter = creation<CharacterRecord, JsonMap>({
  kind: 'character',
  look: ({ aiRoleType: mode }) => pageList(fetchCharacterPage(1, { userId: sessionService.currentUser?.id, mode: mode as CharacterMode })),
  isResult: sameTexts('aiName', 'openingSpeech', 'backStory', 'aiDescription', 'chatPrompt', 'lore', 'personality', 'scenario'),
  change: ({ id }, says, said) => {
    // Only a sandbox can get another name.
    const aiName = says.aiRoleType === 'SANDBOX' ? says.aiName : null
    const fixed = ['aiSex', 'picture', 'avatarCut', ...(aiName ? [] : ['aiName'])]
    if (fixed.some((name) => says[name] !== said[name])) return
    const { categoryLabels, responseSchema, visibleField, speechId, labelNames } = says
    const tags = String(labelNames).split(',').filter(Boolean)
    const changes = { dialogueStyle: '[]', ...says, id, aiName, speechId: speechId || null, labelNames: tags }
    return updateCharacter({ ...CharacterUpdateRequest.fromJson(changes).toJson(), categoryLabels, responseSchema, visibleField })
  },
})
export function createCharacter(request: CharacterCreateRequest, draftId?: string) {
  const { jobId, tmpJobId, avatarCut, mainCategory } = request
  const says = { ...request.toJson(), picture: jobId || tmpJobId, avatarCut, categoryLabels: mainCategory && [mainCategory.toRequestMap()] }
  return makeCharacter(says, () => apiPost('/v1/ai/role/complete', character, request.toForm(serverLanguageName())), draftId)
}

export const fetchCharacterLabels = () => apiGet('/v1/ai/role/label/list', listOfRecords(CategoryLabel))

/** What the AI has written for a form. */
export interface Proposal {
  gender?: CharacterSex
  texts: Partial<Record<TextName, string>>
}
type ProposalReply = Promise<ApiResult<Proposal | undefined>>

function proposalOf<R>(type: RecordClass<R>, propose: (written: R) => Proposal): DataReader<Proposal | undefined> {
  const read = optionalRecordOf(type)
  return (data) => {
    const written = read(data)
    return written && propose(written)
  }
}
const design = proposalOf(CharacterCoreDesign, (core) => ({
  gender: core.gender,
  texts: {
    aiName: core.name,
    age: core.age?.toString(),
    race: core.race,
    personality: core.personalityKeywords?.join(', '),
    lore: core.backgroundStory,
    motivation: core.coreDrive,
    speech: core.speakingStyle,
    appearance: core.appearance,
  },
}))
const scene = proposalOf(CharacterScenePart, ({ userRelationship, currentScene, openingLine, publicIntroduction }) => ({
  texts: { relation: userRelationship, scenario: currentScene, openingSpeech: openingLine, backStory: publicIntroduction },
}))
const story = proposalOf(CharacterBackStory, ({ characterName, backStory, characterDevelopment, openingSpeech }) => ({
  texts: { aiName: characterName, backStory, aiDescription: characterDevelopment, openingSpeech },
}))

/** Who the person in a picture may be. */
export const proposeDesign = (imageDescription: string): ProposalReply =>
  apiGet('/v1/ai/role/generate/basic/v2', design, { inputContent: imageDescription })
/** How a chat with a character may begin. */
export const proposeScene = (coreDesign: string): ProposalReply =>
  apiGet('/v1/ai/role/generate/core/v2', scene, { inputContent: coreDesign })
export const proposeStory = (gender: CharacterSex | undefined, imageDescription: string): ProposalReply =>
  apiGet('/v1/ai/role/generate', story, {
    aiSex: gender ? CharacterSex[gender] : '',
    imageDescription,
    language: serverLanguageName(),
  })
