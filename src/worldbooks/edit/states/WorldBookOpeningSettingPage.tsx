import { observer } from 'mobx-react-lite'
import { translate } from '../../../i18n/translate'
import { useController, useRoute } from '../../../kit/NavigatorView'
import { AppButton } from '../../../ui/controls/AppButton'
import { PageFrame } from '../../../ui/controls/PageFrame'
import { CountedTextInput } from '../../../ui/forms/CountedTextInput'
import { FormColumn } from '../../../ui/forms/FormColumn'
import { dismissKeyboard } from '../../../ui/forms/keyboard'
import { useDiscardQuestion } from '../../../ui/overlays/discardQuestion'
import { WorldBookOpeningSettingController } from './WorldBookOpeningSettingController'

export { WorldBookOpeningSettingController }

export default observer(function WorldBookOpeningSettingPage() {
  const setting = useController(WorldBookOpeningSettingController)
  const { close } = useRoute()
  useDiscardQuestion(() => setting.hasChanges, close)
  const save = () => {
    dismissKeyboard()
    setting.save()
  }
  return (
    <PageFrame title={translate('world_book_edit_opening_setting_title')}>
      <FormColumn bar={<AppButton label={translate('save')} disabled={!setting.text} onPressed={save} />}>
        <CountedTextInput
          value={setting.text}
          hint={translate('world_book_edit_opening_setting_placeholder')}
          maxLength={300}
          height={260}
          showDelete
          autoFocus
          onChanged={(text) => {
            setting.text = text
          }}
        />
      </FormColumn>
    </PageFrame>
  )
})
