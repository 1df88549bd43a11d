import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController, useRoute } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import type { AssetName } from '../../ui/assetNames'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { IconLabelButton } from '../../ui/controls/IconLabelButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { keyOfObject } from '../../ui/lists/cellKeys'
import { KeyedListScrollView } from '../../ui/lists/KeyedListScrollView'
import { useDiscardQuestion } from '../../ui/overlays/discardQuestion'
import { screen } from '../../ui/theme/scale'
import { chooseFromFieldList } from './FieldListSheet'
import { FormatFieldCard } from './FormatFieldCard'
import { ResponseFormatController } from './ResponseFormatController'
import styles from './ResponseFormatPage.module.css'

export { ResponseFormatController }

const BarButton = ({ icon, label, onPressed }: { icon: AssetName; label: string; onPressed: () => void }) => (
  <IconLabelButton className={styles.barButton} icon={<AssetImage name={icon} size={20} />} label={label} onPressed={onPressed} />
)

const BottomBar = observer(function BottomBar() {
  const editor = useController(ResponseFormatController)
  const route = useRoute()
  if (screen.keyboardShown) return null
  const chooseField = async () => {
    const field = await chooseFromFieldList(editor.tree, editor.capacity)
    if (field) await editor.show(field)
  }
  return (
    <footer className={styles.bar}>
      <BarButton icon="assets/images/icons/icon_list.png" label={translate('list_title')} onPressed={() => void chooseField()} />
      <BarButton icon="assets/images/icons/icon_add_box.png" label={translate('response_format_field_add')} onPressed={editor.add} />
      <AppButton
        className={styles.save}
        width={80}
        height={40}
        label={translate('save')}
        disabled={!editor.canSave}
        onPressed={() => route.close(editor.tree)}
      />
    </footer>
  )
})

/** The page where an author defines the fields of a character's replies. */
export default observer(function ResponseFormatPage() {
  const editor = useController(ResponseFormatController)
  const route = useRoute()
  useDiscardQuestion(() => editor.hasChanges, route.close)
  const help = (
    <IconButton
      icon="assets/images/icons/icon_help.png"
      label={translate('response_format_help')}
      onPressed={() => void nav.openRoute('/format_output_guide')}
    />
  )
  return (
    <PageFrame leading="close" title={translate(editor.isSubField ? 'edit_sub_field' : 'response_format_edit_title')} trailing={help}>
      <div className={styles.content}>
        <KeyedListScrollView className={styles.list} controller={editor.list} items={editor.tree.children} keyOf={keyOfObject}>
          {(field, index) => <FormatFieldCard field={field} index={index} />}
        </KeyedListScrollView>
        <BottomBar />
      </div>
    </PageFrame>
  )
})
