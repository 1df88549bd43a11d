import { isNative } from './platform'

const filesystem = () => import('@capacitor/filesystem')

// In a browser the files live as long as the page.
const inMemory = new Map<string, string>()

// On the phone, files are kept in the cache folder: no backup copies it, and files in it can be shared with other apps.

/** Appends to a text file. */
export async function appendText(path: string, text: string) {
  if (!isNative) return void inMemory.set(path, (inMemory.get(path) ?? '') + text)
  const { Directory, Encoding, Filesystem } = await filesystem()
  await Filesystem.appendFile({ path, data: text, directory: Directory.Cache, encoding: Encoding.UTF8 })
}
/** Opens the phone's share sheet. A browser downloads the file instead. */
export async function shareTextFile(path: string, title: string) {
  if (!isNative) return save(path)
  const { Directory, Filesystem } = await filesystem()
  const { Share } = await import('@capacitor/share')
  const { uri } = await Filesystem.getUri({ path, directory: Directory.Cache })
  await Share.share({ title, files: [uri] })
}
function save(path: string) {
  const text = inMemory.get(path)
  if (text === undefined) return
  const link = document.createElement('a')
  link.href = URL.createObjectURL(new Blob([text], { type: 'text/plain' }))
  link.download = path.split('/').at(-1) as string
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 10_000)
}
/** Also makes missing parent folders. It is fine if the folder exists. */
export async function makeFolder(path: string) {
  if (!isNative) return
  const { Directory, Filesystem } = await filesystem()
  await Filesystem.mkdir({ path, directory: Directory.Cache, recursive: true }).catch(() => {})
}
/** Deletes the folder and everything in it. */
export async function removeFolder(path: string) {
  if (!isNative) {
    for (const file of inMemory.keys()) if (file.startsWith(`${path}/`)) inMemory.delete(file)
    return
  }
  const { Directory, Filesystem } = await filesystem()
  await Filesystem.rmdir({ path, directory: Directory.Cache, recursive: true })
}

/** Deletes photos that the camera plugin left behind. */
export async function removeLeftovers() {
  if (!isNative) return
  const { Directory, Filesystem } = await filesystem()
  const places = [
    { directory: Directory.Cache, folder: '' },
    { directory: Directory.Temporary, folder: '' },
    { directory: Directory.External, folder: 'Pictures/' },
  ]
  for (const { directory, folder } of places) {
    const { files } = await Filesystem.readdir({ path: folder, directory }).catch(() => ({ files: [] }))
    const left = files.filter(({ name, type }) => type === 'file' && /\.(jpe?g|png|heic)$/i.test(name))
    await Promise.allSettled(left.map(({ name }) => Filesystem.deleteFile({ path: folder + name, directory })))
  }
}
