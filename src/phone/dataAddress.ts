/** Returns a `data:` address, which needs no loading and need not be released. */
export const dataAddressOf = (bytes: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(bytes)
  })
