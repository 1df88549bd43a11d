import { apiPost } from './ApiService'
import { textData } from './envelope'

/** Returns the address of the stored file. */
export function uploadFile(file: Blob, name: string) {
  const form = new FormData()
  form.append('file', new File([file], name, { type: 'application/octet-stream' }))
  return apiPost('/v1/upload', textData, form, { timeout: 60 })
}
