import { observer } from 'mobx-react-lite'
import { type TextKey, textByLocale, translate } from '../../i18n/translate'
import type { FieldValueType } from '../../records/enums'
import { fieldValueTypeLabel } from '../../records/labels'
import { AssetImage } from '../../ui/controls/AssetImage'
import { fieldTypeIcons } from './fieldTypeIcons'
import styles from './guide.module.css'
import { ExampleTitle, GuideCard, GuideHeading, GuideText } from './guideParts'

/** A field's name and what the AI has written into it. */
type Pair = readonly [name: TextKey, output: TextKey]
interface TypeExample {
  type: Exclude<FieldValueType, 'ARRAY'>
  title: TextKey
  text: TextKey
  /** Two fields of the type. */
  pairs?: readonly Pair[]
  name?: TextKey
  subFields?: readonly Pair[]
  options?: readonly TextKey[]
  output?: TextKey
}
const examples: readonly TypeExample[] = [
  {
    type: 'STRING',
    title: 'custom_field_type_text_title',
    text: 'custom_field_type_text_desc',
    pairs: [
      ['text_example_field_name1', 'text_example_ai_output1'],
      ['text_example_field_name2', 'text_example_ai_output2'],
    ],
  },
  {
    type: 'INTEGER',
    title: 'custom_field_type_integer_title',
    text: 'custom_field_type_integer_desc',
    pairs: [
      ['integer_example_field_name', 'integer_example_ai_output1'],
      ['integer_example_field_name2', 'integer_example_ai_output2'],
    ],
  },
  {
    type: 'NUMBER',
    title: 'custom_field_type_decimal_title',
    text: 'custom_field_type_decimal_desc',
    pairs: [
      ['decima_example_field_name1', 'decima_example_ai_output1'],
      ['decima_example_field_name2', 'decima_example_ai_output2'],
    ],
  },
  {
    type: 'BOOLEAN',
    title: 'custom_field_type_boolean_title',
    text: 'custom_field_type_boolean_desc',
    pairs: [
      ['boolean_example_field_name1', 'boolean_example_ai_output1'],
      ['boolean_example_field_name2', 'boolean_example_ai_output2'],
    ],
  },
  {
    type: 'OBJECT',
    title: 'custom_field_type_group_title',
    text: 'custom_field_type_group_desc',
    name: 'custom_group_example_field_name',
    subFields: [
      ['group_example1_sub_field_name', 'group_example1_sub_ai_output'],
      ['group_example2_sub_field_name', 'group_example2_sub_ai_output'],
      ['group_example3_sub_field_name', 'group_example3_sub_ai_output'],
      ['group_example4_sub_field_name', 'group_example4_sub_ai_output'],
    ],
  },
  {
    type: 'ENUM',
    title: 'custom_field_type_select_title',
    text: 'custom_field_type_select_desc',
    name: 'select_example_field_name',
    options: ['select_example1_field_name', 'select_example2_field_name', 'select_example3_field_name', 'select_example4_field_name'],
    output: 'select_example3_field_name',
  },
]

const fieldName = (name: TextKey) => translate('custom_field_example_field_name_title') + translate(name)
const aiOutput = (output: TextKey) => translate('custom_field_example_ai_output_title') + translate(output)
/** "Sub Field 2: Health", without the blanks in Chinese and Japanese. */
const numbered = (title: TextKey, index: number, text: TextKey) =>
  translate(title) + textByLocale(` ${index + 1}: `, { zh: `${index + 1}：`, ja: `${index + 1}：` }) + translate(text)

const Example = ({ pairs, name, subFields, options, output }: TypeExample) => (
  <div className={styles.example}>
    <ExampleTitle />
    {pairs && (
      <div className={styles.pairs}>
        {pairs.map(([field, written]) => (
          <div key={field}>
            <p>{fieldName(field)}</p>
            <p>{aiOutput(written)}</p>
          </div>
        ))}
      </div>
    )}
    {name && <p>{fieldName(name)}</p>}
    {subFields?.map(([field, written], index) => (
      <p key={field}>
        {numbered('sub_field', index, field)} — {translate(written)}
      </p>
    ))}
    {options && (
      <p>
        {options.map((option, index) => (
          <span key={option} className={styles.option}>
            {numbered('field_type_enum', index, option)}
          </span>
        ))}
      </p>
    )}
    {output && <p>{aiOutput(output)}</p>}
  </div>
)

/** What the AI writes into a field of each type. */
export const GuideFieldTypesTab = observer(function GuideFieldTypesTab() {
  return (
    <div className={styles.tab}>
      <GuideHeading title="custom_field_type_title" />
      <GuideText text="custom_field_type_description" />
      {examples.map((example) => (
        <GuideCard
          key={example.type}
          title={
            <>
              <AssetImage name={fieldTypeIcons[example.type]} size={20} />
              {fieldValueTypeLabel(example.type)}
            </>
          }
        >
          <p className={styles.text}>
            <strong>{translate(example.title)}</strong>
          </p>
          <p className={styles.text}>{translate(example.text)}</p>
          <Example {...example} />
        </GuideCard>
      ))}
    </div>
  )
})
