import type { FieldValueType } from '../../records/enums'
import type { AssetName } from '../../ui/assetNames'

/** A list shows what it lists and has no icon of its own. */
export const fieldTypeIcons: Record<Exclude<FieldValueType, 'ARRAY'>, AssetName> = {
  STRING: 'assets/images/custom_character/output_type_string_icon.png',
  INTEGER: 'assets/images/custom_character/output_type_integer_icon.png',
  NUMBER: 'assets/images/custom_character/output_type_number_icon.png',
  BOOLEAN: 'assets/images/custom_character/output_type_bool_icon.png',
  OBJECT: 'assets/images/custom_character/output_type_object_icon.png',
  ENUM: 'assets/images/custom_character/output_type_enum_icon.png',
}
