import { readText } from './files'
import { isNative } from './platform'

/** A text file of the app's own folder, through the phone's sheet. A browser saves it. */
export async function shareTextFile(path: string, title: string) {
  const text = await readText(path)
  if (text === undefined) return
  const name = path.split('/').at(-1) as string
  if (!isNative) return save(name, text)
  const { Directory, Encoding, Filesystem } = await import('@capacitor/filesystem')
  const { Share } = await import('@capacitor/share')
  // Other apps may read what lies in the cache, never the app's own folder.
  const { uri } = await Filesystem.writeFile({ path: name, data: text, directory: Directory.Cache, encoding: Encoding.UTF8 })
  await Share.share({ title, files: [uri] })
}
function save(name: string, text: string) {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(new Blob([text], { type: 'text/plain' }))
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 10_000)
}
