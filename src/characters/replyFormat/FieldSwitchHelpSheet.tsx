import { observer } from 'mobx-react-lite'
import { type TextKey, translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import type { FieldSwitchKind } from '../../records/enums'
import { AssetImage } from '../../ui/controls/AssetImage'
import { ExampleTitle } from './guideParts'
import styles from './sheets.module.css'

interface Help {
  descriptions: readonly TextKey[]
  examples: readonly TextKey[]
}
const helps: Record<FieldSwitchKind, Help> = {
  REQUIRED: {
    descriptions: ['always_include_desc_list_item1', 'always_include_desc_list_item2'],
    examples: ['always_include_example_list_item1', 'always_include_example_list_item2', 'always_include_example_list_item3'],
  },
  AS_LIST: {
    descriptions: ['output_as_list_desc_list_item1'],
    examples: ['output_as_list_example_list_item1', 'output_as_list_example_list_item2', 'output_as_list_example_list_item3'],
  },
  VISIBLE: {
    descriptions: ['visible_to_player_desc_list_item1', 'visible_to_player_desc_list_item2'],
    examples: ['visible_to_player_example_list_item1', 'visible_to_player_example_list_item2', 'visible_to_player_example_list_item3'],
  },
}

const FieldSwitchHelpSheet = observer(function FieldSwitchHelpSheet({ kind }: { kind: FieldSwitchKind }) {
  const { descriptions, examples } = helps[kind]
  return (
    <div className={styles.help}>
      <div className={styles.handle} />
      {descriptions.map((key) => (
        <p key={key} className={styles.description}>
          <AssetImage name="assets/images/icons/icon_generating.png" size={16} />
          {translate(key)}
        </p>
      ))}
      <div className={styles.example}>
        <ExampleTitle />
        {examples.map((key) => (
          <p key={key}>{translate(key)}</p>
        ))}
      </div>
    </div>
  )
})

/** Explains one of a field's switches. */
export const showFieldSwitchHelp = (kind: FieldSwitchKind) => nav.openSheet(() => <FieldSwitchHelpSheet kind={kind} />)
