import { parseOrderedJson } from '../kit/json'
import { FieldValueType } from './enums'
import { failRead, filled, type Kind, listOf, local, nested, oneOf, record, text, truth } from './record'

// The structure that a character's author defined for its replies: a tree of fields, stored as a JSON schema beside
// the list of the fields that the player sees.

const subKeys: Kind<VisibleField[]> = {
  ...listOf(nested(() => VisibleField)),
  read: (value) => (Array.isArray(value) && value.length ? value.map((part) => VisibleField.fromJson(part)) : undefined),
  travels: 'writtenWhenSet',
}
export class VisibleField extends record({ name: text, visible: truth, subKeys }) {
  /** A list repeats the fields of its elements here, so that fields hidden inside them stay hidden from players. */
  static fromField({ name, visible, children, arrayItem }: ResponseFormatField): VisibleField {
    const parts = arrayItem?.children ?? children
    return VisibleField.of({ name, visible, subKeys: parts.length ? parts.map(VisibleField.fromField) : undefined })
  }
}

const fields: Kind<ResponseFormatField[]> = local()
const field: Kind<ResponseFormatField> = local()
/** To change `children` or `enumValues`, replace the whole list: views are not told of changes inside it. */
export class ResponseFormatField extends record({
  name: filled(local<string>(), ''),
  type: local<FieldValueType>(),
  /** An instruction for the AI; an empty one counts as set. */
  description: local<string>(),
  required: filled(local<boolean>(), true),
  visible: filled(local<boolean>(), true),
  children: filled(fields, []),
  enumValues: filled(local<string[]>(), []),
  /** The element of an ARRAY; it carries the array's name. */
  arrayItem: field,
  /** The field that holds what the user reads. */
  isMainTextField: filled(local<boolean>(), false),
  /** Off for a main text field that the reply does without. */
  writeToSchema: filled(local<boolean>(), true),
}) {
  get isBlank() {
    return !this.name && !this.type && !this.description && !this.children.length && !this.enumValues.length && !this.arrayItem
  }

  static fromSchema(name: string, node: SchemaNode, visibleFields: VisibleField[] | undefined, required: boolean): ResponseFormatField {
    const isRoot = !name
    const choices = node.get('enum')
    const type = Array.isArray(choices) ? 'ENUM' : typeOf(node)
    const entry = visibleFields?.find((visibleField) => visibleField.name === name)
    const items = node.get('items')
    const itemFields = [VisibleField.of({ name, subKeys: entry?.subKeys })]
    return ResponseFormatField.of({
      name,
      required,
      type,
      description: optionalText(node, 'description'),
      visible: entry?.visible ?? true,
      children: type === 'OBJECT' ? childrenOf(node, isRoot, isRoot ? visibleFields : entry?.subKeys) : [],
      enumValues: Array.isArray(choices) ? texts.read(choices, 'enum') : [],
      arrayItem: type === 'ARRAY' && items instanceof Map ? ResponseFormatField.fromSchema(name, items, itemFields, true) : undefined,
      isMainTextField: reservedFieldNames.includes(name),
    })
  }
}

export const reservedFieldNames: readonly string[] = ['dialogue', 'dialog']
const mainTextFieldDescription = `This field contains the primary text output that the user will read.
Regardless of the prompt type (conversation, game, narrative, or any interactive format), all essential spoken lines, main responses, and core content must be placed in this field.`

const mainTextField = (writeToSchema: boolean) =>
  ResponseFormatField.of({
    name: 'dialogue',
    type: 'STRING',
    description: mainTextFieldDescription,
    isMainTextField: true,
    writeToSchema,
  })

// Reading

type SchemaNode = Map<string, unknown>
const texts = listOf(text)
const types = oneOf(FieldValueType)

const optionalText = (node: SchemaNode, key: string) => {
  const value = node.get(key)
  return value == null ? undefined : text.read(value, key)
}
const typeOf = (node: SchemaNode): FieldValueType => types.read(optionalText(node, 'type') ?? 'string', 'type') ?? 'STRING'

function childrenOf(node: SchemaNode, isRoot: boolean, visibleFields: VisibleField[] | undefined) {
  if (!node.has('properties')) return []
  const properties = node.get('properties')
  if (!(properties instanceof Map)) return failRead('properties', 'a map')
  const required = texts.read(node.get('required'), 'required') ?? []
  const children: ResponseFormatField[] = []
  for (const [name, property] of properties)
    if (property instanceof Map) children.push(ResponseFormatField.fromSchema(name, property, visibleFields, required.includes(name)))
  if (isRoot && !children.some((child) => child.isMainTextField)) children.unshift(mainTextField(false))
  return children
}

