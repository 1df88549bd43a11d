import { isNative } from './platform'

const filesystem = () => import('@capacitor/filesystem')

// In a browser the files live as long as the page.
const inMemory = new Map<string, string>()

/** Appends to a text file in the app's own folder. */
export async function appendText(path: string, text: string) {
  if (!isNative) return void inMemory.set(path, (inMemory.get(path) ?? '') + text)
  const { Directory, Encoding, Filesystem } = await filesystem()
  await Filesystem.appendFile({ path, data: text, directory: Directory.Library, encoding: Encoding.UTF8 })
}
export async function readText(path: string): Promise<string | undefined> {
  if (!isNative) return inMemory.get(path)
  const { Directory, Encoding, Filesystem } = await filesystem()
  const file = await Filesystem.readFile({ path, directory: Directory.Library, encoding: Encoding.UTF8 })
  return typeof file.data === 'string' ? file.data : undefined
}
/** With its missing parents; one that exists is fine. */
export async function makeFolder(path: string) {
  if (!isNative) return
  const { Directory, Filesystem } = await filesystem()
  await Filesystem.mkdir({ path, directory: Directory.Library, recursive: true }).catch(() => {})
}
