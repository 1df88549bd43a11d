import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { CreationFormPage } from '../../images/forms/CreationFormPage'
import { useController } from '../../kit/NavigatorView'
import { AssetImage } from '../../ui/controls/AssetImage'
import { useBlobAddress } from '../../ui/pictures/useBlobAddress'
import { CharacterCreationController } from './CharacterCreationController'
import { DraftSections } from './DraftSections'
import { FormAvatar } from './FormAvatar'
import styles from './forms.module.css'

export { untilSettled as untilReady } from '../../session/creations'
export { CharacterCreationController }

/** A square of the chosen picture, which the user can cut anew. */
const NewAvatar = observer(function NewAvatar({ form }: { form: CharacterCreationController }) {
  const address = useBlobAddress(form.avatar.file)
  if (!address) return <FormAvatar form={form} />
  return (
    <FormAvatar form={form} onPressed={() => void form.avatar.recrop()} label={translate('creation_character_change_avatar')}>
      <img src={address} alt="" />
      {!form.imageCovered && (
        <span className={styles.pen}>
          <AssetImage name="assets/images/icons/icon_edit.png" size={12} />
        </span>
      )}
    </FormAvatar>
  )
})

export default observer(function CharacterCreationPage() {
  const form = useController(CharacterCreationController)
  return (
    <CreationFormPage
      form={form}
      title={translate(form.draft.kind === 'sandbox' ? 'creation_sandbox_title' : 'creation_character_title')}
      imageLabel={translate('creation_character_generate_image')}
      changeLabel={translate('world_book_bg_image_change')}
    >
      <NewAvatar form={form} />
      <DraftSections form={form} />
    </CreationFormPage>
  )
})
