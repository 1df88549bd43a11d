import { translate } from '../../i18n/translate'
import { isNotBlank } from '../../kit/text'
import { type ResponseFormatField, reservedFieldNames } from '../../records/responseFormat'
import { word } from './words'

const clashes = { reserved: 'field_reserved_name_toast', duplicate: 'field_duplicate_name_toast' } as const
type Clash = keyof typeof clashes
/** Why a format cannot be saved as it is. */
export type FieldProblem = Clash | Exclude<Parameters<typeof word>[0], 'help'>

export const isClash = (problem: FieldProblem): problem is Clash => problem in clashes
export const problemText = (problem: FieldProblem) => (isClash(problem) ? translate(clashes[problem]) : word(problem))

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
