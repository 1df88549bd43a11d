import { randomAlphanumeric, withPlainBreaks } from '../../kit/text'

const quoted = (name: string) => name.replace(/"/g, '%22').replace(/\r\n?|\n/g, '%0D%0A')

/** The body of a request with this form. A browser would turn each line break in a text into two characters, and services count them. */
export function multipart(form: FormData): Blob {
  // The type of a blob is always in lower case.
  const boundary = `form-${randomAlphanumeric(40).toLowerCase()}`
  const parts = [...form].flatMap(([name, value]) => {
    const head = `--${boundary}\r\nContent-Disposition: form-data; name="${quoted(name)}"`
    if (typeof value === 'string') return [`${head}\r\n\r\n`, withPlainBreaks(value), '\r\n']
    return [`${head}; filename="${quoted(value.name)}"\r\nContent-Type: ${value.type || 'application/octet-stream'}\r\n\r\n`, value, '\r\n']
  })
  return new Blob([...parts, `--${boundary}--\r\n`], { type: `multipart/form-data; boundary=${boundary}` })
}
