import type { CharacterMode, GroupSource } from '../records/enums'
import type { ResponseFormatField } from '../records/responseFormat'

export interface ResponseFormatArgs {
  /** The editor is for the fields inside one field. */
  isSubField: boolean
  /** A copy, which the editor changes. */
  field: ResponseFormatField
  /** How many fields there may be. */
  capacity?: number
}
export interface GroupManagementArgs {
  source_key: GroupSource
  role_type_key?: CharacterMode
}

declare module '../kit/navigator' {
  interface Routes {
    '/creation-center-entrance': { arguments: undefined }
    '/creation-center-content': { arguments: undefined }
    '/format_output': { arguments: ResponseFormatArgs | undefined; result: ResponseFormatField }
    /** The tab to begin with. */
    '/format_output_guide': { arguments: 0 | 1 | undefined }
    '/group_management': { arguments: GroupManagementArgs }
  }
}
