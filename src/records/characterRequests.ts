import type { JsonMap } from '../kit/json'
import { randomAlphanumeric } from '../kit/text'
import { type CategoryLabel, responseFormatTexts, type VoiceRecord } from './character'
import { CharacterFormVersion, CharacterMode, CharacterSex, CopyrightKind, DreamAccessScope } from './enums'
import { filled, integer, listOf, local, longInteger, oneOf, record, text, unlessEmpty, whenSet, yesNo } from './record'
import type { ResponseFormatField } from './responseFormat'

const sentText = whenSet(text)

/** The fields that are sent both for new characters and for changes. Fields that are not set are left out. */
class CharacterSaveRequest extends record({
  aiName: sentText,
  aiDescription: sentText,
  chatPrompt: unlessEmpty,
  backStory: sentText,
  openingSpeech: sentText,
  dialogueStyle: sentText,
  visible: filled(yesNo, false),
  chatEditable: whenSet(yesNo),
  copyright: whenSet(oneOf(CopyrightKind)),
  accessScope: whenSet(oneOf(DreamAccessScope)),
  age: whenSet(integer),
  race: sentText,
  personality: sentText,
  lore: sentText,
  motivation: sentText,
  appearance: sentText,
  speech: sentText,
  relation: sentText,
  scenario: sentText,
  mainCategory: local<CategoryLabel>(),
  responseFormat: local<ResponseFormatField>(),
}) {
  override toJson(): JsonMap {
    return { ...super.toJson(), ...(this.responseFormat && responseFormatTexts(this.responseFormat)) }
  }
}

/** A new character. Its picture comes from an album when `jobId` is set, and from the form's own job otherwise. */
export class CharacterCreateRequest extends record(
  {
    aiSex: whenSet(oneOf(CharacterSex)),
    aiRoleType: filled(oneOf(CharacterMode), 'NORMAL'),
    ver: filled(oneOf(CharacterFormVersion), 'V1'),
    /** The chosen tags joined by ",". */
    labelNames: filled(text, ''),
    speechId: filled(text, ''),
    imageDescription: sentText,
    avatarFile: local<Blob>(),
    /** Names the part of the picture that the user has selected for it. */
    avatarCut: local<string>(),
    jobId: sentText,
    image: sentText,
    paintStyleId: sentText,
    seed: whenSet(longInteger),
    nsfw: whenSet(yesNo),
    prompt: sentText,
    negativePrompt: sentText,
    seedImageId: sentText,
    tmpJobId: sentText,
  },
  CharacterSaveRequest,
) {
  toForm(language: string): FormData {
    const form = new FormData()
    const drawn = this.jobId === undefined ? { seed: -1, nsfw: 'NO' } : {}
    for (const [key, value] of Object.entries({ ...drawn, ...this.toJson(), language })) form.append(key, String(value))
    for (const key of ['categoryId', 'name', 'type'] as const) form.append(`categoryLabels[0].${key}`, this.mainCategory?.[key] ?? '')
    if (this.avatarFile) form.append('avatarFile', this.avatarFile, `${randomAlphanumeric(16)}_avatar.png`)
    return form
  }
}

/** Changes to an existing character. */
export class CharacterUpdateRequest extends record(
  {
    id: sentText,
    labelNames: whenSet(listOf(text)),
    speechId: sentText,
    /** Not sent: the page where a voice is chosen needs them. */
    aiSex: local<CharacterSex>(),
    voice: local<VoiceRecord>(),
  },
  CharacterSaveRequest,
) {
  override toJson(): JsonMap {
    const { mainCategory } = this
    return { ...super.toJson(), categoryLabels: mainCategory && [mainCategory.toRequestMap()] }
  }
}
