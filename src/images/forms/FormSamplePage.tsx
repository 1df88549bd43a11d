import { observer } from 'mobx-react-lite'
import { useController } from '../../kit/NavigatorView'
import { entered } from '../../session/formFields'
import { AppButton } from '../../ui/controls/AppButton'
import { showToast } from '../../ui/feedback/toast'
import { TitledTextArea } from '../../ui/forms/titledInputs'
import { showJobProgress } from '../jobs/JobProgress'
import { AvatarFile } from './AvatarFile'
import { CreationFormPage } from './CreationFormPage'
import { ImageCreationFormController } from './ImageCreationFormController'
import { PrivacyGroup } from './PrivacyGroup'

/** For development: the least that a form with a picture needs. */
export class FormSampleController extends ImageCreationFormController {
  @entered accessor introduction = ''
  readonly avatar = new AvatarFile(this)

  constructor() {
    super('ai_call')
  }
  override onInit() {
    super.onInit()
    this.keepEntered({ new: 'sample' })
  }
  get drawnFor() {
    return { gender: 'female' } as const
  }
  get unfinished() {
    return this.chosenImageUrl && this.introduction.trim() ? [] : ['Picture or introduction']
  }
  override get hasContent() {
    return this.introduction.trim() !== ''
  }
  override get offersDraft() {
    return true
  }
  override saveDraft() {
    showToast('Draft')
  }
  async publish() {
    const isPublic = await this.chooseVisibility()
    if (isPublic === undefined) return
    await this.saveOnce(async () => {
      const avatar = await this.avatar.needed()
      showToast(`${isPublic ? 'Public' : 'Private'}, with an avatar of ${avatar?.size} bytes`)
    })
  }
}

export default observer(function FormSamplePage() {
  const form = useController(FormSampleController)
  return (
    <CreationFormPage form={form} title="Form" imageLabel={'Tap to generate\na character image'}>
      <TitledTextArea
        title="Introduction"
        value={form.introduction}
        hint="Who is it?"
        maxLength={1024}
        onChanged={(text) => {
          form.introduction = text
        }}
      />
      {form.job.wait && <AppButton label="Wait in full screen" onPressed={() => void showJobProgress(form.job)} />}
      {form.privacyNote && <p>{form.privacyNote}</p>}
      <PrivacyGroup form={form} />
    </CreationFormPage>
  )
})
