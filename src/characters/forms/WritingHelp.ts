import { action, observable } from 'mobx'
import type { Controller } from '../../kit/controller'
import { writeJson } from '../../kit/json'
import type { ApiResult } from '../../service/api/result'
import { showToast } from '../../ui/feedback/toast'
import { askToReplace } from '../../ui/overlays/replaceQuestion'
import { type Proposal, proposeDesign, proposeScene, proposeStory } from './api'
import type { CharacterDraft } from './CharacterDraft'
import type { DraftCard } from './DraftText'
import type { TextName } from './draftTexts'

/** Lets the AI write the texts of a card. The form can be used meanwhile. */
export class WritingHelp {
  @observable accessor isBusy = false
  /** Whether the card is open. */
  @observable accessor isUnfolded = true

  constructor(
    private readonly form: Controller,
    private readonly draft: CharacterDraft,
    private readonly card: DraftCard,
    private readonly ask: () => Promise<ApiResult<Proposal | undefined>>,
  ) {}

  get names() {
    return this.draft.textsOn(this.card)
  }
  private get texts() {
    return this.names.flatMap((name) => {
      const text = this.draft.texts[name]
      return text && !text.isFixed ? [{ name, text, before: text.value }] : []
    })
  }
  write = async () => {
    if (this.isBusy) return
    const isTyped = this.texts.some(({ text }) => text.isTyped)
    if (isTyped && !(await askToReplace())) return
    const { texts, draft, form } = this
    const { gender } = draft
    this.isBusy = true
    const { error, data } = await this.ask()
    this.isBusy = false
    if (form.closed) return
    if (error) showToast(error.message)
    else if (data) this.take(data, texts, gender)
  }
  /** Texts that the user has changed meanwhile stay. So do typed texts for which the AI has no proposal. */
  @action private take(proposal: Proposal, texts: WritingHelp['texts'], gender: CharacterDraft['gender']) {
    this.isUnfolded = true
    for (const { name, text, before } of texts) {
      const written = proposal.texts[name] ?? ''
      if (text.value === before && (written || !text.isTyped)) text.propose(written)
    }
    const { draft } = this
    if (proposal.gender && draft.gender === gender && !draft.isExisting) draft.gender = proposal.gender
  }
}

/** The description of a character from which the AI writes how it meets the user. */
function coreDesignText({ texts, gender }: CharacterDraft): string {
  const textOf = (name: TextName) => texts[name]?.value ?? ''
  const core = {
    name: textOf('aiName'),
    gender: gender ?? '',
    age: textOf('age'),
    race: textOf('race'),
    personalityKeywords: textOf('personality').split(','),
    backgroundStory: textOf('lore'),
    coreDrive: textOf('motivation'),
    speakingStyle: textOf('speech'),
    appearance: textOf('appearance'),
  }
  return writeJson(core, 2)
}

/** `picture` returns a description of the character's picture. */
export const writingHelps = (form: Controller, draft: CharacterDraft, picture: () => string) => ({
  design: new WritingHelp(form, draft, 'design', () => proposeDesign(picture())),
  scene: new WritingHelp(form, draft, 'scene', () => proposeScene(coreDesignText(draft))),
  persona: new WritingHelp(form, draft, 'persona', () => proposeStory(draft.gender, picture())),
})
