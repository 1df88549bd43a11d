import { translate } from '../../../i18n/translate'
import { nav } from '../../../kit/navigator'
import { isNotBlank } from '../../../kit/text'
import { CharacterRecord } from '../../../records/character'
import type { WorldBookRecord } from '../../../records/worldBook'
import { postAppEvent } from '../../../service/events'
import { FormController } from '../../../session/FormController'
import { entered } from '../../../session/formFields'
import { whileLoading } from '../../../ui/feedback/loadingOverlay'
import { showToast } from '../../../ui/feedback/toast'
import { sendAppeal } from '../api'

export const longestAppeal = 100

/** The page where an author appeals against the refusal of a character or world book. */
export class AppealController extends FormController {
  @entered accessor text = ''
  readonly character: CharacterRecord | undefined
  readonly worldBook: WorldBookRecord | undefined

  constructor(subject: CharacterRecord | WorldBookRecord) {
    super()
    if (subject instanceof CharacterRecord) this.character = subject
    else this.worldBook = subject
  }
  override onInit() {
    this.keepEntered(`appeal ${(this.character ?? this.worldBook)?.id}`)
  }
  get canSubmit() {
    return isNotBlank(this.text) && !!(this.character ?? this.worldBook)
  }
  submit = async () => {
    const { character, worldBook, text } = this
    if (!this.canSubmit) return
    const appeal = { content: text, roleId: (character ?? worldBook)?.id ?? '', source: character ? 'AI_ROLE' : 'WORLD_BOOK' } as const
    const reply = await whileLoading(sendAppeal(appeal, this.draftId))
    if (reply.error) return showToast(reply.error.message)
    showToast(translate('success'))
    if (worldBook) postAppEvent('worldBookUpdated', { worldBook })
    else postAppEvent('addEntity')
    if (this.closed) return
    nav.closeRoutesUntil(({ name }) => name === '/profile_appeal')
    nav.closeRoute()
  }
}
