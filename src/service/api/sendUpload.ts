export interface UploadWatch {
  /** How much has left the phone, from 0 to 1. */
  onSent: (part: number) => void
  signal: AbortSignal
}
interface Upload {
  method: string
  headers: Record<string, string>
  body: Blob
  /** In seconds. */
  timeout: number
}

/** Does the same as `fetch`, but reports the progress of the upload, which `fetch` cannot. */
export function sendUpload(address: string, { method, headers, body, timeout }: Upload, { onSent, signal }: UploadWatch) {
  return new Promise<Response>((resolve, reject) => {
    const request = new XMLHttpRequest()
    const fail = () => reject(new TypeError('The upload broke off'))
    if (signal.aborted) return fail()
    const abort = () => request.abort()
    request.open(method, address)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.timeout = timeout * 1000
    request.upload.onprogress = ({ loaded, total }) => onSent(total ? loaded / total : 0)
    request.onload = () => {
      const { status, statusText, responseText } = request
      const type = request.getResponseHeader('content-type') ?? ''
      resolve(new Response(responseText || null, { status, statusText, headers: { 'content-type': type } }))
    }
    request.onerror = request.ontimeout = request.onabort = fail
    request.onloadend = () => signal.removeEventListener('abort', abort)
    signal.addEventListener('abort', abort)
    request.send(body)
  })
}
