import type { EntityKind } from '../../records/enums'
import { apiPost } from '../../service/api/ApiService'
import { textData } from '../../service/api/envelope'

/** Returns the id of the share. */
export const createShare = (roleId: string, type: EntityKind) => apiPost('/v1/share', textData, { roleId, type })
