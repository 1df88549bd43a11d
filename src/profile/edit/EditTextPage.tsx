import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { ClearButton } from '../../ui/forms/ClearButton'
import { tapRegion } from '../../ui/forms/keyboard'
import { TextField } from '../../ui/forms/TextField'
import { countCharacters } from '../../ui/text/characters'
import { EditTextController } from './EditTextController'
import styles from './EditTextPage.module.css'

export { EditTextController }

export default observer(function EditTextPage() {
  const edit = useController(EditTextController)
  const { title, hint, maxLength, multiline } = edit.field
  const write = (text: string) => {
    edit.text = text
  }
  return (
    <PageFrame title={translate(title)}>
      <div className={styles.page}>
        <div className={`${styles.box} ${multiline ? styles.tall : ''}`} {...tapRegion}>
          <TextField
            autoFocus
            className={styles.field}
            value={edit.text}
            hint={translate(hint)}
            label={translate(title)}
            maxLength={maxLength}
            multiline={multiline}
            onChanged={write}
          />
          {edit.text && <ClearButton pressedOpacity={0.4} clear={() => write('')} />}
        </div>
        <p className={styles.counter}>{`${countCharacters(edit.text)}/${maxLength}${translate('characters_title')}`}</p>
        <AppButton className={styles.save} label={translate('save')} disabled={!edit.canSave} onPressed={() => void edit.save()} />
      </div>
    </PageFrame>
  )
})
