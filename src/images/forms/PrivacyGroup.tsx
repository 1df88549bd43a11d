import { observer } from 'mobx-react-lite'
import { PrivacyChoice } from '../../records/enums'
import { privacyChoiceLabel } from '../../records/labels'
import { EnumRadioGroup } from '../../ui/forms/EnumRadioGroup'
import type { EditFormController } from './EditFormController'

/** Public or private, as far as the author may choose. */
export const PrivacyGroup = observer(function PrivacyGroup({ form }: { form: EditFormController }) {
  const { privacy, isHeldPrivate } = form
  return (
    <EnumRadioGroup
      value={privacy}
      options={PrivacyChoice}
      labelOf={privacyChoiceLabel}
      isEnabled={(choice) => choice === 'PRIVATE' || !isHeldPrivate}
      onChanged={(choice) => {
        form.privacy = choice
      }}
    />
  )
})
