import type { TextKey } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { FormController } from '../../session/FormController'
import { entered } from '../../session/formFields'
import { sessionService } from '../../session/SessionService'
import { readUser, saveProfile } from '../../session/saveProfile'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'

interface TextField {
  title: TextKey
  hint: TextKey
  /** In characters as the user sees them. */
  maxLength: number
  multiline?: boolean
  required?: boolean
}
const fields = {
  nickname: { title: 'profile_edit_user_name_title', hint: 'login_name_notice', maxLength: 20, required: true },
  intro: { title: 'profile_edit_user_intro_title', hint: 'profile_user_intro_hint_text', maxLength: 60, multiline: true },
} as const satisfies Record<string, TextField>

/** One of the texts that users write about themselves. */
export class EditTextController extends FormController {
  readonly field: TextField
  @entered accessor text = ''

  constructor(private readonly name: keyof typeof fields) {
    super()
    this.field = fields[name]
    this.show()
  }
  override onInit() {
    this.keepEntered(`own ${this.name}`)
    void this.followRecord(() => sessionService.currentUser, this.show, readUser, { text: this.field.title })
  }
  private show = () => {
    this.text = sessionService.currentUser?.[this.name] ?? ''
  }
  get canSave() {
    return !this.field.required || !!this.text
  }
  /** Closes the page only when the text was saved. */
  save = async () => {
    const { error } = await whileLoading(this.readToSave())
    if (error) return showToast(error.message)
    if (await saveProfile({ [this.name]: this.text })) nav.closePageOf(this)
  }
}