/** The tree of a stored schema. Throws when the text holds no schema. */
export function responseFormatFromSchema(schemaText: string, visibleFields: VisibleField[] | undefined): ResponseFormatField {
  const schema = parseOrderedJson(schemaText)
  if (!(schema instanceof Map)) return failRead('responseSchema', 'a map')
  return schema.size ? ResponseFormatField.fromSchema('', schema, visibleFields, true) : new ResponseFormatField()
}

// Writing

/** Maps keep the order of the fields, also of fields named by a number. */
export function buildResponseSchema(field: ResponseFormatField, depth = 0): SchemaNode {
  const { type, description, enumValues, arrayItem } = field
  if (type === 'OBJECT' && depth >= 2) throw new Error('Structure too deep!')
  const node: SchemaNode = new Map()
  if (description !== undefined) node.set('description', description)
  if (type === 'ENUM') return node.set('type', 'string').set('enum', enumValues)
  node.set('type', type ? FieldValueType[type] : null)
  if (type === 'OBJECT') addProperties(node, field, depth)
  if (type !== 'ARRAY') return node
  if (!arrayItem) throw new Error('Array items missing')
  return node.set('items', buildResponseSchema(arrayItem, depth))
}

function addProperties(node: SchemaNode, { children }: ResponseFormatField, depth: number) {
  const written = depth ? children : children.filter((child) => !child.isMainTextField || child.writeToSchema)
  node.set('properties', new Map(written.map((child) => [child.name, buildResponseSchema(child, depth + 1)])))
  node.set(
    'propertyOrdering',
    written.map((child) => child.name),
  )
  const required = written.filter((child) => child.required).map((child) => child.name)
  if (required.length) node.set('required', required)
}

export function visibleFieldsOf(root: ResponseFormatField): VisibleField[] {
  return (root.type === 'OBJECT' ? root.children : [root]).map(VisibleField.fromField)
}

// Editing

export const defaultResponseFormat = () =>
  ResponseFormatField.of({ type: 'OBJECT', children: [mainTextField(true), new ResponseFormatField()] })

export function copyResponseFormatField(field: ResponseFormatField): ResponseFormatField {
  const copy = field.copy()
  copy.children = field.children.map(copyResponseFormatField)
  copy.enumValues = [...field.enumValues]
  copy.arrayItem = field.arrayItem && copyResponseFormatField(field.arrayItem)
  return copy
}

/** A field with all that its author has entered, finished or not, in a form that can be kept. */
export interface EnteredField extends Omit<Partial<ResponseFormatField>, 'children' | 'arrayItem'> {
  children: EnteredField[]
  arrayItem?: EnteredField
}
export function enteredIn(field: ResponseFormatField): EnteredField {
  const { name, type, description, required, visible, enumValues, isMainTextField, writeToSchema, arrayItem } = field
  const children = field.children.map(enteredIn)
  const item = arrayItem && enteredIn(arrayItem)
  return { name, type, description, required, visible, enumValues, isMainTextField, writeToSchema, children, arrayItem: item }
}
export const fieldFrom = ({ children, arrayItem, ...entered }: EnteredField): ResponseFormatField =>
  ResponseFormatField.of({ ...entered, children: children.map(fieldFrom), arrayItem: arrayItem && fieldFrom(arrayItem) })

/** As forms keep it. */
export const enteredFormat: Kind<ResponseFormatField> = { read: (data) => fieldFrom(data as EnteredField), write: enteredIn }

/** Puts the source's content into the target, which stays a main text field or not. */
export function assignResponseFormatField(target: ResponseFormatField, source: ResponseFormatField) {
  const { name, type, description, required, visible, children, enumValues, arrayItem } = source
  Object.assign(target, { name, type, description, required, visible, children, enumValues, arrayItem })
}

/** How many fields count against the editor's cap: main text fields and objects themselves do not. */
export function responseFormatFieldCount({ type, children }: ResponseFormatField): number {
  if (type !== 'OBJECT') return 1
  return children.reduce((count, child) => count + (child.isMainTextField ? 0 : responseFormatFieldCount(child)), 0)
}

/** The field's list switch: makes it a list of what it was, or again one of what it listed. */
export function wrapAsArrayField(field: ResponseFormatField, asList: boolean) {
  const { name, description, required, visible, arrayItem } = field
  if (asList) {
    const item = copyResponseFormatField(field)
    item.description = undefined
    assignResponseFormatField(field, ResponseFormatField.of({ name, type: 'ARRAY', description, required, visible, arrayItem: item }))
  } else if (field.type === 'ARRAY' && arrayItem) {
    // The list may have been renamed since.
    Object.assign(arrayItem, { name, description, required, visible })
    assignResponseFormatField(field, arrayItem)
  } else field.arrayItem = undefined
}
