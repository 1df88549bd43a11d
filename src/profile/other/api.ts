import { UserRecord } from '../../records/user'
import { apiGet, apiPath } from '../../service/api/ApiService'
import { recordOf } from '../../service/api/envelope'

/** How the signed-in user sees that person, follow and block included. */
export const fetchUserById = (id: string | undefined) => apiGet(apiPath`/v1/user/${id}`, recordOf(UserRecord))
