import { describe, expect, test } from 'vitest'
import { CharacterRecord } from './character'
import {
  buildResponseSchema,
  copyResponseFormatField,
  defaultResponseFormat,
  ResponseFormatField,
  responseFormatFieldCount,
  responseFormatFromSchema,
  wrapAsArrayField,
} from './responseFormat'

const schema = {
  type: 'object',
  properties: {
    mood: { type: 'string', enum: ['calm', 'wild'] },
    '2': { description: 'Hit points', type: 'integer' },
    bag: { type: 'array', items: { type: 'object', properties: { name: { type: 'string' } }, propertyOrdering: ['name'] } },
  },
  propertyOrdering: ['mood', '2', 'bag'],
  required: ['2'],
}
// JSON.stringify would put the key "2" first.
const schemaText = JSON.stringify(schema, null, 2)
  .replace(/ {4}"2": \{[^}]*\},\n/, '')
  .replace('    "bag"', '    "2": {\n      "description": "Hit points",\n      "type": "integer"\n    },\n    "bag"')

describe('the reply format of a character', () => {
  test('is written as it was read, with its fields in order', () => {
    const visibleField = '[{"name":"2","visible":false},{"name":"mood"},{"name":"bag","subKeys":[{"name":"name","visible":false}]}]'
    const character = CharacterRecord.fromJson({ responseSchema: schemaText, visibleField })
    const fields = character.responseFormat?.children ?? []
    expect(fields.map(({ name, type, required, visible, writeToSchema }) => [name, type, required, visible, writeToSchema])).toEqual([
      ['dialogue', 'STRING', true, true, false],
      ['mood', 'ENUM', false, true, true],
      ['2', 'INTEGER', true, false, true],
      ['bag', 'ARRAY', false, true, true],
    ])
    const written = character.toJson()
    expect(written.responseSchema).toBe(schemaText)
    expect(JSON.parse(String(written.visibleField))).toEqual([
      { name: 'dialogue', visible: true },
      { name: 'mood', visible: true },
      { name: '2', visible: false },
      { name: 'bag', visible: true, subKeys: [{ name: 'name', visible: false }] },
    ])
  })

  test.each(['not JSON', '[]', '{"type":3}', '{"type":"object","properties":[]}', '{"enum":[1]}'])(
    'fails the read when it is %s',
    (text) => {
      expect(() => CharacterRecord.fromJson({ responseSchema: text })).toThrow()
    },
  )

  test('a field named "dialog" is the main text; unknown types are texts; an empty schema is blank', () => {
    const root = responseFormatFromSchema('{"type":"object","properties":{"dialog":{"type":"date"},"odd":3}}', undefined)
    expect(root.children).toMatchObject([{ name: 'dialog', type: 'STRING', isMainTextField: true, writeToSchema: true }])
    expect(responseFormatFromSchema('{}', undefined).isBlank).toBe(true)
  })

  test('refuses trees that the schema cannot hold', () => {
    const object = (...children: ResponseFormatField[]) => ResponseFormatField.of({ name: 'o', type: 'OBJECT', children })
    expect(() => buildResponseSchema(object(object(object())))).toThrow('Structure too deep!')
    expect(() => buildResponseSchema(ResponseFormatField.of({ type: 'ARRAY' }))).toThrow('Array items missing')
  })

  test('counts neither main text nor the objects around fields', () => {
    const root = defaultResponseFormat()
    expect(responseFormatFieldCount(root)).toBe(1)
    const sub = ResponseFormatField.of({ name: 'sub', type: 'OBJECT', children: [new ResponseFormatField(), new ResponseFormatField()] })
    root.children = [...root.children, sub]
    expect(responseFormatFieldCount(root)).toBe(3)
  })

  test('a field becomes a list and one again, under the name it has now', () => {
    const field = ResponseFormatField.of({ name: 'foe', type: 'ENUM', description: 'Who', enumValues: ['orc'], required: false })
    const before = copyResponseFormatField(field)
    wrapAsArrayField(field, true)
    expect(field).toMatchObject({ type: 'ARRAY', description: 'Who', enumValues: [], arrayItem: { type: 'ENUM', description: undefined } })
    field.name = 'foes'
    wrapAsArrayField(field, false)
    expect(field).toMatchObject({
      name: 'foes',
      type: 'ENUM',
      description: 'Who',
      enumValues: ['orc'],
      required: false,
      arrayItem: undefined,
    })
    expect(before.name).toBe('foe')
  })
})
