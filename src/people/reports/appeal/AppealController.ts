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

  constructor(readonly subject: CharacterRecord | WorldBookRecord) {
    super()
  }
  override onInit() {
    this.keepEntered(`appeal ${this.subject.id}`)
  }
  get canSubmit() {
    return isNotBlank(this.text)
  }
  submit = async () => {
    const { subject, text } = this
    if (!this.canSubmit) return
    const source = subject instanceof CharacterRecord ? 'AI_ROLE' : 'WORLD_BOOK'
    const appeal = { content: text, roleId: subject.id ?? '', source } as const
    const reply = await whileLoading(sendAppeal(appeal, this.draftId))
    if (reply.error) return showToast(reply.error.message)
    showToast(translate('success'))
    postAppEvent('addEntity')
    if (this.closed) return
    nav.closeRoutesUntil(({ name }) => name === '/profile_appeal')
    nav.closeRoute()
  }
}
