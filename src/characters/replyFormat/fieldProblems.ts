import { type TextKey, translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import { type ResponseFormatField, reservedFieldNames } from '../../records/responseFormat'

const problemTexts = {
  reserved: 'field_reserved_name_toast',
  duplicate: 'field_duplicate_name_toast',
  nameless: 'field_without_name',
  typeless: 'field_without_type',
  optionless: 'field_without_options',
  emptyOption: 'field_with_empty_option',
  unfinishedSubFields: 'field_with_unfinished_sub_fields',
  tooDeep: 'field_group_in_group',
} as const satisfies Record<string, TextKey>
/** Why a format cannot be saved as it is. */
export type FieldProblem = keyof typeof problemTexts

export const isClash = (problem: FieldProblem) => problem === 'reserved' || problem === 'duplicate'
export const problemText = (problem: FieldProblem) => translate(problemTexts[problem])

function nameProblem({ name }: ResponseFormatField, siblings: readonly ResponseFormatField[]): FieldProblem | undefined {
  if (!isNotBlank(name)) return 'nameless'
  if (reservedFieldNames.includes(name)) return 'reserved'
  return siblings.filter((sibling) => sibling.name === name).length > 1 ? 'duplicate' : undefined
}

function shapeProblem({ type, enumValues, children, arrayItem }: ResponseFormatField, isSubField: boolean): FieldProblem | undefined {
  if (type === 'ARRAY' && arrayItem) return shapeProblem(arrayItem, isSubField)
  if (!type || type === 'ARRAY') return 'typeless'
  if (type === 'ENUM' && !enumValues.every(isNotBlank)) return 'emptyOption'
  if (type === 'ENUM' && !enumValues.length) return 'optionless'
  if (type !== 'OBJECT') return
  if (isSubField) return 'tooDeep'
  const isFinished = children.length > 0 && !children.some((child) => problemOf(child, children, true))
  return isFinished ? undefined : 'unfinishedSubFields'
}

/** What keeps a field from being saved beside its siblings. */
export function problemOf(
  field: ResponseFormatField,
  siblings: readonly ResponseFormatField[],
  isSubField: boolean,
): FieldProblem | undefined {
  if (field.isMainTextField) return
  return nameProblem(field, siblings) ?? shapeProblem(field, isSubField)
}

/** Two fields of the same content give the same text. */
export function contentOf(field: ResponseFormatField): string {
  const { name, type, description, required, visible, writeToSchema, enumValues, children, arrayItem } = field
  const parts = [...children.map(contentOf), arrayItem && contentOf(arrayItem)]
  return JSON.stringify([name, type, description, required, visible, writeToSchema, enumValues, parts])
}
