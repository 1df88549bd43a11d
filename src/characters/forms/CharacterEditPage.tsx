import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { FormPageFrame } from '../../images/forms/FormPageFrame'
import { useController } from '../../kit/NavigatorView'
import { isNotBlank } from '../../kit/text'
import { openImagePreview } from '../../ui/pictures/ImagePreviewScreen'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { CharacterEditController } from './CharacterEditController'
import { DraftSections } from './DraftSections'
import { FormAvatar } from './FormAvatar'

export { CharacterEditController }

const KnownAvatar = observer(function KnownAvatar({ form }: { form: CharacterEditController }) {
  const { avatar } = form.character
  if (!isNotBlank(avatar)) return <FormAvatar form={form} />
  const tag = `creation_center_character_edit_avatar_tag_${avatar}`
  return (
    <FormAvatar
      form={form}
      label={translate('picture')}
      onPressed={form.isImageNsfw ? undefined : () => openImagePreview({ images: [avatar], sharedElementTags: [tag] })}
    >
      <NetworkImageView url={avatar} sharedTag={tag} />
    </FormAvatar>
  )
})

export default observer(function CharacterEditPage() {
  const form = useController(CharacterEditController)
  return (
    <FormPageFrame form={form} title={translate(form.draft.kind === 'sandbox' ? 'sandbox_edit_title' : 'character_edit_title')}>
      <KnownAvatar form={form} />
      <DraftSections form={form} />
    </FormPageFrame>
  )
})
